/*
 * Walks through the translator: translating, teaching it words, swapping the languages, exporting,
 * and looking after history and glossary. Most steps go through `translate`, which submits either
 * a given text or what the field already holds, and read the result through `translation`.
 * `select` and `rightEnd` reach into the text nodes for what a locator cannot do, marking a word
 * and measuring where it is drawn. The local back end can end sessions or lose answers, to show
 * what remains on the page afterwards.
 */
import { readFile } from 'node:fs/promises'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { wordPages } from '#backend/documents/word/word-pages.ts'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

const translator = '/ai/tools/translator'
const order = 'لطفاً سفارش من را تا فردا بفرستید.'
const translation = (page: Page) => page.getByTestId('translation-text')

async function translate(page: Page, text?: string) {
  // Without a text, or with an empty one, the field is submitted as it stands, as after a shared
  // text or a swap.
  if (text) await page.getByTestId('translator-text').fill(text)
  await page.getByTestId('translator-submit').click()
}

/** As a long press does, with the handles drawn around the word. */
const select = (page: Page, testId: string, word: string) =>
  page.getByTestId(testId).evaluate((element, word) => {
    // Only the first text node is searched. A word that is not in it gives -1, which is no valid
    // offset, so the call throws instead of selecting something else.
    const text = element.firstChild!
    const start = text.textContent!.indexOf(word)
    document.getSelection()!.setBaseAndExtent(text, start, text, start + word.length)
  }, word)

/** Where a word of the translation begins that is read from right to left. */
const rightEnd = (page: Page, word: string) =>
  translation(page).evaluate((element, word) => {
    const text = element.firstChild!
    const range = document.createRange()
    const start = text.textContent!.indexOf(word)
    range.setStart(text, start)
    range.setEnd(text, start + word.length)
    // Persian is read from the right, so a word begins at the right edge of its box; a larger
    // value means earlier in the line.
    return range.getBoundingClientRect().right
  }, word)

test('a word taught from its selection shows in the next translation, which goes back and out as a bilingual file', async () => {
  const { page } = await openApp({ path: `${translator}?sharedText=${encodeURIComponent(order)}`, signedIn: true })
  await translate(page)
  await translation(page).getByText('سفارش من').waitFor()

  await select(page, 'translation-source', 'سفارش')
  await page.getByTestId('selection-bar').getByRole('button', { name: 'واژه‌نامه' }).tap()
  // The selected word has to arrive in the form by itself; only its translation is typed.
  await expect.poll(() => page.getByTestId('glossary-sourceTerm').inputValue()).toBe('سفارش')
  await page.getByTestId('glossary-targetTerm').fill('parcel')
  await page.getByTestId('glossary-save').click()
  await page.getByText('به واژه‌نامه اضافه شد.').waitFor()
  // The greeting adds a second sentence, so that the order of two can be measured.
  await translate(page, `سلام! ${order}`)
  await translation(page).getByText('parcel').waitFor()
  // Sentences that are still Persian follow one another from right to left.
  expect(await rightEnd(page, 'سلام')).toBeGreaterThan(await rightEnd(page, 'لطفاً'))
  await page.getByTestId('translation-terms').waitFor()

  await page.getByTestId('translator-swap').click()
  // The swap makes the last translation the new source, with the taught word in it. Waiting for it
  // keeps the next submit from sending the old text.
  await expect.poll(() => page.getByTestId('translator-text').inputValue()).toContain('parcel')
  await translate(page)
  await page.getByTestId('result-about').getByText('انگلیسی به فارسی').waitFor()
  await expect.poll(() => translation(page).innerText()).toContain('فردا')

  await page.getByTestId('translation-bilingual').check()
  await page.getByTestId('translation-more').click()
  await page.getByTestId('translation-export').click()
  const downloading = page.waitForEvent('download')
  await page.getByTestId('export-docx').click()
  // The exported file is read back as text. The source was seen to hold "parcel" and the
  // translation «فردا», so finding both shows that the two sides went out together.
  const [text] = wordPages(await readFile(await (await downloading).path()))!
  expect(text).toContain('parcel')
  expect(text).toContain('فردا')
})

test('a guest signs in for more and finds all as it was; after that session nothing of it is left', async () => {
  const { page, backend, address } = await openApp({ path: translator })
  await translate(page, order)
  await translation(page).waitFor()
  // What the keyboard goes to comes to lie above the floating bar.
  const goOn = page.getByTestId('tool-continue')
  // Focus alone, without a click, has to scroll the button into view.
  await goOn.focus()
  const end = async () => (await goOn.boundingBox())!.y + (await goOn.boundingBox())!.height
  // The bottom edge of the button may reach the top edge of the bar, but not go below it. It is
  // polled because the scrolling can take a moment.
  await expect.poll(end).toBeLessThanOrEqual((await page.getByRole('toolbar').boundingBox())!.y)
  // A guest has no history button, so its appearance further down shows that the sign-in has taken
  // effect.
  await expect.poll(() => page.getByTestId('translator-history').count()).toBe(0)
  await page.getByTestId('translator-settings').click()
  await page.getByRole('dialog').getByRole('button', { name: 'ورود' }).click()
  await signInByHand(page, backend)
  await page.getByTestId('translator-history').waitFor()
  await expect.poll(() => page.getByTestId('translator-text').inputValue()).toBe(order)
  await translation(page).getByText('سفارش من').waitFor()

  // The predicate accepts every session, so the user is signed out on the back end while the page
  // has not been told.
  backend.accounts.endSessions(() => true)
  await page.goto(`${address}/home`)
  await page.goto(address + translator)
  await page.getByTestId('translator-sign-in').waitFor()
  await expect.poll(() => page.getByTestId('translator-text').inputValue()).toBe('')
})

test('an earlier translation is opened, asked about and deleted', async () => {
  const { page } = await openApp({ path: translator, signedIn: true })
  await page.getByTestId('translator-history').click()
  const title = page.getByRole('dialog').getByText('Your order will arrive in 3 days')
  // So it ends with its dots where it is cut.
  await expect.poll(() => title.evaluate((element) => getComputedStyle(element).direction)).toBe('ltr')
  await page.getByRole('button', { name: 'Your order will arrive in 3 days' }).click()
  await translation(page).waitFor()
  await expect.poll(() => page.getByTestId('translator-text').inputValue()).toContain('Thank you for your patience.')

  await page.getByTestId('translation-more').click()
  await page.getByTestId('refine-reverse').click()
  await page.getByTestId('translator-reverse').getByText('سفارش شما').waitFor()
  await page.getByTestId('translator-menu').click()
  await page.getByTestId('translator-delete').click()
  await page.getByRole('button', { name: 'حذف', exact: true }).click()
  await translation(page).waitFor({ state: 'detached' })
  await page.getByTestId('translator-history').click()
  const history = page.getByRole('dialog')
  // Another entry has to be there first: in a list that is still loading, the deleted one would be
  // missing too.
  await history.getByText('ترجمهٔ فایل').waitFor()
  await expect.poll(() => history.getByText('Your order will arrive').count()).toBe(0)
})

test('a word of the glossary that is to be translated again asks how, and can be deleted on a bad line', async () => {
  const { page, backend } = await openApp({ path: '/ai/glossary', signedIn: true })
  const kept = page.locator('[data-testid^="term-keep-"]')
  await expect.poll(() => kept.first().isChecked()).toBe(true)
  // Switching off the keeping of a word opens the form, because the word now needs a translation.
  await kept.first().tap()
  await page.getByTestId('glossary-targetTerm').fill('ورنلو')
  await page.getByTestId('glossary-save').click()
  await page.getByText('ذخیره شد.').waitFor()
  await page
    .getByTestId(/^term-gloss/)
    .first()
    .getByText('ورنلو')
    .waitFor()
  await expect.poll(() => kept.first().isChecked()).toBe(false)
  // The switch and the new translation have to go out together; a separate request for each would
  // make two.
  expect(backend.log.requests.filter(({ method }) => method === 'PATCH')).toHaveLength(1)

  // Whoever hears nothing of a deletion has it done again.
  backend.script.add({ path: '/ai/glossary/*', method: 'DELETE', drop: 'answer' })
  const terms = page.getByTestId(/^term-gloss/)
  // Taken only after the list has been seen on the page, since counting does not wait.
  const before = await terms.count()
  await page
    .getByTestId(/^term-menu-/)
    .first()
    .click()
  await page.getByTestId('term-delete').click()
  await page.getByRole('button', { name: 'حذف', exact: true }).click()
  await page.getByText('حذف شد.').waitFor()
  // The deletion is sent again after the lost answer, and still only one word may be gone and the
  // user be told of success.
  await expect.poll(() => terms.count()).toBe(before - 1)
})
