/*
 * Fills the cache to its limit and checks which message is dropped.
 */
import { expect, test } from 'vitest'
import { MdBlockCache } from './md-block-cache.ts'

test('the 80 messages used last are not split again', () => {
  const cache = new MdBlockCache()
  const split: string[] = []
  const read = (text: string) => {
    cache.cachedMarkdownBlocks(text, () => {
      split.push(text)
      return []
    })
  }
  for (let index = 0; index < 80; index += 1) read(`${index}`)
  // Makes 0 the last used, so that adding 80 pushes out 1 instead.
  read('0')
  read('80')
  split.length = 0
  read('0')
  read('1')
  expect(split).toEqual(['1'])
})
