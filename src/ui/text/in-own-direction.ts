import type { ReactNode } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { readingDirection } from './text-direction.ts'

const isEnglish = (title: string) => readingDirection(title) === 'ltr'

/** A title among Persian texts: an English one reads from left to right as a whole, with what ends its sentence. */
export const inOwnDirection = (title: string): string =>
  isEnglish(title) ? `\u2066${title}\u2069` : wrapLtrRuns(title)

/** For the `Text` of a title that may be cut: an English one has its dots at its end, and stands where Persian ones do. */
export const cutInOwnDirection = (title: ReactNode) =>
  typeof title === 'string' && isEnglish(title) ? ({ dir: 'ltr', align: 'end' } as const) : undefined
