import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { type Fact, languageOf, noFacts, type ReadCareer } from '../career-facts.ts'
import { type Clause, clausesOf, isDenied, isOfWork } from './clauses.ts'
import { withWholeYears } from './dates.ts'
import { givenNames } from './given-names.ts'
import { duration, isAboutJob, readJob } from './read-job.ts'
import {
  cityIn,
  listed,
  readContact,
  readFact,
  readLanguages,
  readPeriod,
  roleIn,
  tidy,
  without,
} from './read-parts.ts'
import { findDegrees, findStudyFields } from './vocabulary.ts'

const greeting =
  /^(?:(?:با )?(?:سلام|درود|عرض ادب|خسته نباشید|وقت ?‌?(?:تان |تون )?بخیر|روز بخیر|hello|hi|ممنون|مرسی|با تشکر)(?: و | |[،,] ?)?)+/i
const contactLabel =
  /(?:و )?(?:(?:شماره|تلفن|موبایل|همراه|ایمیل|آدرس|ثابت|تماس|شماره‌?ام|شمارم|ایمیلم|تلفنم|my|phone|e-?mail|is|من|است|:|،|,|-)\s*)+$/iu
const named =
  /^(?:نام(?: و نام خانوادگی)?(?: من)?|اسمم|اسم من|اسم|my name is|name|I am|I’m|I'm)\s*:?\s*(.+?)(?: هستم| است| هست)?$/iu

/**
 * Somebody's working life from what they tell in free words. A clause that is wholly understood becomes an entry; all
 * others stay sentences in their own words.
 */
export function readProse(text: string): ReadCareer {
  const { contact, rest } = readContact(text)
  const reader = new ProseReader()
  for (const sentence of clausesOf(rest)) reader.readSentence(sentence)
  const { career } = reader
  const jobs = career.sections.experiences.filter((job, _, all) => !all.some((other) => saysAgain(job, other)))
  const titled = jobs.filter(({ role }) => role)
  const present = titled.find(({ is_current }) => is_current) ?? titled.at(-1)
  return {
    ...career,
    contact: { ...contact, ...career.contact },
    professional_title: career.professional_title || String(present?.role ?? ''),
    sections: { ...career.sections, experiences: jobs },
  }
}

/** «سرآشپز هتل پارسیان هستم … از ۱۳۹۵ تا الان سرآشپز هتل پارسیان» */
const saysAgain = (job: Fact, other: Fact) =>
  other !== job && !job.start && Boolean(other.start) && job.role === other.role && job.company === other.company

/** What is left of a clause once its facts are taken, and whether it is known to tell of work. */
interface Left {
  text: string
  namesWork?: boolean
}

const nothing: Left = { text: '' }
const butWords = /^(?:ولی|اما|but)$/
/** Another job, not what was done in the one before. */
const ofItself =
  /(?:^| )(?:در|توی?|الان|حالا|قبلا|قبلاً|سابقه|تجربه|تخصص\S*|(?:کار|انجام) می\S*|می‌?(?:کنم|دم|دهم|سازم|زنم|دوزم|ذارم))(?: |$)/

class ProseReader {
  readonly career: ReadCareer = { ...noFacts(), about: [] }
  /** The one that the sentence before was about. */
  #job: Fact | undefined

  readSentence(clauses: readonly Clause[]): void {
    let left = nothing
    for (const { text, joint } of clauses) {
      const clause = tidy(text.replace(greeting, '').replace(contactLabel, ''))
      const { text: rest, namesWork = false } = clause ? this.#readClause(clause) : nothing
      if (rest === '' || (butWords.test(joint) && isDenied(readWords(left.text)))) {
        this.#keep(left)
        left = nothing
      }
      if (rest === '') continue
      const before = left.text && `${left.text}${/^[،,؛]/.test(joint) ? '' : ' '}${joint.trim()} `
      left = { text: `${before}${rest}`.replace(/ {2,}/g, ' '), namesWork: left.namesWork || namesWork }
    }
    this.#keep(left)
  }

  /** What no rule has read stays a sentence: of the job before, or of its user. */
  #keep({ text: said, namesWork = false }: Left): void {
    if (said === '') return
    const isWork = isOfWork(said, namesWork)
    // What it follows may stand elsewhere now.
    const text = isWork ? said.replace(/^(?:قبلش|بعدش|بعد|سپس) (?!از )/, '') : said
    if (this.#job && isWork && !namesWork && !ofItself.test(text)) {
      this.#job.description_source = [this.#job.description_source, text].filter(Boolean).join('\n')
      return
    }
    this.career.about.push({ ...readFact({ name: text }), status: isWork ? 'confirmed' : 'needs_review' })
    this.#job = undefined
  }

  #readClause(clause: string): Left {
    if (isDenied(readWords(clause))) return { text: clause }
    const { career } = this
    const { sections } = career
    const paper = certificate.exec(clause)?.slice(1).find(Boolean)
    if (paper) {
      sections.certifications.push(readFact({ name: paper }))
      return nothing
    }
    const afterName = this.#readName(clause)
    if (afterName !== undefined) return afterName ? this.#readClause(afterName) : nothing
    const plain = withWholeYears(clause)
    const studies = readStudies(plain)
    if (studies) {
      sections.education.push(studies)
      return nothing
    }
    const known = readSkills(clause)
    if (known) {
      sections.languages.push(...known.languages)
      sections.skills.push(...known.skills)
      return nothing
    }
    const job = readJob(plain, { title: career.professional_title, last: sections.experiences.at(-1) })
    if (job) {
      sections.experiences.push(job.fact)
      if (job.saysMore) return { text: clause, namesWork: true }
      this.#job = job.fact
      return nothing
    }
    const { title, isAll } = career.professional_title ? {} : titleIn(clause)
    if (title) {
      career.professional_title = title
      return isAll ? nothing : { text: clause, namesWork: true }
    }
    const city = /^(?:من )?(?:ساکن|مقیم|اهل) (.+?)(?:م| هستم)?$/u.exec(clause)?.[1]
    if (!city || cityIn(city) !== city) return { text: clause, namesWork: isAboutJob(plain) }
    career.contact.city = city
    return nothing
  }

  /** What follows the name, or nothing where there is none. */
  #readName(clause: string): string | undefined {
    const { career } = this
    const isKnown = career.display_name !== '' || career.professional_title !== ''
    if (isKnown || Object.values(career.sections).some(({ length }) => length > 0)) return undefined
    const { name, rest } = nameIn(clause)
    if (name) career.display_name = name
    return rest
  }
}

function nameIn(clause: string): { name?: string; rest?: string } {
  const said = named.exec(clause)?.[1]
  if (said && said.split(' ').length <= 4 && !roleIn(said) && !/^(?:an?|the) /.test(said))
    return { name: said, rest: '' }
  const words = clause.replace(/^(?:من|بنده|اینجانب) /, '').split(' ')
  const bare = words.map((word) => word.replace(/[،,]$/, ''))
  if (!givenNames.has(bare[0]!)) return {}
  const end = words.findIndex((word, index) => /[،,]$/.test(word) || /^(?:هستم|ام)[،,]?$/.test(words[index + 1] ?? ''))
  const length = end < 0 ? words.length : end + 1
  const name = bare.slice(0, length).join(' ')
  if (length > 4 || roleIn(name) || /[^\p{L}\s‌]/u.test(name)) return {}
  return {
    name,
    rest: tidy(
      words
        .slice(length)
        .join(' ')
        .replace(/^(?:هستم|ام)[،,]?(?= |$)/, ''),
    ),
  }
}

/** They end with a letter that elsewhere says "I am". */
const endsWithM =
  /(?:^| )(?:معلم|مترجم|تیم|سیستم|فیلم|چرم|علوم|خانم|مردم|یکم|دوم|سوم|چهارم|پنجم|ششم|هفتم|هشتم|نهم|دهم|Team)$/

/** «معلم ریاضی هستم»، «پرستارم»، «آشپز»، and «آرایشگر هستم با …», which says more. */
function titleIn(clause: string): { title?: string; isAll?: boolean } {
  const [first = '', ...more] = clause
    .replace(duration, '')
    .trim()
    .replace(/^(?:(?:من|بنده|الان|یک|یه) )+|^(?:شغلم|شغل|سمت|تخصص|عنوان شغلی|حرفه|کارم)\s*:\s*/, '')
    .split(/ (?:هستم|بودم|ام)(?= |$)|[،,]| با (?!گرایش)/)
  const whole = endsWithM.test(first) ? first.trim() : first.trim().replace(/م$/, '')
  if (isTitle(whole)) return { title: whole, isAll: more.every((text) => text === '') }
  // «نونوام بیست ساله …»
  const [, word = ''] = /^(\S+)م /.exec(first) ?? []
  return isTitle(word) ? { title: word } : {}
}

const isTitle = (text: string) => {
  const role = roleIn(text)
  return (
    role !== undefined &&
    text.startsWith(role) &&
    text.split(' ').length <= 6 &&
    !/[\d۰-۹]|(?:^| )(?:در|توی?|از|به|شرکت|که)(?: |$)/.test(text) &&
    !readWords(text).hasVerb()
  )
}

const certificate =
  /^(?:من )?((?:آیلتس|تافل|[A-Z]{3,}[\w+-]*)(?: [\w۰-۹./]+)?) دارم$|^(?:من )?(پروانه (?:وکالت|طبابت|کسب|اشتغال)[^،,]*)$|^(?:من )?((?:گواهی‌?نامه|گواهی ?نامه|گواهی|مدرک|پروانه|دوره)(?:ٔ|‌ی)? .+?)(?: (?:رو|را))? (?:دارم|گرفته‌?ام|گرفتم|گذروندم|گذرانده‌?ام|گذراندم|دیده‌?ام|دیدم)$/u

const institution =
  /(?:دانشگاه|دانشکده|مؤسسه|موسسه|هنرستان|آموزشکده) .+?(?=(?: (?:گرفتم|گرفته‌?ام|دارم|خواندم|خوندم|هستم|تمام|در|از|و|فارغ\S*|سال|معدل)(?: |$))|[،,.]|$)|(?:[A-Z]\w+ )*(?:University|College)(?: of(?: [A-Z]\w+| of)+)?/u

function readStudies(clause: string): Fact | undefined {
  const period = readPeriod(clause)
  const said = tidy(period ? without(clause, period) : clause)
  const school = institution.exec(said)?.[0]
  const student = /^(?:من )?((?:دانشجوی|فارغ[ ‌]?التحصیل) .+?)(?: (?:از )?(?:دانشگاه|دانشکده|هستم)|م?$)/u.exec(
    said.replace(/ ام(?=،|$)/, ''),
  )?.[1]
  if (student && student.split(' ').length < 8) {
    return readFact({ degree: student, institution: school?.replace(/م$/, ''), end: period?.end })
  }
  const degree = findDegrees(said)[0]?.text
  const isEarned = school !== undefined || /(?:دارم|گرفتم|گرفته‌?ام|هستم)$/.test(said) || /^I have/.test(said)
  if (!degree || !isEarned || (roleIn(said) && !school)) return undefined
  const about = said.replace(school ?? '', '،')
  const field =
    new RegExp(
      `${degree}(?:م)? (?:in |رشتهٔ |رشته‌ی |رشته |مهندسی (?=مهندسی))?(?!دارم|گرفت|خوند|خواند|از |در |و )([\\p{L}‌ٔ ]+?)(?= (?:از|در|رو|را|دارم|گرفتم|گرفته\\S*|هستم|from|at)(?: |،|$)|[،,.]|$)`,
      'u',
    ).exec(about)?.[1] ?? findStudyFields(about)[0]?.text
  return readFact({ degree, field, institution: school, start: period?.start, end: period?.end }, [
    ...(field ? [] : ['field']),
    ...(school ? [] : ['institution']),
  ])
}

const knowing =
  /^(?<items>.+?) (?:(?:رو|را|هم) )*(?:(?:خوب|کامل|خیلی خوب|کاملا|کاملاً|به خوبی|حرفه‌?ای) )?(?:بلدم|بلد هستم|می‌?دونم|می‌?دانم|یاد گرفتم|یاد گرفته‌?ام)$|^(?:من )?(?:به|بر|با) (?<items2>.+?) (?:(?:کاملا|کاملاً) )?(?:مسلطم|مسلط هستم|تسلط دارم|آشنا هستم|آشنام|آشنایی دارم|کار می‌?کنم|کار کرده‌?ام)$|^(?:مسلط به|مسلط بر|تسلط بر|تسلط به|آشنا با|آشنا به|آشنایی با|مهارت(?:‌?هایم|‌?ها|هام)?(?: من)?\s*:|بلدم:|I know|My skills are|Skills?:|Skilled in) ?(?<items3>.+)$/iu
const little = /^(?:یه |یک )?(?:کم|کمی|ذره|مقدار) /u

/** Skills and languages, when the whole clause names nothing else. */
function readSkills(clause: string): { languages: Fact[]; skills: Fact[] } | undefined {
  const items = Object.values(knowing.exec(clause)?.groups ?? {}).find(Boolean)
  const languages = readLanguages(clause)
  if (!items) return languages.length > 0 && isOnlyLanguages(clause) ? { languages, skills: [] } : undefined
  const isLanguage = (name: string) => languages.some(({ language }) => name.includes(String(language)))
  const names = listed(items.replace(/^(?:من |همچنین |که )+/, '')).filter((name) => !isLanguage(name))
  if (!names.every(isSkill)) return undefined
  const skills = names.map((name) =>
    readFact({ name: tidy(name.replace(little, '')), level: little.test(name) ? 'basic' : undefined }),
  )
  return { languages, skills }
}

const isSkill = (name: string) =>
  name.split(' ').length <= 5 && !readWords(name).hasVerb() && !/(?:^| )(?:رو|را|که|مثل|من|چون|تا)(?: |$)/.test(name)

const aroundLanguages =
  'زبان زبانم مادریمه مادری من و را رو هم به خوب عالی متوسط ضعیف کامل روان مسلط مسلطم هستم بلدم صحبت حرف می‌کنم می‌زنم است در حد سطح پیشرفته مقدماتی انگلیسیم English Persian fluent native I speak and'
const isOnlyLanguages = (clause: string) =>
  readWords(clause).isAllOf([
    ...readLanguages(clause).map(({ language }) => String(language)),
    ...aroundLanguages.split(' '),
  ])

export const isProse = (text: string): boolean => {
  const lines = text.split('\n').filter((line) => line.trim())
  const long = lines.filter((line) => line.length > 160).length
  const telling = lines.filter((line) => readWords(line).hasVerb()).length
  return lines.length < 4 || long * 2 > lines.length || (languageOf(text) === 'fa' && telling * 2 >= lines.length)
}
