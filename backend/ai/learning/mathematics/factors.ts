import Fraction from 'fraction.js'
import { coefficient, type Polynomial, polynomialTex } from './polynomial.ts'

/** The root that is found by trying: small fractions alone. */
function rootOf(polynomial: Polynomial): Fraction | undefined {
  const bottoms = [1, 2, 3, 4, 5, 6]
  for (const bottom of bottoms) {
    for (let top = 0; top <= 60; top += 1) {
      for (const sign of [1, -1]) {
        const root = new Fraction(top * sign, bottom)
        const value = polynomial.reduce(
          (sum, factor, power) => sum.add(factor.mul(root.pow(power) as Fraction)),
          new Fraction(0),
        )
        if (value.n === 0n) return root
      }
    }
  }
  return undefined
}

/** Whole factors, as far as they come: 2x² − 18 = 2(x − 3)(x + 3). */
export function factorsOf(polynomial: Polynomial, unknown: string): string[] | undefined {
  const whole = polynomial.every(({ d }) => d === 1n)
  if (!whole) return undefined
  const shared = polynomial.reduce((all, item) => all.gcd(item.abs()), new Fraction(0))
  const outer = polynomial.at(-1)!.lt(0) ? shared.neg() : shared
  let rest: Polynomial = polynomial.map((item) => item.div(outer))
  const factors: string[] = []
  while (rest.length > 2) {
    const root = rootOf(rest)
    if (!root) break
    // Divided by (d·x − n), from the highest power down.
    const linear: Polynomial = [new Fraction(root.s * root.n).neg(), new Fraction(root.d)]
    const quotient: Fraction[] = []
    let carried = new Fraction(0)
    for (let power = rest.length - 1; power > 0; power -= 1) {
      carried = coefficient(rest, power).add(carried.mul(root))
      quotient.unshift(carried.div(new Fraction(root.d)))
    }
    factors.push(root.n === 0n ? unknown : `(${polynomialTex(linear, unknown)})`)
    rest = quotient
  }
  const [first, ...more] = rest
  if (rest.length > 1) {
    factors.push(first!.n === 0n && more.length === 1 ? unknown : `(${polynomialTex(rest, unknown)})`)
  }
  return [...(outer.equals(1) ? [] : [outer.equals(-1) ? '-' : outer.toFraction()]), ...factors]
}

export const together = (factors: readonly string[]) => {
  const counted = new Map<string, number>()
  for (const factor of factors) counted.set(factor, (counted.get(factor) ?? 0) + 1)
  // A bare letter stands before the brackets.
  const order = (factor: string) => (/^-?\d*$/.test(factor) ? 0 : factor.startsWith('(') ? 2 : 1)
  return [...counted]
    .sort(([one], [other]) => order(one) - order(other))
    .map(([factor, count]) => (count > 1 ? `${factor}^{${count}}` : factor))
    .join('')
}
