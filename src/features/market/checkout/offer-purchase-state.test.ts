import { expect, test } from 'vitest'
import { testContainer } from '#core/api/fake-server.ts'
import type { Container } from '#core/state/container.ts'
import { MemoryPreferences } from '#platform/preferences.ts'
import { MarketOffer } from '../records/market-offer.ts'
import type { MarketCheckout } from './market-checkout.ts'
import { OfferPurchaseState } from './offer-purchase-state.ts'

const ordered = { buy: async () => 'ordered' } as unknown as MarketCheckout

function openSheet(container: Container, available = 20) {
  const offer = MarketOffer.fromJson({ id: 'ofr-1', available, quantity: { min: 1, max: 10 } })
  return new OfferPurchaseState(container, offer, ordered, () => {})
}

test('a purchase begins with what was chosen before, but not with the number of another day, and afresh once ordered', async () => {
  const preferences = new MemoryPreferences()
  const container = testContainer(undefined, { preferences })
  const sheet = openSheet(container)
  sheet.setQuantity(5)
  sheet.setCoupon('ARMAN10')
  expect(openSheet(container).state).toEqual({ quantity: 5, coupon: 'ARMAN10' })
  expect(openSheet(container, 3).state.quantity).toBe(3)
  const restarted = testContainer(undefined, { preferences })
  expect(openSheet(restarted).state).toEqual({ quantity: 1, coupon: 'ARMAN10' })
  await sheet.order(null)
  expect(openSheet(container).state).toEqual({ quantity: 1 })
})
