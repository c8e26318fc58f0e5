import { readFileSync } from 'node:fs'
import { isName } from '#backend/ai/hub/text-tools/spoken-words.ts'
import { nounAsWritten } from '../as-written.ts'
import type { Form } from '../forms/form.ts'
import type { Facts } from '../known/facts.ts'

const mine = '(?:\\u200c?ا?م|\\u200c?(?:مون|مان)|ا?م(?:ون|ان)?| (?:عزیزم|گلم|جان|جون|جانم))'
const kin =
  '(?:(?:پسر|دختر)[ \\u200c]?(?:خاله?|عمه?|عمو|دایی)|پدر[ \\u200c]?(?:بزرگ|زن|شوهر|خانم)|مادر[ \\u200c]?(?:بزرگ|زن|شوهر|خانم)|(?:خواهر|برادر|شوهر)[ \\u200c]?(?:زن|شوهر|خواهر)|بابا[ \\u200c]?بزرگ|مامان[ \\u200c]?بزرگ|خواهرزاده?|برادرزاده?|پدر و مادر|مامان و بابا|پدر|مادر|مامان|بابا|همسر|شوهر|خانو?م|زن|نامزد|دختر|پسر|فرزند|بچه|برادر|داداش|خواهر|عمو|عمه|خاله|دایی|نوه|عروس|داماد)'
const known =
  '(?:دوست[ \\u200c]?(?:پسر|دختر)|دوست|رفیق|همکار|هم[ \\u200c]?کلاسی|هم[ \\u200c]?اتاقی|همسایه|معلم|استاد|مربی|رئیس|رییس|مدیر|شاگرد|دانشجو|شریک|مشتری|راننده|منشی|صاحب[ \\u200c]?خ[او]نه|دکتر|پزشک|پرستار)'
const titled = '(?:جناب |سرکار )?(?:آقای|خانم|دکتر|مهندس|استاد)(?: دکتر| مهندس)? (?!(?:که|برای|بابت|قلب) )[^\\s،]+'
const many =
  '(?:(?:همه[ٔ‌ی]* )?(?:(?:دوست|رفیق|همکار|مشتری|همسایه|شاگرد|دانشجو|معلم|کارمند|مهم[او]ن)(?:‌?ها|ا|ان)(?:ی|م|مون|مان|یم|ی‌م)?|فامیل|بستگان|اقوام|پرسنل|کارکنان)(?: (?:مغازه?‌?ا?م(?:ون)?|شرکت(?:م(?:ون)?)?|اداره|فروشگاه(?:م(?:ون)?)?|کلاسم?))?)'
/** Whom the text is for; «روز معلم» is for nobody yet. */
const person = new RegExp(
  `(?<![\\p{L}‌])(?<!روز )(?:(?:به|برای|واسه|از) )?(${many}|${kin} (?:${kin}|${known})${mine}|(?:(?:${kin}|${known})${mine}|${known})(?: (?:صمیمی|قدیمی|راهنما|خصوصی|قلب|کلاس [^\\s،]+)[^\\s،]*)?(?: (?:${kin}|${known})${mine})?(?:،? ${titled})?|(?:خاله|عمه|عمو|دایی) [^\\s،]+|${titled})(?=[ ،]|$)`,
  'u',
)
const someonesOwn = new RegExp(`(?<=\\S )(?:${kin}|${known})${mine}(?= |$)`, 'u')

/** How one writes to somebody: «تو» only to those to whom one says so. */
const closeness: [who: string, pattern: RegExp, isClose?: boolean][] = [
  ['همسر', /^(?:همسر|شوهر(?!خ)|خانو?مم|زن(?:م|ام)$|نامزد|دوست[ ‌]?(?:پسر|دختر)(?:م|‌ام))/u, true],
  ['والدین', /^(?:پدر و مادر|مامان و بابا)(?!ها)/u, true],
  ['معلم', /^(?:معلم|مربی|استاد)/u],
  ['پزشک', /^(?:دکتر|پزشک)/u],
  ['شما', new RegExp(`^${many}$|بزرگ|^(?:پدر|مادر|برادر|خواهر)[ ‌]?(?:زن|شوهر|خانم)|آقای|خانم \\S`, 'u')],
  ['شما', someonesOwn],
  ['فرزند', /^(?:(?:پسر|دختر)(?![ ‌]?(?:خال|عم|دایی|همسایه))|فرزند|بچه‌?ا?م(?:ون)?$|نوه)/u, true],
  ['والد', /^(?:پدر|مادر|مامان|بابا)/u, true],
  ['تو', /^(?:دوست|رفیق|خواهر|برادر|داداش|پسر|دختر|هم[ ‌]?(?:کلاسی|اتاقی)|عروس|داماد|شوهرخواهر)/u, true],
]
const relationOf = (reader: string) => closeness.find(([, pattern]) => pattern.test(reader)) ?? ['شما']

/** Whether one says «تو» to them. */
export const isNear = (reader: string): boolean => relationOf(reader)[2] === true

/** «یه پیام برای دوستم که از همسرش جدا شده» tells of its reader what nobody says to them. */
export const tellsOfReader = (request: string): boolean =>
  isNear(/^(?:یه |یک )?(?:متن|پیام)(?: \S+)? (?:به|برای) ([^،]+?) که /u.exec(request)?.[1] ?? '') ||
  // Who of them has died?
  /خانواد[هٔ]\S* .* که .*(?:فوت|درگذشت)/u.test(request)

const texts = new Map<string, { subject: string; ways: [who: string, text: string][] }>()
for (const part of readFileSync(new URL('./ready-texts.txt', import.meta.url), 'utf8')
  .split(/^# /m)
  .slice(1)) {
  const [title = '', ...lines] = part.trim().split('\n')
  const [name = '', subject = name] = title.split(' | ')
  texts.set(name, { subject, ways: lines.map((line) => line.split(/: (.*)/s) as [string, string]) })
}

const did = '(?:ن?شد(?:ه|ن|م)?|ن?کرد(?:ه|ن)?|گرفت(?:ه|ن)?|داد(?:ه|ن)?|رفت(?:ه|ن)?|خرید(?:ه|ن)?|داشت(?:ه)?)'
const theirs = '(?:‌?ا?(?:ش|شون|شان)|م|مون)?'
const died = `(?:فوت|درگذشت|مرحوم|رحمت خدا|دنیا|دست|مرگ|مردن?|مرده)(?: ${did})?`
const lost = `(${kin})(?:ش|شون|شان|‌اش|م|مون)`
const own =
  '(پدر[ ‌]?بزرگ|مادر[ ‌]?بزرگ|بابا[ ‌]?بزرگ|مامان[ ‌]?بزرگ|پدر|مادر|مامان|بابا|برادر|خواهر|همسر|شوهر|عمو|عمه|خاله|دایی)(?:م|مون|مان|‌ام)?'

/** What people want such texts for. All that is said of it has to fit; what is in brackets stands in the text. */
const occasions: [name: string, told: string, isWanted?: RegExp][] = [
  ['سالگرد درگذشت', `(سالگرد|چهلم|هفتم|سال) (?:(?:فوت|درگذشت|مرگ) )?${own}`],
  [
    'تشکر از همدردی',
    `(?:(?:مهم[او]ن|فامیل|دوست|همکار|کس)\\S* )?(?:(?:تو|توی|در) )?(?:(?:اوم?دن|آمدن|شرکت کردن) )?(?:مراسم )?(?:ختم|ترحیم|چهلم|هفتم|مراسم) ${own}(?: (?:اوم?دن|آمدن|شرکت کردن|بودن))?`,
    /تشکر|ممنون|قدردانی/,
  ],
  ['تسلیت', `${lost}(?: (?:دیروز|دیشب|تازه))? ${died}|${died} ${lost}`],
  ['تسلیت بدون نام', '', /تسلیت|همدردی/],
  ['سالگرد ازدواج ما', 'سالگرد(?: ازدواج)?(?:مون|مان)'],
  ['سالگرد ازدواج', `سالگرد ازدواج${theirs}`],
  [
    'نوزاد',
    `(?:بچه ?‌?دار|پدر|مادر|بابا|مامان) ${did}|(?:تولد )?(?:نوزاد|بچه|فرزند|پسر|دختر)${theirs}(?: دنیا (?:اوم?د|آمد)\\S*)?`,
  ],
  [
    'تولد',
    'تولد(?:ش|شون|شه)?(?: [\\d۰-۹]+ سالش? شده?)?|(?:تولد )?[\\d۰-۹]+ ?سال(?:ش|گی|گیش)?(?:ه| (?:شد|شده|می‌شه|میشه))?',
  ],
  ['عروسی', `(عروسی|ازدواج|عقد|نامزدی)${theirs}|(ازدواج|عقد|نامزد|عروسی) ${did}`],
  ['قبول نشدن', '(?:کنکور|امتحان(?: \\S+)?|آزمون(?: \\S+)?|مصاحبه) (?:قبول نشد\\S*|رد شد\\S*|خراب کرد\\S*)'],
  [
    'قبولی',
    `(دانشگاه|کنکور|دکترا|دکتری|ارشد|(?:امتحان|آزمون) \\S+)?(?: قبول ${did}| قبولی\\S*)|قبولی${theirs}(?: (?:در|تو|توی))? ?(دانشگاه|کنکور|دکترا|دکتری|ارشد|(?:امتحان|آزمون) \\S+)?`,
  ],
  ['فارغ‌التحصیلی', `(فارغ[ ‌]?التحصیلی)${theirs}|فارغ[ ‌]?التحصیل ${did}|(?:مدرک )?(دکترا|دکتری|ارشد|لیسانس)ش? گرفت\\S*`],
  [
    'شغل',
    `(?:(?:شغل|کار)(?: (?:جدید|نو|خوب))?${theirs}(?: (?:پیدا|شروع) ${did}| گرفته)?|استخدام ${did})`,
    /شغل|کار (?:جدید|نو|خوب|پیدا)|استخدام/,
  ],
  ['سمت', `(مدیر(?:عامل)?|رئیس|رییس|معاون|سرپرست)(?: (?:بخش|شعبه|مدرسه))? ${did}`],
  ['بازنشستگی', `بازنشست(?:ه|گی)?${theirs}(?: ${did})?`],
  ['خرید', `(?:خرید )?(خ[او]نه|ماشین)(?: (?:جدید|نو))?${theirs}(?: خرید\\S*)?`],
  ['روز مادر', 'روز (?:مادر|زن)'],
  ['روز پدر', 'روز (?:پدر|مرد)'],
  ['روز معلم', 'روز (معلم|استاد)'],
  ['روز', 'روز (دختر|پسر|پرستار|پزشک|مهندس|کارگر|کارمند|دانشجو|وکیل|خبرنگار|حسابدار)'],
  ['نوروز', '(?:عید )?نوروز|سال (?:نو|جدید)|عید'],
  ['یلدا', '(?:شب )?یلدا'],
  ['رمضان', '(?:ماه )?رمضان'],
  ['عید', '(عید (?:فطر|قربان|غدیر|مبعث))'],
  ['عمل', `(?:(?:قلب|پا|چشم|زانو|کمر|بینی|دست)ش )?عمل(?: (?:قلب|پا|چشم|زانو|کمر|بینی))? (?:${did}|داره)`],
  [
    'سلامتی عزیز',
    `${lost} (?:(?:تو|توی|در) )?(?:بیمارستان(?:ه|‌ه)?|مریض(?:ه| شده)|بستری(?:ه| شده)|سکته کرده|عمل (?:قلب |چشم |کمر )?(?:کرده|داره|شده)|حالش (?:بده|خوب نیست))`,
  ],
  [
    'سلامتی',
    `(?:(?:تو|توی|در) )?(?:بیمارستان(?:ه|‌ه)?|مریض(?:ه| شده)?|بیمار(?:ه| شده)?)(?: بستری(?:ه| شده)?)?|بستری(?:ه| شده)?|سکته کرده|تصادف کرده|سرما خورده|کرونا گرفته|آرزوی سلامتی|حالش (?:بده|خوب نیست)(?: کرونا گرفته| سرما خورده)?`,
  ],
  [
    'روزهای سخت',
    '(?:\\S+ )?(?:طلاق گرفته|جدا شده)|نامزدیش (?:هم|بهم) خورده|(?:کار )?(?:بیکار|اخراج) شده|(?:کار|شغل)ش از دست داده|ورشکست شده|افسرده شده|ناراحته',
  ],
  ['آرزوی موفقیت', '(?:فردا |شنبه |این هفته )?(کنکور|امتحان|مسابقه|مصاحبه|آزمون)(?: دار[هد])?'],
  ['سفر', '(?:داره )?(?:(?:میره|می‌ره) )?(?:مسافرت|سفر)(?: (?:میره|می‌ره|رفته|بخیر|سفر))*'],
  ['رفتن همکار', 'داره (?:(?:شرکت|اینجا|اداره|تیم|مدرسه|پیش ما) )?(?:می‌ره|میره|منتقل می‌شه)'],
  ['خوشامد', 'خوش ?‌?آمد(?: ?‌?گویی)?'],
  ['عاشقانه', '(?:عاشقانه|محبت‌?آمیز|دوستش دارم)?', /عاشقانه|قشنگ|زیبا|احساسی|دوستش دارم/],
  ['نیامدن', '(?:(?:نتونستم|نشد) )?(تولد|عروسی|جشن|مهمونی)(?:ش|شون)(?: (?:نتونستم|نشد|نرفتم))?(?: (?:برم|بیام))?'],
  [
    'تأخیر سفارش',
    'سفارشش? (?:دیر (?:رسیده|شده|فرستادیم)|تأخیر داشته)|(?:تأخیر|دیر شدن) (?:در )?(?:ارسال )?(?:سفارش)ش?',
    /عذر|معذرت|پوزش/,
  ],
  ['عذرخواهی', '(دیشب|دیروز|حرف‌?هام|رفتارم|دعوای دیشب|دعوامون)?', /عذر|معذرت|پوزش/],
  ['دلتنگی', '', /تنگ شده/],
  [
    'تشکر',
    '(?:(?:همه[ٔ‌ی]* )?(?:زحمت|محبت|مهرب[او]نی|لطف)[^\\s،]*(?: (?:برام )?(?:کشید|کرد)\\S*)?)?',
    /تشکر|قدردانی|سپاس|ممنون/,
  ],
]

/** They ask for a text, and say nothing of what it is about. */
const order =
  '(?:(?:تو|توی|در) (?:گروه|کانال|پیج|استوری)(?: \\S+)? (?:بذارم|بگذارم|بفرستم|بنویسم)|و (?:خانو?مش|همسرش|شوهرش|خانواده\\S*)|یه|یک|متن|نامه|پیام(?:ک)?|ایمیل|کارت|جمله|چیزی?|باحال|گرم|خیلی|قشنگ|زیبا|کوتاه|عاشقانه|احساسی|صمیمی|صمیمانه|دوستانه|رسمی|بامزه|مناسب|تبریک|تسلیت|تشکر|قدردانی|عذر[ ‌]?خواهی|معذرت[ ‌]?خواهی|دلداری|همدردی|احوال ?‌?پرسی|دلداریش بدم|چی (?:بنویسم|بگم)|آرزوی سلامتی|می‌?خوا(?:ه)?م|می‌?خواستم|لازم دارم|بنویس(?:ید|م)?|بگو(?:ید|م)?|بگم|بگید|بزن|بده|بدم|بفرست(?:م)?|کن(?:م|ید)?|برام|لطفاً?|که|مناسبت|خاطر|بخاطر|بابت|برای|واسه|به|از|در|تو|توی|ر[وا]|و|هم|تازه|امروز|امسال|بالاخره|هستیم|زود(?:تر)?|(?:ان‌?شاءالله|ایشالا)|خوب (?:بشه|شه))'
const wanted =
  /متن|پیام|نامه|کارت|تبریک|تسلیت|تشکر|قدردانی|عذر|معذرت|دلداری|همدردی|آرزوی سلامتی|خوش ?‌?آمد|چی (?:بنویسم|بگم)/u
const small = new RegExp(`(?<![\\p{L}‌])${order}(?![\\p{L}‌])`, 'gu')
const clean = (text: string) => text.replace(/[،.!\s]+/gu, ' ').trim()

/** «پدرت», «عمویت», «عمه‌ات» */
const yours = (word: string) => word + (/[هی]$/.test(word) ? '‌ات' : /[او]$/.test(word) ? 'یت' : 'ت')

function filled(text: string, about: string, day = ''): string | undefined {
  const whole = about ? text.replace(/[[\]]/g, '') : text.replace(/\[[^\]]*\]/g, '')
  if (!about && whole.includes('{')) return undefined
  return whole.replace(/\{([^}]+)\}/g, (_, like: string) =>
    like === 'سالگرد' ? day : /ت$/.test(like) ? yours(about) : /ٔ$/.test(like) ? about.replace(/ه$/, 'هٔ') : about,
  )
}

/** What people feel for somebody, and how it is said to them; a text that speaks of it needs no more. */
const feelings: [told: RegExp, sign: string, you: string, sir: string][] = [
  [/(?:خیلی )?دوستش دارم/u, 'دوست', 'دوستت دارم.', 'دوستتان دارم.'],
  [
    /(?:بابت |از )?(?:همه[ٔ‌ی]* )?زحمت\S* (?:خیلی )?(?:ممنونم|متشکرم)/u,
    'زحمت',
    'از همهٔ زحمت‌هایت ممنونم.',
    'از همهٔ زحمت‌هایتان ممنونم.',
  ],
  [/دل(?:م|مون) (?:خیلی )?براش(?:ون)? تنگ شده/u, 'تنگ', 'دلم برایت تنگ شده.', 'دلم برایتان تنگ شده.'],
  [/بهش افتخار می‌?کنم/u, 'افتخار', 'به تو افتخار می‌کنم.', 'به شما افتخار می‌کنم.'],
  [/(?:خیلی )?نگرانشم/u, 'نگران', 'نگرانت هستم.', 'نگرانتان هستم.'],
  [/اگ[هر] کاری (?:داشت|داره|لازم داشت) بگه/u, 'بگو', 'اگر کاری داشتی، حتماً بگو.', 'اگر کاری داشتید، لطفاً بفرمایید.'],
]

/** «از طرف همکارها» nobody says «می‌گویم». */
const asMany = (text: string) =>
  text
    .replace(/(?<=(?:^| )می‌\S+|هست|شد|سپاسگزار|خوشحال|ممنون|امیدوار|مطمئن|دوستت دار)م(?![\p{L}‌])/gu, 'یم')
    .replace(/(?<!\p{L})مرا(?!\p{L})/gu, 'ما را')

interface Occasion {
  request: string
  /** What its writer feels besides. */
  felt: typeof feelings
  /** As the writer calls the one who reads it. */
  typed: string
  /** Who has died, what was passed or bought. */
  what: string
  day?: string
  sender?: string
}

/** One of the texts for this occasion, as one writes it to such a reader. */
function readyText(name: string, { request, felt, typed, what: about, day, sender }: Occasion): Form | undefined {
  const { subject, ways } = texts.get(name)!
  const [who, , isClose = false] = relationOf(typed)
  const what = nounAsWritten(about)
    .replace(/^نامزد$/, 'نامزدی')
    .replace(/^(?:خانم|زن|شوهر)$/, 'همسر')
  const fitting = [who, isClose && who !== 'والدین' ? 'تو' : 'شما', 'همه'].map((to) =>
    ways.flatMap(([reader, way]) => (reader === to ? (filled(way, what, day) ?? []) : [])),
  )
  const [, age] = /([\d۰-۹]+) ?سال/u.exec(request) ?? []
  const said = (fitting.find((some) => some.length > 0) ?? []).map((way) =>
    [
      age ? way.replace(/^تولدت(ان)? مبارک/u, (_, sir) => `تولد ${age} سالگی‌${sir ? 'تان' : 'ات'} مبارک`) : way,
      ...felt.flatMap(([, sign, you, sir]) => (way.includes(sign) ? [] : isClose ? you : sir)),
    ].join(' '),
  )
  const [first] = said
  if (!first) return undefined
  const all = sender ? [`${asMany(first)}\nاز طرف ${nounAsWritten(sender)}`] : said
  return {
    subject: filled(subject, what) ?? 'تبریک',
    core: [all[0]!],
    ways: all,
    isClose,
    mood: /درگذشت|تسلیت|همدردی/.test(name) ? 'sad' : 'warm',
  }
}

const newborn =
  /دنیا|(?:بچه|نی ?نی|دوقلو|سه ?قلو) ?\u200c?(?:دار|به|آورد)|زایمان|زایید|نوزاد|(?:پدر|بابا|مامان|مادر) (?:شده?|شدن\S*)$|تولد (?:پسر|دختر|بچه|فرزند|نی ?نی|کوچولو)/u
/** What is said of an occasion, and the text for it. */
const signs: [name: string, sign: RegExp, what?: RegExp][] = [
  ['روز مادر', /^روز (?:مادر|زن)$/u],
  ['روز پدر', /^روز (?:پدر|مرد)$/u],
  ['روز معلم', /^روز (معلم|استاد)$/u],
  ['روز', /^روز (دختر|پسر|پرستار|پزشک|مهندس|کارگر|کارمند|دانشجو|وکیل|خبرنگار|حسابدار)$/u],
  ['نوروز', /^(?:عید )?نوروز$|^سال (?:نو|جدید)$|^عید$/u],
  ['یلدا', /^(?:شب )?یلدا$/u],
  ['عید', /^(عید (?:فطر|قربان|غدیر|مبعث))$/u],
  ['سالگرد ازدواج', /^سالگرد(?: ازدواج\S*| عقد\S*)?$/u],
  ['نوزاد', newborn],
  [
    'قبولی',
    /قبول/u,
    /^(?:قبولی\S*|قبول شد\S*)(?: (?:تو|توی|در))? ?(.*)$|^(?:(?:تو|توی|در) )?(.*?) (?:قبول \S+|قبولی\S*)$/u,
  ],
  ['تولد', /^(?:روز )?تولد(?:ش|شون|شه)?$|[\d۰-۹]+ سال(?:ش|گی)/u],
  ['عروسی', /^(?:مراسم )?(ازدواج|عروسی|عقد|نامزدی?)(?:ش|شون|شان)?(?: کرد\S*)?$/u],
  [
    'فارغ‌التحصیلی',
    /^(?:گرفتن )?(?:مدرک )?(فارغ[ \u200c]?التحصیلی|دکترا|دکتری|ارشد|لیسانس)(?:ش|شو)?(?: ر[وا])?(?: گرفت\S*)?$/u,
  ],
  ['شغل', /استخدام|(?:شغل|کار) (?:جدید|نو|خوب)/u],
  [
    'سمت',
    /^(مدیر|رئیس|رییس|معاون|سرپرست|مدیرعامل)(?: (?:بخش|شعبه|اداره|بانک|منطقه|مدرسه|داخلی|مالی|فروش))? (?:شده?|شدن\S*)$/u,
  ],
  ['بازنشستگی', /^بازنشست/u],
  ['خرید', /^(?:خرید )?(خ[او]نه|ماشین)(?: (?:جدید|نو))?(?:ش|شون)?(?: خرید\S*)?$/u],
]
const relative = new RegExp(
  `(?<![\\p{L}\u200c])(${kin}(?: (?:${kin}|خانم))?)(?:\u200c?ا?(?:ش|شون|شان))?(?![\\p{L}\u200c])`,
  'u',
)

const mourned = new RegExp(`^(${kin}) (.+م(?:ون)?(?: .+)?)$`, 'u')

/** The text for what has happened to somebody, in whatever words that is said; nothing where there is none. */
export function occasionText({ reader, what, sender, told }: Facts, request: string): Form | undefined {
  if (!reader) return undefined
  const felt = feelings.filter(([told]) => told.test(request))
  const from = sender?.replace(/^از طرف /, '')
  const write = (name: string, what: string) => {
    const form = readyText(name, { request, felt, typed: reader, what, sender: from })
    if (!form || felt.length > 0 || told.length === 0) return form
    // «دلم برایتان تنگ شده» to a friend
    if (form.isClose && told.some((one) => /شما|تان(?!\p{L})|ید(?!\p{L})/u.test(one))) return undefined
    const core = [...form.core, ...told]
    return { ...form, core, ways: [core.join(' ')] }
  }
  if (/تسلیت|همدردی/.test(request)) {
    const [, lost = ''] = relative.exec(what) ?? []
    // One condoles on such days in other words.
    if (/چهلم|سالگرد|هفتم|^سوم/.test(what)) return undefined
    // «پدر همکارم فوت کرده»
    const [, dead, mourner] = (!lost && what && mourned.exec(reader)) || []
    if (dead)
      return { ...readyText('تسلیت', { request, felt, typed: mourner!, what: dead, sender: from })!, reader: mourner }
    return lost ? write('تسلیت', lost) : write('تسلیت بدون نام', '')
  }
  const [name = '', sign, aside] = signs.find(([, sign]) => sign.test(what)) ?? []
  const about = name && (aside ?? sign)!.exec(what)?.slice(1).find(Boolean)
  return name ? write(name, about ?? '') : undefined
}

/** A text that people want written, and don't dictate: «یه پیام تسلیت برای همکارم که پدرش فوت شده». */
export function readyTextIn(request: string): Form | undefined {
  if (!wanted.test(request)) return undefined
  const [sent = '', sender] = /(?:^| )از طرف ([^،]+?)(?= (?:به|برای|یه|یک) |$)/u.exec(request) ?? []
  const [named = '', own = ''] = /(?:^| )اسمش (\S+?)ه?(?= |$)/u.exec(request) ?? []
  const felt = feelings.filter(([told]) => told.test(request))
  const text = clean(
    felt.reduce((left, [told]) => left.replace(told, ' '), request.replace(sent, ' ').replace(named, ' ')),
  )
  for (const [name, told, isWanted] of occasions) {
    const speaksOfOwn = /^(?:سالگرد درگذشت|تشکر از همدردی)$/.test(name)
    const [found = '', typed = ''] = speaksOfOwn ? [] : (person.exec(text) ?? [])
    if ((!found && !speaksOfOwn) || (isWanted && !isWanted.test(request))) continue
    const [next = ''] = clean(text.slice(text.indexOf(found) + found.length)).split(' ')
    const called =
      own ||
      (found && isName(next) && !/آقای|خانم/.test(typed) && !/^(?:پیام|یلدا|نوروز|بهار|تولد)$/.test(next) ? next : '')
    const rest = text.replace(found, ' ').replace(own ? '' : called, ' ')
    const about = new RegExp(`^(?:${told})$`, 'u').exec(clean(clean(rest).replace(small, ' ')))
    if (!about) continue
    const [whose = ''] = someonesOwn.exec(typed) ?? []
    const what = about.slice(1).findLast(Boolean) ?? whose
    const [day] = about.slice(1)
    // «دکتر قلب بابام»
    const reader = /^(?:دکتر|معلم|مربی) (?!.*(?:آقای|خانم))/.test(typed) && whose ? typed.split(' ')[0] : undefined
    const form = readyText(name, { request: text, felt, typed, what, day, sender })
    return form && { reader: reader ?? (`${typed} ${called}`.trim() || undefined), ...form }
  }
  return undefined
}
