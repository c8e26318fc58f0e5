/*
 * Builds the push message for an order's current status. The data part is always there, with the
 * type, the id and the route to open; a notification is added only for statuses that have a title,
 * so "cancelled" sends data alone.
 */
import type { Order, OrderStatus } from './orders.ts'
import type { PushMessage } from './push.ts'

const titles: Partial<Record<OrderStatus, string>> = {
  processing: 'پرداخت شما ثبت شد',
  completed: 'سفارش شما تحویل شد',
  partially_refunded: 'بخشی از مبلغ سفارش به کیف پول شما برگشت',
  refunded: 'مبلغ سفارش به کیف پول شما برگشت',
  expired: 'مهلت پرداخت سفارش تمام شد',
}

/** What the customer's phone hears when an order moves on. */
export function orderMessage(order: Order): PushMessage {
  const title = titles[order.status]
  return {
    ...(title && { notification: { title, body: order.title } }),
    data: { type: `order.${order.status}`, order_id: order.id, route: order.route ?? `/orders/${order.id}` },
  }
}
