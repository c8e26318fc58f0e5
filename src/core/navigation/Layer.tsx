import { type KeyboardEvent, type MouseEvent, type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import styles from './react.module.css'
import { useLayOut } from './use-lay-out.ts'

export interface LayerProps {
  readonly isActive: boolean
  readonly isShown?: boolean
  readonly motion?: 'enter' | 'leave'
  readonly onMotionEnd?: () => void
  /** It lies so deep that it is only drawn again when one comes back to it. */
  readonly isBuried?: boolean
  /** It is drawn before it is shown. */
  readonly isComing?: boolean
  /** A page that is coming has been laid out. */
  readonly onLaidOut?: () => void
  readonly children?: ReactNode
}

function ignorePress(event: MouseEvent | KeyboardEvent) {
  if ('key' in event && event.key !== 'Enter') return
  event.preventDefault()
  event.stopPropagation()
}

/** A new page begins on the field that it names, else it is read from its title. */
const beginOf = (page: HTMLElement) => page.querySelector<HTMLElement>('[data-begin]') ?? page.querySelector('h1')

function moveFocusTo(layer: HTMLElement, left: HTMLElement | null) {
  if (layer.contains(document.activeElement)) return
  layer.focus({ preventScroll: true })
  // Who comes back goes on where the next page was opened; a text field would open the phone's keyboard.
  const begin = left?.matches('input, textarea') ? null : (left ?? beginOf(layer))
  begin?.focus({ preventScroll: true })
}

/** Fills the navigator's room: the tabs with what surrounds them, one tab's root, or a page above them. */
export function Layer({
  isActive,
  isShown = isActive,
  isBuried = false,
  isComing = false,
  motion,
  onMotionEnd,
  onLaidOut,
  children,
}: LayerProps) {
  const layer = useRef<HTMLDivElement>(null)
  const lastFocused = useRef<HTMLElement>(null)
  // A page that a reload or a link put beneath the asked one is first drawn when one comes back to it.
  const [wasDrawn, setWasDrawn] = useState(isShown)
  // Whoever goes back many pages at once asks for one that lies deep.
  const isWanted = isShown || isComing || (wasDrawn && !isBuried)
  if (isWanted !== wasDrawn) setWasDrawn(isWanted)
  useLayOut(layer, isComing && onLaidOut !== undefined, () => onLaidOut?.())
  useLayoutEffect(() => {
    // React may change the page once more before it is painted, and who moves the focus has it laid out.
    if (isActive) queueMicrotask(() => layer.current && moveFocusTo(layer.current, lastFocused.current))
  }, [isActive])
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only notes which control has the focus
    <div
      ref={layer}
      className={motion ? `${styles.layer} ${styles[motion]}` : styles.layer}
      tabIndex={-1}
      data-shown={isShown || undefined}
      // `inert` would do the same, but has the browser work out the style of everything on the page anew.
      onClickCapture={isActive ? undefined : ignorePress}
      onKeyDownCapture={isActive ? undefined : ignorePress}
      onFocus={({ target }) => {
        lastFocused.current = target
      }}
      onAnimationEnd={(event) => event.target === event.currentTarget && onMotionEnd?.()}
    >
      {wasDrawn && children}
    </div>
  )
}
