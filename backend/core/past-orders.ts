import type { Accounts, Customer } from './accounts.ts'
import type { Json } from './answers.ts'
import type { Clock } from './clock.ts'
import { type DeliveredGoods, delivered, type Order, type OrderStatus, type Orders } from './orders.ts'
import { sampleMobile } from './sample-customer.ts'

export interface PastOrder {
  /** The sample customer unless given. */
  customer?: Customer
  family: string
  title: string
  description?: string
  price: number
  /** Its number comes from this: no two orders may be equally old, those of the sample customer and all others by themselves. */
  hoursAgo: number
  quantity?: number
  /** Completed when absent. */
  status?: OrderStatus
  /** Without one the family's illustration shows. */
  imageUrl?: string
  delivery?: DeliveredGoods
  /** Until the customer's identity is known. */
  isHeld?: boolean
  /** Tomans that went back to the wallet. */
  refund?: number
  extra?: (id: string) => Json
}

/** In hours. */
export const day = 24

/** The same order now and two more times, each two months earlier. */
export const threeTimes = (order: PastOrder): PastOrder[] =>
  [0, 60, 120].map((days) => ({ ...order, hoursAgo: order.hoursAgo + days * day }))

interface OrderBooks {
  accounts: Accounts
  clock: Clock
  orders: Orders
}

/** Adds to what a customer has ordered so far. The wallet gets its movements by itself. */
export function addPastOrders({ accounts, clock, orders }: OrderBooks, past: PastOrder[]): Order[] {
  const sampleCustomer = accounts.byMobile(sampleMobile)!
  return past.map((order) => {
    const { title, description, price, hoursAgo, quantity = 1, status = 'completed', refund, extra, ...rest } = order
    const { customer = sampleCustomer } = order
    const newest = customer === sampleCustomer ? 99_999 : 59_999
    const id = `VL-${newest - Math.round(hoursAgo * 4)}`
    const at = (minutesLater: number) => clock.iso(-hoursAgo * 3600 + minutesLater * 60)
    const wasPaid = status !== 'expired' && status !== 'cancelled'
    const hasArrived = status === 'completed' || status === 'partially_refunded'
    const { delivery = { content: { kind: 'done', details: null } }, ...details } = rest
    const deliver = () => [delivered({ product: title, ...delivery }, `ful${id.slice(3)}`)]
    return orders.addPast({
      ...details,
      id,
      customer,
      title,
      items: [{ title, ...(description && { description }), quantity, subtotal: price }],
      total: price,
      status,
      createdAt: at(0),
      payableUntil: at(30),
      paidAt: wasPaid ? at(2) : null,
      deliver,
      deliveries: hasArrived ? deliver() : [],
      refunds: refund ? [{ amount: refund, at: at(90) }] : [],
      extra: extra?.(id) ?? {},
    })
  })
}
