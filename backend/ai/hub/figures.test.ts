import { expect, test } from 'vitest'
import { figuresNotIn, newFigures } from './figures.ts'

test.each([
  ['۱٬۲۰۰ هزار تومان', '۱ میلیون و ۲۰۰ هزار تومان'],
  ['۱٫۲ میلیون تومان', '۱/۲۰۰/۰۰۰ تومان'],
  ['$1.1 million', '1,100 thousand dollars'],
  ['۲٫۲ میلیون و ۱۲ نفر', 'دو میلیون و دویست هزار تومان، دوازده نفر'],
  ['۲ هزار میلیارد ریال', '2 trillion rials'],
  ['۲٫۵ میلیون تومان', 'دو و نیم میلیون تومان'],
  ['تلفن ۰۲۱ ۲۲۲۲ ۳۳۳۳', '02122223333'],
  ['۳ میلیون تا ۵ میلیون', '۳ تا ۵ میلیون'],
  ['فروش (هزار تومان)\nتیر | ۱۲۰۰', 'تیر: ۱٫۲ میلیون تومان'],
  ['۱۲ مرداد ۱۴۰۴، ساعت ۸', '۱۴۰۴/۰۵/۱۲ ساعت ۸:۰۰'],
  ['85,000 km, 620 million', '۸۵ هزارتا کار، ۶۲۰میلیون‌تومن'],
])('%s says nothing new beside %s', (text, given) => {
  expect(newFigures(text, given)).toEqual([])
})

test.each([
  ['۸۵ میلیارد تومان', '۸۵ میلیون تومان', '85 میلیارد'],
  ['۳ میلیون مشتری', '۳ شعبه', '3 میلیون'],
  ['۵ هزار\n۳۰۰ نفر', '۵٬۳۰۰ نفر', '5 هزار'],
  ['سفارش 12 0045', '12، 45', '0045'],
  ['6037991234567891', '6037991234567890', '6037991234567891'],
])('%s is not what %s says', (text, given, named) => {
  expect(newFigures(text, given)[0]?.text).toBe(named)
})

test('links and addresses are told whole', () => {
  const text = '۳۰٪ تا ۱۵ بهمن، kix.example/off یا @kix_24'
  expect(figuresNotIn('تا 15 بهمن: kix.example/off', text)).toEqual(['@kix_24', '۳۰'])
})
