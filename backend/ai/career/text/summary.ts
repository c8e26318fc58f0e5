import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import type { Language } from '../career-facts.ts'
import type { ExperienceItem, ResumeContent } from '../resume-content.ts'
import { monthsOf } from './dates.ts'

const joined = (items: readonly string[], language: Language) =>
  items.length < 2
    ? items.join('')
    : `${items.slice(0, -1).join(language === 'fa' ? '، ' : ', ')} ${language === 'fa' ? 'و' : 'and'} ${items.at(-1)}`

export const hasNumber = (text: string) => /[\d۰-۹]/.test(text)

/** Who somebody is, from nothing but what the rest of the resume says. */
export function writeSummary(content: ResumeContent, language: Language, thisMonth: number): string {
  const { basics, experience, skills } = content
  const title = basics.professional_title || experience[0]?.role || ''
  const years = Math.round(monthsWorked(experience, thisMonth) / 12)
  const companies = [...new Set(experience.flatMap(({ company }) => (company ? [company] : [])))].slice(0, 2)
  const strengths = skills.groups.flatMap(({ items }) => items).slice(0, 4)
  const best = experience.flatMap(({ bullets = [] }) => bullets).find(hasNumber)
  if (language === 'en') {
    const experienced = years > 0 ? ` with ${years} ${years === 1 ? 'year' : 'years'} of experience` : ''
    const where = companies.length > 0 ? `, ${years > 0 ? 'including' : 'working'} at ${joined(companies, 'en')}` : ''
    return [
      title && `${title}${experienced}${where}.`,
      strengths.length > 0 && `Skilled in ${joined(strengths, 'en')}.`,
      best && `${latinDigits(best)}.`,
    ]
      .filter(Boolean)
      .join(' ')
  }
  const experienced = years > 0 ? ` با ${persianDigits(String(years))} سال سابقهٔ کار` : ''
  const where = companies.length > 0 ? `${years > 0 ? '، از جمله' : ''} در ${joined(companies, 'fa')}` : ''
  return [
    title && `${title}${experienced}${where}.`,
    strengths.length > 0 && `مسلط به ${joined(strengths, 'fa')}.`,
    best && `از دستاوردها: ${best}.`,
  ]
    .filter(Boolean)
    .join(' ')
}

/** Jobs at the same time count once. */
function monthsWorked(experience: readonly ExperienceItem[], thisMonth: number): number {
  const months = new Set<number>()
  for (const { start, end, is_current } of experience) {
    if (!start || !(end || is_current)) continue
    const last = is_current ? thisMonth : monthsOf(end!)
    for (let month = monthsOf(start); month <= last; month += 1) months.add(month)
  }
  return months.size
}
