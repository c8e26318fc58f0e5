import { isGoverned, thingBeside, thingInSense } from '../grammar/company.ts'
import { englishThingsAt } from '../grammar/english-phrases.ts'
import { isMass } from '../grammar/english-things.ts'
import { englishAdjectiveOf, englishNounOf } from '../grammar/english-words.ts'
import { isThingOfKind } from '../grammar/kinds.ts'
import { persianThing } from '../grammar/persian-nouns.ts'
import { placeText } from '../grammar/persian-places.ts'
import { isSign, type Token } from '../grammar/tokens.ts'
import { monthIn, timeAt } from '../phrases/when.ts'
import { veryWords } from '../words/english-sentences.ts'
import { isOneOf, verbAs } from './frames.ts'
import type { Noun, Quality } from './parts.ts'
import { you } from './parts.ts'
import { later } from './recursion.ts'

interface FoundNoun {
  noun: Noun
  next: number
  cost: number
}

const read = new WeakMap<readonly Token[], Map<number, FoundNoun[]>>()

/** Everything that may be a thing from here on, the longest first. */
export function nounsAt(tokens: readonly Token[], at: number): FoundNoun[] {
  const known = read.get(tokens) ?? new Map<number, FoundNoun[]>()
  read.set(tokens, known)
  const before = known.get(at)
  if (before || !tokens[at]) return before ?? []
  const found: FoundNoun[] = []
  // A relative clause within itself finds nothing here yet.
  known.set(at, found)
  // "what happened": «آنچه اتفاق افتاد»
  if (tokens[at]!.plain === 'what') {
    const what: Noun = { fa: 'آن', en: 'thing', qualities: [] }
    for (const clause of [
      ...later.clausesAt(tokens, at + 1, { want: 'finite', subject: what, isHidden: true }),
      ...later.clausesAt(tokens, at + 1, { want: 'finite', gap: what }),
    ]) {
      const text = later.say(clause, { isRelative: true })
      if (text)
        found.push({
          noun: { fa: `آنچه ${text}`, en: 'thing', isKept: true, isCertain: true, qualities: [] },
          next: clause.next,
          cost: clause.cost + 0.3,
        })
    }
  }
  // "Smoking is forbidden"
  if (verbAs(tokens[at]!.plain, 'ing'))
    for (const clause of later.clausesAt(tokens, at, { want: 'ing', subject: you, isHidden: true })) {
      const text = later.doing(clause)
      if (text)
        found.push({
          // "Speaking is easy": «صحبت کردن»
          noun: {
            fa: text.replace(/^(صحبت|گریه|کار|زندگی)$/, '$1 کردن'),
            en: 'thing',
            isKept: true,
            isCertain: true,
            qualities: [],
          },
          next: clause.next,
          cost: clause.cost + 0.5,
        })
    }
  const one =
    /^(this|that)$/.test(tokens[at]!.plain) && tokens[at + 1]?.plain === 'one'
      ? tokens[at]!.plain === 'this'
        ? 'این یکی'
        : 'آن یکی'
      : undefined
  if (one)
    found.push({ noun: { fa: one, en: 'thing', isKept: true, isCertain: true, qualities: [] }, next: at + 2, cost: 0 })
  // "the one who helped me"
  const isOne = tokens[at]!.plain === 'the' && tokens[at + 1]?.plain === 'one' && tokens[at + 2]?.plain === 'who'
  if (isOne)
    found.push(
      ...relativesAt(tokens, { fa: 'کسی', en: 'person', isKept: true, isCertain: true, qualities: [] }, at + 2),
    )
  const longest = Math.max(0, ...englishThingsAt(tokens, at).map(({ next }) => next))
  // "until tomorrow", "to Monday"
  const there = { here: 'اینجا', there: 'آنجا' }[tokens[at]!.plain]
  if (there)
    found.push({
      noun: { fa: there, en: 'place', isKept: true, isCertain: true, qualities: [] },
      next: at + 1,
      cost: 0.5,
    })
  const month = monthIn('en')(tokens.slice(at, at + 1))
  const moment = timeAt(tokens, at, 'en', 'moment') ?? (month ? { text: month, next: at + 1 } : undefined)
  if (moment)
    found.push({
      noun: { fa: moment.text, en: 'time', isKept: true, isCertain: true, qualities: [] },
      next: moment.next,
      cost: 0.3,
    })
  for (const { thing: read, next } of englishThingsAt(tokens, at)) {
    if (/^(right|left|past|back|well|please)$/.test(tokens[at]!.plain)) continue
    // "That sounds good"
    if (/^(this|that)$/.test(tokens[at]!.plain) && read.isPlural && next === at + 2) continue
    // "an alarm for seven o'clock" rings at a moment.
    if (tokens[next - 1]!.plain === "o'clock") continue
    // "one tablet in the morning and one at night"
    if (read.also?.thing.fa === 'یکی') continue
    const thing = inMeasure(read)
    // "He wants to sell his house and move"
    const last = tokens[next - 1]!.plain
    const isDeed =
      read.also &&
      !read.also.thing.isCertain &&
      !read.also.thing.isOne &&
      /^(and|or)$/.test(tokens[next - 2]?.plain ?? '') &&
      verbAs(last, 'base')
    const cost = (longest - next) * 0.15 + (isDeed ? 0.9 : 0)
    found.push({ noun: thing, next, cost })
    found.push(...relativesAt(tokens, thing, next).map((one) => ({ ...one, cost: one.cost + cost })))
    found.push(...placedAt(tokens, thing, next).map((one) => ({ ...one, cost: one.cost + cost })))
    found.push(...aimedAt(tokens, thing, next).map((one) => ({ ...one, cost: one.cost + cost })))
    found.push(...togetherAt(tokens, thing, next).map((one) => ({ ...one, cost: one.cost + cost })))
  }
  return found
}

/** "some money", "any help" */
function inMeasure(given: Noun): Noun {
  // "two eggs and some flour"
  const read = given.also ? { ...given, also: { ...given.also, thing: inMeasure(given.also.thing) } } : given
  const thing = read.count?.en === 'one' || read.count?.en === '1' ? { ...read, isPlural: false } : read
  // "a new pair of shoes": the shoes are new.
  const { owner, qualities } = thing
  const isWhich = qualities.some(({ en }) =>
    /^(last|next|first|second|third|other|big|small|large|huge|tiny)$/.test(en),
  )
  if (
    /^(pair|cup|glass|slice|piece)$/.test(thing.en) &&
    qualities.length > 0 &&
    !isWhich &&
    owner &&
    owner.person === undefined
  )
    return inMeasure({ ...thing, qualities: [], owner: { ...owner, qualities: [...qualities, ...owner.qualities] } })
  const isSome = thing.before?.en === 'some'
  // "some flour", of which there are no two
  if (isSome && thing.before?.fa === 'چند' && !thing.isPlural && !thing.isKept && thing.en !== 'people')
    return { ...thing, before: { fa: 'مقداری', en: 'some' } }
  // "a little girl" is small.
  const isSmall =
    /^(کمی|مقداری)$/.test(thing.before?.fa ?? '') &&
    thing.before?.en !== 'some' &&
    !thing.isPlural &&
    !isOneOf(thing, ['food', 'drink'])
  if (
    isSmall &&
    isOneOf(thing, ['person', 'animal', 'place', 'furniture', 'vehicle', 'clothes', 'device', 'container'])
  )
    return { ...thing, before: undefined, isOne: true, qualities: [...thing.qualities, { fa: 'کوچک', en: 'little' }] }
  if (/^(piano|guitar|violin|drums)$/.test(thing.en) && !thing.owner) return { ...thing, isCertain: false }
  if (thing.en === 'people' && /^(خیلی|تعداد زیادی)$/.test(thing.before?.fa ?? '') && thing.qualities.length === 0)
    return { ...thing, fa: 'خیلی‌ها', isKept: true, isPlural: true, before: undefined }
  if (!isMass(thing.en) || thing.isKept) return thing
  if (thing.en === 'people' && /^(خیلی|تعداد زیادی)$/.test(thing.before?.fa ?? ''))
    return {
      ...thing,
      fa: 'آدم',
      isPlural: true,
      before: undefined,
      isAny: true,
      qualities: [...thing.qualities, { fa: 'زیاد', en: 'many' }],
    }
  // "Some people don't like dogs"
  if (thing.en === 'people' && isSome && thing.qualities.length > 0)
    return { ...thing, en: 'person', fa: 'آدم', isPlural: false, before: undefined, count: { fa: 'چند', en: 'some' } }
  if (thing.en === 'people' && isSome)
    return { ...thing, fa: 'بعضی‌ها', isKept: true, isPlural: true, before: undefined }
  const isLittle = thing.qualities.some(({ en }) => en === 'little')
  return { ...thing, isAny: isLittle, before: isSome ? { fa: 'مقداری', en: 'some' } : thing.before }
}

/** "the best time to go", "a way to pay" */
function aimedAt(tokens: readonly Token[], noun: Noun, at: number): FoundNoun[] {
  const isOpen = /(^| )(time|way|place|chance|opportunity|reason|permission|thing|option|day)$/.test(noun.en)
  // "Bring something to drink"
  const isSome = /^(چیزی|هیچ‌چیز)$/.test(noun.fa)
  if (tokens[at]?.plain !== 'to' || !(isSome || (isOpen && !noun.isKept)) || noun.label) return []
  return later.clausesAt(tokens, at + 1, { want: 'base', subject: you, isHidden: true }).flatMap((clause) => {
    const text = later.doing(clause)
    return text
      ? [
          {
            noun: isSome
              ? { ...noun, fa: `${noun.fa} برای ${text}` }
              : { ...noun, label: { en: '', fa: `برای ${text}` } },
            next: clause.next,
            cost: clause.cost * 0.5 + (isSome ? -0.2 : 0.1),
          },
        ]
      : []
  })
}

/** "my sister and I" */
function togetherAt(tokens: readonly Token[], noun: Noun, at: number): FoundNoun[] {
  const who = { i: 'من', me: 'من', you: 'شما' }[tokens[at + 1]?.plain ?? '']
  const isLast = !verbAs(tokens[at + 2]?.plain, 'past') || tokens[at + 1]?.plain === 'i'
  if (tokens[at]?.plain !== 'and' || !who || !isLast || noun.person !== undefined || !isOneOf(noun, ['person']))
    return []
  const inside = thingInSense(noun, 'en')
  if (!inside) return []
  const fa = `${who} و ${persianThing(inside, { isShort: true })}`
  return [
    {
      noun: {
        fa,
        en: 'person',
        isKept: true,
        isCertain: true,
        qualities: [],
        isPlural: true,
        whose: who === 'من' ? 3 : 4,
      },
      next: at + 2,
      cost: 0,
    },
  ]
}

const isHead = (noun: Noun) => noun.person === undefined && (!noun.isKept || /^(کسی|چیزی|همه|هر)/.test(noun.fa))

/** "the book I bought", "a man who works here" */
function relativesAt(tokens: readonly Token[], noun: Noun, at: number): FoundNoun[] {
  const word = tokens[at]?.plain ?? ''
  if (!isHead(noun)) return []
  const isWho = /^(who|which|that)$/.test(word)
  const isWhere = word === 'where' && isOneOf(noun, ['place'])
  const isWhen = word === 'when' && /^(day|time|year|night|moment|week|summer)$/.test(noun.en)
  const isBare = /^(i|you|he|she|we|they|my|your|his|our|their|the)$/.test(word)
  // "the day we met"
  const isThen = isWhen || (isBare && /^(day|night|moment)$/.test(noun.en))
  if (!isWho && !isWhere && !isWhen && !isBare) return []
  const gap: Noun = {
    ...noun,
    person: undefined,
    owner: undefined,
    label: undefined,
    also: undefined,
    more: undefined,
    before: undefined,
  }
  const start = isBare ? at : at + 1
  const clauses = [
    ...(isWho ? later.clausesAt(tokens, start, { want: 'finite', subject: gap, isHidden: true }) : []),
    ...(isWhere ? later.clausesAt(tokens, start, { want: 'finite', asked: 'در آن' }) : []),
    ...(isThen ? later.clausesAt(tokens, start, { want: 'finite' }) : []),
    ...(isWhere || isThen ? [] : later.clausesAt(tokens, start, { want: 'finite', gap })),
  ]
  return clauses.flatMap((clause) => {
    const text = later.say(clause, { isRelative: true })
    const wished = later.say(clause, { isRelative: true, isWish: true })
    return text
      ? [
          {
            // "everybody who lives here": «همهٔ کسانی که»
            noun: {
              ...noun,
              // "everything you need"
              ...(noun.fa === 'همه‌چیز' ? { fa: 'هر چیزی' } : {}),
              ...(noun.en === 'people' && !noun.before && !noun.count && noun.qualities.length === 0
                ? { fa: 'کسانی', en: 'person', isKept: true, whose: 5 as const }
                : {}),
              ...(noun.fa === 'همه' ? { fa: 'همهٔ کسانی', en: 'person', whose: 5 as const } : {}),
              more: `که ${text}`,
              moreWished: wished && `که ${wished}`,
            },
            next: clause.next,
            cost: clause.cost * 0.6 + (isBare ? 0.5 : 0.3),
          },
        ]
      : []
  })
}

const placing = /^(facing|in|at|on|near|under|above|below|opposite|behind|with|without|for|from|to|about|between)$/

/** "the shop near our house", "a room with a balcony": costly where it may belong to the verb. */
function placedAt(tokens: readonly Token[], noun: Noun, at: number, isDeep = false): FoundNoun[] {
  // "the restaurant downstairs"
  const beside = { upstairs: 'بالایی', downstairs: 'پایینی', 'next door': 'بغلی' }[
    tokens[at]?.plain === 'next' ? `next ${tokens[at + 1]?.plain}` : (tokens[at]?.plain ?? '')
  ]
  if (beside && isHead(noun) && noun.isCertain)
    return [
      {
        noun: { ...noun, qualities: [...noun.qualities, { fa: beside, en: 'near' }] },
        next: at + (beside === 'بغلی' ? 2 : 1),
        cost: beside === 'بغلی' ? -0.1 : 0.1,
      },
    ]
  // "the weather here"
  if (/^(here|there)$/.test(tokens[at]?.plain ?? '') && isHead(noun) && !noun.owner && !noun.label && noun.isCertain) {
    const place: Noun = {
      fa: tokens[at]!.plain === 'here' ? 'اینجا' : 'آنجا',
      en: 'place',
      isKept: true,
      isCertain: true,
      qualities: [],
    }
    return [{ noun: { ...noun, owner: place }, next: at + 1, cost: 0.4 }]
  }
  const long = ['next to', 'in front of', 'at the end of', 'in the middle of'].find(
    (words) =>
      words ===
      tokens
        .slice(at, at + words.split(' ').length)
        .map(({ plain }) => plain)
        .join(' '),
  )
  const isNext = long !== undefined
  const width = long?.split(' ').length ?? 1
  const preposition = long ?? tokens[at]?.plain ?? ''
  const isFixed = noun.isKept && noun.fa !== 'همه'
  if (!(isNext || placing.test(preposition)) || !isHead(noun) || noun.label || noun.also || isFixed) return []
  const things = englishThingsAt(tokens, at + width).flatMap(({ thing, next }) => [
    { thing, next, more: 0 },
    // "links in e-mails from strangers"
    ...(isDeep
      ? []
      : placedAt(tokens, thing, next, true).map((one) => ({ thing: one.noun, next: one.next, more: 0.2 }))),
  ])
  return things.flatMap(({ thing, next, more: deeper }) => {
    // "water on the floor"
    const inside =
      thing.person === undefined
        ? ((thing.qualities.length === 0 && !isOneOf(noun, ['place', 'person']) && thing.en === 'floor'
            ? thingBeside(thing, 'en', [preposition])
            : undefined) ?? thingInSense(thing, 'en'))
        : thing
    if (!inside || inside.also) return []
    // "the man in the blue jacket": «مردی که … پوشیده است»
    if (preposition === 'in' && isOneOf(noun, ['person']) && isOneOf(inside, ['clothes'])) {
      const worn = persianThing({ ...inside, isCertain: false, isOne: false })
      const verb = /کلاه/.test(worn) ? 'دارد' : 'پوشیده است'
      return [{ noun: { ...noun, more: `که ${worn} ${verb}` }, next, cost: 0.1 }]
    }
    // "the girl with the red hair"
    if (preposition === 'with' && isOneOf(noun, ['person']) && /(hair|eyes?|beard|moustache|nose)$/.test(inside.en)) {
      const own = persianThing({ ...inside, isCertain: false, isOne: false })
      return [{ noun: { ...noun, more: `که ${own} دارد` }, next, cost: 0.1 }]
    }
    // "the driver from the furniture store"
    if (preposition === 'from' && isOneOf(noun, ['person']) && isOneOf(inside, ['business']) && !noun.owner)
      return [{ noun: { ...noun, owner: inside } as Noun, next, cost: 0.1 + deeper }]
    // "walk to the beach from the hotel"
    if (preposition === 'from' && isOneOf(noun, ['place']) && isOneOf(inside, ['place'])) return []
    // "The man at the bank" works there, or waits.
    if (
      preposition === 'at' &&
      isOneOf(noun, ['person']) &&
      !noun.isPlural &&
      /(^| )(bank|shop|station|airport|office|desk|reception|counter|supermarket|pharmacy|hotel)$/.test(inside.en)
    )
      return []
    // "the lady on the phone"
    if (preposition === 'on' && isOneOf(noun, ['person']) && /(^| )(tele)?phone$/.test(inside.en))
      return [{ noun: { ...noun, label: { en: '', fa: 'پشت تلفن' } } as Noun, next, cost: 0.1 }]
    // "She put the baby to bed"
    if (preposition === 'to' && !isClose(noun, preposition, inside)) return []
    // "She came to the clinic with chest pain"
    if (
      preposition === 'with' &&
      isOneOf(noun, ['place']) &&
      /(pain|ache|fever|cough|rash|flu|injury)$/.test(inside.en)
    )
      return []
    // "The children play in the park with their friends"
    if (preposition === 'with' && isOneOf(inside, ['person']) && isOneOf(noun, ['place', 'event', 'meal'])) return []
    // «چراغ آشپزخانه»
    const isPart = preposition === 'in' && noun.isCertain && !noun.owner && noun.en !== 'problem'
    // "the children in my class", "the photos on your website", "the café in the museum"
    const isGroup =
      // "the text on the label", "the numbers in the second table"
      (/^(in|on)$/.test(preposition) &&
        /^(number|figure|mistake|error|name|date|price|word|information|question|picture|photo|text|address)$/.test(
          noun.en,
        ) &&
        /(^| )(table|report|contract|letter|book|article|document|text|invoice|form|email|label|package|box)$/.test(
          inside.en,
        ) &&
        noun.isCertain &&
        !noun.owner) ||
      (/^(in|on|at)$/.test(preposition) &&
        noun.isCertain &&
        !noun.owner &&
        ((noun.isPlural &&
          isOneOf(noun, ['person']) &&
          /(^| )(class|team|school|village|town|family|office|building|company|group)$/.test(inside.en)) ||
          (!isOneOf(noun, ['person']) && /(^| )(website|site|page|menu|list|email)$/.test(inside.en)) ||
          (!isOneOf(noun, ['person']) &&
            /(^| )(hotel|airport|station|museum|hospital|school|restaurant|café|cafe|party|wedding|market|street|village|neighbourhood|motorway|square|balcony|terrace|garden|floor)$/.test(
              inside.en,
            ))))
    if (
      isGroup ||
      (isPart &&
        isOneOf(inside, ['place', 'device', 'vehicle']) &&
        (/^(lights?|floor|ceiling|wall|window|door)$/.test(noun.en) || !isOneOf(noun, ['place', 'person'])))
    )
      return [{ noun: { ...noun, owner: inside } as Noun, next, cost: (isFitted.test(noun.en) ? 0.15 : 0.5) + deeper }]
    // "the charger for my laptop": «شارژر لپ‌تاپم»
    const isOfIt = preposition === 'for' && noun.isCertain && !noun.owner && madeFor.test(noun.en)
    if (isOfIt && inside.person === undefined && !inside.isKept && !isOneOf(inside, ['person']))
      return [{ noun: { ...noun, owner: inside } as Noun, next, cost: 0.1 + deeper }]
    // "the lock on the bathroom door"
    const isFixed =
      preposition === 'on' && /^(lock|handle|button|lid|cover|label|light|zip)$/.test(noun.en) && noun.isCertain
    if (isFixed && !noun.owner && inside.person === undefined)
      return [{ noun: { ...noun, owner: inside } as Noun, next, cost: 0.1 + deeper }]
    // "the answer to this question": «جواب این سؤال»
    const isAnswer = preposition === 'to' && /^(answer|solution|key|entrance)$/.test(noun.en) && noun.isCertain
    if (isAnswer && !noun.owner && inside.person === undefined)
      return [{ noun: { ...noun, owner: inside } as Noun, next, cost: 0.1 + deeper }]
    // "pizza with mushrooms"
    const isDish = preposition === 'with' && isOneOf(noun, ['food']) && isOneOf(inside, ['food']) && !inside.isCertain
    const isHelp = noun.en === 'help' && preposition === 'with'
    const isInterest = noun.en === 'interest' && preposition === 'in'
    const isCorner = /^(on|at)$/.test(preposition) && inside.en === 'corner'
    const fa = isCorner
      ? 'سر نبش'
      : placeText(
          {
            kind: 'place',
            fa: '',
            en: '',
            preposition: isHelp ? 'in' : isInterest ? 'to' : preposition,
            // "a man with a red beard"
            thing: preposition === 'with' ? { ...inside, isOne: false, isPlural: inside.isPlural && !isDish } : inside,
          },
          // "with my father in his shop": not in my own.
          inside.owner?.person === 2 ? 1 : 2,
        )
    // "a taxi from the airport to the hotel"
    const more = preposition === 'from' && tokens[next]?.plain === 'to' ? placedAt(tokens, noun, next) : []
    return [
      ...more.map((one) => ({ ...one, noun: { ...one.noun, label: { en: '', fa: `${fa} ${one.noun.label!.fa}` } } })),
      {
        noun: { ...noun, label: { en: '', fa } } as Noun,
        next,
        cost:
          deeper +
          (isDish || isClose(noun, preposition, inside) ? 0.1 : preposition === 'with' && noun.isOne ? 0.45 : 0.7),
      },
    ]
  })
}

/** Whoever mends "the light in the hall" means that one. */
const isFitted =
  /^(light|lamp|floor|ceiling|wall|window|tap|sink|bulb|carpet|heating|radiator|lock|shelf|lift|elevator|roof)$/

const madeFor =
  /^(charger|key|battery|cable|remote control|lid|advertisement|ad|invoice|receipt|bill|price|password|manual|recipe|date|deadline|guarantee|warranty)$/

/** Of what these tell more where they stand behind it: "noise from the street", "interest in your company". */
const closeTo: Record<string, RegExp> = {
  to: /^(ticket|flight|train|bus|trip|road|way|access|damage|answer|key|invitation|solution|allergy|shuttle|transport|transfer|taxi)$/,
  from: /^(neighbor|neighbour|answer|reply|present|parcel|package|card|souvenir|noise|sound|smell|letter|message|email|call|photo|picture|gift|news|invitation|student|people|visitor)$/,
  in: /^(interest|change|increase|experience|job|course|degree|mistake|error|pain|people|restaurant|shop)$/,
  on: /^(photo|picture|information|text|sign|button|discount|article|name|stain|scratch|number|price|tax)$/,
  about: /^(question|book|film|movie|article|information|complaint|news|story|letter|email|message|dream)$/,
  with: /^(fight|argument|conversation|help|problem|trouble|appointment|meeting|interview|contract)$/,
}

/** "a room with a view", but "cut it with a knife" */
function isClose(noun: Noun, preposition: string, inside: Noun): boolean {
  if (closeTo[preposition]?.test(noun.en) || noun.fa === 'همه') return true
  if (/^(near|next to|at the end of|in front of|in the middle of)$/.test(preposition) && isOneOf(noun, ['place']))
    return true
  if (preposition === 'for') return isGoverned(noun.en, preposition)
  const isMeans = isOneOf(inside, ['person']) || isThingOfKind(inside.en, 'means')
  return (
    preposition === 'with' &&
    !isMeans &&
    // "He broke the neighbour's window with a ball"
    !noun.owner &&
    isOneOf(noun, ['place', 'device', 'clothes', 'furniture', 'container', 'vehicle'])
  )
}

const joints: Record<string, string> = { and: 'و', but: 'ولی', or: 'یا', ',': 'و' }

/** "ready", "very cold", "soft and warm", "big enough" */
export function qualitiesAt(tokens: readonly Token[], at: number): { quality: Quality[]; next: number }[] {
  const token = tokens[at]
  if (!token || isSign(token)) return []
  // "right in front of the house"
  if (
    token.plain === 'right' &&
    /^(in|next|behind|near|opposite|at|on|here|there|now)$/.test(tokens[at + 1]?.plain ?? '')
  )
    return []
  // "a little too small"
  const isLittle = token.plain === 'a' && tokens[at + 1]?.plain === 'little'
  // "much faster"
  const isMuch =
    /^(much|far)$/.test(token.plain) && /تر$/.test(englishAdjectiveOf(tokens[at + 1]?.plain ?? '')?.fa ?? '')
  // "I have never been so tired"
  const isSoFar = token.plain === 'so' && tokens.slice(0, at).some(({ plain }) => /^(never|not)$/.test(plain))
  const very = isLittle ? 'کمی' : isMuch ? 'خیلی' : isSoFar ? 'این‌قدر' : veryWords[token.plain]
  const start = isLittle ? at + (tokens[at + 2]?.plain === 'too' ? 3 : 2) : very ? at + 1 : at
  for (const count of [4, 3, 2, 1]) {
    const row = tokens.slice(start, start + count)
    const found = row.length === count ? englishAdjectiveOf(row.map(({ plain }) => plain).join(' ')) : undefined
    if (!found) continue
    const next = start + count
    // "a cold drink" is no cold.
    const one: Quality = { fa: found.fa, en: found.en, very }
    const joint = joints[tokens[next]?.plain ?? '']
    const rest = joint ? qualitiesAt(tokens, next + 1) : []
    const alone = { quality: [one], next }
    return [
      ...rest
        .filter((more) => !englishNounOf(tokens[more.next]?.plain ?? ''))
        .map((more) => ({ quality: [one, { ...more.quality[0]!, joint }, ...more.quality.slice(1)], next: more.next })),
      alone,
    ]
  }
  return []
}
