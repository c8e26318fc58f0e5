/** A step of a solution; formulas stand between "$". */
export interface Step {
  title: string
  text: string
  /** What to do, without what comes out. Models write it only where hints are wanted. */
  hint?: string
}

export interface Solved {
  kind: 'calculation' | 'linear' | 'quadratic' | 'system'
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
