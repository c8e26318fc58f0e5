import { isAdjective, isNoun } from '../words/dictionary.ts'
import { isPastStem, isVerb } from '../words/verbs.ts'
import { alsoSaid } from './also-things.ts'
import { doubtfulVerbs } from './doubtful-verbs.ts'
import { asWord, reworded, type Wording } from './reworded.ts'
import { asItStands, smallWords } from './small-words.ts'
import { isSpokenWord, writtenForm, writtenWord } from './spoken-endings.ts'
import { clauseEnd, isThingThatIs, spokenIs, stillIs } from './spoken-is.ts'
import { spokenPronouns } from './spoken-pronouns.ts'
import { theyDid } from './spoken-they.ts'
import { toldByNeighbours } from './told-by-neighbours.ts'

/** «بردی», «هستی» */
export const speaksToYou = (text: string) =>
  text
    .split(/[^\p{L}‌]+/u)
    .some((word) => word === 'منی' || (/[^ا]ی$/.test(word) && !/^(?:بستری|برگشتی)$/.test(word) && isVerb(word)))

/** «تو خوبی» */
const isYours = (word: string) => /ی$/.test(word) && isAdjective(word.slice(0, -1))

const places =
  '(?:بلی[تط]|خ[او]نه|کیف|ماشین|مدرسه|شرکت|اداره|سایت|فاکتور|قرارداد|سند|گوشی|اتاق|حیاط|کوچه|پارکینگ|راه‌پله|آسانسور|مترو|بیمارستان|بانک|یخچال|کلاس|جلسه|گروه|شهر|بازار|مغازه|باشگاه|سالن|مسجد|پارک|فروشگاه|کارخانه|کارخ[او]نه|دفتر|روستا|استخر|انبار|جعبه|بسته|پاکت|کشو|کمد|پرونده|فرم|فیش|قبض|لیست|آگهی|ایمیل|دستگاه|سرما|گرما|آب|خیابون|خیابان|بارون|باران|برگه|کانال|مسابقه|مراسم|اسباب‌کشی|زلزله|حم[او]م|آشپزخ[او]نه|تراس|بالکن|انباری)'
const isPlace = (word: string) => new RegExp(`^${places}$`, 'u').test(word)

/** Where people speak, «تو کلاس» is "in class", but «تو کتاب را بردی». */
const inThings: Wording = [
  new RegExp(
    `(?<=([^.!؟\\n]*))(?<!(?<!\\p{L})(?:تو در|من و|از|به|با|برای|واسه|مال|مثل|پیش|بدون|جز) )${asWord('تو')}(?! در تو)(?= ([\\p{L}‌]+)([^.!؟\\n]*))`,
    'gu',
  ),
  (word, before, next, after) => {
    // «تو کیفمه»
    const thing = (
      writtenForm(next!)?.replace(/ است$/, '') ??
      writtenForm(next!.replace(/(?<=[متش]|ون)ه$/, '')) ??
      ''
    ).replace(/(?<=..)(?:‌?ها(?:ی.*)?|‌ی|(?:‌|(?<=و)ی)?(?:مان|تان|شان)|(?<=ا)ی[متش]|(?<=[او])ی|[متش])$/, '')
    const isThing =
      (isNoun(next!) || isNoun(thing.replace(/.*‌/, '')) || /خانه$|‌/.test(thing) || writtenForm(next!) === undefined) &&
      !isVerb(next!) &&
      !isPastStem(next!) &&
      !isAdjective(next!) &&
      !isYours(next!) &&
      (isPlace(next!) || !speaksToYou(before! + after!))
    return isThing ||
      /^(?:این|اون|همین|همون|کل|یه|یک|هیچ|هر|چند|دو|اولین|مدت|فکر|سایت|واتساپ|تلگرام|اینستاگرام|دایرکت|روبیکا|ایتا|رنگ\S*|آگهی|خصوصی|جریان|مراسم|آموزشی|تولیدی|نون?وایی|نانوایی|قصابی|قنادی|خشکشویی\S*|مرغداری|گاوداری|کشو\S*)$/.test(
        next!,
      )
      ? 'در'
      : word
  },
]

/** «صفحه‌ش» */
const ofSomebody: Wording[] = [
  [/(?<=\p{L}ه‌)(?=[متش](?!\p{L}))/gu, 'ا'],
  [/(?<=\p{L}[^هاوی‌])‌(?=[متش](?!\p{L}))/gu, ''],
]

/** «با همین کفش بره زنگ ورزش», but «گوشت بره» */
const itGoes: Wording = [
  new RegExp(
    `(?<!(?<!\\p{L})(?:گوشت|کباب|ماهیچه|ران|سر|دنده|پوست|کله|یک|یه|این|اون|آن|چند|دو|سه|\\d+) )${asWord('بره')}(?! (?:ر[وا]|و بز|کوچولو|زنده|کبابی|نر|ماده)(?!\\p{L}))`,
    'gu',
  ),
  'برود',
]

/** «شنبه برای سمپاشی میان.», but «در این میان» */
const theyCome: Wording = [
  new RegExp(`(?<!(?<!\\p{L})(?:در|از|به|این|آن|اون|همین|هر|تو) )(?<=\\S )${asWord('میان')}${clauseEnd}`, 'gu'),
  'می‌آیند',
]

/** «اسمم را جایی نگین», but «انگشتر نگین» */
const dontSay: Wording = [
  new RegExp(
    `(?<!(?<!\\p{L})(?:انگشتر|سنگ|حلقه|گردنبند|اسم\\S*|خانم|دخترم|خواهرم|به|با|و|یک|یه|این) )(?<=\\S )${asWord('نگین')}(?! (?:و|را|رو|خانم|جان|دار|انگشتر)(?!\\p{L}))`,
    'gu',
  ),
  'نگویید',
]

/** «فصل ۴ حذفه.» */
const thingIs: Wording = [stillIs, (word, thing) => (isThingThatIs(word, thing!) ? `${thing} است` : word)]

const everyWord = new RegExp(`[\\p{L}\\p{M}‌${asItStands}]+`, 'gu')

/** «بچه‌ها رفتن مدرسه» */
const theyBegin = /(?:^|[.!؟\n]\s*)(?:همه|\S+ها) (?:رفت|گفت|خواست|کرد|شد|بود|گرفت)ن /

const theyEnd =
  /(?:^|[.،!؟\n]\s*| و )(?:همه|[\p{L}‌]+ها)(?: (?!برای|بدون|بعد|قبل|هنگام|موقع)[^\s.،!؟]+)* \p{L}+[دت]ن(?=[.،!؟\n]|$)/u
/** «اسم همسرم تو بلیت اشتباه خورده» */
const inPlaces = new RegExp(`(?<!\\p{L})تو همین \\p{L}|(?<!\\p{L})تو (?:این |اون )?${places}(?!\\p{L})`, 'u')

/** «رفتم آزمایشگاه، گفتن باید ناشتا باشی» */
const theySaid = /(?<=\p{L}م،? )گفتن (?:باید|نباید|فردا|امروز|نه|که)(?!\p{L})/u

const soundsSpoken = (text: string) =>
  [theyBegin, theyEnd, theySaid, inPlaces].some((pattern) => pattern.test(text)) ||
  (text.match(everyWord) ?? []).some(isSpokenWord)

/** Writes what is typed as one speaks: «فردا نمیتونم بیام» becomes «فردا نمی‌توانم بیایم». Only forms that are sure. */
export function inWrittenPersian(text: string, isSpoken?: boolean): string {
  const read = reworded(text, [
    ...toldByNeighbours,
    ...smallWords,
    ...spokenPronouns,
    ...doubtfulVerbs,
    ...alsoSaid,
    ...spokenIs,
    ...ofSomebody,
  ])
  const isSure = isSpoken ?? (read.replaceAll(asItStands, '') !== text || soundsSpoken(read))
  const written = reworded(read, isSure ? [inThings, theyDid, itGoes, theyCome, dontSay] : [])
    .replace(everyWord, (word) => writtenWord(word, isSure))
    .replaceAll(asItStands, '')
  return isSure ? reworded(written, [thingIs]) : written
}
