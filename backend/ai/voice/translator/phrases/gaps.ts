import { amountAt } from '../grammar/amounts.ts'
import { isOfKind, thingInSense } from '../grammar/company.ts'
import { englishThingsAt } from '../grammar/english-phrases.ts'
import { englishThing, isAlone, isBare, isMass, isSeveral, isSomebody, people } from '../grammar/english-things.ts'
import { englishAdjectiveOf, englishNameOf } from '../grammar/english-words.ts'
import type { Thing } from '../grammar/meaning.ts'
import { persianThing } from '../grammar/persian-nouns.ts'
import { isFree } from '../grammar/persian-owners.ts'
import { persianThingsAt } from '../grammar/persian-things.ts'
import { adjectiveOf, nameOf } from '../grammar/persian-words.ts'
import { isMark, isNumber, type Token, toPersianSigns } from '../grammar/tokens.ts'
import type { Person } from '../grammar/verb-form.ts'
import type { Language } from '../words/read-words.ts'
import { type Gap, several } from './phrase-book.ts'
import { clockOf, countOf, dateOf, dayIn, momentOf, monthIn, whenOf } from './when.ts'

const spans = /^(minute|hour|day|night|morning|evening|week|weekend|month|year)$/

const titles = /^(آقای|خانم|دکتر|مهندس|استاد|mr|mrs|ms|dr|professor)$/
const colors = /^(white|black|red|blue|green|yellow|orange|pink|gray|grey|brown|purple|navy blue|gold|silver|cream)$/
const family =
  /^(father|mother|brother|sister|son|daughter|boy|girl|wife|husband|spouse|grandfather|grandmother|uncle|aunt|child|friend)$/
const pains = /^(fever|cold|headache|toothache|stomach ache|sore throat|cough|back pain)$/
const limbs =
  /^(hand|foot|head|eye|ear|tooth|throat|neck|knee|stomach|finger|nose|lower back|wrist|ankle|shoulder|elbow|heel|toe|arm|leg|back|chest|face|lip|skin|wisdom tooth)$/
const animals = /^(cat|dog|bird|rabbit|hamster|parrot|puppy|kitten|turtle|horse)$/
const whereabouts = ['place', 'vehicle', 'web', 'event', 'container', 'surface', 'device', 'furniture']
const nobody = /^(anyone|nobody|everyone|company|family|people)$/
const deletable =
  /(file|photo|picture|message|app|account|number|email|video|text|comment|history|code|story|post|contact|data|page|folder|link|line|word|it|this|that)$/
const unpriced = /(hours|time|number|grade|temperature|code|size|date|floor|age|score|weight)$/
const thanked =
  /^(help|cooperation|patience|reply|answer|email|message|letter|call|purchase|order|support|attention|time|visit|payment|invitation|gift|work|tracking|trust|feedback|kindness|guidance|service|services|flower|food|dinner|photo|advice|effort|response|information|interest|understanding|hospitality|follow-up)$/

const personal = /(bag|book|notebook|job|work|phone|homework|film|song|medicine|room|house|car|grade|email|message)$/

/** "کیف مدرسه‌اش" is somebody's; of what else belongs to nobody named it isn't sure whose it is. */
function somebodys(thing: Thing): Thing | undefined {
  const { owner, en } = thing
  if (!owner || !isFree(thing)) return thing
  if (owner.person === undefined) {
    const known = somebodys(owner)
    return known && { ...thing, owner: known }
  }
  const isPersonal = personal.test(en) || ['person', 'clothes', 'body', 'medicine'].some((kind) => isOfKind(en, kind))
  return isPersonal ? { ...thing, owner: { ...owner, en: 'their' } } : undefined
}

/** What may stand in the gaps of known sentences; whatever doesn't surely fit is none of them. */
export function gapsFrom(from: Language): Record<string, Gap> {
  const things = from === 'fa' ? persianThingsAt : englishThingsAt
  const whole = (tokens: readonly Token[]): Thing | undefined => {
    // "از دست بچه‌ها" has no hand in it.
    if (tokens.length > 1 && tokens[0]!.plain === 'دست') return undefined
    const found = things(tokens, 0).find(({ next }) => next === tokens.length)?.thing
    // "بستنی دوست دارید؟" is no friend's.
    const thing = found && found.owner?.en !== 'friend' ? thingInSense(found, from) : undefined
    return thing && from === 'fa' ? somebodys(thing) : thing
  }
  const written = (thing: Thing | undefined) =>
    thing && (from === 'fa' ? englishThing(thing, 'object', true) : persianThing(thing, { isShort: true }))
  const named = (thing: Thing) => `${written(thing)}${from === 'fa' && isSeveral(thing) ? several : ''}`
  const anything = (thing: Thing | undefined) => {
    const isSure =
      thing &&
      thing.person === undefined &&
      !/^\d/.test(thing.en) &&
      thing.before?.en !== 'no' &&
      !/^(any|every|some)/.test(thing.en) &&
      !/^هیچ/.test(thing.fa)
    return isSure ? named(thing) : undefined
  }
  /** One of the family, or an illness, and whose it may be. */
  const only =
    (fits: RegExp, owners: readonly (Person | undefined)[] = [undefined], owner?: Person): Gap =>
    (tokens) => {
      const thing = whole(tokens)
      if (!thing || !fits.test(thing.en) || !isAlone({ ...thing, owner: undefined })) return undefined
      if (!owners.includes(thing.owner?.person) || (thing.owner && thing.owner.person === undefined)) return undefined
      const person = owner ?? 0
      const said = written({ ...thing, owner: { fa: '', en: '', person, qualities: [] }, isCertain: true })
      return owner === undefined ? (from === 'fa' ? said?.slice(3) : thing.fa) : said
    }
  const bare: Gap = (tokens) => {
    const thing = whole(tokens)
    if (!thing || !isBare(thing) || thing.isOne || thing.isCertain) return undefined
    return from === 'fa' ? englishThing({ ...thing, isKept: !thing.isKind }) : thing.fa
  }
  const ofWords =
    (fits: RegExp): Gap =>
    (tokens) => {
      const thing = whole(tokens)
      return thing && fits.test(thing.en) ? named(thing) : undefined
    }
  return {
    n: countOf(from),
    // "تا جمعه" is by Friday here and until then there.
    when: (tokens) => {
      const text = whenOf(tokens, from)
      return text?.startsWith('by ') ? undefined : text
    },
    while: (tokens) => whenOf(tokens, from)?.replace(/^by /, 'until '),
    moment: (tokens) => momentOf(tokens, from),
    clock: clockOf(from),
    money: (tokens) => {
      const thing = amountAt(tokens, 0, from)?.isMoney ? whole(tokens) : undefined
      return thing?.isKept ? written(thing) : undefined
    },
    percent: (tokens) => {
      const amount = amountAt(tokens, 0, from)
      return amount && !amount.isMoney && amount.next === tokens.length
        ? amount.pair[from === 'fa' ? 'en' : 'fa']
        : undefined
    },
    code: ([token, ...more]) => {
      if (!token || more.length > 0 || !(isMark(token) || isNumber(token))) return undefined
      return from === 'fa' ? token.plain : toPersianSigns(token.plain)
    },
    name: (tokens) => {
      if (tokens.length > 3) return undefined
      if (tokens.length > 1 && titles.test(tokens[0]!.plain)) return written(whole(tokens))
      const names = tokens.map((token) =>
        isMark(token) ? token.plain : from === 'fa' ? nameOf(token.plain)?.en : englishNameOf(token.plain)?.fa,
      )
      return names.every(Boolean) ? names.join(' ') : undefined
    },
    titled: (tokens) =>
      tokens.length > 1 && titles.test(tokens[0]!.plain) && whole(tokens)?.isKept ? written(whole(tokens)) : undefined,
    town: ([token, ...more]) => {
      const name =
        token && more.length === 0
          ? from === 'fa'
            ? nameOf(token.plain)?.en
            : englishNameOf(token.plain)?.fa
          : undefined
      return name
    },
    person: (tokens) => {
      // Persian doesn't tell a woman from a man.
      if (from === 'en' && tokens.length === 1 && /^(he|she|him|her)$/.test(tokens[0]!.plain)) return 'او'
      const thing = whole(tokens)
      // "The guests liked it": its Persian verb is that of one.
      if (from === 'en' && thing?.isPlural) return undefined
      return thing && thing.person === undefined && isOfKind(thing.en, 'person') && !nobody.test(thing.en)
        ? named(thing)
        : undefined
    },
    date: (tokens) => dateOf(tokens, from),
    day: dayIn(from),
    month: monthIn(from),
    place: (tokens) => {
      const thing = whole(tokens)
      if (thing?.person !== undefined || people.test(thing?.en ?? '') || spans.test(thing?.en ?? '')) return undefined
      const isPlace =
        thing?.isKept || (thing && !isMass(thing.en) && whereabouts.some((kind) => isOfKind(thing.en, kind)))
      return from === 'en' || isPlace ? written(thing) : undefined
    },
    thing: (tokens) => anything(whole(tokens)),
    deletable: (tokens) => {
      const thing = whole(tokens)
      return thing && deletable.test(thing.en) ? anything(thing) : undefined
    },
    form: (tokens) => {
      const thing = whole(tokens)
      return thing && /(form|questionnaire|application|table|sheet)$/.test(thing.en) ? anything(thing) : undefined
    },
    priced: (tokens) => {
      const thing = whole(tokens)
      return thing && !unpriced.test(thing.en) ? anything(thing) : undefined
    },
    known: (tokens) => {
      const thing = whole(tokens)
      return from === 'fa' || thing?.isCertain || thing?.isKept ? anything(thing) : undefined
    },
    noun: bare,
    quality: ([token, ...more]) => {
      if (!token || more.length > 0) return undefined
      if (from === 'en') return englishAdjectiveOf(token.plain)?.fa
      const quality = adjectiveOf(token.plain)
      return quality && !quality.isMost ? quality.en : undefined
    },
    color: ([token, ...more]) => {
      const color =
        token && more.length === 0
          ? from === 'fa'
            ? adjectiveOf(token.plain)
            : englishAdjectiveOf(token.plain)
          : undefined
      return color && colors.test(color.en) ? color[from === 'fa' ? 'en' : 'fa'] : undefined
    },
    limb: (tokens) => {
      const thing = whole(tokens)
      return thing && limbs.test(thing.en) && thing.owner?.person === 0 ? named(thing) : undefined
    },
    animal: (tokens) => {
      const thing = whole(tokens)
      const isOne = thing && animals.test(thing.en) && (from === 'fa' || thing.isCertain || thing.owner)
      return isOne ? named(thing) : undefined
    },
    food: (tokens) => {
      const thing = whole(tokens)
      const isFood = thing && (isOfKind(thing.en, 'food') || isOfKind(thing.en, 'drink'))
      return isFood ? bare(tokens) : undefined
    },
    kin: only(family),
    mine: only(family, [undefined, 0], 0),
    yours: only(family, [1, 4], 4),
    pain: only(pains),
    what: (tokens) => {
      const thing = whole(tokens)
      if (!thing || thing.person !== undefined || (from === 'en' && thing.owner?.person !== undefined)) return undefined
      // "داروی سرفهٔ بچه دارید؟" is for no child in particular.
      if (from === 'fa' && thing.owner && !thing.owner.owner && isSomebody(thing.owner.en)) return undefined
      return from === 'fa' ? englishThing(thing) : persianThing(thing, { isGeneral: !thing.isCertain })
    },
    // A class that is over isn't sold out.
    goods: (tokens) => {
      const thing = whole(tokens)
      // "برنج تمام شده" is mostly said at home.
      const isEaten = from === 'fa' && thing && ['food', 'drink'].some((kind) => isOfKind(thing.en, kind))
      const isSold = thing && !isEaten && !thing.owner && !isOfKind(thing.en, 'event') && !isOfKind(thing.en, 'person')
      return isSold ? anything(thing) : undefined
    },
    task: ofWords(/(homework|assignment|report|project|essay|paper|thesis|proposal|exercise)$/),
    // "I have two tickets" is about nobody's.
    lost: (tokens) =>
      from === 'fa' || whole(tokens)?.isCertain
        ? ofWords(
            /(key|keys|phone|wallet|purse|bag|card|passport|ticket|ring|glasses|umbrella|book|notebook|document|documents|receipt|address|number|password|luggage|suitcase|charger|headphones|glove|hat|scarf|watch|pen|license|licence|certificate|letter|file|earring|necklace|bracelet|code)$/,
          )(tokens)
        : undefined,

    debt: ofWords(/(rent|bill|payment|invoice|installment|loan|tax|fee|tuition)$/),
    device: (tokens) => {
      const thing = whole(tokens)
      // A tap is closed rather than switched off.
      const isSwitched =
        thing &&
        isOfKind(thing.en, 'device') &&
        !/(tap|faucet|sink|drain|pipe|toilet|door|lock|bike|bicycle)$/.test(thing.en)
      return isSwitched ? named(thing) : undefined
    },
    plural: (tokens) => {
      const thing = whole(tokens)
      if (!thing || !isBare({ ...thing, isPlural: false, qualities: [] })) return undefined
      if (from === 'fa') return englishThing({ ...thing, isPlural: !isMass(thing.en) })
      return thing.isPlural || isMass(thing.en) ? persianThing({ ...thing, isPlural: false }) : undefined
    },
    thanks: (tokens) => {
      const thing = whole(tokens)
      const last = thing?.also?.thing ?? thing
      // "صبر و شکیبایی"
      if (last !== thing && last?.en === thing?.en)
        return written({ ...thing!, owner: last?.owner, also: undefined, isCertain: true })
      // Whatever one is thanked for in English, «از» and «بابت» go with it.
      const isThanked = thing && thanked.test(thing.en) && thanked.test(last!.en)
      return isThanked || (from === 'en' && thing?.person === undefined && thing?.owner)
        ? written({ ...thing, isCertain: true })
        : undefined
    },
  }
}
