import type { SectionKey } from '../career-facts.ts'
import { withWholeYears } from './dates.ts'
import { readContact, readPeriod, roleIn, tidy } from './read-parts.ts'

const headings: [SectionKey | 'summary' | 'contact', RegExp][] = [
  [
    'summary',
    /^(?:خلاصه|درباره|معرفی|پروفایل|هدف|(?:professional |career |executive )?(?:summary|profile|objective)|about)/i,
  ],
  ['experiences', /^(?:سوابق|سابقه|تجربه|تجربیات|(?:[a-z]+ )?(?:experience|positions)|employment|work history|work$)/i],
  ['education', /^(?:تحصیل|آموزش$|سوابق تحصیلی|مدرک تحصیلی|education|academic(?! positions)|qualifications)/i],
  ['languages', /^(?:زبان|مهارت(?:‌?های)? زبان|languages?)/i],
  ['skills', /^(?:مهارت|توانایی|نرم[ ‌]?افزار|ابزارها|(?:[a-z]+ )?skills|tools|technologies|competenc)/i],
  ['projects', /^(?:پروژه|نمونه‌? ?کار|projects|portfolio)/i],
  ['certifications', /^(?:گواهی|دوره|مدارک|certifi|courses|licen|training)/i],
  ['awards', /^(?:افتخار|جوایز|awards|hono(?:u)?rs)/i],
  ['links', /^(?:لینک|links)/i],
  [
    'contact',
    /^(?:تماس|اطلاعات (?:تماس|شخصی|فردی)|مشخصات|راه(?:‌های)? ارتباطی|contact|personal (?:details|information))/i,
  ],
  [
    'custom_sections',
    /^(?:سرگرمی|حقوق|آخرین حقوق|(?:علت|دلیل) ترک|سوابق بیمه|توضیحات|علایق|علاقه‌?مندی|معرف|ویژگی|مقالات|مقاله‌ها|انتشارات|تألیفات|تالیفات|آثار|عضویت|فعالیت|references?|selected|hobbies|interests|publications|volunteer|memberships?)/i,
  ],
]

/** «سوابق تحصیلی» begins like «سوابق کاری». */
export function headingOf(line: string): (typeof headings)[number][0] | undefined {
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
  if (/^(?:[^:،,.]{3,30}:|\S{3,}ها)$/.test(line) && !isBullet(line)) return true
  if (!line.startsWith('#') || readPeriod(line)) return false
  const isTitle = roleIn(line) !== undefined || lines.slice(at + 1, at + 3).some((next) => readPeriod(next))
  return !(line.startsWith('##') && (section === 'projects' || (ofTitles.includes(section) && isTitle)))
}

export const isBullet = (line: string) => /^\s*(?:[•▪◦●*–-]|[\d۰-۹]{1,2}[-.)])\s*(?=\D)/.test(line)
export const withoutMark = (line: string) => line.replace(/^(?:\s*[•▪◦●*–-]|#+|[\d۰-۹]{1,2}[-.)](?=\s*\D))\s*/, '')

export interface Part {
  /** Nothing before the first heading. */
  key: (typeof headings)[number][0] | undefined
  lines: string[]
}

/** Cuts a resume at its headings. */
export function partsOf(lines: readonly string[]): Part[] {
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
    if (named === 'languages' || named === 'education' || (named === 'skills' && parts.at(-1)!.key !== 'skills'))
      parts.push({ key: named, lines: [value] })
    else if (named === 'custom_sections') parts.push({ key: named, lines: [label, value] })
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

export const otherLines =
  /^(?:رزومه(?: کاری| شغلی)?|بسمه تعالی|به نام خدا|resume|cv|curriculum vitae)$|^(?:(?:شماره|تلفن|موبایل|همراه|تماس|ایمیل|tel|phone|mobile|e-?mail|linkedin|github)\s*:?\s*)+$/i
