/*
 * Tells the buyer about circumstances that need attention, as callout cards. At most one card
 * describes the order's state, chosen by a fixed order of checks, and a second one may follow for
 * an open dispute. The two are independent, so a withheld order with a dispute shows both.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { goToOrderPayment } from '#features/orders/locations.ts'
import { CardIcon, HideIcon, SecurityIcon, WarningIcon } from '#ui/icons.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { disputeLocation } from '../locations.ts'
import type { MarketOrder } from '../records/market-order.ts'

/** The one thing to know of the order's state, and its open dispute. */
export function MarketOrderNotices({ order }: { order: MarketOrder }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // The id alone decides whether the dispute card appears; a missing label leaves the brackets in
  // the message empty.
  const { openDisputeId, openDisputeLabel } = order
  return (
    <>
      <StateNotice order={order} />
      {openDisputeId !== null && (
        <CalloutCard
          data-testid="market-order-dispute"
          tone="warning"
          icon={WarningIcon}
          message={`${copyText('برای این سفارش پرونده باز است')} (${openDisputeLabel ?? ''}).`}
          actionLabel={copyText('مشاهدهٔ پرونده')}
          onAction={() => void navigator.push(disputeLocation(openDisputeId))}
        />
      )}
    </>
  )
}

function StateNotice({ order }: { order: MarketOrder }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { held, withheld, withheldTitle, withheldBody, payment, checkoutId } = order
  // The checks run from most to least pressing, and the first match wins. An order that is both
  // held and withheld shows just the security notice.
  if (held) {
    return (
      <CalloutCard
        tone="info"
        icon={SecurityIcon}
        message={copyText(
          'پرداخت شما با موفقیت انجام شد. سفارش برای بررسی امنیتی در حال پردازش است و پس از تأیید، محصول برای شما ارسال خواهد شد.',
        )}
      />
    )
  }
  // A null title becomes undefined, which leaves the card without one, and a null body falls back
  // to a general sentence.
  if (withheld) {
    return (
      <CalloutCard
        tone="warning"
        icon={HideIcon}
        title={withheldTitle ?? undefined}
        message={withheldBody ?? copyText('نمایش اطلاعات تحویل این سفارش فعلاً ممکن نیست.')}
      />
    )
  }
  // Both parts are needed: an unpaid order without a checkout has nowhere to send the buyer, so it
  // gets no card. Past this line the checkout id is known not to be null, which the payment action
  // relies on.
  if (payment !== 'unpaid' || checkoutId === null) return null
  return (
    <CalloutCard
      tone="info"
      icon={CardIcon}
      message={copyText('این سفارش هنوز پرداخت نشده است.')}
      actionLabel={copyText('پرداخت سفارش')}
      onAction={() => void goToOrderPayment(navigator, checkoutId)}
    />
  )
}
