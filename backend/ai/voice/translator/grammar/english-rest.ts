import { timeAt } from '../phrases/when.ts'
import { periods, veryWords } from '../words/english-sentences.ts'
import { withoutObject } from '../words/verbs.ts'
import { countAt } from './amounts.ts'
import { isOfKind, thingInSense } from './company.ts'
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
const longPrepositions = [
  'in the name of',
  'out of reach of',
  'in front of',
  'in case of',
  'next to',
  'instead of',
  'because of',
]
/** They say when rather than where. */
const circumstances = /^(during|in case of|because of)$/

/** "go home", with no "to" */
const homeward = /^(send|take|bring|drive|carry|go|come|come back|return|get|arrive|walk|drive)$/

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

const given = /^(give|show|tell|send|bring|buy|teach|lend|offer|make|pay)$/

/** With a thing: of all others it is the object that has it, as in "a photo with a white background". */
const byTools =
  /^(clean|wash|cut|mix|cook|fry|bake|serve|eat|drink|dry|wipe|pay|pay for|open|close|cover|fill|season|break|replace|decorate|rinse|take|speak|accept|connect|exchange|change|write|sign|help|compare|swallow|remove|fix|repair|heat|protect|lock|unlock|celebrate|apply|use|start|finish|begin|end|share|enter|reserve|book|tie|pack|fasten|stir|chop|peel|brush|boil|do|make|treat|charge|confirm|keep|hold|play|spend)$/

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
    if (quality && (!people.test(row.join(' ')) || row[0] === 'patient')) return { quality, next: at + count }
  }
  return undefined
}

function* steps(tokens: readonly Token[], at: number, rest: Rest, verb: string): Generator<[number, Partial<Rest>]> {
  const { plain } = tokens[at]!
  const add = (extra: Extra) => ({ extras: [...rest.extras, extra] })
  const time = timeAt(tokens, at, 'en')
  // "two tablets a day", but "a day late"; "the notes from yesterday" are no notes since then.
  const isTime =
    time?.text === 'روزی'
      ? rest.things.at(-1)?.count
      : !(plain === 'from' && /دیروز|دیشب|گذشته|پیش/.test(time?.text ?? ''))
  if (time && isTime) yield [time.next, add({ kind: 'time', en: '', fa: time.text })]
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
  const isSide = /^on the (left|right)$/.test(phrase?.pair.en ?? '') && tokens[phrase!.next]?.plain === 'side'
  const isCut =
    isSide ||
    (/( this|^a little|^a lot)$/.test(phrase?.pair.en ?? '') && englishNounOf(tokens[phrase!.next]?.plain ?? ''))
  // "We want to buy the house next door"
  if (phrase?.pair.en === 'next door' && rest.things.length > 0) return
  if (phrase && phrase.next > at + 1 && !isCut) yield [phrase.next, add({ kind: 'adverb', ...phrase.pair })]
  const words = tokens.slice(at, at + 4).map((token) => token.plain)
  const long = longPrepositions.find((some) => `${words.join(' ')} `.startsWith(`${some} `))
  if (plain === 'home' && homeward.test(verb)) {
    const [home] = englishThingsAt(tokens, at)
    yield [at + 1, add({ kind: 'place', en: '', fa: '', preposition: 'to', thing: home!.thing })]
  }
  const told = plain === 'about' && verb === 'be' ? englishThingsAt(tokens, at + 1)[0]?.thing : undefined
  // "The film is about two brothers"
  const isStory =
    told !== undefined && people.test(told.en) && !/^(person|guest|customer|student|member)$/.test(told.en)
  const isAmount = plain === 'about' && !aboutWhat.test(verb) && !isStory && countAt(tokens, at, 'en')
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
    if (
      isVerb &&
      !(tokens[from]!.plain === 'work' && /^(come|go|drive|walk|travel|ride|run|get|return|cycle)$/.test(verb))
    )
      return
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
      if (preposition === 'for' && isSpan.test(thing.en) && verb !== 'be' && (!thing.isCertain || thing.before)) {
        yield [next, add({ kind: 'time', en: '', fa: `${thing.before ? 'برای ' : ''}${persianThing(thing)}` })]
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
      if (preposition === 'on' && !onWhat.test(thing.en) && !(thing.isKept && /^[A-Z⟦]/.test(tokens[from]!.written)))
        continue
      // "You will receive an email with the date": it is the email that has it.
      if (
        preposition === 'with' &&
        verb === 'be' &&
        !/^(راضی|ناراضی|موافق|آشنا|مهربان|عصبانی|مشغول)$/.test(rest.quality?.fa ?? '')
      )
        continue
      const isOfThing =
        rest.things.length > 0 && thing.person === undefined && !people.test(thing.en) && !means.test(thing.en)
      if (preposition === 'with' && isOfThing && !byTools.test(verb)) continue
      // "She lives in a house with a garden"
      const isThingOnly = thing.person === undefined && !people.test(thing.en) && !means.test(thing.en)
      if (
        /^with(out)?$/.test(preposition) &&
        (isThingOnly || preposition === 'without') &&
        /^(live|stay|sleep|sit|wait|move|arrive)$/.test(verb) &&
        rest.extras.length > 0
      )
        continue
      if (preposition === 'without' && /^(receive|buy|need|want|have|order|find|look for)$/.test(verb)) continue
      // "Turn off the light in the hall": «چراغ سالن»
      const [only] = rest.things
      const isPartOf =
        preposition === 'in' &&
        only &&
        !rest.things[1] &&
        only.isCertain &&
        isAlone({ ...only, isPlural: false }) &&
        isOfKind(thing.en, 'place')
      if (isPartOf && /^(turn o(n|ff)|switch o(n|ff)|clean|repair|fix|close|open|lock|change|paint|like)$/.test(verb)) {
        yield [next, { things: [{ ...only, owner: thing }] }]
        continue
      }
      // "I don't understand this letter from the office"
      if (
        preposition === 'from' &&
        rest.things.length > 0 &&
        /^(understand|like|love|know|answer|open|enjoy)$/.test(verb)
      )
        continue
      // "You can eat everything in the fridge"
      const isThere =
        rest.things.length > 0 &&
        /^(in|on)$/.test(preposition) &&
        (/^(list|menu)$/.test(thing.en) || isOfKind(thing.en, 'container') || isOfKind(thing.en, 'device'))
      if (isThere && /^(eat|drink|read|wear|like|want|need|sell|buy|know|love)$/.test(verb)) continue
      // "The hotel has a shuttle to the airport"
      if (preposition === 'to' && verb === 'have' && rest.things.length > 0) continue
      const isOdd =
        /^(come|go)$/.test(verb) && preposition === 'with' && thing.person === undefined && !people.test(thing.en)
      // "money for my son in Germany": it is he who is there.
      const whom = rest.extras.at(-1)
      if (
        preposition === 'in' &&
        whom?.thing &&
        /^(to|for|from)$/.test(whom.preposition!) &&
        people.test(whom.thing.en)
      ) {
        const where = thing.isKept || isOfKind(thing.en, 'place') ? thingInSense(thing, 'en') : undefined
        if (!where) continue
        const label = { en: '', fa: placeText({ kind: 'place', en: '', fa: '', preposition, thing: where }, 2) }
        yield [next, { extras: [...rest.extras.slice(0, -1), { ...whom, thing: { ...whom.thing, label } }] }]
        continue
      }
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
      const also = second && { ...second.quality, very: joint }
      if (second) yield [second.next, { quality: { very, en: quality.en, fa: quality.fa, also } }]
      yield [next, { quality: { very, en: quality.en, fa: quality.fa } }]
    }
  }
  if (rest.things.length < 2) {
    for (const { thing, next } of englishThingsAt(tokens, at)) {
      // "20 minutes before the flight"
      const before = thing.count && isSpan.test(thing.en) ? tokens[next]?.plain : undefined
      if (before === 'before' || before === 'after') {
        // "Wait two hours before the second coat": it is the waiting that comes before.
        if (/^wait/.test(verb)) continue
        for (const other of englishThingsAt(tokens, next + 1)) {
          const moment = thingInSense(other.thing, 'en')
          if (!moment) continue
          const fa = `${persianThing(thing)} ${before === 'before' ? 'قبل از' : 'بعد از'} ${persianThing(moment)}`
          yield [other.next, add({ kind: 'time', en: '', fa })]
        }
        continue
      }
      // "I live 20 minutes from you"
      if (isSpan.test(thing.en) && tokens[next]?.plain === 'from') continue
      // "24 hours a day", "an hour late"
      const per = /^(a|an|per)$/.test(tokens[next]?.plain ?? '') ? periods[tokens[next + 1]?.plain ?? ''] : undefined
      if (thing.count && per && isSpan.test(thing.en)) {
        yield [next + 2, add({ kind: 'time', en: '', fa: `${per} ${persianThing(thing)}` })]
        continue
      }
      if (isSpan.test(thing.en) && (thing.count || thing.isOne) && /^(late|early)$/.test(tokens[next]?.plain ?? '')) {
        const fa = tokens[next]!.plain === 'late' ? `با ${persianThing(thing)} تأخیر` : `${persianThing(thing)} زودتر`
        yield [next + 1, add({ kind: 'adverb', en: '', fa })]
        continue
      }
      // "I work ten hours"
      if (thing.count && isSpan.test(thing.en) && withoutObject.test(verb) && !/^(last|be)$/.test(verb))
        yield [next, add({ kind: 'time', en: '', fa: persianThing(thing) })]
      if (/^(i|he|she|we|they)$/.test(plain)) continue
      // In "I gave the baby milk" and "I brought her clean clothes" somebody gets something.
      const whose = thing.owner
      if (given.test(verb) && ((whose?.isAdjunct && people.test(whose.en)) || whose?.en === 'her')) continue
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
  const adverb = isBeside || isCut ? undefined : found
  // "He can repair almost everything"
  if (/^(almost|nearly)$/.test(plain)) return
  // "He can't sit still"
  if (plain === 'still' && /^(sit|stand|lie|stay|hold|keep)$/.test(verb)) return
  const early = adverb ? undefined : phraseAt(tokens, at, known.early)
  if (adverb) yield [adverb.next, add({ kind: 'adverb', ...adverb.pair })]
  if (early) yield [early.next, add({ kind: 'adverb', isEarly: true, ...early.pair })]
}
