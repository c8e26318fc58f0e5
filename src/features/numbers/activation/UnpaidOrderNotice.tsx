/*
 * Explains why an unpaid order has no number yet. With an order id it looks at the order's details
 * and tells a payment being confirmed from one not made; without an id it shows the plain notice
 * with no button.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { goToOrderPayment } from '#features/orders/locations.ts'
import { isBeingConfirmed } from '#features/orders/order-detail.ts'
import { orderDetailProvider } from '#features/orders/providers.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CardIcon, ClockIcon, WalletIcon } from '#ui/icons.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'

/** Why the number isn't there yet, and the way to its payment. */
export const UnpaidOrderNotice = ({ orderId }: { orderId: string | null }) =>
  orderId ? <OrderNotice orderId={orderId} /> : <UnpaidNotice />

/**
 * A component of its own because its hooks need an order id and React doesn't allow hooks behind a
 * condition.
 */
function OrderNotice({ orderId }: { orderId: string }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // Until the order has loaded there is no value, so the unpaid notice is shown first and may
  // change to the confirming one.
  const isConfirming = useWatch(orderDetailProvider(orderId), ({ value }) => value && isBeingConfirmed(value))
  // Leads to the same place from both notices, to pay or to follow the payment.
  const openPayment = () => void goToOrderPayment(navigator, orderId)
  if (!isConfirming) return <UnpaidNotice onPay={openPayment} />
  return (
    <CalloutCard
      outlined
      tone="info"
      icon={ClockIcon}
      title={copyText('در حال بررسی پرداخت')}
      message={copyText('پرداخت شما منتظر تأیید بانک است و شماره پس از آن آماده می‌شود. دوباره پرداخت نکنید.')}
      actionLabel={copyText('پیگیری پرداخت')}
      onAction={openPayment}
    />
  )
}

function UnpaidNotice({ onPay }: { onPay?: () => void }) {
  const copyText = useCopyText()
  return (
    <CalloutCard
      outlined
      tone="warning"
      icon={CardIcon}
      title={copyText('این سفارش هنوز پرداخت نشده است')}
      message={copyText('شماره پس از پرداخت آماده می‌شود. اگر پرداخت را انجام داده‌اید، چند لحظه صبر کنید تا تأیید شود.')}
    >
      {onPay && <AppButton icon={WalletIcon} label={copyText('پرداخت سفارش')} onPress={onPay} />}
    </CalloutCard>
  )
}
