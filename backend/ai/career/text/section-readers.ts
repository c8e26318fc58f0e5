import { type Fact, languageOf, type SectionKey } from '../career-facts.ts'
import { duration } from './read-job.ts'
import {
  isCity,
  levelIn,
  listed,
  readContact,
  readFact,
  readLanguages,
  readPeriod,
  roleIn,
  tidy,
  without,
} from './read-parts.ts'
import { type Entry, entriesOf } from './resume-entries.ts'
import { isBullet, withoutMark } from './resume-parts.ts'
import { isWorkplace, partedAtRole } from './roles-and-places.ts'
import { findDegrees } from './vocabulary.ts'

const pieces = (head: readonly string[]): string[] =>
  head
    .flatMap((line) => line.split(/(?:\t|\s[|·–—-]\s|، |, | ?: | at (?=[A-Z]))(?![^(]*\))/))
    .map(tidy)
    .filter(Boolean)

const details = (lines: readonly string[]): string => lines.map((line) => tidy(withoutMark(line))).join('\n')

const dated = ({ period }: Entry): Partial<Fact> => ({
  ...(period?.start && { start: period.start }),
  ...(period?.end && { end: period.end }),
})

/** «۴ سال» */
const isDuration = new RegExp(`^${duration}$`, 'u')

/** «کارآموز در همراه اول» */
const partedAtPlace = (piece: string): string[] => {
  const role = roleIn(piece)
  return role && piece.startsWith(role) && !/ در (?:حوزه|زمینه|بخش|واحد)/.test(piece)
    ? piece.split(/ در (?=.+$)/)
    : [piece]
}

/** "Hospital Pharmacist" */
const endsWithRole = (piece: string): boolean => languageOf(piece) === 'en' && piece.endsWith(roleIn(piece) ?? ' ')

/** What stands below each heading, as entries. */
export const readers: Record<SectionKey, (lines: string[]) => Fact[]> = {
  experiences: (lines) =>
    entriesOf(lines).map((entry) => {
      const told = pieces(entry.head).flatMap(partedAtRole).flatMap(partedAtPlace)
      const all = told.filter((piece) => !isDuration.test(piece) && !/^(?:از|\d+ (?:yrs?|mos?)\b.*)$/.test(piece))
      const known = all.findIndex((piece) => roleIn(piece) && (!isWorkplace(piece) || endsWithRole(piece)))
      // Beside a workplace the other one is what they did there.
      const named = known < 0 && all.some(isWorkplace) ? all.findIndex((piece) => !isWorkplace(piece)) : known
      const role = named < 0 && all.length === 1 && isWorkplace(all[0]!) ? undefined : all[Math.max(named, 0)]
      const others = all.filter((piece) => piece !== role)
      const location = others.find((piece, index) => index > 0 && isCity(piece))
      const long = told.filter((piece) => isDuration.test(piece)).map((piece) => `${piece} سابقه`)
      const places = others.filter((piece) => piece !== location)
      const company = places.find(isWorkplace) ?? places[0]
      const more = places.filter((piece) => piece !== company)
      return readFact(
        {
          role,
          company,
          location,
          ...dated(entry),
          is_current: entry.period?.is_current ?? false,
          description_source: [...long, ...more, details(entry.lines)].filter(Boolean).join('\n'),
        },
        [...(named < 0 ? ['role'] : []), ...(company ? [] : ['company']), ...(entry.period?.start ? [] : ['start'])],
      )
    }),
  education: (lines) =>
    entriesOf(lines).map((entry) => {
      const said = entry.head.join('، ')
      const [gradeText = '', grade] = said.match(/\(?(?:معدل|GPA|Grade):? ?([\d۰-۹]+(?:[.٫/][\d۰-۹]+)?)\)?/i) ?? []
      const text = said.replace(gradeText, '')
      const degree = findDegrees(text)[0]?.text
      const institution = pieces([text])
        .find((piece) =>
          /دانشگاه|علوم پزشکی|پیام نور|دانشکده|مؤسسه|موسسه|هنرستان|مدرسه|universit|college|institute|school/i.test(
            piece,
          ),
        )
        ?.replace(/^.+ (?=(?:دانشگاه|دانشکده|مؤسسه|موسسه|هنرستان)(?: |$))/, '')
      const about = tidy(text.replace(institution ?? '', '').replace(degree ?? '', '')).replace(/^(?:in|of) /, '')
      const [field] = pieces([about])
      return readFact({ degree, field, institution, ...dated(entry), grade, description: details(entry.lines) }, [
        ...(degree ? [] : ['degree']),
        ...(institution ? [] : ['institution']),
      ])
    }),
  skills: (lines) =>
    lines.flatMap((line) => {
      const [, category, items] = withoutMark(line).match(/^([^:،,]{2,40}):\s*(.+)$/) ?? []
      return listed(items ?? withoutMark(line)).map((name) => {
        const level = levelIn(name)
        return readFact({
          name: tidy(name.replace(/\(.*\)/, '')),
          category,
          level: level === 'fluent' ? 'expert' : level,
        })
      })
    }),
  projects: (lines) => {
    const facts: Fact[] = []
    for (const line of lines) {
      const last = facts.at(-1)
      const { contact, rest } = readContact(line)
      const url = contact.github ?? contact.website
      if (last && url) last.url = url.startsWith('http') ? url : `https://${url}`
      else if (last && (isBullet(line) || line.length > 60 || /[.،,]/.test(line))) {
        last.description = [last.description, tidy(withoutMark(rest))].filter(Boolean).join('. ')
      } else facts.push(readFact({ name: tidy(withoutMark(line)) }))
    }
    return facts
  },
  languages: (lines) =>
    lines.flatMap((line) => {
      const certificate = line.match(/(?:IELTS|TOEFL|GRE|Duolingo)[ :]*[\d.]+/i)?.[0]
      return readLanguages(line).map((fact) =>
        certificate && /English|انگلیسی/i.test(String(fact.language)) ? { ...fact, certificate } : fact,
      )
    }),
  certifications: (lines) =>
    lines.map((line) => {
      const period = readPeriod(line)
      const [name, issuer] = pieces([withoutMark(period ? without(line, period) : line)])
      return readFact({ name, issuer, issue_date: period?.start ?? period?.end })
    }),
  awards: (lines) =>
    lines.map((line) => {
      const period = readPeriod(line)
      const [title, issuer] = pieces([withoutMark(period ? without(line, period) : line)])
      return readFact({ title, issuer, date: period?.start ?? period?.end })
    }),
  links: (lines) =>
    lines.flatMap((line) => {
      const { contact, rest } = readContact(line)
      const [url] = Object.values(contact)
      return url
        ? [readFact({ label: tidy(withoutMark(rest)) || url, url: url.startsWith('http') ? url : `https://${url}` })]
        : []
    }),
  custom_sections: ([heading = '', ...items]) => {
    const title = tidy(withoutMark(heading))
    const fact = readFact({ title, items: items.map((line) => tidy(withoutMark(line))) })
    // What somebody wants to earn, and other people's numbers.
    const isPrivate = /^(?:حقوق|آخرین حقوق|علت|دلیل|سوابق بیمه|توضیحات|معرف|references?)/i.test(title)
    return [isPrivate || items.length === 0 ? { ...fact, status: 'needs_review' } : fact]
  },
}
