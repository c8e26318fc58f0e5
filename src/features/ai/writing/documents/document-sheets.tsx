import { copyText } from '#core/theme/copy-text.ts'
import { chooseFromHistory } from '#features/ai/hub/texts/choose-from-history.ts'
import { showEditorSheet } from '#features/ai/hub/texts/editor-sheet.ts'
import { TitleSheet } from '#features/ai/hub/texts/TitleSheet.tsx'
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
