import { everydayRank } from '../words/everyday-words.ts'
import { isVerb, joined } from '../words/verbs.ts'
import { wordSet } from '../words/word-table.ts'
import { doubtfulVerbs } from './doubtful-verbs.ts'
import { howLong } from './how-long.ts'
import { mayLackH } from './lost-h.ts'
import { reworded, type Wording } from './reworded.ts'
import { asItStands, smallWords } from './small-words.ts'
import { hasMeantForm, inMeantForms, unsureWordsIn } from './spoken-choices.ts'
import { isQuality, isSpokenWord, writtenWord } from './spoken-endings.ts'
import { clauseEnd, hasSpokenIs, spokenIs } from './spoken-is.ts'
import { spokenPronouns } from './spoken-pronouns.ts'
import { writtenVerb } from './spoken-verbs.ts'
import { adjectives, doubtful, spokenWords, units } from './spoken-words.ts'
import { toldByNeighbours } from './told-by-neighbours.ts'

/** «بردی», «هستی» */
export const speaksToYou = (text: string) =>
  text
    .split(/[^\p{L}‌]+/u)
    .some((word) => word === 'منی' || (/[^ا]ی$/.test(word) && !/^(?:بستری|برگشتی)$/.test(word) && isVerb(word)))

const places =
  '(?:بلی[تط]|خ[او]نه|کیف|ماشین|مدرسه|شرکت|اداره|سایت|فاکتور|قرارداد|سند|گوشی|اتاق|حیاط|کوچه|پارکینگ|راه‌پله|آسانسور|مترو|بیمارستان|بانک|یخچال|کلاس|جلسه|گروه|شهر|بازار|مغازه|باشگاه|سالن|مسجد|پارک|فروشگاه|کارخانه|کارخ[او]نه|دفتر|روستا|استخر|انبار|جعبه|بسته|پاکت|کشو|کمد|پرونده|فرم|فیش|قبض|لیست|آگهی|ایمیل|دستگاه|سرما|گرما|آب|خیابون|خیابان|بارون|باران|برگه|کانال|مسابقه|مراسم|اسباب‌کشی|زلزله|حم[او]م|آشپزخ[او]نه|تراس|بالکن|انباری)'

/** «صفحه‌ش» */
const ofSomebody: Wording[] = [
  [/(?<=\p{L}ه‌)(?=[متش](?!\p{L}))/gu, 'ا'],
  [/(?<=\p{L}[^هاوی‌])‌(?=[متش](?!\p{L}))/gu, ''],
]

const everyWord = new RegExp(`[\\p{L}\\p{M}‌${asItStands}]+`, 'gu')

/** Behind these stands no verb: «به میری بگو»; nor, behind others, anything with «را»: «شرکت پیکو». */
const leading = /(?<!\p{L})(?:به|از|با|برای|بدون|دربارهٔ?) $/u
const naming = /(?<!\p{L})(?:شرکت|کلاس|مارک|برند|مجتمع|هتل|نرم‌افزار|برنامه) $/u

/** Ticks, Bern, putty and others: alone they don't tell that somebody speaks. */
const wordsToo = wordSet('کنه برن بدین برین کیو بتونه میشی بشین یارو بره بده بدن تویی')

/** The written form of a word, where it may be what it looks like. */
function writtenHere(word: string, at: number, text: string, isSure: boolean): string {
  // «خونهٔ»
  if (/هٔ$/.test(word)) return `${writtenHere(word.slice(0, -1), at, text, isSure)}ٔ`.replace(/(?<!ه)ٔ$/, '')
  const written = writtenWord(word, isSure)
  if (written === word) return word
  const before = text.slice(Math.max(0, at - 12), at)
  if (
    wordsToo.has(word) &&
    !/^بد/.test(word) &&
    (!/[\p{L}\p{N}] $/u.test(before) || /(?:^| )(?:و|که|یا) $/.test(before))
  )
    return word
  const isObject = written.endsWith(' را') && !spokenWords.has(word)
  const areThings = written.endsWith(' هستند') && !isQuality(word.slice(0, -1))
  if (leading.test(before) && ((isObject && !/‌[متش]و$/.test(word)) || areThings || isVerb(written))) return word
  if (naming.test(before) && ((isObject && !/[مش]و$/.test(word)) || areThings)) return word
  // «هلو، پیکو و …»: what is done to something stands behind it.
  const behind = text.slice(at + word.length)
  if (areThings && !new RegExp(`^${clauseEnd}`, 'u').test(behind)) return word
  return isObject && !/^ (?!و )/.test(behind) && !isVerb(/(\S+) $/.exec(before)?.[1] ?? '') ? word : written
}

const signs = [
  // «بچه‌ها رفتن مدرسه»
  /(?:^|[.!؟\n]\s*)(?:همه|\S+ها) (?:رفت|گفت|خواست|کرد|شد|بود|گرفت)ن /,
  /(?:^|[.،!؟\n]\s*| و )(?:همه|[\p{L}‌]+ها)(?: (?!برای|بدون|بعد|قبل|هنگام|موقع)[^\s.،!؟]+)* \p{L}+[دت]ن(?=[.،!؟\n]|$)/u,
  // «اسم همسرم تو بلیت اشتباه خورده»
  new RegExp(`(?<!\\p{L})تو همین \\p{L}|(?<!(?:\\p{L}ی|کنار|ٔ) )(?<!\\p{L})تو (?:این |اون )?${places}(?!\\p{L})`, 'u'),
  // «تو دیجی‌کالا انباردار بودم»
  /(?:^|[.،!؟\n]\s*)تو (?:[\p{L}‌]+ ){1,5}(?:بودم|کار (?:می|کرد)|درس (?:می|خ))/u,
  // «رفتم آزمایشگاه، گفتن باید ناشتا باشی»
  /(?<=\p{L}م،? )گفتن (?:(?:باید|نباید|فردا|امروز|نه|که)(?!\p{L})|[^.،!؟\n]*(?: نیست| ن?می‌\S+)(?=[.،!؟\n]|$))/u,
  // «کتاب رو بده», but «رو به دریا» and «از رو»
  /(?<!(?<!\p{L})(?:از|به|هر|پیش|زیر و|یک|دو|پیاده) )(?<=[\p{L}\p{N}»] )رو (?!به |در |را |و )[\p{L}\d۰-۹]/u,
  /(?<![\p{L}‌])(?:چی|بهش|بهم|ازش|باهاش|همش)(?![\p{L}‌])|\p{L}ه‌(?:[متشن]|ست)(?!\p{L})|\p{L}{2}ه ست(?=\s*(?:[.،؟!]|$)| و )|رو به (?:کسی|من|شما|ما|او) |\p{L} رو در (?!رو)|\p{L} بدین(?=[.،؟!]|$)/u,
  // «بسته رو به آدرس قبلی فرستادین», but «پنجرهٔ رو به حیاط»
  /\p{L} رو به [^.!؟\n]*(?:داد|فرست|برد|ببر|دعوت|معرفی|وصل|تبدیل|سپرد|اضافه|تحویل|برگرد|چسب|نشان|بدید|بدهید|می‌?د)/u,
  /(?<=(?:[\d۰-۹]|(?<!\p{L})(?:یک|یه|دو|سه|چهار|پنج|شش|هفت|هشت|ده|چند)) (?:سال|ماه|هفته|روز))ه (?:اینجا|منتظر|دنبال|دارم|داریم|که)(?!\p{L})/u,
  // «چند روزیه», «سه ماهه حقوق ندادن», «مال ماه»
  /(?:سال|ماه|روز|هفته)(?:یه (?!که)|ه (?:[\p{L}‌]+ ){1,3}ن\p{L}+[دت]ن)|(?:مال|نوبت) ماه(?=\s*(?:[.،؟!]|$))|(?:آخر|اول) (?:سال|ماه|ترم|هفته)ه(?=\s*(?:[.،؟!]|$))/u,
  // «درست کنه», but «نیش کنه»
  /(?<!(?<!\p{L})(?:که|و|از|با|به|گزش|نیش) )(?<=\p{L} )کنه(?=\s*(?:[.،؟!]|$)| (?:ولی|و|که|تا|چون) )/u,
  // «۸ نفر پیاده شدن»
  /نفر(?:شون)? (?:(?!برای )\S+ ){0,3}\p{L}+[تد]ن(?=[.،؟!]|$| و )/u,
  // «هوا سرده», «وقتم پره», «هزار تومنه»
  new RegExp(
    `(?<=\\p{L} )(?:${[...adjectives].join('|')})ه${clauseEnd}|(?<=\\p{L}{2}[مش] )(?:${[...doubtful].join('|')})ه${clauseEnd}|(?<=(?:[\\d۰-۹]|هزار|چند|سانتی|میلیون) )(?:${[...units].join('|')})ه(?![\\p{L}‌])`,
    'u',
  ),
]

/** «آشغالا بو گرفته» */
const isSpokenPlural = (word: string) =>
  (/[^ه]ای?$/.test(word) && everydayRank(word.replace(/ای?$/, '')) !== undefined && /ها/.test(writtenWord(word))) ||
  // «قطارو»
  (/....و$/.test(word) && everydayRank(word.slice(0, -1)) !== undefined && / را$/.test(writtenWord(word)))

export const soundsSpoken = (text: string) =>
  signs.some((sign) => sign.test(text)) ||
  (text.match(everyWord) ?? []).some((word) => !wordsToo.has(word) && (isSpokenWord(word) || isSpokenPlural(word))) ||
  hasSpokenIs(text) ||
  hasMeantForm(text) ||
  reworded(text, toldByNeighbours) !== text

/** «میکنم» */
const withJoint = (word: string) => {
  const written = writtenVerb(word) ?? word
  return joined(written) === joined(word) ? written : word
}

/** «بعدش دو روزه میدوزم», «یه هفته‌ای خبر میدم»: within that time. */
const within: Wording = [
  /(?<=(?:بعدش|تا|فقط|معمولاً|حداکثر|کلاً) (?:یه|یک|دو|سه|چهار|پنج|شش|ده|چند)) (?=(?:روز|هفته|ماه|ساعت)ه (?:[\p{L}‌]+ ){0,2}(?:می|آماده|حاضر))/gu,
  '‌',
]

/** What one or two words beside them tell of others. */
export const withSureForms = (text: string): string =>
  reworded(text, [within, howLong, ...toldByNeighbours, ...doubtfulVerbs, ...smallWords, ...spokenPronouns])

/**
 * Writes what is typed as one speaks: «فردا نمیتونم بیام» becomes «فردا نمی‌توانم بیایم». Only forms that are sure; a text
 * without any stays as it is.
 */
export function inWrittenPersian(typed: string, isSpoken?: boolean, isFormal = false): string {
  const isTold = soundsSpoken(typed)
  if (!(isSpoken ?? isTold)) return typed.replaceAll(asItStands, '').replace(everyWord, withJoint)
  const read = reworded(inMeantForms(withSureForms(typed), isFormal), [...spokenIs, ...ofSomebody])
  const written = read.replace(everyWord, (word, at: number) =>
    writtenHere(word, at, read, isTold || /ا$|.{4}و$/.test(word)),
  )
  return written.replaceAll(asItStands, '')
}

/** Spoken words that may be written in several ways, none of which is sure. */
export const unsureFormsIn = (typed: string): string[] =>
  soundsSpoken(typed)
    ? [...unsureWordsIn(withSureForms(typed)), ...(typed.match(everyWord) ?? []).filter(mayLackH)]
    : []
