import { writeFileSync } from 'node:fs'

const rounds = 40

let seed = 7
/** The same numbers on every machine, so that the same texts give the same weights. */
export function random(below: number): number {
  seed = (seed * 1_103_515_245 + 12_345) % 2_147_483_648
  return seed % below
}

/** Another order for each round. */
export function shuffle(order: number[], pick = random): void {
  for (let index = order.length - 1; index > 0; index--) {
    const other = pick(index + 1)
    ;[order[index], order[other]] = [order[other]!, order[index]!]
  }
}

export interface Sample {
  signs: readonly string[]
  /** From 0, surely not, to 1. */
  answer: number
  weight?: number
}

/** Weighs the signs by which a yes is told from a no; of those that tell most, each a line with its weight in hundredths. */
export function learntWeights(
  samples: readonly Sample[],
  { most, restraint = 0.7 }: { most: number; restraint?: number },
) {
  const places = new Map<string, number>()
  const seen = samples.map(({ signs }) =>
    signs.map((sign) => {
      if (!places.has(sign)) places.set(sign, places.size)
      return places.get(sign)!
    }),
  )
  const counts = new Uint32Array(places.size)
  for (const signs of seen) for (const sign of signs) counts[sign]! += 1

  /** The last weight is that of no sign at all. */
  function learn(isAllowed: (sign: number) => boolean): Float64Array {
    const weights = new Float64Array(places.size + 1)
    const steps = new Float64Array(places.size + 1).fill(1)
    const order = samples.map((_, index) => index)
    for (let round = 0; round < rounds; round++) {
      shuffle(order)
      for (const index of order) {
        const { answer, weight = 1 } = samples[index]!
        const used = [...seen[index]!.filter(isAllowed), places.size]
        const sum = used.reduce((sum, sign) => sum + weights[sign]!, 0)
        const error = weight * (answer - 1 / (1 + Math.exp(-sum)))
        for (const sign of used) {
          const slope = error - (restraint * weights[sign]!) / (counts[sign] ?? samples.length)
          steps[sign]! += slope * slope
          weights[sign]! += (0.4 * slope) / Math.sqrt(steps[sign]!)
        }
      }
    }
    return weights
  }

  const all = learn((sign) => counts[sign]! > 1)
  const worth = (sign: number) => Math.abs(all[sign]!) * Math.sqrt(Math.min(counts[sign]!, 60))
  const kept = new Set([...places.values()].sort((one, other) => worth(other) - worth(one)).slice(0, most))
  const weights = learn((sign) => kept.has(sign))
  const lines = [...places]
    .filter(([, sign]) => kept.has(sign) && Math.abs(weights[sign]!) > 0.03)
    .map(([name, sign]) => `${name} ${Math.round(weights[sign]! * 100)}`)
    .sort((one, other) => Number.parseInt(one, 10) - Number.parseInt(other, 10) || (one < other ? -1 : 1))
  return [` ${Math.round(weights.at(-1)! * 100)}`, ...lines]
}

/** Learns from the samples, and writes the weights into a file of the AI tools. */
export function writeWeights(
  samples: readonly Sample[],
  { file, ...how }: { file: string; most: number; restraint?: number },
) {
  const lines = learntWeights(samples, how)
  writeFileSync(new URL(`../../backend/ai/${file}`, import.meta.url), `${lines.join('\n')}\n`)
  console.log(`${samples.length} samples, ${lines.length - 1} signs`)
}
