import { expect, test } from 'vitest'
import { sampleSellerMobile } from '#backend/core/sample-customer.ts'
import { CountedStock } from '#backend/market/stock.ts'
import { openApp } from '../helpers/open-app.ts'
import { press } from '../helpers/press.ts'

test('a code that was typed while a second phone delivered is not told as sent, and can still be copied', async () => {
  const { page, backend, address } = await openApp({ signedIn: sampleSellerMobile })
  const order = backend.market.orders.all.find(
    ({ stage, units }) => stage === 'awaiting_delivery' && units.length === 3,
  )!
  const path = `/market/seller/orders/${order.id}`
  // No messages arrive: the page doesn't know what the other phone does.
  await page.route('**/backend/push/**', (route) => route.abort())
  await page.goto(address + path)
  await page.getByTestId('deliver-1').fill('discord.gift/mine')

  const { page: other } = await openApp({ path, signedIn: sampleSellerMobile })
  await other.getByTestId('deliver-1').fill('discord.gift/theirs')
  await other.getByTestId('deliver-send').click()
  await press(other, 'تحویل')
  await other.getByText('2 واحد دیگر هنوز منتظر تحویل است').waitFor()

  await page.getByTestId('deliver-send').click()
  await press(page, 'تحویل')
  await page.getByText('چیزی فرستاده نشد').waitFor()
  await page.getByText('خریدار متن‌های زیر را ندیده است').waitFor()
  await page.getByText('discord.gift/mine').waitFor()
  expect(order.units[0]!.content).toBe('discord.gift/theirs')
})

test('a stock that was sold from meanwhile is not set to what an old page shows', async () => {
  const { page, backend, address } = await openApp({ signedIn: sampleSellerMobile })
  const offer = backend.market.offers.find(
    ({ store, stock }) => store.owner && stock instanceof CountedStock && stock.total > 2,
  )!
  const stock = offer.stock as CountedStock
  const { total } = stock
  await page.route('**/backend/push/**', (route) => route.abort())
  await page.goto(`${address}/market/seller/offers/${offer.id}`)
  const field = page.getByTestId('offer-stock')
  await expect.poll(() => field.inputValue()).toBe(String(total))
  stock.setAside(1)[0]!.handOver()
  await press(page, 'ذخیرهٔ موجودی')
  await page.getByText('موجودی در این فاصله تغییر کرده است').waitFor()
  await expect.poll(() => field.inputValue()).toBe(String(total - 1))
  await field.fill('9')
  await press(page, 'ذخیرهٔ موجودی')
  await page.getByText('موجودی ذخیره شد.').waitFor()
  expect(stock.total).toBe(9)
})
