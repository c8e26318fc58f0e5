import { expect, test } from 'vitest'
import { pictureSource, withPictureType } from './svg-picture.ts'

test.each([
  ['https://api.test/logo.SVG?size=2', 'anything', 'image/svg+xml'],
  ['https://api.test/logo', '\n  <svg xmlns="http://www.w3.org/2000/svg"/>', 'image/svg+xml'],
  ['https://api.test/logo', '<?xml version="1.0"?><svg/>', 'image/svg+xml'],
  ['https://api.test/feed', '<?xml version="1.0"?><rss/>', 'text/plain'],
  ['https://api.test/svg', 'RIFF', 'text/plain'],
])('%s with "%s" is shown as %s', async (address, content, type) => {
  expect((await withPictureType(address, new Blob([content], { type: 'text/plain' }))).type).toBe(type)
})

test('opened in a tab of its own, no picture is a page of the application', async () => {
  const script = '<svg xmlns="http://www.w3.org/2000/svg"><script>steal("ü")</script></svg>'
  const sourceOf = (type: string) => pictureSource(new Blob([script], { type }))
  const svg = await sourceOf('image/svg+xml')
  expect(svg).toMatch(/^data:image\/svg\+xml,/)
  expect(await (await fetch(svg)).text()).toBe(script)
  const typeOf = async (source: string) => (await (await fetch(source)).blob()).type
  expect(await typeOf(await sourceOf('text/html'))).toBe('application/octet-stream')
  expect(await typeOf(await sourceOf('image/png'))).toBe('image/png')
})
