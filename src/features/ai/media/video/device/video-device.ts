import { provider } from '#core/state/providers.ts'
import { loadCode } from '#platform/restart.ts'
import type { ClipPart } from '../video-repository.ts'
import type { PreparedClip } from './clip-work.ts'

const [cuttingLimit, compressingLimit, picturesLimit, durationLimit] = [90_000, 180_000, 20_000, 10_000]
const pictureWidth = 120

const clipWork = () => loadCode(() => import('./clip-work.ts'))

/** Ends with the page, and when it takes too long. */
const within = (limit: number, signal: AbortSignal) => AbortSignal.any([signal, AbortSignal.timeout(limit)])

/** What the phone itself does with the user's clips. What takes too long fails. */
class VideoDevice {
  /** A part of the clip as it was filmed. It may begin earlier than asked, but ends there. */
  async trim(file: File, part: ClipPart, signal: AbortSignal): Promise<PreparedClip> {
    const { cutClip } = await clipWork()
    return cutClip(file, part, within(cuttingLimit, signal))
  }

  async compress(file: File, part: ClipPart, shortSide: number, signal: AbortSignal): Promise<PreparedClip> {
    const { compressClip } = await clipWork()
    return compressClip(file, part, shortSide, within(compressingLimit, signal))
  }

  /** Never fails: pictures that can't be had are missing. */
  async *pictures(file: File, times: readonly number[], signal: AbortSignal) {
    const end = within(picturesLimit, signal)
    try {
      const { clipPictures } = await clipWork()
      for await (const picture of clipPictures(file, times, pictureWidth)) {
        if (end.aborted) return
        yield picture
      }
    } catch {
      // Some phones can't read their own films; they can still be cut.
    }
  }

  /** In seconds; nothing for a file that is no clip, or can't be read. */
  async duration(file: File): Promise<number | undefined> {
    const read = async () => (await clipWork()).clipSeconds(file)
    const seconds = await Promise.race([read().catch(() => undefined), after(durationLimit)])
    return seconds && seconds > 0 ? seconds : playerSeconds(file)
  }
}

const after = (time: number) => new Promise<undefined>((resolve) => setTimeout(resolve, time, undefined))

/** As long as the browser's own player takes it to be. */
async function playerSeconds(file: File): Promise<number | undefined> {
  const video = document.createElement('video')
  const isOpen = new Promise<boolean>((resolve) => {
    video.onloadedmetadata = () => resolve(true)
    video.onerror = () => resolve(false)
  })
  video.preload = 'metadata'
  video.src = URL.createObjectURL(file)
  await Promise.race([isOpen, after(durationLimit)])
  const { duration, videoWidth } = video
  URL.revokeObjectURL(video.src)
  video.removeAttribute('src')
  return videoWidth > 0 && Number.isFinite(duration) && duration > 0 ? duration : undefined
}

/** Tests put another one in its place. */
export const videoDeviceProvider = provider('videoDevice', () => new VideoDevice())
export type { PreparedClip, VideoDevice }
