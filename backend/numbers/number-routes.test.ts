/*
 * Orders numbers through the API and follows them to their end by moving the backend's clock, so
 * no test waits for real time. The sample countries decide the outcome: Indonesia works, Colombia
 * gets no code, Peru is issued no number and Kenya sells out. The steps of the clock match the
 * delays in the activations, so a change there must be followed here.
 */
import { expect, test } from 'vitest'
import { openTestClient } from '#backend/test-client.ts'

/**
 * Opens a new backend, fills the wallet and sends an order for a Telegram number of the given
 * country. It doesn't expect success: the answer is returned as it is, and nothing is paid until a
 * test calls pay.
 */
async function buy(country: string) {
  const { backend, call, signIn } = openTestClient()
  const mobile = '09351112233'
  // Access tokens don't live as long as a number.
  const freshToken = async () => (await signIn(mobile)).access_token
  const token = await freshToken()
  const customer = backend.accounts.byMobile(mobile)!
  backend.wallets.add(customer, 'deposit', 1_000_000)
  const { data } = await call('GET', '/virtual-numbers/services/telegram/countries')
  const { id } = data.countries.find(({ iso2 }: { iso2: string }) => iso2 === country)
  const body = { service_id: 1, country_id: id }
  const ordered = await call('POST', '/virtual-numbers/orders', { body, token, key: crypto.randomUUID() })
  const order = backend.orders.all[0]!
  const pay = () => {
    backend.payments.payOrder(order, { method: 'wallet', useWallet: true })
    // The activation's id isn't in the order's answer that is used here, so it is cut from the end
    // of the route that payment puts on the order.
    return String((order.extra.actions as { route: string }[])[0]!.route)
      .split('/')
      .at(-1)!
  }
  // Signs in again for each look, as the clock may have moved by 20 minutes. The result has an
  // activation inside it, next to the messages, capabilities and refund.
  const look = async (id: string) =>
    (await call('GET', `/virtual-numbers/activations/${id}`, { token: await freshToken() })).data.activation
  const cancel = async (id: string) => (await call('POST', `/virtual-numbers/activations/${id}/cancel`, { token })).code
  return { backend, call, customer, ordered, order, pay, look, cancel }
}

test('a number gets its codes, can then no longer be cancelled, and completes', async () => {
  const { backend, customer, order, pay, look, cancel } = await buy('ID')
  const id = pay()
  expect((await look(id)).activation).toMatchObject({ status: 'preparing', phone_number: null })
  // The 3 seconds that issuing takes.
  backend.clock.advance(3)
  expect(await look(id)).toMatchObject({
    activation: { status: 'waiting_sms' },
    messages: [],
    capabilities: { can_cancel: true },
  })
  // Codes come 15 and 40 seconds after issuing, so both have arrived.
  backend.clock.advance(40)
  const { messages, capabilities } = await look(id)
  expect([messages.length, messages[1].is_latest, capabilities.can_cancel]).toEqual([2, true, false])
  expect(await cancel(id)).toBe('ACTION_NOT_ALLOWED')
  backend.clock.advance(20 * 60)
  expect((await look(id)).activation).toMatchObject({ status: 'completed', is_terminal: true })
  // The price of 140,000 has left the wallet and is not paid back.
  expect([order.status, backend.wallets.balance(customer)]).toEqual(['completed', 860_000])
})

test.each([
  ['cancelled', 'ID'],
  ['expired', 'CO'],
  ['not_issued', 'PE'],
])('a number that ends %s is paid back', async (status, country) => {
  const { backend, customer, order, pay, look, cancel } = await buy(country)
  const id = pay()
  backend.clock.advance(3)
  if (status === 'cancelled') expect(await cancel(id)).toBeUndefined()
  // Time from issuing to the end: the whole life for expired, 6 seconds of cancelling for
  // cancelled, and none for not_issued, which ended at the moment of issuing.
  backend.clock.advance(status === 'expired' ? 20 * 60 : status === 'cancelled' ? 6 : 0)
  // A pending refund is announced by the flag alone; the refund itself is still null.
  expect(await look(id)).toMatchObject({
    activation: { status, is_terminal: true },
    refund_pending: true,
    refund: null,
  })
  backend.clock.advance(2)
  expect((await look(id)).refund.state).toBe('in_progress')
  // With the 2 seconds before, this makes the 8 after which the wallet holds the full amount
  // again.
  backend.clock.advance(6)
  expect(await look(id)).toMatchObject({
    refund: { state: 'settled' },
    refund_pending: false,
    wallet: { amount: '1,000,000' },
  })
  expect([order.status, backend.wallets.balance(customer)]).toEqual(['refunded', 1_000_000])
})

test('the last number of a country sells out when it is ordered', async () => {
  const { call, ordered } = await buy('KE')
  // Even the order that takes the last number is refused; afterwards the list, opened here by id
  // instead of slug, shows the country as unavailable.
  expect(ordered).toMatchObject({ code: 'PRODUCT_UNAVAILABLE' })
  const { data } = await call('GET', '/virtual-numbers/services/1/countries')
  expect(data.countries.find(({ iso2 }: { iso2: string }) => iso2 === 'KE').available).toBe(false)
})

test('every service opens by the key that its links use', async () => {
  const { call } = openTestClient()
  // Takes the services after the first 30, and they must all fit on this page, as nothing more may
  // follow.
  const { data, meta } = await call('GET', '/virtual-numbers/services?offset=30&limit=30')
  expect([data.services.length > 5, meta.has_more]).toEqual([true, false])
  const counts: number[] = []
  for (const { slug, id } of data.services) {
    // Falls back to the id for a service whose slug is empty; both are valid keys.
    const answer = await call('GET', `/virtual-numbers/services/${slug || id}/countries`)
    counts.push(answer.data.countries.length)
  }
  // The page must include a service without countries, which still has to answer with an empty
  // list, and one with a shortened list of 6.
  expect(counts).toEqual(expect.arrayContaining([0, 6]))
})
