import { readQuestion } from '#backend/ai/learning/mathematics/read-question.ts'
import { solveProblem } from '#backend/ai/learning/mathematics/solve.ts'
import { type Answerer, free } from './answer.ts'

/** Only what looks like a calculation is told why it couldn't be read. */
const isFormula =
  /[\d۰-۹a-z)]\s*(?:[-+*×÷/^=]|ضرب ?در|تقسیم بر|به ?علاوه|منهای)\s*[\d۰-۹a-z(]|[\d۰-۹][^؟?]*(?:درصد|تقسیم کن|%)/i

/** What can be calculated, step by step. */
export const calculated: Answerer = ({ text }) => {
  const problem = readQuestion(text)
  if ('unclear' in problem) {
    return isFormula.test(text) && /=|حساب|حل|چند|چقد|تقسیم|درصد|%/.test(text) ? free(problem.unclear) : undefined
  }
  const solved = solveProblem(problem)
  if (!solved) return undefined
  const steps = solved.steps.map(({ title, text }) => `**${title}**\n\n${text.replaceAll('\n', '\n\n')}`)
  return { text: [`جواب: ${solved.answer}`, ...problem.notes, ...steps].join('\n\n') }
}
