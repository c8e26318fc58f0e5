import { lasting } from '../words/verbs.ts'
import { placeText } from './english-places.ts'
import { englishThing, isAlone, isMass, isSeveral, isSomebody, people } from './english-things.ts'
import { englishForm, withIng } from './english-verbs.ts'
import type { Clause, Extra, Thing } from './meaning.ts'
import type { Person } from './verb-form.ts'

const subjects = ['I', 'you', 'it', 'we', 'you', 'they']

const coming = /tomorrow|tonight|\bnext\b|later|soon|within|^in \d|^by |^until /
const always =
  /every|days\b|usually|always|often|sometimes|^from .* (to|until) |a (day|week)$|(morn|even)ings|afternoons|^at night$|^never$|^no longer$/
const past = /yesterday|\blast\b|this morning|ago/

/** "از دیروز" is since yesterday, "از فردا" from tomorrow on. */
const isSince = ({ kind, en }: Extra) =>
  kind === 'time' && (en.startsWith('since') || (/^from (?!.* (to|until) )/.test(en) && past.test(en)))

const soon =
  /^(come|arrive|send|bring|call|return|leave|deliver|buy|pay|get married|help|give|inform|come back|contact|pick up|be .+)$/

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
}: Clause): Clause['tense'] {
  const says = (pattern: RegExp) => extras.some(({ en }) => pattern.test(en))
  // "آماده شده" is so now.
  if (verb.en === 'be ready' && (tense === 'perfect' || (tense === 'past' && !says(/./)))) return 'present'
  if (tense !== 'present')
    return tense === 'past' && (says(/^already$|\byet$/) || (isNegative && says(/^still$/))) ? 'perfect' : tense
  if (isCondition) return 'present'
  if (extras.some(isSince)) return 'perfect'
  if (verb.en === 'have' || verb.en === 'take' || subject?.en === 'nobody') return 'present'
  if (says(always) || (/^(know|have|want|need|like)$/.test(verb.en) && !says(coming))) return 'present'
  if (says(coming)) return 'future'
  const isPassive = verb.en.startsWith('be ')
  if (
    lasting.test(verb.en) ||
    (isPassive && isNegative) ||
    (isQuestion && !isPassive && !/^(arrive|come|call|send)$/.test(verb.en))
  )
    return 'present'
  // What people do without saying when they do again and again; who comes or sends something is still to do it.
  if (subject && subject.person === undefined && isSomebody(subject.en) && !soon.test(verb.en)) return 'present'
  return person === 0 || person === 3 || isPassive || (subject !== undefined && verb.en !== 'be')
    ? isNegative && !isPassive && person !== 0
      ? 'present'
      : 'future'
    : 'present'
}

/** "Send me the file" */
const receivers = /^(send|give|tell|show|bring|buy|email|lend|teach)$/

const shared = (thing: Thing): string => {
  if (thing.person !== undefined) return subjects[thing.person]!
  if (isSeveral(thing)) return 'they'
  if (/^(father|brother|son|husband|grandfather|boy|man)$/.test(thing.en) || thing.en.startsWith('Mr.')) return 'he'
  if (/^(mother|sister|daughter|wife|grandmother|girl|woman|lady)$/.test(thing.en) || thing.en.startsWith('Ms.'))
    return 'she'
  return people.test(thing.en) ? 'they' : 'it'
}

/** In English order; nothing for what can't be said surely. `last` is whom the part before is about. */
export function englishClause(clause: Clause, last: Thing | undefined, joint: string | undefined): string {
  // "کسی نیست"
  const denied = { anyone: 'nobody', anything: 'nothing' }[clause.subject?.en ?? '']
  if (denied && clause.isNegative)
    return englishClause({ ...clause, subject: { ...clause.subject!, en: denied } }, last, joint)
  const { extras, quality, said, question, isRequest, subject, object } = clause
  // "Who wrote this?" stands like a statement.
  const isQuestion = clause.isQuestion && subject?.en !== 'who'
  // "ساعت می‌فروشیم": not one alone.
  if (
    /^(sell|accept|produce|import|export)$/.test(clause.verb.en) &&
    object &&
    isAlone(object) &&
    !object.isOne &&
    !object.isCertain
  )
    return englishClause(
      { ...clause, object: { ...object, isPlural: true, isCertain: false, isOne: false } },
      last,
      joint,
    )
  // "هزینهٔ ویزا چقدر است؟"
  if (
    question?.en === 'how much' &&
    clause.verb.en === 'be' &&
    /^(cost|price|fee|rent|salary|weight|size|temperature)$/.test(subject?.en ?? '')
  )
    return englishClause({ ...clause, question: { fa: '', en: 'what' } }, last, joint)
  // "صدای موسیقی را کم کنید"
  if (
    /^turn (up|down)$/.test(clause.verb.en) &&
    object?.en === 'sound' &&
    object.owner?.person === undefined &&
    object.owner
  )
    return englishClause({ ...clause, object: { ...object.owner, isCertain: true } }, last, joint)
  // "۲۵ سال دارم"
  if (clause.verb.en === 'have' && object?.en === 'year' && object.count && !object.label) {
    const age = { fa: '', en: `${object.count.en} years old` }
    return englishClause({ ...clause, verb: { fa: '', en: 'be' }, object: undefined, quality: age }, last, joint)
  }
  const { en: event, owner: possible } = subject ?? {}
  if (clause.verb.en === 'exist' && event === 'possibility' && possible) {
    // "امکان پرداخت وجود دارد؟"
    const quality = { fa: '', en: 'possible' }
    return englishClause({ ...clause, verb: { fa: '', en: 'be' }, subject: possible, quality }, last, joint)
  }
  if (subject && isFound(clause)) {
    const isNone = clause.isNegative && subject.isOne
    const found = isNone ? { ...subject, isOne: false, before: { fa: 'هیچ', en: 'no' } } : subject
    const there: Thing = { fa: '', en: 'there', isKept: true, isPlural: isSeveral(subject), qualities: [] }
    return englishClause(
      { ...clause, isNegative: clause.isNegative && !isNone, verb: { fa: '', en: 'be' }, subject: there, said: found },
      last,
      joint,
    )
  }
  // "از پارسال بالاتر است"
  const compared = extras.find(
    ({ kind, en }) => kind === 'time' && /^(from|since) /.test(en) && quality?.en.endsWith('er'),
  )
  if (compared) {
    const than: Extra = { ...compared, kind: 'adverb', en: compared.en.replace(/^\w+/, 'than') }
    return englishClause({ ...clause, extras: extras.map((extra) => (extra === compared ? than : extra)) }, last, joint)
  }
  const isTelling = /^(say|tell)$/.test(clause.verb.en)
  const receiver = extras.find(
    ({ preposition, thing }) =>
      /^(to|for)$/.test(preposition ?? '') && thing && (isTelling || thing.person !== undefined),
  )
  const hasReceiver = receiver && object?.en !== 'it' && (isTelling || (object && receivers.test(clause.verb.en)))
  const en = hasReceiver && clause.verb.en === 'say' ? 'tell' : clause.verb.en
  const opening = extras.filter(({ kind }) => kind === 'polite').map(({ en }) => (en === 'please' ? en : `${en},`))
  const early = extras.filter(({ isEarly }) => isEarly)
  const late = extras.filter(
    (extra) => extra.kind !== 'polite' && !extra.isEarly && !(hasReceiver && extra === receiver),
  )
  const isDenied =
    early.some(({ isDenial }) => isDenial) ||
    /^(no|nobody|nothing|none of|none of them)$/.test(subject?.before?.en ?? subject?.en ?? '')
  const isNegative = clause.isNegative && !isDenied
  const reader = { ...clause, isNegative }

  const quantity = extras.find(({ kind, en }) => kind === 'adverb' && /^(more|less|a lot)$/.test(en))
  if (quantity && object && !object.isCertain && !object.before && !object.count) {
    // "باید بیشتر سبزی بخورید"
    const more = {
      ...object,
      isOne: false,
      isPlural: true,
      before: { fa: '', en: { more: 'more', less: isMass(object.en) ? 'less' : 'fewer' }[quantity.en] ?? 'a lot of' },
    }
    return englishClause({ ...clause, object: more, extras: extras.filter((extra) => extra !== quantity) }, last, joint)
  }

  const omitted = clause.sharesSubject && last ? shared(last) : undefined
  const who = subject ? englishThing(subject, 'subject') : (omitted ?? subjects[clause.person]!)
  const isShared = clause.sharesSubject && !last?.isTopic && (joint === 'and' || joint === 'but')
  const doer = subject ?? (isShared ? last : undefined)
  const counted = doer?.en === 'there' ? clause.said! : doer
  const person: Person = counted
    ? (counted.person ?? (isSeveral(counted) ? 5 : 2))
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
    hasReceiver ? englishThing(receiver.thing!) : undefined,
    object && englishThing(anyIfDenied(object, isNegative || isQuestion), 'object'),
    quality?.very === 'very' && /تر$/.test(quality.fa) ? 'much' : (quality?.very ?? (isTooMuch ? 'too' : undefined)),
    quality?.en.replace(
      /^(\S+)-(year|month|day)$/,
      (_, count, span) => `${count} ${count === 'one' ? span : `${span}s`} old`,
    ),
    said && englishThing(said, quality ? 'object' : 'said', Boolean(said.isCertain)),
  ]
  // What goes on is so "until" Friday, what happens once "by" then.
  const goesOn =
    (en === 'be' && !/ready|over|finished/.test(quality?.en ?? '')) ||
    lasting.test(en) ||
    en === 'wait' ||
    (isNegative && !clause.isCondition)
  const isUntil = (extra: Extra) =>
    (isRequest && !isNegative ? /^(be|wait|stay|keep|store)$/.test(en) : goesOn) &&
    extra.kind === 'time' &&
    extra.en.startsWith('by ')
  const texts = [
    ...late.filter(({ kind }) => kind === 'adverb'),
    ...late.filter(({ kind }) => kind === 'place'),
    ...late.filter(({ kind }) => kind === 'time'),
  ]
  const rest = [
    ...things,
    ...texts.map((extra) =>
      extra.thing
        ? placeText({ ...extra, thing: anyIfDenied(extra.thing, isNegative) }, en, quality?.en ?? said?.en)
        : isSince(extra)
          ? extra.en.replace('from', 'since')
          : isUntil(extra)
            ? extra.en.replace('by', 'until')
            : extra.en,
    ),
  ]
  const still = early.find((extra) => extra.en === 'still')
  const before = early.filter((extra) => !(extra === still && isNegative)).map((extra) => extra.en)
  if (still && isNegative) rest.push('yet')

  if (isRequest) {
    const begin = isNegative ? ['do not'] : []
    // "دیگر پیام نده"
    if (before.includes('no longer')) return line([...opening, 'do not', en, ...rest, 'any more'])
    return line([...opening, ...begin, ...before, en, ...rest])
  }
  const tense = tenseOf(reader)
  const [helper, verb] = helperAndVerb({ ...reader, tense, person, isQuestion }, en)
  const [first = '', ...not] = helper.split(' ')
  if (isQuestion && helper) return line([...opening, question?.en, first, who, ...not, ...before, verb, ...rest])
  return line([...opening, isShared ? '' : who, helper, ...before, verb, ...rest, question?.en])
}

/** "مشکلی وجود دارد", "دو اشتباه در جدول هست" */
const isFound = ({ verb, subject, quality, said, question, extras }: Clause) =>
  subject!.person === undefined &&
  !question &&
  (verb.en === 'exist' ||
    (verb.en === 'be' &&
      !quality &&
      !said &&
      !subject!.isCertain &&
      !subject!.isKept &&
      Boolean(subject!.isOne || subject!.count) &&
      extras.some(({ kind }) => kind === 'place')))

const line = (words: readonly (string | undefined)[]) => words.filter(Boolean).join(' ')

/** "We do not have a parking lot", "Do you have any questions?" */
const anyIfDenied = (thing: Thing, isOpen: boolean | undefined): Thing =>
  isOpen
    ? thing.en === 'nothing'
      ? { ...thing, en: 'anything' }
      : thing.before?.en === 'no'
        ? { ...thing, before: { fa: 'هیچ', en: 'any' } }
        : thing
    : { ...thing, en: thing.en.replace(/^any(?=one$|thing$)/, 'some') }

function helperAndVerb(
  { mode, tense, person, isNegative, isQuestion, isOngoing }: Clause,
  en: string,
): [helper: string, verb: string] {
  const not = isNegative ? ' not' : ''
  if (isOngoing) return [englishForm('be', { tense: 'present', person, isNegative })[0], withIng(en)]
  // "عینکم را پیدا نمی‌کنم"
  if (en === 'find' && isNegative && /^(present|future)$/.test(tense)) return ['can not', en]
  if (mode === 'can') return [`${tense === 'past' ? 'could' : 'can'}${not}`, en]
  if (mode === 'must') return [`${isQuestion ? 'should' : 'must'}${not}`, en]
  if (mode === 'needless') return [`${person === 2 ? 'does' : 'do'} not`, `have to ${en}`]
  if (mode === 'may') return [`${person === 0 || person === 3 ? 'can' : 'could'}${not}`, en]
  if (mode === 'want') {
    const [helper, verb] = englishForm('want', { tense: 'present', person, isNegative }, isQuestion)
    return [helper, `${verb} to ${en}`]
  }
  if (tense === 'future') return [`will${not}`, en]
  return englishForm(en, { tense, person, isNegative }, isQuestion)
}
