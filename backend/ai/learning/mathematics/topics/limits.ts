import Fraction from 'fraction.js'
import { rootOf } from '../expression.ts'
import { derivative, e, heightAt, type Node, quotientOf, tex } from '../function-of-x.ts'
import { readFunction } from '../read-function.ts'
import { numberTex, resultTex } from '../tex.ts'
import { formula, type Topic } from './topic.ts'

/** Exact where the schoolbook knows it by heart: sin 0, e⁰, ln 1, even roots. */
function exactAt(node: Node, at: Fraction): Fraction | undefined {
  const all = (parts: readonly Node[]) => {
    const values = parts.map((part) => exactAt(part, at))
    return values.includes(undefined) ? undefined : (values as Fraction[])
  }
  switch (node.kind) {
    case 'number':
      return node.value
    case 'x':
      return at
    case 'sum':
      return all(node.parts)?.reduce((sum, one) => sum.add(one))
    case 'product':
      return all(node.parts)?.reduce((product, one) => product.mul(one))
    case 'power': {
      const exponent = exactAt(node.exponent, at)
      if (exponent?.n === 0n) return new Fraction(1)
      const base = node.base === e ? undefined : exactAt(node.base, at)
      if (!base || !exponent || (base.n === 0n && exponent.lt(0))) return undefined
      const root = exponent.d === 2n ? rootOf(base) : exponent.d === 1n ? base : undefined
      return root?.pow(exponent.mul(exponent.d.toString()))
    }
    case 'function': {
      const inside = node === e ? undefined : exactAt(node.of, at)
      if (!inside) return undefined
      if (node.name === 'ln') return inside.equals(1) ? new Fraction(0) : undefined
      if (inside.n !== 0n || node.name === 'cot') return undefined
      return new Fraction(node.name === 'cos' ? 1 : 0)
    }
  }
}

const mostTurns = 3
/** «x²-4/x-2» */
const bareFraction = /^([^()/]*[^()/\s] ?[-+][^()/]*)\/([^()/]*[^()/\s] ?[-+][^()/]*)$/
const value = String.raw`(?<a>-? ?\d+(?:[./]\d+)?)`

/** Limits in which both sides of a fraction vanish, also with functions of angles. */
export const limits: readonly Topic[] = [
  {
    wordings: [
      `(?:حد|lim)(?: ?(?:تابع|عبارت))*[: ]*${formula('signs')}(?:(?: ?،? ?(?:وقتی|هنگامی|زمانی)(?: که)?| در| اگر)? ?x ?(?:به|=|→|->)? ?${value}(?: میل \\p{L}+(?: کند| کنه)?)?)`,
    ],
    solve({ signs = '', a = '' }) {
      const place = new Fraction(a.replace(' ', ''))
      const [isBare, over, under] = bareFraction.exec(signs.trim().replace(/\^\((\d+)\)/g, '^$1')) ?? []
      const whole = readFunction(isBare ? `(${over})/(${under})` : signs.trim())
      if (!whole) return undefined
      // Without brackets only a fraction of zeros is sure to be meant.
      if (isBare && quotientOf(whole)?.some((part) => exactAt(part, place)?.n !== 0n)) return undefined
      const steps = []
      let [top, bottom] = quotientOf(whole) ?? [whole, undefined]
      for (let turn = 0; bottom; turn += 1) {
        const [above, below] = [exactAt(top, place), exactAt(bottom, place)]
        if (!below || !above || (below.n === 0n && above.n !== 0n) || turn > mostTurns) return undefined
        if (below.n !== 0n) break
        ;[top, bottom] = [derivative(top), derivative(bottom)]
        steps.push({
          title: 'قاعدهٔ هوپیتال',
          text: `صورت و مخرج هر دو صفر می‌شوند؛ از هر کدام جدا مشتق می‌گیریم: $\\frac{${tex(top)}}{${tex(bottom)}}$`,
          hint: 'وقتی $\\frac{0}{0}$ می‌شود، از صورت و مخرج جداگانه مشتق بگیرید.',
        })
      }
      const [above, below] = [exactAt(top, place), bottom ? exactAt(bottom, place) : new Fraction(1)]
      const result = above && below?.n ? above.div(below) : undefined
      const near = [1e-4, -1e-4].map((step) => heightAt(whole, place.valueOf() + step)).filter(Number.isFinite)
      if (!result || near.length === 0 || near.some((one) => Math.abs(one - result.valueOf()) > 1e-2)) return undefined
      return {
        label: 'حد',
        question: `حد $${tex(whole)}$ وقتی $x$ به $${numberTex(place)}$ میل می‌کند`,
        answer: `$${resultTex(result)}$`,
        values: [result.valueOf()],
        steps: [
          ...steps,
          {
            title: 'جای‌گذاری',
            text: `$x = ${numberTex(place)} \\Rightarrow ${numberTex(result)}$`,
            hint: 'عدد را به جای $x$ بگذارید.',
          },
        ],
        method: 'مقدار عبارت در دو طرف نقطه',
        check: 'عددهای خیلی نزدیک به همین جواب می‌رسند.',
      }
    },
  },
]
