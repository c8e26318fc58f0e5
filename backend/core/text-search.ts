import { plainText } from './plain-text.ts'

const wordsOf = (text: string) => plainText(text).split(/[\s\u200c،:-]+/)

/**
 * Whether a text has what somebody looks for, from the beginning of a word on: all of it side by side, written as one word
 * or as several, or each of its words by itself.
 */
export function holds(text: string, query: string): boolean {
  const words = wordsOf(text)
  const has = (wanted: string) => words.some((_, index) => words.slice(index).join('').startsWith(wanted))
  const wanted = wordsOf(query)
  return has(wanted.join('')) || wanted.every(has)
}
