import { diffArrays } from 'diff'
import type { Json } from '#backend/core/answers.ts'
import { latinDigits } from '#backend/core/digits.ts'

export type Correction = 'spelling' | 'spacing' | 'punctuation'

/** What stands otherwise now. */
interface Change {
  original: string
  replacement: string
  /** Where it stood in the text, counted in code points. */
  start: number
  end: number
}

export function changesBetween(text: string, output: string): Json[] {
  const changes: Change[] = []
  let start = 0
  let kept = ''
  for (const { value, added, removed } of diffArrays(tokensOf(text), tokensOf(output))) {
    const piece = value.join('')
    const end = added ? start : start + [...piece].length
    if (added || removed) {
      const change = { original: added ? '' : piece, replacement: removed ? '' : piece, start, end }
      const latest = changes.at(-1)
      if (latest && isOne(latest, kept, change)) changes[changes.length - 1] = joined(latest, kept, change)
      else changes.push(change)
      kept = ''
    } else kept = piece
    start = end
  }
  return changes.map((change) => ({ ...change, type: typeOf(change) }))
}

/**
 * A corrected text without what nobody wanted: the digits and line breaks are those of the text as it was, and so are marks
 * or spaces if these were to stay.
 */
export function onlyCorrected(text: string, output: string, wanted: readonly Correction[]): string {
  const read = (whole: string) =>
    [...whole].map((sign) => {
      const kind = /[\s\u200c]/.test(sign) ? 'spacing' : /[\p{L}\p{M}\p{N}]/u.test(sign) ? 'spelling' : 'punctuation'
      const stays = !wanted.includes(kind)
      return { sign, stays: stays || sign === '\n', likeness: stays ? kind : latinDigits(sign).replace('\n', ' ') }
    })
  // From the output back to the text: what both have is told as the second one has it.
  return diffArrays(read(output), read(text), { comparator: (one, other) => one.likeness === other.likeness })
    .flatMap(({ value, added, removed }) => (added || removed ? value.filter(({ stays }) => stays === added) : value))
    .map(({ sign }) => sign)
    .join('')
}

const tokensOf = (text: string) => text.match(/[\p{L}\p{M}\p{N}\u200c]+|\s+|./gsu) ?? []

/** «کتاب ها» became one word, and only the space between them was found again. */
const isOne = (earlier: Change, kept: string, later: Change) =>
  kept === '' || (/^\s+$/.test(kept) && [earlier, later].some((one) => !one.original || !one.replacement))

const joined = (earlier: Change, kept: string, later: Change): Change => ({
  original: earlier.original + kept + later.original,
  replacement: earlier.replacement + kept + later.replacement,
  start: earlier.start,
  end: later.end,
})

function typeOf({ original, replacement }: Change): Correction {
  const lettersOf = (text: string) => text.replace(/[^\p{L}\p{M}\p{N}]/gu, '')
  if (lettersOf(original) !== lettersOf(replacement)) return 'spelling'
  return /[^\p{L}\p{M}\p{N}\s\u200c]/u.test(original + replacement) ? 'punctuation' : 'spacing'
}
