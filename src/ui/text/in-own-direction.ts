import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { readingDirection } from './text-direction.ts'

/** A title among Persian texts: an English one reads from left to right as a whole, with what ends its sentence. */
export const inOwnDirection = (title: string): string =>
  readingDirection(title) === 'ltr' ? `\u2066${title}\u2069` : wrapLtrRuns(title)
