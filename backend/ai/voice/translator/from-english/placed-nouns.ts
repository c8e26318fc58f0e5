import { isGoverned, thingBeside, thingInSense } from '../grammar/company.ts'
import { englishThingsAt } from '../grammar/english-phrases.ts'
import { isThingOfKind } from '../grammar/kinds.ts'
import { persianThing } from '../grammar/persian-nouns.ts'
import { placeText } from '../grammar/persian-places.ts'
import type { Token } from '../grammar/tokens.ts'
import { isOneOf } from './frames.ts'
import type { Noun } from './parts.ts'

export interface FoundNoun {
  noun: Noun
  next: number
  cost: number
}

export const isHead = (noun: Noun) => noun.person === undefined && (!noun.isKept || /^(کسی|چیزی|همه|هر)/.test(noun.fa))

const placing = /^(facing|in|at|on|near|under|above|below|opposite|behind|with|without|for|from|to|about|between)$/

/** "the shop near our house", "a room with a balcony": costly where it may belong to the verb. */
export function placedAt(tokens: readonly Token[], noun: Noun, at: number, isDeep = false): FoundNoun[] {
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
            preposition: isHelp ? 'for' : isInterest ? 'to' : preposition,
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
  if (
    /^(near|next to|at the end of|in front of|in the middle of)$/.test(preposition) &&
    isOneOf(noun, ['place', 'furniture'])
  )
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
