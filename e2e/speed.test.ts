import { expect, inject, test } from 'vitest'
import { gzippedSize, openUntilContent } from './support/first-content.ts'
import { openApp } from './support/open-app.ts'

test('a cheap phone loads little before home shows', async () => {
  const { address, page } = await openApp()
  const { scripts } = await openUntilContent(page, address)
  expect(scripts).not.toEqual([])
  expect(gzippedSize(inject('application'), scripts), scripts.join(', ')).toBeLessThan(160)
})
