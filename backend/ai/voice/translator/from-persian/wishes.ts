/*
 * Reads thanks and congratulations out of Persian tokens and yields English wordings, with the
 * place where each ends and its cost. thanksAt steps over the opening words and tells whether a
 * deed or a thing follows. wishesAt goes on only for things, letting phrasesAt read the noun
 * phrase behind the opening.
 */
import { englishThing } from '../grammar/english-things.ts'
import type { Token } from '../grammar/tokens.ts'
import { isOneOf } from './frames.ts'
import { phrasesAt } from './noun-phrases.ts'

export const grateful = /^(ممنون|ممنونم|مرسی|متشکرم|متشکر|سپاسگزارم|سپاسگزار|سپاس|تشکر)$/

/** "ممنون بابت کمکتان", "خیلی ممنون که آمدید" */
export function thanksAt(tokens: readonly Token[], start: number): { next: number; isDeed: boolean } | undefined {
  let at = start
  // «من از شما خیلی ممنونم»
  if (/^(من|ما)$/.test(tokens[at]?.plain ?? '')) at += 1
  if (tokens[at]?.plain === 'از' && /^(شما|تو)$/.test(tokens[at + 1]?.plain ?? '')) at += 2
  if (/^(خیلی|واقعا|بسیار|با)$/.test(tokens[at]?.plain ?? '')) at += 1
  if (!grateful.test(tokens[at]?.plain ?? '')) return undefined
  at += 1
  if (/^(هستم|هستیم)$/.test(tokens[at]?.plain ?? '')) at += 1
  const rest = tokens[at]?.plain ?? ''
  // «ممنون که آمدید» thanks for a deed: next passes one token for «که», two for «از اینکه».
  // wishesAt reads no noun phrase after these.
  const isDeed = rest === 'که' || (rest === 'از' && tokens[at + 1]?.plain === 'اینکه')
  if (isDeed) return { next: rest === 'که' ? at + 1 : at + 2, isDeed }
  return /^(از|بابت|برای)$/.test(rest) ? { next: at + 1, isDeed } : undefined
}

/** «تبریک می‌گویم بابت …» */
const congratulating = /^تبریک (?:میگ\S+ )?(?:بابت|برای) /

/** Thanks and congratulations for something: "ممنون از کمکتان", "خانهٔ جدیدت مبارک". */
export function* wishesAt(
  tokens: readonly Token[],
  start: number,
): Generator<{ text: string; next: number; cost: number }> {
  const thanks = thanksAt(tokens, start)
  const words = tokens.slice(start, start + 4).map(({ plain }) => `${plain} `)
  // The count of words in the match, which is how far to move on: «تبریک میگم بابت» gives 3, so
  // the phrase is read from start + 3. Without a match it is undefined, and at stays at start.
  const joy = congratulating.exec(words.join(''))?.[0].trim().split(' ').length
  const at = thanks && !thanks.isDeed ? thanks.next : joy ? start + joy : start
  const isBlessed = at === start && tokens.at(-1)!.plain === 'مبارک'
  for (const { thing, next, cost, isObject, being } of at > start || isBlessed ? phrasesAt(tokens, at) : []) {
    if (isObject || being !== undefined) continue
    const what = englishThing(thing, 'object', true)
    if (thanks && thing.person !== undefined) yield { text: 'thank you', next, cost }
    else if (thanks) yield { text: `thank you ${isOneOf(thing, ['person']) ? 'to' : 'for'} ${what}`, next, cost }
    else if (joy) yield { text: `congratulations on ${what}`, next, cost }
    // «تولدت مبارک» is known as it is.
    else if (next === tokens.length - 1 && thing.owner?.person !== undefined && thing.en !== 'birthday')
      yield { text: `congratulations on ${what}`, next: next + 1, cost: cost + 0.3 }
  }
}
