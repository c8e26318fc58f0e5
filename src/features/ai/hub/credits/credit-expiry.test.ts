import { expect, test } from 'vitest'
import { creditExpiryText } from './credit-expiry.ts'

const now = new Date('2026-10-01T22:00').getTime()

test.each([
  ['2026-10-01T21:59', '200 اعتبار در 9 مهر 1405 منقضی شد.', true],
  ['2026-10-01T23:00', '200 اعتبار امروز (9 مهر 1405) منقضی می‌شود.', false],
  ['2026-10-02T01:00', '200 اعتبار فردا (10 مهر 1405) منقضی می‌شود.', false],
  ['2026-10-03T00:00', '200 اعتبار تا 11 مهر 1405 منقضی می‌شود.', false],
  ['someday', '200 اعتبار تا — منقضی می‌شود.', false],
])('credits until %s: "%s"', (expiresAt, text, isOver) => {
  expect(creditExpiryText('200.9000', expiresAt, now)).toEqual({ text, isOver })
})
