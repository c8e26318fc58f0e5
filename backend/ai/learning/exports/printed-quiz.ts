import { plainFormulas } from '#backend/ai/learning/mathematics/tex.ts'
import {
  answerText,
  type Figure,
  optionLabel,
  pointsOf,
  type QuizQuestion,
} from '#backend/ai/learning/quizzes/quiz-question.ts'
import type { Quiz } from '#backend/ai/learning/quizzes/quizzes.ts'
import { persianDigits } from '#backend/core/digits.ts'
import type { Direction } from '#backend/documents/document-blocks.ts'

export interface PrintChoices {
  answers?: string
  layout?: string
  explanations: boolean
  header?: boolean
}

interface PrintedChoice {
  /** Those of a question with options are lettered. */
  mark?: string
  text: string
  isRight: boolean
}

interface PrintedAnswer {
  label: string
  text: string
  explanation?: string
}

export interface PrintedQuestion {
  number: string
  points: string
  prompt: string
  figure?: Figure
  /** To be ticked. */
  choices: readonly PrintedChoice[]
  /** Several may be right. */
  isMultiple: boolean
  /** To write on. */
  lines: number
  answer: PrintedAnswer
}

/** A quiz as it stands on paper, in the words of its own language. */
export interface PrintedQuiz {
  title: string
  direction: Direction
  details: string
  /** What is filled in by hand above the questions. */
  fields: readonly string[]
  questions: readonly PrintedQuestion[]
  /** Below each question or on a page of their own, under this heading. */
  answers?: 'inline' | { heading: string }
}

const words = {
  fa: {
    language: 'fa',
    questions: (count: number) => `${persianDigits(count)} سؤال`,
    minutes: (count: number) => `${persianDigits(count)} دقیقه`,
    points: (count: number) => `${persianDigits(count)} نمره`,
    fields: ['نام:', 'کلاس:', 'نمره:'],
    key: 'پاسخ‌نامه',
    answer: 'جواب:',
    verdicts: ['صحیح', 'غلط'],
    comma: '، ',
  },
  en: {
    language: 'en',
    questions: (count: number) => `${count} ${count === 1 ? 'question' : 'questions'}`,
    minutes: (count: number) => `${count} min`,
    points: (count: number) => `${count} ${count === 1 ? 'mark' : 'marks'}`,
    fields: ['Name:', 'Class:', 'Mark:'],
    key: 'Answer key',
    answer: 'Answer:',
    verdicts: ['True', 'False'],
    comma: ', ',
  },
}

type Words = (typeof words)['fa']

/** A quiz on paper: the questions with room for answers, and the answer key where it is wanted. */
export function printedQuiz(quiz: Quiz, { answers, explanations, header }: PrintChoices): PrintedQuiz {
  const isEnglish = quiz.language === 'en'
  const own = words[isEnglish ? 'en' : 'fa']
  const questions = quiz.versions.content
  const points = questions.reduce((sum, question) => sum + pointsOf(question), 0)
  const minutes = quiz.durationMinutes ? [own.minutes(quiz.durationMinutes)] : []
  return {
    title: quiz.title,
    direction: isEnglish ? 'ltr' : 'rtl',
    details: [own.questions(questions.length), ...minutes, own.points(points)].join(own.comma),
    fields: header ? own.fields : [],
    questions: questions.map((question, index) => ({
      number: isEnglish ? `${index + 1}` : persianDigits(index + 1),
      points: own.points(pointsOf(question)),
      prompt: plainFormulas(question.prompt),
      figure: question.figure,
      choices: choicesOf(question, own),
      isMultiple: question.type === 'multi_select',
      lines: linesFor(question),
      answer: answerOf(question, own, explanations),
    })),
    answers: answers === 'inline' ? 'inline' : answers === 'end' ? { heading: own.key } : undefined,
  }
}

function choicesOf({ type, options = [], answer }: QuizQuestion, { language, verdicts }: Words): PrintedChoice[] {
  if (type === 'true_false') return verdicts.map((text, index) => ({ text, isRight: answer === (index === 0) }))
  return options.map((text, index) => ({
    mark: `${optionLabel(index, language)})`,
    text: plainFormulas(text),
    isRight: Array.isArray(answer) && answer.includes(index),
  }))
}

/** A gap in the question is room enough for a word; what is calculated takes some steps. */
function linesFor({ type, prompt, values }: QuizQuestion): number {
  if (type === 'open_ended') return 3
  if (type !== 'short_answer' || /…|__/.test(prompt)) return 0
  return values ? 3 : 1
}

function answerOf(question: QuizQuestion, own: Words, hasExplanation: boolean): PrintedAnswer {
  const right = choicesOf(question, own).filter(({ isRight }) => isRight)
  const text = right.map(({ mark, text }) => (mark ? `${mark} ${text}` : text)).join(own.comma)
  return {
    label: own.answer,
    text: text || plainFormulas(answerText(question)),
    explanation: hasExplanation ? plainFormulas(question.explanation) : undefined,
  }
}
