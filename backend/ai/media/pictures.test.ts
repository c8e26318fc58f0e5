/*
 * Checks the picture functions on drawn scenes, where it is known to the pixel what stands where.
 * Scenes are drawn in units 1280 wide and made into photos 640 wide, so a place in a photo is half
 * its number in the drawing. Cut-outs are judged by reading the alpha of single pixels, with some
 * room for soft edges, rather than by comparing whole pictures.
 */
import { test as anyTest, expect } from 'vitest'
import { drawnPerson, drawnScene } from './drawn-people.ts'
import type { Point } from './media-thread.ts'
import { canWorkOnPictures, cutOut, drawPicture, enlarge, findFaces, lookAtPicture } from './pictures.ts'

/**
 * The packages for pictures are optional; where one is missing, these tests are skipped and do not
 * fail.
 */
const test = anyTest.skipIf(!canWorkOnPictures())
/**
 * Loaded on use, because an import at the top would break this file where sharp is not installed,
 * before anything could be skipped.
 */
const openSharp = async (file: Uint8Array) => (await import('sharp')).default(file)

const size = { width: 640, height: 360 }
const people =
  drawnPerson({ x: 340, y: 300, scale: 1.3 }) + drawnPerson({ x: 860, y: 320, scale: 1.2, skin: '#c98e65' })
const ball = (x: number) => `<circle cx="${x}" cy="300" r="150" fill="#b3261e"/>`
const hidden = `${drawnPerson({ x: 640, y: 300, scale: 1.6 })}<ellipse cx="640" cy="316" rx="154" ry="189" fill="#2b1a12"/>`
const photo = async (content = people) => (await drawPicture(drawnScene(size.width, size.height, content))).content

test('finds the people of a photo from left to right', async () => {
  const faces = await findFaces(await photo())
  // Middles are rounded to tens of pixels, so a face may be found a few pixels off: drawn at 340
  // and 860, they lie near 170 and 430 and give 17 and 43.
  expect(faces.map(({ x, width }) => Math.round((x + width / 2) / 10))).toEqual([17, 43])
})

/**
 * In parts of the photo: from 96 to 352 pixels across and from 36 to 288 down. The person at 170
 * is within, the one at 430 is not.
 */
const aroundTheFirst: Point[] = [
  [0.15, 0.1],
  [0.55, 0.1],
  [0.55, 0.8],
  [0.15, 0.8],
]

// The numbers in stays and goes are pixel columns on one row, 150 unless the case names another.
// The ball at 430 has its middle at 215 and a radius of 75, so it covers 140 to 290: 215 and 250
// must stay, 20 and 400 must go. The hidden person is measured on row 340, below the head.
test.each<[string, string, Point[] | undefined, { row?: number; stays: number[]; goes: number[] }]>([
  ['people', people, undefined, { stays: [170, 430], goes: [20, 300, 620] }],
  ['a thing', ball(430), undefined, { stays: [215, 250], goes: [20, 400, 620] }],
  [
    'a thing without specks far away',
    `${ball(430)}<circle cx="1100" cy="300" r="24"/>`,
    undefined,
    { stays: [215], goes: [550] },
  ],
  ['whole people whose hair hides the face', hidden, undefined, { row: 340, stays: [300, 340], goes: [20, 620] }],
  ['one of two people', people, aroundTheFirst, { stays: [170], goes: [20, 300, 430] }],
  ['what an outline surrounds', ball(430) + ball(1000), aroundTheFirst, { stays: [215, 250], goes: [20, 500] }],
])('cuts out %s', async (_, content, outline, { row = 150, stays, goes }) => {
  const cut = await cutOut(await photo(content), { outline })
  expect(cut).toMatchObject({ ...size, type: 'image/png' })
  const pixels = await (await openSharp(cut!.content)).raw().toBuffer()
  // Raw pixels have four bytes each, row after row: row 150, column 170 starts at (150 × 640 +
  // 170) × 4 = 384,680. The fourth byte is the alpha.
  const pixelAt = (x: number) => [...pixels.subarray((row * size.width + x) * 4).subarray(0, 4)]
  const at = (x: number) => pixelAt(x)[3]!
  expect(Math.min(...stays.map(at))).toBeGreaterThan(240)
  expect(Math.max(...goes.map(at))).toBeLessThan(15)
  // Alpha zero alone would leave the old colours in the file, so red, green and blue must be zero
  // as well.
  expect(pixelAt(20), 'nobody can bring the background back').toEqual([0, 0, 0, 0])
})

test('the edge of what was cut out has lost the colour of the background', async () => {
  const meadow = '<rect y="-720" width="1280" height="2160" fill="#3f9a3a"/>'
  const cut = await cutOut(await photo(meadow + drawnPerson({ x: 640, y: 330, scale: 1.6, shirt: '#b3261e' })))
  const pixels = await (await openSharp(cut!.content)).raw().toBuffer()
  // Pixels that are partly see-through form the edge. The meadow has 154 green to 63 red, a lead
  // of 91, while in the shirt red leads; an edge pixel more than 30 greener than red therefore
  // still carries meadow.
  const edge = Array.from({ length: size.width * size.height }, (_, pixel) => pixels.subarray(pixel * 4, pixel * 4 + 4))
    .filter(([, , , share]) => share! > 60 && share! < 240)
    .map(([red, green]) => green! - red!)
  // Without this, a cut-out with hardly any soft edge would make the share below say nothing.
  expect(edge.length).toBeGreaterThan(100)
  expect(edge.filter((greener) => greener > 30).length / edge.length).toBeLessThan(0.1)
})

test('in a clear sky there is nothing to cut out', async () => {
  expect(await cutOut(await photo('<rect width="100%" height="200%" fill="#8899aa"/>'))).toBeUndefined()
})

test('an upright photo stays upright when it gets larger', async () => {
  // Orientation 6 tells viewers to turn the picture by a quarter, so the stored 640 × 360 is seen
  // as 360 × 640, and twice that is 720 × 1280.
  const held = await (await openSharp(await photo())).withMetadata({ orientation: 6 }).toBuffer()
  const larger = await enlarge(held, 2, 'jpeg')
  expect(await lookAtPicture(larger.content)).toEqual({ width: 720, height: 1280, format: 'jpeg', hasAlpha: false })
})

test('a file that is no picture is none', async () => {
  expect(await lookAtPicture(new TextEncoder().encode('سلام'))).toBeUndefined()
})
