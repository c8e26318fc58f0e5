import { isAfloat, isAlive, isFlying, isSmall, isTall, type Scene, thing } from './being.ts'
import { everythingIn, shownIn } from './place-of.ts'
import { inner, take } from './relate.ts'

const has = ({ beings }: Scene, icons: RegExp) => everythingIn(beings).some(({ icon }) => icons.test(icon))
const isIn = ({ places }: Scene, name: string) => places.some(({ place }) => place === name)

/** Two are under one, and it rains. */
function shareUmbrellas(scene: Scene) {
  scene.beings = scene.beings.flatMap((one) => {
    const umbrella = one.holds.find(({ icon }) => icon === 'umbrella')
    if (!umbrella) return one
    if (!scene.places.some(({ place }) => place === 'shore') && scene.lights.length === 0) scene.weather ??= 'rain'
    if (one.count !== 2 || umbrella.count > 1) return one
    one.count = 1
    umbrella.scale = 1.25
    return [one, { ...one, holds: [] }]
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
  const table = thing('table')
  for (const one of beings) {
    const cake = one.holds.find(({ icon }) => /^(?:birthday-cake|cake-\d+)$/.test(icon))
    if (!cake || one.kind !== 'person' || one.at || one.deeds.length > 0) continue
    one.holds = one.holds.filter((each) => each !== cake)
    table.load = [cake]
    one.at = { how: 'on', what: table }
  }
}

/** What things are beside others: «ماهی با برنج», «آش روی گاز», «کالسکه و اسب», «کامیون پر از چوب». */
function changeThings(scene: Scene) {
  const isMeal = everythingIn(scene.beings).some(({ kind, icon }) => kind === 'food' && icon !== 'fish')
  const hasHorse = has(scene, /^(?:horse|donkey)$/)
  for (const one of scene.beings) {
    if (isMeal && one.icon === 'tropical-fish' && scene.places.length === 0)
      Object.assign(one, { icon: 'fish', kind: 'food', color: one.color ?? '#d08a4a' })
    if (one.icon === 'pot-of-food' && one.at?.what.icon === 'stove') {
      Object.assign(one, { icon: 'stove-with-pot', kind: 'furniture' })
      delete one.at
    }
    // «فارغ‌التحصیلی، دانشجوها با کلاه»
    const [cap] = one.wears
    if (cap?.icon === 'billed-cap' && scene.beings.some(({ role }) => role === 'graduate')) {
      cap.isTaken = true
      Object.assign(one, { role: 'graduate', wears: [] })
    }
    // «کشتی‌گیرها روی تشک»
    if (one.role === 'player' && one.at?.what.icon === 'bed') delete one.at
    if (hasHorse && /stroller|wheelbarrow/.test(one.icon)) one.icon = 'carriage'
    if (/lorry|delivery/.test(one.icon) && one.load.length > 0) one.icon = 'pickup-truck'
    if (one.icon === 'socks' && one.count === 2) one.count = 1
    // Leaves that nobody has swept are green.
    for (const leaf of [one, one.at?.what])
      if (leaf?.icon === 'fallen-leaf' && !leaf.color && !one.goes && scene.weather !== 'leaves') leaf.color = '#5fa33f'
  }
  for (const one of shownIn(scene.beings)) if (one.icon === 'flag-iran' && one.color) one.icon = 'flag'
}

/** Bread lies in the baker's window rather than on the pavement. */
function putInWindow(scene: Scene) {
  const shop = scene.beings.find(({ icon }) => icon === 'convenience-store')
  const wares = scene.beings.filter((one) => isSmall(one) && !isAlive(one) && !one.at && one.deeds.length === 0)
  if (!shop || wares.length === 0) return
  shop.load = wares
  for (const one of wares) take(scene, one)
}

/** «قطار تو ایستگاه», «بیمارستان، یک مریض روی تخت», «سر مزار شمع روشن می‌کند» */
function changePlace(scene: Scene) {
  const stop =
    (has(scene, /^bullet-train$/) || isIn(scene, 'station')) && scene.beings.find(({ icon }) => icon === 'bus-stop')
  if (stop) {
    take(scene, stop)
    scene.places.push({ place: 'station', isAround: false })
  }
  const building = scene.beings.find(({ icon }) => icon in inner)
  if (building && has(scene, /^(?:bed|chair|table|cradle)$/)) {
    take(scene, building)
    scene.places.push({ place: inner[building.icon]!, isAround: false })
  }
  if (!has(scene, /^headstone$/)) return
  for (const one of scene.beings)
    if (one.at?.what.isUsual) {
      one.near.push(...one.at.what.load)
      delete one.at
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
  const carriage = scene.beings.find(({ icon }) => icon === 'carriage')
  if (carriage) {
    const horse = scene.beings.find(({ icon }) => /^(?:horse|donkey)$/.test(icon))
    const others = scene.beings.filter((one) => one !== horse && one !== carriage)
    if (horse || !has(scene, /^horse$/)) scene.beings = [horse ?? thing('horse'), carriage, ...others]
  }
  if (!isIn(scene, 'bazaar')) return
  if (scene.denied.length === 0 && !everythingIn(scene.beings).some(isAlive)) scene.isCrowded = true
  if (scene.isNewYear)
    scene.beings.push({ ...thing('table'), load: ['goldfish-bowl', 'sabzeh', 'hyacinth'].map(thing) })
}

/** «تو استخر»: not beside it. */
function bathe(scene: Scene) {
  if (!scene.isInPool) return
  for (const one of scene.beings)
    if (one.kind === 'person' && one.deeds.length === 0 && !one.at && !one.joint)
      Object.assign(one, { deeds: ['splash'], pose: 'behind', left: 'up', right: 'up' })
}

/** Whoever looks at something, or photographs it, faces it; who prays has their back to us. */
function face(scene: Scene) {
  for (const [index, one] of scene.beings.entries()) {
    if (one.kind !== 'person' || one.joint) continue
    // Whoever swims is on their right.
    const isByPool = one.deeds.includes('teach') && scene.beings.some(({ deeds }) => deeds.includes('swim'))
    if (isByPool || (one.inLeft && one.near.some(isAfloat))) {
      Object.assign(one, { facing: 'right', right: 'out', inRight: one.inLeft, left: 'rest' })
      delete one.inLeft
    }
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
      const camera = one.holds.findIndex(({ icon }) => /camera|phone/.test(icon))
      if (camera >= 0) Object.assign(one, { right: 'up', inRight: one.holds.splice(camera, 1)[0] })
    }
  }
}

/** A motorcycle that goes has somebody on it, and a storm has waves of its own. */
function ride(scene: Scene) {
  // Nobody sits under a blanket.
  for (const { at, pose } of scene.beings)
    if (at && /پتو/.test(at.what.text) && !/^(?:lying|flat)$/.test(pose ?? '')) scene.undrawn.push(at.what.text)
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
  putInWindow,
  changeThings,
  changePlace,
  shareUmbrellas,
  sitAround,
  addOthers,
  bathe,
  ride,
  face,
]
