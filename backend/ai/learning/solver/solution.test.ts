/*
 * Pins down which questions calculated answers without a model and which it must leave alone, such
 * as one equation with two unknowns, a system whose second equation just doubles the first, or a
 * word problem.
 */
import { expect, test } from 'vitest'
import { typedFormulas } from '#backend/ai/learning/mathematics/tex.ts'
import { calculated } from './solution.ts'

test.each([
  ['معادلهٔ 2x + 3 = 11 را حل کنید.', 'x = 4'],
  ['۲x + y = 7 و x - y = 2', 'x = 3 و y = 1'],
  ['دستگاه زیر را حل کنید:\n3a + 2b = 12\na = b - 1', 'a = 2 و b = 3'],
  ['اگر f(x) = x² - 3x باشد، f(-2) چند است؟', '10'],
  ['f(x)=2x+3, f(4)=?', '11'],
  // Left to the model
  ['x + y = 5', undefined],
  ['x + y = 5 و 2x + 2y = 10', undefined],
  ['xy = 6 و x + y = 5', undefined],
  ['پدر ۳ برابر پسرش سن دارد و با هم ۴۸ سال دارند.', undefined],
])('"%s" is calculated: %s', (text, answer) => {
  // Where nothing is calculated, found stays undefined and is compared as such.
  const found = calculated({ text, options: [] })?.answer
  expect(found && typedFormulas(found)).toBe(answer)
})
