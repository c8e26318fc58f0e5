import { useEffect, useRef, useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { allowOnly, digitNormalizingFormatter, limitLength, wholeCodeFormatter } from './input-formatters.ts'
import styles from './OtpCodeInput.module.css'
import { useFormattedInput } from './use-formatted-input.ts'

interface OtpCodeInputProps {
  /** The number of digits. */
  readonly length: number
  readonly value: string
  readonly onChange: (code: string) => void
  readonly onCompleted: (code: string) => void
  readonly hasError?: boolean
  /** Keeps the code as it is for a while. */
  readonly locked?: boolean
}

const refuseEdit = () => undefined

/** Nobody sees the caret: after a tap on the first cell, the next digits would go before the others. */
function keepCaretAtEnd(field: HTMLInputElement) {
  const { selectionStart, selectionEnd, value } = field
  if (selectionStart === selectionEnd && selectionEnd !== value.length) {
    field.setSelectionRange(value.length, value.length)
  }
}

/** Cells for the digits of a one-time code; they lie over one real input, so that autofill and paste work. */
export function OtpCodeInput({ length, value, onChange, onCompleted, hasError, locked }: OtpCodeInputProps) {
  const copyText = useCopyText()
  const [isFocused, setFocused] = useState(false)
  const field = useRef<HTMLInputElement>(null)
  useEffect(() => field.current?.focus(), [])

  const input = useFormattedInput({
    value,
    onChange: (code) => {
      onChange(code)
      if (code.length === length) onCompleted(code)
    },
    // The phone would close its keyboard over a field that is disabled or read-only.
    formatters: locked
      ? [refuseEdit]
      : [digitNormalizingFormatter, wholeCodeFormatter(length), allowOnly(/\d/), limitLength(length)],
  })

  return (
    <div dir="ltr" className={styles.code} data-error={hasError}>
      {Array.from({ length }, (_, position) => (
        <div
          key={position}
          className={styles.cell}
          data-filled={position < value.length}
          data-next={isFocused && position === value.length}
        >
          {value[position]}
        </div>
      ))}
      <input
        {...input}
        ref={field}
        data-begin
        className={styles.input}
        aria-readonly={locked}
        // After a failure the same code is sent once more by the keyboard's own key.
        onKeyDown={({ key }) => key === 'Enter' && value.length === length && onCompleted(value)}
        inputMode="numeric"
        enterKeyHint="done"
        autoComplete="one-time-code"
        aria-label={copyText('کد تأیید {n} رقمی', { n: length })}
        aria-invalid={hasError}
        onSelect={({ currentTarget }) => keepCaretAtEnd(currentTarget)}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
      />
    </div>
  )
}
