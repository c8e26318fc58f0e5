import { expect, test } from 'vitest'
import { buy } from '#backend/market/buy.ts'
import { openApp } from '../helpers/open-app.ts'
import { press } from '../helpers/press.ts'
import { whenReachable } from '../helpers/when-reachable.ts'

const mobile = '09351112233'

const screenshot = {
  name: 'خطا.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
}

/** A customer with money and an unpaid order, on its page. */
async function openMarketOrder(offer: string, quantity = 1) {
  const { page, backend, address } = await openApp({ signedIn: mobile })
  const customer = backend.accounts.byMobile(mobile)!
  backend.wallets.add(customer, 'deposit', 20_000_000)
  const order = buy(backend.market, customer, { offer, quantity })
  const payNow = () => backend.payments.payOrder(order.checkout, { method: 'wallet', useWallet: true })
  const balance = () => backend.wallets.balance(customer)
  return { page, backend, address, order, payNow, balance, path: `${address}/market/orders/${order.id}` }
}

test('a buyer pays, follows the order, copies the code, confirms it and reviews the seller', async () => {
  const { page, order, path } = await openMarketOrder('ofr-steam-10-us-arman', 2)
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await page.goto(path)
  await press(page, 'پرداخت سفارش')
  await page.getByTestId('pay-go').click()
  await page.getByTestId('payment-success').waitFor()
  await page.getByText('خرید شما آماده است.').waitFor()
  await page.getByTestId('payment-bought').click()

  const summary = page.getByTestId('market-order-summary')
  await summary.getByText('مبلغ نزد وارنلو است').waitFor()
  await page.getByTestId('unit-2').getByRole('button').click()
  await page.getByTestId('unit-code').getByText(order.units[1]!.content!).waitFor()
  await press(page, 'کپی')
  await page.getByText('کپی شد.').waitFor()
  await expect.poll(() => page.evaluate(() => navigator.clipboard.readText())).toBe(order.units[1]!.content)
  await page.goBack()
  await page.getByTestId('unit-code').waitFor({ state: 'detached' })

  await press(page, 'همه‌چیز درست است')
  await page.getByText(/این کدها را روی این گوشی باز نکرده‌اید: .?#1/).waitFor()
  await press(page, 'بله، تأیید می‌کنم')
  await summary.getByText('تکمیل شد').waitFor()
  await expect.poll(() => page.getByRole('button', { name: 'گزارش مشکل' }).count()).toBe(0)

  await press(page, 'ثبت نظر دربارهٔ فروشنده')
  await page.getByTestId('review-satisfied').click()
  await page.getByLabel('توضیح (اختیاری)').fill('کد همان لحظه رسید.')
  await press(page, 'ثبت نظر')
  await page.getByText('ممنون! نظر شما').waitFor()
  expect(order.review).toMatchObject({ isPositive: true, body: 'کد همان لحظه رسید.' })
})

test('with large text the number of an order still shows whole and unshrunk on the narrowest phone', async () => {
  const { page } = await openApp({ path: '/market/orders/MK-204048', signedIn: true })
  await page.setViewportSize({ width: 320, height: 640 })
  await page.addStyleTag({ content: 'html { font-size: 150% !important }' })
  const number = page.getByTestId('market-order-summary').getByText('MK-204048')
  const share = () => number.evaluate((text) => text.getBoundingClientRect().width / text.scrollWidth)
  await expect.poll(share).toBeGreaterThan(0.95)
})

test('back from paying, an order no longer asks to be paid', async () => {
  const { page, path } = await openMarketOrder('ofr-steam-10-us-arman')
  await page.goto(path)
  await press(page, 'پرداخت سفارش')
  await page.getByTestId('pay-go').click()
  await page.getByTestId('payment-success').waitFor()
  await page.goBack()
  await page.goBack()
  await page.getByTestId('market-order-summary').getByText('تحویل شد').waitFor()
  await expect.poll(() => page.getByText('هنوز پرداخت نشده است').count()).toBe(0)
})

test('a problem whose report got no answer is reported once, staff answers, and the money comes back', async () => {
  const { page, backend, address, order, payNow, balance, path } = await openMarketOrder('ofr-steam-10-us-arman', 2)
  payNow()
  const callsBefore = backend.log.requests.length
  await page.goto(path)
  await press(page, 'گزارش مشکل')
  await page.getByTestId('problem-reason').click()
  await page.getByTestId('problem-reason-invalid_code').click()
  await page.getByTestId('problem-text').fill('خطا داد   ')
  await page.getByTestId('problem-send').click()
  await page.getByText('شرح مشکل را کامل‌تر بنویسید').waitFor()
  await page.getByTestId('problem-text').fill('کد دوم خطای نامعتبر می‌دهد.')
  await page.getByTestId('problem-unit-2').click()
  const chooser = page.waitForEvent('filechooser')
  await page.getByTestId('problem-attach').click()
  await page.getByText('افزودن فایل').click()
  await (await chooser).setFiles(screenshot)
  await page.getByTitle('حذف خطا.png').waitFor()
  backend.script.add({ path: `/market/orders/${order.id}/disputes`, method: 'POST', drop: 'answer', times: 100 })
  await page.getByTestId('problem-send').click()

  await page.getByTestId('dispute-summary').getByText('در حال بررسی').waitFor()
  expect(backend.market.disputes.of(order.buyer)).toHaveLength(1)
  await page.getByTestId('dispute-message-buyer').getByRole('button', { name: 'تصویر' }).click()
  await page.getByRole('dialog').locator('img').waitFor()
  await page.goBack()

  await whenReachable(backend, callsBefore)
  backend.clock.advance(20)
  await page.getByTestId('dispute-message-staff').getByText('از فروشنده توضیح خواستیم').waitFor()
  await page.getByTestId('dispute-text').fill('ممنون، منتظرم.')
  await page.getByTestId('dispute-send').click()
  await page.getByTestId('dispute-message-buyer').getByText('ممنون، منتظرم.').waitFor()

  const before = balance()
  backend.clock.advance(40)
  await page.getByText('این پرونده بسته شده است.').waitFor()
  expect(balance()).toBe(before + order.unitPrice)
  await page.goto(`${address}/wallet`)
  await page
    .getByTestId('wallet-transaction')
    .getByText(`+${order.unitPrice.toLocaleString('en')}`)
    .waitFor()
})
