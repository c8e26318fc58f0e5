import type Fraction from 'fraction.js'
import { exactOf } from './expression.ts'
import { factorsOf, together } from './factors.ts'
import { coefficient, minus, quotientOf } from './polynomial.ts'
import { or } from './quadratic-equation.ts'
import { readExpression } from './read-expression.ts'
import type { Equation } from './read-formula.ts'
import type { Solved } from './steps.ts'
import { expressionTex, numberTex } from './tex.ts'

/** Equations beyond the second degree that fall apart into whole factors, and such with a root: "x³ = 27", "√x = 5". */
export function solveHigherEquation({ left: one, right: other, unknown }: Equation): Solved | undefined {
  const look = { unknown }
  const fits = (root: Fraction) => {
    const [before, after] = [exactOf(one, root), exactOf(other, root)]
    return before !== undefined && after !== undefined && before.equals(after)
  }
  const answered = (roots: readonly Fraction[], title: string, text: string, hint: string) =>
    roots.length > 0 && roots.every(fits)
      ? {
          kind: 'topic' as const,
          label: 'معادله',
          formula: `$${expressionTex(one, look)} = ${expressionTex(other, look)}$`,
          answer: roots.map((root) => `$${unknown} = ${numberTex(root)}$`).join(or),
          values: roots.map((root) => root.valueOf()),
          steps: [{ title, text, hint }],
          mistakes: [],
          method: 'جای‌گذاری جواب در معادله',
          check: 'جواب در معادلهٔ اصلی جای‌گذاری شد و دو طرف برابر شدند.',
        }
      : undefined

  if (one.kind === 'root' && other.kind === 'number' && !other.value.lt(0)) {
    const inside = quotientOf(one.of)?.top
    if (inside?.length !== 2) return undefined
    const square = other.value.mul(other.value)
    const root = square.sub(coefficient(inside, 0)).div(coefficient(inside, 1))
    const text = `$${expressionTex(one.of, look)} = ${numberTex(square)}$`
    return answered([root], 'به توان دو رساندن دو طرف', text, 'هر دو طرف را به توان دو برسانید.')
  }
  const [first, second] = [quotientOf(one), quotientOf(other)]
  if (!first || !second || first.bottom.length > 1 || second.bottom.length > 1) return undefined
  const difference = minus(first.top, second.top)
  const factors = difference.length > 3 ? factorsOf(difference, unknown) : undefined
  if (!factors) return undefined
  const letters = factors.filter((factor) => factor.includes(unknown))
  const read = letters.map((factor) => quotientOf(readExpression(factor.replace(/\^\{(\d+)\}/g, '^$1'), unknown)!)!.top)
  // A factor of the second degree may hide two more roots, unless it never comes to zero.
  const isOpen = read.some((factor) => {
    if (factor.length === 2) return false
    const [c, b, a] = factor as [Fraction, Fraction, Fraction]
    return factor.length > 3 || !b.mul(b).sub(a.mul(c).mul(4)).lt(0)
  })
  if (isOpen) return undefined
  const roots = read.filter(({ length }) => length === 2).map(([c, a]) => c!.neg().div(a!))
  const different = roots.filter((root, index) => roots.findIndex((same) => same.equals(root)) === index)
  return answered(
    different.sort((a, b) => a.compare(b)),
    'نوشتن به شکل ضرب',
    `$${together(factors)} = 0$`,
    'همه را به یک طرف ببرید و تجزیه کنید؛ هر عامل می‌تواند صفر شود.',
  )
}
