import { readWords } from '../words/read-words.ts'
import { adverbs, denials, earlyAdverbs, openings, prepositions, questions } from '../words/small-words.ts'
import { lasting, living, objectPrepositions, ofThings, withoutObject } from '../words/verbs.ts'
import { isOfKind } from './company.ts'
import { isAlone, isSeveral, isSomebody, languages, people } from './english-things.ts'
import type { Clause, Extra, Mode, Quality, Thing } from './meaning.ts'
import { beingOf, hasPlace, isKnown, isThird } from './persian-being.ts'
import { englishOf } from './persian-verbs.ts'
import type { VerbForm } from './verb-form.ts'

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
  quality?: Quality
  extras: Extra[]
  question?: Clause['question']
  modal?: { mode: Mode; form?: VerbForm }
  isOngoing?: boolean
  verb?: { en: string; form: VerbForm; infinitive: string }
  /** "منتظر شما": what a quality is about. */
  about?: Thing
}

/** Who does what to whom, if that is certain. */
export function clauseOf(
  state: State,
  isQuestion: boolean,
  last: Thing | undefined,
  isStrict: boolean,
  isWished: boolean,
): Clause | undefined {
  const { quality, about, modal, question } = state
  const bare = [...state.bare]
  let { object, extras } = state
  const { en, form, infinitive } = state.verb!
  // "نگه دارید" asks for it without the "ب".
  const isKeeping = infinitive === 'نگه داشتن' && form.tense === 'present' && !isThird(form.person) && !isQuestion
  const isWish = (form.tense === 'wish' || isKeeping) && !isWished
  if (isWish !== Boolean(modal) && !(isWish && (form.person === 1 || form.person === 4))) return undefined
  const person = modal?.mode === 'must' || modal?.mode === 'may' || !modal?.form ? form.person : modal.form.person
  const isBeing = en === 'be' || (infinitive === 'شدن' && quality !== undefined)
  // "گربه خوابیده است": it is sleeping.
  const isResting =
    form.tense === 'perfect' &&
    !form.isNegative &&
    /^(sleep|sit|stand)$/.test(en) &&
    !extras.some(({ kind }) => kind === 'time')
  const clause: Clause = {
    verb: { fa: infinitive, en: infinitive === 'شدن' ? 'become' : en },
    tense: isResting
      ? 'present'
      : modal?.mode === 'can'
        ? modal.form!.tense
        : form.tense === 'wish' && isWished
          ? ('present' as const)
          : form.tense,
    person,
    isNegative: form.isNegative || Boolean(modal?.form?.isNegative),
    mode: modal?.mode,
    isRequest: isWish && !modal,
    isOngoing: state.isOngoing || isResting,
    isQuestion,
    question,
    extras,
  }
  // "منقضی شدن" has a verb of its own.
  if (infinitive === 'شدن' && (!becoming.test(quality?.en ?? '') || englishOf(`${quality!.fa} شدن`))) return undefined
  if (state.isOngoing && (form.tense !== 'present' || form.isNegative || en.startsWith('be '))) return undefined
  if (extras.some(({ isDenial }) => isDenial) && !clause.isNegative) return undefined
  const hasExtra = (pattern: RegExp) => extras.some(({ en }) => pattern.test(en))
  const isGiven = extras.some(({ preposition }) => preposition === 'to')
  if (en === 'give' && object?.owner?.person !== undefined && !isGiven) return undefined
  if (en === 'lend' && !isGiven) return undefined
  // "در یخچال باز است": is it the fridge's door?
  const isOpening = /^(open|closed|locked|broken|open|close|lock|stay open|be locked)$/.test(quality?.en ?? en)
  if (isOpening && extras.some(({ preposition }) => preposition === 'in')) return undefined
  // "فشار خون بالا دارد"
  if (en === 'have' && hasExtra(/^(up|down)stairs$/)) return undefined
  // "یک رنگ دیگر"
  if (hasExtra(/^anymore$/) && !clause.isNegative) return undefined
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

  // "قیمت را زیاد کردند" did it to the price.
  const isDoing = /^(in|de)crease$/.test(en) && infinitive.endsWith('کردن')
  const isPlainVerb =
    (withoutObject.test(en) && !isDoing) ||
    /(شدن|برگشتن|تغییر کردن|سوختن|بالا رفتن|پایین آمدن|تکان خوردن|موافقت کردن|مخالفت کردن)$/.test(infinitive)
  let subject: Thing | undefined
  const rest = [...bare]
  const [first] = rest
  // Of one thing nobody says that "they" do it.
  const isOne = first && first.person === undefined && !isSeveral(first) && !isSomebody(first.en) && !first.isKept
  if (isOne && form.person === 5 && !modal && (rest.length > 1 || object)) return undefined
  if (first && (first.person === person || (isThird(person) && first.person === undefined))) {
    const isSubject = isBeing
      ? rest.length > 1 || quality || about || hasPlace(extras) || question
      : rest.length > 1 ||
        object ||
        isKnown(first) ||
        (/^(play|call|eat|cook|pay|answer|study|drive|smoke|say|tell)$/.test(en) && people.test(first.en)) ||
        // What somebody breaks has its "را".
        infinitive === 'شکستن' ||
        (/^(open|close)$/.test(en) && isOfKind(first.en, 'place')) ||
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
  // "سه روز در بیمارستان بستری بود": no days were hospitalized.
  if (
    (subject?.count || subject?.before || subject?.isPlural) &&
    /^(minute|hour|day|night|week|month|year|degree|kilo|meter)$/.test(subject.en) &&
    quality?.en !== 'enough' &&
    !rest[0]
  )
    return undefined
  if (isBeing)
    return object ? undefined : beingOf({ ...clause, subject, extras }, rest, { quality, about, last, isStrict })
  if (quality) return undefined
  if (rest.length > (object ? 0 : 1)) return undefined
  // "زمان بردن": with a mere noun before it such a verb means something else.
  if (rest[0] && light.test(infinitive) && isAlone(rest[0]) && !rest[0].isOne && !isHandedOver(rest[0].en, infinitive))
    return undefined
  // "سگ همسایه گاز می‌گیرد": whom it bites would have its "را".
  if (rest[0] && isSomebody(rest[0].en) && !/^(have|need|want|find|hire|know|see|invite)$/.test(en)) return undefined
  object ??= rest[0]
  // "دارو را با آب زیاد بخورید": a lot of water.
  if (hasExtra(/^a lot$/) && object?.isCertain && extras.some(({ thing }) => thing)) return undefined
  // "پیراهن دو دکمه ندارد": two are missing.
  if (en === 'have' && clause.isNegative && object?.count) return undefined
  // "دسر چه دارید؟"
  if (question?.en === 'what' && object) return undefined
  // "جواب تلفن را دادن" is answering it.
  if (infinitive === 'دادن' && object?.en === 'answer' && object.owner) {
    return clauseOf(
      {
        ...state,
        object: { ...object.owner, isCertain: true },
        bare: bare.filter((thing) => thing !== object),
        verb: { en: 'answer', form, infinitive: 'جواب دادن' },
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
          : { ...place.thing!, isCertain: !place.thing!.isOne && en !== 'need' }
      extras = extras.filter((extra) => extra !== place)
    }
  }
  const isSpoken = en === 'speak' && languages.test(object?.en ?? '')
  if (object && isPlainVerb && !isSpoken && !/^(متوجه|قبول|وارد|سوار)/.test(infinitive)) return undefined
  // "چند نفر اینجا کار می‌کنند؟" asks how many they are.
  if (question?.en === 'how much' && !/^(cost|pay|take|charge|get)$/.test(en)) return undefined
  // "ده دقیقه دیر می‌کنم"
  if (en === 'be late' && hasExtra(/^for /)) return undefined
  // Nobody asks for having something; "شما" alone is nobody to have it.
  if (clause.isRequest && en === 'have') return undefined
  if (en === 'take' && question?.en === 'how much') return undefined
  if (!object && !question && /^(have|need|want|find|get|give|put|make|take|lose|use|enter|keep)$/.test(en))
    return undefined
  // "لطفاً بفرستید": what it is both know.
  if (
    !object &&
    !isPlainVerb &&
    /^(send|buy|recommend|check|like|cancel|return|delete|sign|see|bring|repair|print|confirm|sell)$/.test(en)
  ) {
    // "برای پرینتر کاغذ بخریم" names it.
    if (extras.some(({ thing }) => thing?.owner?.person === undefined && thing?.owner && !thing.owner.isKept))
      return undefined
    object = { fa: 'آن', en: 'it', isKept: true, qualities: [] }
  }
  if (!subject && isThird(person) && !clause.isRequest) {
    // "اتوبوس شلوغ بود و کیفم را دزدیدند": it wasn't the bus.
    const isShared = last !== undefined && !(person === 5 && !isSeveral(last) && !isSomebody(last.en))
    // "دوچرخه‌ام را دزدیدند": nobody knows who.
    if (
      !isShared &&
      object &&
      !question &&
      person === 5 &&
      /^(past|perfect)$/.test(form.tense) &&
      !modal &&
      !lasting.test(en)
    )
      return { ...clause, object, extras, isPassive: true }
    if (isStrict || (object && en !== 'have' && !isShared)) return undefined
    if (en === 'eat' && !object) return undefined
    if (!isShared && (question || !isOfThing(en, object, extras))) return undefined
    return { ...clause, extras, object, sharesSubject: isShared }
  }
  // "پرواز تهران به استانبول"
  const isRoute = subject?.owner?.isKept && /^(flight|train|bus|ticket|road|trip)$/.test(subject.en)
  if (isRoute && extras.some(({ preposition }) => preposition === 'to')) return undefined
  const isThing =
    subject &&
    subject.person === undefined &&
    !subject.isKept &&
    !['person', 'place', 'vehicle'].some((kind) => isOfKind(subject!.en, kind))
  if (isThing && en !== 'want' && living.test(en) && !/^(cat|dog|pet|bird|animal)$/.test(subject!.en)) return undefined
  return { ...clause, extras, subject, object }
}

/** "دو سال گارانتی دارد"; but who has a fever, and who works from home? */
const isOfThing = (verb: string, object: Thing | undefined, extras: readonly Extra[]) =>
  verb === 'have'
    ? /^(warranty|discount|delay|pocket|color|size|charger|guarantee|error)$/.test(object?.en ?? '')
    : ofThings.test(verb) && !(verb === 'work' && extras.some(({ thing }) => thing))

/** What people and things become; «بزرگ شدن» is growing up, «آشنا شدن» getting to know somebody. */
const becoming =
  /^(.+ )?(sick|ill|tired|angry|happy|sad|upset|hungry|thirsty|cold|warm|hot|cool|expensive|cheap|full|empty|dark|busy|crowded|dirty|clean|wet|dry|red|black|white|yellow|beautiful|weak|strong|tight|loose|polluted|famous|rich|poor|slow|difficult|easy|quiet|unemployed|interested|pregnant|worse|wilted|salty|sour|soft|hard|stale|rotten|spoiled|blind|deaf|single|sticky|greasy|messy|damp|swollen|dizzy|numb|.+er)$/

const ofBody = /^(hurt|swell|broken|injured|swollen|healthy|dirty|clean|wet|red|cold|warm|dry)$/

const light = /^(زدن|گرفتن|بردن|کشیدن|انداختن|دادن|گذاشتن)$/

/** "نان گرفتم", "بانک وام نمی‌دهد" */
const isHandedOver = (thing: string, infinitive: string) =>
  /^(گرفتن|دادن)$/.test(infinitive) &&
  ['received', 'food', 'drink', 'clothes', 'medicine'].some((kind) => isOfKind(thing, kind))

/** "۱۲ ساعت" is no thing that is done something to. */
const isSpan = ({ en, count, before }: Thing, verb: string) =>
  (count !== undefined || before?.en === 'this') &&
  /^(minute|hour|day|week|month|year)$/.test(en) &&
  !/^(have|be|take)$/.test(verb)
