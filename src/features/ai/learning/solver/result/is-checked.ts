import type { SolvedQuestion } from '../../records/solved-question.ts'

/** The answer was worked out once more, and is right. */
export const isChecked = ({ verification }: Pick<SolvedQuestion, 'verification'>): boolean =>
  ['verified', 'corrected'].includes(verification.status)
