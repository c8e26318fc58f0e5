import { readIntField, readMapField } from '#core/api/json.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { tellRefusal } from '#features/ai/hub/actions/tell-refusal.ts'
import { shareFile } from '#features/ai/hub/result/hand-over-file.ts'
import type { AiToolRun } from '#features/ai/hub/runs/ai-tool-run.ts'
import { deleteKept } from '#features/ai/hub/texts/delete-kept.ts'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { documentPlainText } from './records/document-text.ts'
import { type ExportFormat, writingRepositoryProvider } from './records/writing-repository.ts'
import { citedReferences, displayTitle, type WrittenDocument } from './records/written-document.ts'
import type { ResearchWriterScreenState } from './research-writer-screen-state.ts'

// What the user does with the open document.

export const plainTextOf = (open: WrittenDocument) => documentPlainText(open.content, citedReferences(open), open.asOf)

/** The run brought the text as it was before its user edited it. */
export const isEditedSince = ({ result }: AiToolRun, { version }: WrittenDocument) =>
  readIntField(readMapField(result, 'document'), 'version') !== version

export const copyDocumentText = (open: WrittenDocument) => ClipboardCopier.copy(plainTextOf(open))

export async function deleteDocument(state: ResearchWriterScreenState, open: WrittenDocument) {
  const isDeleted = await deleteKept(state.actions, {
    question: {
      title: copyText(state.config.isResearch ? 'حذف تحقیق' : 'حذف مقاله'),
      message: copyText('این نوشته، منابع و همهٔ نسخه‌هایش حذف شود؟'),
    },
    call: () => state.container.read(writingRepositoryProvider).deleteDocument(open.id),
    id: open.id,
  })
  if (isDeleted && state.document.state?.id === open.id) state.closeDocument()
}

export async function exportDocument(state: ResearchWriterScreenState, open: WrittenDocument, format: ExportFormat) {
  const repository = state.container.read(writingRepositoryProvider)
  await state.actions.perform(
    'export',
    async ({ signal }) => {
      const file = await repository.exportDocument(open.id, format, signal)
      state.track('document_downloaded', { format })
      if (!signal.aborted) await shareFile(file, displayTitle(open))
    },
    { onRefused: tellRefusal },
  )
}
