/*
 * Defines what a resume says and derives it from the profile. `contentFrom` builds it from the
 * confirmed facts; after the profile has changed, `syncContent` merges a fresh build into a resume
 * that may have been edited, and uses the earlier build to tell edits from copied text. Jobs and
 * projects are matched by `ref`, the id of their fact, so it has to stay with them through any
 * rewriting.
 */
import { isDeepStrictEqual } from 'node:util'
import type { Language } from '#backend/ai/hub/languages.ts'
import { type CareerFacts, confirmed, type Fact, listIn, textIn } from './career-facts.ts'

export interface ExperienceItem {
  /** The id of the profile's entry. */
  ref?: string
  role?: string
  company?: string
  location?: string
  start?: string | null
  end?: string | null
  is_current?: boolean
  bullets?: string[]
  technologies?: string[]
}

interface ProjectItem {
  ref?: string
  name?: string
  role?: string
  description?: string
  technologies?: string[]
  url?: string
  bullets?: string[]
}

export interface SkillGroup {
  name: string
  items: string[]
}

/** What a resume says. Its entries are the profile's; only their texts are its own. */
export interface ResumeContent {
  basics: Pick<CareerFacts, 'display_name' | 'professional_title' | 'contact' | 'personal'>
  summary: string
  experience: ExperienceItem[]
  projects: ProjectItem[]
  skills: { groups: SkillGroup[] }
  education: Fact[]
  languages: Fact[]
  certifications: Fact[]
  awards: Fact[]
  links: Fact[]
  custom_sections: Fact[]
}

/**
 * The language only picks the name and the heading for skills without a category; the other texts
 * are taken over untranslated.
 */
export function contentFrom(facts: CareerFacts, language: Language): ResumeContent {
  const { display_name, professional_title, contact, personal } = facts
  // An English resume without an English name falls back to the display name.
  const name = (language === 'en' && personal.name_en) || display_name
  return {
    basics: { display_name: name, professional_title, contact, personal },
    summary: facts.summary_source,
    experience: latestFirst(confirmed(facts, 'experiences')).map(experienceFrom),
    projects: confirmed(facts, 'projects').map(projectFrom),
    skills: { groups: groupsOf(confirmed(facts, 'skills'), language) },
    education: latestFirst(confirmed(facts, 'education')),
    languages: confirmed(facts, 'languages'),
    certifications: confirmed(facts, 'certifications'),
    awards: confirmed(facts, 'awards'),
    links: confirmed(facts, 'links'),
    custom_sections: confirmed(facts, 'custom_sections'),
  }
}

/** What has no date stays where it was told: behind the one above it. */
export function latestFirst(facts: readonly Fact[]): Fact[] {
  // Ends are compared as strings: "9" stands for a current job and sorts before any year, and "8"
  // for undated facts with no dated one above them. Given a current job, an undated one and one
  // that ended in 2019-05, the keys are "9", "8" and "2019-05", so the order stays as told.
  const ends = new Map<Fact, string>()
  let above = '8'
  for (const fact of facts) {
    const end = fact.is_current ? '9' : textIn(fact, 'end') || textIn(fact, 'start')
    // A current job doesn't hand its "9" on; an undated fact below it would otherwise rank as
    // current too.
    if (end !== '9') above = end || above
    ends.set(fact, end || above)
  }
  const start = (fact: Fact) => textIn(fact, 'start')
  // With equal ends the later start goes first. An undated fact has no start, so it falls behind
  // the dated one whose end it borrowed; a full tie keeps the given order.
  return [...facts].sort((a, b) => ends.get(b)!.localeCompare(ends.get(a)!) || start(b).localeCompare(start(a)))
}

/**
 * Empty dates become null here. The bullets are the sentences of the description, followed by the
 * achievements as they were listed.
 */
const experienceFrom = (fact: Fact): ExperienceItem => ({
  ref: fact.id,
  role: textIn(fact, 'role'),
  company: textIn(fact, 'company'),
  location: textIn(fact, 'location'),
  start: textIn(fact, 'start') || null,
  end: textIn(fact, 'end') || null,
  is_current: fact.is_current === true,
  bullets: [...sentencesIn(textIn(fact, 'description_source')), ...listIn(fact, 'achievements')],
  technologies: listIn(fact, 'technologies'),
})

const projectFrom = (fact: Fact): ProjectItem => ({
  ref: fact.id,
  name: textIn(fact, 'name'),
  role: textIn(fact, 'role'),
  description: textIn(fact, 'description'),
  technologies: listIn(fact, 'technologies'),
  url: textIn(fact, 'url'),
})

/** Each without the mark of its list. */
export const linesOf = (text: string): string[] =>
  text
    .split('\n')
    .map((line) => line.replace(/^\s*[•▪◦●*–-]\s/, '').trim())
    .filter(Boolean)

/** What somebody has told as a paragraph is a line for each sentence. */
const sentencesIn = (text: string): string[] =>
  linesOf(text.replace(/(?<=\p{L}{3}[.؟!])[^\S\n]+/gu, '\n')).map((line) => line.replace(/[.؛]$/, ''))

export const skillsHeading = (language: Language) => (language === 'fa' ? 'مهارت‌ها' : 'Skills')

function groupsOf(facts: readonly Fact[], language: Language): SkillGroup[] {
  // A map keeps the order of insertion, so groups appear in the order in which their first skill
  // was told.
  const groups = new Map<string, string[]>()
  for (const fact of facts) {
    const name = textIn(fact, 'category') || skillsHeading(language)
    groups.set(name, [...(groups.get(name) ?? []), textIn(fact, 'name')])
  }
  return [...groups].map(([name, items]) => ({ name, items }))
}

/**
 * Takes over what has changed in the profile: `old` is what a resume would have said when this one last did so, `fresh`
 * what it would say now. Texts that were edited in the resume stay; entries and skills come and go with the profile's.
 */
export function syncContent(content: ResumeContent, old: ResumeContent, fresh: ResumeContent): ResumeContent {
  // Whatever isn't merged below, such as contacts, education and links, comes straight from the
  // fresh build. A summary that was emptied in the resume is filled again from the profile.
  return {
    ...fresh,
    summary: content.summary === old.summary || !content.summary ? fresh.summary : content.summary,
    experience: fresh.experience.map((item) => {
      const known = content.experience.find(({ ref }) => ref === item.ref)
      const source = old.experience.find(({ ref }) => ref === item.ref)
      // Bullets equal to those of the old build were never edited, so the profile's present ones
      // replace them.
      if (!known || isDeepStrictEqual(known.bullets, source?.bullets)) return item
      // Only lines new to the profile join edited bullets. If the old build had a and b, the
      // resume now says A and b, and the profile has a, b and c, the result is A, b, c: the old a
      // doesn't return beside its edited form.
      const added = item.bullets!.filter((line) => !source?.bullets?.includes(line))
      return { ...item, bullets: [...(known.bullets ?? []), ...added] }
    }),
    projects: fresh.projects.map((item) => {
      const known = content.projects.find(({ ref }) => ref === item.ref)
      const source = old.projects.find(({ ref }) => ref === item.ref)
      return !known || known.description === source?.description ? item : { ...item, description: known.description }
    }),
    skills: { groups: syncGroups(content.skills.groups, skillNames(old), fresh) },
  }
}

const skillNames = (content: ResumeContent): string[] => content.skills.groups.flatMap(({ items }) => items)

/**
 * Applies to the resume's groups only the difference between the two builds. A skill that was
 * removed in the resume but is still in the profile is neither gone nor added, so it stays away;
 * one that the user put in by hand isn't in `before` and stays.
 */
function syncGroups(groups: readonly SkillGroup[], before: readonly string[], fresh: ResumeContent): SkillGroup[] {
  const now = skillNames(fresh)
  const gone = before.filter((name) => !now.includes(name))
  const added = now.filter((name) => !before.includes(name))
  // These are new arrays, so the pushes below don't reach into the content that was passed in.
  const kept = groups.map(({ name, items }) => ({ name, items: items.filter((item) => !gone.includes(item)) }))
  for (const { name, items } of fresh.skills.groups) {
    // A new skill that the resume already has, in whichever group, isn't added twice.
    const missing = items.filter((item) => added.includes(item) && !kept.some((group) => group.items.includes(item)))
    if (missing.length === 0) continue
    // A group that was renamed in the resume no longer matches, so new skills then open a group
    // under the profile's name at the end.
    const group = kept.find((other) => other.name === name)
    if (group) group.items.push(...missing)
    else kept.push({ name, items: missing })
  }
  return kept.filter(({ items }) => items.length > 0)
}

/** Nothing would stand below the name. */
export const isBlank = ({ basics: _, summary, skills, ...lists }: ResumeContent): boolean =>
  summary === '' && skills.groups.length === 0 && Object.values(lists).every(({ length }) => length === 0)

/** All that a resume says, for whoever looks for words in it. */
export const plainText = (content: ResumeContent): string =>
  [
    content.basics.professional_title,
    content.summary,
    ...content.experience.flatMap(({ role, bullets = [], technologies = [] }) => [role, ...bullets, ...technologies]),
    ...content.projects.flatMap(({ name, description, technologies = [] }) => [name, description, ...technologies]),
    ...content.skills.groups.flatMap(({ items }) => items),
  ]
    .filter(Boolean)
    .join('\n')
