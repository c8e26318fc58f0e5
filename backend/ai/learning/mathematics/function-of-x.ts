import Fraction from 'fraction.js'
import { numberTex } from './tex.ts'

interface NumberNode {
  kind: 'number'
  value: Fraction
}

/** A function of x; a product keeps its number first, so that like ones can be told. */
export type Node =
  | NumberNode
  | { kind: 'x' }
  | { kind: 'sum'; parts: Node[] }
  | { kind: 'product'; parts: Node[] }
  | { kind: 'power'; base: Node; exponent: Node }
  | { kind: 'function'; name: Name; of: Node }

export const names = ['sin', 'cos', 'tan', 'cot', 'ln'] as const
export type Name = (typeof names)[number]

export const x: Node = { kind: 'x' }
export const number = (value: Fraction | number | string): Node => ({ kind: 'number', value: new Fraction(value) })
export const e: Node = { kind: 'function', name: 'ln', of: number(0) }
export const isNumber = (node: Node): node is NumberNode => node.kind === 'number'
const is = (node: Node, value: number) => isNumber(node) && node.value.equals(value)

/** "-(x + 1)" within a sum. */
function withoutBrackets(part: Node): readonly Node[] {
  const [factor, rest] = split(part)
  return rest.kind === 'sum' ? rest.parts.map((one) => product([number(factor), one])) : [part]
}

export function sum(parts: Node[]): Node {
  const flat = parts.flatMap(withoutBrackets).filter((part) => !is(part, 0))
  const alike = new Map<string, [factor: Fraction, rest: Node]>()
  for (const part of flat) {
    const [factor, rest] = split(part)
    const key = tex(rest)
    alike.set(key, [(alike.get(key)?.[0] ?? new Fraction(0)).add(factor), rest])
  }
  const joined = [...alike.values()]
    .filter(([factor]) => factor.n !== 0n)
    .map(([factor, rest]) => product([number(factor), rest]))
  return joined.length === 0 ? number(0) : joined.length === 1 ? joined[0]! : { kind: 'sum', parts: joined }
}

/** A product's number, and all else of it. */
export function split(node: Node): [factor: Fraction, rest: Node] {
  if (node.kind === 'number') return [node.value, number(1)]
  const [first, ...others] = node.kind === 'product' ? node.parts : []
  if (!first || !isNumber(first)) return [new Fraction(1), node]
  return [first.value, others.length === 1 ? others[0]! : { kind: 'product', parts: others }]
}

export function product(parts: Node[]): Node {
  const flat = parts.flatMap((part) => (part.kind === 'product' ? part.parts : [part]))
  const factor = flat.filter(isNumber).reduce((all, { value }) => all.mul(value), new Fraction(1))
  if (factor.n === 0n) return number(0)
  const powers = new Map<string, [base: Node, exponents: Node[]]>()
  for (const part of flat.filter((one) => !isNumber(one))) {
    const [base, exponent] = part.kind === 'power' ? [part.base, part.exponent] : [part, number(1)]
    powers.set(tex(base), [base, [...(powers.get(tex(base))?.[1] ?? []), exponent]])
  }
  const others = [...powers.values()]
    .map(([base, exponents]) => power(base, sum(exponents)))
    .filter((part) => !is(part, 1))
  const all = [...(factor.equals(1) ? [] : [number(factor)]), ...others]
  return all.length === 0 ? number(1) : all.length === 1 ? all[0]! : { kind: 'product', parts: all }
}

export function power(base: Node, exponent: Node): Node {
  if (is(exponent, 0)) return number(1)
  if (is(exponent, 1)) return base
  if (isNumber(base) && isNumber(exponent) && exponent.value.d === 1n) return number(base.value.pow(exponent.value)!)
  if (base.kind === 'power' && isNumber(base.exponent) && isNumber(exponent))
    return power(base.base, number(base.exponent.value.mul(exponent.value)))
  return { kind: 'power', base, exponent }
}

export function derivative(node: Node): Node {
  switch (node.kind) {
    case 'number':
      return number(0)
    case 'x':
      return number(1)
    case 'sum':
      return sum(node.parts.map(derivative))
    case 'product':
      return sum(
        node.parts.map((part, at) =>
          product(node.parts.map((other, index) => (index === at ? derivative(part) : other))),
        ),
      )
    case 'power':
      if (isNumber(node.exponent))
        return product([node.exponent, power(node.base, number(node.exponent.value.sub(1))), derivative(node.base)])
      return node.base === e
        ? product([node, derivative(node.exponent)])
        : product([node, { kind: 'function', name: 'ln', of: node.base }, derivative(node.exponent)])
    case 'function': {
      const { name, of } = node
      const inside = derivative(of)
      const own = (other: Name): Node => ({ kind: 'function', name: other, of })
      if (node === e) return number(0)
      if (name === 'sin') return product([own('cos'), inside])
      if (name === 'cos') return product([number(-1), own('sin'), inside])
      if (name === 'ln') return product([inside, power(of, number(-1))])
      return product([number(name === 'tan' ? 1 : -1), inside, sum([number(1), power(own(name), number(2))])])
    }
  }
}

export function heightAt(node: Node, at: number): number {
  if (node === e) return Math.E
  if (node.kind === 'number') return node.value.valueOf()
  if (node.kind === 'x') return at
  if (node.kind === 'sum') return node.parts.reduce((all, part) => all + heightAt(part, at), 0)
  if (node.kind === 'product') return node.parts.reduce((all, part) => all * heightAt(part, at), 1)
  if (node.kind === 'power') return heightAt(node.base, at) ** heightAt(node.exponent, at)
  const inside = heightAt(node.of, at)
  return node.name === 'ln' ? Math.log(inside) : node.name === 'cot' ? 1 / Math.tan(inside) : Math[node.name](inside)
}

const isSimple = (node: Node) =>
  node.kind === 'x' || node === e || (node.kind === 'number' && node.value.d === 1n && !node.value.lt(0))
const bracketed = (node: Node) => (isSimple(node) ? tex(node) : `(${tex(node)})`)

export function tex(node: Node): string {
  if (node === e) return 'e'
  switch (node.kind) {
    case 'number':
      return numberTex(node.value)
    case 'x':
      return 'x'
    case 'sum':
      return node.parts
        .map(tex)
        .reduce((all, part) => (part.startsWith('-') ? `${all} - ${part.slice(1)}` : `${all} + ${part}`))
    case 'product': {
      const [factor, rest] = split(node)
      const parts = rest.kind === 'product' ? rest.parts : [rest]
      const isBelow = (part: Node) => part.kind === 'power' && isNumber(part.exponent) && part.exponent.value.lt(0)
      const below = parts.filter(isBelow).map((part) => power(part, number(-1)))
      const above = parts.filter((part) => !isBelow(part))
      const line = (all: Node[], size: bigint, isAlone = true) => {
        const isWithin = all.length > 1 || size !== 1n || !isAlone
        const written = all.map((part) => (part.kind === 'sum' && isWithin ? `(${tex(part)})` : tex(part)))
        // "2x e^x" reads better than "2e^x x".
        return `${size === 1n && all.length > 0 ? '' : size}${written.sort((one, other) => one.length - other.length).join(' ')}`
      }
      const sign = factor.lt(0) ? '-' : ''
      if (below.length === 0 && factor.d === 1n) return `${sign}${line(above, factor.n, !sign)}`
      return `${sign}\\frac{${line(above, factor.n)}}{${line(below, factor.d)}}`
    }
    case 'power': {
      const { base, exponent } = node
      if (isNumber(exponent) && exponent.value.lt(0))
        return `\\frac{1}{${tex(power(base, number(exponent.value.neg())))}}`
      if (isNumber(exponent) && exponent.value.equals(0.5)) return `\\sqrt{${tex(base)}}`
      if (base.kind === 'function' && base !== e && isNumber(exponent))
        return `\\${base.name}^{${tex(exponent)}}${argument(base.of)}`
      return `${bracketed(base)}^{${tex(exponent)}}`
    }
    case 'function':
      return `\\${node.name}${argument(node.of)}`
  }
}

const argument = (of: Node) => (of.kind === 'x' ? ' x' : `(${tex(of)})`)

/** A quotient's parts, top and bottom. */
export function quotientOf(node: Node): [top: Node, bottom: Node] | undefined {
  const parts = node.kind === 'product' ? node.parts : [node]
  const below = parts.filter((part) => part.kind === 'power' && isNumber(part.exponent) && part.exponent.value.lt(0))
  if (below.length === 0 || below.length === parts.length) return undefined
  return [product(parts.filter((part) => !below.includes(part))), product(below.map((part) => power(part, number(-1))))]
}
