import { canBeWorn, drawPerson } from './draw-people.ts'
import { drawIcon } from './icons.ts'
import { shirts } from './people-of.ts'
import { sizeOf } from './sizes.ts'
import { cuddly, isAnimal, isSmall } from './thing-words.ts'
import { type Meaning, type Of, ofKind } from './vocabulary.ts'

type Thing = Of<'thing'>

/** What people have on, what they hold, and what stands beside them. */
export function handedOut(things: Thing[], people: number, meanings: Meaning[]) {
  const uses = ofKind(meanings, 'use')
  const onHead = things.filter(
    ({ icon, isRole }) => canBeWorn(icon) && (people === 1 || (people > 0 && (isRole || icon === 'mask'))),
  )
  const held = things.filter((thing) => !onHead.includes(thing) && canBeHeld(thing, uses))
  // Of friends who drink coffee each has a cup; whoever is named first gives or plays what the other gets or hears.
  const isForSeveral = ({ isRole, icon }: Thing) =>
    isRole ||
    icon === 'umbrella' ||
    uses.some(
      ({ sorts, isShared }) =>
        sorts.includes('held') || ['music', 'reading'].includes(sorts) || (isShared && isForEach(sorts, icon)),
    )
  // Nobody sees what is held behind a samovar.
  const isHidden = things.some((thing) => thing.icon === 'samovar')
  const areHeld = isHidden
    ? false
    : people === 1
      ? held.length < 3
      : people > 1 && held.length === 1 && held[0]!.icon !== 'birthday-cake' && held.every(isForSeveral)
  const inHands = areHeld ? held : []
  return { onHead, inHands, beside: things.filter((thing) => !onHead.includes(thing) && !inHands.includes(thing)) }
}

const isForEach = (sorts: string, icon: string) =>
  ['drink', 'reading'].includes(sorts) ||
  (sorts === 'food drink' && /ice-cream|sandwich|burger|hot-dog|lollipop|popcorn|doughnut|apple|banana/.test(icon))

/** Whatever somebody hugs or feeds is as near as what lies in their hands. */
const canBeHeld = (thing: Thing, uses: Of<'use'>[]) =>
  (isSmall(thing) && !thing.isLaidOut && thing.sort !== 'room' && !/ball|keyboard|drum$/.test(thing.icon)) ||
  ['umbrella', 'balloon'].includes(thing.icon) ||
  (cuddly.has(thing.icon) && uses.some(({ sorts }) => sorts.includes('meadow')))

/** Around the middle between both hands; two people share an umbrella. */
export function drawHeld(things: Thing[], people: number): string {
  const draw = ({ icon, sort, color }: Thing, index: number) => {
    const size = sizeOf(icon, sort)
    const side = things.length > 1 ? index * 90 - 45 : 0
    if (icon === 'umbrella') {
      return drawIcon(icon, { ...(people === 2 ? { size: 440, x: 92 } : { size: 380, x: 72 }), y: -50, color })
    }
    if (icon === 'balloon') {
      const string = '<path d="M36-44Q60-110 98-190" fill="none" stroke="#f4f4f4" stroke-width="4"/>'
      return string + drawIcon(icon, { size: 130, x: 98, y: -185, color })
    }
    const x = { 'fishing-pole': -98, broom: 60, shovel: 84, pick: 70 }[icon] ?? side
    return drawIcon(icon, { size: isAnimal({ icon, sort }) ? Math.min(150, size) : size, x, y: -12, color })
  }
  return things.map(draw).join('')
}

/** On somebody's shoulders, with a leg on each side of their neck. */
export const drawCarried = ({ who }: Of<'person'>) =>
  `<g transform="translate(0 -256) scale(0.72)">${drawPerson({ who, posture: 'behind', shirt: shirts[1]! })!.drawing}</g>
  <path d="M-30-264Q-76-246-66-150M30-264Q76-246 66-150" fill="none" stroke="#3d4663" stroke-width="19" stroke-linecap="round"/><circle cx="-66" cy="-140" r="13" fill="#33363d"/><circle cx="66" cy="-140" r="13" fill="#33363d"/>`

export const drawHugged = ({ who }: Of<'person'>) =>
  `<g transform="${who === 'baby' ? 'translate(6 -14) scale(0.8)' : 'translate(10 -4) scale(0.62)'}">${drawPerson({ who, posture: 'behind', shirt: shirts[1]! })!.drawing}</g>`
