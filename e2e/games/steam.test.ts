import { expect, test } from 'vitest'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

test('a game that the shop had no page for is sent as a gift', async () => {
  const { page, backend } = await openApp({ path: '/store/steam?mode=gift', signedIn: true })
  await page.getByTestId('steam-search').fill('portal')
  await page.getByTestId('steam-hit-620').click()
  await page.getByTestId('steam-offer-gift-us').click()
  const buy = page.getByTestId('game-buy')
  await buy.click()
  await page.getByText('لینک دعوت دوستی استیم خود را وارد کنید.').waitFor()
  await page.getByTestId('steam-invite').fill('https://example.com/me')
  await buy.click()
  await page.getByText('این لینک دعوت استیم نیست').waitFor()
  await page.getByTestId('steam-invite').fill(' https://s.team/p/abcd-efgh/XYZ ')
  await buy.click()
  await page.getByTestId('pay-go').waitFor()
  expect(backend.orders.all[0]?.items).toMatchObject([{ title: 'Portal 2', description: 'گیفت، آمریکا' }])
})

test('several keys cost several times as much', async () => {
  const { page, backend } = await openApp({ path: '/store/steam/games/stardew-valley', signedIn: true })
  await page.getByTestId('steam-qty-plus').click()
  await page.getByTestId('steam-qty-plus').click()
  await page.getByText('7,050,000').waitFor()
  await page.getByTestId('game-buy').click()
  await page.getByTestId('pay-go').waitFor()
  expect(backend.orders.all[0]?.total).toBe(7_050_000)
})

test('the chosen order of the games outlives a search', async () => {
  const { page } = await openApp({ path: '/store/steam' })
  const cheapest = page.getByTestId('steam-sort-cheapest')
  await cheapest.click()
  await page.getByTestId('steam-search').fill('portal')
  await page.getByTestId('steam-hit-620').waitFor()
  await page.getByTestId('steam-search-clear').click()
  await expect.poll(() => cheapest.getAttribute('aria-pressed')).toBe('true')
})

test('the order button can be read on the narrowest phone', async () => {
  const { page } = await openApp({ path: '/store/steam/games/stardew-valley' })
  await page.setViewportSize({ width: 320, height: 640 })
  const label = page.getByTestId('game-buy').getByText('ثبت سفارش سی‌دی‌کی').last()
  const size = () => label.evaluate((text: HTMLElement) => text.getBoundingClientRect().width / text.scrollWidth)
  await expect.poll(size).toBeGreaterThan(0.95)
})

test('a guest tops up a Steam account', async () => {
  const { page, backend } = await openApp({ path: '/store/steam/wallet' })
  await page.getByTestId('steam-preset-10').click()
  await page.getByTestId('steam-amount').fill('۲۵')
  await page.getByTestId('steam-login').fill('niloufar_r')
  await page.getByTestId('steam-check').click()
  await signInByHand(page, backend)
  await page.getByText('آمادهٔ شارژ است').waitFor()
  await expect.poll(() => page.getByTestId('steam-wallet-price').textContent()).toContain('4,275,000')
  await page.getByTestId('game-buy').click()
  await page.getByTestId('pay-go').waitFor()
  expect(backend.orders.all[0]).toMatchObject({ total: 4_275_000, items: [{ description: 'حساب niloufar_r' }] })
})
