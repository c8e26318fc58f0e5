import { expect, test } from 'vitest'
import { giveCredits } from '../helpers/give-credits.ts'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

const mobile = '09351112233'
const path = '/ai/tools/ad-copy-generator'
const request = 'کیف چرم دست‌دوز، ۲۰ درصد تخفیف تا جمعه'

test('a guest’s ad is there after they have signed in, and then they advertise a product of the shop', async () => {
  const { page, backend } = await openApp({ path })
  await page.getByTestId('ad-submit').click()
  await page.getByTestId('ai-error').getByText('بنویسید چه چیزی را').waitFor()
  await page.getByTestId('ad-text').fill(request)
  await page.getByTestId('ad-advanced').click()
  await page.getByTestId('ad-offer').fill('ارسال رایگان')
  await page.getByTestId('ad-settings-done').click()
  await page.getByTestId('ad-submit').click()
  const ad = page.getByTestId('ad-text-sheet')
  await ad.getByText('ارسال رایگان').first().waitFor()
  await expect.poll(() => page.getByTestId('ad-rewrites').count()).toBe(0)
  await page.getByTestId('ad-sign-in').getByRole('button').click()
  giveCredits(backend, mobile)
  await signInByHand(page, backend, mobile)
  await page.getByTestId('ad-rewrites').waitFor()
  await ad.getByText('ارسال رایگان').first().waitFor()

  await page.getByTestId('ad-compose-row').click()
  await page.getByTestId('ad-text-clear').click()
  await page.getByTestId('ad-product').click()
  await page.getByTestId('product-search').fill('اپل موزیک')
  await page.getByText('اشتراک اپل موزیک').click()
  await page.getByTestId('ad-submit').click()
  await ad.getByText('اپل موزیک').first().waitFor()
  await page.getByTestId('ad-history').click()
  await page.locator('[data-testid^="history-"]').nth(1).click()
  await ad.getByText('ارسال رایگان').first().waitFor()
})

test('an ad that is still being written becomes ready by itself; a failed run leaves it as it is', async () => {
  const { page, backend } = await openApp({ path, signedIn: true })
  await page.getByTestId('ad-history').click()
  const latest = page.locator('[data-testid^="history-"]').first()
  const id = (await latest.getAttribute('data-testid'))!.replace('history-', '')
  await page.keyboard.press('Escape')
  await latest.waitFor({ state: 'detached' })

  const social = { id, status: 'generating' }
  backend.runs.endNextWith(() => ({ result: { action: 'generate', social } }))
  await page.getByTestId('ad-text').fill(request)
  await page.getByTestId('ad-submit').click()
  const ad = page.getByTestId('ad-text-sheet')
  await ad.getByText('تا جمعه سفارش بدهید.').waitFor()

  backend.runs.endNextWith(() => ({ failure: 'insufficient_credits' }))
  await page.getByTestId('ad-rewrites').click()
  await page.getByTestId('rewrite-shorter').click()
  await page.getByTestId('ai-error').getByText('اعتبار هوش مصنوعی کافی نیست.').waitFor()
  await ad.getByText('تا جمعه سفارش بدهید.').waitFor()
  await expect.poll(() => page.getByTestId('vote-up').count()).toBe(1)

  await page.getByTestId('result-edit').click()
  await ad.getByTestId('part-edit-cta').click()
  await page.getByTestId('part-editor').fill('  ')
  await expect.poll(() => page.getByTestId('part-save').isDisabled()).toBe(true)
  await page.getByTestId('part-editor').fill(' همین امروز پیام بدهید. ')
  await page.getByTestId('part-save').click()
  await ad.getByText('همین امروز پیام بدهید.', { exact: true }).waitFor()
  await page.getByTestId('variant-select-v2').click()
  await page.getByTestId('variant-v1').getByText('همین امروز پیام بدهید.').waitFor()
})
