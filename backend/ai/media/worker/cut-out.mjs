import sharp from 'sharp'
import { madePicture } from './change-picture.mjs'
import { cleanEdges } from './clean-edges.mjs'
import { dropIslands } from './drop-islands.mjs'
import { findFaces } from './find-faces.mjs'
import { followEdges } from './follow-edges.mjs'
import { openModel } from './litert.mjs'
import { rawPicture, resizeMask } from './open-picture.mjs'

const workSize = 900
const modelSize = 256
const findPerson = await openModel('@mediapipe/selfie_segmentation', 'selfie_segmentation.tflite', [
  1,
  modelSize,
  modelSize,
  3,
])

/** The file's picture with everything see-through that isn't its subject; nothing where there is none, as in a clear sky. */
export async function cutOut({ file, outline, format }) {
  const picture = sharp(file).rotate().toColourspace('srgb').removeAlpha()
  const { data, info } = await rawPicture(picture)
  const mask = await subjectMask({ data, info }, outline)
  if (!mask.some((value) => value > 127)) return undefined
  await cleanEdges({ data, info }, mask)
  // Otherwise whoever gets the file could bring the background back.
  mask.forEach((value, pixel) => {
    if (value === 0) data[pixel * 3] = data[pixel * 3 + 1] = data[pixel * 3 + 2] = 0
  })
  const cut = sharp(data, { raw: info }).joinChannel(mask, { raw: { ...sizeOf(info), channels: 1 } })
  return madePicture(cut, format)
}

/** A value from 0 to 255 for each pixel. `outline`: points from 0 to 1 around what is to stay. */
async function subjectMask({ data, info }, outline) {
  const small = await rawPicture(
    sharp(data, { raw: info }).removeAlpha().resize(workSize, workSize, { fit: 'inside', withoutEnlargement: true }),
  )
  const rough = (await personMask(small, outline)) ?? (await thingMask(small, outline))
  dropIslands(rough, small.info)
  return resizeMask(followEdges(small, rough, Math.ceil(workSize / 130)).map(harder), sizeOf(small.info), info)
}

async function thingMask(picture, outline) {
  const { grabCut } = await import('./grab-cut.mjs')
  // It takes long for each pixel, and the edges are followed afterwards.
  const rough = await rawPicture(sharp(picture.data, { raw: picture.info }).resize(450, 450, { fit: 'inside' }))
  const mask = await resizeMask(grabCut(rough, outline), sizeOf(rough.info), picture.info)
  return new Float32Array(mask).map((value) => value / 255)
}

/**
 * Nothing unless there is a person within the outline: the model covers a face that is one for sure, or has no doubt
 * where hair hides it. Of a cup it covers half, and of a cat it isn't sure.
 */
async function personMask(picture, outline) {
  const { data, info } = picture
  const inside = outline && (await fillOutline(outline, info))
  const isMeant = ({ x, y, width, height }) =>
    !inside || inside[Math.round(y + height / 2) * info.width + Math.round(x + width / 2)] > 127
  const faces = (await findFaces(picture)).filter((face) => face.score >= 0.75 && isMeant(face))
  const input = await sharp(data, { raw: info }).resize(modelSize, modelSize, { fit: 'fill' }).raw().toBuffer()
  const [rough] = await findPerson(new Float32Array(input).map((value) => value / 255))
  const mask = await resizeMask(rough, { width: modelSize, height: modelSize }, info)
  if (!faces.some((face) => covers(mask, info, face)) && !isDecided(mask, inside)) return undefined
  return new Float32Array(mask).map((value, pixel) => sure(value) * (inside ? inside[pixel] / 255 : 1))
}

function isDecided(mask, inside) {
  let [sure, undecided] = [0, 0]
  mask.forEach((value, pixel) => {
    if (inside && inside[pixel] <= 127) return
    if (value > 230) sure++
    else if (value > 25) undecided++
  })
  return sure > mask.length / 50 && undecided < sure * 0.15
}

/** 255 for each pixel that it surrounds. */
function fillOutline(outline, { width, height }) {
  const corners = outline.map(([x, y]) => `${x * width},${y * height}`).join(' ')
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%"/><polygon points="${corners}" fill="#fff"/></svg>`
  return sharp(Buffer.from(drawing)).extractChannel(0).raw().toBuffer()
}

/** Of dark clothes the model is less sure than of faces. */
const sure = (value) => Math.min(1, Math.max(0, (value / 255 - 0.1) / 0.25))

function covers(mask, { width, height }, face) {
  const within = (value, size) => Math.min(size - 1, Math.max(0, Math.round(value)))
  let sum = 0
  for (let row = 0; row < 10; row++) {
    for (let column = 0; column < 10; column++) {
      const x = within(face.x + (face.width * column) / 9, width)
      const y = within(face.y + (face.height * row) / 9, height)
      sum += mask[y * width + x] / 255
    }
  }
  return sum >= 65
}

const sizeOf = ({ width, height }) => ({ width, height })

/** Leaves less between "stays" and "goes". */
const harder = (value) => {
  const part = Math.min(1, Math.max(0, (value - 0.12) / 0.76))
  return part * part * (3 - 2 * part)
}
