import type { ReactNode } from 'react'
import { reveal } from '#ui/effects/reveal.ts'
import { FullBleedBuilder } from './FullBleedBuilder.tsx'
import styles from './ScrollStrip.module.css'

/** A choice that was pressed at the edge grows, and would be cut. */
function showPressed(strip: HTMLDivElement | null) {
  const show = ({ target }: Event) => {
    const choice = (target as Element).closest('[aria-pressed]')
    requestAnimationFrame(() => reveal(choice, 'nearest', 'center'))
  }
  strip?.addEventListener('click', show)
  return () => strip?.removeEventListener('click', show)
}

interface ScrollStripProps {
  gap?: number
  /** Gets the element that scrolls, for buttons that move it. */
  ref?: (strip: HTMLElement | null) => void
  children: ReactNode
}

/** Items side by side, in a strip that scrolls sideways from one edge of the screen to the other. */
export function ScrollStrip({ gap = 8, ref, children }: ScrollStripProps) {
  const attach = (strip: HTMLDivElement | null) => {
    ref?.(strip)
    return showPressed(strip)
  }
  return (
    <FullBleedBuilder>
      {(sidePadding) => (
        <div ref={attach} className={styles.strip} style={{ gap, paddingInline: sidePadding }}>
          {children}
        </div>
      )}
    </FullBleedBuilder>
  )
}
