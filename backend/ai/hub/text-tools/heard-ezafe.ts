import { isAdjective, isNoun } from '../words/dictionary.ts'
import { everydayRank } from '../words/everyday-words.ts'
import { isVerb } from '../words/verbs.ts'
import { learntWeights } from './learnt-weights.ts'
import { signOf } from './sentence-borders.ts'

// Many write the sound between a thing and what it belongs to with «ه»: «کتابه من». The same «ه» says "is": «مامان بیماره».
// Which of them is meant is told by weights that `scripts/learning/heard-ezafe.ts` has learnt.

const kindOf = (word: string) => (word ? signOf(word) : '-')

/** All that speaks for or against «ه» being no more than a sound, behind a thing and between the words beside it. */
export function signsOf(thing: string, before: readonly string[], behind: readonly string[]): string[] {
  const [p = '', q = ''] = before.toReversed()
  const [n = '', m = '', o = ''] = behind
  const [pk, nk, mk, ok] = [p, n, m, o].map(kindOf) as [string, string, string, string]
  const kind = `${isNoun(thing) ? 'n' : ''}${isAdjective(thing) ? 'a' : ''}`
  const verb = behind.findIndex((word) => isVerb(word))
  const told = before.findLastIndex((word) => isVerb(word))
  const said = Math.min(4, before.length - 1 - told)
  const far = verb < 0 ? 'no' : Math.min(verb, 5)
  return [
    `t ${thing}`,
    `e ${thing.slice(-2)}`,
    `k ${kind}`,
    `p ${p}`,
    `n ${n}`,
    `m ${m}`,
    `pk ${pk}`,
    `nk ${nk}`,
    `k nk ${kind} ${nk}`,
    `pk nk ${pk[0]} ${nk[0]}`,
    `nk mk ${nk[0]} ${mk[0]}`,
    `nk mk ok ${nk[0]} ${mk[0]} ${ok[0]}`,
    `k pk nk ${kind} ${pk[0]} ${nk[0]}`,
    `q p ${kindOf(q)[0]} ${pk[0]}`,
    `f ${far}`,
    `k f ${kind} ${far}`,
    `s ${said}`,
    `k s f ${kind} ${said} ${far}`,
    `nk s ${nk[0]} ${said}`,
    `r ${Math.min(5, behind.length)}`,
    `u ${(everydayRank(n) ?? Infinity) < 1000}`,
  ]
}

const chanceOf = learntWeights(new URL('./heard-ezafe.txt', import.meta.url))

const wordsOf = (text: string) => text.match(/[\p{L}\p{M}\p{N}‌]+/gu) ?? []

/** How likely «ه» behind a thing is only a sound, from what stands before it and behind it up to the next marks. */
export const chanceOfEzafe = (thing: string, before: string, behind: string): number =>
  chanceOf(signsOf(thing, wordsOf(before), wordsOf(behind)))
