import { readFileSync } from 'node:fs'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { comeBack } from '../helpers/come-back.ts'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

test('maintenance ends with everything as one had left it', async () => {
  const { page, backend } = await openApp({ path: '/store/steam/wallet' })
  await page.clock.install()
  const amount = page.locator('main:visible input').first()
  await amount.fill('12')
  backend.startConfig.show('maintenance')
  await page.clock.fastForward(61_000)
  await comeBack(page)
  const retry = page.getByRole('button', { name: 'تلاش دوباره' })
  await retry.waitFor()
  await expect.poll(() => amount.isVisible()).toBe(false)
  backend.startConfig.show('normal')
  await retry.click()
  await amount.waitFor()
  await expect.poll(() => amount.inputValue()).toBe('12')
})

test('what failed without a network loads by itself once there is one', async () => {
  const { page, backend, address, errors } = await openApp({ path: '/account', signedIn: true })
  const sessions = page.getByRole('heading', { name: 'دستگاه‌ها و نشست‌ها' })
  const retry = page.getByRole('button', { name: 'تلاش دوباره' })
  await page.getByText('دستگاه‌ها و نشست‌ها').waitFor()
  await page.context().setOffline(true)
  await page.getByText('دستگاه‌ها و نشست‌ها').click()
  await retry.waitFor()
  await page.context().setOffline(false)
  await sessions.waitFor()

  backend.script.add({ path: '/me/sessions', status: 500 })
  await page.goto(`${address}/security/sessions`)
  await retry.waitFor()
  await page.context().setOffline(true)
  await page.context().setOffline(false)
  await page.getByText('همین دستگاه').waitFor()
  errors.length = 0
})

/** Puts a new version onto the server, without this file of the old one. */
async function update(page: Page, address: string, gone: RegExp) {
  await page.route(gone, (route) => route.fulfill({ status: 404 }))
  await page.route(`${address}/`, async (route) => {
    const answer = await route.fetch()
    await route.fulfill({ response: answer, body: (await answer.text()).replace(/index-[\w-]+\.js/, 'index-new.js') })
  })
  return { restart: page.waitForEvent('domcontentloaded').then(() => page.unroute(gone)) }
}

test('an update whose old files are gone starts by itself, with the page that was asked for', async () => {
  const { page, address, errors } = await openApp({ path: '/account', signedIn: true })
  const { restart } = await update(page, address, /SessionsPage.*\.js/)
  await page.getByText('دستگاه‌ها و نشست‌ها').click()
  await restart
  await page.getByRole('heading', { name: 'دستگاه‌ها و نشست‌ها' }).waitFor()
  errors.length = 0
})

test('so it does when a photo needs what is gone, which then opens', async () => {
  const { page, address, errors } = await openApp({ path: '/ai/tools/background-remover', signedIn: true })
  const pickPhoto = async () => {
    const choosing = page.waitForEvent('filechooser')
    await page.getByTestId('image-gallery').click()
    await (await choosing).setFiles({ name: 'IMG_1.HEIC', mimeType: '', buffer: readFileSync('e2e/ai/photo.heic') })
  }
  await page.getByTestId('image-gallery').waitFor()
  const { restart } = await update(page, address, /convert-heic.*\.js/)
  await pickPhoto()
  await restart
  await pickPhoto()
  await page.getByTestId('image-submit').waitFor()
  errors.length = 0
})

test('a second tab follows when the user signs out', async () => {
  const { page, backend, address } = await openApp({ path: '/login?redirect=%2Fwallet' })
  await signInByHand(page, backend)
  await page.getByText('موجودی قابل استفاده').waitFor()
  const other = await page.context().newPage()
  await other.goto(`${address}/account`)
  await other.getByText('خروج از حساب').click()
  await other.getByRole('dialog').getByRole('button', { name: 'خروج' }).click()
  await page.getByTestId('login-submit').waitFor()
})
