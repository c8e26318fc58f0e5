import { expect, test } from 'vitest'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { addressOf } from '../helpers/address-of.ts'
import { runInPackage } from '../helpers/android-package.ts'
import { openApp } from '../helpers/open-app.ts'
import { signIn, signInByHand } from '../helpers/sign-in.ts'

/** Loads next to nothing before the journey begins in the package. */
const path = '/backend/legal/about'

test('a link starts the application and opens once, later ones too, and the back key leaves the way it came', async () => {
  const { page, address } = await openApp({ path })
  const phone = await runInPackage(page, { started: ['appUrlOpen', { url: 'varnelo://store/steam' }] })
  await page.goto(address)
  await expect.poll(() => addressOf(page)).toBe('/store/steam')
  await phone.tell('appUrlOpen', { url: 'varnelo://store/gift-cards' })
  await expect.poll(() => addressOf(page)).toBe('/store/gift-cards')
  await expect
    .poll(() => page.evaluate(() => history.state.locations))
    .toEqual(['/home', '/store/steam', '/store/gift-cards'])

  await phone.tell('shared', { text: 'سلام دنیا' })
  const tools = page.getByRole('dialog')
  await tools.getByTestId('share-translate').waitFor()
  await phone.tell('backButton')
  await tools.waitFor({ state: 'detached' })
  expect(addressOf(page)).toBe('/store/gift-cards')
  await phone.tell('shared', { text: 'سلام دنیا' })
  await tools.getByTestId('share-translate').click()
  await expect.poll(() => addressOf(page)).toBe('/ai/tools/translator')

  for (const before of ['/store/gift-cards', '/store/steam', '/home']) {
    await phone.tell('backButton')
    await expect.poll(() => addressOf(page)).toBe(before)
  }
  expect(phone.calls('App.minimizeApp')).toEqual([])
  await phone.tell('backButton')
  await expect.poll(() => phone.calls('App.minimizeApp').length).toBe(1)
})

test('the back key leaves a maintenance notice at once, whatever lies beneath it', async () => {
  const { page, backend, address } = await openApp({ path })
  const phone = await runInPackage(page, { started: ['appUrlOpen', { url: 'varnelo://store/steam' }] })
  await page.goto(address)
  await expect.poll(() => addressOf(page)).toBe('/store/steam')
  backend.startConfig.show('maintenance')
  await page.reload()
  await page.getByRole('heading', { name: 'در حال به‌روزرسانی هستیم' }).waitFor()
  await phone.tell('backButton')
  await expect.poll(() => phone.calls('App.minimizeApp').length).toBe(1)
  expect(addressOf(page)).toBe('/store/steam')
})

test('a session outlives a new start; signing out empties the store, ends push and forgets files', async () => {
  const { page, backend, address } = await openApp({ path })
  const phone = await runInPackage(page)
  await page.goto(`${address}/login?redirect=/account`)
  await signInByHand(page, backend)
  const leave = page.getByText('خروج از حساب')
  await leave.waitFor()
  await expect.poll(phone.stored).toContain('vla_')
  await page.reload()
  await leave.waitFor()
  await expect.poll(() => phone.calls('PushNotifications.register').length).toBe(2)
  expect(backend.log.requests.at(-1)!.headers).toMatchObject({
    'x-device-name': 'Xiaomi Redmi 9',
    'x-app-version': '3.1.0',
    'x-os-version': 'Android 12',
  })
  await phone.tell('registration', { value: 'token of this phone' })
  const sent = () => backend.log.requests.find(({ path }) => path === '/me/push-token')?.body
  await expect.poll(sent).toEqual({ token: 'token of this phone', provider: 'fcm' })

  const ended = phone.calls('PushNotifications.unregister').length
  await leave.click()
  await page.getByRole('dialog').getByRole('button', { name: 'خروج' }).click()
  await expect.poll(() => phone.calls('PushNotifications.unregister').length).toBe(ended + 1)
  await expect.poll(phone.stored).not.toMatch(/vl[ar]_/)
  expect(phone.calls('Files.forget')).toHaveLength(1)
})

test('a code is copied with its mark, and screenshots are off only while it shows', async () => {
  const { page, backend, address } = await openApp({ path })
  const phone = await runInPackage(page)
  await signIn(page, address, sampleMobile)
  const order = backend.orders.create(backend.accounts.byMobile(sampleMobile)!, {
    family: 'gift_card',
    title: 'گیفت کارت',
    items: [],
    deliver: () => [
      {
        id: 'ful1',
        state: 'delivered',
        stateLabel: 'تحویل شد',
        content: { kind: 'codes', codes: [{ code: 'XK7M-42QD' }] },
      },
    ],
  })
  backend.orders.markPaid(order)
  backend.clock.advance(5)
  await page.goto(`${address}/orders/${order.id}`)
  const show = page.getByRole('button', { name: 'نمایش کد' })
  await show.waitFor()
  expect(phone.calls('Security.setSecure')).toEqual([])
  await show.click()
  await page.getByTestId('delivery-code-0').getByRole('button').click()
  await expect.poll(() => phone.calls('Security.copy')).toEqual([{ text: 'XK7M-42QD', isSensitive: true }])
  expect(phone.calls('Security.setSecure')).toEqual([{ isSecure: true }])
  await phone.tell('backButton')
  await expect.poll(() => phone.calls('Security.setSecure')).toEqual([{ isSecure: true }, { isSecure: false }])
})

test('files go to the phone and come from it, and a closed share sheet is no failure', async () => {
  const { page, address: origin } = await openApp({ path })
  const phone = await runInPackage(page)
  await signIn(page, origin, sampleMobile)
  // What it holds doesn't matter here, and to have it spoken takes a busy machine long.
  const headers = { 'Content-Disposition': `attachment; filename*=UTF-8''${encodeURIComponent('فروشگاه ما.mp3')}` }
  await page.route('**/ai/audio/*/file*', (route) =>
    route.fulfill({ headers, contentType: 'audio/mpeg', body: 'sound' }),
  )
  await page.goto(`${origin}/ai/tools/text-to-speech`)
  await page.getByTestId('speech-history').click()
  await page.getByRole('button', { name: 'فروشگاه ما از شنبه' }).click()
  await page.getByTestId('speech-share').click()
  await expect.poll(() => phone.calls('Share.share').length).toBe(1)
  const address = /^file:\/\/\/cache\/outgoing\/[\w-]+\/%[\w%.-]+\.mp3$/
  expect(phone.calls('Share.share')).toMatchObject([{ files: [expect.stringMatching(address)] }])
  await page.getByTestId('speech-download').click()
  await page.getByText('ذخیره شد.').waitFor()
  await expect.poll(() => page.getByText('انجام نشد').count()).toBe(0)
  expect(phone.calls('Saving.save')).toMatchObject([
    { path: expect.stringMatching(/\/فروشگاه.*\.mp3$/), type: 'audio/mpeg' },
  ])

  await page.route('**/_capacitor_file_/**', (route) => route.fulfill({ contentType: 'text/plain', body: 'سلام' }))
  const taken = page.waitForRequest('**/_capacitor_file_/cache/shared/1/100%25%20%231.txt')
  await phone.tell('shared', { path: '/cache/shared/1/100% #1.txt', type: 'text/plain' })
  await page.getByTestId('share-summary').click()
  await taken
  await page.getByText('100% #1.txt').waitFor()
})
