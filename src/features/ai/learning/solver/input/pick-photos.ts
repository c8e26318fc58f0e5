import { copyText } from '#core/theme/copy-text.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { pickers } from '#platform/pickers.ts'
import { preparePicture } from '#ui/attachments/prepare-picture.ts'
import { showToast } from '#ui/overlays/toast.ts'

export type PhotoSource = 'camera' | 'gallery'

const failureTexts = { camera: 'دسترسی به دوربین ممکن نشد.', gallery: 'انتخاب تصویر ممکن نشد.' }

/** Photos that are ready to be sent, at most `max` with those already there. Tells what went wrong; never fails. */
export async function pickPhotos(source: PhotoSource, max: number, chosenCount: number): Promise<File[]> {
  const limit = max - chosenCount
  try {
    const picked = source === 'camera' ? await pickers.camera() : await pickers.gallery({ limit })
    if (picked.length > limit) showToast(copyText('حداکثر {n} عکس برای هر سؤال.', { n: max }), 'warning')
    // What was removed before has no room to come back.
    else if (picked.length === limit) toastQueue.hide()
    const photos = await Promise.all(picked.slice(0, limit).map(preparePicture))
    const readable = photos.filter((photo) => photo !== undefined)
    if (readable.length < photos.length) showToast(copyText('عکس خوانده نشد.'), 'danger')
    return readable
  } catch {
    showToast(copyText(failureTexts[source]), 'danger')
    return []
  }
}
