import { timeAt } from '../phrases/when.ts'
import { readWords } from '../words/read-words.ts'
import { prepositions } from '../words/small-words.ts'
import { isOfKind } from './company.ts'
import { placeText } from './english-places.ts'
import { isSomebody } from './english-things.ts'
import type { Found, Thing } from './meaning.ts'
import { isFree } from './persian-owners.ts'
import { verbFormOf } from './persian-verbs.ts'
import { adjectiveOf } from './persian-words.ts'
import type { Token } from './tokens.ts'

/** In "هتل نزدیک بازار قدیمی" either of them may be old. */
const ofEither =
  /^(white|black|red|blue|green|yellow|orange|pink|gray|brown|purple|small|big|new|old|large|wooden|brand new)$/

const prepositionWords = readWords(prepositions, 'fa')
const beside = /^(نزدیک|کنار|پشت|جلوی|زیر|بالای|روی|داخل|درون|روبروی)$/

/** Whether a thing ends here of which something is said or done: "… مهم است", "… را". */
const endsThing = (tokens: readonly Token[], at: number) => {
  if (/^(را|رزرو|فروخته|خالی)$/.test(tokens[at]?.plain ?? '')) return true
  const start = /^(خیلی|بسیار|واقعا|کمی)$/.test(tokens[at]?.plain ?? '') ? at + 1 : at
  const verb = verbFormOf(tokens[start + 1]?.plain ?? '')
  // "… مال من است"
  if (tokens[start]?.plain === 'مال') return true
  return (
    adjectiveOf(tokens[start]?.plain ?? '') !== undefined &&
    tokens[start]!.plain !== 'منتظر' &&
    verb?.infinitive === 'بودن' &&
    start + 2 === tokens.length
  )
}

/** "جلسهٔ شنبه مهم است", "جلسهٔ امروز را لغو کنید": of which day it is. */
export function dayOf(tokens: readonly Token[], at: number, { en }: Thing) {
  const day = timeAt(tokens, at, 'fa', 'moment')
  if (!day || !/^(to|yester|last |next |\w+day$)/.test(day.text) || !endsThing(tokens, day.next)) return undefined
  return tokens[day.next]!.plain === 'را' || isOfKind(en, 'event') || en === 'flight' ? day : undefined
}

/** "رستوران نزدیک دانشگاه ارزان است": which one it is. */
export function placeOf(
  tokens: readonly Token[],
  at: number,
  thing: Thing,
  thingsAt: (tokens: readonly Token[], at: number) => Found[],
) {
  if (!beside.test(tokens[at]!.plain) || thing.place || isSomebody(thing.en) || /^(weather|air)$/.test(thing.en))
    return undefined
  const preposition = prepositionWords.get(tokens[at]!.plain)?.en
  const where = thingsAt(tokens, at + 1).find(({ next }) => endsThing(tokens, next))
  // "هتل نزدیک بازار قدیمی است": which of them is old?
  const quality = where && adjectiveOf(tokens[where.next]!.plain)?.en
  if (!preposition || !where || isFree(where.thing) || ofEither.test(quality ?? '')) return undefined
  return { text: placeText({ kind: 'place', fa: '', en: '', preposition, thing: where.thing }, ''), next: where.next }
}

const states = /^(cold|hot|warm|broken|torn|wet|open|empty|spoiled|undamaged|healthy|dirty|incomplete|defective)$/

/** "پیتزا سرد رسید": how it was when it came. */
export const isStateOf = (tokens: readonly Token[], at: number, { en }: Thing): boolean =>
  !isSomebody(en) &&
  states.test(adjectiveOf(tokens[at]!.plain)?.en ?? '') &&
  verbFormOf(tokens[at + 1]?.plain ?? '')?.infinitive === 'رسیدن'
