/** The widest that a grid of products gets. */
export const productGridWidth = 1280

/** Tiles of about 230 pixels, on phones two narrower ones. */
export const productGridColumns = (width: number): number => Math.min(Math.max(Math.floor((width + 12) / 238), 2), 5)
