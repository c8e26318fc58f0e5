import { withPowersAndTimes } from './ambiguous-signs.ts'
import { type Expression, exactOf, isClose, roughValue } from './expression.ts'
import { plainSigns } from './plain-signs.ts'
import { withoutWords } from './question-words.ts'
import { readExpression } from './read-expression.ts'
import { spokenFormulas } from './spoken-formulas.ts'
import { expressionTex, resultTex, roughText } from './tex.ts'

/** A line of a student's own work. */
export interface Line {
  number: number
  text: string
  /** What it may mean: in "1- 2x = 8" the 1 may be its number, "۳/۳۳" may be a fraction or 3.33. */
  readings: Reading[]
}

export interface Reading {
  statements: Statement[]
  /** Other words may change what it says, or it says so only roughly: nothing to call a mistake. */
  isUnsure: boolean
}

/** What stands between equals signs; one side alone where there are none. */
export interface Statement {
  sides: Side[]
  /** It is about something else than the unknown: "Δ = 25 - 24", "a = 1". */
  isNamed: boolean
}

export interface Side {
  expression: Expression
  /** How many decimals a number was written with; nothing for what isn't a number alone. */
  places?: number
}

/** With such a word a line says something else than its formula. */
const turning = /نیست|نمی|نا ?درست|غلط|اشتباه|باقی|غیر|حذف/

/** What may be meant by what was written. */
const habits: ((text: string) => string)[] = [
  (text) => text.replace(/(?<=[۰-۹])\/(?=[۰-۹])/g, '.'),
  (text) => text.replace(/^\(?[\d۰-۹]{1,2}\s?[-.):_]\s*(?=\S)/, ''),
  (text) => text.replace(/(?<![a-z])([a-z])[12۱۲](?=\s*=)/gi, '$1'),
  // "2x = 8 (÷2)" tells what is done next.
  (text) => text.replace(/\s+\(?[-+×÷/*:]\s?[\d۰-۹]+\)?$/, ''),
]

export function linesOf(work: string, unknown: string | undefined): Line[] {
  return work
    .split('\n')
    .map((text) => text.replace(/^[\s⇒→=>]+/, '').trim())
    .filter((text) => /[\p{L}\p{N}]/u.test(text))
    .map((text, index) => ({ number: index + 1, text, readings: readingsOf(text, unknown) }))
}

function readingsOf(text: string, unknown: string | undefined): Reading[] {
  if (turning.test(text)) return []
  const written = text
    .replace(/[✓✔✅☑]|√\s*$/gu, '')
    .replace(/[⇒→⟹➔]|=>|->/g, ' ; ')
    .replace(/[₁₂]/g, '')
  // With a zero above the line even a wrong "۰/۵ = ۰/۷" would be right.
  const decimal = written.replace(/(?<![۰-۹])۰\/(?=[۰-۹])/g, '۰.')
  const meant = habits.reduce((texts, habit) => texts.concat(texts.map(habit)), [decimal])
  return [...new Set(meant)].flatMap((each) => readingOf(each, unknown) ?? [])
}

/** Nothing where some part of it isn't understood. */
function readingOf(text: string, unknown: string | undefined): Reading | undefined {
  const alternatives = /(?<!\p{L})(?:یا|or)(?!\p{L})/gu
  const isRough = /[≈≃≅~]/.test(text)
  const signs = plainSigns(text.replace(/[≈≃≅~]/g, '='))
    .replace(alternatives, ' ; ')
    .replace(/delta|دلتا/g, 'Δ')
  let parts = withoutWords(spokenFormulas(signs, []))
  const hasWords = parts.some((part) => /\p{L}{2}/u.test(part))
  if (hasWords) {
    parts = signs
      .split(/(?:\p{Script=Arabic}|[a-z]{2})[\p{Script=Arabic}\s]*:?|[;،]|:\s/u)
      .filter((part) => /[^\s:.]\s*=\s*[^\s.]/.test(part))
  }
  const statements = parts
    .flatMap((part) => (part.includes('±') ? [part.replaceAll('±', '+'), part.replaceAll('±', '-')] : [part]))
    .map((part) => statementOf(withPowersAndTimes(part, []), unknown))
  const read = statements.filter((statement) => statement !== undefined)
  return read.length === statements.length && read.length > 0
    ? { statements: read, isUnsure: hasWords || isRough }
    : undefined
}

function statementOf(part: string, unknown: string | undefined): Statement | undefined {
  const written = part.split('=').filter((side) => side.trim())
  const isOther = (side: string) => (side.match(/\p{L}/gu) ?? []).some((letter) => letter !== unknown)
  const sides = written
    .filter((side) => !isOther(side))
    .map((side): Side | undefined => {
      const expression = readExpression(side, unknown)
      const [isNumber, decimals = ''] = /^\s*-?\s*\d+(?:\.(\d+))?\s*$/.exec(side) ?? []
      return expression && { expression, ...(isNumber && { places: decimals.length }) }
    })
  const read = sides.filter((side) => side !== undefined)
  return read.length === sides.length ? { sides: read, isNamed: written.some(isOther) } : undefined
}

/** "3", "-2.5" or "5/6": nothing is left to be done with it. */
export const isNumber = (part: Expression): boolean =>
  part.kind === 'number' ||
  (part.kind === 'negative' && isNumber(part.of)) ||
  (part.kind === 'operation' && part.sign === '/' && part.left.kind === 'number' && part.right.kind === 'number')

/** Equal, or as exact as a decimal was written: 3.33 and 3.34 both stand for what is between them. */
export function agrees(exact: number, { expression, places = 0 }: Side): boolean {
  const written = roughValue(expression)
  if (isClose(exact, written)) return true
  const scaled = exact * 10 ** places
  return places > 0 && [Math.round(scaled), Math.trunc(scaled)].some((value) => isClose(value / 10 ** places, written))
}

/** For two sides without an unknown. */
export const areEqual = (one: Side, other: Side): boolean =>
  agrees(roughValue(one.expression), other) || agrees(roughValue(other.expression), one)

/** What a wrong "3² = 6" should say. */
export function mended(...sides: [Side, Side]): string {
  const { expression } = sides.find((side) => side.places === undefined) ?? sides[0]
  const value = exactOf(expression)
  const result = value ? resultTex(value) : `\\approx ${roughText(roughValue(expression))}`
  return `$${expressionTex(expression)}${value ? ' = ' : ' '}${result}$`
}

export const isFormula = ({ text }: Line): boolean => /=|≈/.test(text)
