import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { endSessionWith } from '../helpers/end-session-with.ts'
import { giveCredits } from '../helpers/give-credits.ts'
import { letPass } from '../helpers/let-pass.ts'
import { onTop } from '../helpers/on-top.ts'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

const mobile = '09351112233'
const checker = '/ai/tools/persian-spell-checker'
const checks = '/ai/tools/persian_spell_checker/runs'
const text = 'من می روم ، علی ۲٫۵ ساعت نمی خوابد'
const corrected = 'من می‌روم، علی ۲٫۵ ساعت نمی‌خوابد'

/** On the page that lies on top. */
const press = (page: Page) => page.getByTestId('tool-run').last().click()
const result = (page: Page) => page.getByTestId('tool-result')

test('a guest corrects texts up to the day’s limit, signs in from there and goes on with the same text', async () => {
  const { page, backend } = await openApp({ path: checker })
  const creditsLeft = giveCredits(backend, mobile)
  await page.getByTestId('tool-text').fill(text)
  await press(page)
  await result(page).getByText(corrected).waitFor()
  await page.getByTestId('changes-count').getByText('2 تغییر').waitFor()
  const isInSight = () =>
    page.getByTestId('changes-count').evaluate((count) => count.getBoundingClientRect().bottom <= innerHeight)
  await expect.poll(isInSight).toBe(true)
  await page.getByTestId('changes-on').click()
  await expect
    .poll(() => page.getByTestId('changes').locator('del').allTextContents())
    .toEqual(['می روم ', 'نمی خوابد'])

  for (const left of ['امروز 1 بار', 'تمام شد']) {
    await press(page)
    await page.getByTestId('tool-guest-runs').getByText(left).waitFor()
  }
  await press(page)
  const error = page.getByTestId('ai-error')
  await error.getByText('سهمیهٔ امروز').waitFor()
  await result(page).getByText(corrected).waitFor()
  await error.getByRole('button', { name: 'ورود یا ثبت' }).click()
  await signInByHand(page, backend, mobile)

  await page.getByTestId('tool-guest-runs').waitFor({ state: 'detached' })
  await expect.poll(() => page.getByTestId('tool-text').inputValue()).toBe(text)
  await expect.poll(() => error.count()).toBe(0)
  await press(page)
  await page.getByTestId('run-credits').getByText('2').waitFor()
  expect(creditsLeft()).toBe(48)
  await page.getByTestId('tool-continue').click()
  await page.getByRole('article').getByText(corrected).waitFor()
})

test('a sound waits its turn, becomes a text and goes on in another tool', async () => {
  const { page, backend } = await openApp({ path: '/ai/tools/speech-to-text' })
  await page.clock.install()
  const choosing = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'انتخاب فایل صوتی' }).click()
  await (await choosing).setFiles({ name: 'جلسه.mp3', mimeType: 'audio/mpeg', buffer: Buffer.from('sound') })
  await press(page)
  await result(page).getByText('در صف').waitFor()
  await letPass(page, backend, 5)
  await page.getByTestId('run-progress-text').getByText('انجام شد').waitFor()
  await letPass(page, backend, 10)
  await page.getByTestId('handoff-summarizer').click()
  await page.getByRole('heading', { name: 'خلاصه‌ساز' }).waitFor()
  await press(page)
  await page.getByTestId('handoff-natural_translator').last().waitFor()
  const [heard, summary] = backend.log.requests.filter(
    ({ method, path }) => method === 'POST' && path.endsWith('/runs'),
  )
  expect([heard, summary]).toMatchObject([{ body: { text: null } }, { body: { source_run: expect.any(String) } }])
})

test('a run that tells how far it is can be called off, free of charge', async () => {
  const { page, backend } = await openApp({ path: '/ai/tools/speech-to-text', signedIn: mobile, isTimeFrozen: true })
  const creditsLeft = giveCredits(backend, mobile)
  await page.clock.install()
  const choosing = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'انتخاب فایل صوتی' }).click()
  await (await choosing).setFiles({ name: 'جلسه.mp3', mimeType: 'audio/mpeg', buffer: Buffer.from('sound') })
  await press(page)
  await result(page).getByText('در صف').waitFor()
  backend.clock.advance(5)
  await page.clock.fastForward(20_000)
  await page.getByTestId('run-progress').getByTestId('tool-call-off').click()
  await result(page).waitFor({ state: 'detached' })
  await expect.poll(() => page.getByTestId('tool-run').isEnabled()).toBe(true)
  expect(creditsLeft()).toBe(50)
})

test('a sound whose answer got lost is written once, whoever opens the tool again', async () => {
  const speech = '/ai/tools/speech-to-text'
  const { page, backend, address } = await openApp({ path: speech, signedIn: mobile })
  const choosing = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'انتخاب فایل صوتی' }).click()
  await (await choosing).setFiles({ name: 'جلسه.mp3', mimeType: 'audio/mpeg', buffer: Buffer.from('sound') })
  backend.script.add({ path: '/ai/tools/speech_to_text/runs', drop: 'answer', times: 9 })
  await press(page)
  await page.getByTestId('ai-error').waitFor()
  backend.script.clear()
  backend.clock.advance(60)
  await page.getByRole('button', { name: 'بازگشت' }).click()
  await page.goto(address + speech)
  await result(page).getByText('سرور محلی صدا را نمی‌شنود').waitFor()
  const keys = backend.log.requests
    .filter(({ method, path }) => method === 'POST' && path.endsWith('/runs'))
    .map(({ body }) => (body as { idempotency_key: string }).idempotency_key)
  expect(new Set(keys).size).toBe(1)
})

test('one press on "back" ends no recording; it outlives its page and a session that the server ends', async () => {
  const { page, backend } = await openApp({ path: '/ai/tools', signedIn: mobile })
  giveCredits(backend, mobile)
  const tool = page.getByText('تبدیل صدا به متن').last()
  const recording = page.getByRole('button', { name: 'تغییر', exact: true })
  await tool.click()
  await page.getByRole('button', { name: 'ضبط صدا' }).click()
  await page.getByText(/:0[2-9] \//).waitFor()
  await page.goBack()
  await page.getByRole('dialog').getByRole('button', { name: 'پایان ضبط' }).click()
  await recording.waitFor()
  await page.goBack()
  await recording.waitFor({ state: 'detached' })
  await tool.click()
  await recording.waitFor()

  endSessionWith(backend, '/ai/tools/speech_to_text/runs')
  await press(page)
  await page.getByText('از این دستگاه خارج شده‌اید').waitFor()
  await recording.waitFor({ state: 'detached' })
  await page.goBack()
  await page.goBack()
  await page.getByRole('navigation').getByText('حساب').click()
  await page.getByTestId('account-sign-in').click()
  await signInByHand(page, backend, mobile)
  await page.getByTestId('account-sign-in').waitFor({ state: 'detached' })
  await page.getByRole('navigation').getByText('هوش مصنوعی').click()
  await onTop(page).getByText('مشاهده همه ابزارها').click()
  await tool.click()
  await recording.waitFor()
})

test('a refinement whose connection breaks leaves the result before it; nothing of that outlives the session', async () => {
  const { page, backend } = await openApp({ path: checker, signedIn: mobile })
  giveCredits(backend, mobile)
  await page.getByTestId('tool-text').fill(text)
  await press(page)
  await result(page).getByText(corrected).waitFor()
  backend.script.add({ path: checks, cut: { events: 2 } })
  await page.getByTestId('refine-formal').click()
  await page.getByTestId('ai-error').getByText('ارتباط قطع شد').waitFor()
  await result(page).getByText(corrected).waitFor()

  endSessionWith(backend, '/ai/tools/runs/*', 'DELETE')
  await page.getByTestId('tool-menu').click()
  await page.getByTestId('tool-delete').click()
  await page.getByRole('dialog').getByRole('button', { name: 'حذف' }).click()
  await result(page).waitFor({ state: 'detached' })
  await expect.poll(() => page.getByTestId('tool-text').inputValue()).toBe('')
})
