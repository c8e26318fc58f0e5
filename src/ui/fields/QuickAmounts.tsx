import { normalizeAmount } from '#ui/format/digits.ts'
import { Row } from '#ui/layout/Row.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'

interface QuickAmountsProps {
  amounts: readonly string[]
  /** As it was typed. */
  selected: string
  onSelect: (amount: string) => void
}

export function QuickAmounts({ amounts, selected, onSelect }: QuickAmountsProps) {
  if (amounts.length === 0) return null
  return (
    <Row gap={8} wrap>
      {amounts.map((amount) => (
        <SelectChip
          key={amount}
          label={amount}
          selected={normalizeAmount(selected) === normalizeAmount(amount)}
          onPress={() => onSelect(amount)}
        />
      ))}
    </Row>
  )
}
