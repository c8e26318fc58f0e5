import { copyText } from '#core/theme/copy-text.ts'
import { gallery } from '#platform/gallery.ts'
import { shareSheet } from '#platform/share-sheet.ts'
import { showToast } from '#ui/overlays/toast.ts'
import type { AiImage } from '../ai-image.ts'
import { imageFile } from '../ai-image-repository.ts'
import type { ImageToolState } from '../image-tool-state.ts'

// What users do with a picture that was made.

export async function shareResult(state: ImageToolState, image: AiImage) {
  const busyLabel = copyText('در حال آماده کردن فایل…')
  const file = await state.actions.perform('share', () => imageFile(state.container, image, 'full'), { busyLabel })
  if (!file) return
  void state.repository.recordShared(image.id)
  try {
    if ((await shareSheet.share({ file })) === 'saved') showToast(copyText('ذخیره شد.'), 'success')
  } catch {
    showToast(copyText('اشتراک‌گذاری انجام نشد. عکس را در گالری ذخیره کنید.'), 'danger')
  }
}

export async function saveResultToGallery(state: ImageToolState, image: AiImage) {
  const save = async () => {
    const file = await imageFile(state.container, image, 'download')
    return gallery.save(file).catch(() => 'failed' as const)
  }
  const outcome = await state.actions.perform('save', save, { busyLabel: copyText('در حال ذخیره در گالری…') })
  if (outcome === 'saved') showToast(copyText('در گالری ذخیره شد.'), 'success')
  if (outcome === 'downloaded') showToast(copyText('ذخیره شد.'), 'success')
  if (outcome === 'refused') state.actions.refuse(copyText('برای ذخیرهٔ عکس، دسترسی به گالری را بدهید.'))
  if (outcome === 'failed') {
    state.actions.refuse(copyText('عکس در گالری ذخیره نشد؛ از «اشتراک‌گذاری» استفاده کنید.'))
  }
}
