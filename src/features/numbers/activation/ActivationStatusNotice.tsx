/*
 * Turns the state of an activation into one callout card, or into nothing. The flags are tested in
 * a fixed order and the first match supplies icon, title, message and tone. The texts stay raw
 * until the component passes them through copyText, since that function comes from a hook and the
 * chooser is a plain function.
 */
import { CircleX, LoaderCircle } from 'lucide-react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { BlockedIcon, ExpiredIcon, type IconDrawing, PhoneIcon, SuccessIcon } from '#ui/icons.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { NumberActivation } from '../number-activation.ts'

interface StatusNotice {
  readonly icon: IconDrawing
  readonly title: string
  readonly message: string
  readonly tone: string
}

/** What became of the number; nothing while it runs. */
export function ActivationStatusNotice({ activation }: { activation: NumberActivation }) {
  const copyText = useCopyText()
  // A withheld activation gets no notice here whatever its other flags say; NumberOrderBody draws
  // a separate one for it.
  const notice = activation.withheld ? null : noticeOf(activation)
  if (!notice) return null
  // What remains in look is the icon and the tone, which go to the card unchanged.
  const { title, message, ...look } = notice
  return <CalloutCard outlined {...look} title={copyText(title)} message={copyText(message)} />
}

/**
 * The order decides when several flags are set: an activation with both isCancelling and
 * isCancelled still reads as being cancelled.
 */
function noticeOf(activation: NumberActivation): StatusNotice | null {
  const { isCancelling, issuanceFailed, isExpired, isCancelled, sms } = activation
  if (isCancelling)
    return {
      icon: LoaderCircle,
      title: 'در حال لغو',
      message: 'درخواست لغو شما ثبت شده و در حال انجام است. پس از پایان، وضعیت بازگشت وجه همین‌جا نمایش داده می‌شود.',
      tone: 'warning',
    }
  if (issuanceFailed)
    return {
      icon: PhoneIcon,
      title: 'شماره‌ای تحویل نشد',
      message: 'تأمین شماره برای این سفارش ممکن نشد. مبلغ پرداختی به‌صورت خودکار به شما بازگردانده می‌شود.',
      tone: 'danger',
    }
  // An expired number has two messages: with at least one SMS it just says that the time is over,
  // with none it also speaks of the refund.
  if (isExpired)
    return {
      icon: ExpiredIcon,
      title: 'زمان این شماره به پایان رسید',
      message:
        sms.length > 0
          ? 'مهلت استفاده از این شماره تمام شده است و دیگر پیامکی دریافت نمی‌کند.'
          : 'در مدت اعتبار این شماره کدی دریافت نشد. مبلغ طبق قوانین به‌صورت خودکار بازگردانده می‌شود.',
      tone: 'neutral',
    }
  if (isCancelled)
    return {
      icon: BlockedIcon,
      title: 'این شماره لغو شد',
      message: 'شماره را لغو کردید و دیگر پیامکی دریافت نمی‌کند. وضعیت بازگشت وجه در ادامه آمده است.',
      tone: 'neutral',
    }
  if (NumberActivation.isFailed(activation))
    return {
      icon: CircleX,
      title: 'این سفارش ناموفق بود',
      message: 'در انجام این سفارش مشکلی پیش آمد. اگر مبلغی کسر شده، به‌صورت خودکار بازگردانده می‌شود.',
      tone: 'danger',
    }
  if (NumberActivation.isCompleted(activation))
    return {
      icon: SuccessIcon,
      title: 'سفارش تکمیل شد',
      message: 'کد دریافت شد و کار این شماره تمام است. کدها همچنان در همین صفحه در دسترس‌اند.',
      tone: 'success',
    }
  // Whatever matched no case, such as a number still waiting for its code, has no notice.
  return null
}
