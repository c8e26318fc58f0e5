import { numberWords } from '#backend/core/number-words.ts'
import { isCounted, isNamed, type Place } from './named-digits.ts'
import { amountWords, inGroups } from './spoken-numbers.ts'

const isSet = ({ before, after }: Place) =>
  /(?<!\p{L})(?:والیبال|تنیس|پینگ‌?پنگ|بدمینتون|ست|ست‌ها)(?!\p{L})/u.test(before) &&
  (/\d[-–]\d+،\s$/.test(before) || /^،\s\d+[-–]\d/.test(after))

const isScore = (place: Place) =>
  !isCounted(place.after) && (/(?<!\p{L})ست \p{L}+\s$/u.test(place.before) || isSet(place) || isResult(place))

const isResult = ({ before, after }: Place) =>
  /(?<!\p{L})(?:بردی?م?|باختی?م?|نتیجهٔ?|بازی|شکست|مساوی|تساوی|پیروز|برنده|پنالتی|دربی|فینال|مسابقه|عقب|گل)(?!\p{L})/u.test(
    `${/[^.،؟!\n]*$/.exec(before)} ${/^[^.،؟!\n]*/.exec(after)}`,
  )

/** «۱۰-۱۲ نفر», «۳-۱ بردیم», «بند ۳-۲» */
export function pairWords(from: string, to: string, place: Place): string {
  const isPart = /(?:شکل|جدول|نمودار|بند|ماده|پلاک|ایران|صندوق پستی)ٔ?\s$/.test(place.before)
  // «نیمسال ۱-۱۴۰۴»
  if (isPart || (from.length < 3 && /^1[34]\d\d$/.test(to) && !isCounted(place.after))) {
    return `${amountWords(from)}، ${amountWords(to)}`
  }
  // «سال تحصیلی ۱۴۰۴-۰۵»
  if (/^(?:1[34]|20)\d\d$/.test(from) && /^\d\d$/.test(to) && /(?<!\p{L})سال/u.test(place.before)) {
    return `${amountWords(from)} تا ${amountWords(from.slice(0, 2) + to)}`
  }
  if (isNamed(from, place)) return inGroups(from) + (to.length < 3 && from.length > 6 ? ' تا ' : '، ') + inGroups(to)
  // «۴-۸۸۷۷۶۶۵۱» are four numbers.
  if (isNamed(to, place) && from.length === 1 && to.length > 6) return `${inGroups(to)} تا ${numberWords(Number(from))}`
  if (isNamed(to, place)) return `${inGroups(from)}، ${inGroups(to)}`
  const [first, last] = [from, to].map((number) => Number(number.replace(/[,٬]/g, '').replace(/[/٫]/, '.')))
  const isClock = /(?:ساعت|شیفت(?: شب)?)\s$/.test(place.before)
  // «۱۲-۱۰ نفر», typed from right to left.
  const isTurned =
    !isClock && first! > last! && from.length === to.length && (isCounted(place.after) || /^\s?[%٪]/.test(place.after))
  if (isTurned) return `${amountWords(to)} تا ${amountWords(from)}`
  const isEarly = /^\s?قبل از میلاد/.test(place.after)
  const isRange = isEarly || (first! < last! && to.length - from.length < 3 && !isScore(place))
  const sign = isRange || isClock ? ' تا ' : isScore(place) ? ' بر ' : '، '
  return amountWords(from) + sign + amountWords(to)
}
