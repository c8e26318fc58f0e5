import sharp from 'sharp'
import { rawPicture } from '#backend/ai/media/worker/open-picture.mjs'
import { ALL_FORMATS, AudioSampleSink, BufferSource, Input, VideoSampleSink } from './codecs.mjs'

/** A clip's picture and sound, or nothing for a file whose picture can't be read. */
export async function openClip(file) {
  const input = new Input({ formats: ALL_FORMATS, source: new BufferSource(file) })
  try {
    const [video, audio] = [await input.getPrimaryVideoTrack(), await input.getPrimaryAudioTrack()]
    if (!video || !(await video.canDecode())) return undefined
    const [start, end] = [await video.getFirstTimestamp(), await video.computeDuration()]
    const [width, height] = [await video.getDisplayWidth(), await video.getDisplayHeight()]
    const sound = audio && (await audio.canDecode()) ? audio : undefined
    return { video, sound, width, height, start: Math.max(0, start), seconds: end - Math.max(0, start) }
  } catch {
    return undefined
  }
}

/** The size with that shorter side, in even numbers as codecs want them; never larger than it was. */
export function shrunkSize({ width, height }, shortSide) {
  const scale = Math.min(1, shortSide / Math.min(width, height))
  return { width: even(width * scale), height: even(height * scale) }
}

export const even = (length) => Math.max(2, Math.round(length / 2) * 2)

/** The clip's pictures one after the other, the right way up: `{ data, info, time }` with four values for each pixel. */
export async function* framesOf(clip, { start = 0, end = clip.seconds, size }) {
  const samples = new VideoSampleSink(clip.video).samples(clip.start + start, clip.start + end)
  let next = 0
  for await (const sample of samples) {
    const time = Math.max(0, sample.timestamp - clip.start - start)
    // Twice as many would take twice as long, and nobody would see it.
    if (time < next) {
      sample.close()
      continue
    }
    next = time + 1 / 31
    yield { ...(await pictureOf(sample, size)), time }
  }
}

/** The pictures at some times, of those that there are. */
export async function* framesAt(clip, times, size) {
  const samples = new VideoSampleSink(clip.video).samplesAtTimestamps(times.map((time) => clip.start + time))
  let at = 0
  for await (const sample of samples) {
    const time = times[at++]
    if (sample) yield { ...(await pictureOf(sample, size)), time }
  }
}

async function pictureOf(sample, { width, height }) {
  const { codedWidth, codedHeight, rotation } = sample
  const data = new Uint8Array(sample.allocationSize({ format: 'RGBA' }))
  await sample.copyTo(data, { format: 'RGBA' })
  sample.close()
  const info = { width: codedWidth, height: codedHeight, channels: 4 }
  if (rotation === 0 && width === codedWidth && height === codedHeight) return { data, info }
  return rawPicture(sharp(data, { raw: info }).rotate(rotation).resize(width, height, { fit: 'fill' }))
}

export async function* soundOf(clip, { start = 0, end = clip.seconds }) {
  for await (const sample of new AudioSampleSink(clip.sound).samples(clip.start + start, clip.start + end)) {
    sample.setTimestamp(Math.max(0, sample.timestamp - clip.start - start))
    yield sample
  }
}
