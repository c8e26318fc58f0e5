import { clamp } from '#core/clamp.ts'

/** The widest that a grid of products gets. */
export const productGridWidth = 1280

/** Tiles of about 230 pixels, on phones two narrower ones. */
export const productGridColumns = (width: number): number => clamp(Math.floor((width + 12) / 238), 2, 5)
