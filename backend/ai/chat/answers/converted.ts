import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { plainText } from '#backend/core/plain-text.ts'
import type { Answerer } from './answer.ts'

/** By kind: what each is called, how much of the first it is, and how it is written. */
const measures: readonly (readonly (readonly [called: string, size: number, name: string])[])[] = [
  [
    ['گرم', 1, 'گرم'],
    ['کیلو(?:گرم)?', 1000, 'کیلوگرم'],
    ['تن', 1_000_000, 'تن'],
    ['پوند', 453.592, 'پوند'],
    ['اونس|انس', 28.3495, 'اونس'],
    ['مثقال', 4.608, 'مثقال'],
    ['سیر', 75, 'سیر'],
  ],
  [
    ['سانت(?:ی ?متر|یمتر)?|سانتی', 1, 'سانتی‌متر'],
    ['میلی ?متر', 0.1, 'میلی‌متر'],
    ['متر', 100, 'متر'],
    ['کیلومتر', 100_000, 'کیلومتر'],
    ['اینچ', 2.54, 'اینچ'],
    ['فوت|فیت', 30.48, 'فوت'],
    ['یارد', 91.44, 'یارد'],
    ['مایل', 160_934.4, 'مایل'],
  ],
  [
    ['لیتر', 1, 'لیتر'],
    ['سی ?سی|میلی ?لیتر', 0.001, 'میلی‌لیتر'],
    ['گالن', 3.785, 'گالن'],
  ],
  [
    ['متر ?مربع', 1, 'متر مربع'],
    ['هکتار', 10_000, 'هکتار'],
  ],
]

const asked =
  /^.{0,14}?(\d+(?:[.,]\d+)?) (.+?)(?: میشه| برابر| یعنی| به| رو)* چند (?:تا )?(.+?)(?:ه|ست| است| میشه| می ?شود)?$/u

/** «۱۷۵ پوند چند کیلوئه» */
export const converted: Answerer = ({ text }) => {
  const plain = latinDigits(plainText(text))
    .replace(/[\u200c\s]+/g, ' ')
    .replace(/[؟?!.\s]+$/, '')
    .replace(/(?<=کیلو)(?:ی|ئ)?ه$/, '')
  const [, amount, from, to] = asked.exec(plain) ?? []
  if (!amount) return undefined
  for (const kind of measures) {
    const called = (said: string) => kind.find(([names]) => new RegExp(`^(?:${names})$`, 'u').test(said))
    const [one, other] = [called(from!), called(to!)]
    if (!one || !other || one === other) continue
    const result = (Number(amount.replace(',', '.')) * one[1]) / other[1]
    const exact = result.toLocaleString('en', { maximumSignificantDigits: 5 })
    const told = persianDigits(exact.replaceAll(',', '٬').replace('.', '٫'))
    return { text: `${persianDigits(amount)} ${one[2]} حدود ${told} ${other[2]} است.` }
  }
}
