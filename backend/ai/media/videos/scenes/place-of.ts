import { isNamed } from './can-be-drawn.ts'
import { canBeWorn } from './draw-people.ts'
import { landmarks } from './landmarks.ts'
import type { Place } from './place.ts'
import { type PlaceName, places } from './scene-words.ts'
import { isAfloat, isBehind, sizeOf } from './sizes.ts'
import { cuddly, flying, isAnimal, placeFor } from './thing-words.ts'
import { type Meaning, type Of, ofKind } from './vocabulary.ts'

/** It falls, as others do. */
export const isLeaf = (meaning: Meaning) =>
  (meaning.kind === 'thing' && meaning.icon === 'fallen-leaf') ||
  (meaning.kind === 'use' && meaning.sorts.startsWith('fallen-leaf'))

export const allPlaces: Record<PlaceName, Place> = places

/** From far to near: a town may lie below a mountain and by the sea. */
const depths: PlaceName[] = [
  'space',
  'mountain',
  'desert',
  'meadow',
  'waterfall',
  'street',
  'milad',
  'azadi',
  'bazaar',
  'autumn',
  'forest',
  'village',
  'river',
  'sea',
  'shore',
  'pier',
  'road',
  'clouds',
  'moon',
  ...(Object.keys(landmarks) as PlaceName[]).filter((name) => name !== 'space'),
]

const ownPlaces: Partial<Record<string, PlaceName>> = {
  'flag-iran': 'meadow',
  'fishing-pole': 'river',
  camera: 'meadow',
  telescope: 'meadow',
  'spiral-shell': 'shore',
  crab: 'shore',
}

const expectedBy = (meanings: Meaning[]) =>
  meanings.flatMap((meaning) =>
    meaning.kind === 'thing' && meaning.sort && !canBeWorn(meaning.icon)
      ? [ownPlaces[meaning.icon] ?? placeFor(meaning.sort)]
      : [],
  )

/** A teacher stands before a board, not on a hill. */
const indoorTrades = new Set<string>(
  'teacher cook health-worker office-worker technologist scientist judge artist'.split(' '),
)

const outdoorTrades = new Set<string>(['construction-worker', 'farmer', 'firefighter'])

/** No train comes into a room, and none crosses a bridge that is seen from its side. */
export const isTooLargeFor = (place: PlaceName) => (meaning: Meaning) =>
  meaning.kind === 'thing' &&
  (place === 'courtyard'
    ? meaning.icon === 'house'
    : place === 'room'
      ? (isBehind(meaning.icon) || sizeOf(meaning.icon, meaning.sort) >= 390) && meaning.sort !== 'furniture'
      : isBehind(meaning.icon) && !/train|locomotive/.test(meaning.icon))

const isOnTable = (meaning: Meaning) =>
  meaning.kind === 'thing' && !meaning.isRole && ['food', 'drink', 'held', 'reading'].includes(meaning.sort ?? '')

/** Those that are named, else where one expects the things. */
export function placesIn(meanings: Meaning[]): PlaceName[] {
  const all = meanings.filter((meaning): meaning is Of<'place'> => meaning.kind === 'place')
  const exact = all.filter(({ isAround }) => !isAround)
  const named = (exact.length > 0 ? exact : all).map(({ place }) => place)
  if (named.length > 0 || meanings.some(({ kind }) => kind === 'backdrop')) return named
  // Cut flowers are beside the cup, on its table.
  const isCut = (meaning: Meaning) =>
    meaning.kind === 'thing' && cuddly.has(meaning.icon) && !isAnimal(meaning) && meanings.some(isOnTable)
  const expected = expectedBy(meanings.filter((meaning) => !isCut(meaning)))
  const holder = expectedBy(meanings.filter(({ holdsOthers }) => holdsOthers))
  if (holder[0])
    return [
      holder[0] === 'room' && meanings.some(isTooLargeFor('room'))
        ? (expected.find((name) => name !== 'room') ?? 'street')
        : holder[0],
    ]
  // A fire isn't lit in the room where one expects the guitar.
  const outside =
    expected.find((name) => name !== 'room') ??
    (meanings.some(({ kind }) => kind === 'thing') && meanings.filter(isNamed).every(isLeaf) ? 'autumn' : undefined)
  // Whoever is out in the weather isn't in a room, and no builder works there; tea is warm behind the window.
  const isInside = expected.length > 0 && !outside && !meanings.some(isSomebody)
  const isOutside = meanings.some(
    (meaning) =>
      (meaning.kind === 'weather' && !isInside) || (meaning.kind === 'trade' && outdoorTrades.has(meaning.trade)),
  )
  const isFurnished = meanings.some(
    (meaning) => meaning.kind === 'cloth' || (meaning.kind === 'thing' && meaning.sort === 'furniture'),
  )
  const isNewborn = meanings.some(isBaby) && ofKind(meanings, 'person').every(isBaby)
  const isAsleep = meanings.some((meaning) => meaning.kind === 'mood' && meaning.mood === 'sleeping')
  if ((isFurnished || ((isAsleep || isNewborn) && !outside)) && !isOutside) return ['room']
  if (meanings.some((meaning) => meaning.kind === 'trade' && meaning.trade === 'astronaut')) return ['moon']
  const isAtWork = meanings.some((meaning) => meaning.kind === 'trade' && indoorTrades.has(meaning.trade))
  return [outside ?? (isOutside ? undefined : (expected[0] ?? (isAtWork ? 'room' : undefined))) ?? 'meadow']
}

/** Where it all is; nothing for places that don't go together. */
export function placeOf(meanings: Meaning[]): Place | undefined {
  const named = placesIn(meanings)
  const expected = expectedBy(meanings)
  const backdrop = meanings.find((meaning) => meaning.kind === 'backdrop')
  if (backdrop) return named.length === 0 ? studio(backdrop.color ?? '#f4f4f4') : undefined
  if (named.includes('room'))
    return named.every((name) => name === 'room' || name === 'street') && !expected.some(isOutdoors)
      ? allPlaces.room
      : undefined
  const isBare = named.every((name) => name === 'road')
  if (named.length > 1 && named.some((name) => isAlone.has(name))) return undefined
  // Nobody sees fish from the beach.
  if (named.some((name) => name === 'sea' || name === 'river') && expected.includes('underwater'))
    return allPlaces.underwater
  const shown = depths.filter((name) => (isBare && name === 'meadow') || named.includes(name))
  const all: Place[] = shown.filter((name) => !isHidden(name, shown)).map((name) => allPlaces[name])
  // A car stands on the road by the sea, a boat lies in the sea by the road.
  const nearest =
    named.find((name) => name === 'bridge') ??
    (named.includes('road') && !expected.includes('sea') ? 'road' : undefined) ??
    named.find((name) => expected.includes(name === 'road' ? 'street' : name)) ??
    named.find((name) => isInFront.has(name)) ??
    named[0]!
  // Boats lie in the water, where nobody stands who isn't in one.
  const isInBoat = meanings.some((one) => one.holdsOthers === 'on' && one.kind === 'thing' && isAfloat(one.icon))
  const isAtSea = expected.includes('sea') && (isInBoat || !meanings.some(isOnLand))
  const waterside = isAtSea || meanings.some(isInWater) ? 'sea' : 'shore'
  const isByWater = (nearest === 'sea' && meanings.some(isOnFeet)) || nearest === 'shore'
  return {
    ...allPlaces[isByWater ? waterside : nearest],
    back: all
      .map(({ back }) => (shown.includes('river') && back === allPlaces.village.back ? raised(back) : back))
      .join(''),
    // A bridge hides the town's windows.
    lamps: shown.includes('bridge') ? '' : all.map(({ lamps }) => lamps ?? '').join(''),
  }
}

/** Above the river that runs through it. */
const raised = (village: string) => `<g transform="translate(0 -105)">${village}</g>`

/** There are trees beside a waterfall anyway. */
const isHidden = (name: PlaceName, shown: PlaceName[]) =>
  (name === 'forest' && shown.includes('autumn')) || (/forest|autumn/.test(name) && shown.includes('waterfall'))

export const isSomebody = ({ kind }: Meaning) => ['person', 'trade', 'deed', 'character'].includes(kind)

const isBaby = (meaning: Meaning) => meaning.kind === 'person' && meaning.who === 'baby'

const isOnFeet = (meaning: Meaning) => isSomebody(meaning) || (meaning.kind === 'thing' && !(meaning.icon in flying))

const isOnLand = (meaning: Meaning) =>
  meaning.kind === 'thing'
    ? !isAfloat(meaning.icon) && !(meaning.icon in flying) && !/sea|water/.test(meaning.sort ?? '') && !meaning.isRole
    : isSomebody(meaning) && !isInWater(meaning)

/** All that there is of them is near. */
const isInFront = new Set<PlaceName>([
  'waterfall',
  'river',
  'clouds',
  'flowers',
  'lavender',
  'sunflowers',
  'wheat',
  'rice',
  'pool',
  'pier',
  'courtyard',
])

const towns = new Set<PlaceName>([
  'street',
  'alley',
  'courtyard',
  'bazaar',
  'village',
  'milad',
  'azadi',
  'shrine',
  'isfahan',
  'hafez',
  'persepolis',
])
/** Among houses nothing is seen so near that it would be as tall as they are. */
export const isTown = (place: PlaceName) => towns.has(place)

/** They hide whatever else there would be. */
const isAlone = new Set<PlaceName>(['moon', 'space', 'stage', 'underwater'])

const isInWater = (meaning: Meaning) =>
  (meaning.kind === 'deed' && /swim|surf|row/.test(meaning.deed)) ||
  (meaning.kind === 'character' && meaning.character === 'woman-merpeople')

const isOutdoors = (place: PlaceName) => ['street', 'forest', 'desert'].includes(place)

const studio = (color: string): Place => ({
  words: '',
  back: `<path d="M-1000-1000H2300V1700H-1000z" fill="${color}"/>`,
  front: '<ellipse cx="640" cy="625" rx="330" ry="30" opacity=".14"/>',
  isInside: true,
})
