/** A colour as the server writes it: 0xAARRGGBB. */
export type Color = number

const bytes = (color: Color) => [color >>> 24, (color >>> 16) & 255, (color >>> 8) & 255, color & 255] as const

const fromBytes = (alpha: number, red: number, green: number, blue: number): Color =>
  ((alpha << 24) | (red << 16) | (green << 8) | blue) >>> 0

export function cssColor(color: Color): string {
  const rgba = ((color << 8) | (color >>> 24)) >>> 0
  return `#${rgba.toString(16).padStart(8, '0')}`
}

export function withAlphaOf(color: Color, other: Color): Color {
  return ((color & 0xffffff) | (other & 0xff000000)) >>> 0
}

export function mixColors(from: Color, to: Color, share: number): Color {
  const target = bytes(to)
  const mixed = bytes(from).map((value, index) => Math.round(value + (target[index]! - value) * share))
  return fromBytes(mixed[0]!, mixed[1]!, mixed[2]!, mixed[3]!)
}

/** Relative luminance, 0 for black to 1 for white. */
export function luminance(color: Color): number {
  const [, ...channels] = bytes(color)
  const [red, green, blue] = channels.map((value) => {
    const c = value / 255
    return c <= 0.03928 ? c / 12.92 : ((c + 0.055) / 1.055) ** 2.4
  })
  return 0.2126 * red! + 0.7152 * green! + 0.0722 * blue!
}

/** "RRGGBB" or "AARRGGBB", with or without "#". */
export function parseAppearanceColor(text: string): Color | undefined {
  const digits = text.trim().replace('#', '')
  if (!/^(?:[\da-f]{6}|[\da-f]{8})$/i.test(digits)) return undefined
  return Number.parseInt(digits.padStart(8, 'f'), 16)
}
