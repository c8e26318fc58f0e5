/*
 * Checks the logic behind drawing and comparing without rendering anything: strokes become
 * regions, pixels become shares of the photo, and a finger moves either the dividing line or the
 * magnifier. The state classes are driven by direct calls in the order in which pointer events
 * would come.
 */
import { expect, test } from 'vitest'
import { BeforeAfterState } from './before-after-state.ts'
import { type Point, regionArea, simplifyRegion } from './region.ts'
import { SubjectRegionEditorState } from './subject-region-editor-state.ts'

/**
 * Evenly spaced points round the photo's middle, the first not repeated at the end because
 * `regionArea` closes the line itself. With a count of 2 they are just two opposite points.
 */
const circle = (count: number, radius = 0.3): Point[] =>
  Array.from({ length: count }, (_, index) => {
    const angle = (index / count) * 2 * Math.PI
    return { x: 0.5 + radius * Math.cos(angle), y: 0.5 + radius * Math.sin(angle) }
  })
const config = { minPoints: 3, maxPoints: 20, hint: null }

// The refusals differ in cause: two points are fewer than `minPoints`, the long stroke has no
// area, and the tiny circle covers about 0.0012, below the smallest area of 0.002.
test.each<[string, readonly Point[], boolean]>([
  ['a circle', circle(400), true],
  ['a straight line', circle(2), false],
  ['a long straight stroke', Array.from({ length: 50 }, (_, x) => ({ x: x / 50, y: 0.5 })), false],
  ['a tiny circle', circle(30, 0.02), false],
])('%s surrounds a subject: %j', (_, stroke, isRegion) => {
  expect(simplifyRegion(stroke, config) !== undefined).toBe(isRegion)
})

test('a stroke of many points keeps its shape with few', () => {
  const region = simplifyRegion(circle(400), config)!
  expect(region.length).toBeLessThanOrEqual(20)
  expect(regionArea(region)).toBeCloseTo(regionArea(circle(400)), 1)
})

/**
 * Offset and of unequal sides, so that a mixed-up axis shows: (150, 75) is (50 / 200, 25 / 100),
 * or (0.25, 0.25).
 */
const canvas = { left: 100, top: 50, width: 200, height: 100 }

function drawing(...places: [x: number, y: number][]) {
  const editor = new SubjectRegionEditorState()
  const [first, ...later] = places
  editor.startStroke(...first!, canvas)
  for (const place of later) editor.extendStroke(...place, canvas)
  return editor
}

test('points are held at the edges of the photo, and a slow finger adds none', () => {
  // Distance counts from the last point kept: 151 is 1 pixel from 150 and is dropped, 152 is 2
  // pixels away and stays.
  const { stroke } = drawing([150, 75], [151, 75], [152, 75], [999, -5]).state
  expect(stroke).toEqual([
    { x: 0.25, y: 0.25 },
    { x: 0.26, y: 0.25 },
    { x: 1, y: 0 },
  ])
})

test('a tap leaves the line that is there, a stroke round nothing takes it away', () => {
  const before = circle(10)
  const tap = drawing([150, 75])
  expect([tap.finishStroke(before, config), tap.state.isTooShort]).toEqual([before, false])
  expect([drawing([150, 75]).finishStroke(undefined, config)]).toEqual([undefined])
  // Three points are more than a tap, but on one level they enclose nothing.
  const line = drawing([150, 75], [160, 75], [170, 75])
  expect([line.finishStroke(before, config), line.state.isTooShort]).toEqual([undefined, true])
})

// The line stands at 0.5 × 200 = 100 and can be caught within 28 pixels: 127 is 27 away, 129 is
// 29.
test.each([
  ['close to the line moves that', 127, { position: 0.75, focus: { x: 0.5, y: 0.5 } }],
  ['further away moves what is magnified', 129, { position: 0.5, focus: { x: 0.75, y: 1 } }],
])('with the magnifier on, a finger that begins %s', (_, x, moved) => {
  const viewer = new BeforeAfterState()
  viewer.toggleMagnifier()
  viewer.press({ x, y: 20, width: 200, height: 100 })
  viewer.move({ x: 150, y: 400, width: 200, height: 100 })
  expect(viewer.state).toMatchObject(moved)
  viewer.toggleMagnifier()
  expect(viewer.state.focus).toEqual({ x: 0.5, y: 0.5 })
})
