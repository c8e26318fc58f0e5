/** What differs between two texts, without the lines at the beginning and the end that both have. */
export function changedLines(before: string, after: string): [before: string, after: string] {
  if (before === after) return [before, after]
  const old = before.split('\n')
  const present = after.split('\n')
  const shortest = Math.min(old.length, present.length)
  let start = 0
  while (start < shortest && old[start] === present[start]) start++
  let end = 0
  while (end < shortest - start && old.at(-1 - end) === present.at(-1 - end)) end++
  const changed = (lines: string[]) => lines.slice(start, lines.length - end).join('\n')
  return [changed(old), changed(present)]
}
