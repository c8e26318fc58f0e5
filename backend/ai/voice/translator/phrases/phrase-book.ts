import type { Token } from '../grammar/tokens.ts'
import type { Language } from '../words/read-words.ts'

/** What may stand in a gap, in the other language; nothing for what doesn't fit. */
export type Gap = (tokens: readonly Token[]) => string | undefined

type Item = { word: string } | { gap: string }

interface Phrase {
  items: Item[]
  words: string[]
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

const wordOf = ({ verb, plain }: Token) => verb ?? plain

const asking = /^(چند|چقدر|کجا|کی|چرا|چطور|چه|کدام)$/
const mayAsk =
  /^(چند|چقدر|کجا|کی|چرا|چطور|چه|کدام|دارید|دارین|what|where|when|who|how|why|which|do|does|did|is|are|can|could|may)$/

const gapOf = /^\{(\w+)\}(.*)$/

/** Phrases in both languages, "فردا ساعت {clock} = tomorrow at {clock}"; gaps of the same name come in the same order. */
export class PhraseBook {
  readonly #byFirst = new Map<string, Phrase[]>()

  constructor(
    table: string,
    from: Language,
    tokensOf: (text: string) => Token[],
    private readonly gaps: Record<string, Gap>,
  ) {
    for (const line of table.split('\n').filter((line) => line.includes(' = '))) {
      const [fa, en] = line.split(' = ') as [string, string]
      const [source, translation] = from === 'fa' ? [fa, en] : [en, fa]
      const items = itemsOf(source, tokensOf)
      const [first] = items
      const key = first && 'word' in first ? first.word : ''
      this.#byFirst.set(key, [
        ...(this.#byFirst.get(key) ?? []),
        {
          items,
          words: items.flatMap((item) => ('word' in item ? item.word : [])),
          translation,
          isQuestion: /[?؟]$/.test(source),
        },
      ])
    }
  }

  /** The translation of exactly these words, which are no question without its sign unless a word asks: "نان دارید". */
  translate(tokens: readonly Token[], isQuestion?: boolean, isTimed = false): string | undefined {
    const phrases = [...(this.#byFirst.get(tokens[0] ? wordOf(tokens[0]) : '') ?? []), ...(this.#byFirst.get('') ?? [])]
    const said = new Set(tokens.map(wordOf))
    const isAsking = tokens.some(({ plain }) => (isQuestion === false ? asking : mayAsk).test(plain))
    for (const { items, words, translation, isQuestion: isAsked } of phrases) {
      if (!words.every((word) => said.has(word)) || (isTimed && timely.test(translation))) continue
      if (isAsked ? isQuestion !== true && !isAsking : isQuestion) continue
      const fillings = this.#fill(items, tokens)
      if (!fillings) continue
      const left = [...fillings]
      return translation.replace(gapWithVerb, (_, before = '', name, after = '', place) => {
        const at = left.findIndex((filling) => filling.gap === name)
        const { text } = left.splice(at, 1)[0]!
        if (!text.endsWith(several)) return before + text + after
        return inPlural(before) + text.slice(0, -1) + (place === 0 ? inPlural(after) : after)
      })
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

function itemsOf(source: string, tokensOf: (text: string) => Token[]): Item[] {
  const items: Item[] = []
  for (const part of source.split(/(\{\w+\})/)) {
    const gap = gapOf.exec(part)?.[1]
    if (gap) items.push({ gap })
    else for (const token of tokensOf(part)) if (/[\p{L}\d$%]/u.test(token.plain)) items.push({ word: wordOf(token) })
  }
  return items
}
