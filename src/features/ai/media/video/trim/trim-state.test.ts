/*
 * Drives `TrimState` without a page: `openTimeline` builds one around a fake video device, and its
 * helpers turn seconds into places on the strip. The cases cover the opening part, drags,
 * cancelling, the window of a long clip and the limit for short ones.
 */
import { expect, test, vi } from 'vitest'
import { Container } from '#core/state/container.ts'
import { type VideoDevice, videoDeviceProvider } from '../device/video-device.ts'
import { VideoEditorConfig } from '../video-tool-config.ts'
import { TrimState } from './trim-state.ts'

/**
 * In pixels. For a window of 60 seconds that makes 6 pixels a second, so an end is caught from up
 * to about 3.7 seconds away.
 */
const width = 360

function openTimeline({ duration = 60, earlier }: { duration?: number; earlier?: { start: number; end: number } }) {
  // Yields no pictures, so reading them ends at once and leaves the state alone.
  const pictures = vi.fn(async function* () {})
  const container = new Container().override(videoDeviceProvider, { pictures } as Partial<VideoDevice> as VideoDevice)
  // From 10 to 15 seconds.
  const state = new TrimState(container, new File([], 'clip.mp4'), duration, VideoEditorConfig.fromJson({}), earlier)
  state.open()
  // Reads the window anew on each call, since a grab may have moved it before the drag.
  const placeOf = (time: number) => (time - state.state.windowStart) / state.range.windowLength
  const drag = (from: number, to: number) => {
    state.grab(placeOf(from), width)
    state.drag(placeOf(to))
    return state.letGo()
  }
  return { state, drag, placeOf, pictures }
}

// In the last case 70 lies past the end at 60, so the earlier choice is dropped whole, not
// shortened.
test.each([
  ['the beginning of a clip', { duration: 60 }, { start: 0, end: 15 }],
  ['the whole of a short one', { duration: 12 }, { start: 0, end: 12 }],
  ['what was chosen before', { duration: 60, earlier: { start: 20, end: 32 } }, { start: 20, end: 32 }],
  ['nothing that lies outside', { duration: 60, earlier: { start: 55, end: 70 } }, { start: 0, end: 15 }],
])('the timeline begins with %s', (_, clip, part) => {
  expect(openTimeline(clip).state.state.part).toEqual(part)
})

// Each starts from 20 to 32. In the first, the finger's time is clamped to 0, which asks for 32
// seconds; the start stops at 32 - 15 = 17 and the remark appears. In the fourth, a length of 12
// leaves 48 as the last start.
test.each([
  ['pulled out too far, an end stops and says why', [20, -20], { start: 17, end: 32 }, true],
  ['pushed in too far, it stops at the shortest part', [32, 21], { start: 20, end: 30 }, false],
  ['between the ends the part moves as a whole', [26, 30], { start: 24, end: 36 }, false],
  ['and stops at the end of the clip', [26, 90], { start: 48, end: 60 }, false],
  ['a touch elsewhere brings its middle there', [46, 46], { start: 40, end: 52 }, false],
] as const)('%s', (_, [from, to], part, isRemarked) => {
  const { state, drag } = openTimeline({ earlier: { start: 20, end: 32 } })
  drag(from, to)
  expect(state.state.part.start).toBeCloseTo(part.start)
  expect(state.state.part.end).toBeCloseTo(part.end)
  expect(state.state.remark !== undefined).toBe(isRemarked)
})

test('whoever scrolls the page over the timeline keeps what they had chosen', () => {
  const { state, placeOf } = openTimeline({})
  // The touch lies outside the part, so the grab alone already moves it: 50 - 7.5 = 42.5.
  state.grab(placeOf(50), width)
  expect(state.state.part.start).toBeCloseTo(42.5)
  state.cancel()
  expect(state.state.part).toEqual({ start: 0, end: 15 })
})

test('a long clip shows a minute of itself, which follows the part', () => {
  expect(openTimeline({ duration: 75 }).state.range.windowLength).toBe(75)
  const { state, drag } = openTimeline({ duration: 300, earlier: { start: 100, end: 112 } })
  // The middle of the part is 106, less half a window of 30.
  expect(state.state.windowStart).toBe(76)
  // The part goes to 128 to 140, and the window moves just enough to end at 140.
  drag(106, 134)
  expect(state.state.windowStart).toBeCloseTo(80)
  state.showAround(1)
  expect(state.state.windowStart).toBe(240)
})

// The least is 10 and the tolerance 0.05: 9.96 reaches 10.01, but 9.9 only 9.95.
test('a clip may be a blink shorter than the shortest part', () => {
  expect(openTimeline({ duration: 9.96 }).state.range.isTooShort).toBe(false)
  expect(openTimeline({ duration: 9.9 }).state.range.isTooShort).toBe(true)
})
