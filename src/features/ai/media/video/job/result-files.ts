/*
 * Gets the finished file of a video and hands it to the gallery or to sharing. Both ways run
 * through one fetch, which reads the video's record afresh, takes the bytes from the attachment
 * cache and turns an API failure into a toast. They then receive no file and stop.
 */
import { ApiException } from '#core/api/api-exception.ts'
import { attachmentFilesProvider } from '#core/api/attachment-files.ts'
import type { Container } from '#core/state/container.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { saveToGallery, shareFile } from '#features/ai/hub/result/hand-over-file.ts'
import { safeExportFileName } from '#platform/save-file.ts'
import { showToast } from '#ui/overlays/toast.ts'
import type { VideoGeneration } from '../video-generation.ts'
import { videoRepositoryProvider } from '../video-repository.ts'
import { expiredVideoText } from '../video-texts.ts'

/** Downloaded once for all who save or share it: by its id, for its name may be another video's too. */
async function videoResultFile(container: Container, id: string): Promise<File> {
  // Its address changes, and it may have expired meanwhile.
  const generation = await container.read(videoRepositoryProvider).fetchVideoGeneration(id)
  if (generation.isExpired) {
    throw new ApiException('NOT_FOUND', expiredVideoText(), { status: 410, meta: { tool_code: 'expired' } })
  }
  // A record that hasn't expired may still have no file.
  const path = generation.video?.url
  if (!path) throw new ApiException('NOT_FOUND', 'فایل این ویدئو در دسترس نیست.')
  // The id is the key that tells cached videos apart; the fixed name here never reaches the user.
  const kept = { id: `video/${id}`, path, name: 'video.mp4', size: 0, mimeType: 'video/mp4' }
  const file = await container.read(attachmentFilesProvider).cachedAttachmentFile(kept)
  // The name is put on after the cache, so a changed share name needs no new download.
  return new File([file], videoResultFileName(generation), { type: 'video/mp4' })
}

export function videoResultFileName({ id, shareFileName }: Pick<VideoGeneration, 'id' | 'shareFileName'>): string {
  const name = (shareFileName ?? '').trim()
  // A missing, blank or dotted name such as ".hidden" gives way to one built from the id. Spaces
  // become hyphens last, over the whole name with its ending.
  return safeExportFileName(name === '' || name.startsWith('.') ? `varnelo-video-${id}` : name, 'mp4').replace(
    /\s+/g,
    '-',
  )
}

/** Neither of these fails: they tell what has come of it. */
export async function saveVideo(container: Container, generation: VideoGeneration) {
  const file = await fetchResult(container, generation)
  if (file) await saveToGallery(file)
}

export async function shareVideo(container: Container, generation: VideoGeneration) {
  const file = await fetchResult(container, generation)
  if (file) await shareFile(file, generation.shareTitle ?? undefined)
}

async function fetchResult(container: Container, { id, isExpired }: VideoGeneration): Promise<File | undefined> {
  // Expiry known from the page's own record is told without any request; videoResultFile checks
  // the fresh record once more.
  if (isExpired) {
    showToast(expiredVideoText(), 'warning')
    return undefined
  }
  try {
    return await videoResultFile(container, id)
  } catch (failure) {
    if (!(failure instanceof ApiException)) throw failure
    // A cancelled download ends silently. Failures of any other class are thrown on above.
    if (failure.kind !== 'CANCELLED') showToast(copyText(failure.firstMessage), 'danger')
    return undefined
  }
}
