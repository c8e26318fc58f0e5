/*
 * Takes presentations through the browser from a text, a Word file or a topic to slides and their
 * export, and edits, rebuilds and restores slides of existing ones. Runs take their time from the
 * backend's clock, so the tests first make sure that a run has been requested and then move that
 * clock on. Lost answers are scripted on the backend before the press that meets them. What was
 * paid is the difference between the credits before and after, and what was sent is read from the
 * log of requests.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { LocalBackend } from '#backend/create-backend.ts'
import { wordFile, wordFileType } from '#backend/documents/word/word-file.ts'
import { endSessionWith } from '../helpers/end-session-with.ts'
import { giveCredits } from '../helpers/give-credits.ts'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

const mobile = '09351112233'
const maker = '/ai/tools/presentation-maker'

/**
 * Holds the bodies of all requests that started a run, for outlines as well as slides. Failed runs
 * count too, so hasBegun is given the total so far and not the number of successes.
 */
const runs = ({ log }: LocalBackend) =>
  log.requests.filter(({ method, path }) => method === 'POST' && path.endsWith('/runs')).map(({ body }) => body)

/** Time that is moved before a run has begun doesn't count for it. */
const hasBegun = (backend: LocalBackend, count: number) => expect.poll(() => runs(backend).length).toBe(count)

const thumb = (page: Page, place: number) => page.getByTestId(`slide-thumb-${place}`)
const field = (page: Page, name: string) => page.getByTestId(`slide-field-${name}`)

async function openFromHistory(page: Page, title: string) {
  // The row is chosen by its title and not by its place, so other presentations in the history
  // don't matter.
  await page.getByTestId('presentation-history').click()
  await page.locator('[data-testid^=history-]').getByText(title).click()
}

test('a guest plans slides from a text, signs in and finds the outline as it was; made in the second attempt, they are paid once', async () => {
  const { page, backend } = await openApp({ path: maker })
  // The returned function reads the balance anew at each call, so the same one serves before and
  // after.
  const creditsLeft = giveCredits(backend, mobile, 200)
  const before = creditsLeft()
  await page.getByTestId('source-text').click()
  await page
    .getByTestId('presentation-text')
    .fill(
      'گزارش کتاب‌فروشی\n\nفروش بهار\n- رمان از همه بیشتر فروخت\n- کتاب کودک دو برابر شد\n\nبرنامهٔ تابستان\n- شب‌های قصه‌خوانی\n- ارسال با دوچرخه',
    )
  await page.getByTestId('presentation-start').click()
  await hasBegun(backend, 1)
  backend.clock.advance(10)
  const first = page.getByTestId('outline-row-1')
  const title = await first.getByTestId('outline-row-title').inputValue()
  await first.getByRole('button', { name: 'پایین' }).click()
  // Bound to the second place and not to a title. Once the first row has moved down, it must hold
  // the title that was read above.
  const second = page.getByTestId('outline-row-2').getByTestId('outline-row-title')
  await expect.poll(() => second.inputValue()).toBe(title)
  await second.fill('بهار پرفروش')
  await page.getByTestId('outline-sign-in').click()
  await signInByHand(page, backend, mobile)

  const generate = page.getByTestId('outline-generate')
  await generate.waitFor()
  // Set before the press, as it decides how the next run ends. The outline was run 1, this one is
  // run 2, and the repeat below is run 3.
  backend.runs.endNextWith(() => ({ failure: 'model_unavailable' }))
  await generate.click()
  await hasBegun(backend, 2)
  backend.clock.advance(20)
  await page.getByTestId('ai-error').getByText('دوباره هزینه ندارند').waitFor()
  // The failed run must leave the outline as the user had changed it, since the repeat is made
  // from it.
  await expect.poll(() => second.inputValue()).toBe('بهار پرفروش')
  await generate.click()
  await hasBegun(backend, 3)
  backend.clock.advance(20)
  await page.getByTestId('slide-card').waitFor()
  const strip = page.locator('[data-testid^=slide-thumb-]')
  // Both filters must hold for one and the same slide: the new title has to stand with the points
  // that belonged to the old one.
  await strip.filter({ hasText: 'بهار پرفروش' }).filter({ hasText: 'رمان از همه بیشتر فروخت' }).waitFor()
  await strip.filter({ hasText: 'ارسال با دوچرخه' }).waitFor()
  // The outline, the failed run and the repeat cost 10 together. Paying again for the repeat would
  // make it more.
  expect(before - creditsLeft()).toBe(10)
})

test('a Word file, still there after a look elsewhere, becomes slides with a chart; a slide is edited without a connection, moved and brought back', async () => {
  const { page, backend } = await openApp({ path: '/ai/tools', signedIn: true })
  // The file is made in memory, so the figures that the chart needs can be read right here.
  const buffer = Buffer.from(
    await wordFile({
      title: 'گزارش فروشگاه',
      blocks: [
        { heading: 'فروش هر ماه' },
        { list: ['فروردین: ۸۵ میلیون تومان', 'اردیبهشت: ۹۲ میلیون تومان', 'خرداد: ۱۱۸ میلیون تومان'] },
        { heading: 'کارهای تابستان' },
        { list: ['انبار دوم در کرج', 'ارسال شبانه'] },
      ],
    }),
  )
  const tool = page.getByText('ساخت پاورپوینت').last()
  await tool.click()
  await page.getByTestId('source-file').click()
  // The listener has to be there before the press, or the event could pass unnoticed. It is
  // awaited only after the press.
  const choosing = page.waitForEvent('filechooser')
  await page.getByTestId('tool-file').click()
  await (await choosing).setFiles({ name: 'گزارش.docx', mimeType: wordFileType, buffer })
  const chosen = page.getByTestId('tool-file').getByText('گزارش')
  await chosen.waitFor()
  await page.goBack()
  // The file must really have left the screen. Otherwise the wait after the return would be met by
  // the old view.
  await chosen.waitFor({ state: 'detached' })
  await tool.click()
  await chosen.waitFor()
  await page.getByTestId('presentation-quick').click()
  await expect
    .poll(() => {
      // Here the run isn't requested straight after the press, so each look moves the backend's
      // time on by 2 until the log shows it.
      backend.clock.advance(2)
      return runs(backend).length
    })
    .toBe(1)
  backend.clock.advance(20)
  const plan = page.locator('[data-testid^=slide-thumb-]').filter({ hasText: 'کارهای تابستان' })
  // The file has this figure in Persian digits. On the slide it is looked for as 118, in Latin
  // ones.
  await page.locator('[data-testid^=slide-thumb-]').filter({ hasText: '118' }).waitFor()

  await plan.click()
  await page.getByTestId('slide-edit').click()
  const bullets = field(page, 'bullets')
  // The first save fails without a connection, and the typed text must still be in the field for
  // the second.
  await page.context().setOffline(true)
  await bullets.fill('انبار دوم در کرج\nارسال شبانه در ۳ شهر')
  await page.getByTestId('slide-save').click()
  await page.getByText('اتصال').first().waitFor()
  await expect.poll(() => bullets.inputValue()).toContain('۳ شهر')
  await page.context().setOffline(false)
  await page.getByTestId('slide-save').click()
  await bullets.waitFor({ state: 'detached' })
  await page.getByTestId('slide-card').getByText('ارسال شبانه در ۳ شهر').waitFor()

  const place = page.getByTestId('slide-place')
  const count = await page.locator('[data-testid^=slide-thumb-]').count()
  // The slide starts in the last place. Of 5 slides, it would be in place 4 after the first press
  // and in place 3 after the second. Each place is awaited before the next press.
  for (const at of [count - 1, count - 2]) {
    await page.getByTestId('slide-back').click()
    await place.getByText(`اسلاید ${at} از ${count}`).waitFor()
  }
  await page.getByTestId('presentation-versions').click()
  await page.getByTestId('restore-1').click()
  // The edited line begins with the same words, so without the exact match the test would pass
  // even if nothing had been restored.
  await page.getByTestId('slide-card').getByText('ارسال شبانه', { exact: true }).waitFor()

  const downloading = page.waitForEvent('download')
  await page.getByTestId('presentation-export').click()
  expect((await downloading).suggestedFilename()).toMatch(/\.pptx$/)
})

test('a table with an empty corner is stored as it came, and an added slide opens to be written', async () => {
  const { page, backend } = await openApp({ path: maker, signedIn: true })
  // Used again after the reload, which closes the presentation and its editor.
  const editTable = async () => {
    await openFromHistory(page, 'فروش پاییز')
    await thumb(page, 4).click()
    await page.getByTestId('slide-card').click()
  }
  await editTable()
  await field(page, 'title').fill('فروش سه شعبه')
  // Closed by mistake: what was typed is there again, even after a restart.
  await page.keyboard.press('Escape')
  await field(page, 'title').waitFor({ state: 'detached' })
  await page.reload()
  await editTable()
  await page.getByTestId('editor-draft').waitFor()
  await expect.poll(() => field(page, 'title').inputValue()).toBe('فروش سه شعبه')
  await page.getByTestId('slide-save').click()
  await page.getByTestId('slide-card').getByText('فروش سه شعبه').waitFor()
  const edits = () => backend.log.requests.filter(({ method }) => method === 'PATCH').map(({ body }) => body)
  // One entry in the list means one edit was sent. The title was changed, but the table must go
  // back cell for cell, with its empty corner, its dashes and the empty cell in the last row.
  expect(edits()).toMatchObject([
    {
      slide: {
        table: {
          headers: ['', 'مهر', 'آبان', 'آذر'],
          rows: [
            ['تهران', '۸۵', '۹۲', '۱۱۸'],
            ['شیراز', '-', '-', '-'],
            ['رشت', '۴۱', '', '۵۲'],
          ],
        },
      },
    },
  ])

  // Stored, but the answer is lost: it is not added twice.
  backend.script.add({ path: '/ai/presentations/*', method: 'PATCH', drop: 'answer' })
  await page.getByTestId('slide-add').click()
  await page.getByTestId('option-quote').click()
  await field(page, 'quote').fill('از همین‌جا شروع شد')
  await page.getByTestId('slide-save').click()
  await page.getByTestId('slide-card').getByText('از همین‌جا شروع شد').waitFor()
  // Had the repeat added the slide again, there would be 11 slides here and not 10.
  await page.getByTestId('slide-place').getByText('اسلاید 6 از 10').waitFor()
})

test('a slide that was made anew while the connection broke is there at the second press, paid once', async () => {
  const { page, backend } = await openApp({ path: maker, signedIn: true })
  const { accounts, credits, script } = backend
  const before = credits.available(accounts.byMobile(sampleMobile)!)
  await openFromHistory(page, 'فروش پاییز')
  await thumb(page, 2).click()
  const makeAnew = async () => {
    await page.getByTestId('slide-rebuild').click()
    // What comes back is a locator, so the caller can either fill the field or read what it
    // already holds.
    return page.getByTestId('rewrite-instruction')
  }
  await (await makeAnew()).fill('دو ستون')
  // Chromium itself repeats what got lost on an old connection.
  script.add({ path: '/ai/tools/presentation_builder/runs', drop: 'answer', times: 50 })
  await page.getByTestId('rewrite-confirm').click()
  await page.getByTestId('ai-error').waitFor()
  // Without this, the second press would lose its answer too.
  script.clear()
  const instruction = await makeAnew()
  // The instruction is still there after the failure, so the second press asks for the same thing.
  await expect.poll(() => instruction.inputValue()).toBe('دو ستون')
  await page.getByTestId('rewrite-confirm').click()
  await page.getByTestId('run-credits').waitFor()
  // However often the request was sent, only one rebuild is paid for, at 2 credits.
  expect(before - credits.available(accounts.byMobile(sampleMobile)!)).toBe(2)
})

test('slides that are made elsewhere come by themselves, and nothing more can be ordered; after sign-out they are gone', async () => {
  // These slides are half made when the test starts. With moving time they could be finished
  // before the page has been looked at.
  const { page, backend } = await openApp({ path: maker, signedIn: true, isTimeFrozen: true })
  await openFromHistory(page, 'انرژی‌های تجدیدپذیر')
  await page.getByTestId('tool-progress').waitFor()
  const generate = page.getByTestId('outline-generate')
  await generate.waitFor()
  await expect.poll(() => generate.isDisabled()).toBe(true)
  backend.clock.advance(6)
  await page.getByTestId('slide-card').waitFor()
  // The first slides are there, but the run isn't over, so there is no export yet. It appears
  // after the clock has moved on by another 60.
  await expect.poll(() => page.getByTestId('presentation-export').count()).toBe(0)
  backend.clock.advance(60)
  await page.getByTestId('presentation-export').waitFor()

  // Opening the history sends the GET that the session ends with. Slides and titles of the account
  // must then leave the screen.
  endSessionWith(backend, '/ai/presentations', 'GET')
  await page.getByTestId('presentation-history').click()
  await page.getByTestId('slide-card').waitFor({ state: 'detached' })
  await expect.poll(() => page.getByText('تجدیدپذیر').count()).toBe(0)
})

test('what a topic leaves blank is named above its slides, which become a file', async () => {
  const { page, backend } = await openApp({ path: maker, signedIn: true })
  giveCredits(backend, sampleMobile, 200)
  await page.getByTestId('presentation-topic').fill('کلاس سفالگری ما')
  await page.getByTestId('presentation-quick').click()
  // No outline comes in between on this way, so the very first run already makes the slides.
  await hasBegun(backend, 1)
  backend.clock.advance(20)
  await page.getByTestId('slide-card').getByText('کلاس سفالگری ما').waitFor()
  // The mark for what is left open has to be named above the slides as well, where it is seen
  // before the export.
  await page.getByTestId('presentation-flags').getByText('[…]').waitFor()
  const downloading = page.waitForEvent('download')
  await page.getByTestId('presentation-export').click()
  await downloading
})
