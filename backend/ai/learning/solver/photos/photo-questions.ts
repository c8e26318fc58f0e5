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
  return isSure && /\p{Script=Arabic}{2}/u.test(words) ? words : undefined
}

/** Nobody mixes Persian and Latin digits, or begins with a zero: there some digit was read wrongly or lost. */
function isQuestion(text: string): boolean {
  const isMisread = (/[۰-۹]/.test(text) && /\d/.test(text)) || /^\D*[۰0](?=\s+\S)/.test(text)
  return !isMisread && solveText(text) !== undefined
}

const mended = (text = '') =>
  text
    .replace(/[|\u200e\u200f]/g, '')
    .replace(/[xX]{1,2}/g, 'x')
    .replace(/x\?(?=\s*[-+=])/g, 'x²')
    .replace(/(?<=\d)[oO]/g, '0')
    .replace(/\s[-–<>]+(?=\s*[؟?]?\s*$)/, ' =')
    .trim()

/** The questions of a page: each line that can be solved, else all of it as one. */
export function questionsIn(lines: readonly string[]): string[] {
  const solvable = lines.filter(isQuestion)
  return solvable.length > 0 ? solvable : [lines.join('\n')]
}
