import type { Page } from 'playwright-core'
import { test as anyTest, expect, vi } from 'vitest'
import { drawnPerson, drawnScene } from '#backend/ai/media/drawn-people.ts'
import { drawPicture } from '#backend/ai/media/pictures.ts'
import { onClips } from '#backend/ai/media/videos/clips/clip-thread.ts'
import { canMakeVideos } from '#backend/ai/media/videos/video-tools.ts'
import type { Json } from '#backend/core/answers.ts'
import { openApp } from '../helpers/open-app.ts'

// The clips are really cut, searched for people and changed.
vi.setConfig({ testTimeout: 120_000 })
const test = anyTest.skipIf(!canMakeVideos())
const longWork = { timeout: 60_000 }

const left = { x: 400, y: 320, scale: 1.3 }
const right = { x: 880, y: 330, scale: 1.2 }
const photoOf = async (...people: string[]) =>
  Buffer.from((await drawPicture(drawnScene(640, 360, people.join('')))).content)

async function twoPeople(seconds: number) {
  const pictures = [await photoOf(drawnPerson(left), drawnPerson({ ...right, skin: '#c98e65' }))]
  const look = { seconds, shortSide: 240, aspect: undefined, camera: 'static', hasSound: true, seed: 1 }
  const { content } = await onClips('makeFilm', { pictures, ...look })
  // A box that players pass over: with it the file goes out in two pieces.
  const padding = Buffer.alloc(1024 * 1024)
  padding.writeUInt32BE(padding.length)
  padding.write('free', 4)
  return { name: 'مهمانی.mp4', mimeType: 'video/mp4', buffer: Buffer.concat([content, padding]) }
}

async function pick(page: Page, button: string, file: { name: string; mimeType: string; buffer: Buffer }) {
  const chooser = page.waitForEvent('filechooser')
  await page.getByTestId(button).click()
  await (await chooser).setFiles(file)
}

const mobile = '09351112233'

/** A clip of four seconds on the timeline, with less than all of it chosen. */
async function openTimeline(video: Json = {}) {
  const app = await openApp({ signedIn: mobile })
  const { page, backend, address } = app
  backend.videoSettings.tool = { consent: { required: false }, ...video }
  await page.goto(`${address}/ai/tools/video-face-swap`)
  await page.getByTestId('swap-pick').click()
  await pick(page, 'swap-pick-gallery', await twoPeople(4))
  const end = await page.getByTestId('trim-handle-end').boundingBox()
  const { x, y, width, height } = end!
  await page.mouse.move(x + width / 2, y + height / 2)
  await page.mouse.down()
  await page.mouse.move(x - 100, y + height / 2)
  await page.mouse.up()
  const chosen = await page.getByTestId('trim-end').textContent()
  expect(chosen).not.toContain('0:04.0')
  const sent = (method: string) =>
    backend.log.requests.filter((request) => request.path.startsWith('/ai/video/uploads') && request.method === method)
  return { ...app, customer: backend.accounts.byMobile(mobile)!, chosen, sent }
}

test('a part of a clip gets another face, though the line breaks and credits are short, and is paid for once', async () => {
  const { page, backend, customer, address, sent } = await openTimeline()
  backend.wallets.add(customer, 'deposit', 500_000)
  backend.script.add({ path: '/ai/video/uploads/*', method: 'PUT', drop: 'answer' })
  await page.getByTestId('trim-cut').click()
  const pickPhoto = page.getByTestId(/^person-.*-pick$/)
  await pickPhoto.first().waitFor(longWork)
  await expect.poll(() => pickPhoto.count()).toBe(2)
  // Chromium itself repeats what got lost on an old connection.
  const pieces = new Map(sent('PUT').map(({ headers, query }) => [headers['x-request-id'], query.offset]))
  expect([...pieces.values()]).toEqual(['0', String(1024 * 1024)])

  await pickPhoto.first().click()
  const photo = await photoOf(drawnPerson({ ...left, hair: '#d08a2c' }), drawnPerson({ ...right, lips: '#2040d0' }))
  await pick(page, 'swap-face-gallery', { name: 'عکس.png', mimeType: 'image/png', buffer: photo })
  await page.getByText('در این عکس چند چهره هست؛ کدام؟').waitFor(longWork)
  await page.getByTestId('face-choice-1').click()

  await page.getByTestId('video-quote-shortfall').waitFor()
  await page.getByTestId('video-pay-build').click()
  await page.getByTestId('pay-go').click()
  await page.getByTestId('payment-success').waitFor()
  await page.goBack()
  await page.getByTestId('video-step-processing').waitFor()
  expect(backend.orders.of(customer)).toHaveLength(1)

  await page.goto(`${address}/ai`)
  backend.clock.advance(10)
  await page.goto(`${address}/ai/tools/video-face-swap`)
  await page.getByTestId('video-gallery').click()
  await page.getByTestId(/^gallery-video/).click(longWork)
  await page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 0, undefined, longWork)
  expect(backend.log.requests.filter(({ path }) => path === '/ai/tools/video_face_swap/runs')).toHaveLength(1)
  expect(backend.credits.available(customer)).toBe(0)
})

test('a clip that the browser can’t show says so above its timeline', async () => {
  const { page, backend, address } = await openApp({ signedIn: mobile })
  backend.videoSettings.tool = { consent: { required: false } }
  await page.goto(`${address}/ai/tools/video-face-swap`)
  await page.getByTestId('swap-pick').click()
  const clip = await twoPeople(4)
  // As players see a codec that they don't know.
  const buffer = Buffer.from(clip.buffer.toString('latin1').replaceAll('avc1', 'zzz1'), 'latin1')
  await pick(page, 'swap-pick-gallery', { ...clip, buffer })
  await page.getByTestId('trim-handle-end').waitFor()
  await page.getByText('این مرورگر نمی‌تواند تصویر این ویدئو را نشان دهد').waitFor()
})

test('whoever cancels on the way is back on the timeline with their choice, and nothing more is sent', async () => {
  const { page, backend, chosen, sent } = await openTimeline({ editor: { client_compress: true } })
  for (const isOnItsWay of [false, true]) {
    const release = backend.script.hold('/ai/video/uploads')
    await page.getByTestId('trim-cut').click()
    if (isOnItsWay) await page.getByTestId('swap-uploading').waitFor()
    await page.getByRole('button', { name: 'لغو' }).click()
    await expect.poll(() => page.getByTestId('trim-end').textContent()).toBe(chosen)
    release()
    backend.script.clear()
  }

  backend.videoSettings.projectFailure = 'preparation_failed'
  await page.getByTestId('trim-cut').click()
  await page.getByTestId('swap-failed').waitFor(longWork)
  backend.videoSettings.projectFailure = undefined
  expect(sent('PUT')).toHaveLength(1)
  await page.getByTestId('swap-retrim').click()
  await expect.poll(() => page.getByTestId('trim-end').textContent()).toBe(chosen)
  await page.getByTestId('trim-cut').click()
  await page
    .getByTestId(/^person-.*-pick$/)
    .first()
    .waitFor(longWork)
  // The phone itself has made it smaller.
  expect(sent('POST').at(-2)!.body).not.toHaveProperty('whole')
})
