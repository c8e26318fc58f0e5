import {
  isNumber,
  type JsonMap,
  looseIntOrNull,
  readIntField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { QuizQuestion } from './quiz-question.ts'

/** One way through a quiz. */
export type QuizAttempt = ReturnType<typeof QuizAttempt.fromJson>

export const QuizAttempt = {
  fromJson(json: JsonMap) {
    const result = readMapOrNull(json, 'result')
    return {
      id: readStringField(json, 'id'),
      quizId: readStringField(json, 'quiz_id'),
      /** "practice" tells each verdict at once, "exam" only at the end. */
      mode: readStringField(json, 'mode', 'practice'),
      /** "in_progress"; every other one is over, "expired" by itself. */
      status: readStringField(json, 'status', 'in_progress'),
      /** When the server answered; none where there is no clock. */
      secondsLeft: looseIntOrNull(json.seconds_left),
      result: result && QuizAttemptResult.fromJson(result),
      questions: readMapList(json, 'questions').map(QuizQuestion.fromJson),
    }
  },
}

export const isOpen = ({ status }: Pick<QuizAttempt, 'status'>): boolean => status === 'in_progress'
export const isExam = ({ mode }: Pick<QuizAttempt, 'mode'>): boolean => mode === 'exam'

export type QuizAttemptResult = ReturnType<typeof QuizAttemptResult.fromJson>

export const QuizAttemptResult = {
  fromJson: (json: JsonMap) => ({
    score: readReal(json.score),
    maxScore: readReal(json.max_score),
    percent: readReal(json.percent),
    correct: readIntField(json, 'correct'),
    incorrect: readIntField(json, 'incorrect'),
    unanswered: readIntField(json, 'unanswered'),
    /** Written answers that wait for their grade. */
    pending: readIntField(json, 'pending'),
    /** Those that were read and can't be graded; the score leaves them out. */
    unjudged: readIntField(json, 'unjudged'),
    durationSeconds: readIntField(json, 'duration_seconds'),
    topics: readMapList(json, 'topics').map((topic) => ({
      topic: readStringField(topic, 'topic'),
      label: readStringField(topic, 'label') || readStringField(topic, 'topic'),
      correct: readIntField(topic, 'correct'),
      total: readIntField(topic, 'total'),
    })),
  }),
}

const readReal = (value: unknown) => (isNumber(value) ? value : 0)

/** An earlier attempt, as a quiz lists it. */
export type QuizAttemptSummary = ReturnType<typeof QuizAttemptSummary.fromJson>

export const QuizAttemptSummary = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    status: readStringField(json, 'status'),
    score: isNumber(json.score) ? json.score : null,
    maxScore: isNumber(json.max_score) ? json.max_score : null,
    createdAt: readStringOrNull(json, 'created_at'),
  }),
}

export const isFinished = (attempt: QuizAttemptSummary): boolean => !isOpen(attempt) && attempt.score !== null
