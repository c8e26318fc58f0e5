import { plainText } from '#backend/core/plain-text.ts'
import * as who from './people-words.ts'
import * as scene from './scene-words.ts'
import * as what from './thing-words.ts'
import { formsOf } from './verb-forms.ts'

type Key<Words> = keyof Words & string
type PlaceName = scene.PlaceName

/** What a word, or several together, ask for. */
export type Meaning = Named & {
  /** It is wanted in this one. */
  color?: string | undefined
  /** So many of it; 1 for who belongs to a couple or family, which can't be counted. */
  count?: number | undefined
  /** Nobody said how many. */
  isSeveral?: boolean
  /** Where others are: in or on it, or under it. */
  holdsOthers?: 'on' | 'under'
  /** Whoever is named before does it: «دختر عکاس» is a girl. */
  isRole?: boolean
  /** «ماهیگیری می‌کنن»: all of them do; «می‌کنه»: one does. */
  isShared?: boolean
  /** «مادرش»: of an animal it is one too. */
  isRelative?: boolean
  /** «با موتور می‌رود» */
  isWith?: boolean
  /** «کنار آتش چای می‌نوشد»: what is named next is only where it is. */
  isNear?: boolean
  /** Gives way to whatever is named in its place. */
  isLaidOut?: boolean
  /** «سبد پر از سیب» */
  isFull?: boolean
  /** «کرسی» */
  isQuilted?: boolean
  /** «دنبال گربه می‌دود» */
  isAfter?: boolean
  /** Not on it. */
  isIn?: boolean
  /** On a wall. */
  isHanging?: boolean
  /** «توی استخر» */
  isInWater?: boolean
  isOnGround?: boolean
  /** On the back. */
  isFlat?: boolean
  /** Nobody sits, though there is where. */
  isStanding?: boolean
  /** «بچه فیل» */
  isYoung?: boolean
  /** A tent, but for a woman what she wears. */
  isChador?: boolean
  /** As typed: «پسر و پدر» are two men. */
  words?: string
}

type Named =
  | { kind: 'light'; light: Key<typeof scene.lights> }
  /** Other places that are named with it lie there: «پل خواجو، اصفهان». */
  | { kind: 'place'; place: PlaceName; isAround?: boolean }
  | { kind: 'weather'; weather: Key<typeof scene.weathers> }
  | { kind: 'move'; move: Key<typeof scene.moves> }
  | { kind: 'thing'; icon: string; sort?: Key<typeof what.things> }
  | { kind: 'person'; who: Key<typeof who.people> }
  | { kind: 'deed'; deed: Key<typeof who.deeds> }
  | { kind: 'trade'; trade: Key<typeof who.trades> }
  | { kind: 'character'; character: string }
  | { kind: 'use'; sorts: string }
  | { kind: 'mood'; mood: Key<typeof who.moods> }
  | { kind: 'look'; look: Key<typeof who.looks> }
  /** Sits, wherever; is on what is named first. */
  | { kind: 'posture' | 'on-it' }
  /** On which a meal is laid out. */
  | { kind: 'cloth' | 'table' }
  /** People one behind the other. */
  | { kind: 'queue' }
  | { kind: 'clothes' | 'headscarf' | 'sky' | 'backdrop' | 'color' | 'number' }
  | { kind: 'without'; denied: Meaning[] }
  | { kind: 'flight' | 'drive' | 'inside' | 'beneath' | 'adjective' | 'plain' | 'unknown' }

const inPlace = /(?<![\p{L}\u200c])(?:توی?|داخل|درون)(?![\p{L}\u200c])/gu

/** One spelling, and one word for "a" and "in". */
export const plainWords = (text: string) =>
  plainText(text)
    .replace(inPlace, 'در')
    .replace(/(?<![\p{L}\u200c])یه(?![\p{L}\u200c])/gu, 'یک')

/** As words are looked up: spelt alike, without spaces. */
export const joined = (text: string) =>
  plainWords(text)
    .replace(/(?<= )یک(?= |$)/g, '')
    .replace(/[\s\u200c]/g, '')

export const vocabulary = new Map<string, Meaning[]>()

function learn(words: string, ...meanings: Meaning[]) {
  for (const word of words.split(/[،,]/).flatMap(formsOf)) vocabulary.set(joined(word), meanings)
}

const entries = <Words extends object>(words: Words) => Object.entries(words) as [Key<Words>, Words[Key<Words>]][]

const sortOf = new Map<string, Key<typeof what.things>>()

/** "pickup-truck/#2f7de1", "woman" or "camera". */
function shown(name: string): Meaning {
  if (name in who.people) return { kind: 'person', who: name as Key<typeof who.people> }
  if (name in scene.places) return { kind: 'place', place: name as PlaceName }
  if (name in scene.weathers) return { kind: 'weather', weather: name as Key<typeof scene.weathers> }
  if (name in who.deeds) return { kind: 'deed', deed: name as Key<typeof who.deeds> }
  if (name in scene.lights) return { kind: 'light', light: name as Key<typeof scene.lights> }
  if (name === 'cloth') return { kind: 'cloth' }
  if (name in who.characters) return { kind: 'character', character: name }
  const [icon = '', color] = name.split('/')
  return { kind: 'thing', icon, sort: sortOf.get(icon), ...(color && { color }) }
}

learn(scene.plainWords, { kind: 'plain' })
learn('.', { kind: 'plain' })
learn('با', { kind: 'plain', isWith: true })
for (const near of scene.nears.split('، ')) learn(near, { kind: 'plain', isNear: true })
learn(scene.insides, { kind: 'inside' })
learn('در، in, in the, inside', { kind: 'inside', isIn: true })
learn(scene.tables, { kind: 'place', place: 'room' }, { kind: 'table' })
learn(scene.quilted, { kind: 'place', place: 'room' }, { kind: 'table', isQuilted: true })
learn(scene.followings, { kind: 'plain', isAfter: true })
learn(scene.standing, { kind: 'plain', isStanding: true })
learn(scene.onIts, { kind: 'on-it' })
for (const preposition of scene.prepositions.split('، '))
  for (const whom of ['ش', 'شان', 'شون', 'اش', 'هم']) learn(`${preposition}${whom}`, { kind: 'plain' })
learn(scene.beneaths, { kind: 'beneath' })
learn(scene.flights, { kind: 'flight' })
learn(scene.drives, { kind: 'drive' })
learn(scene.adjectives, { kind: 'adjective' })
learn(scene.sitting, { kind: 'posture' })
learn(scene.lying, { kind: 'posture', isFlat: true })
learn(scene.queues, { kind: 'queue' })
learn(scene.skyWords, { kind: 'sky' })
learn(scene.backdropWords, { kind: 'backdrop' })
learn(scene.denials, { kind: 'without', denied: [] })
learn(scene.clothes, { kind: 'clothes' })
learn(scene.unseen, { kind: 'unknown' })
learn(scene.headscarves, { kind: 'headscarf' })
for (const [light, { words }] of entries(scene.lights)) learn(words, { kind: 'light', light })
for (const [place, { words }] of entries(scene.places)) learn(words, { kind: 'place', place })
for (const [weather, words] of entries(scene.weathers)) learn(words, { kind: 'weather', weather })
for (const [move, words] of entries(scene.moves)) learn(words, { kind: 'move', move })
for (const [color, words] of entries(scene.colors)) {
  learn(words, { kind: 'color', color })
  // «ماشینش قرمزه»
  learn(words.replace(/(?=،|, |$)/g, 'ه'), { kind: 'color', color })
}
for (const [count, words] of Object.entries(scene.numbers)) {
  learn(words, { kind: 'number', count: Number(count) })
  for (const word of words.split(/[،,] /)) learn(`${word} سالگی`, { kind: 'adjective' })
}
learn(scene.fulls, { kind: 'number', count: 3, isFull: true })
for (const [sorts, words] of entries(who.uses)) learn(words, { kind: 'use', sorts })
for (const [icon, words] of entries(what.flying)) learn(words, shown(icon))
for (const [sort, icons] of entries(what.things)) {
  for (const [icon, words] of Object.entries(icons)) {
    sortOf.set(icon.split('/')[0]!, sort)
    learn(words, shown(icon))
    if (!what.isAnimal({ icon, sort })) continue
    for (const name of words.split(/[،,] /))
      learn(`بچه ${name}، توله ${name}، جوجه ${name}، کره ${name}، baby ${name}`, { ...shown(icon), isYoung: true })
  }
}
// «باغ سیب» has some, «درخت سیب» is one.
for (const [tree, icons] of entries(who.orchards)) {
  for (const icon of icons.split(' ')) {
    const fruit = { ...shown(icon), isRole: true }
    const names = (what.things.food as Record<string, string>)[icon]!.split(/[،,] /)
    for (const name of names) {
      learn(`درخت ${name}، ${name} tree`, fruit, { ...shown(tree), isRole: true })
      learn(`باغ ${name}، ${name} orchard`, fruit, { ...shown(tree), isRole: true, count: 2 })
    }
  }
}
learn('در استخر، in the pool', { kind: 'place', place: 'pool', isInWater: true })
learn('روی زمین، on the ground', { kind: 'plain', isOnGround: true })
for (const at of ['کنار', 'جلوی', 'دم', 'پشت']) learn(`${at} در، ${at} در خانه`, { ...shown('house'), isNear: true })
learn('زیر میز', { ...shown('table'), holdsOthers: 'on' })
learn(scene.bowls, { ...shown('bowl'), holdsOthers: 'on' })
learn('چادر', { ...shown('tent'), isChador: true })
learn('گوساله، calf', { ...shown('cow'), isYoung: true })
learn('بره، بره گوسفند، lamb', { ...shown('ewe'), isYoung: true })
// «قشنگه»
for (const word of scene.adjectives.split(/[،,] /)) {
  for (const end of ['ی', 'ه', 'ن', 'ند', 'ان', 'اند'])
    if (!vocabulary.has(joined(word + end))) learn(word + end, { kind: 'adjective' })
}
const learnNew = (words: string, meaning: Meaning) => {
  if (!vocabulary.has(joined(words))) learn(words, meaning)
}
for (const [place, words] of entries(scene.regions)) {
  learn(words, { kind: 'place', place, isAround: true })
  for (const city of words.split(/[،,] /)) learn(`شهر ${city}، شهر قدیمی ${city}`, { kind: 'place', place })
}
for (const city of scene.cities.split('، ')) {
  for (const name of [city, `شهر ${city}`, `خیابان ${city}`, `خیابان‌های ${city}`])
    learnNew(name, { kind: 'place', place: 'street', isAround: true })
  for (const name of [
    `بازار ${city}`,
    `بازار قدیمی ${city}`,
    `بازار بزرگ ${city}`,
    `بازار محلی ${city}`,
    `بازارچه محلی ${city}`,
  ])
    learnNew(name, { kind: 'place', place: 'bazaar' })
}
for (const street of scene.streets.split('، ')) {
  for (const name of [`خیابان ${street}`, `خیابون ${street}`]) learnNew(name, { kind: 'place', place: 'street' })
}
for (const [one, words] of entries(who.people)) learn(words, { kind: 'person', who: one })
for (const [one, words] of entries(who.relatives)) {
  for (const whose of ['ش', 'شان', 'شون', 'شو', 'اش']) {
    const named = words.replace(/(?=،|$)/g, whose)
    learn(named, { kind: 'person', who: one, isRelative: true })
  }
}
learn(who.oneChild, { kind: 'person', who: 'boy', isRelative: true })
learn(who.offspring, { kind: 'person', who: 'boy', isRelative: true, count: 3 })
for (const [all, words] of entries(who.groups)) {
  learn(words, ...all.split(' ').map((name) => ({ ...shown(name), count: 1 })))
}
for (const [all, words] of [...entries(who.crowds), ...entries(what.sets)]) learn(words, ...all.split(' ').map(shown))
learn(
  who.meals,
  { kind: 'cloth' },
  ...['flatbread', 'pot-of-food', 'herb'].map((icon) => ({ ...shown(icon), isRole: true, isLaidOut: true })),
)
learn(who.drivers, { kind: 'person', who: 'man', isRole: true }, { kind: 'inside' })
// Who is named by a trade only: «معلم پیر».
learn('پیر، سالخورده، سالمند', { kind: 'person', who: 'old-man' })
learn(who.friends, { kind: 'person', who: 'man', count: 2 })
for (const [one, words] of entries(who.pluralsOf)) learn(words, { ...vocabulary.get(one)![0]!, count: 3 })
const deedPlaces: Partial<Record<string, PlaceName>> = {
  'woman-merpeople': 'sea',
  skier: 'mountain',
  swimming: 'sea',
  surfing: 'sea',
  'rowing-boat': 'sea',
  climbing: 'mountain',
}
const where = (name: string) =>
  deedPlaces[name] ? [{ kind: 'place', place: deedPlaces[name], isAround: true } as const] : []
for (const [deed, words] of entries(who.deeds)) learn(words, { kind: 'deed', deed }, ...where(deed))
for (const [deed, words] of entries(who.doers))
  learn(words, { kind: 'person', who: 'man', isRole: true }, { kind: 'deed', deed, isRole: true }, ...where(deed))
for (const [trade, words] of entries(who.trades)) learn(words, { kind: 'trade', trade })
for (const [trade, words] of entries(who.work)) learn(words, { kind: 'trade', trade, isRole: true })
for (const [character, words] of entries(who.characters)) {
  learn(words, { kind: 'character', character }, ...where(character))
}
for (const [mood, words] of entries(who.moods)) learn(words, { kind: 'mood', mood })
for (const [look, words] of entries(who.looks)) learn(words, { kind: 'look', look })
for (const [all, words] of entries(who.withThings)) {
  // Where somebody works isn't always where they are.
  const isAround = (name: string) => /^(?:man|street) /.test(all) && name in scene.places
  const meant = all.split(' ').map((name) => ({
    ...shown(name),
    isRole: true,
    ...(isAround(name) && { isAround: true }),
    ...(all.startsWith('room ') && { isLaidOut: true }),
  }))
  learn(words, ...meant)
}
for (const [all, words] of entries(who.withThings)) {
  const [first, ...tools] = all.split(' ')
  if (first !== 'man' || tools.length === 0) continue
  // «خیاطی می‌کند»: whoever is named before.
  for (const name of words.split('، '))
    learn(`${name}ی کردن، در حال ${name}ی`, ...tools.map((tool) => ({ ...shown(tool), isRole: true })))
}
for (const [all, words] of entries(who.riders)) {
  const names = all.split(' ')
  const last = { ...shown(names.pop()!), isRole: true, holdsOthers: 'on' } as const
  learn(words, ...names.map((name) => ({ ...shown(name), isRole: true })), last)
}
for (const building of scene.buildings.split(/[،,] /)) {
  const named = vocabulary.get(joined(building))!
  const isInside = named[0]!.kind === 'place'
  for (const inside of scene.insides.split(/[،,] /))
    learn(
      `${inside} ${building}`,
      ...(isInside ? named : [{ kind: 'place', place: 'room' } as const]),
      // Pupils have desks.
      ...(/کلاس|class/.test(building) ? [{ kind: 'table' } as const] : []),
    )
  // Seen from outside it has a sign, if there is something for it.
  const signs = named.slice(1).map((one) => ({ ...one, isLaidOut: false }))
  const shop =
    signs.length > 0 ? [{ ...shown('convenience-store'), isRole: true }, ...signs] : [{ kind: 'unknown' } as const]
  for (const beside of scene.outsides.split('، '))
    learn(`${beside} ${building}`, ...(isInside ? shop : named).map((one) => ({ ...one, isNear: true })))
}

// «شربت آلبالو», «بستنی موزی»
for (const fruit of scene.flavours.split('، ')) {
  learn(`شربت ${fruit}، لیوان شربت ${fruit}، آب ${fruit}، لیوان آب ${fruit}`, shown('cup-with-straw'))
  learn(`بستنی ${fruit}، بستنی ${fruit}ی`, shown('ice-cream'))
  learn(`کیک ${fruit}، کیک ${fruit}ی`, shown('birthday-cake'))
}
// «مسابقه فوتبال», «تیم والیبال»
for (const [icon, words] of Object.entries(what.things.games)) {
  for (const name of words.split(/[،,] /))
    learn(`مسابقه ${name}، بازی ${name}، تیم ${name}`, { ...shown('man'), count: 3 }, { ...shown(icon), isRole: true })
}
// «هندوانه‌فروشی», «نان‌فروش»
for (const [sort, icons] of entries(what.things)) {
  if (!['food', 'drink', 'held', 'room', 'reading'].includes(sort)) continue
  for (const [icon, words] of Object.entries(icons)) {
    const goods = { ...shown(icon), isRole: true }
    for (const name of words.split(/[،,] /)) {
      if (!vocabulary.has(joined(`${name}فروشی`)))
        learn(`${name}فروشی`, { ...shown('convenience-store'), isRole: true }, goods)
      if (!vocabulary.has(joined(`${name}فروش`))) learn(`${name}فروش`, { ...shown('man'), isRole: true }, goods)
    }
  }
}
// «میوه‌فروشی که …» is no shop.
for (const [all, words] of entries(who.withThings)) {
  const [first, ...goods] = all.split(' ')
  if (first !== 'convenience-store') continue
  for (const name of words.split('، ').filter((name) => name.endsWith('فروشی'))) {
    learn(`${name} که`, ...['man', ...goods].map((one) => ({ ...shown(one), isRole: true })))
  }
}
// «عکاسی که …» is somebody, no art.
for (const [all, words] of [...entries(who.withThings), ...entries(who.trades)]) {
  if (all in who.trades || all.split(' ')[0] === 'man')
    for (const name of words.split(/[،,] /)) learn(`${name}ی که`, ...vocabulary.get(joined(name))!)
}

export type Of<Kind extends Meaning['kind']> = Meaning & { kind: Kind }

export const ofKind = <Kind extends Meaning['kind']>(meanings: Meaning[], kind: Kind): Of<Kind>[] =>
  meanings.filter((meaning): meaning is Of<Kind> => meaning.kind === kind)

/** «مادر بچه‌اش را بغل کرده» */
export const isChild = (meaning: Meaning) => meaning.kind === 'person' && ['boy', 'girl', 'baby'].includes(meaning.who)
