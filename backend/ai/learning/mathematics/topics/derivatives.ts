import {
  derivative,
  heightAt,
  type Node,
  number,
  power,
  product,
  quotientOf,
  split,
  sum,
  tex,
} from '../function-of-x.ts'
import { readFunction } from '../read-function.ts'
import { formula, type Topic } from './topic.ts'

/** As the rule for quotients leaves it, above one line. */
function slopeTex(node: Node): string {
  const [top, bottom] = quotientOf(node) ?? []
  if (!top || !bottom) return tex(derivative(node))
  const above = sum([product([derivative(top), bottom]), product([number(-1), top, derivative(bottom)])])
  return `\\frac{${tex(above)}}{${tex(power(bottom, number(2)))}}`
}

const rules: [fits: (node: Node) => boolean, rule: string][] = [
  [(node) => node.kind === 'sum', 'مشتق هر جمله را جدا می‌گیریم.'],
  [(node) => quotientOf(node) !== undefined, "مشتق کسر: $\\left(\\frac{u}{v}\\right)' = \\frac{u'v - uv'}{v^{2}}$"],
  [(node) => node.kind === 'product' && split(node)[1].kind === 'product', "مشتق ضرب: $(uv)' = u'v + uv'$"],
  [(node) => node.kind !== 'x', 'مشتق تابع بیرونی در مشتق داخل آن ضرب می‌شود (قاعدهٔ زنجیری).'],
]

/** Slopes of whatever is made of powers, roots, e, ln and the functions of angles. */
export const derivatives: readonly Topic[] = [
  {
    wordings: [
      `مشتق(?<twice> (?:ی )?(?:مرتبه(?: ی)? )?دوم)?(?: ?(?:تابع|عبارت|ی))*[: ]*(?:(?:f ?\\(x\\)|y) ?= ?)?${formula('signs')}`,
      `(?:(?:f ?\\(x\\)|y) ?= ?)${formula('signs')}(?: باشد| باشه| است)?[ ،,;.]*(?<later>مشتق(?: ?(?:آن|ش|تابع|f|y))*|(?:f|y)(?: ?\\(x\\))? ?['′])`,
    ],
    solve({ signs = '', later, twice }) {
      const written = readFunction(signs.trim())
      const whole = written && twice ? derivative(written) : written
      // Polynomials as they stand have a way of their own.
      const isPlain = !later && !twice && /^[-+\d.x^()* ]*$/.test(signs) && whole?.kind !== 'power'
      if (!whole || !/x/.test(signs) || isPlain) return undefined
      const result = derivative(whole)
      const isRight = [0.6, 1.3, 2.4].every((at) => {
        const slope = (heightAt(whole, at + 1e-6) - heightAt(whole, at - 1e-6)) / 2e-6
        return !Number.isFinite(slope) || Math.abs(slope - heightAt(result, at)) < 1e-4 * Math.max(1, Math.abs(slope))
      })
      const isAnywhere = [0.6, 1.3, 2.4].some((at) => Number.isFinite(heightAt(whole, at)))
      if (!isRight || !isAnywhere) return undefined
      const [shown, answer] = [tex(whole), slopeTex(whole)]
      return {
        label: 'مشتق',
        question: `مشتق $${shown}$`,
        answer: `$${answer}$`,
        values: [],
        steps: [
          {
            title: 'انتخاب قاعده',
            text: rules.find(([fits]) => fits(whole))?.[1] ?? 'مشتق $x$ برابر ۱ است.',
            hint: 'ببینید تابع جمع، ضرب، کسر یا تابعی درون تابع دیگر است.',
          },
          {
            title: 'مشتق گرفتن',
            text: `$(${shown})' = ${answer}$`,
            hint: 'قاعده را به کار ببرید و حاصل را ساده کنید.',
          },
        ],
        method: 'شیب نمودار در چند نقطه',
        check: 'شیب نمودار در چند نقطه اندازه گرفته شد و با مشتق یکی بود.',
      }
    },
  },
]
