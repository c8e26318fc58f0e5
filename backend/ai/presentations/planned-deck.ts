import type { SlideLines } from './outline.ts'

/** What a deck is made from. */
export interface Source {
  topic: string
  text: string
  /** What else its user has said and chosen, as the form names it. */
  wishes: Record<string, string | null | undefined>
  /** How many slides there may be below the title. */
  most: number
  /** Words of its user's that no slide and no speaker says, once a model has read for them. */
  leftOut?: readonly string[]
}

export interface PlannedSlide extends SlideLines {
  /** What its speaker says; empty where they want none. */
  notes: string
}

export interface PlannedDeck<Slide extends SlideLines = SlideLines> {
  title: string
  subtitle: string
  slides: Slide[]
}
