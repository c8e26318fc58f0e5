/*
 * Checks two pure text functions, wrapFormulas and withOwnFont, against tables of input and
 * expected output.
 */
import { expect, test } from 'vitest'
import { withOwnFont } from './figure-picture.ts'
import { wrapFormulas } from './wrap-formulas.ts'

// "Python 3" is no formula, having no operator, but is still wrapped as a Latin run; the lettered
// answers stay untouched.
test.each([
  ['معادلهٔ x² - 5x + 6 = 0 را حل کنید.', 'معادلهٔ [x² - 5x + 6 = 0] را حل کنید.'],
  ['حاصل (۱۲ - ۴) ÷ ۲ چند است؟', 'حاصل [(۱۲ - ۴) ÷ ۲] چند است؟'],
  ['۲ + ۳ = ؟', '[۲ + ۳ = ؟]'],
  ['در سال ۱۴۰۲ نسخهٔ Python 3 آمد', 'در سال ۱۴۰۲ نسخهٔ [Python 3] آمد'],
  ['دو پاسخ: الف) ۴ ب) ۵', 'دو پاسخ: الف) ۴ ب) ۵'],
])('within Persian, formulas read from the left: %s', (text, wrapped) => {
  // Makes the invisible direction marks visible as brackets.
  const shown = wrapFormulas(text).replaceAll('\u2066', '[').replaceAll('\u2069', ']')
  expect(shown.replaceAll('\u00a0', ' ')).toBe(wrapped)
})

// Only the font named on the root is replaced elsewhere; without one, inner fonts stay as they
// are.
test.each([
  [
    '<svg viewBox="0"><text font-family="Arial">',
    '<svg font-family="YekanBakh" viewBox="0"><text font-family="Arial">',
  ],
  [
    `<svg font-family = 'Arial'><text font-family = 'Arial'/><text font-family="Mono"/>`,
    '<svg font-family="YekanBakh"><text font-family="YekanBakh"/><text font-family="Mono"/>',
  ],
])('a drawing takes the application’s font: %s', (svg, dressed) => {
  expect(withOwnFont(svg)).toBe(dressed)
})
