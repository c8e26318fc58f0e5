/*
 * Pins the messages that validateAmount gives for empty, unreadable and out-of-range amounts, and
 * which texts of a link amountFromLink lets into the field.
 */
import { expect, test } from 'vitest'
import { SellConfig } from '../sell-config.ts'
import { amountFromLink, validateAmount } from './sell-amount.ts'

const sell = (min?: string, max?: string) => SellConfig.fromJson({ custom_amount: { min, max } })
/**
 * Takes out the U+2066 and U+2069 direction marks, which the expected texts do not carry.
 */
const plain = (text: string | undefined) => text?.replace(/[\u2066\u2069]/g, '')

// Both bounds belong to the range: 10 and 500 pass, 500.01 does not.
test.each([
  ['', 'مقدار را وارد کنید.'],
  ['0.0', 'مقدار معتبر نیست.'],
  ['.', 'مقدار معتبر نیست.'],
  ['5', 'مقدار باید بین 10 و 500 UUSD باشد.'],
  ['500.01', 'مقدار باید بین 10 و 500 UUSD باشد.'],
  ['10', undefined],
  ['500', undefined],
])('the amount "%s" gives %s', (amount, error) => {
  expect(plain(validateAmount(amount, sell('10', '500')))).toBe(error)
})

test('a missing bound limits nothing and is not named', () => {
  expect(validateAmount('9000000', sell('10'))).toBeUndefined()
  expect(plain(validateAmount('5', sell('10')))).toMatch(/ 10 UUSD باشد\.$/)
  expect(plain(validateAmount('501', sell(undefined, '500')))).toMatch(/ 500 UUSD باشد\.$/)
})

// Persian digits, their decimal separator and a trailing space are normalised; an exponent or a
// bare point is refused.
test.each([
  ['۲۵٫۵ ', '25.5'],
  ['1e3', ''],
  ['5.', ''],
  [undefined, ''],
])('the amount %j of a link stands in the field as "%s"', (text, amount) => {
  expect(amountFromLink(text)).toBe(amount)
})
