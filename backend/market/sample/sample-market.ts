import type { Backend } from '#backend/parts.ts'
import { sampleCategories } from './categories.ts'
import { sampleOffer } from './offers.ts'
import { productOf, sampleProducts } from './products.ts'
import { addSampleReviews } from './reviews.ts'
import { addSellerStore } from './seller-store.ts'
import { sampleStores } from './stores.ts'
import { addSampleTrades } from './trades.ts'

/** A market in full swing: pretend sellers with their goods, what the sample customer has bought from them, and the sample seller's own store. */
export function addSampleMarket(backend: Backend): void {
  const { clock, files, market } = backend
  const stores = sampleStores(clock, files)
  market.stores.push(...Object.values(stores))
  market.categories.push(...sampleCategories)
  for (const sample of sampleProducts) {
    const product = productOf(sample, backend)
    market.products.push(product)
    if (!market.brands.some(({ slug }) => slug === sample.brand)) market.brands.push(product.brand!)
    for (const seller of sample.sellers) market.offers.push(sampleOffer(clock, product, stores[seller], sample.price))
  }
  addSampleReviews(backend, stores)
  addSampleTrades(backend, stores)
  addSellerStore(backend, stores.setareh)
}
