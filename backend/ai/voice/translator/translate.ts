import { inTone } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { wholeWord } from '#backend/ai/hub/text-tools/whole-word.ts'
import { hasPersian } from '../reading/read-text.ts'
import { englishToPersian } from './grammar/english-to-persian.ts'
import { persianToEnglish } from './grammar/persian-to-english.ts'
import { toEnglishSigns, toPersianSigns } from './grammar/tokens.ts'
import { knownSentence } from './phrases/known-sentences.ts'
import type { Language } from './words/read-words.ts'

/** A word that its user wants translated this way. */
export interface Term {
  source: string
  target: string
  caseSensitive: boolean
}

export type Manner = 'natural' | 'literal' | 'formal' | 'casual'

export interface Translation {
  text: string
  /** Sentence by sentence. */
  segments: { source: string; target: string }[]
  /** Words that stay as they are, because nobody knows them. */
  unknown: string[]
  /** At least one sentence was put together from its words. */
  isWordByWord: boolean
  usedTerms: string[]
}

interface Wishes {
  to: Language
  manner: Manner
  terms: readonly Term[]
}

export const languageOf = (text: string): Language => {
  const persian = text.match(/\p{Script=Arabic}/gu)?.length ?? 0
  return persian * 2 >= (text.match(/\p{Script=Latin}/gu)?.length ?? 0) && hasPersian(text) ? 'fa' : 'en'
}

/** Addresses, names like "@cafe" and whatever mixes letters with digits, such as "SALE20": they read the same everywhere. */
const code =
  /https?:\/\/[^\s،؛]*[\w/]|[\w.+-]+@[\w-]+(?:\.[\w-]+)+|(?<![\w⟦])[@#]\w+(?:\.\w+)*|\b(?:[a-z][\w-]*\.)+[a-z]{2,}\b(?:\/[\w/-]*)?|\b(?!\d+[a-z]+\b)(?=[\w-]*[a-z])(?=[\w-]*\d)[a-z\d]+(?:[-_][a-z\d]+)*\b/gi

const titled = /\b(Mrs?|Ms|Dr)\.? (\p{Lu}[\p{L}’'-]+)/gu
const titles: Record<string, string> = { Mr: 'آقای', Mrs: 'خانم', Ms: 'خانم', Dr: 'دکتر' }

/** Known sentences as they are known, all others word by word with a little grammar. */
export function translate(text: string, { to, manner, terms }: Wishes): Translation {
  const from = to === 'fa' ? 'en' : 'fa'
  const translation: Translation = { text: '', segments: [], unknown: [], isWordByWord: false, usedTerms: [] }
  const byWords = from === 'fa' ? persianToEnglish : englishToPersian
  const translatePart = (part: string) => {
    const { text, unknown } = byWords(part)
    const signs = to === 'en' ? toEnglishSigns(part) : toPersianSigns(part)
    return unknown.length > 0 || /^[\d۰-۹⟦]/.test(part) ? signs : text.replace(/^(the|an?) /, '')
  }

  const translateSentence = (sentence: string): string => {
    const found: Pick<Term, 'source' | 'target'>[] = []
    const mark = (term: (typeof found)[number]) => `⟦${found.push(term) - 1}⟧`
    const marked = terms.reduce(
      (whole, term) => whole.replace(wholeWord(term.source, term), () => mark(term)),
      sentence,
    )
    const usedTerms = found.map(({ source }) => source)
    const known = manner === 'literal' ? undefined : knownSentence(marked, from, translatePart)
    const made =
      known === undefined
        ? byWords(
            marked
              .replace(titled, (same, title, name) =>
                mark({ source: same, target: `${titles[title]} ${translatePart(name)}` }),
              )
              .replace(code, (same) => mark({ source: same, target: same })),
          )
        : { text: known, unknown: [] }
    translation.isWordByWord ||= known === undefined && /\p{L}/u.test(marked)
    translation.unknown.push(...made.unknown)
    translation.usedTerms.push(...usedTerms)
    return capitalised(inManner(made.text, to, manner)).replace(/⟦(\d+)⟧/g, (_, index) => found[Number(index)]!.target)
  }

  const lines = text.split('\n').map((line) => {
    const targets = splitSentences(line).map((source) => {
      const target = translateSentence(source)
      translation.segments.push({ source, target })
      return target
    })
    return targets.join(' ')
  })
  const once = (words: string[]) => [...new Set(words)]
  return {
    ...translation,
    text: lines.join('\n'),
    unknown: once(translation.unknown),
    usedTerms: once(translation.usedTerms),
  }
}

/** A point within a number or an address ends nothing. */
const splitSentences = (line: string): string[] =>
  line
    .split(/(?<=[.!?؟…])(?<!\b(?:Mrs?|Ms|Dr)\.)\s+/)
    .map((sentence) => sentence.trim())
    .filter(Boolean)

const capitalised = (text: string) =>
  text.replace(/^([^\p{L}\d⟦]*)(\p{Ll})(?!\p{Lu})/u, (_, before, letter) => before + letter.toUpperCase())

const contractions: [RegExp, string][] = [
  [/\b(do|does|did|is|are|was|were|have|has|would|could|should) not\b/gi, "$1n't"],
  [/\bcannot\b/gi, "can't"],
  [/\bwill not\b/gi, "won't"],
  [/\bI am\b/g, "I'm"],
  [/\b(you|we|they) are\b/gi, "$1're"],
  [/\b(it|that|what|where) is\b/gi, "$1's"],
  [/\b(I|you|we|they|it) will\b/gi, "$1'll"],
]

/** Persian in its tones, English with or without "don't". */
export function inManner(text: string, language: Language, manner: Manner): string {
  if (manner !== 'formal' && manner !== 'casual') return text
  if (language === 'fa') return inTone(text, manner === 'formal' ? 'formal' : 'friendly')
  if (manner === 'formal') return text
  return contractions.reduce((changed, [long, short]) => changed.replace(long, short), text)
}
