import { expect, test } from 'vitest'
import { gradeAnswer, gradeWritten } from './grade-answer.ts'
import type { QuizQuestion } from './quiz-question.ts'

const question = (details: Partial<QuizQuestion>): QuizQuestion => ({
  id: 'q',
  type: 'short_answer',
  prompt: '',
  answer: '',
  explanation: '',
  difficulty: 'easy',
  about: '',
  ...details,
})

test.each([
  ['نادرشاه افشار', 'نادر شاه افشار', true],
  ['رودهٔ باریک', 'روده ی باریک است', true],
  ['گلوکز (C6H12O6)', 'گلوکز', true],
  ['تیسفون', 'شهر تیسفون', true],
  ['میعان', 'تبخیر', false],
  ['شرق', 'غرب', false],
  ['فردوسی', 'حکیم ابوالقاسم فردوسی', true],
  ['فردوسی', 'فردوسی یا سعدی', null],
  ['میعان', 'نمیدونم', false],
  // Right, though the text has another word for it.
  ['یاخته', 'سلول', null],
  [1285, 'سال ۱۲۸۵', true],
  [1285, 'هزار و دویست و هشتاد و پنج', true],
  [206, '206تا', true],
  [-3, 'منفی ۳', true],
  [3, 'منفی ۳', false],
  [0.75, '۰/۷۵', true],
  [12.5, '۱۲/۵', true],
  [6, 'شیش', true],
  [1329, '۲۹ اسفند ۱۳۲۹', null],
  [1329, '۱۳۳۰', false],
  // Short for the year.
  [1329, 'سال ۲۹', null],
])('for %s the short answer "%s" is right: %s', (answer, given, correct) => {
  const right = typeof answer === 'number' ? { values: [answer] } : { answer, others: ['تبخیر'] }
  expect(gradeAnswer(question(right), given, 'plain').correct).toBe(correct)
})

test.each([
  ['رسیدن گرده از پرچم به مادگی', 'گرده افشانی یعنی رسیدن گرده از پرچم به مادگی.', true],
  ['رسیدن گرده از پرچم به مادگی', 'رسیدن گرده از مادگی به پرچم', null],
  ['بخشی که انرژی را فراهم می‌کند', 'بخشی که انرژی رو فراهم میکنه', true],
  ['بخشی که انرژی را فراهم می‌کند', 'بخشی که انرژی را فراهم نمیکند', false],
  ['وسیله‌ای برای دیدن چیزهای بسیار ریز', 'دستگاهی که با آن میکروب‌ها را می‌بینیم', null],
  ['وسیله‌ای برای دیدن چیزهای بسیار ریز', 'نمی دانم', false],
  ['انرژی سلول را تولید می‌کند', 'تولید انرژی سلول', true],
  ['پوسته، گوشته، هسته', 'هسته و گوشته و پوسته', true],
])('for "%s" the written answer "%s" is right: %s', (answer, given, correct) => {
  const { points, ...grade } = gradeWritten(
    question({ type: 'open_ended', answer, explanation: `گرده‌افشانی: ${answer}` }),
    given,
  )
  expect([grade.correct, points]).toEqual([correct, correct === null ? null : correct ? 2 : 0])
})

test('who names a part of a list gets a part of the points', () => {
  const list = question({ type: 'open_ended', answer: 'بهار، تابستان، پاییز، زمستان' })
  expect(gradeWritten(list, 'بهار و پاییز')).toMatchObject({ correct: false, points: 1 })
  expect(gradeWritten(list, 'بهار و فروردین')).toMatchObject({ correct: null, points: null })
})

test.each([
  ['اجاره', true],
  ['عقد', null],
])('of a name that the question lists, «%s» is enough where no other has it', (given, expected) => {
  const listed = { prompt: '(یکی از این‌ها: عقد اجاره؛ عقد بیع)', answer: 'عقد اجاره', others: ['عقد بیع'] }
  expect(gradeAnswer(question(listed), given, 'plain').correct).toBe(expected)
})
