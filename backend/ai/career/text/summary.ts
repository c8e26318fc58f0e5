import { numberNames } from '#backend/ai/hub/guard/number-names.ts'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { type Language, languageOf } from '../career-facts.ts'
import type { ExperienceItem, ResumeContent } from '../resume-content.ts'
import { monthsOf } from './dates.ts'
import { isKindAlone } from './places-in-english.ts'

const joined = (items: readonly string[], language: Language) =>
  items.length < 2
    ? items.join('')
    : `${items.slice(0, -1).join(language === 'fa' ? '، ' : ', ')} ${language === 'fa' ? 'و' : 'and'} ${items.at(-1)}`

/** "at the Ministry of Education" */
const withArticle = (company: string) =>
  company.replace(
    /^(?=(?:Ministry|Municipality|Telecommunication|Social Security|National|Police|Army|Judiciary)\b)/,
    'the ',
  )

const isLearner = /^(?:دانشجو|کارآموز|کارورز|شاگرد)|\b(?:Student|Intern|Trainee|Apprentice)\b/

/** Say how high somebody stands, and not in what. */
const ranks =
  /^(?:senior|junior|chief|head|assistant|specialist|manager|officer|supervisor|technician|operator|engineer|worker|and|of|the|کارشناس|مدیر|مسئول|ارشد|کمک|سرپرست|رئیس|کارمند|اپراتور|تکنسین|مهندس|و)$/i
const tellingWords = (role: string) =>
  role
    .toLowerCase()
    .split(/[\s,]+/)
    .filter((word) => !ranks.test(word))

/** Whoever sold phones before has no six years as a data analyst, and nobody is an architect while they learn it. */
export const isOfTrade = (role = '', title = '') =>
  !role ||
  role === title ||
  (!isLearner.test(role) && tellingWords(role).some((word) => tellingWords(title).includes(word)))

/** Who somebody is, from nothing but what the rest of the resume says in this language. */
export function writeSummary(content: ResumeContent, language: Language, thisMonth: number): string {
  const { basics, skills } = content
  const isSaid = (text: string | undefined): text is string =>
    Boolean(text) && (language === 'fa' || languageOf(text!) === 'en')
  const title = [basics.professional_title, content.experience[0]?.role].find(isSaid)
  const others = content.experience.filter(({ role }) => !isOfTrade(role, title))
  // An engineer who is a site supervisor now has been one for longer than that job lasted.
  const jobs = isPresent(others) ? [] : content.experience.filter((item) => !others.includes(item))
  const experience = jobs.length > 0 ? jobs : content.experience
  // Whoever has worked for five and a half years has none of six.
  const worked = Math.floor((monthsWorked(experience, thisMonth) + 1) / 12)
  // No student and no intern has been one for all of them.
  const years = isLearner.test(title ?? '') || jobs.length === 0 ? 0 : worked
  // Nobody is "working" where they left.
  const shown = language === 'en' && years === 0 ? experience.filter(({ is_current }) => is_current) : experience
  const companies = [...new Set(shown.map(({ company }) => company).filter(isSaid))]
    // Nobody works «در مغازهٔ خودم» or "at Self-employed" where others read it.
    .filter(
      (company) =>
        !/خودم|^(?:در|کار) |^آزاد$|^منازل |^Self-employed$|^Private Home/.test(company) && !isKindAlone(company),
    )
    .slice(0, 2)
  // All years in one place are no «از جمله».
  const isOnly = companies.length === experience.length
  const strengths = skills.groups
    .flatMap(({ items }) => items)
    .filter(isSaid)
    .slice(0, 4)
  if (language === 'en') {
    const experienced = years > 0 ? ` with ${years} ${years === 1 ? 'year' : 'years'} of experience` : ''
    const where =
      companies.length > 0
        ? `${years === 0 ? ', working' : isOnly ? '' : ', including'} at ${joined(companies.map(withArticle), 'en')}`
        : ''
    return [
      title && `${title}${experienced}${experienced || isPresent(experience) ? where : ''}.`,
      strengths.length > 0 && `Skills: ${joined(strengths, 'en')}.`,
    ]
      .filter(Boolean)
      .join(' ')
  }
  const experienced = years > 0 ? ` با ${persianDigits(String(years))} سال سابقهٔ کار` : ''
  const where =
    companies.length > 0
      ? `${years === 0 ? ' با سابقهٔ کار' : isOnly ? '' : '، از جمله'} در ${joined(companies, 'fa')}`
      : ''
  return [title && `${title}${experienced}${where}.`, strengths.length > 0 && `مهارت‌ها: ${joined(strengths, 'fa')}.`]
    .filter(Boolean)
    .join(' ')
}

/** What its owner says of themselves; the formula above only where there is nothing of theirs. */
export const summaryOf = (content: ResumeContent, language: Language, thisMonth: number): string =>
  hasOwnSummary(content, language, thisMonth) ? content.summary : writeSummary(content, language, thisMonth)

/** The years in a formula of ours go on while its resume lies about. */
export function hasOwnSummary(content: ResumeContent, language: Language, thisMonth: number): boolean {
  const bare = (text: string) => text.replace(/[\d۰-۹]+/g, '').trim()
  return bare(content.summary) !== '' && bare(content.summary) !== bare(writeSummary(content, language, thisMonth))
}

const isPresent = (experience: readonly ExperienceItem[]) => experience.some(({ is_current }) => is_current)

/** «۱۱ سال سابقه», of a job without dates */
function toldMonths({ bullets = [] }: ExperienceItem): number {
  const [, count = ''] = bullets.map((line) => /^(\S+(?: و \S+)?) سال(?: و نیم)? سابقه$/.exec(line)).find(Boolean) ?? []
  const years = count
    .split(' و ')
    .reduce((sum, part) => sum + (numberNames.get(part) ?? Number(latinDigits(part.replace(/^حدود /, '')))), 0)
  return years > 0 ? years * 12 : 0
}

/** Jobs at the same time count once; none count where one has no dates, for their sum would be wrong. */
export function monthsWorked(experience: readonly ExperienceItem[], thisMonth: number): number {
  const [only, ...others] = experience
  if (only && !only.start && others.length === 0) return toldMonths(only)
  const months = new Set<number>()
  for (const { start, end, is_current } of experience) {
    if (!start || !(end || is_current)) return 0
    const last = is_current ? thisMonth : monthsOf(end!)
    for (let month = monthsOf(start); month < last; month += 1) months.add(month)
  }
  return months.size
}
