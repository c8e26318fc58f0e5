// Learns from judged answers how likely one is that may be given to a message of a talk. Each line of `likely-answers/`
// has what was asked, + or - and how an answer begins, and what was said before it: "title: message", the latest last.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { candidatesFor, type Signs, signsBeside, weighAlone } from '#backend/ai/hub/knowledge/likely-answers.ts'

const folder = new URL('./likely-answers/', import.meta.url)
const lines = readdirSync(folder).flatMap((name) => readFileSync(new URL(name, folder), 'utf8').trim().split('\n'))
const judged = lines.flatMap((line) => {
  const [question = '', answer = '', ...before] = line.split('\t')
  const turns = before.map((turn) => {
    const [, title = '', message = ''] = /^(.*): (.*)$/.exec(turn) ?? []
    return { title, message }
  })
  const likeliest = weighAlone(candidatesFor(question, turns))
  const found = likeliest.find(({ entry }) => entry.answer.replace(/\s+/g, ' ').startsWith(answer.slice(1)))
  return found ? [{ found, likeliest: likeliest.slice(0, 40), isRight: answer.startsWith('+') ? 1 : 0 }] : []
})

const chanceOf = (row: readonly number[], weights: readonly number[]) =>
  1 / (1 + Math.exp(-row.reduce((all, value, at) => all + value * weights[at]!, 0)))

/** Of each sign, and under `start` of none. */
function learn(samples: readonly Signs[], start: string): Map<string, number> {
  const names = Object.keys(samples[0]!)
  const rows = samples.map((signs) => [...names.map((name) => signs[name]!), 1])
  const weights = rows[0]!.map(() => 0)
  const steps = rows[0]!.map(() => 1e-6)
  for (let round = 0; round < 3000; round += 1) {
    const slopes = weights.map((weight, at) => (at < names.length ? -0.5 * weight : 0))
    for (const [index, row] of rows.entries()) {
      const error = judged[index]!.isRight - chanceOf(row, weights)
      for (const [at, value] of row.entries()) slopes[at]! += error * value
    }
    for (const [at, slope] of slopes.entries()) {
      steps[at] = 0.99 * steps[at]! + 0.01 * slope * slope
      weights[at]! += (0.01 * slope) / Math.sqrt(steps[at]!)
    }
  }
  const right = rows.filter((row, index) => chanceOf(row, weights) > 0.5 === (judged[index]!.isRight === 1))
  console.log(`${rows.length} answers, ${right.length} told rightly`)
  return new Map([start, ...names].map((name, at) => [name, Number(weights.at(at - 1)!.toFixed(2))]))
}

const alone = learn(
  judged.map(({ found }) => found.signs),
  '',
)
const beside = learn(
  judged.map(({ found, likeliest }) => signsBeside(found, weighAlone(likeliest, alone).slice(0, 10))),
  'beside others',
)
const file = new URL('../../backend/ai/hub/knowledge/likely-answers.txt', import.meta.url)
writeFileSync(file, `${[...alone, ...beside].map(([name, weight]) => `${name} ${weight}`).join('\n')}\n`)
console.log(`${lines.length - judged.length} lines tell of no answer that is known`)
