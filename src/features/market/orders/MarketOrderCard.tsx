import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { marketOrderLocation } from '../locations.ts'
import { StatusChip } from '../parts/StatusChip.tsx'
import type { MarketOrder } from '../records/market-order.ts'

export function MarketOrderCard({ order }: { order: MarketOrder }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { id, title, status, sellerName, paidAt, createdAt, total } = order
  return (
    <AppCard
      data-testid={`market-order-${id}`}
      padding={16}
      onPress={() => void navigator.push(marketOrderLocation(id))}
    >
      <Row gap={8} align="start">
        <Text type="heading-6" weight={700} lines={2} style={{ flex: 1 }}>
          {title ?? id}
        </Text>
        <StatusChip status={status} compact />
      </Row>
      <Text type="body-3" style={{ marginBlockStart: 4 }}>
        {[sellerName, formatJalaliLongDateTime(paidAt ?? createdAt)].filter(Boolean).join('، ')}
      </Text>
      <Row gap={8} padding={{ top: 8 }}>
        <Text type="body-3">{copyText('مبلغ')}</Text>
        <MoneyText money={total} type="heading-6" />
      </Row>
    </AppCard>
  )
}
