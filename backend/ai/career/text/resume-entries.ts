import { readPeriod, readRange, tidy, tidyCells, without } from './read-parts.ts'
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
  /** How many titles stand above a date. */
  let above = 0
  const hasRanges = lines.some(readRange)
  const isTitle = (line: string | undefined): line is string =>
    line !== undefined &&
    !isBullet(line) &&
    line.length < 80 &&
    (!/[.؛]$/.test(line) || / (?:Co|Inc|Ltd|Corp)\.$/.test(line)) &&
    !readPeriod(line)
  for (let at = 0; at < lines.length; at += 1) {
    const line = lines[at]!
    // «رشد ۲۵ درصدی فروش در سال ۱۴۰۰»
    const isWithin = hasRanges && / در (?:سال )?[\d۰-۹]{4}(?:$|[.،])/.test(line) && !readRange(line)
    const period = isBullet(line) || isWithin || line.length > 110 ? undefined : readPeriod(line)
    if (!period) {
      const last = entries.at(-1)
      if (last) last.lines.push(line)
      else loose.push(line)
      continue
    }
    const beside = tidyCells(without(line, period, '\t'))
    const head = beside ? [beside] : []
    const before = entries.at(-1)?.lines ?? loose
    // All dates have as many titles above them as the first.
    if (entries.length === 0) above = Math.min(loose.length, beside ? 1 : 2)
    for (let left = above; left > 0 && isTitle(before.at(-1)); left -= 1)
      head.unshift(tidyCells(withoutMark(before.pop()!)))
    while (
      head.length < 2 &&
      !head.some(isParted) &&
      above === 0 &&
      isTitle(lines[at + 1]) &&
      !/[\d۰-۹]/.test(lines[at + 1]!)
    )
      head.push(tidy(lines[(at += 1)]!))
    entries.push({ head, period, lines: entries.length === 0 ? loose.splice(0) : [] })
  }
  // «منشی، هلدینگ پارس، ۴ سال»: each says all.
  if (entries.length === 0 && loose.length > 1 && loose.every((line) => isParted(line) || howLong.test(line)))
    return loose.map((line) => ({
      head: [withoutMark(line).replace(howLong, '$&،')],
      period: undefined,
      lines: [],
    }))
  if (entries.length === 0 && loose.length > 0)
    return [{ head: loose.slice(0, 2), period: undefined, lines: loose.slice(2) }]
  return entries
}

/** «۲ سال پرستار …» */
const howLong = /^[\d۰-۹]+ (?:سال|ماه)(?= )/

/** Says all in one line. */
const isParted = (line: string) => /[،,|·–—\t]/.test(line)
