import { type Expression, exactOf, hasUnknown, isClose, roughValue } from './expression.ts'
import type { Equation } from './read-formula.ts'
import { solveProblem } from './solve.ts'
import type { Solved, Unclear } from './steps.ts'
import { agrees, areEqual, isFormula, isNumber, type Line, mended, type Reading, type Side } from './work-lines.ts'
import { mistake, nothingRead, notRead, quoted, type WorkCheck } from './work-verdicts.ts'

/** What a line says about the unknown. */
interface Finding {
  /** The solutions that it leaves. */
  values: number[]
  /** It names the unknown itself: "x = 4". */
  isAnswer: boolean
}

interface Judged {
  findings: Finding[]
  /** What a sum beside the equation comes to. */
  sum?: Side
  error?: string
  /** What should stand in the line's place, where that is sure. */
  correct?: string
  isUnsure?: boolean
}

export function checkEquation(problem: Equation, solved: Solved, lines: readonly Line[]): WorkCheck | Unclear {
  if (solved.values.length === 0) return { unclear: 'راه‌حل معادله‌ای را که جواب مشخصی ندارد، بررسی نمی‌کنیم.' }
  const read: { line: Line; findings: Finding[] }[] = []
  const unread: Line[] = []
  let sum: Side | undefined
  /** Its other words may go on to the answer. */
  let unsure: Line | undefined
  for (const line of lines) {
    const judged = judge(line, problem, solved)
    if (!judged) {
      unread.push(line)
      continue
    }
    const { findings, error, correct } = judged
    const right = read.at(-1)?.line
    if (error) return mistake(line, right, error, correct ?? nextStep(right, problem, solved))
    if (findings.length > 0) read.push({ line, findings })
    sum = judged.sum ?? sum
    if (judged.isUnsure) unsure ??= line
  }
  const findings = read.flatMap((each) => each.findings)
  const isKnown = (value: number, among: readonly Finding[]) =>
    among.some(({ values }) => values.some((other) => isClose(value, other)))
  const answers = findings.filter(({ isAnswer }) => isAnswer)
  // "12 - 5 = 7" finds the unknown, too.
  const isSummedUp = sum && solved.values.length === 1 && agrees(solved.values[0]!, sum)
  const missing = isSummedUp ? [] : solved.values.filter((value) => !isKnown(value, answers))
  const unreadFormula = unread.find(isFormula)
  if (missing.length === 0) {
    const all = unreadFormula ? notRead(unreadFormula) : 'همهٔ خط‌ها درست‌اند و جواب کامل است.'
    return { verdict: 'correct', strengths: unreadFormula ? ['جواب درست و کامل است.', all] : [all] }
  }
  const doubtful = unreadFormula ?? unsure
  if (doubtful) return { unclear: notRead(doubtful) }
  const right = read.at(-1)?.line
  if (!right) return sum ? { unclear: `بنویسید $${problem.unknown}$ چند می‌شود.` } : nothingRead
  // The first line from which on a solution is nowhere to be seen any more.
  const losing = read.findIndex((_, index) => {
    const rest = read.slice(index).flatMap((each) => each.findings)
    return missing.some((value) => !isKnown(value, rest))
  })
  const lost = read[losing]
  if (lost && !lost.findings.every(({ isAnswer }) => isAnswer)) {
    const error =
      'در این خط یکی از جواب‌ها از بین رفته است؛ شاید هنگام جذر گرفتن، یا چون دو طرف را بر مجهول تقسیم کرده‌اید.'
    const before = read[losing - 1]?.line
    return { ...mistake(lost.line, before, error, nextStep(before, problem, solved)), verdict: 'incomplete' }
  }
  return {
    verdict: 'incomplete',
    error: answers.length > 0 ? 'معادله جواب دیگری هم دارد.' : 'راه‌حل تا اینجا درست است، ولی به جواب نرسیده است.',
    correctNextStep: answers.length > 0 ? `همهٔ جواب‌ها: ${solved.answer}` : nextStep(right, problem, solved),
    strengths: ['هیچ‌یک از خط‌ها اشتباه نیست.'],
  }
}

/** By the reading that makes it right, where there is one. Nothing where it can't be read for sure. */
function judge(line: Line, problem: Equation, solved: Solved): Judged | undefined {
  const judged = line.readings.map((reading) => ({ reading, result: judgeReading(line, reading, problem, solved) }))
  const right = judged.find(({ result }) => result && !result.error)
  if (right) return { ...right.result!, isUnsure: right.reading.isUnsure }
  return judged.some(({ reading, result }) => reading.isUnsure || !result) ? undefined : judged[0]?.result
}

function judgeReading(line: Line, { statements }: Reading, problem: Equation, solved: Solved): Judged | undefined {
  const findings: Finding[] = []
  let sum: Side | undefined
  for (const { sides, isNamed } of statements) {
    // "۲ و ۳" alone is an answer, "x" nothing yet.
    const [only] = sides.length === 1 && !isNamed ? sides : []
    if (only && only.expression.kind !== 'unknown' && !isNumber(only.expression)) return undefined
    const answer: Side[] = only && isNumber(only.expression) ? [{ expression: { kind: 'unknown' } }, only] : sides
    for (const [index, side] of answer.slice(1).entries()) {
      const pair: [Side, Side] = [answer[index]!, side]
      if (!pair.some(({ expression }) => hasUnknown(expression))) {
        const error = `دو طرف ${quoted(line)} برابر نیستند.`
        if (!areEqual(...pair)) return { findings, error, correct: mended(...pair) }
        if (!isNamed) sum = pair[1]
        continue
      }
      const finding = findingOf(pair, problem, solved)
      if (!finding) return undefined
      if (!finding.values.every((value) => isAllowed(value, finding, problem, solved)) || finding.values.length === 0) {
        const error = finding.isAnswer
          ? `${quoted(line)} جواب معادله نیست.`
          : `جواب‌های ${quoted(line)} با جواب‌های معادلهٔ اصلی یکی نیست.`
        return { findings, error }
      }
      findings.push(finding)
    }
  }
  return { findings, ...(sum && { sum }) }
}

function findingOf(pair: [Side, Side], problem: Equation, { values }: Solved): Finding | undefined {
  const [left, right] = pair.map(({ expression }) => expression) as [Expression, Expression]
  const named = pair.find(({ expression }) => expression.kind === 'unknown')
  const other = pair.find((side) => side !== named)
  if (named && other && !hasUnknown(other.expression)) {
    const value = roughValue(other.expression)
    return { values: [values.find((exact) => agrees(exact, other)) ?? value], isAnswer: true }
  }
  const solved = solveProblem({ ...problem, left, right })
  return solved && { values: solved.values, isAnswer: false }
}

/** On the way a value may turn up for which the equation divides by zero. */
function isAllowed(value: number, { isAnswer }: Finding, { left, right }: Equation, { values }: Solved): boolean {
  if (values.some((other) => isClose(value, other))) return true
  return !isAnswer && [left, right].some((side) => !Number.isFinite(roughValue(side, value)))
}

/** How one goes on from the last line that is right. */
function nextStep(right: Line | undefined, problem: Equation, solved: Solved): string {
  const sides = right?.readings[0]?.statements.find(({ sides }) => sides.length === 2)?.sides
  const [left, other] = sides?.map(({ expression }) => expression) ?? []
  if (left && other && isProduct(left) && exactOf(other)?.n === 0n) {
    return `هر یک از عامل‌های ضرب را مساوی صفر بگذارید: ${solved.answer}`
  }
  const rest = left && other ? solveProblem({ ...problem, left, right: other }) : undefined
  const [step] = rest?.steps ?? solved.steps
  return `${step!.title}: ${step!.text}`
}

const isProduct = (part: Expression) =>
  part.kind === 'operation' && part.sign === '*' && hasUnknown(part.left) && hasUnknown(part.right)
