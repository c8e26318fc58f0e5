import type { QuizAttempt } from '../records/quiz-attempt.ts'
import { isAnswered, type QuizAnswer, type QuizQuestion } from '../records/quiz-question.ts'

/** By question: what the user has answered and the server doesn't have yet, typed texts as they stand in their fields. */
export type GivenAnswers = ReadonlyMap<string, QuizAnswer>

/** As it is sent: without the blanks around a text. */
export const sentAnswer = (answer: QuizAnswer): QuizAnswer => (typeof answer === 'string' ? answer.trim() : answer)

/** What counts as the answer on the page. */
export const answerOn = ({ id, answer }: QuizQuestion, given: GivenAnswers): QuizAnswer | null =>
  given.get(id) ?? answer

export const isAnsweredOn = (question: QuizQuestion, given: GivenAnswers): boolean => {
  const answer = answerOn(question, given)
  return isAnswered({ answer: answer === null ? null : sentAnswer(answer) })
}

export const countUnanswered = ({ questions }: QuizAttempt, given: GivenAnswers): number =>
  questions.filter((question) => !isAnsweredOn(question, given)).length

/** A copy with one entry more, or less. */
export function withEntry<Value>(
  entries: ReadonlyMap<string, Value>,
  key: string,
  value: Value | undefined,
): ReadonlyMap<string, Value> {
  const changed = new Map(entries)
  if (value === undefined) changed.delete(key)
  else changed.set(key, value)
  return changed
}
