import { canBeWorn } from './draw-people.ts'
import { isVehicle } from './draw-thing.ts'
import { lightsOf } from './light-of.ts'
import { mainColors } from './main-colors.ts'
import { worn } from './people-words.ts'
import type { Place } from './place.ts'
import { deniedIn } from './read-prompt.ts'
import { type Light, lights, lightsTogether, type PlaceName, places } from './scene-words.ts'
import { isBehind, sizeOf } from './sizes.ts'
import { cuddly, flying, isAnimal, isSmall } from './thing-words.ts'
import { isChild, type Meaning, type Of, ofKind } from './vocabulary.ts'

type Thing = Of<'thing'>

const placeNamed = (name: PlaceName): Place => places[name]

export const isKnown = ({ kind }: Meaning) => !['unknown', 'color', 'number'].includes(kind)

/** Words by themselves ask for nothing. */
export const isNamed = (meaning: Meaning) =>
  isKnown(meaning) &&
  !['plain', 'adjective', 'move', 'inside', 'beneath', 'flight', 'drive', 'without', 'use', 'look', 'mood'].includes(
    meaning.kind,
  )

/** Every word can be drawn, one of them asks for something, and none contradicts another. */
export const isWhole = (meanings: Meaning[]) =>
  meanings.every(isKnown) &&
  meanings.some(isNamed) &&
  deniedIn(meanings).every(isNamed) &&
  new Set(meanings.flatMap((meaning) => (meaning.kind === 'weather' ? [meaning.weather] : []))).size < 2 &&
  meanings.every(
    (meaning) => meaning.kind !== 'place' || !meaning.color || meaning.color === placeNamed(meaning.place).color,
  ) &&
  lightsOf(meanings).every((light, _, all) =>
    all.every((other) => light === other || lightsTogether[light].includes(other)),
  )

/** Whether what is unwanted shows nevertheless: a wood without trees, a night without its moon. */
export const isShownIn = (shown: PlaceName[], light: Light) => (unwanted: Meaning) => {
  if (unwanted.kind === 'light') return lights[unwanted.light].sky[1] === light.sky[1]
  if (unwanted.kind === 'place') return shown.includes(unwanted.place)
  const part = unwanted.kind === 'thing' ? unwanted.icon : unwanted.kind === 'weather' ? unwanted.weather : undefined
  return shown.some((place) => part !== undefined && placeNamed(place).parts === part)
}

/** Whether people and things can be drawn as the prompt has them. */
export function canStandTogether(meanings: Meaning[], things: Of<'thing'>[]): boolean {
  const does = (kind: Meaning['kind']) => meanings.some((meaning) => meaning.kind === kind)
  const hasPeople = does('person') || does('trade') || does('character')
  const standing = things.filter(({ icon }) => !(icon in flying))
  if (things.some(({ icon, color }) => color && !mainColors.has(icon))) return false
  if (hasPeople && things.some(({ icon, isRole }) => !isRole && worn.has(icon) && !does('use'))) return false
  const isOneOf = (sorts: string[]) => (thing: Of<'thing'>) => sorts.includes(thing.sort ?? '')
  const tools = things.filter(({ isRole }) => isRole).filter(isOneOf(['held', 'games']))
  const hasAnimals = things.some(isAnimal)
  const first = meanings.find(({ kind }) => ['thing', 'person', 'trade'].includes(kind))
  const isRobot = first?.kind === 'thing' && first.icon === 'robot'
  // Only portraits wear anything.
  const isDressed =
    does('trade') ||
    does('character') ||
    ofKind(meanings, 'deed').some(({ deed }) => !/walking|running|dancing|playing/.test(deed)) ||
    (!hasPeople && hasAnimals)
  if (isDressed && things.some(({ icon }) => canBeWorn(icon))) return false
  // A bear has no fishing rod and drinks from no glass.
  const hasGlass = things.some(({ icon, isRole }) => icon === 'glass-of-milk' && !isRole)
  if (!hasPeople && !isRobot && (hasGlass || tools.length > 0) && things.some((one) => isAnimal(one) && !one.isRole))
    return false
  const isTaking = ofKind(meanings, 'use').some(({ sorts }) => sorts.includes('music reading held'))
  if (!hasPeople && first?.kind === 'thing' && isAnimal(first) && isTaking) return false
  // Nobody can tell who lies and who sits.
  if (new Set(ofKind(meanings, 'posture').map(({ isFlat }) => isFlat)).size > 1) return false
  // «ربات به بچه‌ها درس می‌دهد»: it would be a teacher who does.
  const isDoer = first?.kind === 'thing' && (isRobot || isAnimal(first))
  if (isDoer && meanings.some(({ kind, isRole }) => kind === 'trade' && isRole)) return false
  // Nobody is seen under a sofa or a ship, a wall clock hangs, and in mud («تو گل») grow no flowers.
  const holder = things.find(({ holdsOthers }) => holdsOthers === 'on')
  const isLow = (thing: Thing) =>
    thing.icon === 'fallen-leaf' || ['furniture', 'sea'].includes(thing.sort ?? '') || isVehicle(thing)
  if (things.some((thing) => thing.holdsOthers === 'under' && isLow(thing))) return false
  // Who is ill lies in the bed that a nurse stands at.
  if (does('trade') && does('person') && things.some(({ icon }) => icon === 'bed')) return false
  // Fish swim below the boat, where nobody sees them.
  if (things.some(({ sort }) => sort === 'underwater') && things.some(({ icon }) => /boat|ship/.test(icon)))
    return false
  // Nor is anybody under water who can't swim.
  const isDry = (thing: Thing) =>
    isAnimal(thing) && !/sea|ice/.test(thing.sort ?? '') && !/turtle|frog/.test(thing.icon)
  const isUnderWater = ofKind(meanings, 'place').some(({ place }) => place === 'underwater')
  if (isUnderWater && ((hasPeople && !does('deed')) || things.some(isDry))) return false
  // Nobody plays with a real car.
  const isPlaying = ofKind(meanings, 'deed').some(({ deed }) => deed === 'playing')
  if (isPlaying && things.some(({ icon, sort }) => sort === 'street' && !isBehind(icon) && sizeOf(icon, sort) > 400))
    return false
  const isFlower = holder && cuddly.has(holder.icon) && !isAnimal(holder)
  if (isFlower && things.some((thing) => thing !== holder && sizeOf(thing.icon, thing.sort) > 100)) return false
  if (holder?.icon === 'brick' && things.some(isSmall)) return false
  if (holder && cuddly.has(holder.icon) && hasPeople) return false
  // Only what has wings flies.
  const isSkyAbove = lightsOf(meanings).some((light) => light === 'moon' || light === 'sunny')
  if (does('flight') && !isSkyAbove && standing.length === things.length && (hasPeople || things.length > 0))
    return false
  // Nobody eats a ball.
  const isUsed = ({ sorts }: Of<'use'>) =>
    things.some(({ icon, sort = icon }) => [icon, sort].some((name) => sorts.split(' ').includes(name))) ||
    (sorts.includes('held') && things.some(({ icon }) => ['balloon', 'kite'].includes(icon))) ||
    (/held|shoulder/.test(sorts) && meanings.some(isChild))
  return meanings.every((meaning) => meaning.kind !== 'use' || isUsed(meaning))
}
