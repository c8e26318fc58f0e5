import { useCopyText } from '#core/theme/copy-text.ts'
import { type BankTable, groupBy4, validateCardNumber, validateIban } from '#ui/format/bank-numbers.ts'
import { Text } from '#ui/text/Text.tsx'
import { AppTextField } from './AppTextField.tsx'
import { BankLine } from './BankLine.tsx'
import { groupedDigitsFormatter, ibanInputFormatter } from './input-formatters.ts'

interface PayoutNumberFieldProps {
  kind: 'iban' | 'card'
  value: string
  onChange: (number: string) => void
  /** In place of the usual ones. */
  label?: string
  help?: string
  /** Without them the field names no bank. */
  banks?: BankTable
  error?: string | null
  'data-testid'?: string
}

const noBanks: BankTable = new Map()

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

/** An IBAN or card number to be paid to; it names its bank while it is typed. */
export function PayoutNumberField(props: PayoutNumberFieldProps) {
  const { kind, value, banks } = props
  const copyText = useCopyText()
  const { label, hint, help, formatter, check } = kinds[kind]
  const { state, bank } = check(value, banks ?? noBanks)
  const hasBankLine = banks && (state === 'valid' || (state === 'incomplete' && bank !== undefined))
  return (
    <AppTextField
      data-testid={props['data-testid']}
      label={props.label ?? copyText(label)}
      hint={hint}
      value={value}
      onChange={props.onChange}
      error={props.error}
      note={hasBankLine ? <BankLine isComplete={state === 'valid'} bank={bank} /> : (props.help ?? copyText(help))}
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
