import type { Customer } from './accounts.ts'
import { fail, type Json } from './answers.ts'
import type { Clock } from './clock.ts'
import { newId, newNumber } from './ids.ts'
import type { Wallets } from './wallet.ts'

export type OrderStatus =
  | 'awaiting_payment'
  | 'payment_pending'
  | 'processing'
  | 'under_review'
  | 'completed'
  | 'partially_refunded'
  | 'refunded'
  | 'expired'
  | 'cancelled'
  | 'failed'

interface OrderItem {
  title: string
  description?: string
  quantity?: number
  /** Tomans for the whole line. */
  subtotal: number
}

/** One delivered unit: its line on the order page and, under `content`, what the deliveries call shows. */
export interface Delivery {
  id: string
  state: string
  stateLabel: string
  product?: string
  productSlug?: string
  variant?: string
  instruction?: string
  /** A function for what changes by itself, such as the stages of a transfer. */
  content?: Json | (() => Json)
}

export type DeliveredGoods = Omit<Delivery, 'id' | 'state' | 'stateLabel'>

export const delivered = (goods: DeliveredGoods, id = newId('ful')): Delivery => ({
  id,
  state: 'delivered',
  stateLabel: 'تحویل شد',
  ...goods,
})

export interface OrderDraft {
  /** "gift_card", "virtual_number", "vps", "ai", "wallet", "gaming". */
  family: string
  title: string
  items: OrderItem[]
  imageUrl?: string
  /** What the customer gets once the order is paid. Without it the feature ends the order: `complete` or `refund`. */
  deliver?: (order: Order) => Delivery[]
  /** Seconds between payment and delivery. */
  deliverAfter?: number
  /** Called once, as soon as the order is paid. */
  onPaid?: (order: Order) => void
  /** Called once, when nobody paid in time or the customer cancelled. */
  onLapsed?: (order: Order) => void
  /** Where a message about it leads, when the feature has a page of its own for it. */
  route?: string
  /** Members that only this order's answer has, such as "vps" or "delivery_notice". */
  extra?: Json
  /** Names what nobody needs twice at once: as long as an order of it is unpaid, ordering again leads to that one. */
  onlyOnce?: string
}

export interface Order extends OrderDraft {
  id: string
  customer: Customer
  status: OrderStatus
  total: number
  createdAt: string
  payableUntil: string
  paidAt: string | null
  deliveries: Delivery[]
  /** Money that went back to the wallet. */
  refunds: { amount: number; at: string }[]
  /** Paid, but delivered only once the customer's identity is known. */
  isHeld?: boolean
  extra: Json
}

const payableSeconds = 30 * 60

/** Also while the bank has yet to confirm a payment. */
export const isUnpaid = ({ status }: Order) => status === 'awaiting_payment' || status === 'payment_pending'

/** Tomans that went back so far. */
export const refundedOf = ({ refunds }: Order) => refunds.reduce((sum, { amount }) => sum + amount, 0)

export class Orders {
  /** Newest first. */
  readonly all: Order[] = []

  constructor(
    private readonly clock: Clock,
    private readonly wallets: Wallets,
    private readonly onChange: (order: Order) => void,
  ) {}

  of(customer: Customer): Order[] {
    return this.all.filter((order) => order.customer === customer)
  }

  find(customer: Customer, id: string): Order {
    return this.of(customer).find((order) => order.id === id) ?? fail('NOT_FOUND', 404, 'این سفارش پیدا نشد.')
  }

  /** An unpaid order. It lapses when nobody pays it in time. */
  create(customer: Customer, draft: OrderDraft): Order {
    const { onlyOnce } = draft
    const open = onlyOnce && this.of(customer).find((order) => order.onlyOnce === onlyOnce && isUnpaid(order))
    if (open) {
      if (open.status === 'awaiting_payment') this.#giveTime(open)
      return open
    }
    const order: Order = {
      extra: {},
      ...draft,
      id: newNumber('VL'),
      customer,
      status: 'awaiting_payment',
      total: draft.items.reduce((sum, item) => sum + item.subtotal, 0),
      createdAt: this.clock.iso(),
      payableUntil: '',
      paidAt: null,
      deliveries: [],
      refunds: [],
    }
    this.all.unshift(order)
    this.#giveTime(order)
    return order
  }

  /** Takes up an order of the past as it stands; nothing happens to it by itself. */
  addPast(order: Order): Order {
    if (this.all.some(({ id }) => id === order.id)) throw new Error(`There is another order ${order.id}`)
    this.all.push(order)
    this.all.sort((a, b) => b.createdAt.localeCompare(a.createdAt))
    return order
  }

  /** Somebody has paid at the bank, which has yet to confirm it: until then nobody may pay again, or cancel. */
  awaitConfirmation(order: Order): void {
    if (order.status === 'awaiting_payment') this.#move(order, 'payment_pending')
  }

  markPaid(order: Order): void {
    order.paidAt = this.clock.iso()
    this.#move(order, 'processing')
    order.onPaid?.(order)
    this.#deliverSoon(order)
  }

  /** A held order goes on. */
  release(order: Order): void {
    order.isHeld = false
    delete order.extra.delivery_notice
    this.#move(order, 'processing')
    this.#deliverSoon(order)
  }

  cancel(order: Order): void {
    this.#lapse(order, 'cancelled')
  }

  complete(order: Order, deliveries: Delivery[] = order.deliveries): void {
    order.deliveries = deliveries
    this.#move(order, order.refunds.length > 0 ? 'partially_refunded' : 'completed')
  }

  /** Gives back to the wallet what is left of the paid money, or a part of it. */
  refund(order: Order, amount = order.total - refundedOf(order)): void {
    const left = order.total - refundedOf(order)
    if (!order.paidAt || amount <= 0 || amount > left) throw new Error(`${order.id} has no ${amount} to give back`)
    order.refunds.push({ amount, at: this.clock.iso() })
    this.wallets.add(order.customer, 'refund', amount, { orderId: order.id, description: order.title })
    this.#move(order, amount === left ? 'refunded' : 'partially_refunded')
  }

  #giveTime(order: Order): void {
    const until = this.clock.iso(payableSeconds)
    order.payableUntil = until
    this.clock.after(payableSeconds, () => {
      if (order.status === 'awaiting_payment' && order.payableUntil === until) this.#lapse(order, 'expired')
    })
  }

  #lapse(order: Order, status: 'expired' | 'cancelled'): void {
    this.#move(order, status)
    order.onLapsed?.(order)
  }

  #deliverSoon(order: Order): void {
    const { deliver, deliverAfter = 5 } = order
    if (!deliver) return
    this.clock.after(deliverAfter, () => {
      if (order.status !== 'refunded') this.complete(order, deliver(order))
    })
  }

  #move(order: Order, status: OrderStatus): void {
    order.status = status
    this.onChange(order)
  }
}
