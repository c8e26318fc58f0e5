import list from './joined-words.txt?raw'

const joiner = '\u200c'
let joinedWords: Map<string, string> | undefined

export const withoutJoiners = (text: string) => (text.includes(joiner) ? text.replaceAll(joiner, '') : text)

/** Sets the zero-width non-joiners of Persian words: میشود → می‌شود. */
export function joinWords(text: string): string {
  joinedWords ??= new Map(
    list
      .trim()
      .split('\n')
      .map((word) => [withoutJoiners(word), word]),
  )
  return text.replace(/[\p{L}\p{M}\u200c]+/gu, (word) => joinedWords?.get(word) ?? word)
}
