import { isAdjective, isNoun, isWritten } from '../words/dictionary.ts'
import { everydayRank, isCommon } from '../words/everyday-words.ts'
import { givenNames } from '../words/given-names.ts'
import { isPastStem, isVerb } from '../words/verbs.ts'
import { chanceOfEzafe } from './heard-ezafe.ts'
import type { Correction } from './spelling-rules.ts'
import { spokenWords } from './spoken-words.ts'

/** «کیفه», but «خونه» and «بسته» are words of their own. */
const mayBeHeard = (word: string, thing: string) =>
  /^(?:حد|طرف|وقت)$/.test(thing) ||
  ((isNoun(thing) || isAdjective(thing)) &&
    (everydayRank(thing) !== undefined || isCommon(thing)) &&
    everydayRank(word) === undefined &&
    !isCommon(word) &&
    !isWritten(word) &&
    // «خیابون سعدیه»
    (!thing.endsWith('ی') || (everydayRank(thing) ?? Infinity) < 3000) &&
    !/تر$|^توم[او]?ن$/.test(thing) &&
    !isPastStem(thing) &&
    !isVerb(word) &&
    !givenNames.has(word) &&
    !spokenWords.has(word) &&
    !word.endsWith('ونه'))

const counts = '[\\d۰-۹]|یک|یه|دو|سه|چهار|پنج|شش|شیش|هفت|هشت|نه|ده|چند|بیست|سی'
const heard = new RegExp(
  `(?<=([^.،؛:!؟\\n]*))(?<!(?<!\\p{L})(?:این|اون|آن|همین|همون|${counts}) ?)(?<![\\p{L}\\p{M}‌])(\\p{L}{2,})ه(?= (?!(?:و|که|ولی|اما|چون|تا|یا|اگ[هر])(?!\\p{L}))([^.،؛:!؟\\n]+))`,
  'gu',
)

const chanceOf = (word: string, before: string, thing: string, behind: string) =>
  // «پسره رفت»
  mayBeHeard(word, thing) && !isVerb(behind.split(' ')[0]!) ? chanceOfEzafe(thing, before, behind) : 0

/** Whoever writes it once mostly does so throughout. */
const writesItOften = (text: string) =>
  [...text.matchAll(heard)].some(([word, before, thing, behind]) => chanceOf(word, before!, thing!, behind!) > 0.9)

/** «رمزه کارتم»: a sound, or "is"? */
export const heardInDoubt = (text: string): string[] =>
  [...text.matchAll(heard)].flatMap(([word, before, thing, behind]) => {
    const chance = chanceOf(word, before!, thing!, behind!)
    return chance > 0.35 && chance < 0.65 ? word : []
  })

/** Many write the sound between a thing and what it belongs to with «ه»: «کتابه من». */
export const ezafeRules: Correction[] = [
  // «اعضا محترم»
  {
    pattern: /(?<![\p{L}\p{M}‌])\p{L}{3,}ا(?= (?:محترم|گرامی|عزیز)(?!\p{L}))/gu,
    correct: (word) => (everydayRank(word) !== undefined && !/^(?:آقا|بابا|شما|.*جا)$/.test(word) ? `${word}ی` : word),
  },
  { pattern: /(?<=ثبت‌نام|لیسانس|دیپلم)ه(?= (?!ن?می|که |و |ولی |\p{L}+ند(?!\p{L}))\p{L}{3})/gu, correct: () => '' },
  // «مادره من», «ماله همه», «دره مدرسه», «تخمه مرغ», «قبله خواب»: with «ه» they are words of their own.
  {
    pattern:
      /(?<![\p{L}‌])(?:(مادر|پدر|برادر|خواهر|دختر|پسر|دوست|همسر)ه(?= (?:من|ما|شما|ایشون|خودم|دوستم)(?!\p{L}))|(مال|بابت)ه(?= (?!کش|بنا|دست)\p{L})|(در)ه(?= (?:مدرسه|خ[او]نه|پارکینگ|حیاط|اتاق|ماشین|یخچال|کمد|مغازه|ورودی|شرکت|کلاس)(?!\p{L}))|(تخم)ه(?= مرغ)|(طبق)ه(?= (?:مقررات|قانون|قوانین|قرارداد|برنامه|آمار|نظر|معمول|گفته|توافق|دستور))|(?<!(?:رو به|به|سمت|طرف|جهت) )(قبل|بعد)ه(?= (?!\p{L}+[مدن](?!\p{L}))\p{L}{3}))/gu,
    correct: (_, ...things) => things.find((thing) => typeof thing === 'string' && thing)!,
  },
  // «غذایه رستوران»
  {
    pattern: /(?<![\p{L}\p{M}‌])((\p{L}{2,}[او])ی)ه(?= (?!که|و|ولی)\p{L}{3})/gu,
    correct: (word, whose, thing) => (isNoun(thing!) && !isWritten(word) ? whose! : word),
  },
  // «ساله دوم», «کشوی دومه کابینت», but «دو ساله»
  {
    pattern: new RegExp(
      `(?<=(?<!(?:${counts}) )(?<![\\p{L}‌])(?:سال|کلاس|ترم|ماه|روز|شب))ه(?= (?:اول|دوم|سوم|چهارم|پنجم|ششم|هفتم|هشتم|نهم|دهم|یازدهم|دوازدهم|آخر)(?!\\p{L}))`,
      'gu',
    ),
    correct: () => '',
  },
  // «با مربیگریه خانم عطایی»: behind a preposition nothing "is".
  {
    pattern:
      /(?<=(?<!\p{L})(?:با|به|از|در|برای|توی|توسط) )(\p{L}{3,}ی)ه(?= (?:خانم|آقای?|دکتر|استاد|مهندس|جناب|سرکار|حاج|من|ما|شما|خودم|خودمون)(?!\p{L}))/gu,
    correct: (word, thing) =>
      isWritten(word) || spokenWords.has(word) || everydayRank(word) !== undefined ? word : thing!,
  },
  {
    pattern: heard,
    correct(word, before, thing, behind, text) {
      const chance = chanceOf(word, before!, thing!, behind!)
      return chance > 0.6 || (chance > 0.25 && writesItOften(text!)) ? thing! : word
    },
  },
]
