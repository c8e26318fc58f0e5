import { expect, test } from 'vitest'
import { countCharacters } from './count-characters.ts'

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
