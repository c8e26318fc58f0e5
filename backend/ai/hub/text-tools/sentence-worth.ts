import { plainText } from '#backend/core/plain-text.ts'
import { joined } from '../words/verbs.ts'
import { weightsIn } from './learnt-weights.ts'

// Which sentences a summary may do without is told by weights that `scripts/learning/sentence-worth.ts` has learnt from texts in
// which each sentence is marked.

/** Endings go, so that the weights need each word once. */
const ending = /(?:ها(?:ی(?:شان|تان|مان|ش|ی)?|ش)?|[شتم](?:ا|و)ن|ترین|ند|ی[مدن]|[مشیهدن])$/
const withoutEnding = (word: string) => word.replace(ending, (found, at: number) => (at < 3 ? found : ''))

const wordsOf = (sentence: string) =>
  plainText(sentence)
    .match(/[\p{L}\u200c]+|\d+/gu)
    ?.map(joined) ?? []

const figures: [string, RegExp][] = [
  ['phone', /\d{7}/],
  ['money', /توم[ا]?ن|ریال|دلار|یورو/],
  ['share', /درصد|[٪%]/],
  ['year', /(?:سال|در) (?:1[23]\d\d|\d{3,4}(?!\d))/],
  ['figure', /\d/],
  ['name', /«/],
  ['question', /[؟?]$/],
]

/** Said to somebody: there other things matter than in news and lessons. */
const toSomebody =
  /(?<!\p{L})(?:لطفا|سلام|گرامی|محترم|عزیز|(?!س|زی|خا|نیو|فو|پرو|کار)\p{L}+تون|(?:به|از|یاد|خود|برا)ت|می[ \u200c]?(?:تونی|خوای|دونی)|(?:کن|باش|[بن](?:فرست|یا|گو|ده|د|یار|زن|ریز))ید)(?!\p{L})/u

export const isMessage = (sentences: readonly string[]): boolean =>
  sentences.some((one) => toSomebody.test(plainText(one)))

/** All that speaks for or against a reader's missing the sentence at `at`. */
export function signsAt(sentences: readonly string[], at: number): string[] {
  const sentence = plainText(sentences[at]!)
  const words = wordsOf(sentence)
  const last = words.at(-1) ?? ''
  const kind = isMessage(sentences) ? 'm' : 't'
  const place = at < 2 ? at : Math.max(at - sentences.length, -3)
  return [
    ...new Set([
      ...words.map((word) => `0 ${withoutEnding(word)}`),
      `1 ${words[0]}`,
      `2 ${words.slice(0, 2).join(' ')}`,
      `3 ${last}`,
      `4 ${words.slice(-2).join(' ')}`,
      ...[2, 3, 4].map((length) => `5 ${last.slice(-length)}`),
      `6 ${last.slice(0, 3)}`,
      `7 ${Math.round((4 * sentences.length * sentence.length) / sentences.join('').length)}`,
      `10 ${sentences.filter((other) => other.length > sentence.length).length}`,
      `8 ${place}`,
      `8 ${place} ${kind}`,
      ...figures.filter(([, sign]) => sign.test(sentence)).flatMap(([name]) => [`9 ${name}`, `9 ${name} ${kind}`]),
    ]),
  ]
}

const weights = weightsIn(new URL('./sentence-worth.txt', import.meta.url))

/** How likely it is, from 0 to 1, that a reader who has only the summary misses each sentence of a text. */
export const chancesOfBeingMissed = (sentences: readonly string[]): number[] =>
  sentences.map((_, at) => {
    const sum = signsAt(sentences, at).reduce((sum, sign) => sum + (weights().get(sign) ?? 0), weights().get('') ?? 0)
    return 1 / (1 + Math.exp(-sum / 100))
  })
