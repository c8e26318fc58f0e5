import { type CareerFacts, languageOf, noFacts } from '../career-facts.ts'
import {
  cityIn,
  listed,
  readContact,
  readFact,
  readLanguages,
  readPeriod,
  readRange,
  roleIn,
  tidy,
  without,
} from './read-parts.ts'
import { findDegrees, findStudyFields } from './vocabulary.ts'

const sentenceEnd =
  /(?<=[.!؟؛])\s+|\n+|\s*[،,]? (?:و )?(?=(?:بعد|بعدش|سپس|قبلش|الان هم|پس از آن)(?: |،))|[،,]? و (?=از (?:سال )?[\p{L}]* ?[۱۲۳۴12]\S{3} )/u
const nameIn =
  /(?:^|[\s،])(?:اسمم|نام من|من|اسم من|I am|I’m|I'm|my name is) ([\p{L}‌]+(?: (?!هستم|است|a |an |the )[\p{L}‌]+){0,3}?)(?=[،,.]| هستم| است| and |$)/iu
const skillWords =
  /(?:بلدم|بلد هستم|مسلطم|مسلط هستم|تسلط دارم|آشنا هستم|آشنایی دارم|مهارت(?:‌?هایم|‌?ها)?(?: من)?\s*(?::|شامل)|^با .+ کار (?:می‌کنم|کرده‌ام)|I know|skills?:|skilled in)/iu
const skillFrame =
  /مهارت(?:‌?هایم|‌?ها)?(?: من)?\s*:?|بلد(?:م| هستم)|(?:به|با) |مسلط(?:م| هستم)|تسلط دارم|شامل|کار (?:می‌کنم|کرده‌ام)|آشنا(?:یی دارم| هستم)|همچنین |^من |است$|I know|my skills are|skills?:|skilled in/giu

/** A company ends where the sentence goes on. */
const wordsAfterCompany =
  '(?= (?:به ?‌?عنوان|با عنوان|با سمت|در سمت|کار|تدریس|خدمت|بودم|هستم|مشغول|فعالیت|شروع|استخدام|و|را|as|from|since)(?![\\p{L}‌])|[،,.؛]|$)'
const companyPattern = new RegExp(`(?:(?:^|[\\s،])در|(?:^|\\s)at) (?!سمت|سال)(.+?)${wordsAfterCompany}`, 'iu')
const rolePattern =
  /(?:به ?‌?عنوان|با عنوان|با سمت|در سمت|\bas an?) (.+?)(?= (?:کار|بودم|هستم|مشغول|فعالیت|در|شروع|استخدام|و|at)(?![\p{L}‌])|[،,.؛]|$)/iu

/** «هفت سال است که راننده هستم»، «دو سال … انباردار بودم» */
const forYears = /(?:سال|ماه)(?:ه|ه‌?ست| است| هست)?(?: که)? .+ (?:هستم|بودم|کار می‌کنم|کار کردم|کار می‌کردم)$/u

const certificate = /^((?:گواهی‌?نامه|گواهی) .+) (?:دارم|گرفته‌ام|گرفتم)$/u
const contactWords = /^(?:و )?(?:ایمیل|شماره|تلفن|موبایل|my e-?mail|my phone)/i
const greeting = /^(?:با )?(?:سلام|درود|وقت بخیر|وقت‌تان بخیر|hello|hi)(?: و (?:احترام|وقت بخیر|درود))?$/i

/** Somebody's working life from what they tell in free words, clause by clause. */
export function readProse(text: string): CareerFacts {
  const facts = noFacts()
  const { contact, rest } = readContact(written(text))
  const clauses = rest
    .split(sentenceEnd)
    .map(tidy)
    .filter((clause) => clause !== '' && !greeting.test(clause) && !contactWords.test(clause))
  facts.contact = contact
  const name = (nameIn.exec(clauses[0] ?? '')?.[1] ?? '').replace(/‌ام$/, '')
  facts.display_name = roleIn(name) ? '' : name
  const about: string[] = []

  let isInJob = false
  for (const clause of clauses) {
    const degree = findDegrees(clause)[0]
    if (degree) {
      facts.sections.education.push(readStudies(clause, degree.text))
      isInJob = false
    } else if (certificate.test(clause)) {
      facts.sections.certifications.push(readFact({ name: certificate.exec(clause)![1] }))
      isInJob = false
    } else if (skillWords.test(clause)) {
      readSkills(facts, clause)
      isInJob = false
    } else if (readRange(clause) || companyAndRole(clause)) {
      facts.sections.experiences.push(readJob(clause))
      isInJob = true
    } else if (isInJob) {
      const job = facts.sections.experiences.at(-1)!
      job.description_source = [job.description_source, clause].filter(Boolean).join('. ')
    } else if (readLanguages(clause).length > 0) {
      facts.sections.languages.push(...readLanguages(clause))
    } else about.push(clause)
  }

  const home = clauses.find((clause) => /ساکن|زندگی|based in|live in/i.test(clause))
  // «ساکن تهرانم»
  const city = home && cityIn(home.replace(/م(?= |$)/g, ''))
  if (city) facts.contact.city = city
  const first = about[0]?.replace(facts.display_name, '') ?? ''
  // «آشپزم»
  const introduced = roleIn(first) ?? roleIn(first.replace(/م(?=[\s،.]|$)/g, ''))
  const jobs = facts.sections.experiences
  const present = jobs.find(({ is_current }) => is_current) ?? jobs.at(-1)
  facts.professional_title = introduced ?? String(present?.role ?? '')
  // «معلم هستم. … در دبیرستان البرز تدریس کردم»
  for (const job of jobs) job.role ||= facts.professional_title
  facts.summary_source = about
    .filter((clause) => clause !== home && !nameIn.test(clause) && clause.split(' ').length > 5)
    .join('. ')
  return facts
}

/** «۹۵ تا ۹۸ تو رستوران …»: as one says it, but not as one writes it. */
const written = (text: string) =>
  text
    .replace(
      /(?<![\d۰-۹/])([۶-۹6-9][\d۰-۹])(?= ?(?:تا|الی) ?(?:[۶-۹6-9][\d۰-۹](?! ?(?:[\d۰-۹]|درصد|٪|نفر))|الان|حالا|اکنون))/g,
      '13$1',
    )
    .replace(/(?<=13[\d۰-۹]{2} ?(?:تا|الی) ?)([۶-۹6-9][\d۰-۹])(?![\d۰-۹])/g, '13$1')
    .replace(/(?<=^|\s)توی? (?=\p{L})/gu, 'در ')

const workplace =
  /(?<=(?:^|\s)در )(?:یک )?(?:شرکت|استودیو|فروشگاه|بانک|شهرداری|بیمارستان|مدرسه|دبیرستان|آموزشگاه|کارگاه|انبار|رستوران|هتل|کارخانه|اداره|سازمان|مؤسسه|کافه|کلینیک|دفتر)(?![\p{L}‌]).*(?:کار می‌کنم|کار کردم|مشغولم)/u

const companyAndRole = (clause: string) =>
  workplace.test(clause) ||
  (forYears.test(clause) && roleIn(clause) !== undefined) ||
  (companyPattern.test(clause) &&
    (rolePattern.test(clause) || (/بودم|هستم/.test(clause) && roleIn(clause) !== undefined)))

function readJob(clause: string) {
  const period = readRange(clause)
  const said = period ? tidy(without(clause, period)) : clause
  const [jobText, ...more] = said.split(/(?<=کار (?:کردم|می‌کنم|می‌کردم)|بودم|هستم|مشغولم)(?: و |،\s*)/)
  const place = companyPattern.exec(jobText!)?.[1]
  // «در دیجی‌نما مدیر محصول هستم»: what follows the company may be the role.
  const follows = place && roleIn(place)
  const company = follows ? place.slice(0, place.indexOf(follows)) : place
  const named = rolePattern.exec(jobText!)?.[1]
  const known = follows ?? roleIn(jobText!)
  // «مهندس ناظر بودم» says more than «مهندس».
  const whole = known && new RegExp(`${known}(?: [\\p{L}‌]+)?(?= (?:بودم|هستم))`, 'u').exec(jobText!)?.[0]
  const role = named ?? whole ?? known
  const isCurrent = period?.is_current || (!period && /هستم|می‌کنم/.test(clause))
  const uncertain = [
    ...(company ? [] : ['company']),
    ...(named || follows ? [] : ['role']),
    ...(period?.start ? [] : ['start']),
  ]
  return readFact(
    {
      role: tidy(role ?? ''),
      company: tidy((company ?? '').replace(/^(?:شرکت|یک) /, '')),
      start: period?.start,
      end: period?.end,
      is_current: isCurrent ?? false,
      description_source: more.map(tidy).filter(Boolean).join('. '),
    },
    uncertain,
  )
}

function readStudies(clause: string, degree: string) {
  const period = readPeriod(clause)
  const institution =
    /((?:دانشگاه|دانشکده|مؤسسه|موسسه|هنرستان) .+?)(?= (?:گرفتم|دارم|خواندم|تمام|در |از |و |فارغ)|[،,.]|$)|((?:University of )?[A-Z]\w+(?: [A-Z]\w+)* University|University of [A-Z]\w+)/u
  const school = institution.exec((period ? tidy(without(clause, period)) : clause).replace(degree, '،'))
  const field = findStudyFields(school ? clause.replace(school[0], '') : clause)[0]?.text
  const free = new RegExp(
    `${degree} (?:رشتهٔ |رشته )?(?!دارم|گرفتم|خواند|از |در )([\\p{L}‌ٔ ]+?)(?= (?:از|در|دارم|گرفتم|دانشگاه)|[،,.]|$)`,
    'u',
  )
  return readFact(
    {
      degree,
      field: field ?? free.exec(clause)?.[1],
      institution: school?.[0] && tidy(school[0]),
      start: period?.start,
      end: period?.end,
    },
    [...(field ? [] : ['field']), ...(school ? [] : ['institution'])],
  )
}

function readSkills(facts: CareerFacts, clause: string): void {
  const languages = readLanguages(clause)
  facts.sections.languages.push(...languages)
  const isLanguage = (name: string) => languages.some(({ language }) => name.includes(String(language)))
  for (const name of listed(clause.replace(skillFrame, ' '))) {
    if (!isLanguage(name)) facts.sections.skills.push(readFact({ name }, name.split(' ').length > 4 ? ['name'] : []))
  }
}

export const isProse = (text: string): boolean => {
  const lines = text.split('\n').filter((line) => line.trim())
  const long = lines.filter((line) => line.length > 160).length
  return (
    lines.length < 4 ||
    long * 2 > lines.length ||
    (languageOf(text) === 'fa' && /هستم|کردم|بلدم/.test(text) && lines.length < 8)
  )
}
