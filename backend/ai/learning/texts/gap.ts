import type { Passage } from './lines.ts'

/** A sentence with something left out, in whose place others of its kind would be wrong. */
export interface Gap {
  text: string
  answer: string
  others: string[]
  isNumber: boolean
  /** The others may stand there elsewhere: only the text tells which one is meant. */
  isByText: boolean
  /** What else could stand there may even be true. */
  isLoose?: boolean
  sentence: Passage
}

export const gapSign = '……'
