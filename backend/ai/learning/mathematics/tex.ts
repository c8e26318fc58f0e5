import type Fraction from 'fraction.js'
import { type Expression, hasUnknown, type Sign } from './expression.ts'

/** How numbers that aren't whole are written. */
export type NumberStyle = 'fraction' | 'decimal'

const signs: Record<Sign, string> = { '+': '+', '-': '-', '*': '\\times', '/': '/', ':': '\\div', '^': '^' }
const ranks: Record<Sign, number> = { '+': 1, '-': 1, '*': 2, ':': 2, '/': 3, '^': 3 }

/** Its decimals, where they end soon. */
export function decimalsOf(value: Fraction): string | undefined {
  const places = [0, 1, 2, 3, 4].find((count) => 10n ** BigInt(count) % value.d === 0n)
  return places === undefined ? undefined : Number(value.valueOf()).toFixed(places)
}

export function numberTex(value: Fraction, style: NumberStyle = 'fraction'): string {
  if (value.d === 1n) return String(value.s * value.n)
  const decimals = style === 'decimal' ? decimalsOf(value) : undefined
  return decimals ?? `${value.lt(0) ? '-' : ''}\\frac{${value.n}}{${value.d}}`
}

/** A result: a fraction with its decimals beside it. */
export function resultTex(value: Fraction, style: NumberStyle = 'fraction'): string {
  const text = numberTex(value, style)
  if (!text.includes('frac')) return text
  const decimals = decimalsOf(value)
  return decimals ? `${text} = ${decimals}` : `${text} \\approx ${roughText(value.valueOf())}`
}

export const roughText = (value: number) => String(Number(value.toFixed(3)))

interface TexLook {
  unknown?: string
  style?: NumberStyle
  /** Stands in the unknown's place. */
  inserted?: string
  /** Another sign stands before it, which a minus can't follow. */
  isBehindSign?: boolean
}

export function expressionTex(expression: Expression, look: TexLook = {}): string {
  const write = (part: Expression) => expressionTex(part, look)
  /** With brackets where the part would fall apart without them. */
  const within = (part: Expression, rank: number, isBehindSign = look.isBehindSign) =>
    rankOf(part, look) < rank
      ? `(${expressionTex(part, { ...look, isBehindSign: false })})`
      : expressionTex(part, { ...look, isBehindSign })
  switch (expression.kind) {
    case 'number':
      return numberTex(expression.value, look.style)
    case 'unknown':
      if (look.inserted === undefined) return look.unknown ?? 'x'
      return /^[\d.]+$/.test(look.inserted) ? look.inserted : `(${look.inserted})`
    case 'negative':
      return `-${within(expression.of, 2)}`
    case 'root':
      return `\\sqrt{${write(expression.of)}}`
    case 'operation': {
      const { sign, left, right } = expression
      if (sign === '/') return `\\frac{${write(left)}}{${write(right)}}`
      if (sign === '^') return `${left.kind === 'root' ? `(${write(left)})` : within(left, 4)}^{${write(right)}}`
      // A minus at the beginning needs no brackets.
      const first = rankOf(left, look) === 0 && !look.isBehindSign ? write(left) : within(left, ranks[sign])
      const second = within(right, ranks[sign] + 1, true)
      const isPlain =
        sign === '*' &&
        look.inserted === undefined &&
        (hasUnknown(right) || right.kind === 'root') &&
        (left.kind === 'number' || (hasUnknown(right) && second[0] === '('))
      return isPlain ? `${first}${second}` : `${first} ${signs[sign]} ${second}`
    }
  }
}

function rankOf(expression: Expression, { style }: TexLook): number {
  if (expression.kind === 'operation') return ranks[expression.sign]
  if (expression.kind === 'negative') return 0
  if (expression.kind !== 'number') return 5
  if (expression.value.lt(0)) return 0
  return numberTex(expression.value, style).includes('frac') ? 3 : 5
}

/** For files, which draw no formulas: x² − 5x + 6 = 0. Prices such as "$20 or $30" are none. */
export function plainFormulas(text: string): string {
  return text.replace(/\$\$?(?!\s)([^$]+)(?<!\s)\$\$?(?!\d)/g, (_, formula: string) => plainFormula(formula))
}

/** For models, which write formulas as they read them. */
export const typedFormulas = (text: string): string => plainFormulas(text).replaceAll('\u200e', '')

const powers = '⁰¹²³⁴⁵⁶⁷⁸⁹'
const words: [RegExp, string][] = [
  [/\\times|\\cdot/g, '×'],
  [/\\div/g, '÷'],
  [/\\pm/g, '±'],
  [/\\approx/g, '≈'],
  [/\\neq?/g, '≠'],
  [/\\le(?!ft)/g, '≤'],
  [/\\ge/g, '≥'],
  [/\\infty/g, '∞'],
  [/\\int/g, '∫'],
  [/\\pi/g, 'π'],
  [/\\(sin|cos|tan|cot|log|ln)/g, '$1'],
  [/\^\{\\circ\}/g, '°'],
  // Not every font for Persian has a Δ.
  [/\\Delta/g, 'D'],
  [/\\Rightarrow/g, '⇒'],
  [/\\(?:left|right|[,;! ])/g, ''],
  [/-/g, '−'],
]

function plainFormula(formula: string): string {
  const inBrackets = (part: string) => (/^\\?[\w.√²³]+$/.test(part) ? part : `(${part})`)
  let text = formula
  for (let before = ''; before !== text; ) {
    before = text
    text = text
      .replace(/\\[dt]?frac\{([^{}]*)\}\{([^{}]*)\}/g, (_, top, bottom) => `${inBrackets(top)}/${inBrackets(bottom)}`)
      .replace(/\\sqrt\{([^{}]*)\}/g, (_, inside) => `√${inBrackets(inside)}`)
      .replace(/\^\{?(\d+)\}?/g, (_, power: string) => [...power].map((digit) => powers[Number(digit)]).join(''))
      .replace(/_\{?(\w+)\}?/g, '$1')
      .replace(/\\text\{([^{}]*)\}/g, '$1')
  }
  const plain = words.reduce((result, [tex, sign]) => result.replace(tex, sign), text)
  // Within Persian, "8 ÷ 2 = 4" would read from its end without these marks.
  return `\u200e${plain.replaceAll(' ', '\u200e \u200e')}\u200e`
}
