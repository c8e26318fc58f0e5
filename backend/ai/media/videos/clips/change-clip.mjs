import sharp from 'sharp'
import { madePicture } from '#backend/ai/media/worker/change-picture.mjs'
import { marker } from './mark.mjs'
import { framesAt, framesOf, openClip, shrunkSize, soundOf } from './read-clip.mjs'
import { writeClip } from './write-clip.mjs'

export async function lookAtClip({ file }) {
  const clip = await openClip(file)
  return clip && { width: clip.width, height: clip.height, seconds: clip.seconds }
}

/** A part of a clip as an MP4 that every phone plays. */
export async function prepareClip({ file, start = 0, end, shortSide }) {
  const clip = await openClip(file)
  const part = { start, end: Math.min(end ?? clip.seconds, clip.seconds) }
  const frames = framesOf(clip, { ...part, size: shrunkSize(clip, shortSide) })
  return writeClip({ frames, seconds: part.end - part.start, sound: clip.sound && soundOf(clip, part) })
}

/** A clip with each picture changed, and the mark on it. */
export async function repaintClip(file, { shortSide, keepsSound, change }) {
  const clip = await openClip(file)
  const size = shrunkSize(clip, shortSide)
  const mark = await marker(size)
  async function* frames() {
    for await (const frame of framesOf(clip, { size })) {
      await change(frame)
      yield mark(frame)
    }
  }
  const sound = keepsSound && clip.sound ? soundOf(clip, {}) : undefined
  return writeClip({ frames: frames(), seconds: clip.seconds, sound })
}

/** A still picture of it, from when such a part of it has passed. */
export async function posterOf({ file, size, part = 1 / 3 }) {
  const clip = await openClip(file)
  for await (const { data, info } of framesAt(clip, [clip.seconds * part], shrunkSize(clip, size))) {
    return madePicture(sharp(data, { raw: info }).removeAlpha(), 'jpeg')
  }
  throw new Error('the clip has no picture')
}
