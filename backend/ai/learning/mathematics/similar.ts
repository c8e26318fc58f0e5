import Fraction from 'fraction.js'
import { type Expression, rootOf } from './expression.ts'
import { minus, quotientOf } from './polynomial.ts'
import { type Equation, readProblem } from './read-problem.ts'
import { solveProblem } from './solve.ts'
import type { Solved } from './steps.ts'

const mostTries = 4000

/** The same question with other numbers, and a result as easy to read as the first one's. */
export function similarProblem(text: string, random: () => number = Math.random): Solved | undefined {
  const problem = readProblem(text)
  const original = problem && solveProblem(problem)
  if (!problem || !original) return undefined
  const isWhole = original.values.every(Number.isInteger)
  const change = (part: Expression) => withOtherNumbers(part, random)

  for (let tries = 0; tries < mostTries; tries += 1) {
    const changed =
      problem.kind === 'equation'
        ? { ...problem, left: change(problem.left), right: change(problem.right) }
        : { ...problem, expression: change(problem.expression) }
    if (isWhole && changed.kind === 'equation' && !hasPlainRoots(changed)) continue
    const solved = solveProblem(changed)
    const fits =
      solved?.values.length === original.values.length &&
      solved.values.every((value) => Math.abs(value) < 1000 && (!isWhole || Number.isInteger(value))) &&
      // Nobody learns much from "0 ÷ 7".
      (original.values.includes(0) || !solved.values.includes(0))
    if (fits && solved.formula !== original.formula) return solved
  }
  return undefined
}

/** Most tries fail here, long before their steps are written. */
function hasPlainRoots({ left, right }: Equation): boolean {
  const [one, other] = [quotientOf(left), quotientOf(right)]
  const difference = one && other ? minus(one.top, other.top) : []
  if (difference.length !== 3 || one?.bottom.length !== 1 || other?.bottom.length !== 1) return true
  const [c, b, a] = difference as [Fraction, Fraction, Fraction]
  return rootOf(b.mul(b).sub(a.mul(c).mul(4))) !== undefined
}

function withOtherNumbers(part: Expression, random: () => number): Expression {
  switch (part.kind) {
    case 'number':
      return { kind: 'number', value: otherNumber(part.value, random) }
    case 'unknown':
      return part
    case 'negative':
    case 'root':
      return { ...part, of: withOtherNumbers(part.of, random) }
    case 'operation':
      return {
        ...part,
        left: withOtherNumbers(part.left, random),
        right: part.sign === '^' ? part.right : withOtherNumbers(part.right, random),
      }
  }
}

/** Of about the same size, with as many decimals. */
function otherNumber(value: Fraction, random: () => number): Fraction {
  // A hundred is what percentages are of.
  if (value.d === 1n && (value.n <= 1n || value.n === 100n)) return value
  const most = Math.max(9, Math.min(10 ** String(value.n).length - 1, Number(value.n) * 2))
  const top = 2 + Math.floor(random() * (most - 1))
  return new Fraction(top).div(new Fraction(value.d)).mul(new Fraction(value.s))
}
