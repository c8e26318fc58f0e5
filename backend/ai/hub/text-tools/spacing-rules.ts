import { isAdjective, isNoun, isWritten } from '../words/dictionary.ts'
import { isUsual } from '../words/everyday-words.ts'
import { givenNames } from '../words/given-names.ts'
import { isParticiple } from '../words/predicates.ts'
import { isVerb } from '../words/verbs.ts'
import type { Correction } from './spelling-rules.ts'
import { writtenWord } from './spoken-endings.ts'
import { writtenVerb } from './spoken-verbs.ts'
import { spokenWords } from './spoken-words.ts'

/** «میبینمت» */
const objects = /(?<=[میدن])(?:ت|ش|مون|تون|شون|مان|تان|شان)$/

const isKnown = (word: string) => isWritten(word) || isVerb(word) || givenNames.has(word) || writtenWord(word) !== word

/** «می‌سنجد»: «سنجیدن» stands in the dictionary. */
const isOfInfinitive = (verb: string) => {
  const stem = verb.replace(/(?:ی[مد]|ند|[مدین])$/, '')
  return stem !== verb && stem.length > 2 && ['یدن', 'دن', 'تن'].some((ending) => isWritten(stem + ending))
}

/** Half-spaces that are missing, or stand where none belongs. */
export const spacingRules: Correction[] = [
  // «میرم سرکار», but «سرکار خانم»
  {
    pattern:
      /(?<![\p{L}‌])سرکار(م|ت|ش|تون|شون|مون)?(?= [\p{L}‌]|[.،!؟\n]|$)(?! (?:خانم|خانوم|عالی|علیه|سروان|ستوان|استوار|گروهبان|سرهنگ))/gu,
    correct: (_, owner = '') => `سر کار${owner}`,
  },
  // «بر می‌گرده», «برمی دارد», «در میاد», «بر گشتم»
  {
    pattern:
      /(?<!\p{L})(?:(بر) ?(ن?می)[ ‌]?(?=گرد|گشت|دار(?!و)|داشت|خیز|خاست|خور|آ[یمو]|انگیز|چین)|(در) ?(ن?می)[ ‌]?(?=آ[یمو])|(باز) ?(ن?می)[ ‌]?(?=گرد|گشت))/gu,
    correct: (_, ...parts) =>
      `${parts
        .filter((part) => typeof part === 'string')
        .slice(0, 2)
        .join('')}‌`,
  },
  {
    pattern:
      /(?<!\p{L}|از )بر (?=(?:ن?(?:گرد|گشت|داشت)(?:م|ی|یم|ید|ین|ند|ن|ه)?|دار(?:م|ی|ه|یم|ید|ین|ن|ند))(?!\p{L}))/gu,
    correct: () => 'بر',
  },
  // «لباسش را در آورد», «از دلش در بیار», but «دم در بیارید», «در آوریل»
  {
    pattern: /(?<!\p{L}|(?:دم|پشت|جلوی?|از) )در (?=(?:آور(?!یل)|[بن]یا?ور)\p{L}|[بن]یار(?:م|ی|ه|ید|ین|ن)?(?!\p{L}))/gu,
    correct: () => 'در',
  },
  // می روم, but not "ماه می امسال"
  {
    pattern: /(?<!\p{L}|ماه |\d )(ن?می) (?!(?:که|از|به|در|را|رو|تا|با)(?!\p{L}))(\p{L}{2,})/gu,
    // «می امدی»
    correct: (_, prefix, verb) => `${prefix}‌${verb!.replace(/^ا(?=مد|ور|ید|یند|یم|موز)/, 'آ')}`,
  },
  // میخواهم, برمیگردیم, میبینمت; «میگون» is a town, and «نمیرد» is about dying.
  {
    pattern: /(?<![\p{L}‌])(?!میگون|میگوی?(?!\p{L})|ن?میرن?د(?!\p{L}))((?:بر|در|باز)?)(ن?می)(\p{L}{2,})(?![\p{L}‌])/gu,
    correct(word, before, prefix, verb) {
      const isSure =
        [verb!, verb!.replace(objects, ''), verb!.replace(/(?<=[تد])ن$/, 'ند')].some((form) => isVerb(prefix + form)) ||
        (!spokenWords.has(word) && /می‌/.test(writtenVerb(word) ?? '')) ||
        verb === 'توان' ||
        (!isKnown(word) && isOfInfinitive(verb!))
      // «میام» is usual as it stands.
      return isSure && !/^(?:ا|وم)/.test(verb!) ? `${before}${prefix}‌${verb}` : word
    },
  },
  // «نمی‌اید»
  { pattern: /(?<=(?<!\p{L})ن?می‌)ا(?=(?:ید|یند|یم|یید|ور\p{L}+|مد\p{L}*|موز\p{L}*)(?!\p{L}))/gu, correct: () => 'آ' },
  // «خودتون میاید؟», but «به شما می‌آید»
  {
    pattern:
      /(?<=(?<!(?:به|از|با|برای) )(?<!\p{L})(?:شما|خودت[او]ن)(?: (?:هم|کی|امروز|امشب|فردا|اینجا))? ن?می‌آ)(?=ید(?!\p{L}))/gu,
    correct: () => 'ی',
  },
  // «بیمورد»
  {
    pattern: /(?<![\p{L}‌])بی(\p{L}{4,})(?![\p{L}‌])/gu,
    correct: (word, thing) => (!isKnown(word) && isWritten(`بی‌${thing}`) && isNoun(thing!) ? `بی‌${thing}` : word),
  },
  // «میارزه»
  { pattern: /(?<![\p{L}‌])(ن?می)(?=(?:ارز|انداز|افت|ایست)\p{L})/gu, correct: (_, may) => `${may}‌` },
  {
    pattern: /(\p{L}{2,})[ ‌]?هار([وا])(?!\p{L})/gu,
    // «ناهارو»
    correct: (all, word, ending) =>
      isNoun(all.slice(0, -1)) ? all : `${word}${/[ادذرزژو]$/.test(word!) ? '' : '‌'}ها ر${ending}`,
  },
  // «پانصدهزار», «صدوبیست»
  {
    pattern:
      /(?<![\p{L}‌])((?:دوی|سی|چهار|پان|شش|شیش|هفت|هشت|نه)?صد|بیست|سی|چهل|پنجاه|شصت|هفتاد|هشتاد|نود|ده)(?:(هزار|میلیون|میلیارد)|و(یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|بیست|سی|چهل|پنجاه|شصت|هفتاد|هشتاد|نود))(?![\p{L}‌])/gu,
    correct: (_, count, unit, more) => (unit ? `${count} ${unit}` : `${count} و ${more}`),
  },
  { pattern: /^باسلام/gmu, correct: () => 'با سلام' },
  // «علوم اش»
  {
    pattern: /(?<![\p{L}‌])(\p{L}{2,}[^اویه\P{L}]) اش(?![\p{L}‌])/gu,
    correct: (all, thing) => (isUsual(thing!) && !isVerb(thing!) ? `${thing}ش` : all),
  },
  {
    pattern: /(?<![\p{L}‌])(از|به|در|با)(شما|شماست|ماست|این|ایشان)(?![\p{L}‌])/gu,
    correct: (_, word, one) => `${word} ${one}`,
  },
  {
    pattern:
      /(?<!\p{L})(?:دانش [آا]موز\p{L}*|(?:نرم|سخت) افزار\p{L}*|پیش (?:فاکتور|پرداخت)|راه آهن|ثبت نام(?:[متش]|[متش]ون)?(?! و نام)|(?:یک|دو|سه|چهار|پنج) شنبه|میان ترم|پنی سیلین|اسباب کشی\p{L}*|راه پله\p{L}*|سرعت گیر|(?:علاقه|بهره|دغدغه|گله) مند\p{L}*)(?!\p{L})/gu,
    correct: (compound) => compound.replace(' ', '‌').replace('‌اموز', '‌آموز'),
  },
  // کتاب ها
  {
    pattern:
      /(\p{L}{2,}) (ها|های|هایی|ها[متش]|های(?:م|ت|ش|مان|تان|شان)|ها[تمش]ون|ها[متش][وم]|ها[متش]ونو|تر(?:ین|ه|ی)?)(?![\p{L}\p{M}‌]| (?:داگ|چاکلت))/gu,
    correct: (all, word, ending) =>
      (isVerb(word!) && !(isAdjective(word!) && ending!.startsWith('تر'))) ||
      // «شیرینی تر» is fresh, «پسماند تر» is wet.
      (ending === 'تر' && isNoun(word!) && !isAdjective(word!)) ||
      // «سبزی تره» is a leek.
      (/^تر[هی]$/.test(ending!) && !isAdjective(word!) && !isAdjective(word!.replace(/ون$/, 'ان'))) ||
      (ending === 'هامون' && /^(?:دریاچه|تالاب|فیلم|دشت|آقای)$/.test(word!))
        ? all
        : /[ادذرزژو]$|^(?:بیش|کم|به)$/.test(word!)
          ? `${word}${ending}`
          : `${word}‌${ending}`,
  },
  // «بچهها», «کفشهایتان», «خستهام», but «تنها»
  {
    pattern:
      /(?<![\p{L}\p{M}‌])(?!تنها)(\p{L}*[^\P{L}ادذرزژو])(ها(?:یی|ی?[متش]?|ی(?:مان|تان|شان)|[متش]ون)|(?<=ه)(?:ام|اند|ایم|اید))(?![\p{L}\p{M}‌])/gu,
    correct: (word, thing, ending) =>
      thing!.length > 1 &&
      (isNoun(thing!) || isAdjective(thing!)) &&
      !isNoun(word) &&
      !isAdjective(word) &&
      (ending!.startsWith('ها') || !isKnown(word))
        ? `${thing}‌${ending}`
        : word,
  },
  // «خانهی ما»
  {
    pattern: /(?<![\p{L}\p{M}‌])(\p{L}{2,}[^اوی]ه)ی(?= \p{L})/gu,
    correct: (word, thing) => (isNoun(thing!) && !isWritten(word) ? `${thing}ٔ` : word),
  },
  // «همه مسلمان اند»
  {
    pattern: /(?<=(?<!\p{L})\p{L}{2,}) اند(?=\s*(?:[.،؛:!؟\n)]|$)| (?:و|که|ولی|اما|یا|تا|چون) )/gu,
    correct: () => '‌اند',
  },
  // «ساعت۸», «۵تا»
  {
    pattern: /\p{L}(?<=[ا-ی]{3}|(?<!\p{L})(?:از|تا|با|به))(?=[\d۰-۹])|[\d۰-۹](?=[ا-ی]{2})/gu,
    correct: (end) => `${end} `,
  },
  // «مرخصی ام»
  { pattern: /(?<=\p{L}{3}ی) ام(?=\s*[.،!؟\n]|$| (?:و|که|ولی|چون)(?!\p{L}))/gu, correct: () => '‌ام' },
  // «آماده ست»; «یه ست» is a set.
  {
    pattern: /(?<=\p{L}{3}ه) ست(?=\s*[.،!؟\n]|$| (?:که|و|یا|ولی|اما|چون)(?!\p{L}))/gu,
    correct: () => '‌ست',
  },
  // «سرمه ایش»
  { pattern: /(?<=\p{L}{2}ه) ای([متش])(?![\p{L}‌])/gu, correct: (_, owner) => `‌ای‌ا${owner}` },
  // «عروسی جمعه اس», «آماده س»
  { pattern: /(?<=\p{L}{2}ه) ا?س(?=\s*(?:[.،!؟\n]|$)| (?:که|و|یا|ولی|اما|چون) )/gu, correct: () => '‌ست' },
  // «هوا گرفته ست پنجره رو باز کن»
  {
    pattern: /(?<=(?<!\p{L})(\p{L}{2,}ه)) ست(?= \p{L})/gu,
    correct: (word, state) => (isParticiple(state!) ? '‌ست' : word),
  },
  // «خونه ن؟»
  { pattern: /(?<=\p{L}{2}ه) ن(?=\s*(?:[.،؟!\n]|$)| (?:و|ولی|که) )/gu, correct: () => '‌ن' },
  // «پتو ی دو نفره»
  { pattern: /(?<=\p{L}{2}[او]) ی(?= \p{L}{2})/gu, correct: () => 'ی' },
  { pattern: /(?<=شنبه) ست(?!\p{L})/gu, correct: () => '‌ست' },
  // «نسخه شو دارین», «دسته شم شکسته», but «خسته شو»
  {
    pattern: /(?<![\p{L}‌])(\p{L}+[^ا]ه) (مو|شو|شم)(?= \p{L})/gu,
    correct: (all, thing, ending) =>
      (/^(?:بچه|شماره)$/.test(thing!) || (isNoun(thing!) && !isAdjective(thing!))) &&
      !/^(?:شانه|ریشه|ساقه|پیاده)$/.test(thing!)
        ? `${thing}‌${ending}`
        : all,
  },
  // «تولد بچه مه»
  { pattern: /(?<=(?<!\p{L})(?:بچه|خونه|نوه|خاله|عمه)) مه(?!\p{L})/gu, correct: () => '‌مه' },
  // «گواهی نامم»
  {
    pattern: /(?<![\p{L}‌])(پایان|گواهی|بیمه|قول|اجاره|شناس|رضایت)[ ‌]نام(?=[متش](?:[او]ن)?و?(?![\p{L}‌]))/gu,
    correct: (_, first) => (isWritten(`${first}نامه`) ? `${first}نامه‌` : `${first}‌نامه‌`),
  },
  // «گوشی ای که», «طولانی ای»
  { pattern: /(?<=\p{L}{3}ی) ای(?!\p{L}| (?:کاش|وای|خدا))/gu, correct: () => '‌ای' },
  // «همیشه تو جاده هاست», but "host"
  {
    pattern: /(\p{L}{2,}) هاست(?=\s*(?:[.،؛:!؟\n]|$))/gu,
    correct: (all, things) =>
      isNoun(things!) && !/^(?:وب|خرید|فرق|سرور|قیمت|تمدید|پنل|نوع|یک|یه|این)$/.test(things!) ? `${things}‌هاست` : all,
  },
  { pattern: /(?<=(?<!\p{L})(?:مدت|سال|ماه|روز|ساعت|هفته)) هاست(?!\p{L})/gu, correct: () => '‌هاست' },
  // «حرفه ای ترین»
  { pattern: /(\p{L}{2,}ه) ای (تر(?:ین)?)(?!\p{L})/gu, correct: (_, word, more) => `${word}‌ای‌${more}` },
  // خانه ای, گفته ام
  {
    pattern:
      /(\p{L}{2,}ه|راضی|شاکی) (ای|ام|ات|اش|اند|اید|ایم|مان|تان|شان|م|ش|ت)(?![\p{L}\p{M}‌]| (?:آر|تی|پی|دی|سی)(?!\p{L}))/gu,
    correct: (_, word, ending) => `${word}‌${ending}`,
  },
  // «بچه مدرسه ای ها»
  { pattern: /(?<=\p{L}ه‌ای) (?=ها)/gu, correct: () => '‌' },
  // بدهی ام, but "ام آر آی" and "ام دی اف"
  {
    pattern: /(\p{L}{2,}ی) (ام|ات|اش|اند|مان|تان|شان)(?![\p{L}\p{M}‌]| (?:آر|دی|عسل)(?!\p{L}))/gu,
    correct: (_, word, ending) => `${word}‌${ending}`,
  },
  // خونه مون
  {
    pattern: /(?<=\p{L}) ([متش]ون[وم]?|م)(?![\p{L}\p{M}‌.])/gu,
    correct: (_, ending) => `‌${ending}`,
  },
  // درباره ی
  { pattern: /(\p{L}ه) ی(?![\p{L}\p{M}‌])/gu, correct: (_, word) => `${word}ٔ` },
  { pattern: / {2,}/g, correct: () => ' ' },
]
