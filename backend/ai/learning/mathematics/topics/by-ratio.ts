import { persianNumber } from '../amount-text.ts'
import { Telling } from '../word-problems/scenes/telling.ts'
import type { TopicAnswer } from './topic.ts'

const people = 'نفر|بچه|برادر|خواهر|شریک|وارث|فرزند|دوست|قسمت|بخش|کارگر|گروه|عدد|پسر|دختر'

/** «۱۲۰ میلیون را به نسبت ۱ و ۲ و ۳ تقسیم کن», also the angles of a triangle. */
export function byRatio(text: string): TopicAnswer | undefined {
  const [written = '', list = ''] =
    /نسبت(?: ی| های|ش| ?شون| ?شان)?(?: \p{L}+)?(?: 2 \p{L}{3,})? ?(\d+(?:(?: به | و |، ?|, ?| ?: ?)\d+)+)/u.exec(
      text,
    ) ?? []
  const shares = (list.match(/\d+/g) ?? []).map(Number)
  const telling = new Telling(text.replace(written, ''))
  const isTriangle = /زاویه.*مثلث|مثلث.*زاویه/.test(text)
  if (
    shares.length < 2 ||
    !(isTriangle || /تقسیم|قسمت|پخش|(?:مجموع|جمع).*(?:هر کدام|هر یک|هر 1|عدد)/.test(text)) ||
    /بیشتر|کمتر|سهم اول|%/.test(text)
  )
    return undefined
  const count = telling.one(`# (?:تا )?(?:${people}|زاویه)`)
  const whole = isTriangle ? '180' : telling.one('#')
  const all = shares.reduce((sum, one) => sum + one)
  const part = Number(whole) / all
  const fits = !count || Number(count) === shares.length
  if (!whole || !telling.isDone || !fits || (isTriangle && shares.length !== 3)) return undefined
  const [, coin] = /\d ?(تومان|تومن|ریال|کیلو|متر)/.exec(text) ?? []
  const unit = isTriangle ? 'درجه' : coin?.replace('تومن', 'تومان')
  const values = shares.map((one) => Number((one * part).toFixed(2)))
  // Things are given away as a whole.
  if (!unit && Number(whole) < 1000 && !values.every(Number.isInteger)) return undefined
  const question = text.slice(text.lastIndexOf(written) + written.length)
  const wanted = /بزرگ|بیشترین/.test(question)
    ? [Math.max(...values)]
    : /کوچ|کمترین/.test(question)
      ? [Math.min(...values)]
      : values
  const told = (value: number) => `${persianNumber(value)}${unit ? ` ${unit}` : ''}`
  return {
    label: 'تقسیم به نسبت',
    question: text,
    answer: wanted.map(told).join(' و '),
    values: wanted,
    steps: [
      {
        title: 'اندازهٔ یک سهم',
        text: `$${whole} \\div (${shares.join(' + ')}) = ${Number(part.toFixed(2))}$`,
        hint: isTriangle
          ? 'مجموع زاویه‌های مثلث ۱۸۰ درجه است؛ آن را بر مجموع سهم‌ها تقسیم کنید.'
          : 'همه را بر مجموع سهم‌ها تقسیم کنید.',
      },
      { title: 'سهم هر کدام', text: values.map(told).join(' و '), hint: 'اندازهٔ یک سهم را در هر عدد نسبت ضرب کنید.' },
    ],
    method: 'جمع سهم‌ها',
    check: `مجموع سهم‌ها ${persianNumber(Number(whole))} است.`,
  }
}
