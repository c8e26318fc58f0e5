/*
 * Fetches a result's file and hands it to the phone, with the waiting and any failure handled by
 * the state's actions.
 */
import { copyText } from '#core/theme/copy-text.ts'
import { saveToGallery, shareFile } from '#features/ai/hub/result/hand-over-file.ts'
import type { AiImage } from '../ai-image.ts'
import { imageFile } from '../ai-image-repository.ts'
import type { ImageToolState } from '../image-tool-state.ts'

// What users do with a picture that was made.

export async function shareResult(state: ImageToolState, image: AiImage) {
  const busyLabel = copyText('در حال آماده کردن فایل…')
  // Without a file there is nothing to share or record. Recording is not awaited, so it doesn't
  // hold up the sharing.
  const file = await state.actions.perform('share', () => imageFile(state.container, image, 'full'), { busyLabel })
  if (!file) return
  void state.repository.recordShared(image.id)
  await shareFile(file)
}

export async function saveResultToGallery(state: ImageToolState, image: AiImage) {
  // Fetching and saving form one action, so the busy label covers both.
  const save = async () => saveToGallery(await imageFile(state.container, image, 'download'))
  await state.actions.perform('save', save, { busyLabel: copyText('در حال ذخیره در گالری…') })
}
