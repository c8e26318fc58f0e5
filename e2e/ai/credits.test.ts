import { expect, test } from 'vitest'
import { creditPackages } from '#backend/ai/hub/offers.ts'
import { money } from '#backend/core/money.ts'
import { addressOf } from '../helpers/address-of.ts'
import { comeBack } from '../helpers/come-back.ts'
import { openApp } from '../helpers/open-app.ts'
import { pageOpenedBy } from '../helpers/page-opened-by.ts'

const mobile = '09351112233'

test('credits that are bought and paid for show on every page, and are ordered once', async () => {
  const { page, backend } = await openApp({ path: '/ai', signedIn: mobile })
  const customer = backend.accounts.byMobile(mobile)!
  backend.wallets.add(customer, 'deposit', 100_000)
  const noCredit = page.getByText('اعتباری برای گفت‌وگو ندارید')

  const gift = page.getByTestId('ai-gift-chip')
  await gift.click()
  await gift.waitFor({ state: 'detached' })
  await expect.poll(() => noCredit.count()).toBe(0)
  backend.credits.charge(backend.credits.reserve(customer, 50))
  await comeBack(page)
  await noCredit.click()

  await page.getByTestId('ai-package-credits_300').getByRole('button', { name: 'خرید' }).click()
  backend.script.add({ path: '/ai/credits', drop: 'answer', times: 100 })
  await page.getByTestId('ai-purchase-order').click()
  await page.getByText('اتصال اینترنت برقرار نیست').waitFor()
  backend.script.clear()
  await page.getByTestId('ai-purchase-order').click()
  await page.getByTestId('pay-go').click()
  await page.getByTestId('payment-success').waitFor()
  expect(backend.orders.of(customer)).toHaveLength(1)

  await page.goBack()
  const total = page.getByTestId('ai-credits-total')
  await expect.poll(() => total.textContent()).toBe('300')
  await page.goBack()
  await expect.poll(() => addressOf(page)).toBe('/ai')
  await noCredit.waitFor({ state: 'detached' })
  await page.getByRole('navigation').getByText('خانه').click()
  await page.getByText('اعتبار هوش مصنوعی: 300 اعتبار').waitFor()
})

test('a subscription that the bank confirms late is ordered and paid once, though tried again', async () => {
  const { page, backend } = await openApp({ path: '/ai/account', signedIn: mobile })
  backend.clock.freeze()
  const order = async () => {
    await page.getByTestId('ai-plan-plus').getByRole('button', { name: 'خرید' }).click()
    await page.getByTestId('ai-purchase-order').click()
  }
  await order()
  const bank = await pageOpenedBy(page.getByTestId('pay-go'))
  await bank.getByRole('button', { name: /دیرهنگام/ }).click()
  await page.getByTestId('payment-pending').waitFor()
  await page.goBack()
  await page.getByTestId('payment-pending').waitFor({ state: 'detached' })

  await order()
  await page.getByTestId('payment-pending').waitFor()
  backend.clock.advance(10)
  await page.getByTestId('payment-success').waitFor()
  expect(backend.orders.of(backend.accounts.byMobile(mobile)!)).toHaveLength(1)

  // Before one pays for another plan, the sheet says what becomes of this one.
  await page.goBack()
  await page.getByTestId('ai-plan-pro').getByRole('button', { name: 'خرید' }).click()
  await page.getByTestId('ai-purchase-note').getByText('Plus').waitFor()
  await page.getByTestId('ai-purchase-order').click()
  const again = await pageOpenedBy(page.getByTestId('pay-go'))
  await again.getByRole('button', { name: 'پرداخت', exact: true }).click()
  await page.getByTestId('payment-success').waitFor()
  await page.goBack()
  await page.getByTestId('ai-subscription-pro').getByText('فعال').waitFor()
  await page.getByTestId('ai-subscription-plus').getByText('شروع دوره').waitFor()
})

test('a price that has risen while the page was open is told before it is paid', async () => {
  const { page, backend, address } = await openApp({ signedIn: mobile })
  const [offer] = creditPackages
  const packages = [{ ...offer!.json, price: money(1_000) }]
  backend.script.add({ path: '/ai/overview', data: { credits: { total: '0' }, packages }, times: 10 })
  await page.goto(`${address}/ai/account`)
  await page.getByText('1,000').first().waitFor()
  await page.getByRole('button', { name: 'خرید' }).click()
  await page.getByTestId('ai-purchase-order').click()
  await page.getByTestId('pay-price-changed').getByText('1,000').waitFor()
})

test('something that is no longer sold goes from the page, while the sheet says why', async () => {
  const { page, backend } = await openApp({ path: '/ai/account', signedIn: true })
  const plan = page.getByTestId('ai-plan-plus')
  await plan.getByRole('button', { name: 'خرید' }).click()
  backend.script.add({ path: '/ai/subscriptions', status: 409, code: 'PRODUCT_UNAVAILABLE', message: 'فروخته نمی‌شود.' })
  backend.script.add({ path: '/ai/overview', data: { credits: { total: '7' } } })
  await page.getByTestId('ai-purchase-order').click()
  await page.getByText('فروخته نمی‌شود.').waitFor()
  await plan.waitFor({ state: 'detached' })
  await page.getByTestId('ai-purchase-order').waitFor()
  await page.goBack()
  await page.getByText('فعلاً طرحی برای خرید نیست').waitFor()
})
