import { readFileSync } from 'node:fs'
import { plainText } from '#backend/core/plain-text.ts'
import { joined } from '../words/verbs.ts'
import { asWord } from './reworded.ts'
import { day, months } from './times-and-amounts.ts'

const word = (pattern: string) => new RegExp(asWord(pattern), 'u')
/** «خاموش کنید», «بیارید», but not «بازدید», «بهترین» */
export const command =
  '(?:[بن](?!می|هتر|یشتر|زرگ|ازد|خست|ازنین)\\p{L}+|ن?کن|ن?ده|ن?شو|ن?باش|ن?دار|برگرد|بردار|نمای|فرمای)ی[دن]'

/** What no single word shows: who reads it has something to do or to keep from, or to be somewhere. */
const signs: readonly (readonly [points: number, sign: RegExp])[] = [
  [0.7, /[؟?]$| یا نه\.?$/],
  [0.8, new RegExp(`${asWord(command)}[.!]?$`, 'u')],
  [1.4, word('ن(?!می|ظ)\\p{L}+ید|نباید|ممنوع\\S*|ن(?:کن|خور|زن|ذار|ده(?!\\p{L}))\\S*')],
  // «دفترها رو بذار جلوی ویترین»
  [1.2, word('ن?کن|[بن](?:رو|ده|گو|گیر|ذار|خور|خر|زن|نویس|بین|فرست|بر|شمر|پرس)|بردار|برگرد|[بن]یار')],
  // «بچه‌ها لباس سفید بپوشن», «از خانه بیرون نروند»
  [
    0.9,
    /(?<![\p{L}‌])(?:ن(?!می)\p{L}*[^دت\P{L}]ند|(?:کن|باش)(?:ند|ه|ن)|بش(?:ه|ن)|ب(?!لند|رند)\p{L}+[^دت\P{L}]ند|[بن](?:پوش|یار|گیر|خور|نویس|فرست|مون|زن|خون|ذار|خر|خواب|د)(?:ن|ه))[.!]?$/u,
  ],
  [0.8, /(?:نیست(?:ند|ن|یم)?|ندار\p{L}+|نمی‌\p{L}+|ن(?:گرفت|داد|کرد|رسید|[یآ]?[او]?مد)ه(?:‌ا\p{L}+|م|ن)?)[.!]?$/u],
  [0.9, /^هر (?:کی|کس|کسی|نفر|خانواده|خانوار|واحد|عضو)(?!\p{L})/u],
  [0.9, new RegExp(`(?<!\\p{L})(?:${day}|امشب|[\\d۰-۹]+ (?:${months.join('|')}))(?!\\p{L})`, 'u')],
  [0.9, word('ساعت (?:[\\d۰-۹]\\S*|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|یازده)')],
  [0.2, /[\d۰-۹]/],
  [0.7, /[\d۰-۹]{7,}/],
  [1.1, /«/],
  [1.2, word('(?:تصویب|مقرر|تعیین|انتخاب|قرار|لغو|منتقل|عوض|قطعی|حذف|ممنوع) شد\\S*|تصمیم گرفت\\S*')],
  [0.7, word('(?:مهم|معروف|اصلی|بزرگ)‌?ترین')],
  [1.7, word('کشته|زخمی|مصدوم|پیکر|جان خود را')],
  // Its words are those of condolences, which nobody misses.
  [4, word('درگذشت|به شهادت|فوت (?:کرد|شد)\\S*|جان باخت\\S*')],
  [1.6, word('^(?:در پایان|سرانجام|بالاخره|آخرش|حالا|الان|با این حال)')],
]

/** Endings go, so that the table needs each word once. */
const ending = /(?:ها(?:ی(?:شان|تان|مان|ش|ی)?|ش)?|[شتم](?:ا|و)ن|ترین|ند|ی[مدن]|[مشیهدن])$/
const withoutEnding = (word: string) => word.replace(ending, (found, at: number) => (at < 3 ? found : ''))

const wordsIn = (sentence: string): string[] => [
  ...new Set(
    plainText(sentence)
      .match(/[\p{L}\u200c]+/gu)
      ?.map((word) => withoutEnding(joined(word))),
  ),
]

/** Tenths of points: «امیدوار», «قشنگ» have less than none, «مهلت», «جریمه» have more. */
const pointsOfWords: ReadonlyMap<string, number> = new Map(
  readFileSync(new URL('./word-worth.txt', import.meta.url), 'utf8')
    .trim()
    .split('\n')
    .flatMap((line) => {
      const [points, ...words] = line.split(' ')
      return words.map((one) => [one, Number(points) / 10] as const)
    }),
)

const sumOf = (points: readonly number[]) => points.reduce((sum, its) => sum + its, 0)

const pointsOf = (sentence: string) =>
  sumOf([
    ...signs.filter(([, sign]) => sign.test(sentence)).map(([points]) => points),
    ...wordsIn(sentence).map((one) => pointsOfWords.get(one) ?? 0),
  ])

/** How likely it is, from 0 to 1, that a reader who has only the summary misses each sentence of a text. */
export function chancesOfBeingMissed(sentences: readonly string[]): number[] {
  const points = sentences.map(pointsOf)
  // «خرید خانه آرزوی همه است.» is no subject: that comes behind it.
  const subject = points.slice(0, 3).findIndex((its) => its > -0.5)
  return sentences.map((sentence, at) => {
    const place = at === 0 ? 3.6 : (at === subject ? 1.9 : 0) - (at === sentences.length - 1 ? 0.9 : 0)
    return 1 / (1 + Math.exp(2.75 - points[at]! - place - sentence.length / 90))
  })
}
