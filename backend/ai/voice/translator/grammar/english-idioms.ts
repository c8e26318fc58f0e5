import { isOfKind } from './company.ts'
import { languages, people } from './english-things.ts'
import type { Clause, Thing } from './meaning.ts'
import { persianThing } from './persian-nouns.ts'

const spans = /^(minute|hour|day|week|month|year)$/

/**
 * English verbs that Persian says by another one beside such a thing or place: "enter the room" is no "enter your
 * password". Nothing for all others, and none for what would be said wrongly.
 */
export function reworded(clause: Clause, thing: Thing | undefined, subject?: Thing): Clause | 'none' | undefined {
  const { verb, extras, isPassive } = clause
  const beside = (preposition: string) => extras.some((extra) => extra.preposition === preposition)
  const isSomewhere = extras.some(({ kind }) => kind === 'place')
  const as = (fa: string, en: string, more: Partial<Clause> = {}): Clause => ({ ...clause, verb: { fa, en }, ...more })
  if (isPassive) return verb.en === 'make' && beside('of') ? as('ساختن', 'build', { tense: 'perfect' }) : undefined
  if (!thing) {
    // "when I get home", "It comes in four colors"
    if (verb.en === 'wait' && beside('for'))
      return as(clause.isOngoing ? 'بودن' : 'ماندن', 'wait', { isOngoing: false })
    if (verb.en === 'get' && beside('to')) return as('رسیدن', 'arrive')
    // "My parents moved to Tehran"
    if (verb.en === 'move' && beside('to')) return as('رفتن', 'go')
    const isOffered = verb.en === 'come' && subject?.fa && !isOfKind(subject.en, 'person') && beside('in')
    return isOffered ? as('بودن', 'be', { quality: { fa: 'موجود', en: 'available' } }) : undefined
  }
  const object = { ...thing, isCertain: true }
  const isPlace = isOfKind(thing.en, 'place')
  switch (verb.en) {
    case 'speak':
      return languages.test(thing.en) || thing.en.startsWith('language') ? { ...clause, object: thing } : undefined
    case 'pay':
      return thing.person !== undefined || people.test(thing.en)
        ? as('پول دادن', 'pay', { receiver: thing })
        : undefined
    case 'take':
    case 'last': {
      if (!spans.test(thing.en)) return undefined
      const fa = isOfKind(subject?.en ?? '', 'device') ? 'دوام آوردن' : 'طول کشیدن'
      return as(fa, 'last', { extras: [...extras, { kind: 'adverb', en: '', fa: persianThing(thing) }] })
    }
    case 'enter':
      return isPlace || isOfKind(thing.en, 'vehicle')
        ? as('وارد شدن', 'sign in', {
            extras: [...extras, { kind: 'place', en: '', fa: '', preposition: 'to', thing }],
          })
        : undefined
    case 'change':
      return beside('for') || thing.person !== undefined ? as('عوض کردن', 'exchange', { object: thing }) : undefined
    case 'forget':
      return isSomewhere ? as('جا گذاشتن', 'put', { object }) : undefined
    case 'write':
      return thing.person !== undefined && thing.person !== 5 && thing.fa !== 'it'
        ? as('نوشتن', 'send', { receiver: thing })
        : undefined
    case 'leave': {
      // "Do not leave children alone"
      if (extras.some(({ fa }) => fa === 'تنها')) return 'none'
      if (isPlace) return as('ترک کردن', 'abandon', { object })
      // "You can leave your bag here", but a bag that was left there may be forgotten.
      const isToCome = clause.mode || clause.tense === 'future' || !subject
      return isToCome && isSomewhere ? as('گذاشتن', 'put', { object: thing }) : undefined
    }
    case 'call':
      return isOfKind(thing.en, 'vehicle') ? 'none' : undefined
    default:
      return undefined
  }
}
