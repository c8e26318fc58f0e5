import { expect, test } from 'vitest'
import { type ApiErrorCode, ApiException } from '#core/api/api-exception.ts'
import { errorLook } from './error-look.ts'

const traced = (kind: ApiErrorCode) => new ApiException(kind, 'پیام سرور', { requestId: 'req_1' })

test.each([
  ['NETWORK', 'اتصال برقرار نیست', 'text-muted', true, null],
  ['MAINTENANCE', 'موقتاً در دسترس نیست', 'warning', false, null],
  ['RATE_LIMITED', 'مشکلی پیش آمد', 'warning', true, null],
  ['VALIDATION_FAILED', 'مشکلی پیش آمد', 'warning', false, null],
  ['TOKEN_EXPIRED', 'مشکلی پیش آمد', 'warning', true, null],
  ['UNKNOWN', 'مشکلی پیش آمد', 'warning', true, null],
  ['SERVER_ERROR', 'مشکلی پیش آمد', 'warning', true, 'req_1'],
  ['PAYMENT_FAILED', 'مشکلی پیش آمد', 'warning', false, 'req_1'],
] as const)(
  'a failed call of kind %s says what happened and what helps',
  (kind, title, tone, canRetry, supportCode) => {
    expect(errorLook(traced(kind))).toMatchObject({ title, message: 'پیام سرور', tone, canRetry, supportCode })
  },
)

test('any other failure can be tried again and hides its own text', () => {
  const look = errorLook(new TypeError('x is undefined'))
  expect(look).toMatchObject({ message: 'خطایی پیش آمد. دوباره تلاش کنید.', canRetry: true, supportCode: null })
})
