/*
 * Checks both ways of keeping signs in place, with visible characters put in for the invisible
 * marks.
 */
import { expect, test } from 'vitest'
import { isolateSignedNumbers, markSignedNumbers } from './signed-numbers.ts'

// A hyphen between digits or before a space is no sign, so only the digits' own run is isolated
// there.
test.each([
  ['-20', '⟨-20⟩'],
  ['دما -۵٪ کمتر شد.', 'دما ⟨-۵٪⟩ کمتر شد.'],
  ['از 10-20 نفر', 'از ⟨10-20⟩ نفر'],
  ['- 20 عدد', '- ⟨20⟩ عدد'],
])('on a slide, "%s" keeps its signs in place', (text, shown) => {
  expect(isolateSignedNumbers(text).replaceAll('\u2066', '⟨').replaceAll('\u2069', '⟩')).toBe(shown)
})

test('in a field no mark ends a line, for the key that deletes would meet it there', () => {
  const shown = markSignedNumbers('الف: 1, -2.5, -\nب: -3').replaceAll('\u200e', '<').replaceAll('\u200f', '>')
  expect(shown).toBe('الف: 1, <-2.5>, -\nب: <-3')
})
