import Fraction from 'fraction.js'
import { persianNumber } from '../amount-text.ts'
import { Telling } from '../word-problems/scenes/telling.ts'
import { stemOf } from '../word-problems/stories/nouns.ts'
import type { TopicAnswer } from './topic.ts'

const thing = '(?:تا |عدد |کیلو |بسته )?(\\p{L}{2,}(?: کن)?)'
const coin = '(?: ?(?:تومان|تومن|ریال)\\p{L}*)?'
const purchase = `# ${thing} و # ${thing}~#${coin}`

/** «۲ خودکار و ۳ مداد ۳۸ هزار تومان، ۱ خودکار و ۱ مداد ۱۵ هزار تومان»: what each of them costs. */
export function twoPrices(text: string): TopicAnswer | undefined {
  const telling = new Telling(text.replace(/(?<![\d.])1 (?=\p{L})/gu, '1 تا '))
  const [first, second] = [telling.take(purchase), telling.take(purchase)]
  if (!first || !second || !telling.isDone || !/چند|چقدر|هر /.test(text)) return undefined
  const names = [first[1]!, first[3]!]
  const order = names.map((name) => [1, 3].find((at) => stemOf(second[at]!) === stemOf(name)))
  if (order.includes(undefined) || order[0] === order[1]) return undefined
  const [a, b, whole] = [first[0]!, first[2]!, first[4]!].map((one) => new Fraction(one)) as [
    Fraction,
    Fraction,
    Fraction,
  ]
  const [c, d] = order.map((at) => new Fraction(second[at! - 1]!)) as [Fraction, Fraction]
  const other = new Fraction(second[4]!)
  const divisor = a.mul(d).sub(b.mul(c))
  if (divisor.n === 0n) return undefined
  const prices = [whole.mul(d).sub(b.mul(other)).div(divisor), a.mul(other).sub(whole.mul(c)).div(divisor)]
  if (prices.some((price) => price.lte(0) || price.d !== 1n)) return undefined
  const [, unit = ''] = /(تومان|تومن|ریال)/.exec(text) ?? []
  const told = prices.map(
    (price, at) => `${names[at]}: ${persianNumber(price.valueOf())}${unit && ` ${unit.replace('تومن', 'تومان')}`}`,
  )
  const question = text.slice(Math.max(text.lastIndexOf('قیمت'), text.lastIndexOf('هر '), text.lastIndexOf('چند')))
  const asked = names.flatMap((name, at) => (question.includes(name) ? [at] : []))
  const wanted = asked.length === 1 ? asked : [0, 1]
  return {
    label: 'دستگاه دو معادله',
    question: text,
    answer: wanted.map((at) => told[at]).join('، '),
    values: wanted.map((at) => prices[at]!.valueOf()),
    steps: [
      {
        title: 'نوشتن دو معادله',
        text: `قیمت ${names[0]} را $x$ و قیمت ${names[1]} را $y$ می‌نامیم:\n$${a.toFraction()}x + ${b.toFraction()}y = ${whole.toFraction()}$\n$${c.toFraction()}x + ${d.toFraction()}y = ${other.toFraction()}$`,
        hint: 'برای هر خرید یک معادله بنویسید.',
      },
      {
        title: 'حل دستگاه',
        text: `$x = ${prices[0]!.toFraction()}$ و $y = ${prices[1]!.toFraction()}$`,
        hint: 'یکی از مجهول‌ها را حذف کنید.',
      },
    ],
    method: 'جای‌گذاری قیمت‌ها در هر دو خرید',
    check: 'با این قیمت‌ها هر دو خرید همان مبلغ می‌شود.',
  }
}
