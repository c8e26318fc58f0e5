import { expect, test } from 'vitest'
import {
  approxDurationText,
  formatClockDuration,
  formatCountdown,
  formatLimitDuration,
  formatPlaybackClock,
  formatVoiceClock,
} from './clock.ts'

test.each([
  [59_499, '0:59', '0:59', '0:59', '00:59'],
  [59_500, '1:00', '0:59', '0:59', '00:59'],
  [3_599_500, '1:00:00', '59:59', '59:59', '59:59'],
  [3_725_000, '1:02:05', '1:02:05', '62:05', '62:05'],
  [-1000, '0:00', '0:00', '0:00', '00:00'],
])(
  '%i ms on the clocks of a file, a recording, a voice message and a countdown',
  (ms, file, recording, voice, left) => {
    expect([formatPlaybackClock(ms), formatClockDuration(ms), formatVoiceClock(ms), formatCountdown(ms)]).toEqual([
      file,
      recording,
      voice,
      left,
    ])
  },
)

test('approximate and longest durations in words', () => {
  expect([0, 59, 60, 89, 90].map(approxDurationText)).toEqual([
    'حدود 1 ثانیه',
    'حدود 59 ثانیه',
    'حدود 1 دقیقه',
    'حدود 1 دقیقه',
    'حدود 2 دقیقه',
  ])
  expect([30_000, 90_000, 120_000].map(formatLimitDuration)).toEqual(['30 ثانیه', '90 ثانیه', '2 دقیقه'])
})
