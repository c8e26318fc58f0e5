import type { ReactNode } from 'react'
import styles from './StoryRing.module.css'

interface StoryRingProps {
  /** There is a story that has not been seen. */
  isFresh: boolean
  /** The ring's outer diameter in pixels. */
  size: number
  /** What stands inside the ring. */
  children?: ReactNode
}

/** The ring around the entry to the stories: colourful and turning while something new waits. */
export function StoryRing({ isFresh, size, children }: StoryRingProps) {
  const width = isFresh ? (size >= 40 ? 2.6 : 2.2) : 1.6
  return (
    <span className={styles.frame} style={{ '--size': `${size}px`, '--ring-width': `${width}px` }}>
      <span aria-hidden className={isFresh ? styles.fresh : styles.seen} />
      {children}
    </span>
  )
}
