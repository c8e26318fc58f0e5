import { copyText } from '#core/theme/copy-text.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { tellRefusal } from '../actions/tell-refusal.ts'
import type { ToolActions } from '../actions/tool-actions.ts'
import { unlessGone } from '../runs/unless-gone.ts'

interface DeleteOptions {
  /** What the user is asked first; without it nobody is asked. */
  question?: { title: string; message: string }
  call: () => Promise<void>
  /** The text that is deleted, or the run: what still works on that ends with it. */
  id?: string
  /** Says that it is done. */
  doneText?: string
}

/** Has something deleted that the server keeps. True once it is gone. A run that does something else goes on meanwhile. */
export async function deleteKept(
  actions: ToolActions,
  { question, call, id, doneText = copyText('حذف شد.') }: DeleteOptions,
): Promise<boolean> {
  if (question && !(await showConfirmSheet({ ...question, confirmLabel: copyText('حذف'), danger: true }))) return false
  const work = async () => {
    await call().catch(unlessGone)
    return true
  }
  const isDeleted = actions.state.isRun
    ? await actions.beside(work, tellRefusal)
    : await actions.perform('delete', work, { busyLabel: copyText('در حال انجام…'), onRefused: tellRefusal })
  if (isDeleted && id !== undefined) actions.letGoOf(id)
  if (isDeleted) showToast(doneText)
  return isDeleted ?? false
}
