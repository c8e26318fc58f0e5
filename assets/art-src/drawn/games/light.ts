/*
 * Builds pieces of SVG markup for skies, haze, beams and particles, each returned as a string to
 * be joined into a larger picture. Gradients, filters and masks are written beside the shapes that
 * use them and tied to them by ids from one shared counter, so pieces can be mixed in one
 * document. Beams and lightning also need a filter with the id soft in that same document.
 */
import { type Chance, range } from '#backend/pictures/chance.ts'

/** The whole picture's width and height. */
export const [WIDTH, HEIGHT] = [800, 600]

const everywhere = `width="${WIDTH}" height="${HEIGHT}"`
let names = 0
/** A name for a gradient or filter that nothing else in any picture has. */
export const newId = () => `n${names++}`

/** Colours from top to bottom, evenly apart. */
export function gradient(id: string, colors: string[], direction = 'x2="0" y2="1"'): string {
  // Dividing by one less than the count puts the first colour at 0 and the last at 1, so four
  // colours land at 0, 0.33, 0.67 and 1. It takes at least two colours, since one alone would
  // divide 0 by 0.
  const stops = colors.map((color, i) => `<stop offset="${i / (colors.length - 1)}" stop-color="${color}"/>`)
  return `<linearGradient id="${id}" ${direction}>${stops.join('')}</linearGradient>`
}

export function sky(...colors: string[]): string {
  const id = newId()
  return `${gradient(id, colors)}<rect ${everywhere} fill="url(#${id})"/>`
}

/** Light that fades away from a point. */
export function glow(x: number, y: number, radius: number, color: string, opacity = 1): string {
  const id = newId()
  return `<radialGradient id="${id}"><stop stop-color="${color}" stop-opacity="${opacity}"/><stop offset=".35" stop-color="${color}" stop-opacity="${opacity * 0.42}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>
<circle cx="${x}" cy="${y}" r="${radius}" fill="url(#${id})"/>`
}

/** A sun or moon with the air around it. */
export const orb = (x: number, y: number, radius: number, color: string, halo = color) =>
  `${glow(x, y, radius * 4.5, halo, 0.6)}${glow(x, y, radius * 1.7, color, 0.9)}<circle cx="${x}" cy="${y}" r="${radius}" fill="${color}"/>`

/** Clouds or fog between two heights; a wide grain gives streaks. */
export function mist(top: number, bottom: number, color: string, opacity = 0.6, grain = '.003 .016'): string {
  const id = newId()
  // The matrix turns the noise's red channel into alpha as 2.6 × red − 0.95, so red below about
  // 0.37 is clear and above 0.75 is solid. The black-white-white-black mask then fades the band
  // over its top and bottom thirds.
  return `<filter id="${id}" x="0" y="0" width="1" height="1" color-interpolation-filters="sRGB"><feTurbulence type="fractalNoise" baseFrequency="${grain}" numOctaves="5" seed="${top + bottom}"/><feColorMatrix values="0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 2.6 0 0 0 -.95"/><feComposite operator="in" in="SourceGraphic"/></filter>
${gradient(`${id}f`, ['#000', '#fff', '#fff', '#000'])}<mask id="${id}m"><rect y="${top}" width="${WIDTH}" height="${bottom - top}" fill="url(#${id}f)"/></mask>
<g mask="url(#${id}m)"><rect y="${top}" width="${WIDTH}" height="${bottom - top}" fill="${color}" opacity="${opacity}" filter="url(#${id})"/></g>`
}

/** Beams that spread from a point. */
export function rays(next: Chance, x: number, y: number, color: string, opacity = 0.2, count = 9): string {
  const id = newId()
  const beams = range(count).map((i) => {
    // A beam strays at most 0.7 of its own slot, so beams keep their order round the circle. With
    // nine, a slot is 40 degrees and the shift stays under 28.
    const angle = ((i + next() * 0.7) / count) * Math.PI * 2
    const width = 0.03 + next() * 0.07
    const end = (turn: number) => `${(x + Math.cos(turn) * 1000).toFixed()} ${(y + Math.sin(turn) * 1000).toFixed()}`
    return `<path d="M${x} ${y}L${end(angle - width)}L${end(angle + width)}Z"/>`
  })
  return `<radialGradient id="${id}" gradientUnits="userSpaceOnUse" cx="${x}" cy="${y}" r="560"><stop stop-color="${color}" stop-opacity="${opacity}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>
<g fill="url(#${id})" filter="url(#soft)">${beams.join('')}</g>`
}

/** Stars, snow, embers or leaves of light, between two heights. */
export function specks(next: Chance, count: number, color: string, [top, bottom] = [0, HEIGHT], size = 2): string {
  // Cubing the random number keeps most dots small: at size 2 a draw of 0.5 gives a radius of 0.9,
  // while the largest come near 3.7.
  const dots = range(count).map(
    () =>
      `<circle cx="${(next() * WIDTH).toFixed()}" cy="${(top + next() * (bottom - top)).toFixed()}" r="${(0.5 + next() ** 3 * size * 1.6).toFixed(1)}" opacity="${(0.25 + next() * 0.75).toFixed(2)}"/>`,
  )
  return `<g fill="${color}">${dots.join('')}</g>`
}

/** Forked lightning from the top of the sky. */
export function lightning(next: Chance, x: number, bottom: number, color: string): string {
  let path = `M${x} -10`
  let [left, y] = [x, -10]
  while (y < bottom) {
    left += (next() - 0.5) * 70
    y += 18 + next() * 34
    path += `L${left.toFixed()} ${y.toFixed()}`
    // The branch is a dead end, so the M moves the pen back to the trunk before the next step.
    if (next() < 0.3)
      path += `l${((next() - 0.5) * 90).toFixed()} ${(30 + next() * 50).toFixed()}M${left.toFixed()} ${y.toFixed()}`
  }
  return `<g fill="none" stroke-linejoin="bevel"><path d="${path}" stroke="${color}" stroke-width="12" opacity=".5" filter="url(#soft)"/><path d="${path}" stroke="#fff" stroke-width="3"/></g>`
}
