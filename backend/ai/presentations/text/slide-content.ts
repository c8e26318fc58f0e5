/** A slide as it is kept and sent. It has the parts that its layout shows. */
export interface SlideContent {
  id: string
  layout: string
  title: string
  notes: string
  subtitle?: string
  bullets?: string[]
  columns?: { heading: string; bullets: string[] }[]
  quote?: { text: string; by: string }
  table?: { headers: string[]; rows: string[][] }
  chart?: SlideChart
  steps?: { label: string; text: string }[]
}

export interface SlideChart {
  type: string
  labels: string[]
  series: { name: string; values: (number | null)[] }[]
  unit: string
  caption: string
  source: string
}

/** What somebody should know of a slide before standing in front of people with it. */
export type SlideFlag = 'chart_removed' | 'chart_mixed' | 'unverified_numbers' | 'trimmed'

/** A slide before it has its id and a speaker's notes. */
export interface SlideDraft extends Omit<SlideContent, 'id' | 'notes'> {
  /** What it was made of. */
  passage: string
  flags?: SlideFlag[]
  /** The heading under which the text says it. */
  section?: string
}

export interface DeckDraft {
  /** It is only a frame, or a guess, that its user has to put right. */
  isDraft?: boolean
  title: string
  subtitle: string
  /** Without the title's own. */
  slides: SlideDraft[]
  language: 'fa' | 'en'
}
