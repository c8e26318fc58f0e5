/*
 * Has texts turned into speech and listens to the result as a user would. `make` presses a button
 * and moves the back end's clock on once the run has been accepted, `listen` plays what came out,
 * and `heardFiles` reads from the request log which files were fetched. The first test goes from
 * guest to customer and on to a session that ends; the second follows a dictionary word into a
 * file that is then found in the history and deleted.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { LocalBackend } from '#backend/create-backend.ts'
import { endSessionWith } from '../helpers/end-session-with.ts'
import { giveCredits } from '../helpers/give-credits.ts'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

const speech = '/ai/tools/text-to-speech'
const mobile = '09351112233'
const text = 'سفارش Arman آماده است. ساعت ۱۸:۳۰ می‌رسد.'

/** Presses what has a file made. The sound takes real time, but nobody waits for the stages before it. */
async function make(page: Page, { clock }: LocalBackend, button: string) {
  // Listening starts before the click so that a quick answer is not missed; the clock moves only
  // after that answer, when the run exists.
  const started = page.waitForResponse(/text_to_speech\/runs$/)
  await page.getByTestId(button).click()
  await started
  clock.advance(5)
}

/** Plays the shown file from its beginning, and waits until something is heard. */
async function listen(page: Page) {
  const player = page.getByTestId('speech-player')
  await player.getByRole('button', { name: 'پخش' }).click()
  // The button changes its name from play to stop, which is the sign that the sound has started.
  await player.getByRole('button', { name: 'توقف' }).waitFor()
}

/** The files that were downloaded to be heard. */
const heardFiles = ({ log }: LocalBackend) =>
  new Set(log.requests.flatMap(({ path }) => /\/ai\/audio\/([^/]+)\/file/.exec(path)?.[1] ?? []))

test('a guest hears a voice and a preview, signs in, finds all as it was with a price, and mends a misread word', async () => {
  const { page, backend } = await openApp({ path: speech })
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  giveCredits(backend, mobile)
  await page.evaluate((copied) => navigator.clipboard.writeText(copied), text)
  await page.getByTestId('speech-text-paste').click()
  await page.getByTestId('speech-text-clear').click()
  // Undoing the clearing has to bring the pasted text back; the check after the sign-in relies on
  // it.
  await page.getByRole('button', { name: 'بازگردانی' }).click()
  await page.getByTestId('speech-estimate').getByText('رایگان').waitFor()

  await page.getByTestId('sample-voicemahtab').click()
  await page.locator('[data-testid="sample-voicemahtab"][data-playing="true"]').waitFor()
  await page.getByRole('button', { name: 'مهتاب' }).click()
  await page.getByTestId('style-news').click()
  await make(page, backend, 'speech-preview')
  await listen(page)

  await page.getByTestId('speech-sign-in').getByRole('button').click()
  await signInByHand(page, backend, mobile)
  await page.getByTestId('speech-estimate').getByText('اعتبار').waitFor()
  await expect.poll(() => page.getByTestId('speech-text').inputValue()).toBe(text)

  await make(page, backend, 'speech-generate')
  const facts = page.getByTestId('speech-facts')
  await facts.getByText('اعتبار مصرف‌شده').waitFor()
  // The voice has to come before the style; the s flag lets the match run over line breaks.
  await expect.poll(() => facts.innerText()).toMatch(/مهتاب.*خبری/s)
  await listen(page)

  await page.getByTestId('vote-down').click()
  await page.getByTestId('option-bad_pronunciation').click()
  await page.getByTestId('correction-term').fill('Arman')
  await page.getByTestId('correction-say').fill('آرمان')
  await make(page, backend, 'correction-add')
  // The notice about Latin words goes once the only one in the text has a pronunciation.
  await page.getByTestId('notice-latin_words').waitFor({ state: 'detached' })
  await listen(page)
  // The preview, the full file and the corrected one make three, so each step has to bring a file
  // of its own.
  expect(heardFiles(backend).size).toBe(3)

  endSessionWith(backend, '/ai/tts/estimate')
  // New text calls for a new estimate, and the session ends with that request. Text and player of
  // the signed-in user have to go with it.
  await page.getByTestId('speech-text').fill('برای کسی که بعد از من می‌آید')
  await page.getByTestId('speech-player').waitFor({ state: 'detached' })
  await expect.poll(() => page.getByTestId('speech-text').inputValue()).toBe('')
})

test('a word of the dictionary is read so in the next file; that one is found again, played by scenes, and deleted', async () => {
  const { page, backend } = await openApp({ path: speech, signedIn: true })
  await page.getByTestId('speech-dictionary').click()
  await page.getByTestId('term-add').click()
  await page.getByTestId('pronunciation-term').fill('telegram')
  await page.getByTestId('pronunciation-say').fill(' آرمان ')
  await page.getByTestId('pronunciation-save').click()
  // The word is refused although it was typed in lower case: the entry already there is Telegram.
  await page.getByText('این واژه در فرهنگ تلفظ شما هست').waitFor()
  // Only the term is replaced; the pronunciation typed before the refusal has to be still in its
  // field.
  await page.getByTestId('pronunciation-term').fill('Arman')
  await page.getByTestId('pronunciation-save').click()
  await page.getByText('به فرهنگ تلفظ اضافه شد.').waitFor()
  await page.getByText('Telegram').waitFor()
  await page.goBack()

  await page.getByTestId('speech-text').fill('صحنهٔ ۱: سلام.\nصحنهٔ ۲: این Arman است.')
  await page.getByTestId('speech-settings').click()
  await page.getByTestId('speech-open-pronunciation').click()
  await page.getByTestId('speech-analysis').getByText('فرهنگ تلفظ شما').waitFor()
  // Typed but not added: it is meant all the same.
  await page.getByTestId('correction-term').fill('سلام')
  await page.getByTestId('correction-say').fill('درود')
  await page.getByTestId('speech-fixes-done').click()
  await page.getByText('تنظیمات بیشتر (1)').waitFor()
  await make(page, backend, 'speech-generate')
  await page.getByTestId('speech-play').waitFor()

  // After a reload the file can only come from the history, not from what the page still held.
  await page.reload()
  await page.getByTestId('speech-history').click()
  await page.getByRole('button', { name: 'صحنهٔ ۱: سلام' }).click()
  await page.getByTestId('scene-1').click()
  const saved = page.waitForEvent('download')
  await page.getByTestId('speech-download').click()
  // The file is named after the beginning of its text, with underscores for spaces.
  expect((await saved).suggestedFilename()).toMatch(/^صحنهٔ_۱.*\.mp3$/)
  // Choosing a scene started the sound, and the download must not have stopped it.
  await page.getByTestId('speech-player').getByRole('button', { name: 'توقف' }).waitFor()
  await page.getByTestId('speech-menu').click()
  await page.getByTestId('speech-delete').click()
  await page.getByRole('button', { name: 'حذف', exact: true }).click()
  await page.getByTestId('speech-play').waitFor({ state: 'detached' })
})
