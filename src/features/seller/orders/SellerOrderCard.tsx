import { useCopyText } from '#core/theme/copy-text.ts'
import { StatusChip } from '#features/market/parts/StatusChip.tsx'
import type { MarketOrder } from '#features/market/records/market-order.ts'
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'

interface SellerOrderCardProps {
  order: MarketOrder
  onPress: () => void
}

/** An order in the seller's list; one that waits for the seller stands out. */
export function SellerOrderCard({ order, onPress }: SellerOrderCardProps) {
  const copyText = useCopyText()
  const { id, title, items, status, sellerNet, total, createdAt, canDeliver, manualDeadlineAt } = order
  return (
    <AppCard
      data-testid={`seller-order-${id}`}
      padding={16}
      onPress={onPress}
      edge={canDeliver ? 'warning' : undefined}
    >
      <Row gap={8} align="start">
        <Text type="heading-6" weight={700} lines={2} style={{ flex: 1 }}>
          {title ?? items[0]?.title}
        </Text>
        <StatusChip status={status} compact />
      </Row>
      <Row gap={8} justify="between" padding={{ top: 6 }}>
        <MonoCopyText text={id} type="body-3" color="text-muted" />
        <MoneyText money={sellerNet ?? total} color="readable-accent" />
      </Row>
      <Row gap={8} wrap padding={{ top: 6 }}>
        <Text type="body-3">{formatJalaliLongDateTime(createdAt)}</Text>
        {canDeliver && <TonePill label={copyText('در انتظار تحویل شما')} tone="warning" />}
        {canDeliver && manualDeadlineAt && (
          <Text type="body-3" color="warning">
            {`${copyText('مهلت')}: ${formatJalaliLongDateTime(manualDeadlineAt)}`}
          </Text>
        )}
      </Row>
    </AppCard>
  )
}
