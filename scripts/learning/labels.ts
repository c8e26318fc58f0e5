import { readFileSync, writeFileSync } from 'node:fs'
import { kindOf, type Letter, labels, signsAt } from '#backend/ai/writing/letters/text/labels.ts'
import { wordsOf } from '#backend/ai/writing/letters/text/part-chances.ts'
import { random } from './learn-weights.ts'

// Learns what each word of a request says: `npm run learn labels`. Requests are made of frames; a name in capitals stands for
// one of its slot's phrases, (a|b|) for one of these, and all else is said to the writer. In "requests.txt" labels stand before what they hold: "{r بانک ملی}".

const read = (file: string) => readFileSync(new URL(file, import.meta.url), 'utf8').trim()
const one = (list: readonly string[]) => list[random(list.length)]!

const slots = new Map(
  read('./labels/slots.txt')
    .split(/^# /m)
    .slice(1)
    .map((slot): [string, { letter: string; phrases: string[] }] => {
      const [head = '', all = ''] = slot.trim().split('\n')
      const [name = '', letter = ''] = head.split(' ')
      return [name, { letter, phrases: all.split('|') }]
    }),
)

const filled = (frame: string): string => {
  const chosen = frame
    .replace(/([A-Z]+)\?/g, (_, name: string) => (random(4) === 0 ? name : ''))
    .replace(/\(([^()]*)\)/g, (_, all: string) => one(all.split('|')))
  return chosen.replace(/[A-Z]+/g, (name) => {
    const { letter, phrases } = slots.get(name)!
    return `{${letter} ${one(phrases)}}`
  })
}

const frames = read('./labels/frames.txt').split('\n')
const made = Array.from({ length: 4500 }, (_, index) => filled(frames[index % frames.length]!))

// Messages that only speak of such things.
const told = read('./parts-of-request/requests.txt')
  .split('\n')
  .map((line) =>
    line
      .split(/(\[[^\]]*\])/)
      .map((piece) =>
        piece.startsWith('[') ? piece.slice(1, -1).replace(/\{/g, '{r ') : piece.trim() && `{s ${piece}}`,
      )
      .join(' '),
  )

interface Place {
  signs: readonly string[]
  answer: number
}

const letters = Object.keys(labels) as Letter[]

function placesOf(request: string): Place[] {
  const answers: Letter[] = []
  let text = ''
  for (const [, letter = 'o', held = '', plain = held] of request.matchAll(/\{(\w) ([^}]*)\}|([^{]+)/g)) {
    text += `${plain} `
    answers.push(...wordsOf(plain).map(() => letter as Letter))
  }
  const words = wordsOf(text)
  const kind = kindOf(words)
  return words.map((_, at) => ({
    signs: signsAt(words, at, answers.slice(0, at), kind),
    answer: letters.indexOf(answers[at]!),
  }))
}

const requests = [
  ...made,
  ...told,
  ...read('./labels/requests.txt')
    .split('\n')
    .flatMap((line) => [line, line, line, line, line]),
]
const places = requests.flatMap(placesOf)

// One of several answers is right, so they are weighed against each other, as learn-weights.ts weighs a yes against a no.
const ids = new Map<string, number>()
const idOf = (sign: string) => {
  if (!ids.has(sign)) ids.set(sign, ids.size)
  return ids.get(sign)!
}
const seen = places.map(({ signs }) => Int32Array.from(signs, idOf))
const size = letters.length
const counts = new Uint32Array(ids.size)
for (const signs of seen) for (const sign of signs) counts[sign]! += 1

function learn(isKept: (weight: number) => boolean): Float64Array {
  const weights = new Float64Array(ids.size * size)
  const steps = new Float64Array(weights.length).fill(1)
  const odds = new Float64Array(size)
  for (let round = 0; round < 14 * places.length; round++) {
    const place = random(places.length)
    const signs = seen[place]!
    odds.fill(0)
    for (const sign of signs)
      for (let letter = 0; letter < size; letter++) odds[letter]! += weights[sign * size + letter]!
    let all = 0
    for (let letter = 0; letter < size; letter++) all += odds[letter] = Math.exp(odds[letter]!)
    for (let letter = 0; letter < size; letter++) {
      const error = Number(places[place]!.answer === letter) - odds[letter]! / all
      for (const sign of signs) {
        const at = sign * size + letter
        if (counts[sign]! < 2 || !isKept(at)) continue
        const slope = error - (0.3 * weights[at]!) / counts[sign]!
        steps[at]! += slope * slope
        weights[at]! += (0.4 * slope) / Math.sqrt(steps[at]!)
      }
    }
  }
  return weights
}

const first = learn(() => true)
const worth = Array.from(
  first,
  (weight, at) => Math.abs(weight) * Math.sqrt(Math.min(counts[Math.floor(at / size)]!, 60)),
)
const least = [...worth].sort((one, other) => other - one)[9000] ?? 0
const weights = learn((at) => worth[at]! > least)
const lines = [...ids].flatMap(([sign, id]) =>
  letters.flatMap((letter, index) => {
    const weight = Math.round(weights[id * size + index]! * 100)
    return Math.abs(weight) > 3 ? `${letter}${sign} ${weight}` : []
  }),
)
writeFileSync(
  new URL('../../backend/ai/writing/letters/text/labels.txt', import.meta.url),
  `${lines.sort().join('\n')}\n`,
)
console.log(`${places.length} words, ${lines.length} signs`)
