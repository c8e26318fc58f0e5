import Fraction from 'fraction.js'
import { numberTex } from './tex.ts'

/** Terms by their letters with powers: 3a²b is {"aab": 3}. */
type Terms = ReadonlyMap<string, Fraction>

const mostTerms = 30
const highestPower = 5

const sorted = (letters: string) => [...letters].sort().join('')

function sum(left: Terms, right: Terms, sign = 1): Terms {
  const all = new Map(left)
  for (const [letters, factor] of right) all.set(letters, factor.mul(sign).add(all.get(letters) ?? 0))
  return new Map([...all].filter(([, factor]) => factor.n !== 0n))
}

export function product(left: Terms, right: Terms): Terms {
  let all: Terms = new Map()
  for (const [one, factor] of left)
    for (const [other, second] of right) all = sum(all, new Map([[sorted(one + other), factor.mul(second)]]))
  return all
}

class Unreadable extends Error {}

/** Below a line only a single term may stand, and it has to go into all above it. */
function quotient(top: Terms, bottom: Terms): Terms {
  const [[letters, factor] = ['', new Fraction(0)], ...others] = [...bottom]
  const rests = [...top].map(([above, own]): [string, Fraction] => {
    let rest = above
    for (const letter of letters) {
      if (!rest.includes(letter)) throw new Unreadable()
      rest = rest.replace(letter, '')
    }
    return [rest, own.div(factor.n === 0n ? 1 : factor)]
  })
  if (others.length > 0 || factor.n === 0n) throw new Unreadable()
  return new Map(rests)
}

/** Reads "(a + b)² − 2ab" and multiplies it out. Nothing for letters below a line. */
export function readTerms(text: string): Terms | undefined {
  const tokens = text.match(/\d+(?:\.\d+)?|[a-z]|[-+*/:^()]|\S/g) ?? []
  let at = 0
  const take = (...signs: string[]) => (signs.includes(tokens[at] ?? '') ? tokens[at++] : undefined)
  const atom = (): Terms => {
    const token = tokens[at++] ?? ''
    if (/^\d/.test(token)) return new Map([['', new Fraction(token)]])
    if (/^[a-z]$/.test(token)) return new Map([[token, new Fraction(1)]])
    if (token !== '(') throw new Unreadable()
    const inside = whole()
    if (!take(')')) throw new Unreadable()
    return inside
  }
  const power = (): Terms => {
    const base = atom()
    if (!take('^')) return base
    const bracketed = take('(')
    const times = Number(tokens[at++])
    if ((bracketed && !take(')')) || !Number.isInteger(times) || times < 1 || times > highestPower)
      throw new Unreadable()
    return Array.from({ length: times }, () => base).reduce(product)
  }
  const factors = (): Terms => {
    let all = take('-') ? product(new Map([['', new Fraction(-1)]]), power()) : power()
    for (;;) {
      const sign = take('*', '/', ':')
      if (!sign && !/^[a-z(]$/.test(tokens[at] ?? '')) return all
      const next = power()
      if (sign && sign !== '*') {
        all = quotient(all, next)
      } else all = product(all, next)
      if (all.size > mostTerms) throw new Unreadable()
    }
  }
  const whole = (): Terms => {
    let all = factors()
    for (let sign = take('+', '-'); sign; sign = take('+', '-')) all = sum(all, factors(), sign === '+' ? 1 : -1)
    return all
  }
  try {
    const terms = whole()
    return at === tokens.length && tokens.length < 80 ? terms : undefined
  } catch (fault) {
    if (fault instanceof Unreadable) return undefined
    throw fault
  }
}

const lettersTex = (letters: string) =>
  [...new Set(letters)]
    .map((letter) => {
      const power = letters.split(letter).length - 1
      return power > 1 ? `${letter}^{${power}}` : letter
    })
    .join('')

/** The highest powers first, letters in their order. */
export function termsTex(terms: Terms): string {
  const text = [...terms]
    .sort(([one], [other]) => other.length - one.length || (one < other ? -1 : 1))
    .map(([letters, factor], index) => {
      const size = letters && factor.abs().equals(1) ? '' : numberTex(factor.abs())
      const sign = factor.lt(0) ? '-' : '+'
      return index === 0
        ? `${sign === '-' ? '-' : ''}${size}${lettersTex(letters)}`
        : `${sign} ${size}${lettersTex(letters)}`
    })
    .join(' ')
  return text || '0'
}

export const areSame = (one: Terms, other: Terms): boolean => sum(one, other, -1).size === 0

/** The root of a single term: 4a² → 2a. */
function rootOf([letters, factor]: [string, Fraction]): [string, Fraction] | undefined {
  const root = Math.round(Math.sqrt(factor.valueOf()))
  const half = [...letters].filter((_, index) => index % 2 === 0).join('')
  if (factor.lte(0) || !factor.equals(root * root) || sorted(half + half) !== letters) return undefined
  return [half, new Fraction(root)]
}

/** As a product: what all terms share, then a² − b² or (a ± b)². Nothing where it can't be taken apart like this. */
export function factorsTex(terms: Terms): string | undefined {
  const all = [...terms]
  const [first] = all
  if (!first || all.length < 2 || all.some(([, factor]) => factor.d !== 1n)) return undefined
  const shared = [...new Set(first[0])]
    .map((letter) => letter.repeat(Math.min(...all.map(([letters]) => letters.split(letter).length - 1))))
    .join('')
  const divisor = all.reduce((common, [, factor]) => common.gcd(factor.abs()), new Fraction(0))
  const without = (letters: string) => [...shared].reduce((rest, letter) => rest.replace(letter, ''), letters)
  const inner: Terms = new Map(all.map(([letters, factor]) => [without(letters), factor.div(divisor)]))
  const outer = shared || !divisor.equals(1) ? termsTex(new Map([[shared, divisor]])) : ''
  const taken = asSquares(inner)
  if (!taken && !outer) return undefined
  return `${outer}${taken ?? `(${termsTex(inner)})`}`
}

function asSquares(terms: Terms): string | undefined {
  const roots = [...terms].map(rootOf).filter((root) => root !== undefined)
  const joined = (sign: number, [one, other]: [[string, Fraction], [string, Fraction]]): Terms =>
    new Map([one, [other[0], other[1].mul(sign)]])
  if (terms.size === 2) {
    const [positive, negative] = [...terms].sort(([, one], [, other]) => other.compare(one)) as [
      [string, Fraction],
      [string, Fraction],
    ]
    const pair = [rootOf(positive), rootOf([negative[0], negative[1].neg()])]
    if (!pair[0] || !pair[1]) return undefined
    const [minus, plus] = [joined(-1, [pair[0], pair[1]]), joined(1, [pair[0], pair[1]])]
    return areSame(product(minus, plus), terms) ? `(${termsTex(minus)})(${termsTex(plus)})` : undefined
  }
  for (const [at, one] of roots.entries())
    for (const other of roots.slice(at + 1))
      for (const sign of [1, -1]) {
        const inside = joined(sign, [one, other])
        if (areSame(product(inside, inside), terms)) return `(${termsTex(inside)})^{2}`
      }
  return undefined
}
