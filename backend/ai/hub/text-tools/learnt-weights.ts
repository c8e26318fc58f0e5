import { readFileSync } from 'node:fs'

/** The weights that `npm run learn` has written into a file, by their signs; read when they are first needed. */
export function weightsIn(file: URL): () => ReadonlyMap<string, number> {
  let learnt: Map<string, number> | undefined
  return () => {
    learnt ??= new Map(
      readFileSync(file, 'utf8')
        .trimEnd()
        .split('\n')
        .map((line): [string, number] => [
          line.slice(0, line.lastIndexOf(' ')),
          Number(line.slice(line.lastIndexOf(' '))),
        ]),
    )
    return learnt
  }
}

/** How likely something is by such weights, from all signs that speak for or against it. */
export function learntWeights(file: URL): (signs: readonly string[]) => number {
  const weights = weightsIn(file)
  return (signs) => {
    const sum = signs.reduce((sum, sign) => sum + (weights().get(sign) ?? 0), weights().get('') ?? 0)
    return 1 / (1 + Math.exp(-sum / 100))
  }
}

/** The words of a request, each with the marks and spaces before it. */
export const wordsWithGaps = (request: string): { text: string; gap: string; from: number; to: number }[] =>
  [...request.matchAll(/([^\p{L}\p{M}\p{N}\u200c]*)([\p{L}\p{M}\p{N}\u200c]+)/gu)].map(
    ({ 0: whole, 1: gap = '', 2: text = '', index }) => ({
      text,
      gap,
      from: index + gap.length,
      to: index + whole.length,
    }),
  )

/** A word and those beside it, by the names that views give them; `s`, `sp` and `sn` are of which kind they are. */
export const wordsAround = (at: number, one: (index: number) => string, kind: (index: number) => string) => ({
  w: one(at),
  p: one(at - 1),
  q: one(at - 2),
  n: one(at + 1),
  m: one(at + 2),
  s: kind(at),
  sp: kind(at - 1),
  sn: kind(at + 1),
})
