import { atWork, isAtWork } from './at-work.ts'
import { type Being, isAlive, isBall, isTall, type Scene, sizeOf, thing } from './being.ts'
import { type Deed, deeds } from './deeds.ts'
import { drawEating, isEating } from './draw-eating.ts'
import { drawThing } from './draw-thing.ts'
import { figureOf, framed, joined, shirts } from './figure-of.ts'
import { type Drawn, type Figure, heightOf, withDarkHair } from './figures.ts'
import { canBeIn, drawAfloat } from './icons.ts'
import { leapt, trimmed } from './leaping.ts'
import { facts } from './lexicon.ts'
import { moving } from './moving.ts'
import type { Pose, Who } from './postures.ts'
import { aroundCloth, atTable, bearing, bears, closeUp, type Subject, seated, seatIn } from './seated.ts'
import { isTable, setOut } from './set-out.ts'

const most = 7

/** Everybody and everything in a scene; what can't be drawn so is added to what is undrawn. */
export function compose(scene: Scene, isInside: boolean, ownSeat: string | undefined): Subject[] {
  const isAlone = scene.beings.length === 1 && scene.beings[0]!.near.length === 0
  let shirt = 0
  const alike = new Map<string, number>()
  const person = (one: Being, pose?: Pose, more?: Partial<Figure>) => {
    const index = alike.get(one.icon) ?? 0
    alike.set(one.icon, index + 1)
    const figure = figureOf(one, index, shirts[shirt++ % shirts.length]!, pose, more)
    const umbrella = one.holds.find(({ icon }) => icon === 'umbrella')
    const isWide = umbrella?.scale === 1 || one.holds.some(({ icon, count }) => icon === 'balloon' && count > 1)
    return {
      ...figure,
      width: isWide ? Math.max(330, figure.width) : figure.width,
      height: umbrella ? figure.height * (umbrella.scale > 1 ? 1.42 : 1.2) : figure.height,
    }
  }
  const fail = (one: Being) => {
    scene.undrawn.push(one.text)
    return []
  }
  /** Each as often as it is named. */
  const drawn = (named: Being, pose?: Pose): Subject[] => {
    // Indoors flowers stand in a vase.
    const isCut = isInside && /^(?:hibiscus|rose|tulip|blossom)$/.test(named.icon) && !named.goes
    const one = isCut
      ? { ...named, icon: 'vase', count: 1, color: named.color ?? facts.get(named.icon)?.main ?? '#f4f4f4' }
      : named.icon === 'aril'
        ? { ...named, icon: 'pomegranate', count: 1 }
        : named.icon === 'goldfish-bowl' && named.count === 2
          ? { ...named, icon: 'goldfish-pair', count: 1 }
          : named.color === 'colorful' && (named.count < 2 || named.load.length > 0)
            ? { ...named, color: undefined }
            : named
    const copies = Array.from({ length: one.count }, (_, index) => index)
    const own = one.kind === 'person' ? one.deeds.map((name) => (deeds[name] as Deed).icon).find(Boolean) : undefined
    if (own && !pose) return one.holds.length > 0 ? fail(one) : copies.map(() => pictured(own, one))
    if (one.kind === 'person') return copies.map(() => standing(person(one, pose), one))
    // «لباس» by itself hangs nowhere, but can be held.
    if (one.kind === 'part' || (one.kind === 'garment' && !/^(?:t-shirt|scarf)$/.test(one.icon))) return fail(one)
    if (one.load.length > 0 || isTable(one)) return copies.flatMap(() => laden(one))
    const subject = drawThing({ ...one, color: one.color === 'colorful' ? undefined : one.color }, isAlone)
    // A colour that its picture can't have.
    if (!subject || (one.color && one.color !== 'colorful' && !canBeIn(one.icon, one.color))) return fail(one)
    if (one.isCenter) return [{ ...subject, isCenter: true }]
    if (one.second)
      return copies.map((index) => drawThing({ ...one, color: index % 2 ? one.second : one.color }, isAlone)!)
    if (one.color !== 'colorful' || one.count < 2) return copies.map(() => subject)
    return copies.map((index) => drawThing({ ...one, color: palette[index % palette.length] }, isAlone)!)
  }
  const laden = (one: Being): Subject[] => {
    if (one.kind === 'vehicle' && one.load.every(({ icon, kind }) => kind === 'plant' || icon === 'bouquet'))
      return drawn({ ...one, load: [] }).map((each) => trimmed(each, one.load))
    // «سبد تخم‌مرغ رنگی»
    const goods = one.load
      .map((each) => (each.color === 'colorful' ? { ...each, count: Math.max(5, each.count) } : each))
      .flatMap((each) => drawn(each, one.icon === 'bed' ? 'lying' : undefined))
    if (one.icon === 'cloth') return [aroundCloth([], goods)]
    if (isTable(one)) return [atTable([], goods, one.icon === 'korsi')]
    if (one.icon === 'framed-picture') return [framed(one)]
    if (bears(one.icon)) return [bearing(one.icon, one.color, goods)]
    const held = seated(one.icon, one.color, goods)
    return held ? [held] : fail(one)
  }
  // In a café people sit at a table, in a hospital on chairs.
  const guests = scene.beings.filter(
    ({ pose, at, kind }) => ownSeat && (pose === 'floor' || pose === 'lying') && !at && kind === 'person',
  )
  const shared = { ...thing(ownSeat ?? 'table'), isUsual: true }
  for (const one of guests) one.at = { how: 'on', what: ownSeat === 'chair' ? { ...shared } : shared }
  setOut(scene, isInside)
  const isSeatOf = new Map<Being, Being[]>()
  const all = scene.beings
  for (const one of all) if (one.at) isSeatOf.set(one.at.what, [...(isSeatOf.get(one.at.what) ?? []), one])
  const done = new Set<Being>()
  const subjects = all.flatMap((one): Subject[] => {
    if (done.has(one)) return []
    const near = nearby(
      one.near.flatMap((each) =>
        each.at
          ? (seated(each.at.what.icon, undefined, drawn(each, each.pose ?? seatIn(each.at.what.icon)?.pose)) ??
            fail(each))
          : drawn(each),
      ),
    )
    if (one.joint) return [...near, joined(one, shirt++)]
    if (isEating(one)) {
      const eater: Subject = { ...drawEating(one), at: 'ground' }
      return Array.from({ length: one.count }, () => eater)
    }
    // Who is fed or stroked looks at them.
    if (
      one.kind === 'person' &&
      !one.facing &&
      one.deeds.some((name) => /^(?:feed|pet|give|nurse|hug|teach)$/.test(name))
    )
      for (const [index, each] of near.entries())
        if (one.near.every(({ kind }) => kind === 'animal'))
          near[index] = { ...each, drawing: `<g transform="scale(-1 1)">${each.drawing}</g>` }
    const it = near.at(-1)
    if (it && !one.at && isAtWork(one)) {
      const mates = all.filter(
        (other) => other !== one && !other.at && other.near.length === 0 && isAtWork(other) && !done.has(other),
      )
      const workers = [one, ...mates].flatMap((each) => Array.from({ length: each.count }, () => each))
      for (const each of mates) done.add(each)
      return [
        ...near.slice(0, -1),
        atWork(
          workers.map((each) => ({ one: each, draw: (more) => person(each, undefined, more) })),
          it,
        ),
      ]
    }
    if (!one.at) return isBallGame(one, all) ? around(one, all, near, done, drawn) : [...near, ...drawn(one)]
    const { how, what } = one.at
    const together = isSeatOf.get(what)!
    for (const each of together) done.add(each)
    const others = nearby(together.flatMap((each) => each.near.flatMap((other) => drawn(other))))
    const seat = seatIn(what.icon)?.pose
    const pose = (each: Being): Pose | undefined =>
      // Asleep on a chair, awake in a bed.
      each.kind === 'person' && /^(?:chair|bench|automobile|bus)$/.test(what.icon)
        ? seat
        : each.pose === 'flat' && what.icon === 'bed'
          ? 'lying'
          : /^(?:lying|flat)$/.test(each.pose ?? '') || (seat === 'standing' && each.pose)
            ? each.pose
            : seat
    if (isTable(what) && how !== 'under') {
      // Nobody carries a table into the park.
      const isCloth = what.icon === 'cloth' || (what.isUsual && !isInside)
      const people = together.filter((each) => each.kind === 'person')
      const laid = [...together.filter((each) => !people.includes(each)), ...what.load].flatMap((each) => drawn(each))
      const sitting = people.flatMap((each) => drawn(each, isCloth ? 'floor' : 'behind'))
      if (what.icon === 'cloth' && laid.length === 0)
        laid.push(...['basket', 'hot-beverage', 'flatbread'].flatMap((icon) => drawn(thing(icon))))
      return [...others, isCloth ? aroundCloth(sitting, laid) : atTable(sitting, laid, what.icon === 'korsi')]
    }
    if (how === 'over') {
      const [it] = drawn(what)
      const who = together.flatMap((each) => drawn(each, 'standing'))
      return it ? [leapt(it, who)] : []
    }
    if (how === 'under' && isTall(what)) {
      const tree = drawn(what).map((each) => ({ ...each, isAbove: true }))
      return [...tree, ...others, ...together.flatMap((each) => drawn(each))]
    }
    if (how === 'under' && what.icon !== 'table') return fail(what)
    // Each has a horse of their own.
    if (
      together.length === 1 &&
      one.count > 1 &&
      /horse|camel|donkey|elephant|motorcycle|scooter|skateboard|swing|prayer-rug|hibiscus|sunflower|rose|tulip|blossom/.test(
        what.icon,
      )
    ) {
      const each = drawn(one, pose(one)).flatMap((rider) => seated(what.icon, what.color, [rider]) ?? fail(what))
      return [...others, ...each.map((rider) => ({ ...rider, goes: one.goes ? 420 : 0 }))]
    }
    // Each on a swing of their own.
    if (together.length > 1 && /^(?:swing|horse|donkey|camel|skateboard|motorcycle)$/.test(what.icon)) {
      const all = together.flatMap((each) => seated(what.icon, what.color, drawn(each, pose(each))) ?? fail(what))
      return [...others, ...all.map((each) => ({ ...each, goes: one.goes ? 420 : 0 }))]
    }
    const inside = together.flatMap((each) => drawn(each, pose(each)))
    const holder = seated(what.icon, what.color, inside)
    if (!holder) return fail(what)
    const held = what.kind === 'vehicle' ? trimmed(holder, what.load) : holder
    // No wall walks with the cat on it.
    const isFixed = !/vehicle|animal/.test(what.kind) && !/board|sled|stroller|barrow|carriage|leaf/.test(what.icon)
    const goes = Math.max(
      ...together.map(({ goes }) => (goes === 'along' && !isFixed ? 420 : 0)),
      what.kind === 'vehicle' && one.kind === 'person' ? 420 : 0,
    )
    return [...others, { ...held, goes }]
  })
  if (subjects.length > most) scene.undrawn.push(all.at(-1)!.text)
  const isStillLife =
    isInside &&
    subjects.length > 0 &&
    [...all, ...all.flatMap(({ at }) => at?.what ?? [])].every(
      (one) => !isAlive(one) && one.kind !== 'furniture' && sizeOf(one) <= 260,
    )
  if (isStillLife && subjects.every(({ at }) => at === 'ground'))
    return [closeUp(subjects, scene.backdrop === undefined)]
  // They sit around the fire.
  const center = subjects.find(({ isCenter }) => isCenter)
  if (!center) return subjects
  const others = subjects.filter((one) => one !== center)
  return others.toSpliced(Math.ceil(others.length / 2), 0, center)
}

/** A house that somebody paints is as near as they are. */
const nearby = (subjects: Subject[]) =>
  subjects.map((one): Subject => (one.at === 'behind' ? { ...one, at: 'ground' } : one))

/** Somebody whom the icons show doing it. */
function pictured(deed: string, { icon }: Being): Subject {
  const who = /woman|girl/.test(icon) ? 'woman' : 'man'
  const isAfloat = /swimming|surfing|rowing/.test(deed)
  // Of swimmers little shows.
  const size = (deed === 'swimming' ? 230 : 400) * heightOf(icon as Who)
  const drawing = withDarkHair(
    drawAfloat(/er$/.test(deed) ? `${deed}-medium-light` : `${who}-${deed}-medium-light`, {
      size,
      y: deed === 'swimming' ? 25 : 0,
    }),
  )
  return {
    at: isAfloat ? 'water' : 'ground',
    goes: 260,
    width: size * 0.85,
    height: size,
    drawing: `<g ${moving('hop', 7, 1.4)}>${drawing}</g>`,
  }
}

const palette = ['#d92b2b', '#2f7de1', '#3a9a4b', '#f2c230', '#ee8a2e', '#8557c9']

const isBallGame = (one: Being, all: Being[]) =>
  one.near.some(isBall) && (one.count > 1 || all.some((other) => other !== one && other.deeds.includes('game')))

/** The ball is between those who play. */
function around(
  one: Being,
  all: Being[],
  near: Subject[],
  done: Set<Being>,
  drawn: (one: Being) => Subject[],
): Subject[] {
  const players = all.filter((other) => other === one || (other.deeds.includes('game') && !other.at))
  for (const each of players) done.add(each)
  const figures = players.flatMap((each) => drawn(each))
  const half = Math.ceil(figures.length / 2)
  return [...figures.slice(0, half), ...near, ...figures.slice(half)]
}

const standing = (drawn: Drawn & { pose: Pose }, one: Being): Subject => ({
  ...drawn,
  at:
    one.deeds.includes('swim') ||
    one.deeds.includes('surf') ||
    one.deeds.includes('boat') ||
    one.deeds.includes('splash')
      ? 'water'
      : 'ground',
  goes: one.goes && one.goes !== 'off' ? (drawn.pose === 'running' ? 420 : 220) : 0,
  hanging: drawn.pose === 'sitting' ? (108 * drawn.height) / 373 : 0,
})
