/*
 * Pins which utterances want an answer: 360 ms is just long enough, an unknown duration is no bar,
 * and fillers or tags alone fail.
 */
import { expect, test } from 'vitest'
import { isMeaningfulUserTurn } from './meaningful-turn.ts'

test.each([
  ['اوه سلام', 900, true],
  ['ok', null, true],
  ['نه.', 360, true],
  ['سلام، خوبی؟', 300, false],
  ['[noise] hmm', 900, false],
  ['اوه… آه!', 900, false],
  ['a', 900, false],
  ['؟!', null, false],
])('"%s", said in %s ms, wants an answer: %s', (text, duration, wanted) => {
  expect(isMeaningfulUserTurn(duration, text)).toBe(wanted)
})
