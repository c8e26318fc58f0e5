import { labelOf } from '#backend/ai/hub/options.ts'
import type { Json } from '#backend/core/answers.ts'
import type { SectionValue } from '../text/description.ts'
import type { ProductContent } from './product-contents.ts'
import { categories, modes } from './product-options.ts'
import { sectionLabels, sections } from './sections.ts'

export function productJson({ id, ref, category, versions, updatedAt }: ProductContent): Json {
  const { brief, sections: written, check } = versions.content
  return {
    id,
    product_type: ref?.startsWith('catalog:') ? 'catalog' : 'manual',
    product_ref: ref ?? null,
    category_label: labelOf(categories, category) ?? '',
    language: brief.language,
    mode_label: labelOf(modes, brief.mode),
    version: versions.number,
    title: typeof written.product_title === 'string' ? written.product_title : brief.facts.name,
    sections: written,
    section_labels: sectionLabels,
    fact_validation: check,
    versions: versions.json(),
    updated_at: updatedAt,
  }
}

export const textOf = (value: SectionValue): string =>
  typeof value === 'string'
    ? value
    : value.map((item) => (typeof item === 'string' ? item : `${item.q}\n${item.a}`)).join('\n')

/** What other tools, and the chat, get to read. */
export const plainText = ({ versions }: ProductContent): string =>
  sections
    .flatMap(({ key }) => {
      const value = versions.content.sections[key]
      return value === undefined ? [] : [textOf(value)]
    })
    .join('\n\n')
