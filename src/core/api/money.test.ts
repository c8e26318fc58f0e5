/*
 * Checks that a numeric amount becomes text, a missing member gets its default and a bare text is
 * no money.
 */
import { expect, test } from 'vitest'
import { parseMoneyOrNull } from './money.ts'

test('an amount is kept as it was sent', () => {
  expect(parseMoneyOrNull({ amount: 120000, unit: 'تومان' })).toEqual({
    amount: '120000',
    formatted: '',
    unit: 'تومان',
  })
  expect(parseMoneyOrNull('120000')).toBeNull()
})
