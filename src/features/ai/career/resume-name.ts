import { copyText } from '#core/theme/copy-text.ts'
import { inOwnDirection } from '#ui/text/in-own-direction.ts'
import type { ResumeSummary } from './resume.ts'

/** What a resume is called among Persian texts. */
export function resumeName({ title }: Pick<ResumeSummary, 'title'>): string {
  return title?.trim() ? inOwnDirection(title) : copyText('رزومه')
}
