import { goingOn, lasting } from '../words/verbs.ts'
import { isOfKind } from './company.ts'
import { placeText } from './english-places.ts'
import { englishThing, isAlone, isSeveral, isSomebody } from './english-things.ts'
import { englishForm, participleOf, withIng } from './english-verbs.ts'
import { pronounOf, subjects } from './english-way.ts'
import { asInEnglish } from './english-ways.ts'
import type { Clause, Extra, Thing } from './meaning.ts'
import type { Person } from './verb-form.ts'

const coming = /tomorrow|tonight|\bnext\b|later|soon|within|^in (?!the )|^by |^until /
const always =
  /every|^on .*s$|a lot|well$|usually|always|often|sometimes|^from .* (to|until) |a (day|week)$|(morn|even)ings|afternoons|^at night$|^never$|^no longer$/
const past = /yesterday|\blast\b|this morning|ago/

/** "از دیروز" is since yesterday, "از فردا" from tomorrow on. */
const isSince = ({ kind, en, isSoFar }: Extra) =>
  kind === 'time' && (isSoFar || en.startsWith('since') || (/^from (?!.* (to|until) )/.test(en) && past.test(en)))

const soon =
  /^(come|arrive|send|bring|call|return|leave|deliver|buy|pay|get married|help|give|inform|come back|contact|pick up|fix|repair|finish|stay|be .+)$/

/** Persian tells in the present what English says in the future, or in the perfect. */
function tenseOf({
  isCondition,
  tense,
  verb,
  extras,
  isNegative,
  person,
  isQuestion,
  subject,
  sharesSubject,
}: Clause): Clause['tense'] {
  const says = (pattern: RegExp) => extras.some(({ en }) => pattern.test(en))
  // "آماده شده" is so now.
  if (verb.en === 'be ready' && (tense === 'perfect' || (tense === 'past' && !says(/./)))) return 'present'
  // "هفتهٔ پیش عمل شده"
  if (tense === 'perfect' && says(past) && !extras.some(isSince)) return 'past'
  if (tense !== 'present')
    return tense === 'past' &&
      (extras.some(isSince) || says(/^(already|just|before)$|\byet$/) || (isNegative && says(/^still$/)))
      ? 'perfect'
      : tense
  if (isCondition) return 'present'
  if (extras.some(isSince)) return 'perfect'
  // Who takes somebody along does it once.
  const isOnce = /^(بردن|رساندن)$/.test(verb.fa)
  if (verb.en === 'have' || (verb.en === 'take' && !isOnce) || verb.fa.endsWith('داشتن') || subject?.en === 'nobody')
    return 'present'
  if (says(always) || /^(want|need|like)$/.test(verb.en)) return 'present'
  if (/^(know|have|invite|thank|request|accept)$/.test(verb.en) && !says(coming)) return 'present'
  // "تا ساعت هشت باز است" is so every day.
  const isOpen = verb.en === 'be' && !says(/tomorrow|tonight|\bnext\b|later|soon|within|^in (?!the )/)
  if (says(coming) && !isOpen) return 'future'
  const isPassive = verb.en.startsWith('be ')
  if (
    (lasting.test(verb.en) && !isOnce) ||
    (isPassive && isNegative) ||
    (isQuestion && !isPassive && !soon.test(verb.en))
  )
    return 'present'
  // What people do without saying when they do again and again; who comes or sends something is still to do it.
  const isNamed = sharesSubject || (subject && subject.person === undefined && isSomebody(subject.en))
  if (isNamed && !soon.test(verb.en)) return 'present'
  // "کشو گیر می‌کند": what a thing does, it does again and again.
  const isThing = subject && subject.person === undefined && !isSomebody(subject.en) && !isOfKind(subject.en, 'event')
  if (isThing && !isPassive && !soon.test(verb.en)) return 'present'
  // "کی درستش می‌کنی؟"
  if (isQuestion && soon.test(verb.en)) return 'future'
  return person === 0 || person === 3 || isPassive || ((subject !== undefined || sharesSubject) && verb.en !== 'be')
    ? isNegative && !isPassive && person !== 0
      ? 'present'
      : 'future'
    : 'present'
}

/** "Send me the file" */
const receivers = /^(send|give|tell|show|bring|buy|email|lend|teach)$/

/** In English order; nothing for what can't be said surely. `last` is whom the part before is about. */
export function englishClause(told: Clause, last: Thing | undefined, joint: string | undefined): string {
  const clause = asInEnglish(told)
  const { extras, quality, said, question, isRequest, subject, object } = clause
  // "Who wrote this?" stands like a statement.
  const isQuestion = clause.isQuestion && subject?.en !== 'who' && !/^(which|how many)$/.test(subject?.before?.en ?? '')
  const isTelling = /^(say|tell)$/.test(clause.verb.en)
  const receiver = extras.find(
    ({ preposition, thing }) =>
      /^(to|for)$/.test(preposition ?? '') && thing && (isTelling || thing.person !== undefined),
  )
  const hasReceiver = receiver && object?.en !== 'it' && (isTelling || (object && receivers.test(clause.verb.en)))
  // "قیمتش را بگویید"
  const isToMe =
    clause.verb.en === 'say' &&
    !receiver &&
    !clause.isNegative &&
    object !== undefined &&
    !object.isKept &&
    (isRequest || clause.mode === 'may') &&
    (clause.person === 1 || clause.person === 4)
  const en = isToMe ? 'tell me' : hasReceiver && clause.verb.en === 'say' ? 'tell' : clause.verb.en
  const polite = new Set(extras.filter(({ kind }) => kind === 'polite').map(({ en }) => en))
  const opening = [...polite].map((en) => (en === 'please' ? en : `${en},`))
  const early = extras.filter(({ isEarly }) => isEarly)
  const late = extras.filter(
    (extra) => extra.kind !== 'polite' && !extra.isEarly && !(hasReceiver && extra === receiver),
  )
  const isDenied =
    early.some(({ isDenial }) => isDenial) ||
    /^(no|nobody|nothing|none of|none of them)$/.test(subject?.before?.en ?? subject?.en ?? '')
  const isNegative = clause.isNegative && !isDenied
  const reader = { ...clause, isNegative }

  const omitted = clause.sharesSubject && last && !/^(rain|snow)$/.test(en) ? pronounOf(last) : undefined
  // "کسی سروصدا می‌کند"
  const isAnyone = isNegative || isQuestion || clause.isCondition || clause.isIndirect
  const who = subject
    ? englishThing(isAnyone ? subject : anyIfDenied(subject, false), 'subject')
    : (omitted ?? subjects[clause.person]!)
  const isShared = clause.sharesSubject && !last?.isTopic && (joint === 'and' || joint === 'but')
  const doer = subject ?? (isShared ? last : undefined)
  const counted = doer?.en === 'there' ? clause.said! : doer
  const person: Person = counted
    ? counted.person === 2
      ? 5
      : (counted.person ?? (isSeveral(counted) ? 5 : 2))
    : omitted === 'they'
      ? 5
      : clause.person

  // "این دامن برایم بلند است"
  const isTooMuch =
    /^(small|big|long|short|tight|loose|heavy|expensive)$/.test(quality?.en ?? '') &&
    !isNegative &&
    !isQuestion &&
    extras.some(({ preposition }) => preposition === 'for')
  const things = [
    hasReceiver ? englishThing(anyIfDenied(receiver.thing!, isNegative || isQuestion), 'object', true) : undefined,
    object && englishThing(anyIfDenied(object, isNegative || isQuestion), 'object'),
    quality?.very === 'very' && /تر$/.test(quality.fa)
      ? 'much'
      : isTooMuch && (quality?.very ?? 'very') === 'very'
        ? 'too'
        : quality?.very,
    quality?.en.replace(
      /^(\S+)-(year|month|day)$/,
      (_, count, span) => `${count} ${count === 'one' ? span : `${span}s`} old`,
    ),
    said && englishThing(said, quality ? 'object' : 'said', Boolean(said.isCertain)),
  ]
  // What goes on is so "until" Friday, what happens once "by" then.
  const goesOn =
    (en === 'be' && !/ready|over|finished/.test(quality?.en ?? '')) ||
    (lasting.test(en) && !/^(answer|reply)$/.test(en)) ||
    /^(wait|rain|snow)$/.test(en) ||
    (isNegative &&
      !clause.isCondition &&
      !(clause.mode === 'can' && /^(deliver|finish|fix|repair|prepare|pay)$/.test(en)))
  const isUntil = (extra: Extra) =>
    (isRequest && !isNegative ? /^(be|wait|stay|keep|store)$/.test(en) : goesOn) &&
    extra.kind === 'time' &&
    extra.en.startsWith('by ')
  const isHome = ({ kind, thing, preposition }: Extra) =>
    kind === 'place' &&
    thing?.en === 'house' &&
    isAlone(thing) &&
    !/^(near|behind|from|for|with)$/.test(preposition ?? '')
  const texts = [
    ...late.filter(isHome),
    ...late.filter(({ kind }) => kind === 'adverb'),
    // "to school by metro"
    ...late
      .filter((extra) => extra.kind === 'place' && !isHome(extra))
      .sort(
        (one, other) =>
          (motion.test(en) ? Number(isGoal(other)) - Number(isGoal(one)) : 0) ||
          Number(isNearby(one)) - Number(isNearby(other)),
      ),
    ...late.filter(({ kind }) => kind === 'time'),
    // "for two hours before using it"
  ].sort((one, other) => Number(isBound(one)) - Number(isBound(other)))
  const rest = [
    ...things,
    ...texts.map((extra) =>
      extra.thing
        ? placeText(
            { ...extra, thing: anyIfDenied(extra.thing, isNegative || isQuestion) },
            en,
            quality?.en ?? said?.en,
          )
        : isSince(extra)
          ? extra.en.replace('from', 'since')
          : isUntil(extra)
            ? extra.en.replace('by', 'until')
            : extra.en,
    ),
  ]
  const still = early.find((extra) => extra.en === 'still')
  // "چاپگر هم کار نمی‌کند"
  const also = isNegative ? early.find(({ en }) => en === 'also') : undefined
  const before = early.filter((extra) => !(isNegative && extra === still) && extra !== also).map((extra) => extra.en)
  if (still && isNegative) rest.push('yet')
  if (also) rest.push('either')

  const say = (words: readonly (string | undefined)[]) => inOrder(line(words), en, object)
  if (isRequest) {
    const verb = clause.aim ? `${clause.aim} ${toDo(clause.aim, clause.other, isNegative)}${en}` : en
    // "برویم"
    const isOurs = clause.person === 3
    const begin = isOurs ? [isNegative ? "let's not" : "let's"] : isNegative ? ['do not'] : []
    // "دیگر پیام نده"
    if (before.includes('no longer')) return say([...opening, 'do not', verb, ...rest, 'any more'])
    return say([...opening, ...begin, ...before, verb, ...rest])
  }
  const tense = tenseOf(reader)
  const isSaid = clause.tense === 'present' && tense !== 'perfect' && !clause.mode && !clause.isCondition
  // "کی می‌آیی؟", "باران می‌آید"
  const isMoving = /^(go|come)$/.test(en)
  const isThird = (subject?.person ?? clause.person) === 2 || (subject && subject.person === undefined)
  const isMover = !subject || subject.person !== undefined || isSomebody(subject.en) || isOfKind(subject.en, 'vehicle')
  // "سه سال است که آلمانی می‌خوانم"
  const isGoingOn = clause.tense === 'present' && tense === 'perfect' && !clause.mode && !isNegative && !states.test(en)
  const isOngoing =
    clause.isOngoing ||
    isGoingOn ||
    (isSaid &&
      goingOn.test(en) &&
      (isMover || !isMoving) &&
      !(isThird && en === 'go') &&
      !extras.some((extra) => always.test(extra.en)))
  const [helper, verb] = helperAndVerb({ ...reader, tense, person, isQuestion, isOngoing }, en)
  const [first = '', ...not] = helper.split(' ')
  if (isQuestion && helper && !clause.isIndirect)
    return say([...opening, question?.en, first, who, ...not, ...before, verb, ...rest])
  return say([...opening, question?.en, isShared ? '' : who, helper, ...before, verb, ...rest])
}

const motion = /^(go|come|travel|return|come back|move|fly|drive|walk|emigrate)$/
/** "in the park near our house" */
const isNearby = ({ preposition }: Extra) =>
  /^(near|opposite|behind|next to|in front of|instead of|because of)$/.test(preposition ?? '')
const isBound = ({ en, preposition }: Extra) => /^(before|after)\b/.test(preposition ?? en)
const isGoal = ({ preposition }: Extra) => preposition === 'to'

/** "(want) you to", "(let) me" */
const toDo = (aim: string, other: Thing | undefined, isNegative: boolean) =>
  `${other ? `${englishThing(anyIfDenied(other, isNegative), 'object', true)} ` : ''}${aim === 'let' ? '' : 'to '}`

/** Nobody is "having" or "knowing" something. */
const states =
  /^(have|be|know|like|love|want|need|trust|miss|see|hear|understand|hurt|feel|believe|remember|exist|cost|contain|stop|break|open|close)\b/

const apart = /(\w+) (up|down|off|on|out|back|away|behind) (it|me|you|him|us|them|this|that)(?= |$)/
const pronoun = /^(it|me|you|him|us|them|this|that)$/

/** "Turn it off", but "turn off the light" */
const inOrder = (text: string, verb: string, object: Thing | undefined) =>
  object && verb === 'leave open'
    ? text.replace(/\b(leave|left|leaving) open (.+?)(?= (?:until|by|for|at|today|tomorrow|tonight)\b|$)/, '$1 $2 open')
    : object && pronoun.test(englishThing(object, 'object')) && /^\w+ (up|down|off|on|out|back|away|behind)$/.test(verb)
      ? text.replace(apart, '$1 $3 $2')
      : text

const line = (words: readonly (string | undefined)[]) => words.filter(Boolean).join(' ')

/** "We do not have a parking lot", "Do you have any questions?" */
const anyIfDenied = (thing: Thing, isOpen: boolean | undefined): Thing =>
  isOpen
    ? /^(nothing|nobody)$/.test(thing.en)
      ? { ...thing, en: thing.en === 'nothing' ? 'anything' : 'anyone' }
      : thing.before?.en === 'no'
        ? { ...thing, before: { fa: 'هیچ', en: 'any' } }
        : thing
    : { ...thing, en: thing.en.replace(/^any(?=one$|thing\b)/, 'some') }

function helperAndVerb(
  {
    mode,
    aim = 'want',
    isIndirect,
    isObliged,
    question,
    other,
    tense,
    person,
    isNegative,
    isQuestion,
    isOngoing,
    isEarlier,
  }: Clause,
  en: string,
): [helper: string, verb: string] {
  const not = isNegative ? ' not' : ''
  if (isOngoing && tense === 'perfect')
    return [englishForm('be', { tense, person, isNegative })[0], `been ${withIng(en)}`]
  if (isOngoing)
    return [englishForm('be', { tense: tense === 'past' ? 'past' : 'present', person, isNegative })[0], withIng(en)]
  if (isEarlier && tense === 'past' && !mode) {
    const [helper, verb] = englishForm(en, { tense: 'perfect', person, isNegative })
    return [helper.replace(/^ha(s|ve)/, 'had'), verb]
  }
  // "عینکم را پیدا نمی‌کنم"
  if (/^(find|see|hear|fall asleep|believe)$/.test(en) && isNegative && /^(present|future)$/.test(tense))
    return ['can not', en]
  if (mode === 'can') return [`${tense === 'past' ? 'could' : 'can'}${not}`, en]
  if (mode === 'must' && tense === 'past') return [`should${not}`, `have ${participleOf(en)}`]
  // "باید حضوری بیایم؟"
  if (isObliged && isQuestion && !question && !isNegative && (person === 0 || person === 3))
    return ['do', `have to ${en}`]
  if (mode === 'must') return [`${isQuestion || isIndirect ? 'should' : 'must'}${not}`, en]
  if (mode === 'might') return [`may${not}`, en]
  if (mode === 'needless') return [`${person === 2 ? 'does' : 'do'} not`, `have to ${en}`]
  if (mode === 'may') return [`${person === 0 || person === 3 ? 'can' : 'could'}${not}`, en]
  if (mode === 'want') {
    const time = /^(past|perfect)$/.test(tense) ? tense : 'present'
    const [helper, verb] = englishForm(aim, { tense: time, person, isNegative }, isQuestion)
    return [helper, `${verb} ${toDo(aim, other, isNegative)}${en}`]
  }
  if (tense === 'future') return [`will${not}`, en]
  return englishForm(en, { tense, person, isNegative }, isQuestion)
}
