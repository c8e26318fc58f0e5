import { isCraftsman } from './crafts.ts'
import { roleIn } from './read-parts.ts'

const relative =
  '(?:شوهر|همسر|خانم|زن|پدر|بابا|مادر|مامان|پسر|دختر|برادر|داداش|خواهر|دوست|رفیق|عمو|دایی|خاله|عمه)(?:م|‌ام|ام| من)(?![\\p{L}‌])'
const ofOther = new RegExp(
  `(?:(?:برای?|واسه) ${relative}[^.\\n]*رزومه|رزومه[^.\\n]* (?:برای?|واسه) ${relative}|(?:برای?|واسه) ${relative} می ?‌?خوا|${relative} (?:[^.،\\n]{0,40} )?(?:دنبال کار|(?:یه |یک )?رزومه (?:می ?‌?خوا|لازم)|می ?‌?خوا[ده]))`,
  'u',
)
/** Says something of its writer, too. */
const ofWriter = /(?<![\p{L}‌])(?:اسمم|بلدم|بودم|هستم|کردم|کرده‌ام|(?<=[\d۰-۹] ?)سالمه|کار می ?‌?کنم)(?![\p{L}‌])/u
const subject = new RegExp(`(?<=^|[.،\\n] ?|و |می ?‌?خوا(?:م|هم) )${relative}(?: هم)?(?= )`, 'gu')

const end = '(?![\\p{L}‌])'
const begin = '(?<![\\p{L}‌])'
const words: [RegExp, string][] = [
  [new RegExp(`${begin}(اسم|نام|سن|کار|شغل|تخصص|مدرک|خود|عمو|دایی|دوست|بابا)ش${end}`, 'gu'), '$1م'],
  [new RegExp(`${begin}شمار(?:ه‌?|ه )?ا?ش${end}`, 'gu'), 'شماره‌ام'],
  [/(?<=[\d۰-۹]) ?سالشه?(?![\p{L}‌])/gu, ' سالمه'],
  [/بازنشسته(?: ?است|‌?ست)(?![\p{L}‌])/gu, 'بازنشسته هستم'],
  [new RegExp(`${begin}(ن?)دار(?:ه|د)${end}`, 'gu'), '$1دارم'],
  [new RegExp(`${begin}بلد(?:ه| است| هست)${end}`, 'gu'), 'بلدم'],
  [new RegExp(`${begin}بلد نیست${end}`, 'gu'), 'بلد نیستم'],
  [
    new RegExp(
      `${begin}(بود|کرد|شد|گرفت|داد|زد|رفت|داشت|خوند|خواند|دوخت|پخت|ساخت|فروخت|دید|گذروند|گذراند)ه?(?: است)?${end}`,
      'gu',
    ),
    '$1م',
  ],
  [new RegExp(`${begin}(ن?می ?‌?خوا)(?:د|هد)${end}`, 'gu'), '$1م'],
  [new RegExp(`${begin}(ن?می[ ‌]?[\\p{L}]+?)(?:ه|د)${end}`, 'gu'), '$1م'],
]

/** «اسمش علی رضایی هست. لوله کشه. ۲۰ سال سابقه داره»: whoever writes for somebody else; a resume speaks for its owner. */
export function inOwnVoice(text: string): string {
  // «پسرم لیسانس داره … اسمش امیررضا»
  const isNamed = new RegExp(relative, 'u').test(text) && /(?<!\p{L})اسمش(?!\p{L})/u.test(text)
  if (!(ofOther.test(text) || isNamed) || ofWriter.test(text)) return text
  return words
    .reduce((told, [pattern, own]) => told.replace(pattern, own), text.replace(subject, 'من'))
    .replace(/(?<=^|[.،\n] ?|من )([^.،\n]*?)([\p{L}‌]{2,})ه(?=[.،\n]|$| و )/gu, (all, before: string, word: string) =>
      isCraftsman(word) || roleIn(`${before}${word}`) === `${before}${word}`.trim() ? `${before}${word}م` : all,
    )
}
