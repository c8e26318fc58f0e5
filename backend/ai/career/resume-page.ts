/*
 * Turns resume content into a plain record for a model, built from the same entries that the
 * printed layout produces. Summary, jobs and projects get keys such as `job_1`, which let an
 * answer be put back by position, while other sections become lines under their heading.
 */
import type { Language } from '#backend/ai/hub/languages.ts'
import { yearsIn } from './dates.ts'
import type { ExperienceItem, ResumeContent } from './resume-content.ts'
import { type PrintedEntry, printedResume, type ResumeSettings } from './templates/printed-resume.ts'

/** A resume as its reader sees it, for a model: what can be written anew stands under the names of `ownTexts`. */
export function readablePage(content: ResumeContent, language: Language, thisMonth: number): Record<string, unknown> {
  const { basics, summary, experience } = content
  // Nothing is hidden, whatever the resume's own settings say.
  const settings: ResumeSettings = { calendar: 'jalali', show_photo: false, hidden: [] }
  const { title, sections } = printedResume(content, language, settings)
  const parts = sections.flatMap(({ key, heading, entries }): [string, unknown][] => {
    if (key === 'summary') return [[key, summary]]
    // The number is the position, so it fits `ownTexts` only while `printedResume` keeps entries
    // in content order.
    if (key === 'projects') return entries.map((entry, index) => [`project_${index + 1}`, filled(entry)])
    if (key !== 'experience') return [[heading, entries.map(inOneLine)]]
    return entries.map((entry, index) => [`job_${index + 1}`, filled(entry)])
  })
  const { city } = basics.contact
  return {
    title,
    ...(city && { city }),
    ...(experience.length > 0 && { 'years of work as': yearsByRole(experience, thisMonth) }),
    ...Object.fromEntries(parts),
  }
}

/** Years in other trades don't count for one. */
function yearsByRole(experience: readonly ExperienceItem[], thisMonth: number): Record<string, number> {
  // An absent or empty role becomes an empty list, which `flatMap` drops.
  const roles = [...new Set(experience.flatMap(({ role }) => role || []))]
  return Object.fromEntries(
    roles.flatMap((role) => {
      const jobs = experience.filter((job) => job.role === role)
      // A role with zero years is left out.
      return [[role, yearsIn(jobs, thisMonth)]].filter(([, years]) => years)
    }),
  )
}

const filled = (entry: PrintedEntry) => Object.fromEntries(Object.entries(entry).filter(([, value]) => value?.length))

/**
 * Title "A" with lines "b" and "c" gives "A | b | c".
 */
const inOneLine = ({ title, detail, period, text, lines = [] }: PrintedEntry) =>
  [title, detail, period, text, ...lines].filter(Boolean).join(' | ')
