import { adjectives } from '../words/adjectives.ts'
import { names } from '../words/names.ts'
import { nouns } from '../words/nouns.ts'
import * as onlyEnglish from '../words/only-english.ts'
import { readEntries, readWords } from '../words/read-words.ts'
import { measures } from '../words/small-words.ts'
import { compared, pluralOf } from './english-endings.ts'
import type { Pair } from './meaning.ts'

const nounWords = readWords(nouns + measures + onlyEnglish.nouns, 'en')
const measureWords = readWords(measures, 'en')
const inPlural = (words: Map<string, Pair>) => new Map([...words].map(([en, pair]) => [pluralOf(en), pair]))
const plurals = inPlural(nounWords)
const pluralMeasures = inPlural(measureWords)
const allAdjectives = adjectives + onlyEnglish.adjectives
const adjectiveWords = readWords(allAdjectives, 'en')
const nameWords = readWords(names, 'en')
const degrees = new Map<string, Pair & { isMost: boolean }>()
for (const { fa, en } of readEntries(allAdjectives)) {
  const more = fa[0] === 'خوب' ? 'بهتر' : `${fa[0]}${/[ادذرزژو]$/.test(fa[0]!) ? '' : '‌'}تر`
  for (const word of en) {
    if (!degrees.has(compared(word, false))) degrees.set(compared(word, false), { fa: more, en: word, isMost: false })
    if (!degrees.has(compared(word, true)))
      degrees.set(compared(word, true), { fa: `${more}ین`, en: word, isMost: true })
  }
}

export const englishNameOf = (word: string): Pair | undefined => nameWords.get(word)

/** Of "100 degrees" none is a diploma. */
export function englishNounOf(word: string, isCounted = false): (Pair & { isPlural: boolean }) | undefined {
  const measure = isCounted ? (pluralMeasures.get(word) ?? measureWords.get(word)) : undefined
  if (measure) return { ...measure, isPlural: true }
  // "two problems": some have a word of their own for several.
  const single = isCounted && word.endsWith('s') ? nounWords.get(word.slice(0, -1)) : undefined
  if (single) return { ...single, isPlural: true }
  const one = nounWords.get(word)
  if (one) return { ...one, isPlural: false }
  // "The baker starts work"
  const many = /^(starts|needs)$/.test(word) ? undefined : plurals.get(word)
  return many && { ...many, isPlural: true }
}

export const englishAdjectiveOf = (word: string): (Pair & { isMost?: boolean }) | undefined =>
  adjectiveWords.get(word) ?? degrees.get(word)

/** "don't" is "do not". */
export const spelledOut = (sentence: string): string =>
  sentence
    .replace(/[’‘]/g, "'")
    .replace(/\b(do|does|did|is|are|was|were|have|has|had|would|could|should|ca|wo)nt\b/gi, "$1n't")
    .replace(/\bim\b/gi, "i'm")
    .replace(/\b(i|you|we|they)ve\b/gi, "$1've")
    .replace(/\bu\b/g, 'you')
    .replace(/\bwould love to\b/gi, 'would like to')
    .replace(/(\b| )('d|would) rather\b/gi, ' prefer to')
    .replace(/\blet (me|us|him|her|them) know\b/gi, 'inform $1')
    .replace(/^is it possible to\b/i, 'can i')
    // "turn it on"
    .replace(/\b(turn|call|send|give|fill) (it|them|me|you|us|him|her) (on|off|back|in|out)\b/gi, '$1 $3 $2')
    .replace(/\b(pick|wake|write|throw|try|take|drop) (it|them|me|you|us|him|her) (up|down|away|off)\b/gi, '$1 $3 $2')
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
