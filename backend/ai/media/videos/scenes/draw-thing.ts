import { type Being, isAfloat, isAloft, isBall, isFlying, isTall, sizeOf } from './being.ts'
import { canRest, drawAnimal, hasBodyDrawn, type Rest } from './draw-animals.ts'
import { scaled } from './figures.ts'
import { drawAfloat, drawIcon } from './icons.ts'
import { moving } from './moving.ts'
import { type Subject, swinging } from './seated.ts'

/** As it is in life: cars drive, birds fly, tea steams. Nothing for an animal that isn't drawn in such a posture. */
export function drawThing(one: Being, isAlone = false): Subject | undefined {
  const { icon, color, isYoung, kind, pose, goes } = one
  const isBeast = kind === 'animal'
  const rest: Rest = pose === 'lying' || pose === 'flat' ? 'sleeping' : pose === 'floor' ? 'sitting' : 'standing'
  const size = sizeOf(one)
  if (isBeast && rest !== 'standing' && !canRest(icon) && !isFlying(one) && (rest === 'sleeping' || size > 200))
    return undefined
  const isWalking = isBeast && goes !== undefined && goes !== 'in'
  // Those that carry something have it in their mouth.
  const inMouth = isBeast && canRest(icon) && rest === 'standing' ? one.holds : []
  const {
    drawing: own,
    width,
    height,
  } = inMouth.length > 0 || hasBodyDrawn(icon, rest)
    ? scaled(drawAnimal(icon, rest, { color, isWalking }), size / 230)
    : {
        drawing:
          icon === 'swing'
            ? drawIcon(icon, { size }) + swinging('', size)
            : drawAfloat(isYoung && /^(?:duck|chicken|rooster|goose)$/.test(icon) ? 'baby-chick' : icon, {
                size,
                color,
              }),
        width: size,
        height: size,
      }
  const drawing =
    icon in tilts ? `<g transform="translate(0 ${-size / 2}) ${tilts[icon]} translate(0 ${size / 2})">${own}</g>` : own
  const string =
    icon === 'balloon' && one.holds.length === 0
      ? `<path d="M0-4Q${size / 8} ${size / 3} 0 ${size * 0.7}" fill="none" stroke="#fff" stroke-width="2.5"/>`
      : ''
  const lowered = /glasses/.test(icon) ? size * 0.28 : 0
  const held = inMouth.map((each) =>
    drawIcon(each.icon, { size: size * 0.36, x: -size * 0.32, y: -size * 0.28, color: each.color }),
  )
  const carried = (inMouth.length > 0 ? [] : one.holds)
    .map((each) => drawIcon(each.icon, { size: Math.min(sizeOf(each), size * 0.7), y: size * 0.2, color: each.color }))
    .join('')
  const steam = hot.has(icon) ? steamAbove(size) : ''
  const smoke = one.isSmoking
    ? `<g transform="translate(${kind === 'building' ? -size * 0.17 : 0} ${-size * 0.26})">${steamAbove(size * 0.7)}</g>`
    : ''
  const feeling = { singing: 'musical-notes', loving: 'red-heart', talking: 'speech-balloon', angry: 'anger-symbol' }[
    one.mood as string
  ]
  const above = feeling
    ? `<g ${moving('float', 6, 0.5)}>${drawIcon(feeling, { size: Math.max(50, size / 4), x: size / 2, y: -size * 0.8 })}</g>`
    : ''
  const isWading = one.isInWater && goes === 'along'
  const isSwimming = isBeast && (isWading || one.deeds.includes('swim')) && !isAfloat(one)
  const at = isSwimming || one.isInWater ? 'water' : placeOf(one)
  return {
    at,
    width,
    height: height * (one.isSmoking && kind === 'building' ? 1.35 : 1),
    drawing: one.receives
      ? filled(one, one.receives, drawing, size)
      : isAloft(one) && kind !== 'animal' && goes && (/^(?:up|down|in)$/.test(goes) || /balloon/.test(icon))
        ? `<g ${moving('lift', goes === 'down' ? -230 : 260)}>${drawing}</g>`
        : goes && goes in changes
          ? changes[goes === 'fall' && one.isInWater ? 'plunge' : goes]!(drawing, size)
          : goes === 'off'
            ? leaping(drawing, height, at === 'water')
            : icon === 'rock' && one.isInWater
              ? drawing + spray(size)
              : isSwimming
                ? `${surface}<g ${moving('float', 6, 0.5)}><g transform="translate(0 ${height * (isWading ? 0.2 : 0.45)})">${drawing}</g></g></g>`
                : `${/^(?:fire|candle|lantern)$/.test(icon) ? halo(size) : ''}<g ${motionOf(one, at, isWalking)}>${string}${carried}${lowered ? `<g transform="translate(0 ${lowered})">${drawing}</g>` : drawing}${held.join('')}</g>${steam}${smoke}${above}`,
    foot: isVehicle(one) ? size * 0.085 : width === size ? size * 0.04 : 0,
    shines: shining.has(icon),
    goes: distanceOf(one, isAlone),
  }
}

/** What becomes of it while the clip lasts. */
const changes: Partial<Record<string, (drawing: string, size: number) => string>> = {
  fall: (drawing) => `<g transform="translate(0 -280)"><g ${moving('fall', 280, 0.5)}>${drawing}</g></g>`,
  plunge: (drawing, size) =>
    `${surface}<g transform="translate(0 -300)"><g ${moving('fall', 300 + size, 0.3, 0.2)}>${drawing}</g></g></g><ellipse rx="${size * 0.8}" ry="10" fill="#fff" opacity=".7"/>`,
  turn: (drawing) => `<g ${moving('spin', 1, 0.3)}>${drawing}</g>`,
  bloom: (drawing) => `<g ${moving('grow', 0.3)}>${drawing}</g>`,
  melt: (drawing, size) =>
    `<g ${moving('grow', 0.5)}><ellipse rx="${size * 0.62}" ry="${size * 0.07}" fill="#e8f1f6"/></g><g ${moving('melt', 0.5)}>${drawing}</g>`,
}

const liquids: Record<string, string> = {
  liquid: '#5a3420',
  'hot-beverage': '#7a4424',
  'tea-glass': '#b5481c',
  juice: '#ee8a2e',
  'glass-of-milk': '#fbfaf4',
  'glass-of-water': '#9fd6f0',
  'honey-pot': '#f2a51a',
}

/** Where what runs into it ends, in parts of its height. */
const surfaces: Partial<Record<string, number>> = {
  'hot-beverage': 0.62,
  'tea-glass': 0.74,
  'plain-cake': 0.6,
  'cup-with-straw': 0.6,
}

/** With a stream that runs into it, or one piece that falls after the other. */
function filled(vessel: Being, { icon, color }: Being, drawing: string, size: number): string {
  const liquid = liquids[icon]
  const end = size * (surfaces[vessel.icon] ?? 0.7)
  if (liquid)
    return `${drawing}<path d="M-3-1400H3Q6 ${-size} 4 ${-end}H-4Q-6 ${-size} -3-1400z" fill="${color ?? liquid}"/><ellipse cy="${-end}" rx="${size * 0.13}" ry="${size * 0.03}" fill="${color ?? liquid}"/><g ${moving('float', 1.5, 3)}><path d="M-1-1400V${-end}" stroke="#fff" stroke-opacity=".4" stroke-width="1.5"/></g>`
  const piece = size * (/cube|seed|aril/.test(icon) ? 0.2 : 0.42)
  const pieces = [0, 1, 2, 3, 4].map(
    (i) =>
      `<g transform="translate(${(((i * 7) % 5) - 2) * size * 0.09} ${-size * 2.3})"><g ${moving('fall', size * 1.9, 0.7, i / 5)}>${drawIcon(icon, { size: piece, color })}</g></g>`,
  )
  return pieces.join('') + drawing
}

/** Of waves that break on it. */
const spray = (size: number) =>
  `<g ${moving('float', 14, 0.5)}><ellipse rx="${size * 0.7}" ry="${size * 0.07}" fill="#fff" opacity=".8"/></g>${[-0.5, -0.3, -0.42].map((x, i) => `<g transform="translate(${x * size} ${-size * 0.2})"><g ${moving('burst', 1, 0.5, i / 3)}><g fill="#fff">${Array.from({ length: 11 }, (_, ray) => `<circle cx="${(Math.cos(-0.3 - ray * 0.25) * size * (0.2 + (ray % 3) * 0.12)).toFixed()}" cy="${(Math.sin(-0.3 - ray * 0.25) * size * (0.25 + (ray % 4) * 0.11)).toFixed()}" r="${4 + (ray % 3) * 3}"/>`).join('')}</g></g></g>`).join('')}`

/** No donkey stands on its front legs. */
const tilts: Record<string, string> = { donkey: 'rotate(26)' }

/** The light around a flame. */
const halo = (size: number) =>
  `<circle cy="${-size * 0.6}" r="${size * 0.95}" fill="#ffd98a" opacity=".16"/><circle cy="${-size * 0.65}" r="${size * 0.6}" fill="#ffe9b0" opacity=".22"/>`

function placeOf(one: Being): Subject['at'] {
  if (isAfloat(one)) return 'water'
  if (isTall(one)) return 'behind'
  if (one.isHung || one.deeds.includes('fly') || /balloon|kite/.test(one.icon)) return 'air'
  const isUp = one.pose === undefined || (one.kind === 'vehicle' && one.pose !== 'standing')
  return isFlying(one) && !perching.has(one.icon) && isUp ? 'air' : 'ground'
}

const surface = '<clipPath id="surface"><path d="M-2000-2000H2000V0H-2000z"/></clipPath><g clip-path="url(#surface)">'

/** Up and down again; out of the water that hides the rest. */
const leaping = (drawing: string, height: number, isInWater: boolean) =>
  isInWater
    ? `${surface}<g ${moving('leap', height, 0.5)}><g transform="translate(0 ${-height * 0.5})">${drawing}</g></g></g><ellipse rx="${height * 0.5}" ry="14" fill="#fff" opacity=".6"/>`
    : `<g transform="translate(0 ${-height * 0.4})"><g ${moving('leap', height * 0.4, 1.2)}>${drawing}</g></g>`

const hot = new Set(
  'hot-beverage pot-of-food steaming-bowl bowl-with-spoon curry-rice cooked-rice samovar teapot kebab'.split(' '),
)
const shining = new Set(
  'sky-lantern sparks fire fireworks fireplace heater candle oven cloud-with-lightning lantern light-bulb street-lamp'.split(
    ' ',
  ),
)
/** They fly only if somebody says so. */
const perching = new Set(['bird', 'blackbird', 'parrot'])
/** In the air, where they stay. */
const hovering = /rainbow|lightning|fireworks|sun|balloon|kite|cloud|parachute/

const isVehicle = ({ kind }: Being) => kind === 'vehicle'

function distanceOf(one: Being, isAlone: boolean): number {
  if (one.goes === 'along' || one.goes === 'in' || (isAlone && isVehicle(one) && one.deeds.length === 0)) return 420
  if (one.goes || perching.has(one.icon) || one.deeds.includes('stand')) return 0
  if (isFlying(one)) return hovering.test(one.icon) ? 0 : 240
  return one.kind === 'animal' && isAfloat(one) ? 120 : 0
}

function motionOf(one: Being, at: Subject['at'], isWalking: boolean): string {
  const { icon } = one
  if (isWalking) return moving('hop', 9, 2.4)
  if (/fireworks|lightning/.test(icon)) return moving('rise', 12, 0.6, 0.5)
  if (isBall(one)) return moving('float', 46, 0.6)
  if (shining.has(icon)) return moving('breathe', icon === 'fire' ? 0.1 : 0.02, 1.7)
  if (icon === 'rainbow') return ''
  if (one.isHung) return ''
  if (at === 'air' || icon === 'tropical-fish') return moving('float', 14, 0.35)
  if (at === 'water') return moving('swing', 2.5, 0.3)
  if (one.kind === 'plant' || /flag/.test(icon)) return moving('swing', 1.6, 0.3)
  return one.kind === 'animal' ? moving('breathe', 0.015, 0.5) : ''
}

const steamAbove = (size: number) =>
  [-0.18, 0, 0.18]
    .map((x, index) => {
      const curl = `q${-size * 0.1} ${-size * 0.12} 0 ${-size * 0.22}t0 ${-size * 0.22}`
      return `<g transform="translate(${x * size} ${-size * 0.85})"><g ${moving('rise', size * 0.6, 0.4, index * 0.33)}><path d="M0 0${curl}" fill="none" stroke="#fff" stroke-opacity=".8" stroke-width="${size * 0.06}" stroke-linecap="round"/></g></g>`
    })
    .join('')
