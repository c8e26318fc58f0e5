import { solveText } from '#backend/ai/learning/mathematics/solve.ts'
import type { PhotoLine } from './read-photo.ts'

const leastConfidence = 55

/** The reading of a line that makes sense; nothing for smudges and handwriting. */
export function lineText({ persian, formula }: PhotoLine): string | undefined {
  const [words, signs] = [mended(persian?.text), mended(formula?.text)]
  const isSure = (persian?.confidence ?? 0) >= leastConfidence
  // Only Persian text has Persian digits; formulas read as Persian are full of mistakes.
  if (isSure && /[۰-۹]/.test(words) && isQuestion(words)) return words
  if (isQuestion(signs)) return signs
  const equation = /معادل/.test(words)
    ? signs.match(/(?:^|\s)((?:[\dx²()+\-*/=.^]+ ?)+)(?=\s|$)/)?.[1]?.trim()
    : undefined
  if (equation?.includes('x') && isQuestion(equation)) return equation
  if (isSure && /\p{Script=Arabic}{2}/u.test(words)) return words
  // Whoever has the sheet can still put a sign right.
  return (formula?.confidence ?? 0) >= leastConfidence && isFormula.test(signs) ? signs : undefined
}

const isFormula = /^[^a-wyz]*\d[^a-wyz]*[-+×÷*/=][^a-wyz]*$/i

/** Nobody mixes Persian and Latin digits, or begins with a zero: there some digit was read wrongly or lost. */
function isQuestion(text: string): boolean {
  const isMisread = (/[۰-۹]/.test(text) && /\d/.test(text)) || /^\D*[۰0](?=\s+\S)/.test(text)
  return !isMisread && solveText(text) !== undefined
}

const mended = (text = '') =>
  text
    .replace(/[|\u200e\u200f]/g, '')
    .replace(/[xX]{1,2}/g, 'x')
    .replace(/[—–-]{2,}/g, '-')
    .replace(/x[2?](?=\s*[-+=])/g, 'x²')
    .replace(/(?<=\d)[oO]/g, '0')
    .replace(/\s[-–<>]+(?=\s*[؟?]?\s*$)/, ' =')
    .trim()

const option = /^\(?(?:الف|ب|ج|د)\s?[).-]/
const task = /[\d۰-۹].*[-+×÷*/=<>√]|[\d۰-۹].*درصد/

/** The questions of a page, with their options: each line that is one or was one before it was misread, else all as one. */
export function questionsIn(lines: readonly string[]): string[] {
  const questions: string[] = []
  for (const line of lines) {
    const last = questions.length - 1
    if (option.test(line) && last >= 0) questions[last] += `\n${line}`
    else if (task.test(line) || isQuestion(line)) questions.push(line)
  }
  return questions.length > 0 ? questions : [lines.join('\n')]
}
