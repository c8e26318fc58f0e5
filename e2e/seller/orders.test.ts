import { expect, test } from 'vitest'
import { sampleSellerMobile } from '#backend/core/sample-customer.ts'
import { comeBack } from '../helpers/come-back.ts'
import { openApp } from '../helpers/open-app.ts'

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
  await page.getByText('سفارش تحویل داده شد.').waitFor()
  await page.getByTestId('deliver-1').waitFor({ state: 'detached' })

  await page.getByTestId('deliver-2').fill('discord.gift/second')
  await page.getByTestId('deliver-3').fill('discord.gift/third')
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

test('a seller accepts a proposed price and answers a review, each once', async () => {
  const { page, backend, address } = await openApp({
    path: '/market/seller/price-offers',
    signedIn: sampleSellerMobile,
  })
  const { market } = backend
  const proposal = market.priceOffers.all.find((one) => one.offer.store.owner && market.priceOffers.canDecide(one))!
  const card = page.getByTestId(`price-offer-${proposal.id}`)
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
  await page.getByTestId('reply-send').click()
  await page.getByText('پاسخ شما ثبت شد.').waitFor()
  await shown.getByText('ممنون که نوشتید.').waitFor()
  await expect.poll(() => shown.getByRole('button', { name: 'پاسخ' }).count()).toBe(0)
})
