/*
 * Follows a product description from its form through editing, translation and restoring to an ad
 * and on to a caption, once from typed properties and once from a product of the shop. Each step
 * builds on the result of the one before, so the order within a test can't be changed. The page
 * shows nearly all that is checked; only the deletion is looked up in the backend's log.
 */
import { expect, test } from 'vitest'
import { openApp } from '../helpers/open-app.ts'

const path = '/ai/tools/product-description-generator'
const specs = 'جنس: چرم طبیعی\nرنگ: عسلی، مشکی\nدست‌دوز'

test('typed properties become a description, that an ad for another channel, and that goes on as a caption', async () => {
  const { page, backend } = await openApp({ path, signedIn: true })
  await page.getByTestId('product-name').fill('کیف دوشی زنانه')
  await page.getByTestId('product-specs').fill(specs)
  await page.getByTestId('product-submit').click()
  const sheet = page.getByTestId('product-text-sheet')
  await sheet.getByText('چرم طبیعی').first().waitFor()

  // A question without an answer is neither lost nor stored.
  await page.getByTestId('product-tab-faq').click()
  await page.getByTestId('result-edit').click()
  await page.getByTestId('part-edit-faq').click()
  const editor = page.getByTestId('section-editor')
  const before = await editor.inputValue()
  // The new question is added below the existing ones, so what was there has to be sent along.
  // With no answer under it, it can't be saved; one more line makes it complete.
  await editor.fill(`${before}\n\nگارانتی دارد؟`)
  await expect.poll(() => page.getByTestId('section-save').isDisabled()).toBe(true)
  await editor.fill(`${before}\n\nگارانتی دارد؟\nبله، ۶ ماه.`)
  // The edit is stored, but its answer never arrives. The editor has to close with the new text
  // all the same.
  backend.script.add({ path: '/ai/product-contents/*', method: 'PATCH', drop: 'answer' })
  await page.getByTestId('section-save').click()
  await editor.waitFor({ state: 'detached' })
  await sheet.getByText('بله، ۶ ماه.').waitFor()

  await page.getByTestId('product-rewrite').click()
  await page.getByTestId('product-translate').click()
  // The first text is version 1, the edit version 2 and the translation version 3. Restoring 2
  // must therefore bring back the answer that was added by hand.
  await page
    .getByTestId('result-about')
    .getByText(/نسخهٔ .*3/)
    .waitFor()
  await page.getByTestId('product-more').click()
  await page.getByTestId('product-versions').click()
  await page.getByTestId('restore-2').click()
  await sheet.getByText('بله، ۶ ماه.').waitFor()

  await page.getByTestId('product-make-ad').click()
  await page.getByTestId('ad-from-run').waitFor()
  await expect.poll(() => page.getByTestId('ad-text').inputValue()).toContain('کیف دوشی زنانه')
  await page.getByTestId('ad-submit').click()
  const ad = page.getByTestId('ad-text-sheet')
  const hook = page.getByTestId('hook-1')
  // Read before the press, as this wording must then appear in the ad itself.
  const text = await hook.innerText()
  await hook.click()
  await ad.getByText(text).waitFor()
  await page.getByTestId('ad-adapt').click()
  await page.getByTestId('adapt-sms').click()
  await page.getByTestId('result-about').getByText('پیامک').waitFor()
  await page.getByTestId('ad-caption').click()
  await page.waitForURL(/instagram-caption\?from=\w+/)
})

test('a product of the shop is described, and its ad is about the same product', async () => {
  const { page, backend } = await openApp({ path, signedIn: true })
  await page.getByTestId('source-product').click()
  // Sent without a product on purpose: the page must ask for one and not start a run.
  await page.getByTestId('product-submit').click()
  await page.getByTestId('ai-error').getByText('محصولی را انتخاب کنید.').waitFor()
  await page.getByTestId('product-picker').click()
  await page.getByTestId('product-search').fill('اپل موزیک')
  await page.getByText('اشتراک اپل موزیک').click()
  await page.getByTestId('product-submit').click()
  await page.getByTestId('product-make-ad').click()
  await page.getByTestId('ad-product').waitFor()
  await page.getByTestId('ad-submit').click()
  await page.getByTestId('ad-text-sheet').getByText('اپل موزیک').first().waitFor()

  await page.goBack()
  await page.getByTestId('product-more').click()
  await page.getByTestId('product-delete').click()
  // The button that confirms has the same name as others on the page, so the last one is taken.
  await page.getByRole('button', { name: 'حذف', exact: true }).last().click()
  await page.getByTestId('product-text-sheet').waitFor({ state: 'detached' })
  expect(backend.log.requests.findLast(({ method }) => method === 'DELETE')?.path).toContain('/ai/product-contents/')
})
