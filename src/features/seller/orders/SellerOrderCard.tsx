/*
 * Draws one order as a pressable card with picture, title, id, amount, time and state.
 * `canDeliver` decides how it looks: if set, the card gets a warning edge, a pill saying that
 * delivery is awaited takes the place of the status chip, and the deadline is added if there is
 * one. The card loads nothing and leaves it to `onPress` where a press leads.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { ProductPicture } from '#features/market/parts/ProductPicture.tsx'
import { StatusChip } from '#features/market/parts/StatusChip.tsx'
import type { MarketOrder } from '#features/market/records/market-order.ts'
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { Column } from '#ui/layout/Column.tsx'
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
  // Several values have a stand-by. Without a title of its own the order shows that of its first
  // item, and an order without items simply passes no picture. The amount is the seller's share,
  // or the total when the share is null. A deadline on an order that cannot be delivered stays
  // hidden, since it asks nothing of the seller any more.
  const { id, title, items, status, sellerNet, total, createdAt, canDeliver, manualDeadlineAt } = order
  return (
    <AppCard
      data-testid={`seller-order-${id}`}
      padding={12}
      onPress={onPress}
      edge={canDeliver ? 'warning' : undefined}
    >
      <Row gap={12} align="start">
        <ProductPicture url={items[0]?.image} />
        <Column grow>
          <Text type="heading-6" weight={700} lines={2}>
            {title ?? items[0]?.title}
          </Text>
          <Row gap={8} justify="between" padding={{ top: 6 }}>
            <MonoCopyText text={id} type="body-3" color="text-muted" />
            <MoneyText money={sellerNet ?? total} color="readable-accent" />
          </Row>
          <Row gap={8} wrap justify="between" padding={{ top: 6 }} style={{ rowGap: 4 }}>
            <Text type="body-3">{formatJalaliLongDateTime(createdAt)}</Text>
            {canDeliver ? (
              <TonePill label={copyText('در انتظار تحویل شما')} tone="warning" />
            ) : (
              <StatusChip status={status} compact />
            )}
            {canDeliver && manualDeadlineAt && (
              <Text type="body-3" color="warning">
                {`${copyText('مهلت')}: ${formatJalaliLongDateTime(manualDeadlineAt)}`}
              </Text>
            )}
          </Row>
        </Column>
      </Row>
    </AppCard>
  )
}
