import { expect, test } from 'vitest'
import { ApiException } from './api-exception.ts'
import { failureMessage } from './failures.ts'

test('every failure has something to say', () => {
  const fallback = 'انجام نشد؛ دوباره تلاش کنید.'
  expect(failureMessage(new ApiException('UNKNOWN', '  '))).toBe(fallback)
  expect(failureMessage(new TypeError('x is undefined'))).toBe(fallback)
})
