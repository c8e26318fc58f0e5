import { latinDigits } from './digits.ts'

/** Letters as most people type them: no accents, Persian ones for Arabic ones, one kind of digits. */
const plain = (text: string) =>
  latinDigits(text)
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\p{M}'’]/gu, '')
    .replaceAll('ي', 'ی')
    .replaceAll('ك', 'ک')

const wordsOf = (text: string) => plain(text).split(/[\s\u200c،:-]+/)

/** Whether a text has what somebody looks for from the beginning of a word on, written as one word or as several. */
export function holds(text: string, query: string): boolean {
  const words = wordsOf(text)
  const wanted = wordsOf(query).join('')
  return words.some((_, index) => words.slice(index).join('').startsWith(wanted))
}
