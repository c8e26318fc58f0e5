/*
 * Checks publicKeyError by the beginning of its message.
 */
import { expect, test } from 'vitest'
import { publicKeyError } from './public-key.ts'

// In the first row 15 times 4 characters and the last 4 make 64, once separators are dropped and
// the Persian digit is converted.
test.each([
  [`${'ab12 '.repeat(15)}AB-1۲\u200c`, null],
  ['4111 1111 1111 1111', 'این شمارهٔ کارت است'],
  ['A'.repeat(63), 'کلید عمومی'],
  [`${'A'.repeat(63)}G`, 'کلید عمومی'],
  ['', 'کلید عمومی'],
])('the key "%s" is refused with %s', (typed, beginning) => {
  const error = publicKeyError(typed)
  expect(error?.slice(0, beginning?.length) ?? null).toBe(beginning)
})
