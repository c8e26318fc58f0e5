import type { Thing } from '../grammar/meaning.ts'
import type { Segment } from './links.ts'

const ofThing = (thing: Thing | undefined): string =>
  thing
    ? `${thing.person ?? ''}${thing.fa || thing.en}(${thing.qualities.map(({ fa }) => fa)};${ofThing(thing.owner)};${ofThing(thing.also?.thing)};${thing.place ?? ''})`
    : ''

/** What belongs to what in each clause, whatever English calls it; nothing for a sentence that is known as it is. */
export const shapesOf = (segments: readonly Segment[]): string[] =>
  segments.map(({ clause }) => {
    if (!clause) return ''
    const { verb, subject, filled, others } = clause
    const parts = [...filled.values(), ...others]
      .filter(({ isImplied, thing }) => !isImplied && thing?.person === undefined)
      .map(({ as, en, thing }) => (as === 'thing' ? '' : en) + ofThing(thing))
    return `${verb.form.infinitive}${clause.next} ${ofThing(subject)} ${parts.sort()}`
  })

export const isOtherwise = (one: readonly string[], other: readonly string[]): boolean =>
  one.length === other.length
    ? one.some((shape, at) => shape && other[at] && shape !== other[at])
    : !one.includes('') && !other.includes('')
