/*
 * Arranges an order's page from top to bottom: summary and notices, a card per item, the actions
 * it was given, and the history. It holds no state and starts no requests.
 */
import type { ReactNode } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { formatJalaliLongDateTime } from '#ui/format/dates.ts'
import { Column } from '#ui/layout/Column.tsx'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { Text } from '#ui/text/Text.tsx'
import { SectionCard } from '../parts/SectionCard.tsx'
import type { MarketOrder } from '../records/market-order.ts'
import { MarketOrderItemCard } from './MarketOrderItemCard.tsx'
import { MarketOrderNotices } from './MarketOrderNotices.tsx'
import { MarketOrderSummary } from './MarketOrderSummary.tsx'

/** Everything known of an order, with what can be done between its items and its history. */
export function MarketOrderView({ order, actions }: { order: MarketOrder; actions: ReactNode }) {
  const copyText = useCopyText()
  // Items and events are keyed by their position, which suits lists drawn straight from the order;
  // a row that kept its own state would need a steadier key if the order of entries could change.
  // Without events the history card is left out, heading included.
  const { items, events } = order
  return (
    <>
      <Column gap={12}>
        <MarketOrderSummary order={order} />
        <MarketOrderNotices order={order} />
      </Column>
      {items.map((item, index) => (
        <MarketOrderItemCard key={index} order={order} item={item} />
      ))}
      {actions}
      {events.length > 0 && (
        <SectionCard title={copyText('روند سفارش')}>
          {events.map(({ label, at }, index) => (
            <LabelValueRow key={index} label={label}>
              <Text type="body-3">{formatJalaliLongDateTime(at)}</Text>
            </LabelValueRow>
          ))}
        </SectionCard>
      )}
    </>
  )
}
