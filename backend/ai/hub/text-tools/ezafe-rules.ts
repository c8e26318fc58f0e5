import { isAdjective, isLookalike, isNoun } from '../words/dictionary.ts'
import { everydayRank, isCommon, withoutEnding } from '../words/everyday-words.ts'
import { givenNames } from '../words/given-names.ts'
import { isParticiple } from '../words/predicates.ts'
import { readWords } from '../words/read-words.ts'
import { isPastStem, isVerb } from '../words/verbs.ts'
import { wordSet } from '../words/word-table.ts'
import type { Correction } from './spelling-rules.ts'
import { spokenWords } from './spoken-words.ts'

const owners = 'جان|جون|من|منو|ما|شما|شمارو|خودم|خودت|خودش|خودمون|خودتون|ایشان|ایشون'
const family =
  'پدربزرگ|مادربزرگ|پدر|مادر|برادر|خواهر|بابا|مامان|پسر|دختر|دوست|همسر|شوهر|زن|همکار|همسایه|عمو|عمه|خاله|دایی|بچه|رئیس|مدیر'

/** «پسره رفت» is about that boy. */
const persons = /^(?:پسر|دختر|مرد|زن|آقا|خانم|مادر|پدر|راننده|یارو|وقت|نصف)$/
const adverbs = wordSet(
  'دیروز امروز فردا الان دیشب امشب هنوز همیشه دوباره خیلی زود دیر بعد قبل فقط شاید حتماً لطفاً بعداً اصلاً واقعاً باید چرا چون ولی اما اگه اگر که تا هم دیگه دیگر چقدر چطور کجا چند همه اینجا اونجا آنجا بیا پیش برای از به با در',
)
const isOwner = (word: string) =>
  /^(?:دیروز|امروز|دیشب|پارسال|امسال)(?:مون|تون|شون)$/.test(word) ||
  (!adverbs.has(word) &&
    (!isVerb(word) || isNoun(word)) &&
    (isNoun(word) ||
      isNoun(withoutEnding(word.replace(/(?<=[مشتن])و$/, ''))[0]) ||
      (everydayRank(word) ?? 0) > 300 ||
      isAdjective(word) ||
      // «آدرسه جدیدمون»
      isAdjective(word.replace(/[متش][او]ن$/, '')) ||
      /ی$/.test(word) ||
      word === 'این'))

/** «گم شده» too */
const saysSomething = (clause: string) =>
  /(?<!\p{L})(?:چقدره|چنده)(?!\p{L})/u.test(clause) ||
  readWords(clause).hasVerb() ||
  isParticiple(clause.trim().split(' ').at(-1)!)

/** Things that people have, though with «ه» they are words of their own or «است». */
const heads =
  /^(?:روش|مهلت|فواید|شرایط|میزان|تعداد|نوع|علائم|بانک|شرکت|هتل|خیاب[او]ن|پاساژ|طرز|جواب|آدرس|شماره|لیست|علت|دلیل|نتیجه|وضع|زمان|تولد|شاگرد|کلاس|سر|مال|نوبت|آخر|اول|آزمون|سود|شغل|آغاز|قرض|پیاز|جریان|ورودی|آتش|مغز|لبخند|شخص|پلیس|شام|طرف|تاریخ|ساعت|کارت|فشار|کار|موقع)$/
/** «عاشقه سفر هستم», but «مامان نگرانه زنگ بزن» */
const states = /^(?:اهل|طرفدار|نزدیک|عاشق|مراقب|مواظب|مسئول|بیمار|همراه|مخالف|موافق|نگران|مشتاق|متوجه|مزاحم|منتظر)$/
const being = /(?<!\p{L})(?:هست|بود|باش|نیست|شد|شو|نباش|می‌?ش)\p{L}*/u

/** «گوشیه منو», «کیفه پول» */
const isRare = (word: string) =>
  everydayRank(word) === undefined && !isCommon(word) && !isNoun(word) && !isLookalike(word)
const withoutKasreh = (word: string, thing: string) =>
  heads.test(thing) ||
  states.test(thing) ||
  ((everydayRank(thing) !== undefined || isCommon(thing)) &&
    !isAdjective(thing) &&
    !/تر$|^توم[او]?ن$/.test(thing) &&
    !isPastStem(thing) &&
    isRare(word) &&
    !isVerb(word) &&
    !isParticiple(word) &&
    !givenNames.has(word) &&
    !spokenWords.has(word) &&
    !word.endsWith('ونه'))
    ? thing
    : word

const isPlace = (word: string) => /(?:ستان|گاه|خانه|خونه|سر|کار)$/.test(word)

/** «به فکره آینده»: behind these «ه» can't be «است». */
const prepositions = wordSet('از به با برای واسه بدون بابت')
const counts = /^(?:[\d۰-۹]+|یک|یه|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|چند|چندین|بیست|سی|صد|هزار|میلیون)$/
const units = /^(?:سال|ماه|هفته|روز|شب|ساعت|دقیقه|بار|نفر|متر|سانت|کیلو\S*|لیتر|گرم|درصد|تومن|تومان|واحد|طبقه|تخت|قسط)$/
/** None of these is what something is said of. */
const noSubjects = wordSet(
  'من ما شما و ولی اما الان قبلا قبلاً بعدا بعداً قبلش بعدش اول لطفا لطفاً سلام فقط هنوز چرا دیروز امروز فردا دیشب امشب پارسال امسال یه یک دو سه چهار پنج شش چند سال ماه هفته روز تو توی در از به با برای واسه رو روی سر تا هم هزینه قیمت شماره آدرس اسم رنگ شهریه معلم مدیر کارشناس کارمند مسئول قبل بعد اون آن اونجا همون خودم خودمون همیشه همش همه‌ش فعلاً سابقه',
)
/** «من تو بازاره آهن …»: nobody is there yet who could be in the market; «داروها تو یخچاله یادت نره». */
function hasSubject(clause: string): boolean {
  const words = clause.trim().split(' ').filter(Boolean)
  return words
    .slice(words.findLastIndex((word) => isVerb(word)) + 1)
    .some((word) => !noSubjects.has(word) && !/[\d۰-۹]/.test(word))
}
const times = /^(?:دیروز|امروز|فردا|دیشب|امشب|همه|بعد|قبل|دیگه|دیگر|اول|آخر|این|آن|اون)$/
/** «کیفه پولم گم شد», but «وقت ناهاره.» */
function withoutEzafe(word: string, thing: string, next: string, after: string, clause: string): string {
  const before = clause.trim().split(' ').at(-1)!
  // «مرد شریفیه»
  if (isNoun(before) && thing.endsWith('ی') && isAdjective(thing.slice(0, -1))) return word
  // «دو ساعته تموم شد», «چند روزیه قفل شده»
  if (counts.test(before) && (units.test(thing.replace(/ی$/, '')) || /[\d۰-۹]/.test(before))) return word
  // «عیده خرج داریم»
  if (!before && /^(?:عید|شب|صبح|ظهر|جمعه|شنبه|تعطیل|یلدا|رمضان|محرم|نوروز)$/.test(thing)) return word
  // «یکی از سنندجه یکی از بوشهر»
  if (/^(?:یکی|یه|یک|ولی|اما|و|چون|اون|این)$/.test(next)) return word
  if (thing === 'کار' && /^(?:همه|هیچ|نیمه|نصفه|چه|چند|دو|یک)$/.test(before)) return word
  // «آپارتمان دو خوابه»
  if (thing === 'خواب' && /^(?:تک|یک|دو|سه|چهار)$/.test(before)) return word
  if (/^(?:عاشق|طرفدار|اهل|مسئول)$/.test(thing) && !isVerb(next) && !adverbs.has(next)) return thing
  if (persons.test(thing) || (states.test(thing) && before !== 'من' && !being.test(after))) return word
  const isInside = prepositions.has(before) && (isOwner(next) || times.test(next))
  const isOwned =
    isOwner(next) &&
    (heads.test(thing) || states.test(thing) || (!hasSubject(clause) && saysSomething(`${next}${after}`)))
  return isInside || isOwned ? withoutKasreh(word, thing) : word
}

/** Many write the sound between a thing and what it belongs to with «ه»: «کتابه من». */
export const ezafeRules: Correction[] = [
  // «اعضا محترم»
  {
    pattern: /(?<![\p{L}\p{M}‌])\p{L}{3,}ا(?= (?:محترم|گرامی|عزیز)(?!\p{L}))/gu,
    correct: (word) => (everydayRank(word) !== undefined && !/^(?:آقا|بابا|شما|.*جا)$/.test(word) ? `${word}ی` : word),
  },
  // «فیلمه خیلی قشنگی», «روشه خوبی»
  {
    pattern: /(?<![\p{L}\p{M}‌])(\p{L}{3,})ه(?= (?:(?:خیلی|بسیار|نسبتاً|واقعاً) )?(\p{L}{3,})ی(?!\p{L}))/gu,
    correct: (word, thing, quality) =>
      isAdjective(quality!) && isNoun(thing!) && !isAdjective(thing!) && isRare(word) && !isVerb(word) ? thing! : word,
  },
  // «عاشقه نقاشیه», «مهندسه برقه»: the second one says "is".
  {
    pattern: /(?<![\p{L}\p{M}‌])(\p{L}{3,})ه(?= (\p{L}{3,})ه(?:\s*[.،!؟\n]|$| (?:و|ولی|اما|که|چون)(?!\p{L})))/gu,
    correct: (word, thing, next) =>
      isRare(word) &&
      !isVerb(word) &&
      isRare(`${next}ه`) &&
      isNoun(next!) &&
      !isAdjective(next!) &&
      !isPlace(next!) &&
      (isNoun(thing!) || states.test(thing!))
        ? thing!
        : word,
  },
  // «عزیزه دلم», «بهترین خواهره دنیا», «قدره سلامتی»
  {
    pattern: /(?<![\p{L}\p{M}‌])(\p{L}{2,})ه(?= (?:دلم|دلمی|قلبم|زندگیم|دنیا(?:یی|م)?|جهان|عالم|روزگار)(?!\p{L}))/gu,
    correct: (word, thing) => (isRare(word) && (isNoun(thing!) || isAdjective(thing!)) ? thing! : word),
  },
  { pattern: /(?<!\p{L})قدره(?= (?!که|و|را|رو)\p{L})/gu, correct: () => 'قدر' },
  { pattern: /(?<=ثبت‌نام)ه(?= (?!ن?می|که )\p{L}{3})/gu, correct: () => '' },
  // «کشوی دومه کابینت», but «خیلی پایینه بعد یه هفته»
  {
    pattern: /(?<=(?<!\p{L})(\p{L}{2,})ی )(اول|دوم|سوم|چهارم|پنجم|بالا|پایین|آخر)ه(?= \p{L})/gu,
    correct: (word, thing, place) => (isNoun(thing!) ? place! : word),
  },
  // «ساله دوم دبیرستان»
  {
    pattern:
      /(?<![\p{L}\p{M}‌]|(?:[\d۰-۹]|یک|یه|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|چند) )(سال|کلاس|ترم|ماه|روز|شب)ه(?= (?:اول|دوم|سوم|چهارم|پنجم|ششم|هفتم|هشتم|نهم|دهم|یازدهم|دوازدهم|آخر)(?!\p{L}))/gu,
    correct: (word, thing) => (isNoun(thing!) ? thing! : word),
  },
  // «وسایل شخصیه خود را»
  {
    pattern: /(?<![\p{L}\p{M}‌])(\p{L}{3,})ه(?= خود را(?!\p{L}))/gu,
    correct: (word, thing) => (isRare(word) && (isNoun(thing!) || isAdjective(thing!)) ? thing! : word),
  },
  {
    pattern: new RegExp(
      `(?<!(?:تک|یک|دو|سه|چهار|که (?:تو|توی|رو|روی|در)) )(?<![\\p{L}\\p{M}‌])(\\p{L}{2,})ه(?= (?:(?:${owners})(?![\\p{L}‌])|(?:${family})(?:م|ت|ش|مون|تون|شون|مان|تان|شان)ه?(?![\\p{L}‌])))`,
      'gu',
    ),
    correct: withoutKasreh,
  },
  {
    pattern:
      /(?<=([^.،؛:!؟\n]*))(?<!(?<!\p{L})(?:این|اون|آن|همین|همون) )(?<![\p{L}\p{M}‌])(\p{L}{2,})ه(?= ([\p{L}‌]+)([^.،؛:!؟\n]*))/gu,
    correct: (word, clause, thing, next, after) => withoutEzafe(word, thing!, next!, after!, clause!),
  },
]
