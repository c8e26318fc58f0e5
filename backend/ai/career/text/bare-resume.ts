/*
 * Puts headings into a resume typed as a bare list of lines, so that its jobs, studies, languages
 * and skills can be told apart. `withHeadings` first has `inOneLine` join titles, places and dates
 * that stand in separate lines, then asks `kinds` about each line and inserts a heading where the
 * kind changes. Prose, short Persian notes and lists whose dates can't be assigned come back as
 * they were.
 */
import { languageOf } from '../career-facts.ts'
import { withPlainDates, withWholeYears } from './dates.ts'
import { labelOf } from './labelled-entries.ts'
import { isBullet } from './list-marks.ts'
import { endsAsRole, isTold } from './position-names.ts'
import { listed, readRange, tidy, without } from './read-parts.ts'
import { headingOf, school } from './resume-headings.ts'
import { isWorkplace } from './roles-and-places.ts'
import { findDegrees, findLanguages, findSkills } from './vocabulary.ts'

const rangeIn = (line: string) => readRange(withWholeYears(withPlainDates(line)))

/** "University of Art, Tehran" above "MA Museum Studies, 2013" */
const beginsStudies = (lines: readonly string[], at: number): boolean =>
  school.test(lines[at] ?? '') && !rangeIn(lines[at]!) && findDegrees(lines[at + 1] ?? '')[0]?.index === 0

/** "Employer: …" above "Role: …": the dates come later. */
const beginsForm = (lines: readonly string[], at: number): boolean =>
  lines.slice(at, at + 2).filter((line) => /^(?:role|company)$/.test(labelOf(line.split(':')[0]!) ?? '')).length === 2

/** "Asma Hospital, Tehran" above "Therapist, 2016 – 2020" */
const beginsJob = (lines: readonly string[], at: number): boolean => {
  // For "Therapist, 2016 – 2020" the range is taken out and one part, "Therapist", is left. More
  // parts would mean that the line names its own employer.
  const next = lines[at + 1] ?? ''
  const range = rangeIn(next)
  const beside = range ? listed(without(withPlainDates(next), range)) : []
  return beside.length === 1 && endsAsRole(beside[0]!) && isWorkplace(lines[at]!) && !rangeIn(lines[at]!)
}

/**
 * The first match wins, so the order matters: a study with its years also holds a date range and
 * would pass for a job if Experience came first.
 */
const kinds: [
  english: string,
  persian: string,
  isMeant: (line: string, lines: readonly string[], at: number) => boolean,
][] = [
  [
    'Education',
    'تحصیلات',
    (line, lines, at) =>
      (findDegrees(line).length > 0 && school.test(line) && !listed(line).some(endsAsRole)) ||
      beginsStudies(lines, at) ||
      beginsStudies(lines, at - 1),
  ],
  [
    'Experience',
    'سوابق کاری',
    (line, lines, at) => rangeIn(line) !== undefined || beginsForm(lines, at) || beginsJob(lines, at),
  ],
  [
    'Languages',
    'زبان‌ها',
    (line) => /^(?:[A-Z][a-z]+ ?(?:[–:-]|\() ?[\w ]+\)?(?:, |$))+$/.test(line) && findLanguages(line).length > 0,
  ],
  ['Skills', 'مهارت‌ها', (line) => listed(line).length > 2 && findSkills(line).length > 0 && !/[.:]/.test(line)],
]

/** A bare list of jobs and the like, with the headings that it lacks. */
export function withHeadings(all: readonly string[]): string[] {
  // Undefined means that nobody can tell which title a date belongs to; headings would then only
  // fix a wrong reading.
  const lines = inOneLine(all)
  if (!lines) return [...all]
  if (lines.some(isTold) && lines.filter(rangeIn).length < 2) return [...all]
  // Persian notes are read as prose, but for titles and dates in lines of their own.
  const isNote = lines.length < 6 || lines.some(isTold) || lines.filter(rangeIn).length < 2
  // Equal lengths mean that `inOneLine` joined nothing; a note whose lines were joined is a list
  // after all.
  if (
    isNote &&
    lines.length === all.length &&
    !lines.some(headingOf) &&
    lines.some((line) => languageOf(line) === 'fa')
  )
    return [...all]
  let last = ''
  // True while the lines stand under a heading that the writer typed.
  let isGiven = false
  return lines.flatMap((line, at) => {
    if (headingOf(line)) {
      isGiven = true
      last = line
      return [line]
    }
    const [english, persian] = kinds.find(([, , isMeant]) => isMeant(line, lines, at)) ?? []
    const other = last === 'Education' ? 'Other:' : last === 'تحصیلات' ? 'سایر:' : last
    // A line of no known kind stays under a typed heading, as a bullet does under any. Otherwise,
    // behind an inserted "Education", it opens "Other:", so that it isn't taken for part of the
    // studies.
    const heading = (languageOf(line) === 'fa' ? persian : english) ?? (isGiven || isBullet(line) ? last : other)
    const isNew = heading !== last
    last = heading
    isGiven &&= !isNew
    return isNew ? [heading, line] : [line]
  })
}

const isTitle = (line: string): boolean =>
  line.length < 60 && !/\.$/.test(line) && !isBullet(line) && !rangeIn(line) && !headingOf(line)

/**
 * A line with nothing but a range, as "2012 to 2016"; «از» may be left over.
 */
const isDate = (line: string): boolean => {
  const text = withWholeYears(withPlainDates(line))
  const range = readRange(text)
  return range !== undefined && /^(?:از)?$/.test(tidy(without(text, range)))
}

/** "Pharmacist", "Namazi Hospital", "2012 to 2016": a title, a place and a date in lines of their own. */
function inOneLine(lines: readonly string[]): readonly string[] | undefined {
  // «۱۳۹۵ - ۱۳۹۸» above «شرکت رایان — پشتیبان شبکه»
  const isAbove = (line: string, at: number) => {
    const end = lines[at + 2]
    return (
      !isDate(line) ||
      (/ [—–|-] |، /.test(lines[at + 1] ?? '') &&
        (!end || isDate(end) || /^[^:]{2,20}:/.test(end) || Boolean(headingOf(end))))
    )
  }
  if (lines.some(isDate) && lines.every(isAbove)) return lines
  // With titles behind the last date, those above the first belong to nothing, or nobody knows to what.
  const rest = lines.slice(lines.findLastIndex(isDate) + 1)
  const end = rest.findIndex((line) => headingOf(line))
  const behind = rest
    .slice(0, end < 0 ? 2 : Math.min(end, 2))
    .filter((line) => !line.includes(':') && findDegrees(line).length === 0)
  // Two title lines behind the last date show that dates stand above their jobs, so the lines stay
  // apart. A single one, or a mixed pair, leaves the order unclear.
  if (lines.some(isDate) && behind.some((line) => isTitle(line) && (endsAsRole(line) || isWorkplace(line))))
    return behind.length === 2 && behind.every(isTitle) ? lines : undefined
  // Only the employer may stand above each date.
  const dates = lines.flatMap((line, at) => (isDate(line) ? [at] : []))
  // `slice(1)` shifts the index, so `dates[last]` is the date before `at`. A distance of 2 leaves
  // room for one title between dates.
  const titles = dates.slice(1).some((at, last) => at - dates[last]! === 2) ? 1 : 2
  const joined: string[] = []
  for (const line of lines) {
    const above = joined.slice(-titles)
    // With two titles, "Pharmacist", "Namazi Hospital" and "2012 to 2016" become one line, but
    // only if another line precedes them. A bullet, heading or sentence among the titles prevents
    // it, and the date stays alone.
    if (isDate(line) && joined.length > titles && above.every(isTitle))
      joined.splice(-titles, titles, [...above, line].join(', '))
    else joined.push(line)
  }
  return joined
}
