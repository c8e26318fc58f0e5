import { expect, test } from 'vitest'
import { sampleSellerMobile } from '#backend/core/sample-customer.ts'
import { comeBack } from '../helpers/come-back.ts'
import { loseAnswer } from '../helpers/lose-answer.ts'
import { openApp } from '../helpers/open-app.ts'
import { whenReachable } from '../helpers/when-reachable.ts'

test('an order is delivered in two parts; what is typed survives a reload, and a lost answer delivers once', async () => {
  const { page, backend } = await openApp({ path: '/market/seller/orders', signedIn: sampleSellerMobile })
  const order = backend.market.orders.all.find(
    ({ stage, units }) => stage === 'awaiting_delivery' && units.length === 3,
  )!
  const path = `/market/seller/orders/${order.id}`
  await page.getByTestId(`seller-order-${order.id}`).click()
  await page.getByTestId('deliver-send').click()
  await page.getByText('دست‌کم برای یک واحد، محتوای تحویل را بنویسید.').waitFor()

  await page.getByTestId('deliver-1').fill(' discord.gift/aB3dE۵ ')
  await page.getByTestId('deliver-3').fill('discord.gift/third')
  const reload = page.waitForResponse((response) => response.url().endsWith(path))
  await comeBack(page)
  await reload
  await page.getByTestId('deliver-3').fill('   ')
  await page.getByTestId('deliver-send').click()
  await page.getByText('محتوای 1 واحد از 3 واحد').waitFor()
  await page.getByRole('button', { name: 'تحویل', exact: true }).click()
  await page.getByText('2 واحد دیگر هنوز منتظر تحویل است').waitFor()
  await page.getByTestId('deliver-1').waitFor({ state: 'detached' })

  await page.getByTestId('deliver-2').fill('discord.gift/third')
  await page.getByTestId('deliver-3').fill('discord.gift/third')
  await page.getByTestId('deliver-send').click()
  await page.getByText('هر واحد کد جداگانه می‌خواهد').waitFor()
  await page.getByRole('button', { name: 'انصراف' }).click()
  await page.getByTestId('deliver-2').fill('discord.gift/second')
  await page.getByTestId('deliver-note').fill('هر لینک یک بار باز می‌شود.')
  backend.script.add({ path: `${path}/deliver`, method: 'POST', drop: 'answer', times: 100 })
  await page.getByTestId('deliver-send').click()
  await page.getByRole('button', { name: 'تحویل', exact: true }).click()
  await page.getByTestId('seller-order-summary').getByText('در مهلت بررسی').waitFor()
  expect(order.units.map(({ content }) => content)).toEqual([
    'discord.gift/aB3dE۵',
    'discord.gift/second',
    'discord.gift/third',
  ])
  expect(order.note).toBe('هر لینک یک بار باز می‌شود.')
})

test('a seller who delivers too late is told so, and that the money went back', async () => {
  const { page, backend } = await openApp({ signedIn: sampleSellerMobile })
  const order = backend.market.orders.all.find(
    ({ stage, offer }) => stage === 'awaiting_delivery' && offer.store.owner,
  )!
  await page.goto(new URL(`/market/seller/orders/${order.id}`, page.url()).href)
  await page.getByTestId('deliver-1').fill('discord.gift/late')
  await page.getByTestId('deliver-send').click()
  const deliver = page.getByRole('button', { name: 'تحویل', exact: true })
  await deliver.waitFor()
  backend.clock.advance(3 * 3600)
  await deliver.click()
  await page.getByText('چیزی فرستاده نشد').waitFor()
  await page.getByTestId('seller-order-summary').getByText('مبلغ برگشت').waitFor()
})

test('a seller who answers a proposal far down in the list stays there, and reads that it is done though no answer came', async () => {
  const { page, backend, address } = await openApp({ signedIn: sampleSellerMobile })
  const { accounts, market } = backend
  const [offer, buyer] = [market.offer('ofr-google-play-25-us-setareh'), accounts.create('09351112233')]
  for (let count = 0; count < 20; count++)
    market.priceOffers.propose({ buyer, offer, quantity: 1, unitPrice: 3_000_000 })
  await page.goto(`${address}/market/seller/price-offers`)
  await page.getByRole('button', { name: 'رد' }).first().hover()
  await page.mouse.wheel(0, 4000)
  const card = page.getByTestId(`price-offer-${market.priceOffers.all[12]!.id}`)
  await card.getByRole('button', { name: 'رد' }).click()
  await loseAnswer(page, '/market/seller/price-offers/*')
  await page.getByRole('dialog').getByRole('button', { name: 'رد' }).click()
  await page.getByText('پیشنهاد رد شد.').waitFor()
  await card.getByText('پذیرفته نشد').waitFor()
})

test('a seller accepts a proposed price and answers a review, each once, and sees when a price is withdrawn', async () => {
  const { page, backend, address } = await openApp({
    path: '/market/seller/price-offers',
    signedIn: sampleSellerMobile,
  })
  const { market } = backend
  const [proposal, withdrawn] = market.priceOffers.all.filter(
    (one) => one.offer.store.owner && market.priceOffers.canDecide(one),
  )
  const other = page.getByTestId(`price-offer-${withdrawn!.id}`)
  await other.getByRole('button', { name: 'پذیرش' }).waitFor()
  await whenReachable(backend)
  market.priceOffers.cancel(withdrawn!)
  await other.getByText('لغو شد').waitFor()
  const card = page.getByTestId(`price-offer-${proposal!.id}`)
  await card.getByRole('button', { name: 'پذیرش' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'پذیرش' }).click()
  await page.getByText('پذیرفتید. خریدار').waitFor()
  await card.getByText('پذیرفته شد').waitFor()
  await expect.poll(() => card.getByRole('button', { name: 'پذیرش' }).count()).toBe(0)

  await page.goto(`${address}/market/seller/reviews`)
  const review = market.reviews.all.find(({ store, reply }) => store.owner && !reply)!
  const shown = page.getByTestId(`review-${review.id}`)
  await shown.getByRole('button', { name: 'پاسخ' }).click()
  await page.getByTestId('reply-text').fill('به 09120000000 زنگ بزنید.')
  await page.getByTestId('reply-send').click()
  await page.getByText('در پاسخ، شماره تلفن').waitFor()
  await page.getByTestId('reply-text').fill('ممنون که نوشتید.')
  await loseAnswer(page, `/market/seller/reviews/${review.id}/reply`)
  await page.getByTestId('reply-send').click()
  await page.getByText('پاسخ شما ثبت شد.').waitFor()
  await shown.getByText('ممنون که نوشتید.').waitFor()
  await expect.poll(() => shown.getByRole('button', { name: 'پاسخ' }).count()).toBe(0)
})
