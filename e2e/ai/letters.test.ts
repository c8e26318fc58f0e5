import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { failedRun } from '#backend/ai/hub/failed-run.ts'
import { endSessionWith } from '../helpers/end-session-with.ts'
import { giveCredits } from '../helpers/give-credits.ts'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

const mobile = '09351112233'
const incoming = 'سلام،\nاز شما دعوت می‌کنیم سه‌شنبه ساعت ۱۰ در جلسهٔ معرفی محصول شرکت کنید.\nبا احترام، مریم کریمی'
const emails = '/ai/tools/email-writer'
const runs = '/ai/tools/email_writer/runs'
const request = 'به آقای رضایی بگو از شنبه سه روز مرخصی می‌خواهم'

/** Shows what can be done to each part. */
const openParts = (page: Page) => page.getByTestId('result-edit').click()

const copied = (page: Page) => page.evaluate(() => navigator.clipboard.readText())

async function write(page: Page, text = request) {
  await page.getByTestId('communication-instruction').fill(text)
  await page.getByTestId('communication-submit').click()
  await page.getByTestId('part-text-body').waitFor()
}

test('a guest signs in to answer an e-mail, and no word of it or of the answer gets lost on a bad network', async () => {
  const { page, backend } = await openApp({ path: `${emails}?mode=reply&text=${encodeURIComponent(incoming)}` })
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  giveCredits(backend, mobile)
  await page.getByTestId('communication-sign-in').getByRole('button').click()
  await signInByHand(page, backend, mobile)
  await expect.poll(() => page.getByTestId('communication-incoming').inputValue()).toBe(incoming)

  await page.getByTestId('reply-mode-acceptance').click()
  backend.script.add({ path: runs, drop: 'answer' })
  await page.getByTestId('communication-submit').click()
  const body = page.getByTestId('part-text-body')
  await body.getByText('می‌پذیرم').waitFor()
  const first = await body.innerText()

  await openParts(page)
  await page.getByTestId('subject-alt-clear').click()
  await page.getByTestId('part-text-subject').getByText('دربارهٔ').waitFor()

  await page.getByTestId('part-edit-body').click()
  const typed = 'با دعوت شما موافقم؛ ۲ همکار هم می‌آیند.'
  await page.getByTestId('part-editor').fill(typed)
  await page.context().setOffline(true)
  await page.getByTestId('part-editor-save').click()
  await page.getByText('اتصال').first().waitFor()
  await expect.poll(() => page.getByTestId('part-editor').inputValue()).toBe(typed)
  await page.context().setOffline(false)

  const edits = { path: '/ai/communications/*', method: 'PATCH' }
  let fail = () => {}
  backend.script.add({ ...edits, status: 500, until: new Promise<void>((resolve) => (fail = resolve)) })
  await page.getByTestId('part-editor-save').click()
  await page.keyboard.press('Escape')
  await page.getByTestId('part-editor').waitFor({ state: 'detached' })
  fail()
  await page.getByTestId('part-editor').waitFor()
  await expect.poll(() => page.getByTestId('part-editor').inputValue()).toBe(typed)
  // Stored, but the answer is lost: the browser asks again, is refused as too old, and the text is found there.
  backend.script.add({ ...edits, drop: 'answer' })
  await page.getByTestId('part-editor-save').click()
  await page.getByTestId('part-editor').waitFor({ state: 'detached' })
  await body.getByText(typed).waitFor()

  await page.getByTestId('communication-more').click()
  await page.getByTestId('communication-versions').click()
  await page.getByTestId('restore-1').click()
  await body.getByText(first.split('\n')[0]!).waitFor()
  await page.getByTestId('result-copy').click()
  await page.getByText('کپی شد').waitFor()
  await expect.poll(() => copied(page)).toContain(first)
})

test('the mending of a text says what it is, and leaves the text alone once its user has waited long enough', async () => {
  const { page, backend } = await openApp({ path: emails, signedIn: true })
  await page.clock.install()
  await write(page, 'به علی بگو فردا می روم')
  const body = page.getByTestId('part-text-body')
  const mend = async () => {
    await page.getByTestId('communication-more').click()
    await page.getByTestId('communication-spelling').click()
  }
  const answer = backend.script.hold('/ai/communications/*')
  await mend()
  await page.getByTestId('tool-progress').getByText('در حال اصلاح نگارش').waitFor()
  await page.clock.fastForward(20_000)
  await page.getByTestId('waiting-note').getByText('برنامه را نبندید').waitFor()
  await page.getByTestId('tool-call-off').click()
  await page.reload()
  await page.getByTestId('communication-history').click()
  await page.locator('[data-testid^="history-com"]').first().click()
  await body.waitFor()
  answer()
  await expect.poll(() => backend.log.requests.find(({ method }) => method === 'PATCH')?.status).toBe(409)
  await mend()
  await body.getByText('می‌روم').waitFor()
})

test('a letter that comes without its content is read by its id; one that is still written becomes ready by itself', async () => {
  const { page, backend } = await openApp({ path: emails, signedIn: true })
  await page.getByTestId('communication-history').click()
  const latest = page.locator('[data-testid^="history-com"]').first()
  const id = (await latest.getAttribute('data-testid'))!.replace('history-', '')
  await page.keyboard.press('Escape')
  await latest.waitFor({ state: 'detached' })

  backend.runs.endNextWith(() => ({ result: { action: 'write', communication: { id } } }))
  await page.getByTestId('communication-instruction').fill(request)
  await page.getByTestId('communication-submit').click()
  await openParts(page)
  await expect.poll(() => page.getByTestId('part-edit-body').isDisabled()).toBe(true)
  backend.clock.advance(60)
  await page.getByTestId('part-text-body').getByText('فاکتور ۱۲۰۴').waitFor()
  await expect.poll(() => page.getByTestId('part-edit-body').isEnabled()).toBe(true)

  const sentence = 'در صورت تأخیر، قرارداد فسخ می‌شود.'
  backend.runs.endNextWith(() => ({ result: { action: 'check', check: { unverified: [sentence] } } }))
  await page.getByTestId('communication-more').click()
  await page.getByTestId('communication-check-text').click()
  await page.getByTestId('communication-check').getByText(sentence).waitFor()
  await expect.poll(() => page.getByText('نکته‌ای برای گفتن نبود').count()).toBe(0)

  const removed = Array.from({ length: 13 }, () => ({ part: 'body', text: sentence, reasons: ['claim'] }))
  const communication = { id, version: 1, content: { body: 'متن' }, guard: { removed } }
  backend.runs.endNextWith(() => ({ result: { action: 'rewrite', communication } }))
  await page.getByTestId('communication-rewrite').click()
  await page.getByTestId('rewrite-formal').click()
  await page.getByTestId('communication-guard').waitFor()
  await expect.poll(() => page.getByTestId('removed-sentence').count()).toBe(12)
})

test('one finds an older e-mail behind thirty others, and deletes one without losing the open one', async () => {
  const { page } = await openApp({ path: emails, signedIn: true })
  const rows = page.locator('[data-testid^="history-com"]')
  await page.getByTestId('communication-history').click()
  await page.getByTestId('history-more').click()
  await page.getByTestId('history-more').waitFor({ state: 'detached' })
  await expect.poll(() => rows.count()).toBe(31)
  await rows.last().click()
  await page.getByTestId('part-text-body').waitFor()

  await page.getByTestId('communication-history').click()
  await rows.first().getByRole('button', { name: 'حذف' }).click()
  await page.getByRole('button', { name: 'حذف', exact: true }).last().click()
  await page.getByText('حذف شد.').waitFor()
  await expect.poll(() => rows.count()).toBe(29)
  await page.keyboard.press('Escape')
  await page.getByTestId('part-text-body').waitFor()
})

test('somebody else’s change and a failed run leave what is there; sign-out takes everything', async () => {
  const { page, backend } = await openApp({ path: emails, signedIn: true })
  await write(page)
  const body = page.getByTestId('part-text-body')
  const written = await body.innerText()

  backend.runs.endNextWith(() => ({ failure: 'invalid_model_output' }))
  await page.getByTestId('communication-rewrite').click()
  await page.getByTestId('rewrite-friendly').click()
  await page.getByTestId('ai-error').getByText('متنی نوشته نشد').waitFor()
  await expect.poll(() => body.innerText()).toBe(written)

  await openParts(page)
  await page.getByTestId('part-edit-body').click()
  await page.getByTestId('part-editor').fill('متن من')
  backend.script.add({
    path: '/ai/communications/*',
    method: 'PATCH',
    status: 409,
    code: 'CONFLICT',
    message: 'جای دیگری تغییر کرده است.',
  })
  await page.getByTestId('part-editor-save').click()
  await page.getByText('جای دیگری تغییر کرده است.').waitFor()
  await expect.poll(() => page.getByTestId('part-editor').inputValue()).toBe('متن من')

  endSessionWith(backend, '/ai/communications/*', 'PATCH')
  await page.getByTestId('part-editor-save').click()
  await page.getByTestId('part-editor').waitFor({ state: 'detached' })
  await body.waitFor({ state: 'detached' })
  await expect.poll(() => page.getByTestId('communication-instruction').inputValue()).toBe('')
})

test('a guest’s letter says that nobody has signed it, until somebody has', async () => {
  const { page, backend } = await openApp({ path: '/ai/tools/letter-writer' })
  await page.getByTestId('communication-submit').click()
  const error = page.getByTestId('ai-error')
  await error.waitFor()
  const instruction = page.getByTestId('communication-instruction')
  const coversNothing = async () => {
    const { y, height } = (await error.boundingBox())!
    const field = (await instruction.boundingBox())!
    expect(y + height, 'It covers none of what has to be put right.').toBeLessThanOrEqual(field.y)
  }
  await coversNothing()
  await instruction.fill('یه نامه بنویس')
  backend.runs.endNextWith(() => failedRun('چه می‌خواهید بگویید؟'))
  await page.getByTestId('communication-submit').click()
  await error.getByText('چه می‌خواهید بگویید').waitFor()
  await coversNothing()
  await write(page)
  await page.getByTestId('issue-signature').waitFor()
  await openParts(page)
  await page.getByTestId('part-edit-signature').click()
  await page.getByTestId('part-editor').fill('سارا کریمی')
  await page.getByTestId('part-editor-save').click()
  await page.getByTestId('part-text-signature').getByText('سارا کریمی').waitFor()
  await expect.poll(() => page.getByTestId('issue-signature').count()).toBe(0)
})

test('a signature is kept for all languages and stands under the next e-mail', async () => {
  const { page, backend } = await openApp({ path: emails, signedIn: true })
  await page.getByTestId('communication-preferences').click()
  await page.getByTestId('pref-signature-fa').fill('نیلوفر ر.\nتلفن ۱۲۳ ')
  await page.getByTestId('pref-save').click()
  await page.getByText('ذخیره شد.').waitFor()
  const stored = backend.log.requests.findLast(({ method }) => method === 'PATCH')
  expect(stored?.body).toMatchObject({
    signature: { fa: 'نیلوفر ر.\nتلفن ۱۲۳', en: 'Niloufar Rostami', ar: 'نیلوفر رستمی' },
    business_signature: { ar: 'قهوة رستمي' },
  })
  await page.goBack()
  await write(page)
  await expect.poll(() => page.getByTestId('part-text-signature').innerText()).toBe('نیلوفر ر.\nتلفن ۱۲۳')
})
