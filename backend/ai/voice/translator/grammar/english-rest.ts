import { timeAt } from '../phrases/when.ts'
import { veryWords } from '../words/english-sentences.ts'
import { withoutObject } from '../words/verbs.ts'
import { countAt } from './amounts.ts'
import { englishThingsAt } from './english-phrases.ts'
import { means } from './english-places.ts'
import { isAlone, people } from './english-things.ts'
import { words as known, phraseAt } from './english-verb-group.ts'
import { englishFormOf } from './english-verbs.ts'
import { englishAdjectiveOf, englishNounOf } from './english-words.ts'
import type { Extra, Quality, Thing } from './meaning.ts'
import { persianThing } from './persian-nouns.ts'
import { placeText } from './persian-places.ts'
import { isMark, type Token, toPersianSigns } from './tokens.ts'

const prepositions =
  /^(to|into|from|with|for|in|at|on|inside|about|without|near|except|behind|before|after|under|by|via|through|between|as|during|of)$/
const longPrepositions = ['out of reach of', 'in front of', 'in case of', 'next to', 'instead of', 'because of']
/** They say when rather than where. */
const circumstances = /^(during|in case of|because of)$/

/** "go home", with no "to" */
const homeward = /^(go|come|come back|return|get|arrive|walk|drive)$/

/** "a book about two dogs", but "the price is about $20" */
const aboutWhat = /^(ask|talk|speak|call|write|know|tell|think|complain|hear|read)$/

/** Of other bare nouns one is in another way: "in pain", "on sale". */
const whereabouts =
  /^(home|house|hospital|work|school|university|bed|class|spring|summer|autumn|fall|winter|Persian|English)$/

/** Of other things «در» and «روی» say something else: "research on energy", "on a diet". */
const onWhat =
  /(floor|website|site|page|list|bus|train|plane|flight|street|phone|internet|menu|form|app|screen|table|desk|chair|bed|wall|ground|sofa|paper|box|package|shelf|door|boat|ship|island|skin|bread|card|account|button|link)$/

/** Stands for what somebody does, where that is a part of what the sentence tells: "before signing the contract". */
export const deed: Token = { plain: '⟦901⟧', written: '⟦901⟧' }

const isSpan = /^(minute|hour|day|week|month|year)$/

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

/** "ready", "out of stock" */
function qualityAt(tokens: readonly Token[], at: number): { quality: Quality; next: number } | undefined {
  for (const count of [3, 2, 1]) {
    const row = tokens.slice(at, at + count).map(({ plain }) => plain)
    const quality = row.length === count ? englishAdjectiveOf(row.join(' ')) : undefined
    // "I am student": somebody, not how he is.
    if (quality && !people.test(row.join(' '))) return { quality, next: at + count }
  }
  return undefined
}

function* steps(tokens: readonly Token[], at: number, rest: Rest, verb: string): Generator<[number, Partial<Rest>]> {
  const { plain } = tokens[at]!
  const add = (extra: Extra) => ({ extras: [...rest.extras, extra] })
  const time = timeAt(tokens, at, 'en')
  if (time) yield [time.next, add({ kind: 'time', en: '', fa: time.text })]
  // "The deadline is 15 January"
  const date = verb === 'be' ? timeAt(tokens, at, 'en', 'moment') : undefined
  if (date) yield [date.next, add({ kind: 'time', en: '', fa: date.text })]
  // "online or by phone"
  const last = rest.extras.at(-1)
  if (/^(and|or)$/.test(plain) && last && /^(place|adverb)$/.test(last.kind) && !last.isEarly && tokens[at + 1]) {
    const textOf = (extra: Extra) => (extra.thing ? placeText(extra, 2) : extra.fa)
    for (const [next, { extras }] of steps(tokens, at + 1, { ...rest, extras: [] }, verb)) {
      const other = extras?.[0]
      if (!other || !/^(place|adverb)$/.test(other.kind) || other.isEarly) continue
      const fa = `${textOf(last)} ${plain === 'or' ? 'یا' : 'و'} ${textOf(other)}`
      yield [next, { extras: [...rest.extras.slice(0, -1), { kind: 'adverb', en: '', fa }] }]
    }
  }
  if (plain === 'please') yield [at + 1, add({ kind: 'polite', en: '', fa: 'لطفاً' })]
  if (plain === ',' && /^(please|except)$/.test(tokens[at + 1]?.plain ?? '')) yield [at + 1, {}]
  const phrase = phraseAt(tokens, at, known.adverb)
  // "about this", but "about this dress"
  const isCut = phrase?.pair.en.endsWith(' this') && tokens[phrase.next] && englishNounOf(tokens[phrase.next]!.plain)
  if (phrase && phrase.next > at + 1 && !isCut) yield [phrase.next, add({ kind: 'adverb', ...phrase.pair })]
  const words = tokens.slice(at, at + 4).map((token) => token.plain)
  const long = longPrepositions.find((some) => `${words.join(' ')} `.startsWith(`${some} `))
  if (plain === 'home' && homeward.test(verb)) {
    const [home] = englishThingsAt(tokens, at)
    yield [at + 1, add({ kind: 'place', en: '', fa: '', preposition: 'to', thing: home!.thing })]
  }
  const isAmount = plain === 'about' && !aboutWhat.test(verb) && countAt(tokens, at, 'en')
  const preposition = isAmount
    ? undefined
    : long
      ? long
      : prepositions.test(plain)
        ? plain
        : plain === 'than' && rest.quality
          ? plain
          : undefined
  if (preposition) {
    const from = at + preposition.split(' ').length
    const isYear = preposition === 'in' && /^(19|20|13|14)\d\d$/.test(tokens[from]?.plain ?? '')
    if (isYear) yield [from + 1, add({ kind: 'time', en: '', fa: `در سال ${toPersianSigns(tokens[from]!.plain)}` })]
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
    if (preposition === 'for' && tokens[from]?.plain === deed.plain)
      yield [from + 1, add({ kind: 'purpose', en: '', fa: `برای ${deed.plain}` })]
    for (const { thing, next } of englishThingsAt(tokens, from)) {
      // "for more than an hour"
      if (preposition === 'for' && isSpan.test(thing.en) && verb !== 'be') {
        yield [next, add({ kind: 'time', en: '', fa: persianThing(thing) })]
        continue
      }
      // "by card", but not "by the window"; nothing "comes with a charger" on its feet.
      const isMeans = preposition !== 'by' || means.test(thing.en) || (isMark(tokens[from]!) && !people.test(thing.en))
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
      if (verb === 'be' && preposition === 'on' && thing.en === 'phone') continue
      // "This is the train to Mashhad"
      if (verb === 'be' && !rest.quality && preposition === 'to') continue
      // "made of wool"
      const isFrom = rest.quality ? /^(خسته|پر)$/.test(rest.quality.fa) : tokens[at - 1]?.plain === 'made'
      if (preposition === 'of' && !isFrom) continue
      if (preposition === 'on' && !onWhat.test(thing.en) && !thing.isKept) continue
      // "You will receive an email with the date": it is the email that has it.
      if (
        preposition === 'with' &&
        verb === 'be' &&
        !/^(راضی|ناراضی|موافق|آشنا|مهربان|عصبانی|مشغول)$/.test(rest.quality?.fa ?? '')
      )
        continue
      if (/^with(out)?$/.test(preposition) && /^(receive|buy|need|want|have|order|find|look for)$/.test(verb)) continue
      const isOdd =
        /^(come|go)$/.test(verb) && preposition === 'with' && thing.person === undefined && !people.test(thing.en)
      const kind = circumstances.test(preposition) ? 'time' : 'place'
      if (isMeans && !isOdd) yield [next, add({ kind, en: '', fa: '', preposition, thing })]
    }
    return
  }
  // "Keep the door closed"
  const isBeing = verb === 'be' || (/^(keep|make)$/.test(verb) && rest.things.length === 1)
  if (isBeing && !rest.quality) {
    const very = veryWords[plain]
    const found = qualityAt(tokens, very ? at + 1 : at)
    if (found && plain !== 'left') {
      const { quality, next } = found
      const joint = { and: 'و', but: 'ولی' }[tokens[next]?.plain ?? '']
      const second = joint ? qualityAt(tokens, next + 1) : undefined
      if (second) yield [second.next, { quality: { very, en: '', fa: `${quality.fa} ${joint} ${second.quality.fa}` } }]
      yield [next, { quality: { very, en: quality.en, fa: quality.fa } }]
    }
  }
  if (rest.things.length < 2) {
    for (const { thing, next } of englishThingsAt(tokens, at)) {
      // "20 minutes before the flight"
      const before = thing.count && isSpan.test(thing.en) ? tokens[next]?.plain : undefined
      if (before === 'before' || before === 'after') {
        for (const other of englishThingsAt(tokens, next + 1)) {
          const fa = `${persianThing(thing)} ${before === 'before' ? 'قبل از' : 'بعد از'} ${persianThing(other.thing)}`
          yield [other.next, add({ kind: 'time', en: '', fa })]
        }
        continue
      }
      // "I work ten hours"
      if (thing.count && isSpan.test(thing.en) && withoutObject.test(verb) && !/^(last|be)$/.test(verb))
        yield [next, add({ kind: 'time', en: '', fa: persianThing(thing) })]
      if (/^(i|he|she|we|they)$/.test(plain)) continue
      yield [next, { things: [...rest.things, thing] }]
    }
  }
  // "too fast"
  const much = veryWords[plain] ? phraseAt(tokens, at + 1, known.adverb) : undefined
  if (much && /^(زود|دیر|سریع|به‌سرعت|به‌آرامی|خوب|به‌دقت)$/.test(much.pair.fa))
    yield [
      much.next,
      add({
        kind: 'adverb',
        en: '',
        fa: `${veryWords[plain]} ${much.pair.fa.replace('به‌سرعت', 'سریع').replace('به‌دقت', 'با دقت')}`,
      }),
    ]
  // "My wife wants to come too"
  if (plain === 'too' && at === tokens.length - 1)
    yield [at + 1, add({ kind: 'adverb', isEarly: true, en: '', fa: 'هم' })]
  const found = phraseAt(tokens, at, known.adverb)
  // "late applications" are not done late.
  const isBeside = /^(late|early|fast|online|inside|outside)$/.test(plain) && englishNounOf(tokens[at + 1]?.plain ?? '')
  const adverb = isBeside ? undefined : found
  const early = adverb ? undefined : phraseAt(tokens, at, known.early)
  if (adverb) yield [adverb.next, add({ kind: 'adverb', ...adverb.pair })]
  if (early) yield [early.next, add({ kind: 'adverb', isEarly: true, ...early.pair })]
}
