import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { reveal } from '#ui/effects/reveal.ts'
import { refusedForms, ToolErrorCard, type ToolErrorCardProps } from '../access/ToolErrorCard.tsx'
import styles from './ActionProgress.module.css'
import { CallOffButton } from './CallOffButton.tsx'
import { OnceLate } from './OnceLate.tsx'
import { ProgressCard } from './ProgressCard.tsx'
import { WaitingNote } from './WaitingNote.tsx'

interface ActionProgressProps extends Omit<ToolErrorCardProps, 'isFloating'> {
  /** What the server still does on the open text, once the user has nothing running. */
  waitingLabel?: string | false
  /** The screen shows by itself how far it is. */
  isHidden?: boolean
  /** What was ordered can't be called off. */
  isBinding?: boolean
}

/** What was given is still in sight, and nothing has come of it yet. */
const openForm = 'main:has(textarea, input):not(:has([role="toolbar"]))'

/**
 * What the running action does just now, or why the last one came to nothing: of every action that has a busy label. It
 * floats over the page, wherever that is scrolled to, unless it is about the form: then it stands above that and covers
 * none of it. Put it in front of the page's column.
 */
export function ActionProgress({ waitingLabel, isHidden = false, isBinding = false, ...errors }: ActionProgressProps) {
  const { actions, warnings = [] } = errors
  const { action, run, stageLabel, busyLabel, error } = useNotifierState(actions)
  const label = action === undefined ? waitingLabel : busyLabel && (run?.stageLabel ?? stageLabel ?? busyLabel)

  const place = useRef<HTMLDivElement>(null)
  const code = error?.code ?? ''
  const [isAtForm, setAtForm] = useState(false)
  useLayoutEffect(() => setAtForm(code === 'unusable' && Boolean(place.current?.closest(openForm))), [code])
  const isAboutForm = isAtForm || [...refusedForms, 'unanswered', ...warnings].includes(code)
  useEffect(() => {
    if (isAboutForm) reveal(place.current, 'start')
  }, [isAboutForm])

  return (
    <div ref={place} className={isAboutForm ? styles.ahead : styles.place}>
      <div className={styles.cards}>
        {label && !isHidden && (
          <div className={styles.progress}>
            <ProgressCard
              label={label}
              progress={run?.progress}
              note={
                <OnceLate actions={actions}>
                  <WaitingNote actions={actions} />
                </OnceLate>
              }
            >
              {!isBinding && <CallOffButton actions={actions} />}
            </ProgressCard>
          </div>
        )}
        <ToolErrorCard {...errors} isFloating />
      </div>
    </div>
  )
}
