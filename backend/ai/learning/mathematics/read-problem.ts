import { latinDigits } from '#backend/core/digits.ts'
import { type Expression, hasUnknown } from './expression.ts'
import { plainSigns } from './plain-signs.ts'
import { readExpression } from './read-expression.ts'
import type { NumberStyle } from './tex.ts'

interface Reading {
  style: NumberStyle
  /** Where somebody else might read it in another way. */
  notes: string[]
}

export interface Calculation extends Reading {
  kind: 'calculation'
  expression: Expression
}

export interface Equation extends Reading {
  kind: 'equation'
  left: Expression
  right: Expression
  unknown: string
}

export type Problem = Calculation | Equation

const joined = (words: string) =>
  `(?:${words
    .trim()
    .split(/\s*\n\s*/)
    .join('|')})`

/** What may stand around a formula without changing what is asked. Anything else makes it a question of another kind. */
const beginnings = new RegExp(
  `^${joined(`
    سلام
    لطفا
    (?:حاصل )?عبارت(?: زیر)?
    حاصل
    (?:جواب(?:‌| )?(?:های)?|ریشه(?:‌| )?(?:های)?|حل)
    معادله(?:‌?ی)?(?: درجه(?:‌?ی)? (?:اول|یک|دوم|دو))?(?: زیر)?
    (?:مقدار )?(?<asked>[a-z]) (?:را )?(?:در|از)(?= معادله)
    (?:حل|حساب|محاسبه) کن(?:ید)?
    مجهول را پیدا کن(?:ید)?
    (?:مقدار )?(?<wanted>[a-z]) را (?:پیدا|حساب|محاسبه) کن(?:ید)?
    اگر
    را
    [:،]
  `)}\\s*`,
)
const question = joined(`
  چند(?:ه| می‌?شود| میشه| می‌شه| است)?
  چه عددی(?: می‌?شود| است)
  چقدر(?: می‌?شود| میشه| می‌شه| است)?
  (?:چیست|چیه)
  (?:حل|حساب) کن(?:ید)?
  (?:را|رو)(?: برایم| برام)? (?:حل|حساب|محاسبه|پیدا) کن(?:ید)?
  (?:را|رو) (?:بیابید|به‌? ?دست (?:آورید|بیاورید|بیار))
`)
const endings = new RegExp(
  `\\s*${joined(`
    [:،;.]
    (?<![\\d)a-z])!
    \\?
    (?:[،,;]|(?<=[\\d)]) )\\s*(?<asked>[a-z]) ?=
    =
    (?:[،,;]|پس|آنگاه)? ?(?:مقدار )?(?<![\\d)a-z])(?<wanted>[a-z]) ${question}
    ${question}
    (?:می‌?شود|میشه|می‌شه|باشد|باشه)
    لطفا
    ممنون
    مرسی
  `)}$`,
)

/** The formula without the words around it, and the letter that these ask for. */
function withoutWords(text: string): { formula: string; asked?: string } {
  // The question's own number, as in "5) 2 + 3".
  let formula = text.trim().replace(/^\d+\s?\)\s*/, '')
  let asked: string | undefined
  for (const ends of [endings, beginnings]) {
    for (let match = ends.exec(formula); match && match[0] !== ''; match = ends.exec(formula)) {
      // "5 + ? = 12" has its question mark in the middle, "12 = 5 + ?" at the end.
      if (/\?$/.test(match[0]) && /[-+*/:^(]\s*$/.test(formula.slice(0, match.index))) break
      // "9 + 2t = 5 t را حساب کن": the letter may belong to either.
      if (/^ ?[a-z] (?:را|رو) /.test(match[0]) && /\d$/.test(formula.slice(0, match.index))) return { formula: '' }
      const letter = match.groups?.asked ?? match.groups?.wanted
      if (letter && asked && letter !== asked) return { formula: '' }
      asked = letter ?? asked
      formula = formula.replace(ends, '').trim()
    }
  }
  return { formula, ...(asked && { asked }) }
}

/** In "12- 5 + 3" the first number may be the question's own, and "3:20" a time. */
const isAmbiguous = (text: string) =>
  /^\s*[\d۰-۹]{1,3}[-.]\s.*[-+×÷*/:^√=]/.test(text) || /(?<![\d۰-۹])[\d۰-۹]{1,2}:[0-5۰-۵][\d۰-۹](?![\d۰-۹])/.test(text)

/**
 * On Persian keyboards "/" is the decimal point as well as a fraction's line. Nothing where it may be either, as in
 * «۱۲/۵».
 */
function withPlainSlashes(text: string, notes: string[]): string | undefined {
  const written = [...text.matchAll(/(?<![\d۰-۹/٫.])([۰-۹]+)\/([۰-۹]+)(?![\d۰-۹/])/g)]
  if (written.length === 0) return text
  if (written.some(([, top]) => top!.startsWith('۰'))) {
    notes.push('خط کج را ممیز خواندیم.')
    return text.replace(/(?<=[۰-۹])\/(?=[۰-۹])/g, '.')
  }
  if (written.some(([, top, bottom]) => Number(latinDigits(top!)) > Number(latinDigits(bottom!)))) return undefined
  notes.push('خط کج را خط کسری خواندیم؛ عدد اعشاری را با ممیز بنویسید، مانند ۳٫۵.')
  return text
}

const functionValue =
  /^(?:اگر )?f\(x\) ?= ?([^؛،,;\n]+?)(?: باشد)?[؛،,;\s]+(?:مقدار )?f\((-?\d+)\)(?: ?=| چند است| چند می‌?شود| را (?:حساب|پیدا) کن(?:ید)?)?[\s?؟.]*$/

/** "f(x) = 2x + 3 ، f(4)" asks for 2(4) + 3. */
export function readFunctionValue(text: string): Problem | undefined {
  const [, formula, value] = functionValue.exec(latinDigits(text.trim())) ?? []
  return formula ? readProblem(formula.replaceAll('x', `(${value})`)) : undefined
}

/** A formula to calculate or an equation to solve. Nothing where even one word or sign may mean something else. */
export function readProblem(text: string): Problem | undefined {
  const notes: string[] = []
  const written = isAmbiguous(text) ? undefined : withPlainSlashes(text, notes)
  if (written === undefined) return undefined
  const { formula: found, asked } = withoutWords(plainSigns(written, notes))
  const formula = /[a-z]/.test(found) ? found : found.replace('?', 'x')
  const letters = new Set(formula.match(/[a-z]/g))
  const [unknown = 'x'] = letters
  if (letters.size > 1 || (asked && !letters.has(asked))) return undefined
  // Where "x + 2 = 5 x" ends in its question, the letter is no factor.
  if (/=.*\d\s+[a-z]$/.test(formula)) return undefined

  const style = /\d\.\d/.test(formula) ? 'decimal' : 'fraction'
  const [left, right, ...more] = formula.split('=').map((side) => readExpression(side, unknown))
  if (!left || more.length > 0) return undefined
  if (!formula.includes('=')) {
    return hasUnknown(left) || left.kind === 'number'
      ? undefined
      : { kind: 'calculation', expression: left, style, notes }
  }
  if (!right || letters.size === 0) return undefined
  return { kind: 'equation', left, right, unknown, style, notes }
}
