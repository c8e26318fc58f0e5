import { readWords } from '../words/read-words.ts'
import { adverbs, denials, earlyAdverbs, openings, prepositions, questions } from '../words/small-words.ts'
import type { Clause, Extra, Mode, Quality, Thing } from './meaning.ts'
import type { VerbForm } from './verb-form.ts'

export const words = {
  adverb: readWords(adverbs, 'fa'),
  early: readWords(earlyAdverbs, 'fa'),
  opening: readWords(openings, 'fa'),
  denial: readWords(denials, 'fa'),
  preposition: readWords(prepositions, 'fa'),
  question: readWords(questions, 'fa'),
}

/** What was found so far, from the left. */
export interface State {
  bare: Thing[]
  object?: Thing
  quality?: Quality
  extras: Extra[]
  question?: Clause['question']
  /** `aim` is the English verb before the other one; where it is open, only the other one says who. */
  modal?: { mode: Mode; form?: VerbForm; aim?: string; isOpen?: boolean }
  isOngoing?: boolean
  verb?: { en: string; form: VerbForm; infinitive: string; past?: 'earlier' | 'lasting' }
  /** "منتظر شما": what a quality is about. */
  about?: Thing
}
