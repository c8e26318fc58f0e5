import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { surelyMarked } from '#backend/ai/hub/text-tools/sentence-marks.ts'
import { chancesOf, type Options, optionsAt, signsAt, tokensOf } from '#backend/ai/hub/text-tools/spoken-choices.ts'
import { withSureForms } from '#backend/ai/hub/text-tools/written-persian.ts'

// Learns from messages and their written form what spoken words mean beside others: `npm run learn spoken-choices`.

const rounds = 30

const wordsOf = (text: string) => tokensOf(text).flatMap(({ sign, word }) => (sign === '.' ? [] : [word]))
const alike = (one = '', other = '') => (one && other && one.slice(0, 3) === other.slice(0, 3) ? 1 : 0)

/** Which of the options stands in the written form, about where the word stands in the spoken one. */
function meantOf(
  options: Options,
  spoken: readonly string[],
  at: number,
  written: readonly string[],
): string | undefined {
  const scored = Object.entries(options).flatMap(([name, text]) => {
    const said = text ? wordsOf(text) : [spoken[at]!]
    return written.flatMap((_, place) => {
      const isHere = said.every((word, index) =>
        text ? written[place + index] === word : alike(written[place + index], word),
      )
      if (!isHere) return []
      const near = Math.abs(place / written.length - at / spoken.length)
      const beside = alike(written[place - 1], spoken[at - 1]) + alike(written[place + said.length], spoken[at + 1])
      return [{ name, score: said.length + beside - 4 * near + (text ? 0.5 : 0) }]
    })
  })
  const best = scored.sort((one, other) => other.score - one.score)[0]
  return best && best.score > 0.5 ? best.name : undefined
}

interface Sample {
  names: string[]
  signs: string[]
  meant: string
}

const samplesIn = (lines: readonly string[]) =>
  lines.flatMap((line): Sample[] => {
    const [text = '', form = ''] = line.replace('~ ', '').split(' => ')
    const tokens = tokensOf(withSureForms(surelyMarked(correctPersian(text).output)))
    const spoken = tokens.map(({ word }) => word)
    const written = wordsOf(form)
    return tokens.flatMap((_, at) => {
      const all = optionsAt(tokens, at)
      // Behind “~” verbs are written as they are said, whether what they tell lasts or not.
      const { have, theyHave, ...past } = all ?? {}
      const options = all && (line.startsWith('~') ? past : all)
      const meant = options && meantOf(options, spoken, at, written)
      return meant && Object.keys(options!).length > 1
        ? [{ names: Object.keys(options!), signs: signsAt(tokens, at), meant }]
        : []
    })
  })

const messages = readFileSync(new URL('./spoken-choices/messages.txt', import.meta.url), 'utf8')
  .trim()
  .split('\n')
// Good written Persian stays as it is.
const articles = new URL('../../backend/ai/hub/knowledge/articles/', import.meta.url)
const written = readdirSync(articles)
  .flatMap((name) => readFileSync(new URL(name, articles), 'utf8').split(/(?<=[.؟!])\s+|\n/))
  .filter((line) => /^[^|#«]{25,160}[.؟!]$/.test(line))
  .filter((_, index) => index % 6 === 0)
// What people say for the same words.
const asSaid = (line: string) => line.replace(/(?<= )(?:را|روی)(?= )/g, 'رو').replace(/(?<= )در(?= )/g, 'تو')
const samples = samplesIn([
  ...messages,
  ...written.flatMap((line) => [
    `${line} => ${line}`,
    ...(asSaid(line) === line ? [] : [`${asSaid(line)} => ${line}`]),
  ]),
])
const counts = new Map<string, number>()
for (const { signs, names } of samples)
  for (const sign of signs)
    for (const name of names) counts.set(`${name} ${sign}`, (counts.get(`${name} ${sign}`) ?? 0) + 1)

let seed = 7
function random(below: number): number {
  seed = (seed * 1_103_515_245 + 12_345) % 2_147_483_648
  return seed % below
}

const weights = new Map<string, number>()
const steps = new Map<string, number>()
for (let round = 0; round < rounds; round++) {
  for (let index = samples.length - 1; index > 0; index--) {
    const other = random(index + 1)
    ;[samples[index], samples[other]] = [samples[other]!, samples[index]!]
  }
  for (const { names, signs, meant } of samples) {
    const chances = chancesOf(names, signs, (sign) => weights.get(sign) ?? 0)
    for (const [index, name] of names.entries()) {
      const error = (name === meant ? 1 : 0) - chances[index]!
      for (const sign of signs) {
        const key = `${name} ${sign}`
        const count = counts.get(key)!
        if (count < 2) continue
        const weight = weights.get(key) ?? 0
        const slope = error - (0.5 * weight) / count
        const step = (steps.get(key) ?? 1) + slope * slope
        steps.set(key, step)
        weights.set(key, weight + (0.3 * slope) / Math.sqrt(step))
      }
    }
  }
}
const lines = [...weights]
  .filter(([, weight]) => Math.abs(weight) > 0.05)
  .map(([sign, weight]) => `${sign} ${Math.round(weight * 100)}`)
  .sort()
writeFileSync(new URL('../../backend/ai/hub/text-tools/spoken-choices.txt', import.meta.url), `${lines.join('\n')}\n`)
console.log(`${samples.length} words, ${lines.length} signs`)
