import type { Container } from '#core/state/container.ts'
import { isBeingConfirmed } from './order-detail.ts'
import { ordersRepositoryProvider } from './providers.ts'

/**
 * Another order of the same thing whose payment the bank has yet to confirm: whoever misses what they have paid for
 * often buys it again, also on another phone.
 */
export async function findEarlierPurchase(container: Container, orderId: string): Promise<string | undefined> {
  const orders = container.read(ordersRepositoryProvider)
  const { items } = await orders.fetchOrders({ status: 'active', page: 1 })
  const others = items.filter((order) => order.id !== orderId && isBeingConfirmed({ summary: order }))
  if (others.length === 0) return undefined
  const { title } = items.find(({ id }) => id === orderId) ?? (await orders.fetchOrder(orderId)).summary
  return others.find((other) => other.title === title)?.id
}
