import type { JsonMap } from '#core/api/json.ts'
import type { CareerFact, CareerImport } from '../career-profile.ts'

/** The entries that the user keeps. */
export type Ticked = ReadonlySet<CareerFact>

/** What was guessed has to be ticked by hand. */
export const firstTicked = ({ sections }: CareerImport): Ticked =>
  new Set([...sections.values()].flat().filter(({ needsReview }) => !needsReview))

/** The ticked entries as they came, by section. */
export function importReviewSelection({ sections }: CareerImport, ticked: Ticked): JsonMap {
  const accepted = [...sections].map(([section, facts]) => {
    const fields = facts.filter((fact) => ticked.has(fact)).map((fact) => fact.fields)
    return [section, fields] as const
  })
  return Object.fromEntries(accepted.filter(([, fields]) => fields.length > 0))
}
