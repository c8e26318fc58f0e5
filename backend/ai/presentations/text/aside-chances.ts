import { learntWeights } from '#backend/ai/hub/text-tools/learnt-weights.ts'
import { isPersian, plainText } from '#backend/core/plain-text.ts'

// «برای جلسه مدیرا میخوام با نمودار»: is that said to whoever makes the slides, or does it stand on them? Weights tell it by its
// words, which `scripts/learning/headings-asides.ts` has learnt from what people add to their texts.

/** What tells whether a sentence is of the text. */
export function signsOfAside(sentence: string): string[] {
  const words = plainText(sentence)
    .replaceAll('\u200c', ' ')
    .replace(/\d+/g, '0')
    .split(/[^\p{L}\p{N}]+/u)
    .filter(Boolean)
  const pairs = words.slice(1).map((word, at) => `${words[at]} ${word}`)
  return [
    ...new Set([
      ...words,
      ...words.filter((word) => word.length > 4).map((word) => `${word.slice(0, 4)}-`),
      ...words.filter((word) => word.length > 4).map((word) => `-${word.slice(-3)}`),
      ...pairs,
      `^${words[0]}`,
      `${words.at(-1)}$`,
      `size ${Math.min(Math.ceil(words.length / 3), 6)}`,
      ...(/[:：]/.test(sentence) ? ['colon'] : []),
    ]),
  ]
}

const chanceOf = learntWeights(new URL('./aside-chances.txt', import.meta.url))

/** They have been learnt from Persian alone. */
const inEnglish = /^(?:please|can you|could you|make (?:it|this|slides)|for my|thanks|thank you)\b/i

export const chanceOfAside = (sentence: string): number =>
  isPersian(sentence) ? chanceOf(signsOfAside(sentence)) : Number(inEnglish.test(sentence))
