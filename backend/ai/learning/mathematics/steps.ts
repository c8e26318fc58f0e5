/** A step of a solution; formulas stand between "$". */
export interface Step {
  title: string
  text: string
  /** What to do, without what comes out. */
  hint: string
}

export interface Solved {
  kind: 'calculation' | 'linear' | 'quadratic' | 'topic'
  /** What kind of question it is, where its kind doesn't say. */
  label?: string
  /** The question as it was read. */
  formula: string
  /** As the user reads it. */
  answer: string
  /** The numbers that the answer consists of: none where there is no solution. */
  values: number[]
  steps: Step[]
  /** Nothing for a single sum. */
  concept?: string
  mistakes: string[]
  /** How it was verified, and what came out. */
  method: string
  check: string
}

/** Why nothing can be said for sure, as the user is told. */
export interface Unclear {
  unclear: string
}

/** What a request in words says beside its formula. */
export interface Asked {
  /** The request itself, where it is more than a formula. */
  wording?: string
  /** Why it is calculated like this. */
  reason?: string
  /** What the result counts or measures. */
  unit?: string
}
