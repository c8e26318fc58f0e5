import { isAlone, isMass } from './english-things.ts'
import { englishAdjectiveOf, englishNounOf } from './english-words.ts'
import type { Clause, Thing } from './meaning.ts'

/** "Order number" orders nothing, "clean room" cleans nothing, and no ear drops in "ear drops". */
export function isTitle({ verb, subject, object, extras, isRequest, isPassive, isNegative, mode }: Clause): boolean {
  if (extras.length > 0 || isPassive || isNegative || mode) return false
  if (!englishNounOf(verb.en) && !englishAdjectiveOf(verb.en)) return false
  const isBare = (thing: Thing | undefined) => thing && isAlone(thing) && !thing.isCertain && !thing.isOne
  if (isRequest && object && isBare({ ...object, isPlural: false, qualities: [] })) {
    const isOne = englishAdjectiveOf(verb.en) ?? englishNounOf(`${verb.en} ${object.en}`)
    return Boolean(isOne) || !(object.isPlural || isMass(object.en))
  }
  return !object && !isRequest && Boolean(isBare(subject)) && !isMass(subject!.en)
}
