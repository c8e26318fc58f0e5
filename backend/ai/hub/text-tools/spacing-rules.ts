import { isAdjective, isNoun, isWritten } from '../words/dictionary.ts'
import { givenNames } from '../words/given-names.ts'
import { isVerb } from '../words/verbs.ts'
import type { Correction } from './spelling-rules.ts'
import { writtenWord } from './spoken-endings.ts'

/** «میبینمت» */
const objects = /(?<=[میدن])(?:ت|ش|مون|تون|شون|مان|تان|شان)$/

const isKnown = (word: string) => isWritten(word) || isVerb(word) || givenNames.has(word) || writtenWord(word) !== word

/** Spaces and half-spaces that are missing, or stand where none belongs. */
export const spacingRules: Correction[] = [
  // «هیچوقت», «اینقدر»
  {
    pattern: /(?<![\p{L}‌])(هیچ|این|آن|همین|همان)(وقت|کس|کدام|یک|قدر|طور|گونه)(?![\p{L}‌])/gu,
    correct: (_, before, word) => `${before}‌${word}`,
  },
  // «ومادرم», «پرکنید»
  {
    pattern:
      /(?<![\p{L}\p{M}‌])(و)(\p{L}{2,})(?![\p{L}\p{M}‌])|(?<![\p{L}\p{M}‌])(\p{L}{2,}?)((?:ن|ب)?(?:کن|کرد)(?:م|ی|د|یم|ید|ند|ه|ن|ین))(?![\p{L}\p{M}‌])/gu,
    correct(word, and = '', next = '', thing = '', verb = '') {
      if (isKnown(word)) return word
      return isWritten(next) || isNoun(thing) || isAdjective(thing) ? `${and}${thing} ${next}${verb}` : word
    },
  },
  // «ازعمل», «اینکار»
  {
    pattern:
      /(?<![\p{L}\p{M}‌])(از|در|با(?=سلام|تشکر|احترام|سپاس|درود|دقت)|این(?=کار|بار|صورت|ترتیب|مورد|شهر|هفته|ماه|مدت|موضوع|مسئله|شرکت|خانه)|هر(?=کار|روز|شب|چیز|کس))(\p{L}{3,})(?![\p{L}\p{M}‌])/gu,
    correct: (word, before, thing) => (isNoun(thing!) && !isKnown(word) ? `${before} ${thing}` : word),
  },
  {
    pattern: /(?<![\p{L}‌])(پدر|مادر|کتاب|دارو|آشپز|پی|پیش) (بزرگ|خانه|گیری|نهاد)(?=[متش]?(?!\p{L}))/gu,
    correct: (all, first, second) => (isNoun(first! + second!) ? first! + second! : all),
  },
  // می روم, but not "ماه می امسال"
  {
    pattern: /(?<!\p{L}|ماه |\d )(ن?می) (\p{L}{2,})/gu,
    correct: (_, prefix, verb) => `${prefix}‌${verb}`,
  },
  // میخواهم, برمیگردیم, میبینمت; «میگون» is a town, and «نمیرد» is about dying.
  {
    pattern: /(?<![\p{L}‌])(?!میگون|ن?میرن?د(?!\p{L}))((?:بر|در|باز)?)(ن?می)(\p{L}{2,})(?![\p{L}‌])/gu,
    correct(word, before, prefix, verb) {
      const isSure = [verb!, verb!.replace(objects, '')].some((form) => isVerb(prefix + form))
      // «میام» is usual as it stands.
      return isSure && !verb!.startsWith('ا') ? `${before}${prefix}‌${verb}` : word
    },
  },
  {
    pattern: /(\p{L}{2,})[ ‌]?هار([وا])(?!\p{L})/gu,
    correct: (_, word, ending) => `${word}‌ها ر${ending}`,
  },
  { pattern: /(?<!\p{L})و(به|از|در)(?!\p{L})/gu, correct: (_, word) => `و ${word}` },
  {
    pattern: /(?<![\p{L}‌])(از|به|در|با)(شما|شماست|ماست|این|ایشان)(?![\p{L}‌])/gu,
    correct: (_, word, one) => `${word} ${one}`,
  },
  {
    pattern:
      /(?<!\p{L})(?:دانش [آا]موز\p{L}*|(?:نرم|سخت) افزار\p{L}*|پیش (?:فاکتور|پرداخت)|راه آهن|ثبت نام(?! و نام)|(?:یک|دو|سه|چهار|پنج) شنبه|میان ترم|پنی سیلین|اسباب کشی\p{L}*|راه پله\p{L}*|سرعت گیر|(?:علاقه|بهره|دغدغه) مند\p{L}*)(?!\p{L})/gu,
    correct: (compound) => compound.replace(' ', '‌').replace('‌اموز', '‌آموز'),
  },
  // کتاب ها
  {
    pattern:
      /(\p{L}{2,}) (ها|های|هایی|ها[متش]|های(?:م|ت|ش|مان|تان|شان)|ها[تمش]ون|تر|ترین)(?![\p{L}\p{M}‌]| (?:داگ|چاکلت))/gu,
    correct: (all, word, ending) =>
      isVerb(word!) || (ending === 'هامون' && /^(?:دریاچه|تالاب|فیلم|دشت|آقای)$/.test(word!))
        ? all
        : /[ادذرزژو]$|^(?:بیش|کم|به)$/.test(word!)
          ? `${word}${ending}`
          : `${word}‌${ending}`,
  },
  // خانه ای, گفته ام
  {
    pattern: /(\p{L}{2,}ه|راضی|شاکی) (ای|ام|ات|اش|اند|اید|ایم|مان|تان|شان|م|ش|ت)(?![\p{L}\p{M}‌])/gu,
    correct: (_, word, ending) => `${word}‌${ending}`,
  },
  // بدهی ام, but "ام آر آی"
  { pattern: /(\p{L}{2,}ی) (ام|ات|اش|اند)(?![\p{L}\p{M}‌]| آر)/gu, correct: (_, word, ending) => `${word}‌${ending}` },
  // خونه مون
  {
    pattern: /(?<=\p{L}) (مون|تون|شون|م)(?![\p{L}\p{M}‌.])/gu,
    correct: (_, ending) => `‌${ending}`,
  },
  // درباره ی
  { pattern: /(\p{L}ه) ی(?![\p{L}\p{M}‌])/gu, correct: (_, word) => `${word}ٔ` },
  { pattern: / {2,}/g, correct: () => ' ' },
]
