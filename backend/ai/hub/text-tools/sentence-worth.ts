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

/** A sign that a sentence belongs into a summary, or that it doesn't, and how much it says. */
type Sign = readonly [points: number, sign: RegExp]

/**
 * What is asked, what has to be, and when. All points here are fitted together, to 525 everyday texts in which somebody had
 * marked what a summary of half their length tells and what it mustn't lack; a new sign wants them all weighed anew.
 */
const binding: readonly Sign[] = [
  [2.05, /[؟?]$| یا نه\.?$/],
  [
    1.15,
    word(
      'لطفاً?|خواهش|درخواست(?: من|م)?|مهلت\\S*|می‌خوا(?:هم|م|هیم|یم)|نیاز داری?م|پیشنهاد (?:من|می‌کن(?:م|یم)|می‌د(?:م|یم))|ممنون می‌ش\\S+|(?:یادت\\S*|فراموش) ن\\S+',
    ),
  ],
  [0.35, new RegExp(`${asWord(command)}[.!]?$`, 'u')],
  [
    0.4,
    word(
      'ن?کن|[بن](?:رو|ده|گو|گیر|گ?ذار|خور|خر|زن|نویس|بین|فرست|مون|بر|بند|پرس|شور|(?:کش|پز|مان|جوش|خور|گیر|چسب)د)|[بن]یا(?:ر|ور)?',
    ),
  ],
  [0.65, /^هر (?:کی|کس|کسی|نفر|خانواده|خانوار|واحد|عضو)(?!\p{L})/u],
  [0.6, word('باید|نباید|لازم(?:ه)?|الزامی|اجباریه?|ضروری')],
  [0.4, word('ن(?!می|ظ)\\p{L}+ید|نباید|ممنوع\\S*|ن(?:کن|خور|زن|ذار|ده(?!\\p{L}))\\S*')],
  [0.55, new RegExp(`(?<!\\p{L})تا (?:${day}|${month}|پایان|آخر|نیمه|هفته)(?!\\p{L})`, 'u')],
  [
    0.8,
    new RegExp(
      `(?<!\\p{L})(?:${day}|امشب|(?:جلسهٔ?|آزمون|نوبت) بعدی?|(?:اول|دهم|پانزدهم|بیستم) ${month})(?!\\p{L})`,
      'u',
    ),
  ],
  [0.35, /[\d۰-۹]{5,}|[a-z]\.[a-z]|(?:شماره|کد) (?:\S+ ){0,2}[\d۰-۹]|(?<!\p{L})(?:محل|آدرس|نشانی)(?!\p{L})/iu],
  // A phone to call takes little room.
  [1.2, /(?<![\d۰-۹])[0۰][\d۰-۹]{7,}/],
  [0.5, /(?<!\p{L})(?:سمی|مسموم|کشنده|هشدار|حساسیت|آلرژی|خطر)/u],
]

const others: readonly Sign[] = [
  [0.3, word(command)],
  [
    0.4,
    /(?<![\p{L}‌])(?:ن(?!می)\p{L}*[^دت\P{L}]ند|(?:کن|باش)(?:ند|ه|ن)|بش(?:ه|ن)|ب(?!لند|رند)\p{L}+[^دت\P{L}]ند|بیار(?:ه|ن)|بدن)[.!]?$/u,
  ],
  [0.4, /(?:نیست(?:ند|ن|یم)?|ندار\p{L}+|نمی‌\p{L}+|ن(?:گرفت|داد|کرد|رسید|[یآ]?[او]?مد)ه(?:‌ا\p{L}+|م|ن)?)[.!]?$/u],
  [0.55, word('ساعت (?:[\\d۰-۹]\\S*|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|یازده)')],
  [0.3, /[\d۰-۹]/],
  [0.2, word('(?:حذف|لغو|تعطیل|کنسل|قطع|بسته|خراب) (?:شد|است|می‌ش|کرد)\\S*|تعطیله|تعطیل‌اند|قطعه|خرابه|کنسله')],
  [
    0.3,
    word('خراب\\S*|شکست(?:ه\\S*)?|درد\\S*|ورم|تب|قطع|پاره|کار نمی‌\\S+|نیامده|نرسیده|گیر می‌?\\S+|چکه|نشتی|لق|سوخته'),
  ],
  // «از دیشب گیر می‌کنه»
  [0.3, word('^(?:الان )?از (?:دیشب|دیروز|پریروز|صبح|وقتی|هفته|ماه|\\S+ (?:روز|هفته|ماه) پیش)')],
  [0.85, word('تصمیم گرفت\\S*|(?:تصویب|مقرر|تعیین|انتخاب|قرار) شد|برنده|(?:اول|قهرمان) شد|شکست داد')],
  [0.4, /^(?:ولی|اما|اگر|اگه|در صورت|در پایان|سرانجام) /],
  // How it ended, or is now.
  [0.85, word('^(?:در پایان|سرانجام|بالاخره|آخرش|حالا|الان|امروز|با این حال|سال بعد|سال‌ها بعد|در کل)')],
  [0.55, /به نظر(?:م| من)(?!\p{L})|فکر می‌کنم|نتیجه می‌گیر|یاد گرفت|فهمیدم|نصیحت|(?<!\p{L})کاش/u],
  [0.55, word('تنها راه|راه‌حل|مهم‌ترین|نتیجه|پیشنهاد|توصیه|کارشناسان|علت اصلی|دلیل اصلی')],
  // «۱۸ بهمنه نه ۱۵»
  [0.65, /(?<!\p{L})(?:نه (?:\S+ )?\S+[.!،]|(?:به جای|(?:عوض|جابه‌جا|منتقل) شد)(?!\p{L}))/u],
  [0.55, /[:«]/],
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

const request = word('لطفاً?|خواهش|درخواست\\S*|تقاضا')

const sumOf = (points: readonly number[]) => points.reduce((sum, its) => sum + its, 0)

const isIn = (sentence: string) => (sign: Sign) => sign[1].test(sentence)

export const isBinding = (sentence: string) => binding.some(isIn(sentence))

/** What a text begins with names its subject; a message often names its writer first, and behind a title comes what it is about. */
function pointsOfPlace(sentences: readonly string[], at: number, isRequest: boolean): number {
  const title = sentences[0]!
  const first = at === 0 ? (isRequest ? 1.8 : 3) : at === 1 ? 0.55 : 0
  const isNext = at === 1 || at === 2
  const answer = isNext && title.length < 60 && /[؟?]$/.test(title) ? 0.7 : 0
  return first + answer + (isNext && title.length < 45 ? 0.4 : 0) - 0.6 * (at / sentences.length)
}

/** «بچه‌ها لباس سفید بپوشن», «از خانه بیرون نروند» */
const others3 = '(?:[بن](?!می|دن|همن)\\p{L}*[^دت\\P{L}]|ن?کن|ن?باش|بش|ند?ه|بد)(?:ند|ن)'
/** Facts to act on, by which a reader may be harmed who misses them: whatever else a sentence says, it isn't left out. */
const vital = [
  binding[0]![1],
  word(
    `(?:خبر|پیام|اطلاع) (?:ب?ده|بد)ی[دن]|بیاوری[دن]|بیاری[دن]|ن(?!می|ظ)\\p{L}+ید|نباید|ممنوع\\S*|${day}|امشب|لطفاً?|خواهش|مهلت\\S*|(?:تصویب|مقرر|تعیین|انتخاب|قرار|لغو) شد\\S*|در پایان|سرانجام|بالاخره|کارشناسان|تنها راه|باید|لازم(?:ه| است)?|الزامی|زخمی|کشته|مصدوم|جان باخت\\S*|فوت|تب|درد|ورم|خون|بی‌حال\\S*|سرگیجه|تنگی نفس|کس(?:ان|ای)ی که`,
  ),
  new RegExp(`(?<!\\p{L})${others3}[.!]?$`, 'u'),
  /(?:هزار|میلیون|میلیارد|[\d۰-۹]) توم[او]ن|[\d۰-۹] درصد|(?<!\p{L})ساعت [\d۰-۹]/u,
  /(?<!\p{L})نمی‌(?:شود|شه|گیرد|گیره|پذیر)\p{L}*[.!]?$/u,
  // What is wrong, and what says the opposite of the sentences before it.
  /(?<!\p{L})(?:شکسته|فرو ?رفته|خراب|پاره|ترک (?:خورده|داشت|دارد)|خبری (?:نیست|نشد)|کار نمی‌کن)|^(?:ولی|اما|با این (?:حال|همه|وجود))(?!\p{L})/u,
]

/** How surely each sentence belongs into a summary of its text: above 0, it hardly does without. */
export function worthsOf(sentences: readonly string[]): number[] {
  const usual = sentences.join('').length / sentences.length
  const isRequest = sentences.some((sentence, at) => (at > 0 && /[؟?]$/.test(sentence)) || request.test(sentence))
  return sentences.map((sentence, at) => {
    const signs = [...binding, ...others].filter(isIn(sentence)).map(([points]) => points)
    const words = wordsIn(sentence).map((one) => pointsOfWords.get(one) ?? 0)
    const length = 1.05 * (sentence.length / usual)
    const worth = sumOf([...signs, ...words]) + length + pointsOfPlace(sentences, at, isRequest) - 2.7
    return vital.some((sign) => sign.test(sentence)) ? Math.max(worth, 0) : worth
  })
}
