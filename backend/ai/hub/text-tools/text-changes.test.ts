import { expect, test } from 'vitest'
import { changesBetween } from './text-changes.ts'

test.each([
  ['من می روم ، لطفن صبر کن', 'من می‌روم، لطفاً صبر کن', ['spacing: می روم >می‌روم', 'spelling: لطفن>لطفاً']],
  ['کتاب ها را 😀 سلام', 'کتاب‌ها را 😀 سلام!', ['spacing: کتاب ها >کتاب‌ها ', 'punctuation: >!']],
  ['همه‌چیز درست است.', 'همه‌چیز درست است.', []],
])('each change is told with its place: «%s»', (text, output, told) => {
  const changes = changesBetween(text, output)
  expect(changes.map(({ type, original, replacement }) => `${type}: ${original}>${replacement}`)).toEqual(told)
  const letters = [...text]
  for (const { original, start, end } of changes)
    expect(letters.slice(Number(start), Number(end)).join('')).toBe(original)
})
