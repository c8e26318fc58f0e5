import { inTone } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { wholeWord } from '#backend/ai/hub/text-tools/whole-word.ts'
import { asToStrangers, isToStrangers } from '../as-to-strangers.ts'
import { hasPersian } from '../reading/read-text.ts'
import { withOnePair, withShards } from './from-english/in-context.ts'
import { Discourse } from './from-persian/discourse.ts'
import { isPersonName } from './grammar/english-words.ts'
import { type Token, toEnglishSigns, toPersianSigns } from './grammar/tokens.ts'
import { tokensIn } from './phrases/known-sentences.ts'
import { translateSentence } from './sentence.ts'
import { unknownIn } from './unknown-words.ts'
import type { Language } from './words/read-words.ts'

/** A word that its user wants translated this way. */
export interface Term {
  source: string
  target: string
  caseSensitive: boolean
}

export type Manner = 'natural' | 'literal' | 'formal' | 'casual'

interface Segment {
  source: string
  target: string
  /** Not surely understood, so it stands as it was written. */
  isLeft?: boolean
}

export interface Translation {
  text: string
  /** Sentence by sentence. */
  segments: Segment[]
  /** Names and things that stay as they are, because nobody knows them. */
  unknown: string[]
  /** The words for which sentences were left as they are. */
  notUnderstood: string[]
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

/** Addresses, names like "@cafe", phone numbers and whatever mixes letters with digits, such as "SALE20": they read the same everywhere. */
const code =
  /https?:\/\/[^\s،؛]*[\w/]|[\w.+-]+@[\w-]+(?:\.[\w-]+)+|(?<![\w⟦])[@#]\w+(?:\.\w+)*|\b(?:[a-z][\w-]*\.)+[a-z]{2,}\b(?:\/[\w/-]*)?|\b(?!\d+(?:[a-z]+|(?:-[a-z]{3,})+)\b)(?=[\w-]*[a-z])(?=[\w-]*\d)[a-z\d]+(?:[-_][a-z\d]+)*\b/gi
/** Every object has these by birth, so that tables of words would find something for them. */
const inherited = /(?<!\w)(?:constructor|__proto__)(?!\w)/gi
/** "(۰۲۱) ۸۸۷۷۶۶۰۵", "+98 912 123 4567", "6037-9975-…" */
const phone =
  /(?<![\d۰-۹⟦])(?:\+[\d۰-۹]{1,3}[ -]?(?:[\d۰-۹]+[ -]?){2,5}|\([\d۰-۹]{2,5}\) ?[\d۰-۹]{4,8}|[0۰][\d۰-۹]{2,3}[ -][\d۰-۹]{3,4}[ -][\d۰-۹]{2,4}(?:[ -][\d۰-۹]{2})?|[\d۰-۹]{4}(?:[ -][\d۰-۹]{4}){3})(?<![ -])/g

const toOnesOwn = /\b(love you|miss(ed)? you|darling|honey|sweetheart|mum|mom|dad|grandma|grandpa)\b/i

/** Known sentences as they are known, others by grammar; whatever isn't surely understood stays as it is. */
export function translate(text: string, { to, manner, terms }: Wishes): Translation {
  const from = to === 'fa' ? 'en' : 'fa'
  const inDigits = to === 'fa' ? toPersianSigns : toEnglishSigns
  const translation: Translation = {
    text: '',
    segments: [],
    unknown: [],
    notUnderstood: [],
    isWordByWord: false,
    usedTerms: [],
  }

  const told = new Discourse()
  const segmentOf = (source: string, at: number, all: readonly string[]): Segment => {
    const before = from === 'en' ? all.slice(0, at).join(' ') : ''
    const found: string[] = []
    const mark = (target: string) => `⟦${found.push(target) - 1}⟧`
    const usedTerms: string[] = []
    const marked = terms
      .reduce(
        (whole, term) =>
          whole.replace(wholeWord(term.source, term), () => {
            usedTerms.push(term.source)
            return mark(term.target)
          }),
        from === 'en' ? withOnePair(source, before) : source,
      )
      .replace(inherited, (same) => mark(same))
      .replace(phone, (same) => mark(inDigits(same)))
      // Seats and rooms: "14C".
      .replace(/\b\d{1,3}[A-F]\b/g, (same) => mark(same))
      .replace(code, (same) => mark(same))
    const named =
      from === 'en' ? strangersIn(marked).reduce((whole, name) => whole.replace(name, mark), marked) : marked
    const made = safely(named, from, manner === 'literal', told)
    if (made.text === undefined) {
      translation.notUnderstood.push(...made.unknown)
      return { source, target: source, isLeft: true }
    }
    const target = capitalised(inManner(withShards(made.text, source, before), to, manner)).replace(
      /⟦(\d+)⟧/g,
      (_, index) => found[Number(index)]!,
    )
    translation.isWordByWord ||= made.isWordByWord
    translation.unknown.push(...made.unknown)
    translation.usedTerms.push(...usedTerms)
    return { source, target }
  }

  const lines = text.split('\n').map((line) => splitSentences(line).map(segmentOf))
  translation.segments.push(...lines.flat())
  // "Happy birthday! I hope you have a great year": «تولدت» and «داشته باشید» don't go together.
  const made = translation.segments.filter(({ isLeft }) => !isLeft)
  // Several sentences speak to one's own people in one way, and to all others in the other.
  const isPolite = made.some(({ target }) => isToStrangers(target)) || (made.length > 1 && !toOnesOwn.test(text))
  if (to === 'fa' && manner !== 'casual' && isPolite)
    for (const segment of made) segment.target = asToStrangers(segment.target, true)
  // "Thank you for your order. We …"
  if (to === 'fa' && /\b(we|our|us)\b/i.test(text) && !/\b(I|my|me)\b/i.test(text))
    for (const segment of made)
      segment.target = segment.target.replace(/(ممنون|متشکر|سپاسگزار|متأسف)م(?![\p{L}\u200c])/gu, '$1یم')
  const once = (words: string[]) => [...new Set(words)]
  return {
    ...translation,
    text: lines.map((line) => line.map(({ target }) => target).join(' ')).join('\n'),
    unknown: once(translation.unknown),
    notUnderstood: once(translation.notUnderstood),
    usedTerms: once(translation.usedTerms),
  }
}

/** Names that no table has, such as "Anna Kowalczyk" or "IKEA": they stay as they are. */
function strangersIn(sentence: string): string[] {
  const tokens = tokensIn(sentence.replace(/['’]s\b/g, ''), 'en')
  const isCapital = ({ written }: Token) => /^\p{Lu}/u.test(written)
  // In "Download Our Freebies" capitals tell nothing.
  const long = tokens.slice(1).filter(({ written }) => written.length > 3)
  if (long.length > 1 && long.every(isCapital)) return []
  const unknown = new Set(unknownIn(tokens.filter(isCapital), 'en'))
  const names: string[] = []
  for (let at = 0; at < tokens.length; at++) {
    const end = tokens.findIndex(
      (token, place) => place >= at && !(unknown.has(token.written) || isPersonName(token.plain)),
    )
    const name = tokens.slice(at, end < 0 ? undefined : end).map(({ written }) => written)
    // Every sentence begins with a capital.
    const isSure = name.length > 1 || at > 0
    if (isSure && name.some((word) => unknown.has(word))) names.push(name.join(' '))
    at += name.length
  }
  return names
}

/** Whatever somebody types, one sentence that can't be read leaves the others as they are. */
function safely(
  sentence: string,
  from: Language,
  isLiteral: boolean,
  told: Discourse,
): ReturnType<typeof translateSentence> {
  try {
    return translateSentence(sentence, from, isLiteral, told)
  } catch (fault) {
    console.error(fault)
    return { unknown: [], isWordByWord: false }
  }
}

/** A point within a number, an address or "a.m." ends nothing. */
const splitSentences = (line: string): string[] =>
  line
    .split(/(?<=[.!?؟…])(?<!\b(?:Mrs?|Ms|Dr|No)\.)(?<!\b[ap]\.m\.(?=\s+[a-z\d]))\s+/)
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
