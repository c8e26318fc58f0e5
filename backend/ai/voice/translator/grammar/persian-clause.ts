import { timeAt } from '../phrases/when.ts'
import { inSense, isOfKind } from './company.ts'
import { isAlone } from './english-things.ts'
import { participleOf } from './english-verbs.ts'
import type { Clause, Extra, Mode, Pair, Thing } from './meaning.ts'
import { clauseOf, type State, words } from './persian-roles.ts'
import { persianThingsAt } from './persian-things.ts'
import { englishOf, verbFormOf } from './persian-verbs.ts'
import { adjectiveOf, isUnknown, nounOf } from './persian-words.ts'
import { isNumber, isSign, type Token } from './tokens.ts'
import type { Person, VerbForm } from './verb-form.ts'
import { englishClause } from './write-english.ts'

/** How many ways of reading a sentence are tried. */
const mostTries = 4000

const modals: Record<string, Mode> = { توانستن: 'can', خواستن: 'want' }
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
const idiomatic = /^(دست|حال|صورت|مورد|نظر|طرف|سمت|راه|چشم|سر|حق|پا|عنوان|رو|دنیا)$/

const joinedAt = (tokens: readonly Token[], at: number, map: Map<string, Pair>) => {
  for (const count of [3, 2, 1]) {
    const row = tokens.slice(at, at + count)
    const pair = row.length === count && map.get(row.map(({ plain }) => plain).join(''))
    if (pair) return { pair, next: at + count }
  }
  return undefined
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
  let tries = 0
  function* read(at: number, state: State, isStrict: boolean): Generator<Clause> {
    if (++tries > mostTries) return
    if (at < tokens.length) {
      for (const [next, change] of stepsAt(tokens, at, state)) yield* read(next, { ...state, ...change }, isStrict)
      return
    }
    const clause = state.verb && clauseOf(state, isQuestion, last, isStrict, isWished)
    if (clause) yield clause
  }
  // Who does it is mostly said; "it" is for what is left then.
  for (const isStrict of [true, false]) {
    tries = 0
    const [clause, ...others] = read(0, { bare: [], extras: [] }, isStrict)
    if (!clause) continue
    const made = sensible(clause, last)
    const says = made && wordsOf(made)
    const isOpen = others.some((other) => {
      const also = sensible(other, last)
      return also && wordsOf(also) !== says
    })
    return isOpen ? undefined : made
  }
  return undefined
}

/** What was done by nobody knows whom: "my bicycle was stolen". */
function sensible(clause: Clause, last?: Thing): Clause | undefined {
  const made = inSense(clause, 'fa', last)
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
  if (isSign(token)) {
    // Only what stands before all things may have a comma behind it.
    const isFront = state.bare.length === 0 && !state.object && !state.verb
    if (token.plain === ',' && (isFront || tokens[at + 1]?.plain === 'لطفا')) yield [at + 1, {}]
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
    (isInPlace || /^(in the|at n)/.test(time?.text ?? '')) &&
    ['event', 'vehicle', 'person'].some((kind) => isOfKind(before, kind))
  if (time && !isOfEvent) yield [time.next, add({ kind: 'time', fa: '', en: time.text })]
  const question = joinedAt(tokens, at, words.question)
  if (question && !state.question) yield [question.next, { question: question.pair }]
  const isWhich = nounOf(tokens[at + 1]?.plain ?? '')?.isOne
  if (token.plain === 'چه' && !state.question && !isWhich) yield [at + 1, { question: { fa: 'چه', en: 'what' } }]
  const opening = joinedAt(tokens, at, words.opening)
  if (opening) yield [opening.next, add({ kind: 'polite', ...opening.pair })]
  const denial = joinedAt(tokens, at, words.denial)
  if (denial) yield [denial.next, add({ kind: 'adverb', isEarly: true, isDenial: true, ...denial.pair })]

  const preposition = joinedAt(tokens, at, words.preposition)
  if (preposition) {
    const moment = /^(to|for|from|except)$/.test(preposition.pair.en)
      ? timeAt(tokens, preposition.next, 'fa', 'moment')
      : undefined
    if (moment) yield [moment.next, add({ kind: 'time', fa: '', en: `${preposition.pair.en} ${moment.text}` })]
    const isIdiom = idiomatic.test(tokens[preposition.next]?.plain ?? '')
    for (const found of isIdiom ? [] : persianThingsAt(tokens, preposition.next)) {
      // "برای پوست خشک مناسب است": what stands before "است" is said of the subject.
      const isSaid = preposition.pair.en !== 'about' && isQuality(tokens, found.next - 1)
      if (isSaid || belongsToVerb(tokens, preposition.next, found.next)) continue
      yield [found.next, add({ kind: 'place', fa: '', en: '', preposition: preposition.pair.en, thing: found.thing })]
    }
  }

  if (!state.quality && adjectiveOf(token.plain)) yield* qualitiesAt(tokens, at, state)
  for (const { thing, next } of found) {
    if (tokens[next]?.plain === 'را') {
      if (!state.object) yield [next + 1, { object: { ...thing, isCertain: !thing.isOne } }]
    } else if (state.verb) {
      // "رفتم خونه": behind the verb stands where to, and nothing else.
      if (/^(go|come|arrive)$/.test(state.verb.en) && (thing.isKept || isOfKind(thing.en, 'place')) && !thing.owner)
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
  if (!state.object && tokens[mark]?.plain === 'را' && found.length === 0 && isUnknown(token)) {
    const label = number && { fa: '', en: number.plain }
    yield [mark + 1, { object: { fa: token.written, en: token.written, isKept: true, qualities: [], label } }]
  }

  const early = denial ? undefined : joinedAt(tokens, at, words.early)
  if (early) yield [early.next, add({ kind: 'adverb', isEarly: true, ...early.pair })]
  if (!state.quality) yield* qualitiesAt(tokens, at, state)
  const adverb = joinedAt(tokens, at, words.adverb)
  if (adverb) yield [adverb.next, add({ kind: 'adverb', ...adverb.pair })]
}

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
    englishOf(`${noun} ${form.infinitive}`) !== undefined &&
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
  // "نزدیک ایستگاه بانک هست؟"
  if (adjective?.en === 'near' && !verbFormOf(tokens[place + 1]?.plain ?? '')) return
  // "طبقهٔ دوم است": nothing is second by itself.
  if (!adjective || adjective.isMost || ordinal.test(adjective.en)) return
  const joint = { و: 'and', ولی: 'but', اما: 'but' }[tokens[place + 1]?.plain ?? '']
  const second = joint && tokens[place + 2] && adjectiveOf(tokens[place + 2]!.plain)
  if (second) yield [place + 3, { quality: { very, fa: '', en: `${adjective.en} ${joint} ${second.en}` } }]
  yield [place + 1, { quality: { very, fa: adjective.fa, en: adjective.en } }]
}

/** "نیازی ندارید" is no need at all. */
const deniedVerb = (noun: string, { isNegative, infinitive }: VerbForm) =>
  isNegative && noun.endsWith('ی') ? englishOf(`${noun.slice(0, -1)} ${infinitive}`) : undefined

const alone = /^(کردن|زدن|نمودن)$/
const enclitics: [string, Person][] = [
  ['تان', 4],
  ['تون', 4],
  ['مان', 3],
  ['شان', 5],
  ['شون', 5],
  ['م', 0],
  ['ت', 1],
  ['ش', 2],
]

/** A verb of one or more words: "بفرستید", "تماس بگیرید", "کمکم کنید". */
function* verbsAt(tokens: readonly Token[], at: number, state: State): Generator<Step> {
  const plain = tokens[at]!.plain
  const condition = at === tokens.length - 1 && verbFormOf(plain)?.tense === 'perfect' ? adjectiveOf(plain) : undefined
  if (condition && !state.quality) {
    // "صفحه شکسته": it is broken.
    const form: VerbForm = { infinitive: 'بودن', tense: 'present', person: 2, isNegative: false }
    yield [at + 1, { quality: condition, verb: { en: 'be', form, infinitive: 'بودن' } }]
    return
  }
  const helper = verbFormOf(plain)
  const last = verbFormOf(tokens.at(-1)!.plain)
  if (helper?.infinitive === 'داشتن' && at < tokens.length - 1 && last?.person === helper.person && !state.isOngoing) {
    if (helper.tense === 'present' && !helper.isNegative) yield [at + 1, { isOngoing: true }]
  }
  if (!state.modal) {
    if (plain === 'باید' || plain === 'نباید') {
      const form: VerbForm = { infinitive: '', tense: 'present', person: 2, isNegative: plain === 'نباید' }
      yield [at + 1, { modal: { mode: 'must', form } }]
    }
    if (plain === 'لازم' && tokens[at + 1]?.plain === 'نیست') {
      yield [at + 2, { modal: { mode: 'needless' } }]
    }
    const form = verbFormOf(plain)
    if (form && (modals[form.infinitive] || (form.infinitive === 'شدن' && /^ن?می/.test(plain)))) {
      const isWish = tokens.slice(at + 1).some((_, index, rest) => verbFormOf(rest[index]!.plain)?.tense === 'wish')
      if (isWish) yield [at + 1, { modal: { mode: modals[form.infinitive] ?? 'may', form } }]
    }
  }
  if (/^(وارد|سوار|متوجه)$/.test(plain) && !state.object) {
    // "وارد حسابم شوم"
    for (const { thing, next } of persianThingsAt(tokens, at + 1)) {
      const form = verbFormOf(tokens[next]?.plain ?? '')
      if (form?.infinitive !== 'شدن') continue
      const infinitive = `${plain} شدن`
      yield [
        next + 1,
        { object: { ...thing, isCertain: !thing.isOne }, verb: { en: englishOf(infinitive)!, form, infinitive } },
      ]
    }
  }
  for (const before of [2, 1, 0]) {
    for (const length of [2, 1]) {
      const row = tokens.slice(at + before, at + before + length)
      const form = row.length === length ? verbFormOf(row.map(({ plain }) => plain).join(' ')) : undefined
      // "بسته است" tells how it is, and not what was done.
      if (!form || (length === 2 && adjectiveOf(row[0]!.plain) && verbFormOf(row[1]!.plain)?.infinitive === 'بودن'))
        continue
      const next = at + before + length
      if (before === 0) {
        const en = form.infinitive === 'بودن' ? 'be' : englishOf(form.infinitive)
        if (en && !alone.test(form.infinitive)) yield [next, { verb: { en, form, infinitive: form.infinitive } }]
        continue
      }
      const noun = tokens
        .slice(at, at + before)
        .map(({ plain }) => plain)
        .join(' ')
      // "چه کار کنم؟"
      const isDoing = state.question?.en === 'what' && noun === 'کار' && form.infinitive === 'کردن'
      const whole = isDoing ? 'do' : (englishOf(`${noun} ${form.infinitive}`) ?? deniedVerb(noun, form))
      if (whole) {
        yield [next, { verb: { en: whole, form, infinitive: `${noun} ${form.infinitive}` } }]
        continue
      }
      for (const [ending, person] of enclitics) {
        const stem = noun.endsWith(ending) ? noun.slice(0, -ending.length) : undefined
        const en = stem && !state.object && englishOf(`${stem} ${form.infinitive}`)
        if (!en) continue
        const object: Thing = {
          fa: '',
          en: person === 2 ? 'it' : '',
          person: person === 2 ? undefined : person,
          isKept: true,
          qualities: [],
        }
        yield [next, { object, verb: { en, form, infinitive: `${stem} ${form.infinitive}` } }]
        break
      }
    }
  }
}
