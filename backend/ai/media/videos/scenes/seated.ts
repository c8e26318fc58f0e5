import type { Drawn, Posture } from './draw-people.ts'
import { drawAfloat, drawIcon } from './icons.ts'
import { moving } from './moving.ts'
import { sizeOf } from './sizes.ts'

/** Drawn around the middle of its lower edge. */
export interface Subject extends Drawn {
  /** Where it is: taller things stand behind the others. */
  at: 'ground' | 'air' | 'behind'
  /** On nothing that others sit on. */
  isApart?: boolean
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
  posture: Posture
  /** Its own front hides a part of them. */
  isBehind?: boolean
}

const on = (x: number, y: number, width: number): Seat => ({ x, y, width, posture: 'sitting' })
/** Behind a window or a rail. */
const inside = (x: number, y: number, width: number): Seat => ({ x, y, width, posture: 'behind' })
const behind = (x: number, y: number, width: number): Seat => ({ x, y, width, posture: 'behind', isBehind: true })

/** Where others sit on or in an icon of 32 × 32. */
const seats: Record<string, Seat> = {
  horse: behind(20, 17, 12),
  donkey: behind(17, 15, 9),
  camel: inside(21, 8, 9),
  elephant: behind(17, 9, 11),
  cow: behind(18, 11, 10),
  motorcycle: behind(20, 20, 12),
  'motor-scooter': behind(21, 18, 12),
  'racing-car': behind(18, 24, 6),
  speedboat: behind(16, 20, 9),
  bathtub: behind(13, 18, 14),
  basket: behind(16, 14, 20),
  cradle: behind(16, 18, 20),
  'playground-slide': behind(9, 10, 14),
  cage: behind(16, 27, 16),
  ladder: { ...inside(15, 23, 24), posture: 'standing' },
  skateboard: { ...inside(16, 25, 30), posture: 'standing' },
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
  'deciduous-tree': on(16, 20, 8),
  'evergreen-tree': on(16, 22, 8),
  'palm-tree': on(16, 12, 8),
  brick: on(16, 2.4, 18),
  carpet: { ...on(16, 27, 26), posture: 'on-floor' },
  stairs: on(18, 15, 18),
  rock: on(17, 5, 18),
  house: on(16, 6, 8),
  hibiscus: on(16, 17, 13),
  sunflower: on(16, 14, 12),
  rose: on(16, 10, 11),
  tulip: on(16, 10, 11),
  blossom: on(16, 14, 11),
}

export const postureIn = (icon: string): Posture | undefined => seats[icon]?.posture

/** Nobody sees what those behind it hold. */
export const hidesHands = (icon: string): boolean => seats[icon]?.isBehind === true

/** Others on or in a thing, as one; nothing where it has no room for them. */
export function seated(icon: string, color: string | undefined, others: Subject[]): Subject | undefined {
  const seat = seats[icon]
  if (!seat) return undefined
  if (/tree$/.test(icon) && others.every(({ height, at }) => at === 'ground' && height < 130))
    return bearing(icon, color, others)
  if (icon === 'basket' && others.length === 1 && others[0]!.height < 100)
    return seated(icon, color, Array(4).fill(others[0]))
  const width = widthOf(others)
  // Whoever lies on a sofa fills it.
  const isLying = others.length === 1 && others[0]!.width > others[0]!.height * 2
  const room = seat.width * (isLying ? 1.5 : 1)
  const size = icon === 'basket' ? 230 : Math.min(620, Math.max(sizeOf(icon), (width * 32) / room))
  const unit = size / 32
  const scale = Math.min(1, (room * unit) / width)
  // Three don't ride one motorcycle.
  if (seat.isBehind && icon !== 'basket' && scale < 0.5) return undefined
  const row = sideBySide(others, (one) => (one.hanging ?? 0) * scale, scale)
  const place = `<g transform="translate(${(seat.x - 16) * unit} ${(seat.y - 32) * unit})">${row}</g>`
  const holder = icon === 'swing' ? drawIcon(icon, { size }) : drawAfloat(icon, { size, color })
  const tallest = Math.max(...others.map(({ height, hanging = 0 }) => height - hanging)) * scale
  return {
    at: 'ground',
    width: Math.max(size, width * scale),
    height: Math.max(icon === 'bench' ? size * 0.6 : size, (32 - seat.y) * unit + tallest),
    drawing: icon === 'swing' ? holder + swinging(place, size) : seat.isBehind ? place + holder : holder + place,
  }
}

const swinging = (seat: string, size: number) => {
  const top = size * 0.89
  return `<g transform="translate(0 ${-top})"><g ${moving('swing', 16, 0.45)}><g transform="translate(0 ${top})">${drawIcon('swing-seat', { size })}${seat}</g></g></g>`
}

/** A tree full of its fruit. */
function bearing(icon: string, color: string | undefined, fruit: Subject[]): Subject {
  const places = [
    [10, 14],
    [16, 9],
    [22, 14],
    [13, 20],
    [20, 20],
    [25, 18],
    [7, 19],
    [16, 15],
  ] as const
  const unit = 620 / 32
  const all = places.map(([x, y], index) => {
    const { drawing, height } = fruit[index % fruit.length]!
    return `<g transform="translate(${(x - 16) * unit} ${(y - 32) * unit}) scale(${52 / height})">${drawing}</g>`
  })
  return { at: 'behind', width: 620, height: 620, drawing: drawAfloat(icon, { size: 620, color }) + all.join('') }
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

/** What people eat or work with, on a table before them. */
export function atTable(people: Subject[], things: Subject[]): Subject {
  const width = Math.max(360, widthOf(people) + 60, widthOf(things) + 60)
  const high = people.length > 0 ? 165 : 150
  const top = `<path d="M${-width / 2} ${-high}H${width / 2}l24 34H${-width / 2 - 24}z" fill="#b9793f"/><path d="M${-width / 2 - 24} ${34 - high}h${width + 48}v20H${-width / 2 - 24}z" fill="#8a5729"/>`
  const legs = `<path d="M${-width / 2} ${50 - high}h26V0h-26zM${width / 2 - 26} ${50 - high}h26V0h-26z" fill="#7a4d2c"/><path d="M${-width / 2 + 26} ${50 - high}H${width / 2 - 26}V0H${-width / 2 + 26}z" fill="#6b4428"/>`
  const drawing = `<g transform="translate(0 ${-high})">${sideBySide(people, () => 0, 1, width - 40)}</g>${legs}${top}
    <g transform="translate(0 ${22 - high})">${sideBySide(things, () => 0, 1, width - 60)}</g>`
  return {
    at: 'ground',
    width: width + 48,
    height: high + Math.max(...[...people, ...things].map(({ height }) => height)),
    drawing,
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
