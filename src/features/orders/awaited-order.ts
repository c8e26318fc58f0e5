import { remainingSeconds } from '#core/api/countdown.ts'
import { ChangeEvent } from '#core/api/event-bus.ts'
import { appEventBusProvider } from '#core/api/providers.ts'
import { onPhoneClock } from '#core/api/server-clock.ts'
import type { Container } from '#core/state/container.ts'
import { parseLocalDateTime } from '#ui/format/dates.ts'
import type { OrderDetail } from './order-detail.ts'
import type { OrderSummary } from './order-summary.ts'
import { orderDetailProvider } from './providers.ts'

/** Until when an order can be paid, by the phone's clock. */
export function payableUntil({ isPayable, payableUntil }: OrderSummary): Date | null {
  const deadline = isPayable ? parseLocalDateTime(payableUntil) : null
  return deadline && onPhoneClock(deadline)
}

/** It moves on by itself; where credit is transferred, the transfer tells when. */
export function isAwaited({ summary, tracksTransfers }: OrderDetail): boolean {
  const until = payableUntil(summary)
  if (until) return remainingSeconds({ until }) === 0
  return !tracksTransfers && ['payment_pending', 'processing'].includes(summary.status.key)
}

/** Looks how an order stands now, as no message may ever come; true when it won't move on by itself. */
export async function checkOrder(container: Container, orderId: string): Promise<boolean> {
  const provider = orderDetailProvider(orderId)
  const known = container.read(provider).value?.summary.status.key
  const order = await container.reload(provider)
  if (order.summary.status.key !== known) tellOfOrderChange(container, orderId)
  return !isAwaited(order)
}

/** The lists, home and the wallet may not have heard of it. */
export function tellOfOrderChange(container: Container, orderId: string) {
  const bus = container.read(appEventBusProvider)
  bus.emit(new ChangeEvent('order', orderId))
  bus.emit(new ChangeEvent('wallet'))
}
