import { mainColors } from './main-colors.ts'
import { colorful, colors } from './scene-words.ts'
import { bears } from './seated.ts'
import { isBehind, sizeOf } from './sizes.ts'
import { cuddly, isAnimal, isSmall } from './thing-words.ts'
import { type Meaning, type Of, ofKind } from './vocabulary.ts'

type Thing = Of<'thing'>

export const most = 6

/** All things that are to be drawn, each as often as it is named. */
export function thingsIn(meanings: Meaning[]): Thing[] {
  const all = ofKind(meanings, 'thing')
  const places = ofKind(meanings, 'place').map(({ place }) => place)
  const hasPeople = ofKind(meanings, 'person').length + ofKind(meanings, 'trade').length > 0
  const isArtist = ofKind(meanings, 'trade').some(({ trade }) => trade === 'artist')
  const hasHat = ofKind(meanings, 'trade').some(({ trade }) => /cook|farmer|police|fire|construction/.test(trade))
  const isPartOfPlace = ({ icon, sort, isRole, holdsOthers }: Thing) =>
    (icon === 'cooked-rice' && places.includes('rice')) ||
    (icon === 'artist-palette' && isArtist) ||
    // They have their own.
    (/^(?:billed-cap|army-helmet|womans-hat)$/.test(icon) && hasHat) ||
    (icon === 'backpack' && ofKind(meanings, 'deed').some(({ deed }) => /climb|bik/.test(deed))) ||
    // A snowman has them anyway, and nobody cleans rice with a sponge.
    (/cap|hat|carrot|scarf/.test(icon) && all.some((one) => one.icon === 'snowman')) ||
    (icon === 'sponge' && isRole && all.some((one) => one.sort === 'food')) ||
    (icon === 'tropical-fish' && all.some((one) => one.icon === 'goldfish-bowl')) ||
    // The stalls are full of it.
    (sort === 'food' && places.includes('bazaar') && ofKind(meanings, 'use').length === 0) ||
    // Soup comes in its own.
    (icon === 'bowl' &&
      ofKind(meanings, 'thing').some((one) => isMeal(one) || (/salad|bowl$/.test(one.icon) && one.icon !== 'bowl'))) ||
    // The walls of a lane are there.
    (icon === 'brick' && !holdsOthers && (places.includes('alley') || places.includes('courtyard'))) ||
    (icon === 'bench' && isRole && places.includes('cabin') && meanings.some(({ isStanding }) => isStanding)) ||
    // What animals are fed with lies in a hand.
    (icon === 'shallow-pan-of-food' && hasPeople && ofKind(meanings, 'thing').some(isAnimal))
  const { borne } = borneIn(all, ofKind(meanings, 'use'))
  const named = unique(all.filter((one) => !borne.includes(one))).filter((one) => !isPartOfPlace(one))
  const others = named.filter((one) => !named.some((other) => other !== one && includes(other, one)))
  // What is served is cooked, and what a bear has got is out of the water.
  const isServed =
    meanings.some(({ kind }) => kind === 'cloth') ||
    others.some((one) => isMeal(one) || ['forest', 'meadow'].includes(one.sort ?? ''))
  const things = [
    ...unique(borne),
    ...others.toSorted((one, other) => Number(isSignal(other)) - Number(isSignal(one))),
  ].map((one) => (isServed && one.icon === 'tropical-fish' ? ({ ...one, icon: 'fish', sort: 'food' } as const) : one))
  const count = things.reduce((sum, one) => sum + (one.count ?? 1), 0)
  return things.flatMap((one) => {
    // Two goldfish share a bowl.
    if (one.icon === 'goldfish-bowl' && (one.count ?? 1) > 1) return [{ ...one, icon: 'goldfish-pair', count: 1 }]
    const all = repeated(one.isSeveral && count > most ? { ...one, count: 2 } : one)
    return one.color === colorful ? all.map((each, index) => ({ ...each, color: colorOf(each, index) })) : all
  })
}

/** Cars wait behind it. */
const isSignal = ({ icon }: Thing) => icon === 'vertical-traffic-light'

/** What hangs on trees, or is sold in shops, that are named by it or with nobody who takes it. */
export function borneIn(things: Thing[], uses: Of<'use'>[]) {
  const bearers = things.filter(({ isRole, icon }) => isRole && bears(icon))
  const isShop = bearers.some(({ icon }) => !/tree$/.test(icon))
  const isGood = (one: Thing) =>
    isShop ? (isSmall(one) && !one.isLaidOut) || (cuddly.has(one.icon) && !isAnimal(one)) : one.sort === 'food'
  const borne =
    bearers.length > 0 ? things.filter((one) => isGood(one) && (one.isRole || (isShop && uses.length === 0))) : []
  return { borne, bearers: borne.length > 0 ? bearers : [] }
}

const palette = Object.keys(colors).filter((color) => color !== colorful)

/** Each of several in another one. */
const colorOf = ({ icon, count = 1 }: Thing, index: number) =>
  count > 1 && mainColors.has(icon) ? palette[index % palette.length] : undefined

/** Whether the other is drawn, or done without, where the one is. */
function includes(one: Thing, other: Thing): boolean {
  if (one.icon === other.icon) {
    // The shepherd's own sheep are those that are named with him; «مسجدی با گنبد آبی» is one mosque.
    return (!one.isRole && other.isRole === true) || (isBehind(one.icon) && !!one.color && !other.color)
  }
  // «برای صبحانه»
  if (other.icon === 'shallow-pan-of-food') return one.sort === 'food'
  if (one.icon === 'birthday-cake') return other.icon === 'candle'
  // Films are also seen on a telephone.
  if (/laptop|mobile-phone/.test(one.icon)) return other.icon === 'television' && other.isRole === true
  // «دانش‌آموزی با کیف صورتی»
  if (one.icon === 'handbag') return other.icon === 'backpack' && other.isRole === true
  return other.isLaidOut === true && !one.isLaidOut && isSpread(one) && one.icon !== 'shallow-pan-of-food'
}

/** Nobody finds it lying on the ground. */
export const isMeal = ({ icon }: Thing) => /pan-of-food|pot-of-food|curry|rice$|kebab|soup/.test(icon)

/** What one puts on a table. */
export const isSpread = (thing: Thing) =>
  (isSmall(thing) || (cuddly.has(thing.icon) && !isAnimal(thing))) &&
  !thing.isHanging &&
  sizeOf(thing.icon, thing.sort) < 190 &&
  !/shoe|ball|pole|television|luggage|backpack|bag/.test(thing.icon)

/** Who is named twice is still one; whatever holds others counts before what only stands there. */
export const unique = <One extends Meaning>(all: One[]): One[] => [
  ...new Map(
    all
      .toSorted((one, other) => Number(!!one.holdsOthers) - Number(!!other.holdsOthers))
      .map((one) => [
        JSON.stringify({
          ...one,
          count: one.count ?? 1,
          holdsOthers: undefined,
          isRole: undefined,
          isSeveral: undefined,
          isRelative: undefined,
          isShared: undefined,
          isLaidOut: undefined,
        }),
        one,
      ]),
  ).values(),
]

export const repeated = <One extends Meaning>(one: One): One[] => Array(one.count ?? 1).fill(one)
