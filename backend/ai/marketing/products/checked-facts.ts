/*
 * Takes claims out of a product's facts before they are written about, and reports each line it
 * had to change or drop. The specs and notes go through the same helper, which fills one shared
 * list of findings as it runs, so the counts and the status must be worked out after it.
 */
import { claimsIn, withoutClaims } from '../text/claims.ts'
import type { ProductFacts } from '../text/description.ts'

export interface FactCheck {
  status: 'clean' | 'repaired'
  counts: Record<string, number>
  unsupported: { section: string; text: string; fix: string | null }[]
}

/** The facts as they may be written, and what was done to them. */
export function checkFacts(facts: ProductFacts): { facts: ProductFacts; check: FactCheck } {
  const unsupported: FactCheck['unsupported'] = []
  const honest = (section: string, lines: readonly string[]) =>
    lines.flatMap((line) => {
      if (claimsIn(line).length === 0) return [line]
      const fix = withoutClaims(line)
      // A null fix means that nothing was left without the claim; such a line is dropped.
      unsupported.push({ section, text: line, fix: fix || null })
      return fix ? [fix] : []
    })
  // A name that consists of nothing but claims stays as it is, since a product can't go without
  // one.
  const checked = {
    ...facts,
    name: withoutClaims(facts.name) || facts.name,
    specs: honest('key_features', facts.specs),
    notes: honest('key_benefits', facts.notes),
  }
  // Counts the lines that remain, mended ones included. With three specs, one of them mended, and
  // two notes, one of them dropped, 4 are confirmed and 2 repaired.
  const confirmed = checked.specs.length + checked.notes.length
  return {
    facts: checked,
    check: {
      status: unsupported.length > 0 ? 'repaired' : 'clean',
      counts: { confirmed, repaired: unsupported.length },
      unsupported,
    },
  }
}
