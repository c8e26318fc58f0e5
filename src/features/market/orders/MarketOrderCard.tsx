/*
 * Shows one order as a pressable card for a list, with picture, title, seller, time, amount and
 * status, and opens the order's own page when pressed.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { marketOrderLocation } from '../locations.ts'
import { ProductPicture } from '../parts/ProductPicture.tsx'
import { StatusChip } from '../parts/StatusChip.tsx'
import type { MarketOrder } from '../records/market-order.ts'

/**
 * The order is used as it is given and nothing is fetched, so the card is as fresh as the list
 * that holds it.
 */
export function MarketOrderCard({ order }: { order: MarketOrder }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // Several values have a fallback. The id stands in for a null title, and the creation time for a
  // payment time that is not there yet. The picture comes from the first item, and an order
  // without items passes on undefined. A missing seller name is filtered out before joining, so
  // the line holds the time alone, without a stray separator.
  const { id, title, status, sellerName, paidAt, createdAt, total, items } = order
  return (
    <AppCard
      data-testid={`market-order-${id}`}
      padding={12}
      onPress={() => void navigator.push(marketOrderLocation(id))}
    >
      <Row gap={12} align="start">
        <ProductPicture url={items[0]?.image} />
        <Column grow gap={4}>
          <Text type="heading-6" weight={700} lines={2}>
            {title ?? id}
          </Text>
          <Text type="body-3">
            {[sellerName, formatJalaliLongDateTime(paidAt ?? createdAt)].filter(Boolean).join('، ')}
          </Text>
          <Row gap={8} wrap justify="between" style={{ rowGap: 4 }}>
            <Row gap={6}>
              <Text type="body-3">{copyText('مبلغ')}</Text>
              <MoneyText money={total} type="heading-6" />
            </Row>
            <StatusChip status={status} compact />
          </Row>
        </Column>
      </Row>
    </AppCard>
  )
}
