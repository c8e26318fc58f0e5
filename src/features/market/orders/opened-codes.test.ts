import { expect, test } from 'vitest'
import { testContainer } from '#core/api/fake-server.ts'
import { MarketOrder } from '../records/market-order.ts'
import { openedCodesProvider } from './opened-codes.ts'

test('a code that came in place of a bad one has yet to be opened', () => {
  const codes = testContainer().read(openedCodesProvider)
  const orderWith = (status: string) =>
    MarketOrder.fromJson({ items: [{ units: [{ id: 'unt1', status, revealable: true }] }] })
  const [unit] = codes.unopenedOf(orderWith('delivered'))
  codes.note(unit!)
  expect(codes.unopenedOf(orderWith('delivered'))).toEqual([])
  expect(codes.unopenedOf(orderWith('replaced'))).toHaveLength(1)
})
