import type { Clock } from '#backend/core/clock.ts'
import type { Language } from './career-facts.ts'
import type { ResumeContent } from './resume-content.ts'
import { monthsOf } from './text/dates.ts'
import { organizedSkills, type Place, rewritten } from './text/rewriting.ts'
import { isSpoken, styles } from './text/styles.ts'
import { hasOwnSummary, summaryOf } from './text/summary.ts'
import type { Section } from './text/wish-edits.ts'
import { readInstruction } from './text/wishes.ts'
import { resumeLine } from './text/wording.ts'

/** In credits; what isn't listed is free. */
export const costs: Record<string, number> = {
  parse: 2,
  write: 5,
  review: 2,
  translate: 6,
  target: 6,
  fix: 1,
  polish: 1,
  improve_experience: 1,
  improve_project: 1,
  organize_skills: 1,
  achievement_questions: 1,
}

interface Wish extends Partial<Place> {
  action: string
  style?: string
  instruction?: string
}

export const thisMonth = (clock: Clock) => monthsOf(clock.iso().slice(0, 7))

/** The content after an action that changes the resume itself; nothing where the wish wasn't understood. */
export function changedContent(
  content: ResumeContent,
  { action, section = 'summary', ref, style = 'professional', instruction = '' }: Wish,
  { language, month }: { language: Language; month: number },
): ResumeContent | undefined {
  const inLines = (lines: string[]) => styles.professional!(lines).map(resumeLine)
  switch (action) {
    case 'write': {
      const written = rewritten(
        rewritten(content, { section: 'experience' }, inLines),
        { section: 'projects' },
        inLines,
      )
      const summary = summaryOf(written, language, month)
      const isOwn = hasOwnSummary(written, language, month)
      return { ...written, summary: isOwn ? styles.professional!([summary])[0]! : summary }
    }
    case 'improve_experience':
      return rewritten(content, { section: 'experience', ref }, inLines)
    case 'improve_project':
      return rewritten(content, { section: 'projects', ref }, inLines)
    case 'organize_skills':
      return { ...content, skills: { groups: organizedSkills(content.skills.groups, language) } }
    case 'polish':
      // Skills are names: nothing about them can be said better.
      if (section === 'skills') return content
      return rewritten(content, { section, ref }, (lines) =>
        styles[style]!(section === 'experience' ? inLines(lines) : lines),
      )
    default: {
      const change = readInstruction(instruction, section as Section)
      return change && rewritten(content, { section, ref }, change)
    }
  }
}

/** What stays as one speaks although it was to be written anew. */
export function leftSpoken(
  { summary, experience, projects }: ResumeContent,
  { action, section, ref, style }: Wish,
): string[] {
  if (action === 'fix' || style === 'concise') return []
  const isMeant = (item: { ref?: string }) => ref === undefined || item.ref === ref
  const part = action === 'improve_experience' ? 'experience' : action === 'improve_project' ? 'projects' : section
  const texts = {
    summary: [summary],
    experience: experience.filter(isMeant).flatMap(({ bullets = [] }) => bullets),
    projects: projects.filter(isMeant).map(({ description = '' }) => description),
  }
  return Object.entries(texts).flatMap(([name, all]) =>
    action === 'write' || part === name ? all.filter(isSpoken) : [],
  )
}

export const actionLabels: Record<string, string> = {
  write: 'متن حرفه‌ای',
  fix: 'اصلاح یک بخش',
  polish: 'بازنویسی یک بخش',
  improve_experience: 'شرح کار بهتر',
  improve_project: 'توضیح پروژهٔ بهتر',
  organize_skills: 'مهارت‌های مرتب',
}
