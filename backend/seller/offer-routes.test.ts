import { expect, test } from 'vitest'
import { sampleSellerMobile } from '#backend/core/sample-customer.ts'
import type { CodeStock } from '#backend/market/stock.ts'
import { openTestClient } from '#backend/test-client.ts'

const cards = '/market/seller/offers/ofr-google-play-25-us-setareh'

test('a stored code never comes back, and nobody else sees or changes the offer', async () => {
  const { backend, call, signIn } = openTestClient()
  const { access_token: token } = await signIn(sampleSellerMobile)
  const { data } = await call('POST', `${cards}/codes`, { token, body: { codes: 'SECRET-0001\nSECRET-0002' } })
  expect(data.offer.codes.recent[0]).toMatchObject({ hint: '••••0001', status: 'available' })
  const answer = JSON.stringify([data, (await call('GET', cards, { token })).data])
  const { stock } = backend.market.offer('ofr-google-play-25-us-setareh')
  expect((stock as CodeStock).codes.filter(({ text }) => answer.includes(text))).toEqual([])

  const other = await signIn('09351112233')
  expect((await call('GET', cards, { token: other.access_token })).status).toBe(403)
  backend.market.store('arman').owner = backend.accounts.byMobile('09351112233')!
  expect((await call('GET', cards, { token: other.access_token })).status).toBe(404)
})

test('a code that is stored for one buyer is not delivered to another by hand, unless it was taken out of the sale', async () => {
  const { backend, call, signIn } = openTestClient()
  const { access_token: token } = await signIn(sampleSellerMobile)
  const { data } = await call('POST', `${cards}/codes`, { token, body: { codes: 'SECRET-0001' } })
  const order = backend.market.orders.all.find(
    ({ stage, offer }) => stage === 'awaiting_delivery' && offer.store.owner,
  )!
  const [unit] = order.units
  const deliver = (content: string) =>
    call('POST', `/market/seller/orders/${order.id}/deliver`, { token, body: { units: { [unit!.id]: content } } })
  expect((await deliver('secret 0001')).errors).toHaveProperty([`units.${unit!.id}`])
  await call('POST', `${cards}/codes/void`, { token, body: { codes: [data.offer.codes.recent[0].id] } })
  await deliver('SECRET-0001')
  expect(unit!.status).toBe('delivered')
})

test('what pretend buyers order, ask and propose waits for the sample seller', async () => {
  const { backend, call, signIn } = openTestClient()
  const { access_token: token } = await signIn(sampleSellerMobile)
  const before = (await call('GET', '/market/seller', { token })).data
  const path = '/market/seller/offers/ofr-discord-nitro-1-setareh/stock'
  expect((await call('POST', path, { token, body: { stock: 2 } })).errors).toHaveProperty('stock')
  await call('POST', path, { token, body: { stock: 8 } })
  backend.clock.advance(120)
  const after = (await call('GET', '/market/seller', { token })).data
  for (const key of ['awaiting_delivery', 'unread_messages', 'pending_price_offers'])
    expect([key, after[key]]).toEqual([key, before[key] + 1])
})
