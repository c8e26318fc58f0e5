import { readWords } from '../words/read-words.ts'
import { adverbs, denials, earlyAdverbs, openings, prepositions, questions } from '../words/small-words.ts'
import { human, living, objectPrepositions, withoutObject } from '../words/verbs.ts'
import { isAlone, isBare, languages, people } from './english-things.ts'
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
  // "نگه دارید" asks for it without the "ب".
  const isKeeping = infinitive === 'نگه داشتن' && form.tense === 'present' && !isThird(form.person) && !isQuestion
  const isWish = (form.tense === 'wish' || isKeeping) && !isWished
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
  // "هم برای دانشگاه هم برای سفر"
  if (extras.filter(({ en }) => en === 'also').length > 1) return undefined
  // "چند عدد است؟" asks how many, and doesn't tell of some.
  if (isQuestion && [...bare, object].some((thing) => thing?.before?.fa === 'چند')) return undefined

  // "جلسهٔ فردا لغو شد": what is over can't have been tomorrow.
  const late =
    form.tense === 'past' || form.tense === 'perfect'
      ? extras.find(({ en }) => /^(tomorrow|next )/.test(en))
      : undefined
  if (late) {
    const [event] = bare
    if (!event || event.person !== undefined || event.owner) return undefined
    extras = extras.filter((extra) => extra !== late)
    bare[0] = { ...event, owner: { fa: '', en: late.en, isKept: true, qualities: [] } }
  }

  const isPlainVerb = withoutObject.test(en) || /(شدن|برگشتن|تغییر کردن)$/.test(infinitive)
  let subject: Thing | undefined
  const rest = [...bare]
  const [first] = rest
  if (first && (first.person === person || (isThird(person) && first.person === undefined))) {
    const isSubject = isBeing
      ? rest.length > 1 || quality || about || hasPlace(extras) || question
      : rest.length > 1 ||
        object ||
        isKnown(first) ||
        isPlainVerb ||
        objectPrepositions[en] ||
        question?.en.startsWith('how many')
    if (first.person !== undefined || isSubject) subject = rest.shift()
  }
  // "سرم شلوغ است", "دلم گرفت": one's head and heart are mostly not meant.
  if (
    subject?.owner?.person !== undefined &&
    /^(head|heart|hand|eye|foot|ear)$/.test(subject.en) &&
    !ofBody.test(quality?.en ?? en)
  )
    return undefined
  if (rest.some((thing) => thing.person !== undefined || isSpan(thing, en))) return undefined
  if (isBeing) {
    if (rest[0]?.before?.en === 'no' && !subject) return undefined
    if (quality?.en === 'dear') return undefined
    // "دو نسخه از شناسنامه لازم است": not everything can be "from" something.
    if (quality && !fromWhat.test(quality.en) && extras.some(({ preposition }) => preposition === 'from'))
      return undefined
    // "خسته نباشید" greets.
    if (clause.isRequest && quality?.en === 'tired') return undefined
    // "سفرم به آلمان برای یک کنفرانس است": it isn't sure what belongs to what.
    if (!quality && !rest[1] && extras.filter(({ kind }) => kind === 'place').length > 1) return undefined
    // "وقت من برای ویزا ۱۵ مهر است": what it is for belongs to it.
    const isAbout = extras.some(({ preposition }) => /^(for|about|with)$/.test(preposition ?? ''))
    if (isAbout && !quality && !rest[1] && extras.some(({ kind }) => kind === 'time')) return undefined
    if (object || rest.length > 1 || (quality && rest.length > 0)) return undefined
    const [said] = rest
    // "چند عدد است؟"
    if (said && question?.en === 'how much') return undefined
    // "در هتل استخر هست؟": is there one, or is it there?
    if (isQuestion && !quality && !said && !question && subject && isAlone(subject)) return undefined
    if (!quality && !said && !hasPlace(extras) && !question) return undefined
    if (!subject && isThird(person) && (isStrict || !sharesOrIt(last, quality?.en, said))) return undefined
    // "خانه نیستم"
    if (said?.en === 'house' && isBare(said) && isPerson(subject, person)) {
      const home: Extra = { kind: 'place', fa: '', en: 'at home' }
      return { ...clause, verb: { fa: infinitive, en: 'be' }, subject, extras: [home, ...extras] }
    }
    // "مشکلی نیست"
    if (said?.isOne && !subject && isThird(person) && (!last || clause.isNegative) && !question)
      return { ...clause, verb: { fa: infinitive, en: 'exist' }, subject: said }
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
  // "زمان بردن": with a mere noun before it such a verb means something else.
  if (rest[0] && light.test(infinitive) && isAlone(rest[0]) && !rest[0].isOne) return undefined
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
  const isSpoken = en === 'speak' && languages.test(object?.en ?? '')
  if (object && isPlainVerb && !isSpoken && !/^(متوجه|قبول|وارد|سوار)/.test(infinitive)) return undefined
  // Nobody asks for having something; "شما" alone is nobody to have it.
  if (clause.isRequest && en === 'have') return undefined
  if (en === 'take' && question?.en === 'how much') return undefined
  if (!object && !question && /^(have|need|want|find|get|give|put|make|take|lose|use|enter)$/.test(en)) return undefined
  // "لطفاً بفرستید": what it is both know.
  if (
    !object &&
    !isPlainVerb &&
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
  // "پرواز تهران به استانبول"
  const isRoute = subject?.owner?.isKept && /^(flight|train|bus|ticket|road|trip)$/.test(subject.en)
  if (isRoute && extras.some(({ preposition }) => preposition === 'to')) return undefined
  const isThing = subject && subject.person === undefined && !subject.isKept && !people.test(subject.en)
  if (isThing && living.test(en) && !/^(cat|dog|pet|bird|animal)$/.test(subject!.en)) return undefined
  return { ...clause, extras, subject, object }
}

const fromWhat =
  /(er|^(more|less) .+|satisfied|tired|full|proud|happy|glad|upset|different|far|separate|independent|safe|free|available|absent|open|closed|visible)$/

const ofBody = /^(hurt|swell|broken|injured|swollen|dirty|clean|wet|red|cold|warm|dry)$/

const light = /^(زدن|گرفتن|بردن|کشیدن|انداختن|دادن|گذاشتن)$/

/** "برادرم", "این کالا": what something is done to would have its "را". */
const isKnown = ({ owner, before }: Thing) => owner?.person !== undefined || /^(this|that)$/.test(before?.en ?? '')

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

const locations = /^(in|at|on|inside|near|next to|behind|in front of|under|for|with|without|about|between|among)$/

const hasPlace = (extras: readonly Extra[]) =>
  extras.some(({ kind, preposition }) => kind === 'time' || (kind === 'place' && locations.test(preposition ?? 'at')))

const feelings =
  /(tired|sick|ill|happy|glad|sad|upset|hungry|thirsty|worried|satisfied|sure|busy|married|single|young|angry|excited|kind|smart)$/

/** "It is ready"; but who is tired? */
const sharesOrIt = (last: Thing | undefined, quality: string | undefined, said: Thing | undefined) =>
  last !== undefined || (quality !== undefined ? !feelings.test(quality) : said !== undefined)
