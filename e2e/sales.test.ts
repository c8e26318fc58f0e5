import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { LocalBackend } from '#backend/create-backend.ts'
import { comeBack } from './helpers/come-back.ts'
import { endSessionWith } from './helpers/end-session-with.ts'
import { fingerOn } from './helpers/finger-on.ts'
import { openApp } from './helpers/open-app.ts'
import { signInByHand } from './helpers/sign-in.ts'

const mobile = '09351112233'
const form = '/store/gift-cards/uusd-gift-card?direction=sell'
const code = 'XK7M-42QD-9RTL'

async function askPrice(page: Page, amount = '25') {
  await page.getByTestId('sell-amount').fill(amount)
  await page.getByTestId('sell-quote').click()
  await page.getByTestId('sell-price-card').waitFor()
}

const salesOf = (backend: LocalBackend) => backend.sales.of(backend.accounts.byMobile(mobile)!)

test('a code is sold once, however the answers come, and followed to its payout at the bank', async () => {
  const { page, backend } = await openApp({ path: form, signedIn: mobile })
  await askPrice(page)
  await page.getByTestId('sell-voucher').fill(code)
  await page.getByTestId('sell-method-bank').click()
  await page.getByTestId('sell-submit').click()
  await page.getByTestId('sell-account-error').waitFor()
  await page.getByTestId('sell-iban').fill('IR05 0170 0000 0012 3456 7890 12')
  await page.getByTestId('bank-known').getByText('بانک ملی ایران').waitFor()

  // The browser itself sends it again, on each connection that it had kept open.
  backend.script.add({ path: '/sales', method: 'POST', drop: 'answer', times: 100 })
  await page.getByTestId('sell-submit').click()
  await page.getByText('اتصال اینترنت برقرار نیست').waitFor()
  backend.script.clear()
  backend.script.add({ path: '/sales', method: 'POST', delay: 500 })
  await page.getByTestId('sell-submit').dblclick()

  const status = page.getByTestId('sale-status')
  await status.getByText('در حال بررسی کد').waitFor()
  backend.clock.advance(15)
  await status.getByText('در انتظار واریز').waitFor()
  backend.clock.advance(30)
  await status.getByText('پرداخت شد').waitFor()
  await page.getByTestId('sale-payout-reference').waitFor()
  await expect.poll(() => page.getByTestId('sale-step-done').count()).toBe(3)
  expect(salesOf(backend)).toHaveLength(1)

  await page.goBack()
  await expect.poll(() => page.getByTestId('sell-voucher').inputValue()).toBe('')
  await askPrice(page, '30')
  await page.getByTestId('sell-voucher').fill(code)
  await page.getByTestId('sell-submit').click()
  await page.getByText('این کد پیش‌تر برای فروش ثبت شده است').waitFor()
})

test('an account that is remembered too late does not stand beside the card that was typed', async () => {
  const { page, backend, address } = await openApp({ signedIn: true })
  const letThrough = backend.script.hold('/sales/payout-account')
  await page.goto(address + form)
  await page.getByTestId('sell-method-bank').click()
  await page.getByTestId('sell-card').fill('6037991123456786')
  const answer = page.waitForResponse((response) => response.url().endsWith('/sales/payout-account'))
  letThrough()
  await (await answer).finished()
  await askPrice(page)
  await page.getByTestId('sell-voucher').fill(code)
  await page.getByTestId('sell-submit').click()
  await page.getByTestId('sale-status').waitFor()
  const sale = backend.log.requests.find(({ method, path }) => method === 'POST' && path === '/sales')
  expect(sale?.body).toMatchObject({ card: '6037991123456786' })
  expect(sale?.body).not.toHaveProperty('iban')
})

test.each(['12,5', '۱۲/۵', '۱۲،۵'])('the amount "%s" typed letter by letter is twelve and a half', async (amount) => {
  const { page } = await openApp({ path: form })
  await page.getByTestId('sell-amount').pressSequentially(amount)
  await page.getByTestId('sell-quote').click()
  await page.getByTestId('sell-price-card').getByText('12.5 UUSD').waitFor()
})

test('a sale that is on its way when maintenance begins opens all the same', async () => {
  const { page, backend } = await openApp({ path: form, signedIn: mobile })
  await page.clock.install()
  await page.getByTestId('sell-amount').waitFor()
  // The configuration is asked for again when it is older.
  await page.clock.fastForward(61_000)
  await askPrice(page)
  await page.getByTestId('sell-voucher').fill(code)
  const letThrough = backend.script.hold('/sales')
  await page.getByTestId('sell-submit').click()
  backend.startConfig.show('maintenance')
  await comeBack(page)
  const retry = page.getByRole('button', { name: 'تلاش دوباره' })
  await retry.waitFor()
  const answer = page.waitForResponse((response) => response.url().endsWith('/sales'))
  letThrough()
  await (await answer).finished()
  backend.startConfig.show('normal')
  await retry.click()
  await page.getByTestId('sale-status').waitFor()
})

test('a guest signs in on the way and sells the code that was typed before; the money comes into the wallet', async () => {
  const { page, backend } = await openApp({ path: form })
  await askPrice(page)
  await page.getByTestId('sell-voucher').fill(code)
  await page.getByTestId('sell-sign-in').click()
  await signInByHand(page, backend, mobile)

  const offer = await page.getByTestId('sell-price-card').textContent()
  await page.getByTestId('sell-submit').click()
  await page.getByTestId('sale-status').waitFor()
  backend.clock.advance(15)
  await page.getByTestId('sale-status').getByText('پرداخت شد').waitFor()
  const received = backend.wallets.balance(backend.accounts.byMobile(mobile)!)
  expect(received).toBe(salesOf(backend)[0]!.offer.total)
  expect(offer).toContain(received.toLocaleString('en'))
})

test('when the session ends, code and account leave the form', async () => {
  const { page, backend } = await openApp({ path: form, signedIn: true })
  await page.getByTestId('sell-method-bank').click()
  const iban = page.getByTestId('sell-iban')
  await expect.poll(() => iban.inputValue()).toBe('05 0170 0000 0012 3456 7890 12')
  await askPrice(page)
  await page.getByTestId('sell-voucher').fill(code)
  endSessionWith(backend, '/sales')
  await page.getByTestId('sell-submit').click()
  await page.getByText('از این دستگاه خارج شده‌اید').waitFor()
  await page.getByTestId('sell-quote').waitFor()
  await expect
    .poll(() => Promise.all([iban.inputValue(), page.getByTestId('sell-voucher').inputValue()]))
    .toEqual(['', ''])
})

test('a refused code says why, and the list of sales leads there', async () => {
  const { page } = await openApp({ path: '/account', signedIn: true })
  await page.getByTestId('account-sales').click()
  await page.getByText('رد شد', { exact: true }).click()
  await page.getByTestId('sale-rejection').getByText('موجودی این کارت').waitFor()
  await expect.poll(() => page.getByTestId('sale-step-failed').count()).toBe(1)
})

test('buying needs nothing of the sell side, which can be had again when it got lost on the way', async () => {
  const { page, address, errors } = await openApp()
  await page.route('**/SellCodeForm*.js', (route) => route.abort())
  await page.goto(`${address}/store/gift-cards/uusd-gift-card`)
  await page.getByTestId('product-quote').waitFor()
  await page.getByTestId('direction-sell').click()
  await page.getByText('اتصال برقرار نیست').waitFor()
  await page.unroute('**/SellCodeForm*.js')
  await page.getByRole('button', { name: 'تلاش دوباره' }).click()
  await page.getByTestId('direction-sell').click()
  await page.getByTestId('sell-amount').waitFor()
  errors.length = 0
})

test('a double tap on the way to the price does not sell the code', async () => {
  const { page } = await openApp({ path: form, signedIn: mobile })
  await page.getByTestId('sell-amount').fill('25')
  await page.getByTestId('sell-voucher').fill(code)
  const tap = await fingerOn(page.getByTestId('sell-quote'))
  const submit = page.getByTestId('sell-submit')
  await tap(0)
  await submit.waitFor()
  await tap(0.3)
  await expect.poll(() => submit.getAttribute('aria-busy')).toBe('false')
  await tap(1)
  await page.getByTestId('sale-status').waitFor()
})
