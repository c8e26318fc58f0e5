export type Found = Record<string, string | undefined>

/** A request that schoolbooks have a formula for. */
export interface WordProblem {
  wording: string
  /** Nothing where it isn't such a request after all. */
  formula: (found: Found) => string | undefined
  /** What the student has to know beside the numbers. */
  notes: (found: Found) => string[]
}

export const number = (name: string) => String.raw`(?<${name}>\d+(?:\.\d+)?)`
export const inUnit = ({ unit, lastUnit }: Found, power = '') =>
  unit || lastUnit ? [`جواب به ${unit || lastUnit}${power} است.`] : []
