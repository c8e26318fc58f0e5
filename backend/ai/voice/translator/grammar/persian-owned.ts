import type { Thing } from './meaning.ts'
import { attributes } from './persian-owners.ts'

/** Somebody's, but nobody has said whose. */
export const isFree = (thing: Thing | undefined): boolean =>
  (thing?.also !== undefined && isFree(thing.also.thing)) || belongsToNobody(thing)

const belongsToNobody = (thing: Thing | undefined): boolean =>
  thing?.owner?.person === undefined
    ? thing?.owner !== undefined && isFree(thing.owner)
    : thing.owner.person === 2 && !thing.owner.en && !attributes.test(thing.en)
