import { expect, test } from 'vitest'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import { openTestClient } from '#backend/test-client.ts'

const key = crypto.randomUUID()

test('an order asked for twice is made once, and its code is for the buyer alone', async () => {
  const { backend, call, signIn } = openTestClient()
  const { access_token: token } = await signIn('09351112233')
  const buyer = backend.accounts.byMobile('09351112233')!
  backend.wallets.add(buyer, 'deposit', 5_000_000)
  const body = { lines: [{ offer: 'ofr-steam-10-us-arman', quantity: 1 }] }
  const { data } = await call('POST', '/market/orders', { body, token, key })
  expect((await call('POST', '/market/orders', { body, token, key })).data).toEqual(data)

  const { data: listed } = await call('GET', '/market/orders?page=1', { token })
  expect(listed.orders).toMatchObject([{ checkout: data.order.id, payment: 'unpaid' }])
  backend.payments.payOrder(backend.orders.find(buyer, data.order.id), { method: 'wallet', useWallet: true })

  const path = `/market/orders/${listed.orders[0].id}`
  const { data: checkout } = await call('GET', `/orders/${data.order.id}`, { token })
  expect(checkout.order.actions[0]).toMatchObject({ style: 'primary', route: path })
  const { data: paid } = await call('GET', path, { token })
  const unit = `${path}/units/${paid.order.items[0].units[0].id}`
  expect((await call('GET', unit, { token })).data.code).toMatch(/^\w{4}(-\w{4}){3}$/)
  const stranger = await signIn(sampleMobile)
  expect((await call('GET', unit, { token: stranger.access_token })).status).toBe(404)
})

test('products are found by words in any order, in a category and all below it', async () => {
  const { call } = openTestClient()
  const slugs = async (query: string) => {
    const { data } = await call('GET', `/market/search?page=1&per_page=24&${query}`)
    return data.products.map(({ slug }: { slug: string }) => slug)
  }
  expect(await slugs(`q=${encodeURIComponent('اپل گیفت ترکیه')}`)).toEqual(['apple-500-tr'])
  expect(await slugs(`q=${encodeURIComponent('آیتونز ۵۰')}`), 'as the shop calls it').toEqual([
    'apple-50-us',
    'apple-500-tr',
  ])
  expect(await slugs('category=software&sort=cheapest')).toMatchObject({ 0: 'idm', length: 5 })
  expect((await slugs('category=ai-and-learning')).at(-1)).toBe('midjourney-1')
  const [google, apple] = await Promise.all(['گوگل', 'اپل'].map((word) => slugs(`q=${encodeURIComponent(word)}`)))
  expect([google![0], apple![0]], 'which share a category').toEqual(['google-play-10-us', 'apple-10-us'])
})

test('a message hides telephone numbers and is answered after a while', async () => {
  const { backend, call, signIn } = openTestClient()
  const { access_token: token } = await signIn('09351112233')
  const { data } = await call('POST', '/market/messages', { body: { seller: 'arman' }, token })
  const path = `/market/messages/${data.conversation.id}`
  await call('POST', path, { body: { body: 'به 09121234567 زنگ بزنید' }, token })
  backend.clock.advance(10)
  const unread = await call('GET', '/market/messages', { token })
  expect(unread.data.conversations).toMatchObject([{ unread: 1 }])
  const { data: read } = await call('GET', path, { token })
  expect(read.conversation.messages).toMatchObject([
    { id: 1, mine: true, masked: true, body: 'به ••• زنگ بزنید' },
    { id: 2, author: 'seller', masked: false },
  ])
})

test('a proposal hides telephone numbers too, and is below what that many cost anyway', async () => {
  const { backend, call, signIn } = openTestClient()
  const { access_token: token } = await signIn('09351112233')
  const path = '/market/offers/ofr-steam-10-us-arman/price-offers'
  const body = { unit_toman: '1,600,000', quantity: 1, message: 'تلگرام @reza_shop یا 09121234567' }
  await call('POST', path, { body, token })
  expect(backend.market.priceOffers.all[0]!.message).toBe('تلگرام ••• یا •••')
  expect((await call('POST', path, { body: { ...body, quantity: 5 }, token })).errors).toHaveProperty('unit_toman')
})

test('a problem report and what is written in its dispute hide them from the other side as well', async () => {
  const { backend, call, signIn } = openTestClient()
  const { access_token: token } = await signIn('09351112233')
  const buyer = backend.accounts.byMobile('09351112233')!
  backend.wallets.add(buyer, 'deposit', 5_000_000)
  const body = { lines: [{ offer: 'ofr-steam-10-us-arman', quantity: 1 }] }
  const { data } = await call('POST', '/market/orders', { body, token, key })
  backend.payments.payOrder(backend.orders.find(buyer, data.order.id), { method: 'wallet', useWallet: true })

  const form = (texts: Record<string, string>) => {
    const filled = new FormData()
    for (const [name, text] of Object.entries(texts)) filled.append(name, text)
    return filled
  }
  const report = form({ reason: 'invalid_code', description: 'کد خطا می‌دهد؛ 09121234567' })
  const path = `/market/orders/${data.order.sub_orders[0].id}/disputes`
  const { dispute } = (await call('POST', path, { body: report, token })).data
  await call('POST', `/market/disputes/${dispute.id}/messages`, { body: form({ body: 't.me/reza' }), token })
  const { messages } = (await call('GET', `/market/disputes/${dispute.id}`, { token })).data.dispute
  expect(messages.map((message: { body: string }) => message.body)).toEqual(['کد خطا می‌دهد؛ •••', '•••'])
})
