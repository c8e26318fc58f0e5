import { expect, test } from 'vitest'
import { addressOf } from '../helpers/address-of.ts'
import { openApp } from '../helpers/open-app.ts'
import { askForCode } from '../helpers/sign-in.ts'

const mobile = '09351112233'

test('a guest who opens the wallet signs in, after a reload too, and stands on it, with home beneath', async () => {
  const { page, backend } = await openApp({ path: '/wallet' })
  await askForCode(page, mobile)
  await page.reload()
  await askForCode(page, '۰۹۳۵ ۱۱۱ ۲۲۳۳')
  await page.keyboard.type(backend.codes.latest(mobile)!)
  await expect.poll(() => addressOf(page)).toBe('/wallet')
  expect(backend.log.requests.filter(({ path }) => path === '/auth/otp/verify')).toHaveLength(1)
  await page.goBack()
  await expect.poll(() => addressOf(page)).toBe('/home')
})

test('after a wrong code one types on, and after a minute one gets another', async () => {
  const { page, backend } = await openApp({ path: '/account' })
  await page.clock.install()
  await page.getByTestId('account-sign-in').click()
  await askForCode(page, mobile)
  await page.keyboard.type('۰۰۰۰۰۰')
  await page.getByText('کد درست نیست. کد پیامک‌شده را دوباره وارد کنید.').waitFor()

  const resend = page.getByTestId('otp-resend')
  await expect.poll(() => resend.isEnabled()).toBe(false)
  backend.clock.advance(61)
  await page.clock.fastForward(61_000)
  const first = backend.codes.latest(mobile)
  await resend.click()
  await page.getByText('کد جدید ارسال شد.').waitFor()
  expect(backend.codes.latest(mobile)).not.toBe(first)

  await page.keyboard.type(backend.codes.latest(mobile)!)
  await expect.poll(() => addressOf(page)).toBe('/account')
  await page.getByTestId('account-edit-name').waitFor()
})
