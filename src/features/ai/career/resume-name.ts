import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { detectTextDirectionByMajority } from '#ui/text/text-direction.ts'
import type { ResumeSummary } from './resume.ts'

/** What a resume is called among Persian texts. */
export function resumeName({ title }: Pick<ResumeSummary, 'title'>): string {
  return title?.trim() ? inOwnDirection(title) : copyText('رزومه')
}

/** An English line of a resume stays in its order, as a whole. */
export const inOwnDirection = (text: string): string =>
  detectTextDirectionByMajority(text) === 'ltr' ? `\u2066${text}\u2069` : wrapLtrRuns(text)
