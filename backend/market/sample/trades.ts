import type { Backend } from '#backend/parts.ts'
import type { Store } from '../store.ts'
import { addSampleConversations } from './conversations.ts'
import { addSampleDisputes } from './disputes.ts'
import { addSampleOrders } from './orders.ts'
import { addSamplePriceOffers } from './price-offers.ts'
import type { SampleStoreKey } from './stores.ts'

/** What the sample customer has bought, proposed, written and complained of: one of each state. */
export function addSampleTrades(backend: Backend, stores: Record<SampleStoreKey, Store>): void {
  const orders = addSampleOrders(backend)
  addSamplePriceOffers(backend, orders)
  addSampleDisputes(backend, orders)
  addSampleConversations(backend, stores, orders)
}
