import { Row } from '#ui/layout/Row.tsx'
import { MoneyText, type MoneyTextProps } from '#ui/rows/MoneyText.tsx'
import { ToneChip } from '#ui/rows/ToneChip.tsx'

interface AmountWithStatusProps extends Pick<MoneyTextProps, 'money' | 'type' | 'weight'> {
  status: { label: string | null; tone: string }
}

/** Ends a row: one above the other beside its texts, or side by side where there is room only below them. */
export function AmountWithStatus({ status, ...amount }: AmountWithStatusProps) {
  return (
    <Row wrap gap={6} justify="end" style={{ flex: '1 1 min-content' }}>
      <MoneyText {...amount} />
      {status.label && <ToneChip label={status.label} tone={status.tone} compact />}
    </Row>
  )
}
