/*
 * Pins the cut at 1000 units, where an emoji may straddle the limit.
 */
import { expect, test } from 'vitest'
import { spokenPart } from './spoken-part.ts'

test('a long card is read as far as it is allowed, without half an emoji at its end', () => {
  expect(spokenPart(`${'a'.repeat(999)}🙂b`)).toBe('a'.repeat(999))
  expect(spokenPart(`${'a'.repeat(998)}🙂b`)).toBe(`${'a'.repeat(998)}🙂`)
})
