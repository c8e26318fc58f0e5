import { readFileSync } from 'node:fs'
import { articlesIn } from '#backend/ai/hub/knowledge/articles.ts'
import { signsOfAside } from '#backend/ai/presentations/text/aside-chances.ts'
import { sentencesOf } from '#backend/ai/presentations/text/sentences.ts'
import { random, writeWeights } from './learn-weights.ts'

// Learns what people say to whoever makes their slides, beside what they want to have on them.

const read = (file: string) => readFileSync(new URL(`./${file}.txt`, import.meta.url), 'utf8').trim()
// A "-" stands before what sounds like it and yet is of the text.
const lines = read('headings/asides').split('\n')
const asides = lines.filter((line) => !line.startsWith('- '))
const others = lines.filter((line) => line.startsWith('- ')).map((line) => line.slice(2))
const texts = [read('headings/texts'), read('sentence-worth/texts')]
  .join('\n')
  .split('\n')
  .filter((line) => !/^===$/.test(line))
  .map((line) => line.replace(/^[#§¶\s•*+=-]+/, ''))
  .flatMap((line) => [line, ...sentencesOf(line)])
const points = articlesIn(new URL('../../backend/ai/presentations/text/topics/decks/', import.meta.url)).flatMap(
  ({ sections }) => sections.flatMap(({ text }) => text.split('\n').map((line) => line.replace(/^- /, ''))),
)
const told = [...new Set(texts), ...points.filter(() => random(4) === 0)].filter((line) => line.length > 3)

writeWeights(
  [
    ...asides.map((line) => ({ signs: signsOfAside(line), answer: 1, weight: 4 })),
    ...others.map((line) => ({ signs: signsOfAside(line), answer: 0, weight: 4 })),
    ...told.map((line) => ({ signs: signsOfAside(line), answer: 0 })),
  ],
  { file: 'presentations/text/aside-chances.txt', most: 4000 },
)
