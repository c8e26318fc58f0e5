import list from './joined-words.txt?raw'

const joiner = '\u200c'
/** Letters and vowel signs; spelled out, since `\p{L}` takes long to prepare. */
const persianWord = /[A-Za-z\u0620-\u065f\u066e-\u06d3\u200c]+/g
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
  return text.replace(persianWord, (word) => joinedWords?.get(word) ?? word)
}
