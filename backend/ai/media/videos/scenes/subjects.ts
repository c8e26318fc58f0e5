import { canStandTogether } from './can-be-drawn.ts'
import { canBeWorn, drawPortrait } from './draw-people.ts'
import { drawAfloat, drawIcon } from './icons.ts'
import { animalMoods, peopleOf, shirts } from './people-of.ts'
import { below, hidesHands, type Subject, seated } from './seated.ts'
import { buildings, cuddly, flying, isSmall, largeThings } from './thing-words.ts'
import { isChild, type Meaning, type Of } from './vocabulary.ts'

type Thing = Of<'thing'>

const most = 5

/** Everybody and everything that a prompt names; nothing where one of them can't be drawn so. */
export function subjectsOf(meanings: Meaning[]): Subject[] | undefined {
  const all = <Kind extends Meaning['kind']>(kind: Kind) =>
    meanings.filter((meaning): meaning is Of<Kind> => meaning.kind === kind)
  // No animal needs a glass by the river.
  const isByWater = all('place').some(({ place }) => place === 'river' || place === 'sea')
  const isDrunk = ({ icon, isRole }: Thing) => icon === 'glass-of-milk' && !isRole && isByWater
  const hasPeople = all('person').length + all('trade').length > 0
  const objects = unique(all('thing')).filter((one) => hasPeople || !isDrunk(one))
  // The shepherd's own sheep are those that are named with him.
  const isNamedToo = (one: Thing) => one.isRole && objects.some((other) => !other.isRole && other.icon === one.icon)
  const count = objects.reduce((sum, one) => sum + (one.count ?? 1), 0)
  const fewer = (one: Thing) => (one.isSeveral && count > most ? { ...one, count: 2 } : one)
  const things = objects.filter((one) => !isNamedToo(one)).flatMap((one) => repeated(fewer(one)))
  const umbrella = all('person').length > 0 && things.find(({ icon }) => icon === 'umbrella')
  const holder = umbrella || things.find(({ icon, holdsOthers }) => holdsOthers && !buildings.has(icon))
  if (!canStandTogether(meanings, things)) return undefined

  const named = unique(all('person')).flatMap(repeated)
  // «اسب‌سواری» says that somebody does.
  const isRidden = things.length === 1 && holder && holder.isRole
  const hasOthers = named.length + all('trade').length + all('character').length > 0
  const people: Of<'person'>[] = isRidden && !hasOthers ? [{ kind: 'person', who: 'man' }] : named
  const others = things.filter((thing) => thing !== holder)
  const child = people.length === 2 && all('use').length > 0 && others.length === 0 ? people.findIndex(isChild) : -1
  const [hugged] = child < 0 ? [] : people.splice(child, 1)
  // Nobody can tell which of them sleeps.
  if (hugged && all('mood').length > 0) return undefined
  const isStanding = (umbrella ? 0 : all('deed').length) + all('trade').length + all('headscarf').length === 0
  const { onHead, inHands, beside } = handedOut(others, isStanding ? people.length : 0, meanings)
  const drawn = peopleOf({
    people,
    deeds: umbrella ? all('deed').filter(({ deed }) => deed !== 'walking') : all('deed'),
    trades: unique(all('trade')).flatMap(repeated),
    characters: all('character').flatMap(repeated),
    moods: all('mood'),
    looks: all('look'),
    scarves: all('headscarf'),
    allClothes: all('clothes'),
    hasThings: things.length > 0,
    worn: onHead,
    held: hugged ? inArms(hugged) : inHands.map(inHand).join(''),
  })
  if (!drawn || drawn.length + things.length > most) return undefined
  if (holder && inHands.length > 0 && hidesHands(holder.icon)) return undefined
  const dream = drawn.length === 0 ? animalMoods[all('mood')[0]?.mood ?? ''] : undefined
  const standing = [
    ...drawn,
    ...beside.map((thing) =>
      drawThing(thing, meanings.some(isLargerThan(thing)), thing.isRole || isBuilt(thing) ? undefined : dream),
    ),
  ]
  if (!holder) return standing
  if (standing.length === 0) return [drawThing(holder, false, dream)]
  const one = holder.holdsOthers === 'on' && !umbrella ? seated : below
  // Nobody sits in the basket with the fruit.
  const [inside, outside] = isSmall(holder) ? [standing.slice(drawn.length), drawn] : [standing, []]
  if (inside.length === 0) return undefined
  const together = one(holder.icon, holder.color, inside)
  return together && [...outside, together]
}

/** The dog sleeps, not its house. */
const isBuilt = ({ icon }: Thing) => buildings.has(icon) || icon.endsWith('house')

/** What people have on, what they hold, and what stands beside them. */
function handedOut(things: Thing[], people: number, meanings: Meaning[]) {
  const onHead = things.filter(({ icon, isRole }) => canBeWorn(icon) && (people === 1 || (isRole && people > 0)))
  const held = things.filter((thing) => !onHead.includes(thing) && canBeHeld(thing, meanings))
  // Of friends who drink coffee each has a cup.
  const haveEach = people > 1 && people < 4 && meanings.some((one) => one.kind === 'use' && isForEach(one.sorts))
  const inHands = (people === 1 || haveEach) && held.length < 3 ? held : []
  return { onHead, inHands, beside: things.filter((thing) => !onHead.includes(thing) && !inHands.includes(thing)) }
}

/** Who is named twice is still one. */
const unique = <One extends Meaning>(all: One[]): One[] => [
  ...new Map(
    all.map((one) => [
      JSON.stringify({
        ...one,
        count: one.count ?? 1,
        holdsOthers: undefined,
        isRole: undefined,
        isSeveral: undefined,
        isRelative: undefined,
      }),
      one,
    ]),
  ).values(),
]

const repeated = <One extends Meaning>(one: One): One[] => Array(one.count ?? 1).fill(one)

const isForEach = (sorts: string) => ['food drink', 'drink', 'reading', 'music'].includes(sorts)

/** Whatever somebody hugs or feeds is as near as what lies in their hands. */
const canBeHeld = (thing: Thing, meanings: Meaning[]) =>
  (isSmall(thing) && thing.sort !== 'room') ||
  (cuddly.has(thing.icon) && meanings.some((meaning) => meaning.kind === 'use' && meaning.sorts.includes('meadow')))

const inHand = ({ icon, color }: Thing, index: number) =>
  drawIcon(icon, { size: 210, x: index === 0 ? 105 : -105, y: -8, color })

const inArms = ({ who }: Of<'person'>) =>
  `<g transform="translate(70 0) scale(.5)">${drawPortrait(who, { shirt: shirts[1]! })}</g>`

/** A cup beside somebody who drinks from it isn't as tall as they are. */
const isLargerThan = (thing: Thing) => (other: Meaning) =>
  isSmall(thing) && (other.kind === 'person' || (other.kind === 'thing' && !isSmall(other)))

function drawThing({ icon, color, isYoung }: Thing, isBesideLarger: boolean, dream?: string): Subject {
  const at = icon in flying ? 'air' : 'ground'
  const grown = isBesideLarger ? 180 : largeThings.has(icon) ? 420 : at === 'air' ? 230 : 300
  const size = isYoung ? grown * 0.6 : grown
  const above = dream ? drawIcon(dream, { size: size / 3, x: size / 2, y: -size * 0.8 }) : ''
  return { at, width: size, drawing: drawAfloat(icon, { size, color }) + above }
}

const ground = 625
/** Below the picture, so that nobody floats when the camera goes away. */
const edge = 740

/** Side by side in the part of a scene that shows all the time, whatever the camera does. */
export function arranged(subjects: Subject[], aspect: number): string {
  const room = 0.74 * Math.min(1280, 720 * aspect)
  const rows = [subjects.filter(({ at }) => at === 'air'), subjects.filter(({ at }) => at !== 'air')]
  return rows.map((row) => drawRow(row, room, subjects.length)).join('')
}

function drawRow(row: Subject[], room: number, count: number): string {
  const width = row.reduce((sum, subject) => sum + subject.width, 0)
  const scale = Math.min(1, room / width)
  let left = 640 - (width * scale) / 2
  const drawings = row.map(({ drawing, width, at }, index) => {
    const x = left + (width * scale) / 2
    left += width * scale
    const high = count === 1 ? 440 : 300 + (index % 2) * 70
    const y = { ground, edge, air: Math.max(high, width * scale + 30) }[at]
    return `<g transform="translate(${x} ${y}) scale(${scale})">${drawing}</g>`
  })
  return drawings.join('')
}
