import { englishThing, isBare, isMass, isSomebody, languages } from './english-things.ts'
import { isThingOfKind } from './kinds.ts'
import type { Extra, Thing } from './meaning.ts'

/** "at home", "in Tehran", "on the second floor" */
const places: [RegExp, string][] = [
  [
    /^(home|work|school|university|bank|airport|hotel|station|door|reception|office|company|doctor's office|party|event|meeting|conference|wedding|price)$/,
    'at',
  ],
  [
    /^(floor|website|site|page|table|wall|list|phone|internet|platform|street corner|menu|beach|form|Instagram|Telegram|WhatsApp|way|app|balcony|trip|date)$/,
    'on',
  ],
]
const withoutArticle = /^(home|work|school|bed|class|advance|cash|stock|person|law|abroad)$/

/** "راضی از" is satisfied with, "ارزان‌تر از" cheaper than. */
const fromQualities: [RegExp, string][] = [
  [/satisfied$|pleased$/, 'with'],
  [/grateful$/, 'to'],
  [/tired$|full$|proud$/, 'of'],
  [/happy$|glad$|upset$/, 'about'],
  [/er$|^more |^less /, 'than'],
]

export const means =
  /^(post|mail|card|credit card|bank card|email|phone|bus|train|plane|taxi|courier|car|metro|hand|bicycle|bike|motorcycle|ship|boat|ambulance|truck|van|minibus|text message)$/

export function placeText({ preposition: usual = '', thing }: Extra, verb: string, quality = ''): string {
  // "به خانه نزدیک است"
  if (usual === 'to' && quality === 'near' && thing)
    return thing.en === 'house' && isBare(thing) ? 'home' : englishThing(thing, 'object', isKnownPlace(thing, usual))
  if (thing?.en === 'house' && isBare(thing) && !thing.isOne && /^(in|at|to|from|inside)$/.test(usual)) {
    if (/^(come|go|arrive|return|come back|take|bring|walk|run)$/.test(verb) && usual === 'to') return 'home'
    return usual === 'from' ? 'from home' : 'at home'
  }
  if (usual === 'with' && thing?.en === 'phone' && isBare(thing) && /^(talk|speak)$/.test(verb)) return 'on the phone'
  if (usual === 'with' && verb !== 'differ' && thing && isBare(thing) && means.test(thing.en)) return `by ${thing.en}`
  if (usual === 'with' && thing && /^(car|taxi)$/.test(thing.en)) return `in ${englishThing(thing, 'object', true)}`
  if (usual === 'from' && thing && / an appointment$/.test(verb)) return `with ${englishThing(thing, 'object', true)}`
  if (usual === 'to' && /trip$/.test(thing?.en ?? '') && isBare(thing!)) return `on a ${thing!.en}`
  if (usual === 'in' && thing?.en === 'color' && thing.qualities.length > 0 && !thing.isPlural)
    return `in ${thing.qualities[0]!.en}`
  if (usual === 'without' && thing && isBare(thing))
    return `without ${englishThing({ ...thing, isOne: !thing.isKind && !isMass(thing.en) })}`
  // "با خودکار آبی", "با لیمو": any will do.
  const isTool =
    thing &&
    !isSomebody(thing.en) &&
    (isThingOfKind(thing.en, 'means') ||
      /^(yard|garden|balcony|pool|kitchen|elevator|view)$/.test(thing.en) ||
      !['place', 'business', 'vehicle', 'event', 'animal'].some((kind) => isThingOfKind(thing.en, kind)))
  if (
    usual === 'with' &&
    !/^(differ|exchange|agree|disagree)$/.test(verb) &&
    isTool &&
    isBare({ ...thing, qualities: [] }) &&
    !thing.isCertain
  )
    return `with ${englishThing({ ...thing, isOne: thing.isOne || (!thing.isKind && !isMass(thing.en)) }, 'object', false)}`
  if (usual === 'behind' && thing?.en === 'door') return 'at the door'
  // "به یکی دیگر دادند"
  if (thing?.en === 'another one' && /^(to|for|from|with)$/.test(usual)) return `${usual} someone else`
  if (verb === 'exchange' && usual === 'with' && thing!.person === undefined && !isSomebody(thing!.en))
    return `for ${englishThing({ ...thing!, isCertain: thing!.isCertain && thing!.qualities.length === 0 })}`
  const preposition =
    (usual === 'for' &&
    /^(send|read|write)$/.test(verb) &&
    (thing!.person !== undefined ||
      thing!.isKept ||
      isSomebody(thing!.en) ||
      thing!.en === 'magazine' ||
      isThingOfKind(thing!.en, 'business'))
      ? 'to'
      : undefined) ??
    ((usual === 'from' && fromQualities.find(([qualities]) => qualities.test(quality))?.[1]) || usual)
  const said = thing!
  const isPlain =
    withoutArticle.test(said.en) &&
    !/^(on|off|under|next to|near|behind|over|between)$/.test(usual) &&
    !said.owner &&
    !said.before &&
    !said.count &&
    !said.isPlural &&
    !said.qualities.length
  // "پر از درخت"
  if (quality === 'full' && !said.isCertain) return `of ${englishThing({ ...said, isPlural: true })}`
  const what = isPlain ? said.en : englishThing(said, 'object', isKnownPlace(said, usual) || /satisfied$/.test(quality))
  // "۱۷ از ۲۰"
  if (usual === 'from' && said.isKept && /^\d+$/.test(said.en)) return `out of ${what}`
  if (said.en === 'abroad') return what
  if (verb === 'arrive' && usual === 'to') return `${said.isKept ? 'in' : 'at'} ${what}`
  if (/^(fear|get off|cross)$/.test(verb) && usual === 'from') return what
  if (verb === 'get out' && usual === 'from') return `of ${what}`
  if (verb === 'know' && usual === 'from') return `about ${what}`
  if (verb === 'complain' && usual === 'from') return `about ${what}`
  if (verb === 'differ') return `from ${what}`
  if (usual === 'to' && quality === 'need') return `for ${what}`
  if (usual === 'to' && verb === 'be proud') return `of ${what}`
  // "گزارش را به انگلیسی می‌خواهم"
  if (usual === 'to' && languages.test(said.en) && !/^(translate|convert)$/.test(verb)) return `in ${said.en}`
  if (verb === 'agree' && usual === 'with' && !isSomebody(said.en) && !said.isKept && said.person === undefined)
    return `to ${what}`
  if (verb === 'be interested' || (usual === 'to' && quality.endsWith('interested'))) return `in ${what}`
  if (preposition === 'to' && isPlain && said.en === 'home') return 'home'
  if (usual === 'at' && isPlain && said.en === 'class') return 'in class'
  if (usual === 'at' && /^(come|go|arrive|walk|drive)$/.test(verb)) return `to ${what}`
  if (preposition === 'in') {
    // "My phone fell into the water"
    if (verb === 'fall' && /^(water|pool|toilet|sink|sea|river|well|pot)$/.test(said.en)) return `into the ${said.en}`
    if (verb === 'attend') return what
    if (what.startsWith('No. ')) return `at ${what}`
    if (said.en === 'holidays') return `during ${what}`
    const place = said.isKept ? undefined : places.find(([nouns]) => nouns.test(said.en))
    return `${(verb === 'put' && place?.[1] === 'at' ? 'in' : place?.[1]) ?? 'in'} ${what}`
  }
  return `${preposition} ${what}`
}

/** "in the garden", but "in cold water" and "for students" */
const isKnownPlace = ({ en, isOne, count, isPlural }: Thing, preposition: string) =>
  !isOne &&
  !count &&
  (/^(internet|stairs|leave|suburbs)$/.test(en) || !isMass(en)) &&
  !(isPlural && preposition === 'for' && en !== 'holidays') &&
  !/^(appointment|reservation|booking|cold)$/.test(en)
