/** I, you (one), he or she, we, you, they. */
export type Person = 0 | 1 | 2 | 3 | 4 | 5

/** A "wish" follows "باید" or "می‌خواهم", or is a request; "lasting" is "می‌نوشتم". */
export type Tense = 'present' | 'past' | 'lasting' | 'perfect' | 'future' | 'wish'

export interface VerbForm {
  infinitive: string
  tense: Tense
  person: Person
  isNegative: boolean
}
