import { isGoverned, thingInSense } from './grammar/company.ts'
import { englishThingsAt } from './grammar/english-phrases.ts'
import { placeText as englishPlace } from './grammar/english-places.ts'
import { englishThing } from './grammar/english-things.ts'
import { englishFormOf } from './grammar/english-verbs.ts'
import { englishAdjectiveOf } from './grammar/english-words.ts'
import type { Extra } from './grammar/meaning.ts'
import { persianThing } from './grammar/persian-nouns.ts'
import { placeText as persianPlace } from './grammar/persian-places.ts'
import { persianThingsAt } from './grammar/persian-things.ts'
import { verbFormOf } from './grammar/persian-verbs.ts'
import { adjectiveOf, nounOf } from './grammar/persian-words.ts'
import type { Token } from './grammar/tokens.ts'
import { knownSentence } from './phrases/known-sentences.ts'
import { momentOf, whenOf } from './phrases/when.ts'
import { type Language, readWords } from './words/read-words.ts'
import * as smallWords from './words/small-words.ts'

export const withoutEnd = (text: string | undefined) => text?.replace(/[.!?؟]+$/, '')

/** A title or an entry of a list: "ارسال رایگان", "Monday at 10". */
export function fragment(tokens: readonly Token[], from: Language): string | undefined {
  // What ends with a verb is a sentence that wasn't understood.
  const last = from === 'fa' && tokens.length > 2 ? tokens.at(-1)!.plain : ''
  if (tokens.length === 0 || (verbFormOf(last) && !isWord(last))) return undefined
  // "دیوار حمام کپک زده" tells what happened.
  if (verbFormOf(last)?.tense === 'perfect') return undefined
  // "The tour starts at the square" is a sentence, too, and about no starts.
  if (from === 'en' && tokens.some(({ plain }, at) => at > 1 && englishFormOf(plain)?.form === 's')) return undefined
  const things = from === 'fa' ? persianThingsAt(tokens, 0) : englishThingsAt(tokens, 0)
  const found = things.find(({ next }) => next === tokens.length)?.thing
  const thing = found && thingInSense(found, from, true)
  // "پارکینگ خصوصی ورود ممنوع" are two titles.
  const isTwo = thing && thing.qualities.length > 0 && (thing.owner?.qualities.length ?? 0) > 0
  if (thing && !isTwo && thing.person === undefined && thing.before?.en !== 'no') {
    if (from === 'en') return persianThing(thing)
    return thing.isOne
      ? englishThing(thing)
      : englishThing(thing, 'object', false).replace(/(^|, |and |or )(the|an?) /g, '$1')
  }
  const adjective =
    tokens.length === 1 &&
    (from === 'fa' ? adjectiveOf(tokens[0]!.plain)?.en : englishAdjectiveOf(tokens[0]!.plain)?.fa)
  return adjective || momentOf(tokens, from) || whenOf(tokens, from) || described(tokens, from) || list(tokens, from)
}

const isWord = (plain: string) => {
  // "شیشه شکست" is no failure, "هواپیما رسید" no receipt.
  if (/^(شکست|رسید|سوخت)$/.test(plain)) return false
  const noun = nounOf(plain)
  return adjectiveOf(plain) !== undefined || (noun !== undefined && noun.owner === undefined)
}

/** "کیف چرمی با شش جیب", "suitable for dry skin" */
function described(tokens: readonly Token[], from: Language): string | undefined {
  // "فروش ویژه تا پایان آذر"
  for (let end = tokens.length - 1; end > 0; end--) {
    const when = whenOf(tokens.slice(end), from)
    const what = when && /^(by|until|from|تا|از) /.test(when) && fragment(tokens.slice(0, end), from)
    if (what) return `${what} ${when.replace(/^by /, 'until ')}`
  }
  // "دستم در مدرسه شکست", "مادرم برای ناهار پاستا پخته" are sentences that weren't understood.
  if (from === 'fa' && /^(past|perfect)$/.test(verbFormOf(tokens.at(-1)!.plain)?.tense ?? '')) return undefined
  const at = tokens.findIndex(({ plain }) => prepositions[from].has(plain))
  // "Hi Arash, I can't find the contract for the office" is no title.
  if (from === 'en' && tokens.slice(0, at).some(({ plain }) => plain === ',')) return undefined
  const isRequest = from === 'en' && englishFormOf(tokens[0]!.plain)?.form === 'base'
  // "This perfume smells like roses"
  const isSaid = from === 'en' && at > 1 && englishFormOf(tokens[at - 1]!.plain)?.form === 's'
  if (at < 0 || isRequest || isSaid) return undefined
  const things = from === 'fa' ? persianThingsAt(tokens, at + 1) : englishThingsAt(tokens, at + 1)
  const found = things.find(({ next }) => next === tokens.length)?.thing
  const thing = found && from === 'en' ? thingInSense(found, from) : found
  const first = at > 0 ? fragment(tokens.slice(0, at), from) : ''
  const preposition = prepositions[from].get(tokens[at]!.plain)!.en
  // "Sorry for the noise"
  const quality = at === 1 && (from === 'fa' ? adjectiveOf : englishAdjectiveOf)(tokens[0]!.plain)?.en
  if (quality && !isGoverned(quality, preposition)) return undefined
  // "Good luck with your exam"
  if (from === 'en' && preposition === 'with' && thing?.owner?.person !== undefined) return undefined
  if (!thing || first === undefined) return undefined
  const extra: Extra = {
    kind: 'place',
    fa: '',
    en: '',
    preposition,
    thing,
  }
  return `${first} ${from === 'fa' ? englishPlace(extra, '') : persianPlace(extra, 2)}`.trim()
}

const prepositions = { fa: readWords(smallWords.prepositions, 'fa'), en: readWords(smallWords.prepositions, 'en') }

/** "رنگ: مشکی", "نان، پنیر و چای" */
function list(tokens: readonly Token[], from: Language): string | undefined {
  const at = tokens.findIndex(({ plain }) => /^[:,]$/.test(plain))
  // "پیام می‌دهم، الان در جلسه‌ام" are two sentences.
  const last = tokens[at - 1]?.plain ?? ''
  if (from === 'fa' && verbFormOf(last) && !isWord(last)) return undefined
  const part = (row: readonly Token[]) => withoutEnd(knownSentence(row, from, false)) ?? fragment(row, from)
  const first = at > 0 && part(tokens.slice(0, at))
  const others = first && part(tokens.slice(at + 1))
  const sign = tokens[at]?.plain ?? ''
  return others ? `${first}${from === 'en' && sign === ',' ? '،' : sign} ${others}` : undefined
}
