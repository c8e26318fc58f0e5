import type { Token } from '../grammar/tokens.ts'

/** What stands between two clauses, or before the first of them. */
export interface Link {
  fa: string
  /** It stands first in Persian, wherever English has it. */
  isFirst?: boolean
  /** What may come to be: «قبل از اینکه بروید». */
  isWish?: boolean
  isIf?: boolean
  /** "when you arrive": «وقتی رسیدید» */
  isArrived?: boolean
  /** "while I cooked": «وقتی آشپزی می‌کردم» */
  isDuring?: boolean
  /** A clause behind it may do without its own subject. */
  isSharing?: boolean
}

const links: Record<string, Link> = {
  and: { fa: 'و', isSharing: true },
  'and then': { fa: 'و بعد', isSharing: true },
  but: { fa: 'ولی', isSharing: true },
  or: { fa: 'یا', isSharing: true },
  so: { fa: 'برای همین' },
  'and so': { fa: 'و برای همین' },
  because: { fa: 'چون' },
  if: { fa: 'اگر', isFirst: true, isIf: true },
  'even if': { fa: 'حتی اگر', isFirst: true, isIf: true },
  when: { fa: 'وقتی', isFirst: true, isArrived: true },
  'only when': { fa: 'فقط وقتی', isFirst: true, isArrived: true },
  'only if': { fa: 'فقط اگر', isFirst: true, isIf: true },
  whenever: { fa: 'هر وقت', isFirst: true, isArrived: true },
  'as soon as': { fa: 'به‌محض اینکه', isFirst: true, isArrived: true },
  once: { fa: 'وقتی', isFirst: true, isArrived: true },
  after: { fa: 'بعد از اینکه', isFirst: true, isArrived: true },
  before: { fa: 'قبل از اینکه', isFirst: true, isWish: true },
  while: { fa: 'وقتی', isFirst: true, isDuring: true },
  although: { fa: 'با اینکه', isFirst: true },
  though: { fa: 'با اینکه', isFirst: true },
  'even though': { fa: 'با اینکه', isFirst: true },
  until: { fa: 'تا', isWish: true },
  till: { fa: 'تا', isWish: true },
  unless: { fa: 'مگر اینکه', isWish: true },
  'so that': { fa: 'تا', isWish: true },
  'now that': { fa: 'حالا که', isFirst: true },
  'and if': { fa: 'و اگر', isIf: true },
  'but if': { fa: 'ولی اگر', isIf: true },
  'and when': { fa: 'و وقتی', isArrived: true },
  'but when': { fa: 'ولی وقتی', isArrived: true },
  since: { fa: 'از وقتی که', isFirst: true },
  'every time': { fa: 'هر بار که', isFirst: true },
}

/** The link that begins here, the longest first. */
export function linkAt(tokens: readonly Token[], at: number): { link: Link; next: number } | undefined {
  // "… and every time I had to wait"
  if (tokens[at]?.plain === 'every' && /^(and|but|,)$/.test(tokens[at - 1]?.plain ?? '')) return undefined
  // "Until then we wait"
  if (/^(until|since)$/.test(tokens[at]?.plain ?? '') && tokens[at + 1]?.plain === 'then') return undefined
  for (const count of [3, 2, 1]) {
    const words = tokens.slice(at, at + count).map(({ plain }) => plain)
    const link = words.length === count ? links[words.join(' ')] : undefined
    if (link) return { link, next: at + count }
  }
  return undefined
}
