import { Fragment } from 'react'
import { FitText } from '#ui/text/FitText.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './StepBar.module.css'

interface Step<Key extends string> {
  readonly key: Key
  readonly label: string
  readonly isReachable: boolean
}

interface StepBarProps<Key extends string> {
  steps: readonly Step<Key>[]
  current: Key
  onSelect: (step: Key) => void
  disabled: boolean
}

const mostInOneLine = 3

/** The numbered steps of a tool that makes something in several, up to six; those that are there can be gone to. */
export function StepBar<Key extends string>({ steps, current, onSelect, disabled }: StepBarProps<Key>) {
  const isStacked = steps.length > mostInOneLine
  const Label = isStacked ? Text : FitText
  return (
    <nav className={isStacked ? styles.stacked : styles.bar}>
      {steps.map(({ key, label, isReachable }, index) => (
        <Fragment key={key}>
          {index > 0 && !isStacked && <span className={styles.line} data-reached={isReachable || undefined} />}
          <button
            type="button"
            className={styles.step}
            aria-current={key === current ? 'step' : undefined}
            // The step that shows is no less bright while something runs.
            disabled={key !== current && (disabled || !isReachable)}
            data-reachable={isReachable || undefined}
            onClick={() => !disabled && isReachable && onSelect(key)}
            data-testid={`step-${key}`}
          >
            <span className={styles.number}>
              <Text type="label-2" color="inherit" tabular>
                {index + 1}
              </Text>
            </span>
            <Label
              type={isStacked ? 'label-3' : 'label-2'}
              weight={key === current ? 800 : 500}
              color="inherit"
              className={styles.label}
            >
              {label}
            </Label>
          </button>
        </Fragment>
      ))}
    </nav>
  )
}
