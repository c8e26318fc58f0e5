import { timeAt } from '../phrases/when.ts'
import { englishThingsAt } from './english-phrases.ts'
import { means } from './english-places.ts'
import { isAlone, people } from './english-things.ts'
import { phraseAt, words } from './english-verb-group.ts'
import { englishFormOf } from './english-verbs.ts'
import { englishAdjectiveOf } from './english-words.ts'
import type { Extra, Quality, Thing } from './meaning.ts'
import { isMark, type Token } from './tokens.ts'

const prepositions =
  /^(to|into|from|with|for|in|at|on|inside|about|without|near|except|behind|before|after|under|by|via|through|between|as)$/
const longPrepositions = /^(next to|in front of|instead of|because of)$/
const veryWords: Record<string, string> = {
  very: 'خیلی',
  really: 'واقعاً',
  so: 'خیلی',
  too: 'خیلی',
  completely: 'کاملاً',
}

/** Of other bare nouns one is in another way: "in pain", "on sale". */
const whereabouts = /^(home|house|work|school|university|bed|class|spring|summer|autumn|fall|winter|Persian|English)$/

/** Of other things «در» and «روی» say something else: "research on energy", "on a diet". */
const onWhat =
  /(floor|website|site|page|list|bus|train|plane|flight|street|phone|internet|menu|form|app|screen|table|desk|chair|bed|wall|ground|sofa|paper|box|package|shelf|door|boat|ship|island|skin|bread|card|account|button|link)$/

export interface Rest {
  things: Thing[]
  quality?: Quality
  extras: Extra[]
}

const mostTries = 4000

/** What comes behind the verb. */
export function restOf(tokens: readonly Token[], start: number, verb: string): Rest | undefined {
  let tries = 0
  const read = (at: number, rest: Rest): Rest | undefined => {
    if (++tries > mostTries) return undefined
    if (at === tokens.length) return rest
    for (const [next, change] of steps(tokens, at, rest, verb)) {
      const found = read(next, { ...rest, ...change })
      if (found) return found
    }
    return undefined
  }
  return read(start, { things: [], extras: [] })
}

function* steps(tokens: readonly Token[], at: number, rest: Rest, verb: string): Generator<[number, Partial<Rest>]> {
  const { plain } = tokens[at]!
  const add = (extra: Extra) => ({ extras: [...rest.extras, extra] })
  const time = timeAt(tokens, at, 'en')
  if (time) yield [time.next, add({ kind: 'time', en: '', fa: time.text })]
  // "The deadline is 15 January"
  const date = verb === 'be' ? timeAt(tokens, at, 'en', 'moment') : undefined
  if (date) yield [date.next, add({ kind: 'time', en: '', fa: date.text })]
  if (plain === 'please') yield [at + 1, add({ kind: 'polite', en: '', fa: 'لطفاً' })]
  if (plain === ',' && /^(please|except)$/.test(tokens[at + 1]?.plain ?? '')) yield [at + 1, {}]
  const long = phraseAt(tokens, at, words.adverb)
  if (long && long.next > at + 1) yield [long.next, add({ kind: 'adverb', ...long.pair })]
  const two = `${plain} ${tokens[at + 1]?.plain}`
  const preposition = longPrepositions.test(two)
    ? two
    : prepositions.test(plain)
      ? plain
      : plain === 'than' && rest.quality
        ? plain
        : undefined
  if (preposition) {
    const from = at + preposition.split(' ').length
    // "safe to drink"
    const isVerb = preposition === 'to' && englishFormOf(tokens[from]?.plain ?? '')?.form === 'base'
    if (isVerb && !(tokens[from]!.plain === 'work' && /^(come|go)$/.test(verb))) return
    const moment = /^(to|for|except)$/.test(preposition)
      ? timeAt(tokens, from, 'en', preposition === 'except' ? 'when' : 'moment')
      : undefined
    if (moment)
      yield [
        moment.next,
        add({
          kind: preposition === 'to' ? 'place' : 'time',
          en: '',
          fa: `${{ to: 'به', except: 'به جز' }[preposition] ?? 'برای'} ${moment.text}`,
        }),
      ]
    for (const { thing, next } of englishThingsAt(tokens, from)) {
      // "by card", but not "by the window"; nothing "comes with a charger" on its feet.
      const isMeans = preposition !== 'by' || means.test(thing.en) || isMark(tokens[from]!)
      if (
        verb === 'be' &&
        !rest.quality &&
        /^(in|on|at|under)$/.test(preposition) &&
        isAlone(thing) &&
        !thing.isCertain &&
        !thing.isOne &&
        !whereabouts.test(thing.en)
      )
        continue
      // "The boss is on the phone"
      if (verb === 'be' && preposition === 'on' && thing.en === 'phone' && !thing.owner) continue
      // "This is the train to Mashhad"
      if (verb === 'be' && !rest.quality && preposition === 'to') continue
      if (preposition === 'on' && !onWhat.test(thing.en) && !thing.isKept) continue
      // "You will receive an email with the date": it is the email that has it.
      if (
        preposition === 'with' &&
        verb === 'be' &&
        !/^(راضی|ناراضی|موافق|آشنا|مهربان|عصبانی|مشغول)$/.test(rest.quality?.fa ?? '')
      )
        continue
      if (preposition === 'with' && /^(receive|buy|need|want|have|order|find)$/.test(verb)) continue
      const isOdd =
        /^(come|go)$/.test(verb) && preposition === 'with' && thing.person === undefined && !people.test(thing.en)
      if (isMeans && !isOdd) yield [next, add({ kind: 'place', en: '', fa: '', preposition, thing })]
    }
    return
  }
  const isBeing = verb === 'be'
  if (isBeing && !rest.quality) {
    const very = veryWords[plain]
    const adjective = englishAdjectiveOf(tokens[very ? at + 1 : at]?.plain ?? '')
    if (adjective && plain !== 'left') {
      const next = at + (very ? 2 : 1)
      const joint = { and: 'و', but: 'ولی' }[tokens[next]?.plain ?? '']
      const second = joint && englishAdjectiveOf(tokens[next + 1]?.plain ?? '')
      if (second) yield [next + 2, { quality: { very, en: '', fa: `${adjective.fa} ${joint} ${second.fa}` } }]
      yield [next, { quality: { very, en: adjective.en, fa: adjective.fa } }]
    }
  }
  if (rest.things.length < 2) {
    for (const { thing, next } of englishThingsAt(tokens, at)) {
      if (/^(i|he|she|we|they)$/.test(plain)) continue
      yield [next, { things: [...rest.things, thing] }]
    }
  }
  const adverb = phraseAt(tokens, at, words.adverb)
  const early = adverb ? undefined : phraseAt(tokens, at, words.early)
  if (adverb) yield [adverb.next, add({ kind: 'adverb', ...adverb.pair })]
  if (early) yield [early.next, add({ kind: 'adverb', isEarly: true, ...early.pair })]
}
