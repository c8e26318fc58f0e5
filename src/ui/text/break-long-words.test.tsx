import { renderToStaticMarkup } from 'react-dom/server'
import { expect, test } from 'vitest'
import { breakLongWords } from './break-long-words.tsx'

test.each([
  ['one word', ['س'.repeat(30_000)], 300],
  ['pictures that are two characters each', ['سلام ', '😂'.repeat(450)], 5],
  ['words of a usual length', ['سلام '.repeat(6000)], 1],
])('%s: nothing gets lost between the breaks', (_, texts, pieces) => {
  const markup = renderToStaticMarkup(breakLongWords(texts))
  expect(markup.replaceAll('<wbr/>', '')).toBe(texts.join(''))
  expect(markup.split('<wbr/>')).toHaveLength(pieces)
})
