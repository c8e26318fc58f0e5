import { canRest, drawAnimal, hasBodyDrawn, type Rest } from './draw-animals.ts'
import { scaled } from './draw-people.ts'
import { drawAfloat, drawIcon } from './icons.ts'
import { moving } from './moving.ts'
import type { Subject } from './seated.ts'
import { isAfloat, isBehind, sizeOf } from './sizes.ts'
import { flying, isAnimal } from './thing-words.ts'
import type { Of } from './vocabulary.ts'

type Thing = Of<'thing'>

interface State {
  rest: Rest
  isGoing: boolean
  isFlying: boolean
  isSwimming: boolean
  isLeaping: boolean
  /** By a robot. */
  held: string
  /** Nobody stands beside whom a car would leave. */
  isAlone: boolean
  isSmoking: boolean
  /** An icon of what an animal feels. */
  feeling: string | undefined
}

/** As it is in life: cars drive, birds fly, tea steams. Nothing for an animal that isn't drawn in such a posture. */
export function drawThing(thing: Thing, state: State): Subject | undefined {
  const { icon, sort, color, isYoung } = thing
  const { rest, isGoing, feeling } = state
  const isBeast = isAnimal(thing)
  const size = sizeOf(icon, sort) * (isYoung ? 0.6 : 1)
  if (isBeast && rest !== 'standing' && !canRest(icon) && (rest === 'sleeping' || size > 200)) return undefined
  const isWalking = isGoing && isBeast
  const isSmoking = state.isSmoking && icon === 'house'
  const { drawing, width, height } = hasBodyDrawn(icon, rest)
    ? scaled(drawAnimal(icon, rest, { color, isWalking }), size / 230)
    : {
        drawing: drawAfloat(isYoung && icon === 'duck' ? 'baby-chick' : icon, { size, color }),
        width: size,
        height: size,
      }
  const steam = hot.has(icon) ? steamAbove(size) : ''
  const smoke = isSmoking
    ? `<g transform="translate(${-size * 0.17} ${-size * 0.26})">${steamAbove(size * 0.7)}</g>`
    : ''
  const above =
    feeling && isBeast
      ? `<g ${moving('float', 6, 0.5)}>${drawIcon(feeling, { size: size / 3, x: size / 2, y: -size * 0.8 })}</g>`
      : ''
  const isSwimming = state.isSwimming && isBeast && !isAfloat(icon)
  const at = placeOf(thing, isSwimming, state.isFlying)
  return {
    at,
    width,
    height: height * (isSmoking ? 1.35 : 1),
    drawing:
      state.isLeaping && isBeast
        ? leaping(drawing, height, at === 'water')
        : isSwimming
          ? `${surface}<g ${moving('float', 6, 0.5)}><g transform="translate(0 ${height * 0.45})">${drawing}</g></g></g>`
          : `<g ${motionOf(thing, at, isWalking)}>${drawing}${icon === 'robot' ? `<g transform="translate(0 ${-size * 0.3})">${state.held}</g>` : ''}</g>${steam}${smoke}${above}`,
    shines: shining.has(icon),
    isApart: icon === 'television' || isVehicle(thing),
    isAbove: thing.holdsOthers === 'under',
    goes: distanceOf(thing, state),
  }
}

function placeOf({ icon, isHanging }: Thing, isSwimming: boolean, isFlying: boolean): Subject['at'] {
  if (isHanging) return 'air'
  if (isSwimming || isAfloat(icon)) return 'water'
  if (isBehind(icon)) return 'behind'
  return icon in flying && (!perching.has(icon) || isFlying) ? 'air' : 'ground'
}

const surface = '<clipPath id="surface"><path d="M-2000-2000H2000V0H-2000z"/></clipPath><g clip-path="url(#surface)">'

/** Up and down again; out of the water that hides the rest. */
const leaping = (drawing: string, height: number, isInWater: boolean) =>
  isInWater
    ? `${surface}<g ${moving('leap', height * 1.1, 0.5)}>${drawing}</g></g><ellipse rx="${height * 0.5}" ry="14" fill="#fff" opacity=".6"/>`
    : `<g transform="translate(0 ${-height * 0.4})"><g ${moving('leap', height * 0.4, 1.2)}>${drawing}</g></g>`

const hot = new Set('hot-beverage pot-of-food steaming-bowl curry-rice cooked-rice samovar teapot kebab'.split(' '))
const shining = new Set(
  'fire fireworks fireplace heater candle oven cloud-with-lightning lantern light-bulb'.split(' '),
)
/** They fly only if somebody says so. */
const perching = new Set(['bird', 'blackbird', 'parrot'])
/** In the air, where they stay. */
const hovering = /rainbow|lightning|fireworks|sun|balloon|kite|cloud/

export const isBall = ({ icon }: { icon: string }) => /ball$|tennis|badminton/.test(icon)

export const isVehicle = ({ icon, sort }: Pick<Thing, 'icon' | 'sort'>) =>
  /^(bullet-train|locomotive|tractor|sailboat|speedboat|passenger-ship|flying-saucer)$/.test(icon) ||
  (sort === 'street' && sizeOf(icon, sort) >= 300 && !isBehind(icon) && !/light|pump/.test(icon))

function distanceOf(thing: Thing, { isGoing, isAlone }: State): number {
  if (isGoing || (isAlone && isVehicle(thing))) return 420
  if (perching.has(thing.icon)) return 0
  if (thing.icon in flying) return hovering.test(thing.icon) ? 0 : 240
  return thing.sort === 'underwater' || thing.sort === 'sea' ? 120 : 0
}

function motionOf(thing: Thing, at: Subject['at'], isWalking: boolean): string {
  const { icon, sort } = thing
  if (thing.isHanging) return ''
  if (isWalking) return moving('hop', 9, 2.4)
  if (/fireworks|lightning/.test(icon)) return moving('rise', 12, 0.6, 0.5)
  if (isBall(thing)) return moving('float', 46, 0.6)
  if (shining.has(icon)) return moving('breathe', icon === 'fire' ? 0.1 : 0.02, 1.7)
  if (icon === 'rainbow') return ''
  if (at === 'air' || sort === 'underwater' || sort === 'space') return moving('float', 14, 0.35)
  if (sort === 'sea') return moving('swing', 2.5, 0.3)
  if (/tree|flower|tulip|rose|hibiscus|blossom|hyacinth|rice|flag/.test(icon)) return moving('swing', 1.6, 0.3)
  return isAnimal(thing) ? moving('breathe', 0.015, 0.5) : ''
}

const steamAbove = (size: number) =>
  [-0.18, 0, 0.18]
    .map((x, index) => {
      const curl = `q${-size * 0.1} ${-size * 0.12} 0 ${-size * 0.22}t0 ${-size * 0.22}`
      return `<g transform="translate(${x * size} ${-size * 0.85})"><g ${moving('rise', size * 0.6, 0.4, index * 0.33)}><path d="M0 0${curl}" fill="none" stroke="#fff" stroke-opacity=".8" stroke-width="${size * 0.06}" stroke-linecap="round"/></g></g>`
    })
    .join('')
