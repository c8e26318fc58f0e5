import { expect, test } from 'vitest'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { addressOf } from './helpers/address-of.ts'
import { drag } from './helpers/drag.ts'
import { openApp } from './helpers/open-app.ts'
import { whenReachable } from './helpers/when-reachable.ts'

test('a guest finds the shop on home and comes back to where they were', async () => {
  const { page } = await openApp()
  await page.getByRole('button', { name: /^گیفت کارت همین حالا/ }).click()
  await expect.poll(() => addressOf(page)).toBe('/store/gift-cards')
  await page.goBack()

  const products = page.locator('section', { hasText: 'محصولات محبوب' })
  await products.getByRole('button', { name: 'گیفت کارت اپل' }).click()
  await expect.poll(() => addressOf(page)).toBe('/store/gift-cards/apple-gift-card')
  await page.goBack()
  await products.getByRole('button', { name: 'همه' }).waitFor()

  await expect.poll(() => page.getByText('موجودی کیف پول').count()).toBe(0)
  await page.getByRole('button', { name: 'سایر خدمات' }).click()
  await expect.poll(() => addressOf(page)).toBe('/store')
})

test('a customer sees money and orders, and what changes meanwhile', async () => {
  const { page, backend } = await openApp({ signedIn: true })
  const wallet = page.getByRole('button', { name: 'موجودی کیف پول' })
  await wallet.waitFor()
  await whenReachable(backend)
  const customer = backend.accounts.byMobile(sampleMobile)!
  backend.wallets.add(customer, 'deposit', 12_345_678 - backend.wallets.balance(customer))
  backend.push.send(customer, { data: { type: 'commerce.refund' } })
  await wallet.and(page.getByRole('button', { name: '12,345,678' })).waitFor()

  backend.wallets.add(customer, 'deposit', 1_000_000)
  await (await drag(page, 200)).letGo()
  await wallet.and(page.getByRole('button', { name: '13,345,678' })).waitFor()

  await page.getByRole('button', { name: 'بستن', exact: true }).click()
  await expect.poll(() => page.getByText('دعوت از دوستان').count()).toBe(0)

  await page.locator('section', { hasText: 'سفارش‌های اخیر' }).getByRole('button', { name: 'همه' }).click()
  await expect.poll(() => addressOf(page)).toBe('/orders')
})

test('the splash waits a moment for home, then its skeleton shows', async () => {
  const { page, backend } = await openApp({ path: '/backend/legal/about' })
  const answerHome = backend.script.hold('/home')
  await page.goto(new URL('/', page.url()).href)
  const skeleton = page.locator('main [role=status]')
  await skeleton.waitFor()
  answerHome()
  await skeleton.waitFor({ state: 'hidden' })
})

test('banners turn by themselves, but not under a finger', async () => {
  const { page, backend, address } = await openApp({ path: '/backend/legal/about', reducedMotion: false })
  const src = address + backend.files.add('<svg xmlns="http://www.w3.org/2000/svg" width="2" height="1"/>')
  const slide = (alt: string) => ({ alt, images: { mobile: { src, width: 1200, height: 600 } } })
  backend.script.add({
    path: '/home',
    times: 5,
    data: { slides: [slide('یک'), slide('دو')], slider: { interval: 60_000 } },
  })
  await page.goto(address)
  const banners = page.locator('section', { has: page.getByAltText('یک') })
  await banners.getByAltText('یک').waitFor()
  const shown = () =>
    banners
      .locator('div')
      .first()
      .evaluate((strip) => Math.round(Math.abs(strip.scrollLeft) / strip.clientWidth))
  const letMinutePass = () =>
    banners.evaluate((section) => {
      for (const animation of section.getAnimations({ subtree: true }))
        if (animation.playState === 'running') animation.finish()
    })
  await letMinutePass()
  await expect.poll(shown).toBe(1)
  await banners.dispatchEvent('touchstart')
  await letMinutePass()
  // As long as turning would take.
  await page.waitForTimeout(500)
  await expect.poll(shown).toBe(1)
  await banners.dispatchEvent('touchend')
  await letMinutePass()
  await expect.poll(shown).toBe(0)
})
