/*
 * Looks for traces of a reading in the English text made from it, and fails it once one is
 * missing. Each clause's parts and subject go through one recursive check, which follows owners
 * and joined things and compares word stems, with a table for words that English swaps.
 */
import type { Thing } from '../grammar/meaning.ts'
import type { Clause, Part } from './parts.ts'

/** Words that English says otherwise: "my boy" is my son, "in the house" at home. */
const otherwise: Record<string, string> = {
  boy: 'son',
  purchase: 'buying',
  appointment: 'plans',
  exit: 'leaving',
  lot: 'parking',
  child: 'kittens',
  girl: 'daughter',
  woman: 'wife',
  person: 'people|of us|of my|of our|of your|of them',
  now: 'just',
  france: 'french',
  foot: 'feet',
  hand: 'arm',
  darkness: 'dark',
  tooth: 'teeth',
  work: 'job',
  eye: 'eyesight',
  house: 'home',
  mountain: 'hiking',
  evening: 'night',
  trip: 'travel',
  sleep: 'bedtime',
  side: 'which way',
  color: 'loves|likes',
  last: 'top',
  times: 'twice',
  time: 'once',
  exercise: 'sports',
  material: 'made of',
  word: 'listen to',
  childhood: 'as a child',
  sound: 'voice',
  grandmother: 'grandma',
  grandfather: 'grandpa',
}
/**
 * A thing with exactly one of these Persian words passes unchecked, along with its qualities,
 * count and owner.
 */
const isSaidOtherwise = /^(صدا|حال)$/

/** Whether nothing that was read got lost on the way: each thing, quality, number and time is in the text. */
export function isWhole(segments: readonly { clause?: Clause }[], text: string): boolean {
  const said = text.toLowerCase()
  const has = (words: string) => {
    // Only the last word counts, cut by three letters but never below three, so endings may
    // differ: "city" gives "cit", which "cities" has too. An empty string is always found.
    const last = words.toLowerCase().split(' ').at(-1)!
    const start = last.slice(0, Math.max(3, last.length - 3))
    return said.includes(start) || otherwise[last]?.split('|').some((word) => said.includes(word)) === true
  }
  const isSaid = (thing: Thing): boolean =>
    thing.person !== undefined ||
    thing.isGone === true ||
    isSaidOtherwise.test(thing.fa) ||
    thing.en === 'weather' ||
    (thing.en === 'year' && thing.label !== undefined && has(thing.label.en)) ||
    /^(any|some|no|every|own$)|^(who|what|it|one|there)$/.test(thing.en) ||
    ((!thing.en || has(thing.en)) &&
      thing.qualities.every(({ en }) => has(en) || /^(small|big)$/.test(en)) &&
      (!thing.count || has(thing.count.en)) &&
      (!thing.label || has(thing.label.en)) &&
      (!thing.place || has(thing.place)) &&
      (!thing.owner || isSaid(thing.owner)) &&
      (!thing.also || isSaid(thing.also.thing)))
  // Without a thing, only a time is looked up; other wordings pass. The invisible U+2063 goes
  // first, or it could end up in the stem.
  const isPartSaid = ({ thing, as, en, isAsked }: Part) =>
    isAsked || (thing ? isSaid(thing) : as !== 'when' || has(en.replace(/\u2063/g, '')))
  return segments.every(
    ({ clause }) =>
      !clause ||
      ([...clause.filled.values(), ...clause.others].every(isPartSaid) && (!clause.subject || isSaid(clause.subject))),
  )
}
