import { timeAt } from '../phrases/when.ts'
import { withoutObject } from '../words/verbs.ts'
import { englishThingsAt, objectPronouns, subjectPronouns } from './english-phrases.ts'
import { people } from './english-things.ts'
import { type Group, groupAt, helperWords, phraseAt, saidBy, waysToRead, words } from './english-verb-group.ts'
import { englishFormOf } from './english-verbs.ts'
import { englishAdjectiveOf } from './english-words.ts'
import type { Clause, Extra, Pair, Thing } from './meaning.ts'
import { infinitiveOf } from './persian-verbs.ts'
import type { Token } from './tokens.ts'
import type { Person } from './verb-form.ts'

const questionWords: Record<string, string> = {
  where: 'کجا',
  when: 'کِی',
  why: 'چرا',
  how: 'چطور',
  'what time': 'چه ساعتی',
  'how much': 'چقدر',
}
const prepositions =
  /^(to|from|with|for|in|at|on|inside|about|without|near|except|behind|before|after|under|by|via|through|between)$/
const longPrepositions = /^(next to|in front of|instead of)$/
const veryWords: Record<string, string> = {
  very: 'خیلی',
  really: 'واقعاً',
  so: 'خیلی',
  too: 'خیلی',
  completely: 'کاملاً',
}

interface Rest {
  things: Thing[]
  quality?: Pair
  extras: Extra[]
}

const mostTries = 4000

/** One part of a sentence with one verb; nothing when a word of it has no place. */
export function readEnglishClause(tokens: readonly Token[], isQuestion: boolean, last?: Thing): Clause | undefined {
  const extras: Extra[] = []
  let at = 0
  for (;;) {
    const opening = phraseAt(tokens, at, words.opening)
    const time = opening ? undefined : timeAt(tokens, at, 'en')
    if (opening) extras.push({ kind: 'polite', ...opening.pair })
    else if (time) extras.push({ kind: 'time', en: '', fa: time.text })
    else break
    at = opening?.next ?? time!.next
    if (tokens[at]?.plain === ',') at += 1
  }
  return isQuestion ? question(tokens, at, extras) : statement(tokens, at, extras, last)
}

function question(tokens: readonly Token[], start: number, extras: Extra[]): Clause | undefined {
  let at = start
  let asked: string | undefined
  for (const count of [2, 1]) {
    const word = tokens
      .slice(at, at + count)
      .map(({ plain }) => plain)
      .join(' ')
    if (asked || !questionWords[word]) continue
    asked = questionWords[word]
    at += count
  }
  const helper = tokens[at]?.plain ?? ''
  if (!helperWords.test(helper)) return undefined
  at += 1
  const isDenied = tokens[at]?.plain === 'not'
  if (isDenied) at += 1
  for (const { thing: subject, next } of englishThingsAt(tokens, at)) {
    if (/^(me|him|her|us|them)$/.test(tokens[at]!.plain)) return undefined
    const isPolite = tokens[next]?.plain === 'please'
    const politely: Extra[] = isPolite ? [{ kind: 'polite', fa: 'لطفاً', en: '' }] : []
    const clause = told(
      tokens,
      groupAt(tokens, isPolite ? next + 1 : next, [helper]),
      subject,
      [...extras, ...politely],
      false,
      asked !== undefined,
    )
    if (clause)
      return {
        ...clause,
        isNegative: clause.isNegative || isDenied,
        isQuestion: true,
        question: asked ? { fa: asked, en: '' } : undefined,
      }
  }
  return undefined
}

function statement(tokens: readonly Token[], at: number, extras: Extra[], last: Thing | undefined): Clause | undefined {
  const there = /^there$/.test(tokens[at]?.plain ?? '') && /^(is|are|was|were)$/.test(tokens[at + 1]?.plain ?? '')
  if (there) return existing(tokens, at + 1, extras)
  for (const { thing: subject, next } of englishThingsAt(tokens, at)) {
    const word = tokens[at]!.plain
    if (objectPronouns.test(word) && !subjectPronouns.test(word)) continue
    const clause = told(tokens, groupAt(tokens, next), subject, extras)
    if (clause) return clause
  }
  const group = groupAt(tokens, at)
  const isRequest = /^(do)?$/.test(group.helpers.join(' ')) && group.verb?.form === 'base'
  if (
    isRequest &&
    !/^(thank|have|be|like|love|see)$/.test(group.verb!.verb) &&
    !(last && !group.isNegative && tokens[at]?.plain === 'have')
  ) {
    const clause = told(tokens, group, undefined, extras)
    if (clause) return { ...clause, isRequest: true, person: 4 }
  }
  return last && told(tokens, group, last, extras, true)
}

/** "There is a problem": «مشکلی وجود دارد». */
function existing(tokens: readonly Token[], at: number, extras: Extra[]): Clause | undefined {
  const isNegative = tokens[at + 1]?.plain === 'not'
  for (const { thing, next } of englishThingsAt(tokens, at + (isNegative ? 2 : 1))) {
    const rest = restOf(tokens, next, 'exist')
    if (!rest || rest.things.length > 0 || rest.quality) continue
    const tense = /^was|were$/.test(tokens[at]!.plain) ? 'past' : 'present'
    const isNone = thing.before?.fa === 'هیچ'
    return {
      verb: { fa: 'وجود داشتن', en: 'exist' },
      tense,
      person: 2,
      isNegative: isNegative || isNone,
      subject: { ...thing, isPlural: false },
      extras: [...extras, ...rest.extras],
    }
  }
  return undefined
}

const isNobody = (thing: Thing | undefined) => /^هیچ/.test(thing?.before?.fa ?? thing?.fa ?? '')

function told(
  tokens: readonly Token[],
  group: Group,
  subject: Thing | undefined,
  extras: Extra[],
  isShared = false,
  isQuestionOpen = false,
): Clause | undefined {
  for (const tried of waysToRead(group)) {
    const said = saidBy(tried)
    const fa = said && (said.verb === 'be' ? 'بودن' : infinitiveOf(said.verb))
    const rest = fa && restOf(tokens, tried.next, said.isPassive ? 'be sent' : said.verb)
    if (!said || !fa || !rest) continue
    const [first, second] = rest.things
    const isDenied = group.isNegative || isNobody(subject) || rest.things.some(isNobody)
    const person: Person = subject?.person ?? 2
    const clause: Clause = {
      verb: { fa, en: said.verb },
      tense: said.tense,
      mode: said.mode,
      isPassive: said.isPassive,
      person,
      isNegative: isDenied && said.mode !== 'needless',
      subject: isShared ? undefined : subject,
      extras: [...extras, ...group.extras, ...rest.extras],
    }
    if (isShared && subject) clause.person = subject.person ?? (subject.isPlural ? 5 : 2)
    if (said.verb === 'be') {
      if (second || (first && rest.quality)) continue
      const place = rest.extras.some(({ kind, fa }) => kind !== 'adverb' || /جا$|بیرون|داخل|بالا|پایین/.test(fa))
      if (!rest.quality && !first && !place && !isQuestionOpen) continue
      return { ...clause, quality: rest.quality && ofPerson(rest.quality, subject), said: first }
    }
    if (rest.quality) continue
    // A mere number is no thing that is done something to.
    if (rest.things.some(({ fa, isKept }) => isKept && /^([۰-۹.,٬٫]+|یک|دو|سه)$/.test(fa))) continue
    if (second) {
      const isSomebody = first && (first.person !== undefined || first.isKept || people.test(first.en))
      if (!receivers.test(said.verb) || !isSomebody) continue
      return { ...clause, receiver: first, object: plainObject(second) }
    }
    if (first && (said.isPassive || withoutObject.test(said.verb))) continue
    if (!first && needsObject.test(said.verb) && !said.isPassive) continue
    // "Do you open on Saturdays?" asks whether they are open.
    if (/^(open|close)$/.test(said.verb) && !first && subject?.person !== undefined && subject.fa !== 'it') {
      return {
        ...clause,
        verb: { fa: 'بودن', en: 'be' },
        quality: { en: '', fa: said.verb === 'open' ? 'باز' : 'بسته' },
      }
    }
    return { ...clause, object: first && plainObject(first) }
  }
  return undefined
}

const personal: Record<string, string> = { رایگان: 'آزاد', موجود: 'در دسترس', شلوغ: 'مشغول', اصل: 'اصیل' }

/** Of people "free" and "available" mean something else. */
const ofPerson = (quality: Pair, subject: Thing | undefined): Pair => {
  const isPerson = subject && (subject.person !== undefined ? subject.fa !== 'it' : people.test(subject.en))
  return isPerson ? { ...quality, fa: personal[quality.fa] ?? quality.fa } : quality
}

/** "I have no money": «پول ندارم». */
const plainObject = (thing: Thing): Thing =>
  thing.before && /^(هیچ|بعضی)$/.test(thing.before.fa) ? { ...thing, before: undefined } : thing

const receivers = /^(send|give|tell|show|bring|buy|offer|lend|teach|pay)$/
const needsObject = /^(have|need|want|like|love|find|get|give|put|make|take|bring|lose|use|buy|send|enter|know)$/

/** What comes behind the verb. */
function restOf(tokens: readonly Token[], start: number, verb: string): Rest | undefined {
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
  if (plain === 'please') yield [at + 1, add({ kind: 'polite', en: '', fa: 'لطفاً' })]
  if (plain === ',' && tokens[at + 1]?.plain === 'please') yield [at + 1, {}]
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
    const moment = /^(to|for|except)$/.test(preposition) ? timeAt(tokens, from, 'en', 'moment') : undefined
    if (moment)
      yield [
        moment.next,
        add({
          kind: preposition === 'to' ? 'place' : 'time',
          en: '',
          fa: `${{ to: 'به', except: 'به جز' }[preposition] ?? 'برای'} ${moment.text}`,
        }),
      ]
    for (const { thing, next } of englishThingsAt(tokens, from))
      yield [next, add({ kind: 'place', en: '', fa: '', preposition, thing })]
    return
  }
  const isBeing = verb === 'be'
  if (isBeing && !rest.quality) {
    const very = veryWords[plain]
    const adjective = englishAdjectiveOf(tokens[very ? at + 1 : at]?.plain ?? '')
    if (adjective) {
      const next = at + (very ? 2 : 1)
      const fa = very ? `${very} ${adjective.fa}` : adjective.fa
      const second = tokens[next]?.plain === 'and' && englishAdjectiveOf(tokens[next + 1]?.plain ?? '')
      if (second) yield [next + 2, { quality: { en: '', fa: `${fa} و ${second.fa}` } }]
      yield [next, { quality: { en: '', fa } }]
    }
  }
  if (rest.things.length < 2) {
    for (const { thing, next } of englishThingsAt(tokens, at)) {
      if (/^(i|he|she|we|they)$/.test(plain)) continue
      yield [next, { things: [...rest.things, thing] }]
    }
  }
  const adverb = phraseAt(tokens, at, words.adverb) ?? phraseAt(tokens, at, words.early)
  if (adverb) yield [adverb.next, add({ kind: 'adverb', ...adverb.pair })]
}
