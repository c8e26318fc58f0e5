/*
 * Turns stored product descriptions into what clients and other tools read. productJson gives the
 * whole entry with its current sections, and plainText just their words. Both read the current
 * version, so a restore or an edit shows at once.
 */
import { labelOf } from '#backend/ai/hub/options.ts'
import type { Json } from '#backend/core/answers.ts'
import type { ProductContent } from './product-contents.ts'
import { categories, modes } from './product-options.ts'
import { sectionLabels, sections } from './sections.ts'
import { softenedClaims, textOf, type WrittenDescription } from './written-description.ts'

/** Nothing where nobody has claimed anything: what holds was not looked into. */
export function factsJson(text: WrittenDescription): Json | null {
  const unsupported = softenedClaims(text)
  if (unsupported.length === 0) return null
  // The status is fixed because an empty list has already returned null. It is the one key that
  // the form's definition has a label for.
  return { status: 'repaired', counts: { repaired: unsupported.length }, unsupported }
}

export function productJson({ id, ref, category, versions, updatedAt }: ProductContent): Json {
  const { content } = versions
  // Renamed because the imported list of all sections has the same name.
  const { facts, sections: written } = content
  // The type comes from the reference alone: one that starts with "catalog:" gives "catalog", any
  // other or none gives "manual". The category "other" gets an empty label. Where the title
  // section is missing or no string, the name from the facts stands in.
  return {
    id,
    product_type: ref?.startsWith('catalog:') ? 'catalog' : 'manual',
    product_ref: ref ?? null,
    category_label: category === 'other' ? '' : (labelOf(categories, category) ?? ''),
    language: facts.language ?? 'fa',
    mode_label: labelOf(modes, facts.mode),
    version: versions.number,
    title: typeof written.product_title === 'string' ? written.product_title : facts.name,
    sections: written,
    section_labels: sectionLabels,
    fact_validation: factsJson(content),
    versions: versions.json(),
    updated_at: updatedAt,
  }
}

/** What other tools, and the chat, get to read. */
export const plainText = ({ versions }: ProductContent): string =>
  sections
    .flatMap(({ key }) => {
      // Goes by the order of the section list, not by that of the stored keys. A section that
      // wasn't written is skipped and leaves no gap in the text.
      const value = versions.content.sections[key]
      return value === undefined ? [] : [textOf(value)]
    })
    .join('\n\n')
