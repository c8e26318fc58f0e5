import { persianDigits } from '#backend/core/digits.ts'
import { persianNumber } from '../amount-text.ts'
import type { Step } from '../steps.ts'
import { worded } from '../word-problems/word-problem.ts'
import type { Topic } from './topic.ts'

const rated = '[با] [نرخ] (سود|بهره|کارمزد) [ی] {rate} % [سالانه]'
const during = '[در|برای|با بازپرداخت|طی] ({months} (ماهه|ماه|قسط|قسطه|قسطی)|{years} (ساله|سال))'
const part =
  '[بگیرم|بگیریم|گرفتم|بگیرید] [ماهی|هر ماه|ماهانه] [قسط ماهی|قسط ماهیانه|قسط ماهانه|قسطش چنده|قسطش|قسط آن|هر قسط|هر قسطش|قسطاش|قسط ماهانه|قسط ماهانه‌اش|باید] [چقدر|چند] [بدم|بدهم|باید بدم|باید بدهم|بپردازم]'
const step = (title: string, formula: string, hint: string): Step => ({ title, text: `$${formula}$`, hint })
const told = (value: number) => persianNumber(Number(value.toFixed(3)))

/** What a loan costs each month. */
export const loans: readonly Topic[] = [
  {
    wordings: [
      `[مبلغ] [هر] قسط [ماهانه] [ی] وام [ی] {sum$} ${rated} ${during}`,
      `[مبلغ] [هر] قسط [ماهانه] [ی] وام [ی] {sum$} ${during} ${rated}`,
      `{sum$} وام ~ ${rated} ${during} ${part}`,
      `{sum$} وام ~ ${during} ${rated} ${part}`,
      `~ وام [ی] {sum$} ~ ${rated} ${during} ${part}`,
      `~ وام [ی] {sum$} ~ ${during} ${rated} ${part}`,
    ].map(worded),
    solve({ sum, rate, months, years, unit }) {
      const [whole, monthly, count] = [Number(sum), Number(rate) / 1200, months ? Number(months) : Number(years) * 12]
      if (!(monthly > 0 && count > 0 && whole > 1000)) return undefined
      const growth = (1 + monthly) ** count
      const part = (whole * monthly * growth) / (growth - 1)
      let rest = whole
      for (let month = 0; month < count; month += 1) rest = rest * (1 + monthly) - part
      if (Math.abs(rest) > 1) return undefined
      const rounded = Math.round(part)
      return {
        label: 'قسط وام',
        question: `قسط وام ${told(whole)}${unit ? ` ${unit}` : ''} با سود ${persianDigits(rate!)}٪ در ${told(count)} ماه`,
        answer: `حدود ${told(rounded)}${unit ? ` ${unit}` : ''} در ماه`,
        values: [rounded],
        steps: [
          step('نرخ هر ماه', `i = \\frac{${rate}}{1200}`, 'نرخ سالانه را بر ۱۲ تقسیم کنید.'),
          step(
            'فرمول قسط',
            `\\frac{${whole} \\times i \\times (1 + i)^{${count}}}{(1 + i)^{${count}} - 1} \\approx ${rounded}`,
            'مبلغ وام، نرخ ماهانه و تعداد قسط‌ها را در فرمول بگذارید.',
          ),
        ],
        concept: 'هر قسط بخشی از اصل وام و سود همان ماه است؛ کارمزدهای دیگر بانک در آن نیست.',
        method: 'بازپرداخت ماه به ماه',
        check: `پس از ${told(count)} قسط چیزی از وام نمی‌ماند.`,
      }
    },
  },
]
