import { drawIcon, type IconLook } from './icons.ts'
import { isSmall, type Meaning } from './read-prompt.ts'
import { flying, largeThings, mainColors, worn } from './subject-words.ts'

/** Drawn around the middle of its lower edge. */
interface Subject {
  drawing: string
  width: number
  /** Where it stands: on the ground, in the air, or so near that the picture's edge cuts it off. */
  at: 'ground' | 'air' | 'edge'
}

type Of<Kind extends Meaning['kind']> = Meaning & { kind: Kind }

const most = 5
const tone = 'medium'
const shirts = ['#2f6fb0', '#b5483f', '#3f7d5b']

/** Everybody and everything that a prompt names; nothing where one of them can't be drawn so. */
export function subjectsOf(meanings: Meaning[]): Subject[] | undefined {
  const all = <Kind extends Meaning['kind']>(kind: Kind) =>
    meanings.filter((meaning): meaning is Of<Kind> => meaning.kind === kind)
  const named = unique(all('thing')).flatMap(repeated)
  if (named.some(({ icon, color }) => color && !mainColors.has(icon))) return undefined
  if (!canStandTogether(meanings, named)) return undefined
  const things = named.map((thing) => drawThing(thing, meanings.some(isLargerThan(thing))))
  const people = peopleOf({
    people: unique(all('person')).flatMap(repeated),
    deeds: all('deed'),
    trades: all('trade').flatMap(repeated),
    scarves: all('headscarf'),
    allClothes: all('clothes'),
    hasThings: things.length > 0,
  })
  return people && people.length + things.length <= most ? [...people, ...things] : undefined
}

/** All are drawn side by side: nobody wears, drives or carries another, and only what has wings flies. */
function canStandTogether(meanings: Meaning[], things: Of<'thing'>[]): boolean {
  const does = (kind: Meaning['kind']) => meanings.some((meaning) => meaning.kind === kind)
  const hasPeople = does('person') || does('trade')
  const standing = things.filter(({ icon }) => !(icon in flying))
  if (hasPeople && (does('drive') || things.some(({ icon }) => worn.has(icon)))) return false
  if (does('flight') && standing.length === things.length && (hasPeople || things.length > 0)) return false
  const holder = standing.find(({ holdsOthers }) => holdsOthers)
  return !holder || !(hasPeople || standing.some(({ icon }) => icon !== holder.icon))
}

/** Who is named twice is still one. */
const unique = <One extends Meaning>(all: One[]): One[] => [
  ...new Map(
    all.map((one) => [JSON.stringify({ ...one, count: one.count ?? 1, holdsOthers: undefined }), one]),
  ).values(),
]

const repeated = <One extends Meaning>(one: One): One[] => Array(one.count ?? 1).fill(one)

/** A cup beside somebody who drinks from it isn't as tall as they are. */
const isLargerThan = (thing: Of<'thing'>) => (other: Meaning) =>
  isSmall(thing) && (other.kind === 'person' || (other.kind === 'thing' && !isSmall(other)))

function drawThing({ icon, color }: Of<'thing'>, isBesideLarger: boolean): Subject {
  const at = icon in flying ? 'air' : 'ground'
  const size = isBesideLarger ? 180 : largeThings.has(icon) ? 420 : at === 'air' ? 230 : 300
  return {
    at,
    width: size,
    drawing: drawAfloat(icon, { size, color }),
  }
}

/** What comes with some water of its own gets that in the colour of the sea. */
function drawAfloat(icon: string, look: IconLook): string {
  const drawing = drawIcon(icon, look)
  return /sailboat|swimming/.test(icon) ? drawing.replaceAll(/#(00a6ed|0084ce|26c9fc)/g, '#2f7fa6') : drawing
}

interface People {
  people: Of<'person'>[]
  deeds: Of<'deed'>[]
  trades: Of<'trade'>[]
  scarves: Of<'headscarf'>[]
  allClothes: Of<'clothes'>[]
  hasThings: boolean
}

function peopleOf({ people, deeds, trades, scarves, allClothes, hasThings }: People): Subject[] | undefined {
  const [deed, ...otherDeeds] = new Set(deeds.map((one) => one.deed))
  const [scarf, ...otherScarves] = scarves
  const [clothes, ...otherClothes] = allClothes
  // Nobody can tell whose they are.
  if (otherDeeds.length + otherScarves.length + otherClothes.length > 0) return undefined
  if (clothes && new Set(people.map(({ who }) => who)).size > 1) return undefined
  const areGrown = people.every(({ who }) => ['man', 'woman', 'person'].includes(who))
  if (trades.length > 0) {
    if (deed || scarf || clothes || !areGrown || people.length > 1) return undefined
    const who = people[0]?.who ?? 'person'
    return trades.map(({ trade }) => bust(who === 'person' ? `${trade}-${tone}` : `${who}-${trade}-${tone}`))
  }
  if (scarf) {
    const isWoman = people.length === 0 ? !hasThings : people.length === 1 && people[0]!.who === 'woman'
    return isWoman && !deed && !clothes ? [bust(`woman-with-headscarf-${tone}`, scarf.color)] : undefined
  }
  if (clothes && people.length === 0) return undefined
  // The old and the young can be shown standing only.
  if (!deed || (deed === 'walking' && !areGrown)) {
    return people.map(({ who }, index) =>
      portrait(who, {
        shirt: clothes?.color ?? shirts[index % shirts.length]!,
        isTwin: people[index - 1]?.who === who,
      }),
    )
  }
  if (people.length === 0 && hasThings) return animalDeeds.includes(deed) ? [] : undefined
  const who = people.length > 0 ? people.map((person) => person.who) : ['person']
  const isKnown = areGrown && !clothes && !(deed === 'dancing' && who.includes('person'))
  return isKnown ? who.map((one) => figure(`${one}-${deed}-${tone}`)) : undefined
}

/** For which nobody needs another picture of them. */
const animalDeeds: Of<'deed'>['deed'][] = ['walking', 'running', 'swimming']

const figure = (icon: string): Subject => ({ at: 'ground', width: 340, drawing: drawAfloat(icon, { size: 430 }) })

const bust = (icon: string, color?: string): Subject => ({
  at: 'edge',
  width: 440,
  drawing: drawIcon(icon, { size: 540, y: 34, color }),
})

type Who = Of<'person'>['who']

const heights: Partial<Record<Who, number>> = { boy: 0.8, girl: 0.8, baby: 0.65 }

/** Of two men one has a beard, of two women one has curls. */
const others: Partial<Record<Who, string>> = { man: 'man-beard', woman: 'woman-curly-hair' }

function portrait(who: Who, { shirt, isTwin }: { shirt: string; isTwin: boolean }): Subject {
  const height = heights[who] ?? 1
  const head = drawIcon(`${(isTwin && others[who]) || who}-${tone}`, { size: 330, y: -195 })
  const body = `<path d="M-165 0q10-215 165-225q155 10 165 225z" fill="${shirt}"/>`
  return { at: 'edge', width: 340 * height, drawing: `<g transform="scale(${height})">${body}${head}</g>` }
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
    const y = { ground, edge, air: high }[at]
    return `<g transform="translate(${x} ${y}) scale(${scale})">${drawing}</g>`
  })
  return drawings.join('')
}
