import type { Unclear } from './steps.ts'
import type { Line } from './work-lines.ts'

export interface WorkCheck {
  verdict: 'correct' | 'partially_correct' | 'incomplete' | 'incorrect'
  /** The number of the line with the first mistake. */
  firstErrorStep?: number
  error?: string
  explanation?: string
  correctNextStep?: string
  strengths: string[]
}

/** Persian words can't stand in a formula. */
export const quoted = ({ text }: Line): string => (/[\p{Script=Arabic}%✓]/u.test(text) ? `«${text}»` : `$${text}$`)

export const notRead = (line: Line): string => `این خط را نتوانستیم بخوانیم: ${quoted(line)}.`

export const nothingRead: Unclear = { unclear: 'در این راه‌حل خطی پیدا نشد که بتوانیم بخوانیم.' }

export function mistake(line: Line, right: Line | undefined, error: string, correctNextStep: string): WorkCheck {
  return {
    verdict: right ? 'partially_correct' : 'incorrect',
    firstErrorStep: line.number,
    error,
    explanation: right ? `${quoted(right)} هنوز درست است.` : 'این خط باید با صورت سؤال بخواند.',
    correctNextStep,
    strengths: right ? [right.number === 1 ? 'خط اول درست است.' : `تا خط ${right.number} درست است.`] : [],
  }
}
