import { apiClientProvider, jsonCacheProvider } from '#core/api/providers.ts'
import { userDataProvider } from '#core/api/session/user-data.ts'
import { family, provider } from '#core/state/providers.ts'
import type { DeliveryTransfer } from './order-delivery.ts'
import { OrdersRepository } from './orders-repository.ts'

export const ordersRepositoryProvider = provider(
  'ordersRepository',
  (ref) => new OrdersRepository(ref.watch(apiClientProvider), ref.watch(jsonCacheProvider)),
)

/** It listens from its first load on: a payment may end while the order's page is still being drawn. */
export const orderDetailProvider = family((id: string) =>
  userDataProvider('orderDetail', (ref) => ref.watch(ordersRepositoryProvider).fetchOrder(id), {
    reloadOn: ['order'],
    subjectId: id,
  }),
)

/** The transfers that an order consists of, by delivery; none for an order of any other kind. */
export const orderTransfersProvider = family((id: string) =>
  userDataProvider<ReadonlyMap<string, DeliveryTransfer>>('orderTransfers', async (ref) => {
    const isTracked = ref.watch(orderDetailProvider(id), ({ value }) => value?.tracksTransfers)
    if (!isTracked) return new Map()
    const deliveries = await ref.read(ordersRepositoryProvider).fetchDeliveries(id)
    return new Map(deliveries.flatMap(({ id, transfer }) => (transfer ? [[id, transfer]] : [])))
  }),
)

/** What an order delivered. */
export const orderDeliveriesProvider = family((id: string) =>
  userDataProvider('orderDeliveries', (ref) => ref.watch(ordersRepositoryProvider).fetchDeliveries(id)),
)
