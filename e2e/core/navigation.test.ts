import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { routes } from '#app/router/routes.tsx'
import { isProtectedPath } from '#app/router/sign-in-redirect.ts'
import { isTopLevelTab } from '#core/navigation/navigate-to.ts'
import type { Route } from '#core/navigation/route-table.ts'
import { addressOf } from '../helpers/address-of.ts'
import { openApp } from '../helpers/open-app.ts'

const headings = (page: Page) => page.locator('main:visible h1')

async function openPages(reducedMotion = true) {
  const opened = await openApp({ path: '/e2e/helpers/navigator-page.html', reducedMotion })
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
  await expect.poll(() => market.evaluate((element) => element.scrollTop)).toBe(1200)
  await expect.poll(() => market.getByLabel('note').inputValue()).toBe('unsent')

  await expect.poll(() => market.getByText('sheet of').count()).toBe(1)
  await page.goBack()
  await expect.poll(() => market.getByText('sheet of').count()).toBe(0)
  expect(addressOf(page)).toBe('/market')
  await page.goBack()
  await expect.poll(() => headings(page).allTextContents()).toEqual(['/home'])
})

test('of a hundred pages that were never closed the latest ones are there, the others when one comes back', async () => {
  const { page } = await openPages()
  const drawn = () => page.locator('main[data-path^="/market/"]').count()
  // The first one was handed something, which would begin a second time.
  for (let item = 1; item <= 15; item++) {
    const [location, extra] = [`/market/${item}`, item === 1 ? 'run' : undefined]
    await page.evaluate(([path, extra]) => void window.pages.push(path!, extra), [location, extra])
    await expect.poll(() => headings(page).allTextContents()).toEqual([`/market/${item}`])
  }
  expect(await drawn()).toBe(12)
  for (let item = 14; item >= 1; item--) {
    await page.goBack()
    await expect.poll(() => headings(page).allTextContents()).toEqual([`/market/${item}`])
  }
  expect(await drawn()).toBe(1)
})

test('who comes back to a page that lay beneath unseen begins on its title', async () => {
  const { page } = await openPages()
  await page.getByLabel('note').focus()
  await page.evaluate(() => window.pages.replace('/orders/5'))
  await page.locator('h1:focus', { hasText: '/orders/5' }).waitFor()
  await page.goBack()
  await page.locator('h1:focus', { hasText: /^\/orders$/ }).waitFor()
})

test('the old page stays in sight while a page above the same tab is drawn', async () => {
  const { page } = await openPages()
  await page.evaluate(() => window.pages.replace('/orders'))
  await expect.poll(() => headings(page).allTextContents()).toEqual(['/orders'])
  const seen = await page.evaluate(async () => {
    const seen = new Set<string>()
    window.pages.replace('/orders/5')
    while (!seen.has('/orders/5')) {
      await new Promise(requestAnimationFrame)
      const shown = [...document.querySelectorAll('main')].find((main) =>
        main.checkVisibility({ visibilityProperty: true }),
      )
      seen.add(shown?.dataset.path ?? 'nothing')
    }
    return [...seen]
  })
  expect(seen).toEqual(['/orders', '/orders/5'])
})

test('a page still being drawn is begun once and then shows, whenever it is renamed or asked for again', async () => {
  const { page } = await openPages()
  const begun = await page.evaluate(async () => {
    const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time))
    const drawn = () => document.querySelectorAll('[data-path^="/market/"]')
    const counts: number[] = []
    for (let time = 0; time < 40; time += 1) {
      const seen = new Set<Element>()
      const observer = new MutationObserver(() => {
        for (const element of drawn()) seen.add(element)
      })
      observer.observe(document.body, { childList: true, subtree: true })
      void window.pages.push(`/market/${time}`)
      for (const wait of [time, 2]) {
        await pause(wait)
        window.pages.rename(window.pages.current.id, `/market/${time}?text=${wait}`)
      }
      while (!drawn()[0]?.checkVisibility({ visibilityProperty: true })) await pause(5)
      observer.disconnect()
      counts.push(seen.size)
      window.pages.pop()
      while (drawn().length > 0) await pause(5)
    }
    return counts
  })
  expect(new Set(begun)).toEqual(new Set([1]))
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

test('a page whose code cannot be fetched says so and opens at the next try', async () => {
  const { page, errors } = await openApp()
  const code = /assets\/NotFoundPage/
  await page.route(code, (route) => route.abort())
  // Browsers take "//no-such-page" for another host when it becomes a history entry.
  await page.goto(`${new URL(page.url()).origin}//no-such-page`)
  const retry = page.getByRole('button', { name: 'تلاش دوباره' })
  await retry.waitFor()
  await page.unroute(code)
  await retry.click()
  await page.getByText('این صفحه پیدا نشد').waitFor()
  errors.length = 0
})

test('the code of a page loads from when a finger goes down, and the old page takes no taps until it is there', async () => {
  const { page } = await openApp({ path: '/store' })
  const product = page.locator('[data-testid^="product-"]').getByRole('button')
  let letGo = () => {}
  const isHeld = new Promise<void>((resolve) => {
    letGo = resolve
  })
  await page.route(/assets\/GiftCardProductPage.*js/, async (route) => {
    await isHeld
    await route.continue()
  })
  const asked = page.waitForRequest(/GiftCardProductPage/)
  await product.first().dispatchEvent('pointerdown')
  await asked
  await product.first().evaluate(async (tile) => {
    for (let tap = 0; tap < 3; tap += 1) {
      ;(tile as HTMLElement).click()
      await new Promise((resolve) => setTimeout(resolve))
    }
  })
  letGo()
  await page.getByTestId('product-quote').waitFor()
  await page.goBack()
  await expect.poll(() => addressOf(page)).toBe('/store')
})

test('the send key pressed again while the next page is on its way opens no second one', async () => {
  const { page } = await openApp({ path: '/ai', signedIn: true })
  await page.getByTestId('ai-quick-input').fill('سلام')
  const code = page.waitForRequest(/assets\/AiChatScreen/)
  await page.keyboard.press('Enter')
  await page.keyboard.press('Enter')
  await code
  await page.getByTestId('ai-chat-input').waitFor()
  await page.goBack()
  await expect.poll(() => addressOf(page)).toBe('/ai')
})

test('a new page is read from its title, and who comes back goes on where they were', async () => {
  const { page } = await openApp({ path: '/store' })
  const product = page.locator('[data-testid^="product-"]').nth(1)
  await product.getByRole('button').first().press('Enter')
  await page.locator('h1:focus').waitFor()
  await page.goBack()
  await expect.poll(() => product.evaluate((tile) => tile.contains(document.activeElement))).toBe(true)
})

const locationsOf = (table: readonly Route[], base = ''): string[] =>
  table.flatMap(({ path, children = [] }) => {
    const full = path.startsWith('/') ? path : `${base}/${path}`
    return [full, ...locationsOf(children, full)]
  })

const locations = locationsOf(routes)
  .map((path) => path.replace(/:\w+/g, 'abcdefghij'))
  // Without a code to wait for, it gives way to the sign-in page.
  .filter((location) => location !== '/login/code')

/** Thirty at a time, so that a busy machine gets through them too. */
const visits = [true, false].flatMap((signedIn) => {
  const pages = locations.filter(
    (location) => !isTopLevelTab(location) && (signedIn ? location !== '/login' : !isProtectedPath(location)),
  )
  const starts = pages.flatMap((_, index) => (index % 30 === 0 ? [index] : []))
  const visitor = signedIn ? 'signed-in user' : 'guest'
  return starts.map((start) => ({ signedIn, visitor, first: pages[start], pages: pages.slice(start, start + 30) }))
})

test.each(visits)('every page from $first on opens for a $visitor', async ({ signedIn, pages }) => {
  const { page } = await openApp({ signedIn })
  const isShown = () => page.locator('main:visible').first().waitFor()
  await isShown()
  // As if they had all been open when the page was left.
  await page.evaluate((locations) => history.replaceState({ depth: 0, locations }, ''), ['/home', ...pages])
  await page.reload()
  for (const location of pages.toReversed()) {
    await expect.poll(() => addressOf(page)).toBe(location)
    await isShown()
    expect(await page.getByText('این صفحه پیدا نشد').isVisible(), location).toBe(false)
    await page.evaluate(() => history.back())
  }
  await expect.poll(() => addressOf(page)).toBe('/home')
})

test('of pages that no one has seen since the application was opened, one that lies deep is there at once', async () => {
  const { page } = await openApp({ signedIn: true })
  await page.locator('main:visible').first().waitFor()
  const pages = Array.from({ length: 16 }, (_, index) => `/orders/${index + 1}`)
  await page.evaluate(
    (locations) => history.replaceState({ depth: 0, locations }, ''),
    ['/home', '/settings', ...pages],
  )
  await page.reload()
  await expect.poll(() => addressOf(page)).toBe(pages.at(-1))
  await page.evaluate(() => history.go(-16))
  await page.locator('h1:visible', { hasText: 'تنظیمات' }).waitFor()
})
