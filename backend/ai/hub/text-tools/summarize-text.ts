import { sentencesOf } from './rewrite-text.ts'

const wordsOf = (text: string) => text.match(/[\p{L}‌]{4,}/gu) ?? []

/** The sentences that say most of what the text keeps coming back to, in its own order. */
export function keySentences(text: string, count: number): string[] {
  const frequencies = new Map<string, number>()
  for (const word of wordsOf(text)) frequencies.set(word, (frequencies.get(word) ?? 0) + 1)

  const sentences = sentencesOf(text)
  const weights = sentences.map((sentence, index) => {
    const words = wordsOf(sentence)
    const weight = words.reduce((sum, word) => sum + frequencies.get(word)!, 0) / Math.sqrt(words.length || 1)
    // A text says at its beginning what it is about.
    return index === 0 ? weight * 1.5 : weight
  })
  const heaviest = [...weights].sort((a, b) => b - a).slice(0, count)
  return sentences.filter((_, index) => heaviest.includes(weights[index]!)).slice(0, count)
}
