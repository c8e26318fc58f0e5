/*
 * Draws SVG fragments whose shape follows from a name: ornaments for cards, petal signs, and coins
 * or stones. Each function starts its own sequence of numbers from the name, so the same name
 * gives the same drawing every time. The fragments are centred on the origin and have no `svg`
 * element, so the caller has to place them in one.
 */
import { chance, range } from './chance.ts'

/** White ornaments for a card of 530 × 336 around the origin. */
export function cardMotif(name: string): string {
  // The order of the `next` calls is part of the picture: one more or one fewer before the end
  // changes the drawings of existing names.
  const next = chance(name)
  // Either -1 or 1, which mirrors or tilts some of the motifs.
  const x = next() < 0.5 ? -1 : 1
  // Functions, so that only the chosen motif is drawn and takes numbers from the sequence.
  const motifs = [
    () =>
      range(6).map(
        (i) => `<circle cx="${x * 215}" cy="-110" r="${60 + i * 52}" fill="#fff" opacity="${0.1 - i * 0.012}"/>`,
      ),
    () =>
      range(5).map((i) => {
        const y = -40 + i * 44
        return `<path d="M-270 ${y}C-130 ${y - 90 * x} 60 ${y + 110 * x} 270 ${y - 20}V170H-270Z" fill="#fff" opacity=".08"/>`
      }),
    () =>
      range(9).map(
        (i) =>
          `<rect x="${-330 + i * 78}" y="-260" width="39" height="520" transform="rotate(${24 * x})" fill="#fff" opacity="${0.03 + i * 0.011}"/>`,
      ),
    () =>
      range(60).map((i) => {
        // Lays 60 dots out in 10 columns and 6 rows: dot 23 is in column 3, row 2, at -83, -29.
        // Its radius is 8.1 if `x` is positive and 13.2 otherwise, as the dots grow towards the
        // opposite side.
        const [column, row] = [i % 10, Math.floor(i / 10)]
        return `<circle cx="${-245 + column * 54}" cy="${-145 + row * 58}" r="${3 + (x > 0 ? column : 9 - column) * 1.7}" fill="#fff" opacity=".14"/>`
      }),
    () =>
      range(7).map(() => {
        const [left, top, size] = [next() * 500 - 250, next() * 320 - 160, 60 + next() * 120]
        return `<path d="M${left} ${top}l${size} ${size * 0.4}l${-size * 0.5} ${size * 0.7}z" fill="#fff" opacity="${0.06 + next() * 0.08}"/>`
      }),
  ]
  return motifs[Math.floor(next() * motifs.length)]!().join('')
}

/** A sign of a few equal petals within a circle of radius 78. */
export function emblem(name: string): string {
  const next = chance(name)
  // From 3 to 7 petals, since `next` stays below 1.
  const count = 3 + Math.floor(next() * 5)
  const petals = [
    `<circle cy="-40" r="${96 / count + 14}"/>`,
    '<path d="M0-78C26-50 26-22 0 0C-26-22-26-50 0-78Z"/>',
    `<rect x="-13" y="-76" width="26" height="62" rx="13"/>`,
    '<path d="M0-76L34-34L0-14Z"/>',
    '<path d="M-30-52A60 60 0 0 1 42-44L20-18A28 28 0 0 0-14-22Z"/>',
  ]
  const petal = petals[Math.floor(next() * petals.length)]!
  // Petals are turned evenly and fade one by one: five stand 72 degrees apart, with opacities from
  // 0.95 down to 0.55.
  return range(count)
    .map(
      (i) =>
        `<g transform="rotate(${(360 / count) * i})" opacity="${(0.95 - (0.5 * i) / count).toFixed(2)}">${petal}</g>`,
    )
    .join('')
}

/** A coin or a cut stone around the origin, 200 high. */
export function treasure(name: string, hue: number): string {
  // The suffix gives the choice between coin and stone a sequence apart from the emblem's, which
  // uses the bare name.
  const next = chance(`${name} treasure`)
  const shade = (light: number) => `hsl(${hue} 90% ${light}%)`
  if (next() < 0.5) {
    // The gradient "petal" isn't defined here: the SVG around the coin has to bring it.
    return `<circle cx="7" cy="9" r="100" fill="${shade(28)}"/><circle r="100" fill="url(#petal)"/><circle r="82" fill="${shade(48)}"/><circle r="82" fill="none" stroke="${shade(32)}" stroke-width="5"/><g transform="scale(.78)" fill="#fff">${emblem(name)}</g><path d="M-78-62A100 100 0 0 1 40-92L18-72A78 78 0 0 0-60-48Z" fill="#fff" opacity=".5"/>`
  }
  const facets: [path: string, light: number][] = [
    ['M-58-86H58L34-34H-34Z', 82],
    ['M-58-86L-104-30L-34-34Z', 66],
    ['M58-86L104-30L34-34Z', 54],
    ['M-104-30L-34-34L0 100Z', 48],
    ['M104-30L34-34L0 100Z', 34],
    ['M-34-34H34L0 100Z', 60],
  ]
  return facets
    .map(
      ([path, light]) =>
        `<path d="${path}" fill="${shade(light)}" stroke="#fff" stroke-opacity=".35" stroke-width="2"/>`,
    )
    .join('')
}
