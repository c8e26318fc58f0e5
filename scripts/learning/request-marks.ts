import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { chancesOf, signsAt, type Word, wordsOf } from '#backend/ai/marketing/text/request-marks.ts'
import { withHalfSpaces } from '#backend/ai/marketing/text/request-pieces.ts'
import { shuffle } from './learn-weights.ts'

// Learns from requests whose parts are known what is said to the writer, and where one thing ends that readers are to be told:
// `npm run learn request-marks`. In the requests "{…}" is for the writer, and "/" stands at a border without a mark.

const knowledge = new URL('../../backend/ai/hub/knowledge/', import.meta.url)
const rounds = 9
const keptSigns = 9000

interface Piece {
  text: string
  isTold: boolean
}

const read = (line: string): Piece[] =>
  line
    .split(/(\{[^}]*\})/)
    .flatMap((part) =>
      part.startsWith('{')
        ? [{ text: part.slice(1, -1), isTold: false }]
        : part.split(/\/(?= |$)|(?<=[،.؟!:])(?<![\d۰-۹][.])(?= )/).map((text) => ({ text, isTold: true })),
    )
    .map((piece) => ({ ...piece, text: piece.text.replaceAll('+', '').trim() }))
    .filter(({ text }) => /[\p{L}\p{N}]/u.test(text))

interface Request {
  words: Word[]
  labels: number[]
}

const known = new Map<string, Word[]>()
function wordsIn(text: string): Word[] {
  const words = known.get(text) ?? wordsOf(withHalfSpaces(text))
  known.set(text, words)
  return words
}

function requestOf(pieces: readonly Piece[]): Request {
  const words: Word[] = []
  const labels: number[] = []
  for (const { text, isTold } of pieces) {
    for (const [index, word] of wordsIn(text).entries()) {
      const begins = index === 0 || words.at(-1)!.mark !== ''
      words.push({ ...word })
      labels.push(isTold ? (begins ? 1 : 2) : 0)
    }
  }
  return { words, labels }
}

let seed = 7
/** Also its lowest figures come in no order, as marks are drawn by two. */
function random(below: number): number {
  seed = (seed * 1_103_515_245 + 12_345) % 2_147_483_648
  return Math.floor((seed / 2_147_483_648) * below)
}
const one = <Item>(items: readonly Item[]): Item => items[random(items.length)]!

const listOf = (name: string) =>
  readFileSync(new URL(`./request-marks/${name}.txt`, import.meta.url), 'utf8')
    .trim()
    .split('\n')

// «P» begins what is asked of a product's page: its name, what it has, and remarks.
const requests = listOf('requests').flatMap((line) =>
  line.startsWith('P ') ? line.replaceAll('!', '').split('|').slice(1).filter(Boolean).map(read) : [read(line)],
)

const things = [...listOf('things'), ...listOf('names')].map((text): Piece[] => [{ text, isTold: true }])
const own = listOf('own').map((text): Piece => ({ text, isTold: true }))
const facts = listOf('facts').map((text): Piece => ({ text, isTold: true }))
const sentences = listOf('sentences').map(read)
const orders = listOf('orders').map((line) => line.split('…').map(read))

const marked = (pieces: readonly Piece[], mark: () => string): Piece[] =>
  pieces.map(({ text, isTold }) => ({ text: text.replace(/[،.:]+$/, '') + mark(), isTold }))

/** A thing and what is said of it, or a sentence, within an order. */
function composed(): Request {
  const isThing = random(5) > 0
  const [first, ...rest] = isThing ? one(things) : one(sentences)
  const said = isThing ? Array.from({ length: random(6) }, () => one(facts)) : rest
  const [before = [], behind = []] = random(4) === 0 ? [] : one(orders)
  const kind = random(5)
  const mark = () => (kind < 2 ? '' : kind < 4 || random(2) === 0 ? '،' : '')
  const isWithin = behind.length > 0 && before.length > 0 && random(2) === 0
  // «برای کافه‌م یه کپشن بنویس، کیک هویج، …»
  if (isThing && before.length > 0 && random(5) === 0)
    return requestOf([...before, one(own), ...marked([...behind, first!, ...said], mark)])
  const ordered = isWithin
    ? [...before, first!, ...marked(behind, mark), ...marked(said, mark)]
    : [...before, ...marked([first!, ...said], mark), ...behind]
  return requestOf(ordered)
}

/** What people tell each other, and good written Persian: all of it for readers. */
const messages = readFileSync(new URL('./sentence-borders/messages.txt', import.meta.url), 'utf8')
  .trim()
  .split('\n')
  .filter((line) => !line.includes('~'))
  .map((line) => line.split(' /').map((text): Piece => ({ text, isTold: true })))
const articles = readdirSync(knowledge, { recursive: true, encoding: 'utf8' })
  .filter((name) => name.endsWith('.txt') || name.endsWith('.md'))
  .flatMap((name) => readFileSync(new URL(name, knowledge), 'utf8').split(/[\n.]+/))
  .filter((line) => /^[\p{Script=Arabic}\s\u200c،]{20,90}$/u.test(line))
const written = Array.from({ length: 600 }, () => read(one(articles)))
const unmarked = (pieces: readonly Piece[]) => requestOf(marked(pieces, () => ''))

const samples = [
  ...requests.map((pieces) => ({ ...requestOf(pieces), weight: 1 })),
  ...requests.map((pieces) => ({ ...unmarked(pieces), weight: 0.7 })),
  ...[...messages, ...written].map((pieces) => ({
    ...(random(3) === 0 ? requestOf(pieces) : unmarked(pieces)),
    weight: 0.4,
  })),
  ...Array.from({ length: 4000 }, () => ({ ...composed(), weight: 0.5 })),
].filter(({ words }) => words.length > 1)

const places = new Map<string, number>()
const placeOf = (sign: string) => {
  if (!places.has(sign)) places.set(sign, places.size)
  return places.get(sign)!
}
const moves = [0, 1, 2].map((from) => placeOf(`t ${from}`))
const signs = samples.map(({ words }) => words.map((_, at) => signsAt(words, at).map(placeOf)))
const counts = new Uint32Array(places.size)
for (const rows of signs) for (const row of rows) for (const sign of row) counts[sign]! += 1
for (const move of moves) counts[move] = 1000

/** Weighs the signs that are allowed. */
function learn(isAllowed: (sign: number) => boolean): Float64Array[] {
  const weights = Array.from({ length: places.size }, () => new Float64Array(3))
  const steps = Array.from({ length: places.size }, () => new Float64Array(3).fill(1))
  const order = samples.map((_, index) => index)
  const pull = (sign: number, label: number, error: number) => {
    const slope = error - (0.5 * weights[sign]![label]!) / (counts[sign]! + 1)
    steps[sign]![label]! += slope * slope
    weights[sign]![label]! += (0.35 * slope) / Math.sqrt(steps[sign]![label]!)
  }
  for (let round = 0; round < rounds; round++) {
    shuffle(order, random)
    for (const index of order) {
      const { words, labels, weight } = samples[index]!
      const weightOf = (sign: string) => {
        const place = places.get(sign)
        return place !== undefined && isAllowed(place) ? (weights[place] as unknown as number[]) : undefined
      }
      const chances = chancesOf(words, weightOf)
      for (const [at, row] of signs[index]!.entries()) {
        for (const label of [0, 1, 2]) {
          const error = weight * ((labels[at] === label ? 1 : 0) - chances.labels[at]![label]!)
          for (const sign of row) if (isAllowed(sign)) pull(sign, label, error)
        }
        const pair = at > 0 ? chances.moves[at - 1]! : []
        for (const [place, chance] of pair.entries()) {
          const [from, to] = [Math.floor(place / 3), place % 3]
          pull(moves[from]!, to, weight * ((labels[at - 1] === from && labels[at] === to ? 1 : 0) - chance))
        }
      }
    }
  }
  return weights
}

const first = learn((sign) => counts[sign]! > 2)
const worth = (sign: number) => Math.max(...first[sign]!.map(Math.abs)) * Math.sqrt(Math.min(counts[sign]!, 60))
const kept = new Set([...moves, ...[...places.values()].sort((a, b) => worth(b) - worth(a)).slice(0, keptSigns)])
const weights = learn((sign) => kept.has(sign))
const rows = [...places]
  .filter(([, sign]) => kept.has(sign) && Math.max(...weights[sign]!.map(Math.abs)) > 0.03)
  .map(([name, sign]) => `${name}\t${[...weights[sign]!].map((weight) => Math.round(weight * 100)).join(' ')}`)
  .sort((a, b) => (a < b ? -1 : 1))
const file = new URL('../../backend/ai/marketing/text/request-marks.txt', import.meta.url)
writeFileSync(file, `${rows.join('\n')}\n`)
console.log(`${requests.length} requests, ${samples.length} samples, ${rows.length} signs`)
