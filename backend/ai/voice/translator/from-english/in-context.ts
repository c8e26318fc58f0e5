import { englishNounOf } from '../grammar/english-words.ts'

const pair = /^(trousers|jeans|pants|shorts|tights|pajamas|glasses|sunglasses|scissors|headphones|earphones)$/
const fragile = /\b(plate|cup|mug|vase|mirror|jug|bowl|bottle|window|egg|teapot|jar)s?\b/i

/** English speaks of one pair as of several: "The trousers are too long. Can you shorten them?" asks for «آن». */
export function withOnePair(sentence: string, before: string): string {
  const words = `${before} ${sentence}`.toLowerCase().match(/[a-z]+/g) ?? []
  const several = words.filter((word) => pair.test(word) || (word.endsWith('s') && englishNounOf(word)?.isPlural))
  if (several.length === 0 || !several.every((word) => pair.test(word))) return sentence
  return sentence
    .replace(/\bthey(?:'re| are)\b/gi, 'it is')
    .replace(/\bthey were\b/gi, 'it was')
    .replace(/\bthem\b/gi, 'it')
}

/** "I bought three plates. Two of them were broken": plates don't get out of order. */
export const withShards = (target: string, sentence: string, before: string): string =>
  fragile.test(before) && /\b(it|they|them|one)\b.*\bbroken\b/i.test(sentence)
    ? target.replace(/خراب(?= (?:است|بود|هستند|بودند|رسید))/, 'شکسته')
    : target
