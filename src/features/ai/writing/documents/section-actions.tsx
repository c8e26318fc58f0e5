import { copyText } from '#core/theme/copy-text.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { editDocument } from './document-actions.ts'
import type { ArticleSection } from './records/article-content.ts'
import { paragraphsFromText } from './records/document-text.ts'
import { limitFor } from './records/research-writer-config.ts'
import type { ResearchWriterScreenState } from './research-writer-screen-state.ts'
import { RewriteSheet } from './view/RewriteSheet.tsx'
import { type SectionEditResult, SectionEditSheet } from './view/SectionEditSheet.tsx'

export type WritingSectionAction = 'edit' | 'up' | 'down' | 'addAfter' | 'regenerate' | 'delete'

const sectionsOf = ({ document }: ResearchWriterScreenState) => document.state?.content.sections ?? []

/** What the menu of a section does. */
export async function handleSectionAction(
  state: ResearchWriterScreenState,
  action: WritingSectionAction,
  section: ArticleSection,
) {
  const position = sectionsOf(state).findIndex(({ id }) => id === section.id)
  const named = { section_id: section.id }
  switch (action) {
    case 'edit':
      return editSection(state, section)
    case 'up':
      return editDocument(state, 'move_section', { ...named, to: position - 1 })
    case 'down':
      return editDocument(state, 'move_section', { ...named, to: position + 1 })
    case 'addAfter': {
      const isAdded = await editDocument(state, 'add_section', { ...named, heading: copyText('بخش تازه') })
      const added = sectionsOf(state)[position + 1]
      if (isAdded && state.isOpen && added) await editSection(state, added)
      return
    }
    case 'regenerate': {
      const instruction = await askRewriteInstruction(state)
      if (instruction !== undefined && state.isOpen) await state.rewriteSection(section.id, instruction)
      return
    }
    case 'delete': {
      const isConfirmed = await showConfirmSheet({
        title: copyText('حذف بخش'),
        message: copyText('این بخش حذف شود؟ از «نسخهها» برمیگردد.'),
        confirmLabel: copyText('حذف'),
        danger: true,
      })
      if (isConfirmed && state.isOpen) await editDocument(state, 'delete_section', named)
    }
  }
}

/** The sheet stays with all that was typed until that is stored. */
const editSection = (state: ResearchWriterScreenState, section: ArticleSection) =>
  showUserSheet(state.container, {
    title: copyText('ویرایش بخش'),
    build: (close) => (
      <SectionEditSheet
        section={section}
        maxHeadingLength={limitFor(state.config, 'heading')}
        actions={state.actions}
        save={(edited) => saveSection(state, section, edited)}
        close={close}
      />
    ),
  })

async function saveSection(
  state: ResearchWriterScreenState,
  section: ArticleSection,
  { heading, level, text }: SectionEditResult,
): Promise<boolean> {
  if (heading === '' && text.trim() === '') {
    showToast(copyText('بخش خالی است؛ برای حذف از گزینهٔ حذف استفاده کنید.'), 'warning')
    return false
  }
  const isStored = await editDocument(state, 'update_section', ({ content }) => {
    // After a conflict other paragraphs may stand there than when the sheet was opened.
    const present = content.sections.find(({ id }) => id === section.id) ?? section
    return { section_id: section.id, section: { heading, level, paragraphs: paragraphsFromText(present, text) } }
  })
  if (isStored) showToast(copyText('بخش ذخیره شد.'), 'success')
  return isStored
}

const askRewriteInstruction = ({ container }: ResearchWriterScreenState) =>
  showUserSheet<string>(container, {
    title: copyText('نگارش دوبارهٔ این بخش'),
    build: (close) => <RewriteSheet onConfirm={close} />,
  })
