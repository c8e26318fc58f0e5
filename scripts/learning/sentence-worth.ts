import { readFileSync, writeFileSync } from 'node:fs'
import { signsAt } from '#backend/ai/hub/text-tools/sentence-worth.ts'
import { learntWeights } from './learn-weights.ts'

// Learns from texts whose sentences are marked, which ones a summary may do without:
// `npm run learn sentence-worth`. Before a sentence stands "+" where a reader who has only the summary would miss it,
// "=" for a detail, and "-" for what nobody misses. Greetings and thanks are left out there, as they are before each summary.

const answers = { '+': 1, '=': 0.25, '-': 0 }

const texts = readFileSync(new URL('./sentence-worth/texts.txt', import.meta.url), 'utf8')
  .trim()
  .split(/^# .*\n/m)
  .slice(1)
  .map((text) => text.trim().split('\n'))

const samples = texts.flatMap((lines) => {
  const sentences = lines.map((line) => line.slice(1))
  return lines.map((line, at) => ({
    signs: signsAt(sentences, at),
    answer: answers[line[0] as keyof typeof answers],
    weight: 1,
  }))
})

const lines = learntWeights(samples, { most: 4000, restraint: 3 })
const file = new URL('../../backend/ai/hub/text-tools/sentence-worth.txt', import.meta.url)
writeFileSync(file, `${lines.join('\n')}\n`)
console.log(`${texts.length} texts, ${lines.length} signs`)
