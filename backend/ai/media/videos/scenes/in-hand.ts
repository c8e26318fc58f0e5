import { isTool } from './at-work.ts'
import {
  type Act,
  type Being,
  isAlive,
  isBall,
  isChild,
  isFlying,
  isSmall,
  isTall,
  type Scene,
  sizeOf,
  thing,
} from './being.ts'
import { canRest } from './draw-animals.ts'
import { treeOf } from './lexicon.ts'
import { take } from './relate.ts'

/** What they have in their hands, and what and who is beside them. */
export function handle(scene: Scene, all: Being[], taken: Being[], given: Being[], act: Act) {
  const { name } = act
  const [first] = all as [Being]
  const people = all.filter(({ kind }) => kind === 'person')
  // They run about.
  if (name === 'game' && taken.every(isBall))
    for (const one of people) if (!one.at && one.holds.length === 0) one.pose ??= 'running'
  for (const one of taken) if (one.kind !== 'part') use(scene, all, asUsed(one, first, act), act)
  // Whoever is given something, or fed, stands before them.
  for (const one of given) {
    take(scene, one)
    // «به نوزاد شیر می‌دهد»
    if (one.icon === 'baby' && people.includes(first)) {
      first.joint = { how: 'hug', whom: [one] }
      delete first.inLeft
      delete first.left
    } else first.near.push(grounded(one))
  }
  if (people.length === 0 && name === 'feed') first.near.push(thing(isFlying(first) ? 'worm' : 'bone'))
  const isByWater = scene.places.some(({ place }) => /sea|river|shore|pool|courtyard|waterfall/.test(place))
  if (people.length === 0 && name === 'drinkWater' && !isByWater) first.near.push(thing('bucket'))
  takeTool(all, people, act)
  // They write on what is named.
  const beside = act.deed.beside === 'open-book' && taken.length > 0 ? undefined : act.deed.beside
  if (beside && first.near.every((one) => isSmall(one) || isAlive(one))) putBeside(scene, all, beside, act)
}

/** As it looks when that is done with it. */
function asUsed(one: Being, first: Being, { name }: Act): Being {
  // What an eagle has caught doesn't swim.
  if (one.icon === 'tropical-fish' && !/^(?:look|game|photograph|wash|feed)$/.test(name))
    Object.assign(one, { icon: 'fish', kind: 'food' })
  // No bird brings a pan.
  if (first.kind === 'animal' && one.icon === 'shallow-pan-of-food')
    Object.assign(one, { icon: isFlying(first) ? 'worm' : first.icon === 'cat' ? 'fish' : 'bone', kind: 'animal' })
  // What a potter has in his hands is clay.
  if (name === 'pot') Object.assign(one, { icon: 'amphora', kind: 'held' })
  // «سیب می‌چیند»
  const tree = name === 'pick' && treeOf(one.icon)
  if (tree) Object.assign(one, { icon: tree, kind: 'plant', load: [thing(one.icon)] })
  // No boy builds a fort.
  if (name === 'build' && /fort|castle/.test(one.icon)) Object.assign(one, { icon: 'sand-castle', kind: 'thing' })
  if (name === 'blow' && one.icon === 'candle') Object.assign(one, { icon: 'birthday-cake', kind: 'food' })
  return one
}

const onGround = new Set('game look water photograph plant feed farm reap'.split(' '))

function use(scene: Scene, all: Being[], one: Being, { deed, name }: Act) {
  const [first] = all as [Being]
  const people = all.filter(({ kind }) => kind === 'person')
  take(scene, one)
  // It has one in its paws.
  if (first.icon === 'chipmunk' && /nut$/.test(one.icon)) return
  // It lies on the fire.
  if (name === 'grill' && /kebab|barbecue/.test(one.icon)) return
  const isPlaything = name === 'game' && /phone|game|doll|teddy|toy/.test(one.icon)
  const isHeld = isSmall(one) || /^(?:balloon|umbrella|kite)$/.test(one.icon)
  // Nobody gets down from a ladder for it.
  const isFree = people.every(({ at }) => !at || isTall(at.what) || /table|korsi|cloth|chair|rug/.test(at.what.icon))
  const isAtTable =
    isFree &&
    (/chess|backgammon|keyboard|ping-pong|puzzle|desktop-computer|laptop/.test(one.icon) ||
      (name === 'eat' && isMeal(one)) ||
      deed.puts === 'table' ||
      (deed.puts === 'beside' && isLaid(one) && !onGround.has(name)))
  if (people.length > 0 && isAtTable) sitDown(scene, people, tableFor(all, one))
  else if (deed.rides && one.kind === 'vehicle') for (const each of all) each.at = { how: 'on', what: one }
  // In its claws.
  else if (name === 'hold' && first.kind === 'animal' && (isFlying(first) || canRest(first.icon)) && sizeOf(one) < 200)
    first.holds.push(one)
  else if ((deed.puts === 'beside' && !isPlaything) || !isHeld || people.length === 0) first.near.push(grounded(one))
  else for (const each of people) giveTo(each, one, deed.puts)
}

function giveTo(whom: Being, one: Being, puts: Act['deed']['puts']) {
  if (puts === 'mouth' && sizeOf(one) <= 100) {
    // «نون و پنیر می‌خورد»
    if (whom.inRight) whom.inLeft = whom.inRight
    Object.assign(whom, { right: 'mouth', inRight: one })
  } else if (puts === 'out') whom.inLeft = one
  else whom.holds.push(one)
}

function takeTool(all: Being[], people: Being[], { deed, name }: Act) {
  // «با شلنگ»: as their tool is held.
  const side = deed.left ? 'inLeft' : 'inRight'
  if (deed.tool && (deed.left || deed.right) && deed.puts !== 'table')
    for (const one of people) {
      const own = one.holds.findIndex(({ icon }) => icon === deed.tool || isTool(icon))
      if (own >= 0) one[side] ??= one.holds.splice(own, 1)[0]!
    }
  const isKitchenWork = name === 'wash' && all.some(({ at }) => at?.what.load.some(({ kind }) => kind === 'food'))
  const tool = name === 'feed' ? fodderFor(all[0]!.near[0]) : isKitchenWork ? undefined : deed.tool
  if (!tool || all.some(({ holds }) => holds.length > 0)) return
  for (const [index, one] of people.entries()) {
    // Their arms are full; of a family one has the camera, or the kite.
    const isOthers = (index > 0 && tool === 'camera') || (index < people.length - 1 && tool === 'kite')
    if (one.joint || isOthers) continue
    if (deed.right && deed.right !== 'front') one.inRight ??= thing(tool)
    else if (deed.left) one.inLeft ??= thing(tool)
    else one.holds.push(thing(tool))
  }
}

/** What is there whenever it is done, unless it has been named. */
function putBeside(scene: Scene, all: Being[], icon: string, { deed }: Act) {
  const isIt = (one: Being) => one.icon === icon
  const named = scene.beings.find(isIt)
  if (!named && all.some(({ at, near }) => near.some(isIt) || at?.what.load.some(isIt))) return
  if (named) take(scene, named)
  if (!named && deed.puts === 'table') sitDown(scene, all, tableFor(all, thing(icon)))
  else all[0]!.near.push(named ?? thing(icon))
}

/** Pigeons on the ground don't spread their wings. */
function grounded(one: Being): Being {
  if (one.icon === 'fallen-leaf') return { ...one, pose: 'standing' }
  return one.icon === 'dove' && !one.deeds.includes('fly')
    ? { ...one, icon: 'bird', color: one.color ?? '#9aa0a8' }
    : one
}

/** What each is fed with. */
function fodderFor(one: Being | undefined): string {
  if (one?.kind === 'person') return isChild(one) ? 'spoon' : 'shallow-pan-of-food'
  if (/horse|cow|ewe|goat|donkey|deer|camel|ram|rabbit|elephant|giraffe/.test(one?.icon ?? '')) return 'hay'
  return { cat: 'fish', dog: 'bone', monkey: 'banana' }[one?.icon ?? ''] ?? 'seeds'
}

const isMeal = ({ icon }: Being) =>
  /pan-of-food|pot-of-food|curry|rice$|kebab|pizza|spaghetti|steaming|birthday-cake/.test(icon)
/** Nobody cooks or writes on the ground. */
const isLaid = (one: Being) =>
  isSmall(one) &&
  ['food', 'drink', 'held', 'reading', 'device'].includes(one.kind) &&
  !isBall(one) &&
  one.icon !== 'wheel'

function sitDown(scene: Scene, people: Being[], table: Being) {
  for (const one of people) {
    // The tree above them stays.
    if (one.at && isTall(one.at.what) && !scene.beings.includes(one.at.what)) scene.beings.push(one.at.what)
    one.at = { how: 'on', what: table }
  }
}

function tableFor(all: Being[], one: Being): Being {
  const named = all.find(({ at }) => at && /table|cloth/.test(at.what.icon))?.at?.what
  const table = named ?? { ...thing('table'), isUsual: true }
  if (!table.load.includes(one)) table.load.push(one)
  return table
}
