import { expect, test } from 'vitest'
import { amplitudeAt, BarMotion, type VoiceRecording, waveformLevels } from './voice-levels.ts'

const recording = (...levels: number[]): VoiceRecording => ({ durationMs: null, levels, levelsRate: 10 })

test('a waveform shows the loudest level of each part, whatever the number of levels', () => {
  expect(waveformLevels(recording(), 2)).toEqual([0.25, 0.25])
  expect(waveformLevels(recording(255), 3)).toEqual([1, 1, 1])
  expect(waveformLevels(recording(0, 51, 255, 0, 0, 0), 2)).toEqual([1, 0])
  expect(waveformLevels(recording(0, 255), 4)).toEqual([0, 0, 1, 1])
})

test('the loudness at a moment lies between its two levels and stays at the last one', () => {
  const voice = recording(0, 255, 51)
  expect([-1, 0.05, 0.1, 9].map((seconds) => amplitudeAt(voice, seconds))).toEqual([0, 0.5, 1, 0.2])
  expect(amplitudeAt(recording(255), 0)).toBe(0.5)
})

test('bars follow a playing voice and settle into their silhouette', () => {
  const bars = new BarMotion(recording())
  const idle = bars.shown
  expect(idle[0]).toBeCloseTo(0.135)
  for (let frame = 0; frame < 30; frame++) expect(bars.onLevelTick(1 / 60, 1)).toBe(true)
  expect(bars.shown[0]!).toBeGreaterThan(0.3)
  let frames = 0
  while (bars.onLevelTick(1 / 60, undefined)) frames++
  expect(frames).toBeLessThan(60)
  expect(Math.max(...bars.shown.map((value, bar) => Math.abs(value - idle[bar]!)))).toBeLessThan(0.005)
})
