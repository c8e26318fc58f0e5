import { expect, test } from 'vitest'
import { gradeAnswer } from './grade-answer.ts'
import type { QuizQuestion } from './quiz-question.ts'

test.each([
  ['نادرشاه افشار', 'نادر شاه افشار', true],
  ['یاخته', 'سلول', true],
  // Perhaps right in other words, which only a reader can tell.
  ['یاخته', 'سلول زنده', null],
  [-3, 'منفی ۳', null],
  [-3, 'x = -3', true],
  [0.75, '۰/۷۵', true],
  [12.5, '۱۲/۵', true],
  [6, 'شیش', null],
  [6, '۷', false],
])('for %s the short answer "%s" is right: %s', (answer, given, correct) => {
  const right = typeof answer === 'number' ? { values: [answer], answer: '' } : { answer, accepted: ['سلول'] }
  const question: QuizQuestion = {
    id: 'q',
    type: 'short_answer',
    prompt: '',
    explanation: '',
    difficulty: 'easy',
    about: '',
    ...right,
  }
  expect(gradeAnswer(question, given, 'plain').correct).toBe(correct)
})
