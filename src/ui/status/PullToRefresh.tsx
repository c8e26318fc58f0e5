import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import styles from './PullToRefresh.module.css'
import { followPull } from './pull-gesture.ts'

interface PullToRefreshProps {
  /** The indicator turns until this has completed. */
  onRefresh: () => Promise<unknown> | undefined
  /** The scroll view. */
  children: ReactNode
}

/** Lets the user load the content again by pulling it down from its upper end. */
export function PullToRefresh({ onRefresh, children }: PullToRefreshProps) {
  const frame = useRef<HTMLDivElement>(null)
  const refresh = useEffectEvent(async () => onRefresh())
  useEffect(() => followPull(frame.current!, () => refresh()), [])
  return (
    <div ref={frame} className={styles.frame}>
      {children}
      <div aria-hidden className={styles.indicator}>
        <Spinner size={24} stroke={2.5} />
      </div>
    </div>
  )
}
