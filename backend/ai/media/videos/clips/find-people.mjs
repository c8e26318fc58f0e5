import { cropFace } from '#backend/ai/media/worker/crop-face.mjs'
import { findFaces } from '#backend/ai/media/worker/find-faces.mjs'
import { framesAt, openClip, shrunkSize } from './read-clip.mjs'

const mostLooks = 16
/** In pixels: of smaller faces little is left to replace. */
const clearWidth = 48

/** Everybody whose face is seen in a clip, with where it is when: positions go from 0 to 1. */
export async function findPeople({ file }) {
  const clip = await openClip(file)
  const gap = Math.max(0.4, clip.seconds / mostLooks)
  const times = Array.from({ length: Math.ceil(clip.seconds / gap) }, (_, index) => index * gap)
  const people = []
  for await (const frame of framesAt(clip, times, shrunkSize(clip, 480))) {
    const faces = (await findFaces(frame, { depth: 1 })).filter(({ score }) => score >= 0.7)
    for (const face of faces) {
      const person = nearest(people, face, frame.time) ?? newPerson(people)
      person.sightings.push({ time: frame.time, face })
      if (face.score * face.width > (person.best?.value ?? 0)) {
        person.best = { value: face.score * face.width, face, crop: await cropFace(frame, face) }
      }
    }
  }
  const { width, height } = shrunkSize(clip, 480)
  return people
    .filter(({ sightings }) => sightings.length > 1 || times.length < 3)
    .map(({ sightings, best }) => ({
      firstSeen: sightings[0].time,
      lastSeen: Math.min(clip.seconds, sightings.at(-1).time + gap),
      isClear: best.face.width >= clearWidth,
      crop: best.crop,
      path: sightings.map(({ time, face }) => ({
        time,
        x: (face.x + face.width / 2) / width,
        y: (face.y + face.height / 2) / height,
        size: face.width / width,
      })),
    }))
}

const newPerson = (people) => {
  const person = { sightings: [], best: undefined }
  people.push(person)
  return person
}

/** Whoever had a face near there just before. */
function nearest(people, face, time) {
  const distance = ({ sightings }) => {
    const last = sightings.at(-1)
    if (last.time === time || time - last.time > 2) return Number.POSITIVE_INFINITY
    return Math.hypot(last.face.x - face.x, last.face.y - face.y) / face.width
  }
  const [found] = people.toSorted((a, b) => distance(a) - distance(b))
  return found && distance(found) < 1.6 ? found : undefined
}
