import type { Exposure } from './develop.ts'

/** The hue of OKLCH that all finishes and lamps have. */
const mintHue = 163

export interface Tint {
  /** Of OKLCH. */
  hue: number
  /** 0 to 1: mint is so light that violets and reds as light as it would be pale. */
  darker?: number
}

/** Turns every colour from mint to another hue. What is white stays white, what is dark becomes greyer. */
export function recolour(exposure: Exposure, { hue, darker = 0 }: Tint): void {
  const turn = ((hue - mintHue) * Math.PI) / 180
  const [cos, sin] = [Math.cos(turn), Math.sin(turn)]
  for (let i = 0; i < exposure.length; i += 4) {
    const [red, green, blue] = [exposure[i]!, exposure[i + 1]!, exposure[i + 2]!]
    const l = Math.cbrt(0.4122214708 * red + 0.5363325363 * green + 0.0514459929 * blue)
    const m = Math.cbrt(0.2119034982 * red + 0.6806995451 * green + 0.1073969566 * blue)
    const s = Math.cbrt(0.0883024619 * red + 0.2817188376 * green + 0.6299787005 * blue)
    const lightness = 0.2104542553 * l + 0.793617785 * m - 0.0040720468 * s
    const a = 1.9779984951 * l - 2.428592205 * m + 0.4505937099 * s
    const b = 0.0259040371 * l + 0.7827717662 * m - 0.808675766 * s
    const keep = Math.min(1, 1.5 * lightness)
    const shade = 1 - darker * Math.min(1, Math.hypot(a, b) / 0.16)
    exposure.set(linearFromOklab(lightness * shade, keep * (a * cos - b * sin), keep * (a * sin + b * cos)), i)
  }
}

function linearFromOklab(lightness: number, a: number, b: number): number[] {
  const l = (lightness + 0.3963377774 * a + 0.2158037573 * b) ** 3
  const m = (lightness - 0.1055613458 * a - 0.0638541728 * b) ** 3
  const s = (lightness - 0.0894841775 * a - 1.291485548 * b) ** 3
  return [
    4.0767416621 * l - 3.3077115913 * m + 0.2309699292 * s,
    -1.2684380046 * l + 2.6097574011 * m - 0.3413193965 * s,
    -0.0041960863 * l - 0.7034186147 * m + 1.707614701 * s,
  ].map((value) => Math.max(0, value))
}
