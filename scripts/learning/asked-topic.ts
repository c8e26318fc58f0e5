import { readFileSync } from 'node:fs'
import { articles, articlesIn } from '#backend/ai/hub/knowledge/articles.ts'
import { signsAt, wordsOf } from '#backend/ai/presentations/text/topics/asked-topic.ts'
import { random, type Sample, writeWeights } from './learn-weights.ts'

// Learns which words of a request name its topic: `npm run learn asked-topic`. In the requests "[]" hold it; more are made
// of frames, where T is what people hold talks about.

const linesOf = (file: string) =>
  readFileSync(new URL(`./asked-topic/${file}.txt`, import.meta.url), 'utf8')
    .trim()
    .split('\n')
const one = (list: readonly string[]) => list[random(list.length)]!

const decks = articlesIn(new URL('../../backend/ai/presentations/text/topics/decks/', import.meta.url))
const names = [...decks, ...articles()].flatMap(({ names }) => names).filter((name) => name.length > 2)
/** «تاریخچه …», «… و انواع آن» */
const asked = linesOf('parts')
const topicOf = () => {
  const name = one(names)
  return random(3) === 0 ? one(asked).replace('T', name) : name
}

const [frames, purposes, besides] = ['frames', 'purposes', 'besides'].map(linesOf) as [string[], string[], string[]]
const greetings = ['سلام', 'سلام،', 'سلام وقت بخیر', 'سلام خسته نباشید', 'با سلام', 'ببخشید', 'سلام لطفا', 'درود']

function made(index: number): string {
  const frame = frames[index % frames.length]!.replace('T', `[${topicOf()}]`)
  const isFirst = random(8) === 0
  return [
    random(4) === 0 ? one(greetings) : '',
    isFirst ? one(purposes) : '',
    frame,
    !isFirst && random(5) < 2 ? one(purposes) : '',
    random(4) === 0 ? one(besides) : '',
  ]
    .join(' ')
    .trim()
}

/** With half-spaces or without, as people type. */
const typed = (request: string) => (random(2) === 0 ? request.replaceAll('\u200c', ' ') : request)

function samplesOf(request: string, weight: number): Sample[] {
  const from = request.indexOf('[')
  const to = request.indexOf(']') - 1
  const words = wordsOf(request.replace(/[[\]]/g, ''))
  return words.map((word, at) => ({
    signs: signsAt(words, at),
    answer: Number(word.from >= from && word.to <= to),
    weight,
  }))
}

const requests = linesOf('requests')
writeWeights(
  [
    ...requests.flatMap((request) => samplesOf(request, 3)),
    ...Array.from({ length: 9000 }, (_, index) => samplesOf(typed(made(index)), 1)).flat(),
    ...Array.from({ length: 3000 }, () => samplesOf(typed(`[${topicOf()}]`), 1)).flat(),
  ],
  { file: 'presentations/text/topics/asked-topic.txt', most: 5000 },
)
