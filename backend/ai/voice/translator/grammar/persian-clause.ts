import { timeAt } from '../phrases/when.ts'
import type { Clause, Extra, Mode, Pair, Thing } from './meaning.ts'
import { clauseOf, type State, words } from './persian-roles.ts'
import { isUnknown, persianThingsAt } from './persian-things.ts'
import { englishOf, verbFormOf } from './persian-verbs.ts'
import { adjectiveOf, nounOf } from './persian-words.ts'
import { isNumber, isSign, type Token } from './tokens.ts'
import type { Person, VerbForm } from './verb-form.ts'

/** How many ways of reading a sentence are tried. */
const mostTries = 4000

const modals: Record<string, Mode> = { توانستن: 'can', خواستن: 'want' }
const veryWords: Record<string, string> = {
  خیلی: 'very',
  بسیار: 'very',
  کمی: 'a little',
  واقعا: 'really',
  کاملا: 'completely',
}
/** "منتظر شما هستیم" */
const qualitiesAbout: Record<string, string> = {
  منتظر: 'waiting for',
  نگران: 'worried about',
  مسیول: 'responsible for',
  عاشق: 'in love with',
}

const joinedAt = (tokens: readonly Token[], at: number, map: Map<string, Pair>) => {
  for (const count of [3, 2, 1]) {
    const row = tokens.slice(at, at + count)
    const pair = row.length === count && map.get(row.map(({ plain }) => plain).join(''))
    if (pair) return { pair, next: at + count }
  }
  return undefined
}

/** One part of a sentence with one verb; nothing when a word of it has no place. `last` is whom the part before is about. */
export function readPersianClause(
  tokens: readonly Token[],
  isQuestion: boolean,
  last?: Thing,
  isWished = false,
): Clause | undefined {
  let tries = 0

  const read = (at: number, state: State, isStrict: boolean): Clause | undefined => {
    if (++tries > mostTries) return undefined
    if (at === tokens.length) return state.verb && clauseOf(state, isQuestion, last, isStrict, isWished)
    for (const [next, change] of stepsAt(tokens, at, state)) {
      const clause = read(next, { ...state, ...change }, isStrict)
      if (clause) return clause
    }
    return undefined
  }
  // Who does it is mostly said; "it" is for what is left then.
  const strict = read(0, { bare: [], extras: [] }, true)
  tries = 0
  return strict ?? read(0, { bare: [], extras: [] }, false)
}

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

  const time = timeAt(tokens, at, 'fa')
  if (time) yield [time.next, add({ kind: 'time', fa: '', en: time.text })]
  const question = joinedAt(tokens, at, words.question)
  if (question && !state.question) yield [question.next, { question: question.pair }]
  if (token.plain === 'چه' && !state.question) yield [at + 1, { question: { fa: 'چه', en: 'what' } }]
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
    for (const found of persianThingsAt(tokens, preposition.next)) {
      if (belongsToVerb(tokens, preposition.next, found.next)) continue
      yield [found.next, add({ kind: 'place', fa: '', en: '', preposition: preposition.pair.en, thing: found.thing })]
    }
    const name = tokens[preposition.next]
    const behind = tokens[preposition.next + 1]?.plain ?? ''
    const isAlone = !nounOf(behind) && !adjectiveOf(behind)
    if (name && isAlone && name.plain.length > 2 && isUnknown(name) && !verbFormOf(name.plain)) {
      const thing = { fa: name.written, en: name.written, isKept: true, qualities: [] }
      yield [preposition.next + 1, add({ kind: 'place', fa: '', en: '', preposition: preposition.pair.en, thing })]
    }
  }

  if (!state.quality && adjectiveOf(token.plain)) yield* qualitiesAt(tokens, at, state)
  for (const { thing, next } of persianThingsAt(tokens, at)) {
    if (tokens[next]?.plain === 'را') {
      if (!state.object) yield [next + 1, { object: { ...thing, isCertain: !thing.isOne } }]
    } else if (state.bare.length < 2 && !belongsToVerb(tokens, at, next)) yield [next, { bare: [...state.bare, thing] }]
  }
  // Before "را" stands a thing, whatever it is.
  const number = tokens[at + 1] && isNumber(tokens[at + 1]!) ? tokens[at + 1]! : undefined
  const mark = number ? at + 2 : at + 1
  if (!state.object && tokens[mark]?.plain === 'را' && isUnknown(token)) {
    const label = number && { fa: '', en: number.plain }
    yield [mark + 1, { object: { fa: token.written, en: token.written, isKept: true, qualities: [], label } }]
  }

  const early = joinedAt(tokens, at, words.early)
  if (early) yield [early.next, add({ kind: 'adverb', isEarly: true, ...early.pair })]
  if (!state.quality) yield* qualitiesAt(tokens, at, state)
  const adverb = joinedAt(tokens, at, words.adverb)
  if (adverb) yield [adverb.next, add({ kind: 'adverb', ...adverb.pair })]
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
  if (!adjective || adjective.isMost) return
  const en = very ? `${very} ${adjective.en}` : adjective.en
  const second = tokens[place + 1]?.plain === 'و' && tokens[place + 2] && adjectiveOf(tokens[place + 2]!.plain)
  if (second) yield [place + 3, { quality: { fa: '', en: `${en} and ${second.en}` } }]
  yield [place + 1, { quality: { fa: '', en } }]
}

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
    yield [at + 1, { quality: { fa: '', en: condition.en }, verb: { en: 'be', form, infinitive: 'بودن' } }]
    return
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
  for (const before of [2, 1, 0]) {
    for (const length of [2, 1]) {
      const row = tokens.slice(at + before, at + before + length)
      const form = row.length === length ? verbFormOf(row.map(({ plain }) => plain).join(' ')) : undefined
      if (!form) continue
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
      const whole = englishOf(`${noun} ${form.infinitive}`)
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
