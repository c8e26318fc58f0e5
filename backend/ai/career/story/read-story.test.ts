import { expect, test } from 'vitest'
import { type Fact, textIn } from '../career-facts.ts'
import { squeezed } from './lexicon.ts'
import { readStory } from './read-story.ts'

const places = [
  'رستوران شاطر عباس',
  'شرکت پخش البرز',
  'بیمارستان شهید رجایی',
  'کارخانه لبنیات پاک',
  'دیجی‌کالا',
  'مهد ستاره‌ها',
  'آموزش و پرورش',
  'تعمیرگاه مجاز سایپا ۱۲۰۳',
  'کارگاه کیف و کفش محمدی',
  'بیمه ایران',
]
const trades = [
  'حسابدار',
  'کمک آشپز',
  'پرستار',
  'کارشناس فروش',
  'راننده',
  'مربی',
  'مسئول انبار',
  'گچ‌کار',
  'تکنسین برق',
  'منشی',
]
/** As people type it: the place, the trade, since when and until when, and for how long. */
const past = [
  'از {a} تا {b} تو {e} {t} بودم',
  '{a} تا {b} {e} {t} بودم',
  '{t} {e} بودم از {a} تا {b}',
  '{n} سال تو {e} {t} بودم',
  '{t} بودم تو {e} {n} سال',
  'از سال {a} تا {b} در {e} به عنوان {t} کار کردم',
]
const next = ['بعدش رفتم {e} {t} شدم از {a} تا {b}', 'بعد {n} سال {t} {e} بودم', 'بعدش از {a} تا {b} تو {e} {t} بودم']
const now = ['الان تو {e} {t} هستم', 'الانم {n} ساله {t} {e} ام', 'از {b} تا الان تو {e} {t} هستم']
const more = [
  'لیسانس حسابداری دارم از دانشگاه آزاد کرج',
  'دیپلم تجربی',
  'فتوشاپ و اکسل بلدم',
  'بچه هام بزرگ شدن',
  'گواهینامه پایه دو دارم',
  'مشتری هام راضی بودن',
  'دنبال کار نزدیک خونه ام',
]
const persian = (number: number) => String(number).replace(/\d/g, (digit) => '۰۱۲۳۴۵۶۷۸۹'[Number(digit)]!)

/** Careers and how they are told, each time the same. */
function* tales(count: number) {
  let seed = 7
  const pick = <Item>(items: readonly Item[]): Item => {
    seed = (seed * 48271) % 2147483647
    return items[seed % items.length]!
  }
  for (let number = 0; number < count; number += 1) {
    const jobs: Record<string, string>[] = []
    const ways = [pick(past), ...pick([[], [pick(next)], [pick(next), pick(now)], [pick(now)]])]
    const told = ways.map((way, at) => {
      const begin = 1385 + at * 5
      const job = { e: pick(places), t: pick(trades), a: persian(begin), b: persian(begin + 4), n: persian(4) }
      jobs.push({ ...job, way })
      return way.replace(/\{(\w)\}/g, (_, part: keyof typeof job) => job[part])
    })
    const story = ['سلام من مریم احمدی هستم', ...told, pick(more), pick(more)].join(pick([' ', ' ', ' ', '. ']))
    yield { story, jobs }
  }
}

const yearOf = (fact: Fact, field: string) => Number(textIn(fact, field).slice(0, 4)) - 621
const isTold = (fact: Fact, { e = '', t = '', a, b, n, way = '' }: Record<string, string>): boolean =>
  squeezed(textIn(fact, 'company')) === squeezed(e) &&
  squeezed(textIn(fact, 'role')) === squeezed(t) &&
  (!fact.start || persian(yearOf(fact, 'start')) === (way.includes('{a}') ? a : b)) &&
  (!fact.end || persian(yearOf(fact, 'end')) === b) &&
  (!textIn(fact, 'description_source') || way.includes('{n}')) &&
  textIn(fact, 'description_source').startsWith(fact.description_source ? `${n} سال` : '') &&
  (fact.is_current === true) === now.includes(way)

test('of stories without full stops no job is ticked that wasn’t so, most are, and no word vanishes', () => {
  const counts = { told: 0, read: 0 }
  for (const { story, jobs } of tales(300)) {
    const career = readStory(story)
    const { experiences } = career.sections
    for (const fact of experiences)
      expect(
        jobs.some((job) => isTold(fact, job)),
        `${story}\n${JSON.stringify(fact)}`,
      ).toBe(true)
    counts.told += jobs.length
    counts.read += experiences.length
    const review = squeezed(JSON.stringify(career))
    const words = [...jobs.flatMap(({ e = '', t = '' }) => [e, t]), ...more.filter((text) => story.includes(text))]
      .flatMap((text) => text.split(' '))
      .filter((word) => !/^(?:دارم|بلدم|از|و|ام)$/.test(word))
    for (const word of words) expect(review, story).toContain(squeezed(word))
  }
  expect(counts.read / counts.told).toBeGreaterThan(0.85)
})

test.each([
  [
    'من مریم جعفری ام مهدکودک رنگین کمان مربی بچه های ۴ ساله هستم',
    'مربی بچه‌های ۴ ساله',
    ['مربی بچه‌های ۴ ساله، مهدکودک رنگین کمان'],
  ],
  ['من الهام شریفی ام مامای بیمارستان مهدیه بودم از سال ۹۰ تا ۹۷', 'ماما', ['ماما، بیمارستان مهدیه']],
  ['الان تو آژانس مسافرتی سفرآرا کانتر فروشم', 'کانتر فروش', ['کانتر فروش، آژانس مسافرتی سفرآرا']],
  ['ارشد روانشناسی از دانشگاه علامه از ۹۷ تا ۱۴۰۰ مشاور مدرسه فرزانگان بودم', 'مشاور مدرسه', ['مشاور، مدرسه فرزانگان']],
  ['ادمین اینستاگرام چند تا پیجم. کپشن و استوری و ریلز. ۲۱ سالمه. مدیریت میخونم. هستی', 'ادمین اینستاگرام', []],
  // Neither an age nor a child's is experience, and no name ends with a trade.
  ['من ژینا معلم دبستان قاضی ام از مهر ۹۲ دو تا بچه دارم ۵ ساله و ۹ ساله', 'معلم', ['معلم، دبستان قاضی']],
  ['اینجانب مهدی آذری ۵۰ ساله از ۸۹ تا الان تو تولیدی آریا خیاطم', 'خیاط', ['خیاط، تولیدی آریا']],
  ['احسان مربی شنا استخر قدس ۹ سال بعد مغازه داشتم ۲ سال', '', ['، مغازه شخصی', 'مربی شنا، استخر قدس']],
  // A name ends where nothing of a name can follow.
  ['من مریم سلطانی ام از ۱۳۹۷ تا ۱۴۰۰ شرکت گلرنگ استخدام و آموزش دستم بود', '', ['، شرکت گلرنگ']],
  ['منشی بودم ۳ سال مطب دکتر حسینی نوبت دهی و پرونده با من بود', 'منشی', ['منشی، مطب دکتر حسینی']],
  ['عکاسم آتلیه نگاه نو مال خودمه از ۱۳۹۶', 'عکاس', ['عکاس، آتلیه نگاه نو']],
  ['سمیه حسینی ام مدرسه مسئول کتابخونه بودم ۵ سال', 'مسئول کتابخانه', ['مسئول کتابخانه، مدرسه']],
  ['اپراتور دستگاه بودم ۱۱ سال کارخونه خوابید', '', []],
  ['حسابدار شرکت پدر همسرم بودم', '', []],
  // Who pays the pension was no employer.
  ['من اصغر بازنشسته تامین اجتماعی هستم ۳۰ سال راننده شرکت واحد بودم', 'راننده', ['راننده، شرکت واحد']],
  // What can be meant in two ways waits.
  ['انباردار بودم از ۹۴ تا ۹۸ سرپرست انبار شدم', '', []],
  ['چاپخونه کار میکنم اپراتور افست دو سال چاپ گوتنبرگ بودم', '', []],
])('"%s" tells of a %s', (story, title, jobs) => {
  const { professional_title, sections } = readStory(story)
  expect([professional_title, sections.experiences.map(({ role, company }) => `${role ?? ''}، ${company}`)]).toEqual([
    title,
    jobs,
  ])
})

test.each([
  ['سلام دامپزشکم شهاب', 'شهاب'],
  ['۲۵ سال کفش میدوزم. اسم: ایوب چرمچی', 'ایوب چرمچی'],
  ['غزل گل آرا ۳ سال دسته گل عروس', 'غزل'],
  ['سلام من زهرا خانم ۴۵ سالمه آشپزیم خوبه', 'زهرا'],
  ['رانندم ۲۰ سال رو تریلی کار کردم', ''],
  ['من علی یار جعفرزاده شاگرد مکانیک بودم دو سال', 'علی یار جعفرزاده'],
  // Many sign with their last words.
  ['سه سال تو شرکت پارس انباردار بودم علی دهقان', 'علی دهقان'],
  ['سه سال تو شرکت پارس انباردار بودم الان دنبال کارم ناصر البوغبیش', 'ناصر البوغبیش'],
  ['دو سال آشپز رستوران حافظ بودم صبح ها وقتم آزاده', ''],
  ['سه سال انباردار بودم تو شرکت علی دهقان', ''],
  ['۵ سال فروشنده لوازم خانگی بودم. فن بیانم خوبه', ''],
  ['سه سال منشی مطب دکتر کریمی بودم. نظم کاریم عالیه', ''],
])('"%s" is told by "%s"', (story, name) => {
  expect(readStory(story).display_name).toBe(name)
})

test('a birth year is no year of studies, and last year ends a job', () => {
  const { sections } = readStory(
    'من امیر متولد ۱۳۸۱ دانشجوی ترم ۶ مهندسی کامپیوتر دانشگاه شهید بهشتی سرپرست فروش شرکت کاله بودم از ۱۳۹۹ تا پارسال',
  )
  expect(sections.education).toMatchObject([{ institution: 'دانشگاه شهید بهشتی' }])
  expect(sections.education[0]).not.toHaveProperty('end')
  expect(sections.experiences).toMatchObject([{ company: 'شرکت کاله', start: '2020', is_current: false }])
})

test('how well a language is spoken is no skill, and a programming language no part of an employer', () => {
  const { sections } = readStory('برنامه نویسم. ۱۳۹۸ تا ۱۴۰۱ تو شرکت داده پرداز جاوا کار کردم. عربی در حد مکالمه بلدم')
  expect(sections.experiences).toMatchObject([{ company: 'شرکت داده پرداز' }])
  expect(sections.languages).toMatchObject([{ language: 'عربی', uncertain: ['level'] }])
  expect(sections.skills).toEqual([])
})

test.each([
  // Taken back, told to the tool, or about others: nothing of it is printed.
  ['۱۲ سال آشپز بیمارستان شریعتی بودم ببخشید ۱۳ سال', /۱۲/],
  ['خیاطم. چرخ سردوز هم دارم ولی اونو ننویسید. ۵ سال تولیدی آهو بودم', /سردوز/],
  ['نجارم. ۵ سال کارگاه بلوط بودم. الان یه هتل پذیرش میخواد', /هتل|پذیرش/],
  ['خیاطم. ۵ سال تولیدی آهو بودم. برای ویزای ایتالیا لازم دارم', /ویزا/],
  ['پرستارم. ارشد پرستاری قبول شدم ترم سه ام', /ارشد/],
  // A word that only ends like a trade, and sentences that would lose one of theirs.
  ['منشی دفتر. شرکت سیمان. ۹ سال. تایپ. مشتری‌دار. فریبا ملکی', /مشتری/],
  ['تو یه گل فروشی کار کردم از ۱۴۰۰ تا عید امسال دسته گل هم میزدم. حالا صاحبش رفت کانادا', /۱۴۰۰ عید|کانادا/],
  ['خشکشویی، اتوکار بودم. ۱۴ سال پیش یه نفر', /پیش/],
  // Whoever has learnt somewhere hasn't worked there.
  ['مهندس عمرانم دانشگاه یزد ۹۳', /یزد/],
])('of "%s" nothing like %s is ticked', (story, unsaid) => {
  const { sections, about, professional_title } = readStory(story)
  const ticked = [...Object.values(sections).flat(), ...about].filter(({ status }) => status === 'confirmed')
  expect(professional_title + JSON.stringify(ticked)).not.toMatch(unsaid)
  expect(professional_title || ticked.length).toBeTruthy()
})
