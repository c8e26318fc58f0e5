import type { Language } from '../career-facts.ts'
import { type ResumeContent, type SkillGroup, skillsHeading } from '../resume-content.ts'
import { findSkills } from './vocabulary.ts'
import type { Change } from './wish-removals.ts'

/** A part of a resume: a whole section, or one entry of it. */
export interface Place {
  section: string
  ref?: string
}

/** Changes the lines that users write themselves; what comes from the profile stays. */
export function rewritten(content: ResumeContent, { section, ref }: Place, change: Change): ResumeContent {
  const text = (before: string) => {
    const after = change([before]).join(' ')
    return /[.؟!]$/.test(before) && /[^.؟!]$/.test(after) ? `${after}.` : after
  }
  const isMeant = (item: { ref?: string }) => ref === undefined || item.ref === ref
  if (section === 'summary') return { ...content, summary: text(content.summary) }
  if (section === 'experience') {
    const experience = content.experience.map((item) =>
      isMeant(item)
        ? { ...item, bullets: change(item.bullets ?? [], content.experience.filter(isMeant).length === 1) }
        : item,
    )
    return { ...content, experience }
  }
  if (section === 'projects') {
    const projects = content.projects.map((item) =>
      isMeant(item) && item.description ? { ...item, description: text(item.description) } : item,
    )
    return { ...content, projects }
  }
  return {
    ...content,
    skills: {
      groups: content.skills.groups.map(({ name, items }, at, all) => ({
        name,
        items: change(items, at === all.length - 1),
      })),
    },
  }
}

const personal = new Set(['کار تیمی', 'حل مسئله', 'رهبری تیم', 'مدیریت زمان', 'مذاکره', 'ارتباط با مشتری'])

/** Each skill once, what one knows before how one works. Groups that have got a name stay as they are. */
export function organizedSkills(groups: readonly SkillGroup[], language: Language): SkillGroup[] {
  const names = language === 'fa' ? ['تخصصی', 'مهارت‌های فردی'] : ['Technical', 'Personal skills']
  const isPersonal = (item: string) => findSkills(item).some(({ entry }) => personal.has(entry[0]))
  const seen = new Set<string>()
  return groups
    .map(({ name, items }) => ({ name, items: items.filter((item) => !seen.has(item) && seen.add(item)) }))
    .flatMap((group) => {
      if (group.name && group.name !== skillsHeading(language)) return [group]
      const [own, known] = [group.items.filter(isPersonal), group.items.filter((item) => !isPersonal(item))]
      if (own.length === 0 || known.length === 0) return [group]
      return [
        { name: names[0]!, items: known },
        { name: names[1]!, items: own },
      ]
    })
    .filter(({ items }) => items.length > 0)
}
