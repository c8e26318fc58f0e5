export type TileLayout = 'home' | 'store'

const gap = 12
const inset = 12
const inlineStart = 16

/** A height that grows with the text, up to the largest text that phones offer. */
const withText = (pixels: number, text: number) =>
  `calc(${pixels}px + clamp(${text}px, ${text / 16}rem, ${text * 1.6}px))`

/** How the tiles of services stand in a width; 0 columns leave their number to the width. */
export function tileGridLayout(layout: TileLayout, width: number, columns: number) {
  const count = Math.round(columns) || (width >= 600 ? 3 : 2)
  const tile = (width - (count - 1) * gap) / count
  const wide = layout === 'home' && tile >= 230
  const artSize = wide ? 68 : layout === 'home' ? 60 : 92
  const textWidth = tile - inlineStart - inset - (wide ? 8 + artSize : 0)
  return { count, wide, artSize, textWidth, rowHeight: wide ? withText(52, 36) : withText(artSize + 28, 44) }
}
