import { latinDigits } from '#backend/core/digits.ts'
import { codeKey, type SureThing, sureThings } from './sure-things.ts'
import { turnedRound } from './turned-round.ts'

/**
 * How a result stands to the text that it was made from. The "same", in other words, another language or shorter: every
 * fact of the text, and no other. "less", as a summary or a title: some of them. "more", as a letter: all, within words of ours.
 */
export type Relation = 'same' | 'less' | 'more'

/**
 * What a result got wrong, in its own or the user's words; nothing when it holds. It knows sure things alone: figures, phones,
 * codes, links, days and denials. `ours` is what a text of ours vouches for beside the user, such as today's date.
 */
export function whatIsWrong(relation: Relation, source: string, result: string, ours = ''): string[] {
  const added = missing(sureThings(result), `${source}\n${ours}`)
  const lost = relation === 'less' ? [] : missing(sureThings(source), result)
  return [...new Set([...lost, ...added, ...turnedRound(source, result, relation === 'same')])]
}

function missing(things: readonly SureThing[], text: string): string[] {
  const keys = new Set(sureThings(text).map(({ key }) => key))
  const digits = codeKey(latinDigits(text).replace(/(?<=\d)[\s()-]+(?=\d)/g, ''))
  return things
    .filter(({ key, isLoose }) => !isLoose && !keys.has(key) && !(/^\d{5,}$/.test(key) && digits.includes(key)))
    .map(({ written }) => written)
}
