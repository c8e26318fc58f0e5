import { type ComponentPropsWithRef, useEffect, useEffectEvent, useRef } from 'react'
import { isMotionReduced } from '#platform/reduced-motion.ts'
import { centeredContentPadding } from '#ui/layout/spacing.ts'
import styles from './ConversationScroller.module.css'

/** Pixels of the conversation that lie outside the view. */
interface HiddenLengths {
  readonly above: number
  readonly below: number
}

interface ConversationScrollerProps extends Omit<ComponentPropsWithRef<'div'>, 'onScroll'> {
  /** After each scrolling and change of size: the time to ask for older messages or to offer the way to the end. */
  onMove?: (hidden: HiddenLengths) => void
}

/** Nearer than this, a reader is at the end and wants to stay there. */
const endZone = 40

// The browser counts from the end here: upwards the position is negative.
const hiddenLengths = ({ scrollTop, scrollHeight, clientHeight }: HTMLElement): HiddenLengths => ({
  above: scrollHeight - clientHeight + scrollTop,
  below: -scrollTop,
})

/** Takes a reader to the newest message; `scroller` is the ref of a `ConversationScroller`. */
export function scrollToEnd(scroller: HTMLElement | null) {
  scroller?.scrollTo({ top: 0, behavior: isMotionReduced() ? 'instant' : 'smooth' })
}

/**
 * The scrolling body of a conversation, with its messages in reading order. It opens at its end and stays there while
 * messages grow and arrive; whoever reads further up is not moved, nor by older messages that come in above.
 */
export function ConversationScroller(props: ConversationScrollerProps) {
  const { onMove, className = '', children, ...rest } = props
  const rows = useRef<HTMLDivElement>(null)
  const report = useEffectEvent((hidden: HiddenLengths) => onMove?.(hidden))
  useEffect(() => keepEnd(rows.current!, (hidden) => report(hidden)), [])
  return (
    <div {...rest} className={`${styles.scroller} ${className}`}>
      <div ref={rows} className={styles.rows} style={{ paddingInline: centeredContentPadding() }}>
        {children}
      </div>
    </div>
  )
}

/** Keeps the end in view for whoever is near it; returns how to stop. */
function keepEnd(rows: HTMLElement, report: (hidden: HiddenLengths) => void): () => void {
  const scroller = rows.parentElement!
  let isAtEnd = true
  let isHeld = false

  const onScroll = () => {
    const hidden = hiddenLengths(scroller)
    isAtEnd = hidden.below <= endZone
    // Further up the browser holds what is being read in its place, whatever grows below.
    scroller.style.overflowAnchor = isAtEnd ? 'none' : 'auto'
    report(hidden)
  }
  const onResize = () => {
    // A finger that sets out to read further up is not pulled back.
    if (isAtEnd && !isHeld) scroller.scrollTop = 0
    report(hiddenLengths(scroller))
  }
  const onTouch = ({ touches }: TouchEvent) => {
    isHeld = touches.length > 0
  }

  const observer = new ResizeObserver(onResize)
  observer.observe(rows)
  observer.observe(scroller)
  const stop = new AbortController()
  const options = { passive: true, signal: stop.signal }
  scroller.addEventListener('scroll', onScroll, options)
  for (const type of ['touchstart', 'touchend', 'touchcancel'] as const) {
    scroller.addEventListener(type, onTouch, options)
  }
  return () => {
    observer.disconnect()
    stop.abort()
  }
}
