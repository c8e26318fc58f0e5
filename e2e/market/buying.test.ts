import { expect, test } from 'vitest'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { LocalBackend } from '#backend/create-backend.ts'
import { addressOf } from '../helpers/address-of.ts'
import { onTop } from '../helpers/on-top.ts'
import { openApp } from '../helpers/open-app.ts'
import { pageOpenedBy } from '../helpers/page-opened-by.ts'
import { signInByHand } from '../helpers/sign-in.ts'
import { whenReachable } from '../helpers/when-reachable.ts'

const guestMobile = '09351112233'

const marketOrdersOf = ({ market }: LocalBackend, mobile: string) =>
  market.orders.all.filter(({ buyer }) => buyer.mobile === mobile)

test('a guest searches, signs in at an offer, buys two with a coupon, and comes from the checkout to the order', async () => {
  const { page, backend } = await openApp({ path: '/market' })
  await page.getByTestId('market-search-door').click()
  await page.getByTestId('market-search').fill('گیفت استیم')
  await page.getByTestId('market-search-instant').click()
  await onTop(page).getByTestId('market-product-steam-10-us').click()

  const offer = page.getByTestId('offer-ofr-steam-10-us-arman')
  await offer.getByTestId('offer-buy').click()
  await signInByHand(page, backend)
  await offer.getByTestId('offer-buy').click()
  await page.getByTestId('purchase-quantity-plus').click()
  backend.wallets.add(backend.accounts.byMobile(guestMobile)!, 'deposit', 5_000_000)
  await page.getByTestId('purchase-coupon-open').click()
  await page.getByTestId('purchase-coupon').fill(' arman10 ')
  // The order is made, but the phone doesn't hear of it.
  backend.script.add({ path: '/market/orders', method: 'POST', drop: 'answer', times: 100 })
  await page.getByTestId('purchase-continue').click()
  await page.getByText(/اینترنت/).waitFor()
  backend.script.clear()
  await page.getByTestId('purchase-continue').click()

  await page.getByTestId('pay-method-wallet').click()
  await page.getByTestId('pay-go').click()
  await page.getByTestId('payment-success').waitFor()
  await page.getByTestId('payment-primary').click()
  await onTop(page).getByRole('button', { name: 'نمایش کد' }).click()
  const orders = marketOrdersOf(backend, guestMobile)
  expect(orders).toMatchObject([{ units: [{}, {}], unitPrice: 1_478_700, stage: 'inspection' }])
  expect(addressOf(page)).toBe(`/market/orders/${orders[0]!.id}`)
})

test('an accepted price is bought once, though the answer is lost and the button pressed again', async () => {
  const { page, backend } = await openApp({ path: '/market/products/steam-10-us', signedIn: true })
  backend.clock.freeze()
  await page.getByTestId('offer-ofr-steam-10-us-arman').getByTestId('offer-propose').click()
  await page.getByTestId('proposal-price').fill('1500000')
  await page.getByTestId('proposal-send').click()
  await page.getByText('پیشنهاد شما برای فروشنده ارسال شد.').waitFor()
  await page.goBack()
  const callsBefore = backend.log.requests.length
  await page.goto(new URL('/market/price-offers', page.url()).href)
  const proposal = page.getByTestId(`price-offer-${backend.market.priceOffers.all[0]!.id}`)
  await proposal.getByTestId('price-offer-cancel').waitFor()
  await whenReachable(backend, callsBefore)
  backend.clock.advance(15)
  const buy = proposal.getByTestId('price-offer-buy')
  await buy.waitFor()

  const before = marketOrdersOf(backend, sampleMobile).length
  backend.script.add({ path: '/market/orders', method: 'POST', drop: 'answer', times: 100 })
  await buy.click()
  await page.getByText(/اینترنت/).waitFor()
  // The list knows more than the page.
  await proposal.getByText('در انتظار پرداخت').waitFor()
  backend.script.clear()
  await buy.dblclick()
  await page.getByTestId('pay-go').waitFor()
  expect(marketOrdersOf(backend, sampleMobile)).toHaveLength(before + 1)

  await page.goBack()
  await page.goBack()
  await proposal.getByText('در انتظار پرداخت').waitFor()
  await expect.poll(() => buy.count()).toBe(0)
})

test('where purchases are made on the web site, an accepted price leads there and orders nothing', async () => {
  const { page, backend } = await openApp({ signedIn: true })
  const before = backend.market.orders.all.length
  backend.script.add({ path: '/market/home', data: { purchase: 'web' } })
  await page.goto(new URL('/market/price-offers', page.url()).href)
  const site = await pageOpenedBy(page.getByTestId('price-offer-buy').first())
  await site.waitForLoadState()
  expect(backend.log.requests.find(({ path }) => path === '/market/web-link')).toBeDefined()
  expect(backend.market.orders.all).toHaveLength(before)
})
