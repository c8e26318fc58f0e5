import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { goToOrderPayment } from '#features/orders/locations.ts'
import { newTicketLocation } from '#features/support/locations.ts'
import { SecurityIcon } from '#ui/icons.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { ProgressBar } from '#ui/status/ProgressBar.tsx'
import type { VpsService } from '../vps-service.ts'
import { vpsServiceNotice } from './server-notice.ts'

/** What stands between the user and the server, with the way out of it. */
export function ServerNotices({ service, onRenew }: { service: VpsService; onRenew: () => void }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const { withheld, suspendedBySupport, status, orderId, renewable, hasOpenOperation } = service
  const toSupport = {
    actionLabel: copyText('تماس با پشتیبانی'),
    onAction: () => void navigator.push(newTicketLocation),
  }
  if (withheld) {
    return (
      <CalloutCard
        tone="warning"
        icon={SecurityIcon}
        title={copyText('نمایش اطلاعات این سرور موقتاً متوقف شده است')}
        message={copyText(
          'برای حفظ امنیت حساب شما، نمایش مشخصات این سرور (نشانی IP و اطلاعات ورود) فعلاً متوقف شده است. اگر سؤالی دارید، با پشتیبانی در تماس باشید.',
        )}
        {...toSupport}
      />
    )
  }
  const notice = vpsServiceNotice(service)
  if (!notice) return null
  const wayOut = suspendedBySupport
    ? toSupport
    : status === 'pending' && orderId
      ? { actionLabel: copyText('پرداخت سفارش'), onAction: () => void goToOrderPayment(navigator, orderId) }
      : // All others about a server that can be renewed advise to do so.
        renewable && !hasOpenOperation
        ? { actionLabel: copyText('تمدید'), onAction: onRenew }
        : {}
  return (
    <CalloutCard {...notice} {...wayOut} data-testid="server-notice">
      {status === 'provisioning' && !suspendedBySupport && <ProgressBar height={3} label={notice.title} />}
    </CalloutCard>
  )
}
