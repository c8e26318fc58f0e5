import Fraction from 'fraction.js'
import type { Expression, Sign } from './expression.ts'
import { numberTex, roughText } from './tex.ts'

/** A sum of roots: by what stands below the root, how often it is taken. 3 + 2√5 is {1: 3, 5: 2}. */
type Surd = ReadonlyMap<bigint, Fraction>

const highestPower = 6

/** √12 = 2√3. */
export function takenOut(value: bigint): [outside: bigint, inside: bigint] {
  let [outside, inside] = [1n, value]
  for (let factor = 2n; factor * factor <= inside && factor < 1000n; ) {
    if (inside % (factor * factor) === 0n) {
      inside /= factor * factor
      outside *= factor
    } else factor += 1n
  }
  return [outside, inside]
}

const term = (inside: bigint, factor: Fraction): Surd => new Map(factor.n === 0n ? [] : [[inside, factor]])

/** √(2/3) = √6 / 3 */
function rootOf(value: Fraction): Surd | undefined {
  if (value.lt(0)) return undefined
  const [outside, inside] = takenOut(value.n * value.d)
  return term(inside, new Fraction(outside, value.d))
}

function add(left: Surd, right: Surd): Surd {
  const sum = new Map(left)
  for (const [inside, factor] of right) sum.set(inside, factor.add(sum.get(inside) ?? 0))
  return new Map([...sum].filter(([, factor]) => factor.n !== 0n))
}

function multiply(left: Surd, right: Surd): Surd {
  let product: Surd = new Map()
  for (const [a, one] of left) {
    for (const [b, other] of right) {
      const [outside, inside] = takenOut(a * b)
      product = add(product, term(inside, one.mul(other).mul(new Fraction(outside))))
    }
  }
  return product
}

/** Nothing for a bottom of several terms. */
function inverse(surd: Surd): Surd | undefined {
  const [[inside, factor] = [1n, undefined], ...more] = surd
  return factor && more.length === 0 ? term(inside, factor.mul(new Fraction(inside)).inverse()) : undefined
}

function combine(sign: Sign, left: Surd, right: Surd): Surd | undefined {
  if (sign === '+') return add(left, right)
  if (sign === '-') return add(left, multiply(right, term(1n, new Fraction(-1))))
  if (sign === '*') return multiply(left, right)
  if (sign !== '^') {
    const below = inverse(right)
    return below && multiply(left, below)
  }
  const power = right.size > 1 ? Number.NaN : (right.get(1n)?.valueOf() ?? 0)
  if (!Number.isInteger(power) || power < 1 || power > highestPower) return undefined
  return Array.from({ length: power - 1 }).reduce<Surd>((product) => multiply(product, left), left)
}

/** The exact value of a formula whose roots don't come out even; nothing for a root within a root. */
export function surdOf(expression: Expression): Surd | undefined {
  switch (expression.kind) {
    case 'number':
      return term(1n, expression.value)
    case 'unknown':
      return undefined
    case 'negative': {
      const of = surdOf(expression.of)
      return of && multiply(of, term(1n, new Fraction(-1)))
    }
    case 'root': {
      const of = surdOf(expression.of)
      const isPlain = of && (of.size === 0 || (of.size === 1 && of.has(1n)))
      return isPlain ? rootOf(of.get(1n) ?? new Fraction(0)) : undefined
    }
    case 'operation': {
      const [left, right] = [surdOf(expression.left), surdOf(expression.right)]
      return left && right && combine(expression.sign, left, right)
    }
  }
}

export function surdTex(surd: Surd): string {
  const terms = [...surd].sort(([a], [b]) => (a < b ? -1 : 1))
  const text = terms.map(([inside, factor], index) => {
    const sign = factor.lt(0) ? '-' : index > 0 ? '+' : ''
    const size = factor.abs()
    const root = `\\sqrt{${inside}}`
    const top = size.n === 1n ? root : `${size.n}${root}`
    const written = inside === 1n ? numberTex(size) : size.d === 1n ? top : `\\frac{${top}}{${size.d}}`
    return index > 0 ? `${sign} ${written}` : sign + written
  })
  return text.join(' ') || '0'
}

export const surdValue = (surd: Surd): number =>
  [...surd].reduce((sum, [inside, factor]) => sum + factor.valueOf() * Math.sqrt(Number(inside)), 0)

export const surdResult = (surd: Surd): string =>
  [...surd.keys()].every((inside) => inside === 1n)
    ? surdTex(surd)
    : `${surdTex(surd)} \\approx ${roughText(surdValue(surd))}`

export function rootsIn(part: Expression): (Expression & { kind: 'root' })[] {
  if (part.kind === 'root') return [part]
  if (part.kind === 'negative') return rootsIn(part.of)
  return part.kind === 'operation' ? [...rootsIn(part.left), ...rootsIn(part.right)] : []
}
