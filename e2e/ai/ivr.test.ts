import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { LocalBackend } from '#backend/create-backend.ts'
import { giveCredits } from '../helpers/give-credits.ts'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

const mobile = '09351112233'
const generator = '/ai/tools/ivr-voice-generator'

const builds = ({ log }: LocalBackend) =>
  log.requests.filter(({ path, body }) => path.endsWith('/runs') && (body as { action: string }).action === 'render')

const script = (page: Page, position = 0) => page.getByTestId(`ivr-script-${position}`)
const saved = (page: Page) => page.getByTestId('ivr-save-status').getByText('ذخیره شد').waitFor()

test('a guest writes a phone menu, signs in at the end, and has the files though the read after them fails, paid once', async () => {
  const { page, backend } = await openApp({ path: generator })
  const left = giveCredits(backend, mobile, 100)
  await page.getByTestId('ivr-next').click()
  await page.getByTestId('ivr-business-name').fill('نان سحر')
  await page.getByTestId('ivr-department-2').getByTitle('حذف واحد').click()
  await page.getByTestId('ivr-next').click()
  await script(page, 1).waitFor()
  await expect.poll(() => script(page, 1).inputValue()).not.toContain('امور مالی')
  const welcome = 'سلام، به نان سحر خوش آمدید.'
  await script(page).fill(welcome)
  await page.getByTestId('step-output').click()
  await page.getByTestId('ivr-quote').click()
  await signInByHand(page, backend, mobile)

  const quote = page.getByTestId('ivr-quote-card')
  await page.getByRole('button', { name: 'محاسبهٔ هزینه' }).click()
  await quote.waitFor()
  await page.getByTestId('step-script').click()
  await expect.poll(() => script(page).inputValue()).toBe(welcome)
  await script(page).fill(`${welcome}\nامروز تا شب باز هستیم.`)
  await page.getByTestId('step-output').click()
  await expect.poll(() => quote.count()).toBe(0)
  await page.getByTestId('ivr-quote').click()
  const build = page.getByTestId('ivr-build')
  await build.waitFor()

  await build.click()
  await page.getByTestId('ivr-cancel').waitFor()
  // Whoever comes back finds the build, and not the texts.
  await page.reload()
  await page.getByTestId('ivr-cancel').waitFor()
  backend.script.add({ path: '/ai/ivr/projects/*', method: 'GET', status: 500, times: 9 })
  backend.clock.advance(20)
  const files = page.getByTestId('ivr-files')
  await files.waitFor({ timeout: 60_000 })
  await expect.poll(() => quote.count()).toBe(0)
  const [price] = (await page.getByTestId('ivr-notice').innerText()).match(/\d+/)!
  expect([builds(backend).length, left()]).toEqual([1, 100 - Number(price)])
  expect(builds(backend)[0]!.body).toMatchObject({ system: 'general' })

  backend.script.clear()
  const downloading = page.waitForEvent('download')
  await page.getByTestId('ivr-zip').click()
  expect((await downloading).suggestedFilename()).toBe('varnelo-ivr-1.zip')
  await files.getByTestId('speech-play').first().click()
  await files.getByRole('button', { name: 'توقف' }).waitFor()
  await page.reload()
  await page.getByTestId('step-output').click()
  await files.waitFor()
})

test('no word is lost to a slow save, a lost answer, an early leave or an ended session', async () => {
  const { page, backend, address } = await openApp({ path: generator, signedIn: mobile })
  await page.getByTestId('ivr-next').click()
  await page.getByTestId('ivr-next').click()
  await script(page).waitFor()
  const place = page.url()
  expect(place).toContain('?project=')

  const saves = { path: '/ai/ivr/projects/*', method: 'PATCH' }
  const release = backend.script.hold('/ai/ivr/projects/*')
  await script(page).fill('یک')
  await expect.poll(() => backend.log.requests.filter(({ method }) => method === 'PATCH').length).toBe(1)
  await script(page).fill('یک دو')
  release()
  await saved(page)
  backend.script.add({ ...saves, drop: 'answer', times: 2 })
  await script(page).fill('یک دو سه')
  await page.goBack()
  await page.goto(place)
  await script(page).waitFor()
  await expect.poll(() => script(page).inputValue()).toBe('یک دو سه')

  await script(page, 1).fill('چهار')
  backend.accounts.endSessions(() => true)
  await page.getByText('از این دستگاه خارج شده‌اید').waitFor()
  await expect.poll(() => page.getByText('چهار').count()).toBe(0)
  await page.goto(`${address}/login?redirect=${encodeURIComponent(place.replace(address, ''))}`)
  await signInByHand(page, backend, mobile)
  await script(page, 1).waitFor()
  await expect
    .poll(() => Promise.all([script(page).inputValue(), script(page, 1).inputValue()]))
    .toEqual(['یک دو سه', 'چهار'])
  await saved(page)
})
