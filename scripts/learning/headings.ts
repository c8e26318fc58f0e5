import { readFileSync, writeFileSync } from 'node:fs'
import { articlesIn } from '#backend/ai/hub/knowledge/articles.ts'
import { withoutCourtesies } from '#backend/ai/presentations/text/courtesies.ts'
import { partsOf } from '#backend/ai/presentations/text/heading-chances.ts'
import { marksHeadings, unmarkedLines } from '#backend/ai/presentations/text/headings.ts'
import { looksOf } from '#backend/ai/presentations/text/line-looks.ts'
import { linesOf } from '#backend/ai/presentations/text/lines.ts'
// What is said beside a text has no headings, so that is learnt first.
import './headings-asides.ts'

// Learns from texts whose headings are known which lines head others, where nothing marks them:
// `npm run learn headings`. In the texts "§" stands before a heading and "¶" before what is said of the whole.

const rounds = 30
const fewest = 2

interface Text {
  text: string
  weight: number
}
interface Sample {
  size: number
  parts: { from: number; to: number; rest?: number; signs: number[] }[]
  /** The parts of the right reading. */
  right: Set<number>
  weight: number
}

const signs = new Map<string, number>()
const numberOf = (sign: string) => {
  if (!signs.has(sign)) signs.set(sign, signs.size)
  return signs.get(sign)!
}
let seed = 7
function random(below: number): number {
  seed = (seed * 1_103_515_245 + 12_345) % 2_147_483_648
  return (seed >> 8) % below
}

const plain = (line: string) => line.replace(/^[#§¶\s•*\d۰-۹.)-]+|[\s:：.]+$/g, '').replace(/\s+/g, ' ')

function read({ text, weight }: Text): Sample[] {
  const kinds = new Map(text.split('\n').map((line) => [plain(line), line[0]!]))
  const lines = unmarkedLines(withoutCourtesies(linesOf(text.replace(/^[§¶]/gm, ''))), marksHeadings(text))
  if (!lines || lines.length < 3) return []
  const looks = looksOf(lines)
  const kindOf = (index: number) => (index === 0 ? '' : kinds.get(plain(lines[index]!.text)))
  const heads = looks.flatMap((_, index) => (kindOf(index) === '§' ? [index] : []))
  const rest = heads.length > 0 ? looks.findIndex((_, index) => kindOf(index) === '¶') : -1
  const parts = partsOf(looks)
  const borders = [0, ...heads, looks.length]
  const right = new Set(
    borders.slice(1).map((to, index) => {
      const from = borders[index]!
      return parts.findIndex(
        (part) =>
          part.from === from && part.to === to && part.rest === (rest > from && to === looks.length ? rest : undefined),
      )
    }),
  )
  if (right.has(-1)) return []
  return [
    {
      size: looks.length,
      parts: parts.map((part) => ({ ...part, signs: part.signs.map(numberOf) })),
      right,
      weight,
    },
  ]
}

const own: Text[] = readFileSync(new URL('./headings/texts.txt', import.meta.url), 'utf8')
  .trim()
  .split('\n===\n')
  .map((text) => ({ text, weight: 1 }))
const decks: Text[] = articlesIn(new URL('../../backend/ai/presentations/text/topics/decks/', import.meta.url)).map(
  ({ title, sections }) => ({
    text: [
      title,
      ...sections.flatMap(({ heading, text }) => [
        `§${heading}`,
        ...text
          .split('\n')
          .filter(Boolean)
          .map((line) => line.replace(/^- /, '')),
      ]),
    ].join('\n'),
    weight: 0.1,
  }),
)
const apart = (text: string) => text.replace(/\n+§/g, '\n\n§')
const withBlanks = own
  .filter(({ text }) => (text.match(/^§/gm)?.length ?? 0) > 1)
  .map(({ text }) => ({ text: apart(text), weight: 0.3 }))
const sameNames = [
  ['علت ها', 'علل', 'دلایل', 'دلیل ها', 'عوامل'],
  ['نشانه ها', 'علائم'],
  ['فایده ها', 'فواید', 'مزایا', 'خوبی ها'],
  ['وسایل', 'وسایل لازم', 'مواد لازم'],
  ['مشکلات', 'مشکل ها', 'چالش ها'],
  ['راه حل ها', 'راهکارها', 'راه ها'],
]
/** «آلودگی آب» with «علت ها» first becomes «علت های آلودگی آب», which names the lines right below it. */
const named = own.flatMap(({ text }) => {
  const [, title, heading, rest] =
    /^(?![^\n]*[؟?:])([^\n]+)\n§(\S+(?: \S+)?[ \u200c]?ها|علل|دلایل|علائم|وسایل|مواد لازم|عوارض|عوامل|فواید|مزایا|معایب|مشکلات)\n([^§]+\n[^§]+\n§.+)$/s.exec(
      text,
    ) ?? []
  if (!title || !heading) return []
  const names = sameNames.find((same) => same.includes(heading)) ?? [heading]
  const name = names[random(names.length)]!.replace(/ها$/, 'های')
  return !/^(?:علت|دلیل|فواید|مزایا|انواع)/.test(title) ? [{ text: `${name} ${title}\n${rest}`, weight: 0.5 }] : []
})
const remarks = readFileSync(new URL('./headings/remarks.txt', import.meta.url), 'utf8')
  .trim()
  .split('\n')
const remarked = own
  .filter(
    ({ text }) =>
      /\n§/.test(text) && !text.includes('¶') && !/§(?:نتیجه|نکته|یاد|جمع|تماس|هزینه|قیمت)[^§]*$/.test(text),
  )
  .map(({ text }) => ({ text: `${text}\n¶${remarks[random(remarks.length)]}`, weight: 0.3 }))
const samples = [...own, ...decks, ...withBlanks, ...named, ...remarked].flatMap(read)

/** How much each part takes of all that may be meant. */
function shares({ parts, size }: Sample, weights: Float64Array): { worth: Float64Array; shares: Float64Array } {
  const sums = Float64Array.from(parts, (part) => part.signs.reduce((sum, sign) => sum + weights[sign]!, 0))
  const worth = sums.map((sum) => Math.exp(Math.min(sum, 50)))
  const above = new Float64Array(size + 1)
  const below = new Float64Array(size + 1)
  above[0] = 1
  below[size] = 1
  for (const [index, { from, to }] of parts.entries()) above[to]! += above[from]! * worth[index]!
  for (let index = parts.length - 1; index >= 0; index--)
    below[parts[index]!.from]! += worth[index]! * below[parts[index]!.to]!
  return {
    worth,
    shares: Float64Array.from(parts, ({ from, to }, index) => (above[from]! * worth[index]! * below[to]!) / below[0]!),
  }
}

const decay = 0.8
function learn(): Float64Array {
  const counts = new Float64Array(signs.size)
  for (const sample of samples)
    for (const part of sample.right) for (const sign of sample.parts[part]!.signs) counts[sign]! += 1
  const seen = new Float64Array(signs.size)
  for (const sample of samples) for (const sign of new Set(sample.parts.flatMap((part) => part.signs))) seen[sign]! += 1
  const weights = new Float64Array(signs.size)
  const steps = new Float64Array(signs.size).fill(1)
  const order = samples.map((_, index) => index)
  for (let round = 0; round < rounds; round++) {
    for (let index = order.length - 1; index > 0; index--) {
      const other = random(index + 1)
      ;[order[index], order[other]] = [order[other]!, order[index]!]
    }
    for (const index of order) {
      const sample = samples[index]!
      const slopes = new Map<number, number>()
      const { shares: taken } = shares(sample, weights)
      sample.parts.forEach((part, at) => {
        const error = sample.weight * (Number(sample.right.has(at)) - taken[at]!)
        if (Math.abs(error) > 1e-4) for (const sign of part.signs) slopes.set(sign, (slopes.get(sign) ?? 0) + error)
      })
      for (const [sign, error] of slopes) {
        if (seen[sign]! < fewest) continue
        const slope = error - (decay * weights[sign]!) / seen[sign]!
        steps[sign]! += slope * slope
        weights[sign]! += (0.3 * slope) / Math.sqrt(steps[sign]!)
      }
    }
  }
  return weights
}

const weights = learn()
const lines = [...signs]
  .filter(([, sign]) => Math.abs(weights[sign]!) > 0.05)
  .map(([name, sign]) => `${name} ${Math.round(weights[sign]! * 100)}`)
  .sort()
writeFileSync(
  new URL('../../backend/ai/presentations/text/heading-chances.txt', import.meta.url),
  `${lines.join('\n')}\n`,
)
console.log(`${samples.length} texts, ${lines.length} signs`)
