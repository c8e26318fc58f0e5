import {
  isNumber,
  type JsonMap,
  readBoolField,
  readIntField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import { QuestionOption } from './question-option.ts'

/** An option's key, the keys of several, whether a sentence is right, or what was typed. */
export type QuizAnswer = string | boolean | readonly string[]

/** A question of a quiz; in an attempt also with the user's answer. */
export type QuizQuestion = ReturnType<typeof QuizQuestion.fromJson>

export const QuizQuestion = {
  fromJson(json: JsonMap) {
    return {
      id: readStringField(json, 'id'),
      number: readIntField(json, 'number'),
      /** "single_select", "multi_select", "true_false", "open_ended" or another one, which is typed. */
      type: readStringField(json, 'type'),
      typeLabel: readStringField(json, 'type_label'),
      prompt: readStringField(json, 'prompt'),
      options: readMapList(json, 'options').map(QuestionOption.fromJson),
      difficulty: readStringField(json, 'difficulty'),
      difficultyLabel: readStringField(json, 'difficulty_label'),
      topic: readStringOrNull(json, 'topic'),
      points: isNumber(json.points) ? json.points : 1,
      hasHint: readBoolField(json, 'has_hint'),
      verification: readStringField(json, 'verification'),
      ...readSolution(json),
      hint: readStringOrNull(json, 'hint'),
      source: readStringOrNull(json, 'source'),
      answer: readAnswer(json.answer),
      isHintUsed: readBoolField(json, 'hint_used'),
      ...readVerdict(json),
      pointsAwarded: numberOrNull(json.points_awarded),
      /** What the grader says of a written answer. */
      feedback: readStringOrNull(json, 'feedback'),
      figure: QuizFigure.fromJson(json.figure),
    }
  },
}

const numberOrNull = (value: unknown) => (isNumber(value) ? value : null)

const readSolution = (json: JsonMap) => ({
  /** The keys of the right options. */
  correctKeys: readStringList(readMapOrNull(json, 'correct_answer') ?? {}, 'keys'),
  /** The right answer, or a model of one, as a text. */
  answerText: readStringOrNull(json, 'answer_text'),
  explanation: readStringOrNull(json, 'explanation'),
  /** What a written answer is graded by. */
  rubric: readStringList(json, 'rubric'),
})

/** Not told yet, waiting for its grade (null), or told. */
const readVerdict = (json: JsonMap) => ({
  isRevealed: Object.hasOwn(json, 'correct'),
  correct: typeof json.correct === 'boolean' ? json.correct : null,
})

function readAnswer(value: unknown): QuizAnswer | null {
  if (Array.isArray(value)) return value.map(String)
  return typeof value === 'string' || typeof value === 'boolean' ? value : isNumber(value) ? String(value) : null
}

/** A drawing that belongs to a question. */
export type QuizFigure = NonNullable<ReturnType<typeof QuizFigure.fromJson>>

export const QuizFigure = {
  /** Nothing where there is no drawing. */
  fromJson(value: unknown) {
    const json = readMapOrNull({ value }, 'value')
    const svg = json ? readStringField(json, 'svg').trim() : ''
    if (!json || !svg.includes('<svg')) return null
    return { svg, label: readStringField(json, 'title').trim() || readStringField(json, 'kind_label') }
  },
}

/** What the server says when it has taken an answer. */
export type SavedQuizAnswer = ReturnType<typeof SavedQuizAnswer.fromJson>

export const SavedQuizAnswer = {
  fromJson: (json: JsonMap) => ({
    ...readVerdict(json),
    points: numberOrNull(json.points),
    feedback: readStringOrNull(json, 'feedback'),
    ...readSolution(json),
  }),
}

/** The question once its answer is stored. Until the verdict is told, what was known of the solution stays. */
export function withSavedAnswer(question: QuizQuestion, answer: QuizAnswer, saved: SavedQuizAnswer): QuizQuestion {
  const { isRevealed, correct, points, feedback, ...solution } = saved
  return { ...question, answer, isRevealed, correct, pointsAwarded: points, feedback, ...(isRevealed && solution) }
}

export const isChoice = ({ type }: Pick<QuizQuestion, 'type'>): boolean =>
  type === 'single_select' || type === 'multi_select'

export const takesTypedAnswer = (question: Pick<QuizQuestion, 'type'>): boolean =>
  !isChoice(question) && question.type !== 'true_false'

export const isAnswered = ({ answer }: Pick<QuizQuestion, 'answer'>): boolean =>
  answer !== null && (typeof answer === 'boolean' || answer.length > 0)

/** Whether an option is right (true) or was chosen wrongly (false). */
export function optionVerdict({ correctKeys, answer }: QuizQuestion, key: string): boolean | undefined {
  if (correctKeys.includes(key)) return true
  return (Array.isArray(answer) ? answer.includes(key) : answer === key) ? false : undefined
}

/** Points without needless decimals: 8, 12.5, 66.67. */
export const formatScore = (value: number | null): string => (value === null ? '' : String(Number(value.toFixed(2))))
