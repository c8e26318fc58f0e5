import type { Json } from '#backend/core/answers.ts'
import { ezafeRules } from './ezafe-rules.ts'
import { mixedUpWords } from './mixed-up-words.ts'
import { punctuationRules, quotationMarks } from './punctuation-rules.ts'
import { unmarkedEnds } from './sentence-marks.ts'
import { spacingRules } from './spacing-rules.ts'
import { type Correction, spellingGuesses, spellingRules } from './spelling-rules.ts'
import { tornWords } from './torn-words.ts'

type ChangeType = 'spelling' | 'spacing' | 'punctuation'

/** Arabic keyboards have other ones. */
const persianLetters: Correction = {
  pattern: /\p{L}*[يىك]\p{L}*/gu,
  correct: (text) => text.replaceAll(/[يى]/g, 'ی').replaceAll('ك', 'ک'),
}

/** One after the other: «مشطری ها» is first «مشتری ها», then «مشتری‌ها». */
const steps: [type: ChangeType, corrections: readonly Correction[], isGuess?: boolean][] = [
  ['spelling', [persianLetters]],
  ['spelling', spellingRules],
  ['spelling', mixedUpWords],
  ['spacing', tornWords],
  ['spelling', ezafeRules],
  ['spacing', spacingRules],
  ['spelling', spellingGuesses, true],
  ['punctuation', quotationMarks],
  ['punctuation', punctuationRules],
]

/** Who only wants mistakes mended misses no comma. */
const verySure = 0.95

/** A part of the text, with its type where it was changed. */
interface Piece {
  original: string
  text: string
  type?: ChangeType
}

interface Change {
  start: number
  end: number
  replacement: string
}

const textOf = (pieces: readonly Piece[]) => pieces.map(({ text }) => text).join('')

/** Of two that want the same letters the earlier one has them. */
function changesBy(corrections: readonly Correction[], type: ChangeType, text: string): Change[] {
  let position = 0
  return corrections
    .flatMap(({ pattern, correct }) =>
      [...text.matchAll(pattern)].flatMap((match): Change[] => {
        const [word, ...parts] = match
        const end = match.index + word.length
        const replacement = correct(word, ...parts, text)
        // «خاهر» in quotation marks is about the mistake.
        const isQuoted = text[match.index - 1] === '«' && text[end] === '»' && type === 'spelling'
        return word === replacement || isQuoted ? [] : [{ start: match.index, end, replacement }]
      }),
    )
    .sort((a, b) => a.start - b.start)
    .filter((change) => {
      const isFree = change.start >= position
      if (isFree) position = change.end
      return isFree
    })
}

/** The pieces with a change, which takes in whatever was changed there before. */
function withChange(pieces: readonly Piece[], { start, end, replacement }: Change, type: ChangeType): Piece[] {
  const before: Piece[] = []
  const after: Piece[] = []
  const changed = { original: '', text: replacement, type }
  let from = 0
  for (const piece of pieces) {
    const to = from + piece.text.length
    const head = piece.text.slice(0, Math.max(0, start - from))
    const tail = piece.text.slice(Math.max(0, end - from))
    if (to <= start) before.push(piece)
    else if (from >= end) after.push(piece)
    else if (piece.type) {
      changed.original += piece.original
      changed.text = head + changed.text + tail
      changed.type = piece.type
    } else {
      changed.original += piece.text.slice(head.length, piece.text.length - tail.length)
      if (head) before.push({ original: head, text: head })
      if (tail) after.push({ original: tail, text: tail })
    }
    from = to
  }
  return [...before, changed, ...after]
}

/** What was meant by a text, to hold a result against it: «نیصت» denies something, and «بی نظیر» doesn't. */
export const asMeant = (text: string, { withGuesses = false, withSpacing = true } = {}): string =>
  correctPersian(text, withSpacing ? ['spelling', 'spacing'] : ['spelling'], { withGuesses }).output

/**
 * Mends a Persian text and tells what it changed; positions count code points. Guesses are for readers who see each change
 * and can refuse it.
 */
export function correctPersian(
  written: string,
  types: readonly ChangeType[] = ['spelling', 'spacing', 'punctuation'],
  { withGuesses = false } = {},
): { output: string; changes: Json[] } {
  let pieces: Piece[] = [{ original: written, text: written }]
  for (const [type, corrections, isGuess] of steps) {
    if (!types.includes(type) || (isGuess && !withGuesses)) continue
    // From behind, so that the places of the others stay right.
    for (const change of changesBy(corrections, type, textOf(pieces)).reverse())
      pieces = withChange(pieces, change, type)
  }
  const text = textOf(pieces)
  const ends = withGuesses && types.includes('punctuation') ? unmarkedEnds(text, verySure) : []
  for (const { at, mark } of ends.reverse()) {
    const [word] = /\S*$/.exec(text.slice(0, at))!
    pieces = withChange(pieces, { start: at - word.length, end: at, replacement: word + mark }, 'punctuation')
  }
  let position = 0
  const changes = pieces.flatMap(({ original, text: replacement, type }): Json[] => {
    const start = position
    position += [...original].length
    return type && original !== replacement ? [{ type, original, replacement, start, end: position }] : []
  })
  return { output: textOf(pieces), changes }
}
