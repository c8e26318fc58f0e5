import type { SlideLines } from './outline.ts'

/** What a deck is made from. */
export interface Source {
  topic: string
  text: string
  /** What else its user has said and chosen, as the form names it. */
  wishes: Record<string, string | null | undefined>
  /** How many slides there may be below the title. */
  most: number
}

export interface PlannedSlide extends SlideLines {
  /** None where its speaker wants none. */
  notes: string | null
}

export interface PlannedDeck {
  title: string
  subtitle: string
  slides: PlannedSlide[]
}
