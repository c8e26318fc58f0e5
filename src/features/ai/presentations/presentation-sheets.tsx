import { copyText } from '#core/theme/copy-text.ts'
import { chooseFromHistory } from '#features/ai/hub/texts/choose-from-history.ts'
import { deleteKept } from '#features/ai/hub/texts/delete-kept.ts'
import { showEditorSheet } from '#features/ai/hub/texts/editor-sheet.ts'
import { TitleSheet } from '#features/ai/hub/texts/TitleSheet.tsx'
import { VersionHistorySheet } from '#features/ai/hub/texts/VersionHistorySheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { PresentationHistoryList } from './history/PresentationHistoryList.tsx'
import type { PresentationBuilderState } from './presentation-builder-state.ts'
import type { Presentation } from './records/presentation.ts'
import { limitFor } from './records/presentation-config.ts'
import { presentationRepositoryProvider } from './records/presentation-repository.ts'

// The sheets that belong to a presentation as a whole.

export const openHistory = (state: PresentationBuilderState) =>
  chooseFromHistory(state, {
    title: copyText('ارائههای من'),
    build: (choose) => <PresentationHistoryList onChoose={choose} />,
    open: (id) => state.openPresentation(id),
  })

export const showVersions = (state: PresentationBuilderState, { versions, version: current }: Presentation) =>
  chooseFromHistory<number>(state, {
    title: copyText('نسخهها'),
    build: (choose) => <VersionHistorySheet versions={versions} current={current} onRestore={choose} />,
    async open(version) {
      const isRestored = await state.document.restore(version)
      if (isRestored) showToast(copyText('نسخهٔ {n} بازگردانده شد.', { n: version }), 'success')
    },
  })

export async function changeTitle(state: PresentationBuilderState, { title: before, language }: Presentation) {
  const { actions, config, document } = state
  const save = async (title: string) =>
    title === '' ||
    title === before ||
    document.edit('set_title', { title }, { isStored: (latest) => latest.title === title })
  await showEditorSheet(state, {
    title: copyText('نام ارائه'),
    draft: before,
    save,
    build: (draft, save) => (
      <TitleSheet
        {...{ draft, actions, save, language }}
        label={copyText('عنوان')}
        maxLength={limitFor(config, 'title')}
      />
    ),
  })
}

export async function deletePresentation(state: PresentationBuilderState, open: Presentation) {
  const isDeleted = await deleteKept(state.actions, {
    question: { title: copyText('حذف ارائه'), message: copyText('این ارائه و همهٔ نسخههایش حذف شود؟') },
    call: () => state.container.read(presentationRepositoryProvider).deletePresentation(open.id),
    doneText: copyText('ارائه حذف شد.'),
  })
  if (isDeleted && state.document.state?.id === open.id) state.startNew()
}
