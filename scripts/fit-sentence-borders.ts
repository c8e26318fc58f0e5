import { readFileSync, writeFileSync } from 'node:fs'
import { signsAt, stretchesOf } from '#backend/ai/hub/text-tools/sentence-borders.ts'

// Learns from messages whose borders are known where sentences end that are typed without a mark:
// `node scripts/run.mjs fit-sentence-borders`. In the messages " /" stands at a border, and " ~" where a comma may stand or not.

const rounds = 40
const keptSigns = 5000
const joins = /^(?:و|ولی|اما|چون|وگرنه|زیرا)$/

interface Message {
  words: ReturnType<typeof stretchesOf>[number]
  /** Behind each word: 1 for a border, 0 for none. */
  ends: (number | undefined)[]
}

function read(line: string): Message[] {
  const marks = new Map<number, string>()
  let text = ''
  for (const piece of line.split(/( [/~])/)) {
    if (/^ [/~]$/.test(piece)) marks.set(text.length, piece.trim())
    else text += piece
  }
  const [words = [], ...more] = stretchesOf(text)
  if (more.length > 0) return []
  const isVerb = ({ sign }: (typeof words)[number]) => sign.startsWith('V')
  const ends = words.map((word, at) => {
    const next = words[at + 1]
    // Before «و» a sentence ends, too, though no comma shows it.
    if (next && joins.test(next.word))
      return isVerb(word) && words.slice(at + 2).some(isVerb) ? 1 : next.word === 'و' ? 0 : undefined
    const mark = marks.get(word.end)
    return mark === '~' ? undefined : mark ? 1 : 0
  })
  return [{ words, ends }]
}

let seed = 7
function random(below: number): number {
  seed = (seed * 1_103_515_245 + 12_345) % 2_147_483_648
  return seed % below
}

const messages = readFileSync(new URL('./sentence-borders/messages.txt', import.meta.url), 'utf8')
  .trim()
  .split('\n')
  .flatMap(read)
// Two messages in a row have a border between them.
const short = messages.filter(({ words }) => words.length < 13)
const pairs = Array.from({ length: 2600 }, () => [short[random(short.length)]!, short[random(short.length)]!] as const)
  .filter(([, second]) => !joins.test(second.words[0]!.word))
  .map(([first, second]) => ({
    words: [...first.words, ...second.words],
    ends: [...first.ends.slice(0, -1), 1, ...second.ends],
  }))

const places = new Map<string, number>()
const samples: { signs: number[]; isEnd: number; weight: number }[] = []
for (const [index, { words, ends }] of [...messages, ...pairs].entries()) {
  let from = 0
  for (const [at, end] of ends.slice(0, -1).entries()) {
    const signs = signsAt(words, from, at).map((sign) => {
      if (!places.has(sign)) places.set(sign, places.size)
      return places.get(sign)!
    })
    if (end !== undefined) samples.push({ signs, isEnd: end, weight: index < messages.length ? 1 : 0.4 })
    if (end === 1) from = at + 1
  }
}

const counts = new Uint32Array(places.size)
for (const { signs } of samples) for (const sign of signs) counts[sign]! += 1

/** Weighs the signs that are allowed, and how likely a border is without any. */
function learn(isAllowed: (sign: number) => boolean): Float64Array {
  const weights = new Float64Array(places.size + 1)
  const steps = new Float64Array(places.size + 1).fill(1)
  const order = samples.map((_, index) => index)
  for (let round = 0; round < rounds; round++) {
    for (let index = order.length - 1; index > 0; index--) {
      const other = random(index + 1)
      ;[order[index], order[other]] = [order[other]!, order[index]!]
    }
    for (const index of order) {
      const { signs, isEnd, weight } = samples[index]!
      const used = [...signs.filter(isAllowed), places.size]
      const sum = used.reduce((sum, sign) => sum + weights[sign]!, 0)
      const error = weight * (isEnd - 1 / (1 + Math.exp(-sum)))
      for (const sign of used) {
        const slope = error - (0.7 * weights[sign]!) / (counts[sign] ?? samples.length)
        steps[sign]! += slope * slope
        weights[sign]! += (0.4 * slope) / Math.sqrt(steps[sign]!)
      }
    }
  }
  return weights
}

const all = learn((sign) => counts[sign]! > 1)
const worth = (sign: number) => Math.abs(all[sign]!) * Math.sqrt(Math.min(counts[sign]!, 60))
const kept = new Set([...places.values()].sort((one, other) => worth(other) - worth(one)).slice(0, keptSigns))
const weights = learn((sign) => kept.has(sign))
const lines = [...places]
  .filter(([, sign]) => kept.has(sign) && Math.abs(weights[sign]!) > 0.03)
  .map(([name, sign]) => `${name} ${Math.round(weights[sign]! * 100)}`)
  .sort((one, other) => Number.parseInt(one, 10) - Number.parseInt(other, 10) || (one < other ? -1 : 1))
const file = new URL('../backend/ai/hub/text-tools/sentence-borders.txt', import.meta.url)
writeFileSync(file, `${[` ${Math.round(weights.at(-1)! * 100)}`, ...lines].join('\n')}\n`)
console.log(`${messages.length} messages, ${lines.length} signs`)
