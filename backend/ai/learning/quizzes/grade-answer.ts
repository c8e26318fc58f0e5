import { areSame, valuesIn } from '#backend/ai/learning/mathematics/options.ts'
import { lettersOf } from '#backend/core/plain-text.ts'
import { optionKey, pointsOf, type QuizQuestion } from './quiz-question.ts'

export type Answer = string | boolean | string[]

export interface Grade {
  /** Nothing for a written answer that waits, or that can't be judged, as its feedback then says. */
  correct: boolean | null
  points: number | null
  feedback?: string
}

export const isAnswered = (answer: Answer | undefined): answer is Answer =>
  answer !== undefined && (typeof answer === 'boolean' || answer.length > 0)

/** What a right answer is worth, and what a wrong one costs. */
export type ScoringPolicy = 'plain' | 'negative'

const waiting: Grade = { correct: null, points: null }

/** Whether an answer is right, as far as that needs no reading. */
export function gradeAnswer(question: QuizQuestion, answer: Answer, policy: ScoringPolicy): Grade {
  const points = pointsOf(question)
  if (question.type === 'open_ended') return waiting
  if (question.type === 'multi_select' && Array.isArray(answer)) {
    const right = (question.answer as readonly number[]).map(optionKey)
    const hits = answer.filter((key) => right.includes(key)).length
    const misses = answer.length - hits
    const isRight = hits === right.length && misses === 0
    return { correct: isRight, points: isRight ? points : round((Math.max(0, hits - misses) / right.length) * points) }
  }
  const isRight = isSame(question, answer)
  if (isRight === undefined) return waiting
  const lost = policy === 'negative' && question.type === 'single_select' ? -round(points / 3) : 0
  return { correct: isRight, points: isRight ? points : lost }
}

/** Nothing where the same may have been said in other words. */
function isSame({ type, answer: right, accepted = [], values }: QuizQuestion, answer: Answer): boolean | undefined {
  if (type === 'true_false') return right === answer
  if (type === 'single_select') return optionKey((right as readonly number[])[0]!) === answer
  const given = String(answer)
  if (!values) return [String(right), ...accepted].some((one) => lettersOf(one) === lettersOf(given)) || undefined
  // On Persian keyboards the slash is the decimal point as well.
  const readings = [given, given.replace(/(?<=[۰-۹])\/(?=[۰-۹])/g, '.')].map(valuesIn)
  if (readings.some((found) => areSame(found, values))) return true
  return readings.every((found) => found.length > 0 && found.every(Number.isFinite)) ? false : undefined
}

export const gradeFor = (question: QuizQuestion, share: number | null, feedback: string): Grade => ({
  correct: share === null ? null : share === 1,
  points: share === null ? null : round(share * pointsOf(question)),
  feedback,
})

const round = (value: number) => Math.round(value * 100) / 100
