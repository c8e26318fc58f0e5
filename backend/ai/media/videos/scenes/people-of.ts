import { drawFigure, drawPortrait, heightOf, type Portrait, tone, withGrayHair } from './draw-people.ts'
import { drawIcon } from './icons.ts'
import type { Subject } from './seated.ts'
import { isChild, type Of } from './vocabulary.ts'

type Who = Of<'person'>['who']
type Deed = Of<'deed'>['deed']

export const shirts = ['#2f6fb0', '#b5483f', '#3f7d5b']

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
}

/** How all of them are; who is named with two of a kind can't be drawn. */
function looksOf({ people, deeds, moods, looks, scarves, allClothes }: People) {
  const [deed, ...otherDeeds] = new Set(deeds.map((one) => one.deed))
  const [scarf, ...otherScarves] = scarves
  const [clothes, ...otherClothes] = allClothes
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

/** Everybody as they are asked for; nothing where nobody is drawn so. */
export function peopleOf(asked: People): Subject[] | undefined {
  const looks = looksOf(asked)
  if (!looks) return undefined
  const { deed, scarf, clothes, look, mood, isPlain } = looks
  const { people, hasThings, worn, held } = asked
  if (asked.trades.length + asked.characters.length > 0) {
    return isPlain && !scarf ? withTrades(asked, deed) : undefined
  }
  if (scarf) {
    // «چادر» is also a tent.
    const isWoman = people.length === 1 && people[0]!.who === 'woman'
    return isWoman && isPlain && !deed ? [bust(`woman-with-headscarf-${tone}`, scarf.color)] : undefined
  }
  if (people.length === 0 && (clothes || look || (mood && !(mood in animalMoods)))) return undefined
  if (deed && people.length === 0 && hasThings) return animalDeeds.includes(deed) ? [] : undefined
  if (deed) return clothes || look || mood ? undefined : doing(deed, people)
  const portraits = people.map(({ who }, index) =>
    portrait(who, {
      shirt: clothes?.color ?? shirts[index % shirts.length]!,
      isTwin: people[index - 1]?.who === who,
      look: look?.look,
      mood,
      worn,
      held,
    }),
  )
  return portraits.every((portrait) => portrait !== undefined) ? portraits : undefined
}

/** What they may do though nobody sees their feet, and what shows it. */
const tradeDeeds: Partial<Record<Deed, string[]>> = { walking: [], dancing: ['musical-notes'] }

function withTrades({ people, trades, characters, hasThings }: People, deed?: Deed): Subject[] | undefined {
  const signs = deed ? tradeDeeds[deed] : []
  if (!signs) return undefined
  // A robot that cooks is no cook.
  if (people.length + characters.length === 0 && hasThings && trades.every(({ isRole }) => isRole)) return undefined
  // A doctor's patient isn't the doctor.
  const others = people.filter((one) => isChild(one) || one.isRole)
  const grown = people.filter((one) => !isChild(one) && !one.isRole)
  if (grown.length > 1 || (characters.length > 0 && people.length > 0)) return undefined
  const who = grown[0]?.who ?? 'person'
  const look = who === 'person' ? '' : `${who.replace('old-', '')}-`
  return [
    ...trades.map(({ trade }) => aged(bust(`${look}${trade}-${tone}`), who)),
    ...characters.map(({ character }) => bust(`${character}-${tone}`)),
    ...others.map(({ who }, index) => portrait(who, { shirt: shirts[index % shirts.length]! })!),
    ...signs.map((icon): Subject => ({ at: 'air', width: 200, drawing: drawIcon(icon, { size: 200 }) })),
  ]
}

function doing(deed: Deed, people: Of<'person'>[]): Subject[] | undefined {
  const all: Who[] = people.length > 0 ? people.map(({ who }) => who) : ['person']
  if (all.some((who) => who === 'baby' || (deed === 'dancing' && who === 'person'))) return undefined
  return all.map((who) => (deed === 'kneeling' && isFemale(who) ? praying(who) : figure(who, deed)))
}

const aged = (subject: Subject, who: Who): Subject =>
  who.startsWith('old-') ? { ...subject, drawing: withGrayHair(subject.drawing) } : subject

function portrait(who: Who, look: Portrait): Subject | undefined {
  const drawing = drawPortrait(who, look)
  return drawing === undefined ? undefined : { at: 'edge', width: (look.held ? 400 : 340) * heightOf(who), drawing }
}

/** What an animal feels shows above it only. */
export const animalMoods: Partial<Record<string, string>> = {
  sleeping: 'zzz',
  loving: 'red-heart',
  singing: 'musical-notes',
}

/** For which nobody needs another picture of them. */
const animalDeeds: Deed[] = ['walking', 'running', 'swimming', 'climbing']

const figure = (who: Who, deed: Deed): Subject => ({
  at: 'ground',
  width: 340,
  drawing: drawFigure(who, deed),
})

const isFemale = (who: Who) => ['woman', 'old-woman', 'girl'].includes(who)

/** In a headscarf, as women pray. */
function praying(who: Who): Subject {
  const woman = aged(bust(`woman-with-headscarf-${tone}`), who)
  const hands = drawIcon(`folded-hands-${tone}`, { size: 210, y: -5 })
  return { ...woman, drawing: `<g transform="scale(${heightOf(who)})">${woman.drawing}${hands}</g>` }
}

const bust = (icon: string, color?: string): Subject => ({
  at: 'edge',
  width: 440,
  drawing: drawIcon(icon, { size: 540, y: 34, color }),
})
