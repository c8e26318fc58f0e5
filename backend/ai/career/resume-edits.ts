/*
 * Checks and carries out a single change that a user asks for in a resume. The request names one
 * operation and leaves what it works on optional, so `editResume` pairs the two and refuses an
 * operation that lacks its part. Changes to the draft go through one helper that hands the base
 * version and a label to the version history, while the title, the removed notes and the record of
 * the profile used are set on the resume itself. Syncing and spelling may wait for a model between
 * the first version check and the write.
 */
import { z } from 'zod'
import { corrected, isUnread } from '#backend/ai/hub/text-tools/written-text.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { nobodyHasRead } from '#backend/ai/model/sample-of.ts'
import { ClientFault, fail } from '#backend/core/answers.ts'
import type { CareerProfile } from './career-profiles.ts'
import { contentFrom, type ResumeContent, syncContent } from './resume-content.ts'
import { filledTexts, ownTexts, withTexts } from './resume-texts.ts'
import { inLanguage, withSaid } from './resume-translation.ts'
import { type Resume, type ResumeDraft, typedLabel } from './resumes.ts'
import { type TemplateKey, templateList } from './templates/template-list.ts'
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

/**
 * `value` stays unknown here because its schema depends on `section`; `editResume` parses it with
 * the matching entry of `values`.
 */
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

/**
 * What users change in a resume. Each operation refuses a text that has changed since they last saw it: before a model is
 * asked, and once it has answered.
 */
export async function editResume(
  model: LanguageModel,
  resume: Resume,
  edit: Edit,
  { facts }: CareerProfile,
): Promise<void> {
  const { versions, language } = resume
  const { op, base_version: base, section, settings, template_key: template, title, version } = edit
  // Touches no versioned text, so it comes before the version check and works with an old base,
  // too.
  if (op === 'dismiss_guard') {
    resume.removed = []
    return
  }
  versions.refuseOlder(base)
  const { content } = versions.content
  // Merges `next` into the draft by its top-level keys: a new template leaves content and settings
  // alone, but content has to be passed whole.
  const change = (label: string, next: Partial<ResumeDraft>) =>
    versions.edit(base, { label }, (draft) => void Object.assign(draft, next))

  // The operand is part of each condition, so `update_section` without a section falls through to
  // the ClientFault at the end.
  if (op === 'update_section' && section) {
    // The section is replaced, not merged: an entry that the application leaves out of the list is
    // gone, and an unknown key in an entry is refused.
    const value = values[section].safeParse(edit.value)
    if (!value.success) throw new ClientFault(z.prettifyError(value.error))
    refuseEndless({ [section]: value.data }, labels)
    change(typedLabel, { content: { ...content, [section]: value.data } })
  } else if (op === 'sync_profile') {
    // Both sets of facts become content in the same way, with the translations already known, so
    // that they differ where the profile has changed and not because one of them is translated.
    const [old, fresh] = [resume.madeFrom, facts].map((known) =>
      withSaid(contentFrom(known, language), resume.said),
    ) as [ResumeContent, ResumeContent]
    const synced = await inLanguage(model, syncContent(content, old, fresh), language, resume.said)
    change('هماهنگ با پروفایل', { content: synced.content })
    // Only after the change has gone through: if it is refused, the next sync must still compare
    // with the facts that the text was made from.
    Object.assign(resume, { madeFrom: facts, said: synced.said })
  } else if (op === 'template' && template) change('تغییر قالب', { template })
  else if (op === 'settings' && settings) change('تغییر تنظیمات', { settings })
  else if (op === 'spelling') {
    const texts = filledTexts(ownTexts(content))
    const right = Object.keys(texts).length > 0 ? await corrected(model, texts) : {}
    if (isUnread(model, texts, right)) fail('ACTION_NOT_ALLOWED', 409, nobodyHasRead)
    // A blank answer drops out and its text stays: { summary: '', job_1: 'x' } alters the first
    // job only.
    change('اصلاح نگارشی', { content: withTexts(content, filledTexts(right)) })
  } else if (op === 'restore' && version !== undefined) versions.restore(base, version)
  else if (op === 'rename' && title) resume.title = title
  else throw new ClientFault(`the edit "${op}" lacks what it needs`)
}
