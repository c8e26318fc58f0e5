import type { Customer } from '#backend/core/accounts.ts'
import type { Clock } from '#backend/core/clock.ts'
import { Owner } from '#backend/core/owner.ts'
import type { Presentation, Presentations } from './presentations.ts'
import type { SlideDraft } from './slide-content.ts'
import { slidesOfText } from './text/slides-of-text.ts'
import { slidesOfTopic } from './text/topics/slides-of-topic.ts'

const day = 86_400

const slide = (layout: string, title: string, parts: Partial<SlideDraft> = {}): SlideDraft => ({
  layout,
  title,
  passage: '',
  ...parts,
})

/** Each layout once, with values that are easily lost when a slide is edited as text. */
const everyLayout = (): SlideDraft[] => [
  slide('title', 'فروش پاییز در یک نگاه', {
    subtitle: 'گزارش به شورای فروشگاه، دی ۱۴۰۵',
    passage: 'به همه سلام کنید.',
  }),
  slide('section', 'پاییز چگونه گذشت؟', { subtitle: 'سه ماه، دو شعبه، یک انبار' }),
  slide('bullets', 'خبرهای خوب', {
    bullets: [
      'فروش اینترنتی از فروش حضوری جلو زد',
      'ارسال سفارش‌های تهران یک‌روزه شد و شکایت از دیر رسیدن بسته‌ها به کمتر از نصف رسید',
      'از هر ده مشتری تازه، چهار نفر دوباره خرید کردند',
    ],
    passage: 'اگر وقت کم بود، فقط خبر سوم را بگویید.\nعددها از پنل فروش، ۳۰ آذر.',
  }),
  slide('two_column', 'خرید از انبار یا از تولیدکننده؟', {
    columns: [
      { heading: 'انبار مرکزی', bullets: ['تحویل همان روز', 'بدون حداقل سفارش'] },
      { heading: 'تولیدکننده', bullets: ['۱۵ درصد ارزان‌تر', 'تحویل یک هفته بعد'] },
      // Nobody sees a third one, but it must not get lost.
      { heading: 'بازار', bullets: ['فقط برای کمبودهای ناگهانی'] },
    ],
  }),
  slide('table', 'فروش شعبه‌ها', {
    table: {
      headers: ['', 'مهر', 'آبان', 'آذر'],
      rows: [
        ['تهران', '۸۵', '۹۲', '۱۱۸'],
        ['شیراز', '-', '-', '-'],
        ['رشت', '۴۱', '', '۵۲'],
      ],
    },
  }),
  slide('chart', 'سود هر ماه', {
    chart: {
      type: 'bar',
      labels: ['مهر', 'آبان', 'آذر، تا بیستم', 'برآورد دی'],
      series: [
        { name: 'فروشگاه', values: [12, -20, null, 31.5] },
        { name: 'اینترنتی', values: [18, 24, 0, 40] },
      ],
      unit: 'میلیون تومان',
      caption: 'آبان هزینهٔ انبار تازه پرداخت شد',
      source: 'حسابداری',
    },
  }),
  slide('timeline', 'روز افتتاح شعبهٔ رشت', {
    steps: [
      { label: '8:00', text: 'چیدن قفسه‌ها' },
      { label: '', text: 'ساعت 10:30 رسیدن مهمان‌ها' },
      { label: 'ظهر', text: 'ناهار با همسایه‌ها' },
      { label: 'عصر', text: 'قرعه‌کشی و بستن صندوق' },
    ],
  }),
  slide('quote', 'مشتری‌ها چه می‌گویند؟', {
    quote: { text: 'بسته زودتر از خودم به خانه رسید', by: 'مشتری‌ای از کرج' },
  }),
  slide('closing', 'ممنون از همراهی شما', {
    subtitle: 'پرسشی دارید؟ همین حالا بپرسید',
    bullets: ['تصمیم امروز: انبار دوم', 'جلسهٔ بعد: ۱۵ بهمن'],
  }),
]

const english = `Working with our Tehran office
What colleagues abroad ask most

The week
- The office works from Saturday to Wednesday
- Thursday mornings are for urgent calls only
- Nowruz closes everything for two weeks in March

Answers within a day
Email: 64 percent
Chat: 92 percent
Phone: 98 percent

Before you call
Say who you are and what you need. Ask for a time rather than a date. Follow up in writing.
`

/** Presentations of the sample customer, more than a page of them and some in each state. */
export function addSamplePresentations(presentations: Presentations, clock: Clock, customer: Customer): void {
  const owner = new Owner(customer)
  const add = (daysAgo: number, details: Partial<Presentation> = {}) => {
    const presentation = presentations.keep(presentations.create({ owner, ...details }))
    return { presentation, date: () => (presentation.updatedAt = clock.iso(-daysAgo * day)) }
  }
  const fromTopic = (topic: string, daysAgo: number, details?: Partial<Presentation>) => {
    const { presentation, date } = add(daysAgo, details)
    presentations.plan(presentation, slidesOfTopic(topic, { most: 10 }))
    presentations.build(presentation)
    date()
    return presentation
  }
  const fromSlides = (title: string, slides: SlideDraft[], daysAgo: number) => {
    const { presentation, date } = add(daysAgo)
    presentations.plan(presentation, { title, subtitle: '', slides, language: 'fa' })
    presentations.build(presentation)
    date()
    return presentation
  }

  const months = ['فروردین', 'اردیبهشت', 'خرداد', 'تیر', 'مرداد', 'شهریور', 'مهر', 'آبان', 'آذر']
  for (const [index, month] of months.entries()) fromTopic(`گزارش ماهانهٔ ${month}`, 290 - index * 30)
  for (const topic of ['نگهداری گیاهان آپارتمانی', 'قهوه: تاریخچه، انواع دانه، روش دم کردن', 'فتوسنتز'])
    fromTopic(topic, 28)
  fromTopic('سفر سه‌روزه به اصفهان', 25, { theme: 'warm' })
  fromTopic('دورکاری', 24, { theme: 'night' }).status = 'archived'
  add(22, { title: 'معرفی تیم تازه' }).date()
  add(21, { title: 'اسکن کتاب فیزیک', status: 'failed' }).date()
  const underway = add(20, { title: 'آموزش کار با صندوق', status: 'planning' }).presentation
  clock.after(30, () => presentations.plan(underway, slidesOfTopic('آموزش کار با صندوق', { most: 10 })))

  const planned = add(9, { theme: 'forest' })
  presentations.plan(planned.presentation, slidesOfTopic('مقایسهٔ اجاره و خرید خانه', { most: 10 }))
  planned.date()

  const deck = add(7, { aspectRatio: '4:3' })
  presentations.plan(deck.presentation, slidesOfText(english, { most: 10 }))
  presentations.build(deck.presentation)
  deck.date()

  fromSlides('', [slide('bullets', 'یادداشت‌های جلسه', { bullets: ['سایت کند است', 'سرور تازه لازم داریم'] })], 6)

  const doubtful = [
    slide('bullets', 'بازار چقدر بزرگ است؟', {
      bullets: ['حدود ۳ میلیون خریدار در سال', 'رشد سالانه ۱۲ درصد'],
      flags: ['unverified_numbers'],
    }),
    slide('bullets', 'سهم ما', { bullets: ['در تهران بیشتر از شهرهای دیگر است'], flags: ['chart_removed'] }),
    slide('bullets', 'رقیب‌ها', { bullets: ['دو فروشگاه بزرگ و ده‌ها فروشگاه کوچک'], flags: ['trimmed'] }),
  ]
  fromSlides('بازار لوازم‌التحریر', doubtful, 4)

  const whole = fromSlides('فروش پاییز در یک نگاه', everyLayout(), 1)
  presentations.edit(whole, 1, 'ویرایش «خبرهای خوب»', ({ slides }) => (slides[2]!.title = 'سه خبر خوب'))

  arriveOneByOne(presentations, clock, owner)
}

/** Its slides come one after the other for 20 s more. */
function arriveOneByOne(presentations: Presentations, clock: Clock, owner: Owner): void {
  const ready = presentations.keep(presentations.create({ owner }))
  presentations.plan(ready, slidesOfTopic('انرژی‌های تجدیدپذیر در ایران', { most: 10 }))
  presentations.build(ready)
  const deck = ready.deck!.content
  Object.assign(ready, { deck: undefined, status: 'generating' })
  deck.slides.forEach((next, index) => {
    clock.after(((index + 1) * 20) / deck.slides.length, () => {
      ready.arriving = [...ready.arriving, next]
      if (index === deck.slides.length - 1) presentations.write(ready, deck, 'ساخت اسلایدها')
    })
  })
}
