import type { Solved } from '../steps.ts'
import type { Found } from '../word-problems/word-problem.ts'

export type TopicAnswer = Pick<Solved, 'answer' | 'values' | 'steps' | 'concept' | 'method' | 'check'> & {
  /** What kind of question it is. */
  label: string
  /** Asks the same in few words. */
  question: string
  mistakes?: string[]
}

/** A question whose answer is no single result of a formula: "ب.م.م ۳۶ و ۴۸", "x² − 9 را تجزیه کن". */
export interface Topic {
  wordings: string[]
  /** Nothing where it isn't such a question after all, or where the answer doesn't stand its check. */
  solve: (found: Found) => TopicAnswer | undefined
}

/** A formula within a request, as `plainSigns` leaves it. */
export const formula = (name: string) => String.raw`(?<${name}>[-\d(√a-z][-+*/^()\d.a-z√ ]*)`

/** An answer with a single step. */
export function shortAnswer(
  label: string,
  question: string,
  answer: string,
  value: number | readonly number[],
  way: [title: string, text: string, hint: string],
  check: string,
): TopicAnswer {
  const [title, text, hint] = way
  return {
    label,
    question,
    answer,
    values: typeof value === 'number' ? [value] : [...value],
    steps: [{ title, text, hint }],
    method: 'امتحان دوبارهٔ جواب',
    check,
  }
}
