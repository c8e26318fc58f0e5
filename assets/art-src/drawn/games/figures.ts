/*
 * Draws the single figures of the game scenes as SVG strings. Those placed through the first
 * helper have small coordinates of their own, with the origin at the given point and negative y
 * upwards, and are then moved and scaled as a whole. The tree and the birds work in picture
 * coordinates instead and take their variety from the random source of the scene, so the number
 * and order of their draws affect whatever the scene draws after them.
 */
import { type Chance, range } from '#backend/pictures/chance.ts'
import { glow } from './light.ts'

/**
 * The scale acts on the content before the move, so x and y stay in picture units. The point 0
 * -100 at scale 2, placed at 170 420, lands at 170 220. Stroke widths grow with the scale too.
 */
const at = (x: number, y: number, scale: number, content: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${content}</g>`

/** Each figure stands on the point that it is given, about 100 high at scale 1. */
export function palm(x: number, y: number, scale: number, color: string, lean = 12): string {
  // Turns are degrees, with -90 straight up. Leaves to the left of that are mirrored before
  // turning; otherwise their tips would bend upwards instead of drooping like those on the right.
  const leaves = [-168, -140, -112, -84, -56, -30, -6, 16].map((turn) => {
    // Varies the length without a random draw: -168 gives 46, -140 gives 51 and -112 gives 56.
    const long = 46 + ((turn + 180) % 3) * 5
    return `<path d="M0 0Q${long * 0.5} -16 ${long} 10Q${long * 0.5} -3 0 4Z" transform="rotate(${turn}) scale(1 ${turn < -90 ? -1 : 1})"/>`
  })
  return at(
    x,
    y,
    scale,
    `<path d="M-4 0Q${-2 + lean * 0.2} -60 ${lean} -100L${lean + 3} -100Q${lean * 0.4 + 5} -60 4 0Z" fill="${color}"/><g fill="${color}" transform="translate(${lean + 1} -100)">${leaves.join('')}</g>`,
  )
}

export function castle(x: number, y: number, scale: number, color: string, light: string): string {
  // Left edges are counted from the middle of the castle and heights from its foot. The order
  // matters as well, because the index of a tower decides which of its windows stays dark.
  const towers: [left: number, width: number, height: number][] = [
    [-92, 18, 58],
    [-70, 26, 82],
    [-40, 20, 112],
    [-18, 36, 96],
    [-7, 14, 150],
    [22, 22, 120],
    [46, 26, 78],
    [74, 18, 62],
  ]
  // Walls run 40 below the foot and the shared base 60, so uneven ground painted over them leaves
  // no gap. A roof overhangs by 3 on both sides and rises 1.7 times the width: the tower 14 wide
  // and 150 high ends in a point at 173.8.
  const walls = towers.map(
    ([left, width, height]) =>
      `<path d="M${left} 40V${-height}h${width}V40Z"/><path d="M${left - 3} ${-height}l${width / 2 + 3} ${-width * 1.7}l${width / 2 + 3} ${width * 1.7}Z"/>`,
  )
  // Exactly one of the three rows is dark in each tower: the third in the first tower, the second
  // in the next, then the first. The lowest window ends 51 below the top, which still fits the
  // shortest tower of 58.
  const windows = towers.flatMap(([left, width, height], i) =>
    range(3).map((row) =>
      (i + row) % 3 === 2
        ? ''
        : `<rect x="${left + width / 2 - 1.6}" y="${-height + 10 + row * 17}" width="3.2" height="7" rx="1.6"/>`,
    ),
  )
  return at(
    x,
    y,
    scale,
    `<g fill="${color}"><path d="M-104 0H104V60H-104Z"/>${walls.join('')}</g><g fill="${light}">${windows.join('')}</g>`,
  )
}

/**
 * Five floors, each 19 lower and 4.5 wider to either side than the one above: the first has its
 * top at -94 and a half width of 13, the last -18 and 31. Walls reach 20 down, past the top of the
 * next floor, so no sky shows between them.
 */
export const pagoda = (x: number, y: number, scale: number, color: string, light: string) =>
  at(
    x,
    y,
    scale,
    `<g fill="${color}"><path d="M-1.500-120h3v30h-3Z"/>${range(5)
      .map((i) => {
        const [top, half] = [-94 + i * 19, 13 + i * 4.5]
        return `<path d="M0 ${top - 5}Q${half * 0.7} ${top + 3} ${half + 9} ${top + 4}L${half - 4} ${top + 9}V${top + 20}H${-half + 4}V${top + 9}L${-half - 9} ${top + 4}Q${-half * 0.7} ${top + 3} 0 ${top - 5}Z"/>`
      })
      .join('')}</g><g fill="${light}">${range(5)
      .map((i) => `<rect x="-4" y="${-83 + i * 19}" width="8" height="7"/>`)
      .join('')}</g>`,
  )

export const gate = (x: number, y: number, scale: number, color: string) =>
  at(
    x,
    y,
    scale,
    `<path fill="${color}" d="M-62-100Q0-90 62-100L58-86Q0-78-58-86ZM-48-68H48V-59H-48ZM-5-84H5V-66H-5ZM-42-84H-32L-34 0H-46ZM42-84H32L34 0H46Z"/>`,
  )

/**
 * The tip lies 6 below the given point, so the blade looks stuck in the ground. The turn is around
 * that point: the foot stays in place and a positive angle leans the hilt to the right.
 */
export const sword = (x: number, y: number, scale: number, color: string, edge: string, turn = 0) =>
  at(
    x,
    y,
    scale,
    `<g transform="rotate(${turn})"><path d="M-4-78L-3 0L0 6L3 0L4-78Z" fill="${color}"/><path d="M0-78V6L3 0L4-78Z" fill="${edge}"/><path d="M-19-84Q0-76 19-84L17-77Q0-70-17-77ZM-2.500-106H2.500V-80H-2.500Z" fill="${color}"/><circle cy="-109" r="4.500" fill="${edge}"/></g>`,
  )

/**
 * The bright edge repeats the outer curve of the head and must be changed together with it.
 */
export const axe = (x: number, y: number, scale: number, color: string, edge: string) =>
  at(
    x,
    y,
    scale,
    `<g transform="rotate(14)"><path d="M-3-104H4L5 8H-4Z" fill="${color}"/><path d="M3-98L26-104Q34-112 44-114C62-98 62-62 36-42Q38-60 24-68L4-70Z" fill="${color}"/><path d="M44-114C62-98 62-62 36-42C52-62 54-92 44-114Z" fill="${edge}"/><path d="M-3-94L-18-98L-16-72L-4-76Z" fill="${color}"/></g>`,
  )

/**
 * The given point lies inside the body, not under it: the shape reaches 33 up to the rotor and 14
 * down to the skids before it is tilted.
 */
export const helicopter = (x: number, y: number, scale: number, color: string) =>
  at(
    x,
    y,
    scale,
    `<g transform="rotate(-7)" fill="${color}"><path d="M-34-8Q-28-22-4-22H14L58-16L62-30H67L66-8L18-2Q8 6-14 6Q-36 5-34-8Z"/><path d="M-3-30H3V-20H-3ZM-64-33H64V-30H-64ZM-26 12H18V14H-26ZM-16 5H-13V13H-16ZM8 4H11V13H8Z"/></g>`,
  )

/** A sports car from behind, its lamps lit. */
export const car = (x: number, y: number, scale: number, color: string, lamp: string) =>
  at(
    x,
    y,
    scale,
    `<ellipse cy="1" rx="66" ry="6" opacity=".55"/>
<path d="M-50-8h16V2h-16ZM34-8h16V2H34Z" fill="#060608"/>
<path d="M-60-12C-62-30-56-40-44-42L-30-60Q0-66 30-60L44-42C56-40 62-30 60-12Q0-2-60-12Z" fill="${color}"/>
<path d="M-27-57Q0-62 27-57L36-43Q0-47-36-43Z" fill="#0a0d16"/><path d="M-52-48H52L56-43H-56Z" fill="#0a0d16"/><path d="M-40-14Q0-8 40-14L36-6H-36Z" fill="#0a0d16"/>
${glow(-44, -32, 34, lamp, 0.9)}${glow(44, -32, 34, lamp, 0.9)}<path d="M-56-35H-30V-30H-55ZM56-35H30V-30H55Z" fill="#fff"/><path d="M-56-35H-30V-30H-55ZM56-35H30V-30H55Z" fill="${lamp}" opacity=".6"/>`,
  )

/**
 * Faces right, with the glow of its lamp just beyond the front at 86. The wheels reach 5.5 below
 * the given point.
 */
export const truck = (x: number, y: number, scale: number, color: string, light: string) =>
  at(
    x,
    y,
    scale,
    `<path d="M-92-62H40V-12H-92Z" fill="${color}"/><path d="M-92-62H40V-52H-92Z" fill="${light}" opacity=".5"/><path d="M46-54H70Q78-54 82-36L86-10H46Z" fill="${light}"/><path d="M62-48H70Q75-47 77-34H62Z" fill="#10202c"/><path d="M-92-12H86V-6H-92Z" fill="#0b1117"/>
${[-74, -54, -34, 56, 72].map((wheel) => `<circle cx="${wheel}" cy="-3" r="8.500" fill="#0b1117"/><circle cx="${wheel}" cy="-3" r="3.500" fill="#8a97a3"/>`).join('')}${glow(90, -14, 40, '#ffe9a8', 0.9)}`,
  )

/**
 * The envelope is painted in three passes: the whole in the first colour, a narrower stripe in the
 * second, then a faint black over the right side as shade. The basket hangs to 5 below the given
 * point.
 */
export const balloon = (x: number, y: number, scale: number, [first, second]: [string, string]) =>
  at(
    x,
    y,
    scale,
    `<path d="M0-120C40-120 52-86 46-64C40-44 20-30 12-18H-12C-20-30-40-44-46-64C-52-86-40-120 0-120Z" fill="${first}"/><path d="M0-120C18-120 24-86 21-64C18-44 9-30 6-18H-6C-9-30-18-44-21-64C-24-86-18-120 0-120Z" fill="${second}"/><path d="M0-120C40-120 52-86 46-64C40-44 20-30 12-18H0C34-44 40-96 0-120Z" opacity=".16"/><path d="M-11-17L-8-6M11-17L8-6" stroke="#3a2418" stroke-width="1.200"/><path d="M-9-7H9L7 5H-7Z" fill="#5a3822"/>`,
  )

/** A tree that grows by dividing, with a crown of lights. */
export function tree(next: Chance, x: number, y: number, size: number, color: string, leaf: string): string {
  // Kept apart so that each kind shares one group and colour, and the lights lie over all
  // branches.
  const branches: string[] = []
  const leaves: string[] = []
  const grow = (fromX: number, fromY: number, turn: number, length: number, width: number) => {
    const [toX, toY] = [fromX + Math.cos(turn) * length, fromY + Math.sin(turn) * length]
    branches.push(
      `<path d="M${fromX.toFixed(1)} ${fromY.toFixed(1)}L${toX.toFixed(1)} ${toY.toFixed(1)}" stroke-width="${width.toFixed(1)}"/>`,
    )
    // The twig is already drawn here, so each light sits on the end of one. Lengths start at 0.3
    // of the size and shrink to between 0.66 and 0.8 at each division, which ends the recursion
    // after five to nine of them. Squaring the draw makes small lights far more common than large
    // ones.
    if (length < size * 0.05) {
      leaves.push(
        `<circle cx="${toX.toFixed()}" cy="${toY.toFixed()}" r="${(size * (0.004 + next() ** 2 * 0.022)).toFixed(1)}" opacity="${(0.3 + next() * 0.6).toFixed(2)}"/>`,
      )
      return
    }
    for (const side of [-1, 0.15, 1]) {
      // The middle shoot is dropped in about 45 of 100 cases, and only this side spends a draw on
      // the question. Its factor of 0.15 keeps it nearly straight, while the outer two turn by 18
      // to 37 degrees.
      if (side === 0.15 && next() < 0.45) continue
      grow(toX, toY, turn + side * (0.32 + next() * 0.32), length * (0.66 + next() * 0.14), width * 0.62)
    }
  }
  // Minus a quarter turn points upwards, because y grows downwards.
  grow(x, y, -Math.PI / 2, size * 0.3, size * 0.075)
  return `<g stroke="${color}" stroke-linecap="round">${branches.join('')}</g><g fill="${leaf}">${leaves.join('')}</g>`
}

/**
 * Centred on the given point, unlike the standing figures. Its gradient and clip have fixed ids,
 * so a picture can hold one ball; the shade over it comes from the definitions of the surrounding
 * picture.
 */
export function ball(x: number, y: number, radius: number, kind: 'football' | 'basketball'): string {
  const seams =
    kind === 'football'
      ? `<path d="M0-34L32-10L20 28H-20L-32-10Z"/>${range(5)
          .map(
            (i) =>
              `<g transform="rotate(${i * 72})"><path d="M-22-88Q0-100 22-88L18-72H-18Z"/><path d="M0-34V-72M-18-72L-44-58M18-72L44-58" stroke="#20262e" stroke-width="4"/></g>`,
          )
          .join('')}`
      : `<path d="M-100 0H100M0-100V100M-74-68Q-28 0-74 68M74-68Q28 0 74 68" fill="none" stroke="#2a1208" stroke-width="6"/>`
  const [light, shade] = kind === 'football' ? ['#fff', '#7f8c99'] : ['#ffb066', '#a83c08']
  // Everything is drawn at radius 100 and scaled. The clip trims what passes the rim, such as the
  // basketball seam that ends at -74 -68, about 100.5 from the middle.
  return `<radialGradient id="ball" cx=".36" cy=".28" r=".8"><stop stop-color="${light}"/><stop offset="1" stop-color="${shade}"/></radialGradient>
<g transform="translate(${x} ${y}) scale(${radius / 100}) rotate(-16)"><clipPath id="round"><circle r="100"/></clipPath><circle r="100" fill="url(#ball)"/><g clip-path="url(#round)" fill="#20262e">${seams}</g><circle r="100" fill="url(#ballshade)"/></g>`
}

/**
 * The given point is the upper left corner of the area, 190 by 80, in which the birds start.
 */
export const birds = (next: Chance, count: number, x: number, y: number, color: string) =>
  range(count)
    .map(() => {
      const size = 5 + next() * 9
      // Two arcs go out along the upper side and two come back below. Their steps add up to zero,
      // so the outline closes by itself, and a bird is twice its size across.
      return `<path d="M${x + next() * 190} ${y + next() * 80}q${size * 0.5} ${-size * 0.6} ${size} 0q${size * 0.5} ${-size * 0.6} ${size} 0q${-size * 0.6} ${-size * 0.1} ${-size} ${size * 0.42}q${-size * 0.4} ${-size * 0.5} ${-size} ${-size * 0.42}" fill="${color}"/>`
    })
    .join('')
