import { isAfloat, isAlive, isBall, isFlying, isSmall, isTall, type Scene, thing } from './being.ts'
import { everythingIn, shownIn } from './place-of.ts'
import { inner, isWorn, take } from './relate.ts'

const has = ({ beings }: Scene, icons: RegExp) => everythingIn(beings).some(({ icon }) => icons.test(icon))
const isIn = ({ places }: Scene, name: string) => places.some(({ place }) => place === name)

/** Two are under one, and it rains. */
function shareUmbrellas(scene: Scene) {
  scene.beings = scene.beings.flatMap((one) => {
    const umbrella = one.holds.find(({ icon }) => icon === 'umbrella')
    if (!umbrella) return one
    if (!scene.places.some(({ place }) => place === 'shore') && scene.lights.length === 0) scene.weather ??= 'rain'
    return one
  })
}

/** A cake has as many candles as whose it is has years, and stands before them. */
function celebrate(scene: Scene) {
  const { age = 0 } = scene
  const isBirthday = has(scene, /^birthday-cake$/)
  const candles = shownIn(scene.beings).filter(({ icon }) => isBirthday && icon === 'candle')
  for (const one of candles) take(scene, one)
  for (const one of scene.beings) one.holds = one.holds.filter((each) => !candles.includes(each))
  const { beings } = scene
  for (const one of everythingIn(beings))
    if (one.icon === 'birthday-cake' && age > 0 && age <= 12) one.icon = `cake-${age}`
  // «تولد»: garlands rather than one balloon.
  for (const one of beings)
    if (one.icon === 'balloon' && !one.color && (one.isSight || (isBirthday && !one.goes))) one.icon = 'garlands'
}

/** What is seen already where something else is; the peacock opens its own. */
const partOf: Record<string, RegExp> = {
  fire: /^barbecue$/,
  'spiral-shell': /^oyster$/,
  umbrella: /^peacock$/,
  droplet: /^(?!droplet)/,
  // «آبمیوه با نی»
  flute: /^juice$/,
}

/** What things are beside others: «ماهی با برنج», «آش روی گاز», «کالسکه و اسب», «کامیون پر از چوب». */
function changeThings(scene: Scene) {
  for (const one of scene.beings) {
    // «کباب روی منقل، آتیش», «صدفی که توش مرواریده»
    one.near = one.near.filter((each) => !partOf[each.icon]?.test(one.icon))
    const whole = partOf[one.icon]
    if (whole && !one.at && has(scene, whole)) take(scene, one)
    if (one.icon === 'bear' && one.isYoung && has(scene, /^polar-bear$/)) one.icon = 'polar-bear'
    // «زرشک پلو با مرغ»
    const isDish = one.icon === 'chicken' && !one.at && has(scene, /^(?:cooked|curry)-rice$|pan-of-food|pot-of-food/)
    if (isDish && !scene.beings.some((each) => each !== one && isAlive(each)))
      Object.assign(one, { icon: 'poultry-leg', kind: 'food' })
    // Those that sit spread no wings.
    if (one.deeds.includes('fly') && /^(?:bird|blackbird)$/.test(one.icon))
      Object.assign(one, { icon: 'dove', color: one.color ?? '#4a4458' })
    // «با ریش سفید و عینک»
    const [wearer] = scene.beings
    if (isWorn(one) && one.icon !== 'ribbon' && wearer?.kind === 'person' && !one.at && one.count === 1) {
      wearer.wears.push(one)
      take(scene, one)
    }
    // «زن‌های کارگر تو شالیزار»: they don't build there.
    if (one.role === 'worker' && isIn(scene, 'rice')) one.role = 'farmer'
    // «رستوران سنتی با تخت»: nobody sleeps there.
    if (one.icon === 'bed' && isIn(scene, 'restaurant')) scene.undrawn.push(one.text)
    // Blossoms are on their tree.
    if (one.icon === 'cherry-blossom' && !one.at)
      Object.assign(one, { icon: 'deciduous-tree', color: '#ee9fc0', count: Math.min(one.count, 2) })
  }
  for (const one of scene.beings) {
    // Hats in the air, a sign beside the road: they'd lie there, or hang in a frame.
    const isHat = /hat$|cap$/.test(one.icon) && one.count > 1 && scene.beings.some(({ kind }) => kind === 'person')
    const isSign =
      one.icon === 'framed-picture' &&
      /^تابلو/.test(one.text) &&
      scene.places.some(({ place }) => /road|street|pass/.test(place))
    if (isHat || isSign) scene.undrawn.push(one.text)
    // «دکتر گوشی را می‌گذارد روی قلبش»
    if (one.role === 'doctor')
      one.holds = one.holds.map((each) => (/^گوشی/.test(each.text) ? { ...each, icon: 'stethoscope' } : each))
    // They play with one ball.
    if (one.near.some(isBall)) one.holds = one.holds.filter((each) => !isBall(each))
    // Where they are it has snowed.
    if (one.deeds.some((name) => /^(?:ski|snowboard)$/.test(name))) scene.isSnowy = true
    const stick = one.deeds.includes('herd') && scene.beings.find(({ icon }) => icon === 'wood')
    if (stick) take(scene, stick)
  }
  for (const one of shownIn(scene.beings)) if (one.icon === 'flag-iran' && one.color) one.icon = 'flag'
}

/** Before what a thing is shown that nobody has at home by itself. */
const walls: Record<string, string> = {
  'red-heart': '#e58ba3',
  ring: '#3a3050',
  'gem-stone': '#3a3050',
  trophy: '#23406b',
  perfume: '#c99db0',
  watch: '#39424e',
}

/** «قطار تو ایستگاه», «بیمارستان، یک مریض روی تخت», «سر مزار شمع روشن می‌کند» */
function changePlace(scene: Scene) {
  // «بیمارستان، یه مریض روی تخت»
  const building = scene.beings.find(({ icon }) => icon in inner)
  if (building && has(scene, /^(?:bed|chair|table|cradle)$/)) {
    take(scene, building)
    scene.places.push({ place: inner[building.icon]!, isAround: false })
  }
  // «قطار تو ایستگاه»
  const stop = scene.beings.find(({ icon }) => icon === 'bus-stop')
  if (stop && has(scene, /train|locomotive/)) {
    take(scene, stop)
    scene.places.push({ place: 'station', isAround: false })
  }
  // No train crosses a bridge of bricks.
  if (has(scene, /train|locomotive/)) for (const one of scene.places) if (one.place === 'bridge') one.place = 'viaduct'
  const [first] = scene.beings
  const wall = walls[first?.icon ?? '']
  if (wall && scene.beings.length === 1 && scene.places.length + scene.lights.length === 0) scene.backdrop ??= wall
}

/** «سبد پیک‌نیک و زیرانداز»: one cloth. */
function layOnce(scene: Scene) {
  const [cloth, ...others] = scene.beings.filter(({ icon, at }) => icon === 'cloth' && !at)
  for (const one of others) {
    cloth!.load.push(...one.load.filter(({ icon }) => cloth!.load.every((each) => each.icon !== icon)))
    cloth!.color ??= one.color as string
    take(scene, one)
  }
}

/** All sit around what is laid out; one of those at a picnic stands at the fire. */
function sitAround(scene: Scene) {
  const cloth =
    scene.beings.find(({ icon, load, at }) => icon === 'cloth' && load.length > 0 && !at) ??
    scene.beings.find(({ at }) => at?.what.icon === 'cloth')?.at?.what
  if (!cloth) return
  const listeners = scene.beings.flatMap((one) => one.near.filter(({ kind }) => kind === 'person'))
  for (const one of scene.beings) one.near = one.near.filter((each) => !listeners.includes(each))
  scene.beings.push(...listeners)
  for (const one of scene.beings)
    if (one.kind === 'person' && !one.pose && !one.joint && !one.goes) one.at ??= { how: 'on', what: cloth }
  if (scene.beings.some(({ at }) => at?.what === cloth)) scene.beings = scene.beings.filter((one) => one !== cloth)
  const [cook, ...guests] = scene.beings.filter(({ at, deeds }) => at?.what === cloth && deeds.includes('grill'))
  delete cook?.at
  for (const one of guests) for (const key of ['left', 'inLeft', 'isBusy'] as const) delete one[key]
}

/** A carriage has its horse, and a market its buyers. */
function addOthers(scene: Scene) {
  if (!isIn(scene, 'bazaar')) return
  if (scene.denied.length === 0 && !everythingIn(scene.beings).some(isAlive)) scene.isCrowded = true
  if (scene.isNewYear)
    scene.beings.push({ ...thing('table'), load: ['goldfish-bowl', 'sabzeh', 'hyacinth'].map(thing) })
}

/** «هندوانه روی یخ»: that isn't the Arctic. */
function lieOnIce(scene: Scene) {
  const ice = scene.places.find(({ place }) => place === 'ice')
  if (!ice || scene.beings.length === 0 || !scene.beings.every(({ kind }) => /^(?:food|drink|held)$/.test(kind))) return
  scene.places = scene.places.filter((one) => one !== ice)
  scene.undrawn.push(ice.text ?? '')
}

/** «تو استخر»: not beside it. */
function bathe(scene: Scene) {
  const isDry =
    scene.places.length > 0 &&
    scene.places.every(
      ({ place }) => !/pool|sea|shore|river|lagoon|underwater|pier|ice|courtyard|waterfall/.test(place),
    )
  for (const one of scene.beings) {
    if (isDry && one.deeds.includes('splash')) scene.undrawn.push('آب بازی')
    // «شهر زیر آب با ماهی»
    if (isDry && one.icon === 'tropical-fish' && !one.at) scene.undrawn.push(one.text)
    // «سیب تو آب»: the beach isn't meant.
    if (scene.isOnWater && isSmall(one) && !isAlive(one) && !isAfloat(one) && !one.isInWater)
      scene.undrawn.push(scene.places.find(({ text }) => /[آا]ب/.test(text ?? ''))?.text ?? one.text)
    // Waves break on it.
    if (one.icon === 'rock' && isIn(scene, 'sea')) one.isInWater = true
    if (one.goes !== 'off' || !scene.isInPool) continue
    if (one.kind === 'person') one.deeds = []
    else one.isInWater = true
  }
  if (!scene.isInPool) return
  for (const one of scene.beings)
    if (one.kind === 'person' && one.deeds.length === 0 && !one.at && !one.joint)
      Object.assign(one, { deeds: ['splash'], pose: 'behind', left: 'up', right: 'up' })
}

/** Whoever looks at something, or photographs it, faces it; who prays has their back to us. */
function face(scene: Scene) {
  for (const [index, one] of scene.beings.entries()) {
    if (one.kind !== 'person') continue
    if (scene.isAway) one.facing = 'away'
    if (scene.isAway || one.joint) continue
    if (one.deeds.includes('pray')) {
      one.facing = 'away'
      if (/woman|girl/.test(one.icon) && !one.role) Object.assign(one, { role: 'veiled', scarf: '#f3e6ea' })
      continue
    }
    if (!one.deeds.some((name) => /^(?:look|photograph|watchTv)$/.test(name)) || one.at?.what.kind === 'vehicle')
      continue
    const other = scene.beings.findIndex(
      (each) => !each.deeds.some((name) => one.deeds.includes(name)) && !isTall(each) && !isFlying(each),
    )
    const mates = scene.beings.filter(({ deeds }) => deeds.some((name) => one.deeds.includes(name)))
    if (mates.some(({ near }) => near.length > 0)) one.facing = 'left'
    else if (other >= 0) one.facing = other > index ? 'right' : 'left'
    else if (scene.isView || !one.deeds.includes('photograph')) {
      one.facing = 'away'
      // What they hold would be hidden.
      const [held] = one.holds.splice(0, 1)
      if (held) Object.assign(one, { right: /camera|phone/.test(held.icon) ? 'up' : 'out', inRight: held })
    }
  }
}

/** A motorcycle that goes has somebody on it, and a storm has waves of its own. */
function ride(scene: Scene) {
  for (const one of scene.beings) if (one.icon === 'water-wave' && scene.weather === 'storm') take(scene, one)
  scene.beings = scene.beings.map((one) =>
    one.icon === 'motorcycle' && one.goes && one.count === 1
      ? { ...thing('man'), kind: 'person', goes: one.goes, at: { how: 'on', what: one } }
      : one,
  )
}

/** How things and people are seen that are there together. */
export const fitTogether = [
  celebrate,
  changeThings,
  changePlace,
  shareUmbrellas,
  layOnce,
  sitAround,
  lieOnIce,
  addOthers,
  bathe,
  ride,
  face,
]
