import { expect, test } from 'vitest'
import { type ApiErrorCode, ApiException } from '#core/api/api-exception.ts'
import { describeVpsOrderError } from './describe-vps-order-error.ts'

test.each<[ApiErrorCode, string, string, boolean]>([
  ['PRODUCT_UNAVAILABLE', 'no_capacity', 'ظرفیت این پلن تکمیل است', false],
  ['PRODUCT_UNAVAILABLE', 'account_limit', 'به سقف تعداد سرور رسیده‌اید', false],
  ['PRODUCT_UNAVAILABLE', 'launch_closed', 'فروش سرور فعلاً متوقف است', false],
  ['PRODUCT_UNAVAILABLE', 'other', 'این پلن فعلاً قابل خرید نیست', false],
  ['MAINTENANCE', '', 'در حال به‌روزرسانی هستیم', true],
  ['TIMEOUT', '', 'ثبت سفارش انجام نشد', true],
  ['CONFLICT', '', 'ثبت سفارش انجام نشد', false],
])('%s with the reason "%s" reads "%s", another try: %s', (kind, reason, title, retryable) => {
  const error = new ApiException(kind, 'پیام سرور', { meta: { reason } })
  expect(describeVpsOrderError(error)).toEqual({ title, message: 'پیام سرور', retryable })
})
