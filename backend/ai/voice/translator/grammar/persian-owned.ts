import { isSeveral, isSomebody } from './english-things.ts'
import { pronounOf } from './english-way.ts'
import type { Clause, Thing } from './meaning.ts'
import { attributes } from './persian-owners.ts'

/** "گوشیم باتریش خراب است" is about the battery of my phone. */
export function whoseIn([first, second, ...others]: readonly Thing[]): Thing[] {
  if (!first || !second) return first ? [first] : []
  const isIts = second.owner?.person === (isSeveral(first) ? 5 : 2) && first.person === undefined && first.en !== 'this'
  return isIts
    ? [{ ...second, owner: { ...first, isCertain: true }, isCertain: true }, ...others]
    : [first, second, ...others]
}

/** Somebody's, but nobody has said whose. */
export const isFree = (thing: Thing | undefined): boolean =>
  (thing?.also !== undefined && isFree(thing.also.thing)) || belongsToNobody(thing)

const belongsToNobody = (thing: Thing | undefined): boolean =>
  thing?.owner?.person === undefined
    ? thing?.owner !== undefined && isFree(thing.owner)
    : thing.owner.person === 2 && !thing.owner.en && !attributes.test(thing.en)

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
  // "تولد خواهرم است، برایش کیک خریدم"
  const whom = last && !isSomebody(last.en) && last.owner && isSomebody(last.owner.en) ? last.owner : last
  const them = whom && isSomebody(whom.en) ? ({ he: 'him', she: 'her' }[pronounOf(whom)] ?? 'them') : undefined
  const withOwner = (thing: Thing): Thing =>
    // "سفارش خود را دریافت کردم" is mine.
    thing.owner?.en === 'own' && /[03]/.test(`${clause.person}`)
      ? { ...thing, owner: { ...thing.owner, en: '', person: clause.person } }
      : isFree(thing)
        ? thing.also
          ? { ...thing, also: { ...thing.also, thing: withOwner(thing.also.thing) } }
          : { ...thing, owner: thing.owner!.person === 2 ? { ...thing.owner!, en: own! } : withOwner(thing.owner!) }
        : thing.person === 2 && them
          ? { fa: '', en: them, isKept: true, qualities: [] }
          : thing
  // "مشتری قیمتش را پرسید": the price of what?
  const isIts = object?.owner?.person === 2 && !object.owner.en && !isFree(object)
  if (isIts && subject && isSomebody(subject.en)) return undefined
  if (!own && [object, ...extras.map(({ thing }) => thing)].some(isFree)) return undefined
  return {
    ...clause,
    object: object && withOwner(object),
    extras: extras.map((extra) => (extra.thing ? { ...extra, thing: withOwner(extra.thing) } : extra)),
  }
}
