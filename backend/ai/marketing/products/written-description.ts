import { z } from 'zod'
import { languageName } from '#backend/ai/hub/languages.ts'
import { labelOf } from '#backend/ai/hub/options.ts'
import { searchLimits, searchTexts } from '#backend/ai/hub/search-texts.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { sampleOf } from '#backend/ai/model/sample-of.ts'
import { tooLongIn, writeFitting } from '#backend/ai/model/write-fitting.ts'
import type { Edit } from '../brief.ts'
import { claimsIn } from '../claims.ts'
import { languages } from '../options.ts'
import { categories, modes, tones } from './product-options.ts'
import { sectionLabels } from './sections.ts'

export type SectionValue = string | string[] | { q: string; a: string }[]
export type Sections = Record<string, SectionValue>

/** What the shop or the user says of a product, and how they want it described. */
export interface ProductFacts {
  name: string
  brand?: string
  /** Who sells it. */
  business?: string
  category?: string
  specs: string
  notes?: string
  audience?: string
  /** How it is used, step by step. */
  directions?: string
  /** What its page says so far. */
  existing?: string
  focusKeyword?: string
  mode?: string
  tone?: string
  language?: string
}

/** What one version of a description holds. */
export interface WrittenDescription {
  facts: ProductFacts
  sections: Sections
  /** Sections that the user has made by hand. */
  byHand: readonly string[]
  edits: readonly Edit[]
}

const toldOf = (facts: ProductFacts) => ({
  product: facts.name,
  brand: facts.brand,
  'is sold by': facts.business,
  category: labelOf(categories, facts.category),
  properties: facts.specs,
  'more about it': facts.notes,
  'is for': facts.audience,
  'how to use it': facts.directions,
  'present description': facts.existing,
  'words to be found by': facts.focusKeyword,
  manner: labelOf(modes, facts.mode),
  tone: labelOf(tones, facts.tone),
  language: languageName(facts.language),
})

const lines = z.array(z.string())
const shapes = {
  product_title: z.string().describe('the product’s name as a shop shows it, with brand and what sets it apart'),
  short_description: z.string().describe('one or two sentences'),
  full_description: z.string().describe('two to four short paragraphs that go into all properties'),
  key_features: lines.describe('the properties, one to a line, «name: value» where they have a name'),
  key_benefits: lines.describe('what speaks for it, as far as it follows from what is said'),
  how_to_use: lines.describe('steps; [] if everybody knows how'),
  important_notes: lines.describe('what one has to know before one buys: drawbacks, conditions, care; [] if nothing'),
  faq: z
    .array(z.object({ q: z.string(), a: z.string() }))
    .describe('three to five questions that buyers ask and that can be answered from what is said'),
  ...searchTexts,
  keywords: lines.describe('five to eight, as buyers search for it'),
}

const shapeOf = (wanted: readonly string[]) =>
  z.object(
    Object.fromEntries(wanted.map((section) => [section, shapes[section as keyof typeof shapes]])),
  ) as unknown as z.ZodType<Sections>

const rules = `- What nobody can prove («بهترین», «تضمینی», «۱۰۰٪ اصل») is softened or left out, even if the seller says it. A drawback is no benefit.
- «ساده و کوتاه» has short, plain sentences and only what matters; «فروشنده» puts first what makes one want it.
- It is in the "language" that is named, names and units too.`

const faultsIn = (sections: Sections) => tooLongIn(sections, searchLimits)

const filled = (sections: Sections): Sections =>
  Object.fromEntries(Object.entries(sections).filter(([, value]) => value.length > 0))

export async function describe(
  model: LanguageModel,
  facts: ProductFacts,
  wanted: readonly string[],
): Promise<WrittenDescription> {
  const task = {
    instructions: `Write what the page of a shop says about the product.
${rules}
- A "present description" gets better: nothing that it tells is lost.`,
    given: toldOf(facts),
    answer: shapeOf(wanted),
    sample: () => sampleSections(facts, wanted),
  }
  return { facts, sections: filled(await writeFitting(model, task, faultsIn)), byHand: [], edits: [] }
}

const linesOf = (text = '') => text.split('\n').filter((line) => line.trim())

export function sampleSections(facts: ProductFacts, wanted: readonly string[]): Sections {
  const { name, brand, specs, notes, directions, existing } = facts
  const isProvable = (line: string) => claimsIn(line).length === 0
  const properties = linesOf(specs).filter(isProvable)
  const all: Record<keyof typeof shapes, SectionValue> = {
    product_title: [name, brand].filter(Boolean).join(' '),
    short_description: sampleOf(`${name}: ${properties[0] ?? '[…]'}`, 'توضیح'),
    full_description: sampleOf([existing, name, ...properties].filter(Boolean).join('\n'), 'توضیح'),
    key_features: properties,
    key_benefits: linesOf(notes).filter(isProvable),
    how_to_use: linesOf(directions),
    important_notes: ['[…]'],
    faq: [{ q: `${name} چه ویژگی‌هایی دارد؟`, a: properties.join('، ') || '[…]' }],
    seo_title: name,
    meta_description: `${name}: ${properties[0] ?? '[…]'}`,
    keywords: [name],
  }
  return Object.fromEntries(wanted.map((section) => [section, all[section as keyof typeof shapes]]))
}

/** What can be done to a description that is there. */
export type Change = 'improve' | 'shorten' | { language: string } | { section: string }

function orderOf(change: Change): string {
  if (change === 'improve') return 'Say it better: clearer, livelier, and first what matters to buyers. No fact goes.'
  if (change === 'shorten') return 'Say it in clearly fewer words.'
  if ('section' in change) return `Write its "${change.section}" anew, in other words.`
  return `Translate it into ${languageName(change.language)}, as a shop there would write it.`
}

/** What was written by hand stays, unless just that is to be said otherwise. */
export async function changed(
  model: LanguageModel,
  text: WrittenDescription,
  change: Change,
): Promise<WrittenDescription> {
  const { sections, byHand, edits } = text
  const isWhole = typeof change === 'object'
  const wanted =
    isWhole && 'section' in change
      ? [change.section]
      : Object.keys(sections).filter((section) => isWhole || !byHand.includes(section))
  const language = isWhole && 'language' in change ? change.language : text.facts.language
  const task = {
    instructions: `Change what the page of a shop says about a product. What stands there now is right, and what was "corrected by hand" most of all; what it "was written for" may be outdated.
${orderOf(change)}
${rules}`,
    given: {
      'the page': sections,
      'corrected by hand': edits,
      'was written for': toldOf({ ...text.facts, language }),
    },
    answer: shapeOf(wanted),
    sample: () => Object.fromEntries(wanted.map((section) => [section, sampleAnew(sections[section]!)])),
  }
  const next = wanted.length > 0 ? filled(await writeFitting(model, task, faultsIn)) : {}
  return {
    facts: { ...text.facts, language },
    sections: { ...sections, ...next },
    byHand: byHand.filter((section) => !wanted.includes(section)),
    edits,
  }
}

function sampleAnew(value: SectionValue): SectionValue {
  if (typeof value === 'string') return sampleOf(value, 'متن دیگر')
  const note = sampleOf('', 'متن دیگر')
  const isQuestions = value.some((item) => typeof item === 'object')
  return (isQuestions ? [...value, { q: note, a: '[…]' }] : [...value, note]) as SectionValue
}

/** What the user claims of the product, and its page doesn't say. */
export function softenedClaims({ facts, sections }: WrittenDescription): { section: string; text: string }[] {
  const written = JSON.stringify(sections)
  const left = (section: string, said = '') =>
    claimsIn(said).flatMap((text) => (written.includes(text) ? [] : { section, text }))
  return [...left('key_features', facts.specs), ...left('key_benefits', facts.notes)]
}

export const labelOfChange = (change: Change): string => {
  if (change === 'improve') return 'بهتر شد'
  if (change === 'shorten') return 'کوتاه شد'
  return 'section' in change
    ? `${sectionLabels[change.section]}، دوباره`
    : (labelOf(languages, change.language) ?? 'زبان دیگر')
}
