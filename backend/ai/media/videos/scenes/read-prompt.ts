import { plainText } from '#backend/core/plain-text.ts'
import * as scene from './scene-words.ts'
import * as subject from './subject-words.ts'

type Key<Words> = keyof Words & string
export type PlaceName = Key<typeof scene.places>

/** What a word, or several together, ask for. */
export type Meaning = Named & {
  /** It is wanted in this one. */
  color?: string | undefined
  /** So many of it. */
  count?: number | undefined
}

type Named =
  | { kind: 'light'; light: scene.Light }
  | { kind: 'place'; place: PlaceName }
  | { kind: 'weather'; weather: Key<typeof scene.weathers> }
  | { kind: 'move'; move: Key<typeof scene.moves> }
  | { kind: 'thing'; icon: string; place?: PlaceName }
  | { kind: 'person'; who: Key<typeof subject.people> }
  | { kind: 'deed'; deed: Key<typeof subject.deeds> }
  | { kind: 'trade'; trade: Key<typeof subject.trades> }
  | { kind: 'clothes' | 'headscarf' | 'sky' | 'backdrop' | 'color' | 'number' }
  | { kind: 'without' | 'adjective' | 'plain' | 'unknown' }

const joined = (text: string) => plainText(text).replace(/[\s\u200c]/g, '')

const vocabulary = new Map<string, Meaning[]>()

function learn(words: string, ...meanings: Meaning[]) {
  for (const word of words.split(/[،,]/)) vocabulary.set(joined(word), meanings)
}

const entries = <Words extends object>(words: Words) => Object.entries(words) as [Key<Words>, Words[Key<Words>]][]

learn(scene.plainWords, { kind: 'plain' })
learn(scene.adjectives, { kind: 'adjective' })
learn(scene.skyWords, { kind: 'sky' })
learn(scene.backdropWords, { kind: 'backdrop' })
learn('بدون، بی، without, no', { kind: 'without' })
learn(scene.clothes, { kind: 'clothes' })
learn(scene.headscarves, { kind: 'headscarf' })
for (const light of scene.lights) learn(light.words, { kind: 'light', light })
for (const [place, { words }] of entries(scene.places)) learn(words, { kind: 'place', place })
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
  learn(words, ...all.split(' ').map((who) => ({ kind: 'person', who }) as Meaning))
}
learn(subject.friends, { kind: 'person', who: 'man', count: 2 })
const deedPlaces: Partial<Record<string, PlaceName>> = { swimming: 'sea', climbing: 'mountain' }
for (const [deed, words] of entries(subject.deeds)) {
  const place = deedPlaces[deed]
  learn(words, { kind: 'deed', deed }, ...(place ? [{ kind: 'place', place } as const] : []))
}
for (const [trade, words] of entries(subject.trades)) learn(words, { kind: 'trade', trade })

const plurals = ['هایی', 'های', 'ها', 'es', 's']
const endings = ['ای', 'ی', 'ام', 'م', 'اش', 'ش', 'ات', 'ت', 'مان', 'مون', 'شان', 'شون', 'رو']
/** Of short words they would make others: «گلو» is no «گل». */
const endingsOfLong = ['و', 'ا']
const longestPhrase = 5

/** All that a prompt asks for, in its order; a word that nobody can draw is "unknown". */
export function readPrompt(prompt: string): Meaning[] {
  const words = plainText(prompt).match(/[\p{L}\p{N}\u200c]+/gu) ?? []
  const meanings: Meaning[] = []
  for (let index = 0; index < words.length; ) {
    const { length, found } = phraseAt(words, index)
    // What is unwanted is left out.
    if (meanings.at(-1)?.kind === 'without') meanings.pop()
    else meanings.push(...found)
    index += length
  }
  return withColors(meanings).map(withItsNumber)
}

function phraseAt(words: string[], index: number): { length: number; found: Meaning[] } {
  for (let length = Math.min(longestPhrase, words.length - index); length > 0; length--) {
    const found = meaningOf(joined(words.slice(index, index + length).join('')))
    if (found) return { length, found }
  }
  return { length: 1, found: [{ kind: 'unknown' }] }
}

function meaningOf(phrase: string): Meaning[] | undefined {
  const known = (some: string[]) =>
    some
      .filter((end) => phrase.endsWith(end))
      .map((end) => vocabulary.get(phrase.slice(0, -end.length)))
      .find(Boolean)
  const one = vocabulary.get(phrase) ?? known(phrase.length > 4 ? [...endings, ...endingsOfLong] : endings)
  return one ?? known(plurals)?.map((meaning) => (canBeMany(meaning) ? { ...meaning, count: 3 } : meaning))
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

function withItsNumber(meaning: Meaning, index: number, all: Meaning[]): Meaning {
  const before = all[index - 1]
  return before?.kind === 'number' && canBeMany(meaning) ? { ...meaning, count: before.count } : meaning
}
