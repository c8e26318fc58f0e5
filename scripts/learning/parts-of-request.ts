import { readFileSync, writeFileSync } from 'node:fs'
import {
  chancesOf,
  many,
  type Part,
  partNames,
  signsOf,
  stepSigns,
  type Word,
  wordsOf,
} from '#backend/ai/writing/letters/text/part-chances.ts'
import { random, shuffle } from './learn-weights.ts'

// Learns which words of a request are for whom: `npm run learn parts-of-request`. In the requests "[]" hold what is said to
// the writer, and "{}" the reader's name. More are made of frames, where R is a reader and S what is told, and of the requests
// themselves with other readers and other things told.

const linesOf = (file: string) =>
  readFileSync(new URL(file, import.meta.url), 'utf8')
    .trim()
    .split('\n')
const one = (list: readonly string[]) => list[random(list.length)]!

const frames = linesOf('./parts-of-request/frames.txt')
const named = linesOf('./parts-of-request/readers.txt')
const requests = linesOf('./parts-of-request/requests.txt')
const messages = linesOf('./sentence-borders/messages.txt').map((line) =>
  line.replace(/ [/~]/g, random(3) === 0 ? '،' : ''),
)
const isLong = (said: string) => said.trim().split(' ').length > 4
const readers = [...named, ...requests.flatMap((request) => request.match(/(?<=\{)[^}]+/g) ?? [])]
const told = requests.flatMap((request) =>
  request
    .replace(/[{}]/g, '')
    .split(/\[[^\]]*\]/)
    .filter(isLong),
)

const framed = Array.from({ length: 500 }, (_, index) => {
  const frame = frames[index % frames.length]!.replace('R', `{${one(readers)}}`).replace('S', `] ${one(messages)} [`)
  return `[${random(3) === 0 ? 'سلام' : ''} ${frame}]`
})
const varied = [1, 2, 3, 4].flatMap(() =>
  requests.map((request) =>
    request
      .replace(/\{[^}]*\}/g, () => `{${one(readers)}}`)
      .replace(/(^|\])([^[]+)/g, (all, end, said) =>
        isLong(said) ? `${end} ${one(random(2) === 0 ? told : messages)} ` : all,
      ),
  ),
)

function read(request: string): { words: Word[]; parts: number[] } {
  const parts: number[] = []
  let text = ''
  let part: Part = 'told'
  for (const piece of request.split(/([[\]{}])/)) {
    const next = { '[': 'order', ']': 'told', '{': 'reader', '}': 'order' }[piece] as Part | undefined
    part = next ?? part
    if (next) continue
    text += piece
    parts.push(...wordsOf(piece).map(() => partNames.indexOf(part)))
  }
  return { words: wordsOf(text), parts }
}

const places = new Map<string, number>()
const counts: number[] = []
const placeOf = (sign: string) => {
  const place = places.get(sign) ?? places.size
  places.set(sign, place)
  counts[place] = (counts[place] ?? 0) + 1
  return place
}
const samples = [
  ...requests.map((text) => ({ text, weight: 1 })),
  ...[...framed, ...varied].map((text) => ({ text, weight: 0.5 })),
]
  .map(({ text, weight }) => ({ ...read(text), weight }))
  .map(({ words, parts, weight }) => ({
    parts,
    weight,
    own: signsOf(words).map((signs) => signs.map(placeOf)),
    steps: words.map((_, at) => (at === 0 ? [] : stepSigns(words, at).map(placeOf))),
  }))

const size = many * many
const rounds = 12
const restraint = 0.08
const most = 9000

/** Each sign has a weight for each part, or for each step from one to another. */
function learn(isKept: (sign: number) => boolean): (sign: number) => number[] {
  const weights = new Float64Array(places.size * size)
  const slopes = new Float64Array(weights.length).fill(1)
  const kept = samples.map(({ own, steps, ...sample }) => ({
    ...sample,
    own: own.map((signs) => signs.filter(isKept)),
    steps: steps.map((signs) => signs.filter(isKept)),
  }))
  const sumsOf = (signs: readonly (readonly number[])[], length: number) =>
    signs.map((some) =>
      Array.from({ length }, (_, index) => some.reduce((sum, sign) => sum + weights[sign * size + index]!, 0)),
    )
  const mend = (signs: readonly number[], index: number, error: number) => {
    if (Math.abs(error) < 0.001) return
    for (const sign of signs) {
      const place = sign * size + index
      const slope = error - restraint * weights[place]!
      slopes[place]! += slope * slope
      weights[place]! += (0.3 * slope) / Math.sqrt(slopes[place]!)
    }
  }
  const order = kept.map((_, index) => index)
  for (let round = 0; round < rounds; round++) {
    shuffle(order)
    for (const index of order) {
      const { own, steps, parts, weight } = kept[index]!
      const chances = chancesOf(sumsOf(own, many), sumsOf(steps, size))
      for (const [at, part] of parts.entries()) {
        const step = at === 0 ? -1 : parts[at - 1]! * many + part
        for (const [other, chance] of chances.words[at]!.entries())
          mend(own[at]!, other, weight * (Number(other === part) - chance))
        for (const [other, chance] of chances.steps[at]!.entries())
          mend(steps[at]!, other, weight * (Number(other === step) - chance))
      }
    }
  }
  return (sign) => [...weights.slice(sign * size, (sign + 1) * size)]
}

const all = learn((sign) => counts[sign]! > 1)
const worth = (sign: number) => Math.max(...all(sign).map(Math.abs)) * Math.sqrt(Math.min(counts[sign]!, 60))
const kept = new Set([...places.values()].sort((one, other) => worth(other) - worth(one)).slice(0, most))
const weights = learn((sign) => kept.has(sign))
const lines = [...places]
  .filter(([, sign]) => kept.has(sign))
  .map(([name, sign]) => {
    const said = name.startsWith('-') ? weights(sign) : weights(sign).slice(0, many)
    return `${name}\t${said.map((weight) => Math.round(weight * 100)).join(' ')}`
  })
  .sort((one, other) => Number.parseInt(one, 10) - Number.parseInt(other, 10) || (one < other ? -1 : 1))
writeFileSync(
  new URL('../../backend/ai/writing/letters/text/parts-of-request.txt', import.meta.url),
  `${lines.join('\n')}\n`,
)
console.log(`${samples.length} requests, ${lines.length} signs`)
