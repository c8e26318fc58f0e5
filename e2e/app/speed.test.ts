import type { Page } from 'playwright-core'
import { expect, inject, test } from 'vitest'
import { gzippedSize, scriptsUntilContent } from '../helpers/first-content.ts'
import { openApp } from '../helpers/open-app.ts'

test('a cheap phone loads little before home shows', async () => {
  const { address, page } = await openApp()
  const scripts = await scriptsUntilContent(page, address)
  expect(scripts).not.toEqual([])
  expect(gzippedSize(inject('application'), scripts), scripts.join(', ')).toBeLessThan(160)
})

test('closed pages leave nothing behind', async () => {
  const { page } = await openApp({ signedIn: true })
  const doors = [
    page.getByRole('button', { name: 'جست‌وجو' }),
    page.getByRole('button', { name: /موجودی کیف پول/ }),
    page.locator('section', { hasText: 'محصولات محبوب' }).getByRole('button', { name: 'گیفت کارت اپل' }),
  ]
  const visitAll = async () => {
    for (const door of doors) {
      await door.click()
      await page.waitForFunction(() => history.state.depth === 1)
      await page.getByRole('heading', { level: 1 }).filter({ hasNotText: 'پلتفرم وارنلو' }).waitFor()
      await page.evaluate(() => history.back())
      await page.waitForFunction(() => history.state.depth === 0)
    }
  }
  // Some of home comes later.
  await page.getByTestId('story-ring').waitFor()
  await visitAll()
  const before = await countElements(page)
  await visitAll()
  await visitAll()
  await expect.poll(() => countElements(page)).toBeLessThan(1.1 * before)
})

/** Those too that are in no page any more but that a script still holds. */
async function countElements(page: Page): Promise<number> {
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('HeapProfiler.collectGarbage')
  const { nodes } = await devtools.send('Memory.getDOMCounters')
  await devtools.detach()
  return nodes
}
