import { latinDigits } from '#backend/core/digits.ts'
import { unreadLetters } from './short-forms.ts'
import { spokenFormulas } from './spoken-formulas.ts'
import { spokenRules } from './spoken-rules.ts'
import { spokenSigns } from './spoken-signs.ts'
import { wholeWord } from './whole-word.ts'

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
  /** Latin words, which are read in English, and letters that stand for a word that nobody can be sure of. */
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

/** A place in a text that may be said otherwise. */
interface Finding {
  from: number
  to: number
  /** Nothing where voices read well what is written. */
  say: string | undefined
  source: Rendering['source']
  type: string
}

const findingAt = (match: RegExpExecArray, rest: Omit<Finding, 'from' | 'to'>): Finding => ({
  from: match.index,
  to: match.index + match[0].length,
  ...rest,
})

const findTerms = (text: string, pronunciations: readonly Pronunciation[]): Finding[] =>
  pronunciations.flatMap(({ term, say, source }) =>
    [...text.matchAll(wholeWord(term))].map((match) => findingAt(match, { say, source, type: 'term' })),
  )

function findByRules(text: string): Finding[] {
  const digits = latinDigits(text)
  return spokenRules.flatMap(({ pattern, say, type }) =>
    [...digits.matchAll(pattern)].map((match) => {
      const end = match.index + match[0].length
      const place = {
        before: digits.slice(Math.max(0, match.index - 60), match.index),
        after: digits.slice(end, end + 60),
      }
      return findingAt(match, { say: say(match, place), source: 'rule', type })
    }),
  )
}

/** Where two want the same signs, the first one has them. */
function withoutOverlaps(findings: readonly Finding[]): Finding[] {
  const chosen: Finding[] = []
  for (const finding of findings) {
    if (!chosen.some(({ from, to }) => finding.from < to && finding.to > from)) chosen.push(finding)
  }
  return chosen.sort((a, b) => a.from - b.from)
}

/** Turns a written text into one that voices read right. The user's own words come before the general ones. */
export function readText(text: string, pronunciations: readonly Pronunciation[] = [], language = 'fa'): Reading {
  // Digits alone are of the language around them.
  const isPersian = hasPersian(text) || (language === 'fa' && !/[a-z]/i.test(text))
  const plain = (isPersian ? spokenSigns(spokenFormulas(text)) : text).replace(unspoken, ' ')
  const terms = findTerms(plain, [...pronunciations, ...general])
  const findings = isPersian || terms.length > 0 ? [...terms, ...findByRules(plain)] : []

  let spoken = ''
  let position = 0
  const renderings = new Map<string, Rendering>()
  for (const { from, to, say, source, type } of withoutOverlaps(findings)) {
    if (say === undefined) continue
    const original = plain.slice(from, to)
    renderings.set(original, { original, spoken: say.trim(), source, type })
    spoken = apart(apart(spoken, plain.slice(position, from)), say)
    position = to
  }
  spoken = apart(spoken, plain.slice(position))
  const latin = hasPersian(spoken) ? (spoken.match(/\p{Script=Latin}[\p{Script=Latin}\d'’-]*/gu) ?? []) : []
  return {
    spoken,
    renderings: [...renderings.values()],
    unresolved: [...new Set([...latin, ...unreadLetters(spoken)])],
  }
}

/** In "۱۲۵۰تومان" the words of the number would grow together with the next one. */
const apart = (before: string, after: string) =>
  /\p{L}$/u.test(before) && /^\p{L}/u.test(after) ? `${before} ${after}` : before + after

/** Whether anything is left that can be said. */
export const isSpoken = (text: string): boolean => /[\p{L}\p{N}]/u.test(text)
