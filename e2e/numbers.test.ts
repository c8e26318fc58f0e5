import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { LocalBackend } from '#backend/create-backend.ts'
import { endSessionWith } from './helpers/end-session-with.ts'
import { letPass } from './helpers/let-pass.ts'
import { openApp } from './helpers/open-app.ts'
import { signInByHand } from './helpers/sign-in.ts'

const mobile = '09351112233'

const customerOf = (backend: LocalBackend) => backend.accounts.byMobile(mobile)!

/** Pays from the wallet and goes from the order to its number. */
async function payAndOpenNumber(page: Page) {
  await page.getByTestId('pay-go').click()
  await page.getByTestId('payment-primary').click()
  await page.getByRole('button', { name: 'مشاهدهٔ شماره' }).click()
}

test('a guest buys a best-seller once, however the answers come, and copies the code that arrives', async () => {
  const { page, backend } = await openApp({ path: '/store/virtual-numbers' })
  backend.clock.freeze()
  await page.clock.install()
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await page.getByTestId('best-seller-telegram-ID').click()
  await signInByHand(page, backend, mobile)

  const buy = page.getByTestId('number-buy')
  await buy.waitFor()
  backend.wallets.add(customerOf(backend), 'deposit', 500_000)
  // The browser itself sends it again, on each connection that it had kept open.
  backend.script.add({ path: '/virtual-numbers/orders', drop: 'answer', times: 100 })
  await buy.click()
  await page.getByTestId('number-order-error').getByText('اتصال اینترنت برقرار نیست').waitFor()
  backend.script.clear()
  await buy.dblclick()
  await page.getByTestId('pay-go').waitFor()
  await expect.poll(() => buy.count()).toBe(0)
  expect(backend.orders.of(customerOf(backend))).toHaveLength(1)

  await payAndOpenNumber(page)
  await page.getByText('در حال آماده‌سازی شماره').waitFor()
  await letPass(page, backend, 3)
  await page.getByText('منتظر رسیدن کد…').waitFor()
  await page.getByTestId('phone-number').click()
  await expect.poll(() => page.evaluate(() => navigator.clipboard.readText())).toMatch(/^\+62\d+$/)
  await letPass(page, backend, 15)
  const code = page.getByTestId('sms-code')
  await code.click()
  await page.getByText('کد کپی شد').waitFor()
  const copied = await page.evaluate(() => navigator.clipboard.readText())
  expect(copied).toMatch(/^\d{5}$/)

  await page.getByRole('button', { name: 'پنهان کردن' }).click()
  await code.waitFor({ state: 'detached' })
  expect(await page.content()).not.toContain(copied)
})

test('a number that waits for the bank asks for no second payment', async () => {
  const { page, backend, address } = await openApp({ path: '/orders', signedIn: mobile })
  backend.clock.freeze()
  const items = [{ title: 'شمارهٔ تلگرام', quantity: 1, subtotal: 140_000 }]
  const order = backend.orders.create(customerOf(backend), { family: 'virtual_number', title: 'شمارهٔ تلگرام', items })
  const activation = { awaiting_payment: true, order_id: order.id }
  backend.script.add({ path: '/virtual-numbers/activations/*', data: { activation: { activation } }, times: 100 })
  await page.goto(`${address}/virtual-numbers/vn1`)
  const pay = page.getByRole('button', { name: 'پرداخت سفارش' })
  await pay.waitFor()

  const payment = backend.payments.payOrder(order, { method: 'gateway', useWallet: false })
  backend.payments.answerBank(payment, 'later')
  await page.reload()
  await page.getByText('در حال بررسی پرداخت').waitFor()
  await expect.poll(() => pay.count()).toBe(0)
})

test('a number is cancelled as the network goes: later its price is in the wallet, and order and home show it without a push', async () => {
  const { page, backend } = await openApp({ path: '/home', signedIn: mobile })
  backend.clock.freeze()
  await page.clock.install()
  backend.wallets.add(customerOf(backend), 'deposit', 500_000)
  await page.route('**/backend/push/*', (route) => route.abort())
  await page.reload()
  await page.getByRole('button', { name: /^شماره مجازی،/ }).click()
  await page.getByTestId('best-seller-telegram-ID').click()
  await page.getByTestId('number-buy').click()
  await payAndOpenNumber(page)
  await letPass(page, backend, 3)
  await page.getByTestId('number-cancel').click()
  // The browser itself sends it again, on each connection that it had kept open.
  backend.script.add({ path: '/virtual-numbers/activations/*', method: 'POST', drop: 'answer', times: 100 })
  await page.getByRole('dialog').getByRole('button', { name: 'لغو شماره' }).click()
  await page.getByTestId('number-status').getByText('در حال لغو').waitFor()
  await page.context().setOffline(true)
  await letPass(page, backend, 180)
  await page.context().setOffline(false)
  await letPass(page, backend, 10)
  const refund = page.getByTestId('number-refund')
  await refund.getByText('500,000').waitFor()

  await page.goBack()
  await refund.waitFor({ state: 'hidden' })
  await page.getByText('بازگشت وجه').filter({ visible: true }).first().waitFor()
  const wallet = page.getByRole('button', { name: 'موجودی کیف پول' })
  while (!(await wallet.isVisible())) await page.goBack()
  await wallet.and(page.getByRole('button', { name: '500,000' })).waitFor()
})

test('a session that ends in the checkout leads back to it, and a restart in the payment back to that', async () => {
  const { page, backend } = await openApp({ path: '/store/virtual-numbers/telegram', signedIn: mobile })
  await page.getByTestId('country-6').click()
  const buy = page.getByTestId('number-buy')
  await buy.waitFor()
  endSessionWith(backend, '/virtual-numbers/orders')
  await buy.click()
  await signInByHand(page, backend, mobile)
  await buy.click()
  await page.getByTestId('pay-go').waitFor()
  // The phone may end the application while the bank's page is open.
  await page.reload()
  await page.getByTestId('pay-go').waitFor()
  expect(backend.orders.of(customerOf(backend)).map(({ total }) => total)).toEqual([140_000])
})

test('a service with numbers of the whole world draws its countries as one comes near them', async () => {
  const { page, backend } = await openApp({ path: '/backend/legal/about' })
  const countries = Array.from({ length: 190 }, (_, index) => ({
    id: index + 1,
    name: `کشور ${index + 1}`,
    available: true,
  }))
  const service = { id: 1, slug: 'telegram', name: 'تلگرام' }
  backend.script.add({ path: '/virtual-numbers/services/*', data: { service, countries } })
  await page.goto(new URL('/store/virtual-numbers/telegram', page.url()).href)
  const rows = page.getByTestId(/^country-\d+$/)
  // More than fit on the screen, so that nobody sees them come.
  await expect.poll(() => rows.count()).toBeGreaterThan(10)
  expect(await rows.count()).toBeLessThan(100)
  await expect
    .poll(async () => {
      await rows.last().scrollIntoViewIfNeeded()
      return rows.count()
    })
    .toBe(190)
  await page.getByTestId('country-search').fill('کشور 187')
  await expect.poll(() => rows.count()).toBe(1)
})
