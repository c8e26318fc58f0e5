import { expect, test } from 'vitest'
import { withId } from '#backend/ai/learning/quizzes/pick-questions.ts'
import type { QuestionDraft } from '#backend/ai/learning/quizzes/quiz-question.ts'
import { Quizzes } from '#backend/ai/learning/quizzes/quizzes.ts'
import { Clock } from '#backend/core/clock.ts'
import { Owner } from '#backend/core/owner.ts'
import { pdfPages } from '#backend/documents/pdf/pdf-pages.ts'
import { drawQuiz } from './draw-quiz.tsx'
import { printedQuiz } from './printed-quiz.ts'

const common = { explanation: 'سبز رنگ برگ است.', difficulty: 'easy' } as const
const drafts: QuestionDraft[] = [
  { type: 'short_answer', prompt: 'سبزینه در کجاست؟', answer: 'کلروپلاست', about: 'سبزینه', ...common },
  { type: 'single_select', prompt: 'کدام سبز است؟', options: ['برگ', 'ریشه'], answer: [0], about: 'رنگ', ...common },
  { type: 'true_false', prompt: 'ریشه سبز است.', answer: false, about: 'ریشه', ...common },
]

test.each([
  ['none', 1, []],
  ['end', 2, ['پاسخ‌نامه', 'کلروپلاست', 'سبز رنگ برگ است.']],
  ['inline', 1, ['کلروپلاست', 'سبز رنگ برگ است.']],
])('with answers "%s" a printed quiz fills %i page(s) and tells %j', async (answers, count, told) => {
  const quiz = new Quizzes(new Clock()).add(
    { owner: new Owner(), title: 'برگ', sourceType: 'text' },
    drafts.map(withId),
  )
  const pages = await pdfPages(await drawQuiz(printedQuiz(quiz, { answers, explanations: true, header: true })))
  expect(pages).toHaveLength(count)
  const text = pages!.join('\n')
  expect(['پاسخ‌نامه', 'کلروپلاست', 'سبز رنگ برگ است.'].filter((words) => text.includes(words))).toEqual(told)
  expect(text).toContain('کدام سبز است؟')
})
