import { type Act, type Being, isChild, isSmall, type Scene, sizeOf } from './being.ts'
import { take } from './relate.ts'

/** What two do to each other. */
export function join(scene: Scene, all: Being[], taken: Being[], { deed, name, text, topic }: Act) {
  const [first, second] = all as [Being, Being | undefined]
  const how = deed.joint!
  const other = taken.find(({ kind }) => kind !== 'part')
  // A cat, or a toy, lies in their arms.
  if (other && other.kind !== 'person') {
    take(scene, other)
    if (how === 'hug' && (sizeOf(other) < 245 || isSmall(other))) first.holds.push(other)
    else scene.undrawn.push(text)
    return
  }
  // «دخترش دستش را گرفته»
  const partner = topic.find((one) => !all.includes(one) && one.kind === 'person' && !one.joint)
  const whom = other ?? second ?? partner
  if (first.kind !== 'person' || !whom || whom === first) {
    if (first.kind === 'person' && first.count > 1) first.joint = { how, whom: [] }
    else scene.undrawn.push(text)
    return
  }
  // «تو بغل مادرش خوابیده»
  const isCarried = name === 'hug' && isChild(first) && !isChild(whom)
  const [holder, held] = isCarried ? [whom, first] : [first, whom]
  if (isCarried) scene.beings = [...new Set(scene.beings.map((one) => (one === first ? whom : one)))]
  const more = taken.filter((one) => one !== other && one.kind === 'person')
  holder.joint = { how, whom: [held, ...all.slice(2), ...more] }
  for (const one of holder.joint.whom) take(scene, one)
}
