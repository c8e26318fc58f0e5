import { expect, test } from 'vitest'
import { answerWith, FakeServer, loadFromEmptyAnswers, testContainer } from '#core/api/fake-server.ts'
import { marketDisputeProvider } from './disputes/disputes-repository.ts'
import {
  marketHomeProvider,
  marketRepositoryProvider,
  productDetailProvider,
  sellerStorefrontProvider,
} from './market-repository.ts'
import { marketOrderProvider, marketOrdersRepositoryProvider } from './orders/market-orders-repository.ts'
import { savedRepositoryProvider } from './saved/saved-repository.ts'

const toEmptyAnswers = testContainer(new FakeServer(answerWith({})))

test.each([
  ['home', () => loadFromEmptyAnswers(marketHomeProvider)],
  ['order', () => loadFromEmptyAnswers(marketOrderProvider('1'))],
  ['dispute', () => loadFromEmptyAnswers(marketDisputeProvider('1'))],
  ['product', () => loadFromEmptyAnswers(productDetailProvider('1'))],
  ['store', () => loadFromEmptyAnswers(sellerStorefrontProvider('1'))],
  ['mark of the wishlist', () => toEmptyAnswers.read(savedRepositoryProvider).toggleWishlist('1')],
  ['delivered code', () => toEmptyAnswers.read(marketOrdersRepositoryProvider).fetchUnitContent('1', '1')],
  ['follow mark', () => toEmptyAnswers.read(marketRepositoryProvider).toggleFollow('1')],
])('an answer without the %s is a failure, not an empty one', async (_, load) => {
  await expect(load()).rejects.toThrow()
})
