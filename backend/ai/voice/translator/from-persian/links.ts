import type { Token } from '../grammar/tokens.ts'
import { plainPersian } from '../words/read-words.ts'
import type { Clause } from './parts.ts'

type Link =
  | 'then'
  | 'thanks'
  | 'start'
  | 'and'
  | 'but'
  | 'because'
  | 'so'
  | 'or'
  | 'next'
  | 'if'
  | 'when'
  | 'that'
  | 'question'
  | 'so that'
  | 'after'
  | 'before'
  | 'since'
  | 'although'
  | 'while'
  | 'until'

export interface Segment {
  link: Link
  hasComma: boolean
  clause?: Clause
  /** What needs no verb: a greeting, thanks, the second half of a choice. */
  text?: string
  isGreeting?: boolean
  /** "and when …" */
  lead?: Link
}

const linkWords = new Map<string, Link>(
  Object.entries({
    و: 'and',
    ولی: 'but',
    اما: 'but',
    ولیکن: 'but',
    چون: 'because',
    زیرا: 'because',
    چونکه: 'because',
    'به خاطر اینکه': 'because',
    'به این دلیل که': 'because',
    بعد: 'then',
    سپس: 'then',
    'از زمانی که': 'since',
    پس: 'so',
    'برای همین': 'so',
    'به همین خاطر': 'so',
    'به همین دلیل': 'so',
    بنابراین: 'so',
    یا: 'or',
    وگرنه: 'or',
    اگر: 'if',
    اگه: 'if',
    'در صورتی که': 'if',
    وقتی: 'when',
    'وقتی که': 'when',
    'هر وقت': 'when',
    هروقت: 'when',
    'زمانی که': 'when',
    که: 'that',
    تا: 'so that',
    'بعد از اینکه': 'after',
    'قبل از اینکه': 'before',
    'از وقتی': 'since',
    'از وقتی که': 'since',
    'با اینکه': 'although',
    'در حالی که': 'while',
    'تا وقتی': 'until',
  } satisfies Record<string, Link>).map(([fa, link]) => [plainPersian(fa).replaceAll(' ', ''), link]),
)

export function linkAt(tokens: readonly Token[], at: number): { link: Link; next: number } | undefined {
  for (const length of [4, 3, 2, 1]) {
    const row = tokens.slice(at, at + length)
    const link = row.length === length ? linkWords.get(row.map(({ plain }) => plain).join('')) : undefined
    // "بعد از ناهار"
    if (link && !(link === 'then' && tokens[at + length]?.plain === 'از')) return { link, next: at + length }
  }
  return undefined
}

export const initial = /^(if|when|after|before|since|although|because|until|while)$/
