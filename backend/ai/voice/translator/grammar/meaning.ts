import type { Person, Tense } from './verb-form.ts'

/** The same in both languages. */
export interface Pair {
  fa: string
  en: string
}

/** "ready", "very cheap" */
export interface Quality extends Pair {
  very?: string
  /** "soft and light" */
  also?: Quality
}

/** A noun with all that belongs to it, or a person: "my two old phones", "you". */
export interface Thing extends Pair {
  person?: Person
  isPlural?: boolean
  /** A kind, such as «سیب»: apples, however many. */
  isKind?: boolean
  /** A name, an amount, a code: it takes neither "the" nor an ending. */
  isKept?: boolean
  /** "this", "every", "which" */
  before?: Pair
  /** In digits, or as a word. */
  count?: Pair
  qualities: Quality[]
  /** "order 4581" */
  label?: Pair
  owner?: Thing
  /** "winter" in "winter coat" */
  isAdjunct?: boolean
  /** "a book" */
  isOne?: boolean
  /** "any book": «کتابی» */
  isAny?: boolean
  /** "the book" */
  isCertain?: boolean
  /** Spoken of before, but not as the one who does something. */
  isTopic?: boolean
  /** "The bread has run out": one buys some, and not it. */
  isGone?: boolean
  /** Where it is, as part of its name: "the table near the window". */
  place?: string
  also?: { joint: Pair; thing: Thing }
  /** "The tyres are old, replace them": no people. */
  isThings?: boolean
}

/** A thing, and where the words behind it begin. */
export interface Found {
  thing: Thing
  next: number
}

export type Mode = 'can' | 'must' | 'want' | 'may' | 'might' | 'mightCan' | 'needless'

/** What is said beside who does what: where, when, how. */
export interface Extra extends Pair {
  kind: 'time' | 'place' | 'adverb' | 'polite' | 'purpose'
  /** It denies by itself, as "never" does. */
  isDenial?: boolean
  /** Stands before the verb: "always". */
  isEarly?: boolean
  preposition?: string
  thing?: Thing
  /** "دو سال است": it still goes on. */
  isSoFar?: boolean
}

export interface Clause {
  verb: Pair
  tense: Tense
  person: Person
  isNegative: boolean
  isPassive?: boolean
  mode?: Mode
  /** "try" in "I try to come", where it isn't "want". */
  aim?: string
  /** Whom somebody wants, or lets, do it. */
  other?: Thing
  isRequest?: boolean
  isQuestion?: boolean
  /** It has a «باید», and doesn't only ask for advice as «بنشینم؟» does. */
  isObliged?: boolean
  /** After "if" and "I hope" English stays in the present. */
  isCondition?: boolean
  /** "دارد شام می‌پزد": now, while one speaks, or then. */
  isOngoing?: boolean
  /** "He had left": before something else. */
  isEarlier?: boolean
  /** "She was driving fast." */
  isLasting?: boolean
  /** It goes on with the subject of the clause before. */
  sharesSubject?: boolean
  subject?: Thing
  object?: Thing
  receiver?: Thing
  /** What is said of the subject: "ready", "a student". */
  quality?: Quality
  said?: Thing
  extras: Extra[]
  question?: Pair
  /** "(I do not know) where it is" */
  isIndirect?: boolean
}
