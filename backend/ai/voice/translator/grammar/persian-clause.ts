import { timeAt } from '../phrases/when.ts'
import { inSense, isOfKind } from './company.ts'
import { englishThing, isAlone } from './english-things.ts'
import { participleOf } from './english-verbs.ts'
import type { Clause, Extra, Pair, Thing } from './meaning.ts'
import { doingsAt } from './persian-doings.ts'
import { clauseOf } from './persian-roles.ts'
import { type State, words } from './persian-state.ts'
import { persianThingsAt } from './persian-things.ts'
import { verbsAt } from './persian-verb-group.ts'
import { englishOf, verbFormOf, withoutObject } from './persian-verbs.ts'
import { adjectiveOf, isUnknown, nounOf } from './persian-words.ts'
import { isNumber, isSign, type Token } from './tokens.ts'
import { englishClause } from './write-english.ts'

/** How many ways of reading a sentence are tried. */
const mostTries = 4000

const veryWords: Record<string, string> = {
  خیلی: 'very',
  بسیار: 'very',
  کمی: 'a little',
  واقعا: 'really',
  کاملا: 'completely',
  صددرصد: '100%',
}
/** "منتظر شما هستیم" */
const qualitiesAbout: Record<string, string> = {
  منتظر: 'waiting for',
  نگران: 'worried about',
  مسیول: 'responsible for',
  عاشق: 'in love with',
}

/** "به دست", "در حال", "به صورت" have no hand, no mood and no face in them. */
const idiomatic = /^(دست|حال|صورت|مورد|نظر(?:م|ت|ش)?(?:ون|ان)?|طرف|سمت|راه|چشم|سر|حق|پا|عنوان|رو|دنیا)$/

const joinedAt = (tokens: readonly Token[], at: number, map: Map<string, Pair>) => {
  for (const count of [3, 2, 1]) {
    const row = tokens.slice(at, at + count)
    const pair = row.length === count && map.get(row.map(({ plain }) => plain).join(''))
    if (pair) return { pair, next: at + count }
  }
  return undefined
}

/** All ways in which words may be one clause. */
function readings(
  tokens: readonly Token[],
  isQuestion: boolean,
  last: Thing | undefined,
  isWished: boolean,
  isStrict: boolean,
): Clause[] {
  let tries = 0
  function* read(at: number, state: State): Generator<Clause> {
    if (++tries > mostTries) return
    if (at < tokens.length) {
      for (const [next, change] of stepsAt(tokens, at, state)) yield* read(next, { ...state, ...change })
      return
    }
    const clause = state.verb && clauseOf(state, isQuestion, last, isStrict, isWished)
    if (clause) yield clause
  }
  return [...read(0, { bare: [], extras: [] })]
}

/**
 * One part of a sentence with one verb; nothing when a word of it has no place, or when it isn't sure which words belong
 * together. `last` is whom the part before is about.
 */
export function readPersianClause(
  tokens: readonly Token[],
  isQuestion: boolean,
  last?: Thing,
  isWished = false,
): Clause | undefined {
  // Who does it is mostly said; "it" is for what is left then.
  for (const isStrict of [true, false]) {
    const [clause, ...others] = readings(tokens, isQuestion, last, isWished, isStrict)
    if (!clause) continue
    const made = sensible(clause, last)
    const says = made && wordsOf(made)
    const isOpen = others.some((other) => {
      const also = sensible(other, last, false)
      return also && wordsOf(also) !== says
    })
    return isOpen ? undefined : made
  }
  return undefined
}

/** Whether words may be one clause, though it isn't sure what it says: it isn't two then. */
export const mayBeClause = (tokens: readonly Token[], isQuestion: boolean, last?: Thing): boolean =>
  readings(tokens, isQuestion, last, false, true).length > 0

/** What was done by nobody knows whom: "my bicycle was stolen". */
function sensible(clause: Clause, last?: Thing, isStrict = true): Clause | undefined {
  const made = inSense(clause, 'fa', last, isStrict)
  if (!made?.isPassive) return made
  const verb = { ...made.verb, en: `be ${participleOf(made.verb.en)}` }
  return { ...made, verb, subject: made.object, object: undefined }
}

/** What a clause says, whether of "a" thing or "the" thing. */
const wordsOf = (clause: Clause): string =>
  englishClause(clause, undefined, undefined).replace(/\b(an?|the|online) /g, '')

type Step = [next: number, change: Partial<State>]

function* stepsAt(tokens: readonly Token[], at: number, state: State): Generator<Step> {
  const token = tokens[at]!
  const add = (extra: Extra) => ({ extras: [...state.extras, extra] })

  if (!state.verb) yield* verbsAt(tokens, at, state)
  // "وزن کم کنم" is one verb, and no weight that is reduced.
  const third = verbFormOf(tokens[at + 2]?.plain ?? '')
  if (third && !state.verb && englishOf(`${token.plain} ${tokens[at + 1]!.plain} ${third.infinitive}`)) return
  if (isSign(token)) {
    // Only what stands before all things may have a comma behind it. "پیتزا می‌خواهم، لطفاً بدون قارچ": what is without it?
    const isFront = state.bare.length === 0 && !state.object && !state.verb
    if (token.plain === ',' && (isFront || (tokens[at + 1]?.plain === 'لطفا' && (!state.verb || !tokens[at + 2]))))
      yield [at + 1, {}]
    return
  }
  if (token.plain === 'آیا') yield [at + 1, {}]

  const found = persianThingsAt(tokens, at)
  // "پنج سال سابقه" are years of something, and no time.
  const time = found[0]?.thing.label?.en.startsWith('of ') ? undefined : timeAt(tokens, at, 'fa')
  // "پرواز صبح لغو شد", "برای جلسهٔ فردا آماده‌ام": it is the event that is then.
  const before = tokens[at - 1] && nounOf(tokens[at - 1]!.plain)?.en
  const isInPlace = before !== undefined && state.extras.at(-1)?.thing?.en === before
  const isOfEvent =
    before &&
    (isInPlace || /^(in the .*[^s]$|at noon)/.test(time?.text ?? '')) &&
    (['event', 'vehicle'].some((kind) => isOfKind(before, kind)) || /^(nurse|guard|driver|doctor|worker)$/.test(before))
  // "دو سال است که اینجا کار می‌کنم"
  const isSoFar = time?.text.startsWith('for ') && tokens[time.next]?.plain === 'است' && time.next + 1 < tokens.length
  if (isSoFar) {
    const next = tokens[time!.next + 1]?.plain === 'که' ? time!.next + 2 : time!.next + 1
    yield [next, add({ kind: 'time', fa: '', en: time!.text, isSoFar })]
  }
  // "سه ماهه بیکارم"
  const [, count, span] = /^(\S+)-(year|month|day)$/.exec(adjectiveOf(token.plain)?.en ?? '') ?? []
  const isLast = at === tokens.length - 1 || /^(است|هستم|بود)$/.test(tokens[at + 1]!.plain)
  const isOwned = before && nounOf(tokens[at - 1]!.plain)?.owner !== undefined
  if (count && !isLast && (!before || isOwned)) {
    const en = `for ${count} ${count === 'one' ? span : `${span}s`}`
    yield [at + 1, add({ kind: 'time', fa: '', en, isSoFar: true })]
  }
  const adverb = joinedAt(tokens, at, words.adverb)
  // "یک بار دیگر" is nothing else.
  const isWhole = adverb !== undefined && (adverb.next > at + 2 || token.plain === 'سر')
  if (isWhole) {
    yield [adverb.next, add({ kind: 'adverb', ...adverb.pair })]
    return
  }
  // "دو بار" is twice, and no two times.
  if (time && !isOfEvent && !(adverb && adverb.next >= time.next))
    yield [time.next, add({ kind: 'time', fa: '', en: time.text })]
  const question = joinedAt(tokens, at, words.question)
  if (question && !state.question) yield [question.next, { question: question.pair }]
  // "چند وقت است که اینجا زندگی می‌کنی؟"
  const isSince = question?.pair.en === 'how long' && tokens[question.next]?.plain === 'است'
  if (isSince) {
    const next = tokens[question.next + 1]?.plain === 'که' ? question.next + 2 : question.next + 1
    yield [next, { question: question.pair, ...add({ kind: 'time', fa: '', en: '', isSoFar: true }) }]
  }
  const isWhich = nounOf(tokens[at + 1]?.plain ?? '')?.isOne
  const isWho = /^(کسی|کسانی)$/.test(tokens[at + 1]?.plain ?? '')
  if (token.plain === 'چه' && !state.question && !isWhich && !isWho)
    yield [at + 1, { question: { fa: 'چه', en: 'what' } }]
  // "کی این را شکسته؟"
  const last = verbFormOf(tokens.at(-1)!.plain)
  const isDone =
    last?.person === 2 &&
    tokens.some(({ plain }) => plain === 'را' || /^(گفتن|خواستن)$/.test(verbFormOf(plain)?.infinitive ?? ''))
  if (token.plain === 'کی' && isDone && state.bare.length === 0)
    yield [at + 1, { bare: [{ fa: 'چه کسی', en: 'who', isKept: true, isCertain: true, qualities: [] }] }]
  const opening = joinedAt(tokens, at, words.opening)
  if (opening) yield [opening.next, add({ kind: 'polite', ...opening.pair })]
  const denial = joinedAt(tokens, at, words.denial)
  if (denial) yield [denial.next, add({ kind: 'adverb', isEarly: true, isDenial: true, ...denial.pair })]

  const preposition = joinedAt(tokens, at, words.preposition)
  if (preposition) {
    // "پیش دکتر رفتم"
    const isGoal =
      preposition.pair.fa === 'پیش' &&
      tokens.some(({ plain }) => /^(رفتن|آمدن|بردن)$/.test(verbFormOf(plain)?.infinitive ?? ''))
    const named = isGoal ? 'to' : preposition.pair.en
    const moment = /^(to|for|from|except)$/.test(preposition.pair.en)
      ? timeAt(tokens, preposition.next, 'fa', 'moment')
      : undefined
    if (moment) yield [moment.next, add({ kind: 'time', fa: '', en: `${preposition.pair.en} ${moment.text}` })]
    const doings = doingsAt(tokens, preposition.next, named)
    if (!doings) return
    for (const { text, next } of doings) yield [next, add({ kind: 'time', fa: '', en: text })]
    // "پیش از ظهر"
    const isTime = /^(before|after) /.test(time?.text ?? '')
    const isIdiom = isTime || idiomatic.test(tokens[preposition.next]?.plain ?? '')
    for (const found of isIdiom || doings.length > 0 || moment ? [] : persianThingsAt(tokens, preposition.next)) {
      // "برای پوست خشک مناسب است": what stands before "است" is said of the subject.
      const isSaid = preposition.pair.en !== 'about' && isQuality(tokens, found.next - 1)
      if (isSaid || belongsToVerb(tokens, preposition.next, found.next)) continue
      yield [found.next, add({ kind: 'place', fa: '', en: '', preposition: named, thing: found.thing })]
    }
  }

  // "آدرس را اشتباه نوشتی" is the wrong address, "این مبلغ را اشتباه واریز کردم" a mistake.
  if (token.plain === 'اشتباه' && state.object && tokens[at - 1]!.plain === 'را') {
    const { before, owner } = state.object
    const wrong = { ...state.object, qualities: [{ fa: 'اشتباه', en: 'wrong' }, ...state.object.qualities] }
    const how = add({ kind: 'adverb', fa: '', en: before ? 'by mistake' : 'wrong' })
    yield [at + 1, before || owner ? how : { object: wrong }]
    return
  }
  const abroad = found.find(({ thing }) => thing.en === 'abroad')
  if (abroad) {
    yield [abroad.next, add({ kind: 'place', fa: '', en: 'abroad' })]
    return
  }
  if (!state.quality && adjectiveOf(token.plain)) yield* qualitiesAt(tokens, at, state)
  for (const { thing, next } of found) {
    if (tokens[next]?.plain === 'را') {
      if (!state.object) yield [next + 1, { object: { ...thing, isCertain: !thing.isOne } }]
    } else if (state.verb) {
      // "رفتم خونه": behind the verb stands where to, and nothing else.
      if (
        /^(go|come|arrive|take|carry|bring|give|send|deliver|invite)$/.test(state.verb.en) &&
        (thing.isKept || ['place', 'event'].some((kind) => isOfKind(thing.en, kind)))
      )
        yield [next, add({ kind: 'place', fa: '', en: '', preposition: 'to', thing })]
    } else if (state.bare.length < 2 && !belongsToVerb(tokens, at, next)) {
      // "روی میز غذا بود": there was some.
      const isNew =
        isAlone(thing) &&
        state.bare.length === 0 &&
        state.extras.some(({ preposition }) => /^(in|on|under|inside|near|behind)$/.test(preposition ?? '')) &&
        next === tokens.length - 1 &&
        verbFormOf(tokens[next]!.plain)?.infinitive === 'بودن'
      yield [next, { bare: [...state.bare, isNew ? { ...thing, isOne: true, isPlural: thing.isKind } : thing] }]
    }
  }
  // Before "را" stands a thing, whatever it is.
  const number = tokens[at + 1] && isNumber(tokens[at + 1]!) ? tokens[at + 1]! : undefined
  const mark = number ? at + 2 : at + 1
  if (!state.object && tokens[mark]?.plain === 'را' && found.length === 0 && isName(token)) {
    const label = number && { fa: '', en: number.plain }
    yield [mark + 1, { object: { fa: token.written, en: token.written, isKept: true, qualities: [], label } }]
  }

  // "تازه رسیدم", but «نان تازه»
  const isJust = token.plain === 'تازه' && (!before || isOwned)
  // "تازه راه می‌رود" has only begun to.
  const end = verbFormOf(tokens.at(-1)!.plain)
  const isNow = end?.tense === 'present' && end.infinitive !== 'بودن'
  if (isJust && !isNow) yield [at + 1, add({ kind: 'adverb', isEarly: true, fa: 'تازه', en: 'just' })]
  const early = denial ? undefined : joinedAt(tokens, at, words.early)
  if (early) yield [early.next, add({ kind: 'adverb', isEarly: true, ...early.pair })]
  if (!state.quality) yield* qualitiesAt(tokens, at, state)
  // "قیمت بالا رفت" has no upstairs in it.
  if (adverb && !belongsToVerb(tokens, at, adverb.next)) yield [adverb.next, add({ kind: 'adverb', ...adverb.pair })]
}

/** "راستش را بگو", "کجا را امضا کنم" name nobody. */
const isName = (token: Token) =>
  isUnknown(token) &&
  !token.plain.startsWith('خود') &&
  !words.question.has(token.plain) &&
  !/(ها|های|ترش?|ترین|اش|(ش|م|ت)(ان|ون)|هایم|هایش)$/.test(token.plain) &&
  !adjectiveOf(token.plain.slice(0, -1))

const mine = ['mine', 'yours', 'theirs', 'ours', 'yours', 'theirs']
const belongingTo = (thing: Thing) =>
  thing.person === undefined ? `${englishThing(thing, 'subject')}’s` : mine[thing.person]!

const ordinal = /^(first|second|third|.+th|last|next)$/

const isQuality = (tokens: readonly Token[], at: number) => {
  const quality = adjectiveOf(tokens[at]!.plain)?.en
  return (
    quality !== undefined && !ordinal.test(quality) && verbFormOf(tokens[at + 1]?.plain ?? '')?.infinitive === 'بودن'
  )
}

/** In "در خانه درس می‌خوانم" the last noun is part of the verb. */
function belongsToVerb(tokens: readonly Token[], start: number, next: number): boolean {
  const form = verbFormOf(tokens[next]?.plain ?? '')
  const noun = tokens[next - 1]!.plain
  return (
    next > start &&
    form !== undefined &&
    // "دوستت دارم" has no friend in it.
    [noun, ...withoutObject(noun).map(({ stem }) => stem)].some((word) => englishOf(`${word} ${form.infinitive}`)) &&
    !/^(است|هستم)$/.test(noun)
  )
}

function* qualitiesAt(tokens: readonly Token[], at: number, state: State): Generator<Step> {
  const very = veryWords[tokens[at]!.plain]
  const place = very ? at + 1 : at
  const adjective = tokens[place] && adjectiveOf(tokens[place]!.plain)
  const about = qualitiesAbout[tokens[at]!.plain]
  if (about && !state.about) {
    for (const { thing, next } of persianThingsAt(tokens, at + 1))
      yield [next, { quality: { fa: '', en: about }, about: thing }]
  }
  // "ترافیک زیاد است"
  const isMuch =
    tokens[place]?.plain === 'زیاد' && /^(بودن|شدن)$/.test(verbFormOf(tokens[place + 1]?.plain ?? '')?.infinitive ?? '')
  if (isMuch) yield [place + 1, { quality: { very, fa: 'زیاد', en: 'a lot' } }]
  // "مال من است"
  if (tokens[at]!.plain === 'مال') {
    for (const { thing, next } of persianThingsAt(tokens, at + 1))
      yield [
        next,
        thing.en === 'who' ? { question: { fa: '', en: 'whose' } } : { quality: { fa: '', en: belongingTo(thing) } },
      ]
  }
  // "نزدیک ایستگاه بانک هست؟"
  if (adjective?.en === 'near' && !verbFormOf(tokens[place + 1]?.plain ?? '')) return
  // "طبقهٔ دوم است": nothing is second by itself.
  if (!adjective || adjective.isMost || ordinal.test(adjective.en)) return
  const joint = { و: 'and', یا: 'or', ولی: 'but', اما: 'but' }[tokens[place + 1]?.plain ?? '']
  const second = joint && tokens[place + 2] && adjectiveOf(tokens[place + 2]!.plain)
  if (second) yield [place + 3, { quality: { very, fa: '', en: `${adjective.en} ${joint} ${second.en}` } }]
  yield [place + 1, { quality: { very, fa: adjective.fa, en: adjective.en } }]
}
