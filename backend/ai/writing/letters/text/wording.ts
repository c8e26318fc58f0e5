/** A text that says one thing in one manner. */
export interface Wording {
  subject: string
  /** Other subjects: a short one, and one that says more. */
  short: string
  clear: string
  /** In any length. */
  core: string[]
  /** From a middle length on. */
  more: string
  /** Only in a long text. */
  extra: string
  /** For whoever wants to be firm. */
  firm: string
  /** What a hasty writer would add though nobody said so. */
  invented?: { text: string; reasons: string[] }
}

export type Topic = 'leave' | 'reminder' | 'complaint' | 'refusal' | 'acceptance' | 'delay' | 'question' | 'message'

export type Manner = 'formal' | 'friendly'
