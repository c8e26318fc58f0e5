import sharp from 'sharp'
import { cutOut } from '#backend/ai/media/worker/cut-out.mjs'
import { findFaces } from '#backend/ai/media/worker/find-faces.mjs'
import { openPicture, rawPicture } from '#backend/ai/media/worker/open-picture.mjs'
import { repaintClip } from './change-clip.mjs'
import { faceFollower } from './follow-face.mjs'
import { layFace } from './lay-face.mjs'
import { layFigure } from './lay-figure.mjs'

/** A clip in which each person of `people` (their `path`, a `photo` and where in it the `face` is) is somebody else. */
export async function swapPeople({ file, people, isWhole, isSharper, isVivid, keepsSound, shortSide }) {
  const replacements = await Promise.all(
    people.map((person) => (isWhole ? withFigure(person) : withFace(person, { isSharper, isVivid }))),
  )
  const change = async (frame) => {
    for (const { follow, lay } of replacements) {
      const target = await follow(frame)
      if (target) lay(frame, target)
    }
  }
  return repaintClip(file, { shortSide, keepsSound, change })
}

async function withFace({ path, photo: file, face: [x, y] }, { isSharper, isVivid }) {
  const photo = await openPicture(file, 1000)
  const { width, height } = photo.info
  const distance = (face) => Math.hypot(face.x + face.width / 2 - x * width, face.y + face.height / 2 - y * height)
  const [face] = (await findFaces(photo)).sort((a, b) => distance(a) - distance(b))
  if (!face) throw new Error('the photo shows no face')
  const dressed = sharp(photo.data, { raw: photo.info })
  if (isSharper) dressed.sharpen({ sigma: 1.5 })
  if (isVivid) dressed.modulate({ saturation: 1.5 })
  const look = { photo: await rawPicture(dressed), face }
  return { follow: faceFollower(path), lay: (frame, target) => layFace(frame, target, look) }
}

async function withFigure({ path, photo: file }) {
  const cut = await cutOut({
    file: await sharp(file).rotate().resize(900, 900, inside).toBuffer(),
    format: 'png',
  })
  if (!cut) throw new Error('the photo shows no figure')
  const figure = await rawPicture(sharp(cut.content).ensureAlpha())
  const [face = wholeFigure(figure.info)] = (await findFaces(await openPicture(cut.content))).sort(
    (a, b) => b.width - a.width,
  )
  return { follow: faceFollower(path), lay: (frame, target) => layFigure(frame, target, { figure, face }) }
}

const inside = { fit: 'inside', withoutEnlargement: true }

/** A figure without a face, such as a toy: its upper part stands for the head. */
const wholeFigure = ({ width, height }) => ({
  points: [
    [width * 0.4, height * 0.25],
    [width * 0.6, height * 0.25],
    [width * 0.5, height * 0.33],
    [width * 0.5, height * 0.42],
  ],
})
