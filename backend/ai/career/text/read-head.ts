import { type Fact, languageOf, type ReadCareer } from '../career-facts.ts'
import { nameIn } from './read-name.ts'
import { cityIn, isCity, readContact, readFact, tidy } from './read-parts.ts'
import { otherLines, type Part, withoutMark } from './resume-parts.ts'

/** Name, title and how to reach them; what else stands there waits for its user. */
export function readHead(facts: ReadCareer, parts: readonly Part[]): void {
  const lines = parts.filter(({ key }) => key === undefined || key === 'contact').flatMap((part) => part.lines)
  const { contact, rest } = readContact(lines.join('\n').replace(/[\n\t](?:نام خانوادگی|last name)\s*:/i, ''))
  const others: string[] = []
  for (const text of rest.split(/[\n\t]| [—–·-] /)) {
    const line = tidy(withoutMark(text))
    // "DevOps engineer focused on reliability."
    if (/\.$/.test(text) && line.split(' ').length > 4 && !line.includes(':')) {
      facts.summary_source = [facts.summary_source, text].filter(Boolean).join(' ')
      continue
    }
    const [, label = '', value = ''] = line.match(/^([^:]{2,24}?)\s*:\s*(.+)$/) ?? []
    const field = personal.find(([, pattern]) => pattern.test(label || line))?.[0]
    if (field) facts.personal[field] = value || line.replace(/^متولد /, '')
    else if (!isCity(line) && !otherLines.test(line)) others.push(line.replace(labels, ''))
  }
  const [first, title] = others.filter(
    (line) =>
      line.length > 2 &&
      line.length < 60 &&
      !line.includes(':') &&
      !/[\d۰-۹]{4}|^[\d۰-۹]+ ساله?$|^(?:سن|age) /i.test(line),
  )
  const city = cityIn(rest.replace(/^.*(?:دانشگاه|universit).*$/gim, ''))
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
  /^(?:رزومه(?:ٔ|‌ی)?(?: کاری| شغلی)? (?=\S+ \S)|(?:نام و نام خانوادگی|نام خانوادگی|نام|اسم|عنوان شغلی|عنوان|شغل|position|job title|full name|name|title)\s*:\s*)?(?:آقای |خانم )?/i
