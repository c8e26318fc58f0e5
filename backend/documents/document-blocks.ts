interface Span {
  text: string
  bold?: boolean
  /** Where a press leads. */
  link?: string
}

/** A text, or one in several pieces; a line break stays one. */
export type RichText = string | readonly (string | Span)[]

export type Direction = 'rtl' | 'ltr'

/** What documents are made of; a block may read in another direction than the rest. */
export type DocumentBlock =
  | { heading: RichText; level?: 1 | 2 | 3; direction?: Direction }
  | { paragraph: RichText; direction?: Direction }
  | { list: readonly RichText[]; numbered?: boolean; direction?: Direction }
  /** The first row names the columns. */
  | { table: readonly (readonly RichText[])[]; direction?: Direction }
  | { newPage: true }

export interface DocumentContent {
  /** Stands above everything else. */
  title: string
  blocks: readonly DocumentBlock[]
  /** From right to left unless there is no Persian in it at all. */
  direction?: Direction
}

const persian = '\\u0590-\\u08ff\\ufb1d-\\ufefc'
const persianLetter = new RegExp(`[${persian}]`)
/** Latin words with all that stands between them, such as "Node.js 22" or "C++". */
const latinWords = new RegExp(`(\\d*\\p{Script=Latin}(?:[^${persian}]*[\\p{Script=Latin}\\d])?[+#%/]*)`, 'u')

const hasPersian = (text: string) => persianLetter.test(text)

export const directionOf = ({ title, blocks, direction }: DocumentContent): Direction =>
  direction ?? (hasPersian(JSON.stringify([title, blocks])) ? 'rtl' : 'ltr')

export const spansOf = (text: RichText): Span[] =>
  (typeof text === 'string' ? [text] : text).map((span) => (typeof span === 'string' ? { text: span } : span))

/** One address that is none, and word processors call the whole file damaged. */
export const addressOf = ({ link }: Span): string | undefined =>
  link !== undefined && URL.canParse(link) ? new URL(link).href : undefined

/** The text cut where its direction changes, each part with its direction. */
export function inDirections(text: string, direction: Direction): [string, Direction][] {
  if (direction === 'ltr') return [[text, 'ltr']]
  if (!hasPersian(text) && /\p{L}/u.test(text)) return [[keepTogether(text), 'ltr']]
  return text
    .split(latinWords)
    .map((part, index): [string, Direction] => (index % 2 === 0 ? [part, 'rtl'] : [keepTogether(part), 'ltr']))
    .filter(([part]) => part !== '')
}

/** The same in one piece, with the marks that keep its order. */
export const inOrder = (text: string, direction: Direction): string =>
  inDirections(text, direction)
    .map(([part]) => part)
    .join('')

/** Signs and numbers at the ends of Latin words jump to the other side without a mark. */
function keepTogether(text: string): string {
  return text.replace(/^(?=\P{L})|(?<=[^\p{L}\d])$/gu, '\u200e')
}
