import { expect, test } from 'vitest'
import { definitionIn, factsOf } from './facts.ts'
import { turned } from './turn-sentence.ts'

test.each([
  ['کلروپلاست: اندامکی که فتوسنتز در آن انجام می‌شود', 'کلروپلاست'],
  ['borrow = قرض گرفتن', 'borrow'],
  ['CO2: گازی که گیاه از هوا می‌گیرد', 'CO2'],
  ['گلوکز (C6H12O6): قندی که در فتوسنتز ساخته می‌شود', 'گلوکز (C6H12O6)'],
  ['روزنه یعنی سوراخ ریز برگ', 'روزنه'],
  ['به ماده‌ای که به برگ رنگ سبز می‌دهد، کلروفیل گفته می‌شود', 'کلروفیل'],
  ['فتوسنتز فرایندی است که گیاه با آن غذا می‌سازد', 'فتوسنتز'],
  ['Photosynthesis is a process that makes food', 'Photosynthesis'],
  ['ساعت 10:30 راه می‌افتیم', undefined],
  ['این یعنی باران می‌آید', undefined],
])('"%s" defines %s', (text, term) => {
  expect(definitionIn({ text })?.term).toBe(term)
})

test.each([
  ['ریشه آب را جذب می‌کند', 'ریشه آب را جذب نمی‌کند'],
  ['قارچ‌ها فتوسنتز نمی‌کنند', 'قارچ‌ها فتوسنتز می‌کنند'],
  ['تهران پایتخت ایران است', 'تهران پایتخت ایران نیست'],
  ['فرمان در تهران امضا شد', 'فرمان در تهران امضا نشد'],
  ['Plants are living things', 'Plants are not living things'],
  // These may stay true.
  ['برگ‌ها معمولاً سبز هستند', undefined],
  ['فردا شاید باران ببارد', undefined],
])('the opposite of "%s" is "%s"', (sentence, opposite) => {
  expect(turned(sentence)).toBe(opposite)
})

test('facts keep their pages; doubles and sentences that lean on others are left out', () => {
  const facts = factsOf([
    'تهران پایتخت ایران است.',
    'برگ در روز CO2 می‌گیرد. ایران ۳۱ استان دارد. این کشور بزرگ است. تهران پایتخت ایران است.',
  ])
  expect(facts).toMatchObject({ doubles: 1, unclear: 1, gaps: [{ number: '۳۱', sentence: { page: 2 } }] })
  expect(facts.statements).toHaveLength(3)
  expect(facts.gaps[0]!.others).not.toContain('۳۱')
})
