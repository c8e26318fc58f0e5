import { expect, test } from 'vitest'
import type { SlideContent } from '../slide-content.ts'
import { madeAnew } from './wishes.ts'

const [desk, wall, tap, curtain] = ['خرید میز و صندلی', 'رنگ دیوار کلاس', 'تعمیر شیر آب', 'نصب پرده']
const bullets = [desk!, wall!, tap!, curtain!]
const slide: SlideContent = { id: 's', layout: 'bullets', title: 'کارهای مدرسه', notes: '', bullets }

const added = 'بیمه رایگان'
const here = ['این اسلاید', 'این لیست']
const thirdLine = ['خط سوم', 'مورد سوم', 'شیر آب', `«${tap}»`, ...here.map((slide) => `جمله سوم ${slide}`)]
const orders: [deed: string, ways: string[], made: Partial<SlideContent>][] = [
  [
    'removes',
    thirdLine.flatMap((line) => [`${line} را حذف کن`, `${line} رو پاک کنید`, `${line} را بردارید`]),
    { bullets: [desk!, wall!, curtain!] },
  ],
  [
    'adds',
    here.flatMap((slide) => [
      `یک مورد «${added}» هم به ${slide} اضافه کن`,
      `به ${slide} یه نکته دیگه اضافه کنید: ${added}`,
      `«${added}» را به ${slide} اضافه کن`,
      `آخر ${slide} بنویس: ${added}`,
    ]),
    { bullets: [...bullets, added] },
  ],
  [
    'moves',
    thirdLine.flatMap((line) => [`${line} را بیار اول`, `${line} رو ببرید بالای لیست`]),
    { bullets: [tap!, desk!, wall!, curtain!] },
  ],
  [
    'rewrites',
    ['خط سوم', 'جمله سوم این اسلاید'].flatMap((line) => [
      `${line} را به «${added}» تغییر بده`,
      `به جای ${line} بنویس ${added}`,
    ]),
    { bullets: [desk!, wall!, added, curtain!] },
  ],
  [
    'names',
    ['عنوان این اسلاید', 'تیتر'].flatMap((title) => [`${title} رو بذار «تابستان»`, `${title} را به تابستان تغییر بده`]),
    { title: 'تابستان' },
  ],
  [
    'draws',
    ['به جای لیست یک جدول ساده بگذار', ...here.map((slide) => `${slide} را به صورت جدول نشان بده`)],
    { layout: 'table' },
  ],
]
const frames = ['…', 'لطفا …', 'سلام، میشه … ممنون', 'بی زحمت …', '… لطفا']

test.each(orders)('an order that %s something is understood however it is put', (_, ways, made) => {
  const others = ways
    .flatMap((way) => frames.map((frame) => frame.replace('…', way)))
    .filter((wish) => {
      const anew = madeAnew(slide, bullets.join('\n'), wish)
      return (
        typeof anew === 'string' ||
        !Object.entries(made).every(([key, value]) => `${anew[key as 'title']}` === `${value}`)
      )
    })
  expect(others).toEqual([])
})

const facts = [
  'ساعت ۶ حرکت از میدان',
  'سال ۱۳۹۶ صادرات به عراق',
  'سهم هر واحد ۹۰۰ هزار تومان',
  'شنبه ریاضی (سخت)',
  'جلسه بعد دوشنبه ۳ دی',
  'بیش از ۳ جلسه غیبت یعنی حذف',
]
test.each([
  ['ساعت حرکت شد ۷ و نیم', 0, 'ساعت ۷ و نیم حرکت از میدان'],
  ['سال صادرات رو بکن ۱۳۹۷', 1, 'سال ۱۳۹۷ صادرات به عراق'],
  ['بزن سهم هر واحد یک میلیون تومان', 2, 'سهم هر واحد یک میلیون تومان'],
  ['کلمه سخت رو بردار', 3, 'شنبه ریاضی'],
  ['جلسه بعد افتاد ۱۰ بهمن', 4, 'جلسه بعد ۱۰ بهمن'],
  ['۳ جلسه غیبت رو بکن ۴ جلسه', 5, 'بیش از ۴ جلسه غیبت یعنی حذف'],
  ['جلسه بعد سه‌شنبه ۳ دی', 4, 'جلسه بعد سه‌شنبه ۳ دی'],
  ['ریاضی نیست فیزیکه', 3, 'شنبه فیزیک (سخت)'],
  ['سهم رو از ۹۰۰ به ۹۵۰ تغییر بده', 2, 'سهم هر واحد ۹۵۰ هزار تومان'],
  ['عراق نه، افغانستان', 1, 'سال ۱۳۹۶ صادرات به افغانستان'],
  ['بعد از یک ماه آزمایشی نه ۳ جلسه غیبت', 5, undefined],
  ['تعداد مسافرها شد ۴۰ نفر', 0, undefined],
  ['سال رو بنویس به هجری قمری', 1, undefined],
])('«%s» changes that value alone, or nothing', (wish, at, line) => {
  const anew = madeAnew({ ...slide, bullets: facts }, '', wish)
  expect(typeof anew === 'string' ? undefined : anew.bullets).toEqual(line && facts.with(at, line))
})

test('what is new stands where it is to stand, or nowhere', () => {
  const add = (where: string) => madeAnew(slide, '', `یه خط بین ${where} بذار: ${added}`)
  expect(add('تعمیر کردن شیر آب و نصب پرده')).toMatchObject({ bullets: bullets.toSpliced(3, 0, added) })
  expect(add('صندلی و پرده')).toBeTypeOf('string')
})

test('what shows a 3 is the third item, whatever stands above it, and no number is left out', () => {
  const minutes = ['حاضران: همه', '۱. بودجه', '۲. انبار', '۳. جلسه بعدی']
  const anew = madeAnew({ ...slide, bullets: minutes }, '', 'مورد دوم رو حذف کن') as SlideContent
  expect(anew.bullets).toEqual(['حاضران: همه', '۱. بودجه', '۲. جلسه بعدی'])
})

test.each([
  ['نمودار رو دایره ای کن', 'ستونی'],
  ['یه عکس مدرسه بذار کنارش', 'عکس را خودتان'],
  ['یه مثال بزن', 'مثال خودتان را'],
])('«%s» is refused with its true reason, free of charge', (wish, reason) => {
  const refused = madeAnew(slide, bullets.join('\n'), wish)
  expect(refused).toContain(reason)
  expect(refused).toContain('اعتباری کم نشد')
})

const prices = ['مانتو: ۱٬۲۵۰٬۰۰۰ تومان', 'شومیز: ۶۸۰٬۰۰۰ تومان', 'شال، ۳ رنگ']
test.each([
  ['شال رو حذف کن مطمئن نیستم بیاد', prices.slice(0, 2)],
  ['شالو پاک کن تموم شده', prices.slice(0, 2)],
  ['شال نداریم فعلا', prices.slice(0, 2)],
  ['شال کنسل شد، بجاش روسری', prices.with(2, 'روسری، ۳ رنگ')],
  ['قیمت شومیز شد ۷۵۰ تومن بقیه همونه', prices.with(1, 'شومیز: ۷۵۰٬۰۰۰ تومان')],
  ['شال از همه مهم تره بیارش اول', [prices[2], prices[0], prices[1]]],
  ['شماره تماسمم بزن ۰۹۱۲۳۴۵۶۷۸۹ واسه سفارش', [...prices, 'شماره تماس: ۰۹۱۲۳۴۵۶۷۸۹']],
  ['بعد از مانتو، شلوار یادم رفته', prices.toSpliced(1, 0, 'شلوار')],
  ['دوتا نکته آخرو یکی کن', [prices[0], `${prices[1]} و ${prices[2]}`]],
  ['شال باید قبل از مانتو باشه', [prices[2], prices[0], prices[1]]],
  ['جای مانتو با شال عوض شه', [prices[2], prices[1], prices[0]]],
  ['شال رو حذف کن ولی شومیز رو ارزون کن', undefined],
])('«%s» is understood without what is only said beside it', (wish, expected) => {
  const anew = madeAnew({ ...slide, bullets: prices }, '', wish)
  expect(typeof anew === 'string' ? undefined : anew.bullets).toEqual(expected)
})

test.each([
  'یه جمله قشنگ آخرش اضافه کن که بهش افتخار میکنم',
  'قیمت هاشو بذار کنارش، ۸۵ و ۹۱ و ۹۸',
  'فرقش با روسری رو اضافه کنین ممنون',
  'شومیز شد ۷۵۰ تومن چون پارچه گرون شد، اینم ذکر بشه',
  'عنوان بشه پوشاک زنانه چون مردونه نداریم، متنم باهاش جور کن',
])('«%s» costs nothing: part of it would stand on the slide or be left undone', (wish) => {
  expect(madeAnew({ ...slide, bullets: prices }, '', wish)).toContain('اعتباری کم نشد')
})

const laptop = ['رم حداقل ۸', 'باتری ۴۰۰۰', 'اینستاگرام: sib.shop']
test.each([
  ['رم ۱۶ بشه الان دیگه ۸ کمه', laptop.with(0, 'رم حداقل ۱۶')],
  ['باتری بشه ۵۰۰۰ این خیلی کمه', laptop.with(1, 'باتری ۵۰۰۰')],
  ['باتری ۵۰۰۰ باشه بهتره', laptop.with(1, 'باتری ۵۰۰۰')],
  ['اینستا عوض شده sib.shop2 هست', laptop.with(2, 'اینستاگرام: sib.shop2')],
  ['جای اولی و آخری عوض شه رم مهمتره 😅', [laptop[2], laptop[1], laptop[0]]],
])('«%s» changes one value, and its reason stays off the slide', (wish, expected) => {
  expect(madeAnew({ ...slide, bullets: laptop }, '', wish)).toMatchObject({ bullets: expected })
})

test('a new day and hour take the place of the old ones', () => {
  const made = madeAnew(
    { ...slide, bullets: ['حرکت: چهارشنبه ساعت ۱۸', 'شام: کباب'] },
    '',
    'حرکت افتاد پنجشنبه ساعت ۶ صبح',
  )
  expect(made).toMatchObject({ bullets: ['حرکت: پنجشنبه ساعت ۶ صبح', 'شام: کباب'] })
})
