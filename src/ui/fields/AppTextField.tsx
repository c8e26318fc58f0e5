import { type CSSProperties, type HTMLAttributes, type KeyboardEvent, type Ref, useId } from 'react'
import { copyText } from '#core/theme/copy-text.ts'
import { formatGroupedInt } from '#ui/format/numbers.ts'
import { showToast } from '#ui/overlays/toast.ts'
import styles from './AppTextField.module.css'
import { describedBy, FieldFrame, type FieldFrameProps } from './FieldFrame.tsx'
import {
  digitNormalizingFormatter,
  directionMarksFormatter,
  type InputFormatter,
  limitLength,
} from './input-formatters.ts'
import { useFittingHeight } from './use-fitting-height.ts'
import { type TextInput, useFormattedInput } from './use-formatted-input.ts'

export interface AppTextFieldProps extends Omit<FieldFrameProps, 'id'> {
  readonly value: string
  readonly onChange: (text: string) => void
  /** Shown while the field is empty. */
  readonly hint?: string
  /** "ltr" for numbers, codes, addresses and the like. */
  readonly dir?: 'ltr' | 'rtl'
  /** Without frame and padding, for a field inside a frame of its own. */
  readonly bare?: boolean
  /** One line unless more are allowed; the field grows with its text from the least to the most. */
  readonly maxLines?: number
  readonly minLines?: number
  readonly maxLength?: number
  readonly showsCounter?: boolean
  /** For texts to be read, not reckoned with: Persian digits stay as they were typed. */
  readonly keepsDigits?: boolean
  /** Applied in this order, after digits were normalised. */
  readonly formatters?: readonly InputFormatter[]
  readonly onSubmit?: (text: string) => void
  readonly onFocus?: () => void
  readonly onBlur?: () => void
  readonly inputMode?: HTMLAttributes<HTMLElement>['inputMode']
  /** With "send", the key also sends from a field of several lines, which otherwise begins a new one. */
  readonly enterKeyHint?: HTMLAttributes<HTMLElement>['enterKeyHint']
  /** Which letters the phone's keyboard offers as capitals. */
  readonly autoCapitalize?: 'none' | 'sentences' | 'words' | 'characters'
  readonly autoComplete?: string
  readonly autoFocus?: boolean
  /** Letters of one width, for codes and long numbers: nothing corrects them. */
  readonly mono?: boolean
  readonly textStyle?: CSSProperties
  readonly ref?: Ref<TextInput>
  readonly 'data-testid'?: string
}

const tellOfCut = (letters: number, longest: number) =>
  showToast(
    copyText('اینجا حداکثر {longest} حرف جا می‌شود؛ {letters} حرف آخر بریده شد.', {
      longest: formatGroupedInt(longest),
      letters: formatGroupedInt(letters),
    }),
    'warning',
  )

const asTyped = { spellCheck: false, autoCorrect: 'off', autoCapitalize: 'none' } as const

export function AppTextField(props: AppTextFieldProps) {
  const { value, label, hint, note, error, dir, disabled, bare, maxLines = 1, minLines = 1, maxLength } = props
  const id = useId()
  const formatters = [directionMarksFormatter]
  if (!props.keepsDigits) formatters.push(digitNormalizingFormatter)
  formatters.push(...(props.formatters ?? []))
  if (maxLength !== undefined) {
    // Whoever types sees where it ends, and that one line is full.
    const tell = (letters: number) => maxLines > 1 && letters > 1 && tellOfCut(letters, maxLength)
    formatters.push(limitLength(maxLength, tell))
  }
  const input = useFormattedInput({ value, onChange: props.onChange, formatters })
  useFittingHeight(id, value)

  const submit = (event: KeyboardEvent<TextInput>) => {
    if (event.key !== 'Enter' || event.nativeEvent.isComposing) return
    if (maxLines === 1) event.currentTarget.blur()
    else if (props.enterKeyHint === 'send' && !event.shiftKey) event.preventDefault()
    else return
    props.onSubmit?.(event.currentTarget.value)
  }

  const shared = {
    ...input,
    ...(props.mono && asTyped),
    ...(props.autoCapitalize && { autoCapitalize: props.autoCapitalize }),
    id,
    dir,
    disabled,
    className: [styles.input, props.mono && styles.mono, bare && styles.bare].filter(Boolean).join(' '),
    style: props.textStyle,
    placeholder: hint || ' ',
    'aria-label': label ? undefined : hint,
    'aria-invalid': error ? true : undefined,
    'aria-describedby': describedBy({ id, error, note }),
    inputMode: props.inputMode,
    enterKeyHint: props.enterKeyHint,
    autoComplete: props.autoComplete ?? 'off',
    autoFocus: props.autoFocus,
    'data-begin': props.autoFocus || undefined,
    // A finger that moves the text would pull the sheet around it down, and what was typed would go with it.
    'data-base-ui-swipe-ignore': true,
    onKeyDown: submit,
    onFocus: props.onFocus,
    onBlur: props.onBlur,
    'data-testid': props['data-testid'],
  }
  const counter = props.showsCounter && [[...value].length, maxLength].filter((part) => part !== undefined).join('/')

  return (
    <FieldFrame {...{ id, label, note, error, disabled, bare, counter }} start={props.start} end={props.end}>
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
    </FieldFrame>
  )
}
