import { type Being, isAlive, isChild, isSmall, sizeOf } from './being.ts'
import { drawThing } from './draw-thing.ts'
import { type Drawn, drawFigure, type Figure, type Held, heightOf } from './figures.ts'
import { drawIcon } from './icons.ts'
import type { Pose, Who } from './postures.ts'
import { type Subject, seated } from './seated.ts'

export const shirts = ['#c2573f', '#2f6fb0', '#3f7d5b', '#c98a2c', '#8557c9']

/** No two in a scene are one and the same. */
const looks: Partial<Record<string, (string | undefined)[]>> = {
  man: [undefined, 'beard', 'curly-hair', 'bald'],
  woman: [undefined, 'curly-hair'],
}
const hairs = [undefined, '#2a2220', '#7a4f2e', '#4a342c', '#3a2a3a']
const trousers = [undefined, '#6b5a45', '#4b4f5a', '#5f6f5a', '#7a4f3a']

export function figureOf(
  one: Being,
  index: number,
  shirt: string,
  pose?: Pose,
  more: Partial<Figure> = {},
): Drawn & { pose: Pose } {
  const who = (one.icon === 'person' ? (['man', 'woman'] as const)[index % 2]! : one.icon) as Who
  const own = [...one.holds, ...one.load]
  // A cane, a broom: beside them, not before their face.
  const staff = own.find(({ icon }) => icon in grips)
  if (staff) own.splice(own.indexOf(staff), 1)
  const pack = own.find(({ icon }) => icon === 'backpack')
  if (pack) own.splice(own.indexOf(pack), 1)
  const isHolding = own.length > 0
  const posture = pose ?? one.pose ?? 'standing'
  const figure: Figure = {
    who,
    role: one.role,
    look: one.look ?? looks[who]?.[index % looks[who].length],
    pack: pack && (pack.color ?? '#d92b2b'),
    hair: hairs[index % hairs.length],
    trousers: trousers[index % trousers.length],
    shirt: one.shirt ?? shirt,
    scarf: one.scarf,
    pose: posture,
    left: one.left ?? (one.inLeft ? 'out' : isHolding ? 'front' : 'rest'),
    right:
      one.right ??
      (staff
        ? /cane|luggage|handbag/.test(staff.icon)
          ? 'rest'
          : /flag/.test(staff.icon)
            ? 'up'
            : 'hip'
        : one.inRight
          ? 'out'
          : isHolding
            ? 'front'
            : 'rest'),
    held: isHolding ? drawHeld(own) : '',
    inLeft: one.inLeft && inHand(one.inLeft),
    inRight: staff ? inHand(staff) : one.inRight && inHand(one.inRight),
    mood: one.mood,
    worn: one.wears.map(onHead).join(''),
    isBusy: one.isBusy === true,
    isAwake: one.pose === 'flat' || one.deeds.includes('lie'),
    facing: one.facing,
    ...more,
  }
  return { ...drawFigure(figure), pose: posture }
}

/** How much of a long thing is below the hand. */
const grips: Record<string, number> = {
  cane: 0.86,
  broom: 0.6,
  shovel: 0.6,
  'flag-iran': 0.12,
  flag: 0.12,
  skis: 0.5,
  luggage: 0.94,
  handbag: 0.94,
}

const inHand = (one: Being): Held => {
  const size =
    one.icon in grips || one.icon === 'fishing-pole' ? sizeOf(one) * 0.85 : Math.max(76, Math.min(sizeOf(one), 110))
  // The water reaches far.
  return {
    drawing: drawIcon(one.icon, { size, color: one.color }).replace('viewBox', 'overflow="visible" viewBox'),
    size,
    grip: grips[one.icon],
  }
}

/** Around the middle between both hands. */
function drawHeld(named: Being[]): string {
  const things = named.flatMap((one) => Array.from({ length: Math.min(one.count, 5) }, () => one))
  return things
    .map((one, index) => {
      const { icon, color } = one
      const side = (index - (things.length - 1) / 2) * 90
      if (icon === 'umbrella')
        return drawIcon(icon, { size: 380 * one.scale, x: one.scale > 1.2 ? 104 : 72, y: -50, color })
      if (icon === 'balloon') {
        const [x, y] = [things.length > 1 ? 40 + side * 1.3 : 98, -215 - (index % 2) * 50]
        return `<path d="M36-44Q${x} -110 ${x} ${y - 20}" fill="none" stroke="#f4f4f4" stroke-width="4"/>${drawIcon(icon, { size: 150, x, y, color })}`
      }
      if (icon === 'framed-picture' && one.load.length > 0)
        return `<g transform="translate(0 0) scale(.56)">${framed(one).drawing}</g>`
      if (icon === 'kite')
        return `<path d="M36-44Q150-90 205-300" fill="none" stroke="#f4f4f4" stroke-width="4"/>${drawIcon(icon, { size: 190, x: 230, y: -280, color })}`
      const goods = one.load.flatMap((each) => drawThing(each) ?? [])
      const full = goods.length > 0 ? seated(icon, color, goods) : undefined
      if (full)
        return `<g transform="translate(${side} -12) scale(${Math.min(1, 150 / full.width)})">${full.drawing}</g>`
      const x = { 'fishing-pole': -98, broom: 60, shovel: 84, pick: 70, cane: 30 }[icon] ?? side
      return drawIcon(icon, {
        size: one.kind === 'animal' ? Math.min(150, sizeOf(one)) : sizeOf(one),
        x,
        y: -12,
        color,
      })
    })
    .join('')
}

/** Each with its middle, lower edge and size on a head of 32 × 32. */
const headParts: Record<string, [number, number, number]> = {
  'womans-hat': [16, 15, 34],
  'billed-cap': [15, 13, 27],
  'army-helmet': [16, 13, 30],
  'graduation-cap': [16, 15, 28],
  headphone: [16, 27, 31],
  crown: [16, 9, 17],
  ribbon: [23, 9, 13],
  scarf: [16, 45, 20],
  mask: [16, 31, 19],
}

/** On their head, or a bird on their shoulder. */
function onHead({ icon, kind, color }: Being): string {
  const [x, y, size] = headParts[icon] ?? (kind === 'animal' ? [30, 35, 19] : undefined) ?? [16, 27, 20]
  return drawIcon(icon, { size, x, y, color })
}

/** Two, or a row of them, who hold hands or each other. */
export function joined(one: Being, from: number): Subject {
  const { how, whom } = one.joint!
  const all = whom.length > 0 ? [one, ...whom] : Array.from({ length: one.count }, () => one)
  const [, second] = all as [Being, Being]
  const pose = one.pose ?? 'standing'
  const goes = one.goes ? 220 : 0
  const tall = (being: Being) => heightOf(being.icon as Who)
  const of = (being: Being, index: number, as: Pose, more: Partial<Figure>) =>
    figureOf({ ...being, facing: one.facing }, index, shirts[(from + index) % shirts.length]!, as, more)
  if (how === 'hug' && isChild(second) && !isChild(one)) {
    const child = of(second, 1, 'behind', {})
    const held = `<g transform="translate(${second.icon === 'baby' ? 0 : 8} -6) scale(${second.icon === 'baby' ? 0.95 : 0.64})">${child.drawing}</g>`
    return { ...of(one, 0, pose, { left: 'front', right: 'front', held }), at: 'ground', goes }
  }
  const apart = how === 'hug' ? 116 : 172
  /** Where a hand finds the other's, as it looks from the one who reaches for it. */
  const reach = (being: Being, other: Being): readonly [number, number] => {
    const size = tall(being)
    const low = Math.min(size, tall(other))
    return [(how === 'hug' ? apart + 14 : apart / 2) / size, 128 - ((how === 'hug' ? 205 : 122) * low) / size]
  }
  const drawing = all
    .map((being, index) => {
      const [left, right] = [all[index - 1], all[index + 1]]
      const arms = { ...(left && { left: reach(being, left) }), ...(right && { right: reach(being, right) }) }
      return `<g transform="translate(${(index - (all.length - 1) / 2) * apart} 0)">${of(being, index, pose, arms).drawing}</g>`
    })
    .join('')
  return {
    at: 'ground',
    goes,
    width: apart * (all.length - 1) + 190,
    height: 400 * Math.max(...all.map(tall)),
    drawing,
  }
}

const plainFigure = (one: Being, shirt: string): Figure => ({
  who: one.icon as Who,
  role: one.role,
  shirt: one.shirt ?? shirt,
  scarf: one.scarf,
  mood: one.mood,
  pose: 'standing',
})

/** Whose picture it is. */
export function framed(one: Being): Subject {
  const faces = one.load.filter(isAlive)
  const more = one.load.filter((each) => !faces.includes(each) && isSmall(each))
  const portrait = faces
    .map(
      (face, index) =>
        `<g transform="translate(${(index - (faces.length - 1) / 2) * 76} 0) scale(${faces.length > 1 ? 0.55 : 1})">${drawFigure({ ...plainFigure(face, shirts[(index + 1) % shirts.length]!), pose: 'behind' }).drawing}</g>`,
    )
    .join('')
  const unknown = '<g fill="#b9ad9a"><circle cy="-160" r="62"/><path d="M-112 40Q-112-78 0-84Q112-78 112 40z"/></g>'
  // Across its corner, as for the dead.
  const band = more.find(({ icon }) => icon === 'ribbon')
  const beside = more.filter((each) => each !== band)
  const ribbon = band ? `<path d="M18-254H58L99-213V-173z" fill="${band.color ?? '#212121'}"/>` : ''
  const drawing = `<rect x="-95" y="-250" width="190" height="240" rx="6" fill="#8a5729"/><rect x="-80" y="-235" width="160" height="210" fill="#f4ead6"/><svg x="-80" y="-235" width="160" height="210" viewBox="-125 -290 250 328">${portrait || unknown}</svg>${ribbon}${beside.map(({ icon, color }, index) => drawIcon(icon, { size: 130, x: 160 + index * 110, y: 0, color })).join('')}`
  return { at: 'ground', width: 210 + beside.length * 220, height: 255, drawing }
}
