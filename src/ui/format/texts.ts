export function splitNonEmptyLines(text: string): string[] {
  return text
    .split(/[\r\n]+/)
    .map((line) => line.trim())
    .filter((line) => line !== '')
}

export function nonEmptyOrNull(text: string | null | undefined): string | null {
  return text?.trim() ? text : null
}

/** An opaque colour for a style sheet from six hexadecimal digits, with or without "#". */
export function parseHexColor(text: string): string | null {
  const digits = text.replace('#', '')
  return /^[0-9a-f]{6}$/i.test(digits) ? `#${digits.toLowerCase()}` : null
}

/** What stands between commas, Persian or Latin, and line breaks. */
export const splitWordList = (text: string): string[] =>
  text
    .split(/[،,\n]/)
    .map((word) => word.trim())
    .filter((word) => word !== '')

const letters = new Intl.Segmenter('fa')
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
    unusualSign.test(line) ? [...letters.segment(line)].length : (line.match(simpleLetter)?.length ?? 0),
  )
  return counts.reduce((sum, count) => sum + count, lines.length - 1)
}
