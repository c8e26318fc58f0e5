import { expect, test } from 'vitest'
import { sampleSellerMobile } from '#backend/core/sample-customer.ts'
import type { CodeStock } from '#backend/market/stock.ts'
import { addressOf } from '../helpers/address-of.ts'
import { comeBack } from '../helpers/come-back.ts'
import { onTop } from '../helpers/on-top.ts'
import { openApp } from '../helpers/open-app.ts'
import { press } from '../helpers/press.ts'
import { whenReachable } from '../helpers/when-reachable.ts'

const buyerMobile = '09351112233'
const cards = 'ofr-google-play-25-us-setareh'

test('an offer with codes is published, and a buyer on another phone reads the code', async () => {
  const { page, backend } = await openApp({ path: '/market/seller/offers', signedIn: sampleSellerMobile })
  await onTop(page).getByTestId(`seller-offer-${cards}`).waitFor()
  await page.getByRole('contentinfo').getByRole('button', { name: 'انتشار محصول' }).click()
  await page.getByTestId('offer-save').click()
  await page.getByText('دسته‌بندی را انتخاب کنید.').waitFor()
  await page.getByTestId('offer-category').click()
  await page.getByTestId('category-game-cards').click()
  await page.getByTestId('catalog-search').fill('پلی استیشن 20')
  await page.getByTestId('catalog-prd-playstation-20-us').click()
  await page.getByTestId('attribute-form').click()
  await page.getByTestId('attribute-form-text').click()
  await page.getByTestId('offer-price_toman').fill('۳۲۵۰۰۰۰')
  await page.getByTestId('offer-max_quantity').fill('5')
  for (const [row, [quantity, percent]] of [
    ['', ''],
    ['3', '2,5'],
    ['5', '70'],
  ].entries()) {
    await press(page, 'افزودن پله')
    await page.getByTestId(`tier-${row}-quantity`).fill(quantity!)
    await page.getByTestId(`tier-${row}-percent`).fill(percent!)
  }
  await page.getByTestId('offer-save').click()
  // The second one that was sent stands in the third row.
  await page.getByTestId('tier-2-percent').and(page.locator('[aria-invalid]')).waitFor()
  await page.getByTestId('tier-2-percent').fill('5/5')
  await page.getByTestId('offer-save').click()

  await onTop(page).getByText('در حال بررسی').waitFor()
  const offer = backend.market.offers[0]!
  expect(addressOf(page)).toBe(`/market/seller/offers/${offer.id}`)
  expect(offer).toMatchObject({
    price: 3_250_000,
    max: 5,
    tiers: [
      { minQuantity: 3, percent: 2.5 },
      { minQuantity: 5, percent: 5.5 },
    ],
  })
  await page.getByTestId('codes-add').click()
  await page.getByTestId('codes-text').fill(' PSN1-AAAA-0001\n\nPSN1-AAAA-0002 \n')
  // Closed by mistake, the sheet still has them.
  await page.goBack()
  await page.getByTestId('codes-add').click()
  await page.getByTestId('codes-save').click()
  await page.getByText('2 کد افزوده شد.').waitFor()
  backend.clock.advance(20)
  await onTop(page).getByText('در حال فروش').waitFor()

  const { page: other } = await openApp({ path: '/market/products/playstation-20-us', signedIn: buyerMobile })
  backend.wallets.add(backend.accounts.byMobile(buyerMobile)!, 'deposit', 5_000_000)
  await other.getByTestId(`offer-${offer.id}`).getByTestId('offer-buy').click()
  await other.getByTestId('purchase-continue').click()
  await other.getByTestId('pay-method-wallet').click()
  await other.getByTestId('pay-go').click()
  await other.getByTestId('payment-bought').click()
  await other.getByTestId('unit-1').getByRole('button').click()
  await other
    .getByTestId('unit-code')
    .getByText(/^PSN1-AAAA-000[12]$/)
    .waitFor()

  await page.getByTestId('codes-delivered').getByText('1').waitFor()
  await page.goBack()
  await onTop(page).getByTestId(`seller-offer-${offer.id}`).getByText('موجود: 1').waitFor()
})

test('an offer that is opened for editing and saved untouched stays as it was, to the letter', async () => {
  const path = `/market/seller/offers/${cards}/edit`
  const { page, backend } = await openApp({ path, signedIn: sampleSellerMobile })
  const offer = backend.market.offers.find(({ id }) => id === cards)!
  const terms = () => ({ ...offer, stock: null, store: null, product: null, status: null })
  const before = structuredClone(terms())
  await page.getByTestId('offer-save').click()
  await page.getByText('تغییرات ثبت شد').waitFor()
  expect(terms()).toEqual(before)
  expect(addressOf(page)).toBe(`/market/seller/offers/${cards}`)
})

test('what is typed stays when the seller comes back from another application and nothing loads', async () => {
  const path = `/market/seller/offers/${cards}/edit`
  const { page, backend } = await openApp({ path, signedIn: sampleSellerMobile })
  await page.getByTestId('offer-price_toman').fill('4000000')
  backend.script.add({ path: '/market/seller/*', status: 500, times: 100 })
  await comeBack(page)
  await page.waitForTimeout(300)
  await expect.poll(() => page.getByTestId('offer-price_toman').inputValue()).toBe('4,000,000')
})

test('a code that is sold while it is selected is no longer taken out of the sale', async () => {
  const { page, backend } = await openApp({ path: `/market/seller/offers/${cards}`, signedIn: sampleSellerMobile })
  const offer = backend.market.offer(cards)
  const stock = offer.stock as CodeStock
  const oldest = stock.codes.findLast(({ status }) => status === 'available')!
  const next = stock.codes.filter(({ status }) => status === 'available').at(-2)!
  const row = ({ text }: typeof oldest) => page.getByTestId('recent-code').filter({ hasText: text.slice(-4) })
  for (const code of [oldest, next]) await row(code).getByRole('checkbox').check()
  await whenReachable(backend)
  const buyer = backend.accounts.create(buyerMobile)
  backend.wallets.add(buyer, 'deposit', offer.price)
  const order = backend.market.orders.place(buyer, { offer, quantity: 1, unitPrice: offer.price })
  backend.payments.payOrder(order.checkout, { method: 'wallet', useWallet: true })
  await page.getByRole('button', { name: 'خارج کردن از فروش (1)' }).click()
  await press(page, 'خارج کردن')
  await page.getByText('کدها از فروش خارج شد.').waitFor()
  expect([oldest.status, next.status]).toEqual(['delivered', 'void'])
})
