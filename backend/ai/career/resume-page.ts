import type { Language } from '#backend/ai/hub/languages.ts'
import { yearsIn } from './dates.ts'
import type { ResumeContent } from './resume-content.ts'
import { type PrintedEntry, printedResume, type ResumeSettings } from './templates/printed-resume.ts'

/** A resume as its reader sees it, for a model: what can be written anew stands under the names of `ownTexts`. */
export function readablePage(content: ResumeContent, language: Language, thisMonth: number): Record<string, unknown> {
  const { basics, summary, experience } = content
  const settings: ResumeSettings = { calendar: 'jalali', show_photo: false, hidden: [] }
  const { title, sections } = printedResume(content, language, settings)
  const parts = sections.flatMap(({ key, heading, entries }): [string, unknown][] => {
    if (key === 'summary') return [[key, summary]]
    if (key === 'projects') return entries.map((entry, index) => [`project_${index + 1}`, filled(entry)])
    if (key !== 'experience') return [[heading, entries.map(inOneLine)]]
    return entries.map((entry, index) => {
      const years = yearsIn([experience[index]!], thisMonth)
      return [`job_${index + 1}`, { ...filled(entry), ...(years && { years }) }]
    })
  })
  return {
    title,
    city: basics.contact.city ?? null,
    'years in all jobs together': yearsIn(experience, thisMonth) || null,
    ...Object.fromEntries(parts),
  }
}

const filled = (entry: PrintedEntry) => Object.fromEntries(Object.entries(entry).filter(([, value]) => value?.length))

const inOneLine = ({ title, detail, period, text, lines = [] }: PrintedEntry) =>
  [title, detail, period, text, ...lines].filter(Boolean).join(' | ')
