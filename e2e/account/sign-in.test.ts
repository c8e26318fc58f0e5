import { expect, test } from 'vitest'
import { addressOf } from '../helpers/address-of.ts'
import { comeBack } from '../helpers/come-back.ts'
import { endSessionWith } from '../helpers/end-session-with.ts'
import { openApp } from '../helpers/open-app.ts'
import { askForCode, signInByHand } from '../helpers/sign-in.ts'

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

test('what one user has looked at does not count as the next one’s', async () => {
  const { page, backend } = await openApp({ path: '/store/gift-cards/steam', signedIn: '09121112233' })
  endSessionWith(backend, '/catalog/quotes')
  await page.getByTestId('product-quote').click()
  await page.getByText('از این دستگاه خارج شده‌اید').waitFor()
  await page.getByTestId('product-quote').click()
  await page.getByTestId('quote-sign-in').click()
  await signInByHand(page, backend, mobile)
  await page.getByTestId('quote-confirm').waitFor()
  await comeBack(page)
  const counted = () =>
    backend.log.requests
      .filter(({ path, headers }) => path === '/events' && headers.authorization)
      .flatMap(({ body }) => (body as { events: { name: string }[] }).events.map(({ name }) => name))
  await expect.poll(counted).toContain('sign_up_completed')
  expect(counted()).not.toContain('product_viewed')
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

test('a sign-in whose answer lacks the customer works', async () => {
  const { page, backend } = await openApp({ path: '/wallet' })
  await page.route('**/auth/otp/verify', async (route) => {
    const answer = await route.fetch()
    const { data, ...rest } = await answer.json()
    await route.fulfill({ response: answer, json: { ...rest, data: { tokens: data.tokens } } })
  })
  await signInByHand(page, backend, mobile)
  await expect.poll(() => addressOf(page)).toBe('/wallet')
  await page.getByTestId('wallet-top-up').waitFor()
})

test('after a lost answer to the code, its digits stay, and another code is sent at once when they are used up', async () => {
  const { page, backend } = await openApp({ path: '/wallet' })
  await askForCode(page, mobile)
  const field = page.getByLabel(/کد تأیید/)
  const first = backend.codes.latest(mobile)!
  // The browser itself sends it again, on each connection that it had kept open.
  backend.script.add({ path: '/auth/otp/verify', drop: 'answer', times: 100 })
  await field.fill(first)
  await page.getByText('اتصال اینترنت برقرار نیست').waitFor()
  backend.script.clear()
  await expect.poll(() => field.inputValue()).toBe(first)

  await field.press('Backspace')
  await field.pressSequentially(first.slice(-1))
  await page.getByText('کد جدید ارسال شد.').waitFor()
  await field.fill(backend.codes.latest(mobile)!)
  await expect.poll(() => addressOf(page)).toBe('/wallet')
})

test('whoever goes back to the number while the answer to the code is on its way still gets where they wanted', async () => {
  const { page, backend } = await openApp({ path: '/wallet' })
  await askForCode(page, mobile)
  const answer = backend.script.hold('/auth/otp/verify', 'answer')
  await page.keyboard.type('12')
  await page.keyboard.insertText(`کد ورود شما: ${backend.codes.latest(mobile)!}`)
  await expect.poll(() => backend.accounts.byMobile(mobile)).toBeDefined()
  await page.goBack()
  await expect.poll(() => addressOf(page)).toBe('/login')
  answer()
  await expect.poll(() => addressOf(page)).toBe('/wallet')
})
