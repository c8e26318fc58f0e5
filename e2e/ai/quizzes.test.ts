/*
 * Makes quizzes from a text or opens existing ones, and takes them through practice, exams,
 * grading and export while the network, the session or the time fails. The tests move the
 * backend's clock to finish runs and to let an exam run out. Answers can be held back, refused or
 * lost through backend.script, which must be set before the press that sends them. What counts in
 * the end is that the page still shows every answer, or the result, after a reload or a new
 * sign-in.
 */
import type { Page } from 'playwright-core'
import { expect, test, vi } from 'vitest'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { LocalBackend } from '#backend/create-backend.ts'
import { comeBack } from '../helpers/come-back.ts'
import { endSessionWith } from '../helpers/end-session-with.ts'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

const generator = '/ai/tools/quiz-generator'
const answers = '/ai/education/attempts/*'
const lesson = `هسته: بخشی از یاخته که فرمان‌های آن را نگه می‌دارد
راکیزه: بخشی از یاخته که انرژی آن را فراهم می‌کند
سبزدیسه: بخشی از یاختهٔ گیاهی که با نور غذا می‌سازد
دیواره: لایهٔ محکمی که یاختهٔ گیاهی را می‌پوشاند
غشا: لایهٔ نازکی که ورود و خروج مواد را تنظیم می‌کند`

/** Presses a button that starts a run, which is done at once. */
async function run(page: Page, { clock }: LocalBackend, button: string) {
  // Listens before the press so that the answer can't be missed. The clock moves only after it,
  // because the run must exist for the time to count.
  const started = page.waitForResponse(/quiz_generator\/runs$/)
  await page.getByTestId(button).click()
  await started
  clock.advance(20)
}

/** The questions of an open attempt, in their order. */
const questionIds = (page: Page) =>
  page.locator('[data-testid^="page-"]').evaluateAll((pages) => pages.map((page) => page.dataset.testid!.slice(5)))

test('an exam from a pasted text loses no answer on a bad network, nor its result, which becomes a new quiz', async () => {
  const { page, backend } = await openApp({ path: generator, signedIn: true })
  await page.getByTestId('source-text').click()
  await page.getByTestId('quiz-text').fill(lesson)
  // Open questions are switched on before the other two kinds are switched off, so one kind is
  // chosen at every moment. Only open ones are left, which need grading later.
  await page.getByTestId('type-open_ended').click()
  await page.getByTestId('type-true_false').click()
  await page.getByTestId('type-single_select').click()
  // The form starts at 10, so seven presses lead down to 3.
  for (let count = 10; count > 3; count--) await page.getByTestId('count-minus').click()
  await page.getByTestId('mode-exam').click()
  await page.getByTestId('quiz-duration').fill('۲۰')
  await run(page, backend, 'quiz-submit')
  await page.getByTestId('quiz-start').click()
  await page.getByTestId('attempt-clock').waitFor()
  // The backend gives out the ids, so they are read from the page in the order of the questions.
  const [first, second, third] = (await questionIds(page)) as [string, string, string]

  // Meets the first save only. The page reports the error, and the answer must not get lost with
  // it.
  backend.script.add({ path: answers, method: 'POST', status: 500 })
  await page.getByTestId(`text-${first}`).fill('نمی‌دانم')
  await page.getByTestId(`attempt-save-${first}`).click()
  await page.getByText('خطایی پیش آمد').waitFor()
  // From here on, answers to saves stay open until release() is called, after the reload.
  const release = backend.script.hold(answers)
  await page.getByTestId('attempt-next').click()
  await page.getByTestId(`text-${second}`).fill('بخشی از یاخته ')
  // Shows that the first answer is on its way. Its page is no longer the visible one, so hidden
  // elements have to be included.
  await page.getByTestId(`page-${first}`).getByRole('progressbar', { includeHidden: true }).waitFor()
  await page.getByTestId('attempt-next').click()
  await page.getByTestId(`text-${third}`).fill('لایهٔ محکم و نازک')
  // The third answer was just typed and the saves are still waiting, so after the reload the page
  // can't rely on the backend for it.
  await page.reload()
  release()
  await page.getByTestId(`text-${first}`).waitFor()
  await expect.poll(() => page.getByTestId(`text-${first}`).inputValue()).toBe('نمی‌دانم')

  await page.getByTestId('dot-3').click()
  await expect.poll(() => page.getByTestId(`text-${third}`).inputValue()).toBe('لایهٔ محکم و نازک')
  const attempt = new URL(page.url()).searchParams.get('attempt')
  // The exam is submitted, but the page isn't told. The result has to appear nonetheless.
  backend.script.add({ path: `/ai/education/attempts/${attempt}/submit`, drop: 'answer' })
  await page.getByTestId('attempt-submit').click()
  await page.getByText('بعد از ثبت، جواب‌ها تغییر نمی‌کنند.', { exact: true }).waitFor()
  await page.getByRole('button', { name: 'ثبت و دیدن نتیجه' }).last().click()
  await page.getByTestId('attempt-score').getByText('3 تشریحی در انتظار').waitFor()
  await page.getByTestId(`review-${second}`).getByText('بخشی از یاخته', { exact: true }).waitFor()

  // Gives answer_1 to answer_3 a share of 0 each, so that all three are wrong and there are
  // mistakes to make a new quiz from.
  const grades = Object.fromEntries([1, 2, 3].map((at) => [`answer_${at}`, { feedback: 'نه', share: 0 }]))
  vi.spyOn(backend.model, 'write').mockResolvedValueOnce(grades)
  await run(page, backend, 'attempt-grade')
  await page.getByTestId(`review-${first}`).getByText('نادرست').waitFor()
  await run(page, backend, 'attempt-mistakes')
  await page.getByTestId('quiz-start').waitFor()
  // The address must no longer point to the old attempt, or the reload below would lead back to
  // its result.
  expect(new URL(page.url()).searchParams.has('attempt')).toBe(false)
  await page.reload()
  await page.getByTestId('quiz-start').waitFor()
})

test('a quiz is practised, printed, and loses a question though the answer to that is lost', async () => {
  const { page, backend } = await openApp({ path: generator, signedIn: true })
  await page.getByTestId('quiz-history').click()
  const row = page.locator('[data-testid^="history-quz"]').filter({ hasText: 'ساختار یاخته' })
  const exports = '/ai/education/quizzes/*'
  const failed = { id: 'x', status: 'failed', failure_message: 'چاپگر کاغذ ندارد.' }
  // The request itself succeeds, but the export in its answer has failed. Its message must be
  // shown, and the second press gets a real file.
  backend.script.add({ path: exports, method: 'POST', data: { export: failed } })
  await row.locator('[data-testid^="history-menu"]').click()
  await page.locator('[data-testid^="history-export"]').click()
  await page.getByTestId('export-make').click()
  await page.getByText('چاپگر کاغذ ندارد.').waitFor()
  const download = page.waitForEvent('download')
  await page.getByTestId('export-make').click()
  expect((await download).suggestedFilename()).toMatch(/\.pdf$/)
  await page.getByTestId('export-make').waitFor({ state: 'detached' })

  await page.getByTestId('quiz-history').click()
  await row.click()
  await page.getByTestId('chip-key').click()
  // The id is kept before the removal. Afterwards, the first row would simply be the next
  // question.
  const first = (await page.locator('[data-testid^="key-quq"]').first().getAttribute('data-testid'))!
  // The question is removed, but the answer to that is lost. The page must report success and drop
  // the row all the same.
  backend.script.add({ path: exports, method: 'PATCH', drop: 'answer' })
  await page.locator('[data-testid^="key-menu"]').first().click()
  await page.getByTestId('key-remove').click()
  await page.getByRole('button', { name: 'حذف', exact: true }).last().click()
  await page.getByText('سؤال حذف شد.').waitFor()
  await page.getByTestId(first).waitFor({ state: 'detached' })

  await page.getByTestId('quiz-start').click()
  await page.locator('[data-testid^="result-"]').first().waitFor()
  await page.goBack()
  await page.getByTestId('quiz-start').waitFor()
})

test('a question that is open when the session ends closes with it', async () => {
  const { page, backend } = await openApp({ path: generator, signedIn: true })
  await page.getByTestId('quiz-history').click()
  await page.locator('[data-testid^="history-quz"]').filter({ hasText: 'معادلهٔ درجهٔ دو' }).click()
  await page.getByTestId('quiz-start').click()
  await page.getByTestId('dot-6').click()
  await page.getByTestId('attempt-submit').click()
  await page.getByRole('dialog').getByText('بی‌جواب مانده است').waitFor()
  // Ends every session on the backend, while the page still shows its question about the missing
  // answers.
  backend.accounts.endSessions(() => true)
  await comeBack(page)
  await page.getByText('برای ادامهٔ آزمون وارد حساب خود شوید.').waitFor()
  // The dialog belonged to the exam, so it must not stay open above the request to sign in.
  await expect.poll(() => page.getByRole('dialog').count()).toBe(0)
})

test('whoever is asked whether to submit when the time runs out sees the result, and is asked no longer', async () => {
  const { page, backend } = await openApp({ path: generator, signedIn: true })
  await page.getByTestId('quiz-history').click()
  await page.locator('[data-testid^="history-quz"]').filter({ hasText: 'معادلهٔ درجهٔ دو' }).click()
  await page.getByTestId('quiz-start').click()
  await page.getByTestId('dot-6').click()
  await page.getByTestId('attempt-submit').click()
  await page.getByRole('dialog').getByText('بی‌جواب مانده است').waitFor()
  // Takes the exam past its end on the backend. Nobody confirms the submission, yet the result
  // must appear and the dialog go.
  backend.clock.advance(3600)
  await comeBack(page)
  await page.getByTestId('attempt-score').waitFor()
  await expect.poll(() => page.getByRole('dialog').count()).toBe(0)
})

test('whoever is signed out in the middle of an exam signs in again and goes on with every answer', async () => {
  const { page, backend } = await openApp({ path: generator, signedIn: true })
  await page.getByTestId('quiz-history').click()
  await page.locator('[data-testid^="history-quz"]').filter({ hasText: 'معادلهٔ درجهٔ دو' }).click()
  await page.getByTestId('quiz-start').click()
  const option = page.locator('[data-testid^="option-"] input').nth(1)
  // Choosing the option sends the request that the session ends with, so this answer is the one in
  // danger.
  endSessionWith(backend, answers)
  await option.click()
  await page.getByText('برای ادامهٔ آزمون وارد حساب خود شوید.').waitFor()
  await page.getByRole('button', { name: 'ورود' }).click()
  await signInByHand(page, backend, sampleMobile)
  await page.getByTestId('attempt-clock').waitFor()
  // The option was chosen before the sign-in and must still be chosen after it.
  await expect.poll(() => option.isChecked()).toBe(true)
  await page.getByTestId('attempt-next').click()
  await page.getByTestId('attempt-position').getByText('سؤال 2 از 6').waitFor()
  await page.getByTestId('dot-6').click()
  await page.getByTestId('attempt-submit').click()
  // One of six questions was answered, so five are named here and again in the score.
  await page.getByText('5 سؤال بی‌جواب مانده است.').waitFor()
  await page.getByRole('button', { name: 'ثبت و دیدن نتیجه' }).last().click()
  await page.getByTestId('attempt-score').getByText('5 بی‌جواب').waitFor()
  await page.getByTestId('attempt-again').click()
  await page.getByTestId('attempt-position').getByText('سؤال 1 از 6').waitFor()
  // The same place on the page, but in a new attempt, which must not take over the old answer.
  await expect.poll(() => option.isChecked()).toBe(false)
})
