import { clamp } from '#core/clamp.ts'

export const barHeight = 62

/** The measures of the bottom bar and its notch, for its width and number of tabs. */
export interface NotchNavGeometry {
  readonly width: number
  readonly sideInset: number
  readonly notchHalfWidth: number
  readonly notchShoulder: number
  readonly notchDepth: number
  readonly circleDiameter: number
  /** The middle of each tab, from the bar's left edge. */
  readonly itemCentres: readonly number[]
}

export const barSideInset = (itemCount: number) => (itemCount < 5 ? 22 : 18)

export function notchNavGeometry(itemCount: number, isRightToLeft: boolean, width: number): NotchNavGeometry {
  const sideInset = barSideInset(itemCount)
  const itemWidth = (width - 2 * sideInset) / itemCount
  const factor = clamp(itemWidth / 64, 0.82, 1)
  return {
    width,
    sideInset,
    notchHalfWidth: 30 * factor,
    notchShoulder: 13 * factor,
    notchDepth: 35 * factor,
    circleDiameter: 50 * factor,
    itemCentres: Array.from({ length: itemCount }, (_, index) => {
      const fromStart = sideInset + (index + 0.5) * itemWidth
      return isRightToLeft ? width - fromStart : fromStart
    }),
  }
}
