import { type Fact, noFacts, type ReadCareer, type SectionKey } from '../career-facts.ts'
import { withWholeYears } from './dates.ts'
import { isWorkplace } from './read-job.ts'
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
import { isProse, readProse } from './read-prose.ts'
import { findCities, findDegrees, findStudyFields } from './vocabulary.ts'

const headings: [SectionKey | 'summary' | 'contact', RegExp][] = [
  [
    'summary',
    /^(?:خلاصه|درباره|معرفی|پروفایل|(?:professional |career |executive )?(?:summary|profile|objective)|about)/i,
  ],
  ['experiences', /^(?:سوابق|سابقه|تجربه|تجربیات|(?:work |professional )?experience|employment|work history)/i],
  ['education', /^(?:تحصیلات|سوابق تحصیلی|education|academic)/i],
  ['languages', /^(?:زبان|مهارت(?:‌?های)? زبان|languages?)/i],
  ['skills', /^(?:مهارت|توانایی|(?:technical |key |core )?skills|technologies|competenc)/i],
  ['projects', /^(?:پروژه|نمونه‌? ?کار|projects|portfolio)/i],
  ['certifications', /^(?:گواهی|دوره|مدارک|certifi|courses|licen)/i],
  ['awards', /^(?:افتخار|جوایز|awards|hono(?:u)?rs)/i],
  ['links', /^(?:لینک|links)/i],
  ['contact', /^(?:تماس|اطلاعات (?:تماس|شخصی|فردی)|مشخصات|راه‌های ارتباطی|contact|personal (?:details|information))/i],
  [
    'custom_sections',
    /^(?:سرگرمی|علایق|علاقه‌?مندی|معرف|ویژگی|مقالات|مقاله‌ها|فعالیت|references?|hobbies|interests|publications|volunteer)/i,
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

const isBullet = (line: string) => /^\s*[•▪◦●*–-]\s*/.test(line)
const withoutMark = (line: string) => line.replace(/^(?:\s*[•▪◦●*–-]|#+)\s*/, '')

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
    .split('\n')
    .map((line) =>
      line
        .replace(/^\| | \|$/g, '')
        .replace(/ \| /g, '\t')
        .trim(),
    )
    .filter(Boolean)
  const parts: Part[] = [{ key: undefined, lines: [] }]
  for (const [at, short] of lines.entries()) {
    const line = withWholeYears(short)
    const key = headingOf(line)
    const isUnknown = !key && parts.length > 1 && isUnknownHeading(lines, at, parts.at(-1)!.key)
    if (key === 'custom_sections' || isUnknown) parts.push({ key: 'custom_sections', lines: [line] })
    else if (key) parts.push({ key, lines: [] })
    else parts.at(-1)!.lines.push(line)
  }
  if (parts.length < 3 && isProse(lines.join('\n'))) return readProse(lines.join('\n'))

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

/** Name, title and how to reach them; what else stands there waits for its user. */
function readHead(facts: ReadCareer, parts: readonly Part[]): void {
  const lines = parts.filter(({ key }) => key === undefined || key === 'contact').flatMap((part) => part.lines)
  const { contact, rest } = readContact(lines.join('\n'))
  const others: string[] = []
  for (const line of rest.split(/[\n\t]/).map((text) => tidy(withoutMark(text)))) {
    const [, label = '', value = ''] = line.match(/^([^:]{2,24}?)\s*:\s*(.+)$/) ?? []
    const field = personal.find(([, pattern]) => pattern.test(label || line))?.[0]
    if (field) facts.personal[field] = value || line.replace(/^متولد /, '')
    else if (!isCity(line) && !otherLines.test(line)) others.push(line.replace(labels, ''))
  }
  const [name, title] = others.filter((line) => line.length > 2 && line.length < 60 && !/[\d۰-۹]{4}/.test(line))
  const city = cityIn(rest)
  facts.contact = { ...contact, ...(city && { city }) }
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
const labels = /^(?:نام و نام خانوادگی|نام|عنوان شغلی|عنوان|full name|name|title)\s*:\s*/i
const otherLines =
  /^(?:رزومه|resume|cv|curriculum vitae)$|^(?:(?:شماره|تلفن|موبایل|همراه|تماس|ایمیل|phone|mobile|e-?mail|linkedin|github)\s*:?\s*)+$/i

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
function entriesOf(lines: readonly string[]): Entry[] {
  const entries: Entry[] = []
  const loose: string[] = []
  let areAbove = false
  const isTitle = (line: string | undefined): line is string =>
    line !== undefined && !isBullet(line) && line.length < 80 && !/[.؛]$/.test(line) && !readPeriod(line)
  for (let at = 0; at < lines.length; at += 1) {
    const line = lines[at]!
    const period = isBullet(line) || line.length > 110 ? undefined : readPeriod(line)
    if (!period) {
      const last = entries.at(-1)
      if (last) last.lines.push(line)
      else loose.push(line)
      continue
    }
    const beside = tidyCells(without(line, period))
    const head = beside ? [beside] : []
    const before = entries.at(-1)?.lines ?? loose
    // Where the first date has titles above it, all others have too.
    if (entries.length === 0) areAbove = loose.length > 0
    while (head.length < 2 && areAbove && isTitle(before.at(-1))) head.unshift(tidyCells(withoutMark(before.pop()!)))
    const isParted = /[،,|·–—]|\t/.test(beside)
    while (head.length < 2 && !isParted && !areAbove && isTitle(lines[at + 1])) head.push(tidy(lines[(at += 1)]!))
    entries.push({ head, period, lines: [] })
  }
  if (entries.length === 0 && loose.length > 0)
    return [{ head: loose.slice(0, 2), period: undefined, lines: loose.slice(2) }]
  return entries
}

const pieces = (head: readonly string[]): string[] =>
  head
    .flatMap((line) => line.split(/\t|\s[|·–—-]\s|، |, | at (?=[A-Z])/))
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
      const all = pieces(entry.head)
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
      const text = entry.head.join('، ')
      const degree = findDegrees(text)[0]?.text
      const institution = pieces(entry.head)
        .find((piece) => /دانشگاه|دانشکده|مؤسسه|موسسه|هنرستان|مدرسه|universit|college|institute|school/i.test(piece))
        ?.replace(/^.+ (?=(?:دانشگاه|دانشکده|مؤسسه|موسسه|هنرستان) )/, '')
      const about = tidy(text.replace(institution ?? '', '').replace(degree ?? '', '')).replace(/^(?:in|of) /, '')
      const [, grade] = text.match(/(?:معدل|GPA|Grade):? ?([\d۰-۹]+(?:[.٫/][\d۰-۹]+)?)/i) ?? []
      const field = findStudyFields(about)[0]?.text ?? pieces([about]).find((piece) => !piece.includes(grade ?? '\n'))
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
      const found = readLanguages(line)
      const certificate = line.match(/(?:IELTS|TOEFL|GRE|Duolingo)[ :]*[\d.]+/i)?.[0]
      return found.map((fact) => ({ ...fact, ...(certificate && { certificate }) }))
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
  custom_sections: ([title, ...items]) => [
    readFact({ title: tidy(withoutMark(title ?? '')), items: items.map((line) => tidy(withoutMark(line))) }),
  ],
}

/** Neither a job nor a skill nor anything else that a resume could say. */
export const isEmpty = ({ sections, professional_title, about }: ReadCareer): boolean =>
  !professional_title && [...Object.values(sections).flat(), ...about].every(({ status }) => status !== 'confirmed')
