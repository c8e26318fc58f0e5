/*
 * Drives the resume builder through its whole life: editing, AI rewriting, creation from a job
 * posting, export, deletion and sign-out. The tests work the page like a user and steer the back
 * end beside it, with scripted delays, failures and lost answers and with a clock that decides
 * when an AI run is done. What is checked in most cases is that a disturbance costs the user
 * neither text nor credits. The small locators on top are functions of a page because the first
 * test edits the same resume on two of them.
 */
import type { Page } from 'playwright-core'
import { expect, test, vi } from 'vitest'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { LocalBackend } from '#backend/create-backend.ts'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

const builder = '/ai/tools/resume-builder'
const runs = '/ai/tools/resume_builder/runs'

/**
 * A click needs exactly one match, so the title has to pick out a single resume of the list.
 */
const openResume = (page: Page, title: string) =>
  page.locator('[data-testid^="resume-res"]').filter({ hasText: title }).click()
const summary = (page: Page) => page.getByTestId('edit-summary-text')
const jobs = (page: Page) => page.locator('[data-testid^="edit-bullets-"]')
const skills = (page: Page) => page.getByTestId('edit-group-items-0')
/**
 * Waits for the marker to be in the DOM, whether or not it can be seen.
 */
const saved = (page: Page) =>
  page.locator('[data-testid="resume-saving"][data-status="saved"]').waitFor({ state: 'attached' })

/** Runs take their time on the back end's clock, once they have arrived there. */
async function finishRun({ log, clock }: LocalBackend, count: number) {
  // `count` is the total since the log began, not the number of new runs. Advancing the clock
  // before the request is there would spend the time on nothing.
  await expect.poll(() => log.requests.filter(({ path }) => path.endsWith(runs)).length).toBe(count)
  clock.advance(20)
}

test('nothing that is typed gets lost to a slow network, the profile, a second device, the AI or an early leave; a sign-out warns', async () => {
  const { page, backend } = await openApp({ path: builder, signedIn: true })
  await openResume(page, 'رزومهٔ سال گذشته')
  await summary(page).waitFor()
  const before = await jobs(page).count()
  const other = await openApp({ path: new URL(page.url()).pathname, signedIn: true })
  await summary(other.page).waitFor()

  // Slow saves make the typing below overlap with requests that are still under way.
  backend.script.add({ path: '/ai/resumes/*', method: 'PATCH', delay: 300, times: 50 })
  await skills(other.page).fill('React، Storybook')
  // The other device has to be saved first, so that the first page goes on typing on top of an
  // older state than the stored one.
  await saved(other.page)
  await summary(page).fill('توسعه‌دهنده‌ای که صفحه‌ها را سریع می‌کند.')
  await jobs(page).last().fill('ساخت پنل فروش\nآموزش دو همکار')
  await page.getByTestId('resume-profile-changed').getByRole('button').click()
  // Three sources have to come together here: the job taken over from the profile adds one to the
  // count, the summary and the last job keep what was typed on this page, and the skills arrive
  // from the other device.
  await expect.poll(() => jobs(page).count()).toBe(before + 1)
  await page.getByTestId('resume-profile-changed').waitFor({ state: 'detached' })
  await expect.poll(() => summary(page).inputValue()).toBe('توسعه‌دهنده‌ای که صفحه‌ها را سریع می‌کند.')
  await expect.poll(() => jobs(page).last().inputValue()).toBe('ساخت پنل فروش\nآموزش دو همکار')
  await expect.poll(() => skills(page).inputValue()).toBe('React، Storybook')

  // The test id ends with the job's own id, which the buttons for polishing and fixing carry as
  // well.
  const last = (await jobs(page).last().getAttribute('data-testid'))!.replace('edit-bullets-', '')
  const typed = 'پنل فروش را با React بازنویسی کردم'
  await jobs(page).last().fill(typed)
  await page.getByTestId(`polish-professional-${last}`).click()
  await finishRun(backend, 1)
  // The field still holds the typed text until the run is done, so its value is read only after it
  // has changed.
  await expect.poll(() => jobs(page).last().inputValue()).not.toBe(typed)
  const polished = await jobs(page).last().inputValue()
  expect(polished).toContain(typed)

  const instruction = page.getByTestId('rewrite-instruction')
  await page.getByTestId(`fix-${last}`).click()
  await instruction.fill('بدون نام ابزارها')
  await page.keyboard.press('Escape')
  // The dialog has to be gone before it is opened again, or the check would read the old field
  // instead of a restored one.
  await instruction.waitFor({ state: 'detached' })
  await page.getByTestId(`fix-${last}`).click()
  await expect.poll(() => instruction.inputValue()).toBe('بدون نام ابزارها')
  // The instruction has to outlive a failed request as well as a closed dialog.
  await page.context().setOffline(true)
  await page.getByTestId('rewrite-confirm').click()
  await page.getByTestId('ai-error').waitFor()
  await page.context().setOffline(false)
  await page.getByTestId(`fix-${last}`).click()
  await expect.poll(() => instruction.inputValue()).toBe('بدون نام ابزارها')
  await page.keyboard.press('Escape')

  await summary(page).fill('توسعه‌دهنده‌ای که صفحه‌ها را سری')
  // Leaves without waiting for a save, in the middle of a word; the half word has to be there on
  // return.
  await page.goBack()
  await openResume(page, 'رزومهٔ سال گذشته')
  await summary(page).waitFor()
  await expect.poll(() => summary(page).inputValue()).toBe('توسعه‌دهنده‌ای که صفحه‌ها را سری')
  await expect.poll(() => jobs(page).last().inputValue()).toBe(polished)

  // The delayed answers for the same path are taken out before the failing ones go in.
  backend.script.clear()
  backend.script.add({ path: '/ai/resumes/*', method: 'PATCH', status: 500, times: 50 })
  await summary(page).fill('متنی که به سرور نمی‌رسد')
  await page.goBack()
  await page.getByText('رزومهٔ سال گذشته').waitFor()
  await page.goBack()
  await page.getByRole('navigation').getByText('حساب').click()
  await page.getByText('خروج از حساب').click()
  await page.getByRole('dialog').getByText('هنوز ذخیره نشده است').waitFor()
})

test('a resume that waits for the AI is free again once that is called off, also after a reload', async () => {
  const { page, backend } = await openApp({ path: builder, signedIn: true })
  const credits = () => backend.credits.available(backend.accounts.byMobile(sampleMobile)!)
  const before = credits()
  await openResume(page, 'رزومهٔ سال گذشته')
  await summary(page).waitFor()
  // With the clock standing still the run cannot finish by itself, so it is still pending after
  // the reload.
  backend.clock.freeze()
  await page
    .getByTestId(/^polish-professional-/)
    .last()
    .click()
  // The run takes one credit as it starts; calling it off has to bring the balance back to
  // `before`.
  await expect.poll(credits).toBe(before - 1)
  await page.reload()
  await page.getByTestId('tool-call-off').click()
  await expect.poll(() => summary(page).isEnabled()).toBe(true)
  expect(credits()).toBe(before)
})

test('a shared posting becomes a resume that fits it, goes out as a Word file, and is gone after the sign-out', async () => {
  const posting = `شرکت پارس‌کالا توسعه‌دهندهٔ فرانت‌اند استخدام می‌کند.\nReact و TypeScript لازم است.\nآشنایی با GraphQL مزیت است.`
  const path = `${builder}/job?sharedText=${encodeURIComponent(posting)}`
  const { page, backend, address } = await openApp({ path, signedIn: true })
  await expect.poll(() => page.getByTestId('job-text').inputValue()).toBe(posting)
  // The run arrives but its answer is lost, so the page has to send it a second time. That is why
  // two runs are awaited below, while the job itself may be posted only once.
  backend.script.add({ path: runs, drop: 'answer' })
  await page.getByTestId('job-submit').click()
  await finishRun(backend, 2)
  await page.getByTestId('missing-GraphQL').waitFor()
  await page.getByTestId('matched-React').waitFor()
  expect(backend.log.requests.filter(({ path }) => path.endsWith('/ai/career/jobs')).length).toBe(1)

  await page.getByTestId('job-open').click()
  await page.getByText('GraphQL').first().waitFor()
  await page.getByTestId('resume-full-preview').click()
  const sheet = page.getByTestId('zoomable-page').locator('iframe')
  const widthOfSheet = async () => Math.round((await sheet.boundingBox())!.width)
  await expect.poll(widthOfSheet).toBe(390)
  await page.getByTestId('zoomable-page').dblclick()
  // A double click zooms the sheet from 390 to 975 pixels.
  await expect.poll(widthOfSheet).toBe(390 * 2.5)
  await page.keyboard.press('Escape')
  const downloading = page.waitForEvent('download')
  await page.getByTestId('export-docx').click()
  // The dot takes whatever character stands between the two halves of the company's name.
  expect((await downloading).suggestedFilename()).toMatch(/پارس.کالا.*\.docx$/)

  // Kept so that the same address can be opened after the sign-out, where neither the resume nor
  // the company's name may show up.
  const resume = page.url()
  await page.goto(`${address}/account`)
  await page.getByText('خروج از حساب').click()
  await page.getByRole('dialog').getByRole('button', { name: 'خروج' }).click()
  await page.goto(resume)
  await page.getByRole('button', { name: /^ورود/ }).click()
  await signInByHand(page, backend)
  await page.getByText('این رزومه پیدا نشد').waitFor()
  await expect.poll(() => page.getByText('پارس‌کالا').count()).toBe(0)
})

test('a resume that a slow model still writes can be deleted', async () => {
  const { page, backend } = await openApp({ path: builder, signedIn: true })
  // A promise that never settles keeps this one resume in the state of being written; later calls
  // reach the real method again.
  vi.spyOn(backend.model, 'write').mockReturnValueOnce(new Promise(() => {}))
  await page.getByRole('button', { name: 'رزومهٔ تازه' }).click()
  await page.getByTestId('language-en').click()
  await page.getByTestId('create-resume').click()
  await page.getByText('در حال نوشتن رزومه').waitFor()
  const path = new URL(page.url()).pathname
  await page.getByTestId('resume-menu').click()
  await page.getByTestId('menu-delete').click()
  await page.getByRole('dialog').getByRole('button', { name: 'حذف' }).click()
  // Counting does not wait, so the list has to be back on the screen before the missing entry
  // means anything.
  await page.getByTestId('career-job').waitFor()
  expect(await page.getByTestId(`resume-${path.split('/').at(-1)}`).count()).toBe(0)
})

test('a resume that could not be written is made again with the same template', async () => {
  const { page } = await openApp({ path: builder, signedIn: true })
  await openResume(page, 'رزومهٔ آزمایشی')
  await page.getByTestId('resume-again').click()
  await summary(page).waitFor()
  await page.getByText('فشرده', { exact: true }).waitFor()
  await page.goBack()
  await page.getByText('رزومهٔ آزمایشی').waitFor()
})
