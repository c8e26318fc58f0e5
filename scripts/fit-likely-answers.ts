// Learns from judged answers how likely one is that may be given to a message of a talk. Each line of `likely-answers/`
// has what was asked, + or - and how an answer begins, and what was said before it: "title: message", the latest last.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { likelyAnswers, type Signs } from '#backend/ai/hub/knowledge/likely-answers.ts'

const folder = new URL('./likely-answers/', import.meta.url)
const lines = readdirSync(folder).flatMap((name) => readFileSync(new URL(name, folder), 'utf8').trim().split('\n'))
const samples: { signs: Signs; isRight: number }[] = []
let lost = 0
for (const line of lines) {
  const [question = '', judged = '', ...before] = line.split('\t')
  const turns = before.map((turn) => {
    const [, title = '', message = ''] = /^(.*): (.*)$/.exec(turn) ?? []
    return { title, message }
  })
  const found = likelyAnswers(question, turns).find(({ entry }) =>
    entry.answer.replace(/\s+/g, ' ').startsWith(judged.slice(1)),
  )
  if (found) samples.push({ signs: found.signs, isRight: judged.startsWith('+') ? 1 : 0 })
  else lost += 1
}

const names = Object.keys(samples[0]!.signs)
const rows = samples.map(({ signs }) => [...names.map((name) => signs[name]!), 1])
const weights = rows[0]!.map(() => 0)
const steps = rows[0]!.map(() => 1e-6)
for (let round = 0; round < 3000; round += 1) {
  const slopes = weights.map((weight, at) => (at < names.length ? -0.5 * weight : 0))
  for (const [index, row] of rows.entries()) {
    const total = row.reduce((all, value, at) => all + value * weights[at]!, 0)
    const error = samples[index]!.isRight - 1 / (1 + Math.exp(-total))
    for (const [at, value] of row.entries()) slopes[at]! += error * value
  }
  for (const [at, slope] of slopes.entries()) {
    steps[at] = 0.99 * steps[at]! + 0.01 * slope * slope
    weights[at]! += (0.01 * slope) / Math.sqrt(steps[at]!)
  }
}
const file = new URL('../backend/ai/hub/knowledge/likely-answers.txt', import.meta.url)
writeFileSync(
  file,
  `${['', ...names].map((name) => `${name} ${(name ? weights[names.indexOf(name)]! : weights.at(-1)!).toFixed(2)}`).join('\n')}\n`,
)
const isRight = (index: number) =>
  rows[index]!.reduce((all, value, at) => all + value * weights[at]!, 0) > 0 === (samples[index]!.isRight === 1)
console.log(
  `${samples.length} answers, ${samples.filter((_, index) => isRight(index)).length} told rightly, ${lost} not found`,
)
