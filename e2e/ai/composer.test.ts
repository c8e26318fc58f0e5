import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

const picture = {
  name: 'میدان.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
}
const notes = { name: 'notes.txt', mimeType: 'text/plain', buffer: Buffer.from('یادداشت') }

async function attach(page: Page, ...files: (typeof picture)[]) {
  const chooser = page.waitForEvent('filechooser')
  await page.getByTitle('پیوست', { exact: true }).click()
  await page.getByText('PDF یا متن').click()
  await (await chooser).setFiles(files)
}

test('a question goes out half typed, half spoken, with the picture that it is about', async () => {
  const { page, backend } = await openApp({ path: '/ai/chat/new', signedIn: true })
  const field = page.getByTestId('ai-chat-input')
  const send = page.getByTitle('ارسال', { exact: true })
  const remove = page.getByTitle('حذف پیوست')
  await field.fill('سلام  ')

  const release = backend.script.hold('/ai/files')
  await attach(page, picture)
  await remove.waitFor()
  await expect.poll(() => send.isDisabled()).toBe(true)
  release()
  await expect.poll(() => send.isEnabled()).toBe(true)

  backend.script.add({ path: '/ai/files', status: 422, code: 'VALIDATION_FAILED', message: 'این فایل خوانده نشد.' })
  await attach(page, notes)
  await page.getByText('این فایل خوانده نشد.').waitFor()
  await expect.poll(() => send.isDisabled()).toBe(true)
  await page.getByTitle('ارسال دوبارهٔ پیوست').click()
  await expect.poll(() => send.isEnabled()).toBe(true)
  await remove.last().click()

  await page.getByTitle('پیام صوتی (تبدیل به متن)').click()
  await page.getByText('در حال ضبط 00:01').waitFor()
  backend.script.add({ path: '/ai/voice', status: 503, code: 'PROVIDER_UNAVAILABLE' })
  await page.getByTitle('پایان ضبط و تبدیل به متن').click()
  await page.getByRole('button', { name: 'دوباره', exact: true }).click()
  await expect.poll(() => field.inputValue()).toMatch(/^سلام این یک متن نمونه/)

  await send.click()
  await page.getByRole('img', { name: 'تصویر پیوست' }).waitFor()
  await expect.poll(() => Promise.all([field.inputValue(), remove.count()])).toEqual(['', 0])
})

test('the chosen model answers the next new conversation too; one outside the plan cannot be chosen', async () => {
  const { page } = await openApp({ path: '/ai/chat/new', signedIn: true })
  const chip = page.getByTestId('ai-model-chip')
  await chip.click()
  await page.getByTestId('model:orbit').waitFor()
  await expect.poll(() => page.getByTestId('model:orbit').isDisabled()).toBe(true)
  await page.getByTestId('model-search').fill('fable')
  await page.getByTestId('model:orbit').waitFor({ state: 'detached' })
  await page.getByTestId('model:fable').click()
  await chip.getByText('Fable').waitFor()
  await page.reload()
  await chip.getByText('Fable').waitFor()
})

test('a question that is half written when a guest signs in elsewhere stands there until it is asked', async () => {
  const { page, backend, address } = await openApp({ path: '/ai' })
  const prompt = page.getByTestId('ai-quick-input')
  await prompt.fill('۲ سیب')
  await page.getByRole('navigation').getByText('حساب').click()
  await page.getByTestId('account-sign-in').click()
  await signInByHand(page, backend)
  await page.getByTestId('account-sign-in').waitFor({ state: 'detached' })
  await page.getByRole('navigation').getByText('هوش مصنوعی').click()
  await expect.poll(() => prompt.inputValue()).toBe('۲ سیب')
  await prompt.press('Enter')
  await expect.poll(() => page.getByTestId('ai-chat-input').inputValue()).toBe('۲ سیب')
  await page.goto(`${address}/ai`)
  await expect.poll(() => prompt.inputValue()).toBe('')
})

test('a guest writes on the AI home, signs in and finds the question in a new conversation', async () => {
  const { page, backend } = await openApp({ path: '/ai' })
  const prompt = page.getByTestId('ai-quick-input')
  await page.getByTestId('ai-quick-send').click()
  await expect.poll(() => prompt.evaluate((field) => field === document.activeElement)).toBe(true)
  await page.getByTestId('ai-quick-prompt').getByRole('button', { name: 'ترجمه' }).click()
  await page.keyboard.type('۲ سیب & 50%؟')
  await page.keyboard.press('Enter')
  await signInByHand(page, backend)
  await expect.poll(() => page.getByTestId('ai-chat-input').inputValue()).toBe('این متن را ترجمه کن: ۲ سیب & 50%؟')
})
