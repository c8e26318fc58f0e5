import { type Act, type Being, beingOf, isChild, type Scene, sizeOf, thing } from './being.ts'
import { isPerson } from './can-do.ts'
import { take } from './relate.ts'

/** What two do to each other. */
export function join(scene: Scene, all: Being[], taken: Being[], { deed, name, text, topic }: Act) {
  const [first, second] = all as [Being, Being | undefined]
  const how = deed.joint!
  if (!isPerson(first)) {
    if (second || first.count > 1) first.joint = { how, whom: second ? [second] : [] }
    if (second) take(scene, second)
    return
  }
  const other = taken.find(({ kind }) => kind !== 'part')
  if (deed.tool) first.inLeft = thing(deed.tool)
  if (other && !isPerson(other)) {
    take(scene, other)
    // A cat, or a toy, lies in their arms.
    if (how === 'hug' && sizeOf(other) < 245) first.holds.push(other)
    else first.near.push(other)
    if (first.near.length > 0) first.left = 'out'
    return
  }
  // «موهاشو شونه می‌کنه»
  if (how === 'head' && !other && !second && !first.role) {
    first.right = 'head'
    first.inRight = first.inLeft
    delete first.inLeft
    return
  }
  // «دخترش دستش را گرفته»
  const partner = topic.find((one) => !all.includes(one) && one.kind === 'person' && !one.joint)
  if (partner?.at && !other) {
    scene.beings.push(partner.at.what)
    delete partner.at
  }
  const isWork = ['head', 'mouth', 'chest'].includes(how)
  const customer = isWork ? beingOf({ icon: 'man', kind: 'person' }, '') : undefined
  const whom = other ?? second ?? partner ?? customer
  if (!whom || whom === first) {
    if (first.count > 1) first.joint = { how, whom: [] }
    else scene.undrawn.push(text)
    return
  }
  // «تو بغل مادرش خوابیده»
  const isCarried = name === 'hug' && isChild(first) && !isChild(whom)
  const [holder, held] = isCarried ? [whom, first] : [first, whom]
  if (isCarried) scene.beings = [...new Set(scene.beings.map((one) => (one === first ? whom : one)))]
  const more = taken.filter((one) => one !== other && isPerson(one))
  holder.joint = { how, whom: [held, ...all.slice(2), ...more] }
  for (const one of holder.joint.whom) take(scene, one)
}
