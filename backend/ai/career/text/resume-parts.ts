import { languageOf } from '../career-facts.ts'
import { withPlainDates, withWholeYears } from './dates.ts'
import { labelOf } from './labelled-entries.ts'
import { isBullet, withoutMark } from './list-marks.ts'
import { namesRole } from './position-names.ts'
import { nameIn } from './read-name.ts'
import { isCity, levelIn, readContact, readPeriod, readRange, roleIn, tidy } from './read-parts.ts'
import { headingOf, isUnknownHeading, type PartKey, school } from './resume-headings.ts'
import { isWorkplace } from './roles-and-places.ts'
import { findDegrees, findLanguages, findSkills } from './vocabulary.ts'

export interface Part {
  /** Nothing before the first heading. */
  key: PartKey | undefined
  lines: string[]
  /** Begins and ends in its heading's line, as far as one can tell. */
  isInOneLine?: boolean
}

const short = '[5-9۵-۹][\\d۰-۹]'
const shortYears = new RegExp(`(?<![\\d۰-۹/])(${short})( ?(?:تا|الی|-|–) ?)(?=${short} (.+)$)`, 'u')

const withDates = (line: string) =>
  withWholeYears(withPlainDates(line))
    // «نمایندگی ایساکو ۹۰ تا ۹۶ انباردار قطعات»
    .replace(shortYears, (all, from: string, until: string, behind: string) =>
      namesRole(behind) ? `۱۳${from}${until}۱۳` : all,
    )

/** "TEACHING", «سوابق من» below name and title, and right above the first job */
const isAboveJobs = (lines: readonly string[], at: number): boolean => {
  const [line = '', next = ''] = lines.slice(at, at + 2)
  const isShort = /^\p{L}[\p{L}‌]*(?: [\p{L}‌]+){0,2}$/u.test(line) && !namesRole(line) && !nameIn(line)
  return at > 1 && isShort && readRange(withDates(next)) !== undefined && namesRole(withoutMark(next))
}

/** The part that a line begins; nothing where it goes on with the last one. */
function partAt(lines: readonly string[], at: number, last: Part): Part | undefined {
  const line = ofHead.includes(last.key) ? lines[at]! : withDates(lines[at]!)
  const isFirst = last.key === undefined
  const known = headingOf(line)
  // "Driving licence" in the last line heads nothing.
  const isLast = at === lines.length - 1 && !isFirst
  const heading = known && !isLast && !isItem(line, known, last.key) ? known : undefined
  // Behind a heading stands what it names, however big it is written.
  const isUnknown =
    !heading &&
    (isFirst ? line.endsWith(':') || isAboveJobs(lines, at) : last.lines.length > 0) &&
    (isUnknownHeading(lines, at, last.key) || (!isFirst && last.key !== 'experiences' && isAboveJobs(lines, at)))
  // «همکاری‌ها» with dates below are jobs as well.
  const next = lines[at + 1] ?? ''
  if (
    isUnknown &&
    readRange(withDates(next)) &&
    (roleIn(next) || namesRole(withoutMark(next)) || next.split(/[\s،]+/).some((word) => isWorkplace(`${word} ‌`)))
  )
    return { key: 'experiences', lines: [] }
  if (heading === 'custom_sections' || (isUnknown && !isFirst)) return { key: 'custom_sections', lines: [line] }
  // «خلاصهٔ سوابق», and «سوابق آموزشی» of a teacher
  const tellsJobs =
    (heading === 'summary' && readRange(withDates(next).replace(/since |از /gi, ''))) ||
    (heading === 'education' &&
      languageOf(next) === 'fa' &&
      namesRole(withoutMark(next)) &&
      findDegrees(next).length === 0 &&
      readRange(withDates(next)))
  if (heading) return { key: tellsJobs ? 'experiences' : heading, lines: [] }

  const [, label = '', value = ''] = line.match(/^([^:]+):\s*(.+)$/) ?? []
  // «سال فارغ‌التحصیلی: …» in a form is no heading.
  const field = labelOf(label)
  if (field && (last.key === 'education' || (last.key === 'experiences' && !ofStudies.includes(field))))
    return undefined
  // «انتشارات امیرکبیر (۱۳۹۳–۱۳۹۷): ویراستار»
  const named = field && ofStudies.includes(field) ? 'education' : readRange(label) ? undefined : headingOf(label)
  if (!isFirst && value && (named === 'custom_sections' || (last.isInOneLine && !named && !field)))
    return { key: 'custom_sections', lines: [label, value] }
  // "Languages: Python, SQL"
  if (named === 'languages' && last.key === 'skills' && findLanguages(value).length === 0) return undefined
  // "Portfolio: …" is where to see them.
  if (named === 'projects' && /^\S+\.\S+$/.test(value)) return undefined
  // «پروژه: …» of a job
  if (named === 'projects' && last.key === 'experiences') return undefined
  if (named && inOneLine.includes(named) && !(named === 'skills' && last.key === 'skills')) {
    // «تحصیلات: کارشناسی، رشته تحصیلی: …»
    const isForm = named === 'education' && value.includes('\t') && value.includes(':')
    const text = isForm ? `مقطع: ${value}` : field || ofOne.test(line) ? line.replace(ofOne, '$1 ') : value
    return { key: named, lines: [withDates(text)], isInOneLine: true }
  }
  if (named === 'experiences' && readPeriod(value)) return { key: named, lines: [value] }
  // «تحصیلات: دیپلم» and then one job after another.
  const [degree] = findDegrees(line)
  if (last.isInOneLine && readRange(line) && (roleIn(line) || namesRole(line)) && !degree)
    return { key: 'experiences', lines: [line] }
  const isStudies =
    last.key === 'experiences' &&
    degree?.index === 0 &&
    (school.test(line) || (ofDegree.test(line) && !readRange(line)))
  if (isStudies) return { key: 'education', lines: [line] }
  // «گواهینامه: ویژه», and in the next line «آماده کار در شهرستان»
  const isOver = last.isInOneLine && !degree && !isBullet(line) && !/[،,]$/.test(last.lines.at(-1) ?? '')
  return isOver ? { key: 'custom_sections', lines: [line] } : undefined
}

/** «کارشناسی علوم تربیتی» in a line of its own */
const ofDegree = /^(?:کارشناسی|کاردانی|دیپلم|لیسانس|فوق[ ‌]?(?:لیسانس|دیپلم)|دکترا?ی?)(?: [\p{L}‌]+){1,4}$/u

/** Cuts a resume at its headings. */
export function partsOf(lines: readonly string[]): Part[] {
  const head: Part = { key: undefined, lines: [] }
  const parts = [head]
  /** The jobs that a line with a heading of its own stands among. */
  let around: Part | undefined
  for (const [at, line] of lines.entries()) {
    const last = parts.at(-1)!
    // «معرف: خانم صالحی ۰۹۱۲…» and then «شماره تماس: …»: that one is one's own.
    const isOfOther =
      last.key === 'custom_sections' &&
      ofOthers.test(last.lines[0] ?? '') &&
      !(readContact(last.lines.at(-1)!).contact.phone && /^(?:شماره|تلفن|موبایل|تماس)/.test(line))
    const isPerson = isOfPerson(line) && !isOfOther
    const part = isPerson ? undefined : partAt(lines, at, around ? { ...last, isInOneLine: false } : last)
    if (part) {
      around = part.isInOneLine && last.key === 'experiences' && goesOn(lines, at) ? last : undefined
      parts.push(part)
    }
    // Some write below all else who they are and how to reach them.
    else if (isPerson) head.lines.push(line)
    else (around ?? last).lines.push(ofHead.includes(last.key) ? line : withDates(line))
  }
  return parts.flatMap(withOthersApart)
}

/** «کارشناسی … دانشگاه …» among certificates, «زبان انگلیسی: متوسط» among skills */
function withOthersApart(part: Part): Part[] {
  const [key, isOther] =
    part.key === 'certifications'
      ? (['education', isDegree] as const)
      : part.key === 'skills'
        ? (['languages', isLanguage] as const)
        : part.key === 'languages'
          ? (['skills', isOfCode] as const)
          : part.key === 'custom_sections'
            ? (['education', isDegree] as const)
            : []
  const others = key ? part.lines.filter(isOther) : []
  return others.length > 0
    ? [
        { ...part, lines: part.lines.filter((line) => !others.includes(line)) },
        { key, lines: others },
      ]
    : [part]
}

const isDegree = (line: string) =>
  languageOf(line) === 'fa' &&
  school.test(line) &&
  (findDegrees(withoutMark(line))[0]?.index === 0 || (/^دانشگاه /.test(line) && findDegrees(line).length > 0))
/** «زبان‌ها: Python, Go» */
const isOfCode = (line: string) => findLanguages(line).length === 0 && findSkills(line).length > 0
const isLanguage = (line: string) =>
  /^(?:زبان )?\p{L}+\s*[:–-]\s*(?:\p{L}+ ?){1,2}$/u.test(line) &&
  findLanguages(line).length === 1 &&
  levelIn(line) !== undefined

/** «مهارت ارتباطی بالا» among skills and «دوره ICDL» among courses are no headings; nor is a point of a list. */
const isItem = (line: string, found: unknown, section: unknown): boolean =>
  (isBullet(line) && !/:|^\S+\s*(?:سوابق|[A-Z])/.test(line)) ||
  (found === section && ofLists.includes(found) && languageOf(line) === 'fa' && !/ها(?:ی|$|\s)|:$/.test(line))

const ofLists: readonly unknown[] = ['skills', 'certifications', 'languages', 'awards', 'projects']
const ofHead: readonly unknown[] = [undefined, 'contact']
const ofStudies: readonly string[] = ['degree', 'field', 'institution', 'grade']

/** «گواهینامه: پایه یک» */
const ofOne = /^(گواهی(?: ?‌?نامه)?|دوره|(?:[a-z]+ )?licen[cs]e(?: number)?)\s*:\s*/i

/** Whoever is named there has a telephone too. */
export const ofOthers = /^(?:معرف|references?|referees)/i

const ofPerson =
  /^(?:نام(?: و نام خانوادگی| کامل)?|اسم|فامیلی?|محل سکونت|شهر|آدرس|نشانی(?: \S+)?|تاریخ تولد|وضعیت (?:تأهل|تاهل|نظام وظیفه)|سن|جنسیت|ملیت|کد ملی|اینستاگرام|تلگرام|واتساپ|(?:full )?name|address|date of birth|nationality|marital status|gender|instagram|telegram)\s*:|^شماره نظام /i

/** «زبان‌ها: انگلیسی، عربی»: a section in a line. */
const inOneLine: readonly unknown[] = [
  'summary',
  'languages',
  'education',
  'skills',
  'certifications',
  'projects',
  'awards',
]

/** Further jobs follow before the next heading. */
function goesOn(lines: readonly string[], at: number): boolean {
  const rest = lines.slice(at + 1)
  const end = rest.findIndex((line) => headingOf(line))
  return rest.slice(0, end < 0 ? undefined : end).some(readRange)
}

/** «سابقه کار: ۱۵ سال» */
const howLong = /^(?:سابقه|سوابق)(?:ٔ| |‌)?[^:]*:\s*\S/

const isOfPerson = (line: string): boolean =>
  ofPerson.test(line) || isOnlyContact(line) || (howLong.test(line) && !readPeriod(withDates(line)))

const isOnlyContact = (line: string): boolean => {
  const { contact, rest } = readContact(line)
  const other = tidy(rest)
  // «عاطفه نجاتی / قم / ۰۹۱۹…»
  const [name = '', ...home] = other.split(/ [/|] /)
  const isSigned = nameIn(name)?.name === name && home.every(isCity)
  return Object.keys(contact).length > 0 && (other === '' || otherLines.test(other) || isSigned)
}

export const otherLines =
  /^(?:رزومه(?: کاری| شغلی)?|(?:خلاصهٔ? )?پروندهٔ? (?:شغلی|کاری)|بسمه تعالی|بسم ?‌?الله.*|به نام خدا|resume|cv|curriculum vitae)$|^(?:(?:شماره|تلفن|موبایل|همراه|تماس|ایمیل|نمونه ?‌?کار(?:ها)?|وب ?‌?سایت|سایت|tel|phone|cell|contact|get in touch|website|portfolio|mobile|e-?mail|linkedin|github)\s*:?\s*)+$/i
