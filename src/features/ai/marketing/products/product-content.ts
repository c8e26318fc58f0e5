/*
 * Reads product descriptions and the results of runs from JSON, and turns their sections into text
 * for copying and sharing. `sections` stays an untyped map because a section may be a text, a list
 * or questions with answers; the readers below check the shape at each access and fall back to
 * something empty. `allSectionsText` builds on `sectionPlainText`, which picks the reader by the
 * section's key.
 */
import {
  type JsonMap,
  readIntField,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { SavedVersion } from '#features/ai/hub/runs/saved-version.ts'
import { readLimits } from '#features/ai/hub/tools/tool-config.ts'
import { type ProductDescriptionConfig, sectionLabel } from './product-description-config.ts'

/** The description of a product, section by section, as the server keeps it. */
export type ProductContent = ReturnType<typeof ProductContent.fromJson>

/**
 * Type and value share one name, and the type is derived from what `fromJson` returns, so a field
 * added there is part of the type at once.
 */
export const ProductContent = {
  fromJson(json: JsonMap) {
    // Stays null when the JSON has no check, which keeps "not checked" apart from a check with
    // empty lists.
    const factValidation = readMapOrNull(json, 'fact_validation')
    return {
      id: readStringField(json, 'id'),
      /** "manual", or "catalog" for the shop's own goods. */
      productType: readStringField(json, 'product_type', 'manual'),
      /** With its kind: "catalog:apple-gift-card". */
      productRef: readStringOrNull(json, 'product_ref'),
      categoryLabel: readStringField(json, 'category_label'),
      language: readStringField(json, 'language', 'fa'),
      modeLabel: readStringField(json, 'mode_label'),
      version: readIntField(json, 'version'),
      title: readStringField(json, 'title'),
      /** A text, a list of texts, or the questions with their answers. */
      sections: readMapField(json, 'sections'),
      sectionLabels: readMapField(json, 'section_labels'),
      factValidation: factValidation && ProductFactValidation.fromJson(factValidation),
      versions: readMapList(json, 'versions').map(SavedVersion.fromJson),
      updatedAt: readStringOrNull(json, 'updated_at'),
    }
  },
}

/** How the text stands against what is known of the product. */
export type ProductFactValidation = ReturnType<typeof ProductFactValidation.fromJson>

const ProductFactValidation = {
  fromJson: (json: JsonMap) => ({
    /** "clean", "repaired" or "removed". */
    status: readStringField(json, 'status', 'clean'),
    counts: readLimits(readMapField(json, 'counts')),
    removed: readMapList(json, 'removed').map(RemovedClaim.fromJson),
    unsupported: readMapList(json, 'unsupported').map(UnsupportedClaim.fromJson),
  }),
}

const RemovedClaim = {
  // Each reason is an object of which only the label is kept.
  fromJson: (json: JsonMap) => ({
    section: readStringField(json, 'section'),
    text: readStringField(json, 'text'),
    reasons: readMapList(json, 'reasons').map((reason) => readStringField(reason, 'label')),
  }),
}

const UnsupportedClaim = {
  fromJson: (json: JsonMap) => ({
    section: readStringField(json, 'section'),
    text: readStringField(json, 'text'),
    /** What stands there now; none where it was taken out. */
    fix: readStringOrNull(json, 'fix'),
  }),
}

/** What a finished run has brought. */
export const ProductRunResult = {
  // The check is read from beside the content, not out of it, so a result can bring either one
  // without the other.
  fromRun({ result }: Pick<AiToolRun, 'result'>) {
    const content = readMapOrNull(result, 'content')
    const factValidation = readMapOrNull(result, 'fact_validation')
    return {
      content: content && ProductContent.fromJson(content),
      factValidation: factValidation && ProductFactValidation.fromJson(factValidation),
    }
  },
}

/**
 * Decides how a section is copied: these keys are read as lists, `faq` has its own form, and any
 * other key is read as a single text.
 */
const listSections = ['key_benefits', 'key_features', 'how_to_use', 'important_notes', 'keywords']

export const isListSection = (section: string): boolean => listSections.includes(section)

/**
 * A list or a missing section gives an empty string, so callers need no check of their own.
 */
export function sectionText({ sections }: ProductContent, section: string): string {
  const value = sections[section]
  return typeof value === 'string' ? value : ''
}

/**
 * Items that are not strings are dropped; a section that is no list gives an empty one.
 */
export function sectionList({ sections }: ProductContent, section: string): string[] {
  const value = sections[section]
  return Array.isArray(value) ? value.filter((item) => typeof item === 'string') : []
}

export const faqItems = ({ sections }: ProductContent) =>
  readMapList(sections, 'faq').map((item) => ({
    question: readStringField(item, 'q'),
    answer: readStringField(item, 'a'),
  }))

/**
 * Blanks alone do not count as text, and a list counts by its length without a look at its items.
 */
export function hasSectionContent({ sections }: ProductContent, section: string): boolean {
  const value = sections[section]
  return typeof value === 'string' ? value.trim() !== '' : Array.isArray(value) && value.length > 0
}

/** As it is copied. */
export function sectionPlainText(content: ProductContent, section: string): string {
  // The question stands directly above its answer, with an empty line between pairs.
  if (section === 'faq') {
    return faqItems(content)
      .map(({ question, answer }) => `${question}\n${answer}`)
      .join('\n\n')
  }
  if (!isListSection(section)) return sectionText(content, section)
  const items = sectionList(content, section)
  if (section === 'keywords') return items.join('، ')
  // Only instructions are numbered, from 1: "Open" and "Charge" become "1. Open" and "2. Charge",
  // while in the other lists each gets a dash.
  return items.map((item, index) => (section === 'how_to_use' ? `${index + 1}. ${item}` : `- ${item}`)).join('\n')
}

/** Everything in the order of the tabs, then what stands in none of them. */
export function allSectionsText(content: ProductContent, config: ProductDescriptionConfig): string {
  // A set keeps the place where a key first came in. Tabs with a and b and sections b and c give
  // a, b, c, so nothing is copied twice.
  const sections = new Set([
    ...config.tabs.flatMap((tab) => tab.sections),
    ...config.sections.map((section) => section.key),
  ])
  // Empty sections go before the labels are added, otherwise a heading would stand there without
  // text. The description's own label wins over the config's.
  return [...sections]
    .filter((section) => hasSectionContent(content, section))
    .map((section) => `${sectionLabel(config, section, content.sectionLabels)}\n${sectionPlainText(content, section)}`)
    .join('\n\n')
}
