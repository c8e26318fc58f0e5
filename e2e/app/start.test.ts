import { expect, test } from 'vitest'
import { comeBack } from '../helpers/come-back.ts'
import { openApp } from '../helpers/open-app.ts'

const tabs = ['خانه', 'فروشگاه', 'هوش مصنوعی', 'سفارش‌ها', 'حساب']

test.each(['dark', 'light'] as const)('the five tabs with their bar, %s', async (theme) => {
  const { page } = await openApp({ theme })
  for (const name of tabs.toReversed()) {
    const tab = page.getByRole('navigation').getByRole('button', { name })
    await tab.click()
    await tab.and(page.locator('[aria-current="page"]')).waitFor()
    // The ball stands above the tab that was chosen.
    const [ball, chosen] = await Promise.all([page.getByTestId('vl-notch-circle').boundingBox(), tab.boundingBox()])
    expect(ball!.x + ball!.width / 2).toBeCloseTo(chosen!.x + chosen!.width / 2, 0)
  }
  await expect.poll(() => page.evaluate(() => getComputedStyle(document.body).colorScheme)).toBe(theme)
})

test('the notch glides to the tab and comes to rest above it', async () => {
  const { page } = await openApp({ reducedMotion: false })
  const account = page.getByRole('navigation').getByRole('button', { name: 'حساب' })
  await account.waitFor()
  const centres = await account.evaluate(async (button: HTMLElement) => {
    const ball = document.querySelector('[data-testid="vl-notch-circle"]')!
    const centreOf = (element: Element) => {
      const { left, width } = element.getBoundingClientRect()
      return left + width / 2
    }
    const seen = new Set<number>()
    button.click()
    do {
      seen.add(centreOf(ball))
      await new Promise(requestAnimationFrame)
    } while (Math.abs(centreOf(ball) - centreOf(button)) > 0.01 && seen.size < 1000)
    return seen.size
  })
  expect(centres).toBeGreaterThan(8)
  expect(centres).toBeLessThan(1000)
})

test('maintenance replaces everything until it is over', async () => {
  const { page, backend } = await openApp({ path: '/backend/legal/about' })
  backend.startConfig.show('maintenance')
  await page.goto(new URL('/store', page.url()).href)
  await page.getByRole('heading', { name: 'در حال به‌روزرسانی هستیم' }).waitFor()
  await expect.poll(() => page.getByRole('navigation').count()).toBe(0)
  backend.startConfig.show('normal')
  await page.getByRole('button', { name: 'تلاش دوباره' }).click()
  await page.getByRole('button', { name: 'فروشگاه' }).and(page.locator('[aria-current="page"]')).waitFor()
})

test('a forced update leaves one way on, also during maintenance', async () => {
  const { page, backend } = await openApp({ path: '/backend/legal/about' })
  backend.startConfig.show('forcedUpdate', { maintenance: { active: true } })
  await page.goto(new URL('/', page.url()).href)
  await page.getByRole('heading', { name: 'نسخهٔ جدید را نصب کنید' }).waitFor()
  const shop = page.context().waitForEvent('page')
  await page.getByRole('button', { name: 'دریافت نسخهٔ جدید' }).click()
  expect((await shop).url()).toContain('/backend/legal/update')
})

test('a soft update is offered once for each version', async () => {
  const { page, backend } = await openApp({ path: '/backend/legal/about' })
  backend.startConfig.show('softUpdate')
  await page.goto(new URL('/', page.url()).href)
  const later = page.getByRole('button', { name: 'بعداً' })
  await later.click()
  await later.waitFor({ state: 'hidden' })
  await page.reload()
  await page.getByRole('navigation').waitFor()
  await expect.poll(() => later.count()).toBe(0)
})

test('the first start without network offers another try; later starts use what they know', async () => {
  const { page, backend } = await openApp({ path: '/backend/legal/about' })
  await page.route('**/api/v1/config', (route) => route.abort())
  await page.goto(new URL('/', page.url()).href)
  const retry = page.getByRole('button', { name: 'تلاش دوباره' })
  await retry.waitFor()
  await page.getByText('اتصال برقرار نیست').waitFor()
  await page.unroute('**/api/v1/config')
  backend.startConfig.show('otherLooks')
  await retry.click()
  await page.getByRole('button', { name: 'بازار' }).waitFor()

  await page.route('**/api/v1/config', (route) => route.abort())
  await page.reload()
  await page.getByRole('button', { name: 'بازار' }).waitFor()
  const accent = await page.evaluate(() =>
    getComputedStyle(document.documentElement).getPropertyValue('--color-accent'),
  )
  expect(accent).toBe('#ffb84dff')
})

test.each([
  ['its first script', /assets\/index-/, 1],
  // The browser itself asks for them once more.
  ['its views', /assets\/(?!index-).*\.js/, 2],
  ['its style sheet', /\.css$/, 1],
])('a start that has lost %s on the way begins anew', async (_, file, losses) => {
  const { page, errors } = await openApp({ path: '/backend/legal/about' })
  let left = losses
  await page.route(file, (route) => (left-- > 0 ? route.abort() : route.continue()))
  await page.goto(new URL('/', page.url()).href)
  await page.getByRole('navigation').waitFor()
  await expect.poll(() => page.evaluate(() => getComputedStyle(document.body).fontFamily)).toContain('sans-serif')
  expect(left).toBeLessThanOrEqual(0)
  errors.length = 0
})

test('on a network that swallows everything, what is stored shows after three seconds, then the answers', async () => {
  const { page, backend } = await openApp({ signedIn: true })
  const balance = page.getByText('موجودی کیف پول')
  await balance.waitFor()
  const letGo = ['/config', '/home'].map((path) => backend.script.hold(path))
  await page.reload()
  // A request is given up after thirty.
  await balance.waitFor()
  backend.startConfig.show('otherLooks')
  for (const answer of letGo) answer()
  await page.getByRole('button', { name: 'بازار', exact: true }).waitFor()
})

test('new looks reach open pages, and going offline says so', async () => {
  const { page, backend } = await openApp()
  await page.getByRole('button', { name: 'فروشگاه' }).waitFor()
  backend.startConfig.show('otherLooks')
  await page.clock.install()
  await page.clock.fastForward(61_000)
  await comeBack(page)
  await page.getByRole('button', { name: 'بازار' }).waitFor()

  const banner = page.getByText('اتصال اینترنت قطع است')
  await page.context().setOffline(true)
  await banner.waitFor()
  await page.context().setOffline(false)
  await banner.waitFor({ state: 'hidden' })
})

test('an illustration that a bad network lost leaves its place empty, and comes with the next connection', async () => {
  const { page, errors } = await openApp()
  await page.getByRole('navigation').waitFor()
  await page.route('**/*.webp', (route) => route.abort())
  await page.getByRole('navigation').getByRole('button', { name: 'حساب' }).click()
  const picture = page.getByTestId('account-guest').locator('img').first()
  await picture.waitFor({ state: 'attached' })
  await expect.poll(() => picture.isVisible()).toBe(false)
  await page.unroute('**/*.webp')
  await page.context().setOffline(true)
  await page.context().setOffline(false)
  await expect.poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0)
  await expect.poll(() => picture.isVisible()).toBe(true)
  // The browser complains of each that was lost.
  errors.splice(0)
})

test('the theme follows the phone when the user wants it to', async () => {
  const { page } = await openApp({ path: '/backend/legal/about' })
  await page.evaluate(() => localStorage.setItem('vl.theme_mode', 'system'))
  await page.goto(new URL('/', page.url()).href)
  await page.getByRole('navigation').waitFor()
  for (const colorScheme of ['light', 'dark'] as const) {
    await page.emulateMedia({ colorScheme })
    await page.locator(`html[data-theme="${colorScheme}"]`).waitFor()
  }
})

test('the splash waits for no other file', async () => {
  const { page } = await openApp({ path: '/backend/legal/about' })
  let letGo = () => {}
  const held = new Promise<void>((resolve) => {
    letGo = resolve
  })
  await page.route(/\.css$/, (route) => held.then(() => route.continue()))
  await page.goto(new URL('/', page.url()).href, { waitUntil: 'commit' })
  await expect.poll(() => page.evaluate(() => performance.getEntriesByType('paint').length)).toBeGreaterThan(0)
  letGo()
  await page.getByRole('navigation').waitFor()
})
