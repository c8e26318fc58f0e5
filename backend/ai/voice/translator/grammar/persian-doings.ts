import { withoutObject } from '../words/verbs.ts'
import { isOfKind } from './company.ts'
import { englishThing, isAlone } from './english-things.ts'
import { withIng } from './english-verbs.ts'
import { persianThingsAt } from './persian-things.ts'
import { englishOf, isInfinitive, verbFormOf } from './persian-verbs.ts'
import { adjectiveOf, nounOf } from './persian-words.ts'
import type { Token } from './tokens.ts'

/** What one goes somewhere, pays or waits for. */
const aims =
  /^(buy|order|sell|search|produce|repair|fix|renew|extend|register|pay|install|change|exchange|clean|rent|book|reserve|receive|pick up|collect|send|deliver|cancel|open|close|build|prepare|wash|paint|check|use|download|activate)$/

/** Where nobody has spoken of the things before. */
const forNew = /^(buy|order|sell|search|produce)$/

/**
 * "پس از دریافت کالا" is after receiving it, "برای پرداخت قبض" to pay it: a noun that is the first half of a verb.
 * Nothing where it isn't sure what is done.
 */
export function doingsAt(
  tokens: readonly Token[],
  at: number,
  preposition: string,
): { text: string; next: number }[] | undefined {
  if (!/^(before|after|without|for)$/.test(preposition)) return []
  const noun = tokens[at]?.plain ?? ''
  const en = noun === 'خرید' ? 'buy' : englishOf(isInfinitive(noun) ? noun : `${noun} کردن`)
  const isVerb = verbFormOf(tokens[at + 1]?.plain ?? '') !== undefined
  // "آزمایش خون" is a thing.
  const isThing = nounOf(noun + (tokens[at + 1]?.plain ?? '')) !== undefined
  // "برای مصاحبه لباس رسمی بپوش"
  if (preposition === 'for' && en && !aims.test(en)) return []
  if (!en || isVerb || isThing || withoutObject.test(en) || /^(work|use|help)$/.test(en)) return []
  const isFree = (next: number) => {
    const verb = verbFormOf(tokens[next]?.plain ?? '')
    // "وام برای خرید خانه کم است": it is the loan that is low.
    if (verb?.infinitive === 'بودن' && adjectiveOf(tokens[next - 1]!.plain)) return false
    return !verb || !englishOf(`${tokens[next - 1]!.plain} ${verb.infinitive}`)
  }
  const found = persianThingsAt(tokens, at + 1).filter(
    // "خرید عید" is for it.
    ({ thing, next }) =>
      !(en === 'buy' && isOfKind(thing.en, 'event')) &&
      thing.person === undefined &&
      !thing.isKept &&
      tokens[next]?.plain !== 'را' &&
      isFree(next),
  )
  // "قبل از خرید جدول قیمت را ببینید": what is bought?
  if (found.some(({ next }) => nounOf(tokens[next]?.plain ?? ''))) return undefined
  const done = found.map(({ thing, next }) => {
    const object = englishThing(thing, 'object', isAlone(thing) && !forNew.test(en))
    return { text: preposition === 'for' ? `to ${en} ${object}` : `${preposition} ${withIng(en)} ${object}`, next }
  })
  // Without a thing it may be done, too.
  return done.length > 0 && preposition !== 'for'
    ? [...done, { text: `${preposition} ${withIng(en)}`, next: at + 1 }]
    : done
}
