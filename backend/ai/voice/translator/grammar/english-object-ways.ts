import { placeText } from './english-places.ts'
import { englishThing, isAlone } from './english-things.ts'
import { kept, verb, type Way, without } from './english-way.ts'
import type { Extra } from './meaning.ts'

const pastimes =
  /^(sewing|driving|painting|drawing|music|math|science|football|volleyball|basketball|tennis|chess|swimming|cooking|travel|reading|sports)$/

const howTo: Record<string, string> = { cooking: 'cook', swimming: 'swim', driving: 'drive', sewing: 'sew' }

/** "نقاشی را دوست دارد": no painting in particular. */
const pastime: Way = (clause) => {
  const { object } = clause
  const isMere = object && isAlone(object) && pastimes.test(object.en)
  if (!isMere || !/^(like|love|enjoy|know)$/.test(clause.verb.en)) return undefined
  const how = clause.verb.en === 'know' ? howTo[object.en] : undefined
  return { ...clause, object: kept(how ? `how to ${how}` : object.en) }
}

/** "دیگر روشن نشد" */
const anymore: Way = (clause) => {
  const denial = clause.extras.find(({ en }) => en === 'no longer')
  if (!denial || clause.tense !== 'past' || clause.isRequest) return undefined
  const late: Extra = { kind: 'time', fa: '', en: 'anymore' }
  return { ...clause, extras: [...without(clause, denial), late] }
}

/** "فقط نقد قبول می‌کنیم" */
const acceptCash: Way = (clause) => {
  const inCash = clause.extras.find(({ en }) => en === 'in cash')
  if (clause.verb.en !== 'accept' || !inCash || clause.object?.en !== 'it') return undefined
  return { ...clause, object: kept('cash'), extras: without(clause, inCash) }
}

/** "از صبح قطع شده": it has been so since. */
const stillOff: Way = (clause) => {
  const state = { 'go down': 'be down', 'go out': 'be out', 'break down': 'be broken', 'get married': 'be married' }[
    clause.verb.en
  ]
  const isSo = clause.extras.some(({ en, isSoFar }) => isSoFar || /^(from|since) /.test(en))
  return state && isSo ? { ...clause, verb: verb(state) } : undefined
}

/** "وزنم را کم کنم" */
const loseWeight: Way = (clause) =>
  /^(lose|gain)$/.test(clause.verb.en) && clause.object?.en === 'weight'
    ? { ...clause, object: kept('weight') }
    : undefined

const children: Record<string, string> = { girl: 'daughter', boy: 'son' }

/** "خواهرم یک دختر دارد" */
const haveChildren: Way = (clause) => {
  const en = clause.verb.en === 'have' ? children[clause.object?.en ?? ''] : undefined
  const { also } = clause.object ?? {}
  const other = also && { ...also, thing: { ...also.thing, en: children[also.thing.en] ?? also.thing.en } }
  return en ? { ...clause, object: { ...clause.object!, en, also: other } } : undefined
}

/** "زود خوابیدم" */
const goToBed: Way = (clause) =>
  clause.verb.en === 'sleep' && clause.extras.some(({ en }) => /^(very )?(early|late)$/.test(en))
    ? { ...clause, verb: verb('go to bed') }
    : undefined

/** "به شما پول دادم" */
const payThem: Way = (clause) => {
  const whom = clause.extras.find(({ preposition, thing }) => preposition === 'to' && thing)
  if (clause.verb.en !== 'pay' || clause.object || !whom) return undefined
  return { ...clause, verb: verb('give'), object: kept('money') }
}

/** "به گربه حساسیت دارم": to all of them. */
const allergicTo: Way = (clause) =>
  clause.verb.en === 'have' && clause.object?.en === 'allergy'
    ? {
        ...clause,
        extras: clause.extras.map((extra) =>
          extra.preposition === 'to' && extra.thing && isAlone(extra.thing)
            ? { kind: 'place', fa: '', en: `to ${englishThing({ ...extra.thing, isPlural: true }, 'object', false)}` }
            : extra,
        ),
      }
    : undefined

/** "یک عکس از ما بگیرید" */
const photoOf: Way = (clause) =>
  clause.verb.en === 'take' && /^(photo|picture|video)$/.test(clause.object?.en ?? '')
    ? {
        ...clause,
        extras: clause.extras.map((extra) => (extra.preposition === 'from' ? { ...extra, preposition: 'of' } : extra)),
      }
    : undefined

/** "پروازمان به کیش لغو شد": the flight to Kish. */
const whereTo: Way = (clause) => {
  const { subject } = clause
  const to = clause.extras.find(({ preposition, thing }) => preposition === 'to' && thing)
  const isWay = subject && !subject.place && /^(flight|train|bus|ticket|trip|tour)$/.test(subject.en)
  if (!to || !isWay || /^(go|come|return|travel|arrive|take|move|leave)$/.test(clause.verb.en)) return undefined
  return { ...clause, subject: { ...subject, place: placeText(to, '') }, extras: without(clause, to) }
}

/** "پدرم قلبش را عمل کرده": somebody else did it. */
const haveSurgery: Way = (clause) => {
  const { object } = clause
  if (clause.verb.en !== 'operate on' || object?.owner?.person === undefined) return undefined
  const isOwn = object.owner.person === clause.person || object.owner.en
  return isOwn ? { ...clause, verb: verb('have'), object: kept(`${object.en} surgery`) } : undefined
}

/** What is done, to what or whom, where English names it otherwise. */
export const objectWays: readonly Way[] = [
  pastime,
  acceptCash,
  stillOff,
  loseWeight,
  haveChildren,
  goToBed,
  payThem,
  allergicTo,
  photoOf,
  whereTo,
  anymore,
  haveSurgery,
]
