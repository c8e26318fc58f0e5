import Fraction from 'fraction.js'
import type { Expression } from './expression.ts'
import { type NumberStyle, numberTex } from './tex.ts'

/** The coefficients, that of the first power at 1; no zeros at the end. */
export type Polynomial = readonly Fraction[]

/** One polynomial over another. */
interface Quotient {
  top: Polynomial
  bottom: Polynomial
}

const highestDegree = 8
const zero = new Fraction(0)
const one: Polynomial = [new Fraction(1)]

const trimmed = (polynomial: Fraction[]): Polynomial => {
  const length = polynomial.findLastIndex((coefficient) => coefficient.n !== 0n) + 1
  return polynomial.slice(0, length)
}

export const coefficient = (polynomial: Polynomial, power: number): Fraction => polynomial[power] ?? zero

const plus = (left: Polynomial, right: Polynomial): Polynomial =>
  trimmed(
    Array.from({ length: Math.max(left.length, right.length) }, (_, power) =>
      coefficient(left, power).add(coefficient(right, power)),
    ),
  )

export const scaled = (polynomial: Polynomial, factor: Fraction): Polynomial =>
  trimmed(polynomial.map((item) => item.mul(factor)))

export const minus = (left: Polynomial, right: Polynomial): Polynomial => plus(left, scaled(right, new Fraction(-1)))

export function times(left: Polynomial, right: Polynomial): Polynomial {
  const product = Array.from({ length: Math.max(left.length + right.length - 1, 0) }, () => zero)
  for (const [i, a] of left.entries())
    for (const [j, b] of right.entries()) product[i + j] = product[i + j]!.add(a.mul(b))
  return trimmed(product)
}

const isConstant = (polynomial: Polynomial) => polynomial.length < 2

const sameBottom = (left: Quotient, right: Quotient) => minus(left.bottom, right.bottom).length === 0

function quotient(top: Polynomial, bottom: Polynomial): Quotient | undefined {
  if (bottom.length === 0 || top.length > highestDegree || bottom.length > highestDegree) return undefined
  return isConstant(bottom) ? { top: scaled(top, bottom[0]!.inverse()), bottom: one } : { top, bottom }
}

/** What an expression comes to when it is multiplied out; nothing where that is no polynomial, as with roots. */
export function quotientOf(expression: Expression): Quotient | undefined {
  switch (expression.kind) {
    case 'number':
      return { top: trimmed([expression.value]), bottom: one }
    case 'unknown':
      return { top: [zero, new Fraction(1)], bottom: one }
    case 'root':
      return undefined
    case 'negative': {
      const of = quotientOf(expression.of)
      return of && { ...of, top: scaled(of.top, new Fraction(-1)) }
    }
    case 'operation': {
      const [left, right] = [quotientOf(expression.left), quotientOf(expression.right)]
      return left && right && combine(expression.sign, left, right)
    }
  }
}

function combine(sign: string, left: Quotient, right: Quotient): Quotient | undefined {
  if (sign === '+' || sign === '-') {
    const join = sign === '+' ? plus : minus
    if (sameBottom(left, right)) return quotient(join(left.top, right.top), left.bottom)
    const top = join(times(left.top, right.bottom), times(right.top, left.bottom))
    return quotient(top, times(left.bottom, right.bottom))
  }
  if (sign === '*') return quotient(times(left.top, right.top), times(left.bottom, right.bottom))
  if (sign !== '^') return quotient(times(left.top, right.bottom), times(left.bottom, right.top))
  const power = right.top[0] ?? zero
  if (!isConstant(right.top) || right.bottom !== one || power.d !== 1n || power.lt(0) || power.gt(highestDegree)) {
    return undefined
  }
  // Nobody agrees on 0⁰.
  if (power.n === 0n && left.top.length === 0) return undefined
  let result: Quotient | undefined = { top: one, bottom: one }
  for (let count = 0; count < Number(power.n) && result; count += 1) result = combine('*', result, left)
  return result
}

/** The smallest whole coefficients of the same equation "… = 0", the highest one positive. */
export function wholeCoefficients(polynomial: Polynomial): Polynomial {
  const bottom = polynomial.reduce((all, item) => all.lcm(new Fraction(item.d)), new Fraction(1))
  const whole = scaled(polynomial, bottom)
  const divisor = whole.reduce((all, item) => all.gcd(item.abs()), zero)
  return scaled(whole, (whole.at(-1)!.lt(0) ? divisor.neg() : divisor).inverse())
}

export function polynomialTex(polynomial: Polynomial, unknown: string, style?: NumberStyle): string {
  const terms = polynomial
    .map((value, power) => ({ value, power }))
    .filter(({ value }) => value.n !== 0n)
    .reverse()
    .map(({ value, power }, index) => {
      const size = value.abs()
      const letter = power === 0 ? '' : power === 1 ? unknown : `${unknown}^{${power}}`
      const text = letter && size.equals(1) ? letter : numberTex(size, style) + letter
      if (index === 0) return value.lt(0) ? `-${text}` : text
      return `${value.lt(0) ? '-' : '+'} ${text}`
    })
  return terms.join(' ') || '0'
}
