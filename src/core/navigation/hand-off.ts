import { pathOf, queryOf } from './location.ts'
import type { PageState } from './route-table.ts'

/** A file that another application shared or that the user picked: where it lies on the phone. */
export interface SharedFile {
  readonly name: string
  readonly path: string
}

/** What one page hands to the tool it opens, in memory beside the location. A plain text stands for its `prefill`. */
export interface HandOff {
  /** The text to start from. */
  readonly prefill?: string
  readonly sharedUrl?: string
  readonly sharedFile?: SharedFile
  readonly sharedImage?: SharedFile
  /** Start at once. */
  readonly autorun?: boolean
  /** Answer the text instead of rewriting it. */
  readonly reply?: boolean
  /** The input came from another application. */
  readonly share?: boolean
}

export function handOffOf({ extra }: PageState): HandOff {
  if (typeof extra === 'string') return { prefill: extra }
  return typeof extra === 'object' && extra !== null ? extra : {}
}

/** Members of locations whose value stands in a page's field at first. */
const handedTexts = ['prompt', 'text', 'sharedText']

export function withoutHandedTexts(location: string): string {
  const query = queryOf(location)
  if (!handedTexts.some((name) => query.has(name))) return location
  for (const name of handedTexts) query.delete(name)
  return query.size > 0 ? `${pathOf(location)}?${query}` : pathOf(location)
}
