import type { Page, Route } from 'playwright-core'
import { expect, test } from 'vitest'
import type { LocalBackend } from '#backend/create-backend.ts'
import { addressOf } from '../helpers/address-of.ts'
import { endSessionWith } from '../helpers/end-session-with.ts'
import { giveCredits } from '../helpers/give-credits.ts'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

const mobile = '09351112233'
const research = '/ai/tools/research-writer'
const article = '/ai/tools/article-writer'

const notes =
  'هرس انار را در اسفند انجام می‌دهند. ارتفاع درخت را حدود ۲٫۵ متر نگه می‌دارند. در سال اول هرس سنگین توصیه نمی‌شود.'

const title = (page: Page) => page.getByTestId('document-title')
const runs = ({ log }: LocalBackend) =>
  log.requests.filter(({ method, path }) => method === 'POST' && path.endsWith('/runs')).map(({ body }) => body)

/** Time that is moved before a run has begun doesn't count for it. */
const hasBegun = (backend: LocalBackend, count: number) => expect.poll(() => runs(backend).length).toBe(count)

test('a research goes from a topic, a file and a link to a report on the file, which is edited and kept', async () => {
  const { page, backend } = await openApp({ path: research, signedIn: mobile })
  giveCredits(backend, mobile, 200)
  await page.getByTestId('writing-topic').fill('هرس انار')
  expect(await page.getByTestId('mode-full').innerText()).toBe('گزارش کامل')
  await page.getByTestId('writing-sources').locator('summary').click()
  const choosing = page.waitForEvent('filechooser')
  await page.getByTestId('writing-add-file').click()
  await (await choosing).setFiles({ name: 'تجربهٔ ما.txt', mimeType: 'text/plain', buffer: Buffer.from(notes) })
  await page.getByTestId('writing-links').fill('https://example.com/a,b')
  await page.getByTestId('writing-start').click()
  await page.getByTestId('tool-progress').getByText('تجربهٔ ما').waitFor()
  backend.clock.advance(6)
  await hasBegun(backend, 1)
  backend.clock.freeze()
  await page.getByTestId('research-stages').getByText('در حال خواندن متن شما').waitFor()
  backend.clock.advance(30)
  await title(page).waitFor()
  expect(runs(backend)).toMatchObject([
    {
      topic: 'هرس انار',
      source_urls: ['https://example.com/a,b'],
      source_document_ids: [expect.any(String)],
    },
  ])

  await page.getByText('لینک‌ها خوانده نشدند').waitFor()
  await page.getByTestId('cite-1').first().click()
  const source = page.locator('[data-source="1"]')
  await expect.poll(async () => (await source.boundingBox())!.y).toBeLessThan(300)
  await expect.poll(() => source.getAttribute('data-highlighted')).toBe('true')

  await page.locator('[data-testid^=section-menu]').first().click()
  await page.getByTestId('section-edit').click()
  const text = page.getByTestId('section-text')
  await text.fill('بند تازه با منبع [1]\n\nبند دوم')
  backend.script.add({ path: '/ai/writing/*', method: 'PATCH', status: 409, code: 'CONFLICT', times: 1 })
  await page.getByTestId('section-save').click()
  await page.getByText('جای دیگری تغییر کرده بود').waitFor()
  await expect.poll(() => text.inputValue()).toContain('بند تازه با منبع')
  // Stored, but the answer is lost, and the browser asks again: that is no conflict.
  backend.script.add({ path: '/ai/writing/*', method: 'PATCH', drop: 'answer' })
  await page.getByTestId('section-save').click()
  await text.waitFor({ state: 'detached' })
  await page.getByText('بند تازه با منبع').waitFor()

  const downloading = page.waitForEvent('download')
  await page.getByTestId('export-docx').click()
  expect((await downloading).suggestedFilename()).toMatch(/^هرس انار.*\.docx$/)
})

test('a guest plans an article from a text, signs in and finds the outline as it was; a failed attempt leaves it too', async () => {
  const { page, backend } = await openApp({ path: article })
  giveCredits(backend, mobile, 200)
  await page.getByTestId('writing-sources').locator('summary').click()
  const text = '# تقویم محتوا\nبرای هر هفته.\n# شروع\nاز یک ماه.\n# سنجش\nبازدیدها.'
  await page.getByTestId('writing-source-text').fill(text)
  await page.getByTestId('writing-start').click()
  await hasBegun(backend, 1)
  backend.clock.advance(10)
  const first = page.getByTestId('outline-row-1')
  await first.waitFor()
  const heading = await first.getByTestId('outline-row-title').inputValue()
  await first.getByRole('button', { name: 'پایین' }).click()
  const second = page.getByTestId('outline-row-2').getByTestId('outline-row-title')
  await expect.poll(() => second.inputValue()).toBe(heading)
  await second.fill('۳ دلیل برای شروع')
  await page.getByTestId('outline-row-2').getByRole('button', { name: 'حذف' }).click()
  await expect.poll(() => second.inputValue()).not.toBe('۳ دلیل برای شروع')
  await page.getByRole('button', { name: 'بازگردانی' }).click()
  await expect.poll(() => second.inputValue()).toBe('۳ دلیل برای شروع')
  await page.getByTestId('outline-sign-in').click()
  await signInByHand(page, backend, mobile)

  const generate = page.getByTestId('outline-generate')
  await generate.waitFor()
  backend.runs.endNextWith(() => ({ failure: 'invalid_model_output' }))
  await generate.click()
  await hasBegun(backend, 2)
  backend.clock.advance(20)
  await page.getByTestId('ai-error').getByText('متن نوشته نشد').waitFor()
  await expect.poll(() => second.inputValue()).toBe('۳ دلیل برای شروع')
  await generate.click()
  await hasBegun(backend, 3)
  backend.clock.advance(20)
  await title(page).waitFor()
  await page.getByRole('heading', { name: '۳ دلیل برای شروع' }).waitFor()
  const [, failed] = runs(backend)
  expect(failed).toMatchObject({ action: 'generate', text })
  expect(failed).not.toHaveProperty('written_document_id')

  // All of it is read aloud, however long, and once it was edited only what stands there now.
  const speech = page.getByTestId('handoff-text_to_speech')
  const estimate = page.getByTestId('speech-estimate')
  await speech.click()
  await estimate.waitFor()
  await page.goBack()
  await page.locator('[data-testid^=section-menu]').nth(1).click()
  await page.getByTestId('section-delete').click()
  await page.getByRole('button', { name: 'حذف', exact: true }).last().click()
  await page.getByRole('heading', { name: '۳ دلیل برای شروع' }).waitFor({ state: 'detached' })
  await speech.click()
  await estimate.waitFor()
  const estimates = backend.log.requests.filter(({ path }) => path.endsWith('/ai/tts/estimate'))
  expect(estimates.at(-1)!.body).toMatchObject({ text: expect.not.stringContaining('۳ دلیل برای شروع') })
})

test('a text that is written elsewhere shows once it is ready; after sign-out nothing of it is left', async () => {
  const { page, backend, address } = await openApp({ path: research, signedIn: true })
  await page.getByTestId('writing-history').click()
  const rows = page.locator('[data-testid^=history-]')
  const finished = (await rows.nth(1).getAttribute('data-testid'))!.replace('history-', '')
  await rows.first().click()
  const stages = page.getByTestId('research-stages')
  await stages.waitFor()
  backend.clock.advance(60)
  await title(page).getByText('کار ترکیبی').waitFor()

  const beingChecked = async (route: Route) => {
    const answer = await (await route.fetch()).json()
    answer.data.document.status = 'verifying'
    await route.fulfill({ json: answer })
  }
  await page.route(`**/ai/writing/${finished}`, beingChecked, { times: 1 })
  await page.goto(`${address}${article}?d=${finished}`)
  await title(page).getByText('بهره‌وری').waitFor()
  expect(addressOf(page)).toBe(research)
  await page.route(`**/ai/writing/${finished}`, beingChecked, { times: 1 })
  await page.reload()
  const progress = page.getByTestId('tool-progress')
  await progress.waitFor()
  const downloading = page.waitForEvent('download')
  await page.getByTestId('export-markdown').click()
  await downloading
  await progress.waitFor({ state: 'detached' })

  endSessionWith(backend, '/ai/writing', 'GET')
  await page.getByTestId('writing-history').click()
  await title(page).waitFor({ state: 'detached' })
  await expect.poll(() => page.getByText('بهره‌وری').count()).toBe(0)
})
