import { latinDigits } from '#backend/core/digits.ts'
import { type Expression, hasUnknown, isClose, roughValue } from './expression.ts'
import type { Equation, Problem } from './read-question.ts'
import { readProblem } from './read-question.ts'
import { solveProblem, solveText } from './solve.ts'
import type { Solved } from './steps.ts'

export interface WorkCheck {
  verdict: 'correct' | 'partially_correct' | 'incomplete' | 'incorrect'
  /** The number of the line with the first mistake. */
  firstErrorStep?: number
  error?: string
  explanation?: string
  correctNextStep?: string
  strengths: string[]
}

interface Line {
  number: number
  text: string
}

/** What a student has written, line by line, against the question. Nothing where no line of it can be read. */
export function checkWork(problem: Problem, solved: Solved, work: string): WorkCheck | undefined {
  const lines = latinDigits(work)
    .replace(/[₁₂]/g, '')
    .replace(/\b([a-z])[12](?=\s*=)/gi, '$1')
    .split('\n')
    .map((text) => text.replace(/^[\s⇒→=>]+|^(?:پس|بنابراین)\s/g, '').trim())
    .filter(Boolean)
    .map((text, index) => ({ number: index + 1, text }))
  return problem.kind === 'equation'
    ? checkEquation(problem, solved, lines)
    : checkCalculation(problem.expression, solved, lines)
}

/** Persian words can't stand in a formula. */
const quoted = ({ text }: Line) => (/\p{Script=Arabic}/u.test(text) ? `«${text}»` : `$${text}$`)

const isAmong = (value: number, values: readonly number[]) => values.some((other) => isClose(value, other))

function checkEquation({ unknown }: Equation, solved: Solved, lines: readonly Line[]): WorkCheck | undefined {
  const found: number[] = []
  let right: Line | undefined
  let hasRead = false
  for (const line of lines) {
    const parts = equationsIn(line.text, unknown)
    if (!parts) continue
    hasRead = true
    const values = parts.flatMap((part) => part.values)
    const wrong = values.find((value) => !isAmong(value, solved.values))
    const isAnswer = parts.every((part) => part.isAnswer)
    if (wrong !== undefined || (solved.values.length > 0 && values.length === 0)) {
      const error = isAnswer
        ? `${quoted(line)} جواب معادله نیست.`
        : `جواب‌های ${quoted(line)} با جواب‌های معادلهٔ اصلی یکی نیست.`
      return mistake(line, right, error, nextStep(right, solved))
    }
    if (isAnswer) found.push(...values)
    else if (solved.values.some((value) => !isAmong(value, values))) {
      const error = 'در این خط یکی از جواب‌ها از بین رفته است؛ شاید دو طرف را بر مجهول تقسیم کرده‌اید.'
      return { ...mistake(line, right, error, nextStep(right, solved)), verdict: 'incomplete' }
    }
    right = line
  }
  if (!hasRead) return undefined
  const missing = solved.values.filter((value) => !isAmong(value, found))
  if (missing.length === 0) return { verdict: 'correct', strengths: ['همهٔ خط‌ها درست‌اند و جواب کامل است.'] }
  return {
    verdict: 'incomplete',
    error: found.length > 0 ? 'معادله جواب دیگری هم دارد.' : 'راه‌حل تا اینجا درست است، ولی به جواب نرسیده است.',
    correctNextStep: found.length > 0 ? `همهٔ جواب‌ها: ${solved.answer}` : nextStep(right, solved),
    strengths: ['هیچ‌یک از خط‌ها اشتباه نیست.'],
  }
}

/** The equations of a line, such as "x = 2 یا x = 3" or "x = 8/2 = 4". */
function equationsIn(text: string, unknown: string) {
  const equations = text
    .split(/\s(?:یا|و|or|and)\s|[,،]/i)
    .flatMap((part) => {
      const [first, ...others] = part.split('=')
      return others.map((other) => `${first}=${other}`)
    })
    .map((part) => {
      const problem = readProblem(part)
      const solved = problem && solveProblem(problem)
      if (problem?.kind !== 'equation' || !solved || problem.unknown !== unknown) return undefined
      return {
        values: solved.values,
        isAnswer: problem.left.kind === 'unknown' && !hasUnknown(problem.right),
      }
    })
  const read = equations.filter((part) => part !== undefined)
  return read.length === equations.length && read.length > 0 ? read : undefined
}

function checkCalculation(expression: Expression, solved: Solved, lines: readonly Line[]): WorkCheck | undefined {
  const [result = 0] = solved.values
  const parts = valuesWithin(expression)
  let right: Line | undefined
  let last: number | undefined
  let stray: Line | undefined
  /** Who writes a line for each step goes on with this one. */
  const next = () => solved.steps[Math.min(right?.number ?? 0, solved.steps.length - 1)]!.text
  for (const line of lines) {
    const values = line.text
      .split('=')
      .filter((side) => side.trim())
      .map(valueOfText)
    const [first] = values
    if (first === undefined || values.includes(undefined)) continue
    if (values.some((value) => !isClose(value!, first))) {
      return mistake(line, right, `دو طرف ${quoted(line)} برابر نیستند.`, next())
    }
    // A line may also work out a part of the whole.
    if (!isAmong(first, parts)) stray ??= line
    last = first
    right = stray ? right : line
  }
  if (last === undefined) return undefined
  if (isClose(last, result)) return { verdict: 'correct', strengths: ['همهٔ خط‌ها درست‌اند و جواب درست است.'] }
  if (stray) return mistake(stray, right, 'این محاسبه به عبارت اصلی نمی‌خورد؛ ترتیب انجام عمل‌ها را ببینید.', next())
  return {
    verdict: 'incomplete',
    error: 'راه‌حل تا اینجا درست است، ولی به جواب نرسیده است.',
    correctNextStep: next(),
    strengths: ['هیچ‌یک از خط‌ها اشتباه نیست.'],
  }
}

function valueOfText(text: string): number | undefined {
  const problem = readProblem(`${text}+0`)
  return problem?.kind === 'calculation' ? roughValue(problem.expression) : undefined
}

function valuesWithin(part: Expression): number[] {
  const own = roughValue(part)
  if (part.kind === 'operation') return [own, ...valuesWithin(part.left), ...valuesWithin(part.right)]
  return part.kind === 'negative' || part.kind === 'root' ? [own, ...valuesWithin(part.of)] : [own]
}

function mistake(line: Line, right: Line | undefined, error: string, correctNextStep: string): WorkCheck {
  const before = right ? `${quoted(right)} در خط پیش از آن هنوز درست است.` : 'این خط باید با صورت سؤال بخواند.'
  return {
    verdict: right ? 'partially_correct' : 'incorrect',
    firstErrorStep: line.number,
    error,
    explanation: before,
    correctNextStep,
    strengths: right ? [right.number === 1 ? 'خط اول درست است.' : `تا خط ${right.number} درست است.`] : [],
  }
}

/** How one goes on from the last line that is right. */
function nextStep(right: Line | undefined, solved: Solved): string {
  const [step] = (right && solveText(right.text)?.steps) ?? solved.steps
  return `${step!.title}: ${step!.text}`
}
