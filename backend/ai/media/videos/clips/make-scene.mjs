import sharp from 'sharp'
import { openPicture, rawPicture } from '#backend/ai/media/worker/open-picture.mjs'
import { ambience } from './ambience.mjs'
import { marker } from './mark.mjs'
import { movedParts } from './move-parts.mjs'
import { cameraView, paintView, reserveFor } from './paint-view.mjs'
import { weatherOf } from './paint-weather.mjs'
import { even } from './read-clip.mjs'
import { writeClip } from './write-clip.mjs'

const rate = 24
/** How many pictures a second the drawn parts move in, as in cartoons. */
const drawnRate = 12
/** A clip of the photos, one after the other, else of a drawn scene. */
export async function makeScene({ scene, photos, seconds, shortSide, aspect, camera, hasSound, seed }) {
  const pictures = await Promise.all(photos.map((photo) => openPicture(photo)))
  const size = sizeOf(shortSide, aspect ?? pictures[0].info.width / pictures[0].info.height)
  const reserve = reserveFor(camera)
  const layer = { width: Math.round(size.width * reserve), height: Math.round(size.height * reserve) }
  const paint = pictures.length > 0 ? await album(pictures, layer) : await landscape(scene, seed, layer)
  const mark = await marker(size)
  async function* frames() {
    for (let index = 0; index < seconds * rate; index++) {
      const frame = { data: new Uint8Array(size.width * size.height * 4).fill(255), info: size, time: index / rate }
      await paint(frame, frame.time / seconds, camera)
      yield mark(frame)
    }
  }
  return writeClip({ frames: frames(), seconds, sound: hasSound ? ambience(seconds, seed) : undefined })
}

function sizeOf(shortSide, aspect) {
  const ratio = Math.min(2.4, Math.max(1 / 2.4, aspect))
  return ratio > 1
    ? { width: even(shortSide * ratio), height: even(shortSide) }
    : { width: even(shortSide), height: even(shortSide / ratio) }
}

async function album(pictures, size) {
  const layers = await Promise.all(pictures.map(({ data, info }) => fill(sharp(data, { raw: info }), size)))
  return (frame, part, camera) => {
    const place = part * layers.length
    const current = Math.min(layers.length - 1, Math.floor(place))
    paintView(frame, layers[current], cameraView(camera, place - current))
    const next = layers[current + 1]
    const fade = (place - current - 0.85) / 0.15
    if (next && fade > 0) paintView(frame, { ...next, opacity: fade }, cameraView(camera, 0))
  }
}

/** What moves is drawn anew with all that it moves before: its edges would be dark if it were laid over that. */
async function landscape({ back, front, weather }, seed, { width, height }) {
  const size = `width="${width}" height="${height}"`
  const draw = (moment) =>
    rawPicture(
      sharp(
        Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" ${size}>${back}${movedParts(front, moment)}</svg>`),
      ).ensureAlpha(),
    )
  const blow = weatherOf(weather, seed)
  let drawn
  return async (frame, part, camera) => {
    const time = Math.floor(frame.time * drawnRate) / drawnRate
    if (drawn?.time !== time) drawn = { time, ...(await draw({ time, part })) }
    paintView(frame, drawn, cameraView(camera, part))
    blow(frame)
  }
}

const fill = (picture, { width, height }) => rawPicture(picture.resize(width, height, { fit: 'cover' }).ensureAlpha())
