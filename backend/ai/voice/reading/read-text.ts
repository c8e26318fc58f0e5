import { wholeWord } from '#backend/ai/hub/text-tools/whole-word.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { spokenFormulas } from './spoken-formulas.ts'
import { spokenRules } from './spoken-rules.ts'
import { spokenSigns } from './spoken-signs.ts'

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
const unspoken = /(?:\p{Extended_Pictographic}|\u200d|\ufe0f|[*#•|~`<>]|_(?![a-z\d])|(?<![a-z\d])_)+/giu

/** Turns a written text into one that voices read right. The user's own words come before the general ones. */
export function readText(text: string, pronunciations: readonly Pronunciation[] = []): Reading {
  const plain = (hasPersian(text) ? spokenSigns(spokenFormulas(text)) : text).replace(unspoken, ' ')
  const read = latinDigits(plain)
  const terms = [...pronunciations, ...general].flatMap(({ term, say, source }) =>
    [...plain.matchAll(wholeWord(term))].map((match) => ({ match, say, source, type: 'term' })),
  )
  const rules = spokenRules.flatMap(({ pattern, say, type }) =>
    [...read.matchAll(pattern)].map((match) => {
      const end = match.index + match[0].length
      const place = { before: read.slice(Math.max(0, match.index - 60), match.index), after: read.slice(end, end + 60) }
      return { match, say: say(match, place), source: 'rule' as const, type }
    }),
  )

  const chosen: { from: number; to: number; spoken: string | undefined; rendering: Rendering }[] = []
  for (const { match, say: spoken, source, type } of hasPersian(plain) || terms.length > 0
    ? [...terms, ...rules]
    : []) {
    const [from, to] = [match.index, match.index + match[0].length]
    if (chosen.some((other) => from < other.to && to > other.from)) continue
    const original = plain.slice(from, to)
    chosen.push({ from, to, spoken, rendering: { original, spoken: (spoken ?? '').trim(), source, type } })
  }

  const replaced = chosen.filter(({ spoken }) => spoken !== undefined).sort((a, b) => a.from - b.from)
  let spoken = ''
  let position = 0
  for (const part of replaced) {
    spoken = apart(spoken + plain.slice(position, part.from), part.spoken!)
    position = part.to
  }
  spoken = apart(spoken, plain.slice(position))
  const renderings = new Map(replaced.map(({ rendering }) => [rendering.original, rendering]))
  const latin = hasPersian(spoken) ? (spoken.match(/\p{Script=Latin}[\p{Script=Latin}\d'’-]*/gu) ?? []) : []
  return { spoken, renderings: [...renderings.values()], unresolved: [...new Set(latin)] }
}

/** In "۱۲۵۰تومان" the words of the number would grow together with the next one. */
const apart = (before: string, after: string) =>
  /\p{L}$/u.test(before) && /^\p{L}/u.test(after) ? `${before} ${after}` : before + after

/** Whether anything is left that can be said. */
export const isSpoken = (text: string): boolean => /[\p{L}\p{N}]/u.test(text)
