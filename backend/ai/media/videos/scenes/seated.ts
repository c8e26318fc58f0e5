import { isAfloat, sizeOf } from './being.ts'
import { type Drawn, scaled } from './figures.ts'
import { drawAfloat, drawIcon } from './icons.ts'
import { moving } from './moving.ts'
import type { Pose } from './postures.ts'

/** Drawn around the middle of its lower edge. */
export interface Subject extends Drawn {
  /** Where it is: taller things stand behind the others. */
  at: 'ground' | 'air' | 'behind' | 'water'
  /** How high above its lower edge it stands on the ground. */
  foot?: number
  /** On a table that is drawn with it. */
  isLaid?: boolean
  /** Others are around it. */
  isCenter?: boolean
  /** Others are under it. */
  isAbove?: boolean
  /** How far it moves while the clip lasts. */
  goes?: number
  /** Also in the dark. */
  shines?: boolean
  /** So much of it hangs before the seat. */
  hanging?: number
}

interface Seat {
  x: number
  /** Where those who sit there end below. */
  y: number
  /** For all of them. */
  width: number
  pose: Pose
  /** Its own front hides a part of them. */
  isBehind?: boolean
  /** So much of their height. */
  depth?: number
}

const on = (x: number, y: number, width: number): Seat => ({ x, y, width, pose: 'sitting' })
/** Behind a window or a rail. */
const inside = (x: number, y: number, width: number): Seat => ({ x, y, width, pose: 'behind' })
const behind = (x: number, y: number, width: number): Seat => ({ x, y, width, pose: 'behind', isBehind: true })

/** Where others sit on or in an icon of 32 × 32. */
const seats: Record<string, Seat> = {
  horse: behind(20, 17, 12),
  donkey: behind(17, 15, 9),
  camel: inside(21, 8, 9),
  elephant: behind(17, 9, 11),
  cow: behind(18, 11, 10),
  motorcycle: behind(20, 20, 17),
  'motor-scooter': behind(21, 18, 12),
  'racing-car': behind(18, 24, 6),
  speedboat: behind(16, 20, 9),
  bathtub: behind(13, 18, 14),
  basket: { ...behind(16, 15, 24), depth: 0.15 },
  cradle: behind(16, 18, 20),
  'bullet-train': inside(22, 17, 7),
  canoe: inside(16, 20, 14),
  tent: inside(15, 30, 26),
  seesaw: on(16, 20, 26),
  'playground-slide': behind(9, 10, 14),
  cage: behind(16, 27, 16),
  skateboard: { ...inside(16, 25, 30), pose: 'standing' },
  sailboat: inside(20.5, 22, 10),
  automobile: inside(13.4, 18.6, 6),
  taxi: inside(13.6, 17.6, 6),
  'sport-utility-vehicle': inside(10.8, 17, 5.4),
  'police-car': inside(14, 17.4, 6),
  'pickup-truck': inside(9.6, 15, 3.4),
  'articulated-lorry': inside(7, 16, 3),
  'delivery-truck': inside(7, 16, 3.4),
  minibus: inside(7.6, 14.4, 3.6),
  bus: inside(12.2, 16, 8),
  tractor: inside(20.4, 16, 4.6),
  'flying-saucer': inside(16, 13, 8),
  'couch-and-lamp': on(13, 22, 19),
  bed: on(18, 19, 14),
  bench: on(16, 19, 24),
  chair: on(16, 19, 13),
  swing: on(16, 23, 8),
  bowl: { ...behind(16, 15, 26), depth: 0.15 },
  wire: on(16, 9, 24),
  table: { ...inside(16, 31, 20), pose: 'floor' },
  'potted-plant': { ...behind(16, 14, 15), depth: 0.2 },
  branch: on(12, 17.6, 24),
  'bare-tree': on(16, 12, 18),
  'deciduous-tree': on(16, 19, 14),
  'evergreen-tree': on(16, 22, 8),
  'palm-tree': on(16, 12, 8),
  brick: on(16, 5, 20),
  sled: on(14, 19, 14),
  'prayer-rug': { ...on(16, 27, 18), pose: 'standing' },
  'fallen-leaf': on(16, 17, 16),
  lotus: on(16, 18, 18),
  stroller: behind(17, 15, 12),
  bottle: inside(16, 26, 8),
  carpet: { ...on(16, 27, 26), pose: 'floor' },
  rock: on(18, 16, 20),
  leaf: on(17, 17, 18),
  mushroom: on(16, 9, 18),
  house: on(16, 6, 8),
  hibiscus: on(16, 17, 13),
  sunflower: on(16, 14, 12),
  rose: on(16, 10, 11),
  tulip: on(16, 10, 11),
  blossom: on(16, 14, 11),
}

function loads(icon: string): Seat | undefined {
  if (/book$/.test(icon)) return on(16, 8.5, 18)
  if (icon === 'headstone') return on(16, 25, 18)
  if (icon === 'stove') return on(16, 12, 18)
  if (icon === 'tray') return on(16, 22, 26)
  if (icon === 'automobile') return on(18, 9, 12)
  if (icon === 'pickup-truck') return { ...behind(22.5, 15, 12), depth: 0.15 }
  if (/bag$|pack|shoe|luggage|bucket|bowl|cart$|amphora|hat$|gift/.test(icon))
    return { ...behind(16, 13, 22), depth: 0.15 }
  return /mosque|school|castle|nest|book|television|fridge|machine|stove|newspaper|barn|drum|tray|barbecue/.test(icon)
    ? on(16, 6, 18)
    : undefined
}

/** Whether others have room on or in it; small things have it where nobody sits. */
export const holds = (icon: string, areSmall: boolean): boolean =>
  icon in seats || (areSmall && loads(icon) !== undefined)

export const seatIn = (icon: string): Seat | undefined => seats[icon]

/** Half of their icons is air. */
const isCar = /taxi|car$|vehicle|truck|lorry|bus$|automobile/

/** Others on or in a thing, as one; nothing where it has no room for them. */
export function seated(icon: string, color: string | undefined, all: Subject[]): Subject | undefined {
  // What isn't made to sit on has room for what is small.
  const isFull = icon === 'automobile' && all.length > 1 && all.every(({ height }) => height > 190)
  const seat = isFull
    ? inside(18.5, 18.2, 19)
    : ((all.every(({ height }) => height < 190) ? loads(icon) : undefined) ?? seats[icon])
  if (!seat) return undefined
  // A cat that sleeps in a basket looks out of it.
  const isCurled =
    icon === 'basket' &&
    all.some(({ height }) => height > 90 && height < 190) &&
    all.length === 1 &&
    all[0]!.width > 150
  const others = !isCurled && /^(?:basket|bowl|pickup-truck|potted-plant)$/.test(icon) ? [piled(all, icon)] : all
  const width = widthOf(others)
  // Whoever lies on a sofa fills it.
  const isLying = icon !== 'tent' && others.length === 1 && others[0]!.width > others[0]!.height * 2
  const room = seat.width * (isLying ? 1.5 : 1)
  const size = icon === 'basket' ? 230 : Math.min(620, Math.max(sizeOf({ icon }), (width * 32) / room))
  const unit = size / 32
  // Nobody's head comes out of a car.
  const high =
    /tree$|tractor/.test(icon) || isCar.test(icon)
      ? (isFull ? 8 : seat.width * (/tree$/.test(icon) ? 0.7 : 0.95)) * unit
      : Number.POSITIVE_INFINITY
  const tall = Math.max(...others.map(({ height, hanging = 0 }) => height - hanging))
  // Birds would be lost in their tree.
  const scale = Math.min(/tree$|house|branch/.test(icon) ? 2 : 1, (room * unit) / width, high / tall)
  // Two would be hidden behind a horse's back, as three on one motorcycle.
  if (/horse|donkey|cow/.test(icon) && others.length > 1) return undefined
  if (seat.isBehind && icon !== 'basket' && scale < 0.5) return undefined
  const row = sideBySide(
    others,
    (one) => (one.hanging ?? one.height * (isCurled ? -0.1 : (seat.depth ?? 0))) * scale,
    scale,
  )
  const place = `<g transform="translate(${(seat.x - 16) * unit} ${(seat.y - 32) * unit})">${row}</g>`
  const empty = { 'potted-plant': 'flower-pot', package: 'open-box', tray: 'empty-tray' }[icon] ?? icon
  const holder = icon === 'swing' ? drawIcon(icon, { size }) : drawAfloat(empty, { size, color })
  return {
    at: isAfloat({ icon, kind: 'vehicle' }) ? 'water' : 'ground',
    foot: isCar.test(icon) ? size * 0.085 : 0,
    width: Math.max(size, width * scale),
    height: Math.max(icon === 'bench' || isCar.test(icon) ? size * 0.62 : size, (32 - seat.y) * unit + tall * scale),
    drawing: icon === 'swing' ? holder + swinging(place, size) : seat.isBehind ? place + holder : holder + place,
  }
}

/** Close together, as fruit in a basket and flowers in a pot. */
function piled(things: Subject[], icon: string): Subject {
  const [first] = things
  const isOneOfMany = things.length === 1 && first!.height < 100 && icon !== 'potted-plant'
  const all = isOneOfMany ? Array<Subject>(5).fill(first!) : things
  const close = all.map((one) => {
    // Cherries would be lost in it.
    const large = one.height < 90 ? { ...one, ...scaled(one, 90 / one.height) } : one
    return all.length > 1 ? { ...large, width: large.width * 0.5 } : large
  })
  const height = Math.max(...close.map((one) => one.height))
  return { ...first!, width: widthOf(close), height, drawing: sideBySide(close, () => 0) }
}

export const swinging = (seat: string, size: number) => {
  const top = size * 0.89
  return `<g transform="translate(0 ${-top})"><g ${moving('swing', 16, 0.45)}><g transform="translate(0 ${top})">${drawIcon('swing-seat', { size })}${seat}</g></g></g>`
}

/** Where fruit hangs, and what a shop has on its sign and in its window. */
const onTree = { size: 52, places: '10,14 16,9 22,14 13,20 20,20 25,18 7,19 16,15' }
const inShop = { size: 105, places: '9,9.6 16,9.6 23,9.6 8,26 14,26' }

export const bears = (icon: string) => /tree$|^convenience-store$/.test(icon)

/** A tree full of its fruit, a shop that shows what it sells. */
export function bearing(icon: string, color: string | undefined, goods: Subject[]): Subject {
  const { size, places } = /tree$/.test(icon) ? onTree : inShop
  const unit = 620 / 32
  const all = places.split(' ').map((place, index) => {
    const [x = 0, y = 0] = place.split(',').map(Number)
    const { drawing, height } = goods[index % goods.length]!
    return `<g transform="translate(${(x - 16) * unit} ${(y - 32) * unit}) scale(${size / height})">${drawing}</g>`
  })
  return {
    at: 'behind',
    foot: 40,
    width: 620,
    height: 620,
    drawing: drawAfloat(icon, { size: 620, color }) + all.join(''),
  }
}

const widthOf = (subjects: Subject[]) => subjects.reduce((sum, { width }) => sum + width, 0)

function sideBySide(subjects: Subject[], lower: (one: Subject) => number, scale = 1, room = 0): string {
  const gap = Math.max(0, room - widthOf(subjects) * scale) / subjects.length
  let left = -(widthOf(subjects) * scale + gap * subjects.length) / 2
  return subjects
    .map((subject) => {
      const x = left + (subject.width * scale + gap) / 2
      left += subject.width * scale + gap
      return `<g transform="translate(${x} ${lower(subject)}) scale(${scale})">${subject.drawing}</g>`
    })
    .join('')
}

/** What people eat or work with, on a table before them; under a quilt in winter («کرسی»). */
export function atTable(people: Subject[], things: Subject[], isQuilted = false): Subject {
  // A picture would hide who sits there.
  const tall = people.length > 0 ? things.filter(({ height }) => height > 200) : []
  const low = things.filter((one) => !tall.includes(one))
  const width = Math.max(360, widthOf(people) + widthOf(tall) + 60, widthOf(low) + widthOf(tall) + 60)
  const high = people.length > 0 ? 165 : 150
  const top = `<path d="M${-width / 2} ${-high}H${width / 2}l24 34H${-width / 2 - 24}z" fill="#b9793f"/><path d="M${-width / 2 - 24} ${34 - high}h${width + 48}v20H${-width / 2 - 24}z" fill="#8a5729"/>`
  const legs = `<path d="M${-width / 2} ${50 - high}h26V0h-26zM${width / 2 - 26} ${50 - high}h26V0h-26z" fill="#7a4d2c"/><path d="M${-width / 2 + 26} ${50 - high}H${width / 2 - 26}V0H${-width / 2 + 26}z" fill="#6b4428"/>`
  const half = width / 2 + 24
  const quilt = `<path d="M${-half} ${10 - high}H${half}L${half + 60} 0H${-half - 60}z" fill="#a3262e"/><path d="M${-half - 18} -95H${half + 18}M${-half - 42} -40H${half + 42}" stroke="#f2c230" stroke-width="10"/><path d="M${40 - half} ${10 - high}H${half - 40}l16 34H${24 - half}z" fill="#f4ead6"/>`
  const drawing = `<g transform="translate(${-widthOf(tall) / 2} ${-high})">${sideBySide(people, () => 0, 1, width - widthOf(tall) - 40)}</g>${isQuilted ? quilt : legs + top}
    <g transform="translate(${-widthOf(tall) / 2} ${22 - high})">${sideBySide(low, () => 0, 1, width - widthOf(tall) - 60)}</g><g transform="translate(${(width - widthOf(tall)) / 2 - 10} ${22 - high})">${sideBySide(tall, () => 0)}</g>`
  return {
    at: 'ground',
    width: width + 48,
    height: high + Math.max(0, ...[...people, ...things].map(({ height }) => height)),
    drawing,
  }
}

/** Alone on a table, as near as one looks at them. */
export function closeUp(things: Subject[], hasTable: boolean): Subject {
  const all = things.map((one) => ({ ...one, ...scaled(one, Math.min(4, (230 / one.height) ** 0.8)) }))
  const width = widthOf(all) + 40 * all.length
  const top = !hasTable
    ? ''
    : '<path d="M-2000-52H2000V900H-2000z" fill="#b9793f"/><path d="M-2000-52H2000v9H-2000z" fill="#d39a5f"/><path d="M-2000 40H2000M-2000 120H2000" stroke="#a56a35" stroke-width="4"/>'
  const shade = sideBySide(
    all.map((one) => ({ ...one, drawing: `<ellipse cy="-4" rx="${one.width * 0.4}" ry="13" opacity=".2"/>` })),
    () => 0,
    1,
    width,
  )
  return {
    at: 'ground',
    isLaid: true,
    width,
    height: Math.max(...all.map(({ height }) => height)) + 40,
    drawing: top + shade + sideBySide(all, () => 0, 1, width),
  }
}

/** Around what is laid out for a meal on the floor. */
export function aroundCloth(people: Subject[], things: Subject[]): Subject {
  const width = Math.max(440, widthOf(people) + 60, widthOf(things) + 120)
  const edge = (inset: number, color: string) =>
    `<path d="M${-width / 2 + inset * 1.6} ${-inset * 0.7}L${-width / 2 + 50 + inset} ${-100 + inset * 0.7}H${width / 2 - 50 - inset}L${width / 2 - inset * 1.6} ${-inset * 0.7}z" fill="${color}"/>`
  const drawing = `<g transform="translate(0 -84)">${sideBySide(people, () => 0, 1, width - 60)}</g>${edge(0, '#a3262e')}${edge(12, '#f2c230')}${edge(18, '#f4ead6')}
    <g transform="translate(0 -34)">${sideBySide(things, () => 0, 1, width - 150)}</g>`
  const tallest = Math.max(0, ...people.map(({ height }) => height + 60), ...things.map(({ height }) => height))
  return { at: 'ground', width, height: 40 + tallest, drawing }
}
