import Fraction from 'fraction.js'

/** "/" is written as a fraction, ":" as a division. */
export type Sign = '+' | '-' | '*' | '/' | ':' | '^'

export interface Operation {
  kind: 'operation'
  sign: Sign
  left: Expression
  right: Expression
  /** How many brackets it stands in. */
  depth: number
}

export type Expression =
  | { kind: 'number'; value: Fraction }
  | { kind: 'unknown' }
  | { kind: 'negative'; of: Expression }
  | { kind: 'root'; of: Expression }
  | Operation

export const number = (value: Fraction | number): Expression => ({ kind: 'number', value: new Fraction(value) })

/** More than this nobody wants to read, and it would keep the back end busy. */
const mostDigits = 40
const highestPower = 60

/** The whole root of a whole number, where there is one. */
export function wholeRoot(value: bigint): bigint | undefined {
  if (value < 0n) return undefined
  let root = BigInt(Math.floor(Math.sqrt(Number(value))))
  while (root * root > value) root -= 1n
  while ((root + 1n) * (root + 1n) <= value) root += 1n
  return root * root === value ? root : undefined
}

/** An operation's exact value; nothing where it has none, as after a division by zero. */
export function calculate(sign: Sign, left: Fraction, right: Fraction): Fraction | undefined {
  const value = exactValue(sign, left, right)
  return value && `${value.n}${value.d}`.length <= mostDigits ? value : undefined
}

function exactValue(sign: Sign, left: Fraction, right: Fraction): Fraction | undefined {
  if (sign === '+') return left.add(right)
  if (sign === '-') return left.sub(right)
  if (sign === '*') return left.mul(right)
  if (sign !== '^') return right.n === 0n ? undefined : left.div(right)
  if (right.d !== 1n || right.n > highestPower || (left.n === 0n && right.lte(0))) return undefined
  return left.pow(right)
}

export function rootOf(value: Fraction): Fraction | undefined {
  const [top, bottom] = [wholeRoot(value.n), wholeRoot(value.d)]
  if (value.lt(0) || top === undefined || bottom === undefined) return undefined
  return new Fraction(top, bottom)
}

/** The exact value with the unknown's in its place; nothing where there is none. */
export function exactOf(expression: Expression, unknown?: Fraction): Fraction | undefined {
  switch (expression.kind) {
    case 'number':
      return expression.value
    case 'unknown':
      return unknown
    case 'negative':
      return exactOf(expression.of, unknown)?.neg()
    case 'root': {
      const value = exactOf(expression.of, unknown)
      return value && rootOf(value)
    }
    case 'operation': {
      const left = exactOf(expression.left, unknown)
      const right = exactOf(expression.right, unknown)
      return left && right && calculate(expression.sign, left, right)
    }
  }
}

/** The same in the machine's own numbers, as a second calculation that shares nothing with the exact one. */
export function roughValue(expression: Expression, unknown = Number.NaN): number {
  switch (expression.kind) {
    case 'number':
      return Number(expression.value.s * expression.value.n) / Number(expression.value.d)
    case 'unknown':
      return unknown
    case 'negative':
      return -roughValue(expression.of, unknown)
    case 'root':
      return Math.sqrt(roughValue(expression.of, unknown))
    case 'operation': {
      const [left, right] = [roughValue(expression.left, unknown), roughValue(expression.right, unknown)]
      const { sign } = expression
      if (sign === '+') return left + right
      if (sign === '-') return left - right
      if (sign === '*') return left * right
      return sign === '^' ? left ** right : left / right
    }
  }
}

export const isClose = (one: number, other: number): boolean =>
  Math.abs(one - other) <= 1e-9 * Math.max(1, Math.abs(one), Math.abs(other))

export function hasUnknown(expression: Expression): boolean {
  if (expression.kind === 'operation') return hasUnknown(expression.left) || hasUnknown(expression.right)
  if (expression.kind === 'negative' || expression.kind === 'root') return hasUnknown(expression.of)
  return expression.kind === 'unknown'
}
