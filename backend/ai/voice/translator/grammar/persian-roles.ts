import { readWords } from '../words/read-words.ts'
import { adverbs, denials, earlyAdverbs, openings, prepositions, questions } from '../words/small-words.ts'
import { human, objectPrepositions, withoutObject } from '../words/verbs.ts'
import { isBare, people } from './english-things.ts'
import type { Clause, Extra, Mode, Pair, Thing } from './meaning.ts'
import type { Person, VerbForm } from './verb-form.ts'

export const words = {
  adverb: readWords(adverbs, 'fa'),
  early: readWords(earlyAdverbs, 'fa'),
  opening: readWords(openings, 'fa'),
  denial: readWords(denials, 'fa'),
  preposition: readWords(prepositions, 'fa'),
  question: readWords(questions, 'fa'),
}

/** What was found so far, from the left. */
export interface State {
  bare: Thing[]
  object?: Thing
  quality?: Pair
  extras: Extra[]
  question?: Pair
  modal?: { mode: Mode; form?: VerbForm }
  verb?: { en: string; form: VerbForm; infinitive: string }
  /** "منتظر شما": what a quality is about. */
  about?: Thing
}

const isThird = (person: Person) => person === 2 || person === 5

/** Who does what to whom, if that is certain. */
export function clauseOf(
  state: State,
  isQuestion: boolean,
  last: Thing | undefined,
  isStrict: boolean,
  isWished: boolean,
): Clause | undefined {
  const { bare, quality, about, modal, question } = state
  let { object, extras } = state
  const { en, form, infinitive } = state.verb!
  const isWish = form.tense === 'wish' && !isWished
  if (isWish !== Boolean(modal) && !(isWish && (form.person === 1 || form.person === 4))) return undefined
  const person = modal?.mode === 'must' || modal?.mode === 'may' || !modal?.form ? form.person : modal.form.person
  const isBeing = en === 'be' || (infinitive === 'شدن' && quality !== undefined)
  const clause: Clause = {
    verb: { fa: infinitive, en: infinitive === 'شدن' ? 'become' : en },
    tense:
      modal?.mode === 'can' ? modal.form!.tense : form.tense === 'wish' && isWished ? ('present' as const) : form.tense,
    person,
    isNegative: form.isNegative || Boolean(modal?.form?.isNegative),
    mode: modal?.mode,
    isRequest: isWish && !modal,
    isQuestion,
    question,
    extras,
  }
  if (infinitive === 'شدن' && !quality) return undefined
  if (extras.some(({ isDenial }) => isDenial) && !clause.isNegative) return undefined

  const isPlainVerb = withoutObject.test(en) || /(شدن|برگشتن|تغییر کردن)$/.test(infinitive)
  let subject: Thing | undefined
  const rest = [...bare]
  const [first] = rest
  if (first && (first.person === person || (isThird(person) && first.person === undefined))) {
    const isSubject = isBeing
      ? rest.length > 1 || quality || about || hasPlace(extras) || question
      : rest.length > 1 || object || isPlainVerb || objectPrepositions[en] || question?.en.startsWith('how many')
    if (first.person !== undefined || isSubject) subject = rest.shift()
  }
  if (rest.some((thing) => thing.person !== undefined || isSpan(thing, en))) return undefined
  if (isBeing) {
    if (rest[0]?.before?.en === 'no' && !subject) return undefined
    if (object || rest.length > 1 || (quality && rest.length > 0)) return undefined
    const [said] = rest
    if (!quality && !said && !hasPlace(extras) && !question) return undefined
    if (!subject && isThird(person) && (isStrict || !sharesOrIt(last, quality?.en, said))) return undefined
    // "خانه نیستم"
    if (said?.en === 'house' && isBare(said) && isPerson(subject, person)) {
      const home: Extra = { kind: 'place', fa: '', en: 'at home' }
      return { ...clause, verb: { fa: infinitive, en: 'be' }, subject, extras: [home, ...extras] }
    }
    if (said && isPerson(subject, person) && !isSomebody(said)) return undefined
    const quantity = quality && { fa: '', en: quality.en }
    return {
      ...clause,
      verb: { fa: infinitive, en: infinitive === 'شدن' ? 'become' : 'be' },
      subject,
      quality: quantity,
      said: about ?? said,
      sharesSubject: !subject && isThird(person) && last !== undefined,
    }
  }
  if (quality) return undefined
  if (rest.length > (object ? 0 : 1)) return undefined
  object ??= rest[0]
  // "جواب تلفن را دادن" is answering it.
  if (infinitive === 'دادن' && object?.en === 'answer' && object.owner) {
    return clauseOf(
      {
        ...state,
        object: { ...object.owner, isCertain: true },
        bare: bare.filter((thing) => thing !== object),
        verb: { en: 'answer', form, infinitive },
      },
      isQuestion,
      last,
      isStrict,
      isWished,
    )
  }
  if (!object) {
    const preposition = objectPrepositions[en]
    const with_ = preposition && words.preposition.get(preposition)?.en
    const place = extras.find((extra) => extra.preposition === with_ && extra.thing)
    if (place) {
      // "با شمارهٔ ۰۲۱-… تماس بگیرید"
      const { label, en: noun } = place.thing!
      object =
        noun === 'number' && label
          ? { ...label, isKept: true, qualities: [] }
          : { ...place.thing!, isCertain: !place.thing!.isOne }
      extras = extras.filter((extra) => extra !== place)
    }
  }
  if (object && isPlainVerb && !/^(متوجه|قبول)/.test(infinitive)) return undefined
  // Nobody asks for having something; "شما" alone is nobody to have it.
  if (clause.isRequest && en === 'have') return undefined
  if (en === 'take' && question?.en === 'how much') return undefined
  if (!object && !question && /^(have|need|want|find|get|give|put|make|take|lose|use|enter)$/.test(en)) return undefined
  // "لطفاً بفرستید": what it is both know.
  if (
    !object &&
    /^(send|buy|recommend|check|like|cancel|return|delete|sign|see|bring|repair|print|confirm|bring|sell|read|write)$/.test(
      en,
    )
  ) {
    object = { fa: 'آن', en: 'it', isKept: true, qualities: [] }
  }
  if (!subject && isThird(person) && !clause.isRequest) {
    const isShared = last !== undefined
    if (isStrict || (object && en !== 'have' && !isShared)) return undefined
    if (!isShared && (human.test(en) || question)) return undefined
    return { ...clause, extras, object, sharesSubject: isShared }
  }
  return { ...clause, extras, subject, object }
}

const isPerson = (subject: Thing | undefined, person: Person) =>
  subject ? subject.person !== undefined || people.test(subject.en) : !isThird(person)

const workers =
  /(er|or|ist|ian|eer|ee|student|accountant|patient|tenant|assistant|agent|chef|driver|volunteer|Mr\..*|Ms\..*|Dr\..*)$/
const things =
  /^(number|order|offer|computer|printer|letter|paper|water|answer|color|flower|dinner|weather|error|door|floor|dealer's)$/

/** Whoever "I am …" is said of is no leave and no house. */
const isSomebody = ({ en, isKept }: Thing) =>
  isKept || people.test(en) || (workers.test(en) && !things.test(en)) || en === 'dealer'

/** "۱۲ ساعت" is no thing that is done something to. */
const isSpan = ({ en, count }: Thing, verb: string) =>
  count !== undefined && /^(minute|hour|day|week|month|year)$/.test(en) && !/^(have|be|take)$/.test(verb)

const locations = /^(in|at|on|inside|near|next to|behind|in front of|under|for|with|between|among)$/

const hasPlace = (extras: readonly Extra[]) =>
  extras.some(({ kind, preposition }) => kind === 'time' || (kind === 'place' && locations.test(preposition ?? 'at')))

const feelings =
  /(tired|sick|ill|happy|glad|sad|upset|hungry|thirsty|worried|satisfied|sure|busy|married|single|young|angry|excited|kind|smart)$/

/** "It is ready"; but who is tired? */
const sharesOrIt = (last: Thing | undefined, quality: string | undefined, said: Thing | undefined) =>
  last !== undefined || (quality !== undefined ? !feelings.test(quality) : said !== undefined)
