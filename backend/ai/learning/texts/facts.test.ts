import { expect, test } from 'vitest'
import { factsOf } from './facts.ts'
import { turned } from './turn-sentence.ts'

test.each([
  ['کلروپلاست: اندامکی که فتوسنتز در آن انجام می‌شود', ['کلروپلاست']],
  ['borrow = قرض گرفتن', ['borrow']],
  ['هسته: بخش میانی یاخته\nداده: اطلاعات خام', ['هسته', 'داده']],
  ['CO2: گازی که گیاه از هوا می‌گیرد', ['CO2']],
  ['گلوکز (C6H12O6): قندی که در فتوسنتز ساخته می‌شود', ['گلوکز (C6H12O6)']],
  ['چگالی یعنی جرم واحد حجم.', ['چگالی']],
  ['به ماده‌ای که به برگ رنگ سبز می‌دهد، کلروفیل گفته می‌شود.', ['کلروفیل']],
  ['معده اندامی کیسه‌ای است که غذا در آن با اسید مخلوط می‌شود.', ['معده']],
  ['Photosynthesis is a process that makes food', ['Photosynthesis']],
  ['۱- تبخیر: تبدیل مایع به گاز\n۲- میعان: تبدیل گاز به مایع', ['تبخیر', 'میعان']],
  ['beautiful - زیبا\ntall - قد بلند', ['beautiful', 'tall']],
  ['1. brave شجاع\n2. lazy تنبل', ['brave', 'lazy']],
  ['ساعت 10:30 راه می‌افتیم', []],
  ['این یعنی باران می‌آید', []],
  ['توجه: خط‌کش بیاورید\nمعلم می‌گوید: آب سه حالت دارد\nتاریخ: ۱۴۰۳/۰۸/۱۲', []],
  ['هٔ باریک: اندامی که غذا را جذب می‌کند', []],
])('"%s" defines %j', (text, terms) => {
  expect(factsOf([text]).definitions.map(({ term }) => term)).toEqual(terms)
})

test.each([
  ['ریشه آب را جذب می‌کند', 'ریشه آب را جذب نمی‌کند'],
  ['قارچ‌ها فتوسنتز نمی‌کنند', 'قارچ‌ها فتوسنتز می‌کنند'],
  ['تهران پایتخت ایران است', 'تهران پایتخت ایران نیست'],
  ['قلب از ماهیچه ساخته شده است', 'قلب از ماهیچه ساخته نشده است'],
  ['ماهی زنده است', 'ماهی زنده نیست'],
  ['فرمان در تهران امضا شد', 'فرمان در تهران امضا نشد'],
  ['خلیج فارس در جنوب ایران قرار دارد', 'خلیج فارس در شمال ایران قرار دارد'],
  ['Plants are living things', 'Plants are not living things'],
  // These may stay true, or can't be turned for sure.
  ['برگ‌ها معمولاً سبز هستند', undefined],
  ['فردا شاید باران ببارد', undefined],
  ['هنگام زلزله باید زیر میز پناه گرفت', undefined],
  ['در خانه بسته است', undefined],
])('the opposite of "%s" is "%s"', (sentence, opposite) => {
  expect(turned(sentence)).toBe(opposite)
})

test.each([
  ['سلام، از این متن سؤال طرح کنید.\nقارچ ها فتوسنتز نمی کنند.', ['قارچ‌ها فتوسنتز نمی‌کنند']],
  ['ابن سینا پزشک بزرگی بود. وی در همدان درگذشت. سپس کتاب قانون را نوشت.', ['ابن سینا پزشک بزرگی بود']],
  ['تو کز محنت دیگران بی غمی\nنشاید که نامت نهند آدمی', []],
  ['باکتری هسته دارد. (غلط)\nماهی با شش نفس می‌کشد ( )', []],
  ['درست یا نادرست؟\nباکتری هستهٔ جدا دارد.', []],
  ['قلب چند حفره دارد؟\nالف) قلب دو حفره دارد\nب) قلب سه حفره دارد', []],
])('what can be asked about in "%s" is %j', (text, statements) => {
  expect(factsOf([text]).statements.map((statement) => statement.text)).toEqual(statements)
})

test('questions that a text answers itself are asked as they stand', () => {
  const { answered } = factsOf(['سؤال: پایتخت فرانسه کجاست؟ پاسخ: پاریس\n۲. مثلث چند ضلع دارد؟\nجواب: ۳'])
  expect(answered.map(({ question, answer }) => [question, answer])).toEqual([
    ['پایتخت فرانسه کجاست؟', 'پاریس'],
    ['مثلث چند ضلع دارد؟', '۳'],
  ])
})

test('where a sentence has a contrary, "not" tells nothing: both what it says and its opposite have it, or neither', () => {
  const asked = Array.from({ length: 40 }, () => factsOf(['البرز در شمال ایران قرار دارد.']).statements[0]!)
  expect(new Set(asked.map(({ text, opposite }) => `${text} / ${opposite}`))).toEqual(
    new Set([
      'البرز در شمال ایران قرار دارد / البرز در جنوب ایران قرار دارد',
      'البرز در جنوب ایران قرار ندارد / البرز در شمال ایران قرار ندارد',
    ]),
  )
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
