import { type Fact, languageOf, noFacts, type ReadCareer, type SectionKey } from '../career-facts.ts'
import { withWholeYears } from './dates.ts'
import { nameIn } from './read-name.ts'
import {
  cityIn,
  levelIn,
  listed,
  readContact,
  readFact,
  readLanguages,
  readPeriod,
  roleIn,
  tidy,
  tidyCells,
  without,
} from './read-parts.ts'
import { readProse } from './read-prose.ts'
import { isWorkplace, partedAtRole } from './roles-and-places.ts'
import { findCities, findDegrees } from './vocabulary.ts'

const headings: [SectionKey | 'summary' | 'contact', RegExp][] = [
  [
    'summary',
    /^(?:خلاصه|درباره|معرفی|پروفایل|هدف|(?:professional |career |executive )?(?:summary|profile|objective)|about)/i,
  ],
  ['experiences', /^(?:سوابق|سابقه|تجربه|تجربیات|(?:[a-z]+ )?(?:experience|positions)|employment|work history)/i],
  ['education', /^(?:تحصیل|سوابق تحصیلی|مدرک تحصیلی|education|academic(?! positions)|qualifications)/i],
  ['languages', /^(?:زبان|مهارت(?:‌?های)? زبان|languages?)/i],
  ['skills', /^(?:مهارت|توانایی|(?:[a-z]+ )?skills|technologies|competenc)/i],
  ['projects', /^(?:پروژه|نمونه‌? ?کار|projects|portfolio)/i],
  ['certifications', /^(?:گواهی|دوره|مدارک|certifi|courses|licen)/i],
  ['awards', /^(?:افتخار|جوایز|awards|hono(?:u)?rs)/i],
  ['links', /^(?:لینک|links)/i],
  [
    'contact',
    /^(?:تماس|اطلاعات (?:تماس|شخصی|فردی)|مشخصات|راه(?:‌های)? ارتباطی|contact|personal (?:details|information))/i,
  ],
  [
    'custom_sections',
    /^(?:سرگرمی|حقوق|علایق|علاقه‌?مندی|معرف|ویژگی|مقالات|مقاله‌ها|فعالیت|references?|selected|hobbies|interests|publications|volunteer)/i,
  ],
]

/** «سوابق تحصیلی» begins like «سوابق کاری». */
function headingOf(line: string): (typeof headings)[number][0] | undefined {
  const text = tidy(line.replace(/^#+ /, ''))
  if (text.length > 34 || text.split(' ').length > 4 || /[.\d۰-۹،,]/.test(text) || /:\s*\S/.test(line)) return undefined
  if (/تحصیلی/.test(text)) return 'education'
  return headings.find(([, pattern]) => pattern.test(text))?.[0]
}

/** Their titles may be headings themselves: smaller ones, with a date close by. */
const ofTitles: readonly unknown[] = ['experiences', 'education']

/** A heading that nobody here knows, such as «سرگرمی‌ها», ends the section before it. */
function isUnknownHeading(lines: readonly string[], at: number, section: unknown): boolean {
  const line = lines[at]!
  if (/^[^:،,.]{3,30}:$/.test(line) && !isBullet(line)) return true
  if (!line.startsWith('#') || readPeriod(line)) return false
  const isTitle = roleIn(line) !== undefined || lines.slice(at + 1, at + 3).some((next) => readPeriod(next))
  return !(line.startsWith('##') && (section === 'projects' || (ofTitles.includes(section) && isTitle)))
}

const isBullet = (line: string) => /^\s*(?:[•▪◦●*–-]|[\d۰-۹]{1,2}[-.)])\s*(?=\D)/.test(line)
const withoutMark = (line: string) => line.replace(/^(?:\s*[•▪◦●*–-]|#+|[\d۰-۹]{1,2}[-.)](?=\s*\D))\s*/, '')

interface Part {
  /** Nothing before the first heading. */
  key: (typeof headings)[number][0] | undefined
  lines: string[]
}

/** Somebody's working life from an old resume, or from what they tell in free words. */
export function readCareer(text: string): ReadCareer {
  const lines = text
    .replace(/ي/g, 'ی')
    .replace(/ك/g, 'ک')
    // Marks of lists in fonts of their own.
    .replace(/[\uf000-\uf0ff]/g, '•')
    .split('\n')
    .map((line) =>
      line
        .replace(/^\| | \|$/g, '')
        .replace(/ \| | {2,}/g, '\t')
        .trim()
        // A row of a table: its number, and its years in cells of their own.
        .replace(/^[\d۰-۹]{1,2}[\t ](.+?)[\t ]([\d۰-۹]{4})[\t ]([\d۰-۹]{4}|اکنون|الان)$/, '$1\t$2 – $3')
        // «نام: … نام خانوادگی: …» in a single line.
        .replace(/(?<! و) (?=(?:نام خانوادگی|تاریخ تولد|شماره تماس|تلفن|ایمیل) ?:)/g, '\t'),
    )
    .filter((line) => line !== '' && !/^ردیف\s/.test(line))
  const parts = partsOf(lines)
  if (parts.length < 3)
    return readProse(
      lines
        .filter((line) => !headingOf(line))
        .join('\n')
        .replace(/\t/g, '، '),
    )

  const facts: ReadCareer = { ...noFacts(), about: [] }
  readHead(facts, parts)
  for (const { key, lines } of parts) {
    if (key === 'summary') facts.summary_source = lines.join(' ')
    else if (key && key !== 'contact') facts.sections[key].push(...readers[key](lines))
  }
  const jobs = facts.sections.experiences
  facts.professional_title ||= String((jobs.find(({ is_current }) => is_current) ?? jobs[0])?.role ?? '')
  return facts
}

function partsOf(lines: readonly string[]): Part[] {
  const head: Part = { key: undefined, lines: [] }
  const parts = [head]
  for (const [at, short] of lines.entries()) {
    const line = withWholeYears(short)
    const key = headingOf(line)
    const last = parts.at(-1)!
    // Behind a heading stands what it names, however big it is written.
    const isUnknown = !key && parts.length > 1 && last.lines.length > 0 && isUnknownHeading(lines, at, last.key)
    const [, label = '', value = ''] = line.match(/^([^:]+):\s*(.+)$/) ?? []
    const named = parts.length > 1 && headingOf(label)
    // «زبان‌ها: انگلیسی، عربی»: a section in a line.
    if (named === 'languages' || (named === 'skills' && parts.at(-1)!.key !== 'skills'))
      parts.push({ key: named, lines: [value] })
    else if (key === 'custom_sections' || isUnknown) parts.push({ key: 'custom_sections', lines: [line] })
    else if (key) parts.push({ key, lines: [] })
    // Some write below all else how to reach them.
    else if (isOnlyContact(line)) head.lines.push(line)
    else parts.at(-1)!.lines.push(line)
  }
  return parts
}

const isOnlyContact = (line: string): boolean => {
  const { contact, rest } = readContact(line)
  return Object.keys(contact).length > 0 && (tidy(rest) === '' || otherLines.test(tidy(rest)))
}

/** Name, title and how to reach them; what else stands there waits for its user. */
function readHead(facts: ReadCareer, parts: readonly Part[]): void {
  const lines = parts.filter(({ key }) => key === undefined || key === 'contact').flatMap((part) => part.lines)
  const { contact, rest } = readContact(lines.join('\n').replace(/[\n\t](?:نام خانوادگی|last name)\s*:/i, ''))
  const others: string[] = []
  for (const line of rest.split(/[\n\t]| [—–·-] /).map((text) => tidy(withoutMark(text)))) {
    const [, label = '', value = ''] = line.match(/^([^:]{2,24}?)\s*:\s*(.+)$/) ?? []
    const field = personal.find(([, pattern]) => pattern.test(label || line))?.[0]
    if (field) facts.personal[field] = value || line.replace(/^متولد /, '')
    else if (!isCity(line) && !otherLines.test(line)) others.push(line.replace(labels, ''))
  }
  const [first, title] = others.filter(
    (line) => line.length > 2 && line.length < 60 && !line.includes(':') && !/[\d۰-۹]{4}/.test(line),
  )
  const city = cityIn(rest)
  facts.contact = { ...contact, ...(city && { city }) }
  const name = others.map((line) => languageOf(line) === 'fa' && nameIn(line)?.name).find(Boolean) || first
  facts.display_name = name ?? ''
  facts.professional_title = title && title.split(' ').length < 8 ? title : ''
  const left = others.filter((line) => line.length > 2 && ![name, facts.professional_title].includes(line))
  facts.about.push(...left.map((line): Fact => ({ ...readFact({ name: line }), status: 'needs_review' })))
}

const personal: [field: string, pattern: RegExp][] = [
  ['birth_date', /^(?:تاریخ تولد|متولد|سال تولد|date of birth|born)/i],
  ['marital_status', /^(?:وضعیت ت[اأ]هل|متأهل|مجرد|marital)/i],
  ['military_service', /^(?:وضعیت )?(?:نظام وظیفه|خدمت|سربازی|military)/i],
  ['nationality', /^(?:ملیت|nationality)/i],
  ['gender', /^(?:جنسیت|gender)/i],
  ['full_address', /^(?:آدرس|نشانی|محل سکونت|address)/i],
]
const labels =
  /^(?:(?:نام و نام خانوادگی|نام خانوادگی|نام|اسم|عنوان شغلی|عنوان|شغل|job title|full name|name|title)\s*:\s*)?(?:آقای |خانم )?/i
const otherLines =
  /^(?:رزومه(?: کاری| شغلی)?|بسمه تعالی|به نام خدا|resume|cv|curriculum vitae)$|^(?:(?:شماره|تلفن|موبایل|همراه|تماس|ایمیل|tel|phone|mobile|e-?mail|linkedin|github)\s*:?\s*)+$/i

const isCity = (line: string) => {
  const [city] = findCities(line)
  return city !== undefined && tidy(line.replace(city.text, '')).length < 7
}

interface Entry {
  /** What stands beside and above its date. */
  head: string[]
  period: ReturnType<typeof readPeriod>
  lines: string[]
}

/** Cuts a section where its dates stand: each has its titles beside it, above or below, and then its details. */
function entriesOf(all: readonly string[]): Entry[] {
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

const pieces = (head: readonly string[]): string[] =>
  head
    .flatMap((line) => line.split(/(?:\t|\s[|·–—-]\s|، |, | at (?=[A-Z]))(?![^(]*\))/))
    .map(tidy)
    .filter(Boolean)

const details = (lines: readonly string[]): string => lines.map((line) => tidy(withoutMark(line))).join('\n')

const dated = ({ period }: Entry): Partial<Fact> => ({
  ...(period?.start && { start: period.start }),
  ...(period?.end && { end: period.end }),
})

const readers: Record<SectionKey, (lines: string[]) => Fact[]> = {
  experiences: (lines) =>
    entriesOf(lines).map((entry) => {
      const all = pieces(entry.head).flatMap(partedAtRole)
      const known = all.findIndex((piece) => roleIn(piece) && !isWorkplace(piece))
      // Beside a workplace the other one is what they did there.
      const named = known < 0 && all.some(isWorkplace) ? all.findIndex((piece) => !isWorkplace(piece)) : known
      const role = all[Math.max(named, 0)]
      const others = all.filter((piece) => piece !== role)
      const location = others.find((piece, index) => index > 0 && isCity(piece))
      const company = others.find((piece) => piece !== location)
      return readFact(
        {
          role,
          company,
          location,
          ...dated(entry),
          is_current: entry.period?.is_current ?? false,
          description_source: details(entry.lines),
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
        .find((piece) => /دانشگاه|دانشکده|مؤسسه|موسسه|هنرستان|مدرسه|universit|college|institute|school/i.test(piece))
        ?.replace(/^.+ (?=(?:دانشگاه|دانشکده|مؤسسه|موسسه|هنرستان) )/, '')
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
    const isPrivate = /^(?:حقوق|معرف|references?)/i.test(title)
    return [isPrivate || items.length === 0 ? { ...fact, status: 'needs_review' } : fact]
  },
}

/** A job, a skill or anything else that a resume could say, without its user's help. */
export const hasSureEntries = ({ sections, about }: ReadCareer): boolean =>
  [...Object.values(sections).flat(), ...about].some(({ status }) => status === 'confirmed')

/** Nothing but sentences that nobody here understood. */
export const isEmpty = (career: ReadCareer): boolean =>
  !hasSureEntries(career) &&
  !career.professional_title &&
  Object.values(career.sections).every(({ length }) => length === 0)
