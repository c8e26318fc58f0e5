import { readFileSync } from 'node:fs'

/** How likely something is by weights that `scripts/learn-weights.ts` has written, from all signs that speak for or against it. */
export function learntWeights(file: URL): (signs: readonly string[]) => number {
  let learnt: Map<string, number> | undefined
  return (signs) => {
    learnt ??= new Map(
      readFileSync(file, 'utf8')
        .trimEnd()
        .split('\n')
        .map((line): [string, number] => [
          line.slice(0, line.lastIndexOf(' ')),
          Number(line.slice(line.lastIndexOf(' '))),
        ]),
    )
    const sum = signs.reduce((sum, sign) => sum + (learnt!.get(sign) ?? 0), learnt.get('') ?? 0)
    return 1 / (1 + Math.exp(-sum / 100))
  }
}
