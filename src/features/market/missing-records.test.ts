import { expect, test } from 'vitest'
import { loadFromEmptyAnswers } from '#core/api/fake-server.ts'
import { marketDisputeProvider } from './disputes/disputes-repository.ts'
import { productDetailProvider, sellerStorefrontProvider } from './market-repository.ts'
import { marketOrderProvider } from './orders/market-orders-repository.ts'

test.each([
  ['order', () => loadFromEmptyAnswers(marketOrderProvider('1'))],
  ['dispute', () => loadFromEmptyAnswers(marketDisputeProvider('1'))],
  ['product', () => loadFromEmptyAnswers(productDetailProvider('1'))],
  ['store', () => loadFromEmptyAnswers(sellerStorefrontProvider('1'))],
])('an answer without the %s is a failure, not an empty one', async (_, load) => {
  await expect(load()).rejects.toThrow()
})
