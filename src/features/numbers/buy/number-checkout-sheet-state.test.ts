import { expect, test, vi } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { OrderAttempt } from '#features/orders/order-attempt.ts'
import { serviceCountriesProvider } from '../providers.ts'
import { NumberCheckoutSheetState } from './number-checkout-sheet-state.ts'

const call = 'POST /virtual-numbers/orders'
const price = { amount: '900000', formatted: '90,000', unit: 'تومان' }
const created = answerWith({ order: { id: 'VL-1' } })

/** A checkout above its countries, of a signed-in user. */
async function openSheet() {
  const server = new FakeServer().on('GET /virtual-numbers/services/telegram/countries', answerWith({ service: {} }))
  const container = testContainer(server)
  await container.read(authStateProvider.notifier).markSignedIn()
  container.listen(serviceCountriesProvider('telegram'), () => {})
  await container.load(serviceCountriesProvider('telegram'))
  const finish = vi.fn()
  const input = { serviceKey: 'telegram', serviceId: 1, countryId: 6, attempt: new OrderAttempt(container) }
  const sheet = new NumberCheckoutSheetState(container, input, finish)
  sheet.open()
  const order = async (answer: FakeAnswer) => {
    server.on(call, answer)
    await Promise.all([sheet.submitNumberOrder(price), sheet.submitNumberOrder(price)])
  }
  const countryLoads = () => server.received('GET /virtual-numbers/services/telegram/countries').length
  return { server, container, sheet, finish, order, countryLoads }
}

test('after a lost answer and one without an order the same key brings the one order', async () => {
  const { server, sheet, finish, order } = await openSheet()
  await order(refuseWith('SERVER_ERROR', 500))
  expect(sheet.state.error?.kind).toBe('SERVER_ERROR')
  await order(answerWith({}))
  expect(finish).not.toHaveBeenCalled()
  await order(created)
  expect(finish).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ summary: expect.objectContaining({ id: 'VL-1' }) }),
  )
  const keys = server.received(call).map(({ headers }) => headers['Idempotency-Key'])
  expect([keys.length, new Set(keys).size]).toEqual([3, 1])
})

test.each([
  ['PRICE_CHANGED', true],
  ['PRODUCT_UNAVAILABLE', true],
  ['RATE_LIMITED', false],
])('after %s the countries load again: %s', async (code, loadsAgain) => {
  const { sheet, order, countryLoads } = await openSheet()
  const before = countryLoads()
  await order(refuseWith(code, 409))
  expect(sheet.state.error?.kind).toBe(code)
  expect(countryLoads() - before).toBe(loadsAgain ? 1 : 0)
})

test('only a session that is over leads to the sign-in', async () => {
  const { container, sheet, finish, order } = await openSheet()
  // A token could not be renewed on a bad network.
  await order(refuseWith('TOKEN_EXPIRED', 401))
  expect(container.read(authStateProvider)).toBe('signedIn')
  expect([sheet.state.error?.category, finish.mock.calls]).toEqual(['auth', []])
  await order(refuseWith('SESSION_REVOKED', 401))
  expect(finish.mock.calls).toEqual([['signIn']])
  expect(sheet.state).toMatchObject({ busy: false, error: null })
})
