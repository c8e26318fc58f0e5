import { copyText } from '#core/theme/copy-text.ts'
import { chooseFromHistory } from '#features/ai/hub/texts/choose-from-history.ts'
import { deleteKept } from '#features/ai/hub/texts/delete-kept.ts'
import { showEditorSheet } from '#features/ai/hub/texts/editor-sheet.ts'
import { TitleSheet } from '#features/ai/hub/texts/TitleSheet.tsx'
import { PresentationHistoryList } from './history/PresentationHistoryList.tsx'
import type { PresentationBuilderState } from './presentation-builder-state.ts'
import { hasOutline, hasSlides, type Presentation } from './records/presentation.ts'
import { limitFor } from './records/presentation-config.ts'
import { presentationRepositoryProvider } from './records/presentation-repository.ts'

// The sheets that belong to a presentation as a whole.

export const openHistory = (state: PresentationBuilderState) =>
  chooseFromHistory(state, {
    title: copyText('ارائه‌های من'),
    build: (choose) => <PresentationHistoryList config={state.state.config} onChoose={choose} />,
    open: (id) => state.openPresentation(id),
  })

export const changeTitle = (state: PresentationBuilderState, open: Presentation) =>
  showEditorSheet(state, {
    title: copyText('نام ارائه'),
    draft: open.title,
    save: (title) => saveTitle(state, open, title),
    build: (draft, save) => (
      <TitleSheet
        {...{ draft, save }}
        actions={state.actions}
        language={open.language}
        label={copyText('عنوان')}
        maxLength={limitFor(state.config, 'title')}
      />
    ),
  })

export async function saveTitle(state: PresentationBuilderState, open: Presentation, title: string): Promise<boolean> {
  if (title === '' || title === open.title) return true
  const isDone = await state.document.edit('set_title', { title }, { isStored: (latest) => latest.title === title })
  // Its slides will be called as the outline says.
  if (isDone && hasOutline(open) && !hasSlides(open)) state.changeOutline({ title })
  return isDone
}

export async function deletePresentation(state: PresentationBuilderState, open: Presentation) {
  const isDeleted = await deleteKept(state.actions, {
    question: { title: copyText('حذف ارائه'), message: copyText('این ارائه و همهٔ نسخه‌هایش حذف شود؟') },
    call: () => state.container.read(presentationRepositoryProvider).deletePresentation(open.id),
    id: open.id,
    doneText: copyText('ارائه حذف شد.'),
  })
  if (isDeleted && state.document.state?.id === open.id) state.closePresentation()
}
