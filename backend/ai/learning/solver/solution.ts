import { solveSystem } from '#backend/ai/learning/mathematics/linear-system.ts'
import { fittingOption, type Option } from '#backend/ai/learning/mathematics/options.ts'
import { readFunctionValue, readProblem } from '#backend/ai/learning/mathematics/read-problem.ts'
import { solveProblem } from '#backend/ai/learning/mathematics/solve.ts'
import type { Step } from '#backend/ai/learning/mathematics/steps.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { recalculated } from './recalculated.ts'
import { listExercises } from './written-copies.ts'
import { type Asked, noneIsRight, solve, type WrittenSolution } from './written-solution.ts'

/** The way to an answer, whoever has found it. */
export interface Solution {
  subject?: string
  /** What kind of question it is, as the user is told. */
  kind: string
  answer: string
  /** The key of the right option. */
  option?: string
  steps: Step[]
  concept?: string
  mistakes: readonly string[]
  verification: {
    status: 'verified' | 'unverified' | 'not_checked'
    method?: string
    /** What came out, which tells the answer. */
    result?: string
    /** Where the text could be read in another way. */
    notes: readonly string[]
  }
}

const kinds = {
  calculation: 'محاسبه',
  linear: 'معادلهٔ درجهٔ یک',
  quadratic: 'معادلهٔ درجهٔ دو',
  system: 'دستگاه دو معادله',
}

const noOption = 'هیچ‌یک از گزینه‌ها با این جواب نمی‌خواند؛ صورت سؤال را دوباره ببینید.'

/** What can be calculated for sure, and so needs no model. */
export function calculated({ text, options }: Asked): Solution | undefined {
  const problem = readProblem(text) ?? readFunctionValue(text)
  const solved = problem ? solveProblem(problem) : solveSystem(text)
  if (!solved) return undefined
  const option = fittingOption(options, solved.values)?.key
  const isUnsure = options.length > 0 && !option
  return {
    ...solved,
    subject: 'mathematics',
    kind: kinds[solved.kind],
    option,
    verification: {
      status: isUnsure ? 'unverified' : 'verified',
      method: solved.method,
      ...(!isUnsure && { result: solved.check }),
      notes: [...(isUnsure ? [noOption] : []), ...(problem?.notes ?? [])],
    },
  }
}

/** Of a text that turns out to hold several questions, only these. */
export async function solutionOf(
  model: LanguageModel,
  asked: Asked,
  mode: string,
): Promise<{ solution: Solution } | { several: string[] } | { problem: string }> {
  const solution = calculated(asked)
  if (solution) return { solution }
  const written = await solve(model, asked, mode)
  if (written.found === 'several exercises') {
    const several = await listExercises(model, writtenIn(asked))
    if (several.length > 1) return { several }
  }
  if (written.found === 'no whole question' || !written.answer.trim()) {
    return { problem: written.missing || 'این سؤال کامل نیست. متن کامل آن را بنویسید یا از آن عکس بگیرید.' }
  }
  return { solution: writtenSolution(written, asked.options) }
}

/** With its options, as one types it. */
export const writtenIn = ({ text, options }: Pick<Asked, 'text' | 'options'>) =>
  [text, ...options.map(({ label, text: option }) => `${label}) ${option}`)].join('\n')

export function writtenSolution(written: WrittenSolution, options: readonly Option[]): Solution {
  const { subject, kind, answer, steps, concept, mistakes, calculation } = written
  const option = options.find(({ text }) => text === written.option)
  const verification = calculation ? verifiedBy(calculation, answer) : unchecked
  return {
    kind,
    answer,
    steps,
    mistakes,
    ...(subject && { subject }),
    ...(option && { option: option.key }),
    ...(concept && { concept }),
    verification:
      written.option === noneIsRight ? { ...verification, status: 'unverified', notes: [noOption] } : verification,
  }
}

const unchecked = { status: 'not_checked', notes: [] } as const

/** Whether it is the right calculation nobody has checked. */
function verifiedBy(calculation: string, answer: string): Solution['verification'] {
  const found = recalculated(calculation, answer)
  if (!found) return unchecked
  const { solved, isSaid } = found
  const method = 'محاسبهٔ دوباره به روش دیگر'
  if (isSaid) return { ...unchecked, method, result: solved.check }
  const result = `محاسبهٔ دوباره به ${solved.answer} رسید؛ جواب را با آن مقایسه کنید.`
  return { status: 'unverified', method, result, notes: [] }
}
