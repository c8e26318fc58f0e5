import { persianDigits } from '#backend/core/digits.ts'
import { persianNumber } from '../amount-text.ts'
import type { Step } from '../steps.ts'
import { Telling } from '../word-problems/scenes/telling.ts'
import type { TopicAnswer } from './topic.ts'

const step = (title: string, formula: string, hint: string): Step => ({ title, text: `$${formula}$`, hint })
const told = (value: number) => persianNumber(Number(value.toFixed(3)))

/** What a loan costs each month, or as a whole. */
export function loan(text: string): TopicAnswer | undefined {
  const telling = new Telling(text)
  const rate = telling.one('# ?%')
  const months = telling.one('# ?(?:ماه|قسط)')
  const years = months ? undefined : telling.one('# ?سال')
  const sum = telling.one('#')
  const isWhole = telling.says(
    'کل بازپرداخت|(?:کلا|در کل|جمعا|روی هم)~(?:چند|چقد)|(?:چند|چقد)\\p{L}*~(?:کلا|در کل|جمعا)',
  )
  const isAsked = isWhole || telling.says('قسط|ماهی|ماهانه|هر ماه')
  if (
    !/وام|تسهیلات/.test(text) ||
    !rate ||
    !isAsked ||
    !telling.isDone ||
    /% (?:پیش|تخفیف)|تنفس|جریمه|زودتر/.test(text)
  )
    return undefined
  const [whole, monthly, count] = [Number(sum), Number(rate) / 1200, Number(months ?? Number(years) * 12)]
  if (!(monthly > 0 && count > 0 && whole >= 1_000_000)) return undefined
  const unit = telling.coin
  const growth = (1 + monthly) ** count
  const part = (whole * monthly * growth) / (growth - 1)
  let rest = whole
  for (let month = 0; month < count; month += 1) rest = rest * (1 + monthly) - part
  if (Math.abs(rest) > 1) return undefined
  const rounded = Math.round(part)
  const all = Math.round(part * count)
  const after = unit && ` ${unit}`
  return {
    label: 'قسط وام',
    question: `${isWhole ? 'کل بازپرداخت' : 'قسط'} وام ${told(whole)}${after} با سود ${persianDigits(rate)}٪ در ${told(count)} ماه`,
    answer: isWhole ? `حدود ${told(all)}${after}` : `حدود ${told(rounded)}${after} در ماه`,
    values: [isWhole ? all : rounded],
    steps: [
      step('نرخ هر ماه', `i = \\frac{${rate}}{1200}`, 'نرخ سالانه را بر ۱۲ تقسیم کنید.'),
      step(
        'فرمول قسط',
        `\\frac{${whole} \\times i \\times (1 + i)^{${count}}}{(1 + i)^{${count}} - 1} \\approx ${rounded}`,
        'مبلغ وام، نرخ ماهانه و تعداد قسط‌ها را در فرمول بگذارید.',
      ),
      ...(isWhole
        ? [step('همهٔ قسط‌ها', `${count} \\times ${rounded} \\approx ${all}`, 'قسط را در تعداد ماه‌ها ضرب کنید.')]
        : []),
    ],
    concept: 'هر قسط بخشی از اصل وام و سود همان ماه است؛ کارمزدهای دیگر بانک در آن نیست.',
    method: 'بازپرداخت ماه به ماه',
    check: `پس از ${told(count)} قسط چیزی از وام نمی‌ماند.`,
  }
}
