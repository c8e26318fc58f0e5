import { expect, test } from 'vitest'
import { buildChangeSpans } from './change-spans.ts'

const change = (original: string, replacement: string, start: number, end: number) => ({
  original,
  replacement,
  start,
  end,
})

test.each([
  ['abc', [change('b', 'x', 1, 2)], 'a-b+x|c'],
  ['🙂بد', [change('بد', 'خوب', 1, 3)], '🙂-بد+خوب'],
  ['abc', [change('c', '', 2, 9), change('', 'x', 0, 0)], '+x|ab-c'],
  ['abcd', [change('abc', 'x', 0, 3), change('b', 'y', 1, 2), change('z', 'z', 5, 6)], '-abc+x|d'],
  ['abc', [], 'abc'],
])('%s with %j reads %s', (input, changes, read) => {
  const signs = { unchanged: '|', removed: '-', inserted: '+' }
  const spans = buildChangeSpans(input, changes)
  expect(
    spans
      .map(({ text, kind }) => signs[kind] + text)
      .join('')
      .replace(/^\|/, ''),
  ).toBe(read)
})
