/*
 * Holds two parts of the order page, which show an order without changing it. The summary gives
 * the status, the id and the times, and adds a callout leading to the dispute while one is open.
 * The amounts put what the buyer pays and what was returned above the seller's share. Rows without
 * a value are left out, so the length of both cards depends on how far the order has come.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { disputeLocation } from '#features/market/locations.ts'
import { SectionCard } from '#features/market/parts/SectionCard.tsx'
import { StatusChip } from '#features/market/parts/StatusChip.tsx'
import { TimeRow } from '#features/market/parts/TimeRow.tsx'
import type { MarketOrder } from '#features/market/records/market-order.ts'
import { isZeroAmount } from '#ui/format/money.ts'
import { WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { LabelValueRow } from '#ui/rows/LabelValueRow.tsx'
import { MoneyText } from '#ui/rows/MoneyText.tsx'
import { MonoCopyText } from '#ui/rows/MonoCopyText.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Divider } from '#ui/surfaces/Divider.tsx'
import { Text } from '#ui/text/Text.tsx'

/** Which order it is, until when the seller has to act, and whether the buyer complains. */
export function SellerOrderSummary({ order }: { order: MarketOrder }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // `createdAt` gets a row in any case; the other times show up once they are set. The delivery
  // deadline stays visible after the delivery as a record, but is marked urgent only while
  // `canDeliver` holds.
  const { id, title, status, createdAt, paidAt, manualDeadlineAt, inspectionEndsAt, canDeliver } = order
  // The id alone decides whether the callout is shown, because its button needs it to open the
  // dispute. A missing label is no obstacle: a general sentence takes its place.
  const { openDisputeId, openDisputeLabel } = order
  return (
    <Column gap={12}>
      <AppCard padding={16} data-testid="seller-order-summary">
        <Column gap={8} align="start" padding={{ bottom: 12 }}>
          {title && (
            <Text type="heading-5" weight={700}>
              {title}
            </Text>
          )}
          <StatusChip status={status} />
        </Column>
        <Divider />
        <LabelValueRow label={copyText('شمارهٔ سفارش')}>
          <MonoCopyText text={id} copyable />
        </LabelValueRow>
        <TimeRow label={copyText('تاریخ ثبت')} time={createdAt} />
        {paidAt && <TimeRow label={copyText('تاریخ پرداخت')} time={paidAt} />}
        {manualDeadlineAt && <TimeRow label={copyText('مهلت تحویل')} time={manualDeadlineAt} isUrgent={canDeliver} />}
        {inspectionEndsAt && <TimeRow label={copyText('پایان مهلت بررسی خریدار')} time={inspectionEndsAt} />}
      </AppCard>
      {openDisputeId && (
        <CalloutCard
          tone="danger"
          icon={WarningIcon}
          title={copyText('اختلاف باز')}
          message={openDisputeLabel ?? copyText('خریدار برای این سفارش اختلاف ثبت کرده است.')}
          actionLabel={copyText('مشاهدهٔ اختلاف')}
          onAction={() => void navigator.push(disputeLocation(openDisputeId))}
        />
      )}
    </Column>
  )
}

/** What the buyer pays, and what of it the seller gets. */
export function SellerOrderAmounts({ order: { total, refunded, sellerNet } }: { order: MarketOrder }) {
  // A refund can be present and still be zero, so being set is not enough for its row: it appears
  // only for an amount that `isZeroAmount` denies. The seller's share has no such condition and
  // closes the card in any case.
  const copyText = useCopyText()
  return (
    <SectionCard title={copyText('مبالغ')}>
      {total && (
        <LabelValueRow label={copyText('مبلغ سفارش')}>
          <MoneyText money={total} type="heading-6" />
        </LabelValueRow>
      )}
      {refunded && !isZeroAmount(refunded) && (
        <LabelValueRow label={copyText('بازگشت داده‌شده')}>
          <MoneyText money={refunded} type="heading-6" />
        </LabelValueRow>
      )}
      <LabelValueRow label={copyText('سهم شما')}>
        <MoneyText money={sellerNet} color="readable-accent" />
      </LabelValueRow>
    </SectionCard>
  )
}
