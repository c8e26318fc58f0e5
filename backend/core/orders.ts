import type { Customer } from './accounts.ts'
import { fail, type Json } from './answers.ts'
import type { Clock } from './clock.ts'
import { newId, newNumber } from './ids.ts'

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

interface OrderDraft {
  /** "gift_card", "virtual_number", "vps", "ai", "wallet", "gaming". */
  family: string
  title: string
  items: OrderItem[]
  imageUrl?: string
  /** What the customer gets once the order is paid; the order completes when it has returned. */
  deliver: (order: Order) => Delivery[]
  /** Seconds between payment and delivery. */
  deliverAfter?: number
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
  refunds: { amount: number; label: string; at: string }[]
  /** Paid, but delivered only once the customer's identity is known. */
  isHeld?: boolean
  /** Members that only this order's answer has, such as "vps" or "delivery_notice". */
  extra: Json
}

const payableSeconds = 30 * 60

export class Orders {
  /** Newest first. */
  readonly all: Order[] = []

  constructor(
    private readonly clock: Clock,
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
    const order: Order = {
      ...draft,
      id: newNumber('VL'),
      customer,
      status: 'awaiting_payment',
      total: draft.items.reduce((sum, item) => sum + item.subtotal, 0),
      createdAt: this.clock.iso(),
      payableUntil: this.clock.iso(payableSeconds),
      paidAt: null,
      deliveries: [],
      refunds: [],
      extra: {},
    }
    this.all.unshift(order)
    this.clock.after(payableSeconds, () => {
      if (order.status === 'awaiting_payment') this.#move(order, 'expired')
    })
    return order
  }

  /** Takes up an order of the past as it stands; nothing happens to it by itself. */
  addPast(order: Order): void {
    this.all.push(order)
    this.all.sort((a, b) => b.createdAt.localeCompare(a.createdAt))
  }

  markPaid(order: Order): void {
    order.paidAt = this.clock.iso()
    this.#deliverSoon(order)
  }

  /** A held order goes on. */
  release(order: Order): void {
    order.isHeld = false
    order.extra = {}
    this.#deliverSoon(order)
  }

  cancel(order: Order): void {
    this.#move(order, 'cancelled')
  }

  #deliverSoon(order: Order): void {
    this.#move(order, 'processing')
    this.clock.after(order.deliverAfter ?? 5, () => {
      order.deliveries = order.deliver(order)
      this.#move(order, 'completed')
    })
  }

  #move(order: Order, status: OrderStatus): void {
    order.status = status
    this.onChange(order)
  }
}
