import { expect, test } from 'vitest'
import { withPictureType } from './svg-picture.ts'

test.each([
  ['https://api.test/logo.SVG?size=2', 'anything', 'image/svg+xml'],
  ['https://api.test/logo', '\n  <svg xmlns="http://www.w3.org/2000/svg"/>', 'image/svg+xml'],
  ['https://api.test/logo', '<?xml version="1.0"?><svg/>', 'image/svg+xml'],
  ['https://api.test/feed', '<?xml version="1.0"?><rss/>', 'text/plain'],
  ['https://api.test/svg', 'RIFF', 'text/plain'],
])('%s with "%s" is shown as %s', async (address, content, type) => {
  expect((await withPictureType(address, new Blob([content], { type: 'text/plain' }))).type).toBe(type)
})
