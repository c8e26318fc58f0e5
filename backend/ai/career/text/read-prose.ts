import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { type Fact, noFacts, type ReadCareer, textIn } from '../career-facts.ts'
import { type Clause, clausesOf } from './clauses.ts'
import { withWholeYears } from './dates.ts'
import { belongsTo, isDenied, isOfWork } from './own-sentences.ts'
import { readJob } from './read-job.ts'
import { nameIn } from './read-name.ts'
import { cityIn, readContact, readFact, readRange, tidy, without } from './read-parts.ts'
import { readSkills } from './read-skills.ts'
import { readStudies } from './read-studies.ts'
import { titleIn } from './read-title.ts'
import { withWrittenBeing } from './spoken-being.ts'

const greeting =
  /^(?:(?:با )?(?:سلام|درود|عرض ادب|خسته نباشید|وقت ?‌?(?:تان |تون )?بخیر|روز بخیر|hello|hi|ممنون|مرسی|با تشکر)(?: و | |[،,] ?)?)+/i

/**
 * Somebody's working life from what they tell in free words. A clause that is wholly understood becomes an entry; all
 * others stay sentences in their own words.
 */
export function readProse(text: string): ReadCareer {
  const { contact, rest } = readContact(text)
  const reader = new ProseReader()
  for (const sentence of clausesOf(correctPersian(rest, ['spacing', 'punctuation']).output))
    reader.readSentence(sentence)
  const { career } = reader
  const jobs = career.sections.experiences.filter((job, _, all) => !all.some((other) => saysAgain(job, other)))
  const titled = jobs.filter(
    ({ role, status }) => status === 'confirmed' && !/^(?:$|کارآموز|شاگرد)/.test(String(role ?? '')),
  )
  const latest = titled.toSorted((a, b) => textIn(b, 'end').localeCompare(textIn(a, 'end')))
  const present = titled.find(({ is_current }) => is_current) ?? latest[0]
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

const butWords = /^(?:ولی|اما|but)$/
/** «۳۴ ساله», «متولد ۱۳۷۵»: in the midst of what tells of work. */
const aside =
  /^(?:[\d۰-۹]+ سال(?:ه(?:‌ام)?|مه)(?: هستم)?(?! که)|متولد [\d۰-۹/]+|(?:کد|شماره) ملی:? [\d۰-۹]+|(?:متاهل|متأهل|مجرد)(?: هستم)?)(?= |[،,]|$)/

class ProseReader {
  readonly career: ReadCareer = { ...noFacts(), about: [] }
  /** The one that the sentence before was about. */
  #job: Fact | undefined
  /** The sentence has named a job or a title. */
  #namesWork = false

  /** Clauses that no rule reads stay together, as they were said. */
  readSentence(clauses: readonly Clause[]): void {
    let left = ''
    this.#namesWork = false
    for (const { text, joint } of clauses) {
      const rest = this.#readClause(tidy(text.replace(greeting, '')), clauses.length === 1)
      if (rest === '' || (butWords.test(joint) && isDenied(readWords(left)))) {
        this.#keep(left)
        left = rest
      } else
        left = left ? `${left}${/^[،,؛]/.test(joint) ? '' : ' '}${joint.trim()} ${rest}`.replace(/ {2,}/g, ' ') : rest
    }
    this.#keep(left)
  }

  /** What no rule has read stays a sentence: of the job before, or of its user. */
  #keep(left: string): void {
    const said = left.replace(/^(?:و|ولی|اما|که) /, '')
    if (said === '') return
    const isWork = isOfWork(said, this.#namesWork)
    if (this.#job && isWork && belongsTo(this.#job, said)) {
      this.#job.description_source = [this.#job.description_source, said].filter(Boolean).join('\n')
      return
    }
    this.career.about.push({ ...readFact({ name: said }), status: isWork ? 'confirmed' : 'needs_review' })
    this.#job = undefined
  }

  /** Gives back what isn't understood. */
  #readClause(said: string, isSentence: boolean): string {
    if (said === '' || isDenied(readWords(said))) return said
    const { career } = this
    const { sections } = career
    const named = career.display_name === '' ? nameIn(withWrittenBeing(said)) : undefined
    // Further on a name stands alone: «… اکسل بلدم. الهام نوری».
    if (named && (isSentence || this.#isFirst) && (named.rest === '' || this.#isFirst)) {
      career.display_name = named.name
      return this.#readClause(named.rest, isSentence)
    }
    const personal = aside.exec(said)?.[0]
    if (personal) {
      this.#keep(personal)
      return this.#readClause(tidy(said.slice(personal.length)), isSentence)
    }
    const paper = certificate.exec(said)?.slice(1).find(Boolean)
    if (paper) {
      sections.certifications.push(readFact({ name: paper }))
      return ''
    }
    const clause = withWholeYears(withWrittenBeing(said))
    const studies = readStudies(clause)
    if (studies) {
      sections.education.push(studies)
      return ''
    }
    const known = readSkills(said)
    if (known) {
      sections.languages.push(...known.languages)
      sections.skills.push(...known.skills)
      return ''
    }
    const last = sections.experiences.at(-1)
    const period = readRange(clause)
    if (last && !last.start && period && tidy(without(clause, period)) === '') {
      // «کتابدار کتابخانهٔ مرکزی. از آبان ۹۶»
      const { start, end, is_current = false } = period
      const uncertain = last.uncertain?.filter((field) => field !== 'start')
      Object.assign(last, { start, end, is_current, uncertain: uncertain?.length ? uncertain : undefined })
      return ''
    }
    const job = readJob(clause, last)
    if (job) {
      sections.experiences.push(job)
      this.#job = job
      this.#namesWork = true
      return ''
    }
    const title = titleIn(clause)
    if (title && !career.professional_title) {
      career.professional_title = title.title
      this.#namesWork = true
      return this.#readClause(title.rest, isSentence)
    }
    const city = /^(?:من )?(?:ساکن|مقیم|اهل|از) (.+?)(?:م| هستم)?$/u.exec(said)?.[1] ?? said
    if (cityIn(city) !== city) return said
    career.contact.city = city
    return ''
  }

  get #isFirst(): boolean {
    const { professional_title, sections, about } = this.career
    return (
      professional_title === '' && about.length === 0 && Object.values(sections).every(({ length }) => length === 0)
    )
  }
}

const certificate =
  /^(?:من )?((?:آیلتس|تافل|[A-Z]{3,}[\w+-]*)(?: [\w۰-۹./]+)?) دارم$|^(?:من )?(پروانه (?:وکالت|طبابت|کسب|اشتغال)[^،,]*)$|^(?:من )?((?:گواهی‌?نامه|گواهی ?نامه|گواهی|مدرک|پروانه|دوره|کارگاه)(?:ٔ|‌ی|‌های)? .+?)(?: (?:رو|را|هم))* (?:دارم|گرفته‌?ام|گرفتم|گذروندم|گذرانده‌ام|گذراندم|دیده‌ام|دیدم)$/u
