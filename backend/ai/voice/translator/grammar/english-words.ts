import { adjectives } from '../words/adjectives.ts'
import { names } from '../words/names.ts'
import { nouns } from '../words/nouns.ts'
import { readEntries, readWords } from '../words/read-words.ts'
import { compared, pluralOf } from './english-endings.ts'
import type { Pair } from './meaning.ts'

const nounWords = readWords(nouns, 'en')
const plurals = new Map([...nounWords].map(([en, pair]) => [pluralOf(en), pair]))
const adjectiveWords = readWords(adjectives, 'en')
const nameWords = readWords(names, 'en')
const degrees = new Map<string, Pair & { isMost: boolean }>()
for (const { fa, en } of readEntries(adjectives)) {
  const more = fa[0] === 'خوب' ? 'بهتر' : `${fa[0]}${/[ادذرزژو]$/.test(fa[0]!) ? '' : '‌'}تر`
  for (const word of en) {
    if (!degrees.has(compared(word, false))) degrees.set(compared(word, false), { fa: more, en: word, isMost: false })
    if (!degrees.has(compared(word, true)))
      degrees.set(compared(word, true), { fa: `${more}ین`, en: word, isMost: true })
  }
}

export const englishNameOf = (word: string): Pair | undefined => nameWords.get(word)

export function englishNounOf(word: string): (Pair & { isPlural: boolean }) | undefined {
  const one = nounWords.get(word)
  if (one) return { ...one, isPlural: false }
  const many = plurals.get(word)
  return many && { ...many, isPlural: true }
}

export const englishAdjectiveOf = (word: string): (Pair & { isMost?: boolean }) | undefined =>
  adjectiveWords.get(word) ?? degrees.get(word)

/** "don't" is "do not". */
export const spelledOut = (sentence: string): string =>
  sentence
    .replace(/[’‘]/g, "'")
    .replace(/\bcan't\b/gi, 'can not')
    .replace(/\bcannot\b/gi, 'can not')
    .replace(/\bwon't\b/gi, 'will not')
    .replace(/n't\b/gi, ' not')
    .replace(/\b(it|that|what|where|he|she|here|there|when|who|how)'s\b/gi, '$1 is')
    .replace(/\blet's\b/gi, 'let us')
    .replace(/'m\b/gi, ' am')
    .replace(/'re\b/gi, ' are')
    .replace(/'ve\b/gi, ' have')
    .replace(/'ll\b/gi, ' will')
    .replace(/'d like\b/gi, ' would like')
    .replace(/(\d) ?([ap])\.? ?m\b\.?/gi, (_, digit, half) => `${digit} ${half.toLowerCase()}m`)
