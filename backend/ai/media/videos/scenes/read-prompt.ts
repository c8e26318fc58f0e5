import { plainText } from '#backend/core/plain-text.ts'
import * as scene from './scene-words.ts'
import * as subject from './subject-words.ts'

type Key<Words> = keyof Words & string
export type PlaceName = Key<typeof scene.places>

/** What a word, or several together, ask for. */
export type Meaning = Named & {
  /** It is wanted in this one. */
  color?: string | undefined
  /** So many of it; 1 for who belongs to a couple or family, which can't be counted. */
  count?: number | undefined
  /** Others are in, on or under it. */
  holdsOthers?: boolean
}

type Named =
  | { kind: 'light'; light: Key<typeof scene.lights> }
  | { kind: 'place'; place: PlaceName }
  | { kind: 'weather'; weather: Key<typeof scene.weathers> }
  | { kind: 'move'; move: Key<typeof scene.moves> }
  | { kind: 'thing'; icon: string; place?: PlaceName }
  | { kind: 'person'; who: Key<typeof subject.people> }
  | { kind: 'deed'; deed: Key<typeof subject.deeds> }
  | { kind: 'trade'; trade: Key<typeof subject.trades> }
  | { kind: 'clothes' | 'headscarf' | 'sky' | 'backdrop' | 'color' | 'number' }
  | { kind: 'without'; denied: Meaning[] }
  | { kind: 'flight' | 'drive' | 'inside' | 'adjective' | 'plain' | 'unknown' }

const joined = (text: string) => plainText(text).replace(/[\s\u200c]/g, '')

const vocabulary = new Map<string, Meaning[]>()

function learn(words: string, ...meanings: Meaning[]) {
  for (const word of words.split(/[،,]/)) vocabulary.set(joined(word), meanings)
}

const entries = <Words extends object>(words: Words) => Object.entries(words) as [Key<Words>, Words[Key<Words>]][]

learn(scene.plainWords, { kind: 'plain' })
learn('.', { kind: 'plain' })
learn(scene.insides, { kind: 'inside' })
learn(scene.flights, { kind: 'flight' })
learn(scene.drives, { kind: 'drive' })
learn(scene.adjectives, { kind: 'adjective' })
learn(scene.skyWords, { kind: 'sky' })
learn(scene.backdropWords, { kind: 'backdrop' })
learn(scene.denials, { kind: 'without', denied: [] })
learn(scene.clothes, { kind: 'clothes' })
learn(scene.headscarves, { kind: 'headscarf' })
for (const [light, { words }] of entries(scene.lights)) learn(words, { kind: 'light', light })
for (const [place, { words }] of entries(scene.places)) learn(words, { kind: 'place', place })
// Only their rooms can be drawn.
for (const outside of scene.outsides.split('، ')) {
  for (const building of scene.buildings.split(/[،,] /)) learn(`${outside} ${building}`, { kind: 'unknown' })
}
for (const [weather, words] of entries(scene.weathers)) learn(words, { kind: 'weather', weather })
for (const [move, words] of entries(scene.moves)) learn(words, { kind: 'move', move })
for (const [color, words] of entries(scene.colors)) learn(words, { kind: 'color', color })
for (const [count, words] of entries(scene.numbers)) learn(words, { kind: 'number', count: Number(count) })
for (const [icon, words] of entries(subject.flying)) learn(words, { kind: 'thing', icon })
for (const [place, icons] of entries(subject.things)) {
  for (const [icon, words] of Object.entries(icons)) learn(words, { kind: 'thing', icon, place })
}
for (const [who, words] of entries(subject.people)) learn(words, { kind: 'person', who })
for (const [all, words] of entries(subject.groups)) {
  learn(words, ...all.split(' ').map((who) => ({ kind: 'person', who, count: 1 }) as Meaning))
}
for (const [all, words] of entries(subject.crowds)) {
  learn(words, ...all.split(' ').map((who) => ({ kind: 'person', who }) as Meaning))
}
learn(subject.friends, { kind: 'person', who: 'man', count: 2 })
for (const [one, words] of entries(subject.pluralsOf)) learn(words, { ...vocabulary.get(one)![0]!, count: 3 })
const deedPlaces: Partial<Record<string, PlaceName>> = { swimming: 'sea', climbing: 'mountain' }
for (const [deed, words] of entries(subject.deeds)) {
  const place = deedPlaces[deed]
  learn(words, { kind: 'deed', deed }, ...(place ? [{ kind: 'place', place } as const] : []))
}
for (const [trade, words] of entries(subject.trades)) learn(words, { kind: 'trade', trade })

const plurals = ['هایی', 'های', 'ها', 'es', 's']
const endings = ['ای', 'ی', 'ام', 'م', 'اش', 'ش', 'ات', 'ت', 'مان', 'مون', 'شان', 'شون', 'رو']
/** Of short words they would make others: «گلو» is no «گل». Written apart, «و» joins two. */
const endingsOfLong = ['و', 'ا']
/** «رنگی» isn't «رنگ», nor «سهم» «سه». */
const endless = new Set<Meaning['kind']>(['plain', 'inside', 'without', 'number', 'move', 'flight', 'drive'])
const longestPhrase = 5

/** All that a prompt asks for, in its order; a word that nobody can draw is "unknown". */
export function readPrompt(prompt: string): Meaning[] {
  const sentences = plainText(prompt).replace(/[،,.;؛:!?؟\n]+/g, ' . ')
  const words = sentences.match(/[\p{L}\p{N}\u200c]+|\./gu) ?? []
  const meanings: Meaning[] = []
  for (let index = 0; index < words.length; ) {
    const { length, found } = phraseAt(words, index)
    index += length
    if (found[0]!.kind === 'without') {
      const { end, denied } = deniedAt(words, index)
      meanings.push({ kind: 'without', denied })
      index = end
    } else meanings.push(...beside(meanings, found))
  }
  return withColors(meanings)
}

export const deniedIn = (meanings: Meaning[]) =>
  meanings.flatMap((meaning) => (meaning.kind === 'without' ? meaning.denied : []))

/** «بدون ماشین و آدم» denies both. */
function deniedAt(words: string[], start: number): { end: number; denied: Meaning[] } {
  const denied: Meaning[] = []
  let end = start
  for (;;) {
    const { length, found } = phraseAt(words, end)
    end += length
    if (['adjective', 'color', 'number'].includes(found[0]!.kind)) continue
    denied.push(...found)
    const isList = ['و', 'یا', 'and', 'or'].includes(words[end]!) && found.some(canBeMany)
    if (!isList || !phraseAt(words, end + 1).found.some(canBeMany)) return { end, denied }
    end++
  }
}

/** What is found next, as the words before it want it. */
function beside(before: Meaning[], found: Meaning[]): Meaning[] {
  const last = before.at(-1)
  if (!last || !found.some(canBeMany)) return found
  // A car called by its make is one car, but "baby elephant" is no baby and «گربه پرنده» no bird.
  if (isSame(last, found[0]!)) return []
  if (isCompound(last, found[0]!)) return [{ kind: 'unknown' }, ...found]
  const at = before.findLastIndex(({ kind }) => kind !== 'adjective' && kind !== 'color')
  const asked = before[at]
  if (asked?.kind === 'inside') return found.map((meaning) => ({ ...meaning, holdsOthers: true }))
  if (asked?.kind !== 'number') return found
  before[at] = { kind: 'adjective' }
  return counted(found, asked.count!)
}

const isSame = (one: Meaning, other: Meaning) =>
  one.kind === 'thing' && other.kind === 'thing' && one.icon === other.icon

const isCompound = (one: Meaning, other: Meaning) =>
  (one.kind === 'thing' && canBeMany(other)) ||
  (one.kind === 'person' && (other.kind === 'person' || (other.kind === 'thing' && !isSmall(other))))

export const isSmall = ({ icon, place }: Meaning & { kind: 'thing' }) => place === 'room' || icon === 'soccer-ball'

function counted(found: Meaning[], count: number): Meaning[] {
  if (found.some((meaning) => meaning.count === 1)) return [{ kind: 'unknown' }]
  return found
    .map((meaning, index) => ({ ...meaning, count: Math.ceil((count - index) / found.length) }))
    .filter((meaning) => meaning.count > 0)
}

function phraseAt(words: string[], index: number): { length: number; found: Meaning[] } {
  for (let length = Math.min(longestPhrase, words.length - index); length > 0; length--) {
    const found = meaningOf(joined(words.slice(index, index + length).join('')), length === 1)
    if (found) return { length, found }
  }
  return { length: 1, found: [{ kind: 'unknown' }] }
}

function meaningOf(phrase: string, isOneWord: boolean): Meaning[] | undefined {
  const known = (some: string[]) =>
    some
      .filter((end) => phrase.endsWith(end))
      .map((end) => vocabulary.get(phrase.slice(0, -end.length)))
      .find((meanings) => meanings && !endless.has(meanings[0]!.kind))
  const one = vocabulary.get(phrase) ?? known(isOneWord && phrase.length > 4 ? [...endings, ...endingsOfLong] : endings)
  // «گل‌های لاله» are tulips.
  const many = known(plurals) ?? vocabulary.get(phrase.replace('های', ''))
  return one ?? many?.map((meaning) => (canBeMany(meaning) ? { ...meaning, count: 3 } : meaning))
}

const canBeMany = ({ kind }: Meaning) => kind === 'thing' || kind === 'person' || kind === 'trade'

const hasColor = ({ kind }: Meaning) => ['thing', 'clothes', 'headscarf', 'sky', 'backdrop', 'place'].includes(kind)
const isNoun = ({ kind }: Meaning) => kind !== 'adjective'

/** Persian names a colour behind the thing, English before it. One that belongs to nothing stays by itself. */
function withColors(meanings: Meaning[]): Meaning[] {
  const colored = [...meanings]
  for (const [index, { kind, color }] of meanings.entries()) {
    if (kind !== 'color') continue
    const owners = [
      meanings.slice(0, index).findLastIndex(isNoun),
      meanings.findIndex((one, at) => at > index && isNoun(one)),
    ]
    const owner = owners.find((at) => at >= 0 && hasColor(meanings[at]!))
    if (owner === undefined) continue
    colored[owner] = { ...meanings[owner]!, color }
    colored[index] = { kind: 'plain' }
  }
  return colored
}
