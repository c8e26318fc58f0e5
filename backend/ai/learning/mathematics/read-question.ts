import { inWrittenPersian } from '#backend/ai/hub/text-tools/written-persian.ts'
import { exactOf, roughValue } from './expression.ts'
import { readExpression } from './read-expression.ts'
import { type Calculation, type Equation, type Problem, readFormula, severalQuestions } from './read-formula.ts'
import { solveProblem } from './solve.ts'
import type { Unclear } from './steps.ts'
import { solveTopic } from './topics/solve-topic.ts'
import { clausesOf, joined, partsOf } from './topics/two-questions.ts'
import { byRates } from './word-problems/by-rates.ts'
import { byLaw } from './word-problems/measures/by-law.ts'
import { tellScenes } from './word-problems/scenes/tell-scene.ts'
import type { Told } from './word-problems/scenes/telling.ts'
import { runningAmount, takesOfRest } from './word-problems/stories/running-amount.ts'
import { tellStory } from './word-problems/stories/tell-story.ts'
import { theOthers } from './word-problems/stories/the-others.ts'

/** «یک پیام بنویس که ۳ روز مرخصی می‌خواهم» wants words, however many numbers they hold. */
const wantsText =
  /(?<!\p{L})(?:پیام|پیامک|متن|نامه|ایمیل|کپشن|آگهی|تبریک|درخواست|استوری|رسید|فاکتور)(?:ی)?(?!\p{L}).*(?:بنویس|بساز|آماده کن|تنظیم کن)/u

/** What a text asks to calculate or to solve, or why it can't be read for sure. */
export function readQuestion(text: string): Problem | Unclear {
  const asWritten = readOnce(text)
  if (wantsText.test(text)) return asWritten
  // One answer to two questions is none.
  if (!('unclear' in asWritten))
    return isOneOfTwo(text, asWritten) ? (readBoth(text) ?? { unclear: severalQuestions }) : asWritten
  const written = inWrittenPersian(text, true)
  const again = written === text ? asWritten : readOnce(written)
  return 'unclear' in again ? (readBoth(text) ?? readBoth(written) ?? asWritten) : again
}

export function readProblem(text: string): Problem | undefined {
  const question = readQuestion(text)
  return 'unclear' in question ? undefined : question
}

function readOnce(text: string): Problem | Unclear {
  const question = readFormula(text)
  if (!('unclear' in question) || wantsText.test(text)) return question
  const solved = solveTopic(text)
  return solved ? { kind: 'topic', solved, notes: [] } : (readStory(text) ?? question)
}

/** Whoever brakes keeps no speed: there only a scene knows the way. */
const isUneven = /(?<!\p{L})ترمز/u

/** Several readers, each with a way of its own: where they contradict each other, none is believed. */
function readStory(text: string): Calculation | Equation | undefined {
  const scenes = tellScenes(text)
  const running = runningAmount(text)
  const told = isUneven.test(text)
    ? scenes
    : running && takesOfRest(text)
      ? [running]
      : [byLaw(text), tellStory(text), ...scenes, byRates(text), running, theOthers(text)]
  const [first, ...others] = told.flatMap((one) => (one && calculationOf(text, one)) ?? [])
  return others.every((other) => resultOf(other) === resultOf(first!)) ? first : undefined
}

const resultOf = (read: Calculation | Equation) =>
  read.kind === 'equation' ? undefined : roughValue(read.expression).toPrecision(9)

/** Things are counted in whole numbers, and nobody has less than none. */
function calculationOf(text: string, told: Told): Calculation | Equation | undefined {
  const [left, right] = told.formula.split('=').map((side) => readExpression(side, 'x'))
  if (!left) return undefined
  const { formula, isCounted, ...rest } = told
  // «چند قدم برمی‌دارم»
  const asked = { ...rest, ...(rest.unit && { unit: rest.unit.replace(/ (?:بر|در)?می$/, '') }) }
  const style = asked.unit || /\d\.\d/.test(formula) ? 'decimal' : 'fraction'
  if (right) return { kind: 'equation', left, right, unknown: 'x', style, notes: [told.reason] }
  // «منفی ۳ بود و ۱۱ شد»
  const isBelow = /(?<!\p{L})منفی (?:[\d۰-۹]|\p{L}+ (?:درجه|بود))/u.test(text) && !/(?:^|[(*:+-])-\d/.test(formula)
  if (isBelow || !(roughValue(left) > 0) || (isCounted && exactOf(left)?.d !== 1n)) return undefined
  return { kind: 'calculation', expression: left, style, notes: [], wording: text.trim(), ...asked }
}

const isOneOfTwo = (text: string, problem: Problem) =>
  Boolean(clausesOf(text)) && (problem.kind !== 'topic' || problem.solved.values.length < 2)

/** «محیط و مساحت» of one thing, each solved by itself. */
function readBoth(text: string): Problem | undefined {
  const parts = (partsOf(text) ?? []).flatMap((part) => {
    const problem = readOnce(part.text)
    const solved = 'unclear' in problem ? undefined : solveProblem(problem)
    return solved ? [{ name: part.name, solved }] : []
  })
  return parts.length === 2 ? { kind: 'topic', solved: joined(text, parts), notes: [] } : undefined
}
