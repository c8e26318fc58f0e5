import type { JsonMap } from '#core/api/json.ts'
import type { CareerImport } from '../career-profile.ts'

/** The entries that the user keeps, by `factKey`. */
export type Ticked = ReadonlySet<string>

export const factKey = (section: string, position: number) => `${section}/${position}`

/** What was guessed has to be ticked by hand. */
export const firstTicked = ({ sections }: CareerImport): Ticked =>
  new Set(
    [...sections].flatMap(([section, facts]) =>
      facts.flatMap(({ needsReview }, position) => (needsReview ? [] : [factKey(section, position)])),
    ),
  )

/** The ticked entries as they came, by section. */
export function importReviewSelection({ sections }: CareerImport, ticked: Ticked): JsonMap {
  const accepted = [...sections].map(([section, facts]) => {
    const fields = facts.filter((_, position) => ticked.has(factKey(section, position))).map((fact) => fact.fields)
    return [section, fields] as const
  })
  return Object.fromEntries(accepted.filter(([, fields]) => fields.length > 0))
}
