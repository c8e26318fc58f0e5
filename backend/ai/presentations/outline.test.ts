/*
 * Checks that lines a user wrote become the right parts of a slide, and that no line gets lost on
 * the way. Charts, tables, columns and quotes are read by `partsOf` and compared with what they
 * should hold; the last group goes through `pointsOf` and back.
 */
import { expect, test } from 'vitest'
import { partsOf, pointsOf } from './outline.ts'

const two = { labels: ['تهران', 'شیراز'], unit: 'میلیون تومان' }

// Values are told in the smallest scale that a line begins with: beside 950 thousand, 1.2 million
// becomes 1200. In «۴ میلیون و ۲۰۰» the 200 counts as thousands, which gives 4.2 million.
test.each([
  ['numbers without a colon', ['رمان ۴۵٪', 'شعر ۳۰ درصد'], { series: [{ values: [45, 30] }], unit: 'درصد' }],
  [
    'one unit',
    ['مهر: ۹۵۰ هزار تومان', 'آبان: ۱٫۲ میلیون تومان'],
    { series: [{ values: [950, 1200] }], unit: 'هزار تومان' },
  ],
  [
    'a sum of two',
    ['تهران: ۱ میلیون و ۵۰۰ هزار تومان', 'یزد: ۹۰۰ هزار', 'شیراز: -'],
    { series: [{ values: [1500, 900, null] }] },
  ],
  ['sums said short', ['مهر: ۴ میلیون و ۲۰۰ تومان', 'آبان: ۳ میلیون'], { series: [{ values: [4.2, 3] }] }],
  ['thousands of dollars', ['Jan: $120k', 'Feb: $95k'], { series: [{ values: [120, 95] }], unit: 'k $' }],
  [
    'two columns without a corner',
    ['| فروش | هزینه |', 'تهران | ۸۵ میلیون تومان | ۴۰ میلیون تومان', 'شیراز | ۳۰ میلیون تومان | ۲۰ میلیون تومان'],
    {
      ...two,
      series: [
        { name: 'فروش', values: [85, 30] },
        { name: 'هزینه', values: [40, 20] },
      ],
    },
  ],
  [
    'a remark',
    ['تهران: ۸۵', 'شیراز: ۳۰', 'بیشتر از پارسال', '(منبع: پنل)'],
    { caption: 'بیشتر از پارسال', source: 'پنل' },
  ],
])('a chart of %s has all of them', (_, points, chart) => {
  // `toMatchObject` looks only at the keys a case names, so each names just what it is about.
  expect(partsOf({ layout: 'chart', points })).toMatchObject({ layout: 'chart', chart })
})

test('numbers of different kinds stand in a table, all of them', () => {
  // One column has no unit and the other has «نفر», so `chartOf` gives up; two lines with cells
  // and digits are enough for a table.
  const points = ['شهر | فروش | مشتری', 'تهران | ۸۵ میلیون | ۳۰۰ نفر', 'شیراز | ۳۰ میلیون | ۹۰ نفر']
  const { layout, table } = partsOf({ layout: 'chart', points })
  expect([layout, table?.headers, table?.rows[0]]).toEqual([
    'table',
    ['شهر', 'فروش', 'مشتری'],
    ['تهران', '۸۵ میلیون', '۳۰۰ نفر'],
  ])
})

test('lines that name their column each stand in it', () => {
  // No line ends in a colon and there are just two labels, so the third line joins the first
  // column.
  const points = ['خرید: خانه مال خودمان است', 'اجاره: پول کمتر در شروع', 'خرید: قسط وام']
  expect(partsOf({ layout: 'two_column', points }).columns).toEqual([
    { heading: 'خرید', bullets: ['خانه مال خودمان است', 'قسط وام'] },
    { heading: 'اجاره', bullets: ['پول کمتر در شروع'] },
  ])
})

test.each([['— سعدی'], ['سعدی'], ['(سعدی)']])('the poet of a verse stands below it: "%s"', (name) => {
  const verse = ['بنی‌آدم اعضای یکدیگرند', 'که در آفرینش ز یک گوهرند']
  expect(partsOf({ layout: 'quote', points: [...verse, name] }).quote).toEqual({ text: verse.join(' '), by: 'سعدی' })
})

test.each([
  ['two_column', ['انبار:', 'تحویل همان روز', 'بازار:', 'ارزان‌تر']],
  ['table', ['| | مهر | آبان |', 'تهران | ۸۵ | ۹۲', '| رشت | ۴۱ | |']],
  [
    'chart',
    [
      '| فروشگاه | اینترنتی |',
      'مهر | ۱۲ میلیون تومان | -',
      'آبان | -۲۰ میلیون تومان | ۳۱٫۵ میلیون تومان',
      '(تا بیستم)',
    ],
  ],
  ['timeline', ['8:00: چیدن قفسه‌ها', 'ساعت 10:30 رسیدن مهمان‌ها']],
  ['closing', ['انبار دوم', '(پرسشی دارید؟)']],
])('the lines of a slide "%s" lose nothing on the slide', (layout, points) => {
  const again = pointsOf(partsOf({ layout, points }))
  expect(partsOf({ layout, points: again })).toEqual(partsOf({ layout, points }))
  // Bars and blanks may differ, as `lineOfCells` sets its own. The commas of `join` stay, so a
  // merged or split line would show.
  expect(again.join().replace(/[| ]/g, '')).toBe(points.join().replace(/[| ]/g, ''))
})
