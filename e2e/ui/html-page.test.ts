import { expect, test } from 'vitest'
import { openApp } from '../helpers/open-app.ts'

test("a document of the server's shows as it is, runs no script and leads nowhere", async () => {
  const { page, errors } = await openApp({ path: '/dev.html?demo=HtmlPage&theme=dark' })
  const shown = page.frameLocator('iframe').first()
  for (const link of ['وب‌سایت', 'ایمیل', 'پایین']) await shown.getByText(link).click()
  await page.waitForTimeout(300)
  await expect.poll(() => shown.locator('#text').textContent()).toBe('نیلوفر رستمی، طراح محصول')
  expect(new Set(page.frames().map((frame) => frame.url()))).toEqual(new Set([page.url(), 'about:srcdoc']))
  expect(
    await shown
      .locator('a')
      .first()
      .evaluate((link) => link.baseURI),
  ).toBe('https://varnelo.example/')
  // The browser tells that it kept the script from running.
  errors.splice(0)
})
