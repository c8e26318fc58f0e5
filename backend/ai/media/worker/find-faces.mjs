import sharp from 'sharp'
import { cropFace } from './crop-face.mjs'
import { openModel } from './litert.mjs'
import { openPicture } from './open-picture.mjs'

const inputSize = 128
const detect = await openModel('@mediapipe/face_detection', 'face_detection_short_range.tflite', [
  1,
  inputSize,
  inputSize,
  3,
])

/** Centres of the places that the model answers for. */
const places = [
  { cells: 16, times: 2 },
  { cells: 8, times: 6 },
].flatMap(({ cells, times }) =>
  Array.from({ length: cells * cells * times }, (_, index) => {
    const cell = Math.floor(index / times)
    return [((cell % cells) + 0.5) / cells, (Math.floor(cell / cells) + 0.5) / cells]
  }),
)

/**
 * The faces of a picture from left to right. `depth` tells how small they may be in it: parts of the picture are looked
 * at too. `points` are the right eye, the left eye, nose, mouth, right ear and left ear.
 */
export async function findFaces(picture, { depth = 2 } = {}) {
  const { width, height } = picture.info
  const found = await lookAt(picture, 0, 0, Math.max(width, height))
  const short = Math.min(width, height)
  for (const size of [short, Math.round(short / 2)].slice(0, depth)) {
    const step = Math.ceil(size / 2)
    for (let top = 0; top + step < height; top += step) {
      for (let left = 0; left + step < width; left += step) found.push(...(await lookAt(picture, left, top, size)))
    }
  }
  const faces = []
  for (const face of found.sort((a, b) => b.score - a.score)) {
    if (!faces.some((other) => sharedPart(face, other) > 0.3)) faces.push(face)
  }
  return faces.sort((a, b) => a.x - b.x)
}

/** With a picture of each. */
export async function facesOfFile({ file }) {
  const whole = (await sharp(file).metadata()).autoOrient
  const picture = await openPicture(file, 1600)
  const scale = whole.width / picture.info.width
  const faces = await findFaces(picture)
  return Promise.all(
    faces.map(async (face) => ({
      score: face.score,
      x: face.x * scale,
      y: face.y * scale,
      width: face.width * scale,
      height: face.height * scale,
      crop: await cropFace(picture, face),
    })),
  )
}

/** The faces in one square; positions are those of the whole picture. */
async function lookAt({ data, info }, left, top, size) {
  const part = { left, top, width: Math.min(size, info.width - left), height: Math.min(size, info.height - top) }
  const square = await sharp(data, { raw: info })
    .extract(part)
    .resize(inputSize, inputSize, { fit: 'contain', position: 'left top' })
    .removeAlpha()
    .raw()
    .toBuffer()
  const results = await detect(new Float32Array(square).map((value) => value / 127.5 - 1))
  const [boxes, scores] = results.sort((a, b) => b.length - a.length)
  return places.flatMap(([x, y], index) => {
    const score = 1 / (1 + Math.exp(-scores[index]))
    if (score < 0.6) return []
    const numbers = boxes.subarray(index * 16, index * 16 + 16)
    const pointAt = (at) => [
      (numbers[at] / inputSize + x) * size + left,
      (numbers[at + 1] / inputSize + y) * size + top,
    ]
    const [width, height] = [numbers[2], numbers[3]].map((length) => (length / inputSize) * size)
    const [middleX, middleY] = pointAt(0)
    const points = [4, 6, 8, 10, 12, 14].map(pointAt)
    return [{ score, x: middleX - width / 2, y: middleY - height / 2, width, height, points }]
  })
}

/** How much of both together belongs to both. */
function sharedPart(a, b) {
  const width = Math.min(a.x + a.width, b.x + b.width) - Math.max(a.x, b.x)
  const height = Math.min(a.y + a.height, b.y + b.height) - Math.max(a.y, b.y)
  if (width <= 0 || height <= 0) return 0
  return (width * height) / (a.width * a.height + b.width * b.height - width * height)
}
