import { canStandTogether } from './can-be-drawn.ts'
import type { Posture } from './draw-people.ts'
import { drawThing, isBall, isVehicle } from './draw-thing.ts'
import { drawCarried, drawHeld, drawHugged, handedOut } from './hands.ts'
import { animalMoods, peopleOf } from './people-of.ts'
import { aroundCloth, atTable, bearing, hidesHands, postureIn, type Subject, seated } from './seated.ts'
import { isBehind } from './sizes.ts'
import { isAnimal, isSmall } from './thing-words.ts'
import { borneIn, isMeal, isSpread, most, repeated, thingsIn, unique } from './things-in.ts'
import { isChild, type Meaning, type Of, ofKind, vocabulary } from './vocabulary.ts'

type Thing = Of<'thing'>

/** Everybody and everything that a prompt names; nothing where one of them can't be drawn so. */
export function subjectsOf(meanings: Meaning[], isInRoom: boolean): Subject[] | undefined {
  const all = <Kind extends Meaning['kind']>(kind: Kind) => ofKind(meanings, kind)
  const things = thingsIn(meanings)
  if (!canStandTogether(meanings, things)) return undefined
  // «باغ سیب», «نانوایی»: others may pick apples or buy bread there.
  const { bearers, borne } = borneIn(things, all('use'))
  const holder = bearers.length > 0 ? undefined : holderOf(things, meanings)
  const apart = [holder, ...borne, ...bearers]
  const isPicked =
    all('use').some(({ sorts }) => sorts.includes('food')) && bearers.some(({ icon }) => /tree$/.test(icon))
  const others = [...things.filter((thing) => !apart.includes(thing)), ...(isPicked ? borne.slice(0, 1) : [])]
  const { people, hugged } = peopleIn(meanings, holder, others)
  const [trades, uses] = [all('trade'), all('use')]
  const isAsleep = all('mood').some(({ mood }) => mood === 'sleeping')
  // Nobody can tell which of them sleeps.
  if (hugged && isAsleep) return undefined
  // Whoever works in a room has a table.
  const isRobot = people.length + trades.length === 0 && things.some(({ icon }) => icon === 'robot')
  const held = people.length + all('character').length
  const hands = isRobot ? 1 : trades.length === 0 ? held : isInRoom || trades.length > 1 ? 0 : 1
  const areFree = !isAsleep && all('cloth').length === 0 && !(holder && isSmall(holder))
  const { onHead, inHands, beside } = handedOut(others, areFree ? hands : 0, meanings)
  const hasPeople = people.length + trades.length > 0
  const { seat, laid } = laidOut(beside, { meanings, isInRoom, hasPeople, holder, isHolding: inHands.length > 0 })
  const isSeated = all('posture').length > 0
  const isFlat = all('posture').some((one) => one.isFlat)
  const hasUmbrella = inHands.some(({ icon }) => icon === 'umbrella')
  const isDone = ({ isShared }: Meaning) => isShared !== undefined
  const isCarried = uses.some(({ sorts }) => sorts.startsWith('shoulder'))
  const isWorking =
    all('deed').length === 0 &&
    beside.some((one) => !isBehind(one.icon) && one.icon !== 'television' && (isDone(one) || uses.some(isDone)))
  const drawn = peopleOf({
    people,
    deeds: all('deed'),
    trades: unique(trades.filter((one) => !isNamedToo(one, trades))).flatMap(repeated),
    characters: all('character').flatMap(repeated),
    moods: all('mood'),
    looks: all('look'),
    scarves: all('headscarf'),
    allClothes: all('clothes'),
    hasThings: things.length > 0,
    worn: onHead,
    held: hugged ? (isCarried ? drawCarried : drawHugged)(hugged) : drawHeld(inHands, people.length),
    // Two share an umbrella.
    areAllBusy: hasUmbrella
      ? people.length !== 2
      : !hugged && [...inHands, ...uses].every(({ isShared }) => isShared !== false),
    isGoing: all('drive').length > 0 && !things.some(isVehicle),
    posture: postureFor({ holder, seat, isAsleep, isSeated, isPlaying: things.some(isBall), isWorking, isFlat }),
  })?.map((one) => (all('queue').length > 0 ? { ...one, width: one.width * 0.7 } : one))
  if (!drawn || drawn.length + things.length - laid.length - borne.length > most || laid.length > 8) return undefined
  if (holder && inHands.length > 0 && hidesHands(holder.icon)) return undefined
  // No doctor lies down beside the patient.
  if (holder && trades.length > 0 && drawn.length > 1) return undefined

  const state = {
    rest: drawn.length === 0 && (isAsleep || isFlat) ? 'sleeping' : isSeated ? 'sitting' : 'standing',
    isGoing: all('deed').length + all('drive').length > 0,
    held: isRobot ? drawHeld(inHands, 1) : '',
    isSwimming: all('deed').some(({ deed }) => deed === 'swimming'),
    isFlying: all('flight').length + all('sky').length > 0,
    isLeaping: uses.some(({ sorts }) => sorts.startsWith('dolphin')),
    isAlone: drawn.length === 0 && !holder,
    isSmoking: uses.some(({ sorts }) => sorts.startsWith('house')),
    feeling: drawn.length === 0 ? animalMoods[all('mood')[0]?.mood ?? ''] : undefined,
  } as const
  const draw = (some: Thing[], isGoing = state.isGoing) => some.map((thing) => drawThing(thing, { ...state, isGoing }))
  // Each has a glass of their own.
  const glasses = drawn.length < 4 ? Math.max(1, drawn.length) : 1
  const served = laid.flatMap((thing) => repeated({ ...thing, count: thing.sort === 'drink' ? glasses : 1 }))
  const standing = beside.filter((thing) => !laid.includes(thing))
  const [balls, rest, onTable, goods] = [
    draw(standing.filter(isBall)),
    draw(standing.filter((thing) => !isBall(thing))),
    draw(served, false),
    draw(borne, false),
  ]
  if (!areDrawn(balls) || !areDrawn(rest) || !areDrawn(onTable) || !areDrawn(goods)) return undefined
  rest.push(...bearers.map((one) => ({ ...bearing(one.icon, one.color, goods), isAbove: one.holdsOthers === 'under' })))
  if (seat) {
    const party = seat === 'cloth' ? aroundCloth(drawn, onTable) : atTable(drawn, onTable, seat === 'korsi')
    return [party, ...balls, ...rest]
  }
  // The ball is between those who play.
  const half = Math.ceil(drawn.length / 2)
  const together = [...drawn.slice(0, half), ...balls, ...drawn.slice(half), ...rest]
  if (!holder) return together
  // Nobody sits in the basket with the fruit, nobody else on the rider's horse, and no television on the sofa.
  const isInside = (one: Subject) => {
    if (one.at === 'behind') return false
    if (isSmall(holder)) return !drawn.includes(one)
    return drawn.includes(one) || ((!holder.isRole || drawn.length === 0) && !one.isApart)
  }
  const inside = together.filter(isInside)
  if (inside.length === 0) return drawn.length > 0 ? undefined : [drawThing(holder, state)!]
  const one = seated(holder.icon, holder.color, inside)
  return one && [...together.filter((one) => !isInside(one)), { ...one, goes: isVehicle(holder) ? 420 : 0 }]
}

/** «معلم درس می‌دهد» is one teacher. */
const isNamedToo = (one: Of<'trade'>, all: Of<'trade'>[]) =>
  one.isRole === true && all.some((other) => !other.isRole && other.trade === one.trade)

const areDrawn = (subjects: (Subject | undefined)[]): subjects is Subject[] =>
  subjects.every((one) => one !== undefined)

interface Party {
  meanings: Meaning[]
  isInRoom: boolean
  hasPeople: boolean
  isHolding: boolean
  holder: Thing | undefined
}

interface Laid {
  seat: 'cloth' | 'table' | 'korsi' | undefined
  laid: Thing[]
}

/** What lies on a table, or on a cloth on the ground, at which everybody sits. */
function laidOut(beside: Thing[], { meanings, isInRoom, hasPeople, isHolding, holder }: Party): Laid {
  const has = (kind: Meaning['kind']) => meanings.some((meaning) => meaning.kind === kind)
  const laid = beside.filter((thing) => isSpread(thing) || (thing.icon === 'television' && !hasPeople))
  if (has('cloth')) return { seat: 'cloth', laid }
  if (meanings.some(({ isQuilted }) => isQuilted)) return { seat: 'korsi', laid }
  if (holder) return { seat: undefined, laid: [] }
  const isWorking = ofKind(meanings, 'trade').some(({ trade }) => trade === 'technologist')
  const isAtTable = laid.length > 0 || has('table') || isWorking || (has('posture') && (isHolding || has('trade')))
  const isPlayed = hasPeople && laid.some(({ icon }) => /chess|backgammon|keyboard/.test(icon))
  if (isPlayed || (isInRoom && isAtTable)) return { seat: 'table', laid }
  // Nobody sits down to what they only buy.
  const uses = ofKind(meanings, 'use')
  const isEaten = uses.length === 0 || uses.some(({ sorts }) => !sorts.includes('music'))
  const isMealtime =
    isEaten &&
    !beside.some(isAnimal) &&
    laid.some((thing) => (hasPeople ? /food|drink/.test(thing.sort ?? '') : isMeal(thing)))
  return isMealtime && !isInRoom ? { seat: 'cloth', laid } : { seat: undefined, laid: [] }
}

/** What the others are in or on; everybody is seen before an oven or a school, also who is in it. */
function holderOf(things: Thing[], meanings: Meaning[]): Thing | undefined {
  const people = (['person', 'trade', 'character'] as const).flatMap((kind) => ofKind(meanings, kind))
  // Pines aren't in pines.
  const areAlike = people.length === 0 && things.every(({ icon }) => icon === things[0]!.icon)
  if (areAlike && !things[0]?.isRole) return undefined
  if (people.length > 0 && things.some(({ icon }) => icon === 'umbrella')) return undefined
  return things.find(({ icon, holdsOthers }) => {
    const isEntered = isBehind(icon) ? !/^house$|tree$/.test(icon) : /oven|stove|fridge|machine|tent|mirror/.test(icon)
    return holdsOthers === 'on' && !isEntered
  })
}

function peopleIn(meanings: Meaning[], holder: Thing | undefined, others: Thing[]) {
  // «زن کشاورز» is one; whom a nurse gives something is somebody else.
  const isNextTo = (at: number, step: 1 | -1): boolean => {
    const kind = meanings[at + step]?.kind
    return kind === 'adjective' || kind === 'color' ? isNextTo(at + step, step) : kind === 'trade'
  }
  const isBoth = (person: Meaning) => isNextTo(meanings.indexOf(person), 1) || isNextTo(meanings.indexOf(person), -1)
  const hasTrade = ofKind(meanings, 'trade').some(({ isRole }) => !isRole)
  const people = unique(ofKind(meanings, 'person'))
    .map((person) => (hasTrade && !isBoth(person) ? { ...person, isRole: true } : person))
    .flatMap(repeated)
  if (ofKind(meanings, 'queue').length > 0) {
    const waiting = people.length > 1 ? people : [...people, ...ofKind(vocabulary.get('مردم')!, 'person')]
    return { people: Array.from({ length: 5 }, (_, index) => waiting[index % waiting.length]!), hugged: undefined }
  }
  const isAnybodyElse = ofKind(meanings, 'trade').length + ofKind(meanings, 'character').length > 0
  // Whoever lies in a cradle is a baby.
  if (holder?.icon === 'cradle' && people.length > 0 && people.every(isChild))
    return { people: people.map((one) => ({ ...one, who: 'baby' as const })), hugged: undefined }
  // «اسب‌سواری» says that somebody does.
  if (people.length === 0 && !isAnybodyElse && holder?.isRole && others.length === 0) {
    people.push({ kind: 'person', who: 'man' })
  }
  // «فوتبال بازی کردن»
  if (
    people.length === 0 &&
    !isAnybodyElse &&
    others.length > 0 &&
    others.every(isBall) &&
    ofKind(meanings, 'deed').length > 0
  ) {
    people.push({ kind: 'person', who: 'boy' }, { kind: 'person', who: 'boy' })
  }
  // No newborn stands beside its mother.
  const isHugging =
    others.length === 0 &&
    ((people.length === 2 && ofKind(meanings, 'use').length > 0) ||
      (new Set(people.map(({ who }) => who)).size > 1 && people.some(({ who }) => who === 'baby')))
  const child = isHugging ? people.findLastIndex(isChild) : -1
  const [hugged] = child < 0 ? [] : people.splice(child, 1)
  return { people, hugged }
}

interface Stay {
  holder: Thing | undefined
  seat: Laid['seat']
  isAsleep: boolean
  isSeated: boolean
  isFlat: boolean
  isPlaying: boolean
  /** On what stands beside them. */
  isWorking: boolean
}

function postureFor({ holder, seat, isAsleep, isSeated, isFlat, isPlaying, isWorking }: Stay): Posture | undefined {
  if (seat) return seat === 'cloth' ? 'on-floor' : 'behind'
  const inHolder = holder && !isSmall(holder) ? postureIn(holder.icon) : undefined
  if (isAsleep && inHolder !== 'behind' && holder?.icon !== 'chair') return 'lying'
  if (isFlat && inHolder !== 'behind') return 'flat'
  return inHolder ?? (isSeated ? 'on-floor' : isPlaying ? 'playing' : isWorking ? 'working' : undefined)
}
