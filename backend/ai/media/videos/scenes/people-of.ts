import {
  type Drawn,
  drawDressed,
  drawPerson,
  heightOf,
  type Posture,
  scaled,
  tone,
  withGrayHair,
} from './draw-people.ts'
import { drawAfloat, drawIcon } from './icons.ts'
import { moving } from './moving.ts'
import type { Subject } from './seated.ts'
import { isAfloat } from './sizes.ts'
import { isChild, type Of } from './vocabulary.ts'

type Who = Of<'person'>['who']
type Deed = Of<'deed'>['deed']

export const shirts = ['#c2573f', '#2f6fb0', '#3f7d5b', '#c98a2c']

interface People {
  people: Of<'person'>[]
  deeds: Of<'deed'>[]
  trades: Of<'trade'>[]
  characters: Of<'character'>[]
  moods: Of<'mood'>[]
  looks: Of<'look'>[]
  scarves: Of<'headscarf'>[]
  allClothes: Of<'clothes'>[]
  hasThings: boolean
  worn: Of<'thing'>[]
  held: string
  /** Not only the first of them. */
  areAllBusy: boolean
  isGoing: boolean
  /** As the place or thing they are in has them. */
  posture: Posture | undefined
}

/** How all of them are; who is named with two of a kind can't be drawn. */
function looksOf({ people, deeds, moods, looks, scarves, allClothes }: People) {
  // Whoever has a stick walks.
  const all = new Set(deeds.map((one) => one.deed))
  if (all.size > 1) all.delete('walking')
  if (all.size > 1) all.delete('playing')
  const [deed, ...otherDeeds] = all
  const [scarf, ...otherScarves] = scarves
  // Everybody is dressed.
  const [clothes, ...otherClothes] = allClothes.filter(({ color }) => color)
  // As all women are drawn.
  const areLongHaired = people.length > 0 && people.every(({ who }) => who === 'woman' || who === 'girl')
  const [look, ...otherLooks] = looks.filter((one) => one.look !== 'long-hair' || !areLongHaired)
  const [mood, ...otherMoods] = new Set(moods.map((one) => one.mood))
  // Nobody can tell whose they are.
  const others = [otherDeeds, otherScarves, otherClothes, otherLooks, otherMoods]
  if (others.some(({ length }) => length > 0)) return undefined
  if ((clothes || look) && new Set(people.map(({ who }) => who)).size > 1) return undefined
  return { deed, scarf, clothes, look, mood, isPlain: !clothes && !look && !mood }
}

/** Deeds that everybody can be drawn in; the others have pictures of their own. */
const gaits: Partial<Record<Deed, Posture>> = {
  walking: 'walking',
  running: 'running',
  dancing: 'dancing',
  playing: 'playing',
}
const distances: Partial<Record<Posture, number>> = { walking: 220, running: 420 }

/** Everybody as they are asked for; nothing where nobody is drawn so. */
export function peopleOf(asked: People): Subject[] | undefined {
  const looks = looksOf(asked)
  if (!looks) return undefined
  const { deed, scarf, clothes, look, mood, isPlain } = looks
  const { people, moods, hasThings, worn, held, areAllBusy } = asked
  const gait = deed && gaits[deed]
  const isElsewhere = asked.posture && !['playing', 'behind'].includes(asked.posture)
  if (people.length > 0 && gait && gait !== 'playing' && isElsewhere) return undefined
  const posture =
    (asked.posture === 'playing' && gait) || (asked.posture ?? gait ?? (asked.isGoing ? 'walking' : 'standing'))
  const standing = (drawn: Drawn): Subject => ({
    ...drawn,
    at: 'ground',
    goes: distances[posture] ?? 0,
    hanging: posture === 'sitting' ? (108 * drawn.height) / 373 : 0,
  })
  if (asked.trades.length + asked.characters.length > 0) {
    return isPlain && !scarf && (!deed || gait) && posture !== 'lying'
      ? withTrades(asked, posture)?.map(standing)
      : undefined
  }
  if (scarf) {
    // «چادر» is also a tent.
    const isWoman = people.length === 1 && people[0]!.who === 'woman'
    const isPraying = deed === 'kneeling'
    if (!isWoman || !isPlain || (deed && !gait && !isPraying) || posture === 'lying') return undefined
    const look = { color: scarf.color, held: isPraying ? praying() : held }
    return [standing(drawDressed(scarfed, isPraying ? 'on-floor' : posture, look))]
  }
  const isFelt = !mood || mood in animalMoods || (mood === 'sleeping' && hasThings)
  if (people.length === 0 && (clothes || look || !isFelt)) return undefined
  if (people.length === 0 && hasThings) return !deed || animalDeeds.includes(deed) ? [] : undefined
  if (deed && !gait) return clothes || look || mood || held || asked.posture ? undefined : doing(deed, people)
  const all: { who: Who }[] = people.length === 0 && deed ? [{ who: 'man' }] : people
  const drawn = all.map(({ who }, index) =>
    drawPerson({
      who,
      posture,
      shirt: clothes?.color ?? shirts[index % shirts.length]!,
      isTwin: all[index - 1]?.who === who,
      look: look?.look,
      mood: index === 0 || moods[0]?.isShared !== false || who === all[0]!.who ? mood : undefined,
      // The soldier's mother has no helmet, and for whom one knits doesn't knit.
      worn: worn.filter(({ icon }) => index === 0 || who === all[0]!.who || icon === 'mask'),
      held: index === 0 || areAllBusy ? held : '',
    }),
  )
  return drawn.every((one) => one !== undefined) ? drawn.map(standing) : undefined
}

function withTrades({ people, trades, characters, hasThings, held }: People, posture: Posture): Drawn[] | undefined {
  // A robot that cooks is no cook.
  if (people.length + characters.length === 0 && hasThings && trades.every(({ isRole }) => isRole)) return undefined
  // A doctor's patient isn't the doctor.
  const others = people.filter((one) => isChild(one) || one.isRole)
  const grown = people.filter((one) => !isChild(one) && !one.isRole)
  // «مرد و زنی که آشپزی می‌کنن»
  if (grown.length > 1 && trades.length === 1 && trades[0]!.isRole && trades[0]!.isShared)
    return grown.map(({ who }) => drawDressed(`${who.replace('old-', '')}-${trades[0]!.trade}-${tone}`, posture))
  if (grown.length > 1 || (characters.length > 0 && people.length > 0)) return undefined
  // «کارمندی که پشت کامپیوتر …» is one; nobody else has two trades.
  const isAtComputer = trades.some(({ trade }) => trade === 'technologist')
  const shown = trades.filter(({ trade }) => trade !== 'office-worker' || !isAtComputer)
  if (shown.some(({ isRole }) => isRole) && shown.some(({ isRole }) => !isRole)) return undefined
  const who = grown[0]?.who ?? 'person'
  const look = who === 'person' ? '' : `${who.replace('old-', '')}-`
  return [
    ...shown.map(({ trade }) =>
      drawDressed(`${look}${trade}-${tone}`, posture, { isOld: who.startsWith('old-'), held }),
    ),
    ...characters.map(({ character }) =>
      /skier|fairy|merpeople/.test(character)
        ? drawFigure(`${character}-${tone}`)
        : drawDressed(`${character}-${tone}`, posture, { held }),
    ),
    ...others.map(({ who }, index) => drawPerson({ who, posture, shirt: shirts[index % shirts.length]! })!),
  ]
}

/** With a picture of its own. */
function doing(deed: Deed, people: Of<'person'>[]): Subject[] | undefined {
  const all: Who[] = people.length > 0 ? people.map(({ who }) => who) : ['person']
  if (all.includes('baby')) return undefined
  const goes = /biking|swimming|surfing|rowing|wheelchair|cane/.test(deed) ? 260 : 0
  return all.map((who) => {
    const isOld = who.startsWith('old-')
    const isFemale = ['woman', 'old-woman', 'girl'].includes(who)
    // In a headscarf, as women pray.
    const figure =
      deed === 'kneeling' && isFemale
        ? drawDressed(scarfed, 'on-floor', { held: praying(), isOld })
        : drawFigure(`${isFemale ? 'woman' : who === 'person' ? who : 'man'}-${deed}-${tone}`, isOld)
    return { ...scaled(figure, heightOf(who)), at: isAfloat(deed) ? 'water' : 'ground', goes }
  })
}

const scarfed = `woman-with-headscarf-${tone}`
const praying = () => drawIcon(`folded-hands-${tone}`, { size: 110 })

function drawFigure(icon: string, isOld = false): Drawn {
  // Of swimmers little shows.
  const size = icon.includes('swimming') ? 230 : 400
  const drawing = drawAfloat(icon, { size, y: size < 400 ? 25 : 0 })
  return {
    drawing: `<g ${moving('hop', 7, 1.4)}>${isOld ? withGrayHair(drawing) : drawing}</g>`,
    width: size * 0.85,
    height: size,
  }
}

/** What an animal feels shows above it only. */
export const animalMoods: Partial<Record<string, string>> = { loving: 'red-heart', singing: 'musical-notes' }

/** For which nobody needs another picture of them. */
const animalDeeds: Deed[] = ['walking', 'running', 'swimming', 'climbing', 'playing']
