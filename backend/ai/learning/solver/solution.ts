import { isClose } from '#backend/ai/learning/mathematics/expression.ts'
import { solveSystem } from '#backend/ai/learning/mathematics/linear-system.ts'
import { fittingOption } from '#backend/ai/learning/mathematics/options.ts'
import { readFunctionValue, readProblem } from '#backend/ai/learning/mathematics/read-problem.ts'
import { solveProblem, solveText } from '#backend/ai/learning/mathematics/solve.ts'
import type { Step } from '#backend/ai/learning/mathematics/steps.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { type Asked, solve, type WrittenSolution } from './written-solution.ts'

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
): Promise<{ solution: Solution } | { several: string[] } | { problem: string }> {
  const solution = calculated(asked)
  if (solution) return { solution }
  const { problem, several, ...written } = await solve(model, asked)
  if (problem) return { problem }
  if (several.length > 1) return { several }
  if (!written.answer.trim()) return { problem: 'برای این سؤال جوابی به دست نیامد.' }
  const [mark = ''] = latinDigits(written.option ?? '').match(/[\p{L}\p{N}]+/u) ?? []
  const option = asked.options.find(({ label }) => latinDigits(label) === mark.toLowerCase())
  return { solution: writtenSolution(written, option?.key) }
}

export function writtenSolution(written: WrittenSolution, option?: string): Solution {
  const { subject, kind, answer, steps, concept, mistakes, calculation } = written
  return {
    kind,
    answer,
    steps,
    mistakes,
    ...(subject && { subject }),
    ...(option && { option }),
    ...(concept && { concept }),
    verification: calculation ? recalculated(calculation, answer) : unchecked,
  }
}

const unchecked = { status: 'not_checked', notes: [] } as const

/**
 * Models miscalculate: the answer has to name what its calculation really comes to. Whether that is the right
 * calculation nobody has checked.
 */
function recalculated(calculation: string, answer: string): Solution['verification'] {
  const solved = solveText(calculation)
  const [value] = solved?.kind === 'calculation' ? solved.values : []
  const numbers = numbersIn(answer)
  if (!solved || value === undefined) return unchecked
  const method = 'محاسبهٔ دوباره به روش دیگر'
  const isNamed = numbers.some(({ number, places, scale }) => {
    const rounded = places > 0 ? Number(value.toFixed(places)) : value
    // «۲۸ هزار تومان» comes from 28 or from 28000.
    return isClose(number, rounded) || isClose(number * scale, value)
  })
  if (isNamed) return { ...unchecked, method, result: solved.check }
  // «۴ ساعت و ۱۵ دقیقه» can't be compared.
  if (numbers.length !== 1) return unchecked
  const result = `محاسبهٔ دوباره به ${solved.answer} رسید؛ جواب را با آن مقایسه کنید.`
  return { status: 'unverified', method, result, notes: [] }
}

const scales: Record<string, number> = { هزار: 1e3, میلیون: 1e6, میلیارد: 1e9 }

/** «۶۰٬۰۰۰ تومان», "x = 3/4", «۲٫۵ میلیون» */
function numbersIn(text: string): { number: number; places: number; scale: number }[] {
  const plain = latinDigits(text)
    .replace(/(?<=\d)[٬,](?=\d{3})/g, '')
    .replace(/٫/g, '.')
    .replace(/−/g, '-')
  return [...plain.matchAll(/(-?\d+(?:\.(\d+))?)(?:\/(\d+))?(?: (هزار|میلیون|میلیارد))?/g)].map(
    ([, top, decimals = '', bottom = 1, scale = '']) => ({
      number: Number(top) / Number(bottom),
      places: decimals.length,
      scale: scales[scale] ?? 1,
    }),
  )
}
