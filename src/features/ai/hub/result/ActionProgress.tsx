import { useEffect, useRef } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { ToolErrorCard, type ToolErrorCardProps } from '../access/ToolErrorCard.tsx'
import styles from './ActionProgress.module.css'
import { ProgressCard } from './ProgressCard.tsx'

interface ActionProgressProps extends Omit<ToolErrorCardProps, 'isFloating'> {
  /** What the server still does on the open text, once the user has nothing running. */
  waitingLabel?: string | false
  /** The screen shows by itself how far it is. */
  isHidden?: boolean
}

/**
 * What the running action does just now, or why the last one came to nothing: of every action that has a busy label. It
 * floats over the page, wherever that is scrolled to; put it in front of the page's column.
 */
export function ActionProgress({ waitingLabel, isHidden = false, ...errors }: ActionProgressProps) {
  const { actions, warnings = [] } = errors
  const { action, run, stageLabel, busyLabel, error } = useNotifierState(actions)
  const label = action === undefined ? waitingLabel : busyLabel && (run?.stageLabel ?? stageLabel ?? busyLabel)

  const place = useRef<HTMLDivElement>(null)
  const isAboutForm = ['validation', 'VALIDATION_FAILED', ...warnings].includes(error?.code ?? '')
  // It may lie on the very field that it is about.
  useEffect(() => {
    const page = place.current?.closest('main')
    if (!isAboutForm || !page) return
    const makeRoom = ({ target }: Event) => (target as Element).matches('input, textarea') && actions.clearError()
    for (const event of ['focusin', 'input']) page.addEventListener(event, makeRoom)
    return () => {
      for (const event of ['focusin', 'input']) page.removeEventListener(event, makeRoom)
    }
  }, [isAboutForm, actions])

  return (
    <div ref={place} className={styles.place}>
      <div className={styles.cards}>
        {label && !isHidden && (
          <div className={styles.progress}>
            <ProgressCard label={label} progress={run?.progress} />
          </div>
        )}
        <ToolErrorCard {...errors} isFloating />
      </div>
    </div>
  )
}
