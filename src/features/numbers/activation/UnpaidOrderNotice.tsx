import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { goToOrderPayment } from '#features/orders/locations.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CardIcon, WalletIcon } from '#ui/icons.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'

export function UnpaidOrderNotice({ orderId }: { orderId: string | null }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  return (
    <CalloutCard
      outlined
      tone="warning"
      icon={CardIcon}
      title={copyText('این سفارش هنوز پرداخت نشده است')}
      message={copyText('شماره پس از پرداخت آماده میشود. اگر پرداخت را انجام دادهاید، چند لحظه صبر کنید تا تأیید شود.')}
    >
      {orderId && (
        <AppButton
          icon={WalletIcon}
          label={copyText('پرداخت سفارش')}
          onPress={() => void goToOrderPayment(navigator, orderId)}
        />
      )}
    </CalloutCard>
  )
}
