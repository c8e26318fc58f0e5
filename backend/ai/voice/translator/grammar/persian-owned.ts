import { isSeveral, isSomebody } from './english-things.ts'
import { pronounOf } from './english-way.ts'
import type { Clause, Thing } from './meaning.ts'
import { attributes } from './persian-owners.ts'

/** "گوشیم باتریش خراب است" is about the battery of my phone. */
export function whoseIn([first, second, ...others]: readonly Thing[]): Thing[] {
  if (!first || !second) return first ? [first] : []
  const isIts = second.owner?.person === (isSeveral(first) ? 5 : 2) && first.person === undefined
  return isIts
    ? [{ ...second, owner: { ...first, isCertain: true }, isCertain: true }, ...others]
    : [first, second, ...others]
}

/** Somebody's, but nobody has said whose. */
export const isFree = (thing: Thing | undefined) =>
  thing?.owner?.person === 2 && !thing.owner.en && !attributes.test(thing.en)

/** His, her or their own things; nothing where nobody is named. */
const ownOf = (subject: Thing | undefined) =>
  subject && subject.person === undefined && isSomebody(subject.en)
    ? ({ he: 'his', she: 'her' }[pronounOf(subject)] ?? 'their')
    : undefined

/** Whose the things of a clause are, and with whom it is, where that shows only from who was named before. */
export function withOwners(clause: Clause, last: Thing | undefined): Clause | undefined {
  const { subject, object, extras } = clause
  // "پولش" is nobody's but the customer's own.
  const own = ownOf(subject) ?? (last?.isTopic && !isSomebody(last.en) ? 'its' : undefined)
  // "مادرم مریض است، باید پیشش بمانم": with her.
  const them = last && isSomebody(last.en) ? ({ he: 'him', she: 'her' }[pronounOf(last)] ?? 'them') : undefined
  const withOwner = (thing: Thing): Thing =>
    isFree(thing)
      ? { ...thing, owner: { ...thing.owner!, en: own! } }
      : thing.person === 2 && them
        ? { fa: '', en: them, isKept: true, qualities: [] }
        : thing
  if (!own && [object, ...extras.map(({ thing }) => thing)].some(isFree)) return undefined
  return {
    ...clause,
    object: object && withOwner(object),
    extras: extras.map((extra) => (extra.thing ? { ...extra, thing: withOwner(extra.thing) } : extra)),
  }
}
