import { copyText } from '#core/theme/copy-text.ts'
import { chooseFromHistory } from '#features/ai/hub/texts/choose-from-history.ts'
import { showEditorSheet } from '#features/ai/hub/texts/editor-sheet.ts'
import { TitleSheet } from '#features/ai/hub/texts/TitleSheet.tsx'
import { VersionHistorySheet } from '#features/ai/hub/texts/VersionHistorySheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { WritingHistoryList } from './history/WritingHistoryList.tsx'
import { limitFor } from './records/research-writer-config.ts'
import { displayTitle, type WrittenDocument } from './records/written-document.ts'
import { historyTitle } from './research-tool.ts'
import type { ResearchWriterScreenState } from './research-writer-screen-state.ts'

// The sheets that belong to a document as a whole.

export const openHistory = (state: ResearchWriterScreenState) =>
  chooseFromHistory(state, {
    title: copyText(historyTitle(state.config.isResearch)),
    build: (choose) => <WritingHistoryList config={state.config} onChoose={choose} />,
    open: (id) => state.openDocument(id),
  })

export const showVersions = (state: ResearchWriterScreenState, { versions, version: current }: WrittenDocument) =>
  chooseFromHistory<number>(state, {
    title: copyText('نسخهها'),
    build: (choose) => <VersionHistorySheet versions={versions} current={current} onRestore={choose} />,
    async open(version) {
      const isRestored = await state.document.restore(version)
      if (isRestored) showToast(copyText('نسخهٔ {n} بازگردانده شد.', { n: version }), 'success')
    },
  })

export async function changeTitle(state: ResearchWriterScreenState, open: WrittenDocument) {
  const { actions, config, document } = state
  const before = displayTitle(open)
  const save = async (title: string) =>
    title === '' ||
    title === before ||
    document.edit('set_title', { title }, { isStored: (latest) => displayTitle(latest) === title })
  await showEditorSheet(state, {
    title: copyText('عنوان'),
    draft: before,
    save,
    build: (draft, save) => (
      <TitleSheet
        {...{ draft, actions, save }}
        label={copyText('عنوان')}
        language={open.language}
        maxLength={limitFor(config, 'title')}
      />
    ),
  })
}
