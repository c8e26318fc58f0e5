import { CalendarClock, Hourglass, PowerOff } from 'lucide-react'
import { copyText } from '#core/theme/copy-text.ts'
import { formatJalaliLongDate } from '#ui/format/dates.ts'
import { BlockedIcon, ClockIcon, DangerIcon, DeleteIcon, type IconDrawing, MaintenanceIcon } from '#ui/icons.tsx'
import type { VpsService } from '../vps-service.ts'

interface ServerNotice {
  readonly icon: IconDrawing
  readonly title: string
  readonly message: string
  readonly tone: string
}

const ofStatus = new Map<string, ServerNotice>([
  [
    'pending',
    {
      icon: ClockIcon,
      title: 'در انتظار پرداخت',
      message: 'ساخت سرور پس از پرداخت سفارش به‌طور خودکار آغاز می‌شود.',
      tone: 'warning',
    },
  ],
  [
    'provisioning',
    {
      icon: MaintenanceIcon,
      title: 'سرور در حال ساخت است',
      message:
        'سرور شما در حال آماده‌سازی است. معمولاً چند دقیقه طول می‌کشد؛ به محض آماده شدن، آدرس IP و رمز عبور همین‌جا نمایش داده می‌شود.',
      tone: 'info',
    },
  ],
  [
    'grace',
    {
      icon: Hourglass,
      title: 'مهلت سرویس تمام شده است',
      message: 'سرور هنوز در اختیار شماست، اما در مهلت تمدید قرار دارد.',
      tone: 'warning',
    },
  ],
  [
    'suspended',
    {
      icon: PowerOff,
      title: 'سرور غیرفعال است',
      message: 'مهلت این سرویس به پایان رسیده و سرور غیرفعال است. با تمدید، دوباره فعال می‌شود.',
      tone: 'danger',
    },
  ],
  [
    'terminating',
    {
      icon: DeleteIcon,
      title: 'سرور در حال حذف است',
      message: 'این سرویس به پایان رسیده و سرور در حال حذف است.',
      tone: 'neutral',
    },
  ],
  [
    'terminated',
    {
      icon: DeleteIcon,
      title: 'سرور حذف شده است',
      message: 'این سرویس به پایان رسیده و سرور دیگر در دسترس نیست.',
      tone: 'neutral',
    },
  ],
  [
    'failed',
    {
      icon: DangerIcon,
      title: 'ساخت سرور ناموفق بود',
      message:
        'ساخت این سرور انجام نشد. مبلغ سفارش طبق قوانین بازگردانده می‌شود؛ وضعیت بازپرداخت را در جزئیات سفارش دنبال کنید.',
      tone: 'danger',
    },
  ],
])

/** What the user has to know about how a server stands; null when all is well. */
export function vpsServiceNotice(service: VpsService): ServerNotice | null {
  const notice = findNotice(service)
  return notice && { ...notice, title: copyText(notice.title), message: copyText(notice.message) }
}

function findNotice(service: VpsService): ServerNotice | null {
  const { withheld, suspendedBySupport, status, graceEndsAt } = service
  if (withheld) return null
  if (suspendedBySupport) {
    return {
      icon: BlockedIcon,
      title: 'این سرویس موقتاً توسط پشتیبانی قطع شده است.',
      message: 'برای اطلاع از دلیل و وصل دوباره، با پشتیبانی در تماس باشید.',
      tone: 'danger',
    }
  }
  const notice = ofStatus.get(status)
  if (status !== 'grace' || !graceEndsAt) return notice ?? nearEnd(service)
  const end = formatJalaliLongDate(graceEndsAt)
  const message = copyText('مدت سرویس تمام شده است. تا ') + end + copyText(' برای تمدید فرصت دارید.')
  return { ...notice!, message }
}

function nearEnd({ status, renewable, expiresAt, daysRemaining }: VpsService): ServerNotice | null {
  if (status !== 'active' || !renewable || !expiresAt || daysRemaining > 7) return null
  return {
    icon: CalendarClock,
    title: 'پایان سرویس نزدیک است',
    message:
      daysRemaining <= 0
        ? 'کمتر از یک روز تا پایان این سرویس مانده است. برای قطع نشدن سرور، همین حالا تمدید کنید.'
        : daysRemaining +
          copyText(' روز تا پایان این سرویس مانده است. برای قطع نشدن سرور، پیش از پایان مهلت تمدید کنید.'),
    tone: 'warning',
  }
}
