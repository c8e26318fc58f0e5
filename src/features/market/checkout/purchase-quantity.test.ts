import { expect, test } from 'vitest'
import { purchaseQuantity } from './purchase-quantity.ts'

test.each([
  ['stock below the maximum', [1, 10, 3], { min: 1, max: 3, first: 1 }],
  ['no stock, which is said elsewhere', [1, 10, 0], { min: 1, max: 10, first: 1 }],
  ['a maximum below the minimum', [5, 2, 9], { min: 5, max: 5, first: 5 }],
  ['less in stock than the least one may buy', [5, 20, 3], { min: 5, max: 3, first: 3 }],
  ['limits that make no sense', [0, -1, 0], { min: 1, max: 1, first: 1 }],
])('%s', (_, [minQuantity = 0, maxQuantity = 0, available = 0], expected) => {
  expect(purchaseQuantity({ minQuantity, maxQuantity, available })).toEqual(expected)
})
