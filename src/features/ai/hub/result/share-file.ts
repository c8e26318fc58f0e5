import { copyText } from '#core/theme/copy-text.ts'
import { shareSheet } from '#platform/share-sheet.ts'
import { showToast } from '#ui/overlays/toast.ts'

/** Hands a finished file on, and tells where the phone can't. */
export async function shareFile(file: File, title?: string) {
  try {
    await shareSheet.share({ title, file })
  } catch {
    showToast(copyText('باز کردن فایل انجام نشد. دوباره تلاش کنید.'), 'danger')
  }
}
