import { articleFor } from '../grammar/english-things.ts'
import { withUnknown } from '../grammar/persian-endings.ts'
import { isMark, type Token } from '../grammar/tokens.ts'
import type { Language } from '../words/read-words.ts'
import { asThey, ownOf } from './whose.ts'

/** What may stand in a gap, in the other language; nothing for what doesn't fit. */
export type Gap = (tokens: readonly Token[]) => string | undefined

type Item = { word: string } | { gap: string }

interface Phrase {
  items: Item[]
  words: string[]
  gaps: number
  /** Earlier ones go before later ones. */
  rank: number
  isQuestion: boolean
  translation: string
}

/** Ends what fills a gap with several things: "{thing} is ready" becomes "the shoes are ready". */
export const several = '\u2063'
const gapWithVerb = /((?:is|was|has|does) )?\{(\w+)\}( \w+s\b)?/gi
/** A sentence that says itself when it is so takes no other time. */
const timely = /\{(when|while|moment|date|clock|month)\}/
const uneven: Record<string, string> = {
  is: 'are',
  was: 'were',
  has: 'have',
  does: 'do',
  Is: 'Are',
  Was: 'Were',
  Has: 'Have',
  Does: 'Do',
}
const inPlural = (text: string) => text.replace(/\w+/, (verb) => uneven[verb] ?? verb.replace(/s$/, ''))

const wordOf = ({ same, plain }: Token) => same ?? plain

const asking = /^(چند|چقدر|کجا|کی|چرا|چطور|چه|کدام)$/
const mayAsk =
  /^(چند|چقدر|کجا|کی|چرا|چطور|چه|کدام|دارید|دارین|what|where|when|who|how|why|which|do|does|did|is|are|can|could|may)$/

const isSince = (text: string) => /^since |^from .*(yesterday|\blast\b|this morning)/.test(text)

/** What fills a gap may ask for other words around it: "one hour", "on the bus". */
const inGoodEnglish = (text: string) =>
  text
    .replace(/\ba (?=([\w-]+))/g, (_, next: string) => `${articleFor(next)} `)
    .replace(/\b(one|1) (hour|minute|day|night|week|month|year|kilo|page|time)s\b/g, '$1 $2')
    .replace(/\beat(?= (?:\w+ )?(?:coffee|tea|water|milk|juice|soda|doogh)\b)/, 'drink')
    .replace(/\blate for (half an hour|\w+ \w+)([.?!]?)$/, '$1 late$2')
    .replace(/\bat ((?:the|my|our) (?:bus|train|metro|plane)\b)/, 'on $1')
    .replace(/\bat ((?:the|my|our) (?:taxi|car)\b)/, 'in $1')
    .replace(/\bat ((?:the|my|his|her|their|our|your) (?:room|kitchen|yard|garden|village|hall)\b)/, 'in $1')
    .replace(/\bat (?=[A-Z]\p{Ll}+(?: \p{Ll}|[.?!]?$))/u, 'in ')

const gapName = /\{(\w+)\}/g

/** Phrases in both languages, "فردا ساعت {clock} = tomorrow at {clock}"; gaps of the same name come in the same order. */
export class PhraseBook {
  /** By the rarest of their words, so that few are compared with a sentence. */
  readonly #byWord = new Map<string, Phrase[]>()

  constructor(
    table: string,
    from: Language,
    tokensOf: (text: string) => Token[],
    private readonly gaps: Record<string, Gap>,
  ) {
    const phrases = table
      .split('\n')
      .filter((line) => line.includes(' = '))
      .map((line) => phraseIn(line, from, tokensOf))
      // The more of a sentence is known word for word, the surer it is.
      .sort((a, b) => b.words.length - a.words.length)
      .map((phrase, rank) => ({ ...phrase, rank }))
    const uses = new Map<string, number>()
    for (const word of phrases.flatMap(({ words }) => words)) uses.set(word, (uses.get(word) ?? 0) + 1)
    for (const phrase of phrases) {
      const [rarest = ''] = phrase.words.toSorted((a, b) => uses.get(a)! - uses.get(b)!)
      const others = this.#byWord.get(rarest)
      if (others) others.push(phrase)
      else this.#byWord.set(rarest, [phrase])
    }
  }

  /** Whether any phrase may have to do with these words. */
  isAbout = (tokens: readonly Token[]): boolean => tokens.some((token) => this.#byWord.has(wordOf(token)))

  /** The translation of exactly these words, which are no question without its sign unless a word asks: "نان دارید". */
  translate(tokens: readonly Token[], isQuestion?: boolean, isTimed = false): string | undefined {
    const said = new Set(tokens.map(wordOf))
    const phrases = ['', ...said]
      .flatMap((word) => this.#byWord.get(word) ?? [])
      .filter(
        ({ items, words, gaps }) =>
          (gaps ? items.length <= tokens.length : items.length === tokens.length) &&
          words.every((word) => said.has(word)),
      )
      .sort((a, b) => a.rank - b.rank)
    if (phrases.length === 0) return undefined
    const isAsking = tokens.some(({ plain }) => (isQuestion === false ? asking : mayAsk).test(plain))
    for (const { items, translation, isQuestion: isAsked } of phrases) {
      if (isTimed && timely.test(translation)) continue
      if (isAsked ? isQuestion !== true && !isAsking : isQuestion) continue
      const fillings = this.#fill(items, tokens)
      if (!fillings) continue
      const left = [...fillings]
      const said = translation.replace(gapWithVerb, (_, before = '', name, after = '', place) => {
        const at = left.findIndex((filling) => filling.gap === name)
        const { text } = left.splice(at, 1)[0]!
        // «فنجانی که خریدم»
        const isTold = name === 'noun' && translation.startsWith('{noun} که ')
        if (!text.endsWith(several)) return before + (isTold ? withUnknown(text) : text) + after
        return inPlural(before) + text.slice(0, -1) + (place === 0 ? inPlural(after) : after)
      })
      // "از صبح برق قطع است": it has been off, and won't be.
      const since = fillings.find(({ gap, text }) => gap === 'when' && isSince(text))
      if (since && !/\b(has|have)\b/.test(said)) continue
      const who = fillings.find(({ gap }) => gap === 'person')
      const whose = who ? said.replace(/\b(his|her|their)\b/, ownOf(who.text)) : said
      return inGoodEnglish(since ? whose.replace(since.text, since.text.replace(/^from/, 'since')) : whose)
    }
    return undefined
  }

  #fill([item, ...items]: readonly Item[], tokens: readonly Token[]): { gap: string; text: string }[] | undefined {
    if (!item) return tokens.length === 0 ? [] : undefined
    if ('word' in item)
      return tokens[0] && wordOf(tokens[0]) === item.word ? this.#fill(items, tokens.slice(1)) : undefined
    for (let length = tokens.length - items.length; length > 0; length--) {
      const others = this.#fill(items, tokens.slice(length))
      const text = others && this.gaps[item.gap]?.(tokens.slice(0, length))
      if (text) return [{ gap: item.gap, text }, ...others]
    }
    return undefined
  }
}

function phraseIn(line: string, from: Language, tokensOf: (text: string) => Token[]): Omit<Phrase, 'rank'> {
  const [fa, en] = line.split(' = ') as [string, string]
  const [source, translation] = from === 'fa' ? [fa, asThey(en)] : [en, fa]
  const items = itemsOf(source, tokensOf)
  const words = items.flatMap((item) => ('word' in item ? item.word : []))
  return { items, words, translation, gaps: items.length - words.length, isQuestion: /[?؟]$/.test(source) }
}

function itemsOf(source: string, tokensOf: (text: string) => Token[]): Item[] {
  const gaps = [...source.matchAll(gapName)].map(([, gap]) => gap!)
  return tokensOf(source.replace(gapName, '⟦900⟧'))
    .filter((token) => isMark(token) || /[\p{L}\d$%]/u.test(token.plain))
    .map((token) => (isMark(token) ? { gap: gaps.shift()! } : { word: wordOf(token) }))
}
