import { expect, test } from 'vitest'
import { correctionOf } from './corrected-figures.ts'

test('only a corrected figure is corrected elsewhere, not one of a text that is written anew', () => {
  const before = 'سه رنگ، ۲۸۰ تومان، تا ساعت ۸'
  expect(correctionOf({ before, after: 'سه رنگ، ۳۲۰ تومان، تا ساعت ۸' })('فقط ۲۸۰ تومان')).toBe('فقط ۳۲۰ تومان')
  expect(correctionOf({ before, after: '۲۸۰ هزار تومان، تلفن ۰۹۱۲' })('فقط ۲۸۰ تومان')).toBe('فقط ۲۸۰ تومان')
})
