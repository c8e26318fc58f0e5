import { solveText } from '#backend/ai/learning/mathematics/solve.ts'
import { latinDigits } from '#backend/core/digits.ts'

const task = '(?:سؤال|سوال|تمرین) ?'
const mark = new RegExp(`^(?:${task}(\\d{1,2})\\s?[-).:]*|\\(?(\\d{1,2}|الف|[بپتجد])\\s?[-).:]+)\\s*(?=\\S)`)
const listed = new RegExp(`\\n|\\s(?=${task}\\d|\\(?(?:\\d{1,2}|الف|[بپتجد])\\s?\\)\\s)`)

/** The questions of a list that somebody typed; none unless each of them can be solved by itself. */
export function typedQuestions(text: string): string[] {
  const lines = latinDigits(text)
    .split(listed)
    .map((line) => line.trim())
    .filter((line) => /\d/.test(line))
  const marks = lines.map((line) => mark.exec(line)?.slice(1).find(Boolean))
  // Only where the next line goes on counting, the first number is surely none of the question's own.
  const isNumbered = marks.every(
    (one, index) => one && (index === 0 || /\D/.test(one) || Number(one) === Number(marks[index - 1]) + 1),
  )
  const questions = isNumbered ? lines.map((line) => line.replace(mark, '')) : lines
  const areQuestions = questions.every((question) => solveText(question))
  return questions.length > 1 && areQuestions ? questions : []
}
