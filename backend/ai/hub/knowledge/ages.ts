import { latinDigits } from '#backend/core/digits.ts'
import { remembered } from '#backend/core/remembered.ts'

type Years = readonly [from: number, to: number]

const stages: readonly (readonly [said: RegExp, years: Years])[] = [
  [/نوزاد|شیرخوار/u, [0, 1.5]],
  [/(?<!کودک و )(?:نوجوان|نوجوون)/u, [11, 19]],
  [/سالمند|پیرمرد|پیرزن/u, [60, 120]],
]
const counted = 'یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده'
const aged = new RegExp(
  `(?<![\\p{L}\\d])(\\d+|${counted})[ \\u200c]?(سال|ماه)(?:ه(?:[ \\u200c]?ا[مش])?|شه|گی|ست|م)(?!\\p{L})`,
  'u',
)

/** The years of life that a text speaks of: «۲ سالشه», «هفت‌ماهه», «نوجوان». */
const yearsIn = remembered((text: string): Years | undefined => {
  const [, count, unit] = aged.exec(latinDigits(text)) ?? []
  if (!count) return stages.find(([said]) => said.test(text))?.[1]
  const years = (Number(count) || counted.split('|').indexOf(count) + 1) / (unit === 'ماه' ? 12 : 1)
  return [years * 0.8, years * 1.25]
})

const ofChild = /کودک|نوزاد/u
const namesChild =
  /بچ|کودک|نوزاد|پسر|دختر|نوه|شیرخوار|فرزند|مهد|مدرسه|دبستان|کلاس|ماهه|ماهگی|سالگی|ساله|سالشه|زاد|نوجوان|باردار|حامل|زایمان/u

/** «بینیم گرفته» speaks of no child. */
export const isForChildOnly = (title: string, question: string): boolean =>
  ofChild.test(title) && !namesChild.test(question)

const ofSmallChild = /کودک|نوزاد|بچه|بچم/u

/** What is said of a teenager who doesn't talk is no answer for a child of two, and neither is a lullaby for a son of 24. */
export function isForOtherAge(title: string, question: string): boolean {
  const [meant, asked] = [yearsIn(title), yearsIn(question)]
  if (asked && asked[0] > 14 && ofSmallChild.test(title)) return true
  return meant !== undefined && asked !== undefined && (asked[1] < meant[0] || asked[0] > meant[1])
}
