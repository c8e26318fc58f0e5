import { shuffled } from '#backend/ai/learning/quizzes/mixed.ts'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { type Gap, gapSign } from './gap.ts'
import type { Passage } from './lines.ts'
import { happened } from './sentences.ts'

const share = /^\s*(?:درصد|٪|%)/
/** «بیش از ۳۰»: more than one number would be right. */
const loose = /(?:بیش از|بیشتر از|کمتر از|زیر|بالای|حداقل|دست‌کم|حداکثر|over|than|least|most|تا)\s*$/
/** «از ۷ کمتر» */
const looseAfter = /^ (?:\S+ )?(?:یا بیشتر|یا کمتر|کمتر|بیشتر|کوچک‌تر|بزرگ‌تر|بالاتر|پایین‌تر|به بالا|به پایین)(?!\p{L})/u
/** What is over 90 is over 80, too; only in a rule the number is what it says. */
const isVague = (before: string, text: string) =>
  /(?:بیش|بیشتر|کمتر|بزرگ\u200c?تر|کوچک\u200c?تر) از $/.test(before) &&
  !/باید|ممنوع|مجاز|الزامی|اجباری|رایگان|نیاز|موجب|[^ا]ید$/.test(text)
/** «دیابت نوع ۲»: the number belongs to a name. */
const named = /(?:\+|نوع|شماره|شمارهٔ|ماده|مادهٔ|درس|فصل|کلاس|پایه|پایهٔ|ویتامین|گروه) $/
/** «سه لایه: پوسته، گوشته و هسته» can be counted. */
const listed = /\S، \S.* و /
const monthNames = 'فروردین|اردیبهشت|خرداد|تیر|مرداد|شهریور|مهر|آبان|آذر|دی|بهمن|اسفند'

// The number of a name, such as "CO2", says nothing by itself; nor does a day without its month.
const numbers = new RegExp(
  `(?<![A-Za-z\\d۰-۹.,٫٬/:+–-])([\\d۰-۹]{1,7}(?:[٫.][\\d۰-۹]{1,2}|(?:٬[\\d۰-۹]{3})+)?)(?: تا ([\\d۰-۹]{1,4}))?(?![\\d۰-۹]*[.,٫٬/:–-][\\d۰-۹])(?![A-Za-z\\d۰-۹+]|-\\p{L}| (?:${monthNames})(?!\\p{L}))`,
  'gu',
)

/** «در سال …… آغاز شد» */
export function numberGaps(sentence: Passage): Gap[] {
  const { text } = sentence
  return [...text.matchAll(numbers)].flatMap((match) => {
    const [answer, written = '', end] = match
    const before = text.slice(0, match.index)
    const after = text.slice(match.index + answer.length)
    const value = amountOf(written)
    // The number must not stand a second time in the sentence.
    if (
      value < 2 ||
      text.split(written).length > 2 ||
      named.test(before) ||
      isVague(before, text) ||
      /^[0۰]\d|^[0۰][۰-۹]/.test(written)
    )
      return []
    if (/شماره|تلفن/.test(before) && written.length > 4) return []
    if (value < 10 && listed.test(after)) return []
    const isYear =
      (value > 99 &&
        (/(?<!\p{L})(?:سال|in) $/u.test(before) ||
          /^ (?:هجری|میلادی|قمری|شمسی|خورشیدی|پیش از میلاد|قبل از میلاد)/.test(after))) ||
      (value >= 1000 &&
        value < 2100 &&
        (value % 100 !== 0 || (/(?<!\p{L})در $/u.test(before) && !/^ \S*متر/.test(after))))
    const last = end && amountOf(end)
    // «از ۲۲ تا ۶ صبح», «از ۷٫۲ تا ۷٫۶»
    if (last ? last <= value : /^ تا [\d۰-۹]/.test(after) || /[\d۰-۹] تا $/.test(before)) return []
    const most = mostOf(before, value, after)
    const others =
      last && !isYear
        ? otherRanges(value, last, most).map(([from, to]) => `${asIn(written, from)} تا ${asIn(end, to)}`)
        : nearNumbers(value, isYear ? 7 : stepOf(value, after), most, last || value).map((other) =>
            last ? `${asIn(written, other)} تا ${asIn(end, other + last - value)}` : asIn(written, other),
          )
    if (others.length === 0) return []
    const isByText = loose.test(before) || looseAfter.test(after)
    return [{ text: `${before}${gapSign}${after}`, answer, others, isNumber: !last, isByText, sentence }]
  })
}

/** «۵ تا ۶۰» among «۱۰ تا ۶۵» and «۱۵ تا ۷۰» */
function otherRanges(from: number, to: number, most: number): [number, number][] {
  // «۱۶۰۰ تا ۲۵۰۰» among hundreds
  const unit = [100, 10, 5].find((one) => from % one === 0 && to % one === 0)
  const step = unit ?? Math.max(1, Math.round(from / 6))
  const moves = [-2, -1, 1, 2, 3].map((count) => count * step).filter((move) => from + move > 0 && to + move <= most)
  const start = Math.floor(Math.random() * Math.max(1, moves.length - 2))
  return moves.slice(start, start + 3).map((move) => [from + move, to + move])
}

const amountOf = (written: string) => Number(latinDigits(written).replace('٫', '.').replaceAll('٬', ''))

function asIn(written: string, value: number): string {
  const [, part = ''] = /[٫.](.+)$/.exec(written) ?? []
  const plain = part ? value.toFixed(part.length).replace('.', written.includes('٫') ? '٫' : '.') : String(value)
  const grouped = written.includes('٬') ? plain.replace(/\B(?=(?:\d{3})+$)/g, '٬') : plain
  return /\d/.test(written) ? grouped : persianDigits(grouped)
}

/** Nothing has happened in a year to come. */
const thisYear = new Date().getFullYear()
const lastYears = [thisYear - 622, thisYear]

/** What else a question's answer might be: «۳۶» among «۳۰» and «۴۲»; nothing where it isn't a plain number. */
export function numbersNear(question: string, answer: string): string[] | undefined {
  if (!/^[\d۰-۹]+(?:[٫.][\d۰-۹]+)?$/.test(answer)) return undefined
  const value = amountOf(answer)
  const near = nearNumbers(value, /سالی|year/.test(question) ? 7 : 0, Number.POSITIVE_INFINITY, value)
  return near.map((other) => asIn(answer, other))
}

/** No month has 32 days, and no morning 14 o'clock. */
function mostOf(before: string, value: number, after: string): number {
  if (share.test(after)) return 100
  if (value <= 12 && /^ (?:صبح|ظهر|عصر|شب)(?!\p{L})/u.test(after)) return 12
  if (value < 25 && /ساعت /.test(before)) return 24
  return value < 32 && /^ روز (?:است|دارد|می‌شود)$/.test(after) ? 31 : Number.POSITIVE_INFINITY
}

/** A body's heat of 38 degrees stands among 37 and 39, 48 hours among 24 and 72; 0 where it depends on the size. */
function stepOf(value: number, after: string): number {
  if (value > 33 && value < 44 && /^ درجه/.test(after)) return 1
  return value >= 24 && value % 24 === 0 && /^ ساعت/.test(after) ? 24 : 0
}

/** As round as the number itself, and on any side of it: its rank must not tell which one is right. */
function nearNumbers(value: number, least: number, most: number, end: number): number[] {
  const scale = 10 ** (String(value).split('.')[1]?.length ?? 0)
  const whole = Math.round(value * scale)
  const zeros = String(whole).length - String(whole).replace(/0+$/, '').length
  const unit = 10 ** Math.max(0, whole / 10 ** zeros < 10 ? zeros - 1 : zeros)
  // 37 stands among 33 and 41, 60 among 48 and 72.
  const step = least * scale || Math.max(unit, Math.round(whole / (zeros > 0 ? 5 : 10) / unit) * unit)
  const last = lastYears.find((year) => least === 7 && year >= end && year - end < 300) ?? most
  const near = [-3, -2, -1, 1, 2, 3]
    .map((count) => (whole + count * step) / scale)
    .filter((other) => other > 0 && other + end - value <= last)
  const start = Math.floor(Math.random() * Math.max(1, near.length - 2))
  return near.slice(start, start + 3)
}

const counts =
  'یک دو سه چهار پنج شش هفت هشت نه ده یازده دوازده سیزده چهارده پانزده شانزده هفده هجده نوزده بیست سی چهل پنجاه شصت هفتاد هشتاد نود'.split(
    ' ',
  )
const roundCounts = 'ده پانزده بیست سی چهل پنجاه شصت هفتاد هشتاد نود'.split(' ')
/** Elsewhere «دو» belongs to what is told: «مجموع دو عدد». */
const counting =
  /(?<=\s)(?<!(?:^|\s)(?:آنتوان|شارل|نسخه|چند|یکی|با|در|به|هر|بین|میان|مجموع|جمع|درجهٔ?|از|این|آن|بیشتر از|کمتر از|بیش از)\s)(دو|سه|چهار|پنج|شش|هفت|هشت|ده)(?! (?:سوم|چهارم|پنجم|دهم|بعدی) )(?=[ \u200c]ضلعی است$| \S+(?: \S+){0,2} (?:دارد|دارند|داره|دارن|داشت|داشتند|است|هستند|طول کشید|تقسیم می‌شو(?:د|ند))$)/
/** «هفته‌ای یک بار», «ظرف دو دقیقه» */
const measured =
  /(?<=\S \S+\s|(?:ظرف|مدت|تا)\s)(?<!(?:یکی|یک|دو|سه|چهار|پنج|شش|هفت|هشت|ده) )(?!(?<=در )یک)(یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|یازده|دوازده|سیزده|چهارده|پانزده|شانزده|هفده|هجده|نوزده|بیست|سی|چهل|پنجاه|شصت|هفتاد|هشتاد|نود)(?= (?:سالگی|درصد|درجه|رکعت|ضربه|رنگ|قسمت|بازیکن|باب|جلد|سال|ماه|هفته|روز|ساعت|دقیقه|ثانیه|بار|متر|سانتی‌متر|کیلومتر|کیلو|کیلوگرم|لیتر|قاشق|لیوان|پیمانه|عدد|نفر|برابر|مرحله|مرتبه)(?![\p{L}\u200c]))/u

/** «کلمب با سه کشتی سفر کرد» */
const told = new RegExp(
  `(?<!(?:هر|این|آن|بین|میان|از|به|در|چند|نسخه|آنتوان|شارل) )(?<=\\S )(${counts.slice(1).join('|')})(?= \\S{3,} )`,
)

/** «قلب …… حفره دارد» */
export function countGaps(sentence: Passage): Gap[] {
  const { text } = sentence
  const match =
    measured.exec(text) ??
    (/ و .*$/.test(text) ? null : counting.exec(text)) ??
    (happened(text) ? told.exec(text) : null)
  const answer = match?.[1]
  if (
    !match ||
    !answer ||
    isVague(text.slice(0, match.index), text) ||
    looseAfter.test(text.slice(match.index + answer.length)) ||
    // «دو مرحلهٔ رم و غیر رم دارد» can be counted.
    (answer === 'دو' && / و \S+(?: \S+)? (?:دارد|دارند|است|هستند)$/.test(text)) ||
    listed.test(text) ||
    text.split(` ${answer} `).length > 2 ||
    text.includes(` ${persianDigits(counts.indexOf(answer) + 1)} `)
  )
    return []
  // «هفت تا نه ساعت»: not up to six.
  const from = counts.indexOf(/(\S+) تا $/.exec(text.slice(0, match.index))?.[1] ?? '')
  // «بیست دقیقه» among «پانزده» and «سی»
  const all = roundCounts.includes(answer) ? roundCounts : counts
  const at = all.indexOf(answer)
  const near = all
    .slice(Math.max(0, at - 3), at + 4)
    .filter(
      (word) => word !== answer && word !== 'نه' && counts.indexOf(word) > from && !` ${text} `.includes(` ${word} `),
    )
    .slice(0, /روز (?:در|از) هفته/.test(text) ? 7 - Math.max(0, at - 3) : undefined)
  const others = shuffled(near).slice(0, 3)
  const gap = `${text.slice(0, match.index)}${gapSign}${text.slice(match.index + answer.length)}`
  return [{ text: gap, answer, others, isNumber: false, isByText: false, sentence }]
}
