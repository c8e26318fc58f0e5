import { z } from 'zod'
import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { ClientFault } from '#backend/core/answers.ts'
import { languageOf } from './career-facts.ts'
import type { CareerProfile } from './career-profiles.ts'
import { type ResumeContent, syncContent } from './resume-content.ts'
import { type Resume, type ResumeDraft, typedLabel } from './resumes.ts'
import { type TemplateKey, templateList } from './templates/template-list.ts'
import { rewritten } from './text/rewriting.ts'
import { hasOwnSummary, writeSummary } from './text/summary.ts'
import { contentIn } from './text/translate.ts'
import { refuseEndless } from './text-limits.ts'

const text = z.string()
const texts = z.array(text)

/** Entries come back whole, with all that the application was given. */
const values = {
  summary: text,
  experience: z.array(
    z.strictObject({
      ref: z.string().optional(),
      role: text.optional(),
      company: text.optional(),
      location: text.optional(),
      start: z.string().nullish(),
      end: z.string().nullish(),
      is_current: z.boolean().optional(),
      bullets: texts.optional(),
      technologies: texts.optional(),
    }),
  ),
  projects: z.array(
    z.strictObject({
      ref: z.string().optional(),
      name: text.optional(),
      role: text.optional(),
      description: text.optional(),
      technologies: texts.optional(),
      url: z.string().optional(),
      bullets: texts.optional(),
    }),
  ),
  skills: z.strictObject({ groups: z.array(z.strictObject({ name: text, items: texts })) }),
}

export const editShape = {
  base_version: z.number().int(),
  op: z.enum([
    'update_section',
    'sync_profile',
    'template',
    'settings',
    'spelling',
    'rename',
    'restore',
    'dismiss_guard',
  ]),
  section: z.enum(['summary', 'experience', 'projects', 'skills']).optional(),
  value: z.unknown().optional(),
  template_key: z.enum(templateList.map(({ key }) => key) as [TemplateKey, ...TemplateKey[]]).optional(),
  settings: z
    .strictObject({ calendar: z.enum(['jalali', 'gregorian']), show_photo: z.boolean(), hidden: z.array(z.string()) })
    .optional(),
  title: z.string().trim().min(1).max(120).optional(),
  version: z.number().int().optional(),
}

const labels = {
  summary: 'خلاصهٔ حرفه‌ای',
  experience: 'سوابق کاری',
  projects: 'پروژه‌ها',
  skills: 'مهارت‌ها',
}

type Edit = z.output<z.ZodObject<typeof editShape>>

/** What users change in a resume. Each operation refuses a text that has changed since they last saw it. */
export function editResume(resume: Resume, edit: Edit, { facts }: CareerProfile, thisMonth: number): void {
  const { versions, language } = resume
  const { op, base_version: base, section, settings, template_key: template, title, version } = edit
  const change = (label: string, next: (draft: ResumeDraft) => Partial<ResumeDraft>) =>
    versions.edit(base, { label }, (draft) => void Object.assign(draft, next(draft)))
  const changeContent = (label: string, next: (content: ResumeContent) => ResumeContent) =>
    change(label, ({ content }) => ({ content: next(content) }))

  if (op === 'update_section' && section) {
    const value = values[section].safeParse(edit.value)
    if (!value.success) throw new ClientFault(z.prettifyError(value.error))
    refuseEndless({ [section]: value.data }, labels)
    changeContent(typedLabel, (content) => ({ ...content, [section]: value.data }))
  } else if (op === 'sync_profile') {
    changeContent('هماهنگ با پروفایل', (content) => {
      const [old, fresh] = [resume.madeFrom, facts].map((known) => contentIn(language, known, thisMonth)) as [
        ResumeContent,
        ResumeContent,
      ]
      const synced = syncContent(content, old, fresh)
      const isOwn = hasOwnSummary(content, language, thisMonth)
      return isOwn ? synced : { ...synced, summary: fresh.summary || writeSummary(synced, language, thisMonth) }
    })
    resume.madeFrom = facts
  } else if (op === 'template' && template) change('تغییر قالب', () => ({ template }))
  else if (op === 'settings' && settings) change('تغییر تنظیمات', () => ({ settings }))
  else if (op === 'spelling') changeContent('اصلاح نگارشی', spelled)
  else if (op === 'restore' && version !== undefined) versions.restore(base, version)
  else if (op === 'rename' && title) {
    // No new version: only refuses what was typed beside an older one.
    versions.edit(base, { label: '' }, () => {})
    resume.title = title
  } else if (op === 'dismiss_guard') resume.removed = []
  else throw new ClientFault(`the edit "${op}" lacks what it needs`)
}

const correct = (lines: string[]) =>
  lines.map((line) => (languageOf(line) === 'fa' ? correctPersian(line).output : line))

const spelled = (content: ResumeContent): ResumeContent =>
  ['summary', 'experience', 'projects'].reduce((all, section) => rewritten(all, { section }, correct), content)
