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

export const withMarks = ({ text, cites }: CitedText): string => text + cites.map((number) => ` [${number}]`).join('')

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

/** A whole text as its author writes it: citations are marks such as "[2]". */
export interface WrittenText {
  title: string
  subtitle: string
  summary: string
  findings?: string[]
  sections: {
    heading: string
    level?: 3
    /** What the outline says of it. */
    points?: string[]
    /** With a status where a paragraph isn't simply backed. */
    paragraphs: (string | [text: string, status: string])[]
  }[]
  faq?: [question: string, answer: string][]
  factCheck?: { claim: string; assessment: string; pro: string[]; contra: string[]; uncertainties: string[] }
  contradictions?: { topic: string; positions: string[]; uncertainty: string }[]
  limitations?: string[]
  seo?: Content['seo']
  sources: Source[]
}

export function contentOf(text: WrittenText): Content {
  const { title, subtitle, summary, findings = [], faq = [], factCheck, contradictions = [], limitations = [] } = text
  return {
    title,
    subtitle,
    summary,
    key_findings: findings.map(readMarks),
    sections: text.sections.map(({ heading, level = 2, paragraphs }) => ({
      id: newId('sec'),
      heading,
      level,
      paragraphs: paragraphs.map((part) => (typeof part === 'string' ? paragraph(part) : paragraph(...part))),
    })),
    faq: faq.map(([question, answer]) => ({ question, ...readMarks(answer) })),
    fact_check: factCheck
      ? {
          claim: factCheck.claim,
          assessment: factCheck.assessment,
          evidence_for: factCheck.pro.map(readMarks),
          evidence_against: factCheck.contra.map(readMarks),
          uncertainties: factCheck.uncertainties,
        }
      : null,
    contradictions: contradictions.map(({ positions, ...rest }) => ({ ...rest, positions: positions.map(readMarks) })),
    limitations,
    seo: text.seo ?? null,
  }
}

interface Planned {
  title: string
  sections: readonly { heading: string; level?: number; points?: string[] }[]
}

export const outlineOf = ({ title, sections }: Planned): Outline => ({
  title,
  sections: sections.map(({ heading, level = 2, points = [] }) => ({ id: newId('sec'), heading, level, points })),
})
