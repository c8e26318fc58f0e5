import type { DocumentBlock, DocumentContent } from '#backend/documents/document-blocks.ts'
import type { PrintedQuestion, PrintedQuiz } from './printed-quiz.ts'

/** A printed quiz for word processors, where teachers go on writing. */
export function quizWord({ title, direction, details, fields, questions, answers }: PrintedQuiz): DocumentContent {
  const key: DocumentBlock[] =
    typeof answers === 'object'
      ? [
          { newPage: true },
          { heading: answers.heading },
          ...questions.map(({ number, answer }) => answerBlock(`${number}.`, answer)),
        ]
      : []
  return {
    title,
    direction,
    blocks: [
      { paragraph: details },
      ...(fields.length > 0 ? [{ table: [fields] }] : []),
      ...questions.flatMap((question) => questionBlocks(question, answers === 'inline')),
      ...key,
    ],
  }
}

function questionBlocks(question: PrintedQuestion, hasAnswer: boolean): DocumentBlock[] {
  const { number, points, prompt, choices, lines, answer } = question
  const isLettered = choices.some(({ mark }) => mark)
  const toTick = isLettered
    ? choices.map(({ mark, text }) => `${mark} ${text}`)
    : [choices.map(({ text }) => `☐ ${text}`).join('        ')]
  const toWrite = Array(hasAnswer ? 0 : lines).fill('…'.repeat(45))
  const below = [...toTick, ...toWrite].filter(Boolean).map((line) => `\n${line}`)
  return [
    { paragraph: [{ text: `${number}. ${prompt}`, bold: true }, `  (${points})`, ...below] },
    ...(hasAnswer ? [answerBlock(answer.label, answer)] : []),
  ]
}

const answerBlock = (label: string, { text, explanation }: PrintedQuestion['answer']): DocumentBlock => ({
  paragraph: [{ text: `${label} ${text}`, bold: true }, ...(explanation ? [`\n${explanation}`] : [])],
})
