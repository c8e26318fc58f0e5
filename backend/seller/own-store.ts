import type { Customer } from '#backend/core/accounts.ts'
import { fail } from '#backend/core/answers.ts'
import type { Market } from '#backend/market/market.ts'
import type { Store } from '#backend/market/store.ts'

/** The store that a customer sells in; an application is none yet. */
export function ownStore(market: Market, customer: Customer): Store {
  const store = market.storeOf(customer)
  if (store?.status !== 'active' && store?.status !== 'suspended')
    fail('ACTION_NOT_ALLOWED', 403, 'این بخش برای فروشندگان بازار است.')
  return store
}
