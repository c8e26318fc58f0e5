import { z } from 'zod'
import { lostFrom, madeUpIn } from '#backend/ai/hub/compared-figures.ts'
import { foundIn, saidIn } from '#backend/ai/hub/found-in.ts'
import { languageName, untranslatedIn } from '#backend/ai/hub/languages.ts'
import { labelOf } from '#backend/ai/hub/options.ts'
import { searchLimits, searchTexts } from '#backend/ai/hub/search-texts.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { sampleOf } from '#backend/ai/model/sample-of.ts'
import { faultsInEach, lessThan, tooLongIn, writeFitting } from '#backend/ai/model/write-fitting.ts'
import type { Edit } from '../brief.ts'
import { languages } from '../options.ts'
import { ruledOut, ruledOutIn } from '../ruled-out.ts'
import { tones } from './product-options.ts'
import { sectionLabels } from './sections.ts'

export type SectionValue = string | string[] | { q: string; a: string }[]
type Sections = Record<string, SectionValue>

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
  /** What nobody can prove, as its user has said it. */
  unproven: readonly string[]
  /** What its user has told and doesn't want there. */
  leftOut?: readonly string[]
}

/** The later of two that differ is right, so the old description comes first. */
const toldOf = (facts: ProductFacts) => ({
  'old description': facts.existing,
  product: facts.name,
  brand: facts.brand,
  'is sold by': facts.business,
  properties: facts.specs,
  'more about it': facts.notes,
  'is for': facts.audience,
  'how to use it': facts.directions,
  'words to be found by': facts.focusKeyword,
  tone: labelOf(tones, facts.tone),
})

const lines = z.array(z.string())
const shapes = {
  product_title: z.string().describe('the product’s name as a shop shows it, with brand and what sets it apart'),
  short_description: z.string().describe('one or two sentences'),
  full_description: z.string().describe('up to four short paragraphs; one sentence where little is known'),
  key_features: lines.describe('the properties, one to a line, «name: value» where they have a name'),
  key_benefits: lines.describe('what follows from the properties and speaks for it'),
  how_to_use: lines.describe('steps; [] if everybody knows how'),
  important_notes: lines.describe('drawbacks that are told, and dangers that everybody should know; mostly []'),
  faq: z
    .array(z.object({ q: z.string(), a: z.string() }))
    .describe(
      'three questions of buyers that the properties answer, fewer where little is known, or as many as the seller wants',
    ),
  ...searchTexts,
  keywords: lines.describe('five to eight, as buyers search for it'),
}

const shapeOf = (wanted: readonly string[]) =>
  z.object(
    Object.fromEntries(wanted.map((section) => [section, shapes[section as keyof typeof shapes]])),
  ) as unknown as z.ZodType<Sections>

const manners: Record<string, string> = {
  simple: '\n- Short, plain sentences, and only what matters.',
  persuasive: '\n- What makes one want it comes first.',
}

const rulesFor = ({ mode = '', language }: ProductFacts) => `- It is in ${languageName(language)}, names and units too.
- Only what the seller tells is said of it: no colour, size, care or price of your own.
- Nothing says what nobody can prove, even if the seller does: that it heals, is good for the sick or is the best.${manners[mode] ?? ''}`

const faultsIn = (sections: Sections, { language }: ProductFacts, given: object): string[] => [
  ...tooLongIn(sections, searchLimits),
  ...faultsInEach(sections, (value) => [
    ...madeUpIn(textOf(value), given, 2),
    ...untranslatedIn(textOf(value), language),
  ]),
]

const filled = (sections: Sections): Sections =>
  Object.fromEntries(Object.entries(sections).filter(([, value]) => value.length > 0))

export const textOf = (value: SectionValue): string =>
  typeof value === 'string'
    ? value
    : value.map((item) => (typeof item === 'string' ? item : `${item.q}\n${item.a}`)).join('\n')

const joined = (values: readonly SectionValue[]) => values.map(textOf).join('\n')

export async function describe(
  model: LanguageModel,
  facts: ProductFacts,
  wanted: readonly string[],
): Promise<WrittenDescription> {
  const given = toldOf(facts)
  const { unproven, left_out, sections } = await writeFitting(
    model,
    {
      instructions: `Write what the page of a shop says about the product.
${rulesFor(facts)}${facts.existing ? '\n- The "old description" is out of date where "properties" differ; all else that it tells stays.' : ''}`,
      given,
      answer: z.object({ ...ruledOut, sections: shapeOf(wanted) }),
      sample: () => ({ unproven: [], left_out: [], sections: sampleSections(facts, wanted) }),
    },
    ({ unproven, left_out, sections }) => [
      ...faultsIn(sections, facts, given),
      ...faultsInEach(sections, (value) => ruledOutIn(textOf(value), saidIn(given, [...unproven, ...left_out]), [])),
    ],
  )
  const ruled = { unproven: saidIn(given, unproven), leftOut: saidIn(given, left_out) }
  return { facts, sections: filled(sections), byHand: [], edits: [], ...ruled }
}

const linesOf = (text = '') => text.split('\n').filter((line) => line.trim())

export function sampleSections(facts: ProductFacts, wanted: readonly string[]): Sections {
  const { name, brand, specs, notes, directions, existing } = facts
  const properties = linesOf(specs)
  const all: Record<keyof typeof shapes, SectionValue> = {
    product_title: [name, brand].filter(Boolean).join(' '),
    short_description: sampleOf(`${name}: ${properties[0] ?? '[…]'}`, 'توضیح'),
    full_description: sampleOf([existing, name, ...properties].filter(Boolean).join('\n'), 'توضیح'),
    key_features: properties,
    key_benefits: linesOf(notes),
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
export type Change =
  'improve' | 'shorten' | { language: string; section?: never } | { section: string; language?: never }

function orderOf(change: Change): string {
  if (change === 'improve') return 'Say it better: clearer, livelier, and first what matters to buyers. No fact goes.'
  if (change === 'shorten') return 'Say it in clearly fewer words.'
  if (change.section) return `Write its "${change.section}" anew, in other words.`
  return `Translate it into ${languageName(change.language)}, as a shop there would write it.`
}

/** What was written by hand stays, unless just that is to be said otherwise. */
export async function changed(
  model: LanguageModel,
  text: WrittenDescription,
  change: Change,
): Promise<WrittenDescription> {
  const { sections, byHand, edits, unproven, leftOut = [] } = text
  const { section, language = text.facts.language } = typeof change === 'object' ? change : {}
  const isTranslated = language !== text.facts.language
  const wanted = section ? [section] : Object.keys(sections).filter((one) => isTranslated || !byHand.includes(one))
  const facts = { ...text.facts, language }
  const given = { 'was written for': toldOf(facts), 'the page': sections, 'corrected by hand': edits }
  const task = {
    instructions: `Change what the page of a shop says about a product. "the page" is right, and what was "corrected by hand" most of all; what it "was written for" may be out of date.
${orderOf(change)}
${rulesFor(facts)}`,
    given,
    answer: shapeOf(wanted),
    sample: () => Object.fromEntries(wanted.map((section) => [section, sampleAnew(sections[section]!)])),
  }
  const present = joined(wanted.map((one) => sections[one]!))
  const faultsOf = (next: Sections) => [
    ...faultsIn(next, facts, given),
    ...(isTranslated ? [] : lostFrom(present, joined(Object.values(next)))),
    ...(change === 'shorten' ? tooLongIn({ page: joined(Object.values(next)) }, { page: lessThan(present) }) : []),
    ...ruledOutIn(joined(Object.values(next)), [...unproven, ...leftOut], edits),
    ...(next.faq && next.faq.length !== sections.faq?.length
      ? [`"faq" has to have ${sections.faq?.length} questions`]
      : []),
  ]
  const next = wanted.length > 0 ? filled(await writeFitting(model, task, faultsOf)) : {}
  return {
    ...text,
    facts,
    sections: { ...sections, ...next },
    byHand: byHand.filter((section) => !wanted.includes(section)),
  }
}

function sampleAnew(value: SectionValue): SectionValue {
  if (typeof value === 'string') return sampleOf(value, 'متن دیگر')
  const note = sampleOf('', 'متن دیگر')
  const isQuestions = value.some((item) => typeof item === 'object')
  return (isQuestions ? [...value, { q: note, a: '[…]' }] : [...value, note]) as SectionValue
}

/** What the user claims of the product, and its page doesn't say. */
export function softenedClaims({ facts, sections, unproven }: WrittenDescription): { section: string; text: string }[] {
  const written = joined(Object.values(sections))
  return unproven
    .filter((claim) => foundIn(written, [claim]).length === 0)
    .map((text) => ({ section: facts.specs.includes(text) ? 'key_features' : 'key_benefits', text }))
}

export const labelOfChange = (change: Change): string => {
  if (change === 'improve') return 'بهتر شد'
  if (change === 'shorten') return 'کوتاه شد'
  return change.section
    ? `${sectionLabels[change.section]}، دوباره`
    : (labelOf(languages, change.language) ?? 'زبان دیگر')
}
