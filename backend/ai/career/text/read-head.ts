import { languageOf, type ReadCareer } from '../career-facts.ts'
import { labelOf } from './labelled-entries.ts'
import { withoutMark } from './list-marks.ts'
import { isName, namesRole } from './position-names.ts'
import { nameIn } from './read-name.ts'
import { cityIn, isCity, readContact, readFact, readPeriod, readRange, roleIn, tidy, waiting } from './read-parts.ts'
import { otherLines, type Part } from './resume-parts.ts'
import { isWorkplace } from './roles-and-places.ts'
import { findSkills } from './vocabulary.ts'

/** "Hamed Azizi, PMP" */
const credentials = /(?:, [A-Z][A-Za-z.]{1,5})+$/

const ofHome =
  /ساکن|سکونت|مقیم|اهل |آدرس|نشانی|شهر|city|town|areas?:|^\w+ island$|address|location|based|\bfrom\b|\bliv(?:e|ing)/i
/** Where somebody comes from isn't where they live. */
const ofBirth = /صادره|متولد|محل (?:تولد|صدور)|\bborn\b|place of birth/i

/** Where one thing ends and the next begins. */
const joints = /(?:[\n\t]| [—–·•/-] |؛ |(?<=هستم)\. |، (?=متولد|مجرد|مت[أا]هل|پایان خدمت|ساکن|شماره))(?![^(\n]*\))/

/** Name, title and how to reach them; what else stands there waits for its user. */
export function readHead(facts: ReadCareer, parts: readonly Part[]): void {
  const all = parts.filter(({ key }) => key === undefined || key === 'contact').flatMap((part) => part.lines)
  // Jobs below a heading that nobody here knows tell no title.
  const jobs = all.filter((line) => readRange(line))
  const lines = all.filter((line) => !jobs.includes(line)).join('\n')
  const { contact, rest } = readContact(lines.replace(/[\n\t](?:نام خانوادگی|last name)\s*:/i, ''))
  const city = rest
    .split(/[\n\t]| [—–·-] /)
    .filter((line) => line.split(/\s+/).length < 7 && !/دانشگاه|universit/i.test(line) && !/^[•-]/.test(line))
    .map((line) => line.replace(/.*(?=ساکن |مقیم )/, ''))
    .filter((line) => !ofBirth.test(line) && (ofHome.test(line) || !isWorkplace(line)))
    .filter((line) => ofHome.test(line) || line.split(/[،,/|•·] ?/).some((part) => isCity(tidy(part))))
    .map(cityIn)
    .find(Boolean)
  facts.contact = { ...contact, ...(city && { city }) }

  const others = rest
    .split(joints)
    .flatMap((text) => readLine(facts, text))
    .flatMap(withNameApart)
  const own = others.map((line) => ({ line, ...(languageOf(line) === 'fa' ? nameIn(line) : undefined) }))
  const signed = facts.display_name
    ? undefined
    : (own.find(({ name }) => name) ?? own.slice(0, 3).find(({ line }) => looksLikeName(line.replace(credentials, ''))))
  facts.display_name ||= signed?.name ?? signed?.line.replace(credentials, '') ?? ''
  const left = own.flatMap((told) => (told === signed ? (told.rest?.split(/[،,] /) ?? []) : told.line))
  facts.professional_title ||= left.find(isTitle) ?? ''
  // «دانشجوی معماری داخلی | دانشگاه هنر اصفهان»
  const student = left.find((line) => /^دانشجوی \S/.test(line))
  if (student) {
    const institution = left.find((line) => /^(?:دانشگاه|مؤسسه|موسسه) \S/.test(line))
    facts.sections.education.push(readFact({ degree: student, institution }, institution ? [] : ['institution']))
    left.splice(0, left.length, ...left.filter((line) => line !== student && line !== institution))
  }
  const known = [facts.display_name, facts.professional_title]
  const waits = [...left, ...jobs].filter((line) => line.length > 2 && !known.includes(line))
  for (const line of waits) {
    const fact = readFact({ name: line.replaceAll('\t', '، ') })
    facts.about.push(
      /^(?:سابقه.*: ?[\d۰-۹]+ سال(?: |$)|[\d۰-۹]+ سال سابقه کار(?: در .*)?$)/.test(line) ? fact : waiting(fact),
    )
  }
}

/** Takes what a line surely says, and gives back what is left of it. */
function readLine(facts: ReadCareer, text: string): string[] {
  const line = tidy(withoutMark(text).replace(/\((?:mobile|home|work|linkedin|personal|company|portfolio)\)/gi, ''))
  // "DevOps engineer focused on reliability."
  if (/\.$/.test(text) && line.split(' ').length > 4 && !line.includes(':') && !toReader.test(line)) {
    facts.summary_source = [facts.summary_source, text].filter(Boolean).join(' ')
    return []
  }
  const [, label = '', value = ''] = line.match(/^([^:]{2,24}?)\s*:\s*(.+)$/) ?? []
  const [field, pattern] = personal.find(([, pattern]) => pattern.test(label || line)) ?? []
  if (field && pattern) {
    // «تاریخ تولد ۱۳۶۶», but «مجرد»; "Born 1985, married" says two things.
    const [said = '', ...behind] = (value || tidy(line.replace(pattern, '')) || line).split(
      field === 'birth_date' ? /[،,] (?=\p{L})/u : '\n',
    )
    facts.personal[field] = said
    return behind.flatMap((other) => readLine(facts, other))
  }
  if (value && (ofName.test(label) || (/^مشخصات/.test(label) && nameIn(value)))) {
    const [name = '', ...behind] = value.replace(/^(?:آقای|خانم) /, '').split(/[،,] /)
    facts.display_name ||= name
    return behind
  }
  if (value && labelOf(label) === 'role') {
    facts.professional_title ||= value
    return []
  }
  return line && !isCity(line) && !otherLines.test(line) ? [line.replace(ofResume, '')] : []
}

/** "Ramin Tavakoli, Civil Engineer", «سرآشپز مهران یوسفی» */
function withNameApart(line: string): string[] {
  const [first = '', ...behind] = line.split(', ')
  if (behind.some(namesRole) && looksLikeName(first)) return [first, behind.join(', ')]
  const role = /^(?:مهندس|دکتر|استاد) /.test(line) ? undefined : roleIn(line)
  const name = role && line.startsWith(`${role} `) ? line.slice(role.length + 1) : ''
  return name && nameIn(name)?.name === name ? [name, role!] : [line]
}

const isTitle = (line: string): boolean =>
  namesRole(line) &&
  // «کارآموز دفتر معماری آوا، تابستان ۱۳۹۹» is a job.
  !readPeriod(line) &&
  !/looking for|seeking|relocat|جویای/i.test(line) &&
  line.split(' ').length < 9 &&
  !line.includes(':') &&
  !(cityIn(line) && line.includes(', '))

/** «این رزومهٔ من است» is said to whoever opens the letter. */
const toReader = /رزومه|سلام|\b(?:resume|cv|hello|please|attached)\b/i

/** Of a name that no list has: a few words and nothing that they could mean otherwise. */
const looksLikeName = (line: string): boolean =>
  (languageOf(line) === 'en'
    ? /^(?:[A-Z][\p{L}'’.-]*)(?: (?:[A-Z][\p{L}'’.-]*|[a-z]{2})){1,3}$/u
    : /^\p{L}[\p{L}‌]+(?: \p{L}[\p{L}‌]+){1,3}$/u
  ).test(line) &&
  isName(line) &&
  !namesRole(line) &&
  !isWorkplace(line) &&
  findSkills(line).length === 0 &&
  cityIn(line) === undefined &&
  !/(?:^| )(?:و|سلام|جناب|سرکار|محترم|احترام|مدیریت|ریاست|این|رزومه|منه|فرم|مشخصات|اطلاعات|درخواست|سوابق|استخدام|شغل)(?: |$)/.test(
    line,
  )

const ofName = /^(?:نام ?و ?نام ?خانوادگی|نام کامل|نام|اسم|full name|name)$/i

const personal: [field: string, pattern: RegExp][] = [
  ['birth_date', /^(?:تاریخ تولد|متولد|سال تولد|date of birth|born)/i],
  ['marital_status', /^(?:وضعیت ت[اأ]هل|متأهل|متاهل|مجرد|marital)/i],
  ['military_service', /^(?:وضعیت )?(?:نظام وظیفه|خدمت(?= سربازی|$)|سربازی|پایان خدمت|معاف|military(?: service)?)/i],
  ['nationality', /^(?:ملیت|nationality)/i],
  ['gender', /^(?:جنسیت|gender)/i],
  ['full_address', /^(?:آدرس(?! دفتر)|نشانی|محل سکونت|address)/i],
]
const ofResume =
  /^(?:(?:سوابق و )?رزومه(?:ٔ|‌ی)?(?: کاری| شغلی| تحصیلی| و(?= ))* (?=\S+ \S)|(?:گزارش |شرح |خلاصهٔ? )?(?:سوابق|کارنامهٔ?|رزومهٔ?)[^:،]{0,25}? (?=(?:اینجانب|آقای|خانم|دکتر|مهندس|استاد) \S+ \S)(?:اینجانب )?|(?:resume|cv|curriculum vitae)(?: of)?:? (?=\S+ \S))(?:آقای |خانم )?|^(?:آقای|خانم) (?=\S+ \S)/i
