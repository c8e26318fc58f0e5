import { isOfKind } from './company.ts'
import { languages, people } from './english-things.ts'
import type { Clause, Extra, Thing } from './meaning.ts'
import { persianThing } from './persian-nouns.ts'

export const spans = /^(minute|hour|day|night|morning|evening|week|weekend|month|year)$/

const instruments = /^(piano|guitar|violin|flute|drum|drums|instrument|setar|santur|daf|tar)$/

/**
 * English verbs that Persian says by another one beside such a thing or place: "enter the room" is no "enter your
 * password". Nothing for all others, and none for what would be said wrongly.
 */
export function reworded(clause: Clause, thing: Thing | undefined, subject?: Thing): Clause | 'none' | undefined {
  const { verb, extras, isPassive } = clause
  const beside = (preposition: string) => extras.some((extra) => extra.preposition === preposition)
  const isSomewhere = extras.some(({ kind }) => kind === 'place')
  const as = (fa: string, en: string, more: Partial<Clause> = {}): Clause => ({ ...clause, verb: { fa, en }, ...more })
  // "You have been accepted to the university"
  if (isPassive && verb.en === 'accept' && beside('to'))
    return {
      ...clause,
      extras: extras.map((extra) => (extra.preposition === 'to' ? { ...extra, preposition: 'in' } : extra)),
    }
  if (isPassive) return verb.en === 'make' && beside('of') ? as('ساختن', 'build', { tense: 'perfect' }) : undefined
  if (!thing) {
    // "when I get home", "It comes in four colors"
    if (verb.en === 'wait' && beside('for'))
      return as(clause.isOngoing ? 'بودن' : 'ماندن', 'wait', { isOngoing: false })
    // "Someone is knocking at the door"
    if (verb.en === 'knock' && extras.some(({ thing: where }) => where && where.en !== 'door')) return 'none'
    if (verb.en === 'knock')
      return as('در زدن', '', { extras: extras.filter(({ thing: where }) => where?.en !== 'door') })
    // "She did well in the exam"
    if (verb.en === 'do' && extras.some(({ fa }) => /(خوب|بد|بهتر|عالی)$/.test(fa))) return as('عمل کردن', '')
    // "He comes from Scotland"
    const home = extras.length === 1 && extras[0]!.preposition === 'from' && extras[0]!.thing?.isKept
    if (
      verb.en === 'come' &&
      home &&
      clause.tense === 'present' &&
      !clause.isOngoing &&
      isOfKind(subject?.en ?? '', 'person')
    )
      return as('بودن', 'be', { quality: { fa: `اهل ${persianThing(extras[0]!.thing!)}`, en: '' }, extras: [] })
    if (verb.en === 'get' && beside('to')) return as('رسیدن', 'arrive')
    // "We are leaving for Mashhad"
    if (verb.en === 'leave' && extras.some(({ preposition, thing: to }) => preposition === 'for' && to?.en === 'work'))
      return 'none'
    if (verb.en === 'leave' && beside('for'))
      return as('رفتن', 'go', {
        extras: extras.map((extra) =>
          extra.preposition === 'for' && extra.thing && (extra.thing.isKept || isOfKind(extra.thing.en, 'place'))
            ? { ...extra, preposition: 'to' }
            : extra,
        ),
      })
    // "We spent the weekend in Tehran"
    if (verb.en === 'spend')
      return as('گذراندن', 'spend', {
        extras: extras.map((extra) => (extra.kind === 'time' ? { ...extra, fa: `${extra.fa} را` } : extra)),
      })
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
      // "He takes photos of birds"
      if (/^(photo|picture|video)$/.test(thing.en) && thing.owner && thing.owner.person === undefined)
        return as(thing.en === 'video' ? 'فیلم گرفتن' : 'عکس گرفتن', '', {
          extras: [...extras, { kind: 'place', en: '', fa: `از ${persianThing(thing.owner)}` }],
        })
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
    // "The bag fits a laptop"
    case 'fit':
      return isOfKind(thing.en, 'device') || thing.isPlural
        ? as('بودن', 'be', { quality: { fa: `مناسب ${persianThing(thing)}`, en: '' } })
        : undefined
    case 'change':
      return beside('for') || thing.person !== undefined ? as('عوض کردن', 'exchange', { object: thing }) : undefined
    case 'forget':
      return isSomewhere ? as('جا گذاشتن', '', { object }) : undefined
    case 'write':
      return thing.person !== undefined && thing.person !== 5 && thing.fa !== 'it'
        ? as('نوشتن', 'send', { receiver: thing })
        : undefined
    case 'leave': {
      // "Do not leave children alone"
      if (extras.some(({ fa }) => fa === 'تنها')) return 'none'
      if (isPlace) return as('ترک کردن', 'abandon', { object })
      // "She left her jacket in the classroom"
      const isForgotten =
        clause.tense === 'past' &&
        isSomewhere &&
        thing.owner?.person !== undefined &&
        thing.owner.person === subject?.person
      if (isForgotten) return as('جا گذاشتن', '', { object })
      // "You can leave your bag here", but a bag that was left there may be forgotten.
      const isToCome = clause.mode || clause.tense === 'future' || !subject
      return isToCome && isSomewhere ? as('گذاشتن', 'put', { object: thing }) : undefined
    }
    // "He asked me for my address"
    case 'ask': {
      const wanted = extras.find(({ preposition }) => preposition === 'for')?.thing
      const others = extras.filter((extra) => extra.thing !== wanted)
      const from: Extra = { kind: 'place', en: '', fa: '', preposition: 'from', thing }
      return wanted && as('خواستن', '', { object: wanted, extras: [...others, from] })
    }
    case 'hold':
      return thing.en === 'hand' && thing.isPlural ? 'none' : undefined
    case 'play':
      // "play games"
      if (thing.en === 'game' && !thing.qualities.length && !thing.owner && !thing.isCertain)
        return as('بازی کردن', 'be at play')
      return instruments.test(thing.en) ? { ...clause, object: { ...thing, isCertain: false } } : undefined
    case 'tell':
      if (thing.person !== undefined || thing.isKept || people.test(thing.en)) return undefined
      return /^(story|joke|tale)$/.test(thing.en) ? as('تعریف کردن', '', { object: thing }) : 'none'
    // "I'll show you"
    case 'show':
      return thing.person !== undefined || people.test(thing.en) ? as('نشان دادن', '', { receiver: thing }) : undefined
    case 'visit':
      return thing.person === 0 || thing.person === 3 || (thing.person === 4 && (subject?.person ?? 2) % 3 === 0)
        ? as('به دیدن … آمدن', '', { object: thing })
        : undefined
    case 'call':
      return isOfKind(thing.en, 'vehicle') ? 'none' : undefined
    default:
      return undefined
  }
}
