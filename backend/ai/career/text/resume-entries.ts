import { duration } from './dates.ts'
import { isBullet, withoutMark } from './list-marks.ts'
import { isCity, readPeriod, readRange, tidyCells, without } from './read-parts.ts'

export interface Entry {
  /** What stands beside and above its date. */
  head: string[]
  period: ReturnType<typeof readPeriod>
  lines: string[]
  /** It is clear where it begins. */
  isSure: boolean
}

/** «(۳ سال و ۴ ماه)», "· 3 yrs 4 mos": the dates beside it say so too. */
const sumOfDates =
  /\s*(?:[·•|-]\s*|\()(?:(?:less than )?(?:a|[\d۰-۹]+) ?(?:yrs?|years?|mos?|months?|سال|ماه)(?:,? (?:و )?)?){1,2}\)?\s*$/i

/** "Unilever", "9 years", and then each title that somebody had there: the company stands above each of them. */
function withGroups(lines: readonly string[]): string[] {
  const isSum = (line: string | undefined) => /^(?:\d+ (?:yrs?|years?|mos?|months?) ?){1,2}$/i.test(line ?? '')
  if (!lines.some(isSum)) return [...lines]
  let company = ''
  return lines.flatMap((line, at) => {
    if (isSum(lines[at + 1])) company = line
    if (isSum(line) || line === company) return []
    return company && readRange(lines[at + 1] ?? '') ? [company, line] : [line]
  })
}

/** «عضو سازمان نظام مهندسی»: says nothing of the job above. */
export const ofOwner = /^(?:عضو|عضویت|سواد|نام|متولد|ساکن|آشنا|آشنایی|مسلط|تسلط|دارای|دارنده|گواهی|مدرک|کارت|member)/i

/** The lines without the marks that only tell where each entry begins. */
function withoutMarks(all: readonly string[], left: string[]): string[] {
  const [first = '', second = ''] = all
  // «۱. شرکت …» above each title
  if (isBullet(first) && !isBullet(second) && second && !readPeriod(first)) {
    const [mark] = /^\D/.exec(first) ?? []
    const isFirstLine = (line: string) => isBullet(line) && (mark ? line.startsWith(mark) : /^[\d۰-۹]/.test(line))
    return all.map((line) => (isFirstLine(line) ? withoutMark(line) : line))
  }
  // Some make a list of their jobs, each a point of its own. Between them «تدریس» is a heading.
  if (!all.some(readPeriod) || all.some((line) => readPeriod(line) && !isBullet(line))) return [...all]
  const isOther = (line: string) => !isBullet(line) && (line.split(' ').length < 4 || ofOwner.test(line))
  left.push(...all.filter(isOther))
  return all.filter((line) => !isOther(line)).map((line) => (isBullet(line) ? withoutMark(line) : `• ${line}`))
}

/** How much stands beside a date: neither title nor place, one of them, or all. */
export type Told = 'nothing' | 'some' | 'all'

/** Cuts a section where its dates stand: each has its titles beside it, above or below, and then its details. */
export function entriesOf(
  told: readonly string[],
  left: string[],
  toldBeside: (beside: string) => Told,
  titles = 2,
): Entry[] {
  // «اپراتور شرکت زمزم (سه سال)»
  const all = told.map((line) => line.replace(lengthAside, '، $1').replace(lengthBehind, '، $1'))
  // «منشی، هلدینگ پارس، ۴ سال»: each says all.
  if (all.length > 1 && !all.every(readPeriod) && all.every((line) => readRange(line) || howLong.test(line)))
    return all.map(entryInLine)
  const lines = withGroups(withoutMarks(all, left))
    .map((line) => (readRange(line) ? line.replace(sumOfDates, '') : line))
    .filter((line, at, all) => !(line.startsWith('(') && readRange(all[at - 1] ?? '') && !line.replace(sumOfDates, '')))
  const entries: Entry[] = []
  const loose: string[] = []
  // «۳ سال» where others have their dates
  const isUndated = !lines.some(readPeriod)
  const periodIn = (line: string) =>
    readPeriod(line) ?? (isUndated && isLength.test(line) ? { index: 0, length: 0 } : undefined)
  const hasRanges = lines.some(readRange)
  const isTitle = (line: string | undefined): line is string =>
    line !== undefined &&
    !isBullet(line) &&
    line.length < 80 &&
    (!/[.؛]$/.test(line) || / (?:Co|Inc|Ltd|Corp)\.$/.test(line)) &&
    !periodIn(line)
  /** How many titles stand above a date, and how many may stand below it. */
  let [above, below] = [0, 0]
  for (let at = 0; at < lines.length; at += 1) {
    const line = lines[at]!
    // «رشد ۲۵ درصدی فروش در سال ۱۴۰۰»
    const isWithin = hasRanges && / در (?:سال )?[\d۰-۹]{4}(?:$|[.،])/.test(line) && !readRange(line)
    const period = isBullet(line) || isWithin || line.length > 110 ? undefined : periodIn(line)
    if (!period) {
      const last = entries.at(-1)
      if (last) last.lines.push(line)
      else loose.push(line)
      continue
    }
    const beside = tidyCells(without(line, period, '\t'))
    // "Sales Supervisor, Golrang (2019 – 2023): managed a team of 8"
    const [, before = beside, behind = ''] =
      period.index > 1 ? (/^(.+?)(?:\t?\s*:|\t\s*[-–—])\s*(\S.*)$/.exec(beside) ?? []) : []
    // «آزمایشگاه سلیمی (۱۳۹۵ - ۱۳۹۷): نمونه‌گیری»: what stands behind the date was done there.
    const isDetail = behind !== '' && (toldBeside(before) === 'all' || /\t\s*:/.test(beside))
    const head = beside ? [isDetail ? tidyCells(before) : beside] : []
    const earlier = entries.at(-1)?.lines ?? loose
    // All dates have as many titles above them as the first.
    if (entries.length === 0) {
      // Title, company and city, each in a line of its own.
      const most = titles + (loose.length > titles && isCity(loose.at(-1)!) ? 1 : 0)
      const missing = { nothing: most, some: 1, all: 0 }[toldBeside(beside)]
      above = Math.min(loose.length, missing)
      below = above === 0 && !isParted(beside) ? Math.min(missing, 2) : 0
    }
    for (let missing = above; missing > 0 && isTitle(earlier.at(-1)); missing -= 1)
      head.unshift(tidyCells(withoutMark(earlier.pop()!)))
    const isMissing = () => head.length < below + (beside ? 1 : 0) && toldBeside(head.join('\t')) !== 'all'
    while (isMissing() && isTitle(lines[at + 1]) && !ofOwner.test(lines[at + 1]!) && !/[\d۰-۹]/.test(lines[at + 1]!))
      head.push(tidyCells(lines[(at += 1)]!))
    // What is left above the first date belongs to no job, or to all.
    const isSure = entries.length > 0 || loose.length === 0 || above === 0
    entries.push({ head, period, lines: isDetail ? [behind] : [], isSure })
    left.push(...loose.splice(0))
  }
  if (entries.length > 0 || loose.length === 0) return entries
  return loose.length > 1 && loose.every(isParted)
    ? loose.map((line) => ({ head: [withoutMark(line)], period: undefined, lines: [], isSure: true }))
    : [inTitles(loose, isTitle)]
}

/** Without any date: its first lines are what it is called. */
function inTitles(all: readonly string[], isTitle: (line: string | undefined) => boolean): Entry {
  const lines = all.every(isBullet) ? all.map(withoutMark) : all
  const end = lines.findIndex((line, at) => at > 1 || !isTitle(line))
  const head = lines.slice(0, end < 0 ? undefined : Math.max(end, 1))
  return { head, period: undefined, lines: lines.slice(head.length), isSure: lines.length < 3 }
}

function entryInLine(line: string): Entry {
  const text = withoutMark(line)
  const period = readRange(text)
  const undated = text.replace(/^[\d۰-۹]+ (?:سال|ماه)(?: و نیم)?(?= )/, '$&،').replace(' به مدت ', '، ')
  return { head: [tidyCells(period ? without(text, period, '\t') : undated)], period, lines: [], isSure: true }
}

/** «۲ سال پرستار …», «… – سه سال» */
const howLong = new RegExp(`^[\\d۰-۹]+ (?:سال|ماه) |(?:[،,–—\\t-]| به مدت) ?${duration}$`, 'u')

const lengthAside = / ?\(((?:حدود )?\S+ (?:سال|ماه)(?: و (?:نیم|\S+ ماه))?)\)$/

/** «منشی مطب دکتر رفیعی ۲ سال» */
const lengthBehind =
  /(?<=^(?!سوابق|سابقه)[^\d۰-۹،,]+[^\d۰-۹،,\s–—-])(?<! به مدت) ((?:[\d۰-۹]+|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده) (?:سال|ماه)(?: و نیم)?)$/u

const isLength = new RegExp(`^${duration}$`, 'u')

/** Says all in one line. */
const isParted = (line: string) => /[،,|·–—\t]|\s-\s/.test(line)
