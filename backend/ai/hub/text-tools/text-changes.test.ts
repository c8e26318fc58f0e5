import { expect, test } from 'vitest'
import { changesBetween, onlyCorrected } from './text-changes.ts'

test.each([
  ['من می روم ، لطفن صبر کن', 'من می‌روم، لطفاً صبر کن', ['spacing: می روم >می‌روم', 'spelling: لطفن>لطفاً']],
  ['کتاب ها را 😀 سلام', 'کتاب‌ها را 😀 سلام!', ['spacing: کتاب ها >کتاب‌ها ', 'punctuation: >!']],
  ['واسه بچه ۶ساله', 'واسه بچهٔ ۶ساله', ['spelling: بچه>بچهٔ']],
  ['همه‌چیز درست است.', 'همه‌چیز درست است.', []],
])('each change is told with its place: «%s»', (text, output, told) => {
  const changes = changesBetween(text, output)
  expect(changes.map(({ type, original, replacement }) => `${type}: ${original}>${replacement}`)).toEqual(told)
  const letters = [...text]
  for (const { original, start, end } of changes)
    expect(letters.slice(Number(start), Number(end)).join('')).toBe(original)
})

test.each([
  [
    'digits and line breaks stay',
    'واریض 5000000 ریال\nتا ۱۶:۳۰',
    'واریز ۵۰۰۰۰۰۰ ریال تا 16:30',
    [],
    'واریز 5000000 ریال\nتا ۱۶:۳۰',
  ],
  ['marks stay', 'سلم . خبی', 'سلام، خوبی؟', ['punctuation'], 'سلام. خوبی'],
  ['spaces stay', 'بچه ها میخوام لطفن', 'بچه‌ها می‌خوام لطفاً.', ['spacing'], 'بچه ها میخوام لطفاً.'],
])('of a correction only what was wanted is taken over: %s', (_, text, output, unwanted, right) => {
  const wanted = (['spelling', 'spacing', 'punctuation'] as const).filter((kind) => !unwanted.includes(kind))
  expect(onlyCorrected(text, output, wanted)).toBe(right)
})
