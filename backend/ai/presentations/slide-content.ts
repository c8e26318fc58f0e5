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
  table?: SlideTable
  chart?: SlideChart
  steps?: { label: string; text: string }[]
}

export type SlideParts = Omit<SlideContent, 'id' | 'layout' | 'title' | 'notes'>

export interface SlideTable {
  headers: string[]
  rows: string[][]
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
export type SlideFlag = 'chart_removed' | 'chart_mixed' | 'unverified_numbers'
