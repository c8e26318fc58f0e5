import { plainText } from './plain-text.ts'

const wordsOf = (text: string) => plainText(text).split(/[\s\u200c،:-]+/)

/** Whether a text has what somebody looks for from the beginning of a word on, written as one word or as several. */
export function holds(text: string, query: string): boolean {
  const words = wordsOf(text)
  const wanted = wordsOf(query).join('')
  return words.some((_, index) => words.slice(index).join('').startsWith(wanted))
}
