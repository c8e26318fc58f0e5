import type { Page, Route } from 'playwright-core'
import { expect, test } from 'vitest'
import type { LocalBackend } from '#backend/create-backend.ts'
import { addressOf } from './helpers/address-of.ts'
import { endSessionWith } from './helpers/end-session-with.ts'
import { openApp } from './helpers/open-app.ts'
import { pageOpenedBy } from './helpers/page-opened-by.ts'
import { signInByHand } from './helpers/sign-in.ts'

const mobile = '09351112233'
const code = 'XK7M-42QD-9RTL'

/** A customer with an unpaid order of 300,000 toman, on its page. */
async function openUnpaidOrder({ balance = 0, query = '' } = {}) {
  const { page, backend, address, errors } = await openApp({ signedIn: mobile })
  backend.clock.freeze()
  const customer = backend.accounts.byMobile(mobile)!
  if (balance > 0) backend.wallets.add(customer, 'deposit', balance)
  const order = backend.orders.create(customer, {
    family: 'gift_card',
    title: 'گیفت کارت اپل ۵ دلاری',
    items: [{ title: 'گیفت کارت اپل', subtotal: 300_000 }],
    deliver: () => [
      { id: 'ful1', state: 'delivered', stateLabel: 'تحویل شد', content: { kind: 'codes', codes: [{ code }] } },
    ],
  })
  await page.goto(`${address}/orders/${order.id}${query}`)
  const paymentRequests = () => backend.log.requests.filter(({ path }) => path.endsWith(`/${order.id}/payments`))
  return { page, backend, address, customer, order, errors, paymentRequests }
}

/** Payments are made from now on, but the phone doesn't hear of them. */
const loseAnswersOfPayments = (backend: LocalBackend) =>
  // The browser itself sends them again, on each connection that it had kept open.
  backend.script.add({ path: '/orders/*', method: 'POST', drop: 'answer', times: 100 })

/** From the payment's result to the code. */
async function seeDeliveredCode(page: Page, backend: LocalBackend) {
  await page.getByTestId('payment-success').waitFor()
  await page.getByTestId('payment-primary').click()
  await seeCodeOfOrder(page, backend)
}

async function seeCodeOfOrder(page: Page, backend: LocalBackend) {
  await page.getByText('در حال پردازش').waitFor()
  backend.clock.advance(5)
  await page.getByRole('button', { name: 'نمایش کد' }).click()
  await expect.poll(() => page.getByTestId('delivery-code-0').textContent()).toContain(code)
}

/** The press closes the bank's page, sometimes before it counts as done. */
async function leaveBank(bank: Page) {
  const closed = bank.waitForEvent('close')
  const press = bank.getByRole('button', { name: 'بستن بدون پرداخت' }).click()
  await press.catch(() => {})
  await closed
}

test('an order paid at the bank is charged once, however its answers come, and shows its code', async () => {
  const { page, backend, order, paymentRequests } = await openUnpaidOrder({ query: '?pay=1' })
  loseAnswersOfPayments(backend)
  await page.getByTestId('pay-go').click()
  await page.getByText('اتصال اینترنت برقرار نیست').waitFor()
  backend.script.clear()

  const bank = await pageOpenedBy(page.getByTestId('pay-go'))
  await bank.getByRole('button', { name: 'پرداخت', exact: true }).click()
  await seeDeliveredCode(page, backend)
  const keys = paymentRequests().map(({ headers }) => headers['idempotency-key'])
  expect(keys.length).toBeGreaterThan(1)
  expect(new Set(keys).size).toBe(1)
  expect(backend.wallets.balance(order.customer)).toBe(0)
})

test('an order paid from the wallet is charged once and shows its code, though no answer comes', async () => {
  const { page, backend, customer } = await openUnpaidOrder({ balance: 1_000_000 })
  await page.getByRole('button', { name: 'پرداخت', exact: true }).click()
  loseAnswersOfPayments(backend)
  await page.getByTestId('pay-go').dblclick()
  await page.getByTestId('pay-go').waitFor({ state: 'detached' })
  await seeCodeOfOrder(page, backend)
  expect(backend.wallets.balance(customer)).toBe(700_000)
})

test('a payment that arrives after its sheet was closed still changes the order', async () => {
  const { page, backend, customer, order } = await openUnpaidOrder({ balance: 300_000 })
  const pay = page.getByRole('button', { name: 'پرداخت', exact: true })
  await pay.click()
  const letThrough = backend.script.hold(`/orders/${order.id}/payments`)
  await page.getByTestId('pay-go').click()
  await page.goBack()
  await page.getByTestId('pay-go').waitFor({ state: 'detached' })
  letThrough()
  await page.getByText('در حال پردازش').waitFor()
  await expect.poll(() => pay.count()).toBe(0)
  expect(backend.wallets.balance(customer)).toBe(0)
})

test('an order paid again while the first payment is still on its way is charged once', async () => {
  const { page, backend, customer, order, paymentRequests } = await openUnpaidOrder({ balance: 1_000_000 })
  const pay = page.getByRole('button', { name: 'پرداخت', exact: true })
  await pay.click()
  const letFirstThrough = backend.script.hold(`/orders/${order.id}/payments`)
  await page.getByTestId('pay-go').click()
  await page.goBack()
  await pay.click()
  await page.getByTestId('pay-go').click()
  await seeDeliveredCode(page, backend)
  letFirstThrough()
  await expect.poll(() => paymentRequests().map(({ status }) => status)).toEqual([409, 200])
  expect(backend.wallets.balance(customer)).toBe(700_000)
})

test('a bank page that the browser keeps shut opens with the next press', async () => {
  const { page, paymentRequests } = await openUnpaidOrder({ query: '?pay=1' })
  await page.getByTestId('pay-go').waitFor()
  await page.evaluate(() => {
    const { open } = window
    window.open = () => {
      window.open = open
      return null
    }
  })
  await page.getByTestId('pay-go').click()
  await page.getByText('دکمه را دوباره بزنید').waitFor()
  const bank = await pageOpenedBy(page.getByTestId('pay-go'))
  await bank.getByRole('button', { name: 'پرداخت', exact: true }).click()
  await page.getByTestId('payment-success').waitFor()
  expect(paymentRequests()).toHaveLength(1)
})

test('where pages open only within a press, the first one leads to the bank, and none stays for a payment that fails', async () => {
  const { page, backend, paymentRequests } = await openUnpaidOrder({ query: '?pay=1' })
  await page.getByTestId('pay-go').waitFor()
  await page.evaluate(() => {
    const { open } = window
    let isPressed = false
    const press = () => {
      isPressed = true
      setTimeout(() => {
        isPressed = false
      })
    }
    addEventListener('click', press, true)
    Object.assign(window, { GestureEvent: Event, open: (...page: [string]) => (isPressed ? open(...page) : null) })
  })
  backend.script.add({ path: '/orders/*', method: 'POST', status: 500 })
  const unused = await pageOpenedBy(page.getByTestId('pay-go'))
  await expect.poll(() => unused.isClosed()).toBe(true)

  const bank = await pageOpenedBy(page.getByTestId('pay-go'))
  await bank.getByRole('button', { name: 'پرداخت', exact: true }).click()
  await page.getByTestId('payment-success').waitFor()
  expect(paymentRequests().map(({ status }) => status)).toEqual([500, 200])
})

test('a payment sheet that does not arrive can be given up, and its failure is told', async () => {
  const { page, errors } = await openUnpaidOrder()
  const held: Route[] = []
  await page.route('**/OverlayLayer*.js', (route) => void held.push(route))
  await page.reload()
  const pay = page.getByRole('button', { name: 'پرداخت', exact: true })
  await pay.click()
  await page.goBack()
  // Nothing covers the order any more.
  await pay.click()
  await Promise.all(held.map((route) => route.abort()))
  await page.getByText('اتصال اینترنت برقرار نیست').waitFor()
  errors.length = 0
})

test('a payment that the bank refuses leaves the order to be paid', async () => {
  const { page, backend, customer } = await openUnpaidOrder({ balance: 100_000 })
  await page.getByRole('button', { name: 'پرداخت', exact: true }).click()
  await page.getByTestId('pay-method-gateway').click()
  await page.getByRole('switch').click()
  const bank = await pageOpenedBy(page.getByTestId('pay-go'))
  await bank.getByText('200,000').waitFor()
  await bank.getByRole('button', { name: 'پرداخت ناموفق' }).click()
  await page.getByTestId('payment-failed').waitFor()
  await page.getByTestId('payment-primary').click()
  await page.getByRole('button', { name: 'پرداخت', exact: true }).waitFor()
  expect(backend.wallets.balance(customer)).toBe(100_000)
})

test('while the bank has yet to confirm a payment, nobody can pay again; then the code comes without a message', async () => {
  const { page, backend, customer } = await openUnpaidOrder({ query: '?pay=1' })
  await page.route('**/backend/push/**', (route) => route.abort())
  const bank = await pageOpenedBy(page.getByTestId('pay-go'))
  await bank.getByRole('button', { name: 'تأیید دیرهنگام' }).click()
  await page.getByTestId('payment-pending').waitFor()
  await page.getByTestId('payment-primary').click()
  await page.getByTestId('payment-result').waitFor({ state: 'detached' })
  await page.getByText('در حال بررسی پرداخت').waitFor()
  await expect.poll(() => page.getByRole('button', { name: /^(پرداخت|لغو سفارش)$/ }).count()).toBe(0)

  backend.clock.advance(10)
  await page.getByText('در حال پردازش').waitFor()
  backend.clock.advance(5)
  await page.getByRole('button', { name: 'نمایش کد' }).waitFor()
  expect(backend.wallets.balance(customer)).toBe(0)
})

test('whoever buys again what the bank has yet to confirm is told so, and led to it', async () => {
  const { page, backend, customer, order } = await openUnpaidOrder({ query: '?pay=1' })
  const bank = await pageOpenedBy(page.getByTestId('pay-go'))
  await bank.getByRole('button', { name: 'تأیید دیرهنگام' }).click()
  await page.getByTestId('payment-pending').waitFor()
  const { family, title, items } = order
  const again = backend.orders.create(customer, { family, title, items })
  // On a second phone, which knows no more than one that was signed out.
  const { page: other } = await openApp({ path: `/orders/${again.id}?pay=1`, signedIn: customer.mobile })
  await other.getByTestId('pay-earlier-order').getByRole('button').click()
  await other.getByText('در حال بررسی پرداخت').waitFor()
  expect(addressOf(other)).toBe(`/orders/${order.id}`)
})

test('a payment that was left at the bank is gone on with, though the phone has ended the application meanwhile', async () => {
  const { page, backend, paymentRequests } = await openUnpaidOrder({ query: '?pay=1' })
  const left = await pageOpenedBy(page.getByTestId('pay-go'))
  await page.reload()
  await page.getByTestId('payment-pending').waitFor()
  await leaveBank(left)
  await page.getByTestId('payment-primary').click()
  await page.getByRole('button', { name: 'پرداخت', exact: true }).click()

  const bank = await pageOpenedBy(page.getByTestId('payment-to-bank'))
  await bank.getByRole('button', { name: 'پرداخت', exact: true }).click()
  await seeDeliveredCode(page, backend)
  expect(paymentRequests()).toHaveLength(1)
})

test("whoever leaves the bank's page can pay in another way, also with what that payment had set aside", async () => {
  const { page, backend, customer } = await openUnpaidOrder({ balance: 100_000, query: '?pay=1' })
  await page.getByRole('switch').click()
  const left = await pageOpenedBy(page.getByTestId('pay-go'))
  await leaveBank(left)
  await page.getByTestId('payment-pending').waitFor()
  backend.wallets.add(customer, 'deposit', 200_000)
  await page.getByTestId('payment-other-way').click()
  await page.getByTestId('pay-method-wallet').click()
  await page.getByTestId('pay-go').click()
  await seeDeliveredCode(page, backend)
  expect(backend.wallets.balance(customer)).toBe(0)
})

test('whoever pays an order that has lapsed meanwhile reads that nothing was bought, and finds the money', async () => {
  const { page, backend } = await openUnpaidOrder()
  backend.clock.advance(20 * 60)
  await page.getByRole('button', { name: 'پرداخت', exact: true }).click()
  const bank = await pageOpenedBy(page.getByTestId('pay-go'))
  backend.clock.advance(11 * 60)
  await bank.getByRole('button', { name: 'پرداخت', exact: true }).click()
  await page.getByTestId('payment-refunded').waitFor()
  await page.getByText('چیزی خریداری نشد').waitFor()
  await page.getByTestId('payment-primary').click()
  await page.getByTestId('wallet-transaction').getByText('+300,000').waitFor()
})

test('when the session ends with the press on "pay", it is said, and signing in leads back to the payment', async () => {
  const { page, backend, customer } = await openUnpaidOrder({ balance: 1_000_000 })
  await page.getByRole('button', { name: 'پرداخت', exact: true }).click()
  await page.getByTestId('pay-go').waitFor()
  endSessionWith(backend, '/orders/*')
  await page.getByTestId('pay-go').click()
  await page.getByText('از این دستگاه خارج شده‌اید').waitFor()
  await signInByHand(page, backend, mobile)
  await page.getByTestId('pay-go').click()
  await seeDeliveredCode(page, backend)
  expect(backend.wallets.balance(customer)).toBe(700_000)
})

test('a code that is made after the payment is one press away, though no message tells of it', async () => {
  const { page, backend } = await openUnpaidOrder({ balance: 300_000, query: '?pay=1' })
  await page.route('**/backend/push/**', (route) => route.abort())
  await page.getByTestId('pay-go').click()
  await page.getByTestId('payment-success').waitFor()
  backend.clock.advance(5)
  await page.getByTestId('payment-bought').click()
  await expect.poll(() => page.getByTestId('delivery-code-0').textContent()).toContain(code)
})
