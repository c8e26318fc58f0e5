import { lasting } from '../words/verbs.ts'
import { objectWays } from './english-object-ways.ts'
import { englishThing, isAlone, isSomebody } from './english-things.ts'
import { kept, verb, type Way, without } from './english-way.ts'
import type { Extra, Thing } from './meaning.ts'

/** "صدای موسیقی را کم کنید" */
const turnUp: Way = (clause) => {
  const { object } = clause
  const isSound = /^turn (up|down)$/.test(clause.verb.en) && object?.en === 'sound' && object.owner
  if (!isSound || /[0134]/.test(`${object.owner!.person}`)) return undefined
  // "صدایش را کم کنید"
  if (object.owner!.person === 2) return { ...clause, object: kept('it') }
  return { ...clause, object: { ...object.owner!, isCertain: true } }
}

/** "خیلی سروصدا می‌کنند" */
const muchNoise: Way = (clause) => {
  const quantity = clause.extras.find(({ en }) => en === 'a lot')
  const much = { 'make noise': 'make a lot of noise', 'be fun': 'be a lot of fun' }[clause.verb.en]
  return quantity && much ? { ...clause, verb: verb(much), extras: without(clause, quantity) } : undefined
}

/** "نیم ساعت دیر رسیدیم": it is half an hour late. */
const lateBy: Way = (clause) => {
  const late = clause.extras.find(({ en }) => /^(late|early)$/.test(en))
  const span = clause.extras.find(({ kind, en, isSoFar }) => kind === 'time' && en.startsWith('for ') && !isSoFar)
  if (!late || !span) return undefined
  const extras = without(clause, span).map((extra) =>
    extra === late ? { ...late, en: `${span.en.slice(4)} ${late.en}` } : extra,
  )
  return { ...clause, extras }
}

/** "از سگ می‌ترسم" */
const afraid: Way = (clause) => {
  if (clause.verb.en !== 'fear') return undefined
  const what = clause.extras.find(({ preposition, thing }) => preposition === 'from' && thing)
  const feared = what?.thing && (isAlone(what.thing) ? { ...what.thing, isPlural: true } : what.thing)
  const of: Extra[] = feared ? [{ kind: 'adverb', fa: '', en: `of ${englishThing(feared, 'object', false)}` }] : []
  const extras = [...of, ...clause.extras.filter((extra) => extra !== what)]
  return { ...clause, verb: verb('be'), quality: { fa: '', en: 'afraid' }, extras }
}

/** "کلید را به من می‌دهید؟" asks for it. */
const couldYou: Way = (clause) => {
  const { isQuestion, tense, person, mode, question, object, extras } = clause
  const isYou = person === 1 || person === 4
  if (!isQuestion || !isYou || tense !== 'present' || mode || question || clause.isNegative) return undefined
  const isUs = (thing: Thing | undefined) => thing?.person === 0 || thing?.person === 3
  const isForUs =
    isUs(object) || extras.some(({ preposition, thing }) => /^(to|for)$/.test(preposition ?? '') && isUs(thing))
  return isForUs && (!lasting.test(clause.verb.en) || clause.verb.fa === 'رساندن')
    ? { ...clause, mode: 'may' }
    : undefined
}

/** "عاشق قهوه است" */
const inLove: Way = (clause) => {
  const { said, quality } = clause
  if (quality?.en !== 'in love with' || !said || said.person !== undefined || isSomebody(said.en)) return undefined
  const what = /ing$/.test(said.en) ? kept(said.en) : isAlone(said) ? { ...said, isPlural: true } : said
  return { ...clause, verb: verb('love'), quality: undefined, said: undefined, object: what }
}

const doings: Record<string, string> = { exit: 'leaving', entry: 'entering', purchase: 'buying', use: 'using' }

/** "قبل از خروج" is before leaving. */
const beforeDoing: Way = (clause) => {
  const changed = clause.extras.map((extra) => {
    const doing = /^(before|after)$/.test(extra.preposition ?? '') && extra.thing && isAlone(extra.thing)
    const en = doing ? doings[extra.thing!.en] : undefined
    return en ? { ...extra, thing: kept(en) } : extra
  })
  return { ...clause, extras: changed }
}

const workplaces =
  /^(village|town|restaurant|bank|hospital|factory|shop|store|hotel|cafe|pharmacy|company|bakery|clinic|supermarket|farm)$/

/** "در رستوران کار می‌کنم": nobody has spoken of it before. */
const someplace: Way = (clause) => {
  if (!/^(work|live)$/.test(clause.verb.en) || clause.isQuestion) return undefined
  const extras = clause.extras.map((extra) =>
    extra.thing && isAlone(extra.thing) && workplaces.test(extra.thing.en)
      ? { ...extra, thing: { ...extra.thing, isOne: true } }
      : extra,
  )
  return { ...clause, extras }
}

/** "کلیدم را در ماشین جا گذاشتم", "از مترو پیاده شدم" */
const leaveAndGetOff: Way = (clause) => {
  const from = clause.extras.find(({ preposition, thing }) => preposition === 'from' && thing)
  if (clause.verb.en === 'get off' && from)
    return { ...clause, object: { ...from.thing!, isCertain: true }, extras: without(clause, from) }
  const isThere = clause.extras.some(({ kind }) => kind === 'place')
  return clause.verb.en === 'leave behind' && isThere ? { ...clause, verb: verb('leave') } : undefined
}

/** "به من خبر بده": let me know. */
const letKnow: Way = (clause) => {
  const { object, isRequest, person } = clause
  if (clause.verb.en !== 'inform' || (clause.tense === 'past' && !isRequest)) return undefined
  const isWhom = object && (object.person !== undefined || isSomebody(object.en))
  const listener: Thing = { fa: '', en: '', person: isRequest ? 0 : 1, qualities: [] }
  if (!isRequest && !isWhom && person !== 0 && person !== 3) return undefined
  const what = object && !isWhom ? ` ${englishThing(object, 'object')}` : ''
  const know: Extra = { kind: 'adverb', fa: '', en: `know${what}` }
  return { ...clause, verb: verb('let'), object: isWhom ? object : listener, extras: [know, ...clause.extras] }
}

/** "سفارشتان را ثبت کردیم": they only write it down. */
const writtenDown: Way = (clause) =>
  clause.verb.en === 'place' && clause.object?.owner ? { ...clause, verb: verb('register') } : undefined

/** "از شما معذرت می‌خواهم" */
const apologizeTo: Way = (clause) => {
  if (clause.verb.en !== 'apologize') return undefined
  const extras = clause.extras.map((extra) => (extra.preposition === 'from' ? { ...extra, preposition: 'to' } : extra))
  return { ...clause, extras }
}

/** "تا دو ماه دیگر اعتبار دارد" */
const forAnother: Way = (clause) => {
  if (clause.verb.en !== 'be valid') return undefined
  const extras = clause.extras.map((extra) => ({ ...extra, en: extra.en.replace(/^in (?=\w+ \w+$)/, 'for another ') }))
  return { ...clause, extras }
}

/** "آرام حرف بزن" */
const quietly: Way = (clause) => {
  if (!/^(talk|speak|play|laugh|close|open|come|go)$/.test(clause.verb.en)) return undefined
  const extras = clause.extras.map((extra) => (extra.en === 'slowly' ? { ...extra, en: 'quietly' } : extra))
  return { ...clause, extras }
}

const loved =
  /^(mother|father|parents|brother|sister|son|daughter|child|wife|husband|spouse|family|grandmother|grandfather)$/

/** "دوستت دارم" */
const love: Way = (clause) => {
  const isLoved = clause.object && (clause.object.person !== undefined || loved.test(clause.object.en))
  return clause.verb.en === 'like' && clause.verb.fa === 'دوست داشتن' && isLoved
    ? { ...clause, verb: verb('love') }
    : undefined
}

/** "باتری زود تمام می‌شود" */
const quickly: Way = (clause) => {
  if (!/^(run out|finish|get tired|dry|break down|become)$/.test(clause.verb.en)) return undefined
  const extras = clause.extras.map((extra) => (extra.en === 'early' ? { ...extra, en: 'quickly' } : extra))
  return { ...clause, extras }
}

/** "خیلی دیر خوابیدم" is very late. */
const veryLate: Way = (clause) => {
  const much = clause.extras.find(({ en }) => en === 'a lot')
  const how = clause.extras.find(({ en }) => /^(late|early|slowly|quickly|fast|quietly|well|carefully)$/.test(en))
  if (!much || !how) return undefined
  const extras = without(clause, much).map((extra) => (extra === how ? { ...how, en: `very ${how.en}` } : extra))
  return { ...clause, extras }
}

/** "غذا دیر شد" */
const beLate: Way = (clause) =>
  clause.verb.en === 'get late' && clause.subject && !clause.subject.isKept
    ? { ...clause, verb: verb('be late') }
    : undefined

/** "از پله بالا رفت", "فرم را پر کنید" */
const climbAndFill: Way = (clause) => {
  const stairs = clause.extras.find(({ preposition }) => preposition === 'from')
  if (clause.verb.en === 'climb' && stairs?.thing)
    return { ...clause, object: { ...stairs.thing, isPlural: true, isCertain: true }, extras: without(clause, stairs) }
  return clause.verb.en === 'fill' && clause.object?.en === 'form' ? { ...clause, verb: verb('fill in') } : undefined
}

/** "زود خوب شوی" */
const soon: Way = (clause) => {
  if (clause.tense === 'past' && !clause.isRequest) return undefined
  if (!/^(see|get well|get better|return|come back|answer|find|heal)$/.test(clause.verb.en)) return undefined
  const extras = clause.extras.map((extra) => (extra.en === 'early' ? { ...extra, en: 'soon' } : extra))
  return { ...clause, extras }
}

/** "همه رفتند": where to is not said. */
const left: Way = (clause) =>
  clause.verb.fa === 'رفتن' &&
  clause.verb.en === 'go' &&
  /^(past|perfect)$/.test(clause.tense) &&
  !clause.mode &&
  !clause.question &&
  !clause.extras.some(({ kind }) => kind === 'place')
    ? clause.isLasting
      ? { ...clause, isOngoing: true }
      : { ...clause, verb: verb('leave') }
    : undefined

/** "قبلاً این فیلم را دیده‌ام" */
const seenBefore: Way = (clause) => {
  const once = clause.extras.find(({ en }) => en === 'already')
  if (!once || !/^(see|watch|work|live|be|go|read|eat|try|meet|visit|hear|travel)$/.test(clause.verb.en))
    return undefined
  // "قبلاً راننده بود", "قبلاً اینجا زندگی می‌کردم"
  if (clause.isLasting || (clause.verb.en === 'be' && clause.said))
    return { ...clause, verb: verb(`use to ${clause.verb.en}`), extras: without(clause, once) }
  return { ...clause, extras: [...without(clause, once), { kind: 'time', fa: '', en: 'before' }] }
}

/** "زنگ زد و تشکر کرد" */
const sayThanks: Way = (clause) =>
  clause.verb.en === 'thank' && !clause.object ? { ...clause, verb: verb('say thank you') } : undefined

/** "رفتیم خرید" */
const goShopping: Way = (clause) => {
  const purchase = clause.extras.find(
    ({ preposition, thing }) => preposition === 'to' && /^(purchase|shopping)$/.test(thing?.en ?? ''),
  )
  if (clause.verb.en !== 'go' || !purchase) return undefined
  return { ...clause, verb: verb('go shopping'), extras: without(clause, purchase) }
}

/** Verbs that English has other words for, or puts in other company. */
export const verbWays: readonly Way[] = [
  ...objectWays,
  turnUp,
  muchNoise,
  lateBy,
  afraid,
  couldYou,
  inLove,
  beforeDoing,
  someplace,
  leaveAndGetOff,
  letKnow,
  quickly,
  veryLate,
  soon,
  left,
  climbAndFill,
  beLate,
  seenBefore,
  sayThanks,
  love,
  apologizeTo,
  forAnother,
  quietly,
  writtenDown,
  goShopping,
]
