import { type Act, type Being, beingOf, isAlive, isPlace, isSmall, type Phrase, type Scene, thing } from './being.ts'
import { canDo, isUnshown, takes } from './can-do.ts'
import { type DeedName, deeds } from './deeds.ts'
import { handle } from './in-hand.ts'
import { otherDeed } from './other-deed.ts'
import { add, dress, isWorn, relate, take } from './relate.ts'
import { join } from './together.ts'

/** Has somebody do something, and says who did. */
export function actOut(scene: Scene, act: Act): Being[] {
  const { deed, name, text, phrases } = act
  const bare = phrases.filter(({ how, beings }) => !how && beings.length > 0)
  // «درویش می‌چرخد»
  const [turning] =
    name === 'turn'
      ? [...bare.flatMap(({ beings }) => beings), ...act.topic].filter((one) => isAlive(one) || one.kind === 'vehicle')
      : []
  if (turning) {
    const other = turning.kind === 'person' ? 'dance' : 'go'
    return actOut(scene, { ...act, name: other, deed: deeds[other] })
  }
  // «بادوم شکوفه داده»
  if (name === 'bloom' && /شکوفه/.test(text))
    for (const one of bare.flatMap(({ beings }) => beings))
      if (one.kind === 'food') Object.assign(one, { icon: 'deciduous-tree', kind: 'plant', color: '#ee9fc0' })
  const doer = doerOf(act, bare)
  // «تو اتاق دختری گیتار می‌زند»
  if (doer?.isOwner) for (const one of doer.beings) one.isTaken = false
  const whom = doer?.beings ?? act.topic
  // «باد می‌وزد», «از دودکشش دود می‌آید»
  const isNature = deed.isNatural || (likeNature.has(name) && !doer?.beings.some(isAlive))
  // «خورشید بالا بیاد»
  if (
    (name === 'climb' || /بالا/.test(text)) &&
    phrases.some((one) => one.isNature && /خورشید|[آا]فتاب/.test(one.text))
  )
    scene.lights = ['morning']
  // «زنی تو استکان چای می‌ریزد»
  if (name === 'pour' && bare.some(({ beings }) => beings.some(isAlive))) scene.undrawn.push(text)
  // «آب شدن یخ‌ها»: a whole place doesn't melt, open or turn.
  const isChange = /^(?:melt|bloom|turn)$/.test(name)
  if (isChange && (whom.length === 0 || phrases.some((one) => one.isNature))) scene.undrawn.push(text)
  if (isNature && phrases.some((one) => one.isNature)) return rest(scene, bare[0]?.beings ?? whom, bare, phrases)
  if (whom.length === 0) {
    if (deed.isNatural) return rest(scene, bare[0]?.beings ?? [], bare, phrases)
    // «پیاده‌روی خانوادگی»
    const company = phrases.find(({ how, beings }) => how === 'with' && beings.some(isAlive))
    if (company)
      return actOut(scene, { ...act, topic: company.beings, phrases: phrases.filter((one) => one !== company) })
    // Better an empty beach than somebody whom nobody asked for.
    // «چراغ خواب» and «عروسک، خواب» tell of nobody.
    const isOfThings = [...scene.beings, ...bare.flatMap(({ beings }) => beings)].some((one) => !takes(deed, one))
    // «از رو آتیش می‌پرن»: whoever has come.
    const isFeast =
      name === 'jump' &&
      [...scene.beings, ...phrases.flatMap(({ beings }) => beings)].some(({ icon }) => icon === 'fire')
    if (!isFeast && (!act.isNoun || name === 'hold' || isOfThings) && !/یم$|[^یا]م$/.test(text)) {
      scene.undrawn.push(text)
      return rest(scene, [], bare, phrases)
    }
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
  // «نونی که از تنور درمیاد»
  const isBaked = name === 'go' && phrases.some(({ beings }) => beings[0]?.icon === 'oven')
  if (isBaked && whom.every(({ kind }) => kind === 'food')) return rest(scene, whom, bare, phrases)
  if (!whom.every((one) => canDo(deed, one))) {
    scene.undrawn.push(text)
    return whom
  }
  // «عینک می‌افتد تو آب»
  const isIntoWater = phrases.some(
    ({ how, beings, text: name }) =>
      beings.length === 0 && (how === 'in' || how === 'to' || /^در /.test(name)) && /[آا]ب|دریا|استخر|حوض/.test(name),
  )
  // «اسب تو آب می‌دود»
  if (isIntoWater && deed.goes === 'along') for (const one of whom) if (one.kind === 'animal') one.isInWater = true
  if (name === 'fall' && isIntoWater && whom.every(isSmall)) {
    for (const one of whom) Object.assign(one, { goes: 'fall', isInWater: true, deeds: [name] })
    add(scene, whom)
    return whom
  }
  const into = phrases.find(({ how, beings }) => /^(?:in|on|to)$/.test(how ?? '') && beings[0] && canReceive(beings[0]))
  if (deed.goes === 'fall' && (into || name === 'pour' || !(isLight(whom[0]!) || isSmall(whom[0]!)))) {
    const [vessel] = into?.beings ?? []
    // Nobody pours over candles.
    if (vessel?.icon === 'birthday-cake') vessel.icon = 'plain-cake'
    if (vessel) vessel.receives = whom[0]!
    else scene.undrawn.push(text)
    for (const one of whom) take(scene, one)
    add(scene, into?.beings ?? [])
    return into?.beings ?? whom
  }
  add(scene, [...whom, ...there.flatMap(({ beings }) => beings)])
  for (const one of spread) relate(scene, whom, { ...one, how: 'by' })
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
  // Who "takes" a melon may cut it.
  const isCut =
    name === 'hold' &&
    /بر/.test(text) &&
    objects.some(({ beings: [one] }) => one!.kind === 'food' && !/pan|pot/.test(one!.icon))
  if (isCut || !pose(all, act)) scene.undrawn.push(text)
  const taken = objects.flatMap(({ beings }) =>
    beings.flatMap((one) => {
      const fitting = takes(deed, one)
      if (!fitting) scene.undrawn.push(one.text, text)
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

const canReceive = ({ icon }: Being) =>
  /^(?:glass-of|hot-beverage|tea-glass|juice|plain-cake|cup-with|bowl|basket|birthday-cake|ice-cream|pot-of-food|yogurt|cupcake|waffle|pancakes)/.test(
    icon,
  )
const isLight = ({ icon }: Being) => /leaf|blossom|snow|droplet/.test(icon)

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
const likeNature = new Set<DeedName>('eat go run look stand sit dance climb descend hold play'.split(' ') as DeedName[])

/** Nobody does anything: it is all there. */
function rest(scene: Scene, whom: Being[], bare: Phrase[], phrases: Phrase[]): Being[] {
  // «باد لباسش را تکان می‌دهد»
  for (const one of bare.flatMap(({ beings }) => beings)) if (/garment|part/.test(one.kind)) one.isTaken = true
  for (const one of bare) add(scene, one.beings)
  for (const one of phrases) if (one.how) relate(scene, whom, one)
  return whom
}

interface Cast {
  whom: Being[]
  /** With whoever does it with them. */
  all: Being[]
  objects: Phrase[]
  /** All that nobody does it with. */
  others: Phrase[]
}

const sees = new Set<DeedName>(['look', 'photograph'])

/** Who and what is where while it is done. */
function placeAll(scene: Scene, act: Act, { whom, all, objects, others }: Cast) {
  const { name, phrases } = act
  const living = [...objects, ...phrases.filter(({ how }) => how === 'to')].find(({ beings }) => beings.some(isAlive))
  for (const phrase of others) {
    const { how, beings } = phrase
    const [first] = beings
    if (!how || (/^(?:to|for)$/.test(how) && beings.some(isAlive))) continue
    // «به پرنده‌ای روی درخت نگاه می‌کند», «به پرنده‌های قفس»: it is there, not they.
    const isCage = /cage|nest/.test(first?.icon ?? '')
    const isAfter = living && phrases.indexOf(phrase) > phrases.indexOf(living)
    const isTheirs = isPlace(how) && first && living && (isCage || (sees.has(name) && isAfter))
    const as = asDone(phrase, act)
    if (isTheirs) relate(scene, living.beings, phrase)
    else relate(scene, isPlace(as.how!) ? all : whom, as)
  }
}

const puts = new Set<DeedName>('hold plant build grill cook'.split(' ') as DeedName[])

/** A preposition as it is meant with the deed. */
function asDone(phrase: Phrase, { deed, name }: Act): Phrase {
  const { how, beings } = phrase
  const [first] = beings
  if (!first) return phrase
  // «جعبه را در کامیون می‌گذارد»: it goes there, not he.
  if ((how === 'in' || how === 'on') && puts.has(name)) return { ...phrase, how: 'by' }
  // «از نردبان بالا می‌رود», «از شاخه آویزان است», «از روی قایق ماهی می‌گیرد»
  if (how === 'from' && (deed.goes === 'up' || deed.goes === 'down' || name === 'fish')) return { ...phrase, how: 'on' }
  // «از روی آتش می‌پرند»
  if (name === 'jump' && (how === 'above' || how === 'on')) return { ...phrase, how: 'over' }
  // «با تراکتور شخم می‌زند», «با موتور می‌رود»
  const isRide = first.kind === 'vehicle' || /skateboard|sled/.test(first.icon)
  return how === 'with' && isRide && (deed.goes === 'along' || name === 'farm') ? { ...phrase, how: 'on' } : phrase
}

function putOn(scene: Scene, whom: Being[], one: Being) {
  if (isWorn(one)) for (const each of whom) each.wears.push(one)
  else if (/shoe|boot|earrings|necklace|bracelet|ring/.test(one.icon)) for (const each of whom) each.holds.push(one)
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
function findObject(scene: Scene, { deed }: Act, all: Being[]): Being | undefined {
  return scene.beings.findLast((one) => !all.includes(one) && takes(deed, one))
}
