import { labelOf, optionsOf } from '#backend/ai/hub/options.ts'
import type { Json } from '#backend/core/answers.ts'

type QuestionType = 'single_select' | 'multi_select' | 'true_false' | 'short_answer' | 'open_ended'
export type Difficulty = 'easy' | 'medium' | 'hard'

export interface Figure {
  kind: string
  label: string
  title?: string
  svg: string
}

/** A question that nobody has asked yet. */
export interface QuestionDraft {
  type: QuestionType
  prompt: string
  /** The right ones are among `keys`. */
  options?: readonly string[]
  /** Places of the right options, whether a sentence is right, or the answer itself. */
  answer: readonly number[] | boolean | string
  /** The numbers that a short answer has to name. */
  values?: readonly number[]
  /** Other short answers that are as right. */
  accepted?: readonly string[]
  explanation: string
  hint?: string
  difficulty: Difficulty
  topic?: string
  /** The sentence that it comes from, with its page. */
  source?: string
  /** What it asks about: two questions about the same thing give one another away. */
  about: string
  figure?: Figure
  /** Its answer was calculated. */
  isVerified?: boolean
}

export interface QuizQuestion extends QuestionDraft {
  id: string
}

export const types = optionsOf<QuestionType>({
  single_select: 'چهارگزینه‌ای',
  true_false: 'صحیح و غلط',
  multi_select: 'چندجوابی',
  short_answer: 'پاسخ کوتاه',
  open_ended: 'تشریحی',
})

export const difficulties = optionsOf({ mixed: 'ترکیبی', easy: 'آسان', medium: 'متوسط', hard: 'سخت' })

const letters = 'abcdef'
const labels = ['الف', 'ب', 'ج', 'د', 'ه', 'و']

export const optionKey = (index: number) => letters[index]!

/** As people read it. */
export const optionLabel = (index: number, language: string) =>
  language === 'en' ? optionKey(index).toUpperCase() : labels[index]!

export const pointsOf = ({ type }: QuestionDraft): number => (type === 'open_ended' ? 2 : 1)

/** What everybody may see who answers it. */
export function questionJson(question: QuizQuestion, number: number, language: string): Json {
  const { id, type, prompt, options = [], difficulty, topic = null, hint, figure, isVerified } = question
  return {
    id,
    number,
    type,
    type_label: labelOf(types, type),
    prompt,
    options: options.map((text, index) => ({
      key: optionKey(index),
      label: optionLabel(index, language),
      text,
    })),
    difficulty,
    difficulty_label: labelOf(difficulties, difficulty),
    topic,
    points: pointsOf(question),
    has_hint: hint !== undefined,
    verification: isVerified ? 'verified' : 'not_checked',
    figure: figure && {
      kind: figure.kind,
      kind_label: figure.label,
      title: figure.title ?? null,
      svg: figure.svg,
    },
  }
}

/** What only the answer key and a finished question tell. */
export function answerJson(question: QuizQuestion): Json {
  const { answer, explanation, source = null, hint = null } = question
  return {
    correct_answer: Array.isArray(answer) ? { keys: answer.map(optionKey) } : { value: answer },
    answer_text: answerText(question),
    explanation,
    source,
    hint,
  }
}

export function answerText({ answer, options = [] }: QuestionDraft): string {
  if (typeof answer === 'boolean') return answer ? 'صحیح' : 'غلط'
  return typeof answer === 'string' ? answer : answer.map((index) => options[index]).join('، ')
}
