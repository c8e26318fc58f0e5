import { expect, test } from 'vitest'
import { figuresIn } from './figures.ts'
import { type Relation, whatIsWrong } from './what-is-wrong.ts'

test.each([
  ['۲ میلیون و ۵۰۰ هزار تومان', '2500000 toman'],
  ['دو و نیم میلیون تومن', '2500000 toman'],
  ['2,500,000 tomans', '2500000 toman'],
  ['۲۵۰/۰۰۰ ریال', '250000 rial'],
  ['۲/۵ کیلو', '2.5'],
  ['هزار و سیصد و هفتاد و پنج', '1375'],
  ['۱۴۰۵/۱۰/۱۲', '1405, 10, 12'],
  ['۳ و ۴ نفر', '3, 4'],
  ['$2.5 million', '2500000 dollar'],
])('"%s" is %s', (text, figures) => {
  expect(
    figuresIn(text)
      .map(({ value, unit }) => [value, unit].filter(Boolean).join(' '))
      .join(', '),
  ).toBe(figures)
})

const right: [Relation, string, string][] = [
  [
    'same',
    'سلام، قیمتش ۲۵۰ هزار تومنه؟ شماره‌ام ۰۹۱۲-۱۲۳-۴۵۶۷',
    'با سلام، قیمت آن ۲۵۰٬۰۰۰ تومان است؟ شمارهٔ من 09121234567 است.',
  ],
  ['same', 'فردا ساعت ۱۰:۳۰ نمیام، ببخشید', 'ببخشید، فردا ساعت 10:30 نمی‌آیم.'],
  [
    'same',
    'We are closed on Fridays and have not read it this morning.',
    'جمعه‌ها بسته‌ایم و امروز صبح آن را نخوانده‌ایم.',
  ],
  ['same', 'We close at 8 pm on Monday.', 'دوشنبه ساعت ۸ شب می‌بندیم.'],
  ['same', '۱- خرما داریم\n۲- عسل نداریم', '• خرما داریم\n• عسل نداریم'],
  ['less', 'طراحی سایت تحویل یک ماهه بدون قرارداد', 'طراحی سایت تحویل یک ماهه'],
  ['less', 'خرما داریم و عسل نداریم. ارسال ۳۰ هزار تومان است.', 'خرما داریم'],
  ['more', 'مرخصی سه روزه از شنبه', 'با سلام و احترام، خواهشمندم با مرخصی ۳ روزهٔ من از شنبه موافقت فرمایید.'],
]
const wrong: [Relation, string, string][] = [
  ['same', 'برای فروش ۱ و برای پشتیبانی ۲ را بزنید', 'برای فروش ۱ را بزنید'],
  ['same', 'قیمت ۲۵۰ هزار تومان است', 'قیمت ۲۵۰ تومان است'],
  ['same', 'قیمت ۲۵۰ هزار ریال است', 'قیمت ۲۵۰ هزار تومان است'],
  ['same', 'We no longer sell this product.', 'این محصول را می‌فروشیم.'],
  ['same', 'این کالا را پس نمی‌گیریم.', 'این کالا را پس می‌گیریم.'],
  ['less', 'این کرم معجزه‌آسا نیست', 'این کرم معجزه‌آسا است'],
  ['less', 'قهوه دمی تازه با خامه بدون شکر', 'قهوه دمی تازه با خامه شکر'],
  ['less', 'جلسه دوشنبه است', 'جلسه سه‌شنبه است'],
  ['more', 'مرخصی دو روزه', 'با مرخصی ۳ روزهٔ من موافقت فرمایید'],
  ['more', 'کارت ۶۰۳۷-۹۹۷۵-۱۲۳۴-۵۶۷۸ به نام من است', 'کارت به نام من است'],
]

test.each(right)('%s: "%s" may become "%s"', (relation, source, result) => {
  expect(whatIsWrong(relation, source, result)).toEqual([])
})

test.each(wrong)('%s: "%s" may not become "%s"', (relation, source, result) => {
  expect(whatIsWrong(relation, source, result)).not.toEqual([])
})
