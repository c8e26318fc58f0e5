import { clamp } from '#core/clamp.ts'

/** Tiles of about 230 pixels, on phones two narrower ones. */
export const productGridLayout = {
  columns: (width: number): number => clamp(Math.floor((width + 12) / 238), 2, 5),
  maxWidth: 1280,
}
