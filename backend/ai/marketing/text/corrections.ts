const word = /[\p{L}\p{M}\p{N}‌@%٪]+/gu
const wordsOf = (text: string): string[] => text.match(word) ?? []

interface Change {
  before: string[]
  after: string[]
  /** The words beside it, which tell one place from another. */
  previous?: string
  next?: string
}

/** Which words became which others; the longest run of words that both have stays. */
function changesBetween(old: readonly string[], present: readonly string[]): Change[] {
  const common = old.map(() => present.map(() => 0))
  const at = (i: number, j: number) => common[i]?.[j] ?? 0
  for (let i = old.length - 1; i >= 0; i--) {
    for (let j = present.length - 1; j >= 0; j--) {
      common[i]![j] = old[i] === present[j] ? at(i + 1, j + 1) + 1 : Math.max(at(i + 1, j), at(i, j + 1))
    }
  }
  const changes: Change[] = []
  let [i, j] = [0, 0]
  while (i < old.length || j < present.length) {
    const change: Change = { before: [], after: [], previous: old[i - 1] }
    while ((i < old.length || j < present.length) && !(i < old.length && old[i] === present[j])) {
      if (j >= present.length || (i < old.length && at(i + 1, j) >= at(i, j + 1))) change.before.push(old[i++]!)
      else change.after.push(present[j++]!)
    }
    if (change.before.length + change.after.length > 0) changes.push({ ...change, next: old[i] })
    i++
    j++
  }
  return changes
}

const gap = '[^\\p{L}\\p{N}]+'
const places = (words: readonly (string | undefined)[]) =>
  new RegExp(`(?<![\\p{L}\\p{N}‌])${words.join(gap)}(?![\\p{L}\\p{N}‌])`, 'gu')

/** Where the words stand in another text, with as many neighbours as are the same there. */
function applyTo(text: string, { before, after, previous, next }: Change): string {
  if (before.length === 0 && !previous) return text
  const anchored =
    before.length === 0 ? { old: [previous!], present: [previous!, ...after] } : { old: before, present: after }
  const neighbours = [
    [previous, next],
    [undefined, next],
    [previous, undefined],
    [undefined, undefined],
  ]
  for (const [left, right] of before.length === 0 ? [[undefined, next]] : neighbours) {
    const phrase = [left, ...anchored.old, right].filter((one) => one !== undefined)
    const found = text.match(places(phrase))
    // A single figure may be anything.
    if (!found || (phrase.length === 1 && (found.length > 1 || phrase[0]!.length < 3))) continue
    return text.replaceAll(found[0], (match) => match.replace(places(anchored.old), anchored.present.join(' ')))
  }
  return text
}

const linesOf = (text: string) => text.split('\n').filter((line) => wordsOf(line).length > 0)

const isAlike = (line: string, other: string) => {
  const words = wordsOf(line)
  const common = words.filter((one) => wordsOf(other).includes(one)).length
  return common > 0 && common * 2 >= Math.min(words.length, wordsOf(other).length)
}

interface Correction {
  /** Makes the same correction in another text. */
  apply: (text: string) => string
  /** Lines that are new, and those that are gone. */
  added: string[]
  removed: string[]
}

/** What somebody has corrected in a text, to hold wherever else the same is said. */
export function correctionIn(before: string, after: string): Correction {
  const gone = linesOf(before).filter((line) => !linesOf(after).includes(line))
  const fresh = linesOf(after).filter((line) => !linesOf(before).includes(line))
  const changes: Change[] = []
  const added = fresh.filter((line) => {
    const index = gone.findIndex((other) => isAlike(line, other))
    if (index < 0) return true
    changes.push(...changesBetween(wordsOf(gone[index]!), wordsOf(line)))
    gone.splice(index, 1)
    return false
  })
  return { apply: (text) => changes.reduce(applyTo, text), added, removed: gone }
}

/** A text after a correction: what was struck out is gone, what is new stands at its end. */
export function correctedText(text: string, { apply, added, removed }: Correction): string {
  const rest = removed.reduce((all, line) => {
    const words = wordsOf(line)
    return words.length > 0 ? all.replace(places(words), '') : all
  }, apply(text))
  const lines = rest.split('\n').filter((line) => /[\p{L}\p{N}]/u.test(line))
  return [...lines, ...added.filter((line) => !rest.includes(line))].join('\n')
}
