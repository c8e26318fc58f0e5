import { isClose } from '#backend/ai/learning/mathematics/expression.ts'
import { valuesIn } from '#backend/ai/learning/mathematics/options.ts'
import { meaningWords, sharedMeaning } from '#backend/ai/learning/texts/match-words.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { optionKey, pointsOf, type QuizQuestion } from './quiz-question.ts'

export type Answer = string | boolean | string[]

export interface Grade {
  /** Nothing yet for a written answer that waits. */
  correct: boolean | null
  points: number | null
  feedback?: string
}

export const isAnswered = (answer: Answer | undefined): answer is Answer =>
  answer !== undefined && (typeof answer === 'boolean' || answer.length > 0)

/** What a right answer is worth, and what a wrong one costs. */
export type ScoringPolicy = 'plain' | 'negative'

/** Whether an answer is right, as far as that needs no reading. */
export function gradeAnswer(question: QuizQuestion, answer: Answer, policy: ScoringPolicy): Grade {
  const points = pointsOf(question)
  if (question.type === 'open_ended') return { correct: null, points: null }
  if (question.type === 'multi_select' && Array.isArray(answer)) {
    const right = (question.answer as readonly number[]).map(optionKey)
    const hits = answer.filter((key) => right.includes(key)).length
    const misses = answer.length - hits
    const isRight = hits === right.length && misses === 0
    return { correct: isRight, points: isRight ? points : round((Math.max(0, hits - misses) / right.length) * points) }
  }
  const isRight = isSame(question, answer)
  const lost = policy === 'negative' && question.type === 'single_select' ? -round(points / 3) : 0
  return { correct: isRight, points: isRight ? points : lost }
}

function isSame({ type, answer: right, values }: QuizQuestion, answer: Answer): boolean {
  if (type === 'true_false') return right === answer
  if (type === 'single_select') return optionKey((right as readonly number[])[0]!) === answer
  const given = latinDigits(String(answer))
  if (values) {
    const numbers = given.match(/\d+(?:\.\d+)?/g) ?? []
    // "46 chromosomes" names the number as well as "46" does.
    const isCounted = numbers.length === 1 && /^[\d.]+\s+\p{L}{2}/u.test(given)
    const found = isCounted ? numbers.map(Number) : valuesIn(given)
    return found.length === values.length && values.every((value) => found.some((other) => isClose(value, other)))
  }
  const plain = (text: string) => [...meaningWords(latinDigits(text)).keys()].sort().join(' ')
  return plain(String(right)) === plain(given) && plain(given) !== ''
}

/** Reads a written answer: how much of the model answer it says, and what it leaves out. */
export function gradeWritten(question: QuizQuestion, answer: string): Grade {
  const points = pointsOf(question)
  const { share, missing } = sharedMeaning(String(question.answer), answer)
  if (share >= 0.6) {
    const feedback =
      missing.length > 0 ? `درست است؛ کامل‌تر می‌شد اگر به این هم اشاره می‌کردید: ${named(missing)}.` : 'کامل و درست است.'
    return { correct: true, points, feedback }
  }
  // In quarters, as teachers give them.
  const awarded = share >= 0.25 ? Math.round(share * points * 4) / 4 : 0
  const start = awarded > 0 ? 'بخشی از جواب درست است.' : 'جواب با پاسخ نمونه نمی‌خواند.'
  return { correct: false, points: awarded, feedback: `${start} این واژه‌ها در آن نیامده است: ${named(missing)}.` }
}

const named = (words: readonly string[]) =>
  words
    .slice(0, 5)
    .map((word) => `«${word}»`)
    .join('، ')

const round = (value: number) => Math.round(value * 100) / 100
