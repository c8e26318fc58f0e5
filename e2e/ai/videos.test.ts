import { readFileSync } from 'node:fs'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { LocalBackend } from '#backend/create-backend.ts'
import { comeBack } from '../helpers/come-back.ts'
import { giveCredits } from '../helpers/give-credits.ts'
import { openApp } from '../helpers/open-app.ts'
import { pageOpenedBy } from '../helpers/page-opened-by.ts'
import { signInByHand } from '../helpers/sign-in.ts'

const mobile = '09351112233'
const generator = '/ai/tools/video-generator'
const idea = 'قایقی سفید در دریای آرام، نور صبح'

const sent = ({ log }: LocalBackend, call: string) =>
  log.requests.filter(({ method, path }) => `${method} ${path}`.endsWith(call))

const runs = (backend: LocalBackend) => sent(backend, '/ai/tools/video_generator/runs')

/** As phones keep them, which no server need know. */
async function addPhoto(page: Page) {
  await page.getByTestId('reference-add').click()
  const choosing = page.waitForEvent('filechooser')
  await page.getByTestId('video-pick-gallery').click()
  await (await choosing).setFiles({ name: 'IMG_1.HEIC', mimeType: '', buffer: readFileSync('e2e/ai/photo.heic') })
}

test('an idea typed on a slow line with a photo is one project, priced anew, paid once, and can be remixed', async () => {
  const { page, backend } = await openApp({ path: generator, signedIn: mobile })
  const left = giveCredits(backend, mobile, 100)
  const release = backend.script.hold('/ai/video/projects')
  await page.getByTestId('video-prompt').fill('قایق')
  await expect.poll(() => sent(backend, 'POST /ai/video/projects').length).toBe(1)
  await page.getByTestId('video-prompt').fill(idea)
  await addPhoto(page)
  await page.getByTestId('video-upload-progress').waitFor()
  release()
  await page.getByTestId(/^reference-media/).waitFor()
  await page.getByTestId('video-duration-5').click()
  await page.getByTestId('video-quote-credits').getByText('22').waitFor()

  backend.videoSettings.priceFactor = 2
  await page.getByTestId('video-submit').click()
  await page.getByText('هزینهٔ تازه: 44 اعتبار').waitFor()
  await page.getByRole('button', { name: 'ادامه' }).click()
  await page.getByTestId('video-stages').waitFor()
  backend.clock.advance(10)
  await page.getByTestId('result-save').waitFor({ timeout: 60_000 })
  expect(sent(backend, 'POST /ai/video/projects')).toHaveLength(1)
  expect(left()).toBe(56)

  const downloading = page.waitForEvent('download')
  await page.getByTestId('result-save').click()
  expect((await downloading).suggestedFilename()).toBe(`${idea.replaceAll(' ', '-')}.mp4`)

  await page.getByTestId('result-remix').click()
  await page.getByTestId(/^reference-media/).waitFor()
  await expect.poll(() => page.getByTestId('video-prompt').inputValue()).toBe(idea)
  await expect.poll(() => page.getByTestId('video-duration-5').getAttribute('aria-pressed')).toBe('true')
  const removePhoto = async (answer: string) => {
    await page.getByRole('button', { name: 'تغییر عکس' }).click()
    await page.getByRole('button', { name: 'حذف', exact: true }).click()
    await page.getByRole('dialog').getByRole('button', { name: answer }).click()
  }
  await removePhoto('انصراف')
  await removePhoto('حذف')
  await page.getByTestId(/^reference-media/).waitFor({ state: 'detached' })

  await page.getByTestId('video-recent').getByText(idea).click()
  await page.getByTestId('video-action-delete').click()
  await page.getByRole('dialog').getByRole('button', { name: 'حذف' }).click()
  await page.getByTestId('recent-empty').waitFor()
})

test('a photo that a bad line has kept back needn’t be taken again, though the page was left', async () => {
  const { page, backend } = await openApp({ path: '/ai/tools', signedIn: mobile })
  const open = () => page.getByText('ساخت ویدئو', { exact: true }).first().click()
  await open()
  backend.script.hold('/ai/video/uploads*')
  await addPhoto(page)
  await page.getByTestId('video-upload-progress').waitFor()
  await expect.poll(() => sent(backend, 'POST /ai/video/uploads').length).toBe(1)
  await page.goBack()
  await open()
  await page.getByTestId('reference-add').click()
  await page.getByTestId('video-pick-again').click()
  await page.getByTestId(/^reference-media/).waitFor()
  await page.getByTestId('reference-add').click()
  await page.getByTestId('video-pick-gallery').waitFor()
  expect(await page.getByTestId('video-pick-again').count()).toBe(0)
})

test('an idea that was made better can be put back', async () => {
  const { page, backend } = await openApp({ path: generator, signedIn: mobile })
  const prompt = page.getByTestId('video-prompt')
  await prompt.fill(idea)
  // Without a model nothing is added that would come into the film.
  await page.getByTestId('video-improve').click()
  await page.getByText('نوشتهٔ شما همان ماند').waitFor()
  const better = `${idea}، نزدیک غروب`
  backend.script.add({ path: '/ai/video/improve-prompt', data: { prompt: better } })
  await page.getByTestId('video-improve').click()
  const putBack = page.getByTestId('video-improve-undo')
  await putBack.waitFor()
  expect(await prompt.inputValue()).toBe(better)
  await putBack.click()
  await expect.poll(() => prompt.inputValue()).toBe(idea)

  let letThrough = () => {}
  const until = new Promise<void>((resolve) => {
    letThrough = resolve
  })
  backend.script.add({ path: '/ai/video/improve-prompt', data: { prompt: better }, until })
  await page.getByTestId('video-improve').click()
  await prompt.fill(`${idea} با دو بچه`)
  letThrough()
  await page.getByTestId('video-notice').getByText('تغییر دادید').waitFor()
  expect(await prompt.inputValue()).toBe(`${idea} با دو بچه`)
})

test('whoever has waited long enough for a better idea goes on with their own', async () => {
  const { page, backend } = await openApp({ path: generator, signedIn: mobile })
  await page.clock.install()
  const prompt = page.getByTestId('video-prompt')
  await prompt.fill(idea)
  const answer = backend.script.hold('/ai/video/improve-prompt')
  await page.getByTestId('video-improve').click()
  await page.getByTestId('tool-progress').getByText('در حال بهبود پرامپت').waitFor()
  await page.clock.fastForward(20_000)
  await page.getByTestId('tool-call-off').click()
  answer()
  await expect.poll(() => page.getByTestId('video-improve').isEnabled()).toBe(true)
  expect(await prompt.inputValue()).toBe(idea)
})

test('missing credits are paid for once though the bank confirms late, and nothing is left for the next user', async () => {
  const { page, backend, address } = await openApp({ path: generator })
  giveCredits(backend, mobile, 1)
  await page.getByRole('button', { name: 'ورود یا ثبت‌نام' }).click()
  await signInByHand(page, backend, mobile)
  backend.clock.freeze()
  await page.getByTestId('video-prompt').fill(idea)
  const pay = page.getByTestId('video-pay-build')
  await pay.click()
  const bank = await pageOpenedBy(page.getByTestId('pay-go'))
  await bank.getByRole('button', { name: 'تأیید دیرهنگام' }).click()
  await page.getByTestId('payment-pending').waitFor()
  await page.goBack()
  await page.getByTestId('video-notice').waitFor()
  await pay.click()
  await page.getByTestId('payment-pending').waitFor()
  backend.clock.advance(3600)
  await page.getByRole('button', { name: 'بازگشت و ساخت ویدئو' }).click()
  await page.getByTestId('video-stages').waitFor()
  expect(backend.orders.of(backend.accounts.byMobile(mobile)!)).toHaveLength(1)
  expect(runs(backend)).toHaveLength(1)

  await page.goto(`${address}/account`)
  await page.getByText('خروج از حساب').click()
  await page.getByRole('button', { name: 'خروج', exact: true }).click()
  await page.getByText('ورود یا ثبت‌نام').first().waitFor()
  await expect.poll(() => page.evaluate(() => JSON.stringify(localStorage))).not.toContain('قایق')
  await page.goto(`${address}${generator}`)
  await page.getByRole('button', { name: 'ورود یا ثبت‌نام' }).click()
  await signInByHand(page, backend, '09350000000')
  await page.getByTestId('recent-empty').waitFor()
  await expect.poll(() => page.getByTestId('video-prompt').inputValue()).toBe('')
})

test('the button that makes a video and those of a finished one stay in sight, however long the prompt', async () => {
  const { page, backend, address, errors } = await openApp({ path: generator, signedIn: mobile })
  giveCredits(backend, mobile, 100)
  const isInSight = (id: string) =>
    page.getByTestId(id).evaluate((button) => {
      const { top, bottom } = button.getBoundingClientRect()
      return top >= 0 && bottom <= innerHeight
    })
  const prompt = `${idea}، `.repeat(42)
  await page.getByTestId('video-prompt').fill(prompt)
  await page.getByTestId('video-quote-credits').waitFor()
  expect(await isInSight('video-submit')).toBe(true)

  const video = { id: 'clip', url: '/backend/none.mp4', width: 854, height: 480 }
  const generation = { id: 'gen_1', tool: 'generator', status: 'completed', prompt, video }
  backend.script.add({ path: '/ai/video/generations/gen_1', data: { generation } })
  await page.goto(`${address}/ai/videos/gen_1`)
  await page.getByTestId('video-action-save').waitFor()
  expect(await isInSight('video-action-save')).toBe(true)
  await page.getByTestId('video-prompt-text').click()
  await expect.poll(() => isInSight('video-action-save')).toBe(false)
  errors.length = 0
})

test('the pictures of earlier videos, far below the form, load as one comes near them', async () => {
  const { page, backend } = await openApp({ path: '/backend/legal/about', signedIn: mobile })
  const thumbnail = { id: 'vid_1', url: '/ai/files/vid_1' }
  const video = { id: 'gen_1', tool: 'generator', status: 'completed', thumbnail }
  backend.script.add({ path: '/ai/video/generations', data: { items: [video] } })
  await page.goto(new URL(generator, page.url()).href)
  const card = page.getByTestId('video-card-gen_1')
  await card.waitFor()
  // By then all that the page needs at once has been asked for.
  await page.getByTestId('video-prompt').fill('قایق')
  await page.getByTestId('video-quote-credits').waitFor()
  expect(sent(backend, thumbnail.url)).toHaveLength(0)
  await card.scrollIntoViewIfNeeded()
  await expect.poll(() => sent(backend, thumbnail.url).length).toBeGreaterThan(0)
})

test('a video whose address has run out says that it can’t be played, and plays when one comes back to it', async () => {
  const { page, errors } = await openApp({ path: '/ai/videos', signedIn: true })
  let hasRunOut = true
  await page.route(/\?read=/, (route) =>
    hasRunOut && route.request().resourceType() === 'media' ? route.fulfill({ status: 403 }) : route.continue(),
  )
  const refused = page.waitForResponse((answer) => answer.status() === 403)
  await page.getByText('یک فنجان قهوه').first().click()
  await refused
  const video = page.locator('video')
  await video.waitFor({ state: 'detached' })
  await page.getByText('این ویدئو اینجا پخش نمی‌شود').waitFor()
  hasRunOut = false
  await comeBack(page)
  await expect.poll(() => video.evaluate((shown: HTMLVideoElement) => shown.readyState)).toBeGreaterThan(1)
  errors.length = 0
})
