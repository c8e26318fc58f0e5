import { barHeight, type NotchNavGeometry } from './notch-geometry.ts'

const radius = barHeight / 2

const arcTo = (x: number, y: number) => `A${radius} ${radius} 0 0 1 ${x} ${y}`

/** How far around the bar's rounded end a notch flank begins that reaches into it. */
const endAngle = (reach: number) => Math.asin(Math.min(reach / radius, 0.95))

/** The bar's outline as an SVG path: a capsule with a notch of the given visibility (0 to 1) around `centre`. */
export function notchedBarPath(geometry: NotchNavGeometry, centre: number, visibility: number): string {
  const { width, notchShoulder } = geometry
  const start = `M${radius} ${barHeight}`
  const rightEnd = `${arcTo(width - radius, barHeight)}Z`
  if (visibility <= 0.002) return `${start}${arcTo(radius, 0)}L${width - radius} 0${rightEnd}`

  const half = geometry.notchHalfWidth * (0.72 + 0.28 * visibility)
  const depth = geometry.notchDepth * visibility
  const handle = 0.75 * notchShoulder + 0.18 * half
  const left = centre - half - notchShoulder
  const right = centre + half + notchShoulder
  const bottom = `${centre} ${depth}`

  let leftFlank = `${arcTo(radius, 0)}L${left} 0C${left + handle} 0`
  if (left < radius) {
    const angle = endAngle(radius - left)
    const [sin, cos] = [Math.sin(angle), Math.cos(angle)]
    const [x, y] = [radius - radius * sin, radius - radius * cos]
    leftFlank = `${arcTo(x, y)}C${x + handle * cos} ${y - handle * sin}`
  }

  let rightFlank = `${right - handle} 0 ${right} 0L${width - radius} 0`
  if (right > width - radius) {
    const angle = endAngle(right - (width - radius))
    const [sin, cos] = [Math.sin(angle), Math.cos(angle)]
    const [x, y] = [width - radius + radius * sin, radius - radius * cos]
    rightFlank = `${x - handle * cos} ${y - handle * sin} ${x} ${y}`
  }

  return (
    `${start}${leftFlank} ${centre - 0.92 * half} ${depth} ${bottom}` +
    `C${centre + 0.92 * half} ${depth} ${rightFlank}${rightEnd}`
  )
}
