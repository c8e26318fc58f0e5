import { isWritten } from '../words/dictionary.ts'
import { isVerb } from '../words/verbs.ts'
import { isQuality, known, owners, writtenWord } from './spoken-endings.ts'
import { adjectives, doubtful, units } from './spoken-words.ts'

/** «کلید رو میز» is "on the table". */
const places =
  /^(?:میز|زمین|دیوار|صندلی|سقف|دست|سر|پله|تخت|کاغذ|برگه|صفحه|سایت|گوشی|پاکت|جعبه|در|به|کار|حساب|شیشه|تابلو|بسته|فرش|مبل)(?:م|ت|ش|‌\S+|ها\S*)?$/
const months = 'فروردین|اردیبهشت|خرداد|تیر|مرداد|شهریور|مهر|آبان|آذر|دی|بهمن|اسفند'
/** Invisible; a word that has it is known to no rule. */
const asItStands = '\u2060'
/** «دو قطعه», but «از ۹ تا ۱۲ قطعه» tells when. */
const number = '(?:(?<!تا )(?<![\\d۰-۹])[\\d۰-۹]+|(?<!\\p{L})(?:یک|یه|دو|سه|چهار|پنج|شش|چند|هر))'
const clauseEnd = String.raw`(?=\s*(?:[،؛:.!؟\n)»]|$)| (?:و|ولی|اما|که|چون|تا|پس|اگه|اگر|لطفاً?)(?![\p{L}‌]))`

/** «بردی», «هستی» */
const speaksToYou = (text: string) => text.split(/[^\p{L}‌]+/u).some((word) => /[^ا]ی$/.test(word) && isVerb(word))

const anywhere = (word: string) => `(?<![\\p{L}‌])(?:${word})(?![\\p{L}‌])`

/** What is known by the words beside it, before the others are written word by word. */
const inContext: [RegExp, string | ((word: string, ...parts: string[]) => string)][] = [
  [
    /(?<=([^.!؟\n]*)([\p{L}\p{N}‌]+) )(?<!(?:از این|از آن|پیاده) )رو(?= (\S+))/gu,
    (word, before, last, next) => {
      // «بذار رو سایلنت», but «پولی که گرفتی رو پس بده»
      const isOn = places.test(next!) || (isVerb(last!) && !/(?<!\p{L})که(?!\p{L})/u.test(before!))
      if (!isOn) return 'را'
      return /^(?:به|هم|در)$/.test(next!) ? word : 'روی'
    },
  ],
  // «تو کلاس», but «تو کتاب را بردی»
  [
    new RegExp(`(?<=([^.!؟\\n]*))${anywhere('تو')}(?= ([\\p{L}‌]+)([^.!؟\\n]*))`, 'gu'),
    (word, before, next, after) =>
      /^(?:این|اون|یه|یک)$/.test(next!) || (known(next!) && !isVerb(next!) && !speaksToYou(before + after!))
        ? 'در'
        : word,
  ],
  [new RegExp(`${anywhere('یکم')}(?! (?:${months}|ماه|تا|هر|دوم)(?!\\p{L}))`, 'gu'), 'کمی'],
  [new RegExp(`${anywhere('بهم')}(?! (?:ریخت|خورد|زد|بزن|بخور|چسب|ریز))`, 'gu'), 'به من'],
  [/(?<=(?:باید|نباید|بعد|که|یاد\S*) )([بن])ره(?![\p{L}‌])/gu, '$1رود'],
  [new RegExp(anywhere('ی[هک] ?کم'), 'gu'), 'کمی'],
  [new RegExp(anywhere('هر کی'), 'gu'), 'هر کس'],
  [new RegExp(`${anywhere('بهش')}(?= (?:گفت|بگ|زنگ|خبر|پیام|سلام|کمک|اجازه|اطلاع))`, 'gu'), 'به او'],
  [/(?<=(?:سیستم|سایت|اینترنت|برق|آب|گاز|تلفن|خط) )قطعه(?!\p{L})/gu, 'قطع است'],
  // «تازه‌ان», «رفته‌ان»
  [/(?<=\p{L}ه‌)ان(?!\p{L})/gu, 'اند'],
  [/(?<=حال(?:م|ت|ش|شون|مون|تون)? )بده(?![\p{L}‌])/gu, 'بد است'],
  [/(?<=[\d۰-۹] (?:سال|ماه|روز|ساعت))ه(?= (?:که|اینجا|منتظر|دارم|داریم) )/gu, ' است'],
  // «منتظرشه», «۸۰ سالشه»
  [
    new RegExp(anywhere('(\\p{L}{2,}(?=[شتم]ه))([شتم])ه'), 'gu'),
    (word, thing, owner) =>
      !isWritten(word) && (isQuality(thing!) || /^(?:سال|وضع|کار|حق|مال)$/.test(thing!))
        ? `${thing}${owner} است`
        : word,
  ],
  // «بچه خوابه», but «زعفرانیه» is a place, «اون پسره که» that boy, and «دو خوابه» a flat.
  [
    new RegExp(`(?<!${number} )${anywhere('([\\p{L}‌]{4,})ه')}(?! که)${clauseEnd}`, 'gu'),
    (word, stem) =>
      known(stem!) && !isWritten(word) && !isVerb(word) && writtenWord(word) === word ? `${known(stem!)} است` : word,
  ],
  [/(?<=(?:دست|مال|پیش|کار) )اونه(?!\p{L})/gu, 'اوست'],
  [/(?<=(?:امروز|امشب|فردا|الان|دارن) )میان(?= \p{L}|[.،!؟]|$)/gu, 'می‌آیند'],
  [/(?<=همه ?)چی(?!\p{L})/gu, 'چیز'],
  // «صفحه‌ش»
  [/(?<=\p{L}ه‌)(?=[متش](?!\p{L}))/gu, 'ا'],
  // «بسته س», «آمادس»
  [/(?<=\p{L}{2}ه)(?:[ ‌]?س|‌ست)(?![\p{L}‌])/gu, ' است'],
  [
    new RegExp(anywhere('(\\p{L}{2,})ه'), 'gu'),
    (word, stem) => (adjectives.has(stem!) || units.has(stem!) ? `${stem} است` : word),
  ],
  [new RegExp(`(?<!${number} |(?:این|آن) )${anywhere(`(${[...doubtful].join('|')})ه`)}${clauseEnd}`, 'gu'), '$1 است'],
  [
    new RegExp(anywhere('(خود|مال|برای|با|دست|پیش)(تون|مون|شون)ه'), 'gu'),
    (_, word, owner) => `${word}${owners.get(owner!)} است`,
  ],
  // «بدم می‌آید» and «بدین ترتیب» are other words.
  [
    /بدم(?= ن?می‌?[اآ])|بدین(?=[ ‌](?:ترتیب|وسیله|منظور|صورت|جهت|گونه|سان|شرح|معنا|معنی))/gu,
    (word) => `${word}${asItStands}`,
  ],
]

/** Writes what is typed as one speaks: «فردا نمیتونم بیام» becomes «فردا نمی‌توانم بیایم». Only forms that are sure. */
export const inWrittenPersian = (text: string): string =>
  inContext
    .reduce((written, [pattern, words]) => written.replace(pattern, words as string), text)
    .replace(new RegExp(`[\\p{L}\\p{M}‌${asItStands}]+`, 'gu'), writtenWord)
    .replaceAll(asItStands, '')
