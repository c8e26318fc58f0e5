import { Ban, CirclePause, PackageX, Timer } from 'lucide-react'
import type { ApiErrorCode } from '#core/api/api-exception.ts'
import { DangerIcon, type IconDrawing } from '#ui/icons.tsx'

interface OrderErrorNotice {
  readonly icon: IconDrawing
  readonly title: string
  /** When the server gives no reason. */
  readonly fallback?: string
  /** This purchase can't go on. */
  readonly blocks?: boolean
}

const unavailable: OrderErrorNotice = {
  icon: PackageX,
  title: 'این شماره در دسترس نیست',
  fallback: 'موجودی این کشور همین حالا تمام شد. کشور دیگری را انتخاب کنید.',
  blocks: true,
}
const paused: OrderErrorNotice = {
  icon: CirclePause,
  title: 'فروش شماره موقتاً متوقف است',
  fallback: 'فروش شمارهٔ مجازی موقتاً متوقف شده است. کمی بعد دوباره سر بزنید.',
  blocks: true,
}

const notices: Partial<Record<ApiErrorCode, OrderErrorNotice>> = {
  RATE_LIMITED: { icon: Timer, title: 'فعلاً امکان خرید شمارهٔ دیگری نیست' },
  PRODUCT_UNAVAILABLE: unavailable,
  PROVIDER_UNAVAILABLE: unavailable,
  RESTRICTED: { icon: Ban, title: 'خرید شماره برای حساب شما محدود است', blocks: true },
  FEATURE_DISABLED: paused,
  MAINTENANCE: paused,
}

const other: OrderErrorNotice = { icon: DangerIcon, title: 'ثبت سفارش انجام نشد' }

/** Why no number could be ordered; the texts are shown through `copyText`. */
export function numberOrderErrorNotice(kind: ApiErrorCode, message: string) {
  const { icon, title, fallback = '' } = notices[kind] ?? other
  return { icon, title, message: message.trim() || fallback }
}

export const isBlocking = (kind: ApiErrorCode) => notices[kind]?.blocks ?? false
