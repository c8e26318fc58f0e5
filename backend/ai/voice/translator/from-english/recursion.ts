import type { Token } from '../grammar/tokens.ts'
import type { Clause, Telling, Wanted } from './parts.ts'

/** Clauses hold things, and things clauses that tell more about them: what reads and says the ones finds the others here. */
export const later: {
  clausesAt: (tokens: readonly Token[], at: number, wanted: Wanted) => Clause[]
  say: (clause: Clause, telling?: Telling) => string | undefined
  doing: (clause: Clause) => string | undefined
} = { clausesAt: () => [], say: () => undefined, doing: () => undefined }
