import { actOut } from './act-out.ts'
import { type Being, beingOf, isBall, isChild, type Scene, thing } from './being.ts'
import { type Deed, deeds } from './deeds.ts'
import { fitTogether } from './fit-together.ts'
import { everythingIn, shownIn } from './place-of.ts'
import { take } from './relate.ts'

const somebody = (icon: string) => beingOf({ icon, kind: 'person' }, '')

/** Adds what goes without saying: who has the baby, whom the ball is for, who makes a street busy. */
export function complete(scene: Scene): void {
  for (const one of [...scene.beings]) {
    // A fisherman fishes unless he does something else.
    const name = one.deed
    const deed: Deed | undefined = name && deeds[name]
    const isFree =
      deed &&
      !one.deeds.includes(name!) &&
      (deed.rides || deed.icon ? !one.at : !one.left && !one.right && one.holds.length === 0)
    if (isFree && !(deed.pose && one.pose))
      actOut(scene, { name: name!, deed, text: one.text, topic: [one], phrases: [] })
  }
  // «یه پسر و یه دختر» are of one age.
  if (scene.beings.some(({ icon, text }) => icon === 'boy' && /^پسر/.test(text)))
    for (const one of scene.beings) if (/^دختر/.test(one.text) && one.icon === 'woman') one.icon = 'girl'
  // Two in a car are seen in it, whatever they do to each other.
  for (const one of scene.beings)
    if (one.joint && one.at?.what.kind === 'vehicle') {
      scene.beings.push(...one.joint.whom)
      for (const other of one.joint.whom) other.at = one.at
      delete one.joint
    }
  if (everythingIn(scene.beings).some(({ icon }) => icon === 'goldfish-bowl'))
    for (const one of scene.beings) if (one.icon === 'tropical-fish') take(scene, one)
  if (shownIn(scene.beings).some(({ icon, deeds }) => /snowman|snowball/.test(icon) || deeds.includes('shovel')))
    scene.isSnowy = true
  // A cat looks at fish in their bowl.
  for (const one of scene.beings)
    if (
      one.deeds.some((name) => /^(?:look|game|feed)$/.test(name)) &&
      one.near.some(({ icon }) => icon === 'tropical-fish') &&
      one.icon !== 'tropical-fish' &&
      scene.places.every(({ place }) => !/sea|river|shore|underwater/.test(place))
    ) {
      one.near = [thing('goldfish-bowl')]
      scene.beings = scene.beings.filter(({ icon }) => icon !== 'goldfish-bowl')
    }
  const everything = everythingIn(scene.beings)
  for (const one of scene.beings.filter(({ isSight, kind }) => isSight && kind !== 'person'))
    if (everything.some((other) => other !== one && !other.isSight && other.icon === one.icon)) take(scene, one)
  const free = scene.beings.filter(
    ({ kind, deeds, at, joint }) => kind === 'person' && deeds.length === 0 && !at && !joint,
  )
  const baby = scene.beings.find((one) => one.icon === 'baby' && !one.at)
  const parent = scene.beings.find(
    (one) => one.kind === 'person' && !isChild(one) && !one.joint && one.holds.length === 0,
  )
  if (baby && parent) {
    parent.joint = { how: 'hug', whom: [baby] }
    take(scene, baby)
  } else if (baby && !baby.deeds.includes('game')) baby.at = { how: 'in', what: thing('cradle') }
  if (baby)
    baby.near.push(...baby.holds.splice(0).map((one) => (one.icon === 'glass-of-milk' ? thing('baby-bottle') : one)))
  // A family and its breakfast.
  const meal = scene.beings.find((one) => /pan-of-food|pot-of-food|kebab|rice/.test(one.icon))
  if (meal && free.length > 1) {
    const table = meal.at?.what ?? { ...thing('table'), load: [meal] }
    for (const one of free) one.at ??= { how: 'on', what: table }
    if (!meal.at) take(scene, meal)
  }
  const ball = scene.beings.find((one) => isBall(one))
  if (ball && free.length > 0)
    actOut(scene, { name: 'game', deed: deeds.game, text: '', topic: free, phrases: [{ beings: [ball], text: '' }] })
  for (const fit of fitTogether) fit(scene)
  if (scene.isQueue) {
    const waiting = scene.beings.filter(({ kind }) => kind === 'person')
    const all = waiting.length > 0 ? waiting : [somebody('man')]
    const more = ['woman', 'man', 'old-man', 'woman', 'man'].slice(
      0,
      Math.max(0, 5 - all.reduce((sum, { count }) => sum + count, 0)),
    )
    scene.beings = [...scene.beings.filter((one) => !waiting.includes(one)), ...all, ...more.map(somebody)]
  }
  if (scene.isCrowded) fill(scene, everythingIn(scene.beings))
}

function fill(scene: Scene, everything: Being[]) {
  const isTraffic =
    scene.places.some(({ place, isAround }) => !isAround && ['street', 'road', 'milad', 'azadi'].includes(place)) ||
    everything.some(({ icon }) => icon === 'fuel-pump')
  const has = (kind: string) => everything.filter((one) => one.kind === kind).reduce((sum, { count }) => sum + count, 0)
  if (isTraffic && has('vehicle') < 3)
    scene.beings.push(...['taxi', 'automobile', 'bus'].slice(has('vehicle')).map(thing))
  if (!isTraffic && has('person') < 3)
    scene.beings.push(...['woman', 'man', 'old-man', 'woman'].slice(has('person')).map(somebody))
}
