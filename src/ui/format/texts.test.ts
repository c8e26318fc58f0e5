import { expect, test } from 'vitest'
import { countCharacters, parseHexColor } from './texts.ts'

test.each([
  ['#00E39B', '#00e39b'],
  ['00e39b', '#00e39b'],
  ['#fff', null],
  ['#00e39b80', null],
  ['red;}', null],
])('%j as a colour', (text, colour) => {
  expect(parseHexColor(text)).toBe(colour)
})

test.each([
  ['', 0],
  ['می\u200cروم', 5],
  ['اَلف\n\nب', 6],
  ['۲٫۵ kg', 6],
  ['👩\u200d👩\u200d👧🇮🇷\nنه', 5],
  ['कि', 1],
])('a reader sees of %j so many characters: %i', (text, count) => {
  expect(countCharacters(text)).toBe(count)
})
