import { copyText } from '#core/theme/copy-text.ts'
import { showConfirmSheet } from '#ui/overlays/confirm-sheet.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { unlessGone } from '../runs/unless-gone.ts'
import type { ToolActions } from './tool-actions.ts'

interface DeleteOptions {
  title: string
  message: string
  call: () => Promise<void>
}

/** Has something deleted that the server keeps, once the user has confirmed it. True once it is gone. */
export async function deleteKept(actions: ToolActions, { title, message, call }: DeleteOptions): Promise<boolean> {
  const isConfirmed = await showConfirmSheet({ title, message, confirmLabel: copyText('حذف'), danger: true })
  if (!isConfirmed) return false
  const work = async () => {
    await call().catch(unlessGone)
    return true
  }
  const isDeleted = await actions.perform('delete', work, {
    busyLabel: copyText('در حال انجام…'),
    onRefused: (refusal) => showToast(copyText(refusal.firstMessage), 'danger'),
  })
  if (!isDeleted || !actions.isOpen) return false
  showToast(copyText('حذف شد.'))
  return true
}
