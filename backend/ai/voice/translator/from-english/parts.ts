import type { Thing } from '../grammar/meaning.ts'
import type { Person } from '../grammar/verb-form.ts'
import type { Frame } from './frames.ts'
import type { Group } from './verb-group.ts'

/** A thing with what a relative clause tells more about it, in Persian already. */
export type Noun = Thing & {
  more?: string
  /** The same as something wished for: «کسی که فارسی صحبت کند». */
  moreWished?: string
  /** "my sister and I" are we. */
  whose?: Person
}

export interface Adjunct {
  kind: 'time' | 'place' | 'manner' | 'purpose' | 'polite'
  text?: string
  preposition?: string
  thing?: Noun
  /** "to buy bread", "without paying" */
  clause?: Clause
  /** "After dinner, we …": it stands first in Persian, too. */
  isFirst?: boolean
}

export interface Filled {
  thing?: Noun
  /** "very cold" */
  quality?: Quality[]
  clause?: Clause
  /** What a question asks for, or a relative clause tells more about. */
  isGap?: boolean
}

export interface Quality {
  fa: string
  en: string
  very?: string
  joint?: string
}

export interface Clause {
  group: Group
  frame: Frame
  /** Nothing in requests. */
  subject?: Noun
  isRequest: boolean
  /** "There is a problem" */
  isThere: boolean
  /** Its subject stands elsewhere, or is what is asked for. */
  isSubjectHidden: boolean
  slots: ReadonlyMap<string, Filled>
  adjuncts: readonly Adjunct[]
  /** "کجا", "چرا" */
  asked?: string
  /** "if it is open": whether or not */
  isWhether?: boolean
  /** "how to get there": «چطور برسم» */
  isToDo?: boolean
  next: number
  cost: number
}

export interface Wanted {
  /** "finite" with its subject, unless `subject` is given; "base" behind "to"; "ing"; "question" with its helper first. */
  want: 'finite' | 'base' | 'ing' | 'question'
  subject?: Noun
  isHidden?: boolean
  /** What is asked for, or told more about, has no place of its own. */
  gap?: Noun
  asked?: string
  isRequest?: boolean
}

export interface Telling {
  /** What it tells more about goes without saying. */
  isRelative?: boolean
  isWish?: boolean
  isQuestion?: boolean
  isArrived?: boolean
  /** "until it is soft" */
  isUntil?: boolean
  /** "I wish …" */
  isDream?: boolean
  isUnreal?: boolean
  isIf?: boolean
  /** "He asked how much I sleep" */
  isInner?: boolean
  /** "while I cooked" */
  isDuring?: boolean
  /** The subject of the clause before: "He came and (he) left". */
  before?: Noun
  /** Whose subject a wish names: «می‌خواهم شما بیایید». */
  isNamed?: boolean
}

export const asIt: Noun = { fa: 'it', en: 'it', person: 2, qualities: [], isCertain: true }
export const you: Noun = { fa: '', en: '', person: 4, qualities: [], isCertain: true }
