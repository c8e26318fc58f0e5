/*
 * Shows an amount in tomans with its digits grouped, through `MoneyText`.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { groupDigits } from '#ui/format/numbers.ts'
import { MoneyText, type MoneyTextProps } from '#ui/rows/MoneyText.tsx'

interface TomanPriceTextProps extends Omit<MoneyTextProps, 'money'> {
  /** Whole tomans as the server writes them. */
  amount: string | null | undefined
}

export function TomanPriceText({ amount, ...look }: TomanPriceTextProps) {
  const copyText = useCopyText()
  // Accepts digits only: "1250000" passes, while "12.5", "-5", empty text and null all lead to
  // null money.
  const isWhole = amount && /^\d+$/.test(amount)
  return (
    <MoneyText money={isWhole ? { amount, formatted: groupDigits(amount), unit: copyText('تومان') } : null} {...look} />
  )
}
