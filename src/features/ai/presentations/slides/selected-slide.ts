import { clamp } from '#core/clamp.ts'
import type { Slide } from '../records/slide.ts'

/** A slide that moves stays selected; once it is gone, the one in its place is. */
export interface SelectedSlide {
  readonly id?: string
  readonly index: number
}

export const firstSlide: SelectedSlide = { index: 0 }

export function findSelected(slides: readonly Slide[], { id, index }: SelectedSlide): SelectedSlide {
  const place = slides.findIndex((slide) => slide.id === id)
  const found = place >= 0 ? place : clamp(index, 0, Math.max(slides.length - 1, 0))
  return { id: slides[found]?.id, index: found }
}
