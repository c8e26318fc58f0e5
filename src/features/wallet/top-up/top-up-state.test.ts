import { afterEach, expect, test, vi } from 'vitest'
import { answerWith, type FakeAnswer, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { changeEventsProvider } from '#core/api/providers.ts'
import { externalBrowser } from '#platform/external-browser.ts'
import { TopUpState } from './top-up-state.ts'

const settings = {
  enabled: true,
  minimum_toman: 50_000,
  maximum_toman: 1_000_000,
  presets_toman: [100_000],
  methods: [{ key: 'gateway' }, { key: 'reserve' }],
}
const bankPayment = answerWith({ payment: { id: 'pay_1', checkout_url: 'https://bank.test/1' } })

afterEach(() => void vi.restoreAllMocks())

async function openTopUp(...answers: FakeAnswer[]) {
  const server = new FakeServer()
    .on('GET /wallet/top-up', answerWith(settings))
    .on('POST /wallet/top-up', () => answers.shift() ?? refuseWith('SERVER_ERROR', 500))
  const container = testContainer(server)
  const openBank = vi.spyOn(externalBrowser, 'openOver').mockResolvedValue(true)
  const changes: string[] = []
  container.read(changeEventsProvider).listen(({ scope }) => changes.push(scope))
  const topUp = new TopUpState(container)
  topUp.open()
  await vi.waitFor(() => expect(topUp.state.settings).toBeDefined())
  const sent = () => server.received('POST /wallet/top-up')
  return { topUp, openBank, changes, sent, openResult: vi.fn() }
}

test.each([
  ['50000', 50_000],
  ['۱,۰۰۰,۰۰۰', 1_000_000],
  ['49999', undefined],
  ['1000001', undefined],
  ['', undefined],
])('the amount %j is sent as %s', async (amount, expected) => {
  const { topUp, sent, openResult } = await openTopUp(bankPayment)
  topUp.setAmount(amount)
  await topUp.submit(openResult)
  const bodies = expected ? [{ amount_toman: expected, method: 'gateway' }] : []
  expect(sent().map(({ body }) => body)).toEqual(bodies)
  expect(openResult.mock.calls).toEqual(expected ? [['pay_1']] : [])
  expect(topUp.state.error).toBe(expected ? null : 'مبلغ باید بین 50,000 و 1,000,000 تومان باشد.')
})

test('another try sends the same key, another amount or method a new one', async () => {
  const { topUp, sent, openResult } = await openTopUp()
  const tryWith = async (amount: string, method: string) => {
    topUp.setAmount(amount)
    topUp.selectMethod(method)
    await Promise.all([topUp.submit(openResult), topUp.submit(openResult)])
  }
  await tryWith('100000', 'gateway')
  await tryWith('100000', 'gateway')
  await tryWith('200000', 'gateway')
  await tryWith('200000', 'reserve')
  const keys = sent().map(({ headers }) => headers['Idempotency-Key'])
  expect([keys.length, keys[0] === keys[1], new Set(keys).size]).toEqual([4, true, 3])
})

test('a page that is still there after the payment asks for another one, though of the same amount', async () => {
  const { topUp, sent, openResult } = await openTopUp(bankPayment, bankPayment)
  topUp.setAmount('100000')
  await topUp.submit(openResult)
  await topUp.submit(openResult)
  expect(new Set(sent().map(({ headers }) => headers['Idempotency-Key'])).size).toBe(2)
})

test("a refusal shows under the field, the amount's own message first", async () => {
  const errors = { amount_toman: ['سقف روزانه پر شده است.'] }
  const { topUp, openResult } = await openTopUp(refuseWith('VALIDATION_FAILED', 422, { message: 'نشد.', errors }))
  topUp.setAmount('100000')
  await topUp.submit(openResult)
  expect(topUp.state).toMatchObject({ error: 'سقف روزانه پر شده است.', busy: false })
  topUp.setAmount('200000')
  expect(topUp.state.error).toBeNull()
})

test.each([
  ['the payment', bankPayment],
  ['a failure', refuseWith('SERVER_ERROR', 500)],
])('when %s arrives after the page was left, nothing opens and the balance loads again', async (_, answer) => {
  const { topUp, openBank, changes, openResult } = await openTopUp(answer)
  topUp.setAmount('100000')
  const submitted = topUp.submit(openResult)
  topUp.close()
  await submitted
  expect([openBank.mock.calls, openResult.mock.calls, changes]).toEqual([[], [], ['wallet']])
})

test('once a payment is made no older amount comes back, whatever the page was opened with', async () => {
  const container = testContainer(
    new FakeServer().on('GET /wallet/top-up', answerWith(settings)).on('POST /wallet/top-up', bankPayment),
  )
  vi.spyOn(externalBrowser, 'openOver').mockResolvedValue(true)
  new TopUpState(container).setAmount('100000')
  const topUp = new TopUpState(container, 200_000)
  topUp.open()
  await vi.waitFor(() => expect(topUp.state.settings).toBeDefined())
  expect(new TopUpState(container).state.amount).toBe('100000')
  await topUp.submit(vi.fn())
  expect(new TopUpState(container).state.amount).toBe('')
})
