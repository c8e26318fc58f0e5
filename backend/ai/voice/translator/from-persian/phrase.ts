import { pluralOf } from '../grammar/english-endings.ts'
import type { Thing } from '../grammar/meaning.ts'
import type { Token } from '../grammar/tokens.ts'
import type { Person } from '../grammar/verb-form.ts'
import type { Reading } from './word-readings.ts'

/** A noun with all that belongs to it, and what its last word says beside. */
export interface Phrase {
  thing: Thing
  next: number
  cost: number
  /** It has its «را». */
  isObject?: boolean
  /** It has its «است»: «معلمم», «پسرمه». */
  being?: Person
  /** A question asks for it: "which book". */
  isAsked?: boolean
  /** «کتابی که …» */
  isOpen?: boolean
}

/** What reads the things that stand at a place. */
export type Reader = (tokens: readonly Token[], at: number) => Phrase[]

export const kept = (fa: string, en: string, person?: Person): Thing =>
  person === undefined ? { fa, en, isKept: true, qualities: [] } : { fa, en: '', person, qualities: [] }

export const plainly = (thing: Thing, isPlural: boolean): string =>
  [...thing.qualities.map(({ en }) => en), isPlural ? pluralOf(thing.en) : thing.en].join(' ')

export const isClosed = ({ owner, isObject, being }: Reading) => owner !== undefined || isObject || being !== undefined

/** What the endings of its last word say of a phrase. */
export function closing(
  tokens: readonly Token[],
  reading: Reading & { next: number },
  thing: Thing,
  cost: number,
): Phrase[] {
  const { owner, isObject, being, next } = reading
  const owned = owner === undefined ? thing : { ...thing, owner: kept('', '', owner), isCertain: true }
  const phrase: Phrase = { thing: owned, next, cost, isObject, being, isOpen: reading.isOne }
  return isObject || being !== undefined ? [phrase] : withEnd(tokens, phrase)
}

export const withEnd = (tokens: readonly Token[], phrase: Phrase): Phrase[] =>
  /^(را|رو)$/.test(tokens[phrase.next]?.plain ?? '')
    ? // «لپ‌تاپم رو زمین افتاد» has none.
      [
        { ...phrase, next: phrase.next + 1, isObject: true },
        { ...phrase, cost: phrase.cost + 0.5 },
      ]
    : [phrase]
