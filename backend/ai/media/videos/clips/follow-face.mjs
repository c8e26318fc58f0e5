import sharp from 'sharp'
import { findFaces } from '#backend/ai/media/worker/find-faces.mjs'
import { rawPicture } from '#backend/ai/media/worker/open-picture.mjs'

/** How long a face stays where it was while nobody is found. */
const patience = 0.5

/**
 * Gives a function that finds one person's face in the pictures of a clip, one after the other; nothing while the person
 * is away. `path` is where `findPeople` saw it.
 */
export function faceFollower(path) {
  let last
  return async (frame) => {
    const { info, time } = frame
    const expected = placeAt(path, time, info)
    if (!expected) return undefined
    const around = last && time - last.time < patience ? middleOf(last.face) : expected
    const faces = await facesNear(frame, { ...around, size: expected.size })
    const distance = (face) => Math.hypot(middleOf(face).x - around.x, middleOf(face).y - around.y)
    const [found] = faces.sort((a, b) => distance(a) - distance(b))
    if (found) {
      // Found anew in each picture, it would tremble.
      const points = found.points.map((point, index) => steady(point, last?.face.points[index], expected.size))
      last = { time, face: { ...found, points } }
    } else if (last && time - last.time > patience) last = undefined
    return last?.face
  }
}

const middleOf = ({ x, y, width, height }) => ({ x: x + width / 2, y: y + height / 2 })

function steady(point, before, size) {
  if (!before || Math.hypot(point[0] - before[0], point[1] - before[1]) > size / 2) return point
  return point.map((value, axis) => value * 0.6 + before[axis] * 0.4)
}

/** Where the person should be then; nothing when they aren't in the picture. */
function placeAt(path, time, { width, height }) {
  const gap = path.length > 1 ? path[1].time - path[0].time : 1
  const after = path.findIndex((place) => place.time >= time)
  const next = path[after] ?? path.at(-1)
  const previous = path[Math.max(0, (after === -1 ? path.length : after) - 1)]
  if (time < path[0].time - gap || time > path.at(-1).time + gap * 1.5) return undefined
  const whole = next.time - previous.time
  const part = whole > 0 ? Math.min(1, Math.max(0, (time - previous.time) / whole)) : 0
  const between = (key) => previous[key] + (next[key] - previous[key]) * part
  return { x: between('x') * width, y: between('y') * height, size: between('size') * width }
}

async function facesNear({ data, info }, { x, y, size }) {
  const length = Math.max(32, Math.round(size * 3.2))
  const left = Math.min(info.width - 16, Math.max(0, Math.round(x - length / 2)))
  const top = Math.min(info.height - 16, Math.max(0, Math.round(y - length / 2)))
  const part = { left, top, width: Math.min(length, info.width - left), height: Math.min(length, info.height - top) }
  const faces = await findFaces(await rawPicture(sharp(data, { raw: info }).extract(part)), { depth: 0 })
  return faces.map((face) => ({
    ...face,
    x: face.x + left,
    y: face.y + top,
    points: face.points.map((point) => [point[0] + left, point[1] + top]),
  }))
}
