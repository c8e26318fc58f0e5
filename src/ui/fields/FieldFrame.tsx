import type { ReactNode } from 'react'
import styles from './FieldFrame.module.css'

export interface FieldFrameProps {
  /** Of the control inside; what it is described by ends in "-message". */
  readonly id: string
  readonly label?: string
  /** Explains the field; an error takes its place. */
  readonly note?: ReactNode
  readonly error?: string | null
  readonly disabled?: boolean
  /** An icon before the content. */
  readonly start?: ReactNode
  /** A button, a unit or a picture after the content. */
  readonly end?: ReactNode
}

interface Props extends FieldFrameProps {
  /** Without outline and ground. */
  bare?: boolean
  /** Whether the label makes room for content; text inputs show that by themselves. */
  filled?: boolean
  counter?: string | false
  children: ReactNode
}

export const describedBy = ({ id, error, note }: FieldFrameProps) => (error || note ? `${id}-message` : undefined)

/** What all fields share: the outline with the label on it, and below it what is wrong or worth knowing. */
export function FieldFrame(props: Props) {
  const { id, label, error, disabled, start, end, bare = false, filled, counter, children } = props
  const message = error || props.note
  return (
    <div
      className={styles.field}
      data-bare={bare}
      data-error={!!error}
      data-disabled={disabled}
      data-labelled={!!label}
    >
      <div className={styles.frame} data-filled={filled}>
        {start && (
          <label htmlFor={id} className={styles.start}>
            {start}
          </label>
        )}
        {children}
        {end && <div className={styles.end}>{end}</div>}
        {!bare && (
          <fieldset aria-hidden className={styles.outline}>
            {label && <legend>{label}</legend>}
          </fieldset>
        )}
        {label && (
          <label htmlFor={id} id={`${id}-label`} className={styles.label}>
            {label}
          </label>
        )}
      </div>
      {(message || counter) && (
        <div className={styles.below}>
          <div id={`${id}-message`} className={styles.message} role={error ? 'alert' : undefined}>
            {message}
          </div>
          {counter && <span dir="ltr">{counter}</span>}
        </div>
      )}
    </div>
  )
}
