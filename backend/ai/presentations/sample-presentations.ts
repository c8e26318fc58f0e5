import type { Customer } from '#backend/core/accounts.ts'
import type { Clock } from '#backend/core/clock.ts'
import { Owner } from '#backend/core/owner.ts'
import type { PlannedDeck, PlannedSlide } from './planned-deck.ts'
import type { Presentation, Presentations } from './presentations.ts'
import { sampleDeck } from './sample-deck.ts'

const day = 86_400

const slide = (layout: string, title: string, points: string[] = [], notes = ''): PlannedSlide => ({
  layout,
  title,
  points,
  notes,
})

/** Each layout once, with values that are easily lost when a slide is edited as text. */
const everyLayout: PlannedDeck<PlannedSlide> = {
  title: 'فروش پاییز در یک نگاه',
  subtitle: '',
  slides: [
    slide('title', 'فروش پاییز در یک نگاه', ['گزارش به شورای فروشگاه، دی ۱۴۰۵'], 'به همه سلام کنید.'),
    slide('section', 'پاییز چگونه گذشت؟', ['سه ماه، دو شعبه، یک انبار']),
    slide(
      'bullets',
      'خبرهای خوب',
      [
        'فروش اینترنتی از فروش حضوری جلو زد',
        'ارسال سفارش‌های تهران یک‌روزه شد و شکایت از دیر رسیدن بسته‌ها به کمتر از نصف رسید',
        'از هر ده مشتری تازه، چهار نفر دوباره خرید کردند',
      ],
      'اگر وقت کم بود، فقط خبر سوم را بگویید.\nعددها از پنل فروش، ۳۰ آذر.',
    ),
    slide('two_column', 'خرید از انبار یا از تولیدکننده؟', [
      'انبار مرکزی:',
      'تحویل همان روز',
      'بدون حداقل سفارش',
      'تولیدکننده:',
      '۱۵ درصد ارزان‌تر',
      'تحویل یک هفته بعد',
      // Nobody sees a third one, but it must not get lost.
      'بازار:',
      'فقط برای کمبودهای ناگهانی',
    ]),
    slide('table', 'فروش شعبه‌ها', [
      '| | مهر | آبان | آذر |',
      'تهران | ۸۵ | ۹۲ | ۱۱۸',
      'شیراز | - | - | -',
      'رشت | ۴۱ | | ۵۲',
    ]),
    slide('chart', 'سود هر ماه', [
      '| فروشگاه | اینترنتی |',
      'مهر | ۱۲ میلیون تومان | ۱۸ میلیون تومان',
      'آبان | -۲۰ میلیون تومان | ۲۴ میلیون تومان',
      'آذر، تا بیستم | - | ۰ میلیون تومان',
      'برآورد دی | ۳۱٫۵ میلیون تومان | ۴۰ میلیون تومان',
      '(آبان هزینهٔ انبار تازه پرداخت شد)',
      '(منبع: حسابداری)',
    ]),
    slide('timeline', 'روز افتتاح شعبهٔ رشت', [
      '8:00: چیدن قفسه‌ها',
      'ساعت 10:30 رسیدن مهمان‌ها',
      'ظهر: ناهار با همسایه‌ها',
      'عصر: قرعه‌کشی و بستن صندوق',
    ]),
    slide('quote', 'مشتری‌ها چه می‌گویند؟', ['بسته زودتر از خودم به خانه رسید', '— مشتری‌ای از کرج']),
    slide('closing', 'ممنون از همراهی شما', [
      'تصمیم امروز: انبار دوم',
      'جلسهٔ بعد: ۱۵ بهمن',
      '(پرسشی دارید؟ همین حالا بپرسید)',
    ]),
  ],
}

const renewableEnergy: PlannedDeck<PlannedSlide> = {
  title: 'انرژی‌های تجدیدپذیر در ایران',
  subtitle: 'از آفتاب یزد تا باد منجیل',
  slides: [
    slide('bullets', 'ایران چه دارد؟', ['آفتاب در یزد و کرمان', 'باد در منجیل و سیستان', 'گرمای زمین در دامنهٔ سبلان']),
    slide('chart', 'ظرفیت نیروگاه‌ها، پایان ۱۴۰۲', ['خورشیدی: ۶۰۰ مگاوات', 'بادی: ۳۷۰ مگاوات', 'آبی کوچک: ۱۰۰ مگاوات']),
    slide('two_column', 'مزایا و معایب', ['مزایا:', 'سوخت نمی‌خواهند', 'معایب:', 'شب‌ها آفتاب نیست']),
    slide('closing', 'جمع‌بندی', ['از پشت‌بام خودمان هم می‌شود شروع کرد']),
  ],
}

const english: PlannedDeck<PlannedSlide> = {
  title: 'Working with our Tehran office',
  subtitle: 'What colleagues abroad ask most',
  slides: [
    slide('bullets', 'The week', ['Work goes from Saturday to Wednesday', 'Thursdays are for urgent calls only']),
    slide('chart', 'Answers within a day', ['Email: 64%', 'Chat: 92%', 'Phone: 98%']),
    slide('bullets', 'Before you call', ['Say who you are', 'Ask for a time rather than a date']),
  ],
}

/** Presentations of the sample customer, more than a page of them and some in each state. */
export function addSamplePresentations(presentations: Presentations, clock: Clock, customer: Customer): void {
  const owner = new Owner(customer)
  const add = (daysAgo: number, details: Partial<Presentation> = {}) => {
    const presentation = presentations.keep(presentations.create({ owner, ...details }))
    return { presentation, date: () => (presentation.updatedAt = clock.iso(-daysAgo * day)) }
  }
  /** What it says, its customer has said. */
  const build = (deck: PlannedDeck<PlannedSlide>, daysAgo: number, details: Partial<Presentation> = {}) => {
    const { presentation, date } = add(daysAgo, { ownWords: JSON.stringify(deck), ...details })
    presentations.build(presentation, presentations.plan(presentation, deck))
    date()
    return presentation
  }
  const aboutTopic = (topic: string) => {
    const deck = sampleDeck({ topic, text: '', wishes: {}, most: 9 })
    return { ...deck, slides: deck.slides.map((frame) => ({ ...frame, notes: '' })) }
  }

  const months = ['فروردین', 'اردیبهشت', 'خرداد', 'تیر', 'مرداد', 'شهریور', 'مهر', 'آبان', 'آذر']
  for (const [index, month] of months.entries()) {
    const slides = [slide('bullets', 'کارهای این ماه', ['شمارش انبار', 'نظرسنجی از مشتری‌ها'])]
    build({ title: `گزارش ماهانهٔ ${month}`, subtitle: '', slides }, 290 - index * 30)
  }
  for (const topic of ['نگهداری گیاهان آپارتمانی', 'قهوه', 'فتوسنتز']) build(aboutTopic(topic), 28)
  build(aboutTopic('سفر سه‌روزه به اصفهان'), 25, { theme: 'warm' })
  build(aboutTopic('دورکاری'), 24, { theme: 'night' }).status = 'archived'
  add(22, { title: 'معرفی تیم تازه' }).date()
  add(21, { title: 'اسکن کتاب فیزیک', status: 'failed' }).date()
  const underway = add(20, { title: 'آموزش کار با صندوق', status: 'planning' }).presentation
  clock.after(30, () => presentations.plan(underway, aboutTopic('آموزش کار با صندوق')))

  const planned = add(9, { theme: 'forest' })
  presentations.plan(planned.presentation, aboutTopic('مقایسهٔ اجاره و خرید خانه'))
  planned.date()
  build(english, 7, { aspectRatio: '4:3' })
  const notes = [slide('bullets', 'یادداشت‌های جلسه', ['سایت کند است', 'سرور تازه لازم داریم'])]
  build({ title: '', subtitle: '', slides: notes }, 6)

  const doubtful = [
    slide('bullets', 'بازار چقدر بزرگ است؟', ['حدود ۳ میلیون خریدار در سال', 'رشد سالانه ۱۲ درصد']),
    slide('chart', 'سهم ما', ['در تهران بیشتر از شهرهای دیگر است']),
    slide('chart', 'شعبهٔ ما', ['مساحت: ۸۰ متر', 'کارکنان: ۶ نفر']),
  ]
  build({ title: 'بازار لوازم‌التحریر', subtitle: '', slides: doubtful }, 4, { ownWords: '' })

  const whole = build(everyLayout, 1)
  presentations.edit(whole, 1, 'ویرایش «خبرهای خوب»', ({ slides }) => (slides[2]!.title = 'سه خبر خوب'))

  arriveOneByOne(presentations, clock, build(renewableEnergy, 0))
}

/** Its slides come one after the other for 20 s more. */
function arriveOneByOne(presentations: Presentations, clock: Clock, ready: Presentation): void {
  const deck = ready.deck!.content
  Object.assign(ready, { deck: undefined, status: 'generating' })
  deck.slides.forEach((next, index) => {
    clock.after(((index + 1) * 20) / deck.slides.length, () => {
      ready.arriving = [...ready.arriving, next]
      if (index === deck.slides.length - 1) presentations.write(ready, deck, 'ساخت اسلایدها')
    })
  })
}
