import { timeAt } from '../phrases/when.ts'
import { periods } from '../words/english-sentences.ts'
import { withoutObject } from '../words/verbs.ts'
import { countAt } from './amounts.ts'
import { thingInSense } from './company.ts'
import { englishThingsAt } from './english-phrases.ts'
import { behindPreposition, isSpan } from './english-prepositions.ts'
import { colorsAt, moreQualities, qualityAt, veryAt } from './english-qualities.ts'
import { people } from './english-things.ts'
import { words as known, phraseAt } from './english-verb-group.ts'
import { englishAdjectiveOf, englishNounOf } from './english-words.ts'
import type { Extra, Rest } from './meaning.ts'
import { persianThing } from './persian-nouns.ts'
import { placeText } from './persian-places.ts'
import type { Token } from './tokens.ts'

/** Elsewhere they tell where by themselves: "He is waiting outside." */
const beforeThings =
  /^(opposite|outside|above|below|along|around|beyond|across|against|toward|towards|onto|upon|among|throughout|past|despite|besides|unlike|facing)$/
const prepositions =
  /^(to|into|from|with|for|in|at|on|inside|about|without|near|except|behind|before|after|under|by|via|through|between|as|during|until|till|of)$/
const longPrepositions = [
  'in the name of',
  'out of reach of',
  'in front of',
  'in case of',
  'next to',
  'instead of',
  'because of',
  'on the back of',
  'at the back of',
  'on the front of',
  'at the bottom of',
  'at the top of',
  'on top of',
  'in the middle of',
  'at the end of',
  'at the beginning of',
  'on the other side of',
  'away from',
  'as part of',
  'in addition to',
  'along with',
  'together with',
  'according to',
  'regardless of',
  'close to',
]
/** "go home", with no "to" */
const homeward = /^(send|take|bring|drive|carry|go|come|come back|return|get|arrive|walk|drive)$/

/** "a book about two dogs", but "the price is about $20" */
const aboutWhat = /^(ask|talk|speak|call|write|know|tell|think|complain|hear|read)$/

const given = /^(give|show|tell|send|bring|buy|teach|lend|offer|make|pay)$/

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

const isPlace = ({ kind, fa }: Extra) => kind === 'place' || /^(سر|سمت|در) |جا$|طبقه/.test(fa)

function* steps(tokens: readonly Token[], at: number, rest: Rest, verb: string): Generator<[number, Partial<Rest>]> {
  const { plain } = tokens[at]!
  const add = (extra: Extra) => ({ extras: [...rest.extras, extra] })
  const time = timeAt(tokens, at, 'en')
  // "two tablets a day", but "a day late"; "the notes from yesterday" are no notes since then.
  const isTime =
    time?.text === 'روزی'
      ? rest.things.at(-1)?.count
      : !(plain === 'from' && /دیروز|دیشب|گذشته|پیش/.test(time?.text ?? '')) &&
        // "two days before arrival"
        !(
          time &&
          /^(before|after)$/.test(tokens[time.next - 1]!.plain) &&
          englishThingsAt(tokens, time.next).length > 0
        )
  if (time && isTime) yield [time.next, add({ kind: 'time', en: '', fa: time.text })]
  // "The deadline is 15 January"
  const date = verb === 'be' ? timeAt(tokens, at, 'en', 'moment') : undefined
  if (date) yield [date.next, add({ kind: 'time', en: '', fa: date.text })]
  // "online or by phone"
  const last = rest.extras.at(-1)
  if (/^(and|or|,)$/.test(plain) && last && /^(place|adverb)$/.test(last.kind) && !last.isEarly && tokens[at + 1]) {
    const textOf = (extra: Extra) => (extra.thing ? placeText(extra, 2) : extra.fa)
    for (const [next, { extras }] of steps(tokens, at + 1, { ...rest, extras: [] }, verb)) {
      const other = extras?.[0]
      if (!other || !/^(place|adverb)$/.test(other.kind) || other.isEarly) continue
      // "on the third floor, next to the lift"
      if (plain === ',' && (!isPlace(last) || !isPlace(other))) continue
      const fa = `${textOf(last)}${plain === ',' ? '،' : plain === 'or' ? ' یا' : ' و'} ${textOf(other)}`
      const kind = isPlace(last) && isPlace(other) ? 'place' : 'adverb'
      yield [next, { extras: [...rest.extras.slice(0, -1), { kind, en: '', fa }] }]
    }
  }
  // "It keeps you warm even in winter", "right in front of the house"
  const stressed = { even: 'حتی', right: 'درست', exactly: 'دقیقاً' }[plain]
  const isStressed =
    stressed &&
    (plain === 'even' ||
      /^(in|on|at|next|behind|after|before|near|opposite|under|above)$/.test(tokens[at + 1]?.plain ?? ''))
  if (isStressed) {
    for (const [next, { extras }] of steps(tokens, at + 1, { ...rest, extras: [] }, verb)) {
      const [extra] = extras ?? []
      const said = extra && !extra.isEarly ? (extra.thing ? placeText(extra, 2) : extra.fa) : undefined
      if (said) yield [next, add({ kind: extra!.kind, en: '', fa: `${stressed} ${said}` })]
    }
    return
  }
  // "from Monday to Friday, 9 am to 5 pm"
  const next = plain === ',' && last?.kind === 'time' ? timeAt(tokens, at + 1, 'en') : undefined
  if (next) yield [next.next, { extras: [...rest.extras.slice(0, -1), { ...last!, fa: `${last!.fa}، ${next.text}` }] }]
  if (plain === 'please') yield [at + 1, add({ kind: 'polite', en: '', fa: 'لطفاً' })]
  if (plain === ',' && /^(please|except)$/.test(tokens[at + 1]?.plain ?? '')) yield [at + 1, {}]
  // "less than 24 hours before arrival"
  const isCompared = /^(less|more)$/.test(plain) && tokens[at + 1]?.plain === 'than'
  const phrase = isCompared ? undefined : phraseAt(tokens, at, known.adverb)
  // "about this", but "about this dress"
  const isSide = /^on the (left|right)$/.test(phrase?.pair.en ?? '') && tokens[phrase!.next]?.plain === 'side'
  const isCut =
    isSide ||
    (/( this|^a little|^a lot)$/.test(phrase?.pair.en ?? '') &&
      (englishNounOf(tokens[phrase!.next]?.plain ?? '') ||
        // "a little earlier"
        /تر$/.test(known.adverb.get(tokens[phrase!.next]?.plain ?? '')?.fa ?? '')))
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
  const isLeast = plain === 'at' && /^(least|most)$/.test(tokens[at + 1]?.plain ?? '')
  const preposition =
    isAmount || isLeast
      ? undefined
      : long
        ? long
        : prepositions.test(plain) || (beforeThings.test(plain) && englishThingsAt(tokens, at + 1).length > 0)
          ? plain
          : plain === 'than' && (rest.quality || /تر$/.test(last?.fa ?? ''))
            ? plain
            : undefined
  // "available in blue, white and black"
  const colors = plain === 'in' ? colorsAt(tokens, at + 1) : undefined
  if (colors) yield [colors.next, add({ kind: 'adverb', en: '', fa: colors.fa })]
  if (preposition) {
    yield* behindPreposition(tokens, at, rest, verb, preposition)
    return
  }
  // "Keep the door closed"
  const isBeing = verb === 'be' || (/^(keep|make)$/.test(verb) && rest.things.length === 1)
  if (isBeing && !rest.quality) {
    // "He is 85 years old"
    const age = countAt(tokens, at, 'en')
    if (age && /^years?$/.test(tokens[age.next]?.plain ?? '') && tokens[age.next + 1]?.plain === 'old')
      yield [age.next + 2, { quality: { en: '', fa: `${age.pair.fa} ساله` } }]
    const { very, from } = veryAt(tokens, at)
    const found = qualityAt(tokens, from)
    if (found && plain !== 'left') {
      const { quality, next } = found
      const more = moreQualities(tokens, next)
      if (more) yield [more.next, { quality: { very, en: quality.en, fa: quality.fa, also: more.quality } }]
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
      // "Cancel our dinner tonight"
      const day = timeAt(tokens, next, 'en')
      const isItsDay =
        /^(cancel|miss|postpone|change|confirm|attend|forget)$/.test(verb) && (thing.isCertain || thing.owner)
      if (day && isItsDay && /^(امشب|امروز|فردا|فردا شب|فردا صبح)$/.test(day.text))
        yield [
          day.next,
          {
            things: [
              ...rest.things,
              {
                ...thing,
                owner: undefined,
                isCertain: true,
                qualities: [...thing.qualities, { en: '', fa: day.text }],
              },
            ],
          },
        ]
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
  const { very, from: after } = veryAt(tokens, at)
  const much = very ? phraseAt(tokens, after, known.adverb) : undefined
  if (much && /^(زودتر|دیرتر|بیشتر|زود|دیر|سریع|به‌سرعت|به‌آرامی|خوب|به‌دقت)$/.test(much.pair.fa))
    yield [
      much.next,
      add({
        kind: 'adverb',
        en: '',
        fa: `${very} ${much.pair.fa.replace('به‌سرعت', 'سریع').replace('به‌دقت', 'با دقت')}`,
      }),
    ]
  // "Get your first month free"
  if (plain === 'free' && at === tokens.length - 1 && rest.things.length > 0 && !/^(be|have|keep|make)$/.test(verb))
    yield [at + 1, add({ kind: 'adverb', en: 'free', fa: 'رایگان' })]
  // "My wife wants to come too"
  if (plain === 'too' && at === tokens.length - 1)
    yield [at + 1, add({ kind: 'adverb', isEarly: true, en: '', fa: 'هم' })]
  const found = isCompared ? undefined : phraseAt(tokens, at, known.adverb)
  // "late applications" are not done late.
  const isBeside = /^(late|early|fast|online|inside|outside)$/.test(plain) && englishNounOf(tokens[at + 1]?.plain ?? '')
  const adverb = isBeside || isCut ? undefined : found
  // "Can you speak louder?"
  const compared = englishAdjectiveOf(plain)
  if (
    verb !== 'be' &&
    (at === tokens.length - 1 || tokens[at + 1]!.plain === 'than') &&
    compared &&
    /تر$/.test(compared.fa) &&
    !found &&
    !known.early.has(plain)
  )
    yield [at + 1, add({ kind: 'adverb', en: '', fa: compared.fa.replace('پرسروصداتر', 'بلندتر') })]
  // "He can repair almost everything"
  if (/^(almost|nearly)$/.test(plain)) return
  // "He can't sit still"
  if (plain === 'still' && /^(sit|stand|lie|stay|hold|keep)$/.test(verb)) return
  const early = adverb ? undefined : phraseAt(tokens, at, known.early)
  if (adverb) yield [adverb.next, add({ kind: 'adverb', ...adverb.pair })]
  if (early) yield [early.next, add({ kind: 'adverb', isEarly: true, ...early.pair })]
}
