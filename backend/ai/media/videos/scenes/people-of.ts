import { drawFigure, drawPortrait, heightOf, type Portrait, tone, withGrayHair } from './draw-people.ts'
import { drawIcon } from './icons.ts'
import type { Subject } from './seated.ts'
import { isChild, type Of } from './vocabulary.ts'

type Who = Of<'person'>['who']

export const shirts = ['#2f6fb0', '#b5483f', '#3f7d5b']

export interface People {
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

/** Everybody as they are asked for; nothing where nobody is drawn so. */
export function peopleOf(asked: People): Subject[] | undefined {
  const { people, deeds, trades, characters, moods, looks, scarves, allClothes, hasThings, worn, held } = asked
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
  const isPlain = !deed && !clothes && !look && !mood
  if (trades.length + characters.length > 0) {
    // A robot that cooks is no cook.
    if (people.length + characters.length === 0 && hasThings && trades.every(({ isRole }) => isRole)) return undefined
    const children = people.filter(isChild)
    const grown = people.filter((one) => !isChild(one))
    if (!isPlain || scarf || grown.length > 1) return undefined
    if (characters.length > 0 && people.length > 0) return undefined
    const who = grown[0]?.who ?? 'person'
    const look = who === 'person' ? '' : `${who.replace('old-', '')}-`
    return [
      ...trades.map(({ trade }) => aged(bust(`${look}${trade}-${tone}`), who)),
      ...characters.map(({ character }) => bust(`${character}-${tone}`)),
      ...children.map((child, index) => portrait(child.who, { shirt: shirts[index % shirts.length]! })!),
    ]
  }
  if (scarf) {
    const isWoman = people.length === 0 ? !hasThings : people.length === 1 && people[0]!.who === 'woman'
    return isWoman && isPlain ? [bust(`woman-with-headscarf-${tone}`, scarf.color)] : undefined
  }
  if (people.length === 0 && (clothes || look || (mood && !(mood in animalMoods)))) return undefined
  if (deed) {
    if (people.length === 0 && hasThings) return animalDeeds.includes(deed) ? [] : undefined
    const who: Who[] = people.length > 0 ? people.map((person) => person.who) : ['person']
    const isKnown =
      !clothes && !look && !mood && !who.some((one) => one === 'baby' || (deed === 'dancing' && one === 'person'))
    return isKnown
      ? who.map((one) => (deed === 'kneeling' && isFemale(one) ? praying(one) : figure(one, deed)))
      : undefined
  }
  const portraits = people.map(({ who }, index): Subject | undefined => {
    return portrait(who, {
      shirt: clothes?.color ?? shirts[index % shirts.length]!,
      isTwin: people[index - 1]?.who === who,
      look: look?.look,
      mood,
      worn,
      held,
    })
  })
  return portraits.every((portrait) => portrait !== undefined) ? portraits : undefined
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
const animalDeeds: Of<'deed'>['deed'][] = ['walking', 'running', 'swimming']

const figure = (who: Who, deed: Of<'deed'>['deed']): Subject => ({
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
