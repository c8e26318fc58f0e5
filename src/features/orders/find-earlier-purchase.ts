import { unlessRefused } from '#core/api/unless-refused.ts'
import type { Container } from '#core/state/container.ts'
import { pendingPaymentsProvider } from '#features/payments/pending-payments.ts'
import { isBeingConfirmed, isOver } from './order-detail.ts'
import { ordersRepositoryProvider } from './providers.ts'

/**
 * Another order of the same thing whose payment the bank has yet to confirm: whoever misses what they have paid for
 * often buys it again.
 */
export async function findEarlierPurchase(container: Container, orderId: string): Promise<string | undefined> {
  const pending = container.read(pendingPaymentsProvider)
  const others = pending.orders.filter((id) => id !== orderId)
  if (others.length === 0) return undefined
  const orders = container.read(ordersRepositoryProvider)
  const { summary } = await orders.fetchOrder(orderId)
  // One that can't be read says nothing of the others.
  const answers = await Promise.all(others.map((id) => orders.fetchOrder(id).catch(unlessRefused)))
  const earlier = answers.filter((order) => order !== undefined)
  for (const { summary } of earlier.filter(isOver)) pending.forget(pending.paymentOf(summary.id)!)
  return earlier.find((other) => isBeingConfirmed(other) && other.summary.title === summary.title)?.summary.id
}
