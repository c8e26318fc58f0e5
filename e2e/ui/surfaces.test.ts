import { expect, test } from 'vitest'
import { drag } from '../helpers/drag.ts'
import { openDemo } from '../helpers/open-demo.ts'

test('pulling the content down from its upper end refreshes it, pulling from further down only scrolls', async () => {
  const page = await openDemo('PageFrame')
  const refreshing = page.locator('[data-pull="refreshing"]')

  const shortPull = await drag(page, 60)
  await shortPull.letGo()
  await expect.poll(() => page.locator('[data-pull]').count()).toBe(0)

  const disturbedPull = await drag(page, 200)
  await disturbedPull.addFinger()
  await disturbedPull.letGo()
  await expect.poll(() => page.locator('[data-pull]').count()).toBe(0)

  const pull = await drag(page, 200)
  // As a skeleton does when the content arrives.
  await page.evaluate(() => document.elementFromPoint(195, 300)!.remove())
  await pull.letGo()
  await refreshing.waitFor()
  await refreshing.waitFor({ state: 'detached' })

  await page.locator('main').evaluate((main) => main.scrollTo(0, 40))
  const scroll = await drag(page, 200)
  await expect.poll(() => page.locator('[data-pull]').count()).toBe(0)
  await scroll.letGo()
})

test('a control inside a card keeps its press to itself', async () => {
  const page = await openDemo('Surfaces')
  await page.getByRole('button', { name: 'علاقه‌مندی', exact: true }).click()
  await page.getByText('دکمه', { exact: true }).waitFor()
  await expect.poll(() => page.getByText('کارت', { exact: true }).count()).toBe(0)

  // Beside it: a screen reader shows nothing that lies in a button.
  const card = page.getByRole('button', { name: /کارت فشردنی/ })
  await expect.poll(() => card.getByRole('button').count()).toBe(0)
  await card.press('Enter')
  await page.getByText('کارت', { exact: true }).waitFor()
})

test('texts that are too long shrink to their box, and a tile shows the longest subtitle that fits', async () => {
  const page = await openDemo('Buttons')
  const widths = await page.getByText('بازگشت به فروشگاه').evaluate((line) => ({
    box: line.parentElement!.clientWidth,
    natural: (line as HTMLElement).offsetWidth,
    shown: line.getBoundingClientRect().width,
  }))
  expect(widths.natural).toBeGreaterThan(widths.box)
  expect(widths.shown).toBeCloseTo(widths.box, 0)

  await page.goto(page.url().replace('Buttons', 'PageFrame'))
  const tile = page.getByRole('button', { name: /^بازی،/ })
  await tile.getByText('استیم و بیشتر').waitFor()
  await expect.poll(() => tile.getByText('استیم و پلی‌استیشن و ایکس‌باکس').isVisible()).toBe(false)
})

test('the top bar covers only what lies under it, also when a long page turns short', async () => {
  const page = await openDemo('PageFrame')
  const main = page.locator('main')
  const ground = () => page.locator('header').evaluate((bar) => getComputedStyle(bar, '::after').opacity)
  await expect.poll(ground).toBe('0')
  await main.evaluate((shown) => shown.scrollTo(0, 40))
  await expect.poll(ground).toBe('1')
  await main.evaluate((shown) => shown.firstElementChild!.replaceChildren())
  await expect.poll(ground).toBe('0')
})
