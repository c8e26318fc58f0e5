import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { openApp } from './support/open-app.ts'

const mobile = '09351112233'

const location = (page: Page) => new URL(page.url()).pathname

async function askForCode(page: Page, number = mobile) {
  await page.getByLabel('شمارهٔ موبایل').fill(number)
  await page.getByRole('checkbox').check()
  await page.getByTestId('login-submit').click()
  await page.getByText('تأیید شمارهٔ موبایل').waitFor()
}

test('a guest who opens the wallet signs in and stands on it, with home beneath', async () => {
  const { page, backend } = await openApp({ path: '/wallet' })
  await askForCode(page, '۰۹۳۵ ۱۱۱ ۲۲۳۳')
  await page.keyboard.type(backend.codes.latest(mobile)!)
  await expect.poll(() => location(page)).toBe('/wallet')
  expect(backend.log.requests.filter(({ path }) => path === '/auth/otp/verify')).toHaveLength(1)
  await page.goBack()
  await expect.poll(() => location(page)).toBe('/home')
})
