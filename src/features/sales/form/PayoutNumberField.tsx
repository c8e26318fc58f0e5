import { useCopyText } from '#core/theme/copy-text.ts'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { groupedDigitsFormatter, ibanInputFormatter } from '#ui/fields/input-formatters.ts'
import { type BankTable, groupBy4, validateCardNumber, validateIban } from '#ui/format/bank-numbers.ts'
import { Text } from '#ui/text/Text.tsx'
import { BankLine } from './BankLine.tsx'

interface PayoutNumberFieldProps {
  kind: 'iban' | 'card'
  value: string
  banks: BankTable
  error: string | undefined
  onChange: (number: string) => void
}

const kinds = {
  iban: {
    label: 'شماره شبا',
    hint: '00 0000 0000 0000 0000 0000 00',
    help: '۲۴ رقم بعد از IR',
    formatter: ibanInputFormatter,
    check: validateIban,
  },
  card: {
    label: 'شماره کارت',
    hint: '0000 0000 0000 0000',
    help: '۱۶ رقم روی کارت بانکی',
    formatter: groupedDigitsFormatter(16, groupBy4),
    check: validateCardNumber,
  },
}

// An IBAN has to fit on a small phone.
const digits = { fontSize: '0.875rem', fontVariantNumeric: 'tabular-nums' }

/** A bank number that names its bank while it is typed. */
export function PayoutNumberField({ kind, value, banks, error, onChange }: PayoutNumberFieldProps) {
  const copyText = useCopyText()
  const { label, hint, help, formatter, check } = kinds[kind]
  const { state, bank } = check(value, banks)
  const hasBankLine = state === 'valid' || (state === 'incomplete' && bank !== undefined)
  return (
    <AppTextField
      data-testid={`sell-${kind}`}
      label={copyText(label)}
      hint={hint}
      value={value}
      onChange={onChange}
      error={error}
      note={hasBankLine ? <BankLine isComplete={state === 'valid'} bank={bank} /> : copyText(help)}
      dir="ltr"
      textStyle={digits}
      inputMode="numeric"
      enterKeyHint="done"
      formatters={[formatter]}
      // In this right-to-left application the end of the field is its left edge, before the first digit.
      end={kind === 'iban' && <Text color="text-muted">IR</Text>}
    />
  )
}
