/*
 * Takes the question solver from a typed equation or a photo to a checked answer. The first test
 * starts as a guest, signs in halfway and goes on with the same question; the second runs only
 * where photos can be read, and follows a photo through choosing, correcting and solving. Each
 * equation has a known solution, so the tests can tell a right answer from one that merely
 * appears.
 */
import { expect, test } from 'vitest'
import { canReadPhotos } from '#backend/ai/learning/solver/photos/read-photo.ts'
import { giveCredits } from '../helpers/give-credits.ts'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

const solver = '/ai/tools/question-solver'
const mobile = '09351112233'

test('a guest solves an equation with a hint, keeps it by signing in, and finds the mistake in their own work', async () => {
  const { page, backend } = await openApp({ path: solver })
  await page.getByTestId('solver-text').fill('7x - 4 = 3x + 16')
  await page.getByTestId('mode-hints').click()
  await page.getByTestId('solver-submit').click()
  await page.getByTestId('solver-hint').click()
  await page.getByTestId('hint-0').waitFor()
  await expect.poll(() => page.getByTestId('solver-answer').count()).toBe(0)
  await page.getByTestId('solver-show-answer').click()
  // 7x - 4 = 3x + 16 gives 4x = 20, so x = 5.
  await page.getByTestId('solver-answer').getByText('5').first().waitFor()
  await page.getByTestId('step-2').waitFor()

  // The credits go to the number that signs in next, so that the work can be checked afterwards.
  giveCredits(backend, mobile)
  await page.getByTestId('solver-sign-in').getByRole('button').click()
  await signInByHand(page, backend, mobile)
  await page.getByTestId('chip-check_work').waitFor()
  await page.getByTestId('solver-menu').click()
  await page.getByTestId('solver-new').click()
  await page.getByTestId('solver-history').click()
  // The click needs exactly one entry, so the guest's question has to be in the history once and
  // not twice.
  await page.locator('[data-testid^="history-qst"]').click()
  await page.getByTestId('solver-answer').waitFor()

  // The connection breaks while the work is on its way: it is checked when the page is there again.
  await page.getByTestId('chip-check_work').click()
  // The first line is right and the second is wrong, as 20 / 4 is 5; the check has to name step 2.
  await page.getByTestId('work-text').fill('4x = 20\nx = 4')
  await page.context().setOffline(true)
  await page.getByTestId('work-submit').click()
  await page.getByTestId('ai-error').waitFor()
  await page.context().setOffline(false)
  await page.reload()
  await page
    .getByTestId('solver-check')
    .getByText(/مرحلهٔ \u2066?2/)
    .waitFor()
})

test.skipIf(!canReadPhotos())(
  'of three equations on a photo one is chosen, corrected and solved; a photo too small to read says so',
  async () => {
    const { page } = await openApp({ path: solver, signedIn: true })
    const pick = async (button: string, photo: string | { name: string; mimeType: string; buffer: Buffer }) => {
      // The wait is set up before the click, or the chooser could open unnoticed.
      const chooser = page.waitForEvent('filechooser')
      await page.getByTestId(button).click()
      await (await chooser).setFiles(photo)
    }
    await page.getByTestId('solver-input-photo').click()
    await pick('solver-gallery', 'backend/ai/learning/solver/photos/three-equations.png')
    await page.getByTestId('photo-0').waitFor()
    await page.getByTestId('solver-submit').click()
    // What was read can be corrected before it is solved.
    const found = page.getByTestId('solver-choose').getByRole('button')
    await expect.poll(() => found.count()).toBe(3)
    await found.nth(1).click()
    await expect.poll(() => page.getByTestId('solver-text').inputValue()).toBe('x²-5x+6=0')
    // The correction changes the result: x² - 5x + 6 has the roots 2 and 3, x² - 7x + 6 has 1 and
    // 6. An answer with 6 therefore comes from the corrected text.
    await page.getByTestId('solver-text').fill('x² - 7x + 6 = 0')
    await page.getByTestId('solver-submit').click()
    await page.getByTestId('solver-answer').getByText('6').first().waitFor()
    await expect.poll(() => page.locator('[data-testid^="page-qst"]').count()).toBe(2)

    const small = await page.evaluate(async () => {
      const canvas = new OffscreenCanvas(120, 60)
      canvas.getContext('2d')!.fillRect(0, 0, 120, 60)
      // Only plain values come back from the page, so the bytes travel as an array of numbers and
      // become a Buffer below.
      return [...new Uint8Array(await (await canvas.convertToBlob()).arrayBuffer())]
    })
    await page.getByTestId('solver-menu').click()
    await page.getByTestId('solver-new').click()
    await page.getByTestId('solver-input-photo').click()
    await pick('solver-gallery', { name: 'small.png', mimeType: 'image/png', buffer: Buffer.from(small) })
    await page.getByTestId('solver-submit').click()
    // The first error offers to go on with the same photo; doing so ends in the second one, as the
    // picture is a plain black area.
    await page.getByTestId('ai-error').getByRole('button', { name: 'با همین عکس ادامه بده' }).click()
    await page.getByTestId('ai-error').getByText('نوشته‌ای در عکس خوانده نشد').waitFor()
  },
)
