import { expect, test } from 'vitest'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { openApp } from '../helpers/open-app.ts'

test('a customer takes another name, signs a lost phone out and then this one', async () => {
  const { page, backend } = await openApp({ path: '/account', signedIn: true })
  await page.getByTestId('account-edit-name').click()
  await page.getByTestId('account-name-field').fill('سارا محمدی')
  await page.getByTestId('account-name-save').click()
  await page.getByText('سارا محمدی').waitFor()

  await page.getByText('دستگاه‌ها و نشست‌ها').click()
  const lost = page.getByText('Samsung Galaxy A54')
  await lost.waitFor()
  await page.getByRole('button', { name: 'خروج', exact: true }).last().click()
  await page.getByRole('dialog').getByRole('button', { name: 'خروج' }).click()
  await lost.waitFor({ state: 'detached' })
  expect(backend.accounts.sessions.map(({ device }) => device.name)).not.toContain('Samsung Galaxy A54')

  await page.goBack()
  await page.getByText('خروج از حساب').click()
  await page.getByRole('dialog').getByRole('button', { name: 'خروج' }).click()
  await page.getByTestId('account-guest').waitFor()
  await expect.poll(() => page.getByText('سارا محمدی').count()).toBe(0)
  const cached = () => page.evaluate(() => Object.keys(localStorage).filter((key) => key.startsWith('vl.cache.me.')))
  await expect.poll(cached).toEqual([])
})

test('a customer who proves who they are gets the order that waited for it', async () => {
  const { page, backend } = await openApp({ path: '/account', signedIn: true })
  const customer = backend.accounts.byMobile(sampleMobile)!
  const held = backend.orders.of(customer).find(({ isHeld }) => isHeld)!

  const opened = page.waitForEvent('popup')
  await page.getByRole('button', { name: 'شروع احراز هویت' }).click()
  const identityPage = await opened
  await identityPage.getByText('ارسال مدارک').click()
  await expect.poll(() => customer.kyc.status).toBe('submitted')
  await identityPage.close()
  await page.getByText('احراز هویت در انتظار بررسی').waitFor()

  backend.clock.advance(30)
  expect(held.status).toBe('completed')
})
