import type { ApiException } from '#core/api/api-exception.ts'
import { readStringField } from '#core/api/json.ts'
import { copyText } from '#core/theme/copy-text.ts'

/** Why a server could not be ordered or renewed, as the user reads it. */
export interface VpsOrderError {
  readonly title: string
  readonly message: string
  /** Another try may succeed. */
  readonly retryable: boolean
}

const closed = 'فروش سرور فعلاً متوقف است'
const full = 'ظرفیت این پلن تکمیل است'
const failed = 'ثبت سفارش انجام نشد'
const limit = 'به سقف تعداد سرور رسیده‌اید'

const unavailableTitles = new Map([
  ['out_of_stock', full],
  ['no_capacity', full],
  ['no_supplier', full],
  ['per_customer_limit', limit],
  ['account_limit', limit],
  ['launch_closed', closed],
])

export function describeVpsOrderError(error: ApiException): VpsOrderError {
  const describe = (title: string, message = error.message, retryable = false) => ({
    title: copyText(title),
    message: copyText(message),
    retryable,
  })
  switch (error.kind) {
    case 'VALIDATION_FAILED':
      return describe('اطلاعات سفارش کامل نیست', error.fieldMessage('os') ?? error.fieldMessage('plan') ?? undefined)
    case 'PRODUCT_UNAVAILABLE':
      return describe(unavailableTitles.get(readStringField(error.meta, 'reason')) ?? 'این پلن فعلاً قابل خرید نیست')
    case 'RESTRICTED':
      return describe(
        'خرید سرور برای حساب شما محدود است',
        error.message + copyText(' برای بررسی با پشتیبانی در تماس باشید.'),
      )
    case 'FEATURE_DISABLED':
      return describe(closed, 'این بخش موقتاً در دسترس نیست. کمی بعد دوباره تلاش کنید.')
    case 'MAINTENANCE':
      return describe('در حال به‌روزرسانی هستیم', error.message, true)
    case 'ACTION_NOT_ALLOWED':
      return describe('این کار الان ممکن نیست')
    case 'UNKNOWN':
    // On a bad network a call may fail for want of a fresh token.
    case 'TOKEN_EXPIRED':
      return describe(failed, error.message, true)
    default:
      return describe(failed, error.message, error.isTransient)
  }
}
