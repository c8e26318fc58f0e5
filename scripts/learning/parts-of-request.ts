import { readFileSync } from 'node:fs'
import { type Part, signsAt, wordsOf } from '#backend/ai/writing/letters/text/parts-of-request.ts'
import { random, type Sample, writeWeights } from './learn-weights.ts'

// Learns which words of a request are for whom: `npm run learn parts-of-request`. In the requests "[]" hold what is said to
// the writer, and "{}" the reader's name. More are made of frames, where R is a reader and S what is told.

const linesOf = (file: string) =>
  readFileSync(new URL(file, import.meta.url), 'utf8')
    .trim()
    .split('\n')
const one = (list: readonly string[]) => list[random(list.length)]!

const greetings = [
  'سلام',
  'سلام،',
  'سلام وقت بخیر',
  'خسته نباشید',
  'سلام خوبین',
  'سلام لطفا',
  'سلام من پرستارم',
  'سلام من مغازه دارم',
]
const thanks = [
  'ممنون',
  'مرسی',
  'خیلی ممنون',
  'با تشکر',
  'مودبانه باشه',
  'رسمی باشه لطفا',
  'کوتاه باشه',
  'محترمانه بنویس',
]
const furtherOrders = ['و بگو', 'بگو', '، بگو', 'و بنویس که', 'بعد بگو']

const frames = linesOf('./parts-of-request/frames.txt')
const readers = linesOf('./parts-of-request/readers.txt')
const messages = linesOf('./sentence-borders/messages.txt').map((line) =>
  line.replace(/ [/~]/g, random(3) === 0 ? '،' : ''),
)
const made = Array.from({ length: 5000 }, (_, index) => {
  const told = random(9) === 0 ? `${one(messages)} [${one(furtherOrders)}] ${one(messages)}` : one(messages)
  const frame = frames[index % frames.length]!.replace('R', `{${one(readers)}}`).replace('S', `] ${told} [`)
  return `[${random(3) === 0 ? one(greetings) : ''} ${frame} ${random(3) === 0 ? one(thanks) : ''}]`
})

function samplesOf(request: string): Sample[] {
  const parts: Part[] = []
  let text = ''
  let part: Part = 'told'
  for (const piece of request.split(/([[\]{}])/)) {
    const next = { '[': 'order', ']': 'told', '{': 'reader', '}': 'order' }[piece] as Part | undefined
    part = next ?? part
    if (next) continue
    text += piece
    parts.push(...wordsOf(piece).map(() => part))
  }
  const words = wordsOf(text)
  return words.flatMap((_, at) => {
    const before = parts.slice(0, at)
    const isTold = parts[at] === 'told'
    return [
      { signs: signsAt(words, at, before, 'told'), answer: Number(isTold) },
      ...(isTold ? [] : [{ signs: signsAt(words, at, before, 'reader'), answer: Number(parts[at] === 'reader') }]),
    ]
  })
}

const requests = [...linesOf('./parts-of-request/requests.txt'), ...made]
writeWeights(requests.flatMap(samplesOf), { file: 'writing/letters/text/parts-of-request.txt', most: 6000 })
