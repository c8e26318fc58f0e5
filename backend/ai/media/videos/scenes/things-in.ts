import { isBehind, sizeOf } from './sizes.ts'
import { cuddly, isAnimal, isSmall } from './thing-words.ts'
import { type Meaning, type Of, ofKind } from './vocabulary.ts'

type Thing = Of<'thing'>

export const most = 6

/** All things that are to be drawn, each as often as it is named. */
export function thingsIn(meanings: Meaning[]): Thing[] {
  const places = ofKind(meanings, 'place').map(({ place }) => place)
  const hasPeople = ofKind(meanings, 'person').length + ofKind(meanings, 'trade').length > 0
  const isArtist = ofKind(meanings, 'trade').some(({ trade }) => trade === 'artist')
  const isPartOfPlace = ({ icon, isRole }: Thing) =>
    // No animal needs a glass by the river.
    (icon === 'glass-of-milk' && !isRole && !hasPeople && (places.includes('river') || places.includes('sea'))) ||
    (icon === 'cooked-rice' && places.includes('rice')) ||
    (icon === 'artist-palette' && isArtist) ||
    // What animals are fed with lies in a hand.
    (icon === 'shallow-pan-of-food' && hasPeople && ofKind(meanings, 'thing').some(isAnimal))
  const named = unique(ofKind(meanings, 'thing')).filter((one) => !isPartOfPlace(one))
  const things = named.filter((one) => !named.some((other) => other !== one && includes(other, one)))
  const count = things.reduce((sum, one) => sum + (one.count ?? 1), 0)
  return things.flatMap((one) => repeated(one.isSeveral && count > most ? { ...one, count: 2 } : one))
}

/** Whether the other is drawn, or done without, where the one is. */
function includes(one: Thing, other: Thing): boolean {
  if (one.icon === other.icon) {
    // The shepherd's own sheep are those that are named with him; «مسجدی با گنبد آبی» is one mosque.
    return (!one.isRole && other.isRole === true) || (isBehind(one.icon) && !!one.color && !other.color)
  }
  if (one.icon === 'birthday-cake') return other.icon === 'candle'
  // Films are also seen on a telephone.
  if (/laptop|mobile-phone/.test(one.icon)) return other.icon === 'television' && other.isRole === true
  // «دانش‌آموزی با کیف صورتی»
  if (one.icon === 'handbag') return other.icon === 'backpack' && other.isRole === true
  return other.isLaidOut === true && !one.isLaidOut && isSpread(one) && one.icon !== 'shallow-pan-of-food'
}

/** Nobody finds it lying on the ground. */
export const isMeal = ({ icon }: Thing) => /pan-of-food|pot-of-food|curry|rice$|kebab|soup/.test(icon)

/** What one puts on a table. */
export const isSpread = (thing: Thing) =>
  (isSmall(thing) || (cuddly.has(thing.icon) && !isAnimal(thing))) &&
  sizeOf(thing.icon, thing.sort) < 190 &&
  !/shoe|ball|pole|television|luggage|backpack|bag/.test(thing.icon)

/** Who is named twice is still one. */
export const unique = <One extends Meaning>(all: One[]): One[] => [
  ...new Map(
    all.map((one) => [
      JSON.stringify({
        ...one,
        count: one.count ?? 1,
        holdsOthers: undefined,
        isRole: undefined,
        isSeveral: undefined,
        isRelative: undefined,
        isShared: undefined,
        isLaidOut: undefined,
      }),
      one,
    ]),
  ).values(),
]

export const repeated = <One extends Meaning>(one: One): One[] => Array(one.count ?? 1).fill(one)
