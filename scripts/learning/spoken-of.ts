import { readFileSync } from 'node:fs'
import { kindAt, signsAt } from '#backend/ai/writing/letters/text/to-reader/spoken-of.ts'
import { tokensOf } from '#backend/ai/writing/letters/text/to-reader/words.ts'
import { writeWeights } from './learn-weights.ts'

// Learns which words of a message speak of its reader: `npm run learn spoken-of`. In the messages the reader stands before
// "|", and "*" behind each word that is said of them.

const samples = readFileSync(new URL('./spoken-of/messages.txt', import.meta.url), 'utf8')
  .trim()
  .split('\n')
  .flatMap((line) => {
    const [reader = '', told = ''] = line.split('| ')
    const words = tokensOf(told.replaceAll('*', ''))
    const isReader = [...told.matchAll(/[\p{L}\p{M}\p{N}\u200c]+(\*?)/gu)].map(([, star]) => star === '*')
    return [...words.keys()]
      .filter((at) => kindAt(words, at))
      .map((at) => ({
        signs: signsAt(words, at, isReader, { reader, isQuestion: told.endsWith('؟') }),
        answer: Number(isReader[at]),
      }))
  })
writeWeights(samples, { file: 'writing/letters/text/to-reader/spoken-of.txt', most: 6000 })
