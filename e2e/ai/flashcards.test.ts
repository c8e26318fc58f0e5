import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { LocalBackend } from '#backend/create-backend.ts'
import { giveCredits } from '../helpers/give-credits.ts'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

const maker = '/ai/tools/flashcard-generator'
const mobile = '09351112233'
const notes = `هسته: بخشی از یاخته که فرمان‌های آن را نگه می‌دارد
راکیزه: بخشی از یاخته که انرژی آن را فراهم می‌کند
غشا: لایهٔ نازکی که ورود و خروج مواد را تنظیم می‌کند`

/** Presses what starts a run, and lets the time pass that it takes. */
async function run(page: Page, { clock }: LocalBackend, button: string) {
  const started = page.waitForResponse(/flashcard_generator\/runs$/)
  await page.getByTestId(button).click()
  await started
  clock.advance(10)
}

const cards = (page: Page) => page.locator('[data-testid^="card-menu-"]')

test('own notes become cards: rated on a bad network, due on their day, edited offline, printed', async () => {
  const { page, backend } = await openApp({ path: maker, signedIn: mobile })
  giveCredits(backend, mobile)
  await page.getByTestId('source-text').click()
  await page.getByTestId('fc-text').fill(notes)
  await run(page, backend, 'fc-submit')

  const edited = 'پوستهٔ نازک یاخته، ۲ لایه'
  const openEditor = async () => {
    await cards(page).last().click()
    await page.getByTestId('card-edit').click()
  }
  await openEditor()
  await page.getByTestId('edit-back').fill(edited)
  // A swipe closes the sheet like the way back does.
  await page.goBack()
  await page.getByTestId('edit-back').waitFor({ state: 'detached' })
  await page.reload()
  await openEditor()
  await expect.poll(() => page.getByTestId('edit-back').inputValue()).toBe(edited)
  await page.context().setOffline(true)
  await page.getByTestId('edit-save').click()
  await page.getByText('اتصال را بررسی کنید').waitFor()
  await page.context().setOffline(false)
  await page.getByTestId('edit-save').click()
  await page.getByTestId('edit-save').waitFor({ state: 'detached' })
  await page.getByText(edited).waitFor()

  await page.getByTestId('deck-review').click()
  const cardIds: string[] = []
  const rate = async (rating: string, trouble?: object) => {
    await page
      .getByTestId('review-position')
      .getByText(`${cardIds.length + 1} از 3`)
      .waitFor()
    const card = await page.locator('[data-testid^="review-card-"]').getAttribute('data-testid')
    cardIds.push(card!.replace('review-card-', ''))
    const path = `/ai/flashcards/${cardIds.at(-1)}/review`
    if (trouble) backend.script.add({ path, method: 'POST', ...trouble })
    await page.getByTestId('review-reveal').click()
    await page.getByTestId(`rate-${rating}`).click()
  }
  await rate('again', { status: 500 })
  await page.getByTestId('ai-error').waitFor()
  await page.getByTestId('rate-again').click()
  // Counted, but the answer is lost.
  await rate('good', { drop: 'answer' })
  await rate('easy')
  await page.getByTestId('review-summary').getByText('3 کارت مرور شد، 2 بلد بودید، 1 بلد نبودید').waitFor()
  await page.getByTestId('review-back-home').click()
  await page.getByTestId('fact-new').getByText('0').waitFor()

  const printing = page.waitForEvent('download')
  await page.getByTestId('deck-export').click()
  await page.getByTestId('export-layout-duplex').click()
  await page.getByTestId('export-make').click()
  expect((await printing).suggestedFilename()).toMatch(/\.pdf$/)
  await page.getByTestId('export-make').waitFor({ state: 'detached' })

  await page.goBack()
  await page.getByText('امروز کارتی برای مرور نیست.').waitFor()
  backend.clock.advance(86_400)
  await page.reload()
  await page.getByText('1 کارت برای مرور، 0 کارت تازه').waitFor()
})

test('added cards show although the deck can’t be read again, and are paid once; only their owner finds them again', async () => {
  const { page, backend } = await openApp({ path: maker, signedIn: mobile })
  const left = giveCredits(backend, mobile)
  await page.getByTestId('source-topic').click()
  await page.getByTestId('fc-topic').fill('ساختار یاخته')
  await page.getByTestId('count-5').click()
  const unreadable = { path: '/ai/flashcard-decks*', method: 'GET', status: 500, times: 99 }
  backend.script.add(unreadable)
  await run(page, backend, 'fc-submit')
  await expect.poll(() => cards(page).count()).toBe(5)
  const before = left()
  backend.script.add({ path: '/ai/tools/flashcard_generator/runs', drop: 'answer' })
  await run(page, backend, 'chip-add')
  await expect.poll(() => cards(page).count()).toBe(10)
  expect(before - left()).toBe(1)

  backend.accounts.endSessions(() => true)
  backend.script.clear()
  await page.getByTestId('chip-add').click()
  await expect.poll(() => cards(page).count()).toBe(0)
  await page.getByText('برای دیدن کارت‌هایتان وارد حساب خود شوید.').waitFor()
  await page.getByRole('button', { name: 'ورود' }).click()
  await signInByHand(page, backend, mobile)
  await expect.poll(() => cards(page).count()).toBe(10)

  await page.getByTestId('deck-review').click()
  await page.getByTestId('review-reveal').waitFor()
  backend.accounts.endSessions(() => true)
  await page.getByTestId('review-reveal').click()
  await page.getByText('برای ادامهٔ مرور وارد حساب خود شوید.').waitFor()
  await page.getByRole('button', { name: 'ورود' }).click()
  await signInByHand(page, backend, mobile)
  await page.getByTestId('review-reveal').waitFor()
})
