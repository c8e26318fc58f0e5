import { readFileSync } from 'node:fs'
import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { drawnPerson, drawnScene } from '#backend/ai/media/drawn-people.ts'
import { drawPicture } from '#backend/ai/media/pictures.ts'
import type { LocalBackend } from '#backend/create-backend.ts'
import { endSessionWith } from '../helpers/end-session-with.ts'
import { giveCredits } from '../helpers/give-credits.ts'
import { onTop } from '../helpers/on-top.ts'
import { openApp } from '../helpers/open-app.ts'
import { press } from '../helpers/press.ts'
import { signInByHand } from '../helpers/sign-in.ts'

const remover = '/ai/tools/background-remover'
const mobile = '09351112233'

const photo = async () => {
  const { content } = await drawPicture(drawnScene(640, 480, drawnPerson({ x: 640, y: 420, scale: 1.8 })))
  return { name: 'photo.jpg', mimeType: 'image/jpeg', buffer: Buffer.from(content) }
}

async function pick(page: Page, file: Awaited<ReturnType<typeof photo>>) {
  const choosing = page.waitForEvent('filechooser')
  await page.getByTestId('image-gallery').click()
  await (await choosing).setFiles(file)
  await page.getByTestId('image-submit').waitFor()
}

/** Presses the tool's button. The work takes real time, but nobody waits for the stages before it. */
async function run(page: Page, { clock }: LocalBackend) {
  const started = page.waitForResponse(/\/runs$/)
  await page.getByTestId('image-submit').click()
  await started
  clock.advance(5)
  await onTop(page).getByTestId('image-result').waitFor({ timeout: 30_000 })
}

/** Moves the pointer through places that are shares of the element's width and height. */
async function draw(page: Page, element: Locator, places: readonly (readonly [x: number, y: number])[]) {
  const { x, y, width, height } = (await element.boundingBox())!
  const at = ([left, top]: readonly [number, number]) => [x + left * width, y + top * height] as const
  await page.mouse.move(...at(places[0]!))
  await page.mouse.down()
  for (const place of places.slice(1)) await page.mouse.move(...at(place), { steps: 8 })
  await page.mouse.up()
}

test('a guest signs in, cuts somebody out of a photo, compares, changes the background, and gets it twice as large', async () => {
  const { page, backend } = await openApp({ path: remover })
  giveCredits(backend, mobile)
  await page.getByTestId('image-sign-in').getByRole('button').click()
  await signInByHand(page, backend, mobile)
  await page.getByTestId('image-gallery').waitFor()
  await pick(page, await photo())

  const canvas = page.getByTestId('region-canvas')
  await draw(page, canvas, [
    [0.2, 0.02],
    [0.8, 0.02],
    [0.85, 0.98],
    [0.15, 0.98],
    [0.2, 0.05],
  ])
  await page.getByTestId('region-closed').waitFor()
  await run(page, backend)
  await draw(page, page.getByTestId('compare-slider'), [
    [0.5, 0.5],
    [0.2, 0.5],
  ])
  await expect.poll(() => page.getByTestId('compare-handle').getAttribute('aria-valuenow')).toBe('20')
  await page.getByTestId('compare-magnifier').click()

  await page.getByTestId('result-background-white').click()
  await page.locator('[data-testid="result-background-white"][aria-pressed="true"]').waitFor()
  await page.getByTestId('result-background-custom').click()
  await page.getByTestId('color-code').waitFor()
  await page.getByTestId('color-done').click()
  await page.locator('[data-testid="result-background-custom"][aria-pressed="true"]').waitFor()
  await page.getByTestId('result-background-transparent').click()
  await page.locator('[data-testid="result-background-transparent"][aria-pressed="true"]').waitFor()

  const saving = page.waitForEvent('download')
  await page.getByTestId('result-save').click()
  expect((await saving).suggestedFilename()).toMatch(/^varnelo-\w+\.png$/)
  await page.getByText('ذخیره شد.').waitFor()

  await page.getByTestId('result-handoff').click()
  await page.getByTestId('image-output-size').waitFor()
  await run(page, backend)
  await onTop(page).getByTestId('result-meta').getByText('1280x960').waitFor()

  // The remover's page lies beneath, with the same photo.
  await page.locator('[data-testid="image-history"]:visible').click()
  const remove = page.locator('[data-testid^="history-delete-"]')
  await remove.waitFor()
  await remove.click()
  await press(page, 'حذف')
  await page.getByText('هنوز عکسی ندارید.').waitFor()
  await page.goBack()
  await onTop(page).getByTestId('image-pick').waitFor()
  await page.goBack()
  await onTop(page).getByTestId('image-pick').waitFor()
  await expect.poll(() => page.getByTestId('image-result').count()).toBe(0)
})

test('a photo of an iPhone gets larger though its page was left; what was made before can be gone on with', async () => {
  const path = '/ai/tools/image-upscaler'
  const { page, backend } = await openApp({ path, signedIn: true })
  await pick(page, { name: 'IMG_1.HEIC', mimeType: '', buffer: readFileSync('e2e/ai/photo.heic') })
  await page.getByTestId('image-output-size').getByText('640x480').waitFor()
  const started = page.waitForResponse(/\/runs$/)
  await page.getByTestId('image-submit').click()
  await started
  await page.reload()
  backend.clock.advance(5)
  await page.getByTestId('result-meta').getByText('640x480').waitFor()

  backend.script.add({ path: '/ai/images/*', method: 'GET', status: 500 })
  await page.getByTestId('image-history').click()
  const made = page.getByRole('button', { name: 'بدون پس‌زمینه 1200x1500' })
  await made.locator('svg').waitFor()
  backend.script.clear()
  await made.locator('img').waitFor({ timeout: 30_000 })
  await made.click()
  await page.getByTestId('image-output-size').getByText('2400x3000').waitFor()

  endSessionWith(backend, '/ai/images', 'GET')
  await page.getByTestId('image-history').click()
  await page.getByTestId('image-sign-in').waitFor()
  await expect.poll(() => page.getByTestId('image-source').count()).toBe(0)
})
