import { placeText } from './english-places.ts'
import { englishThing, isAlone, isMass, isSeveral, isSomebody } from './english-things.ts'
import { verbWays } from './english-verb-ways.ts'
import { kept, verb, type Way, without } from './english-way.ts'
import type { Clause, Extra, Thing } from './meaning.ts'

/** "کسی نیست" */
const nobody: Way = (clause) => {
  const denied = { anyone: 'nobody', anything: 'nothing' }[clause.subject?.en ?? '']
  return denied && clause.isNegative ? { ...clause, subject: { ...clause.subject!, en: denied } } : undefined
}

/** "ساعت می‌فروشیم": not one alone. */
const severalGoods: Way = (clause) => {
  const { object } = clause
  return /^(sell|accept|produce|import|export)$/.test(clause.verb.en) &&
    object &&
    isAlone({ ...object, qualities: [] }) &&
    !object.isOne &&
    !object.isCertain
    ? { ...clause, object: { ...object, isPlural: !isMass(object.en), isCertain: false, isOne: false } }
    : undefined
}

const amounts =
  /^(cost|price|fee|tax|fare|tuition fee|rent|salary|weight|size|temperature|number|speed|password|balance)$/

/** "هزینهٔ ویزا چقدر است؟" */
const whatPrice: Way = (clause) =>
  clause.question?.en === 'how much' && clause.verb.en === 'be' && amounts.test(clause.subject?.en ?? '')
    ? { ...clause, question: { fa: '', en: 'what' } }
    : undefined

/** "۲۵ سال دارم" */
const age: Way = (clause) => {
  const { object } = clause
  if (clause.verb.en !== 'have' || object?.en !== 'year' || !object.count || object.label) return undefined
  return { ...clause, verb: verb('be'), object: undefined, quality: { fa: '', en: `${object.count.en} years old` } }
}

/** "امکان پرداخت وجود دارد؟" */
const possible: Way = (clause) =>
  clause.verb.en === 'exist' && clause.subject?.en === 'possibility' && clause.subject.owner
    ? { ...clause, verb: verb('be'), subject: clause.subject.owner, quality: { fa: '', en: 'possible' } }
    : undefined

/** "ترافیک زیاد است", "وقتم کم است", "قیمتش زیاد است" */
const muchOfIt: Way = (clause) => {
  const { subject, quality, isNegative } = clause
  if (!quality || !/^(a lot|little)$/.test(quality.en) || !/^(be|become)$/.test(clause.verb.en) || clause.said)
    return undefined
  const isMuch = quality.en === 'a lot'
  const very = quality.very === 'very'
  if (!subject) return isMuch ? { ...clause, quality: { fa: '', en: 'too much' } } : undefined
  if (amounts.test(subject.en) || subject.en.endsWith('pressure'))
    return isMuch ? { ...clause, quality: { ...quality, fa: '', en: 'high' } } : undefined
  const { owner } = subject
  const isMassive = isMass(subject.en)
  const en =
    isMuch && !isNegative ? (very ? `so ${isMassive ? 'much' : 'many'}` : 'a lot of') : isMassive ? 'much' : 'many'
  const what: Thing = {
    ...subject,
    owner: undefined,
    isOne: false,
    isCertain: false,
    isPlural: true,
    before: { fa: '', en },
  }
  const changed = { ...clause, quality: undefined, isNegative: isNegative || !isMuch }
  if (owner?.person === 2) return undefined
  if (owner?.person !== undefined) {
    const who = { ...owner, isCertain: true }
    return { ...changed, verb: verb('have'), subject: who, person: owner.person, object: what }
  }
  // "نمک غذا کم است"
  const inside: Extra[] = owner
    ? [{ kind: 'place', fa: '', en: `in ${englishThing({ ...owner, isCertain: true }, 'object')}` }]
    : []
  return { ...changed, verb: verb('be'), subject: there(what), said: what, extras: [...inside, ...clause.extras] }
}

const there = (found: Thing): Thing => ({ ...kept('there'), isPlural: isSeveral(found) })

/** "مشکلی وجود دارد", "دو اشتباه در جدول هست" */
const found: Way = (clause) => {
  const { subject, extras, quality, said, question } = clause
  if (!subject || subject.person !== undefined || question) return undefined
  const isNew = !subject.isCertain && !subject.isKept && Boolean(subject.isOne || subject.count)
  const isFound =
    clause.verb.en === 'exist' ||
    (clause.verb.en === 'be' && !quality && !said && isNew && extras.some(({ kind }) => kind === 'place'))
  if (!isFound) return undefined
  const isNone = clause.isNegative && subject.isOne
  const what = isNone ? { ...subject, isOne: false, before: { fa: 'هیچ', en: 'no' } } : subject
  return { ...clause, isNegative: clause.isNegative && !isNone, verb: verb('be'), subject: there(subject), said: what }
}

/** "از پارسال بالاتر است" */
const thanThen: Way = (clause) => {
  const compared = clause.extras.find(
    ({ kind, en }) => kind === 'time' && /^(from|since) /.test(en) && clause.quality?.en.endsWith('er'),
  )
  if (!compared) return undefined
  const than: Extra = { ...compared, kind: 'adverb', en: compared.en.replace(/^\w+/, 'than') }
  return { ...clause, extras: clause.extras.map((extra) => (extra === compared ? than : extra)) }
}

/** "باید بیشتر سبزی بخورید" */
const moreOfIt: Way = (clause) => {
  const { object, extras } = clause
  const quantity = extras.find(({ kind, en }) => kind === 'adverb' && /^(more|less|a lot)$/.test(en))
  if (
    !quantity ||
    !object ||
    object.person !== undefined ||
    object.isKept ||
    object.isCertain ||
    object.before ||
    object.count
  )
    return undefined
  const en = { more: 'more', less: isMass(object.en) ? 'less' : 'fewer' }[quantity.en] ?? 'a lot of'
  const more = { ...object, isOne: false, isPlural: true, before: { fa: '', en } }
  return { ...clause, object: more, extras: without(clause, quantity) }
}

/** "چه رنگی دارید؟", "با چه کسی حرف بزنم؟": what is asked for comes first. */
const askedFirst: Way = (clause) => {
  const { object, said, extras, question } = clause
  if (question || !(clause.isQuestion || clause.isIndirect)) return undefined
  const asks = (thing: Thing | undefined) =>
    thing && (/^(which|how many|how much)$/.test(thing.before?.en ?? '') || thing.en === 'who')
  const which = (thing: Thing) => {
    const en = englishThing({ ...thing, isOne: false }, 'object')
    return { fa: '', en: thing.before?.fa === 'چه' ? en.replace('which', 'what') : en }
  }
  if (asks(object)) return { ...clause, object: undefined, question: which(object!) }
  if (asks(said)) return { ...clause, said: undefined, question: which(said!) }
  const place = extras.find(({ thing }) => asks(thing))
  if (!place) return undefined
  if (place.thing!.en !== 'who')
    return { ...clause, question: { fa: '', en: placeText(place, clause.verb.en) }, extras: without(clause, place) }
  const last: Extra = { kind: 'time', fa: '', en: place.preposition! }
  return { ...clause, question: { fa: '', en: 'who' }, extras: [...without(clause, place), last] }
}

const mostlySeveral = /^(child|brother|sister|question|friend|guest|towel|illness|allergy|hobby)$/

/** "بچه ندارم": none at all. */
const notAny: Way = (clause) => {
  const { object, isNegative, isQuestion } = clause
  const isOpen = clause.verb.en === 'have' && (isNegative || isQuestion) && object && mostlySeveral.test(object.en)
  const isMere = object && !object.before && !object.count && !object.owner && !object.isPlural && !object.isCertain
  if (!isOpen || !isMere || object.also || object.qualities.length > 0) return undefined
  return { ...clause, object: { ...object, isOne: false, isPlural: true, before: { fa: '', en: 'any' } } }
}

/** "یک نفر پیدایش کرد" */
const someone: Way = (clause) => {
  const { subject } = clause
  const isMere =
    subject?.en === 'person' && (subject.isOne || subject.count?.en === 'one') && subject.qualities.length === 0
  return isMere && !subject.owner ? { ...clause, subject: kept('someone') } : undefined
}

/** "از همکاری شما خوشحال شدیم" */
const moved: Way = (clause) =>
  clause.verb.en === 'become' &&
  clause.tense === 'past' &&
  /^(happy|glad|surprised|pleased|proud)$/.test(clause.quality?.en ?? '')
    ? { ...clause, verb: verb('be') }
    : undefined

/** "چیز سنگین" is something heavy. */
const something: Way = (clause) => {
  const { object } = clause
  const isMere = object?.en === 'thing' && !object.before && !object.count && !object.owner && !object.isCertain
  if (!isMere || object.qualities.length !== 1) return undefined
  return { ...clause, object: kept(`anything ${object.qualities[0]!.en}`) }
}

/** There is but one wrong address. */
const theWrong: Way = (clause) => {
  const { object } = clause
  if (!object || object.isCertain || object.before || !/^(wrong|right|correct)$/.test(object.qualities[0]?.en ?? ''))
    return undefined
  return { ...clause, object: { ...object, isOne: false, isCertain: true } }
}

/** Whom one is angry with or what is dear is known; "بنزین گران است" is told of all petrol. */
const inGeneral: Way = (clause) => {
  const { subject, quality } = clause
  const isDear = /(expensive|cheap|cheaper)$/.test(quality?.en ?? '')
  if (!subject || !isDear || !isAlone(subject) || !isMass(subject.en) || isSomebody(subject.en)) return undefined
  return { ...clause, subject: { ...kept(subject.en), isPlural: isSeveral(subject) } }
}

/** "حالم خوب نیست" */
const health: Way = (clause) => {
  const { subject, quality } = clause
  const who = subject?.en === 'health' ? subject.owner : undefined
  if (!who) return undefined
  const person = who.person ?? clause.person
  const named = { ...clause, subject: { ...who, isCertain: true }, person }
  if (clause.question?.en === 'how' && clause.verb.en === 'be') return named
  if (clause.verb.en === 'improve') return { ...named, verb: verb('get better') }
  if (!quality) return undefined
  const en = { good: 'well', bad: 'unwell' }[quality.en] ?? quality.en
  return { ...named, quality: { ...quality, en } }
}

/** "هوای تهران گرم است" */
const weatherIn: Way = (clause) => {
  const { subject } = clause
  const where = subject?.en === 'weather' ? subject.owner : undefined
  if (!where || where.person !== undefined) return undefined
  const place = placeText({ kind: 'place', fa: '', en: '', preposition: 'in', thing: where }, '')
  return { ...clause, subject: { ...subject!, owner: undefined, place } }
}

/** "حیوان خانگی مجاز است؟" */
const allowed: Way = (clause) => {
  const { subject, quality } = clause
  if (!subject || !/^(allowed|forbidden)$/.test(quality?.en ?? '') || !isAlone(subject)) return undefined
  const en = englishThing({ ...subject, isPlural: true })
  return { ...clause, subject: { ...kept(en), person: 5 }, person: 5 }
}

/** "چند سالته؟" */
const howOld: Way = (clause) => {
  const who = clause.subject?.en === 'year' ? clause.subject.owner : undefined
  if (!who || !/^(how much|what)$/.test(clause.question?.en ?? '')) return undefined
  return { ...clause, subject: who, person: who.person ?? clause.person, question: { fa: '', en: 'how old' } }
}

/** "شام را ساعت نه می‌خوریم", "فقط یک چمدان داریم" */
const mealOrOne: Way = (clause) => {
  const { object } = clause
  if (object && /^(breakfast|lunch|dinner)$/.test(object.en) && isAlone(object))
    return { ...clause, object: kept(object.en) }
  const isOnly = object?.isOne && !object.before && clause.extras.some(({ en }) => en === 'only')
  return isOnly ? { ...clause, object: { ...object, isOne: false, count: { fa: 'یک', en: 'one' } } } : undefined
}

const ways = [
  nobody,
  allowed,
  howOld,
  mealOrOne,
  weatherIn,
  severalGoods,
  whatPrice,
  age,
  possible,
  muchOfIt,
  found,
  thanThen,
  moreOfIt,
  askedFirst,
  notAny,
  something,
  someone,
  moved,
  health,
  theWrong,
  inGeneral,
  ...verbWays,
]

export const asInEnglish = (clause: Clause): Clause => ways.reduce((changed, way) => way(changed) ?? changed, clause)
