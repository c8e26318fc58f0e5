import { expect, test } from 'vitest'
import { answerWith, FakeServer, refuseWith, testContainer } from '#core/api/fake-server.ts'
import { MarketOffer } from '../records/market-offer.ts'
import { PriceProposalState } from './price-proposal-state.ts'

test.each([
  ['waits for the seller', { status: { key: 'pending' } }],
  ['was accepted meanwhile', { status: { key: 'accepted' }, usable: true }],
])('a proposal whose answer got lost when its sheet was closed, and that %s, is not sent twice', async (_, state) => {
  const call = 'POST /market/offers/ofr-1/price-offers'
  const arrived = { offer: 'ofr-1', quantity: 1, unit_price: { toman: '90,000' }, ...state }
  const server = new FakeServer()
    .on(call, refuseWith('SERVER_ERROR', 500))
    .on('GET /market/price-offers', answerWith({ proposals: [arrived] }))
  const container = testContainer(server)
  let isSent = false
  const openSheet = () => {
    const sheet = new PriceProposalState(container, MarketOffer.fromJson({ id: 'ofr-1' }), () => (isSent = true))
    sheet.open()
    return sheet
  }
  const first = openSheet()
  first.change({ price: '90,000' })
  const sending = first.submit()
  first.close()
  await sending
  await openSheet().submit()
  expect([isSent, server.received(call).length]).toEqual([true, 1])
  expect(openSheet().state).toMatchObject({ price: '', isUnanswered: false })
})
