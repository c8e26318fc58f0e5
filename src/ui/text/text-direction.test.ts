/*
 * Runs the same texts through the first-letter and the majority rule to show where they part, then
 * checks the reading direction that combines both.
 */
import { expect, test } from 'vitest'
import { detectTextDirection, detectTextDirectionByMajority, readingDirection } from './text-direction.ts'

// Expected values are first letter, then majority. In a tie such as two Latin and two Persian
// letters, 2 * 2 equals 4, so the first letter decides.
test.each([
  ['no letters', '۱۲۳ 45؟', 'rtl', 'rtl'],
  ['only a link', 'https://example.com/a', 'rtl', 'ltr'],
  ['four Persian letters, then five Latin ones', 'سلام hello', 'rtl', 'ltr'],
  ['two Latin letters, then four Persian ones', 'ok سلام', 'ltr', 'rtl'],
  ['as many of both', 'ab سل', 'ltr', 'ltr'],
  ['a link with a capital prefix before a word', 'HTTPS://EXAMPLE.COM/ABCDEF سلام', 'rtl', 'rtl'],
  ['a mark before Latin words', '\u200fhello there', 'ltr', 'ltr'],
  ['other scripts', 'Привет', 'rtl', 'rtl'],
  ['a long e-mail address in a short sentence', 'به some.very.long.name@example.com بنویس', 'rtl', 'rtl'],
])('%s', (_, text, first, majority) => {
  expect([detectTextDirection(text), detectTextDirectionByMajority(text)]).toEqual([first, majority])
})

test('a Persian text is read from the right, however many Latin names it holds', () => {
  // The first has 19 Latin letters, so majority alone would give ltr.
  const texts = ['مقایسهٔ Next.js, Blazor, Angular', 'Next.js, Blazor and سلام', 'https://example.com/a']
  expect(texts.map(readingDirection)).toEqual(['rtl', 'ltr', 'ltr'])
})
