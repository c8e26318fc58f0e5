import type { Token } from '../grammar/tokens.ts'
import type { Language } from '../words/read-words.ts'

/** What may stand in a gap, in the other language; nothing for what doesn't fit. */
export type Gap = (tokens: readonly Token[]) => string | undefined

type Item = { word: string } | { gap: string }

interface Phrase {
  items: Item[]
  translation: string
}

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
      this.#byFirst.set(key, [...(this.#byFirst.get(key) ?? []), { items, translation }])
    }
  }

  /** The translation of exactly these words. */
  translate(tokens: readonly Token[]): string | undefined {
    for (const { items, translation } of [
      ...(this.#byFirst.get(tokens[0]?.plain ?? '') ?? []),
      ...(this.#byFirst.get('') ?? []),
    ]) {
      const fillings = this.#fill(items, tokens)
      if (!fillings) continue
      const left = [...fillings]
      return translation.replace(/\{(\w+)\}/g, (_, name) => {
        const at = left.findIndex((filling) => filling.gap === name)
        return left.splice(at, 1)[0]!.text
      })
    }
    return undefined
  }

  #fill([item, ...items]: readonly Item[], tokens: readonly Token[]): { gap: string; text: string }[] | undefined {
    if (!item) return tokens.length === 0 ? [] : undefined
    if ('word' in item) return tokens[0]?.plain === item.word ? this.#fill(items, tokens.slice(1)) : undefined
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
    else for (const { plain } of tokensOf(part)) if (/[\p{L}\d$%]/u.test(plain)) items.push({ word: plain })
  }
  return items
}
