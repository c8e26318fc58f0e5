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
  /** Says that it is done. */
  doneText?: string
}

/** Has something deleted that the server keeps. True once it is gone. */
export async function deleteKept(
  actions: ToolActions,
  { question, call, doneText = copyText('حذف شد.') }: DeleteOptions,
): Promise<boolean> {
  if (question && !(await showConfirmSheet({ ...question, confirmLabel: copyText('حذف'), danger: true }))) return false
  if (actions.state.isRun) actions.letGo()
  const work = async () => {
    await call().catch(unlessGone)
    return true
  }
  const isDeleted = await actions.perform('delete', work, {
    busyLabel: copyText('در حال انجام…'),
    onRefused: tellRefusal,
  })
  if (isDeleted) showToast(doneText)
  return isDeleted ?? false
}
