import { drawAfloat, drawIcon } from './icons.ts'

/** Drawn around the middle of its lower edge. */
export interface Subject {
  drawing: string
  width: number
  /** Where it stands: on the ground, in the air, or so near that the picture's edge cuts it off. */
  at: 'ground' | 'air' | 'edge'
}

interface Seat {
  x: number
  /** Where those who sit there end below. */
  y: number
  /** For all of them. */
  width: number
  /** Its own front hides a part of them. */
  isBehind?: boolean
}

const on = (x: number, y: number, width: number): Seat => ({ x, y, width })
const behind = (x: number, y: number, width: number): Seat => ({ x, y, width, isBehind: true })

/** Where others sit on or in an icon of 32 × 32. */
const seats: Record<string, Seat> = {
  horse: behind(20, 17, 12),
  donkey: behind(17, 15, 9),
  camel: behind(23, 13, 9),
  elephant: behind(17, 9, 11),
  cow: behind(18, 11, 10),
  motorcycle: behind(20, 20, 10),
  'motor-scooter': behind(21, 18, 10),
  'racing-car': behind(18, 24, 6),
  speedboat: behind(16, 20, 9),
  bathtub: behind(13, 18, 14),
  basket: behind(16, 14, 20),
  'playground-slide': behind(9, 10, 8),
  sailboat: on(20.5, 23.6, 13),
  automobile: on(13.4, 18, 3.8),
  taxi: on(13.6, 16.4, 3.8),
  'sport-utility-vehicle': on(10.8, 16.4, 3.8),
  'police-car': on(14, 16.4, 3.8),
  'pickup-truck': on(9.6, 15, 3.4),
  'articulated-lorry': on(7, 16, 3),
  'delivery-truck': on(7, 16, 3.4),
  minibus: on(7.6, 14.4, 3.6),
  bus: on(12.2, 15.4, 4.4),
  tractor: on(20.4, 16, 4.6),
  'couch-and-lamp': on(13, 25, 15),
  bed: on(18, 18, 14),
  bench: on(16, 20, 18),
  chair: on(16, 20, 14),
  swing: on(16, 23, 10),
  'deciduous-tree': on(16, 20, 15),
  'evergreen-tree': on(16, 22, 10),
  'palm-tree': on(16, 12, 10),
  brick: on(16, 2.4, 18),
  rock: on(17, 5, 18),
  house: on(16, 6, 10),
  hibiscus: on(16, 17, 13),
  sunflower: on(16, 14, 12),
  rose: on(16, 10, 11),
  tulip: on(16, 10, 11),
  blossom: on(16, 14, 11),
}

/** Nobody sees what those behind it hold. */
export const hidesHands = (icon: string): boolean => seats[icon]?.isBehind === true

/** Others on or in a thing, as one; nothing where it has no room for them. */
export function seated(icon: string, color: string | undefined, others: Subject[]): Subject | undefined {
  const seat = seats[icon]
  if (!seat) return undefined
  const size = 540
  const unit = size / 32
  const row = sideBySide(others, seat.width * unit)
  const place = `<g transform="translate(${(seat.x - 16) * unit} ${(seat.y - 32) * unit})">${row}</g>`
  const holder = drawAfloat(icon, { size, color })
  const tallest = others.some(({ at }) => at === 'edge') ? 1.5 : 1
  const height = (32 - seat.y + seat.width * tallest) * unit
  const scale = Math.min(1, 560 / height)
  const drawing = `<g transform="scale(${scale})">${seat.isBehind ? place + holder : holder + place}</g>`
  return { at: 'ground', width: size * scale, drawing }
}

/** Others before a thing that is high above them. */
export function below(icon: string, color: string | undefined, others: Subject[]): Subject {
  const at = others.some((other) => other.at === 'edge') ? 'edge' : 'ground'
  const y = at === 'edge' ? -110 : 0
  const holder = drawIcon(icon, icon === 'umbrella' ? { size: 560, x: 60, y: -60, color } : { size: 600, y, color })
  return { at, width: 560, drawing: holder + sideBySide(others, 300) }
}

function sideBySide(subjects: Subject[], room: number): string {
  const width = subjects.reduce((sum, subject) => sum + subject.width, 0)
  const scale = Math.min(1, room / width)
  let left = (-width * scale) / 2
  return subjects
    .map(({ drawing, width }) => {
      const x = left + (width * scale) / 2
      left += width * scale
      return `<g transform="translate(${x}) scale(${scale})">${drawing}</g>`
    })
    .join('')
}
