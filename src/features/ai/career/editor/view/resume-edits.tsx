/*
 * Runs the edits that concern the whole resume or one part of it, asking the user first in a sheet
 * where something must be chosen or typed. Most of them end in `state.edit`, which gets an action
 * name, a body and an `isStored` test that tells from a resume whether the edit has taken hold.
 * Fixing a part goes through `state.runResumeAction` instead, with the instruction the user gave.
 */
import { copyText } from '#core/theme/copy-text.ts'
import { askInstruction } from '#features/ai/hub/texts/ask-instruction.tsx'
import { showEditorSheet } from '#features/ai/hub/texts/editor-sheet.ts'
import { isSame } from '#features/ai/hub/texts/keep-typed.ts'
import { TitleSheet } from '#features/ai/hub/texts/TitleSheet.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import type { ResumeTemplate } from '../../career-tool-config.ts'
import type { Resume } from '../../resume.ts'
import { TemplatePicker } from '../../TemplatePicker.tsx'
import type { ResumeEditorState, ResumePart } from '../resume-editor-state.ts'
import { ResumeSettingsForm } from './ResumeSettingsForm.tsx'
import { ResumeSettings } from './resume-settings.ts'

// What the user does with the resume as a whole, beside typing.

export async function syncWithProfile(state: ResumeEditorState) {
  // The edit starts once `isAllStored` has resolved to true; otherwise the call ends here without
  // a request to sync.
  if (!(await state.isAllStored())) return
  await state.edit(
    'sync_profile',
    {},
    {
      // The resume's own flag serves as the test: once it no longer reports a changed profile, the
      // sync counts as done.
      isStored: (latest) => !latest.isProfileChanged,
      thinkingLabel: copyText('در حال هماهنگ کردن با پروفایل…'),
      doneText: copyText('رزومه با پروفایل هماهنگ شد.'),
    },
  )
}

export async function fixSpelling(state: ResumeEditorState) {
  if (!(await state.isAllStored())) return
  // Nothing tells whether it was done; once more it finds nothing left to mend.
  await state.edit(
    'spelling',
    {},
    {
      isStored: () => false,
      thinkingLabel: copyText('در حال اصلاح نگارش…'),
      doneText: copyText('اصلاح نگارشی انجام شد.'),
    },
  )
}

export async function changeTemplate(state: ResumeEditorState, resume: Resume, templates: readonly ResumeTemplate[]) {
  const chosen = await showUserSheet<string>(state.container, {
    title: copyText('قالب'),
    build: (close) => <TemplatePicker templates={templates} selected={resume.templateKey} onPick={close} />,
  })
  // Ends without an edit if nothing was picked, if the pick is the template already in use, or if
  // the editor was closed while the sheet was open.
  if (!chosen || chosen === resume.templateKey || !state.isOpen) return
  const isStored = ({ templateKey }: Resume) => templateKey === chosen
  await state.edit('template', { template_key: chosen }, { isStored, doneText: copyText('قالب عوض شد.') })
}

export const changeSettings = (state: ResumeEditorState, resume: Resume) =>
  showEditorSheet<ResumeSettings>(state, {
    title: copyText('تنظیمات رزومه'),
    draft: ResumeSettings.of(resume, state.state.config),
    save(edited) {
      // The JSON that is sent is also what the stored settings are compared with, so both sides
      // use the same keys, such as `show_photo`.
      const settings = ResumeSettings.toJson(edited)
      const isStored = (latest: Resume) => isSame(latest.settings, settings)
      return state.edit('settings', { settings }, { isStored, doneText: copyText('ذخیره شد.') })
    },
    build: (draft, save) => <ResumeSettingsForm state={state} resume={resume} draft={draft} save={save} />,
  })

export const renameResume = (state: ResumeEditorState, { title, language }: Resume) =>
  showEditorSheet(state, {
    title: copyText('نام رزومه'),
    draft: title ?? '',
    // An empty title gives false and sends nothing; any other gives the result of `state.edit`. A
    // resume without a title starts from an empty draft, so it can't be saved until something is
    // typed.
    save: async (title) => title !== '' && state.edit('rename', { title }, { isStored: (now) => now.title === title }),
    build: (draft, save) => (
      <TitleSheet
        label={copyText('نام رزومه')}
        draft={draft}
        language={language}
        maxLength={120}
        actions={state.actions}
        save={save}
      />
    ),
  })

/** Has the AI change a part as its user says. */
export const fixPart = (state: ResumeEditorState, part: ResumePart) =>
  askInstruction(state, {
    title: copyText('اصلاح بخش'),
    about: [state.resumeId, part.ref ?? part.section].join('/'),
    label: copyText('این بخش چطور تغییر کند؟'),
    hint: copyText('مثلاً: کوتاه‌تر و رسمی‌تر شود'),
    confirmLabel: copyText('انجام بده'),
    isRequired: true,
    run: (instruction) => state.runResumeAction('fix', part, { instruction }),
  })
