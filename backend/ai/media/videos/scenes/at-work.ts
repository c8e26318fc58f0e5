import type { Being } from './being.ts'
import type { DeedName } from './deeds.ts'
import { type Drawn, type Figure, type Held, heightOf } from './figures.ts'
import { drawIcon } from './icons.ts'
import type { Who } from './postures.ts'
import type { Subject } from './seated.ts'

/** What is done with the hands, or with a tool, on something that stands beside them. */
const handsOn = new Set<DeedName>(
  'pet paint wash build weave cook grill camp dishes hammer saw chop weld repair pot'.split(' ') as DeedName[],
)

/** Where it is held and what of it touches, on 32 × 32, and how far it is turned to get there. */
const tools: Record<string, [gripX: number, gripY: number, tipX: number, tipY: number, turn: number]> = {
  paintbrush: [22, 10, 8, 25, 26],
  sponge: [18, 17, 8, 17, 0],
  spoon: [23, 24, 9, 9, -95],
  'folding-hand-fan': [19, 27, 8, 12, -20],
  hammer: [22, 26, 9, 8, 0],
  wrench: [22, 24, 8, 8, 0],
  axe: [22, 26, 9, 8, 0],
  'carpentry-saw': [24, 10, 8, 22, 0],
  pencil: [22, 10, 8, 24, 20],
}

export const isTool = (icon: string) => icon in tools

export const isAtWork = ({ deeds, holds, left, kind }: Being) =>
  kind === 'person' && holds.length === 0 && left !== undefined && deeds.some((name) => handsOn.has(name))

/** How the left arm gets to something of that size at its side. */
function reach({ icon, inLeft, pose }: Being, it: Subject): Partial<Figure> {
  const scale = heightOf(icon as Who)
  const size = 104
  const [gripX, gripY, tipX, tipY, turn] = tools[inLeft?.icon ?? ''] ?? [16, 16, 16, 16, 0]
  const unit = inLeft ? size / 32 : 0
  const angle = (turn * Math.PI) / 180
  const [dx, dy] = [(tipX - gripX) * unit, (tipY - gripY) * unit]
  const tip = [dx * Math.cos(angle) - dy * Math.sin(angle), dx * Math.sin(angle) + dy * Math.cos(angle)] as const
  const hips = pose === 'floor' ? 58 : 128
  // Fruit is high above.
  const high = it.height > 600 ? 350 : Math.min(it.height * 0.86, 225)
  const target = [-(beside + Math.min(it.width * 0.26, 60)) / scale, hips - high / scale]
  const hand = [-(target[0]! - tip[0]), target[1]! - tip[1]] as const
  const inHand: Held | undefined = inLeft && {
    drawing: `<g transform="rotate(${turn}) translate(${(16 - gripX) * unit} ${(32 - gripY) * unit})">${drawIcon(inLeft.icon, { size, color: inLeft.color })}</g>`,
    size,
    grip: 0,
  }
  return { left: [Math.max(70, hand[0]), hand[1]], ...(inHand && { inLeft: inHand }) }
}

/** From the middle of their body to what they work on. */
const beside = 58

export interface Worker {
  one: Being
  draw: (more: Partial<Figure>) => Drawn
}

/** Those who work on it stand at its sides, and their hands or tools touch it. */
export function atWork(workers: Worker[], it: Subject): Subject {
  const far = it.width * (it.height > 600 ? 0.3 : 0.46) + beside
  const people = workers.map(({ one, draw }, index) => {
    const side = index % 2 ? -1 : 1
    const x = side * (far + Math.floor(index / 2) * 150)
    return { x, ...draw(index < 2 ? reach(one, it) : {}), side }
  })
  const left = Math.max(it.width / 2, ...people.filter(({ side }) => side < 0).map(({ x }) => 90 - x))
  const right = Math.max(...people.map(({ x }) => x + 90))
  const shift = (left - right) / 2
  return {
    at: 'ground',
    goes: workers[0]!.one.goes ? 220 : 0,
    width: left + right,
    height: Math.max(it.height, ...people.map(({ height }) => height)),
    drawing: `<g transform="translate(${shift} 0)">${it.drawing}${people.map(({ x, side, drawing }) => `<g transform="translate(${x} 0) scale(${side} 1)">${drawing}</g>`).join('')}</g>`,
  }
}
