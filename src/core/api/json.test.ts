/*
 * Pins down which values the JSON readers accept and what they give for the rest. The lenient ones
 * fall back to a default or null, the strict ones throw, and dates must be real calendar days in
 * ISO form.
 */
import { expect, test } from 'vitest'
import {
  readBoolField,
  readDouble,
  readIntField,
  readMapList,
  readStringField,
  readStringList,
  toIntOrZero,
  tryParseDateTime,
  tryReadInt,
} from './json.ts'
import { readIntOrNull } from './json-strict.ts'

// An expected 7 means that the fallback was used, for which toIntOrZero gives 0. The 400 nines
// match the digit pattern but become infinite as a number, so they are refused as well.
test.each([
  [12.9, 12],
  [-3.7, -3],
  ['15', 15],
  ['12abc', 7],
  ['', 7],
  ['1e3', 7],
  [JSON.parse('1e999'), 7],
  ['9'.repeat(400), 7],
  [true, 7],
  [null, 7],
  [undefined, 7],
])('a whole number from %j is %j', (value, expected) => {
  expect(readIntField({ key: value }, 'key', 7)).toBe(expected)
  expect(toIntOrZero(value)).toBe(expected === 7 ? 0 : expected)
})

test('members of another kind give the default, not what every object inherits', () => {
  expect(readStringField({}, 'constructor', 'none')).toBe('none')
  expect(readStringField({ key: 5 }, 'key')).toBe('5')
  expect(readStringField({ key: null }, 'key', 'none')).toBe('none')
  expect(readBoolField({ key: 'true' }, 'key')).toBe(false)
  expect(readMapList({ key: [{ a: 1 }, 2, null, { b: 2 }] }, 'key')).toEqual([{ a: 1 }, { b: 2 }])
  expect(readStringList({ key: ['a', 1, null, {}] }, 'key')).toEqual(['a', '1'])
  // Number alone would turn the empty text into 0 and "0x10" into 16; the pattern check comes
  // first to prevent both.
  expect([readDouble('2.5'), readDouble(''), readDouble('0x10'), readDouble(null)]).toEqual([2.5, null, null, null])
})

test('the strict and the lenient whole number differ where the member is no number', () => {
  expect([readIntOrNull({ key: -3.7 }, 'key'), readIntOrNull({ key: null }, 'key')]).toEqual([-3, null])
  expect(() => readIntOrNull({ key: '3' }, 'key')).toThrow('"key" is not a number')
  expect(tryReadInt({ key: '3' }, 'key')).toBeNull()
})

// An offset is subtracted: 10:20 at +03:30 is 06:50 UTC. February 30 would roll over to March 2,
// and the day comparison catches it; month 13 passes that comparison and fails when the full text
// is parsed.
test.each([
  ['2026-09-30T10:20:30Z', Date.UTC(2026, 8, 30, 10, 20, 30)],
  ['2026-09-30T10:20:30.123456+03:30', Date.UTC(2026, 8, 30, 6, 50, 30, 123)],
  ['2026-09-30 10:20+0330', Date.UTC(2026, 8, 30, 6, 50)],
  ['2026-09-30', new Date(2026, 8, 30).getTime()],
  ['2026-09-30T10:20', new Date(2026, 8, 30, 10, 20).getTime()],
  ['2026-02-30', undefined],
  ['2026-13-01T00:00:00Z', undefined],
  ['2026-09-30T25:00:00Z', undefined],
  ['foo 1', undefined],
  ['1', undefined],
  ['', undefined],
])('the date "%s"', (text, expected) => {
  expect(tryParseDateTime(text)?.getTime()).toBe(expected)
})
