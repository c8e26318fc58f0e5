import { lasting, living, objectPrepositions, ofThings, withoutObject } from '../words/verbs.ts'
import { isOfKind } from './company.ts'
import { isAlone, isMass, isSeveral, isSomebody, languages, people } from './english-things.ts'
import { pronounOf } from './english-way.ts'
import type { Clause, Extra, Thing } from './meaning.ts'
import { beingOf, hasPlace, isKnown, isThird } from './persian-being.ts'
import { isDoubtful } from './persian-doubts.ts'
import { beginClause } from './persian-modes.ts'
import { states } from './persian-nearby.ts'
import { isFree, withOwners } from './persian-owned.ts'
import { type State, words } from './persian-state.ts'

/** Who does what to whom, if that is certain. */
export function clauseOf(
  state: State,
  isAsked: boolean,
  last: Thing | undefined,
  isStrict: boolean,
  isWished: boolean,
): Clause | undefined {
  const begun = beginClause(state, isAsked, isWished)
  if (!begun) return undefined
  const { clause, bare } = begun
  const { quality, about, question } = state
  const { person, isQuestion = false, mode } = clause
  let { object, extras } = state
  const { en, form, infinitive } = state.verb!
  const isBeing = en === 'be' || (infinitive === 'شدن' && quality !== undefined)
  if (isDoubtful(state, clause)) return undefined
  const hasExtra = (pattern: RegExp) => extras.some(({ en }) => pattern.test(en))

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
  const isDoing = /^(in|de)crease$/.test(en) && /(?<!پیدا) کردن$/.test(infinitive)
  const isPlainVerb =
    (withoutObject.test(en) && !isDoing && infinitive !== 'ثبت کردن') ||
    /(شدن|برگشتن|تغییر کردن|سوختن|بالا رفتن|پایین آمدن|تکان خوردن|موافقت کردن|مخالفت کردن)$/.test(infinitive)
  let subject: Thing | undefined
  const rest = [...bare]
  const [first] = rest
  // Of one thing nobody says that "they" do it.
  const isOne = first && first.person === undefined && !isSeveral(first) && !isSomebody(first.en) && !first.isKept
  if (isOne && form.person === 5 && !mode && (rest.length > 1 || object)) return undefined
  if (first && (first.person === person || (isThird(person) && first.person === undefined))) {
    const isSubject = isBeing
      ? rest.length > 1 || quality || about || hasPlace(extras) || question
      : rest.length > 1 ||
        object ||
        isKnown(first) ||
        (/^(play|call|eat|cook|pay|answer|study|drive|smoke|say|tell)$/.test(en) && people.test(first.en)) ||
        // What somebody breaks has its "را".
        /^(شکستن|سوختن)$/.test(infinitive) ||
        (/^(open|close)$/.test(en) && isOfKind(first.en, 'place')) ||
        isPlainVerb ||
        objectPrepositions[en] ||
        question?.en.startsWith('how many')
    if (first.person !== undefined || isSubject) subject = rest.shift()
  }
  // "دلم برای خانه تنگ شده"
  const missed = extras.find(({ preposition }) => preposition === 'for')
  if (subject?.fa === 'دل' && quality?.en === 'tight' && subject.owner?.person !== undefined && missed?.thing) {
    const { thing } = missed
    const verb = { fa: '', en: 'miss' }
    const who = { ...subject.owner, isCertain: true }
    return {
      ...clause,
      verb,
      tense: 'present',
      person: subject.owner.person,
      subject: who,
      object:
        thing.en === 'house' && isAlone(thing) ? { ...thing, en: 'home', isKept: true } : { ...thing, isCertain: true },
      extras: extras.filter((extra) => extra !== missed),
    }
  }
  // "سرم خیلی شلوغ است"
  const busy = subject?.en === 'head' && quality?.en === 'busy' ? subject.owner : undefined
  if (busy?.person !== undefined) {
    const form = { ...state.verb!.form, person: busy.person }
    return clauseOf({ ...state, bare: [busy], verb: { ...state.verb!, form } }, isAsked, last, isStrict, isWished)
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
  // "تبش پایین آمد": whose?
  if (isFree(subject)) return undefined
  if (isBeing) {
    const being = object ? undefined : beingOf({ ...clause, subject, extras }, rest, { quality, about, last, isStrict })
    return being && withOwners(being, last)
  }
  // "پیتزا سرد رسید"
  if (quality && infinitive === 'رسیدن' && subject && !isSomebody(subject.en) && states.test(quality.en)) {
    const how: Extra = { kind: 'adverb', fa: '', en: [quality.very, quality.en].filter(Boolean).join(' ') }
    return clauseOf({ ...state, quality: undefined, extras: [...extras, how] }, isAsked, last, isStrict, isWished)
  }
  if (quality) return undefined
  // "این کفش را سایز ۳۸ دارید؟"
  if (object && !object.label && rest[0]?.en === 'size' && rest[0].label) {
    object = { ...object, isCertain: true, place: `in size ${rest[0].label.en}` }
    rest.shift()
  }
  if (rest.length > (object ? 0 : 1)) return undefined
  // "جواب پیام نمی‌دهد" is no message of that kind.
  if (rest[0] && /^(message|text|email|call|phone)$/.test(en) && !isSomebody(rest[0].en)) return undefined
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
  // "داروی سرفهٔ بچه دارید؟" is for no child in particular.
  const whose = object === rest[0] ? object?.owner : undefined
  if (en === 'have' && isQuestion && whose?.person === undefined && isSomebody(whose?.en ?? '') && !whose?.owner)
    return undefined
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
    const preposition = /^((خوش|بد) آمدن|دعوت کردن)$/.test(infinitive) ? 'از' : objectPrepositions[en]
    const with_ = preposition && words.preposition.get(preposition)?.en
    const place = extras.find((extra) => extra.preposition === with_ && extra.thing)
    if (place) {
      // "با شمارهٔ ۰۲۱-… تماس بگیرید"
      const { label, en: noun } = place.thing!
      object =
        noun === 'number' && label
          ? { ...label, isKept: true, qualities: [] }
          : {
              ...place.thing!,
              isCertain: !place.thing!.isOne && en !== 'need' && !(en === 'use' && isMass(place.thing!.en)),
            }
      extras = extras.filter((extra) => extra !== place)
    }
  }
  // "میوه را بشور، بگذار توی یخچال"
  if (!object && clause.isRequest && last?.isTopic && /^(put|give|take|bring|send|throw)$/.test(en)) object = itOf(last)
  // "بدون عینک نمی‌بیند": nothing in particular.
  if (!object && /^(see|print)$/.test(en) && !clause.isRequest && !last?.isTopic) return undefined
  // "بردیمش بیمارستان": whom?
  if (object?.en === 'it' && object.fa === '') {
    if (last && isSeveral(last) && !isSomebody(last.en)) object = itOf(last)
    const who = last && isSomebody(last.en) ? pronounOf(last) : undefined
    if (who) object = { ...object, en: { he: 'him', she: 'her' }[who] ?? 'them' }
    else if (/^(see|know|hear|invite|love|like|help|call|trust|meet|kiss|hug|wake|visit)$/.test(en)) return undefined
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
  if (
    !object &&
    !question &&
    /^(have|need|want|find|get|give|put|make|take|lose|use|enter|keep|water|feed|spread|hang|iron|fold|empty)$/.test(en)
  )
    return undefined
  // "لطفاً بفرستید": what it is both know.
  if (
    !object &&
    question?.en !== 'what' &&
    (!isPlainVerb || en === 'believe') &&
    (/^(send|buy|recommend|check|like|cancel|return|delete|sign|see|bring|repair|print|confirm|sell|believe|accept|extend|renew|fix|replace|pack)$/.test(
      en,
    ) ||
      (en === 'write' && hasExtra(/^again$/)))
  ) {
    // "برای پرینتر کاغذ بخریم" names it.
    if (extras.some(({ thing }) => thing?.owner?.person === undefined && thing?.owner && !thing.owner.isKept))
      return undefined
    object = itOf(last)
  }
  // "یکی می‌خواهم"
  if (object?.en === 'someone' && /^(have|want|need|buy|order|sell|bring|return|repair|choose|cancel|delete)$/.test(en))
    object = { ...object, en: 'one' }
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
      !mode &&
      (en === 'accept' || !lasting.test(en))
    )
      return { ...clause, object, extras, isPassive: true }
    if (isStrict || (object && en !== 'have' && !isShared)) return undefined
    // "ماشین پدرم خراب است و با تاکسی می‌رود": it isn't the car that goes.
    if (isShared && !isSomebody(last!.en) && !last!.isKept && living.test(en)) return undefined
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
  return withOwners({ ...clause, subject, object, extras }, last)
}

/** "مدارک را قبول نکردند", "آستین‌هایش بلند است، کوتاهش کنید" */
const itOf = (last: Thing | undefined): Thing => ({
  fa: 'آن',
  en: last?.isGone ? 'some' : last && isSeveral(last) && !isSomebody(last.en) ? 'them' : 'it',
  isKept: true,
  qualities: [],
})

/** "دو سال گارانتی دارد"; but who has a fever, and who works from home? */
const isOfThing = (verb: string, object: Thing | undefined, extras: readonly Extra[]) =>
  verb === 'have'
    ? /^(warranty|discount|delay|pocket|color|size|charger|guarantee|error)$/.test(object?.en ?? '')
    : ofThings.test(verb) && !(verb === 'work' && extras.some(({ thing }) => thing))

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
