import { latinDigits } from '#backend/core/digits.ts'
import { newId } from '#backend/core/ids.ts'

export interface CitedText {
  text: string
  /** Numbers of sources. */
  cites: number[]
}

interface Paragraph extends CitedText {
  id: string
  /** How well it is backed, where there is something to say about that. */
  status?: string
}

interface Section {
  id: string
  heading: string
  level: number
  paragraphs: Paragraph[]
}

export interface Content {
  title: string
  subtitle: string
  summary: string
  key_findings: CitedText[]
  sections: Section[]
  faq: (CitedText & { question: string })[]
  fact_check: FactCheck | null
  contradictions: { topic: string; positions: CitedText[]; uncertainty: string }[]
  limitations: string[]
  seo: SeoPackage | null
}

/** What other tools go on with. */
export const plainText = ({ title, subtitle, summary, sections, faq }: Content): string =>
  [
    title,
    subtitle,
    summary,
    ...sections.flatMap(({ heading, paragraphs }) => [heading, ...paragraphs.map(({ text }) => text)]),
    ...faq.flatMap(({ question, text }) => [question, text]),
  ]
    .filter(Boolean)
    .join('\n\n')

interface FactCheck {
  claim: string
  assessment: string
  evidence_for: CitedText[]
  evidence_against: CitedText[]
  uncertainties: string[]
}

interface SeoPackage {
  seo_title: string
  meta_description: string
  suggested_slug: string
  h1: string
  internal_link_suggestions: string[]
}

export interface Source {
  title: string
  author?: string
  publisher?: string
  /** A year, or a date. */
  published?: string
  url?: string
  type: string
  opinion?: boolean
}

export interface Outline {
  title: string
  sections: { id: string; heading: string; level: number; points: string[] }[]
}

const mark = /\s*\[([\d۰-۹]+)\]/g

const numberOf = (digits: string) => Number(latinDigits(digits))

/** Takes the marks such as "[2]" out of a text. */
export const readMarks = (text: string): CitedText => ({
  text: text.replace(mark, '').trim(),
  cites: [...new Set([...text.matchAll(mark)].map(([, digits]) => numberOf(digits!)))],
})

export const paragraph = (text: string, status?: string): Paragraph => ({
  id: newId('par'),
  ...readMarks(text),
  ...(status && { status }),
})

/** Everything in a text that can name sources, with the place where it stands. */
export const citedTexts = (content: Content): [place: string, text: CitedText][] => [
  ...content.key_findings.map((text): [string, CitedText] => ['یافته‌های کلیدی', text]),
  ...content.sections.flatMap(({ heading, paragraphs }) =>
    paragraphs.map((text): [string, CitedText] => [heading, text]),
  ),
  ...content.faq.map((text): [string, CitedText] => ['پرسش‌های متداول', text]),
  ...content.contradictions.flatMap(({ positions }) =>
    positions.map((text): [string, CitedText] => ['اختلاف منابع', text]),
  ),
  ...[content.fact_check].flatMap((check) =>
    check
      ? [...check.evidence_for, ...check.evidence_against].map((text): [string, CitedText] => ['راستی‌آزمایی', text])
      : [],
  ),
]

export function wordCount(content: Content): number {
  const texts = [content.summary, ...content.sections.map(({ heading }) => heading)]
  const all = [...texts, ...citedTexts(content).map(([, { text }]) => text)].join(' ')
  return all.split(/\s+/).filter(Boolean).length
}
