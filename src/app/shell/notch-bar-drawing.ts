import { clamp } from '#core/clamp.ts'
import { barHeight, type NotchNavGeometry } from './notch-geometry.ts'
import type { NotchFrame } from './notch-nav-bar-state.ts'
import { notchedBarPath } from './notched-bar-path.ts'

const shadowReach = 60

/** Draws frames of the notch into the parts of the bar's element. */
export function notchBarDrawing(bar: HTMLElement): (frame: NotchFrame) => void {
  const part = (name: string) => bar.querySelector<HTMLElement>(`[data-part="${name}"]`)!
  const [shadow, body, circle] = [part('shadow'), part('body'), part('circle')]
  const outlines = bar.querySelectorAll('[data-part="outline"]')
  let measured: NotchNavGeometry | undefined

  return ({ geometry, centre, velocity, visibility }) => {
    const outline = notchedBarPath(geometry, centre, visibility)
    const around = `M${-shadowReach} ${-shadowReach}H${geometry.width + shadowReach}V${barHeight + shadowReach}H${-shadowReach}Z`
    body.style.clipPath = `path("${outline}")`
    shadow.style.clipPath = `path(evenodd, "${around}${outline}")`
    for (const path of outlines) path.setAttribute('d', outline)

    const diameter = geometry.circleDiameter
    if (geometry !== measured) circle.style.setProperty('--diameter', `${diameter}px`)
    measured = geometry
    const size = 0.35 + 0.65 * visibility
    const squash = Math.min(Math.abs(velocity) / 5200, 0.12)
    circle.style.opacity = String(clamp(visibility * 1.6, 0, 1))
    circle.style.transform =
      `translate(${centre - diameter / 2}px, ${(1 - visibility) * 18 - 21}px) ` +
      `scale(${size * (1 + squash)}, ${size * (1 - 0.6 * squash)})`
  }
}
