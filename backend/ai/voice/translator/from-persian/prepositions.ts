import { englishThing } from '../grammar/english-things.ts'
import { englishForm, withIng } from '../grammar/english-verbs.ts'
import { isThingOfKind } from '../grammar/kinds.ts'
import type { Thing } from '../grammar/meaning.ts'
import { isInfinitive, verbFormOf, withoutObject } from '../grammar/persian-verbs.ts'
import { isSign, type Token } from '../grammar/tokens.ts'
import type { Person } from '../grammar/verb-form.ts'
import { timeAt } from '../phrases/when.ts'
import { framesOf } from './frames.ts'
import { phrasesAt } from './noun-phrases.ts'
import { type Part, whom } from './parts.ts'
import { prepositionWords } from './small-words.ts'
import { verbalsAt } from './verbal-nouns.ts'
import { isPartOfVerb } from './verbs-at.ts'
import { readingsAt } from './word-readings.ts'

/** One or more words that stand in a table, the longest first. */
export function joinedAt<Value>(tokens: readonly Token[], at: number, words: ReadonlyMap<string, Value>, most = 4) {
  for (let length = most; length > 0; length--) {
    const row = tokens.slice(at, at + length)
    const value = row.length === length ? words.get(row.map(({ plain }) => plain).join('')) : undefined
    if (value !== undefined) return { value, next: at + length }
  }
  return undefined
}

/** Prepositions with what stands behind them: "با قطار", «بهش», "به کجا". */
export function withsAt(
  tokens: readonly Token[],
  at: number,
  most = 4,
): { part: Part; next: number; cost: number; being?: Person }[] {
  const found: ReturnType<typeof withsAt> = []
  const token = tokens[at]
  if (!token) return found
  // «رو زمین افتاد» is on it.
  const isOn =
    token.plain === 'را' &&
    readingsAt(tokens, at + 1).some(({ en, as }) => as === 'noun' && isThingOfKind(en, 'surface'))
  const preposition = isOn
    ? { value: { key: 'روی', en: 'on' }, next: at + 1 }
    : joinedAt(tokens, at, prepositionWords, most)
  // «از دست تو عصبانی‌ام», «از دست راستم خون آمد»
  if (preposition?.value.key === 'از دست') found.push(...withsAt(tokens, at, 1))
  if (preposition) {
    const { key, en } = preposition.value
    // "برای تمدید گذرنامه" is to renew it, "قبل از آمدن" before coming.
    const aim = /^(for|before|after|without)$/.test(en) ? verbalsAt(tokens, preposition.next, phrasesAt) : []
    for (const { text, next } of aim)
      found.push({ part: { as: 'when', en: en === 'for' ? `to ${text}` : `${en} ${withIng(text)}` }, next, cost: -0.2 })
    // "بعد از رسیدن کالا": after it arrives.
    const deed =
      /^(before|after)$/.test(en) && isInfinitive(tokens[preposition.next]?.plain ?? '')
        ? framesOf(tokens[preposition.next]!.plain)?.find(({ text, subjects }) => !text.includes('{') && !subjects)
        : undefined
    for (const { thing, next, isObject, being } of deed ? phrasesAt(tokens, preposition.next + 1) : [])
      if (!isObject && being === undefined && thing.person === undefined)
        found.push({
          part: {
            as: 'when',
            en: `${en} ${englishThing(thing, 'subject')} ${englishForm(deed!.text, { tense: 'present', person: 2, isNegative: false }).join(' ').trim()}`,
          },
          next,
          cost: -0.2,
        })
    // "مایل به یادگیری زبان"
    for (const { text, next } of en === '-' ? verbalsAt(tokens, preposition.next, phrasesAt) : [])
      found.push({
        part: { as: 'with', key, en, thing: { fa: '', en: withIng(text), isKept: true, qualities: [] } },
        next,
        cost: 0.2,
      })
    for (const { thing, next, cost, isObject, being, isAsked } of phrasesAt(tokens, preposition.next))
      if (/^(this|that|these)$/.test(thing.en) && readingsAt(tokens, next).some(({ as }) => as === 'noun')) continue
      else if (!isObject && !(next > preposition.next + 1 && being === undefined && isPartOfVerb(tokens, next)))
        found.push({ part: { as: 'with', key, en, thing, isAsked: isAsked || isAskedFor(thing) }, next, cost, being })
    // "قیمت را به دلار بگویید"
    const coin =
      key === 'به'
        ? phrasesAt(tokens, preposition.next).find(({ thing }) =>
            /^(dollars|euros|tomans|rials|pounds|liras|dirhams|English|Persian|German|French|Turkish|Arabic)$/.test(
              thing.en,
            ),
          )
        : undefined
    if (coin && !coin.isObject && coin.being === undefined)
      found.push({ part: { as: 'how', en: `in ${coin.thing.en}` }, next: coin.next, cost: 0.1 })
    // "به سه‌شنبه موکول شد", "برای شنبه"
    const moment = /^(به|برای|نسبت به)$/.test(key) ? timeAt(tokens, preposition.next, 'fa', 'moment') : undefined
    if (moment)
      found.push({
        part: { as: 'with', key, en, thing: { fa: '', en: moment.text, isKept: true, qualities: [] } },
        next: moment.next,
        cost: 0,
      })
    if (tokens[preposition.next]?.plain === 'کجا')
      found.push({
        part: { as: 'ask', en: /^(از|اهل)$/.test(key) ? 'where from' : 'where' },
        next: preposition.next + 1,
        cost: 0,
      })
  }
  // "به جایش", "در موردم"
  const second = tokens[at + 1]
  for (const { stem, person } of second && !isSign(second) ? withoutObject(second.plain) : []) {
    const own = prepositionWords.get(token.plain + stem) ?? prepositionWords.get(`${token.plain}${stem}ی`)
    if (own) found.push({ part: { as: 'with', ...own, thing: whom(person) }, next: at + 2, cost: 0.1 })
  }
  for (const { stem, person } of verbFormOf(token.plain) ? [] : withoutObject(token.plain)) {
    const own = prepositionWords.get(stem) ?? prepositionWords.get(stem.replace(/ه$/, ''))
    if (own) found.push({ part: { as: 'with', ...own, thing: whom(person) }, next: at + 1, cost: 0.1 })
  }
  return found
}

export const isAskedFor = (thing: Thing) =>
  thing.before !== undefined && /^(what|which|how many|how much)$/.test(thing.before.en)
