import { isBullet } from './list-marks.ts'
import { namesRole } from './position-names.ts'
import { levelIn, readContact, readPeriod, readRange } from './read-parts.ts'
import { headingOf, ofSkills, type PartKey, school } from './resume-headings.ts'
import { findDegrees, findLanguages, findSkills } from './vocabulary.ts'

/** Says that a line belongs to the section that it stands in. */
const fits: Partial<Record<PartKey, (line: string) => boolean>> = {
  skills: (line) => ofSkills.test(line) || findSkills(line).length > 0,
  languages: (line) => findLanguages(line).length > 0 || levelIn(line) !== undefined,
  // A job lasts, a certificate is given once.
  certifications: (line) => readPeriod(line) !== undefined && !readRange(line),
  awards: (line) => readPeriod(line) !== undefined && !readRange(line),
  custom_sections: () => false,
  education: (line) => readPeriod(line) !== undefined || school.test(line) || findDegrees(line).length > 0,
}

const isShort = (line: string): boolean =>
  !isBullet(line) && /^[\p{L}‌]+(?: [\p{L}‌&]+){0,3}$/u.test(line) && line.length <= 30

/**
 * Some headings nobody here knows: «محصولات», "Strengths". Below a blank line and right above others one shows by where
 * it stands, if nothing there is what the section before it lists; a colon says so to whoever reads on.
 */
export function withHeadingsMarked(text: string): string {
  const all = text.split('\n')
  const lines = all.map((line) => line.trim())
  let section: PartKey | undefined
  return all
    .map((whole, at) => {
      const [line = '', next = ''] = lines.slice(at)
      const known = headingOf(line)
      const isItem = fits[section ?? 'contact']
      if (known) section = known
      if (known || !isItem || lines[at - 1] !== '' || next === '' || !isShort(line)) return whole
      const end = lines.indexOf('', at)
      // Some have their name below a column of other things.
      const isName = namesRole(next) || Object.keys(readContact(next).contact).length > 0
      // "Diploma" below software
      const isDegree = section !== 'education' && findDegrees(line)[0]?.text === line
      const isOther = /^(?:others?|more|سایر|متفرقه)$/i.test(line)
      if (isName || (!isDegree && !isOther && lines.slice(at, end < 0 ? undefined : end).some(isItem))) return whole
      section = 'custom_sections'
      return `${line}:`
    })
    .join('\n')
}
