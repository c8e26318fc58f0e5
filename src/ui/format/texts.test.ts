import { expect, test } from 'vitest'
import { parseHexColor } from './texts.ts'

test.each([
  ['#00E39B', '#00e39b'],
  ['00e39b', '#00e39b'],
  ['#fff', null],
  ['#00e39b80', null],
  ['red;}', null],
])('%j as a colour', (text, colour) => {
  expect(parseHexColor(text)).toBe(colour)
})
