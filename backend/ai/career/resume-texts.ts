import { linesOf, type ResumeContent } from './resume-content.ts'

/** A part of a resume: a whole section, or one entry of it. */
export interface Place {
  section?: string | undefined
  ref?: string | undefined
}

/** What stands in a resume's own words: the summary, what was done in each job, what each project is. */
export function ownTexts(content: ResumeContent, { section, ref }: Place = {}): Record<string, string> {
  const { summary, experience, projects } = content
  const isMeant = (name: string, item?: { ref?: string }) =>
    (section === undefined || section === name) && (ref === undefined || ref === item?.ref)
  return Object.fromEntries([
    ...experience.flatMap((item, index) =>
      isMeant('experience', item) ? [[`job_${index + 1}`, (item.bullets ?? []).join('\n')]] : [],
    ),
    ...projects.flatMap((item, index) =>
      isMeant('projects', item) ? [[`project_${index + 1}`, item.description ?? '']] : [],
    ),
    // Models write it best once they have written the others.
    ...(isMeant('summary') ? [['summary', summary]] : []),
  ])
}

/** The resume with these texts under the same names; all else stays. */
export const withTexts = (content: ResumeContent, texts: Record<string, string>): ResumeContent => ({
  ...content,
  summary: texts.summary ?? content.summary,
  experience: content.experience.map((item, index) => {
    const text = texts[`job_${index + 1}`]
    return text === undefined ? item : { ...item, bullets: linesOf(text) }
  }),
  projects: content.projects.map((item, index) => {
    const description = texts[`project_${index + 1}`]
    return description === undefined ? item : { ...item, description }
  }),
})

/** What a model leaves empty stays as it was. */
export const filledTexts = (texts: Record<string, string>): Record<string, string> =>
  Object.fromEntries(Object.entries(texts).filter(([, text]) => text.trim() !== ''))
