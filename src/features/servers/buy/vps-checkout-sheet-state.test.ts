import { expect, test, vi } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { authStateProvider } from '#core/api/providers.ts'
import { OrderAttempt } from '#features/orders/order-attempt.ts'
import { VpsPlan } from '../vps-plan.ts'
import { VpsCheckoutSheetState } from './vps-checkout-sheet-state.ts'

/** A checkout of a signed-in user. */
async function openSheet() {
  const server = new FakeServer()
  const container = testContainer(server)
  await container.read(authStateProvider.notifier).markSignedIn()
  const plan = VpsPlan.fromJson({ slug: 'de-1', os_choices: [{ code: 'deb' }] })
  const finish = vi.fn()
  const checkout = { plan, os: plan.osChoices[0], attempt: new OrderAttempt(container) }
  const sheet = new VpsCheckoutSheetState(container, checkout, finish)
  sheet.open()
  const order = async (answer: FakeAnswer) => {
    server.on('POST /vps/orders', answer)
    await Promise.all([sheet.submitOrder(), sheet.submitOrder()])
  }
  return { server, sheet, finish, order }
}

test('whatever becomes of the answers, a checkout makes one order', async () => {
  const { server, sheet, finish, order } = await openSheet()
  for (const answer of [refuseWith('SERVER_ERROR', 500), answerWith({}), refuseWith('TOKEN_EXPIRED', 401)]) {
    await order(answer)
    expect(sheet.state.error?.retryable).toBe(true)
  }
  expect(finish).not.toHaveBeenCalled()
  await order(answerWith({ order: { id: 'VL-1' } }))
  expect(finish).toHaveBeenCalledOnce()
  const sent = server.received('POST /vps/orders')
  expect(new Set(sent.map(({ headers }) => headers['Idempotency-Key'])).size).toBe(1)
  expect(sent.at(-1)?.body).toEqual({ plan: 'de-1', os: 'deb' })
})

test.each([
  [refuseWith('VALIDATION_FAILED', 422, { errors: { os: ['دیگر ارائه نمی‌شود.'] } }), { osError: 'دیگر ارائه نمی‌شود.' }],
  [refuseWith('SESSION_REVOKED', 401), 'signIn'],
])('what %j is about is mended on the page', async (answer, result) => {
  const { sheet, finish, order } = await openSheet()
  await order(answer)
  expect(finish.mock.calls).toEqual([[result]])
  expect(sheet.state).toEqual({ busy: false, error: null })
})
