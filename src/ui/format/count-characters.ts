import { lettersOf } from '#platform/letters.ts'

const simpleLetter = /\P{Grapheme_Extend}\p{Grapheme_Extend}*|\p{Grapheme_Extend}+/gu
/** Emoji, flags, joiners, signs that stand with the one after them, and scripts that build letters in other ways. */
const unusualSign =
  /\p{Extended_Pictographic}|\p{Regional_Indicator}|\u200d|[\u0600-\u0605\r]|[^\p{Script=Arabic}\p{Script=Latin}\p{Script=Common}\p{Script=Inherited}]/u

/**
 * How many characters a reader sees: neither a half-space nor a vowel mark is one. The browser's own way is exact but
 * thirty times as slow, too slow for each key pressed in a long text, so only lines that need it are counted so.
 */
export function countCharacters(text: string): number {
  const lines = text.split('\n')
  const counts = lines.map((line) =>
    unusualSign.test(line) ? [...lettersOf(line)].length : (line.match(simpleLetter)?.length ?? 0),
  )
  return counts.reduce((sum, count) => sum + count, lines.length - 1)
}
