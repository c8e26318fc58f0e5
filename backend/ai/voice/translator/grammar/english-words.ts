import { adjectives } from '../words/adjectives.ts'
import { nouns } from '../words/nouns.ts'
import { readEntries, readWords } from '../words/read-words.ts'
import { adverbs, conjunctions, determiners, prepositions, questions } from '../words/small-words.ts'
import { compared, pluralOf } from './english-endings.ts'
import { type EnglishForm, englishFormOf } from './english-verbs.ts'
import { infinitiveOf } from './persian-verbs.ts'
import { isWord, toPersianSigns } from './tokens.ts'

export type EnglishWord =
  | { kind: 'noun'; fa: string; isPlural?: boolean; isName?: boolean }
  | { kind: 'adjective'; fa: string; isMost?: boolean }
  | { kind: 'pronoun'; person: number }
  | { kind: 'owner'; fa: string }
  | { kind: 'helper'; en: string }
  | { kind: 'verb'; infinitive: string; en: string; form: EnglishForm['form'] }
  | { kind: 'number' | 'determiner' | 'preposition' | 'adverb' | 'question' | 'conjunction' | 'sign'; fa: string }
  | { kind: 'to' | 'of' | 'the' | 'not' }

const small = {
  adverb: adverbs,
  question: questions,
  conjunction: conjunctions,
  determiner: determiners,
  preposition: prepositions,
}
const smallWords = Object.entries(small).map(
  ([kind, text]) => [kind as keyof typeof small, readWords(text, 'en')] as const,
)
const nounWords = readWords(nouns, 'en')
const adjectiveWords = readWords(adjectives, 'en')
const plurals = new Map([...nounWords].map(([en, fa]) => [pluralOf(en), fa]))
const degrees = new Map<string, EnglishWord>()
for (const { fa, en } of readEntries(adjectives)) {
  const more = fa[0] === 'خوب' ? 'بهتر' : `${fa[0]}‌تر`
  for (const word of en) {
    degrees.set(compared(word, false), { kind: 'adjective', fa: more })
    degrees.set(compared(word, true), { kind: 'adjective', fa: `${more}ین`, isMost: true })
  }
}

const persons: Record<string, number> = {
  i: 0,
  me: 0,
  he: 2,
  she: 2,
  him: 2,
  it: 2,
  we: 3,
  us: 3,
  you: 4,
  they: 5,
  them: 5,
}
const owners: Record<string, string> = {
  my: 'من',
  your: 'شما',
  his: 'او',
  her: 'او',
  its: 'آن',
  our: 'ما',
  their: 'آن‌ها',
}
const helpers = /^(am|is|are|was|were|be|been|do|does|did|have|has|had|will|would|can|could|may|must|should|cannot)$/

/** "don't" is "do not". */
export const spelledOut = (sentence: string): string =>
  sentence
    .replace(/[’‘]/g, "'")
    .replace(/\bcan't\b/gi, 'can not')
    .replace(/\bwon't\b/gi, 'will not')
    .replace(/n't\b/gi, ' not')
    .replace(/\b(it|that|what|where|he|she|here|there)'s\b/gi, '$1 is')
    .replace(/'m\b/gi, ' am')
    .replace(/'re\b/gi, ' are')
    .replace(/'ve\b/gi, ' have')
    .replace(/'ll\b/gi, ' will')
    .replace(/'d like\b/gi, ' would like')

type Reader = (tokens: readonly string[], at: number, words: readonly EnglishWord[]) => EnglishWord | undefined

/** After these a word that could be either is a noun. */
const isBeforeNoun = (word: EnglishWord | undefined) =>
  word !== undefined && /^(the|determiner|owner|adjective|number|preposition|of)$/.test(word.kind)

/** "The shop opens", "please call", "to send": where a verb can stand. */
const readVerb: Reader = (tokens, at, words) => {
  const token = tokens[at]!.toLowerCase()
  const form = englishFormOf(token)
  if (!form) return undefined
  const isNoun = nounWords.has(token) || plurals.has(token)
  const last = words.at(-1)
  const sinceBreak = words.slice(words.findLastIndex(({ kind }) => kind === 'sign' || kind === 'conjunction') + 1)
  const hasVerb = sinceBreak.some(({ kind }) => kind === 'verb')
  // "Order 4581"
  const isNumbered = /^\d/.test(tokens[at + 1] ?? '')
  if (isNoun && (isNumbered || isBeforeNoun(last) || (hasVerb && last?.kind !== 'to'))) return undefined
  const infinitive = infinitiveOf(form.verb)
  return infinitive ? { kind: 'verb', infinitive, en: form.verb, form: form.form } : undefined
}

function readWord(tokens: readonly string[], at: number, words: readonly EnglishWord[]): EnglishWord | undefined {
  const written = tokens[at]!
  const token = written.toLowerCase()
  if (!isWord(token)) return { kind: 'sign', fa: toPersianSigns(token) }
  if (token === 'at' && /^\d/.test(tokens[at + 1] ?? '')) return { kind: 'preposition', fa: 'ساعت' }
  if (/^\d/.test(token)) return { kind: 'number', fa: toPersianSigns(token) }
  if (token === 'to' || token === 'of' || token === 'the' || token === 'not') return { kind: token }
  if (persons[token] !== undefined) return { kind: 'pronoun', person: persons[token] }
  if (owners[token]) return { kind: 'owner', fa: owners[token] }
  if (helpers.test(token)) return { kind: 'helper', en: token }
  const adverb = smallWords[0]![1].get(token)
  if (adverb) return { kind: 'adverb', fa: adverb }
  const verb = readVerb(tokens, at, words)
  if (verb) return verb
  for (const [kind, map] of smallWords) if (map.has(token)) return { kind, fa: map.get(token)! }
  const noun = nounWords.get(token)
  if (noun) return { kind: 'noun', fa: noun }
  if (plurals.has(token)) return { kind: 'noun', fa: plurals.get(token)!, isPlural: true }
  const adjective = adjectiveWords.get(token)
  return adjective ? { kind: 'adjective', fa: adjective } : degrees.get(token)
}

/** What the words of a sentence are, and which of them nobody knows. */
export function readEnglish(tokens: readonly string[]): { words: EnglishWord[]; unknown: string[] } {
  const words: EnglishWord[] = []
  const unknown: string[] = []
  for (let at = 0; at < tokens.length; at++) {
    const phrase = [4, 3, 2].find((count) => at + count <= tokens.length && longWord(tokens.slice(at, at + count)))
    if (phrase) {
      words.push(longWord(tokens.slice(at, at + phrase))!)
      at += phrase - 1
      continue
    }
    const known = readWord(tokens, at, words)
    if (!known && /\p{Script=Latin}/u.test(tokens[at]!)) unknown.push(tokens[at]!)
    words.push(known ?? { kind: 'noun', fa: tokens[at]!, isName: true })
  }
  return { words, unknown }
}

/** "thank you", "the day after tomorrow", "picked up". */
function longWord(tokens: readonly string[]): EnglishWord | undefined {
  const text = tokens.join(' ').toLowerCase()
  if (text === 'would like') return { kind: 'verb', infinitive: 'خواستن', en: 'want', form: 'base' }
  for (const [kind, map] of smallWords) if (map.has(text)) return { kind, fa: map.get(text)! }
  if (nounWords.has(text)) return { kind: 'noun', fa: nounWords.get(text)! }
  if (degrees.has(text)) return degrees.get(text)
  const form = englishFormOf(text)
  const infinitive = form && infinitiveOf(form.verb)
  return infinitive ? { kind: 'verb', infinitive, en: form.verb, form: form.form } : undefined
}
