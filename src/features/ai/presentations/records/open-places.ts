import type { Slide } from './slide.ts'

/** What a framework leaves for the user's own words. */
const openPlace = '……'

/** Whether anything is left to fill in. */
export const hasOpenPlaces = (content: unknown): boolean => JSON.stringify(content).includes(openPlace)

/** What an audience sees. */
export const withoutNotes = (slides: readonly Slide[]) => slides.map((slide) => ({ ...slide, notes: '' }))
