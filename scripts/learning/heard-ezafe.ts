import { readdirSync, readFileSync } from 'node:fs'
import { signsOf } from '#backend/ai/hub/text-tools/heard-ezafe.ts'
import { isAdjective, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { everydayRank } from '#backend/ai/hub/words/everyday-words.ts'
import { isPastStem, isVerb } from '#backend/ai/hub/words/verbs.ts'
import { random, type Sample, writeWeights } from './learn-weights.ts'

// Learns whether «ه» behind a word says "is" or is only a sound: `npm run learn heard-ezafe`. In the messages of
// heard-ezafe/messages.txt "~" stands behind each that is a sound; all others say "is" or belong to their word.

const linesOf = (file: URL) => readFileSync(file, 'utf8').trim().split('\n')
const clausesOf = (text: string) => text.split(/[،؛:.!؟?\n«»()]+/).map((clause) => clause.trim().split(/\s+/))
const isThing = (word = '') =>
  /^\p{L}{2,}[^\P{L}هاوی]$/u.test(word) &&
  (isNoun(word) || isAdjective(word)) &&
  everydayRank(word) !== undefined &&
  !isVerb(word) &&
  !isPastStem(word)

const sampleAt = (words: readonly string[], at: number, answer: number, weight: number): Sample => ({
  signs: signsOf(
    words[at]!.replace(/ه~?$/, ''),
    words.slice(0, at),
    words.slice(at + 1).map((word) => word.replace('~', '')),
  ),
  answer,
  weight,
})

const typed = linesOf(new URL('./heard-ezafe/messages.txt', import.meta.url)).flatMap((line) =>
  clausesOf(line).flatMap((words) =>
    words.flatMap((word, at) =>
      at < words.length - 1 && (word.endsWith('~') || (/..ه$/.test(word) && isThing(word.slice(0, -1))))
        ? sampleAt(words, at, word.endsWith('~') ? 1 : 0, 3)
        : [],
    ),
  ),
)

// What people say of things, and how it is written.
const pairs = linesOf(new URL('./spoken-choices/messages.txt', import.meta.url)).map((line) => line.split(' => '))
const messages = linesOf(new URL('./sentence-borders/messages.txt', import.meta.url)).map((line) =>
  line.replace(/ [/~]/g, ''),
)
const said = [...pairs.map(([text = '']) => text), ...messages].flatMap((text) =>
  clausesOf(text).flatMap((words) =>
    words.flatMap((word, at) =>
      at < words.length - 1 && /..ه$/.test(word) && isThing(word.slice(0, -1)) && !isNoun(word) && !isVerb(word)
        ? sampleAt(words, at, 0, 1)
        : [],
    ),
  ),
)

// In written Persian nearly every thing beside another one belongs to it.
const articles = new URL('../../backend/ai/hub/knowledge/articles/', import.meta.url)
const written = [
  ...readdirSync(articles).flatMap((name) => linesOf(new URL(name, articles))),
  ...pairs.map(([, form = '']) => form),
]
  .filter((line) => !/^[|#]/.test(line))
  .flatMap(clausesOf)
const belonging = written.flatMap((words) =>
  words.flatMap((word, at) =>
    isThing(word) &&
    isNoun(word) &&
    (isNoun(words[at + 1] ?? '') || isAdjective(words[at + 1] ?? '')) &&
    random(9) === 0
      ? sampleAt(words, at, 1, 0.5)
      : [],
  ),
)
// «هوا سرد است» and what somebody else says, without a mark between them.
const short = written.filter(({ length }) => length > 2 && length < 9)
const together = written
  .filter((words) => words.at(-1) === 'است' && words.length > 2 && isThing(words.at(-2)))
  .flatMap((words) => {
    const all = [...words.slice(0, -1), ...short[random(short.length)]!]
    return sampleAt(all, words.length - 2, 0, 0.5)
  })

console.log(typed.length, said.length, belonging.length, together.length)
writeWeights([...typed, ...said, ...belonging, ...together], { file: 'hub/text-tools/heard-ezafe.txt', most: 2500 })
