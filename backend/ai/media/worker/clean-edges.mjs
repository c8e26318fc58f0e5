import sharp from 'sharp'
import { boxMean } from './follow-edges.mjs'
import { rawPicture } from './open-picture.mjs'

/** The colours around an edge change slowly: a small picture tells them. */
const workSize = 360
const radius = 14

/**
 * Takes the old background out of a subject's soft edge, where it would shine through in front of any new one. Changes
 * `data` and `mask`, which has a value from 0 to 255 for each pixel.
 */
export async function cleanEdges({ data, info }, mask) {
  const { width, height } = info
  const shrink = (picture) =>
    rawPicture(picture.resize(workSize, workSize, { fit: 'inside', withoutEnlargement: true }))
  const small = await shrink(sharp(data, { raw: info }))
  const smallMask = await shrink(sharp(mask, { raw: { width, height, channels: 1 } }).extractChannel(0))
  const subject = colorsWhere(small, (pixel) => smallMask.data[pixel] > 250)
  const background = colorsWhere(small, (pixel) => smallMask.data[pixel] < 5)
  for (let y = 0; y < height; y++) {
    const row = Math.floor((y * small.info.height) / height) * small.info.width
    for (let x = 0; x < width; x++) {
      const pixel = y * width + x
      const share = mask[pixel] / 255
      if (share === 0 || share > 0.98) continue
      const place = row + Math.floor((x * small.info.width) / width)
      if (!subject.isKnown(place) || !background.isKnown(place)) continue
      const colors = [0, 1, 2].map((color) => ({
        own: data[pixel * 3 + color],
        front: subject.color(place, color),
        back: background.color(place, color),
      }))
      const isClear = distance(colors.map(({ front, back }) => front - back)) > 40
      const kept = isClear ? share * rising(distance(colors.map(({ own, back }) => own - back)), 10, 40) : share
      mask[pixel] = Math.round(kept * 255)
      colors.forEach(({ own, front, back }, color) => {
        const clean = front + kept * (own - kept * front - (1 - kept) * back)
        data[pixel * 3 + color] = Math.min(255, Math.max(0, Math.round(clean)))
      })
    }
  }
}

/** The mean colour around each pixel of those that count. */
function colorsWhere({ data, info: { width, height } }, counts) {
  const weights = new Float32Array(width * height).map((_, pixel) => (counts(pixel) ? 1 : 0))
  const mean = (values) => boxMean(values, width, height, radius)
  const all = mean(weights)
  const sums = [0, 1, 2].map((color) => mean(weights.map((weight, pixel) => weight * data[pixel * 3 + color])))
  return { isKnown: (pixel) => all[pixel] > 0.01, color: (pixel, color) => sums[color][pixel] / all[pixel] }
}

const distance = (differences) => Math.hypot(...differences)

/** From 0 to 1 between both values. */
function rising(value, from, to) {
  const part = Math.min(1, Math.max(0, (value - from) / (to - from)))
  return part * part * (3 - 2 * part)
}
