/*
 * Checks the two steps that steady a growing text: one closes open backticks and bold marks, the
 * other drops trailing marks whose meaning has not arrived. Each row pairs a text with the exact
 * result.
 */
import { expect, test } from 'vitest'
import { repairStreamingMarkdown, withoutHalfMarks } from './repair-streaming-markdown.ts'

test.each([
  ['see `code', 'see `code`'],
  ['**bold', '**bold**'],
  ['**bold ', '**bold**'],
  ['a **', 'a **'],
  ['x```y```', 'x```y```'],
  ['**a** and\n\n**b', '**a** and\n\n**b**'],
])('%j is closed as %j', (text, repaired) => {
  expect(repairStreamingMarkdown(text)).toBe(repaired)
})

test.each([
  ['متن **', 'متن '],
  ['**متن*', '**متن'],
  ['**متن**', '**متن**'],
  ['متن [پیوند](https://a.exa', 'متن پیوند'],
  ['متن ![عکس](https://a.exa', 'متن '],
  ['list[0', 'list[0'],
  ['مساحت $\\frac{a}{b', 'مساحت '],
  ['قیمت $5', 'قیمت $5'],
  ['- یک\n  - دو\n  -', '- یک\n  - دو'],
  ['- [ ]', '- '],
])('of %j shows %j', (text, shown) => {
  expect(withoutHalfMarks(text)).toBe(shown)
})
