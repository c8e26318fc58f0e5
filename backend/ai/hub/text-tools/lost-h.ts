import { isAdjective, isLookalike, isNoun } from '../words/dictionary.ts'
import { everydayRank, isCommon, isUsual } from '../words/everyday-words.ts'
import { isPastStem } from '../words/verbs.ts'
import { wordSet } from '../words/word-table.ts'
import { isName } from './spoken-words.ts'

const rankOf = (word: string) => everydayRank(word) ?? (isCommon(word) ? 6000 : 9000)

/** Nobody has one of these: «طبقمون» is the floor. A leaf belongs to a tree, a sheet to somebody. */
const ownedByNobody = wordSet('طبق شهری انگیز')
const ownedByThings = wordSet('برگ ورق')
/** «ریشم», «منطقش»: theirs, though «ریشه» and «منطقه» are said more often. */
const ownedThemselves = wordSet('سابق ریش منطق معادل درج ترکی کیس گرو گری پای میو داد سای اید سپرد هست')
/** «نقشش» is his part or his map, «خونش» his blood or his home. */
const saidAlike = wordSet('خون نقش ضرب')
export const mayLackH = (word: string): boolean => saidAlike.has(/^(.+?)(?:[متش]ون|[متش])و?$/.exec(word)?.[1] ?? '')

/**
 * «رشتم» is «رشته‌ام», and «کوچمون» «کوچه‌مون»: before an owner many nouns lose their «ه», and what is left is a noun too. Of
 * the two the one that people say far more often is meant.
 */
export function withLostH(word: string): { thing: string; owner: string; more: string } | undefined {
  const [, rest = '', owner = '', more = ''] = /^(بچ|\p{L}{2,}[^اوه\P{L}])([متش]ون|[متش])(و?)$/u.exec(word) ?? []
  const thing = `${rest}ه`
  if (
    !rest ||
    isLookalike(word) ||
    !(isNoun(thing) || isAdjective(thing)) ||
    isNoun(rest + owner) ||
    isAdjective(rest + owner) ||
    isName(rest) ||
    saidAlike.has(rest) ||
    ownedThemselves.has(rest)
  )
    return undefined
  // «معدم»: nobody says «معد». «گانت» is a word of its own, and «دخترانش» are his daughters.
  const isRare = everydayRank(rest) === undefined && !isPastStem(rest.replace('آ', 'ا')) && !/(?:ان|ات)$/.test(rest)
  const isSure = (everydayRank(thing) !== undefined && isRare) || (!isUsual(rest) && isCommon(thing) && owner !== 'ت')
  if (!isNoun(rest)) return isSure ? { thing, owner, more } : undefined
  const isMeant =
    ownedByNobody.has(rest) || (ownedByThings.has(rest) ? !owner.startsWith('ش') : rankOf(thing) * 1.5 < rankOf(rest))
  return isMeant ? { thing, owner, more } : undefined
}
