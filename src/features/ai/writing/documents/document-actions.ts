import { ApiException } from '#core/api/api-exception.ts'
import type { JsonMap } from '#core/api/json.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { unlessGone } from '#features/ai/hub/runs/unless-gone.ts'
import { shareSheet } from '#platform/share-sheet.ts'
import { ClipboardCopier } from '#ui/overlays/clipboard-copier.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { documentPlainText } from './records/document-text.ts'
import { type ExportFormat, writingRepositoryProvider } from './records/writing-repository.ts'
import { citedReferences, displayTitle, type WrittenDocument } from './records/written-document.ts'
import type { ResearchWriterScreenState } from './research-writer-screen-state.ts'

// What the user does with the open document.

/** Sends one change; true once it is stored. Fields can be made from the version that it is sent for. */
export function editDocument(
  { container, document }: ResearchWriterScreenState,
  op: string,
  fields: JsonMap | ((open: WrittenDocument) => JsonMap),
): Promise<boolean> {
  const repository = container.read(writingRepositoryProvider)
  return document.edit(
    op,
    (open) => repository.patchDocument(open, op, typeof fields === 'function' ? fields(open) : fields),
    showEditRefusal,
  )
}

/** The server's latest text is there by now. */
function showEditRefusal(refusal: ApiException) {
  const { outcomeCode } = refusal
  const message =
    outcomeCode === 'conflict'
      ? 'این نوشته جای دیگری تغییر کرده بود؛ آخرین نسخه بارگذاری شد. دوباره ویرایش کنید.'
      : refusal.firstMessage
  showToast(copyText(message), outcomeCode === 'conflict' || outcomeCode === 'busy' ? 'warning' : 'danger')
}

export async function copyDocumentText(open: WrittenDocument) {
  await ClipboardCopier.copy(documentPlainText(open.content, citedReferences(open), open.asOf))
}

export async function deleteDocument(state: ResearchWriterScreenState, open: WrittenDocument) {
  const { container, actions, document, config } = state
  const isConfirmed = await showConfirmSheet({
    title: copyText(config.isResearch ? 'حذف تحقیق' : 'حذف مقاله'),
    message: copyText('این نوشته، منابع و همهٔ نسخههایش حذف شود؟'),
    confirmLabel: copyText('حذف'),
    danger: true,
  })
  if (!isConfirmed || !state.isOpen) return
  const call = async () => {
    await container.read(writingRepositoryProvider).deleteDocument(open.id).catch(unlessGone)
    return true
  }
  const isDeleted = await actions.perform('delete', call, { onRefused: showRefusal })
  if (!isDeleted || !state.isOpen) return
  if (document.state?.id === open.id) state.startNew()
  showToast(copyText('حذف شد.'))
}

export async function exportDocument(state: ResearchWriterScreenState, open: WrittenDocument, format: ExportFormat) {
  const repository = state.container.read(writingRepositoryProvider)
  const share = async (signal: AbortSignal) => {
    const file = await repository.exportDocument(open.id, format, { signal })
    state.track('document_downloaded', { format })
    if (!signal.aborted) await shareSheet.share({ title: displayTitle(open), file })
  }
  await state.actions.perform(
    'export',
    async ({ signal }) => {
      try {
        await share(signal)
      } catch (failure) {
        if (failure instanceof ApiException) throw failure
        showToast(copyText('باز کردن فایل انجام نشد. دوباره تلاش کنید.'), 'danger')
      }
    },
    { onRefused: showRefusal },
  )
}

const showRefusal = (refusal: ApiException) => showToast(copyText(refusal.firstMessage), 'danger')
