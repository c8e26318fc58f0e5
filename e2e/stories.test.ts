import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { addressOf } from './helpers/address-of.ts'
import { drag } from './helpers/drag.ts'
import { openApp } from './helpers/open-app.ts'

const next = (page: Page) => page.getByRole('button', { name: 'استوری بعدی' }).last()

test('a link opens its story; pictures and a video follow, and once all are seen the ring rests', async () => {
  const { page, backend } = await openApp({ path: '/stories?id=01KDGFTCARDS00000000000000' })
  const progress = () =>
    page.getByTestId('story-frame').evaluate((frame) => Number(frame.style.getPropertyValue('--progress')))
  await page.getByRole('img', { name: /^کد هدیه/ }).waitFor()
  await expect.poll(progress).toBeGreaterThan(0.05)
  await page.getByTestId('story-pause').click()
  const paused = await progress()
  await page.waitForTimeout(300)
  expect(await progress()).toBeCloseTo(paused, 1)
  await page.getByTestId('story-pause').click()

  // By itself to the video, and by itself on from there.
  await page.locator('video').waitFor()
  await expect.poll(progress).toBeGreaterThan(0.05)
  await page.getByRole('img', { name: /^آخر هفته/ }).waitFor()
  await next(page).click()
  await page.getByRole('img', { name: /^یک کیف پول/ }).waitFor()
  await next(page).click()
  await page.getByRole('button', { name: 'مشاهدهٔ استوری‌های وارنلو' }).waitFor()
  await expect
    .poll(() => backend.log.requests.filter(({ path }) => path === '/stories/events').length)
    .toBeGreaterThan(0)
})

test('a story leads into the application, and a broken one can be passed', async () => {
  const { page, backend } = await openApp()
  await page.route('**/backend/files/*', async (route) => {
    const answer = await route.fetch()
    const isVideo = answer.headers()['content-type'] === 'video/webm'
    await route.fulfill(isVideo ? { contentType: 'video/webm', body: 'no video' } : { response: answer })
  })
  await page.getByRole('button', { name: 'مشاهدهٔ استوری‌های جدید وارنلو' }).click()
  await page.getByRole('img', { name: /^کد هدیه/ }).waitFor()
  await next(page).click()
  await page.getByText('این استوری بارگذاری نشد.').waitFor()
  await page.getByRole('alert').getByRole('button', { name: 'استوری بعدی' }).click()
  await page.getByRole('img', { name: /^آخر هفته/ }).waitFor()
  await page.getByRole('button', { name: 'استوری قبلی' }).click()
  await page.getByRole('alert').waitFor()
  await page.getByRole('button', { name: 'استوری قبلی' }).click()
  await page.getByTestId('story-cta').click()
  await expect.poll(() => addressOf(page)).toBe('/store/gift-cards')
  await expect.poll(() => backend.log.requests.some(({ path }) => path.endsWith('/cta-click'))).toBe(true)
  await page.goBack()
  await expect.poll(() => addressOf(page)).toBe('/home')
  // The broken one and the last are still new.
  await page.getByRole('button', { name: 'مشاهدهٔ استوری‌های جدید وارنلو' }).waitFor()
})

test('a finger holds the story, turns it and swipes it away', async () => {
  const { page } = await openApp({ path: '/stories' })
  const frame = page.getByTestId('story-frame')
  const progress = () => frame.evaluate((element) => Number(element.style.getPropertyValue('--progress')))
  const first = page.getByRole('img', { name: /^کد هدیه/ })
  await first.waitFor()
  const finger = await drag(page, 0)
  await page.waitForTimeout(700)
  const held = await progress()
  await page.waitForTimeout(400)
  expect(await progress()).toBe(held)
  await finger.letGo()
  await expect.poll(progress).toBeGreaterThan(held)
  await first.waitFor()

  await page.touchscreen.tap(60, 400)
  await page.locator('video').waitFor()
  await page.touchscreen.tap(330, 400)
  await first.waitFor()
  // On a busy computer the finger is sometimes too slow.
  const swipe = async () => {
    await (await drag(page, 250)).letGo()
    return addressOf(page)
  }
  await expect.poll(swipe).toBe('/home')
})
