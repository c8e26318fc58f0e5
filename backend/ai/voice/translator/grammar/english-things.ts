import { kinds } from '../words/company.ts'
import { massNouns, pluralOf } from './english-endings.ts'
import { jointOf } from './joined-nouns.ts'
import { kindOf, uncounted } from './kinds.ts'
import type { Thing } from './meaning.ts'

export const people =
  /^((mother|father|sister|brother)-in-law|stepmother|stepfather|grandchild|twins|relatives|principal|bride|groom|parents|mum|mom|granny|engineer|cook|member|partner|cousin|classmate|worker|Mom|Dad|Grandma|Grandpa|nephew|niece|customer|buyer|seller|doctor|manager|boss|friend|teacher|professor|student|colleague|employee|neighbou?r|guest|father|mother|brother|sister|son|daughter|boy|girl|child|baby|wife|husband|spouse|landlord|tenant|user|anyone|nobody|everyone|driver|patient|lawyer|nurse|grandfather|grandmother|uncle|aunt|person|man|woman|family|company|accountant|secretary|dentist)$/
const workers =
  /(er|or|ist|ian|eer|ee|student|accountant|patient|tenant|assistant|agent|chef|driver|volunteer|Mr\..*|Ms\..*|Dr\..*)$/
const things =
  /^(coffee|degree|number|order|offer|computer|printer|letter|paper|water|answer|color|flower|dinner|weather|error|door|floor|dealer's|Persian|Russian|fee|list|summer|winter|river|tree|soccer|factor|remainder|server|reminder|center|transfer|character|folder|silver|anger|butter|pepper|charger|processor|elevator|danger|corner|power|conditioner|radiator|heater|dishwasher|mirror|leather|fever|painkiller|semester|starter|burger|cucumber|stroller|knee|finger|cancer|tender|border|zipper|protector|browser|shower|ginger|plaster|liver|hammer|screwdriver|ladder|ruler|marker|poster|theater|newspaper|gender|behavior|bumper|tower|corridor|container|chapter|cover|monitor|sweater|freezer|counter|dryer|timer|sticker|trailer|motor|escalator|wrist|drawer|chandelier|eraser|wiper|lighter|diaper|slipper|maker|scanner|copier|meter|tractor|rubber|grater|powder|hanger|pacifier|fender|filter|boiler|razor|shaver|sharpener|fertilizer|cylinder|extinguisher|prayer|suhoor|puree|cooker|blender|juicer|grinder|thermometer|purifier|toaster|fryer|mixer|blister|get-together|copper|bee|spider|flavor|odor|sensor|router|opener|shaker|softener|moisturizer|calculator|wafer|wishlist|newsletter|guarantee|shoulder|layover|stopover|pullover|for|over|under|after|locker|colander|pitcher|spanner|cooler|wallpaper|coriander|favor|waist|detector|rosewater|killer|career|cauliflower|deer|free|three|disaster|feather|harbor|helicopter|honor|hunger|indicator|laughter|layer|murder|refrigerator|saucer|shelter|sunflower|supper|thunder|tiger|voucher)$/
/** People by what they do, too: "engineer", "tour guide". */
export const isSomebody = (en: string): boolean =>
  kindOf(en) !== undefined ? kindOf(en) === 'person' : !languages.test(en) && hasNameOfPerson(en)

const hasNameOfPerson = (en: string): boolean =>
  people.test(en) ||
  /(^| )(astronaut|goalkeeper|boyfriend|girlfriend|fireman|thief|cop|witch|wizard|knight|king|queen|prince|princess|nun|monk|pope|clown|victim|criminal|inmate|sheriff|colonel|fiancé|fiancée|fiance|fiancee|intern|roommate|flatmate|housemate|teammate|hero|orphan|twin|athlete|parent|(?:police|sports|fire|business|work|fisher)(?:man|woman)|adult|pilot|chef|soldier|president|candidate|enemy|celebrity|newborn|vet|dealer|courier|guard|coach|clerk|technician|mechanic|judge|host|staff|surgeon|midwife|locksmith|resident|recipient|pilgrim|tutor|widow|apprentice|principal)$|(?<!size |installation |travel |user )guide$|(repair|post|fire|gas |delivery |electricity )man$/.test(
    en,
  ) ||
  (workers.test(en) && !things.test(en.split(' ').at(-1)!) && !/^(vacuum|dry|card|steam) /.test(en))

export const streets =
  /^(street|square|alley|hotel|restaurant|cafe|university|bank|hospital|station|boulevard|clinic|airport|market|park|mosque|museum|bridge)$/

/** Persian doesn't say whether somebody is a man or a woman. */
const subjects = ['I', 'you', 'they', 'we', 'you', 'they']
const objects = ['me', 'you', 'them', 'us', 'you', 'them']
const owners = ['my', 'your', 'their', 'our', 'your', 'their']

export const articleFor = (en: string) =>
  /^(?!one|eu)([aeio]|un(?!i)|u(?!ni|s)|hour|MRI|X-ray|SMS|8|11\b|18\b)/i.test(en) ? 'an' : 'a'

export const languages =
  /^(English|Persian|German|French|Turkish|Arabic|Russian|Spanish|Chinese|Italian|Japanese|Korean|Kurdish)$/

/** "free shipping" is counted no more than "shipping". */
export const isMass = (en: string) =>
  /(^| )(coffee|fruit|fish|pizza|kebab|paint|Wi-Fi|music|sauce)$/.test(en) ||
  uncounted.has(en) ||
  massNouns.test(en.split(' ').at(-1)!)

/** Persian names only their kind: who buys «سیب» buys apples. */
export const usuallySeveral =
  /\b(apple|orange|banana|grape|cherry|strawberry|tomato|potato|onion|cucumber|carrot|mushroom|lemon|peach|pear|egg|vegetable|herb|bean|nut|pistachio|almond|walnut|flower|shoe|boot|slipper|sandal|sock|glove|earring|toy|candle|balloon|cookie|sleeve|pastry|tissue|diaper|peanut|hazelnut|cashew|raisin|olive|fig|plum|apricot|tangerine|cigarette|curtain)$/

/** They have no singular. */
const always =
  /(clothes|trousers|pants|jeans|glasses|headphones|earphones|scissors|documents|parents|people|police|sneakers|funds|results|conditions|details|features|specifications|hours|cities|services|ingredients|effects|symptoms|drops|rights|shares|beans|lentils|chickpeas|nuts|settings|handicrafts|preservatives|pajamas|eggs|fries|dates|chips|twins|stairs|belongings|relatives|appliances|parts|noodles|pickles|herbs|subtitles|peas|seeds|puffs|wings|meatballs|cubes|pastries|biscuits|heels|tights|overalls|underpants|fines|wages|stitches|gums|dentures|braces|chores|items|dishes|condolences|congratulations|prices|holidays|vegetables)$/

/** Nobody wears but one. */
const pairs = /(^| )(shoe|boot|slipper|sandal|sock|glove)$/

const isMany = ({ en, count, before, isPlural, isKind }: Thing) =>
  always.test(en) ||
  (pairs.test(en) && !count) ||
  (kindOf(en) !== undefined && /[^sui]s$/.test(en) && !uncounted.has(en)) ||
  // "این داروها"
  (isPlural === true && before !== undefined && en === 'medicine') ||
  (!massNouns.test(en.split(' ').at(-1)!) &&
    !uncounted.has(en) &&
    en !== 'hair color' &&
    (isPlural ||
      isKind ||
      (count !== undefined && !/^(more than |less than |about )?(1|one)$/.test(count.en)) ||
      /^(several|some|all|many of|none of|both)$/.test(before?.en ?? '')))

export const isSeveral = (thing: Thing): boolean => Boolean(thing.also) || (isMany(thing) && !thing.isKept)

const calledSo: Record<string, string> = { grandmother: 'Grandma', grandfather: 'Grandpa' }

type Role = 'subject' | 'object' | 'said'

/** A thing with its "the" or "a". Whom a sentence is about are known; what is said of them is new. */
export function englishThing(thing: Thing, role: Role = 'object', isKnown = role === 'subject'): string {
  const { person, en, before, count, qualities, label, owner, also, isKept, isOne, isCertain } = thing
  if (thing.place) return `${englishThing({ ...thing, place: undefined }, role, isKnown)} ${thing.place}`
  if (person !== undefined && !(isKept && en)) return (role === 'object' ? objects : subjects)[person]!
  // Whom one calls so is one's own.
  if (isAlone(thing) && calledSo[en]) return calledSo[en]
  // "حقوق این ماهم" is this month's.
  if (owner?.before && owner.owner?.person !== undefined && /^(day|week|month|year)$/.test(owner.en))
    return englishThing({ ...thing, owner: { ...owner, owner: undefined } }, role, isKnown)
  // "کلاس زبان من" is my language class, and no class of my language.
  if (
    owner?.owner &&
    isAlone({ ...owner, owner: undefined }) &&
    !ofOthers.test(en) &&
    !jointOf(en, owner.en) &&
    !people.test(owner.en) &&
    (!places.has(owner.en) || en === 'friend')
  ) {
    const isWhose = owner.owner.person !== undefined || people.test(owner.owner.en)
    if (isWhose) return englishThing({ ...thing, en: `${owner.en} ${en}`, owner: owner.owner }, role, isKnown)
  }
  // "نام و شمارهٔ شما": both are yours.
  const shared = also?.thing.owner
  if (also && !owner && shared?.person !== undefined) {
    const other = { ...also.thing, owner: undefined, isCertain: false, isKept: true }
    return `${englishThing({ ...thing, also: undefined, owner: shared }, role)} ${also.joint.en} ${englishThing(other)}`
  }
  if (also)
    return `${englishThing({ ...thing, also: undefined }, role, isKnown)} ${also.joint.en} ${englishThing(also.thing, role, isKnown || (isCertain && !owner))}`
  const joint =
    owner && !label && owner.person === undefined && !owner.isKept && !people.test(owner.en)
      ? jointOf(en, owner.en)
      : undefined
  if (joint) {
    const [preposition, the] = joint.split(' ')
    const what = englishThing(the ? owner! : { ...owner!, isPlural: !isMass(owner!.en) }, 'object', the !== undefined)
    const joined = { fa: '', en: `${preposition} ${what}` }
    return englishThing(
      { ...thing, owner: undefined, label: joined, isCertain: isCertain || the !== undefined },
      role,
      isKnown,
    )
  }
  const isPlural = isMany(thing) && !isKept
  const isVoice = en === 'sound' && (owner?.person !== undefined || people.test(owner?.en ?? ''))
  const single = owner ? (kin[en] ?? (isVoice ? 'voice' : en)) : en
  const noun = isPlural ? pluralOf(single) : single
  const words = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(' ')
  const named = owner?.isKept && streets.test(en)
  if (named)
    return words(
      owner.en,
      en.replace(/^./, (letter) => letter.toUpperCase()),
      label?.en,
    )
  // "قاب گوشی مشکی" is a black phone case, whichever of them is black.
  const isDescribed = owner && owner.qualities.length > 0 && !ofOthers.test(en) && isBare({ ...owner, qualities: [] })
  const isMaterial = owner && materials.test(owner.en) && owner.person === undefined && !owner.owner
  const isAdjunct = owner && !isSomebody(owner.en) && (isBare(owner) || isDescribed || isMaterial)
  const core = words(
    count?.en,
    ...inOrder(qualities).map((quality) => ofPerson(quality.en, en, owner !== undefined)),
    ...(isAdjunct ? [...owner.qualities.map(({ en }) => en), owner.en] : []),
    noun,
    label?.en,
  )
  const all = owner && before ? `${{ 'the whole': 'all', most: 'most of' }[before.en] ?? before.en} ` : ''
  if (owner?.person !== undefined)
    return `${all}${owner.en === 'own' ? 'your' : owner.person === 2 ? owner.en || 'its' : owners[owner.person]} ${core}`
  // "پرواز مشهد"
  if (
    owner?.isKept &&
    /^(flight|train|bus|ticket|road)$/.test(en) &&
    !/^(Mr|Ms|Dr|Prof|last |this |next |tomorrow|today|tonight|yesterday)/.test(owner.en)
  )
    return `${all}the ${core} to ${owner.en}`
  if (owner && !isAdjunct) {
    const isOwner = isSomebody(owner.en) || owner.isKept || /^(day|week|month|year)$/.test(owner.en)
    if (isOwner) {
      const who = englishThing(owner, 'subject')
      return `${all}${who}${who.endsWith('s') ? '’' : '’s'} ${core}`
    }
    return `${all}the ${core} ${/^(quote|invoice|ticket|receipt|reservation)$/.test(en) ? 'for' : 'of'} ${englishThing(owner, 'object', true)}`
  }
  if (isAlone(thing) && fieldNames.test(en)) return core
  // "کالای اشتباه": there is but one.
  if (owner?.en === 'wrong') return `the ${core}`
  if (before) return `${isPlural ? (severalOf[before.en] ?? before.en) : before.en} ${core}`
  if (isOne && (massNouns.test(en) || /(water|milk)$/.test(en) || uncounted.has(en) || en === 'weather')) return core
  if (isOne && !isPlural) return `${/^(first|last|next|only) /.test(core) ? 'the' : articleFor(core)} ${core}`
  if (
    isKept ||
    (label && !/^(of|for|to|in|from) /.test(label.en)) ||
    languages.test(en) ||
    /^((free )?shipping$|breakfast$|lunch$|dinner$|more |enough |small change$|Ramadan|life$|house prices$|Quran|childhood$|Nowruz|military service$|(online )?(cycl|swimm|driv|cook|hik|walk|shopp)ing$)/.test(
      core,
    )
  )
    return core
  if (isKnown || isCertain)
    return /^(the|all|both) /.test(core) || (isPlural && !isCertain && !count)
      ? isKnown && isPlural
        ? `the ${core}`
        : core
      : count && !isCertain
        ? core
        : `the ${core}`
  if (isPlural || count || isMass(en)) return core
  return `${articleFor(core)} ${core}`
}

/** "I like math" */
const fieldNames =
  /^(math|physics|chemistry|biology|history|geography|psychology|soccer|football|volleyball|basketball|tennis|chess|yoga|swimming|cooking|painting|photography|programming|accounting)$/

/** "برادر کوچکم" is one's younger brother, "دختر پنج‌ساله" a five-year-old girl. */
function ofPerson(quality: string, noun: string, isOwned: boolean): string {
  if (quality === 'fresh') return fresh.test(noun) ? quality : 'new'
  if (!people.test(noun)) return quality
  if (/-(year|month|day)$/.test(quality) && !/^(first|second|third|fourth|final)/.test(quality)) return `${quality}-old`
  return (isOwned && /^(brother|sister|boy|girl|son|daughter|child|uncle)$/.test(noun) && ages[quality]) || quality
}

const fresh =
  /(bread|apple|orange|fruit|vegetable|fish|meat|milk|egg|juice|chicken|flower|cheese|butter|cream|herb|air|food|pastry|cake|tomato|mint|bouquet|nuts)s?$/

const ages: Record<string, string> = { small: 'younger', big: 'older' }

/** "a second-year medical student" */
const inOrder = (qualities: Thing['qualities']) =>
  qualities.toSorted((one, other) => Number(classing.test(one.en)) - Number(classing.test(other.en)))

const classing = /^(medical|electrical|mechanical|electric|leather|wooden|silk|cotton|plastic)$/

const materials = /^(leather|cotton|silk|wool|wood|gold|silver|steel|stainless steel|plastic|glass|metal|stone)$/

/** Of one's own a boy is a son. */
const kin: Record<string, string> = { boy: 'son', girl: 'daughter', woman: 'wife' }

const places = new Set(kinds.place!.split(' '))

/** "the end of my street", "the color of my car" */
const ofOthers =
  /^(end|beginning|start|middle|rest|side|back|front|top|bottom|part|color|price|cost|quality|taste|smell|size|weight|name|owner|picture|sound|condition|reason|result)$/

const severalOf: Record<string, string> = {
  'none of': 'none of the',
  this: 'these',
  that: 'those',
  a: 'some',
  no: 'no',
}

/** Nothing belongs to it. */
export const isAlone = (thing: Thing) =>
  thing.person === undefined &&
  !thing.isKept &&
  !thing.before &&
  !thing.owner &&
  !thing.isPlural &&
  !thing.count &&
  !thing.label &&
  !thing.also &&
  thing.qualities.length === 0

/** "order number", "language class": a noun alone goes before the other. */
export const isBare = (owner: Thing) => isAlone(owner) && !people.test(owner.en)
