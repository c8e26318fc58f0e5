/*
 * Sums up an order in one card: its status and where the money is, followed by rows for the
 * number, seller, amounts and dates. Most of the rows depend on the order's progress, so the card
 * changes as the order moves from payment to delivery and inspection.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { isZeroAmount } from '#ui/format/money.ts'
import { Column } from '#ui/layout/Column.tsx'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { storefrontLocation } from '../locations.ts'
import { LinkedValue } from '../parts/LinkedValue.tsx'
import { StatusChip } from '../parts/StatusChip.tsx'
import { TimeRow } from '../parts/TimeRow.tsx'
import type { MarketOrder } from '../records/market-order.ts'
import { whereMoneyIs } from './where-money-is.ts'

export function MarketOrderSummary({ order }: { order: MarketOrder }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // A seller with a name but no slug is shown without a press handler, as there is no storefront
  // to open. A refund of zero is treated like no refund, so its row appears once some money has
  // gone back.
  const { id, status, sellerName, sellerSlug, total, refunded, paidAt } = order
  // An empty result here leaves out the line under the status chip. The text is passed through
  // copyText when shown, so it must be a key that function accepts.
  const money = whereMoneyIs(order)
  // The two deadlines follow different conditions. The seller's delivery deadline disappears as
  // soon as fulfillment is 'delivered', even if its time is still set. The end of the inspection
  // shows while the buyer can still confirm, so it goes away after confirmation.
  return (
    <AppCard padding={16} data-testid="market-order-summary">
      <Column gap={8} align="start" padding={{ bottom: 12 }}>
        <StatusChip status={status} />
        {money && <Text color="text-secondary">{copyText(money)}</Text>}
      </Column>
      <LabelValueRow label={copyText('شمارهٔ سفارش')}>
        <MonoCopyText text={id} copyable />
      </LabelValueRow>
      {sellerName && (
        <LabelValueRow label={copyText('فروشنده')}>
          <LinkedValue onPress={sellerSlug ? () => void navigator.push(storefrontLocation(sellerSlug)) : undefined}>
            {sellerName}
          </LinkedValue>
        </LabelValueRow>
      )}
      <LabelValueRow label={copyText('مبلغ')}>
        <MoneyText money={total} type="heading-6" />
      </LabelValueRow>
      {refunded && !isZeroAmount(refunded) && (
        <LabelValueRow label={copyText('بازگشت وجه')}>
          <MoneyText money={refunded} type="heading-6" />
        </LabelValueRow>
      )}
      {paidAt && <TimeRow label={copyText('تاریخ پرداخت')} time={paidAt} />}
      {order.manualDeadlineAt && order.fulfillment !== 'delivered' && (
        <TimeRow label={copyText('مهلت تحویل فروشنده')} time={order.manualDeadlineAt} />
      )}
      {order.inspectionEndsAt && order.canConfirm && (
        <TimeRow label={copyText('پایان مهلت بررسی')} time={order.inspectionEndsAt} />
      )}
    </AppCard>
  )
}
