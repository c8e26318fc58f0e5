import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { inOneLine } from '#ui/text/in-one-line.ts'

const digit = '\\d۰-۹'
/** Numbers, single letters and the signs between them, as they are typed: "x² - 5x + 6 = 0", "(۱۲ - ۴) ÷ ۲ = ؟". */
const candidate = new RegExp(
  `((?:[-−√(] ?)*[A-Za-z${digit}](?:[A-Za-z${digit}²³⁰¹⁴-⁹.٫+\\-−×÷*/=^√() ]*[A-Za-z${digit}²³⁰¹⁴-⁹)])?(?: ?= ?[?؟]?)?)`,
)
const operator = /[+\-−×÷*/=^√²³⁰¹⁴-⁹]/

function isFormula(text: string): boolean {
  const isBalanced = text.split('(').length === text.split(')').length
  return isBalanced && operator.test(text) && !/[A-Za-z]{2}/.test(text)
}

/** Half a formula at the end of a line is hard to read; only a long one is broken. */
const keptWhole = (formula: string) => (formula.length <= 24 ? inOneLine(formula) : formula)

/** For Persian texts: formulas that nobody has marked read from left to right too, and so do Latin words. */
export function wrapFormulas(text: string): string {
  return text
    .split(candidate)
    .reduce<string[]>((parts, part, index) => {
      const isWrapped = index % 2 === 1 && isFormula(part)
      // What is no formula belongs to the words around it.
      if (isWrapped) parts.push(`\u2066${keptWhole(part)}\u2069`, '')
      else parts.push((parts.pop() ?? '') + part)
      return parts
    }, [])
    .map((part) => (part.startsWith('\u2066') ? part : wrapLtrRuns(part)))
    .join('')
}
