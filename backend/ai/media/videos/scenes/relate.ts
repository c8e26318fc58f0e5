import { type Being, isAlive, isFlying, isSmall, isTall, type Phrase, type Scene, sizeOf } from './being.ts'
import { facts } from './lexicon.ts'
import type { PlaceName } from './places.ts'
import { holds, seatIn } from './seated.ts'

/** Seen from inside they are rooms. */
export const inner: Partial<Record<string, PlaceName>> = {
  house: 'room',
  school: 'classroom',
  hospital: 'hospital',
  'convenience-store': 'stall',
  'department-store': 'stall',
  hotel: 'room',
  bank: 'office',
  'bullet-train': 'cabin',
  bus: 'cabin',
  airplane: 'cabin',
}

export const isWorn = ({ icon }: Pick<Being, 'icon'>) =>
  /hat$|cap$|helmet|glasses|crown|mask|^scarf|headphone|^ribbon$/.test(icon)

export function add(scene: Scene, beings: Being[]) {
  for (const one of beings)
    if (!scene.beings.includes(one) && one.kind !== 'part' && !one.isTaken && !one.isLoose && !isThere(scene, one))
      scene.beings.push(one)
}

/** An oven that somebody bakes in is there already. */
const isThere = ({ beings }: Scene, { icon, kind }: Being) =>
  !['person', 'animal'].includes(kind) &&
  beings.some(({ near, at }) => [...near, ...(at ? [at.what, ...at.what.load] : [])].some((one) => one.icon === icon))

/** From now on it is drawn with somebody who has to do with it. */
export function take(scene: Scene, one: Being) {
  one.isTaken = true
  scene.beings = scene.beings.filter((other) => other !== one)
}

/** What a preposition says of somebody or something: where they are, what they have, who is with them. */
export function relate(scene: Scene, whom: Being[], { how, beings, text }: Phrase): void {
  const [first] = beings
  // «گلی تو دستش»
  if (!first || first.kind === 'part') return
  if (first.kind === 'garment' || (how === 'with' && /^(?:t-shirt|dress)$/.test(first.icon) && whom.some(isAlive))) {
    if (whom.some(({ icon }) => /snowman|scarecrow|teddy/.test(icon))) return
    first.isTaken = true
    if (whom.filter((one) => dress(one, first)).length === 0) scene.undrawn.push(text)
    for (const one of beings.slice(1)) give(scene, whom, one)
    return
  }
  // «آتش تو شومینه»
  if (
    /^(?:fireplace|oven|barbecue|heater)$/.test(first.icon) &&
    whom.some(({ icon }) => /^(?:fire|kebab)$/.test(icon))
  ) {
    for (const one of whom) take(scene, one)
    add(scene, beings)
    return
  }
  // «گل نرگس تو گلدون»
  const [flower] = whom
  if (/^(?:vase|glass-of-water)$/.test(first.icon) && flower?.kind === 'plant') {
    first.icon = 'vase'
    first.color ??= flower.color ?? facts.get(flower.icon)?.main ?? '#f4f4f4'
    take(scene, flower)
    add(scene, [first])
    return
  }
  // It has a dish of its own.
  const isServed = whom.every(({ icon }) =>
    /^(?:curry-rice|ice-cream|shaved-ice|yogurt|nuts|pot-of-food|green-salad)/.test(icon),
  )
  if (/^(?:bowl|pot-of-food)$/.test(first.icon) && isServed) {
    first.isTaken = true
    return
  }
  if (first.icon === 'clothesline' && whom.every(({ icon }) => icon === 't-shirt')) {
    for (const one of whom) take(scene, one)
    add(scene, [first])
    return
  }
  // «نهنگ وسط ابرها»
  if (first.icon === 'cloud' && (how === 'in' || how === 'on')) {
    take(scene, first)
    scene.places.push({ place: 'clouds', isAround: false })
    return
  }
  // «ساعت روی دیوار»
  if (how === 'on' && first.icon === 'brick' && whom.every(({ icon }) => /clock|picture|mirror|calendar/.test(icon))) {
    first.isTaken = true
    for (const one of whom) one.isHung = true
    scene.places.push({ place: 'wall', isAround: false })
    return
  }
  // «تو ترافیک»
  if (first.isSight && first.kind === 'vehicle') {
    add(
      scene,
      beings.filter(({ icon }) => whom.every(({ at }) => at?.what.icon !== icon)),
    )
    return
  }
  // «گل روی دیوار» grows there.
  if (first.icon === 'brick' && whom.some(({ kind }) => kind === 'plant')) scene.undrawn.push(text)
  // «شمع روی کیک»
  if (how === 'on' && /cake$/.test(first.icon) && whom.every(({ icon }) => icon === 'candle')) {
    if (first.icon === 'plain-cake') Object.assign(first, { icon: 'birthday-cake', color: '#8a5a38' })
    for (const one of whom) take(scene, one)
    add(scene, beings)
    return
  }
  // «پروانه روی دست پیرمرد»
  if (how === 'on' && first.kind === 'person' && whom[0] && !isTall(whom[0]) && sizeOf(whom[0]) <= 130) {
    Object.assign(first, { left: 'out', inLeft: whom[0] })
    take(scene, whom[0])
    add(scene, beings)
    return
  }
  // «قایق میان نیلوفرها»
  if (how === 'in' && first.kind === 'plant' && whom.some(({ kind }) => kind === 'vehicle')) {
    add(scene, beings)
    return
  }
  // «باغبون بین گل‌ها»
  const isAmong = how === 'in' && first.kind === 'plant' && sizeOf(first) < 160
  if (isAmong && whom.some(({ kind }) => kind === 'person')) {
    first.isTaken = true
    scene.crop = first
    return
  }
  // In a whole tree nobody would see them well.
  const areSmall = whom.length > 0 && whom.every((one) => one.kind === 'animal' && sizeOf(one) < 200)
  if (how === 'on' && first.icon === 'deciduous-tree' && first.load.length === 0 && areSmall)
    Object.assign(first, { icon: 'branch', color: undefined })
  // On a roof they would hardly be seen.
  if (how === 'on' && first.kind === 'building' && whom.length > 0 && whom.every((one) => sizeOf(one) <= 150))
    scene.undrawn.push(text)
  if (how === 'around') first.isCenter = true
  // «اژدها از بالای قلعه رد می‌شود»
  if (how === 'above') for (const one of whom) if (one.icon === 'dragon') one.deeds.push('fly')
  // «قلبی از گل»
  if (how === 'from' && first.kind === 'plant' && whom.every(({ kind }) => kind === 'held')) scene.undrawn.push(text)
  // «تو عروسی»
  if (first.isSight && isAlive(first)) {
    add(scene, beings)
    return
  }
  if (how === 'with') {
    for (const one of beings) give(scene, whom, one)
    return
  }
  if (how === 'after') {
    // All go to the left, so whoever is chased stands there.
    const at = scene.beings.findIndex((one) => whom.includes(one))
    scene.beings.splice(Math.max(at, 0), 0, ...beings.filter(({ isLoose }) => !isLoose))
    return
  }
  // «مسجد روی فرش»
  if (how === 'on' && whom.some(isTall) && !isTall(first)) {
    scene.undrawn.push(text)
    return
  }
  // «ماهی قرمز تو تنگ»
  if (whom.length === 1 && whom[0]!.icon === first.icon && !isAlive(first)) return
  if (
    how === 'above' &&
    !isTall(first) &&
    !seatIn(first.icon) &&
    !whom.every((one) => isFlying(one) || one.goes === 'in')
  )
    scene.undrawn.push(text)
  // They stand beside a plane that has landed.
  if (isFlying(first) && first.kind === 'vehicle' && ['by', 'front', 'behind'].includes(how!)) first.pose = 'standing'
  const isTable = /^(?:table|korsi|cloth|prayer-rug)$/.test(first.icon)
  const isAt =
    (how !== 'under' || !/bus-stop|street-lamp/.test(first.icon)) &&
    (how === 'over' ||
      (how === 'above' && seatIn(first.icon) !== undefined && !whom.some(isFlying)) ||
      how === 'on' ||
      (how === 'in' && !(isTall(first) && first.isMany)) ||
      how === 'under' ||
      (isTable && how !== 'to' && how !== 'from'))
  const room = how === 'in' ? inner[first.icon] : undefined
  if (room) {
    first.isTaken = true
    scene.places.push({ place: room, isAround: false })
    return
  }
  if (first.icon === 'umbrella' && whom.length > 0) {
    const people = whom.filter(({ kind }) => kind === 'person')
    // Two share one.
    const [one] = people
    if (one?.count === 2 && people.length === 1) {
      one.count = 1
      const other = { ...one, holds: [...one.holds] }
      scene.beings.push(other)
      people.push(other)
    }
    if (people.length === 2 && first.count === 1) people[0]!.holds.push({ ...first, scale: 1.25 })
    else for (const one of people) one.holds.push(first)
    return
  }
  const hasRoom =
    isTable ||
    how === 'over' ||
    (how === 'under'
      ? isTall(first)
      : holds(
          first.icon,
          whom.every((one) => isSmall(one) || sizeOf(one) < 190),
        ))
  // Nobody stands on a cat, or is seen under a car; who bakes in an oven is beside it.
  if (isAt && whom.length > 0 && !hasRoom && (how !== 'in' || isAlive(first))) scene.undrawn.push(text)
  // «روی نیمکت زیر درخت»
  const isSeated = how === 'under' && whom.some(({ at }) => at)
  if (!isAt || whom.length === 0 || !hasRoom || isSeated) {
    add(scene, beings)
    return
  }
  for (const one of whom) one.at = { how: isTable && how !== 'under' ? 'on' : how!, what: first }
  take(scene, first)
  // «نان و پنیر روی سفره»
  if (isTable && whom.every((one) => isSmall(one))) first.load = first.load.filter(({ isUsual }) => !isUsual)
  add(scene, beings.slice(1))
}

export const canBear = ({ icon }: Being) =>
  /^(?:basket|bowl|tray|pickup-truck|articulated-lorry|package|table|cloth|wheelbarrow|potted-plant|cage|framed-picture|convenience-store|bottle|deciduous-tree|palm-tree|grape-tree)$/.test(
    icon,
  )

/** «با کلاه قرمز», «با سگش», «با چمدان», «کیک با شمع» */
function give(scene: Scene, whom: Being[], one: Being) {
  const people = whom.filter(({ kind }) => kind === 'person')
  const [owner] = whom
  // «با یه چتر»: both are under it.
  if (one.icon === 'umbrella' && people.length === 2 && one.count === 1) {
    people[0]!.holds.push({ ...one, scale: 1.25 })
    return
  }
  // «مسجدی با گنبد آبی»
  if (owner?.icon === one.icon && !isAlive(one)) {
    one.isTaken = true
    owner.color ??= one.color as string
    return
  }
  // Nobody carries their boots.
  if (people.length > 0 && /shoe|boot|sandal/.test(one.icon)) {
    one.isTaken = true
    scene.undrawn.push(one.text)
    return
  }
  // Under a coat nobody sees it.
  if (people.length > 0 && one.kind === 'garment') {
    one.isTaken = true
    scene.undrawn.push(one.text)
    return
  }
  // «زنی با چادر»
  if (one.icon === 'tent' && people.some(({ icon }) => /woman|girl/.test(icon))) {
    one.isTaken = true
    for (const each of people) dress(each, { ...one, icon: 'chador' })
    return
  }
  // They have theirs.
  if (owner && /snowman|scarecrow/.test(owner.icon) && (isWorn(one) || one.icon === 'carrot')) {
    one.isTaken = true
    if (one.color) scene.undrawn.push(one.text)
    return
  }
  if (isWorn(one) && whom.some(isAlive)) {
    for (const each of whom) {
      each.wears.push(one)
      if (each.kind === 'animal') scene.undrawn.push(one.text)
    }
  } else if (isAlive(one) || !owner) add(scene, [one])
  else if (people.length > 0 && (isSmall(one) || ['umbrella', 'balloon', 'kite'].includes(one.icon))) {
    for (const each of people) each.holds.push(one)
  } else if (one.icon === 'candle' && owner.icon === 'birthday-cake') {
    one.isTaken = true
    if (!one.isMany && one.count > 1) owner.icon = `cake-${one.count}`
  } else if (people.length === 0 && !isAlive(owner) && isSmall(one) && canBear(owner)) {
    if (!owner.load.some(({ icon }) => icon === one.icon)) owner.load.push(one)
  } else add(scene, [one])
}

/** Whether they can be drawn in it. */
export function dress(one: Being, garment: Being): boolean {
  if (one.kind !== 'person') return false
  const { icon, color } = garment
  if (garment.role) one.role = garment.role
  else if (icon === 'dress' && color === '#f4f4f4') one.role = 'bride'
  else if (icon === 'scarf' && /woman|girl/.test(one.icon)) one.scarf = color ?? '#8557c9'
  else if (icon === 'scarf') one.wears.push(garment)
  // «عشایر، چادر سیاه»
  else if (icon === 'chador' && !/woman|girl/.test(one.icon)) return false
  else if (icon === 'chador') Object.assign(one, { role: 'chador', scarf: color ?? '#2b2d33' })
  else if (icon === 'prayer-chador') Object.assign(one, { role: 'veiled', scarf: color ?? '#f3e6ea' })
  else if (icon === 'folk') one.role = /woman|girl/.test(one.icon) ? 'folk' : 'folkman'
  else if (icon === 'pupil') one.role = 'pupil'
  else if (icon === 'suit') {
    one.role = 'clerk'
    return !color || /^#(?:33363d|1f3f7a)$/.test(color)
  } else if (color && color !== 'colorful') one.shirt = color
  return true
}
