import Fraction from 'fraction.js'
import { persianDigits } from '#backend/core/digits.ts'
import { polynomialTex } from '../polynomial.ts'
import { numberTex } from '../tex.ts'
import { listOf, numbers } from '../word-problems/averages.ts'
import { stepOf } from '../word-problems/sequences.ts'
import { worded } from '../word-problems/word-problem.ts'
import { shortAnswer, type Topic } from './topic.ts'

const end = String.raw`(?:[،, ]*(?:و )?\?)*(?! و|[،,]| ?[\d.])`
const name = '[دنباله|الگو|الگوی|سری] [ی] [عددی|حسابی|هندسی|فیبوناچی]'
const inOrder = (all: readonly number[]) => `$${all.join(', ')}$`

/** The next number, where one simple rule explains all before it. */
function nextOf(all: readonly number[]): { next: number; rule: string } | undefined {
  const last = all.at(-1)!
  const step = stepOf(all, (next, before) => next - before)
  if (step !== undefined)
    return { next: last + step, rule: `هر بار $${step}$ ${step < 0 ? 'یعنی کم' : 'اضافه'} می‌شود.` }
  const ratio = stepOf(all, (next, before) => next / before)
  if (ratio !== undefined)
    return { next: last * ratio, rule: `هر عدد $${numberTex(new Fraction(ratio))}$ برابر قبلی است.` }
  if (all.length < 4) return undefined
  const steps = all.slice(1).map((next, index) => next - all[index]!)
  const growth = stepOf(steps, (next, before) => next - before)
  if (growth !== undefined) {
    return {
      next: last + steps.at(-1)! + growth,
      rule: `فاصله‌ها ${steps.map((one) => `$${one}$`).join('، ')} هستند و هر بار $${growth}$ تغییر می‌کنند.`,
    }
  }
  const isSum = all.slice(2).every((one, index) => one === all[index]! + all[index + 1]!)
  return isSum ? { next: last + all.at(-2)!, rule: 'هر عدد مجموع دو عدد قبلی است.' } : undefined
}

/** Numbers that follow a rule. */
export const patterns: readonly Topic[] = [
  {
    wordings: [
      `${worded(`(عدد|جمله) [ی] (بعدی|بعد) [در] [این] ${name}`)}[: ]*${numbers}${end}`,
      `${worded(`[${name}] [الگو را ادامه دهید]`)}[: ]*${numbers}${end}${worded(' [عدد|جمله] [ی] (بعدی|بعد)‌(اش|ش)?')}`,
      `${worded(`الگو [ی] [عددی] [را|رو] ادامه (دهید|بده|بدید)`)}[: ]*${numbers}${end}`,
    ],
    solve(found) {
      const all = listOf(found)
      const result = all.length > 2 ? nextOf(all) : undefined
      if (!result || !Number.isInteger(result.next * 1000)) return undefined
      const { next, rule } = result
      return shortAnswer(
        'الگوی عددی',
        `عدد بعدی ${inOrder(all)}`,
        `$${next}$`,
        next,
        ['پیدا کردن قاعده', rule, 'فاصلهٔ هر دو عدد کنار هم را بنویسید؛ اگر یکی نبود، نسبتشان را.'],
        'همین قاعده همهٔ عددهای پیش از آن را هم می‌سازد.',
      )
    },
  },
  {
    wordings: [
      `${worded(`(جمله عمومی|جمله [ی] n ?ام|فرمول) [ی] [این] ${name}`)}[: ]*${numbers}${end}`,
      `${worded(`${name}`)}[: ]*${numbers}${end}${worded(' (جمله [ی] عمومی|جمله [ی] n ?ام)‌(اش|ش)?')}`,
    ],
    solve(found) {
      const all = listOf(found)
      const step = stepOf(all, (next, before) => next - before)
      const ratio = stepOf(all, (next, before) => next / before)
      const first = all[0]!
      if (step === undefined && !(ratio && Number.isInteger(ratio))) return undefined
      const answer =
        step === undefined
          ? `${first === 1 ? '' : `${first} \\times `}${ratio}^{n - 1}`
          : polynomialTex([new Fraction(first - step), new Fraction(step)], 'n')
      return shortAnswer(
        'جملهٔ عمومی',
        `جملهٔ عمومی دنبالهٔ ${inOrder(all)}`,
        `$${answer}$`,
        [],
        [
          step === undefined ? 'دنبالهٔ هندسی' : 'دنبالهٔ حسابی',
          step === undefined
            ? `$a_n = a_1 \\times q^{n - 1} = ${answer}$`
            : `$a_n = ${first} + (n - 1) \\times ${step} = ${answer}$`,
          'اول قدرنسبت را پیدا کنید.',
        ],
        `با $n = 1$ و $n = 2$ عددهای ${persianDigits(first)} و ${persianDigits(all[1]!)} به دست می‌آیند.`,
      )
    },
  },
  {
    wordings: [
      `${worded(`قدر‌نسبت [ی] [این] ${name}`)}[: ]*${numbers}${end}`,
      `${worded(name)}[: ]*${numbers}${end}${worded(' قدر‌نسبت‌(ش|آن)?')}`,
    ],
    solve(found) {
      const all = listOf(found)
      const step = stepOf(all, (next, before) => next - before)
      const ratio = stepOf(all, (next, before) => next / before)
      const value = step ?? ratio
      if (value === undefined) return undefined
      const [one, other] = [all[0]!, all[1]!]
      return shortAnswer(
        'قدرنسبت',
        `قدرنسبت دنبالهٔ ${inOrder(all)}`,
        `$${numberTex(new Fraction(value))}$`,
        value,
        [
          step === undefined ? 'نسبت دو جمله' : 'تفاضل دو جمله',
          step === undefined
            ? `$${other} \\div ${one} = ${numberTex(new Fraction(value))}$`
            : `$${other} - ${one} = ${value}$`,
          'جملهٔ دوم را با جملهٔ اول مقایسه کنید.',
        ],
        'میان همهٔ جمله‌های کنار هم یکی است.',
      )
    },
  },
]
