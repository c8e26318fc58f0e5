import { plainFormulas } from '#backend/ai/learning/mathematics/tex.ts'
import { answerText, optionKey, type QuizQuestion } from '#backend/ai/learning/quizzes/quiz-question.ts'
import type { Quiz } from '#backend/ai/learning/quizzes/quizzes.ts'
import { persianDigits } from '#backend/core/digits.ts'
import type { DocumentBlock, DocumentContent } from '#backend/documents/document-blocks.ts'

export interface PrintChoices {
  answers?: string
  layout?: string
  explanations: boolean
  header?: boolean
}

const letters = { fa: ['الف', 'ب', 'ج', 'د', 'ه', 'و'], en: ['A', 'B', 'C', 'D', 'E', 'F'] }

const words = {
  fa: {
    header: 'نام: ……………………………   کلاس: ………………   نمره: ………',
    key: 'پاسخ‌نامه',
    answer: 'جواب',
    right: '[   ] صحیح        [   ] غلط',
  },
  en: {
    header: 'Name: ……………………………   Class: ………………   Mark: ………',
    key: 'Answer key',
    answer: 'Answer',
    right: '[   ] True        [   ] False',
  },
}

/** A quiz on paper: the questions with room for answers, and the answer key where it is wanted. */
export function printedQuiz(quiz: Quiz, { answers = 'none', explanations, header }: PrintChoices): DocumentContent {
  const language = quiz.language === 'en' ? 'en' : 'fa'
  const direction = language === 'en' ? 'ltr' : 'rtl'
  const texts = words[language]
  const numberOf = (index: number) => (language === 'en' ? String(index + 1) : persianDigits(index + 1))
  const answerOf = (question: QuizQuestion): string => {
    const places = Array.isArray(question.answer) ? (question.answer as number[]) : []
    const marks = places.map((place) => letters[language][place]).join(language === 'en' ? ', ' : '، ')
    const answer = language === 'en' && question.type === 'true_false' ? englishVerdict(question) : answerText(question)
    const text = plainFormulas(marks ? `${marks}) ${answer}` : answer)
    return explanations ? `${text}\n${plainFormulas(question.explanation)}` : text
  }
  const questions = quiz.versions.content
  const blocks = questions.flatMap((question, index): DocumentBlock[] => [
    { paragraph: [{ text: `${numberOf(index)}. ${plainFormulas(question.prompt)}`, bold: true }] },
    ...optionsOf(question, letters[language]),
    ...(question.type === 'true_false' ? [{ paragraph: texts.right }] : []),
    ...(question.type === 'open_ended' && answers !== 'inline' ? [{ paragraph: '\n\n\n' }] : []),
    ...(answers === 'inline' ? [{ paragraph: `${texts.answer}: ${answerOf(question)}` }] : []),
  ])
  const key: DocumentBlock[] = [
    { newPage: true },
    { heading: texts.key },
    ...questions.map((question, index) => ({ paragraph: `${numberOf(index)}. ${answerOf(question)}` })),
  ]
  return {
    title: quiz.title,
    direction,
    blocks: [...(header ? [{ paragraph: texts.header }] : []), ...blocks, ...(answers === 'end' ? key : [])],
  }
}

const englishVerdict = ({ answer }: QuizQuestion) => (answer ? 'True' : 'False')

const optionsOf = ({ options = [] }: QuizQuestion, marks: readonly string[]): DocumentBlock[] =>
  options.map((text, index) => ({ paragraph: `${marks[index] ?? optionKey(index)}) ${plainFormulas(text)}` }))
