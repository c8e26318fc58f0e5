import { isWritten } from '../words/dictionary.ts'
import { isVerb } from '../words/verbs.ts'
import { asWord, type Wording } from './reworded.ts'
import { isQuality, owners, writtenForm, writtenWord } from './spoken-endings.ts'
import { adjectives, doubtful, isName, ofThings, units } from './spoken-words.ts'
import { months } from './times-and-amounts.ts'

/** «دو قطعه», but «از ۹ تا ۱۲ قطعه» tells when. */
const number = '(?:(?<!تا )(?<![\\d۰-۹])[\\d۰-۹]+|(?<!\\p{L})(?:یک|یه|دو|سه|چهار|پنج|شش|هفت|هشت|ده|بیست|سی|چند|هر))'
export const clauseEnd = String.raw`(?=\s*(?:[،؛:.!؟\n)»]|$)| (?:و|ولی|اما|که|چون|تا|پس|اگه|اگر|لطفاً?)(?![\p{L}‌]))`

/** Whoever speaks says «است» with a letter at the end of the word before it: «خرابه», «آمادس». */
export const spokenIs: Wording[] = [
  [/(?<=(?:سیستم|سایت|اینترنت|برق|آب|گاز|تلفن|خط) )قطعه(?!\p{L})/gu, 'قطع است'],
  // «تازه‌ان», «رفته‌ان»
  [/(?<=\p{L}ه‌)ان(?!\p{L})/gu, 'اند'],
  [/(?<=حال(?:م|ت|ش|شون|مون|تون)? )بده(?![\p{L}‌])/gu, 'بد است'],
  // «۳ ساله که», but «پسر ۳ ساله دارم»
  [
    new RegExp(
      `(?<=(?:^|[،.؛!؟\\n]\\s*|(?:^| )(?:من|ما|الان|که|چون|حدود) )${number} (?:سال|ماه|روز|هفته|ساعت))ه(?= (?:که|اینجا|منتظر|دارم|داریم|تو|در) )`,
      'gu',
    ),
    ' است',
  ],
  [new RegExp(`(?<=(?:خیلی|زیادی|هنوز|\\p{L}{2,}(?:ش|شون|تون|مون)) )(${ofThings})ه${clauseEnd}`, 'gu'), '$1 است'],
  // «من ۳۰ سالمه»; «سالمه» alone is "healthy".
  [
    /(?<=(?:[\d۰-۹]|(?<!\p{L})(?:بیست|سی|چهل|پنجاه|شصت|هفتاد|هشتاد|نود|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|\p{L}+زده|هفده|هجده|چند)) ?)سال([متش])ه(?!\p{L})/gu,
    (_, owner) => `سال ${{ م: 'دارم', ت: 'داری', ش: 'دارد' }[owner!]}`,
  ],
  // «شماره‌ش ۴۵۲ئه», «خیلی وقته», «دستم بنده»
  [
    /(?<=[\d۰-۹])‌?ئ?ه(?!\p{L})|(?<=(?<!\p{L})دنبال (?:کار|وام|جا))ه(?!\p{L})|(?<=(?<!\p{L})(?:(?:خیلی|چند) وقت|(?:دست(?:م|ت|ش|شون|مون)|راه) بند))ه(?!\p{L})/gu,
    ' است',
  ],
  // «منتظر جوابتونم», «منتظرتن»
  [/(?<=(?<!\p{L})(?:منتظر|نگران|مدیون|ممنون) \p{L}{2,}[تش])ونم(?!\p{L})/gu, 'ان هستم'],
  [/(?<=(?<!\p{L})(?:منتظر|نگران|عاشق)[متش])ن(?!\p{L})/gu, ' هستند'],
  // «بار چهارمه»
  [
    /(?<=(?<!\p{L})(?:بار|دفعه|روز|طبقه|سال|ترم|ماه) (?:اول|دوم|سوم|چهارم|پنجم|ششم|هفتم|هشتم|نهم|دهم|آخر))ه(?!\p{L})/gu,
    ' است',
  ],
  // «منتظرشه»
  [
    new RegExp(asWord('(\\p{L}{2,}(?=[شتم]ه))([شتم])ه'), 'gu'),
    (word, thing, owner) =>
      !isWritten(word) && (isQuality(thing!) || /^(?:سال|وضع|کار|حق|مال|یاد)$/.test(thing!))
        ? `${thing}${owner} است`
        : word,
  ],
  // «بچه خوابه», but «زعفرانیه» is a place, «اون پسره که» that boy, and «دو خوابه» a flat.
  [
    new RegExp(`(?<!${number} )${asWord('([\\p{L}‌]{4,})ه')}(?! که)${clauseEnd}`, 'gu'),
    (word, stem) =>
      /^\S+$/.test(writtenForm(stem!) ?? '') &&
      !isName(word) &&
      !isWritten(word) &&
      !isVerb(word) &&
      writtenWord(word) === word
        ? `${writtenForm(stem!)} است`
        : word,
  ],
  [/(?<=(?:دست|مال|پیش|کار) )اونه(?!\p{L})/gu, 'اوست'],
  [/(?<=(?:دست|مال|پیش|کار) )منه(?!\p{L})/gu, 'من است'],
  // «بسته س», «آمادس»
  [/(?<=\p{L}{2}ه)(?:[ ‌]?س|‌ست)(?![\p{L}‌])/gu, ' است'],
  // «گرمه», «هزار تومنه»
  [
    new RegExp(asWord('(\\p{L}{2,})ه'), 'gu'),
    (word, stem) => (adjectives.has(stem!) || units.has(stem!) ? `${stem} است` : word),
  ],
  [
    new RegExp(
      `(?<!${number} |(?:این|آن|از|در|داخل|به|یک) )${asWord(`(${[...doubtful].join('|')})ه`)}${clauseEnd}`,
      'gu',
    ),
    '$1 است',
  ],
  // «۲۵ بهمنه»
  [new RegExp(`(?<=[\\d۰-۹] (?:${months.join('|')}))ه${clauseEnd}`, 'gu'), ' است'],
  // «مال خودتونه»
  [
    new RegExp(asWord('(خود|مال|برای|با|دست|پیش)(تون|مون|شون)ه'), 'gu'),
    (_, word, owner) => `${word}${owners.get(owner!)} است`,
  ],
]
