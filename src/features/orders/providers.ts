import { apiClientProvider, jsonCacheProvider } from '#core/api/providers.ts'
import { provider } from '#core/state/providers.ts'
import { OrdersRepository } from './orders-repository.ts'

export const ordersRepositoryProvider = provider(
  'ordersRepository',
  (ref) => new OrdersRepository(ref.watch(apiClientProvider), ref.watch(jsonCacheProvider)),
)
