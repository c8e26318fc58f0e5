import { copyText } from '#core/theme/copy-text.ts'
import { showEditorSheet } from '#features/ai/hub/texts/editor-sheet.ts'
import { VersionHistorySheet } from '#features/ai/hub/texts/VersionHistorySheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { editDocument } from './document-actions.ts'
import { WritingHistoryList } from './history/WritingHistoryList.tsx'
import { limitFor } from './records/research-writer-config.ts'
import { displayTitle, type WrittenDocument } from './records/written-document.ts'
import { historyTitle } from './research-tool.ts'
import type { ResearchWriterScreenState } from './research-writer-screen-state.ts'
import { TitleSheet } from './view/TitleSheet.tsx'

// The sheets that belong to a document as a whole.

export async function openHistory(state: ResearchWriterScreenState) {
  const { container, config } = state
  const id = await showUserSheet<string>(container, {
    title: copyText(historyTitle(config.isResearch)),
    build: (close) => <WritingHistoryList config={config} onChoose={close} />,
  })
  if (id !== undefined && state.isOpen) await state.openDocument(id)
}

export async function showVersions(state: ResearchWriterScreenState, open: WrittenDocument) {
  const version = await showUserSheet<number>(state.container, {
    title: copyText('نسخهها'),
    build: (close) => <VersionHistorySheet versions={open.versions} current={open.version} onRestore={close} />,
  })
  if (version === undefined || !state.isOpen) return
  const isRestored = await editDocument(state, 'restore', { version })
  if (isRestored) showToast(copyText('نسخهٔ {n} بازگردانده شد.', { n: version }), 'success')
}

export async function changeTitle(state: ResearchWriterScreenState, open: WrittenDocument) {
  const { actions, config } = state
  const before = displayTitle(open)
  const save = async (title: string) =>
    title === '' ||
    title === before ||
    editDocument(state, 'set_title', { title }, (latest) => displayTitle(latest) === title)
  await showEditorSheet(state, {
    title: copyText('عنوان'),
    draft: before,
    save,
    build: (draft, save) => <TitleSheet {...{ draft, actions, save }} maxLength={limitFor(config, 'title')} />,
  })
}
