import { expect, test } from 'vitest'
import { normalizeAmount, normalizeCodeInput, normalizeDigits } from './digits.ts'

test('digits of both scripts become ASCII, everything else stays', () => {
  expect(normalizeDigits('۱۲٫۵ ١٢٣ ۱٬۲۳۴ a😀')).toBe('12.5 123 1٬234 a😀')
})

test('a pasted code loses separators and invisible marks', () => {
  expect(normalizeCodeInput('\u2066ab-12 34\u200c_۵:۶\u2069')).toBe('AB123456')
})

test.each([
  ['12,5', '12.5'],
  ['12/5', '12.5'],
  ['۱۲،۵', '12.5'],
  ['۱۲٫۵۰ ', '12.50'],
  ['1,250', '1250'],
  ['۱٬۲۵۰٬۰۰۰', '1250000'],
  ['1,250.5', '1250.5'],
  // Nobody can tell what these mean, so they must not pass for a number.
  ['1,2505', '1,2505'],
  ['1,250,5', '1250,5'],
  ['12/500', '12/500'],
])('the amount "%s" is sent as "%s"', (typed, sent) => {
  expect(normalizeAmount(typed)).toBe(sent)
})
