import { readFileSync } from 'node:fs'
import { plainText } from '#backend/core/plain-text.ts'
import { type DeedName, deeds } from './deeds.ts'
import { type LightName, lights } from './lights.ts'
import { type Role, roles } from './outfits.ts'
import { type PlaceName, places } from './places.ts'
import type { Mood } from './postures.ts'
import { finiteForms } from './verb-forms.ts'

type Kind =
  | 'person'
  | 'animal'
  | 'plant'
  | 'vehicle'
  | 'building'
  | 'thing'
  | 'furniture'
  | 'food'
  | 'drink'
  | 'music'
  | 'reading'
  | 'held'
  | 'device'
  | 'ball'
  | 'garment'
  | 'part'

export type How =
  | 'on'
  | 'in'
  | 'under'
  | 'by'
  | 'front'
  | 'behind'
  | 'above'
  | 'around'
  | 'with'
  | 'from'
  | 'to'
  | 'for'
  | 'after'
  | 'over'

/** Somebody or something that a word names. */
export interface Noun {
  icon: string
  kind: Kind
  role?: Role
  color?: string
  /** What people are called by. */
  deed?: DeedName
  isYoung?: boolean
  /** «راننده», whoever it is. */
  isWorker?: boolean
  isMany?: boolean
  /** It comes with the occasion. */
  isSight?: boolean
  /** «آب» is only drawn where somebody brings or gives it. */
  isLoose?: boolean
  /** What lies on it. */
  bears?: Noun[]
  /** When one celebrates it. */
  light?: LightName
  /** «شیر» is an animal, and what one drinks. */
  other?: Noun
}

export type Word =
  | { is: 'noun'; all: Noun[]; how?: How }
  | { is: 'place'; place: PlaceName; isAround?: boolean }
  | { is: 'light'; light: LightName }
  | { is: 'weather'; weather: 'rain' | 'snow' | 'leaves' | 'storm' }
  /** A noun, such as «رقص», comes before what it is done with. */
  | { is: 'deed'; deed: DeedName; isNoun: boolean }
  | { is: 'at'; how: How }
  | { is: 'color' | 'look' | 'camera' | 'ground'; value: string }
  | { is: 'mood'; value: Mood }
  | { is: 'number' | 'size'; value: number }
  | { is: Plain }

const plains = [
  'lacks', 'old', 'young', 'several', 'crowded', 'full', 'unit', 'and', 'that', 'object', 'without', 'has', 'is', 'each', 'self', 'lens', 'sky', 'backdrop', 'plain', 'adjective', 'stop', 'unseen', 'nothing', 'smoke', 'away', 'onit', 'aged',
] as const // biome-ignore format: a list
type Plain = (typeof plains)[number]

interface ThingFacts {
  kind: Kind
  /** Where one expects it. */
  place: PlaceName | 'sky'
  size: number
  /** The colour that gives way to another one. */
  main?: string | undefined
}

export const facts = new Map<string, ThingFacts>()
export const lexicon = new Map<string, Word>()
/** What may be written in several words: «نون از» isn't «ناناز». */
export const compounds = new Set<string>()

const read = (name: string) => readFileSync(new URL(name, import.meta.url), 'utf8')
const listed = (words: string) => words.split(/[،,]/).flatMap((word) => word.trim() || [])

/** One spelling, and one word for "in". */
export const plainWords = (text: string) =>
  plainText(text).replace(/(?<![\p{L}\u200c])(?:توی?|داخل|درون)(?![\p{L}\u200c])/gu, 'در')

/** As words are looked up: spelt alike, without spaces. */
export const joined = (text: string) => plainWords(text).replace(/[\s\u200c]/g, '')

function learn(words: string, word: Word, isNew = false) {
  for (const name of listed(words)) {
    const key = joined(name)
    if (/[\s\u200c]/.test(name)) compounds.add(key)
    const known = lexicon.get(key)
    if (known && isNew) continue
    // «بدون» is "without" rather than that they may run.
    if (known && known.is !== 'deed' && word.is === 'deed' && !word.isNoun && key.startsWith('ب')) continue
    // «بسته» is a package rather than closed, «کتابخونه» a library.
    if (/^(?:noun|place)$/.test(known?.is ?? '') && word.is === 'deed' && !word.isNoun && !key.includes('می')) continue
    if (
      known?.is === 'noun' &&
      word.is === 'noun' &&
      word.all[0]!.kind !== 'person' &&
      known.all.length + word.all.length === 2 &&
      known.all[0]!.icon !== word.all[0]!.icon
    ) {
      const [one, other] = word.all[0]!.kind === 'animal' ? [word, known] : [known, word]
      lexicon.set(key, { is: 'noun', all: [{ ...one.all[0]!, other: other.all[0]! }] })
    } else lexicon.set(key, word)
  }
}

const named: [string, { is: Kind; names: string[] }][] = []
let heading: [Kind, ThingFacts['place']] = ['thing', 'meadow']
for (const line of read('things.txt').split('\n')) {
  if (line.startsWith('# ')) heading = line.slice(2).split(' ') as typeof heading
  const [, name = '', size, main, words = ''] = /^(\S+) (\d+)(?: (#\w+))?: (.+)/.exec(line) ?? []
  if (!name) continue
  const [icon = '', color] = name.split('/')
  const [kind, place] = heading
  facts.set(icon, { kind, place, size: Number(size), main })
  const noun: Noun = { icon, kind, ...(color && { color }) }
  named.push([icon, { is: kind, names: listed(words) }])
  learn(words, { is: 'noun', all: [noun] })
  if (kind === 'animal')
    for (const one of listed(words))
      learn(
        `بچه ${one}، توله ${one}، جوجه ${one}، کره ${one}، baby ${one}`,
        { is: 'noun', all: [{ ...noun, isYoung: true }] },
        true,
      )
}

const people = new Set<string>(['man', 'woman', 'old-man', 'old-woman', 'boy', 'girl', 'baby', 'person'])

/** "bride", "woman" or "camera". */
function nounOf(name: string): Noun {
  if (name in roles)
    return {
      icon: ['bride', 'princess', 'pregnant', 'folk'].includes(name) ? 'woman' : 'man',
      kind: 'person',
      role: name as Role,
    }
  if (people.has(name)) return { icon: name, kind: 'person' }
  return { icon: name, kind: facts.get(name)?.kind ?? 'thing' }
}

// «باغ سیب» has some, «درخت سیب» is one; «هندوانه‌فروشی» sells what its name says.
const trees = {
  'deciduous-tree':
    'red-apple green-apple cherries pomegranate tangerine peach pear lemon mango olive chestnut blueberries',
  'palm-tree': 'dates coconut',
  'grape-tree': 'grapes',
}
for (const [name, { is: sort, names }] of named) {
  const noun = nounOf(name)
  const tree = treeOf(name)
  for (const one of names) {
    if (tree) {
      learn(`درخت ${one}، ${one} tree`, { is: 'noun', all: [{ ...nounOf(tree), bears: [noun] }] })
      learn(`باغ ${one}، ${one} orchard`, { is: 'noun', all: [{ ...nounOf(tree), bears: [noun], isMany: true }] })
    }
    // «تیم والیبال», «مسابقه فوتبال»
    if (sort === 'ball')
      learn(`تیم ${one}، بازی ${one}، مسابقه ${one}، بازیکنان ${one}، بازیکن‌های ${one}`, {
        is: 'noun',
        all: [{ ...nounOf('player'), isMany: true }, noun],
      })
    if (!['food', 'drink', 'held', 'device', 'reading'].includes(sort)) continue
    learn(
      `${one}\u200cفروشی، ${one}\u200cسازی`,
      { is: 'noun', all: [{ ...nounOf('convenience-store'), bears: [noun] }] },
      true,
    )
    learn(`${one}\u200cفروش`, { is: 'noun', all: [{ ...nounOf('man'), isWorker: true, bears: [noun] }] }, true)
  }
}

for (const [role, { words }] of Object.entries(roles)) {
  learn(words, { is: 'noun', all: [nounOf(role)] })
  for (const name of listed(words)) learn(`خانم ${name}`, { is: 'noun', all: [{ ...nounOf(role), icon: 'woman' }] })
}

function learnLine(is: string, values: string[], words: string) {
  const [first = ''] = values
  const all = values.map(nounOf)
  if (is === 'person' || is === 'worker')
    learn(words, { is: 'noun', all: is === 'person' ? all : [{ ...all[0]!, isWorker: true }] })
  else if (is === 'lady') learn(words, { is: 'noun', all: [{ ...all[0]!, icon: 'woman' }] })
  else if (is === 'loose') learn(words, { is: 'noun', all: [{ ...all[0]!, isLoose: true }] })
  else if (is === 'eaters') learn(words, { is: 'noun', all, how: 'with' })
  else if (is === 'near' || is === 'upon') learn(words, { is: 'noun', all, how: is === 'near' ? 'by' : 'on' })
  else if (is === 'cub') learn(words, { is: 'noun', all: [{ ...all[0]!, isYoung: true }] })
  else if (is === 'laden') learn(words, { is: 'noun', all: [{ ...all[0]!, bears: all.slice(1) }] })
  else if (is === 'group' || is === 'twins') learn(words, { is: 'noun', all: is === 'twins' ? [...all, ...all] : all })
  else if (is === 'many') learn(words, { is: 'noun', all: all.map((one) => ({ ...one, isMany: true })) })
  else if (is === 'shop') learn(words, { is: 'noun', all: [{ ...nounOf('convenience-store'), bears: all }] })
  else if (is === 'vendor') learn(words, { is: 'noun', all: [{ ...nounOf('man'), isWorker: true, bears: all }] })
  else if (is === 'band')
    learn(words, { is: 'noun', all: [{ ...nounOf('man'), isWorker: true, isMany: true, bears: all }] })
  else if (is === 'doers') {
    const who = all.length > 1 ? all.slice(1) : [{ ...nounOf('man'), isMany: true }]
    learn(words, { is: 'noun', all: who.map((one) => ({ ...one, deed: first as DeedName })) })
  } else if (is === 'doer')
    learn(words, { is: 'noun', all: [{ icon: 'man', kind: 'person', deed: first as DeedName }] })
  else if (is === 'sight') {
    const [holder, ...others] = all
    learn(words, {
      is: 'noun',
      all: /^(?:cloth|table)$/.test(first)
        ? [{ ...holder!, kind: 'furniture', bears: others }]
        : all.map((one) => ({ ...one, isSight: true })),
    })
  } else if (is === 'wear')
    learn(words, { is: 'noun', all: [{ icon: first === 'shirt' ? 't-shirt' : first, kind: 'garment' }] })
  else if (is === 'lap') learn(words, { is: 'noun', all: [{ icon: 'part', kind: 'part' }], how: 'on' })
  else if (is === 'part') learn(words, { is: 'noun', all: [{ icon: 'part', kind: 'part' }] })
  else if (is === 'number' || is === 'size') learn(words, { is, value: Number(first) })
  else if (is === 'region') learn(words, { is: 'place', place: first as PlaceName, isAround: true })
  else if (is === 'weather') learn(words, { is, weather: first as 'rain' })
  else if (is === 'at') learn(words, { is, how: first as How })
  else if (is === 'mood') learn(words, { is, value: first as Mood })
  else if (is === 'color' || is === 'look' || is === 'camera' || is === 'ground') learn(words, { is, value: first })
  else learn(words, { is: is as Plain })
}

for (const [name, { words }] of Object.entries(places)) learn(words, { is: 'place', place: name as PlaceName })
for (const [name, { words }] of Object.entries(lights))
  learn(
    listed(words)
      .flatMap((word) => [word, ...finiteForms(word)])
      .join('،'),
    { is: 'light', light: name as LightName },
  )
for (const line of read('words.txt').split('\n')) {
  const [, is = '', light, values = '', words = ''] = /^([a-z]+)(?:@(\w+))?((?: [\w#.-]+)*): (.+)/.exec(line) ?? []
  if (!is) continue
  learnLine(is, values.trim().split(' '), words)
  if (!light) continue
  for (const one of listed(words)) {
    const word = lexicon.get(joined(one))
    if (word?.is === 'noun') word.all[0]!.light = light as LightName
  }
}
for (const [name, { words }] of Object.entries(deeds) as [DeedName, { words: string }][]) {
  for (const word of listed(words)) {
    const finite = finiteForms(word)
    learn(word, { is: 'deed', deed: name, isNoun: true }, finite.length === 0)
    for (const form of finite) learn(form, { is: 'deed', deed: name, isNoun: false })
  }
}
learn('.', { is: 'stop' })

/** Where a fruit grows. */
export function treeOf(fruit: string): string | undefined {
  return Object.entries(trees).find(([, all]) => all.split(' ').includes(fruit))?.[0]
}

/** All that may be named by itself. */
export const names = (): string[] => named.flatMap(([, { names }]) => names)
