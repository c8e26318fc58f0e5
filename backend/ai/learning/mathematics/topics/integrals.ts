import type Fraction from 'fraction.js'
import {
  derivative,
  e,
  heightAt,
  isNumber,
  type Node,
  number,
  power,
  product,
  split,
  sum,
  tex,
  x,
} from '../function-of-x.ts'
import { readFunction } from '../read-function.ts'
import { formula, type Topic } from './topic.ts'

/** "a" of "ax + b". */
function slopeOf(node: Node): Fraction | undefined {
  const slope = derivative(node)
  return isNumber(slope) && slope.value.n !== 0n ? slope.value : undefined
}

/** Of single terms with a straight inside; nothing where it takes more than the table. */
function integral(node: Node): Node | undefined {
  if (node.kind === 'sum') {
    const parts = node.parts.map(integral)
    return parts.includes(undefined) ? undefined : sum(parts as Node[])
  }
  const [factor, rest] = split(node)
  if (isNumber(rest)) return product([number(factor), x])
  const [base, exponent] = rest.kind === 'power' ? [rest.base, rest.exponent] : [rest, number(1)]
  const over = (slope: Fraction, result: Node) => product([number(factor.div(slope)), result])
  if (base === e) {
    const slope = slopeOf(exponent)
    return slope && over(slope, rest)
  }
  if (!isNumber(exponent)) return undefined
  if (base.kind === 'function') {
    const slope = slopeOf(base.of)
    if (!slope || !exponent.value.equals(1)) return undefined
    if (base.name === 'sin') return over(slope.neg(), { ...base, name: 'cos' })
    return base.name === 'cos' ? over(slope, { ...base, name: 'sin' }) : undefined
  }
  const slope = slopeOf(base)
  if (!slope) return undefined
  if (exponent.value.equals(-1)) return over(slope, { kind: 'function', name: 'ln', of: base })
  const next = exponent.value.add(1)
  return over(slope.mul(next), power(base, number(next)))
}

/** Integrals of what schoolbooks have in their tables. */
export const integrals: readonly Topic[] = [
  {
    wordings: [`(?:انتگرال|پاد ?مشتق|تابع اولیه)(?: ?(?:تابع|عبارت|ی))*[: ]*${formula('signs')}`],
    solve({ signs = '' }) {
      const whole = readFunction(signs.replace(/ ?dx ?$/, '').trim())
      const found = whole && integral(whole)
      if (!found) return undefined
      const slope = derivative(found)
      const isRight = [0.6, 1.3, 2.4].every(
        (at) => Math.abs(heightAt(slope, at) - heightAt(whole, at)) < 1e-9 * Math.max(1, Math.abs(heightAt(whole, at))),
      )
      if (!isRight) return undefined
      // Of negative numbers too.
      const answer = tex(found).replace(/\\ln (x)|\\ln\(([^()]*)\)/g, '\\ln|$1$2|')
      return {
        label: 'انتگرال',
        question: `انتگرال $${tex(whole)}$`,
        answer: `$${answer} + C$`,
        values: [],
        steps: [
          {
            title: 'انتگرال هر جمله',
            text: `$\\int ${whole.kind === 'sum' ? `(${tex(whole)})` : tex(whole)}\\,dx = ${answer} + C$`,
            hint: 'ببینید مشتق کدام تابع این جمله می‌شود.',
          },
        ],
        mistakes: ['فراموش کردن ثابت $C$'],
        method: 'مشتق گرفتن از جواب',
        check: 'مشتق جواب همان تابع شد.',
      }
    },
  },
]
