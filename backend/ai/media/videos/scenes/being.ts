import type { Deed, DeedName } from './deeds.ts'
import { facts, type How, type Noun } from './lexicon.ts'
import type { LightName } from './lights.ts'
import type { PlaceName } from './places.ts'
import type { Facing, Hand, Mood, Pose } from './postures.ts'

/** Somebody or something in a scene, with all that is told of them. */
export interface Being extends Noun {
  count: number
  /** Larger or smaller than others. */
  scale: number
  /** Of every other one. */
  second?: string
  /** As typed. */
  text: string
  mood?: Mood
  look?: string
  shirt?: string
  scarf?: string
  deeds: DeedName[]
  pose?: Pose
  left?: Hand
  right?: Hand
  isBusy?: boolean
  goes?: NonNullable<Deed['goes']>
  facing?: Facing
  /** Between both hands. */
  holds: Being[]
  inLeft?: Being
  inRight?: Being
  wears: Being[]
  /** What they have to do with, beside them. */
  near: Being[]
  /** What it bears. */
  load: Being[]
  /** On, in or under what they are. */
  at?: { how: How; what: Being }
  joint?: { how: NonNullable<Deed['joint']>; whom: Being[] }
  isSmoking?: boolean
  /** What falls or runs into it, or over it. */
  receives?: Being
  /** On the wall of a room. */
  isHung?: boolean
  /** Drawn with somebody else, whose part it is. */
  isTaken?: boolean
  /** Lies there unless something else does. */
  isUsual?: boolean
  isInWater?: boolean
  /** Others are around it. */
  isCenter?: boolean
}

export interface Scene {
  beings: Being[]
  places: { place: PlaceName; isAround: boolean; isSeen?: boolean; text?: string }[]
  lights: LightName[]
  weather?: 'rain' | 'snow' | 'leaves' | 'storm'
  isSnowy: boolean
  /** When one celebrates or mourns it. */
  occasion?: LightName
  isInPool?: boolean
  isOnWater?: boolean
  hasNewMoon?: boolean
  /** Soon it will be. */
  isNewYear?: boolean
  isFrozen?: boolean
  /** Of whose birthday it is. */
  age?: number
  isCrowded: boolean
  needsWindow: boolean
  /** «از غروب عکس می‌گیرد» */
  isView?: boolean
  /** They walk towards the house that stands there. */
  isArriving?: boolean
  /** They are seen from behind. */
  isAway?: boolean
  /** What grows in the field. */
  crop?: Pick<Being, 'icon' | 'color'>
  camera?: string
  sky?: string
  backdrop?: string
  /** What shall not be there. */
  denied: string[]
  /** What nobody can draw. */
  undrawn: string[]
}

/** Nouns that are said in one, with the preposition before them. */
export interface Phrase {
  /** The wind, the sun. */
  isNature?: boolean
  beings: Being[]
  how?: How | undefined
  text: string
  isObject?: boolean
  /** Whose place it is, unless they do something. */
  isOwner?: boolean
  /** «دستش» */
  part?: string
  /** It follows another noun, and nobody knows yet what both have to do with each other. */
  isNext?: boolean
}

/** Something that is done, with all that is said of it. */
export interface Act {
  deed: Deed
  name: DeedName
  text: string
  phrases: Phrase[]
  /** Whom the words before it were about. */
  topic: Being[]
  /** «ماهیگیری»: somebody does it, whoever that is. */
  isNoun?: boolean
}

/** Where somebody is, rather than what they do it with. */
export const isPlace = (how: How) => /^(?:on|in|under)$/.test(how)

export const beingOf = (noun: Noun, text: string): Being => ({
  ...noun,
  count: 1,
  scale: 1,
  text,
  deeds: [],
  holds: [],
  wears: [],
  near: [],
  load: (noun.bears ?? []).map((one) => ({ ...beingOf(one, text), isUsual: true })),
})

export const thing = (icon: string): Being => beingOf({ icon, kind: facts.get(icon)?.kind ?? 'held' }, '')

export const sizeOf = ({ icon, kind, scale = 1, isYoung }: Pick<Being, 'icon'> & Partial<Being>) =>
  (kind === 'person' ? 400 : (facts.get(icon)?.size ?? 150)) * scale * (isYoung ? 0.6 : 1)

export const isAlive = ({ kind }: Noun) => kind === 'person' || kind === 'animal'
export const isChild = ({ icon }: Noun) => ['boy', 'girl', 'baby'].includes(icon)
/** Taller than everybody; others stand before it. */
export const isTall = (one: Noun) =>
  one.kind === 'building' || /(?<!christmas-)tree$|rainbow|volcano|island|tramway/.test(one.icon)

const small = new Set(['food', 'drink', 'music', 'reading', 'held', 'device', 'ball'])
/** What one takes in one's hands, or puts on a table. */
export const isSmall = (one: Being) =>
  (small.has(one.kind) && sizeOf(one) < 245) ||
  (['plant', 'animal', 'thing', 'garment'].includes(one.kind) && sizeOf(one) <= 150)

export const isFlying = ({ icon }: Noun) => facts.get(icon)?.place === 'sky'
/** They come down through the air. */
export const isAloft = (one: Noun) => isFlying(one) || /saucer|rocket/.test(one.icon)
export const isAfloat = ({ icon }: Noun) =>
  /^(duck|swan|dolphin|whale|lotus|shark|tropical-fish|jellyfish|water-wave|dhow|iceberg)$|boat$|canoe|ferry$|ship$/.test(
    icon,
  )
export const isBall = ({ icon }: Noun) => /ball$|tennis|badminton/.test(icon)
