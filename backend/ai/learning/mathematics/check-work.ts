import { latinDigits } from '#backend/core/digits.ts'
import { hasUnknown, isClose, roughValue } from './expression.ts'
import { type Problem, readProblem } from './read-problem.ts'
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

/** What a line says between two equals signs. */
interface Finding {
  /** The solutions that it leaves; those of a sum are its result. */
  values: number[]
  /** An answer names the unknown itself: "x = 4", "4 = x". */
  kind: 'equation' | 'answer' | 'sum'
}

interface Line {
  number: number
  text: string
  findings: Finding[]
}

/** What a student has written, line by line, against the question. Nothing where any of it may mean something else. */
export function checkWork(problem: Problem, solved: Solved, work: string): WorkCheck | undefined {
  const texts = work
    .split('\n')
    .map((text) => text.replace(/^(?:[\s⇒→=>]|(?:پس|بنابراین)\s)+/, '').trim())
    .filter(Boolean)
  const unknown = problem.kind === 'equation' ? problem.unknown : undefined
  const lines: Line[] = []
  for (const [index, text] of texts.entries()) {
    const readings = readingsOf(text).map((reading) => findingsIn(reading, unknown))
    const right = readings.find((findings) => findings && !wrongIn(findings, solved))
    const [only, ...others] = readings
    const line = { number: index + 1, text, findings: right ?? only ?? [] }
    if (!right) {
      if (!only || !unknown || others.length > 0 || isDoubtful(wrongIn(only, solved)!, problem, solved))
        return undefined
      const before = lines.at(-1)
      const error = only.every(({ kind }) => kind === 'answer')
        ? `${quoted(line)} جواب معادله نیست.`
        : `جواب‌های ${quoted(line)} با جواب‌های معادلهٔ اصلی یکی نیست.`
      return mistake(line, before, error, nextStep(before, solved))
    }
    lines.push(line)
  }
  return unknown ? finishedEquation(lines, solved) : finishedSum(lines, solved)
}

/** «۸/۲» may be a fraction or 8.2, and the number of a line may stand before it. */
function readingsOf(text: string): string[] {
  const plain = text.replace(/(?<![a-z])([a-z])[12۱۲₁₂](?=\s*=)/gi, '$1')
  const slashed = /[۰-۹]\/[۰-۹]/.test(plain)
    ? [latinDigits(plain), plain.replace(/(?<=[۰-۹])\/(?=[۰-۹])/g, '.')]
    : [plain]
  const unnumbered = slashed.map((each) => each.replace(/^[\d۰-۹]{1,2}\s?[-.)]\s+/, ''))
  return [...new Set([...slashed, ...unnumbered])]
}

/** Several equations may stand in one line: "x = 2 یا x = 3", "5x = 25 ، x = 5", "x = 8/2 = 4". */
function findingsIn(text: string, unknown: string | undefined): Finding[] | undefined {
  const findings = text
    .split(/\s(?:یا|و|or|and)\s|[,،;؛⇒→]/i)
    .filter((part) => part.trim())
    .flatMap((part) => {
      const [first = '', ...others] = part.split('=').filter((side) => side.trim())
      if (others.length === 0) return [findingOf(unknown ?? first, first, unknown)]
      return others.map((other, index) => findingOf(others[index - 1] ?? first, other, unknown))
    })
  const read = findings.filter((finding) => finding !== undefined)
  return read.length === findings.length && read.length > 0 ? read : undefined
}

function findingOf(left: string, right: string, unknown: string | undefined): Finding | undefined {
  const problem = readProblem(`${left}=${right}`)
  if (problem?.kind === 'equation') {
    const solved = problem.unknown === unknown ? solveProblem(problem) : undefined
    const isAnswer = [
      [problem.left, problem.right],
      [problem.right, problem.left],
    ].some(([one, other]) => one!.kind === 'unknown' && !hasUnknown(other!))
    return solved && { values: solved.values, kind: isAnswer ? 'answer' : 'equation' }
  }
  const [one, other] = [left, right].map((side) => solveText(`${side}+0`)?.values[0])
  return one !== undefined && other !== undefined && isClose(one, other) ? { values: [other], kind: 'sum' } : undefined
}

const isAmong = (value: number, values: readonly number[]) => values.some((other) => isClose(value, other))

/** Values that the question doesn't have; none for a line that is right. */
function wrongIn(findings: readonly Finding[], { values }: Solved): number[] | undefined {
  const said = findings.filter(({ kind }) => kind !== 'sum')
  const wrong = said.flatMap((finding) => finding.values.filter((value) => !isAmong(value, values)))
  return wrong.length > 0 || said.some((finding) => finding.values.length === 0) ? wrong : undefined
}

/** Whoever rounds makes no mistake, nor whoever only later leaves out what would divide by zero. */
function isDoubtful(wrong: readonly number[], problem: Problem, { values }: Solved): boolean {
  const sides = problem.kind === 'equation' ? [problem.left, problem.right] : []
  return (
    values.length === 0 ||
    wrong.some((value) => values.some((other) => Math.abs(value - other) <= Math.abs(other) * 0.01)) ||
    wrong.some((value) => sides.some((side) => !Number.isFinite(roughValue(side, value))))
  )
}

/** Only what has come to the result is surely right; another way may still lead there. */
function finishedSum(lines: readonly Line[], solved: Solved): WorkCheck | undefined {
  const last = lines.at(-1)?.findings.at(-1)
  return last && isAmong(last.values[0]!, solved.values)
    ? { verdict: 'correct', strengths: ['همهٔ خط‌ها درست‌اند و جواب درست است.'] }
    : undefined
}

function finishedEquation(lines: readonly Line[], solved: Solved): WorkCheck | undefined {
  const findings = lines.flatMap((line) => line.findings)
  const known = (kinds: readonly Finding['kind'][], from = 0) =>
    lines
      .slice(from)
      .flatMap((line) => line.findings.flatMap(({ kind, values }) => (kinds.includes(kind) ? values : [])))
  const last = findings.at(-1)
  // "12 - 5 = 7" finds the unknown, too.
  const isSummedUp = last?.kind === 'sum' && solved.values.length === 1 && isAmong(last.values[0]!, solved.values)
  const missing = isSummedUp ? [] : solved.values.filter((value) => !isAmong(value, known(['answer'])))
  if (missing.length === 0) return { verdict: 'correct', strengths: ['همهٔ خط‌ها درست‌اند و جواب کامل است.'] }
  if (findings.every(({ kind }) => kind === 'sum')) return undefined

  // From this line on a solution is nowhere to be seen any more.
  const losing = lines.findIndex((_, index) =>
    missing.some((value) => !isAmong(value, known(['answer', 'equation'], index))),
  )
  const lost = lines[losing]
  if (lost && !lost.findings.every(({ kind }) => kind === 'answer')) {
    const error = 'در این خط یکی از جواب‌ها از بین رفته است؛ شاید دو طرف را بر مجهول تقسیم کرده‌اید.'
    const before = lines[losing - 1]
    return { ...mistake(lost, before, error, nextStep(before, solved)), verdict: 'incomplete' }
  }
  const hasAnswer = known(['answer']).length > 0
  return {
    verdict: 'incomplete',
    error: hasAnswer ? 'معادله جواب دیگری هم دارد.' : 'راه‌حل تا اینجا درست است، ولی به جواب نرسیده است.',
    correctNextStep: hasAnswer ? `همهٔ جواب‌ها: ${solved.answer}` : nextStep(lines.at(-1), solved),
    strengths: ['هیچ‌یک از خط‌ها اشتباه نیست.'],
  }
}

/** Persian words can't stand in a formula. */
const quoted = ({ text }: Line) => (/\p{Script=Arabic}/u.test(text) ? `«${text}»` : `$${text}$`)

function mistake(line: Line, right: Line | undefined, error: string, correctNextStep: string): WorkCheck {
  return {
    verdict: right ? 'partially_correct' : 'incorrect',
    firstErrorStep: line.number,
    error,
    explanation: right ? `${quoted(right)} هنوز درست است.` : 'این خط باید با صورت سؤال بخواند.',
    correctNextStep,
    strengths: right ? [right.number === 1 ? 'خط اول درست است.' : `تا خط ${right.number} درست است.`] : [],
  }
}

/** How one goes on from the last line that is right. */
function nextStep(right: Line | undefined, solved: Solved): string {
  const [step] = (right && solveText(right.text)?.steps) ?? solved.steps
  return `${step!.title}: ${step!.text}`
}
