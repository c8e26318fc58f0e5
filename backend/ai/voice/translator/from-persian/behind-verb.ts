/*
 * Extends a clause whose verb has been read with what follows that verb, and returns each way of
 * doing so together with where reading stops and what it costs. The first entry is the clause left
 * as it is, so a caller gets an answer even when nothing fits. A late part is appended to a copy
 * of the parts, and the function then calls itself once more from the new position, so at most two
 * parts come behind a verb.
 */
import { isSign, type Token } from '../grammar/tokens.ts'
import { timeAt } from '../phrases/when.ts'
import { readWords } from '../words/read-words.ts'
import { adverbs } from '../words/small-words.ts'
import { isGoalOf } from './fillings.ts'
import { phrasesAt } from './noun-phrases.ts'
import type { Part, Verb } from './parts.ts'
import { joinedAt, withsAt } from './prepositions.ts'

export const adverbWords = readWords(adverbs, 'fa')

/** What may stand behind a verb: where to, when, to whom. */
export function withLate(
  tokens: readonly Token[],
  verb: Verb,
  parts: Part[],
  isSecond = false,
): { parts: Part[]; next: number; cost: number }[] {
  const { next, form } = verb
  const found = [{ parts, next, cost: 0 }]
  const add = (part: Part, end: number, cost: number) => {
    const more = [...parts, { ...part, isLate: true }]
    // The inner call also returns its input untouched, so one late part alone stays among the
    // results beside the pairs.
    const others = isSecond
      ? [{ parts: more, next: end, cost: 0 }]
      : withLate(tokens, { ...verb, next: end }, more, true)
    for (const one of others) found.push({ ...one, cost: one.cost + cost })
  }
  // "یک لیوان آب می‌خواهم، بدون یخ"
  if (tokens[next]?.plain === ',' && !isSecond)
    for (const { part, next: end, being } of withsAt(tokens, next + 1))
      if (end === tokens.length && being === undefined) add(part, end, 0.3)
  if (tokens[next]?.plain === ',' && tokens[next + 1]?.plain === 'لطفا' && next + 2 === tokens.length)
    add({ as: 'opening', en: 'please' }, next + 2, 0)
  // The lines below read the token at this place without checking it, so this return has to come
  // first.
  if (next >= tokens.length || isSign(tokens[next]!)) return found
  // "گوشت را کامل بپزید لطفاً", "سگم را بیاورم تو؟"
  const isEnd = next === tokens.length - 1
  if ((isEnd || tokens[next + 1]!.plain === ',') && tokens[next]!.plain === 'لطفا')
    add({ as: 'opening', en: 'please' }, next + 1, 0)
  // «تو» is also "you", so it means "inside" just as the last word.
  if (isEnd && /^(تو|توی|داخل)$/.test(tokens[next]!.plain)) add({ as: 'how', en: 'inside' }, next + 1, 0)
  // «میام کمک»
  if (tokens[next]!.plain === 'کمک' && form.infinitive === 'آمدن') add({ as: 'how', en: 'to help' }, next + 1, 0)
  // «دکتر گفت بیشتر راه برو»: what was said begins there.
  const isTold = (end: number) => form.infinitive === 'گفتن' && end < tokens.length
  const time = timeAt(tokens, next, 'fa')
  // After «گفتن» a time is taken when it ends the sentence; with more words behind it, it belongs
  // to what was said.
  if (time && !isTold(time.next)) add({ as: 'when', en: time.text }, time.next, 0.4)
  for (const { part, next: end, cost, being } of withsAt(tokens, next))
    if (being === undefined) add(part, end, cost + 0.4)
  const adverb = joinedAt(tokens, next, adverbWords)
  const isHigh = /^(up|down)stairs$/.test(adverb?.value.en ?? '') && !/^(رفتن|آمدن)$/.test(form.infinitive)
  // «بیا کمکم»
  if (adverb && !isHigh && adverb.value.en !== 'gradually' && !isTold(adverb.next))
    add({ as: 'how', en: adverb.value.en }, adverb.next, 0.4)
  // Only the last word of a compound infinitive counts here. With these verbs a goal may stand
  // without «به», and it is stored as though «به» had been said.
  if (/^(رفتن|آمدن|رسیدن|بردن|آوردن|برگشتن|رساندن|فرستادن)$/.test(form.infinitive.split(' ').at(-1)!)) {
    for (const phrase of phrasesAt(tokens, next)) {
      const { thing, isObject, being, isAsked } = phrase
      const isGoal = thing.isKept || isGoalOf(thing)
      if (isGoal && !isObject && !isAsked && being === undefined)
        add({ as: 'with', key: 'به', en: 'to', thing }, phrase.next, phrase.cost + 0.2)
    }
  }
  return found
}
