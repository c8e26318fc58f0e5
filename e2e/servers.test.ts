import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { isUnpaid } from '#backend/core/orders.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { LocalBackend } from '#backend/create-backend.ts'
import { addressOf } from './helpers/address-of.ts'
import { letPass } from './helpers/let-pass.ts'
import { onTop } from './helpers/on-top.ts'
import { openApp } from './helpers/open-app.ts'
import { pageOpenedBy } from './helpers/page-opened-by.ts'
import { signInByHand } from './helpers/sign-in.ts'
import { whenReachable } from './helpers/when-reachable.ts'

async function payAtBank(page: Page, answer = /^پرداخت$/) {
  await page.getByTestId('pay-method-gateway').click()
  const bank = await pageOpenedBy(page.getByTestId('pay-go'))
  await bank.getByRole('button', { name: answer }).click()
}

/** Presses a button whose action is asked about first. */
async function confirm(page: Page, button: string, answer: string) {
  await onTop(page).getByTestId(button).click()
  await page.getByRole('dialog').getByRole('button', { name: answer }).click()
}

const showPassword = async (page: Page) => {
  const password = onTop(page).getByTestId('server-password')
  await password.getByRole('button', { name: 'نمایش' }).click()
  await password.getByRole('button', { name: 'پنهان' }).waitFor()
  return (await password.textContent())!.match(/[A-Z0-9]{5}(-[A-Z0-9]{5}){2}/)![0]
}

async function finishOperation(page: Page, backend: LocalBackend) {
  const work = onTop(page).getByText('یک عملیات روی این سرور در حال انجام است.')
  await work.waitFor()
  await letPass(page, backend, 12)
  await work.waitFor({ state: 'detached' })
}

test('a guest finds a plan, signs in, pays at the bank, sees the server being built and runs it', async () => {
  const { page, backend } = await openApp({ path: '/store/vps' })
  backend.clock.freeze()
  await page.clock.install()
  const plans = page.locator('[data-testid^="plan-"]')
  await plans.first().waitFor()
  await page.getByRole('button', { name: 'هلند' }).first().click()
  await page.getByRole('button', { name: 'ویندوز', exact: true }).click()
  await page.getByRole('button', { name: 'ماهانه', exact: true }).click()
  await expect.poll(() => plans.count()).toBe(1)
  await plans.click()

  const buy = page.getByTestId('server-buy')
  await buy.click()
  await signInByHand(page, backend)
  await buy.click()
  await page.getByText('سیستم‌عامل سرور را انتخاب کنید.').waitFor()
  await page.getByTestId('os-debian-12').click()
  await buy.click()
  // The order is made, but the phone doesn't hear of it.
  backend.script.add({ path: '/vps/orders', drop: 'answer', times: 100 })
  await page.getByTestId('server-order').click()
  await page.getByTestId('server-order-error').waitFor()
  backend.script.clear()
  await page.getByTestId('server-order').click()
  await payAtBank(page)
  await page.getByTestId('payment-success').waitFor()
  await page.getByTestId('payment-primary').click()

  await onTop(page).getByText('سرور در حال ساخت است').waitFor()
  await letPass(page, backend, 10)
  await page.getByText('رمز عبور به‌زودی اینجا نمایش داده می‌شود.').waitFor()
  await letPass(page, backend, 15)
  await page.getByTestId('server-status').getByText('فعال').waitFor()
  await page.getByRole('button', { name: 'مدیریت کامل سرور' }).click()
  await page.getByTestId('server-reinstall').waitFor()
  const first = await showPassword(page)

  await confirm(page, 'server-stop', 'خاموش کردن')
  await finishOperation(page, backend)
  await onTop(page).getByTestId('server-power').getByText('خاموش').waitFor()
  await confirm(page, 'server-start', 'روشن کردن')
  await finishOperation(page, backend)
  expect(await showPassword(page)).toBe(first)

  await confirm(page, 'server-reinstall', 'می‌دانم تمام اطلاعات حذف می‌شود')
  await finishOperation(page, backend)
  await expect.poll(() => onTop(page).getByTestId('server-password').textContent()).not.toContain(first)
  expect(await showPassword(page)).not.toBe(first)
  expect(backend.orders.all.filter(({ customer }) => customer.mobile === '09351112233')).toHaveLength(1)
})

test('a renewal that the bank confirms late is charged once, though tried again, and shows the new date', async () => {
  const { page, backend } = await openApp({ path: '/vps/services', signedIn: true })
  backend.clock.freeze()
  await page.clock.install()
  const unpaidBefore = backend.orders.all.filter(isUnpaid).length
  const row = page.getByTestId('server-vps-week')
  await row.getByText('7 روز مانده').waitFor()
  await row.click()
  await page.getByText('پایان سرویس نزدیک است').waitFor()
  await confirm(page, 'server-renew', 'ادامه و پرداخت')
  await payAtBank(page, /دیرهنگام/)
  await page.getByTestId('payment-pending').waitFor()
  await page.goBack()
  await page.getByTestId('payment-pending').waitFor({ state: 'detached' })
  await confirm(page, 'server-renew', 'ادامه و پرداخت')
  await page.getByTestId('payment-pending').waitFor()
  expect(backend.orders.all.filter(isUnpaid)).toHaveLength(unpaidBefore + 1)
  await page.goBack()
  await page.getByTestId('server-expiry').waitFor()
  await letPass(page, backend, 10)
  await page.getByText('37 روز باقی‌مانده').waitFor()
  await page.goBack()
  await row.getByText('37 روز مانده').waitFor()
})

test('whoever closes the payment of a renewal while it pays sees what became of it', async () => {
  const { page, backend } = await openApp({ path: '/vps/services/vps-week', signedIn: true })
  await confirm(page, 'server-renew', 'ادامه و پرداخت')
  await page.getByTestId('pay-go').waitFor()
  const [order] = backend.orders.all
  const letThrough = backend.script.hold(`/orders/${order!.id}/payments`)
  await page.getByTestId('pay-go').click()
  await page.goBack()
  await expect.poll(() => addressOf(page)).toBe(`/orders/${order!.id}`)
  letThrough()
  await onTop(page).getByText('تکمیل‌شده').first().waitFor()
})

test('the page of a server whose order nobody has paid in time says so', async () => {
  const { page, backend } = await openApp({ path: '/vps/services/vps-pending', signedIn: true })
  await page.getByRole('button', { name: 'پرداخت سفارش' }).waitFor()
  await whenReachable(backend)
  backend.script.add({ path: '/vps/services/*', status: 404, code: 'NOT_FOUND', times: 100 })
  const customer = backend.accounts.byMobile(sampleMobile)!
  backend.push.send(customer, { data: { type: 'vps.lapsed', vps_id: 'vps-pending' } })
  await page.getByText('مهلت پرداخت تمام شد').waitFor()
  await expect.poll(() => page.getByRole('button', { name: 'پرداخت سفارش' }).count()).toBe(0)
})
