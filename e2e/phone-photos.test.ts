import { readFileSync } from 'node:fs'
import type { Page } from 'playwright-core'
import { test } from 'vitest'
import { openApp } from './helpers/open-app.ts'

const photo = { name: 'IMG_1.HEIC', mimeType: '', buffer: readFileSync('e2e/ai/photo.heic') }

async function pick(page: Page, press: () => Promise<void>) {
  const choosing = page.waitForEvent('filechooser')
  await press()
  await (await choosing).setFiles(photo)
}

test('a photo as phones keep it can be asked about, in the solver and in the chat, and goes along with a ticket', async () => {
  const { page } = await openApp({ path: '/ai/tools/question-solver', signedIn: true })
  await page.getByTestId('solver-input-photo').click()
  await pick(page, () => page.getByTestId('solver-gallery').click())
  await page.getByTestId('photo-0').waitFor()

  await page.goto(new URL('/ai/chat/new', page.url()).href)
  await page.getByTitle('پیوست', { exact: true }).click()
  await pick(page, () => page.getByText('از گالری گوشی').click())
  await page.getByTitle('حذف پیوست').waitFor()

  await page.goto(new URL('/support/new', page.url()).href)
  await page.getByTestId('ticket-attach').click()
  await pick(page, () => page.getByText('انتخاب از گالری').click())
  await page.getByTitle(/حذف .*IMG_1\.jpg/).waitFor()
})
