/*
 * Checks the clip jobs by making short films from drawn pictures, working on them and reading
 * colours from still pictures of the result. Colours are chosen so that one channel tells what
 * happened, and the limits leave room for what video and JPEG compression change. Places are given
 * in the 1280 × 720 units of the drawings and turned into pixels when read.
 */
import { test as anyTest, expect } from 'vitest'
import { drawnPerson, drawnScene } from '#backend/ai/media/drawn-people.ts'
import { drawPicture } from '#backend/ai/media/pictures.ts'
import { canMakeVideos } from '#backend/ai/media/videos/video-tools.ts'
import { onClips } from './clip-thread.ts'

const test = anyTest.skipIf(!canMakeVideos())
const openSharp = async (file: Uint8Array) => (await import('sharp')).default(file)

const size = { width: 426, height: 240 }
/**
 * Red lips belong to the people of the clip, blue ones to the photo, so the colour of a mouth
 * tells whose face is seen.
 */
const [lips, otherLips] = ['#b5483f', '#2040d0']
const person = { x: 400, y: 320, scale: 1.4, lips }
const someone = drawnPerson(person)
const neighbour = drawnPerson({ ...person, x: 880, shirt: '#3f7d5b' })
const drawn = async (content: string) => (await drawPicture(drawnScene(size.width, size.height, content))).content

const makeClip = async (photo: Uint8Array, seconds = 0.5) => {
  // A still camera keeps things where they were drawn, so colours can be read at known places.
  // Without an aspect the film takes the shape of its picture.
  const shape = { shortSide: size.height, aspect: undefined, camera: 'static', hasSound: true, seed: 1 }
  return (await onClips('makeFilm', { pictures: [photo], seconds, ...shape })).content
}

/** The colours of a clip at some places, each given in the units of a drawn scene. */
async function colorsOf(file: Uint8Array, places: [x: number, y: number][]) {
  // No part is given, so the picture comes from a third of the way through the clip.
  const { content } = await onClips('poster', { file, size: size.height })
  const { data, info } = await (await openSharp(content)).raw().toBuffer({ resolveWithObject: true })
  return places.map(([x, y]) => {
    // The poster is a JPEG without alpha, so a pixel has three bytes. The middle (640, 360)
    // becomes column 213 of row 120 in a picture 426 wide: (120 × 426 + 213) × 3 = 153,999.
    const at = (Math.round((y / 720) * info.height) * info.width + Math.round((x / 1280) * info.width)) * 3
    const [red = 0, green = 0, blue = 0] = data.subarray(at, at + 3)
    return { red, green, blue }
  })
}

/**
 * Measured from the face's middle at 320 and scaled like the person: the mouth is 98 units below,
 * at 418, and the hair 119 above, at 201.
 */
const mouth = (x: number): [number, number] => [x, 320 + 70 * 1.4]
const hair = (x: number): [number, number] => [x, 320 - 85 * 1.4]

// The photo's hair has a red of 208, the clip's is dark. So red below 80 means the old hair
// stayed, and above 150 that the whole figure came in.
test.each([
  ['only the face', false, (red: number) => red < 80],
  ['the whole figure', true, (red: number) => red > 150],
])('of a photo %s takes the place of one person, and nobody else changes', async (_, isWhole, isExpectedHair) => {
  const file = await makeClip(await drawn(someone + neighbour))
  const found = await onClips('findPeople', { file })
  expect(found).toHaveLength(2)
  const photo = await drawn(drawnPerson({ x: 640, y: 320, scale: 1.4, lips: otherLips, hair: '#d08a2c' }))
  // The first person found is the left one, at 400. The face of the photo lies at 640 of 1280 and
  // 320 of 720, which is about 0.5 and 0.45.
  const people = [{ path: found[0]!.path, photo, face: [0.5, 0.45] as const }]
  const swapped = await onClips('swapPeople', { file, people, isWhole, keepsSound: true, shortSide: size.height })
  const [newMouth, newHair, otherMouth] = await colorsOf(swapped.content, [mouth(400), hair(400), mouth(880)])
  expect(newMouth!.blue).toBeGreaterThan(newMouth!.red)
  expect(isExpectedHair(newHair!.red)).toBe(true)
  expect(otherMouth!.red).toBeGreaterThan(otherMouth!.blue + 40)
})

test('words are written over a film as one reads them, after its first moment', async () => {
  // A rectangle without a fill is black in SVG, so anything bright in the strip read below comes
  // from the words.
  const pictures = [await drawn('<rect width="1280" height="720"/>')]
  const shape = { seconds: 1, shortSide: size.height, aspect: undefined, camera: 'static', hasSound: false, seed: 1 }
  const { content: file } = await onClips('makeFilm', { pictures, words: 'قایق در دریا', ...shape })
  /** Whether some of it is white left and right of its middle. */
  const halvesAt = async (part: number) => {
    const { content } = await onClips('poster', { file, size: size.height, part })
    const isWhite = async (left: number) => {
      const half = (await openSharp(content)).extract({ left, top: 60, width: size.width / 2, height: 120 })
      return Math.max(...(await half.raw().toBuffer())) > 200
    }
    return [await isWhite(0), await isWhite(size.width / 2)]
  }
  // Persian runs from right to left, so a quarter of the way through only the right half has
  // words, and near the end both halves do.
  expect(await Promise.all([0, 0.25, 0.9].map(halvesAt))).toEqual([
    [false, false],
    [false, true],
    [true, true],
  ])
})

test('a part of a clip is as long as asked, and no video comes without its mark', async () => {
  const file = await makeClip(await drawn('<rect width="1280" height="720" fill="#fff"/>'), 2)
  const part = await onClips('prepare', { file, start: 0.5, end: 1.5, shortSide: 240 })
  expect(await onClips('look', { file: part.content })).toEqual({ width: 426, height: 240, seconds: 1 })
  // The film is white all over, so a darker pixel near the top left corner must be the mark, while
  // the middle stays white.
  const [mark, elsewhere] = await colorsOf(file, [
    [24, 24],
    [640, 400],
  ])
  expect([mark!.red < 160, elsewhere!.red > 240]).toEqual([true, true])
})
