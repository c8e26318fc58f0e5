/*
 * Carries out what is picked from a section's menu, on the document that the screen state holds.
 * Moving, adding, deleting and saving go through the document's edit, each with its own isStored
 * check that tells from a document's content whether the change is in it. Adding leads on to the
 * edit sheet, deletion waits for a confirmation, and a rewrite asks for an instruction before it
 * hands over to the screen state, which starts a run.
 */
import { copyText } from '#core/theme/copy-text.ts'
import { askInstruction } from '#features/ai/hub/texts/ask-instruction.tsx'
import { showEditorSheet } from '#features/ai/hub/texts/editor-sheet.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import type { ArticleSection } from './records/article-content.ts'
import { hasSameText, paragraphsFromText, sectionEditText } from './records/document-text.ts'
import { limitFor } from './records/research-writer-config.ts'
import type { WrittenDocument } from './records/written-document.ts'
import type { ResearchWriterScreenState } from './research-writer-screen-state.ts'
import { type EditedSection, SectionEditSheet } from './view/SectionEditSheet.tsx'

export type WritingSectionAction = 'edit' | 'up' | 'down' | 'addAfter' | 'regenerate' | 'delete'

/**
 * Reads the state anew at each call, so a call after an await sees the sections as they are then.
 * With no document open the list is empty.
 */
const sectionsOf = ({ document }: ResearchWriterScreenState) => document.state?.content.sections ?? []

/** What the menu of a section does. */
export async function handleSectionAction(
  state: ResearchWriterScreenState,
  action: WritingSectionAction,
  section: ArticleSection,
) {
  // Count and position are taken before any edit, because the checks below compare a later
  // document with them.
  const { length: count } = sectionsOf(state)
  const position = sectionsOf(state).findIndex(({ id }) => id === section.id)
  const named = { section_id: section.id }
  // The target is a zero-based index: for the section at index 2, up sends 1 and down sends 3. The
  // move counts as stored once this section's id stands at that index.
  const move = (to: number) =>
    state.document.edit(
      'move_section',
      { ...named, to },
      { isStored: ({ content }) => content.sections[to]?.id === section.id },
    )
  switch (action) {
    case 'edit':
      return editSection(state, section)
    case 'up':
      return move(position - 1)
    case 'down':
      return move(position + 1)
    case 'addAfter': {
      // The heading is also the mark by which the new section is recognised below, so the request
      // and the check must use the same text.
      const heading = copyText('بخش تازه')
      // The new section's id is not known here, so its place and heading have to do. With 3
      // sections and an addition after index 1, there must be more than 3 and index 2 must bear
      // the heading. The count matters because a section with the same heading may already have
      // stood there.
      const isStored = ({ content: { sections } }: WrittenDocument) =>
        sections.length > count && sections[position + 1]?.heading === heading
      const isAdded = await state.document.edit('add_section', { ...named, heading }, { isStored })
      // Looked up again after the edit, since the list read at the start does not hold the new
      // section.
      const added = sectionsOf(state)[position + 1]
      if (isAdded && state.isOpen && added) await editSection(state, added)
      return
    }
    case 'regenerate':
      return rewriteSection(state, section)
    case 'delete': {
      const isConfirmed = await showConfirmSheet({
        title: copyText('حذف بخش'),
        message: copyText('این بخش حذف شود؟ از «نسخه‌ها» برمی‌گردد.'),
        confirmLabel: copyText('حذف'),
        danger: true,
      })
      // The screen may have closed while the question was showing.
      if (!isConfirmed || !state.isOpen) return
      const isStored = ({ content }: WrittenDocument) => !content.sections.some(({ id }) => id === section.id)
      await state.document.edit('delete_section', named, { isStored })
    }
  }
}

/**
 * The sheet works on a draft taken from the section as it is now, with its paragraphs turned into
 * one text.
 */
const editSection = (state: ResearchWriterScreenState, section: ArticleSection) =>
  showEditorSheet<EditedSection>(state, {
    title: copyText('ویرایش بخش'),
    draft: { heading: section.heading, level: section.level, text: sectionEditText(section) },
    save: (edited) => saveSection(state, section, edited),
    build: (draft, save) => (
      <SectionEditSheet
        draft={draft}
        language={state.document.state?.language}
        maxHeadingLength={limitFor(state.config, 'heading')}
        actions={state.actions}
        save={save}
      />
    ),
  })

/**
 * Resolves to whether the section is stored; an empty one is refused before any request is made.
 */
async function saveSection(
  state: ResearchWriterScreenState,
  section: ArticleSection,
  { heading, level, text }: EditedSection,
): Promise<boolean> {
  if (heading === '' && text.trim() === '') {
    showToast(copyText('بخش خالی است؛ برای حذف از گزینهٔ حذف استفاده کنید.'), 'warning')
    return false
  }
  // After a conflict other paragraphs may stand there than when the sheet was opened.
  const presentIn = ({ content }: WrittenDocument) => content.sections.find(({ id }) => id === section.id)
  // The fields are given as a function of the document, so the paragraphs are built against the
  // section as it stands in that document. If its id is no longer there, the section that the
  // sheet was opened with is used.
  const isStored = await state.document.edit(
    'update_section',
    (open) => {
      const paragraphs = paragraphsFromText(presentIn(open) ?? section, text)
      return { section_id: section.id, section: { heading, level, paragraphs } }
    },
    {
      // Heading, level and text must all match. A missing section already fails at the heading,
      // which is a string, so the later parts never meet undefined.
      isStored(latest) {
        const present = presentIn(latest)
        return present?.heading === heading && present.level === level && hasSameText(present, text)
      },
    },
  )
  if (isStored) showToast(copyText('بخش ذخیره شد.'), 'success')
  return isStored
}

const rewriteSection = (state: ResearchWriterScreenState, { id }: ArticleSection) =>
  askInstruction(state, {
    title: copyText('نگارش دوبارهٔ این بخش'),
    about: [state.document.state?.id, id].join('/'),
    label: copyText('چه تغییری بدهد؟ (اختیاری)'),
    hint: copyText('مثلاً: کوتاه‌تر و با یک مثال'),
    confirmLabel: copyText('نگارش دوباره'),
    // An empty instruction is allowed: rewriteSection then leaves the field out of its input.
    run: (instruction) => state.rewriteSection(id, instruction),
  })
