import { expect, test, vi } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import type { JsonMap } from '#core/api/json.ts'
import { toastQueue } from '#core/toast-queue.ts'
import { MarketOffer } from '../records/market-offer.ts'
import { PriceProposalState } from './price-proposal-state.ts'

toastQueue.subscribe(() => {})

const [pending, accepted] = [{ status: { key: 'pending' }, cancellable: true }, { usable: true }]
const otherPrice = { ...pending, unit_price: { toman: '80,000' } }

test.each([
  ['waits for the seller, is not sent twice', pending, 'لطفاً', [1, 0], 'پیشنهاد شما برای فروشنده ارسال شد.'],
  ['was accepted meanwhile, is not sent twice', accepted, 'لطفاً', [1, 0], 'پیشنهاد شما برای فروشنده ارسال شد.'],
  ['waits, gives way to the changed one', pending, 'دو عدد می‌خرم', [2, 1], 'پیشنهاد شما برای فروشنده ارسال شد.'],
  ['was accepted, stays, and the buyer reads so', accepted, 'دو عدد می‌خرم', [1, 0], expect.stringContaining('پذیرفته')],
  [
    'is not the one from a second phone, is sent, too',
    otherPrice,
    'لطفاً',
    [2, 0],
    'پیشنهاد شما برای فروشنده ارسال شد.',
  ],
  ['never arrived, is sent anew', undefined, 'لطفاً', [2, 0], 'پیشنهاد شما برای فروشنده ارسال شد.'],
])(
  'a proposal whose answer got lost when its sheet was closed, and that %s',
  async (_, state, message, calls, notice) => {
    const call = 'POST /market/offers/ofr-1/price-offers'
    const older = { id: 'P0', offer: 'ofr-1', unit_price: { toman: '90,000' }, ...pending }
    const server = new FakeServer()
      .on(call, refuseWith('SERVER_ERROR', 500))
      .on('GET /market/price-offers', answerWith({ proposals: [older] }))
      .on('POST /market/price-offers/P1/cancel', answerWith({}))
    const container = testContainer(server)
    const openSheet = () => {
      const sheet = new PriceProposalState(container, MarketOffer.fromJson({ id: 'ofr-1' }), () => {})
      sheet.open()
      return sheet
    }
    const first = openSheet()
    first.change({ price: '90,000', message: 'لطفاً' })
    const sending = first.submit()
    first.close()
    await sending

    const proposals = state ? [{ ...older, id: 'P1', ...state }, older] : [older]
    server.on('GET /market/price-offers', answerWith({ proposals })).on(call, answerWith({}))
    const second = openSheet()
    second.change({ message })
    await second.submit()
    const cancelled = server.received('POST /market/price-offers/P1/cancel')
    expect([server.received(call).length, cancelled.length]).toEqual(calls)
    expect(toastQueue.state.at(-1)?.message).toEqual(notice)
    expect(openSheet().state).toMatchObject({ price: '', tried: null })
  },
)

test.each([
  ['says the same, finds it', 'a', 'a', 1],
  ['has changed it, has it replaced', 'a', 'b', 2],
  ['had changed it before, has it replaced', 'b', 'b', 2],
])('whoever opens the sheet again before the first proposal goes out, and %s', async (_, left, message, posts) => {
  const [call, list] = ['POST /market/offers/ofr-1/price-offers', 'GET /market/price-offers']
  const proposals: JsonMap[] = []
  let letGo = () => {}
  const server = new FakeServer()
    .on(list, () => new Promise((resolve) => (letGo = () => resolve(answerWith({ proposals: [] })))))
    .on(call, () => {
      const isFirst = proposals.length === 0
      proposals.push({ id: `P${proposals.length}`, offer: 'ofr-1', unit_price: { toman: '90,000' }, ...pending })
      // Neither its answer nor the list arrives.
      server.on(list, () => {
        server.on(list, () => answerWith({ proposals }))
        return refuseWith('SERVER_ERROR', 500)
      })
      return isFirst ? refuseWith('SERVER_ERROR', 500) : answerWith({})
    })
    .on('POST /market/price-offers/P0/cancel', answerWith({}))
  const container = testContainer(server)
  const openSheet = () => {
    const sheet = new PriceProposalState(container, MarketOffer.fromJson({ id: 'ofr-1' }), () => {})
    sheet.open()
    return sheet
  }
  const first = openSheet()
  first.change({ price: '90,000', message: 'a' })
  void first.submit()
  await vi.waitFor(() => expect(server.received(list)).toHaveLength(1))
  first.change({ message: left })
  first.close()
  const second = openSheet()
  second.change({ message })
  const sending = second.submit()
  second.change({ message: 'typed since' })
  letGo()
  await sending
  const cancelled = server.received('POST /market/price-offers/P0/cancel')
  expect([server.received(call).length, cancelled.length]).toEqual([posts, posts - 1])
  expect(openSheet().state.message).toBe('typed since')
})

test('a lost proposal of a closed sheet is still looked for when the first look from the next sheet fails', async () => {
  const [call, list] = ['POST /market/offers/ofr-1/price-offers', 'GET /market/price-offers']
  let letGo = () => {}
  const server = new FakeServer()
    .on(list, () => new Promise((resolve) => (letGo = () => resolve(answerWith({ proposals: [] })))))
    .on(call, () => {
      server.on(list, refuseWith('SERVER_ERROR', 500))
      return refuseWith('SERVER_ERROR', 500)
    })
  const container = testContainer(server)
  const openSheet = () => {
    const sheet = new PriceProposalState(container, MarketOffer.fromJson({ id: 'ofr-1' }), () => {})
    sheet.open()
    return sheet
  }
  const first = openSheet()
  first.change({ price: '90,000' })
  void first.submit()
  await vi.waitFor(() => expect(server.received(list)).toHaveLength(1))
  first.close()
  const second = openSheet()
  const sending = second.submit()
  letGo()
  await sending
  server.on(
    list,
    answerWith({ proposals: [{ id: 'P0', offer: 'ofr-1', unit_price: { toman: '90,000' }, ...pending }] }),
  )
  await second.submit()
  expect(server.received(call)).toHaveLength(1)
})

test('a proposal that was begun for more than the seller gives by now asks for as many as there may be', () => {
  const container = testContainer()
  const quantityIn = (max: number) => {
    const offer = MarketOffer.fromJson({ id: 'ofr-1', quantity: { min: 1, max } })
    return new PriceProposalState(container, offer, () => {})
  }
  quantityIn(10).change({ quantity: 8, price: '90,000' })
  expect([10, 3].map((max) => quantityIn(max).state.quantity)).toEqual([8, 3])
})
