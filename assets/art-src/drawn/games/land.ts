/*
 * Builds the land of a scene as SVG strings: hills, firs, towers, water, roads and heaps of cubes.
 * Hills, towers, water and roads fill down to the foot of the picture, so a scene has to paint
 * from far to near. Shapes with a gradient ask for an id of their own, which lets several stand in
 * one picture. The irregular ones draw from the random source they are given, so an added or moved
 * draw changes what comes later from the same source.
 */
import { type Chance, range } from '#backend/pictures/chance.ts'
import { gradient, HEIGHT, newId, WIDTH } from './light.ts'

/** Fills a shape from its own colour at the top to the colour of the air at its foot. */
function faded(path: string, top: string, foot: string, from: number, to: number): string {
  // The gradient is measured in picture units, not by the box of the shape, so the fade stays
  // between the two given heights although the shape itself reaches the foot of the picture.
  const id = newId()
  return `${gradient(id, [top, foot], `gradientUnits="userSpaceOnUse" x1="0" x2="0" y1="${from}" y2="${to}"`)}<path d="${path}" fill="url(#${id})"/>`
}

interface RidgeOptions {
  base: number
  height: number
  color: string
  air: string
  /** From 0.3, smooth hills, to 0.7, torn rock. */
  roughness?: number
  /** Where its top lies, from 0 to 1 of the width. */
  peak?: number
  snow?: string
}

/** Hills or mountains across the whole width. */
export function ridge(next: Chance, { base, height, color, air, roughness = 0.5, peak, snow }: RidgeOptions): string {
  let heights = peak === undefined ? [next(), next(), next(), next()] : [0.1, 0.1]
  // With a peak the start is a tent instead of random heights, falling to 0 at about 0.48 of the
  // width to either side. For a peak at 0.72 the seventh point, at 0.75, starts at 0.94 and the
  // fifth, at 0.5, at 0.54.
  if (peak !== undefined) heights = range(9).map((i) => Math.max(0, 1 - Math.abs(i / 8 - peak) * 2.1))
  let spread = 0.5
  // Each pass turns n points into 2n - 1, so four become 193 in six passes and nine become 257 in
  // five.
  for (const _ of range(peak === undefined ? 6 : 5)) {
    // Puts between two neighbours their mean, moved up or down by at most half the spread; the
    // last point has no right neighbour and is only kept. With a roughness of 0.5 the moves reach
    // 0.25 in the first pass and 0.125 in the second, so a lower value leaves smoother hills.
    heights = heights.flatMap((value, i) =>
      i === heights.length - 1 ? [value] : [value, (value + heights[i + 1]!) / 2 + (next() - 0.5) * spread],
    )
    spread *= roughness
  }
  // Values can leave the range from 0 to 1, so a top may rise above base - height and a valley may
  // sink below the base.
  const points = heights.map((value, i) => [(i / (heights.length - 1)) * WIDTH, base - value * height] as const)
  const line = points.map(([x, y]) => `L${x.toFixed()} ${y.toFixed(1)}`).join('')
  const mountain = faded(`M0 ${HEIGHT}${line}V${HEIGHT}Z`, color, air, base - height, base + 60)
  if (!snow) return mountain
  const foot = points.map(([x, y], i) => {
    // Snow lies only above 0.4 of the height and hangs down 22 to 94 hundredths of the way to that
    // line, so it never crosses it. With a base of 390 and a height of 250 the line is at 290, and
    // a top at 190 carries 22 to 94 of snow.
    const depth = Math.max(0, base - height * 0.4 - y) * (0.52 + 0.3 * Math.sin(i * 0.41) + 0.12 * next())
    return `L${x.toFixed()} ${(y + depth).toFixed(1)}`
  })
  // The lower edge is reversed to lead back to the start. Where there is no snow both edges
  // coincide and enclose nothing.
  return `${mountain}<path d="M0 ${base}${line}${foot.reverse().join('')}Z" fill="${snow}" opacity=".85"/>`
}

/** Firs that stand on a height, from small and far to large and near. */
export function firs(next: Chance, base: number, size: number, color: string, [from, to] = [-20, WIDTH + 20]): string {
  let path = ''
  // The step is drawn anew for each tree: at a size of 90 it lies between 14 and 41, so crowns
  // often overlap.
  for (let x = from; x < to; x += size * (0.16 + next() * 0.3)) {
    const h = size * (0.55 + next() * 0.6)
    const foot = base + next() * size * 0.12
    path += `M${x.toFixed()} ${(foot - h).toFixed()}`
    // Down the right side in four tiers, each going out to its full width and then back to half of
    // it. A tree 100 high is 8.5, 14, 19.5 and 25 wide to that side.
    for (const tier of [1, 2, 3, 4]) {
      const [w, y] = [h * 0.055 * tier + h * 0.03, foot - h + (h * tier) / 4]
      path += `L${(x + w).toFixed()} ${y.toFixed()}L${(x + w * 0.5).toFixed()} ${(y - h * 0.03).toFixed()}`
    }
    // The outline runs to a point 30 below the foot, where ground painted later can cover it.
    path += `L${x.toFixed()} ${(foot + 30).toFixed()}`
    // The left side climbs back up, so both the tiers and the two points within each come in
    // reverse order.
    for (const tier of [4, 3, 2, 1]) {
      const [w, y] = [h * 0.055 * tier + h * 0.03, foot - h + (h * tier) / 4]
      path += `L${(x - w * 0.5).toFixed()} ${(y - h * 0.03).toFixed()}L${(x - w).toFixed()} ${y.toFixed()}`
    }
    path += 'Z'
  }
  return `<path d="${path}" fill="${color}"/>`
}

interface CityOptions {
  base: number
  height: number
  color: string
  air: string
  /** Colours of lit windows. */
  windows?: string[]
  /**
   * Middle breadth of a tower: real ones are 0.6 to 1.4 times as wide, so 54 gives about 32 to 76.
   */
  width?: number
  /** Degrees that each tower may lean. */
  lean?: number
}

/** Towers across the whole width, taller in the middle. */
export function city(
  next: Chance,
  { base, height, color, air, windows = [], width = 54, lean = 0 }: CityOptions,
): string {
  const parts: string[] = []
  const id = newId()
  // The header has no step, because each tower moves x on by its own width and a gap of up to 8.
  for (let x = -10; x < WIDTH; ) {
    const w = width * (0.6 + next() * 0.8)
    // The cosine is 1 in the middle and close to 0 at the borders, where towers keep about 72
    // hundredths of their height.
    const h = height * (0.35 + next() * 0.65) * (0.7 + 0.3 * Math.cos(((x - WIDTH / 2) / WIDTH) * 3))
    const top = base - h
    // One draw decides the top: a mast below 0.25, a set-back storey above 0.6, and a flat roof
    // between.
    const crown = next()
    const mast = crown < 0.25 ? `M${x + w / 2 - 1.5} ${top}v${-h * 0.22}h3v${h * 0.22}` : ''
    const steps = crown > 0.6 ? `M${x + w * 0.2} ${top + 1}v${-h * 0.08}h${w * 0.6}v${h * 0.08}` : ''
    const lit = windows.length
      ? range(Math.floor((h / 11) * (w / 11))).flatMap((i) => {
          // A tower narrower than 11 would otherwise have no columns, and the remainder and
          // division below would fail.
          const columns = Math.max(1, Math.floor(w / 11))
          if (next() > 0.3) return []
          const [wx, wy] = [x + 5 + (i % columns) * 11, top + 8 + Math.floor(i / columns) * 11]
          return `<rect x="${wx.toFixed()}" y="${wy.toFixed()}" width="5" height="6" fill="${windows[Math.floor(next() * windows.length)]}" opacity="${(0.35 + next() * 0.65).toFixed(2)}"/>`
        })
      : []
    // The lean turns around the lower left corner at the base. Its draw is spent even when the
    // lean is 0, so changing the lean leaves the rest of the city as it was.
    parts.push(
      `<g transform="rotate(${((next() - 0.5) * 2 * lean).toFixed(1)} ${x.toFixed()} ${base})"><path d="M${x.toFixed()} ${top.toFixed()}h${w.toFixed()}V${HEIGHT}h${-w.toFixed()}Z${mast}${steps}" fill="url(#${id})"/>${lit.join('')}</g>`,
    )
    x += w + next() * 8
  }
  // All towers share one gradient in picture units, so a low tower begins in a hazier tone than a
  // high one.
  return `${gradient(id, [color, air], `gradientUnits="userSpaceOnUse" x1="0" x2="0" y1="${base - height}" y2="${base + 40}"`)}${parts.join('')}`
}

/** Still water from a height down, with the light of a sun on it. */
export function water(next: Chance, top: number, colors: [string, string], light: string, sunAt = 400): string {
  const id = newId()
  const glints = range(70).map(() => {
    // The power draws glints towards the far edge. Nearer ones spread and grow: 100 below the top
    // they lie within 101 of the sun to either side, are up to 78 wide and 2.6 high.
    const y = top + 4 + next() ** 1.4 * (HEIGHT - top)
    const reach = 26 + (y - top) * 0.75
    const w = 8 + next() * (20 + (y - top) * 0.5)
    return `<rect x="${(sunAt + (next() - 0.5) * reach * 2 - w / 2).toFixed()}" y="${y.toFixed()}" width="${w.toFixed()}" height="${(1.2 + (y - top) / 70).toFixed(1)}" rx="2" opacity="${(0.2 + next() * 0.6).toFixed(2)}"/>`
  })
  return `${gradient(id, colors)}<rect y="${top}" width="${WIDTH}" height="${HEIGHT - top}" fill="url(#${id})"/><g fill="${light}">${glints.join('')}</g>`
}

/** A road to the horizon. */
export function road(horizon: number, at: number, color: string, line: string, width = 620): string {
  const [left, right] = [at - width / 2, at + width / 2]
  // The power of 2.2 gives the perspective: the first dash covers under 0.2 hundredths of the way
  // to the viewer, the last runs from 77 to 88 hundredths.
  const dashes = range(9).map((i) => {
    const [from, to] = [(i / 9) ** 2.2, ((i + 0.5) / 9) ** 2.2].map((part) => horizon + part * (HEIGHT - horizon)) as [
      number,
      number,
    ]
    // Half the width of a dash, from 0 at the horizon to 9 at the foot.
    const half = (y: number) => ((y - horizon) / (HEIGHT - horizon)) * 9
    return `M${at - half(from)} ${from}H${at + half(from)}L${at + half(to)} ${to}H${at - half(to)}Z`
  })
  return `<path d="M${at - 5} ${horizon}H${at + 5}L${right} ${HEIGHT}H${left}Z" fill="${color}"/><path d="${dashes.join('')}" fill="${line}"/><path d="M${at - 5} ${horizon}L${left + 24} ${HEIGHT}M${at + 5} ${horizon}L${right - 24} ${HEIGHT}" stroke="${line}" stroke-width="4" opacity=".7"/>`
}

/** Heaps of cubes seen from a corner, as heights in columns and rows. */
export function cubes(next: Chance, kinds: [top: string, side: string][], size = 34): string {
  const blocks: string[] = []
  // Rows go from back to front, and each must be painted after the one behind it, since cubes hide
  // one another only by order.
  for (let row = 0; row < 16; row += 1) {
    for (let column = -12; column < 13; column += 1) {
      // Odd rows move by half a column, so that the diamond tops interlock.
      const x = 400 + column * size * 1.74 + (row % 2 ? size * 0.87 : 0)
      // The waves and the draw together give levels from 0 to 4, and each level lifts a cube by
      // 0.62 of its size: 21 at a size of 34.
      const level = Math.round(
        1.6 + Math.sin(column * 0.7 + row * 0.35) * 1.3 + Math.cos(row * 0.8) * 0.8 + next() * 0.5,
      )
      const y = 400 + row * size * 0.5 - level * size * 0.62
      // The power favours the kinds at the head of the list: of two, the first is taken about
      // three times in four. The list must not be empty.
      const [top, side] = kinds[Math.floor(next() ** 2.4 * kinds.length)]!
      const [w, h] = [size * 0.87, size * 0.5]
      // Sides hang four sizes down. The greatest step to the next row, four levels and half a
      // size, is 2.98 sizes, so no hole shows behind a lower neighbour. The black over the right
      // side makes it the shaded one.
      blocks.push(
        `<path d="M${x} ${y - h}l${w} ${h}l${-w} ${h}l${-w} ${-h}Z" fill="${top}"/><path d="M${x - w} ${y}l${w} ${h}v${size * 4}l${-w} ${-h}Z" fill="${side}"/><path d="M${x + w} ${y}l${-w} ${h}v${size * 4}l${w} ${-h}Z" fill="${side}"/><path d="M${x + w} ${y}l${-w} ${h}v${size * 4}l${w} ${-h}Z" fill="#000" opacity=".28"/>`,
      )
    }
  }
  return blocks.join('')
}
