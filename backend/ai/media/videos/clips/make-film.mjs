import sharp from 'sharp'
import { openPicture, rawPicture } from '#backend/ai/media/worker/open-picture.mjs'
import { ambience } from './ambience.mjs'
import { marker } from './mark.mjs'
import { movingWords } from './moving-words.mjs'
import { cameraView, paintView, reserveFor } from './paint-view.mjs'
import { even } from './read-clip.mjs'
import { writeClip } from './write-clip.mjs'

const rate = 24

/** A clip of pictures, one after the other; `words` are written over them. */
export async function makeFilm({ pictures, words, seconds, shortSide, aspect, camera, hasSound, seed }) {
  const opened = await Promise.all(pictures.map((picture) => openPicture(picture)))
  const size = sizeOf(shortSide, aspect ?? opened[0].info.width / opened[0].info.height)
  const paint = await album(opened, size, camera)
  const write = words && (await movingWords(words, size, seconds))
  const mark = await marker(size)
  function* frames() {
    for (let index = 0; index < seconds * rate; index++) {
      const frame = { data: new Uint8Array(size.width * size.height * 4).fill(255), info: size, time: index / rate }
      paint(frame, frame.time / seconds)
      if (write) write(frame, frame.time / seconds)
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

async function album(pictures, { width, height }, camera) {
  const reserve = reserveFor(camera)
  const size = { width: Math.round(width * reserve), height: Math.round(height * reserve), fit: 'cover' }
  const layers = await Promise.all(
    pictures.map(({ data, info }) => rawPicture(sharp(data, { raw: info }).resize(size).ensureAlpha())),
  )
  return (frame, part) => {
    const place = part * layers.length
    const current = Math.min(layers.length - 1, Math.floor(place))
    paintView(frame, layers[current], cameraView(camera, place - current))
    const next = layers[current + 1]
    const fade = (place - current - 0.85) / 0.15
    if (next && fade > 0) paintView(frame, { ...next, opacity: fade }, cameraView(camera, 0))
  }
}
