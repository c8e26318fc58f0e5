import { wholeWord } from '#backend/ai/hub/text-tools/whole-word.ts'
import { spokenFormulas } from './spoken-formulas.ts'
import { spokenRules } from './spoken-rules.ts'

export interface Pronunciation {
  term: string
  say: string
  /** Whose it is: of this run, the user, a brand or everybody. */
  source: 'run' | 'user' | 'brand' | 'system'
}

interface Rendering {
  original: string
  spoken: string
  source: Pronunciation['source'] | 'rule'
  type: string
}

export interface Reading {
  /** What a voice gets to read. */
  spoken: string
  /** What is said otherwise than it is written, each once. */
  renderings: Rendering[]
  /** Latin words, which are read in English. */
  unresolved: string[]
}

const known = ['Varnelo وارنلو', 'SMS اس‌ام‌اس', 'USB یو‌اس‌بی', 'PDF پی‌دی‌اف', 'VIP وی‌آی‌پی', 'QR کیوآر', 'GPS جی‌پی‌اس']
const general = known.map((entry): Pronunciation => {
  const [term, say] = entry.split(' ')
  return { term: term!, say: say!, source: 'system' }
})

export const hasPersian = (text: string): boolean => /[\u0600-\u06ff]/.test(text)

/** Signs that mean something to the eye only. */
const unspoken = /(?:\p{Extended_Pictographic}|\u200d|\ufe0f|[*#•|_~`<>])+/gu

/** Turns a written text into one that voices read right. The user's own words come before the general ones. */
export function readText(text: string, pronunciations: readonly Pronunciation[] = []): Reading {
  const plain = (hasPersian(text) ? spokenFormulas(text) : text).replace(unspoken, ' ')
  const terms = [...pronunciations, ...general].flatMap(({ term, say, source }) =>
    [...plain.matchAll(wholeWord(term))].map((match) => ({ match, say, source, type: 'term' })),
  )
  const rules = spokenRules.flatMap(({ pattern, say, type }) =>
    [...plain.matchAll(pattern)].map((match) => ({
      match,
      say: say(match[0], ...match.slice(1)),
      source: 'rule' as const,
      type,
    })),
  )

  const chosen: { from: number; to: number; spoken: string | undefined; rendering: Rendering }[] = []
  for (const { match, say: spoken, source, type } of hasPersian(plain) || terms.length > 0
    ? [...terms, ...rules]
    : []) {
    const [from, to] = [match.index, match.index + match[0].length]
    if (chosen.some((other) => from < other.to && to > other.from)) continue
    chosen.push({ from, to, spoken, rendering: { original: match[0], spoken: (spoken ?? '').trim(), source, type } })
  }

  const replaced = chosen.filter(({ spoken }) => spoken !== undefined).sort((a, b) => a.from - b.from)
  let spoken = ''
  let position = 0
  for (const part of replaced) {
    spoken += plain.slice(position, part.from) + part.spoken
    position = part.to
  }
  spoken += plain.slice(position)
  const renderings = new Map(replaced.map(({ rendering }) => [rendering.original, rendering]))
  const latin = hasPersian(spoken) ? (spoken.match(/\p{Script=Latin}[\p{Script=Latin}\d'’-]*/gu) ?? []) : []
  return { spoken, renderings: [...renderings.values()], unresolved: [...new Set(latin)] }
}

/** Whether anything is left that can be said. */
export const isSpoken = (text: string): boolean => /[\p{L}\p{N}]/u.test(text)
