/*
 * Turns a question into plain text, one entry after another: prompt, options, final answer,
 * numbered steps. Blank prompts and answers become falsy values, which the filter drops before
 * joining.
 */
import { copyText } from '#core/theme/copy-text.ts'
import type { SolvedQuestion } from '../../records/solved-question.ts'

/** A question with its solution, to be pasted elsewhere. */
export function solutionText({ prompt, options, solution }: SolvedQuestion): string {
  // Without a solution, only prompt and options remain.
  const { finalAnswer = null, steps = [] } = solution ?? {}
  return [
    prompt?.trim() && prompt,
    ...options.map(({ label, text }) => `${label}) ${text}`),
    finalAnswer?.trim() && `${copyText('جواب')}: ${finalAnswer}`,
    ...steps.map(({ title, text }, index) => `${index + 1}. ${title ? `${title}: ` : ''}${text}`),
  ]
    .filter(Boolean)
    .join('\n')
}
