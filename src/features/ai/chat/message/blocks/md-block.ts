import { stripMarkupForDirection } from '#ui/text/strip-markup-for-direction.ts'
import { readingDirection } from '#ui/text/text-direction.ts'
import { withoutFencedCode } from './fences.ts'

type MdBlockKind = 'paragraph' | 'heading' | 'list' | 'quote' | 'table' | 'code' | 'math' | 'rule'

interface MdBlockDetails {
  readonly direction?: 'ltr' | 'rtl'
  /** Of code, when its fence names one. */
  readonly language?: string | null
  /** False for code and mathematics whose end is still to come. */
  readonly closed?: boolean
  /** A list item that follows the one in the block before. */
  readonly continuesList?: boolean
}

/** A part of a message that is drawn by itself, in a direction of its own. */
export class MdBlock {
  readonly direction: 'ltr' | 'rtl'
  readonly language: string | null
  readonly closed: boolean
  readonly continuesList: boolean

  constructor(
    readonly kind: MdBlockKind,
    /** Markdown; the bare lines of code, the bare TeX of mathematics. */
    readonly text: string,
    { direction, language = null, closed = true, continuesList = false }: MdBlockDetails = {},
  ) {
    this.direction = direction ?? directionOf(kind, text)
    this.language = language
    this.closed = closed
    this.continuesList = continuesList
  }

  /** The same block, but for some of it. */
  with(change: MdBlockDetails & { readonly text?: string }): MdBlock {
    return new MdBlock(this.kind, change.text ?? this.text, { ...this, ...change })
  }

  equals(other: MdBlock): boolean {
    return (Object.keys(this) as (keyof MdBlock)[]).every((key) => this[key] === other[key])
  }

  toString(): string {
    return `MdBlock(${this.kind}, ${this.direction}, ${this.closed ? '' : 'open, '}"${this.text}")`
  }
}

/** How far the list has come that the next item may go on with. */
export interface ListPlace {
  /** Tells lists with other markers apart. */
  readonly key: string
  readonly next: number
}

export interface FoundBlock {
  readonly block: MdBlock
  /** The line after it, or one beyond the last. */
  readonly end: number
  readonly list?: ListPlace
}

/** A small word, or a verb at the end: what a Persian example in an English sentence doesn't have. */
const persianSentence = /(?<!\p{L})(?:و|یا|از|به|با|در|برای|را|که|یک|این)(?!\p{L})|\p{Script=Arabic}[^\p{L}]*$/u
const formulaLines = /\$\$.*?\$\$|\\\[.*?\\\]/gs

function directionOf(kind: MdBlockKind, text: string): 'ltr' | 'rtl' {
  if (!isProse(kind)) return 'ltr'
  // The code of a Persian list item must not turn the item around.
  const words = withoutFencedCode(text).replace(formulaLines, ' ')
  return readingDirection(stripMarkupForDirection(words))
}

/** From so many letters on, a text's own direction is reliable. */
const tellingLength = 40

/** The direction of a block below text of another: names and numbers go along with that. */
export function directionBelow(
  { kind, text, direction }: MdBlock,
  before: MdBlock['direction'] | undefined,
  isGrowing = false,
): MdBlock['direction'] {
  if (!before || !isProse(kind)) return direction
  if (!/\p{L}/u.test(text)) return before
  const mayBeName = text.length < tellingLength && (isGrowing || kind === 'list' || kind === 'heading')
  return direction === 'ltr' && (mayBeName || persianSentence.test(text)) ? before : direction
}

/** Whether a block is read as text, in the direction of its words. */
export const isProse = (kind: MdBlockKind) => kind !== 'code' && kind !== 'math' && kind !== 'rule'
