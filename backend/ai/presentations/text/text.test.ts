import { expect, test } from 'vitest'
import type { SlideContent, SlideDraft } from '../slide-content.ts'
import { doubtOfText } from './doubts.ts'
import { heldSlides } from './held-slides.ts'
import { draftOf, pointsOf } from './outline.ts'
import { isSureTitle } from './second-reading.ts'
import { slidesOfText } from './slides-of-text.ts'
import { inPoints } from './topics/in-points.ts'
import { slidesOfTopic } from './topics/slides-of-topic.ts'
import { madeAnew } from './wishes.ts'

/** A slide made anew as it is wished. */
function anew(slide: SlideContent, passage: string, wish = ''): SlideContent | undefined {
  const made = madeAnew(slide, passage, wish)
  return typeof made === 'string' ? undefined : made
}

const told = ({ layout, title }: SlideDraft) => `${layout}: ${title}`

const report = `گزارش بهار
فروشگاه مهتاب، تیر ۱۴۰۵

خلاصه
فروش بهار بیشتر شد [1]. بیشتر این رشد از سفارش‌های اینترنتی آمد.

فروش ماهانه
فروردین: ۹۵۰ هزار تومان
اردیبهشت: ۱٫۲ میلیون تومان
جمع: ۲٫۱ میلیون تومان

برنامه
هفتهٔ اول: مذاکره با پست
هفتهٔ دوم: خرید قفسه

قیمت‌ها
کالا | ما | دیگران
لیوان | ۴۸۰ | ۵۲۰

مزایا
- ارزان
معایب
- کوچک

منابع
[1] پنل فروش`

test('every part of a text becomes a slide of its kind, and sources stay out', () => {
  const { title, subtitle, slides } = slidesOfText(report, { most: 10 })
  expect([title, subtitle]).toEqual(['گزارش بهار', 'فروشگاه مهتاب، تیر ۱۴۰۵'])
  expect(slides.map(told)).toEqual([
    'bullets: خلاصه',
    'chart: فروش ماهانه',
    'timeline: برنامه',
    'table: قیمت‌ها',
    'two_column: مزایا و معایب',
  ])
  expect(slides[0]!.bullets).toEqual(['فروش بهار بیشتر شد', 'بیشتر این رشد از سفارش‌های اینترنتی آمد'])
  expect(slides[1]!.chart).toMatchObject({
    series: [{ values: [950, 1200] }],
    unit: 'هزار تومان',
    caption: 'جمع: ۲٫۱ میلیون تومان',
  })
})

test('prose is told under its short sentences; too much of it is chosen from, and the speaker has the rest', () => {
  const essay = `کتاب مغز را بیدار نگه می‌دارد. وقتی داستانی می‌خوانیم، بخش‌های زیادی از مغز با هم کار می‌کنند تا صحنه‌ها را بسازند. این اثر با نیم ساعت در روز هم دیده می‌شود.

کتاب همدلی را زیاد می‌کند. خواننده دنیا را از چشم کس دیگری می‌بیند. معلم‌ها می‌گویند بچه‌هایی که داستان می‌خوانند، زودتر آشتی می‌کنند.

اما کتاب گران شده است. قیمت کاغذ چند برابر شده است. عضویت در کتابخانه از یک کتاب ارزان‌تر است.`
  const { slides } = slidesOfText(essay, { most: 10 })
  expect(slides.map(({ title }) => title)).toEqual([
    'کتاب مغز را بیدار نگه می‌دارد',
    'کتاب همدلی را زیاد می‌کند',
    'کتاب گران شده است',
  ])
  const [only, ...others] = slidesOfText(essay, { most: 2 }).slides
  expect([only!.flags, others]).toEqual([['trimmed'], []])
  expect(only!.passage).toContain('عضویت در کتابخانه')
})

test('a greeting is no title, the last line of a list no heading, and visits no years', () => {
  const { title, slides } = slidesOfText(
    `باسمه تعالی

گزارش کتابخانه

بازدید هر ماه
فروردین: ۱۲۵۰
اردیبهشت: ۱۶۴۰

وسایل لازم
میز
قفسه
چراغ

پیش از خرید، قیمت‌ها را بپرسید. ارزان‌ترین همیشه بهترین نیست.

با احترام
مریم`,
    { most: 10 },
  )
  expect(title).toBe('گزارش کتابخانه')
  expect(slides[0]!.chart!.series[0]!.values).toEqual([1250, 1640])
  expect(slides[1]!.bullets!.slice(0, 3)).toEqual(['میز', 'قفسه', 'چراغ'])
  expect(slides.map(told).join()).not.toMatch(/چراغ|احترام/)
})

test.each([
  [
    'لطفا یه ارائه درباره فروشگاه گل من درست کن\nدسته گل عروس میزنیم\nدر رشت هستیم\n\nقیمت‌ها\n- رز\n- لاله',
    'فروشگاه گل من',
  ],
  [
    'جلسه سوم: قانون دوم نیوتن\nهدف جلسه: شتاب را بشناسیم\nF = m × a\nمثال: شتاب جسم ۵ است.',
    'جلسه سوم: قانون دوم نیوتن',
  ],
  ['چکیده\nآبیاری قطره‌ای آب کمتری می‌خواهد.\n\nمقدمه\nآب کم است. کشاورزی بیشتر آن را می‌برد.', 'در یک نگاه'],
  ['سلامت روان در مدرسه\n\nدانش‌آموزان نگران‌اند. مدرسه باید به آن توجه کند.', 'سلامت روان در مدرسه'],
  ['وقت همگی بخیر\nترشی خانگی\n\nقیمت‌ها\n- لیته\n- شور', 'ترشی خانگی'],
  ['ترشی لیته ۹۵ هزار تومن\nشور ۸۰ هزار تومن\nارسال داریم', 'در یک نگاه'],
  ['در این مقاله به بررسی خواب نوجوانان می‌پردازیم. گوشی خواب را عقب می‌اندازد.', 'خواب نوجوانان'],
  ['۲-۱- خاک\nخاک سبک بود.\n۲-۲- تیمارها\nسه تیمار داشتیم.', 'خاک، تیمارها'],
  ['جلسهٔ اول: آشنایی\nجلسهٔ دوم: تمرین\nجلسهٔ سوم: آزمون', 'در یک نگاه'],
  ['بنام خدا\nموضوع تحقیق: خورشید\nنام: آرش\nخورشید ستاره است.', 'خورشید'],
  ['زنبور عسل یکی از حشرات گرده‌افشان است. هر کندو یک ملکه دارد.', 'زنبور عسل'],
  ['سلام، باید در مورد کم‌خونی کنفرانس بدم، اینو اسلاید کن\nآهن کم است.\nخسته می‌شویم.', 'کم‌خونی'],
  ['معرفی تیم: علی رضایی، سارا کاظمی، نیما شریفی', 'معرفی تیم'],
  ['کلات نادری در خراسان قرار دارد و دیوار بلند دارد. نادر گنجش را آنجا برد.', 'کلات نادری'],
  [
    'یه پاورپوینت میخوام برای معرفی کافه نارنج با این اطلاعات: هر روز باز است، قهوه و کیک، تخفیف دارد.',
    'معرفی کافه نارنج',
  ],
  ['سلام بچه‌ها، برنامه اردو رو میذارم\nساعت ۶ حرکت\nناهار با خودتان', 'برنامه اردو'],
  ['چکیده\nدر این پژوهش اثر ورزش بر خواب بررسی شد. ۶۰ نفر هر روز راه رفتند.', 'اثر ورزش بر خواب'],
  ['دوستان عزیز باشگاه\nبرنامهٔ توچال\nکفش کوه\nدو لیتر آب', 'برنامهٔ توچال'],
  ['چرا صبحانه مهم است؟\nبدن انرژی می‌خواهد.\nچه بخوریم؟\nنان و پنیر\nمیوه', 'چرا صبحانه مهم است؟'],
  ['مشروطه[۱] جنبشی بود که پیروز شد.[نیازمند منبع]\n\nزمینه‌ها[ویرایش]\nقند گران بود. مردم ناراضی بودند.', 'مشروطه'],
  ['دانشجو: آرش\nرشته عمران\nعنوان پروژه: بتن سبک\nوزن آن کم است. ارزان هم هست.', 'بتن سبک'],
  ['Forwarded from سلامت\nخواص سیب\nفیبر دارد. ارزان است.\nکانال سلامت\n@salamat', 'خواص سیب'],
])('%j is called "%s"', (text, title) => {
  expect(slidesOfText(text, { most: 10 }).title).toBe(title)
})

test.each([
  [
    'the last of several prices',
    'فروش\nتیر ۱۲ میلیون تومان\nمهر ۹ میلیون تومان\nعلت: تعطیلی\nپیشنهاد: تبلیغ',
    ['فروش'],
  ],
  ['a second sentence', 'سعدی به بغداد رفت. پدرش زود مرد. گلستان را در شیراز نوشت.', ['در یک نگاه']],
  ['one of several rules', 'استخر\nکلاه لازم است\nدویدن ممنوع\nکودک با همراه\nزن: شنبه\nمرد: جمعه', ['استخر']],
  [
    'only what was done',
    'کارنامه\nپاسخ زودتر\nنیروی تازه\nکارهای انجام‌نشده\nربات\nراهنما',
    ['کارنامه', 'کارهای انجام‌نشده'],
  ],
  [
    'items, but by what repeats the subject',
    'زلزله چیست؟\nهنگام زلزله\nپناه بگیرید\nدور شوید\nبعد از زلزله\nگاز را ببندید\nبیرون بروید',
    ['هنگام زلزله', 'بعد از زلزله'],
  ],
  [
    'one of several prices without a unit',
    'منوی کافه\nاسپرسو ۶۵\nچای ۸۵\n🍰 کیک\nهویج ۹۰\nپنیر ۱۳۰\n🥪 ساندویچ\nکلاب ۲۲۰',
    ['منوی کافه', 'کیک', 'ساندویچ'],
  ],
  [
    'items, but by what begins alike',
    'کتاب‌های عید\nبرای کودک\nماهی سیاه کوچولو\nبرای نوجوان\nهستی\nبرای بزرگسال\nسووشون\nکلیدر',
    ['برای کودک', 'برای نوجوان', 'برای بزرگسال'],
  ],
  [
    'items in a single line',
    'یزد\n\nجاهای دیدنی\n\nمسجد جامع\nباغ دولت‌آباد\n\nسوغات\n\nباقلوا، قطاب، پشمک\n\nبهترین زمان سفر\n\nپاییز هوا خنک است.',
    ['جاهای دیدنی', 'سوغات', 'بهترین زمان سفر'],
  ],
  ['what is thanked for', 'گزارش جلسه\nاز همه که آمدند ممنونیم\n۱- کلاس ریاضی\n۲- سرویس', ['گزارش جلسه']],
  [
    'things, where it is said of each what it is',
    'درس تاریخ\nکوروش\nکوروش مادها را شکست داد\nاو بابل را گرفت\nسقوط\nاسکندر تخت جمشید را آتش زد',
    ['کوروش', 'سقوط'],
  ],
  [
    'the last disadvantage where a conclusion follows',
    'دورکاری\nمعایب:\nتنهایی\nناهماهنگی\nنتیجه‌گیری: ترکیبی بهتر است.',
    ['معایب', 'نتیجه‌گیری'],
  ],
  [
    'prices, but by what stands above several of them',
    'کافه لمیز\nنوشیدنی گرم\nچای ۸۰ هزار تومان\nلاته ۹۵ هزار تومان\nکیک\nکیک هویج ۸۵ هزار تومان\nچیزکیک ۹۰ هزار تومان',
    ['نوشیدنی گرم', 'کیک'],
  ],
  [
    'the last thing above a sign',
    'تور ماسال\n✅ شامل:\nاتوبوس\nبیمه\n❌ شامل نمی‌شود:\nناهار\nورودی قلعه',
    ['✅ شامل', '❌ شامل نمی‌شود'],
  ],
  ['items, but by what is opposed', 'جانوران\nمهره‌داران\nماهی\nپرنده\nبی‌مهرگان\nحشره\nکرم', ['مهره‌داران و بی‌مهرگان']],
  [
    'a question on a slide that has its own number',
    'اسلاید ۱: مقدمه\nچرا بازیافت مهم است\nاسلاید ۲: آمار\nهر نفر روزی ۷۰۰ گرم زباله دارد\nفقط ۸ درصد بازیافت میشود',
    ['مقدمه', 'آمار'],
  ],
  [
    'the text, but by what stands above things of another kind',
    'بورس\nچطور شروع کنیم\nکد بگیرید\nثبت نام کنید\nبا پول کم شروع کنید\nضررهای معمول\nخرید با وام\nشایعه\nنداشتن حد ضرر',
    ['چطور شروع کنیم', 'ضررهای معمول'],
  ],
  [
    'the first of several days alone',
    'روز اول\nبازدید از موزه\nناهار\nروز دوم\nکوهنوردی\nشام\nروز سوم\nبرگشت',
    ['روز اول', 'روز دوم', 'روز سوم'],
  ],
  [
    'one detail among others',
    'شیرینی مهتاب\nما از سال ۱۴۰۰ شیرینی درست میکنیم.\nهمه بدون مواد نگهدارنده است.\nمحصولات: باقلوا، کیک یزدی\nارسال: فقط کرج',
    ['شیرینی مهتاب'],
  ],
  [
    'what a few phones alone are told of',
    'خرید گوشی\nباتری را چک کنید\nکد را استعلام بگیرید\nکارتن بخواهید\nاز این مدل ها نخرید\nA10\nY6\nمحل قرار عمومی باشد',
    ['خرید گوشی', 'از این مدل ها نخرید', 'خرید گوشی (۲)'],
  ],
  [
    'one of their points, whatever the sections are called',
    'تشویق دانش آموزان\nتشویق درست\nگفتن دلیل تشویق\nتشویق تلاش نه نمره\nتشویق غلط\nمقایسه با بقیه\nجایزه گران',
    ['تشویق درست', 'تشویق غلط'],
  ],
  [
    'the text, but by who does what',
    'مسئولیت ها در آپارتمان\nمدیر\nجمع کردن شارژ\nسرایدار\nنظافت راه پله\nبردن زباله\nساکنین\nسکوت بعد از ۱۱ شب',
    ['مدیر', 'سرایدار', 'ساکنین'],
  ],
  [
    'what is explained in turn',
    'سرمایه\nطلا\nنقدشونده است ولی نوسان دارد\nمسکن\nپول زیادی می‌خواهد\nبورس\nبدون آموزش وارد نشوید',
    ['سرمایه'],
  ],
  [
    'what is good and bad of each, but by the things themselves',
    'سرمایه گذاری\nطلا\nمزایا: نقدشوندگی\nمعایب: نوسان\nمسکن\nمزایا: حفظ ارزش\nمعایب: سرمایه زیاد',
    ['طلا', 'مسکن'],
  ],
  [
    'a paragraph, but by what it ends with above a list',
    'بازیافت\nبازیافت به طبیعت کمک می‌کند. مواد آن عبارتند از:\n• کاغذ\n• شیشه',
    ['مواد آن'],
  ],
  ['one of a few lines, unless the title names it', 'چای و قهوه\nچای\nآرام‌بخش\nارزان\nقهوه\nانرژی‌زا', ['چای', 'قهوه']],
  [
    'the bad habits alone',
    'خواب\nعادت‌های بد قبل از خواب\nدیدن گوشی\nشام سنگین\nعادت‌های خوب\nدوش گرم\nکتاب',
    ['عادت‌های بد قبل از خواب', 'عادت‌های خوب'],
  ],
  [
    'a remark on the whole',
    'مسابقات محله\nگروه الف\nشاهین\nعقاب\nپیروزی\nگروه ب\nستاره\nوحدت\nجوانان\nبازی اول جمعه ساعت ۱۰',
    ['گروه الف', 'گروه ب', 'مسابقات محله'],
  ],
])('slides are not called by %s', (_, text, titles) => {
  expect(slidesOfText(text, { most: 10 }).slides.map(({ title }) => title)).toEqual(titles)
})

test('a table becomes the chart that the outline asks for, with all its columns', () => {
  const points = ['شعبه | بهار | تابستان', 'تهران | ۱۲۰ | ۱۴۵', 'رشت | ۸۰ | ۷۶']
  const chart = draftOf({ layout: 'chart', title: 'فروش', points })
  expect(chart.chart!.series).toEqual([
    { name: 'بهار', values: [120, 80] },
    { name: 'تابستان', values: [145, 76] },
  ])
  expect(draftOf({ layout: 'chart', title: 'فروش', points: pointsOf(chart) }).chart).toEqual(chart.chart)
})

test('numbered lines with something below them are headings, directly below each other a list', () => {
  const { title, slides } = slidesOfText(
    `1- محصول‌ها
قابلمه، تابه، چاقو
2- هدف‌ها
فروش بیشتر
بازار تازه
3- وسایل
1. میز
2. صندلی`,
    { most: 10 },
  )
  expect(title).toBe('محصول‌ها، هدف‌ها، وسایل')
  expect(slides.map((slide) => [slide.title, slide.bullets])).toEqual([
    ['محصول‌ها', ['قابلمه', 'تابه', 'چاقو']],
    ['هدف‌ها', ['فروش بیشتر', 'بازار تازه']],
    ['وسایل', ['۱. میز', '۲. صندلی']],
  ])
})

test('headings that share what they are about become one title, and a quotation belongs to the line above it', () => {
  const { slides } = slidesOfText(
    `ارسال

مزایای دوچرخه
- ارزان
معایب آن
- باران

مشتری‌ها چه می‌گویند؟
«گلدان سالم رسید و حتی خاکش هم نریخته بود.»`,
    { most: 10 },
  )
  expect(slides.map(told)).toEqual(['two_column: دوچرخه: مزایا و معایب', 'quote: مشتری‌ها چه می‌گویند؟'])
})

test.each([
  ['times and telephone numbers', 'تماس\nدفتر: ۰۲۱۸۸۷۷۶۶\nفروش: ۰۲۱۸۸۷۷۶۵', 'bullets'],
  ['an amount beside its parts', 'آزمایش\nهمه: ۹۰ نفر\nسالم: ۶۰ نفر\nبیمار: ۳۰ نفر', 'bullets'],
  ['amounts of different things', 'جعبه\nوزن: ۲ کیلو\nقد: ۳۰ متر', 'bullets'],
  ['a year, floors and flats', 'برج\nسال ساخت: ۱۳۹۸\nطبقه: ۱۲\nواحد: ۴۸', 'bullets'],
  ['codes', 'کارت‌ها\nملت: ۶۱۰۴۳۳۷۸۱۲۳۴۵۶۷۸\nملی: ۶۰۳۷۹۹۷۱۲۳۴۵۶۷۸۹', 'bullets'],
  [
    'an income that has a remark',
    'سال\nدرآمد: ۴ میلیارد تومان (رشد)\nهزینه: ۳ میلیارد تومان\nسود: ۱ میلیارد تومان',
    'bullets',
  ],
  ['shares without colons', 'فروش\nرمان ۴۵٪\nکودک ۳۰٪', 'chart'],
  ['values between commas', 'ماه,درآمد,هزینه\nتیر,120,90\nمهر,135,95', 'table'],
  ['shares', 'Answers\nYes: 60%\nNo: 40%', 'chart'],
])('%s: %s → %s', (_, text, layout) => {
  expect(slidesOfText(text, { most: 10 }).slides.map((slide) => slide.layout)).toEqual([layout])
})

test('what stands below a list and is no part of it has a slide of the whole text', () => {
  const text = 'اردوی کویر\nوسایل لازم\nکفش\nکلاه\nمدارک لازم\nکارت ملی\nبیمه\nمهلت تا شنبه\nتلفن ۱۲۳۴'
  expect(slidesOfText(text, { most: 10 }).slides.map(({ title, bullets }) => [title, bullets])).toEqual([
    ['وسایل لازم', ['کفش', 'کلاه']],
    ['مدارک لازم', ['کارت ملی', 'بیمه']],
    ['اردوی کویر', ['مهلت تا شنبه', 'تلفن ۱۲۳۴']],
  ])
})

test.each([
  ['محله قدیمی\nحوض\nانجیر\nکفترها\nزمستان\nکرسی\nقصه', ['زمستان']],
  ['عمو حسن\nنجار\nپیپ\nخنده بلند\nکارگاه\nچوب\nاره قدیمی\nرادیو', ['کارگاه']],
])('which lines of %j are headings is asked, and the answer taken', (text, headings) => {
  expect(doubtOfText(text)).toContain('#')
  const marked = text.replace(new RegExp(`^(?=(?:${headings.join('|')})$)`, 'gm'), '# ')
  expect(doubtOfText(marked)).toBeUndefined()
  expect(slidesOfText(marked, { most: 10 }).slides.map(({ title }) => title)).toEqual(expect.arrayContaining(headings))
  const listed = text.replaceAll('\n', '\n- ')
  expect(doubtOfText(listed)).toBeUndefined()
  expect(new Set(slidesOfText(listed, { most: 10 }).slides.map(({ section }) => section)).size).toBe(1)
})

test.each([
  ['a sign before them', '🔹 علائم\nتب\nسرفه\n🔹 درمان\nاستراحت'],
  ['a sign before all others', 'علائم\n- تب\n- سرفه\nدرمان\n- استراحت'],
  ['stars around them', '**علائم**\n✅ تب\n✅ سرفه\n**درمان**\n✅ استراحت'],
  ['blank lines around them', '\nعلائم\n\nتب\nسرفه\n\nدرمان\n\nاستراحت\nچای'],
])('headings show by %s', (_, text) => {
  expect(doubtOfText(`آنفلوانزا\n${text}`)).toBeUndefined()
  expect(slidesOfText(`آنفلوانزا\n${text}`, { most: 10 }).slides.map(({ title }) => title)).toEqual(['علائم', 'درمان'])
})

test('below a blank line another emoji ends the list', () => {
  const text = '✨ دوره خیاطی ✨\n📌 سرفصل ها:\n🧵 الگو\n🧵 دوخت زیپ\n\n❗ پارچه با هنرجوست\n📞 تلفن: ۱۲۳۴'
  expect(slidesOfText(text, { most: 10 }).slides.map(({ title, bullets }) => [title, bullets])).toEqual([
    ['سرفصل ها', ['الگو', 'دوخت زیپ']],
    ['دوره خیاطی', ['پارچه با هنرجوست', 'تلفن: ۱۲۳۴']],
  ])
})

test('what was typed without any full stop becomes sentences', () => {
  const text = `گزارش بازدید
دو دستگاه خراب بود و یکی روغن کاری میخواست کارگرها از گرمای سالن شکایت داشتند قرار شد دو تا کولر تا هفته بعد نصب شود تولید روزانه ۱۲۰۰ بسته است`
  expect(slidesOfText(text, { most: 10 }).slides[0]!.bullets).toEqual([
    'دو دستگاه خراب بود و یکی روغن کاری میخواست',
    'کارگرها از گرمای سالن شکایت داشتند',
    'قرار شد دو تا کولر تا هفته بعد نصب شود',
    'تولید روزانه ۱۲۰۰ بسته است',
  ])
})

test('a cross stays a cross, "$2m" is more than "$800k", and what is denied has a slide of its own', () => {
  const [only] = slidesOfText('کار ما\n✅ مواد تازه\n❌ بسته‌بندی حرفه‌ای', { most: 10 }).slides
  expect(only!.bullets).toEqual(['✅ مواد تازه', '❌ بسته‌بندی حرفه‌ای'])
  const [money] = slidesOfText('Funding\nSeed: $800k\nSeries A: $2m', { most: 10 }).slides
  expect(money!.chart).toMatchObject({ series: [{ values: [800, 2000] }], unit: 'thousand $' })
  const food = slidesOfText('چه نخورند\nنوشابه\nشیرینی\nچه بخورند\nماهی\nسبزی', { most: 10 }).slides
  expect(food.map(({ title, bullets }) => [title, bullets])).toEqual([
    ['چه نخورند', ['نوشابه', 'شیرینی']],
    ['چه بخورند', ['ماهی', 'سبزی']],
  ])
})

test('a chart of different things becomes a table, and a table made anew keeps the names of its columns', () => {
  const row = { layout: 'chart', title: 'برج', points: ['سال ساخت: ۱۳۹۸', 'طبقه: ۱۲'] }
  expect(draftOf(row)).toMatchObject({ layout: 'table', flags: ['chart_mixed'] })
  const table = { headers: ['شهر', 'فروش', 'نفرات'], rows: [['یزد', '۳', '۱۹']] }
  const slide = { id: 's', layout: 'table', title: 'شعبه‌ها', notes: '', table }
  expect(anew(slide, '')!.bullets).toEqual(['یزد — فروش: ۳، نفرات: ۱۹'])
})

test('headings that a text marks itself stay as they are, also questions', () => {
  const text = '# دورکاری چه می‌کند؟\n\n# چرا؟\n- آیا ارزان است؟\n- آیا آرام است؟\n\n# چطور؟\nکم‌کم. هر هفته یک روز.'
  const { title, slides } = slidesOfText(text, { most: 10 })
  expect([title, ...slides.map((slide) => slide.title)]).toEqual(['دورکاری چه می‌کند؟', 'چرا؟', 'چطور؟'])
  expect(slides[0]!.bullets).toEqual(['آیا ارزان است؟', 'آیا آرام است؟'])
})

test('a first line above details and points is what the deck is called', () => {
  const { title, slides } = slidesOfText(
    'صورت‌جلسهٔ ۱۲ آبان\nحاضران: مریم و رضا\n۱. بودجه کم شد.\n۲. نمایشگاه عقب افتاد.',
    { most: 8 },
  )
  expect([title, slides.length]).toEqual(['صورت‌جلسهٔ ۱۲ آبان', 1])
})

test.each(['؟؟؟...', '🙂', 'قهوه'])('"%s" gives no slides', (text) => {
  expect(slidesOfText(text, { most: 10 }).slides).toEqual([])
})

test('what an outline says of a slide is read back as that slide', () => {
  for (const slide of slidesOfText(report, { most: 10 }).slides) {
    const row = { layout: slide.layout, title: slide.title, points: pointsOf(slide) }
    const { flags: _flags, section: _section, ...again } = draftOf(row, slide.passage)
    expect(pointsOf(again)).toEqual(row.points)
  }
  const words = { layout: 'chart', title: 'سهم ما', points: ['بیشتر از پارسال'] }
  expect(draftOf(words)).toMatchObject({ layout: 'bullets', flags: ['chart_removed'] })
})

test.each([
  ['انرژی‌های تجدیدپذیر در ایران', ['unverified_numbers'], 'chart: ظرفیت نیروگاه‌ها، پایان ۱۴۰۲'],
  ['قهوه: تاریخچه، انواع دانه و طعم', undefined, 'bullets: انواع دانه'],
  ['مقایسهٔ اجاره و خرید خانه', undefined, 'table: در یک نگاه'],
  ['برنامهٔ فروش زمستان', undefined, 'timeline: زمان‌بندی'],
  ['ایمنی در برابر برق‌گرفتگی', undefined, 'bullets: چگونه پیشگیری کنیم؟'],
  ['مرگ پدربزرگم', undefined, 'bullets: به یاد او'],
  ['مزایا و معایب زندگی مجردی', undefined, 'two_column: مزایا و معایب'],
])('a topic alone, «%s», tells no facts that nobody knows', (topic, flags, expected) => {
  const slide = slidesOfTopic(topic, { most: 10 }).slides.find((one) => told(one) === expected)
  expect(slide?.flags).toEqual(flags)
  expect(slide).toBeDefined()
})

test('made anew, a slide says something else of its passage, as it is asked', () => {
  const passage = 'خواب کافی مهم است. بدن شب‌ها خودش را ترمیم می‌کند. مثلاً زخم‌ها در خواب زودتر خوب می‌شوند.'
  const slide = { id: 's', layout: 'bullets', title: 'خواب', notes: '', bullets: ['خواب کافی مهم است'] }
  expect(anew(slide, passage, 'با یک مثال')?.bullets).toEqual([
    'خواب کافی مهم است',
    'مثلاً زخم‌ها در خواب زودتر خوب می‌شوند',
  ])
  expect(anew(slide, passage)?.bullets).not.toContain('خواب کافی مهم است')
  expect(anew(slide, 'خواب کافی مهم است.')).toBeUndefined()
})

test('made anew, a slide loses nothing unasked, and no warning even where it shall be shorter', () => {
  const slideOf = (bullets: string[]) => ({ id: 's', layout: 'bullets', title: 'ورزش', notes: '', bullets })
  const rules = ['بدن را گرم کنید', 'بدون کفش ندوید']
  expect(anew(slideOf(rules), '')?.steps?.map(({ text }) => text)).toEqual(rules)
  const told = [
    'خواب بهتر می‌شود',
    'تمرکز بیشتر می‌شود',
    'فشار خون پایین می‌آید',
    'وزن کم می‌شود',
    'بیماران قلبی نباید بدوند',
  ]
  expect(anew(slideOf(told), told.join('\n'))).toBeUndefined()
  const shorter = anew(slideOf(told), told.join('\n'), 'کوتاه‌تر')!.bullets!
  expect([shorter.length < told.length, shorter.at(-1)]).toEqual([true, told.at(-1)])
  const safe = [...told.slice(0, 4), 'داروها را دور از دسترس کودکان نگه دارید']
  expect(anew(slideOf(safe), safe.join('\n'), 'کوتاه‌تر')!.bullets).toContain(safe.at(-1))
})

test.each([
  ['گرمایش زمین', true],
  ['کوه دماوند', true],
  ['ویتامین دی', true],
  ['یه ارائه کلاسی درباره زلزله برای دخترم میخوام', true],
  ['معرفی شهر کاشان', true],
  ['فشار خون بالا برای سالمندان محله', true],
  ['پاورپوینت درباره نفت ایران', true],
  ['میخوام به بچه ها مسواک زدن یاد بدم', true],
  ['موسیقی ایران', false],
  ['ورزش برای سالمندان محله', true],
  ['چاقی سالمندان', false],
  ['بیماری قلب', false],
  ['تاریخچه تیم محله ما', false],
  ['تحقیقات محله ما', false],
  ['شیر', false],
])('a topic has our text only where that is about all of it and nothing else: «%s»', (topic, isKnown) => {
  const { slides } = slidesOfTopic(topic, { most: 10 })
  expect(slides.some((slide) => !JSON.stringify(slide).includes('……'))).toBe(isKnown)
})

test.each([
  ['یک پاورپوینت ۸ اسلایدی درباره استرس امتحان', 'اسلایدهای دیگر'],
  ['یه پاورپوینت درباره سیاه چاله میخوام خیلی ساده باشه', 'به زبان ساده'],
])('what we can’t do of «%s» is an open slide', (request, title) => {
  const { slides, isDraft } = slidesOfTopic(request, { most: 10 })
  expect([slides.at(-1)?.title, isDraft]).toEqual([title, true])
})

test.each([
  [
    'مدیریت پسماند\nمشکلات\nبوی بد کنار رودخانه\nسوزاندن زباله\nپیشنهاد شورا\nخرید ۲۰ مخزن\nجمع آوری یک روز در میان\nهزینه: ۶۰ میلیون تومان',
    ['مشکلات', 'پیشنهاد شورا'],
  ],
  [
    'تاثیر موسیقی بر تمرکز\nسوال تحقیق\nآیا موسیقی تمرکز را بیشتر می کند؟\nروش\n۶۰ دانشجو در دو گروه\nآزمون توجه قبل و بعد\nیافته ها\nتفاوت معنی دار نبود\nگروه ها مثل هم بودند',
    ['سوال تحقیق', 'روش', 'یافته ها'],
  ],
  [
    'بچه ها سلام امروز میخوایم درباره پروانه صحبت کنیم\nپروانه اول تخمه\nبعد میشه کرم ابریشم\nآخرش از پیله میاد بیرون',
    ['پروانه'],
  ],
])('«%s» has these sections and no other', (text, titles) => {
  expect(slidesOfText(text, { most: 10 }).slides.map(({ title }) => title)).toEqual(titles)
})

test.each([
  ['سلام وقت بخیر، یه پاورپوینت ۵ اسلایدی در مورد بازار مسکن میخوام', 'بازار مسکن'],
  ['موضوعمون تغذیه گوسفنده', 'تغذیه گوسفند'],
  ['پسرم باید درباره مراقبت از پوست کنفرانس بده', 'مراقبت از پوست'],
  ['ارائه خدمات به سالمندان', 'ارائه خدمات به سالمندان'],
])('«%s» is called by its subject', (topic, title) => {
  expect(slidesOfTopic(topic, { most: 10 }).title).toBe(title)
})

test.each([
  ['میخوام تو شرکت درباره ایمنی کار در ارتفاع صحبت کنم. کمربند را ببندید. تنها کار نکنید.', 'ایمنی کار در ارتفاع'],
  ['این رو بذارید تو اسلاید\nآداب مهمانی\nدیر نریم\nزیاد نمونیم', 'آداب مهمانی'],
  ['من سمیرا احمدی هستم و امروز درباره کم خونی صحبت می کنم. خستگی نشانه آن است. عدس آهن دارد.', 'کم خونی'],
  ['بچه ها شب ساعت ده بخوابن. گوشی بعد از شام ممنوع باشه.', 'در یک نگاه'],
  ['پاور بساز\nآداب مهمانی\nدیر نریم\nبعدش تشکر کنیم', 'آداب مهمانی'],
  [
    'معلم دخترم گفته یه پاورپوینت درباره لاک پشت ها بیاره. لاک پشت ها یکی از خزندگان هستند. صد سال عمر می کنند.',
    'لاک پشت ها',
  ],
  [
    'استاد گفته ده دقیقه ارائه بده موضوع من انرژی خورشیدیه\nانرژی خورشیدی پاک است. پنل ها برق می سازند.',
    'انرژی خورشیدی',
  ],
  ['مادرم فوت کرده میخوام از زندگیش اسلاید نشون بدم\nسی سال معلم بود\nهفت نوه داشت\nعاشق باغچه بود', 'در یک نگاه'],
])('what people say about their text is no title: «%s»', (text, title) => {
  expect(slidesOfText(text, { most: 10 }).title).toBe(title)
})

test.each([
  ['خط آخر رو حذف کن', ['زنگ ساعت ۱۵ می‌خورد', 'کیف را بردارید']],
  ['ساعت ۱۵ رو بکن ۱۶', ['زنگ ساعت ۱۶ می‌خورد', 'کیف را بردارید', 'در رو ببندید']],
  ['رسمیش کن', ['زنگ ساعت ۱۵ می‌خورد', 'کیف را بردارید', 'در را ببندید']],
  ['سلام، اضافه کن: چراغ خاموش شود. ممنون', ['زنگ ساعت ۱۵ می‌خورد', 'کیف را بردارید', 'در رو ببندید', 'چراغ خاموش شود']],
  ['خط آخر رو حذف کن و یه عکس بذار', undefined],
  ['سابقه رو بکن ۱۲', undefined],
  ['یه خط هم بنویس که فردا تعطیله', ['زنگ ساعت ۱۵ می‌خورد', 'کیف را بردارید', 'در رو ببندید', 'فردا تعطیله']],
  ['کیف رو ببر آخر لیست', ['زنگ ساعت ۱۵ می‌خورد', 'در رو ببندید', 'کیف را بردارید']],
  [
    'بعد از خط اول بنویس صندلی‌ها را بگذارید',
    ['زنگ ساعت ۱۵ می‌خورد', 'صندلی‌ها را بگذارید', 'کیف را بردارید', 'در رو ببندید'],
  ],
  ['ساعت ۱۵ نه ۱۶', ['زنگ ساعت ۱۶ می‌خورد', 'کیف را بردارید', 'در رو ببندید']],
  ['کیف و زنگ رو حذف کن', ['در رو ببندید']],
  ['جای خط یک و دو رو عوض کن', ['کیف را بردارید', 'زنگ ساعت ۱۵ می‌خورد', 'در رو ببندید']],
])('a slide is made anew as it is wished, or not at all: «%s»', (wish, expected) => {
  const bullets = ['زنگ ساعت ۱۵ می‌خورد', 'کیف را بردارید', 'در رو ببندید']
  expect(anew({ id: 's', layout: 'bullets', title: 'پایان کلاس', notes: '', bullets }, '', wish)?.bullets).toEqual(
    expected,
  )
})

test.each([
  ['اینو برام پاورپوینت کن لطفا', ['دیر نریم', 'بعدش تشکر کنیم']],
  ['لطفا قشنگ باشه', ['دیر نریم', 'بعدش تشکر کنیم']],
  ['لطفا تا فردا خبر بدید', ['دیر نریم', 'بعدش تشکر کنیم', 'لطفا تا فردا خبر بدید']],
])('«%s» behind a text is left out only where it can be said to nobody else', (last, bullets) => {
  const { slides } = slidesOfText(`آداب مهمانی\nدیر نریم\nبعدش تشکر کنیم\n${last}`, { most: 10 })
  expect(slides.flatMap((slide) => slide.bullets)).toEqual(bullets)
})

test('a text of paragraphs has the headings above them, and those above its lists', () => {
  const text = `لوت
موقعیت
لوت در شرق ایران است. بزرگ است.
هوا
روزها داغ است. شب‌ها سرد می‌شود.
گیاهان
گز و تاغ کم است. باران نمی‌بارد.
جانوران
روباه
عقرب
ثبت جهانی
لوت در یونسکو ثبت شد. سال ۱۳۹۵ بود.`
  expect(slidesOfText(text, { most: 10 }).slides.map(({ title }) => title)).toEqual([
    'موقعیت',
    'هوا',
    'گیاهان',
    'جانوران',
    'ثبت جهانی',
  ])
})

test('sections of a chapter with a line each are its points', () => {
  const text = '۱- علل\n۱-۱- گرما\nهوا گرم شد.\n۱-۲- چاه\nآب کم شد.\n۲- راهکارها\n۲-۱- آبیاری قطره‌ای\n۲-۲- تصفیه'
  expect(slidesOfText(text, { most: 10 }).slides.map(({ title, bullets }) => [title, bullets])).toEqual([
    ['علل', ['گرما: هوا گرم شد', 'چاه: آب کم شد']],
    ['راهکارها', ['آبیاری قطره‌ای', 'تصفیه']],
  ])
})

test.each([
  ['قلعهٔ رودخان، تالاب انزلی، شهر لاهیجان.', '- قلعهٔ رودخان\n- تالاب انزلی\n- شهر لاهیجان'],
  ['فیبر بیشتر، کلسترول و فشار خون پایین‌تر.', 'فیبر بیشتر، کلسترول و فشار خون پایین‌تر.'],
  ['آسیب قلب، کبد و روان، بیکاری و فقر.', 'آسیب قلب، کبد و روان، بیکاری و فقر.'],
  ['آب ندارد؛ پیش از سفر بپرسید.', '- آب ندارد\n- پیش از سفر بپرسید'],
])('what an article says in "%s" stands on a slide in points, where it is sure which', (text, points) => {
  expect(inPoints(text)).toBe(points)
})

const rules = ['آداب مهمانی', 'سر وقت برویم', 'دست خالی نرویم', 'از غذا تعریف کنیم']

test.each([
  'تو رو خدا تا شب بهم برسونید',
  'فونتش بزرگ باشه',
  'استادم خیلی سخت گیره یه کاری کن خوشش بیاد',
  'التماس دعا',
])('what is said to us at the end of a text stays off its slides, or is asked about: «%s»', (aside) => {
  const text = [...rules, aside].join('\n')
  const shown = slidesOfText(text, { most: 10 }).slides.flatMap(pointsOf)
  expect(doubtOfText(text)?.includes(aside) || !shown.includes(aside)).toBe(true)
})

test.each(['زیاد نمانیم', 'لطفا کفش را دم در بگذارید', 'اگر دیر شد زنگ بزنید'])('«%s» ends a text', (line) => {
  const text = [...rules, line].join('\n')
  expect(doubtOfText(text)).toBeUndefined()
  expect(slidesOfText(text, { most: 10 }).slides.flatMap(pointsOf)).toContain(line)
})

test.each([
  ['علی رضایی\nکلاس هفتم ب\nچرخه آب\nآب دریا بخار می شود\nباران می بارد', 'چرخه آب'],
  ['سلام دخترای گلم\nبلوغ دختران\nقد بلند می شود\nپوست چرب می شود', 'بلوغ دختران'],
  [
    'آقای دکتر رضایی\nمدیر محترم بیمارستان\nموضوع: کمبود پرستار\nدو پرستار برای ۴۰ بیمار داریم\nسه نفر رفته اند',
    'کمبود پرستار',
  ],
])('neither who made it nor whom it greets is its title: %j', (text, title) => {
  expect(slidesOfText(text, { most: 10 }).title).toBe(title)
})

const [damp, mould] = ['رطوبت ۸۵ درصد لازم است.', 'کپک یعنی هوا کم است.']
test.each([
  ['طرز پرورش قارچ که عموم فرستاده، میخوام ساده شه', 'طرز پرورش قارچ', ''],
  ['آیا قارچ سود دارد؟ (متن مناظره من قبولش ندارم)', 'آیا قارچ سود دارد؟', ''],
  [
    'پرورش قارچ در زیرزمین خانه (نتایج پایان نامه مهندسی کشاورزی)',
    'پرورش قارچ در زیرزمین خانه',
    'نتایج پایان نامه مهندسی کشاورزی',
  ],
  [
    'نور و دمای سالن های قارچ دکمه ای - یادداشت سرپرست سالن برای جلسه فردا',
    'نور و دمای سالن های قارچ دکمه ای',
    'یادداشت سرپرست سالن برای جلسه فردا',
  ],
])('a text is called what its first line «%s» names', (first, title, subtitle) => {
  const text = [first, damp, mould].join('\n')
  expect(slidesOfText(text, { most: 10 })).toMatchObject({ title, subtitle })
  expect(isSureTitle(title, text)).toBe(true)
})

test('what stands apart below the last list is none of it', () => {
  const text = 'کتابفروشی دنج\n\nقوت ها\nکافه\nسابقه\nضعف ها\nانبار کوچک\nسایت قدیمی\n\nتصمیم: قفسه تازه'
  const { slides } = slidesOfText(text, { most: 10 })
  expect(slides.find(({ bullets }) => bullets?.some((point) => point.includes('قفسه')))?.title).toMatch(/^کتابفروشی/)
})

test('what numbers come to changes with them', () => {
  const bullets = ['رمان ۱۲۰ جلد', 'شعر ۹۰ جلد', 'درسی ۲۰۰ جلد']
  const slide = { id: 's', layout: 'bullets', title: 'فروش', notes: '', bullets }
  const summed = anew(slide, '', 'جمع بزن')!
  expect(summed.bullets!.at(-1)).toBe('جمع: ۴۱۰ جلد')
  expect(anew(summed, '', 'شعر ۱۰۰ جلد شده')!.bullets!.at(-1)).toBe('جمع: ۴۲۰ جلد')
})

test.each([
  ['جریمه رو بکن دو هزار تومان', 'دیرکرد روزی دو هزار تومان جریمه دارد'],
  ['دیرکرد روزی رو بکن ده روز', undefined],
  ['به جاش بنویس دیر نکنید', 'دیر نکنید'],
])('«%s» changes the sum that is meant, or nothing', (wish, expected) => {
  const bullets = ['دیرکرد روزی هزار تومان جریمه دارد']
  expect(anew({ id: 's', layout: 'bullets', title: 'کتابخانه', notes: '', bullets }, '', wish)?.bullets?.[0]).toBe(
    expected,
  )
})

const causes = ['خودروهای فرسوده', 'کارخانه ها', 'وارونگی هوا']
test.each([
  [
    'a point',
    ['آلودگی هوا', 'علت ها', ...causes, 'پیامد بد', 'سردرد و سرفه', '- بیماری قلبی', 'راه حل ها', 'مترو', 'درخت'],
  ],
  [
    'a heading',
    ['آلودگی هوا', 'علت ها', ...causes, '# پیامد بد', 'سردرد و سرفه', 'بیماری قلبی', 'راه حل ها', 'مترو', 'درخت'],
  ],
  [
    'blank lines',
    [
      'آلودگی هوا',
      '',
      'علت ها',
      ...causes,
      '',
      'پیامد بد',
      'سردرد و سرفه',
      'بیماری قلبی',
      '',
      'راه حل ها',
      'مترو',
      'درخت',
    ],
  ],
])('whoever has marked %s, as we ask for it, is asked no more and loses no other heading', (_, lines) => {
  const text = lines.join('\n')
  expect(doubtOfText(text)).toBeUndefined()
  const { slides } = slidesOfText(text, { most: 10 })
  expect(slides.map(({ title }) => title)).toEqual(['علت ها', 'پیامد بد', 'راه حل ها'])
})

test('who has signed a text stands below its title', () => {
  const text = 'درخواست نیرو\nدو شیفت داریم.\nچهار نفر کم است.\nبا تشکر، حسینی'
  expect(slidesOfText(text, { most: 10 }).subtitle).toBe('حسینی')
  expect(slidesOfText(text.replace('حسینی', 'از شما'), { most: 10 }).subtitle).toBe('')
})

test.each([
  'سیاره ها\nعطارد\nزهره\nزمین\nمریخ\nمشتری',
  'شهرهای استان فارس\nشیراز\nمرودشت\nجهرم\nفسا',
  'قوانین کتابخانه\nکتاب ها را برگردانید\nبا صدای آرام صحبت کنید\nخوراکی نیاورید',
])('lines of one kind under a title are one list, and nobody is asked about it: %j', (text) => {
  const [title, ...points] = text.split('\n')
  expect(doubtOfText(text)).toBeUndefined()
  const { slides } = slidesOfText(text, { most: 10 })
  expect([slides[0]!.title, slides.flatMap(pointsOf)]).toEqual([title, points])
})

test('a line that says «اگر شد» is a rule of the text, and no wish', () => {
  const { slides } = slidesOfText('ضرب کسرها\nصورت در صورت\nاگر شد قبل از ضرب ساده کنید\nمخرج در مخرج', { most: 10 })
  expect(slides.flatMap(pointsOf)).toContain('اگر شد قبل از ضرب ساده کنید')
})

test('whom to call never stands under what not to do', () => {
  const call = 'در سوختگی شدید با ۱۱۵ تماس بگیرید'
  const text = `سوختگی\n# چه کنیم\nآب خنک بریزید\n# چه نکنیم\nیخ نگذارید\nخمیردندان نزنید\n${call}`
  const { slides } = slidesOfText(text, { most: 10 })
  expect(slides.find((slide) => pointsOf(slide).includes(call))?.title).not.toBe('چه نکنیم')
  expect(slides.flatMap(pointsOf)).toContain(call)
})

test('where few slides are wanted of a long text, no heading gets lost with its year', () => {
  const years = Array.from({ length: 14 }, (_, at) => String(1390 + at))
  const text = years.map(
    (year) => `# کارگاه در سال ${year}\nسه نفر آمدند. کارگاه بزرگ‌تر شد.\n- خرید چرخ\n- اجارهٔ انبار`,
  )
  const deck = JSON.stringify(heldSlides(text.join('\n\n'), { most: 6 }))
  expect(years.filter((year) => !deck.includes(year))).toEqual([])
})

const sales = 'فروش\nشعبه | تیر | مرداد\nرشت | ۳۲۰ | ۲۹۵\nیزد | ۲۱۰ | ۲۲۵\n\n'
test.each([
  ['برای جلسه مدیرا میخوام با نمودار', 'chart', undefined],
  ['برای جلسه فردا میخوام', 'table', undefined],
  ['برای جلسه میخوام آخرش هم یه شعر باشه', 'table', true],
])('what is asked for behind a text is done, or left open free of charge: «%s»', (asked, layout, isDraft) => {
  const deck = heldSlides(`${sales}${asked}`, { most: 10 })
  expect(deck).toMatchObject({ slides: [{ layout }, ...(isDraft ? [{ bullets: [`«${asked}»: ……`] }] : [])] })
  expect(typeof deck === 'object' && deck.isDraft).toBe(isDraft)
})

test.each([
  ['عنوان ارائه', 'زمین ما دو هکتار است.\nآب چاه کم شده است.\nمی‌خواهیم زعفران بکاریم.'],
  ['برای هنرجوهاست، رنگش یاسی باشه', 'دوره خیاطی\nآشنایی با چرخ\nدوخت صاف\nالگوی دامن\nبرای هنرجوهاست، رنگش یاسی باشه'],
  ['علی، مریم', 'گروه خانواده\nعلی: شنبه میام\nمریم: من یکشنبه\nعلی: دارو با من\nمریم: باشه'],
  [
    'خطرها: باران، سرما',
    'طرح کافه سیار\nایده: قهوه در پارک\nسرمایه لازم:\nدوچرخه: ۵۵ میلیون\nآسیاب: ۳۸ میلیون\nخطرها: باران، سرما',
  ],
])('a deck that leaves «%s» open is free and names it', (place, text) => {
  const deck = heldSlides(text, { most: 10 })
  expect(deck).toMatchObject({ isDraft: true })
  expect(typeof deck === 'object' && deck.slides.at(-1)!.bullets).toContain(`«${place}»: ……`)
})

test.each([
  ['مراحل ثبت نام\n۱. فرم\n۲. عکس\n۳. شهریه\nساعت کار ۷ تا ۱۶', ['مراحل ثبت نام', 'مراحل ثبت نام (۲)']],
  ['قوانین\nخودرو\n- تمیز\n- سالم\nمسافر\n- سلام\n- ادب\nدر تصادف\nاول حال مسافر', ['خودرو', 'مسافر', 'در تصادف']],
  ['**خواب**\n\n**۱. علت**\nنور گوشی\nقهوه\n\n**۲. راه**\nساعت ثابت\nاتاق تاریک', ['علت', 'راه']],
])('a list ends where its signs do: %j', (text, titles) => {
  const deck = heldSlides(text, { most: 10 })
  expect(typeof deck === 'object' && deck.slides.map(({ title }) => title)).toEqual(titles)
})

test('what sites and machines write around a text stays off its slides', () => {
  const text =
    'خانه » سلامت » بیماری‌ها\nمیگرن\nزمان مطالعه: ۶ دقیقه\nسردردی شدید است. ساعت‌ها می‌ماند.\nآیا مایلید نسخه انگلیسی را هم آماده کنم؟'
  const { title, slides } = slidesOfText(text, { most: 10 })
  expect([title, slides.flatMap(pointsOf)]).toEqual(['میگرن', ['سردردی شدید است', 'ساعت‌ها می‌ماند']])
})

test.each([
  ['فیزیک یازدهم فصل ۱ الکتریسیته ساکن', 'الکتریسیته ساکن'],
  ['نارسایی قلبی پرستاری', 'نارسایی قلبی'],
  ['انگلیسی نهم شخصیت', 'انگلیسی نهم شخصیت'],
])('of «%s» the lesson is no part of the topic «%s»', (request, topic) => {
  expect(slidesOfTopic(request, { most: 10 }).title).toBe(topic)
})

test('who wants more slides of a known topic gets fewer points on each', () => {
  const made = (request: string) => slidesOfTopic(request, { most: 10 })
  const [few, many] = [made('سیاره ها'), made('سیاره ها ۷ اسلاید')]
  expect([many.slides.length, many.isDraft]).toEqual([6, false])
  expect(many.slides.flatMap(pointsOf)).toEqual(few.slides.flatMap(pointsOf))
})
