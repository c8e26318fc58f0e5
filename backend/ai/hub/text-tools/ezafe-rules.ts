import { isAdjective, isNoun } from '../words/dictionary.ts'
import { everydayRank, isCommon, withoutEnding } from '../words/everyday-words.ts'
import { givenNames } from '../words/given-names.ts'
import { isParticiple } from '../words/predicates.ts'
import { readWords } from '../words/read-words.ts'
import { isPastStem, isVerb } from '../words/verbs.ts'
import { wordSet } from '../words/word-table.ts'
import type { Correction } from './spelling-rules.ts'
import { spokenWords } from './spoken-words.ts'

const owners = 'من|منو|ما|شما|شمارو|تو|خودم|خودت|خودش|خودمون|خودتون|ایشان|ایشون'
const family = 'پدر|مادر|برادر|خواهر|بابا|مامان|پسر|دختر|دوست|همسر|شوهر|زن|همکار|همسایه|عمو|عمه|خاله|دایی|بچه|رئیس|مدیر'

/** «پسره رفت» is about that boy. */
const persons = /^(?:پسر|دختر|مرد|زن|آقا|خانم|مادر|پدر|راننده|یارو|وقت|نصف)$/
const adverbs = wordSet(
  'دیروز امروز فردا الان دیشب امشب هنوز همیشه دوباره خیلی زود دیر بعد قبل فقط شاید حتماً لطفاً بعداً اصلاً واقعاً باید چرا چون ولی اما اگه اگر که تا هم دیگه دیگر چقدر چطور کجا چند همه اینجا اونجا آنجا بیا پیش برای از به با در',
)
const isOwner = (word: string) =>
  !adverbs.has(word) &&
  (!isVerb(word) || isNoun(word)) &&
  (isNoun(word) ||
    isNoun(withoutEnding(word)[0]) ||
    (everydayRank(word) ?? 0) > 300 ||
    isAdjective(word) ||
    // «آدرسه جدیدمون»
    isAdjective(word.replace(/[متش][او]ن$/, '')) ||
    /ی$/.test(word) ||
    word === 'این')

/** «گم شده» too */
const saysSomething = (clause: string) =>
  /(?<!\p{L})(?:چقدره|چنده)(?!\p{L})/u.test(clause) ||
  readWords(clause).hasVerb() ||
  isParticiple(clause.trim().split(' ').at(-1)!)

/** Things that people have, though with «ه» they are words of their own or «است». */
const heads =
  /^(?:دنبال|وضع|زمان|تولد|شاگرد|کلاس|سر|مال|نوبت|آخر|اول|آزمون|سود|شغل|آغاز|قرض|پیاز|جریان|ورودی|آتش|مغز|لبخند|شخص|پلیس|شام|طرف|تاریخ|ساعت|کارت|فشار|کار|موقع)$/
/** «عاشقه سفر هستم», but «مامان نگرانه زنگ بزن» */
const states = /^(?:اهل|طرفدار|نزدیک|عاشق|مراقب|مواظب|مسئول|بیمار|همراه|مخالف|موافق|نگران|مشتاق|متوجه|مزاحم|منتظر)$/
const being = /(?<!\p{L})(?:هست|بود|باش|نیست|شد|شو|نباش|می‌?ش)\p{L}*/u

/** «گوشیه منو», «کیفه پول» */
const isRare = (word: string) => everydayRank(word) === undefined && !isCommon(word) && !isNoun(word)
const withoutKasreh = (word: string, thing: string) =>
  heads.test(thing) ||
  states.test(thing) ||
  (everydayRank(thing) !== undefined &&
    !isAdjective(thing) &&
    !isPastStem(thing) &&
    isRare(word) &&
    !isVerb(word) &&
    !isParticiple(word) &&
    !givenNames.has(word) &&
    !spokenWords.has(word) &&
    !word.endsWith('ونه'))
    ? thing
    : word

/** «به فکره آینده»: behind these «ه» can't be «است». */
const prepositions = wordSet('از به با برای واسه تو توی روی بدون بابت')
const times = /^(?:دیروز|امروز|فردا|دیشب|امشب|همه|بعد|قبل|دیگه|دیگر|اول|آخر|این|آن|اون)$/
/** «کیفه پولم گم شد», but «وقت ناهاره.» */
function withoutEzafe(word: string, thing: string, next: string, after: string, before: string): string {
  if (thing === 'کار' && /^(?:همه|هیچ|نیمه|نصفه|چه|چند|دو|یک)$/.test(before)) return word
  // «آپارتمان دو خوابه»
  if (thing === 'خواب' && /^(?:تک|یک|دو|سه|چهار)$/.test(before)) return word
  if (persons.test(thing) || (states.test(thing) && before !== 'من' && !being.test(after))) return word
  const isInside = prepositions.has(before) && (isOwner(next) || times.test(next))
  const isOwned = isOwner(next) && (heads.test(thing) || saysSomething(`${next}${after}`))
  return isInside || isOwned ? withoutKasreh(word, thing) : word
}

/** Many write the sound between a thing and what it belongs to with «ه»: «کتابه من». */
export const ezafeRules: Correction[] = [
  // «فیلمه خیلی قشنگی»
  {
    pattern: /(?<![\p{L}\p{M}‌])(\p{L}{3,})ه(?= (?:خیلی|بسیار|نسبتاً|واقعاً) (\p{L}{2,})ی(?!\p{L}))/gu,
    correct: (word, thing, quality) => (isAdjective(quality!) && isNoun(thing!) && isRare(word) ? thing! : word),
  },
  // «وسایل شخصیه خود را»
  {
    pattern: /(?<![\p{L}\p{M}‌])(\p{L}{3,})ه(?= خود را(?!\p{L}))/gu,
    correct: (word, thing) => (isRare(word) && (isNoun(thing!) || isAdjective(thing!)) ? thing! : word),
  },
  {
    pattern: new RegExp(
      `(?<!(?:تک|یک|دو|سه|چهار) )(?<![\\p{L}\\p{M}‌])(\\p{L}{2,})ه(?= (?:(?:${owners})(?![\\p{L}‌])|(?:${family})(?:م|ت|ش|مون|تون|شون|مان|تان|شان)(?![\\p{L}‌])))`,
      'gu',
    ),
    correct: withoutKasreh,
  },
  {
    pattern:
      /(?<=([\p{L}‌]*) ?)(?<!(?<!\p{L})(?:این|اون|آن|همین|همون) )(?<![\p{L}\p{M}‌])(\p{L}{2,})ه(?= ([\p{L}‌]+)([^.،؛:!؟\n]*))/gu,
    correct: (word, before, thing, next, after) => withoutEzafe(word, thing!, next!, after!, before!),
  },
]
