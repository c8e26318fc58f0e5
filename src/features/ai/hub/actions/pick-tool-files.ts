import { copyText } from '#core/theme/copy-text.ts'
import { pickers } from '#platform/pickers.ts'
import { showToast } from '#ui/overlays/toast.ts'
import type { FileLimits } from '../runs/file-limits.ts'
import type { ToolActions } from './tool-actions.ts'

/** The files that the user picks for a tool; none once its page has gone. Never fails. */
export async function pickToolFiles(
  actions: ToolActions,
  { types = [] }: FileLimits,
  { isMultiple }: { isMultiple: boolean },
): Promise<readonly File[]> {
  try {
    const files = await pickers.files({ extensions: types, isMultiple })
    return actions.isOpen ? files : []
  } catch {
    if (actions.isOpen) showToast(copyText('انتخاب فایل ممکن نشد.'), 'danger')
    return []
  }
}
