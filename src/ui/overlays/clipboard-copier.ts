import { copyText } from '#core/theme/copy-text.ts'
import { clipboard } from '#platform/clipboard.ts'
import { wipeLater } from '#platform/clipboard-wipe.ts'
import { haptics } from '#platform/haptics.ts'
import { currentPage } from './current-page.ts'
import { showToast } from './toast.ts'

interface CopyOptions {
  /** For codes, passwords and cards: marked as such, and gone from the clipboard after a minute. */
  isSensitive?: boolean
  message?: string
}

export const ClipboardCopier = {
  /** Copies a text and says so. */
  async copy(text: string, { isSensitive = false, message = copyText('کپی شد') }: CopyOptions = {}) {
    const page = currentPage()
    try {
      await clipboard.write(text, { isSensitive })
    } catch {
      showToast(copyText('کپی انجام نشد.'), 'danger')
      return
    }
    if (isSensitive) wipeLater(text)
    haptics.selectionClick()
    if (page.isOpen()) showToast(message, 'success')
  },
}
