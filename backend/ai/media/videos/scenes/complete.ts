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
  if (everythingIn(scene.beings).some(({ icon }) => icon === 'goldfish-bowl'))
    for (const one of scene.beings) if (one.icon === 'tropical-fish') take(scene, one)
  if (shownIn(scene.beings).some(({ icon }) => /snowman|snowball/.test(icon))) scene.isSnowy = true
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
  // «دو ماهی تو تنگ که …»: one bowl.
  const bowls = scene.beings.filter(({ icon }) => icon === 'goldfish-bowl')
  const [fullest] = bowls.toSorted((one, other) => other.count - one.count)
  for (const one of bowls) if (one !== fullest) take(scene, one)
  const everything = everythingIn(scene.beings)
  // «شب عروسی، عروس و داماد …»
  const wed = scene.beings.filter(({ role }) => role === 'bride' || role === 'groom')
  for (const one of wed)
    if (
      one.deeds.length === 0 &&
      wed.some((other) => other !== one && !other.isTaken && !one.isTaken && other.role === one.role)
    )
      take(scene, one)
  for (const one of scene.beings.filter(({ isSight, kind }) => isSight && kind !== 'person'))
    if (everything.some((other) => other !== one && !other.isSight && other.icon === one.icon)) take(scene, one)
  const free = scene.beings.filter(
    ({ kind, deeds, at, joint }) => kind === 'person' && deeds.length === 0 && !at && !joint,
  )
  const baby = scene.beings.find((one) => one.icon === 'baby' && !one.at)
  const parent = scene.beings.find(
    (one) => one.kind === 'person' && !isChild(one) && !one.joint && one.holds.length === 0,
  )
  if (baby && parent && !baby.deeds.includes('walk')) {
    parent.joint = { how: 'hug', whom: [baby] }
    take(scene, baby)
  } else if (baby?.deeds.includes('walk')) Object.assign(baby, { icon: 'boy', scale: 0.7 })
  else if (baby && !baby.deeds.includes('game')) baby.at = { how: 'in', what: thing('cradle') }
  const ball = scene.beings.find((one) => isBall(one))
  if (ball && free.length > 0)
    actOut(scene, { name: 'game', deed: deeds.game, text: '', topic: free, phrases: [{ beings: [ball], text: '' }] })
  for (const fit of fitTogether) fit(scene)
  // From inside a taxi one doesn't see it.
  if (scene.isCrowded && scene.places.every(({ place }) => place !== 'car')) fill(scene, everythingIn(scene.beings))
}

function fill(scene: Scene, everything: Being[]) {
  const isTraffic = scene.places.some(
    ({ place, isAround }) => !isAround && ['street', 'road', 'milad', 'azadi'].includes(place),
  )
  const has = (kind: string) => everything.filter((one) => one.kind === kind).reduce((sum, { count }) => sum + count, 0)
  if (isTraffic && has('vehicle') < 3)
    scene.beings.push(...['taxi', 'automobile', 'bus'].slice(has('vehicle')).map(thing))
  if (!isTraffic && has('person') < 3)
    scene.beings.push(...['woman', 'man', 'old-man', 'woman'].slice(has('person')).map(somebody))
}
