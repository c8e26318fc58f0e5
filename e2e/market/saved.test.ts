import { expect, test } from 'vitest'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { endSessionWith } from '../helpers/end-session-with.ts'
import { loseAnswer } from '../helpers/lose-answer.ts'
import { openApp } from '../helpers/open-app.ts'
import { signInByHand } from '../helpers/sign-in.ts'

test('wishlist and follow marks hold and belong to one user', async () => {
  const { page, backend } = await openApp({ path: '/market/products/windows-11-pro', signedIn: true })
  const heart = page.locator('[data-testid=wishlist-toggle]:visible')
  const follow = page.locator('[data-testid=store-follow]:visible')
  const isMarked = () => heart.getAttribute('aria-pressed')
  const answer = backend.script.hold('/market/wishlist/*', 'answer')
  await heart.click()
  // A second tap while the first is on its way would undo it.
  await heart.click()
  answer()
  await expect.poll(isMarked).toBe('true')

  await page.getByTestId('seller-license').click()
  await follow.click()
  await page.getByRole('button', { name: 'دنبال می‌کنید' }).waitFor()
  await page.reload()
  await page.getByRole('button', { name: 'دنبال می‌کنید' }).waitFor()
  await page.goBack()
  await expect.poll(isMarked).toBe('true')

  endSessionWith(backend, '/market/wishlist/*')
  await heart.click()
  await expect.poll(isMarked).toBe('false')
  await heart.click()
  await signInByHand(page, backend)
  await expect.poll(isMarked).toBe('false')
  await page.getByTestId('seller-license').click()
  await page.getByRole('button', { name: 'دنبال کردن' }).waitFor()
  const product = backend.market.product('windows-11-pro')
  expect(backend.market.wishlists.has(backend.accounts.byMobile(sampleMobile)!, product)).toBe(true)
})

test('what arrived although its answer was lost is told as done, and nothing is sent twice', async () => {
  const { page, backend } = await openApp({ path: '/market/products/steam-10-us', signedIn: true })
  const customer = backend.accounts.byMobile(sampleMobile)!
  const heart = page.getByTestId('wishlist-toggle')
  await loseAnswer(page, '/market/wishlist/*')
  await heart.click()
  await page.getByText('به علاقه‌مندی‌ها اضافه شد.').waitFor()
  await expect.poll(() => heart.getAttribute('aria-pressed')).toBe('true')

  await page.getByTestId('offer-ofr-steam-10-us-arman').getByTestId('offer-propose').click()
  await page.getByTestId('proposal-price').fill('1500000')
  await loseAnswer(page, '/market/offers/*/price-offers')
  await page.getByTestId('proposal-send').click()
  await page.getByText('پیشنهاد شما برای فروشنده ارسال شد.').waitFor()
  const isNew = (sent: { buyer: unknown; unitPrice: number }) => sent.buyer === customer && sent.unitPrice === 1_500_000
  expect(backend.market.priceOffers.all.filter(isNew)).toHaveLength(1)
})

test('whoever closes the sheet of a proposal that is being sent still reads that the seller has it', async () => {
  const { page, backend } = await openApp({ path: '/market/products/steam-10-us', signedIn: true })
  await page.getByTestId('offer-ofr-steam-10-us-arman').getByTestId('offer-propose').click()
  await page.getByTestId('proposal-price').fill('1500000')
  const letGo = backend.script.hold('/market/offers/*')
  await page.getByTestId('proposal-send').click()
  await page.keyboard.press('Escape')
  await page.getByTestId('proposal-send').waitFor({ state: 'detached' })
  letGo()
  await page.getByText('پیشنهاد شما برای فروشنده ارسال شد.').waitFor()
})

test('an alert is set from the menu of a product, and one that is deleted can be had back', async () => {
  const { page, address } = await openApp({ path: '/market/products/elden-ring', signedIn: true })
  await page.getByTestId('product-menu').click()
  await page.getByRole('button', { name: 'خبرم کن وقتی ارزان شد' }).click()
  await page.getByTestId('price-alert-target').fill('7000000')
  await loseAnswer(page, '/market/alerts/elden-ring')
  await page.getByTestId('price-alert-save').click()
  await page.getByText('هشدار ثبت شد.').waitFor()
  await page.goto(`${address}/market/alerts`)
  const alert = page.locator('[data-testid^=alert-]')
  await alert.getByText('7,000,000').waitFor()
  await alert.getByRole('button', { name: 'حذف' }).click()
  await page.getByText('هشداری ثبت نکرده‌اید').waitFor()
  await page.getByRole('button', { name: 'بازگردانی' }).click()
  await alert.getByText('7,000,000').waitFor()
})
