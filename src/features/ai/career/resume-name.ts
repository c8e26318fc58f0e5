import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { detectTextDirectionByMajority } from '#ui/text/text-direction.ts'
import type { ResumeSummary } from './resume.ts'

/** What a resume is called among Persian texts. */
export function resumeName({ title }: Pick<ResumeSummary, 'title'>): string {
  if (!title?.trim()) return copyText('رزومه')
  return detectTextDirectionByMajority(title) === 'ltr' ? `\u2066${title}\u2069` : wrapLtrRuns(title)
}
