import { Lexer, type MarkedToken, type Token, type Tokens } from 'marked'
import { protectLtrSegments } from '#ui/text/protect-ltr-segments.ts'
import { parserSource } from './parser-source.ts'

type Formulas = ReturnType<typeof protectLtrSegments>['segments']

export interface ParsedMarkdown {
  readonly tokens: readonly MarkedToken[]
  /** Markers in the tokens' texts stand for them. */
  readonly formulas: Formulas
}

/** Deeper than anybody writes; browsers fail on pages that are nested thousands of times. */
const deepestNesting = 24

/** The parser compares each mark of a paragraph with all that follows: beyond this, letters times marks, for seconds. */
const mostMarking = 20_000_000

/** Empty lines and rows of tables part what is compared. */
const isOvermarked = (source: string) =>
  source
    .split(/\n(?:[^\n|]*\|[^\n]*)?\n/)
    .some((paragraph) => paragraph.length * (paragraph.match(/[*_]+/g)?.length ?? 0) > mostMarking)

/** Null for a text that can only be shown as it is. */
export function parseMarkdown(text: string): ParsedMarkdown | null {
  try {
    const { text: source, segments: formulas } = protectLtrSegments(parserSource(text))
    if (isOvermarked(source)) return null
    const tokens = new Lexer({ gfm: true, breaks: true }).lex(source)
    return isDeeperThan(deepestNesting, tokens) ? null : { tokens: tokens as MarkedToken[], formulas }
  } catch {
    // Thousands of nested quotes are more than the parser's stack holds.
    return null
  }
}

function isDeeperThan(depth: number, tokens: readonly Token[]): boolean {
  if (depth === 0) return true
  return tokens.some((token) => {
    const inner = token.type === 'list' ? (token as Tokens.List).items : 'tokens' in token ? token.tokens : undefined
    return inner !== undefined && isDeeperThan(depth - 1, inner)
  })
}
