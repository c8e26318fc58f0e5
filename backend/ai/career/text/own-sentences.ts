import { spokenWordsIn } from '#backend/ai/hub/text-tools/left-spoken.ts'
import { isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { readWords, type Words } from '#backend/ai/hub/words/read-words.ts'
import { isDenial, isVerb } from '#backend/ai/hub/words/verbs.ts'
import type { Fact } from '../career-facts.ts'
import { isBusiness, isCraftsman } from './crafts.ts'
import { isQuality } from './qualities.ts'
import { duration } from './read-job.ts'
import { nameIn } from './read-name.ts'
import { roleIn } from './read-parts.ts'
import { isWorkplace } from './roles-and-places.ts'
import { endsAsSpoken, mayHideVerb } from './spoken-being.ts'
import { findSkills, workplaces } from './vocabulary.ts'
import { resumeLine } from './wording.ts'
import { hasWorkWord, isPrivate } from './work-words.ts'

/** Says that something isn't so; «نه سال» doesn't. */
export const isDenied = ({ list }: Words): boolean =>
  list.some(
    ({ text }, at) =>
      isDenial(text) &&
      !givenNames.has(text) &&
      text !== 'نیاوران' &&
      !(/^(?:نه|بی)$/.test(text) && /^(?:سال|ماه|بی$)/.test(list[at + 1]?.text ?? '')) &&
      !(text === 'بی' && list[at - 1]?.text === 'بی'),
  )

/** What hands and heads do at work: «می‌سازم», «دوختم». Of the past only what was done again and again: «تصادف کردم» is none. */
const doing =
  /^می‌?(?:کن|کرد|ساز|ساخت|زن|زد|ده|داد|نویس|نوشت|دوز|دوخت|پز|پخت|فروش|فروخت|کش|کشید|بند|بست|چین|چید|ران|راند|باف|بافت|کار|کاشت|تراش|تراشید|رسان|رساند|شناس|بر)(?:م|یم)$|^(?:ساخت|نوشت|دوخت|پخت|بافت|رساند)(?:م|یم|ه‌?ام|ه‌?ایم)$/
/** What else people say of their work. «خوردم» and «افتادم» tell of something else. */
const ofWork =
  /^(?:می‌?)?(?:خر|خرید|رسید|برد|بر|برید|دار|داشت|گیر|گرفت|گذار|گذاشت|گذران|گذراند|بین|دید|خوان|خواند|دان|دانست|توان|توانست|اموز|اموخت|اور|اورد|انداز|انداخت|شور|شست|پیچ|پیچید|ریز|ریخت|چسبان|چسباند|پرداز|پرداخت|پذیر|پذیرفت|فرست|فرستاد|گردان|گرداند|چرخان|چرخاند|چران|فهم|نمود|شد|بود|شناخت)(?:م|یم|ه‌?ام|ه‌?ایم)$|^(?:هستم|هستیم|بلدم|بلدیم|کرد(?:م|یم|ه‌?ام|ه‌?ایم)|(?:زد|داد|فروخت|کشید|بست|چید|راند|کاشت|تراشید)(?:م|یم|ه‌?ام|ه‌?ایم))$/
/** «مغازه را دادم رفت» */
const givenUp =
  /(?:مغازه|کارگاه|شرکت|رستوران|کافه|سالن|دفتر|ماشین)\S*(?: خودم)?(?: هم)?(?: را)? (?:پس دادم|داد(?:م|یم)|فروخت(?:م|یم)|بست(?:م|یم)\S*|(?:جمع|تعطیل|واگذار|ول) کردم)(?= |[،,]|$)|(?:فروختم|دادم|بستم)ش(?= |$)|(?:^| )(?:جمع|تعطیل|ول|رها)ش کرد|(?:^| )کنار گذاشت|(?:دستگاه|ابزار|زمین|خانه)\S*(?: را)? فروخت(?:م|یم)/
/** «کرونا گرفتم», «از کار زده شدم»: only where it is known what was got, seen or become. */
const gains =
  /(?:^| )(?:مدرک\S*|گواهی\S*|پروانه\S*|دیپلم|لیسانس|ارشد|جایزه|سفارش\S*|پروژه\S*|نمره|رتبه|مقام|عکس|فیلم|دوره\S*|آموزش|کلاس\S*|شاگرد\S*|تخصص|زایمان|یاد|تحویل|استخدام|آشنا|قبول|پذیرفته|منتقل|مسلط|موفق) /
/** «عکاسی محصولم یاد گرفتم»: of one's own product, or of products too? */
const mayMeanAlso = (text: string): boolean => {
  const [, word = ''] =
    /(?<!(?:از|پیش|مثل|با|به|کف) )(?<![\p{L}‌])([\p{L}‌]{4,}) (?:یاد گرفتم|بلدم|شارژ می|تعمیر می|نصب می)/u.exec(text) ??
    []
  return word.endsWith('م') && word !== 'خودم' && !isNoun(word) && isNoun(word.slice(0, -1))
}
const isUnclear = (text: string): boolean =>
  givenUp.test(text) ||
  mayMeanAlso(text) ||
  (/(?:^| )(?:گرفت|دید|شد)(?:م|یم)(?= |[،,]|$)/.test(text) &&
    !gains.test(text) &&
    (!/ شدم(?= |[،,]|$)/.test(text) || !namesTrade(text) || /^(?:با|از|به خاطر|توسط) /.test(text)))
/** «بروم», «باشم»: wished, not done. */
const isWished = (verb: string) => /^(?:کن|شو|باش|رو|ده|زن)م$|^ب(?!ود|ست|اف|رد|رید|خشید|لد|رگشت|ار)/.test(verb)
const isOwn = (verb: string) => ((doing.test(verb) || ofWork.test(verb)) && !isWished(verb)) || /^[a-z]+$/.test(verb)
/** «۱۲ نفر زیر دستم بودند», «خرید با من بود», «فروش ۳۵ درصد رشد داشت», «اپی ساختم که ده هزار نصب دارد» */
const inCharge =
  /(?:^| )(?:(?:زیر (?:دست|نظر)م|(?:با|به عهده|بر عهده|به‌عهده) من) (?:بود|بودند|است|هستند|هست|(?:کار|فعالیت) می‌کنند|کار می‌کردند)|(?:رشد|افزایش|کاهش) (?:داشت|کرد|داشته است)|که [^،]*(?:نصب|کاربر|بازدید|مشتری|فالوور|دنبال‌کننده|خواننده) (?:دارد|داشت)|که [^،]*(?:تقدیر|منتشر|چاپ|برنده|قهرمان|برگزیده) شد)(?= |[،,]|$)/gu

/** «رفتم کلینیک مهر» */
const goingTo = new RegExp(`(?:^| )رفتم (?:به |در )?(?=(?:${workplaces})(?![\\p{L}‌]))`, 'u')

/** «۱۲ سال سابقه کار» */
export const years = new RegExp(`^(?:با )?${duration} (?:سابقه|تجربه)(?: کار)?(?: (?!بیمه)[^،]+)?$`, 'u')

/** «ده سال است که …» says only how long. */
const verbsIn = ({ list }: Words): string[] =>
  list
    // «رستوران نگین»
    .filter(
      ({ text }, at) =>
        isVerb(text) &&
        !givenNames.has(text) &&
        !(text === 'است' && /^(?:سال|ماه|نیم)$/.test(list[at - 1]?.text ?? '')),
    )
    .map(({ text }) => text)

/** Too little to stand alone: «انجام می‌دهم». */
const isFragment = (text: string) =>
  !text.includes(' ') ||
  // Said to somebody who sits opposite.
  /^(?:فقط|راستش|خلاصه|یعنی|البته|حالا) |(?:^| )(?:سر هم|سر و کله|قاطی|کف دست|یه جورایی|هی|الکی|کلی) |(?:^| )(?:تا پارسال|پارسال|امسال)$/.test(
    text,
  ) ||
  // «فولاد خوزستان», «کارشناس جذب»: nobody knows when or whether one worked there.
  (!/[\d۰-۹a-z،]|(?:^| )(?:سال|ماه)(?: |$)/i.test(text) &&
    !readWords(text).hasVerb() &&
    (isWorkplace(text) || roleIn(text) === text)) ||
  // «۵ سال است که فریلنسری»
  /سال است که \S+$/.test(text) ||
  // «کارم ثبت شرکت و برنده»
  (/^(?:کارم|کار من|شغلم|شغل من) /.test(text) && !readWords(text).hasVerb()) ||
  // «خیاطی هم در حد خودم»
  / در حد (?:خودم|خودمان|نیاز|کارم)|^بد نیست|دست و پا شکسته/.test(text) ||
  // "Studio work"
  /^[A-Z]\w+ \w+$/.test(text) ||
  // Parts of a form
  /^(?:عنوان|سمت|شرکت|نام|دانشگاه|رشته|مقطع|مدرک|کارگاه|مغازه|مطب|دفتر|فروشگاه)[^:]{0,15}:/.test(text) ||
  endsAsSpoken(text) ||
  isVerb(text.split(' ')[0]!) ||
  // «قبل از آن منشی», «فروشنده بعد شدم …»
  /^(?:قبل از آن|بعد|سپس|اکنون|حالا) (?!\S+ شدم$)(?:\S+ ?){1,3}$|^\S+ (?:بعد|سپس) |^(?:دانشگاه|دانشکده) /.test(text) ||
  // Why something was so, and what came of it, is told to friends.
  /^(?:هر دو را|همه را|دیگر|پس(?! از)|برای همین|به همین خاطر) |(?:^| )(?:چون|زیرا|به خاطر|به دلیل|به علت) /.test(
    text,
  ) ||
  // «در بازار می‌فروشم»: what?
  /^در (?:\S+ )?بازار\S* می‌فروشم$/.test(text) ||
  // «از دانشگاه تبریز»
  (/^(?:از|به|برای) [^،,\d۰-۹]+$/.test(text) && !readWords(text).hasVerb()) ||
  /^(?:قبل|بعد|پس|پیش) (?:از )?\S+$|^کلاس \S+$|^(?:زیاد|خیلی|همیشه|بیشتر) (?:\S+ ?){1,2}$|^\S+ (?:هم|[\d۰-۹]+)$|^\S+ش \S+$|^(?:انجام|کار|حرف|صحبت|شروع|قبول|پیدا|یاد|فکر|تمام|رها|ول|ترک|صبر) \S+$/.test(
    text,
  )

/** Speaks of its writer, and of nothing that is nobody's business. */
function isForOthers(text: string): boolean {
  const words = readWords(text)
  return (
    (isQuality(text) || !isFragment(text)) &&
    spokenWordsIn(text).length === 0 &&
    !text.split(/[،,] /).some(nameIn) &&
    // Still as people say it: «گواهینامه رو گرفتم»
    !text.includes(' رو ') &&
    !isDenied(words) &&
    (!isPrivate(words) || /^بازنشسته/.test(text) || (isQuality(text) && text.includes(' بازنشسته '))) &&
    !isUnclear(text) &&
    (isQuality(text) || verbsIn(readWords(text.replace(inCharge, '').replace(goingTo, ''))).every(isOwn))
  )
}

/** A whole sentence about work: it may stand in a resume as it is. */
export function isOfWork(text: string, namesWork: boolean): boolean {
  if (!isForOthers(text)) return false
  if (isQuality(text) || text.replace(inCharge, '') !== text) return true
  const words = readWords(text)
  const verbs = verbsIn(words)
  // «از بیمارستان خسته شدم» only names where.
  const becomes = verbs.length === 1 && /^(?:شدم|دیدم|گرفتم)$/.test(verbs[0]!)
  // «آزمونگر نرم‌افزارم»
  const [first = ''] = text.split(' ')
  if (verbs.length === 0 && mayHideVerb(text) && (isCraftsman(first) || text.startsWith(roleIn(text) ?? '-')))
    return false
  // «مسجد محل و مدرسه شهید مطهری»: what of them? «کارگاه برگزار می‌کنم شرکت‌ها»: for them or in them?
  if (verbs.length === 0 && !/^I [a-z]/.test(text) && !isTimed.test(text) && !beginsWithDeed.test(text)) return false
  if (hasBareEnd(text, verbs.at(-1))) return false
  if (
    years.test(text) ||
    verbs.some((verb) => /^بلد(?:م|یم)$/.test(verb)) ||
    findSkills(text).length > 0 ||
    namesCraft(text) ||
    (namesWorkplace(text) && !becomes)
  )
    return true
  if (verbs.length === 0) return words.has('سابقه', 'تجربه') || (namesWork && hasWorkWord(words))
  return hasWorkWord(words) || (namesWork && verbs.some((verb) => doing.test(verb)))
}

/** «ترم ۹ دانشگاه آزاد» tells no time. */
const isTimed = /(?:^| )(?:سال|ماه)(?= |[،,]|$)|[\d۰-۹]{2} ?(?:تا|الی|-|–) |[\d۰-۹]{4}|(?:^| )از [\d۰-۹]{2}(?= |$)/
export const beginsWithDeed =
  /^(?:آموزش|تدریس|تعمیر|تعمیرات|طراحی|تولید|نصب|ترجمه|پرورش|دوخت|نظافت|عکاسی|خدمات) (?!و پرورش|دیده)/

function hasBareEnd(text: string, verb: string | undefined): boolean {
  const end = verb ? text.slice(text.lastIndexOf(verb) + verb.length) : ''
  return /^ (?!(?:در|با|از|به|برای|و|که|تا|هم|پیش|نزد) )\p{Script=Arabic}/u.test(end) && !isTimed.test(end)
}

/** «سرآشپز», «گل‌فروشی» */
const namesCraft = (text: string): boolean =>
  beginsWithDeed.test(text) ||
  roleIn(text) !== undefined ||
  text
    .split(/[\s،]+/)
    .some((word, at, all) => isCraftsman(word) || isBusiness(word) || isBusiness(`${all[at - 1] ?? ''}${word}`))

const workplace = new RegExp(`(?:^|[ ،])(?:${workplaces})(?![\\p{L}‌])`, 'u')
const namesWorkplace = (text: string): boolean => workplace.test(text)

export const namesTrade = (text: string): boolean => namesCraft(text) || namesWorkplace(text)

const ofItself = /(?:^| )(?:در|بعد|اکنون|حالا|قبلا|قبلاً|سابقه|تجربه|تخصص\S*)(?: |$)/
const past = /(?:کرد|ساخت|زد|داد|نوشت|دوخت|پخت|فروخت|کشید|بست|چید|راند|بافت|کاشت|تراشید|رساند)/

/** Tells what was done in a job, not of another one. */
export function belongsTo({ is_current }: Fact, sentence: string): boolean {
  const verbs = verbsIn(readWords(sentence))
  const isDeed = resumeLine(sentence) !== sentence
  return (
    verbs.length > 0 &&
    !ofItself.test(sentence) &&
    // «برای مزون نازگل دوختم» tells of another one.
    !namesWorkplace(sentence) &&
    (isDeed || verbs.every((verb) => doing.test(verb) && (is_current || past.test(verb))))
  )
}
