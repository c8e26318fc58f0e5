import { expect, test } from 'vitest'
import { readText } from './read-text.ts'

test.each([
  ['قیمت ۲۵۰٬۰۰۰ تومان است.', 'قیمت دویست و پنجاه هزار تومان است.'],
  ['ساعت ۸:۳۰ تا 17:00', 'ساعت هشت و سی دقیقه تا هفده'],
  ['در ۱۴۰۵/۱۰/۱۲ می‌آید.', 'در دوازده دی هزار و چهارصد و پنج می‌آید.'],
  ['۳۰٪ تخفیف و ۲٫۰۵ کیلو', 'سی درصد تخفیف و دو ممیز صفر پنج کیلو'],
  ['۳.۵ متر از ۱۲۰', 'سه ممیز پنج متر از ۱۲۰'],
  ['از ۱۰–۱۲ نفر، ۱٬۰۰۱٬۰۲۰ بار', 'از ده تا دوازده نفر، یک میلیون و هزار و بیست بار'],
  [
    'با 0912 123 4567 یا ۰۲۱-۸۸۷۷۶۶۰۵ تماس',
    'با صفر نهصد و دوازده، صد و بیست و سه، چهل و پنج، شصت و هفت یا صفر بیست و یک، هشتاد و هشت، هفتاد و هفت، شصت و شش، صفر پنج تماس',
  ],
  ['عدد ۱ را در varnelo.ir بزنید 🙂', 'عدد ۱ را در وارنلو دات آی آر بزنید  '],
  ['جواب $\\frac{1}{2}$ و $x^2 - 5x = -6$ است', 'جواب 1 بر 2 و x به توان 2 منهای 5x مساوی منفی 6 است'],
  ['Call 0912 at 8:30', 'Call 0912 at 8:30'],
])('%s is read "%s"', (written, spoken) => {
  expect(readText(written).spoken).toBe(spoken)
})

test('a word is read as its user says, and only that word: vowel signs and longer words make another one', () => {
  const { spoken, renderings, unresolved } = readText('کِرِم و کرم و کرمان، iPhone ۱۵۰۰ و Varnelo و Arman‌ها', [
    { term: 'کرم', say: 'کَرَم', source: 'run' },
    { term: 'varnelo', say: 'وَرنِلو', source: 'user' },
    { term: 'Arman', say: 'آرمان', source: 'brand' },
  ])
  expect(spoken).toBe('کِرِم و کَرَم و کرمان، iPhone هزار و پانصد و وَرنِلو و آرمان‌ها')
  expect(renderings.map(({ original, source }) => [original, source])).toEqual([
    ['کرم', 'run'],
    ['۱۵۰۰', 'rule'],
    ['Varnelo', 'user'],
    ['Arman', 'brand'],
  ])
  expect(unresolved).toEqual(['iPhone'])
})
