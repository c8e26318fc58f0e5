import { beforeEach, expect, test } from 'vitest'
import { notchNavGeometry } from './notch-geometry.ts'
import { type NotchFrame, NotchNavBarState } from './notch-nav-bar-state.ts'
import { notchedBarPath } from './notched-bar-path.ts'

let frames: NotchFrame[]
let waiting: ((time: number) => void) | undefined

const last = () => frames.at(-1)!

function newBar({ isMotionReduced = false } = {}) {
  return new NotchNavBarState({
    itemCount: 5,
    isRightToLeft: true,
    draw: (frame) => frames.push(frame),
    isMotionReduced: () => isMotionReduced,
    requestFrame: (callback) => {
      waiting = callback
      return 1
    },
    cancelFrame: () => {
      waiting = undefined
    },
  })
}

/** Runs frames until the notch rests. */
function glide(frameLength = 1000 / 60) {
  let time = 0
  while (waiting) {
    const callback = waiting
    waiting = undefined
    callback((time += frameLength))
    if (time > 10_000) throw new Error('The notch never rests')
  }
  return time
}

beforeEach(() => {
  frames = []
  waiting = undefined
})

test('measures the bar by its width, the first tab at the right', () => {
  const narrow = notchNavGeometry(5, true, 336)
  expect(narrow).toMatchObject({ sideInset: 18, circleDiameter: 46.875, itemCentres: [288, 228, 168, 108, 48] })
  expect(notchNavGeometry(5, false, 440)).toMatchObject({ circleDiameter: 50, notchDepth: 35 })
})

test('starts at the selected tab and glides to another, in a moment and without shooting past it', () => {
  const bar = newBar()
  bar.moveNotchTo(0)
  bar.syncGeometry(336)
  expect(last()).toMatchObject({ centre: 288, visibility: 1 })

  bar.moveNotchTo(4)
  const time = glide()
  expect(time).toBeGreaterThan(250)
  expect(time).toBeLessThan(900)
  expect(Math.min(...frames.map(({ centre }) => centre))).toBeGreaterThan(46)
  expect(last()).toMatchObject({ centre: 48, velocity: 0, visibility: 1 })
})

test('stays stable when frames are rare', () => {
  const bar = newBar()
  bar.moveNotchTo(0)
  bar.syncGeometry(336)
  bar.moveNotchTo(4)
  glide(400)
  expect(last().centre).toBe(48)
})

test('jumps when motion is reduced, after a new width, and when it appears again', () => {
  const still = newBar({ isMotionReduced: true })
  still.moveNotchTo(0)
  still.syncGeometry(336)
  still.moveNotchTo(2)
  expect(last().centre).toBe(168)

  const bar = newBar()
  bar.moveNotchTo(0)
  bar.syncGeometry(336)
  bar.moveNotchTo(3)
  bar.syncGeometry(440)
  expect(waiting).toBeUndefined()
  expect(last().centre).toBeCloseTo(last().geometry.itemCentres[3]!)

  bar.moveNotchTo(-1)
  glide()
  expect(last().visibility).toBe(0)
  frames = []
  bar.moveNotchTo(0)
  glide()
  expect(new Set(frames.map(({ centre }) => centre)).size).toBe(1)
})

test('draws a capsule without a notch, and never leaves the bar with one at either end', () => {
  const geometry = notchNavGeometry(5, true, 336)
  expect(notchedBarPath(geometry, 168, 0.002)).toBe('M31 62A31 31 0 0 1 31 0L305 0A31 31 0 0 1 305 62Z')
  for (const centre of geometry.itemCentres) {
    const path = notchedBarPath(geometry, centre, 1)
    const numbers = path.match(/-?\d+(\.\d+)?(e-?\d+)?/g)!.map(Number)
    expect(path).toContain(`${centre} ${geometry.notchDepth}`)
    expect(Math.min(...numbers)).toBeGreaterThan(-13)
    expect(Math.max(...numbers)).toBeLessThan(336 + 13)
  }
})
