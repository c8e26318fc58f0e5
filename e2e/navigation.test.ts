import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { routes } from '#app/router/routes.tsx'
import type { Route } from '#core/navigation/route-table.ts'
import type {} from './support/navigator-page.tsx'
import { openApp } from './support/open-app.ts'

const addressOf = (page: Page) => new URL(page.url()).pathname
const headings = (page: Page) => page.locator('main:visible h1')

async function openPages(reducedMotion = true) {
  const opened = await openApp({ path: '/e2e/support/navigator-page.html', reducedMotion })
  await opened.page.waitForFunction(() => window.pages)
  return opened
}

test('a burst of operations ends on the right page, with a way back through the others', async () => {
  const { page } = await openPages()
  await page.evaluate(() => {
    for (const location of ['/market', '/market/1', '/orders/2', '/market/3']) void window.pages.push(location)
    window.pages.pop()
    window.pages.pop()
    void window.pages.push('/orders/4')
    window.pages.replace('/orders/5')
    void window.pages.push('/market')
    void window.pages.push('/market/6')
    window.pages.back()
  })
  await expect.poll(() => addressOf(page)).toBe('/market')
  for (const path of ['/orders/5', '/orders', '/home']) {
    await page.goBack()
    await expect.poll(() => addressOf(page)).toBe(path)
    await expect.poll(() => headings(page).allTextContents()).toEqual([path])
  }
})

test('a page beneath keeps its text, its scroll and its open sheet', async () => {
  const { page } = await openPages(false)
  await page.evaluate(() => void window.pages.push('/market'))
  const market = page.locator('[data-path="/market"]')
  await market.getByLabel('note').fill('unsent')
  await market.getByRole('button').click()
  await market.evaluate((element) => element.scrollTo(0, 1200))
  await page.evaluate(() => void window.pages.push('/market/7'))
  await expect.poll(() => headings(page).allTextContents()).toEqual(['/market/7'])

  await page.goBack()
  await expect.poll(() => headings(page).allTextContents()).toEqual(['/market'])
  expect(await market.evaluate((element) => element.scrollTop)).toBe(1200)
  expect(await market.getByLabel('note').inputValue()).toBe('unsent')

  expect(await market.getByText('sheet of').count()).toBe(1)
  await page.goBack()
  await expect.poll(() => market.getByText('sheet of').count()).toBe(0)
  expect(addressOf(page)).toBe('/market')
  await page.goBack()
  await expect.poll(() => headings(page).allTextContents()).toEqual(['/home'])
})

test('a deep address opens with its parents beneath, also after a reload', async () => {
  const { page } = await openApp({ path: '/market/seller/offers/42/edit', signedIn: true })
  const goBack = page.locator('main:visible, header:visible').getByRole('button', { name: 'بازگشت' })
  await goBack.click()
  await expect.poll(() => addressOf(page)).toBe('/market/seller/offers/42')
  await page.reload()
  await goBack.click()
  await expect.poll(() => addressOf(page)).toBe('/market/seller/offers')
  await page.goBack()
  await expect.poll(() => addressOf(page)).toBe('/market/seller')
})

const locationsOf = (table: readonly Route[], base = ''): string[] =>
  table.flatMap(({ path, children = [] }) => {
    const full = path.startsWith('/') ? path : `${base}/${path}`
    return [full, ...locationsOf(children, full)]
  })

test('every page opens by its address', async () => {
  const { page: first, address, errors } = await openApp({ signedIn: true })
  const locations = locationsOf(routes).map((path) => path.replace(/:\w+/g, 'abcdefghij'))
  const failed: string[] = []
  const visit = async (page: Page) => {
    for (let location = locations.pop(); location; location = locations.pop()) {
      await page.goto(address + location)
      const shown = page.locator('main:visible, [role=alert]:visible').first()
      const isThere = await shown.waitFor({ timeout: 10_000 }).then(
        () => true,
        () => false,
      )
      const isNotFound = await page.getByText('این صفحه پیدا نشد').isVisible()
      const expected = location === '/login' ? '/home' : location
      if (!isThere || isNotFound || addressOf(page) !== expected) failed.push(location)
    }
  }
  const others = await Promise.all([1, 2, 3].map(() => first.context().newPage()))
  for (const page of others) page.on('pageerror', (error) => errors.push(String(error)))
  await Promise.all([first, ...others].map(visit))
  expect(failed).toEqual([])
})
