import { expect, test } from 'vitest'
import { correctionOf, lostFrom, madeUpIn } from './figures.ts'

test.each([
  ['۱۸۰ در ۷۰ سانتی‌متر', 'نخی', 2],
  ['۳۰ درصد', 'سی درصد', 0],
  ['420,000 تومان، 22.5 وات', '۴۲۰ هزار تومان، ۲۲٫۵ وات', 0],
  ['ساعت ۱۴:۰۰، تلفن ۰۲۱ ۲۲۲۲ ۳۳۳۳', 'ساعت ۱۴، 02122223333', 0],
  ['۳ رنگ', 'سه رنگ', 0],
])('of «%s» nobody who says «%s» has told %i figures', (text, told, count) => {
  expect(madeUpIn(text, { told })).toHaveLength(count)
})

test('a wording that has lost its link, address or price is told which', () => {
  const text = '۳۰٪ تا ۱۵ بهمن، kix.example/off یا @kix_shop'
  expect(lostFrom(text, 'تا 15 بهمن: kix.example/off')).toEqual(['has lost @kix_shop', 'has lost ۳۰'])
})

test('only a corrected figure is corrected elsewhere, not one of a text that is written anew', () => {
  const before = 'سه رنگ، ۲۸۰ تومان، تا ساعت ۸'
  expect(correctionOf({ before, after: 'سه رنگ، ۳۲۰ تومان، تا ساعت ۸' })('فقط ۲۸۰ تومان')).toBe('فقط ۳۲۰ تومان')
  expect(correctionOf({ before, after: '۲۸۰ هزار تومان، تلفن ۰۹۱۲' })('فقط ۲۸۰ تومان')).toBe('فقط ۲۸۰ تومان')
})
