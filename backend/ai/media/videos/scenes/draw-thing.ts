import { type Being, isAfloat, isBall, isFlying, isTall, sizeOf } from './being.ts'
import { canRest, drawAnimal, hasBodyDrawn, type Rest } from './draw-animals.ts'
import { scaled } from './figures.ts'
import { drawAfloat, drawIcon } from './icons.ts'
import { moving } from './moving.ts'
import type { Subject } from './seated.ts'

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
        drawing: drawAfloat(isYoung && /^(?:duck|chicken|rooster|goose)$/.test(icon) ? 'baby-chick' : icon, {
          size,
          color,
        }),
        width: size,
        height: size,
      }
  const drawing =
    icon in tilts ? `<g transform="translate(0 ${-size / 2}) ${tilts[icon]} translate(0 ${size / 2})">${own}</g>` : own
  const lowered = /glasses/.test(icon) ? size * 0.28 : 0
  const held = inMouth.map((each) =>
    drawIcon(each.icon, { size: size * 0.36, x: -size * 0.32, y: -size * 0.28, color: each.color }),
  )
  const carried = (inMouth.length > 0 ? [] : one.holds)
    .map((each) => drawIcon(each.icon, { size: Math.min(sizeOf(each), size * 0.7), y: size * 0.2, color: each.color }))
    .join('')
  const steam = hot.has(icon) ? steamAbove(size) : ''
  const smoke = one.isSmoking
    ? `<g transform="translate(${-size * 0.17} ${-size * 0.26})">${steamAbove(size * 0.7)}</g>`
    : ''
  const feeling = { singing: 'musical-notes', loving: 'red-heart', talking: 'speech-balloon', angry: 'anger-symbol' }[
    one.mood as string
  ]
  const above = feeling
    ? `<g ${moving('float', 6, 0.5)}>${drawIcon(feeling, { size: Math.max(50, size / 4), x: size / 2, y: -size * 0.8 })}</g>`
    : ''
  const isSwimming = isBeast && one.deeds.includes('swim') && !isAfloat(one)
  const at = isSwimming ? 'water' : placeOf(one)
  return {
    at,
    width,
    height: height * (one.isSmoking ? 1.35 : 1),
    drawing:
      goes === 'fall'
        ? `<g transform="translate(0 -280)"><g ${moving('fall', 280, 0.5)}>${drawing}</g></g>`
        : goes === 'off'
          ? leaping(drawing, height, at === 'water')
          : one.deeds.includes('bend')
            ? `<g transform="rotate(-15)"><g ${moving('swing', 5, 0.9)}>${drawing}</g></g>`
            : isSwimming
              ? `${surface}<g ${moving('float', 6, 0.5)}><g transform="translate(0 ${height * 0.45})">${drawing}</g></g></g>`
              : `${/^(?:fire|candle|lantern)$/.test(icon) ? halo(size) : ''}<g ${motionOf(one, at, isWalking)}>${carried}${lowered ? `<g transform="translate(0 ${lowered})">${drawing}</g>` : drawing}${held.join('')}</g>${steam}${smoke}${above}`,
    shines: shining.has(icon),
    goes: distanceOf(one, isAlone),
  }
}

/** Planes fly where they look, and no donkey stands on its front legs. */
const tilts: Record<string, string> = { airplane: 'rotate(-32) scale(-1 1)', donkey: 'rotate(26)' }

/** The light around a flame. */
const halo = (size: number) =>
  `<circle cy="${-size * 0.6}" r="${size * 0.95}" fill="#ffd98a" opacity=".16"/><circle cy="${-size * 0.65}" r="${size * 0.6}" fill="#ffe9b0" opacity=".22"/>`

function placeOf(one: Being): Subject['at'] {
  if (isAfloat(one)) return 'water'
  if (isTall(one)) return 'behind'
  if (one.isHung || one.deeds.includes('fly')) return 'air'
  const isUp = one.pose === undefined || (one.kind === 'vehicle' && one.pose !== 'standing')
  return isFlying(one) && !perching.has(one.icon) && isUp ? 'air' : 'ground'
}

const surface = '<clipPath id="surface"><path d="M-2000-2000H2000V0H-2000z"/></clipPath><g clip-path="url(#surface)">'

/** Up and down again; out of the water that hides the rest. */
const leaping = (drawing: string, height: number, isInWater: boolean) =>
  isInWater
    ? `${surface}<g ${moving('leap', height, 0.5)}><g transform="translate(0 ${-height * 0.5})">${drawing}</g></g></g><ellipse rx="${height * 0.5}" ry="14" fill="#fff" opacity=".6"/>`
    : `<g transform="translate(0 ${-height * 0.4})"><g ${moving('leap', height * 0.4, 1.2)}>${drawing}</g></g>`

const hot = new Set('hot-beverage pot-of-food steaming-bowl curry-rice cooked-rice samovar teapot kebab'.split(' '))
const shining = new Set(
  'fire fireworks fireplace heater candle oven cloud-with-lightning lantern light-bulb street-lamp'.split(' '),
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
