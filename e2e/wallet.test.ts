import { expect, test } from 'vitest'
import { addressOf } from './helpers/address-of.ts'
import { comeBack } from './helpers/come-back.ts'
import { endSessionWith } from './helpers/end-session-with.ts'
import { openApp } from './helpers/open-app.ts'
import { pageOpenedBy } from './helpers/page-opened-by.ts'
import { press } from './helpers/press.ts'
import { signInByHand } from './helpers/sign-in.ts'
import { whenReachable } from './helpers/when-reachable.ts'

const mobile = '09351112244'

test('a top-up whose answer gets lost is paid once and stands in the wallet', async () => {
  const { page, backend } = await openApp({ path: '/wallet', signedIn: mobile })
  await page.getByText('هنوز تراکنشی ندارید').waitFor()
  await page.getByTestId('wallet-top-up').click()
  const submit = page.getByTestId('top-up-submit')

  await page.getByTestId('top-up-amount').fill('۵۰۰۵۰۰')
  await submit.click()
  await page.getByText('مضربی از').waitFor()

  await page.getByTestId('top-up-preset-500000').click()
  // The browser itself sends it again, on each connection that it had kept open.
  backend.script.add({ path: '/wallet/top-up', method: 'POST', drop: 'answer', times: 100 })
  await submit.click()
  await page.getByText('اتصال اینترنت برقرار نیست').waitFor()
  backend.script.clear()

  const bank = await pageOpenedBy(submit)
  await bank.getByText('500,000').waitFor()
  await bank.getByRole('button', { name: 'پرداخت', exact: true }).click()
  await page.getByTestId('payment-success').waitFor()

  await page.goBack()
  await page.getByTestId('payment-success').waitFor({ state: 'detached' })
  await expect.poll(() => page.getByTestId('wallet-transaction').textContent()).toContain('+500,000')
  await page.getByRole('main').getByText('500,000', { exact: true }).waitFor()
  expect(backend.wallets.movements(backend.accounts.byMobile(mobile)!)).toHaveLength(1)
})

test('a top-up that has failed at the bank is tried again without typing its amount anew', async () => {
  const { page, backend } = await openApp({ path: '/wallet', signedIn: mobile })
  await page.getByTestId('wallet-top-up').click()
  await page.getByTestId('top-up-amount').fill('735000')
  const bank = await pageOpenedBy(page.getByTestId('top-up-submit'))
  await bank.getByRole('button', { name: 'پرداخت ناموفق' }).click()
  await page.getByTestId('payment-failed').waitFor()
  await press(page, 'تلاش دوباره')
  await expect.poll(() => page.getByTestId('top-up-amount').inputValue()).toBe('735000')
  const next = await pageOpenedBy(page.getByTestId('top-up-submit'))
  await next.getByRole('button', { name: 'پرداخت', exact: true }).click()
  await page.getByTestId('payment-success').waitFor()
  expect(backend.wallets.balance(backend.accounts.byMobile(mobile)!)).toBe(735_000)
})

test('a top-up that the phone interrupts at the bank shows its result, not a second one', async () => {
  const { page } = await openApp({ path: '/wallet/top-up', signedIn: mobile })
  await page.getByTestId('top-up-preset-500000').click()
  const bank = await pageOpenedBy(page.getByTestId('top-up-submit'))
  await page.reload()
  await page.getByTestId('payment-pending').waitFor()
  await bank.getByRole('button', { name: 'پرداخت', exact: true }).click()
  await page.getByTestId('payment-success').waitFor()
})

test('a top-up that the bank confirms late stands in the wallet, also for whoever wants to try again', async () => {
  const { page, backend, address } = await openApp({ path: '/wallet', signedIn: mobile })
  backend.clock.freeze()
  await page.getByTestId('wallet-top-up').click()
  await page.getByTestId('top-up-preset-500000').click()
  const bank = await pageOpenedBy(page.getByTestId('top-up-submit'))
  await bank.getByRole('button', { name: /دیرهنگام/ }).click()
  await page.getByTestId('payment-pending').waitFor()
  await page.goBack()
  const row = page.getByTestId('wallet-confirming')
  await row.getByText('500,000').waitFor()

  await page.getByTestId('wallet-top-up').click()
  await page.getByTestId('top-up-confirming').getByRole('button').click()
  await page.getByTestId('payment-pending').waitFor()
  await page.goBack()
  await page.reload()
  await row.waitFor()
  // It is on its way all the same when the server ends the session.
  backend.accounts.endSessions(() => true)
  await page.goto(`${address}/login?redirect=/wallet`)
  await signInByHand(page, backend, mobile)
  await row.waitFor()
  // Nor does it need the phone that paid it: one that forgot it with a sign-out, or a second one.
  const other = await openApp({ path: '/wallet/top-up', signedIn: mobile })
  await other.page.getByTestId('top-up-confirming').getByText('500,000').waitFor()
  backend.clock.advance(10)
  await page.getByTestId('wallet-transaction').getByText('+500,000').waitFor()
  await row.waitFor({ state: 'detached' })
  expect(backend.wallets.balance(backend.accounts.byMobile(mobile)!)).toBe(500_000)
})

test('when the session ends with the press on "pay", it is said, and signing in leads back to the amount', async () => {
  const { page, backend } = await openApp({ path: '/wallet/top-up', signedIn: mobile })
  await page.getByTestId('top-up-preset-500000').click()
  endSessionWith(backend, '/wallet/top-up')
  await page.getByTestId('top-up-submit').click()
  await page.getByText('از این دستگاه خارج شده‌اید').waitFor()
  await signInByHand(page, backend, mobile)
  await expect.poll(() => page.getByTestId('top-up-amount').inputValue()).toBe('500000')
})

test('the wallet shows its balance while its list fails, then all transactions and their orders', async () => {
  const { page, backend, address } = await openApp({ signedIn: true })
  backend.script.add({ path: '/wallet/transactions', status: 500, code: 'SERVER_ERROR' })
  await page.goto(`${address}/wallet`)
  await page.getByTestId('wallet-top-up').waitFor()
  await page.getByRole('button', { name: 'تلاش دوباره' }).click()

  const rows = page.getByTestId('wallet-transaction')
  const lastOnScreen = async () => {
    await rows.last().scrollIntoViewIfNeeded()
    return rows.last().textContent()
  }
  const isAsked = () =>
    backend.log.requests.some(({ path, query }) => path.endsWith('/transactions') && query.page === '2')
  await expect.poll(async () => (await lastOnScreen()) && isAsked()).toBe(true)
  await expect.poll(lastOnScreen).toContain('+500,000')
  // Rows take no taps while their list still scrolls.
  await expect.poll(() => rows.last().evaluate((row) => getComputedStyle(row).pointerEvents)).toBe('auto')
  await rows.last().click()
  await expect.poll(() => addressOf(page)).toMatch(/^\/orders\/VL-/)
})

test('a transaction stays in its own row when a new one comes in above', async () => {
  const { page, backend } = await openApp({ path: '/wallet', signedIn: mobile })
  const customer = backend.accounts.byMobile(mobile)!
  // A page that is still on its way takes the time that passes for a lost connection.
  await page.getByText('هنوز تراکنشی ندارید').waitFor()
  await page.clock.install()
  const rows = page.getByTestId('wallet-transaction')
  const addTransaction = async (amount: number) => {
    backend.wallets.add(customer, 'deposit', amount)
    await page.clock.fastForward(301_000)
    await comeBack(page)
    await expect.poll(() => rows.first().textContent()).toContain(amount.toLocaleString('en'))
  }
  await addTransaction(111_000)
  const row = await rows.first().elementHandle()
  await addTransaction(222_000)
  await expect.poll(() => row!.textContent()).toContain('111,000')
})

test('what another phone pays, and what comes back, shows in the wallet that is open', async () => {
  const { page, backend } = await openApp({ path: '/wallet', signedIn: mobile })
  await whenReachable(backend)
  const customer = backend.accounts.byMobile(mobile)!
  backend.wallets.add(customer, 'deposit', 700_000)
  const items = [{ title: 'گیفت کارت', subtotal: 300_000 }]
  const order = backend.orders.create(customer, { family: 'gift_card', title: 'گیفت کارت', items })
  const balance = (text: string) => page.getByRole('main').getByText(text, { exact: true }).waitFor()
  const latest = () => page.getByTestId('wallet-transaction').first().textContent()

  backend.payments.payOrder(order, { method: 'wallet', useWallet: true })
  await balance('400,000')
  await expect.poll(latest).toContain('پرداخت سفارش')
  backend.orders.refund(order)
  await balance('700,000')
  await expect.poll(latest).toContain('بازگشت وجه')
})
