import { plainPersian } from '../words/read-words.ts'
import { isAlone, isBare, isMass, isSomebody, languages, people } from './english-things.ts'
import type { Clause, Extra, Quality, Thing } from './meaning.ts'
import { verbFormOf } from './persian-verbs.ts'
import type { Person } from './verb-form.ts'

interface Told {
  quality?: Quality
  /** "منتظر شما": what a quality is about. */
  about?: Thing
  /** Whom the clause before is about. */
  last?: Thing
  /** Without "it" for what isn't named. */
  isStrict: boolean
}

export const isThird = (person: Person) => person === 2 || person === 5

/** What somebody or something is, or where: "آماده است", "در خانه نیستم"; `rest` are nouns that stand alone. */
export function beingOf(
  clause: Clause,
  rest: readonly Thing[],
  { quality, about, last, isStrict }: Told,
): Clause | undefined {
  const { subject, extras, person, question, isQuestion } = clause
  const infinitive = clause.verb.fa
  if (rest[0]?.before?.en === 'no' && !subject) return undefined
  // "فردا تعطیلم"
  if (person === 0 && /^(open|closed|available)$/.test(quality?.en ?? '')) return undefined
  if (
    extras.some(
      ({ preposition, thing }) =>
        preposition === 'from' && /^(everyone|the whole)$/.test(thing?.before?.en ?? thing?.en ?? ''),
    )
  )
    return undefined
  // "یک کالا کم است": it is missing.
  const isMere = !subject?.isOne && !subject?.count && (!subject?.owner || subject.owner.person !== undefined)
  if (/^(a lot|little)$/.test(quality?.en ?? '') && !isMere) return undefined
  // "ترافیک بود", "آب نیست"
  const [mere] = rest
  const isMuch = extras.some(({ en }) => en === 'a lot')
  const isThere = mere && isAlone(mere) && isMass(mere.en) && !mere.en.includes(' ') && !isMuch
  if (isThere && !subject && !quality && !question && rest.length === 1 && isThird(person))
    return { ...clause, verb: { fa: infinitive, en: 'exist' }, subject: mere }
  // "اسم گربه برفی است"
  if (quality && subject?.en === 'name') return undefined
  // "خیلی از دریا دور است"
  const much = extras.find(({ fa }) => fa === 'خیلی')
  if (much && quality && !quality.very)
    return beingOf({ ...clause, extras: extras.filter((extra) => extra !== much) }, rest, {
      quality: { ...quality, very: 'very' },
      about,
      last,
      isStrict,
    })
  if (quality?.en === 'dear' || extras.some(({ en }) => /^(a lot|well)$/.test(en))) return undefined
  // "دو نسخه از شناسنامه لازم است": not everything can be "from" something.
  if (quality && !fromWhat.test(quality.en) && extras.some(({ preposition }) => preposition === 'from'))
    return undefined
  // "مادرم غذا پخته است": she has cooked, and isn't cooked.
  if (isPerson(subject, person) && verbFormOf(plainPersian(quality?.fa ?? ''))?.tense === 'perfect') return undefined
  // "خسته نباشید" greets.
  if (clause.isRequest && quality?.en === 'tired') return undefined
  // "سفرم به آلمان برای یک کنفرانس است": it isn't sure what belongs to what.
  if (!quality && !rest[1] && extras.filter(({ kind }) => kind === 'place').length > 1) return undefined
  // "وقت من برای ویزا ۱۵ مهر است": what it is for belongs to it.
  const isAbout = extras.some(({ preposition }) => /^(for|about|with)$/.test(preposition ?? ''))
  if (isAbout && !quality && !rest[1] && extras.some(({ kind }) => kind === 'time')) return undefined
  if (rest.length > 1 || (quality && rest.length > 0)) return undefined
  // "فایل‌ها در پوشهٔ آبی است": is it the folder that is blue?
  if (
    quality &&
    ofEither.test(quality.en) &&
    extras.some(({ preposition }) => /^(in|on|at|inside|near|next to|behind|under)$/.test(preposition ?? ''))
  )
    return undefined
  // "پرستار امروز نیست", "قرارداد یک‌ساله است", "دو سال از من بزرگ‌تر است"
  const isPlaced = quality || rest[0] || about || question || extras.some(({ kind }) => kind !== 'time')
  if (!isPlaced && (isPerson(subject, person) || clause.isNegative)) return undefined
  if (quality && /-meter$/.test(quality.en)) return undefined
  if (quality && /-(year|month|day)$/.test(quality.en) && !isPerson(subject, person)) return undefined
  if (quality?.en.endsWith('er') && extras.some(({ kind, en }) => kind === 'time' && en.startsWith('for ')))
    return undefined
  const [said] = rest
  // "ساعت کار چند است؟"
  if (question?.en === 'how much' && /(hours|time|number|grade|age|date|floor|area)$/.test(subject?.en ?? ''))
    return undefined
  // "چند عدد است؟"
  if (said && question?.en === 'how much') return undefined
  // "در هتل استخر هست؟": is there one, or is it there?
  if (isQuestion && !quality && !said && !question && subject && isAlone({ ...subject, qualities: [] }))
    return undefined
  if (!quality && !said && !hasPlace(extras) && !question) return undefined
  if (!subject && isThird(person) && (isStrict || !sharesOrIt(last, quality?.en, said))) return undefined
  if (said?.en === 'floor' && !said.count && subject && subject.person === undefined) {
    const floor: Extra = { kind: 'place', fa: '', en: '', preposition: 'on', thing: said }
    return { ...clause, verb: { fa: infinitive, en: 'be' }, subject, extras: [floor, ...extras] }
  }
  // "خانه نیستم"
  if (said?.en === 'house' && isBare(said) && isPerson(subject, person)) {
    const home: Extra = { kind: 'place', fa: '', en: 'at home' }
    return { ...clause, verb: { fa: infinitive, en: 'be' }, subject, extras: [home, ...extras] }
  }
  // "کیف قشنگی است" tells what it is; whether he or she is "رئیس خوبی" nobody knows.
  if (said?.isOne && said.qualities.length > 0 && !subject && isThird(person) && isSomebody(said.en)) return undefined
  // "مشکلی نیست"
  if (
    said?.isOne &&
    said.qualities.length === 0 &&
    !subject &&
    isThird(person) &&
    (!last || clause.isNegative) &&
    !question
  )
    return { ...clause, verb: { fa: infinitive, en: 'exist' }, subject: said }
  // "چند ساله است؟"
  if (said?.before && /^(year|month|day|hour|minute)$/.test(said.en)) return undefined
  // "پرستار است و شیفت شب است": nobody is a shift.
  if (said && !subject && last && isSomebody(last.en) && !isSomebody(said.en) && !said.isKept) return undefined
  // "این رستوران گیاهخواری است" tells what it is.
  if (said?.before && /^(this|that)$/.test(said.before.en) && !subject) return undefined
  // "برای ثبت‌نام چه لازم است؟"
  if (question?.en === 'what' && quality && !subject) return undefined
  // "دو کوچه بالاتر است" is two alleys up.
  if (said?.count && said.qualities.some(({ en }) => en.endsWith('er'))) return undefined
  if (said?.en === 'anyone' && clause.isNegative) return undefined
  // "همیشه این ساعت ترافیک است": no hour is traffic.
  if (said && subject && isAlone(said) && isMass(said.en) && !languages.test(said.en)) return undefined
  // "بچهٔ کجا هستید؟"
  if (said && question?.en === 'where') return undefined
  // "بیمارستان شلوغ بود و دکتر نبود": there was none.
  if (said && !subject && last && isSomebody(said.en) && !isSomebody(last.en)) return undefined
  // "این کوچه پارک ممنوع است"
  if (said?.qualities.some(({ en }) => /^(forbidden|allowed)$/.test(en))) return undefined
  // "قطار شلوغ بود و جا نبود": there was none.
  if (said && !subject && last && clause.isNegative && isAlone(said)) return undefined
  // "کتابم دست دوستم است": he has it.
  if (said?.en === 'hand') return undefined
  // "کارمندان شرکت ناراضی هستند": they are no company.
  if (said && subject && /^(company|family)$/.test(said.en)) return undefined
  // "جاده خاکی است": it isn't soil.
  if (said?.isOne && subject && (isMass(said.en) || (said.qualities.length === 0 && isAlone(subject)))) return undefined
  // "جای پارک در این خیابان نیست": is there none, or is it elsewhere?
  if (clause.isNegative && subject && isAlone(subject) && !isSomebody(subject.en) && !quality && !said && !question)
    return undefined
  // No shop is a father.
  if (
    said &&
    subject &&
    !isPerson(subject, person) &&
    !subject.isKept &&
    isSomebody(said.en) &&
    !isSomebody(subject.en)
  )
    return undefined
  if (said && isPerson(subject, person) && !isSomebody(said.en) && !said.isKept) return undefined
  if (said && subject && !isPerson(subject, person) && !isKnown(subject) && !isPlainlySaid(said)) return undefined
  // "بسته‌ام تهران است": it isn't the town itself.
  if (
    said?.isKept &&
    subject &&
    subject.person === undefined &&
    !isPerson(subject, person) &&
    !/^(name|city|capital|country|title|brand|destination)$/.test(subject.en) &&
    !/^[\d$€]|⟦|toman|rial|dollar|euro|percent|%/.test(said.en)
  )
    return undefined
  // "چمدانم نیست": it isn't there, or it isn't mine?
  if (said?.owner?.person !== undefined && !subject && isThird(person)) return undefined
  return {
    ...clause,
    verb: { fa: infinitive, en: infinitive === 'شدن' ? 'become' : 'be' },
    subject,
    quality,
    said: about ?? said,
    sharesSubject: !subject && isThird(person) && last !== undefined,
  }
}

/** "برادرم", "این کالا": what something is done to would have its "را". */
export const isKnown = ({ owner, before }: Thing) =>
  owner?.person !== undefined || /^(this|that)$/.test(before?.en ?? '')

const isPerson = (subject: Thing | undefined, person: Person) =>
  subject ? subject.person !== undefined || people.test(subject.en) : !isThird(person)

export const ofEither =
  /^(white|black|red|blue|green|yellow|orange|pink|gray|brown|purple|small|big|new|old|large|wooden|brand new)$/

const fromWhat =
  /(er|^(more|less) .+|satisfied|tired|full|proud|happy|glad|upset|different|far|separate|independent|safe|free|available|absent|open|closed|visible)$/

/** "این کتاب هدیه است"; but «جواب‌ها آخر کتاب است» says where they are. */
const isPlainlySaid = ({ en, isKept, isOne, count, label }: Thing) =>
  isKept ||
  isOne ||
  label ||
  count !== undefined ||
  languages.test(en) ||
  /(gift|language|engineering|nursing)$/.test(en) ||
  isSomebody(en)

const locations =
  /^(in|at|on|inside|near|next to|behind|in front of|opposite|in the middle of|at the end of|under|for|with|without|about|between|among)$/

export const hasPlace = (extras: readonly Extra[]) =>
  extras.some(({ kind, preposition }) => kind === 'time' || (kind === 'place' && locations.test(preposition ?? 'at')))

const ofIt =
  /(ready|expensive|cheap|free|available|out of stock|closed|open|broken|spoiled|delicious|spicy|salty|sour|sweet|correct|wrong|possible|necessary|important|enough|far|near|cold|warm|hot|hard|easy|difficult|dangerous|new|genuine|original|clean|dirty|empty|full|heavy|light|fresh|over|reasonable|suitable|interesting|great|excellent|good|bad|urgent|online|forbidden|valid|negotiable|cheaper|better|closer|bigger|smaller)$/

/** "It is ready"; but who is tired? */
const sharesOrIt = (last: Thing | undefined, quality: string | undefined, said: Thing | undefined) =>
  last !== undefined || (quality !== undefined ? ofIt.test(quality) : Boolean(said?.isOne || said?.isKept))
