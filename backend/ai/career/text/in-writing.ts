import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { spokenWords } from '#backend/ai/hub/text-tools/spoken-words.ts'
import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { isNoun, isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { withWrittenBeing } from './spoken-being.ts'

/** Nobody of that age writes resumes. */
export const few =
  '[\\d۰-۹]|1[0-7]|۱[۰-۷]|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|یازده|دوازده|سیزده|چهارده|پانزده|شانزده|هفده|چند'
const count = `${few}|[\\d۰-۹]{2}|بیست|سی`

/** «کارگاه ام دی اف» isn't «کارگاهم», «با ام دی» not «آمدی». */
const letters = /(?<!\p{L})(?:ب ام و|ام دی اف|ام آر آی|ام (?=(?:دی|آر|اس|پی)(?!\p{L})))/gu

/** «ماشینمو», «۲۱ سالمه» */
const joined: [RegExp, string][] = [
  [/(?<=(?<![\p{L}‌])\p{L}{3,}م)و(?= )(?<!(?:لیمو|عمو|زانو|پرومو))/gu, ' را'],
  [/(?<=[\d۰-۹]) ?سالمه?(?= |[،.]|$)/gu, ' ساله هستم'],
  [/(?<![\p{L}‌])الانم(?= )/gu, 'اکنون هم'],
  // «شاگردام ۱۵ تا ۴۰ سالن», «۱۲ نفر زیر دستمن»
  [/(?<=[\d۰-۹]) ?سالن(?=[،.]|$)/gu, ' ساله هستند'],
  [/(?<= (?:دست|ثابت|قدیمی)م)ن(?=[،.]|$)/gu, ' هستند'],
  [/(?<= من)ه(?=[،.]|$)/gu, ' است'],
  [/(?<=(?<!\p{L})(?:تهران|کرج|مشهد|اصفهان|شیراز|تبریز|بازار|منطقه))و(?= )/gu, ' را'],
  // «آرایشگر مردونم», «لباس زنونه»
  [/(?<=(?<!\p{L})(?:مرد|زن|بچ))ونه?(?=(?:‌?ا?م)?(?![\p{L}‌]))/gu, 'انه'],
  [/(?<!\p{L})وی ام ور(?!\p{L})/gu, 'وی‌ام‌ور'],
  // «رستوران عموم»
  [/(?<=(?<!\p{L})(?:مغازه|رستوران|کارگاه|تعمیرگاه|شرکت|پیش|با) )عموم(?![\p{L}‌])/gu, 'عمویم'],
  // «راننده پایه یکم» is no «یه کم».
  [/(?<=(?<!(?:مدرک|پروانه|گواهی|گواهینامه) )(?<!\p{L})(?:پایه|درجه) )یکم(?: هستم)?(?=[ ،.]|$)/gu, 'یک هستم'],
  [/رییس/g, 'رئیس'],
  // «یافت آباد» has no verb.
  [/(?<=(?<!\p{L})(?:یافت|شاد|نازی|سعادت|جنت|دولت|یوسف|امیر|حسن|علی)) (?=آباده?(?!\p{L}))/gu, '‌'],
  // «تخصص اصلیمه»
  [/(?<=\p{L}{3}ی)مه(?=[ ،.]|$)/gu, '‌ام است'],
  // «کارم آهنگسازیه»
  [/(?<=\p{L}(?:سازی|کاری|دوزی|فروشی|درمانی|آرایی|نویسی|بافی|پزی))ه(?=[ ،.]|$)/gu, ' است'],
  [/(?<=(?<!\p{L})خودم)م(?= )/gu, ' هم'],
  [/(?<=(?<![\p{L}‌])(?:شاگرد|همکار|مشتری|هنرجو))ام(?= \S)/gu, '‌هایم'],
  // «دست پختم خوبه» has one verb.
  [/(?<!\p{L})دست پخت(?=م|‌ام)/gu, 'دست‌پخت'],
  [/(?<=(?:نفر|نیرو|پرسنل|کارگر|شاگرد|مشتری|دستم|نظرم|من) )بودن(?=[ ،.]|$)/gu, 'بودند'],
]

/** What people say only when they tell of themselves. */
const spoken: [RegExp, string][] = [
  [/(?<![\p{L}‌])توی?(?= )/gu, 'در'],
  [/(?<![\p{L}‌])برا(?= )/gu, 'برای'],
  [/(?<![\p{L}‌])الان(?![\p{L}‌])/gu, 'اکنون'],
  [/(?<![\p{L}‌])بعدش(?![\p{L}‌])/gu, 'بعد'],
  [/(?<![\p{L}‌])قبلش(?![\p{L}‌])/gu, 'قبل از آن'],
  [/(?<=(?:در|از) )با سلام(?![\p{L}‌])/gu, 'باسلام'],
  // «دو ساله تو …», «هفت ساله که …»
  [
    new RegExp(
      `(?<=(?:^|[\\s،])(?:${count})) ?ساله(?:‌?ست)?(?: که)?(?= (?:در|با|برای|به عنوان|مشغول\\S*|دارم|همین|این) )`,
      'gu',
    ),
    ' سال است که',
  ],
  [/(?<![\p{L}‌])می‌?باشم(?![\p{L}‌])/gu, 'هستم'],
  // «کارآموزیم در … بود»
  [/(?<!\p{L})کارآموزی(?:م|‌ام| من)? (?:را )?(در [^،.]+?) بود(?=[ ،.]|$)/gu, '$1 کارآموز بودم'],
  [/ رو(?= (?:هم|کار) )/gu, ' را'],
  [/(?<![\p{L}‌])تابستونا(?![\p{L}‌])/gu, 'تابستان‌ها'],
  // «سرعتم خوبه داروها …»
  [/(?<=(?<![\p{L}‌])(?:خوب|عالی|مناسب|بالا|کامل|تند|تمیز|زیاد|مهم|سبک|سنگین|سالم))(?:ه|ست)(?=[ ،.]|$)/gu, ' است'],
  // «استخدامم کردن»
  [/(?<=(?:استخدام|اخراج|انتخاب|معرفی|دعوت|بیرون)م )کردن(?=[ ،.]|$)/gu, 'کردند'],
  [/(?<=می‌)چرخون/gu, 'چرخان'],
  [/(?<!\p{L})قبل ?‌?ترش(?!\p{L})/gu, 'پیش از آن'],
  [/(?<!\p{L})برونم(?!\p{L})/gu, 'برانم'],
  // «جایزه رو گرفتم»
  [/(?<=\p{L}) رو(?= [\p{L}‌]+(?:م|یم)(?:[ ،.]|$))/gu, ' را'],
  // «گلخونه», «قهوه‌خونه»
  [/(?<=[\p{L}‌]{2})خونه(?![\p{L}])/gu, 'خانه'],
  // «پیجا», «شرکتا»
  [
    /(?<=(?<![\p{L}‌])(?:شرکت|مغازه|پروژه|کلاس|شاگرد|پیج|ماشین|دستگاه|لباس|غذا|بیمار|مریض|سفارش|گل|کیک|کار|بچه|کشاورز|کارگر|دانش‌آموز|مشتری|همکار|مسافر|معلم|پرستار|مهندس|خانم|درخت|کتاب|ساختمان))ا(?=ی?(?![\p{L}‌]))/gu,
    '‌ها',
  ],
  [/(?<=[ادذرزژو])‌(?=ها(?:یم)?(?![\p{L}]))/gu, ''],
  // «آرایشگر ام», but not «ام اس», «سی ام»
  [/(?<=[\p{L}])(?<!(?:^|\s)(?:سی|پی|بی|دی|ای|اف|جی|آی)) ام(?=[\s،.؛]|$)(?! (?:اس|آر|دی|پی|وی)(?:\s|$))/gu, ' هستم'],
]

/** «شرکت رهنمون», «کافه نون» */
const named =
  /(?<=(?:^|[\s،])(?:شرکت|استودیو|کافه|رستوران|برند|فروشگاه|هتل|مؤسسه|موسسه|کلینیک|باشگاه|گالری|مزون|نشر|انتشارات|آژانس|آموزشگاه|سالن) )(?!خود)[\p{L}‌]+(?=[\s،.؛]|$)/gu

/** «شرکت رویداد سازان پارس» */
const namedFurther = /(?<=(?:^|[\s،])(?:شرکت|گروه|مؤسسه|موسسه|کارگاه) [\p{L}‌]+ )[\p{L}‌]+ان(?=[\s،.؛]|$)/gu

/** «تعطیلیش», but «نمایش» */
const withWrittenOwner = (word: string) =>
  isNoun(word) || isVerb(word) || !isNoun(word.slice(0, -1)) ? word : `${word.slice(0, -1)}‌اش`

const aged =
  /(?<=(?<![\d۰-۹])[2-9۲-۹][\d۰-۹] )ساله(?= (?!(?:که|در|توی?|با|به|برای|همین|این|مشغول\S*) )(?:(?!می|دار[مد]|کرد|زد)[^،.؛\n])+(?:[،.؛\n]|$))/gu

/** «مدرک درجه یکم», «طبقه دوم» */
const graded = /(?<=(?<!\p{L})(?:پایه|درجه|رتبه|مقام|ترم|طبقه|کلاس|سطح|شماره) )[\p{L}‌]+/gu

/** Invisible around its letters; a word that has it is known to no rule. */
const asItStands = (word: string) => ['', ...word, ''].join('\u2060')

/** «جنگو», «پیلاتس», «کرونا» and «بوش» only look like «جنگ را», «پیلاته است», «کرون‌ها» and «بویش». */
const looksSpoken = (word: string): boolean => {
  if (isVerb(word) || word.includes('ها')) return false
  const written = inWrittenPersian(word, true)
  // «نواندیش» is a name.
  if (/^\p{L}ویش$/u.test(written) || word.endsWith('اندیش')) return true
  if (spokenWords.has(word)) return false
  // «آنلاینشو» is «آنلاینش را».
  const [, owned] = /^(\S+)ش را$/.exec(written) ?? []
  return !(owned && isWritten(owned)) && / (?:را|است)$|ها/.test(written)
}

/** A story as one would write it: the resume says what was told, and not as it was said. */
export function inWriting(text: string): string {
  const spaced = replaced(correctPersian(text.replace(letters, (name) => name.replaceAll(' ', '‌'))).output, joined)
  const safe = withWrittenBeing(spaced)
    .replace(/(?<![\p{L}‌])\p{L}{4,}یش(?![\p{L}‌])/gu, withWrittenOwner)
    // «خودم دارم» isn't «خود هم دارم»; «۳۷ ساله کارشناس …» tells an age.
    .replace(/(?<!\p{L})خودم(?= )/gu, asItStands)
    .replace(aged, asItStands)
    .replace(graded, asItStands)
    .replace(namedFurther, asItStands)
    .replace(named, (word) => (isVerb(word) ? word : asItStands(word)))
    .replace(/[\p{L}‌]{3,}/gu, (word) => (looksSpoken(word) ? asItStands(word) : word))
  return replaced(inWrittenPersian(safe), spoken).replace(
    /(?<![\p{L}‌])[\p{L}‌]{2,}ون(?=‌?(?:ها|ی)?(?!\p{L}))/gu,
    (word) => {
      // «زمستون‌ها»
      const other = word.replace(/ون$/, 'ان')
      return !isNoun(word) && !isWritten(word) && isNoun(other) ? other : word
    },
  )
}

const replaced = (text: string, rules: readonly [RegExp, string][]): string =>
  rules.reduce((written, [pattern, words]) => written.replace(pattern, words), text)
