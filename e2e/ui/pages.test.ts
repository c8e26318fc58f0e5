import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { sampleSellerMobile } from '#backend/core/sample-customer.ts'
import { addressOf } from '../helpers/address-of.ts'
import { onTop } from '../helpers/on-top.ts'
import { openApp } from '../helpers/open-app.ts'

const scrollTop = (page: Page) => onTop(page).evaluate((view) => view.scrollTop)

test('what is gone leads on to the list that it stood in', async () => {
  const { page, address } = await openApp({ signedIn: true })
  for (const [gone, list] of [
    ['/orders/VL-0', '/orders'],
    ['/support/tickets/0', '/support'],
    ['/market/disputes/0', '/market/disputes'],
    ['/account/sales/0', '/account/sales'],
    ['/vps/services/0', '/vps/services'],
    ['/ai/videos/0', '/ai/videos'],
    ['/ai/tools/0', '/ai/tools'],
  ] as const) {
    await page.goto(address + gone)
    await onTop(page).getByRole('button').last().click()
    await expect.poll(() => addressOf(page)).toBe(list)
  }
})

test('at the next start the account’s rows stand where they stood, before any answer', async () => {
  const { page, backend } = await openApp({ path: '/account', signedIn: true })
  const place = async () => (await page.getByTestId('account-market').boundingBox())?.y
  await page.getByTestId('account-edit-name').waitFor()
  const usual = await place()
  const answer = backend.script.hold('/me')
  await page.reload()
  await expect.poll(place).toBe(usual)
  await expect.poll(() => page.getByTestId('account-edit-name').count()).toBe(0)
  answer()
  await page.getByTestId('account-edit-name').waitFor()
  expect(await place()).toBe(usual)
})

test('a page that one has scrolled while it was bones stays there when it comes', async () => {
  const { page, backend } = await openApp()
  const answer = backend.script.hold('/market/home')
  await page.goto(`${new URL(page.url()).origin}/market`)
  await page.getByRole('status', { name: 'در حال بارگذاری' }).waitFor()
  const scrolled = await onTop(page).evaluate((view) => {
    view.scrollTop = 300
    return view.scrollTop
  })
  answer()
  await page
    .getByRole('button', { name: /استیم.*تحویل آنی/ })
    .first()
    .waitFor()
  expect([scrolled, await scrollTop(page)]).toEqual([300, 300])
})

test('a page without any button can be read with the keyboard', async () => {
  const { page } = await openApp({ path: '/market/seller/level', signedIn: sampleSellerMobile })
  await page.getByText('سطح فعلی').waitFor()
  await onTop(page).focus()
  await page.keyboard.press('End')
  await expect.poll(() => scrollTop(page)).toBeGreaterThan(100)
})
