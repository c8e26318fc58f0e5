import { type CSSProperties, type HTMLAttributes, type KeyboardEvent, type ReactNode, type Ref, useId } from 'react'
import styles from './AppTextField.module.css'
import { digitNormalizingFormatter, type InputFormatter, limitLength } from './input-formatters.ts'
import { type TextInput, useFormattedInput } from './use-formatted-input.ts'

export interface AppTextFieldProps {
  readonly value: string
  readonly onChange: (text: string) => void
  readonly label?: string
  /** Shown while the field is empty. */
  readonly hint?: string
  /** Explains the field; an error takes its place. */
  readonly note?: ReactNode
  readonly error?: string | null
  /** "ltr" for numbers, codes, addresses and the like. */
  readonly dir?: 'ltr' | 'rtl'
  readonly disabled?: boolean
  /** Without frame and padding, for a field inside a frame of its own. */
  readonly bare?: boolean
  /** One line unless more are allowed; the field grows with its text from the least to the most. */
  readonly maxLines?: number
  readonly minLines?: number
  readonly maxLength?: number
  readonly showsCounter?: boolean
  /** Applied in this order, after digits were normalised. */
  readonly formatters?: readonly InputFormatter[]
  /** An icon before the text. */
  readonly start?: ReactNode
  /** A button, a unit or a picture after the text. */
  readonly end?: ReactNode
  readonly onSubmit?: (text: string) => void
  readonly onFocus?: () => void
  readonly onBlur?: () => void
  readonly inputMode?: HTMLAttributes<HTMLElement>['inputMode']
  readonly enterKeyHint?: HTMLAttributes<HTMLElement>['enterKeyHint']
  readonly autoComplete?: string
  readonly autoFocus?: boolean
  /** Letters of one width, for codes and long numbers. */
  readonly mono?: boolean
  readonly textStyle?: CSSProperties
  readonly ref?: Ref<TextInput>
  readonly 'data-testid'?: string
}

export function AppTextField(props: AppTextFieldProps) {
  const { value, label, hint, note, error, dir, disabled, bare, maxLines = 1, minLines = 1, maxLength } = props
  const id = useId()
  const formatters = [digitNormalizingFormatter, ...(props.formatters ?? [])]
  if (maxLength !== undefined) formatters.push(limitLength(maxLength))
  const input = useFormattedInput({ value, onChange: props.onChange, formatters })

  const submit = (event: KeyboardEvent<TextInput>) => {
    if (event.key !== 'Enter' || event.nativeEvent.isComposing || maxLines > 1) return
    event.currentTarget.blur()
    props.onSubmit?.(event.currentTarget.value)
  }

  const message = error || note
  const { length } = [...value]
  const shared = {
    ...input,
    id,
    dir,
    disabled,
    className: styles.input,
    style: props.textStyle,
    placeholder: hint || ' ',
    'aria-label': label ? undefined : hint,
    'aria-invalid': error ? true : undefined,
    'aria-describedby': message ? `${id}-message` : undefined,
    inputMode: props.inputMode,
    enterKeyHint: props.enterKeyHint,
    autoComplete: props.autoComplete ?? 'off',
    autoFocus: props.autoFocus,
    onKeyDown: submit,
    onFocus: props.onFocus,
    onBlur: props.onBlur,
    'data-testid': props['data-testid'],
  }

  return (
    <div
      className={styles.field}
      data-bare={bare}
      data-error={!!error}
      data-disabled={disabled}
      data-labelled={!!label}
      data-mono={props.mono}
    >
      <div className={styles.frame}>
        {props.start && (
          <label htmlFor={id} className={styles.start}>
            {props.start}
          </label>
        )}
        {maxLines === 1 ? (
          <input {...shared} ref={props.ref as Ref<HTMLInputElement>} />
        ) : (
          <textarea
            {...shared}
            ref={props.ref as Ref<HTMLTextAreaElement>}
            rows={minLines}
            style={{ '--min-lines': minLines, '--max-lines': maxLines, ...props.textStyle }}
          />
        )}
        {props.end && <div className={styles.end}>{props.end}</div>}
        {!bare && (
          <fieldset aria-hidden className={styles.outline}>
            {label && <legend>{label}</legend>}
          </fieldset>
        )}
        {label && (
          <label htmlFor={id} className={styles.label}>
            {label}
          </label>
        )}
      </div>
      {(message || props.showsCounter) && (
        <div className={styles.below}>
          <div id={`${id}-message`} className={styles.message} role={error ? 'alert' : undefined}>
            {message}
          </div>
          {props.showsCounter && <span dir="ltr">{maxLength === undefined ? length : `${length}/${maxLength}`}</span>}
        </div>
      )}
    </div>
  )
}
