import { readFileSync } from 'node:fs'
import { plainText } from '#backend/core/plain-text.ts'
import { joined } from '../words/verbs.ts'
import { asWord } from './reworded.ts'
import { day, months } from './times-and-amounts.ts'

const word = (pattern: string) => new RegExp(asWord(pattern), 'u')
const month = `(?:${months.join('|')})`
/** «خاموش کنید», «بیارید», but not «بازدید», «بهترین» */
const command =
  '(?:[بن](?!می|هتر|یشتر|زرگ|ازد|خست|ازنین)\\p{L}+|ن?کن|ن?ده|ن?شو|ن?باش|ن?دار|برگرد|بردار|نمای|فرمای)ی[دن]'

/** A sign that a reader would miss a sentence, or that he wouldn't, and how much it says. */
type Sign = readonly [points: number, sign: RegExp]

/**
 * What is asked, what has to be, and when: that counts anywhere in a text and in however few words. These points and those in
 * word-worth.txt are fitted together, to 9400 sentences of 1200 everyday texts in which somebody had marked what a summary may
 * lack; a new sign wants them all weighed anew.
 */
const binding: readonly Sign[] = [
  [0.7, /[؟?]$| یا نه\.?$/],
  [
    0.4,
    word(
      'لطفاً?|خواهش|درخواست(?: من|م)?|مهلت\\S*|می‌خوا(?:هم|م|هیم|یم)|نیاز داری?م|پیشنهاد (?:من|می‌کن(?:م|یم)|می‌د(?:م|یم))|ممنون می‌ش\\S+|(?:یادت\\S*|فراموش) ن\\S+',
    ),
  ],
  [-0.5, new RegExp(`${asWord(command)}[.!]?$`, 'u')],
  [
    0,
    word(
      'ن?کن|[بن](?:رو|ده|گو|گیر|گ?ذار|خور|خر|زن|نویس|بین|فرست|مون|بر|بند|پرس|شور|(?:کش|پز|مان|جوش|خور|گیر|چسب)د)|[بن]یا(?:ر|ور)?',
    ),
  ],
  [-0.45, /(?<!\p{L})از \p{L}+ (?:\p{L}+ )?خواست(?:ه|ند)?(?!\p{L})|(?<!\p{L})توصیه(?!\p{L})/u],
  [0.4, /^هر (?:کی|کس|کسی|نفر|خانواده|خانوار|واحد|عضو)(?!\p{L})/u],
  [-0.3, word('باید|نباید|لازم(?:ه)?|الزامی|اجباریه?|ضروری')],
  [0.15, word('نباید|مناسب نیست(?:ند)?|سن مناسب|حداقل سن|ممنوعه?|خودداری|اجازه|مجاز')],
  [0.2, new RegExp(`(?<!\\p{L})تا (?:${day}|${month}|پایان|آخر|نیمه|هفته)(?!\\p{L})`, 'u')],
  [
    0.2,
    new RegExp(
      `(?<!\\p{L})(?:${day}|امشب|(?:جلسهٔ?|آزمون|نوبت) بعدی?|(?:اول|دهم|پانزدهم|بیستم) ${month})(?!\\p{L})`,
      'u',
    ),
  ],
  [-0.6, /[\d۰-۹]{5,}|[a-z]\.[a-z]|(?:شماره|کد) (?:\S+ ){0,2}[\d۰-۹]|(?<!\p{L})(?:محل|آدرس|نشانی)(?!\p{L})/iu],
  [0.25, /(?<!\p{L})(?:سمی|مسموم|کشنده|هشدار|حساسیت|آلرژی|خطر)/u],
]

const others: readonly Sign[] = [
  [0.5, word(command)],
  [
    0.35,
    /(?<![\p{L}‌])(?:ن(?!می)\p{L}*[^دت\P{L}]ند|(?:کن|باش)(?:ند|ه|ن)|بش(?:ه|ن)|ب(?!لند|رند)\p{L}+[^دت\P{L}]ند|بیار(?:ه|ن)|بدن)[.!]?$/u,
  ],
  [0.45, /(?:نیست(?:ند|ن|یم)?|ندار\p{L}+|نمی‌\p{L}+|ن(?:گرفت|داد|کرد|رسید|[یآ]?[او]?مد)ه(?:‌ا\p{L}+|م|ن)?)[.!]?$/u],
  [0.2, word('ساعت (?:[\\d۰-۹]\\S*|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|یازده)')],
  [0.6, /[\d۰-۹]/],
  [0.55, word('(?:حذف|لغو|تعطیل|کنسل|قطع|بسته|خراب) (?:شد|است|می‌ش|کرد)\\S*|تعطیله|تعطیل‌اند|قطعه|خرابه|کنسله')],
  [0.8, word('تصمیم گرفت\\S*|(?:تصویب|مقرر|تعیین|انتخاب|قرار) شد|برنده|(?:اول|قهرمان) شد|شکست داد')],
  [0.45, /^(?:ولی|اما|اگر|اگه|در صورت|در پایان|سرانجام) /],
  [-0.25, /^(?:این|آن|او|همین|اون|به گفته) /],
  [-0.55, /ه‌ا(?:م|ند|یم)[.!]?$/],
  [-0.4, /(?:بود|داشت|می‌(?:رفت|کرد|شد|گفت|داد|گرفت|خورد|زد|آمد|اومد|توانست|خواست|پخت|ساخت))(?:ند|ن|م|یم)?[.!]?$/u],
  [0.5, /به نظر(?:م| من)(?!\p{L})|فکر می‌کنم|نتیجه می‌گیر|یاد گرفت|فهمیدم|نصیحت|(?<!\p{L})کاش/u],
  [0.45, /(?<!\p{L})نه \S+(?: \S+)?[.!]?$/u],
  [0.75, /[:«]/],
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

/** What is told for its own sake («شاعر», «خوشحال») has less than no points, what somebody has to know («ضمانت») has more. */
const pointsOfWords: ReadonlyMap<string, number> = new Map(
  readFileSync(new URL('./word-worth.txt', import.meta.url), 'utf8')
    .trim()
    .split('\n')
    .flatMap((line) => {
      const [points, ...words] = line.split(' ')
      return words.map((one) => [one, Number(points)] as const)
    }),
)

const sumOf = (points: readonly number[]) => points.reduce((sum, its) => sum + its, 0)

const isIn = (sentence: string) => (sign: Sign) => sign[1].test(sentence)

export const isBinding = (sentence: string) => binding.some(isIn(sentence))

/**
 * What is lost when a summary leaves out each sentence: while small, the chance that its reader misses it. Losses of several
 * sentences add up.
 */
export function lossesOf(sentences: readonly string[]): number[] {
  const usual = sentences.join('').length / sentences.length
  return sentences.map((sentence, at) => {
    const signs = [...binding, ...others].filter(isIn(sentence)).map(([points]) => points)
    const words = wordsIn(sentence).map((one) => pointsOfWords.get(one) ?? 0)
    const length = Math.min(2, sentence.length / usual)
    const place = isBinding(sentence) ? 1.3 * Math.max(1, length) : 1.3 * length - 1.65 * (at / sentences.length)
    return Math.log1p(Math.exp(sumOf([...signs, ...words]) + place + (at === 0 ? 2.2 : 0) - 1.2))
  })
}
