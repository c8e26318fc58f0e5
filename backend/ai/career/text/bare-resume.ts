import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { languageOf } from '../career-facts.ts'
import { withPlainDates } from './dates.ts'
import { isBullet } from './list-marks.ts'
import { endsAsRole } from './position-names.ts'
import { listed, readRange, tidy, without } from './read-parts.ts'
import { headingOf, school } from './resume-headings.ts'
import { isWorkplace } from './roles-and-places.ts'
import { findDegrees, findLanguages, findSkills } from './vocabulary.ts'

const rangeIn = (line: string) => readRange(withPlainDates(line))

const kinds: [english: string, persian: string, isMeant: (line: string) => boolean][] = [
  [
    'Education',
    'تحصیلات',
    (line) => findDegrees(line).length > 0 && school.test(line) && !listed(line).some(endsAsRole),
  ],
  ['Experience', 'سوابق کاری', (line) => rangeIn(line) !== undefined],
  [
    'Languages',
    'زبان‌ها',
    (line) => /^(?:[A-Z][a-z]+ ?(?:[–:-]|\() ?[\w ]+\)?(?:, |$))+$/.test(line) && findLanguages(line).length > 0,
  ],
  ['Skills', 'مهارت‌ها', (line) => listed(line).length > 2 && findSkills(line).length > 0 && !/[.:]/.test(line)],
]

const isTold = (line: string): boolean =>
  languageOf(line) === 'fa'
    ? line.split(/[\s،.]+/).some((word) => /م$/.test(word) && isVerb(word))
    : /\b(?:I|my)\b/.test(line)

/** A bare list of jobs and the like, with the headings that it lacks. */
export function withHeadings(all: readonly string[]): string[] {
  const lines = inOneLine(all)
  if (!lines) return [...all]
  if (lines.some(isTold) && lines.filter(rangeIn).length < 2) return [...all]
  // Persian notes are read as prose, but for titles and dates in lines of their own.
  if (lines.length === all.length && !lines.some(headingOf) && lines.some((line) => languageOf(line) === 'fa'))
    return [...all]
  let last = ''
  let isGiven = false
  return lines.flatMap((line) => {
    if (headingOf(line)) {
      isGiven = true
      last = line
      return [line]
    }
    const [english, persian] = kinds.find(([, , isMeant]) => isMeant(line)) ?? []
    const other = last === 'Education' ? 'Other:' : last === 'تحصیلات' ? 'سایر:' : last
    const heading = (languageOf(line) === 'fa' ? persian : english) ?? (isGiven || isBullet(line) ? last : other)
    const isNew = heading !== last
    last = heading
    isGiven &&= !isNew
    return isNew ? [heading, line] : [line]
  })
}

const isTitle = (line: string): boolean =>
  line.length < 60 && !/\.$/.test(line) && !isBullet(line) && !rangeIn(line) && !headingOf(line)

const isDate = (line: string): boolean => {
  const text = withPlainDates(line)
  const range = readRange(text)
  return range !== undefined && tidy(without(text, range)) === ''
}

/** "Pharmacist", "Namazi Hospital", "2012 to 2016": a title, a place and a date in lines of their own. */
function inOneLine(lines: readonly string[]): readonly string[] | undefined {
  // With titles behind the last date, those above the first belong to nothing, or nobody knows to what.
  const behind = lines.slice(lines.findLastIndex(isDate) + 1).slice(0, 2)
  if (lines.some(isDate) && behind.some((line) => isTitle(line) && (endsAsRole(line) || isWorkplace(line))))
    return behind.length === 2 && behind.every(isTitle) ? lines : undefined
  const joined: string[] = []
  for (const line of lines) {
    const above = joined.slice(-2)
    if (isDate(line) && joined.length > 2 && above.every(isTitle)) joined.splice(-2, 2, [...above, line].join(', '))
    else joined.push(line)
  }
  return joined
}
