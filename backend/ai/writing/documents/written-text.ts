import { newId } from '#backend/core/ids.ts'
import { type Content, type Outline, paragraph, readMarks, type Source } from './content.ts'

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
