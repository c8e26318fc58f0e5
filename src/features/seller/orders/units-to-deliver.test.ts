import { expect, test } from 'vitest'
import { MarketOrder } from '#features/market/records/market-order.ts'
import { unitsToDeliver } from './units-to-deliver.ts'

test('only what the buyer still waits for is asked of the seller', () => {
  const statuses = ['delivered', 'pending', 'refunded', 'replaced', 'cancelled', 'reserved', 'disputed']
  const units = statuses.map((status) => ({ id: status, status }))
  const order = MarketOrder.fromJson({ items: [{ title: 'کارت', units }] })
  expect(unitsToDeliver(order).map(({ unit }) => unit.id)).toEqual(['pending', 'reserved', 'disputed'])
})
