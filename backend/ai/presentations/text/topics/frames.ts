import type { OutlineRow } from '../outline.ts'

/** A slide that somebody fills with what they know. The notes say what to bring. */
export interface FramePart extends Omit<OutlineRow, 'id'> {
  notes: string
}

/** Where one's own words go. */
export const own = '……'

const advice = new Set<string>()

/** Whether a passage tells the speaker what to bring: nothing of it belongs on a slide. */
export const isAdvice = (passage: string): boolean => advice.has(passage)

export function part(title: string, points: string[], notes: string, layout = 'bullets'): FramePart {
  advice.add(notes)
  return { title, layout, points, notes }
}

export const presentationTypes = [
  { key: 'general', label: 'عمومی' },
  { key: 'report', label: 'گزارش کار' },
  { key: 'how_to', label: 'آموزش' },
  { key: 'pitch', label: 'معرفی طرح یا محصول' },
  { key: 'plan', label: 'برنامه' },
  { key: 'research', label: 'پژوهش' },
] as const

export type PresentationType = (typeof presentationTypes)[number]['key']

/** What any talk may end with, whatever it was about. */
export const summary = part(
  'جمع‌بندی',
  [`مهم‌ترین نکته: ${own}`],
  'این جمله را از بر بگویید و بعد به پرسش‌ها وقت بدهید.',
  'closing',
)

export const frames: Record<PresentationType, FramePart[]> = {
  // Nothing here may be out of place, be it about a person, a plant or a loss.
  general: [
    part(
      'دربارهٔ چه حرف می‌زنیم؟',
      [`در یک جمله: ${own}`, `چرا این موضوع: ${own}`],
      'یک تعریف کوتاه به زبان خودتان بیاورید.',
    ),
    part(
      'سه نکتهٔ اصلی',
      [`نکتهٔ اول: ${own}`, `نکتهٔ دوم: ${own}`, `نکتهٔ سوم: ${own}`],
      'هر نکته را در یک جمله بنویسید؛ باقی را خودتان بگویید.',
    ),
    part('یک مثال', [`مثال یا عکس: ${own}`, `چه نشان می‌دهد: ${own}`], 'چیزی را بیاورید که خودتان دیده یا خوانده‌اید.'),
    summary,
  ],
  report: [
    part(
      'نتیجه در یک نگاه',
      [`مهم‌ترین نتیجه: ${own}`, `مهم‌ترین عدد: ${own}`, `تصمیمی که لازم است: ${own}`],
      'اول نتیجه را بگویید؛ جزئیات در اسلایدهای بعد می‌آید.',
    ),
    part(
      'عددهای اصلی',
      ['شاخص | هدف | واقعی', `${own} | ${own} | ${own}`, `${own} | ${own} | ${own}`, `${own} | ${own} | ${own}`],
      'سه شاخص کافی است. عددها را از همان جایی بردارید که دفعهٔ پیش برداشتید.',
      'table',
    ),
    part(
      'چه چیزی خوب پیش رفت و چه چیزی نه؟',
      ['خوب پیش رفت:', own, own, 'خوب پیش نرفت:', own, own],
      'برای هر مورد یک دلیل آماده داشته باشید؛ همین را می‌پرسند.',
      'two_column',
    ),
    part(
      'قدم‌های بعدی',
      [`این هفته: ${own}`, `این ماه: ${own}`, `تا پایان فصل: ${own}`],
      'کنار هر قدم بگویید چه کسی آن را انجام می‌دهد.',
      'timeline',
    ),
  ],
  how_to: [
    part(
      'آخر کار چه به دست می‌آید؟',
      [`نتیجه: ${own}`, `زمان لازم: ${own}`, 'برای چه کسی مناسب است؟'],
      'عکسی از نتیجهٔ نهایی نشان دهید.',
    ),
    part('چه لازم داریم؟', [`وسایل: ${own}`, `پیش‌نیاز: ${own}`], 'وسایل را با خودتان بیاورید یا عکسشان را نشان دهید.'),
    part(
      'قدم به قدم',
      [`گام اول: ${own}`, `گام دوم: ${own}`, `گام سوم: ${own}`],
      'هر گام را با یک فعل شروع کنید و همان‌جا نشان دهید.',
      'timeline',
    ),
    part(
      'اشتباه‌های رایج',
      ['تازه‌کارها کجا گیر می‌کنند؟', `نشانهٔ اشتباه: ${own}`, `راه درست: ${own}`],
      'اشتباهی را تعریف کنید که خودتان کرده‌اید.',
    ),
    part(
      'نوبت شماست',
      [`تمرین کوچک: ${own}`, `اگر سؤال داشتید: ${own}`],
      'تمرینی بدهید که همان روز انجام شود.',
      'closing',
    ),
  ],
  pitch: [
    part(
      'مشکل چیست؟',
      ['چه کسی این مشکل را دارد؟', 'امروز با آن چه می‌کند؟', `چقدر برایش خرج برمی‌دارد: ${own}`],
      'داستان یک مشتری واقعی را در سی ثانیه بگویید.',
    ),
    part(
      'راه‌حل ما',
      [`در یک جمله: ${own}`, `کاری که دیگران نمی‌کنند: ${own}`, `نمونه: ${own}`],
      'اگر می‌شود، خود محصول را نشان دهید.',
    ),
    part(
      'تا امروز',
      ['شاخص | مقدار', `مشتری | ${own}`, `فروش | ${own}`, `رشد ماهانه | ${own}`],
      'فقط عددهایی را بیاورید که می‌توانید نشان دهید از کجا آمده‌اند.',
      'table',
    ),
    part(
      'چه چیزی لازم داریم؟',
      [`مبلغ یا کمک: ${own}`, `صرف چه می‌شود: ${own}`, `نتیجه تا شش ماه: ${own}`],
      'درخواستتان را روشن بگویید و بعد ساکت بمانید.',
    ),
    part('قدم بعدی', [`قرار بعدی: ${own}`, `راه تماس: ${own}`], 'همان‌جا قرار بعدی را بگذارید.', 'closing'),
  ],
  plan: [
    part('هدف', [`به چه می‌رسیم: ${own}`, `تا چه زمانی: ${own}`], 'هدف را با یک عدد و یک تاریخ بگویید.'),
    part(
      'زمان‌بندی',
      [`مرحلهٔ اول: ${own}`, `مرحلهٔ دوم: ${own}`, `مرحلهٔ سوم: ${own}`],
      'کارهایی را که به هم وابسته‌اند پشت سر هم بگذارید.',
      'timeline',
    ),
    part(
      'چه کسی چه می‌کند؟',
      ['کار | مسئول | تا کی', `${own} | ${own} | ${own}`, `${own} | ${own} | ${own}`, `${own} | ${own} | ${own}`],
      'پیش از ارائه با هر مسئول هماهنگ کنید.',
      'table',
    ),
    part(
      'چه چیزی ممکن است درست پیش نرود؟',
      [`بزرگ‌ترین خطر: ${own}`, `نشانهٔ آن: ${own}`, `برنامهٔ جایگزین: ${own}`],
      'برای بزرگ‌ترین خطر یک راه دیگر آماده داشته باشید.',
    ),
  ],
  research: [
    part(
      'پرسش پژوهش',
      [`پرسش: ${own}`, 'چرا پاسخ آن مهم است؟', 'چه چیزی هنوز روشن نیست؟'],
      'پرسش را طوری بگویید که کسی بیرون از رشتهٔ شما هم بفهمد.',
    ),
    part(
      'دیگران چه گفته‌اند؟',
      [`پژوهش نخست: ${own}`, `پژوهش دوم: ${own}`, `آنچه هنوز بررسی نشده: ${own}`],
      'دو یا سه منبع اصلی را با سال و نام نویسنده بیاورید.',
    ),
    part(
      'روش',
      [`چه کسانی یا چه داده‌ای: ${own}`, `چگونه سنجیده شد: ${own}`, `در چه زمانی: ${own}`],
      'آماده باشید بگویید چرا این روش را انتخاب کردید.',
    ),
    part(
      'یافته‌ها',
      ['اندازه‌گیری | مقدار', `${own} | ${own}`, `${own} | ${own}`],
      'اینجا فقط یافته را بگویید؛ تفسیر برای اسلاید بعد است.',
      'table',
    ),
    part(
      'نتیجه و محدودیت‌ها',
      [`پاسخ پرسش: ${own}`, `چیزی که این پژوهش نشان نمی‌دهد: ${own}`, `پژوهش بعدی: ${own}`],
      'محدودیت‌ها را خودتان بگویید، پیش از آنکه بپرسند.',
    ),
  ],
}

export const englishFrame: FramePart[] = [
  part(
    'What is it about?',
    ['What is it, in one sentence?', 'Who deals with it?', 'What is it often mistaken for?'],
    'Bring a short definition in your own words and an everyday example.',
  ),
  part(
    'Why does it matter?',
    ['What does it change?', 'What happens without it?', `A number that shows it: ${own}`],
    'Bring one number with its source: it is what people remember.',
  ),
  part(
    'A real example',
    [`Where and when: ${own}`, `What happened: ${own}`, `The result: ${own}`],
    'Tell what you have seen yourself.',
  ),
  part(
    'What to take home',
    [`The main point: ${own}`, `What to do tomorrow: ${own}`],
    'Know your last sentence by heart.',
    'closing',
  ),
]

/** Which things to compare, and by what. */
export const comparisonFrame = (one: string, other: string): FramePart[] => [
  part(
    'در یک نگاه',
    [`معیار | ${one} | ${other}`, ...['اول', 'دوم', 'سوم'].map((nth) => `معیار ${nth}: ${own} | ${own} | ${own}`)],
    'معیارهایی را بنویسید که برای شنونده مهم است؛ سه تا پنج معیار کافی است.',
    'table',
  ),
  part(
    'شباهت‌ها و تفاوت‌ها',
    ['شباهت‌ها:', own, own, 'تفاوت‌ها:', own, own],
    'به هر دو طرف به یک اندازه بپردازید، وگرنه مقایسه به تبلیغ می‌ماند.',
    'two_column',
  ),
  part(
    'نتیجه',
    [`مهم‌ترین تفاوت: ${own}`, `یک نمونه: ${own}`],
    'نظر خودتان را هم بگویید؛ شنونده برای همان آمده است.',
    'closing',
  ),
]

/** Finds words by how they begin, so that «فروش» is no «روش». */
const wordsLike = (beginnings: string): RegExp => new RegExp(`(?<![\\p{L}‌])(?:${beginnings})`, 'u')

const partFrames: [RegExp, string[], string][] = [
  [
    wordsLike('تاریخ|پیشینه|سابقه|سرگذشت'),
    ['از کی و از کجا شروع شد؟', 'چه چیزی آن را عوض کرد؟', 'امروز به کجا رسیده است؟'],
    'دو یا سه تاریخ مهم و اگر می‌شود یک عکس قدیمی بیاورید.',
  ],
  [
    wordsLike('انواع|نوع|گونه|دسته'),
    ['چند نوع اصلی دارد؟', 'فرق آن‌ها در چیست؟', 'کدام برای چه کسی خوب است؟'],
    'از هر نوع یک نمونه یا عکس نشان دهید.',
  ],
  [
    wordsLike('روش|طرز|چگونه|چطور|مراحل|آموزش|ساخت'),
    ['چه چیزهایی لازم است؟', 'قدم‌ها به چه ترتیب‌اند؟', 'بیشتر کجا اشتباه می‌کنند؟'],
    'قدم‌ها را کوتاه بنویسید و یکی را همان‌جا نشان دهید.',
  ],
  [
    wordsLike('هزینه|قیمت|بودجه|بازار'),
    [`امروز چقدر است: ${own}`, 'چه چیزی آن را بالا و پایین می‌برد؟', `سال گذشته چقدر بود: ${own}`],
    'عددها را با تاریخ و منبع بیاورید؛ قیمت زود کهنه می‌شود.',
  ],
  [
    wordsLike('مزایا|فواید|فایده|خواص|کاربرد'),
    ['برای چه کسی سودمند است؟', 'در کجا بهتر از بقیه است؟', `یک نمونه: ${own}`],
    'به‌جای فهرست بلند، یک نمونهٔ خوب را کامل بگویید.',
  ],
  [
    wordsLike('معایب|خطر|ضرر|زیان|چالش|مشکل|محدودیت'),
    ['بزرگ‌ترین مشکل چیست؟', 'چه کسی بیشتر آسیب می‌بیند؟', 'چه راهی برای کم کردن آن هست؟'],
    'کنار هر مشکل یک راه پیشنهاد کنید.',
  ],
  [
    wordsLike('آینده|چشم‌انداز'),
    ['تا چند سال دیگر چه تغییر می‌کند؟', 'چه چیزی جلوی آن را می‌گیرد؟', 'ما چه باید بکنیم؟'],
    'بگویید این پیش‌بینی از کیست.',
  ],
]

/** A part that the topic names itself. */
export function framePart(title: string): FramePart {
  const [, points, notes] = partFrames.find(([words]) => words.test(title)) ?? [
    null,
    [`نکتهٔ اول: ${own}`, `نکتهٔ دوم: ${own}`, `مثال: ${own}`],
    'چیزی را بیاورید که خودتان دیده یا خوانده‌اید.',
  ]
  return part(title, [...points], notes)
}

export const audiences = [
  { key: 'general', label: 'عموم' },
  { key: 'managers', label: 'مدیران' },
  { key: 'customers', label: 'مشتری‌ها' },
  { key: 'students', label: 'دانش‌آموزان و دانشجویان' },
] as const

export type Audience = (typeof audiences)[number]['key']

/** What these listeners ask whatever the topic is. */
export const audienceParts: Partial<Record<Audience, FramePart>> = {
  managers: part(
    'پرسش مدیران',
    [`هزینه: ${own}`, `زمان رسیدن به نتیجه: ${own}`, 'اگر نشد چه می‌کنیم؟'],
    'پاسخ این سه پرسش را پیش از جلسه بنویسید.',
  ),
  customers: part(
    'پرسش مشتری‌ها',
    ['برای من چه فایده‌ای دارد؟', `قیمت: ${own}`, 'اگر راضی نبودم چه؟'],
    'به زبان مشتری پاسخ دهید، نه با نام بخش‌های شرکت.',
  ),
  students: part(
    'کجا به کار می‌آید؟',
    ['در زندگی روزمره کجا دیده می‌شود؟', 'با کدام درس پیوند دارد؟', `یک آزمایش یا تمرین: ${own}`],
    'پرسشی مطرح کنید که همه بتوانند حدس بزنند.',
  ),
}
