import { readPeriod, tidy, tidyCells, without } from './read-parts.ts'
import { isBullet, withoutMark } from './resume-parts.ts'

export interface Entry {
  /** What stands beside and above its date. */
  head: string[]
  period: ReturnType<typeof readPeriod>
  lines: string[]
}

/** Cuts a section where its dates stand: each has its titles beside it, above or below, and then its details. */
export function entriesOf(all: readonly string[]): Entry[] {
  const entries: Entry[] = []
  // Some make a list of their jobs, each a point of its own.
  const isList = all.some(readPeriod) && all.every((line) => isBullet(line) || !readPeriod(line))
  const lines = isList ? all.map(withoutMark) : all
  const loose: string[] = []
  let areAbove = false
  const isTitle = (line: string | undefined): line is string =>
    line !== undefined &&
    !isBullet(line) &&
    line.length < 80 &&
    (!/[.؛]$/.test(line) || / (?:Co|Inc|Ltd|Corp)\.$/.test(line)) &&
    !readPeriod(line)
  for (let at = 0; at < lines.length; at += 1) {
    const line = lines[at]!
    const period = isBullet(line) || line.length > 110 ? undefined : readPeriod(line)
    if (!period) {
      const last = entries.at(-1)
      if (last) last.lines.push(line)
      else loose.push(line)
      continue
    }
    const beside = tidyCells(without(line, period, '\t'))
    const head = beside ? [beside] : []
    const before = entries.at(-1)?.lines ?? loose
    // Where the first date has titles above it, all others have too.
    if (entries.length === 0) areAbove = loose.length > 0
    while (head.length < 2 && areAbove && (beside || !head.some(isParted)) && isTitle(before.at(-1)))
      head.unshift(tidyCells(withoutMark(before.pop()!)))
    while (head.length < 2 && !head.some(isParted) && !areAbove && isTitle(lines[at + 1]))
      head.push(tidy(lines[(at += 1)]!))
    entries.push({ head, period, lines: entries.length === 0 ? loose.splice(0) : [] })
  }
  if (entries.length === 0 && loose.length > 0)
    return [{ head: loose.slice(0, 2), period: undefined, lines: loose.slice(2) }]
  return entries
}

/** Says all in one line. */
const isParted = (line: string) => /[،,|·–—\t]/.test(line)
