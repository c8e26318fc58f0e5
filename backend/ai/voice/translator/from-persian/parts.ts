import type { Thing } from '../grammar/meaning.ts'
import type { Person, VerbForm } from '../grammar/verb-form.ts'
import type { Frame } from './frames.ts'

type Mode = 'must' | 'may' | 'can' | 'needless' | 'better' | 'need' | 'possible'

export interface Part {
  as: 'thing' | 'with' | 'when' | 'how' | 'quality' | 'ask' | 'opening'
  en: string
  /** The Persian preposition of what has one. */
  key?: string
  thing?: Thing
  isObject?: boolean
  isAsked?: boolean
  /** Left out, because both know what it is. */
  isImplied?: boolean
  isEarly?: boolean
  /** "طبق قرارداد، …" */
  isFront?: boolean
  isFirst?: boolean
  /** It stands before the first of two verbs. */
  isOuter?: boolean
  /** «و بدون …» */
  isJoined?: boolean
  /** It stands behind the verb. */
  isLate?: boolean
}

export interface Verb {
  frames: Frame[]
  form: VerbForm
  time: 'present' | 'past' | 'lasting' | 'perfect' | 'earlier' | 'future' | 'wish'
  whom?: Person
  isPassive?: boolean
  /** How many words stand before it as its part. */
  elements?: number
  isBeing: boolean
  /** «وجود دارد» */
  isExisting?: boolean
  /** «هست» may say that there is something. */
  written: string
  next: number
}

/** A verb with all that belongs to it. */
export interface Clause {
  verb: Verb
  frame: Frame
  filled: Map<string, Part>
  subject?: Thing
  isAskedSubject?: boolean
  /** Things, places and times beside what the verb asks for. */
  others: Part[]
  mode?: { mode: Mode; isNegative: boolean; isPast?: boolean }
  /** "want to", "forget to": verbs before this one. */
  before: { verb: Verb; frame: Frame; filled: Map<string, Part>; subject?: Thing }[]
  isOngoing?: boolean
  next: number
  cost: number
}

export interface State {
  parts: Part[]
  mode?: Clause['mode']
  before: Clause['before']
  /** The «دارم» before «می‌آیم». */
  isOngoing?: VerbForm
  cost: number
}

export const whom = (person: Person): Thing => ({ fa: '', en: '', person, qualities: [] })

export const isBareNoun = (thing: Thing) =>
  !thing.owner && !thing.before && !thing.count && thing.qualities.length === 0 && thing.person === undefined

/** Ends a span that still goes on. */
export const soFar = '\u2063'
