import { copyText } from '#core/theme/copy-text.ts'
import { gallery } from '#platform/gallery.ts'
import { fileSaver } from '#platform/save-file.ts'
import { shareSheet } from '#platform/share-sheet.ts'
import { showToast } from '#ui/overlays/toast.ts'

// What users do with a finished file. Each tells what has come of it, and none fails.

/** False where the phone couldn't. */
export async function shareFile(file: File, title?: string): Promise<boolean> {
  try {
    if ((await shareSheet.share({ title, file })) === 'saved') showToast(copyText('ذخیره شد.'), 'success')
    return true
  } catch {
    showToast(copyText('اشتراک‌گذاری انجام نشد. دوباره تلاش کنید.'), 'danger')
    return false
  }
}

/** Where the phone can't save it, it is shared. */
export async function saveFile(file: File, title?: string) {
  try {
    if (await fileSaver.save(file)) showToast(copyText('ذخیره شد.'), 'success')
  } catch {
    await shareFile(file, title)
  }
}

/** For photos and videos. */
export async function saveToGallery(file: File) {
  try {
    const outcome = await gallery.save(file)
    if (outcome === 'refused') showToast(copyText('برای ذخیره، اجازهٔ دسترسی به گالری را بدهید.'), 'warning')
    else showToast(copyText(outcome === 'saved' ? 'در گالری ذخیره شد.' : 'ذخیره شد.'), 'success')
  } catch {
    showToast(copyText('در گالری ذخیره نشد؛ از «اشتراک‌گذاری» استفاده کنید.'), 'danger')
  }
}
