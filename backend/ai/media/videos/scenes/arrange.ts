import { moving } from './moving.ts'
import type { Place } from './place.ts'
import type { Subject } from './seated.ts'

const ground = { y: 622, high: 410 }

interface Surroundings {
  /** Of the clip: width by height. */
  aspect: number
  /** How much larger than in life small things may be. */
  closest: number
  deck: Place['deck']
  water: Place['water']
  /** All around is water. */
  isDeep: boolean
  /** Something that nobody may hide. */
  isCentral: boolean
  /** Whoever walks to the house is on its right: all go to the left. */
  isArriving: boolean
  /** By how many degrees the ground rises to the left. */
  slope: number
  /** As dark as the place is. */
  shaded: (drawing: string) => string
}

/** Side by side in the part of a scene that shows all the time, whatever the camera does. */
export function arranged(
  subjects: Subject[],
  { aspect, closest, deck = ground, water = deck, isDeep, isCentral, isArriving, slope, shaded }: Surroundings,
): string {
  const room = 0.74 * Math.min(1280, 720 * aspect)
  if (isDeep && subjects.length > 0) return scattered(subjects, room, shaded)
  const rowOf = (at: Subject['at']) => subjects.filter((one) => one.at === at)
  const [air, behind, front, afloat] = [rowOf('air'), rowOf('behind'), rowOf('ground'), rowOf('water')]
  const scaleOf = (row: Subject[], high: number) =>
    Math.min(high / Math.max(...row.map(({ height }) => height)), (isCentral ? room / 2 : room) / widthOf(row))
  const isInAir = air.length === subjects.length
  const high = deck.high * (behind.length > 0 ? 0.68 : air.length > 0 ? 0.8 : 1)
  const near = Math.min(behind.length > 0 ? 1.2 : closest, scaleOf(front, high))
  // Whoever stands before a house leaves its door free; whoever is under a tree hides its trunk.
  const isBeside =
    [front, afloat, behind.filter(({ isAbove }) => !isAbove)].filter(({ length }) => length > 0).length > 1
  const aside = isCentral ? room * 0.27 : isBeside ? Math.min(150, room * 0.16) : 0
  // Not out of the picture.
  const shift = (row: Subject[], scale: number) => Math.max(0, Math.min(aside, room * 0.6 - (widthOf(row) * scale) / 2))
  const swimming = Math.min(front.length > 0 ? near : closest, scaleOf(afloat, water.high))
  // A little further back would be in the river.
  const isAtBank = water.y > ground.y - 50 && water.y < ground.y
  const far = scaleOf(behind, deck.high * (isCentral ? 0.7 : 1.08))
  const draw = (row: Subject[], place: Omit<Row, 'room' | 'shaded'>) => drawRow(row, { ...place, room, shaded })
  const side = isArriving ? -1 : 1
  const inWater = draw(afloat, {
    scale: swimming,
    y: water.y,
    middle: 640 + (behind.length > 0 ? -1 : 1) * shift(afloat, swimming),
  })
  return [
    draw(isArriving ? behind.toReversed() : behind, {
      scale: far,
      y: deck.y + (isAtBank ? 38 : deck === ground ? -30 : 0),
      middle: 640 + side * shift(behind, far),
    }),
    isInAir
      ? draw(
          air,
          isCentral
            ? { scale: Math.min(0.7, scaleOf(air, 170)), y: 210, middle: 400 }
            : closest < 1.2
              ? { scale: Math.min(0.8, scaleOf(air, 150)), y: 180, middle: 640 }
              : { scale: Math.min(2.2, scaleOf(air, 300)), y: 400, middle: 640 },
        )
      : draw(air, { scale: Math.min(Math.max(near, 0.9), scaleOf(air, 190)), y: 235, middle: 640 }),
    water.y < deck.y ? inWater : '',
    `<g transform="rotate(${slope} 640 ${deck.y})">${draw(front, { scale: near, y: deck.y, middle: 640 - side * shift(front, near), slope })}</g>`,
    water.y < deck.y ? '' : inWater,
  ].join('')
}

/** Fish, some higher and some lower. */
function scattered(subjects: Subject[], room: number, shaded: Surroundings['shaded']): string {
  const rows = subjects.length > 3 || room < 500 ? 2 : 1
  const columns = Math.ceil(subjects.length / rows)
  const cell = room / columns
  return subjects
    .map(({ drawing, width, height, goes = 0 }, index) => {
      const scale = Math.min((cell * 0.9) / width, (rows > 1 ? 200 : 260) / height)
      const x = 640 - room / 2 + ((index % columns) + 0.5) * cell
      const y = 400 + (rows > 1 ? Math.floor(index / columns) * 210 - 70 : 0) + (index % 2) * 70
      return `<g transform="translate(${x} ${y})"><g ${goes > 0 ? moving('travel', cell * 0.4) : ''}><g transform="scale(${scale})">${shaded(drawing)}</g></g></g>`
    })
    .join('')
}

const widthOf = (row: Subject[]) => row.reduce((sum, { width }) => sum + width, 0)

interface Row {
  scale: number
  y: number
  middle: number
  room: number
  slope?: number
  shaded: (drawing: string) => string
}

function drawRow(row: Subject[], { scale, y, middle, room, slope = 0, shaded }: Row): string {
  const width = widthOf(row) * scale
  let left = middle - width / 2
  return row
    .map(({ drawing, width: own, goes = 0, at, shines, isLaid, foot = 0 }, index) => {
      const x = left + (own * scale) / 2
      left += own * scale
      // As far as it stays in sight.
      const far = Math.round(Math.min(goes * Math.max(1, scale * 0.8), Math.max(room * 0.25, (room - width) * 1.1)))
      const lower = at === 'air' ? (index % 2) * 50 : 0
      const shadow =
        isLaid || at === 'air' || at === 'water'
          ? ''
          : `<ellipse cy="${-2 - foot * scale}" rx="${own * scale * 0.42}" ry="${Math.min(15, own * scale * 0.05)}" fill="#10231f" opacity=".22"/>`
      return `<g transform="translate(${x} ${y + lower})"><g ${goes > 0 ? moving('travel', far) : ''}>${shadow}<g transform="rotate(${-slope}) scale(${scale})">${shines ? drawing : shaded(drawing)}</g></g></g>`
    })
    .join('')
}
