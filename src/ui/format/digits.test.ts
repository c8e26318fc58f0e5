import { expect, test } from 'vitest'
import { normalizeCodeInput, normalizeDigits } from './digits.ts'

test('digits of both scripts become ASCII, everything else stays', () => {
  expect(normalizeDigits('۱۲٫۵ ١٢٣ ۱٬۲۳۴ a😀')).toBe('12.5 123 1٬234 a😀')
})

test('a pasted code loses separators and invisible marks', () => {
  expect(normalizeCodeInput('\u2066ab-12 34\u200c_۵:۶\u2069')).toBe('AB123456')
})
