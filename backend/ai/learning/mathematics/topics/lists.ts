import Fraction from 'fraction.js'
import { persianDigits } from '#backend/core/digits.ts'
import { numberTex, resultTex, roughText } from '../tex.ts'
import { fitsCount, listOf, numbers } from '../word-problems/averages.ts'
import { worded } from '../word-problems/word-problem.ts'
import type { Topic } from './topic.ts'

const marks = '[{count} (تا|عدد)] [عدد‌های|اعداد|داده‌های|نمرات|نمره‌های|عدد]'
const end = String.raw`(?! و|[،,]| ?[\d.])`
const inOrder = (all: readonly number[]) => `$${all.join(', ')}$`

/** Of several numbers, and of two amounts. */
export const lists: readonly Topic[] = [
  {
    wordings: [`${worded(`میانه [ی] ${marks}`)}[: ]*${numbers}${end}`],
    solve(found) {
      const sorted = listOf(found).sort((one, other) => one - other)
      if (!fitsCount(found)) return undefined
      const half = Math.floor(sorted.length / 2)
      const [low, high] = [sorted[sorted.length % 2 ? half : half - 1]!, sorted[half]!]
      const value = new Fraction(low).add(high).div(2)
      const below = sorted.filter((one) => value.gt(one)).length
      if (below > half || sorted.filter((one) => value.lt(one)).length > half) return undefined
      return {
        label: 'میانه',
        question: `میانهٔ ${inOrder(listOf(found))}`,
        answer: `$${numberTex(value, 'decimal')}$`,
        values: [value.valueOf()],
        steps: [
          { title: 'مرتب کردن عددها', text: inOrder(sorted), hint: 'عددها را از کوچک به بزرگ بنویسید.' },
          {
            title: 'عدد وسط',
            text:
              low === high && sorted.length % 2
                ? `$${low}$`
                : `$\\frac{${low} + ${high}}{2} = ${numberTex(value, 'decimal')}$`,
            hint: 'عدد وسط را بردارید؛ اگر دو عدد در وسط است، میانگین آن دو را.',
          },
        ],
        concept: 'نیمی از عددها از میانه کوچک‌تر و نیمی بزرگ‌ترند.',
        mistakes: ['مرتب نکردن عددها'],
        method: 'شمردن عددهای دو طرف',
        check: 'در هر دو طرف میانه به یک اندازه عدد هست.',
      }
    },
  },
  {
    wordings: [`${worded(`(مد|نما|نمای) [ی] ${marks}`)}[: ]*${numbers}${end}`],
    solve(found) {
      const all = listOf(found)
      const often = (one: number) => all.filter((other) => other === one).length
      const most = Math.max(...all.map(often))
      const modes = [...new Set(all.filter((one) => often(one) === most))]
      if (most === 1 || !fitsCount(found)) return undefined
      return {
        label: 'نما',
        question: `نمای ${inOrder(all)}`,
        answer: modes.map((one) => `$${one}$`).join(' و '),
        values: modes,
        steps: [
          {
            title: 'شمردن تکرارها',
            text: [...new Set(all)].map((one) => `$${one}$: ${persianDigits(often(one))} بار`).join('\n'),
            hint: 'ببینید هر عدد چند بار آمده است.',
          },
        ],
        concept: 'نما (مد) عددی است که بیشتر از بقیه تکرار شده است.',
        method: 'شمردن دوباره',
        check: `هیچ عدد دیگری ${persianDigits(most)} بار یا بیشتر نیامده است.`,
      }
    },
  },
  {
    wordings: [`${worded(`(?<asked>واریانس|انحراف معیار) [ی] ${marks}`)}[: ]*${numbers}${end}`],
    solve(found) {
      const all = listOf(found)
      const mean = all.reduce((sum, one) => sum.add(one), new Fraction(0)).div(all.length)
      const squares = all.map((one) => new Fraction(one).sub(mean).pow(2) as Fraction)
      const variance = squares.reduce((sum, one) => sum.add(one), new Fraction(0)).div(all.length)
      // The mean of the squares without the square of the mean comes to the same.
      const again = all.reduce((sum, one) => sum + one * one, 0) / all.length - mean.valueOf() ** 2
      if (Math.abs(again - variance.valueOf()) > 1e-6 * Math.max(1, again)) return undefined
      const isVariance = found.asked === 'واریانس'
      const deviation = Math.sqrt(variance.valueOf())
      return {
        label: found.asked!,
        question: `${found.asked} ${inOrder(all)}`,
        answer: isVariance
          ? `$${resultTex(variance, 'decimal')}$`
          : `$${Number.isInteger(deviation) ? deviation : `\\sqrt{${numberTex(variance)}} \\approx ${roughText(deviation)}`}$`,
        values: [isVariance ? variance.valueOf() : deviation],
        steps: [
          { title: 'میانگین', text: `$${numberTex(mean, 'decimal')}$`, hint: 'مجموع عددها را بر تعدادشان تقسیم کنید.' },
          {
            title: 'میانگین مربع فاصله‌ها',
            text: `$\\frac{${squares.map((one) => numberTex(one, 'decimal')).join(' + ')}}{${all.length}} = ${numberTex(variance, 'decimal')}$`,
            hint: 'فاصلهٔ هر عدد از میانگین را به توان دو برسانید و میانگین بگیرید.',
          },
          ...(isVariance
            ? []
            : [{ title: 'جذر واریانس', text: `$\\sqrt{${numberTex(variance)}}$`, hint: 'از واریانس جذر بگیرید.' }]),
        ],
        concept: 'انحراف معیار جذر واریانس است.',
        method: 'محاسبهٔ دوباره به روش دیگر',
        check: 'میانگین مربع‌ها منهای مربع میانگین همین شد.',
      }
    },
  },
  {
    wordings: [worded('نسبت [عدد] {a} به [عدد] {b} [را|رو] [ساده]')],
    solve({ a, b }) {
      const value = new Fraction(a!).div(b!)
      const [top, bottom] = [persianDigits(String(value.n)), persianDigits(String(value.d))]
      return {
        label: 'نسبت',
        question: `نسبت ${persianDigits(a!)} به ${persianDigits(b!)}`,
        answer: `${top} به ${bottom}`,
        values: [value.valueOf()],
        steps: [
          {
            title: 'ساده کردن',
            text: `$\\frac{${a}}{${b}} = \\frac{${value.n}}{${value.d}}$`,
            hint: 'هر دو عدد را بر بزرگ‌ترین شمارندهٔ مشترکشان تقسیم کنید.',
          },
        ],
        method: 'ضرب دوباره',
        check: `$${a} \\times ${value.d} = ${b} \\times ${value.n}$`,
      }
    },
  },
]
