import { type Act, type Being, beingOf, isAlive, isPlace, isSmall, type Phrase, type Scene, thing } from './being.ts'
import { canDo, isUnshown, takes } from './can-do.ts'
import type { DeedName } from './deeds.ts'
import { handle } from './in-hand.ts'
import { otherDeed } from './other-deed.ts'
import { add, canBear, dress, isWorn, relate, take } from './relate.ts'
import { holds } from './seated.ts'
import { join } from './together.ts'

/** Has somebody do something, and says who did. */
export function actOut(scene: Scene, act: Act): Being[] {
  const { deed, name, text, phrases } = act
  const bare = phrases.filter(({ how, beings }) => !how && beings.length > 0)
  const doer = doerOf(act, bare)
  const whom = doer?.beings ?? act.topic
  // «باد می‌وزد», «از دودکشش دود می‌آید»
  const isNature =
    deed.isNatural || (likeNature.has(name) && phrases.some(({ how, beings }) => !how && beings.length === 0))
  if (isNature && !whom.every((one) => canDo(deed, one))) return rest(scene, whom, bare, phrases)
  if (whom.length === 0) {
    if (isNature) return rest(scene, bare[0]?.beings ?? [], bare, phrases)
    // «فوتبال بازی کردن», «ماهیگیری»
    const players = (name === 'game' ? ['boy', 'boy'] : ['man']).map((icon) => beingOf({ icon, kind: 'person' }, text))
    return actOut(scene, { ...act, topic: players })
  }
  // «خانواده سیزده‌به‌در نشسته‌اند»
  const spread = bare.filter(
    (one) =>
      one !== doer && one.beings.every(({ icon, isSight, kind }) => icon === 'cloth' || (isSight && kind !== 'person')),
  )
  // «آتشی در جنگل و چند نفر دورش نشسته‌اند»: what is named before them is there.
  const there = doer ? bare.slice(0, bare.indexOf(doer)).filter(({ isObject, part }) => !isObject && !part) : []
  const objects = bare.filter((one) => one !== doer && !spread.includes(one) && !there.includes(one))
  const other = otherDeed(act, whom, objects)
  if (other) return actOut(scene, other)
  // «مغازه‌ای که کفش می‌فروشد»
  if (name === 'sell' && whom[0]!.icon === 'convenience-store') {
    add(scene, whom)
    whom[0]!.load.push(...objects.flatMap(({ beings }) => beings))
    return whom
  }
  if (!whom.every((one) => canDo(deed, one))) {
    scene.undrawn.push(text)
    return whom
  }
  add(scene, [...whom, ...there.flatMap(({ beings }) => beings)])
  for (const one of spread) relate(scene, whom, { ...one, how: 'by' })
  const passengers = objects.flatMap(({ beings }) => beings).filter(({ kind }) => kind === 'person')
  if (name === 'hold' && whom[0]!.kind === 'vehicle' && passengers.length > 0)
    return drive(scene, whom[0]!, passengers, phrases)
  // Whoever is with them does it too: «با پدرش ماشین می‌شوید», in the same taxi.
  const company = phrases.filter(
    ({ how, beings }) => how === 'with' && beings.every((one) => isAlive(one) && canDo(deed, one)),
  )
  const all = [...new Set([...whom, ...company.flatMap(({ beings }) => beings)])]
  const ride = whom[0]!.at?.what.kind === 'vehicle' ? whom[0]!.at : undefined
  if (ride) for (const one of all) one.at ??= ride
  add(scene, all)
  // «با توپ بازی می‌کند», «به گل‌ها آب می‌دهد»
  const isUsed = (one: Phrase) =>
    (one.how === 'with' || (one.how === 'to' && name !== 'give')) &&
    !company.includes(one) &&
    one.beings.length > 0 &&
    deed.takes !== 'all' &&
    one.beings.every((each) => each.kind !== 'person' && takes(deed, each))
  const used = phrases.filter(isUsed)
  objects.push(...used)
  placeAll(scene, act, {
    whom,
    all,
    objects,
    others: phrases.filter((one) => !used.includes(one) && !company.includes(one)),
  })
  const given = phrases
    .filter((one) => (one.how === 'to' || one.how === 'for') && !used.includes(one))
    .flatMap(({ beings }) => beings.filter(isAlive))
  // Animals are seen from their side.
  if (name === 'look' && scene.needsWindow && whom[0]!.kind === 'animal') scene.undrawn.push(text)
  const isMany = all.length > 1 || all[0]!.count > 1
  if (given.some((one) => isUnshown(deed, one)) || (deed.isLone && isMany)) scene.undrawn.push(text)
  if (deed.goes && phrases.some(({ how, beings }) => how === 'to' && beings[0]?.kind === 'building'))
    scene.isArriving = true
  if (name === 'wear') {
    for (const one of objects.flatMap(({ beings }) => beings)) putOn(scene, whom, one)
    return whom
  }
  if (!pose(all, act)) scene.undrawn.push(text)
  const taken = objects.flatMap(({ beings }) =>
    beings.flatMap((one) => {
      const fitting = takes(deed, one)
      if (!fitting) scene.undrawn.push(`${one.text} ${text}`)
      return fitting ? Object.assign(one, fitting) : []
    }),
  )
  if (deed.needs && taken.length + given.length === 0 && !isDone(act, all)) {
    const found = findObject(scene, act, all)
    if (found) taken.push(found)
    else scene.undrawn.push(text)
  }
  if (deed.joint) join(scene, all, [...taken, ...given], act)
  else handle(scene, all, taken, given, act)
  return whom
}

function doerOf({ deed, topic }: Act, bare: Phrase[]): Phrase | undefined {
  const accepts = ({ beings }: Phrase) => beings.every((one) => takes(deed, one) !== undefined)
  const able = bare.filter(
    (phrase) => !phrase.isObject && !phrase.part && phrase.beings.every((one) => canDo(deed, one)),
  )
  const living = able.filter(({ beings }) => beings.some(isAlive))
  if (topic.length === 0) return living[0] ?? able.find((one) => !accepts(one))
  return (deed.takes ? living : able).find((one) => !accepts(one) || (bare.length > 1 && one === bare[0]))
}

/** What the wind and the sun do too. */
const likeNature = new Set<DeedName>(
  'eat go run look stand dance raise climb descend hold pour'.split(' ') as DeedName[],
)

/** Nobody does anything: it is all there. */
function rest(scene: Scene, whom: Being[], bare: Phrase[], phrases: Phrase[]): Being[] {
  for (const one of bare) add(scene, one.beings)
  for (const one of phrases) if (one.how) relate(scene, whom, one)
  return whom
}

/** «اتوبوسی که بچه‌ها را به مدرسه می‌برد» */
function drive(scene: Scene, vehicle: Being, passengers: Being[], phrases: Phrase[]): Being[] {
  for (const one of passengers) one.at = { how: 'on', what: vehicle }
  scene.beings = [...scene.beings.filter((one) => one !== vehicle), ...passengers]
  for (const one of phrases) if (one.how) relate(scene, passengers, { ...one, how: 'by' })
  return passengers
}

interface Cast {
  whom: Being[]
  /** With whoever does it with them. */
  all: Being[]
  objects: Phrase[]
  /** All that nobody does it with. */
  others: Phrase[]
}

const sees = new Set<DeedName>(['look', 'photograph', 'push'])

/** Who and what is where while it is done. */
function placeAll(scene: Scene, act: Act, { whom, all, objects, others }: Cast) {
  const { name, text, phrases } = act
  const isPut = /ذار/.test(text)
  const living = [...objects, ...phrases.filter(({ how }) => how === 'to')].find(({ beings }) => beings.some(isAlive))
  for (const phrase of others) {
    const { how, beings } = phrase
    const [first] = beings
    if (!how || (/^(?:to|for)$/.test(how) && beings.some(isAlive))) continue
    // «از لیوان شیر می‌خورد»
    if (how === 'from' && first?.icon === 'glass-of-water' && /^(?:eat|drink)/.test(name)) {
      first.isTaken = true
      continue
    }
    if (isPut && isPlace(how) && first && putInto(scene, whom, objects, first)) continue
    if (isPut && how === 'in' && first && isSmall(first) && objects.length > 0) scene.undrawn.push(text)
    // «به پرنده‌ای روی درخت نگاه می‌کند», «به پرنده‌های قفس»: it is there, not they.
    const isCage = /cage|nest/.test(first?.icon ?? '')
    const isAfter = living && phrases.indexOf(phrase) > phrases.indexOf(living)
    const isTheirs = isPlace(how) && first && living && (isCage || (sees.has(name) && (name === 'push' || isAfter)))
    const as = asDone(phrase, act)
    if (isTheirs) relate(scene, living.beings, phrase)
    else relate(scene, isPlace(as.how!) ? all : whom, as)
  }
}

/** «گل‌ها را در گلدان می‌گذارد»: whether it has room for them. */
function putInto(scene: Scene, whom: Being[], objects: Phrase[], box: Being): boolean {
  const inHand = objects.length === 0 ? whom.flatMap(({ inLeft }) => (inLeft ? { ...inLeft, isTaken: false } : [])) : []
  const laid = [...inHand, ...objects.flatMap(({ beings }) => beings)].filter((one) => isSmall(one) && one !== box)
  if (laid.length === 0 || box.kind === 'furniture' || !(canBear(box) || holds(box.icon, true))) return false
  box.load.push(...laid)
  for (const one of laid) take(scene, one)
  for (const one of whom) one.left ??= 'out'
  whom[0]!.near.push(box)
  objects.splice(0)
  return true
}

const puts = new Set<DeedName>(
  'kick laundry hold pour plant shoot bake bakeBread build grill cook fry'.split(' ') as DeedName[],
)

/** A preposition as it is meant with the deed. */
function asDone(phrase: Phrase, { deed, name }: Act): Phrase {
  const { how, beings } = phrase
  const [first] = beings
  if (!first) return phrase
  // «جعبه را در کامیون می‌گذارد»: it goes there, not he.
  if ((how === 'in' || how === 'on') && puts.has(name)) return { ...phrase, how: 'by' }
  // «از نردبان بالا می‌رود», «از شاخه آویزان است»
  if (how === 'from' && (deed.goes === 'up' || deed.goes === 'down' || name === 'hang')) return { ...phrase, how: 'on' }
  // «از روی آتش می‌پرند»
  if (name === 'jump' && (how === 'above' || how === 'on')) return { ...phrase, how: 'over' }
  // «با تراکتور شخم می‌زند», «با موتور می‌رود»
  const isRide = first.kind === 'vehicle' || /skateboard|sled/.test(first.icon)
  if (how === 'with' && isRide && (deed.goes === 'along' || /^(?:farm|work|plough)$/.test(name)))
    return { ...phrase, how: 'on' }
  return name === 'hide' && how === 'behind' ? { ...phrase, how: 'hidden' } : phrase
}

function putOn(scene: Scene, whom: Being[], one: Being) {
  if (isWorn(one)) for (const each of whom) each.wears.push(one)
  else if (/shoe|boot/.test(one.icon)) for (const each of whom) each.holds.push(one)
  else {
    one.isTaken = true
    if (!whom.every((each) => dress(each, one))) scene.undrawn.push(one.text)
  }
}

/** Whether all can be drawn in it beside what they do already. */
function pose(all: Being[], { deed, name }: Act): boolean {
  // A family shares a car, but no skateboard.
  const shared = deed.rides && /cloth|automobile|boat|seesaw|sled/.test(deed.rides) ? thing(deed.rides) : undefined
  return all.every((one) => {
    if (one.kind === 'animal' && !/animal|all|winged/.test(deed.by ?? '')) one.isUpright = true
    const { left, right } = deed
    if (deed.pose && one.pose && one.pose !== deed.pose && !(one.pose === 'walking' && deed.goes)) return false
    if ((left && one.left && one.left !== left) || (right && one.right && one.right !== right)) return false
    one.deeds.push(name)
    one.pose = deed.pose ?? one.pose
    one.left = left ?? one.left
    one.right = right ?? one.right
    one.mood = deed.mood ?? (name === 'sleep' && one.kind === 'person' ? 'sleeping' : one.mood)
    one.isBusy = deed.isBusy ?? one.isBusy
    one.goes = deed.goes ?? one.goes
    if (deed.rides && !one.at) one.at = { how: 'on', what: shared ?? thing(deed.rides) }
    return true
  })
}

/** They have something already, or each other. */
const isDone = ({ deed, topic }: Act, all: Being[]): boolean =>
  all.some(
    ({ holds, load, near, inLeft, at }) =>
      holds.length + load.length + near.length > 0 || inLeft || at?.what.load.length,
  ) ||
  (deed.joint !== undefined && (topic.some((one) => !all.includes(one)) || all.length > 1 || all[0]!.count > 1))

/** With what it is done if the words for it stand elsewhere. */
function findObject(scene: Scene, { deed, name, phrases }: Act, all: Being[]): Being | undefined {
  // «در باغ انار می‌چیند»
  const [fruit] = name === 'pick' ? phrases.flatMap(({ beings }) => beings.flatMap(({ load }) => load)) : []
  const named = fruit ? { ...fruit } : scene.beings.findLast((one) => !all.includes(one) && takes(deed, one))
  const { crop } = scene
  if (named || !crop || !takes(deed, thing(crop.icon))) return named
  // «تو باغ گل می‌چیند»
  delete scene.crop
  return { ...thing(crop.icon), ...(crop.color && { color: crop.color }) }
}
