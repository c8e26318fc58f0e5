import type { Customer } from '#backend/core/accounts.ts'
import { fail } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { newId, newNumber } from '#backend/core/ids.ts'
import { paidActions } from '#backend/core/order-json.ts'
import type { Orders } from '#backend/core/orders.ts'
import type { Push } from '#backend/core/push.ts'
import type { Account, Ledger } from './ledger.ts'
import {
  type MarketOrder,
  type OrderStage,
  type OrderUnit,
  pendingUnits,
  sellerShare,
  soldUnits,
} from './market-order.ts'
import type { Offer } from './offer.ts'
import type { PriceOffer } from './price-offers.ts'

interface Purchase {
  offer: Offer
  quantity: number
  unitPrice: number
  priceOffer?: PriceOffer
}

const reviewSeconds = 20
const pretendDeliverySeconds = 30
const inspectionSeconds = 24 * 3600

/** Purchases at the stores. The buyer's money stays with the marketplace until the inspection is over. */
export class MarketOrders {
  /** Newest first. */
  readonly all: MarketOrder[] = []

  constructor(
    private readonly clock: Clock,
    private readonly checkouts: Orders,
    private readonly ledger: Ledger,
    private readonly push: Push,
  ) {}

  find(id: string, isTheirs: (order: MarketOrder) => boolean): MarketOrder {
    return this.all.find((order) => order.id === id && isTheirs(order)) ?? fail('NOT_FOUND', 404, 'این سفارش پیدا نشد.')
  }

  /** Sets the units aside. They are free again when nobody pays in time. */
  place(buyer: Customer, { offer, quantity, unitPrice, priceOffer }: Purchase): MarketOrder {
    const setAside = offer.stock.setAside(quantity)
    const { product, store } = offer
    const id = newNumber('MK')
    const checkout = this.checkouts.create(buyer, {
      family: 'marketplace',
      route: marketOrderRoute(id),
      title: product.title,
      imageUrl: product.image,
      items: [{ title: product.title, description: store.name, quantity, subtotal: quantity * unitPrice }],
      onPaid: () => this.#paid(order),
      onLapsed: () => this.#lapsed(order),
    })
    const order: MarketOrder = {
      id,
      checkout,
      buyer,
      offer,
      agreed: { ...offer },
      unitPrice,
      unitNet: sellerShare(store, unitPrice),
      stage: 'unpaid',
      units: setAside.map((unit, index) => ({ id: newId('unt'), index: index + 1, status: 'pending', setAside: unit })),
      events: [{ label: 'سفارش ثبت شد', at: this.clock.iso() }],
      ...(priceOffer && { priceOffer }),
    }
    if (priceOffer) priceOffer.isUsed = true
    this.all.unshift(order)
    return order
  }

  /** Takes up an order of the past; from here on the clock moves it like any other. */
  addPast(order: MarketOrder): MarketOrder {
    this.all.push(order)
    this.all.sort((a, b) => b.checkout.createdAt.localeCompare(a.checkout.createdAt))
    const to = order.stage === 'over' ? 'available' : order.stage === 'disputed' ? 'blocked' : 'pending'
    const { paidAt } = order.checkout
    if (paidAt) this.#earn(order, soldUnits(order).length, { to, at: paidAt })
    this.#watch(order)
    return order
  }

  /** Hands over what the seller wrote for some of the units, by their ids. */
  deliver(order: MarketOrder, contents: ReadonlyMap<string, string>, note?: string): void {
    const units = pendingUnits(order).filter(({ id }) => contents.has(id))
    if (order.stage !== 'awaiting_delivery' || units.length !== contents.size)
      fail('ACTION_NOT_ALLOWED', 409, 'این واحدها دیگر در انتظار تحویل نیستند.')
    if (note) order.note = note
    for (const unit of units) this.#handOver(unit, contents.get(unit.id))
    if (pendingUnits(order).length === 0) this.#complete(order)
    else this.#tell(order, `${units.length} عدد تحویل شد`)
  }

  /** The buyer is content, or had the time to complain: the seller is paid. */
  settle(order: MarketOrder, label = 'مهلت بررسی تمام شد'): void {
    this.#transfer(order, 'pending', 'available', label)
    order.offer.store.completedSales += 1
    this.#move(order, 'over', label)
  }

  /** Nothing is paid out while a problem is looked into. */
  block(order: MarketOrder, units: readonly OrderUnit[]): void {
    this.#transfer(order, 'pending', 'blocked', 'خریدار مشکل گزارش کرد')
    for (const unit of units) unit.status = 'disputed'
    this.#move(order, 'disputed', 'گزارش مشکل ثبت شد')
  }

  /** The problem is settled. What the buyer keeps can be inspected once more. */
  unblock(order: MarketOrder): void {
    this.#transfer(order, 'blocked', 'pending', 'پروندهٔ اختلاف بسته شد')
    this.#inspect(order, 'پروندهٔ اختلاف بسته شد')
  }

  /** Gives the buyer another code for each of the units, as far as there are any. */
  replace(order: MarketOrder, units: readonly OrderUnit[]): boolean {
    const { stock } = order.offer
    if (order.offer.delivery === 'manual' || stock.left < units.length) return false
    for (const [index, unit] of stock.setAside(units.length).entries()) {
      Object.assign(units[index]!, { content: unit.handOver(), status: 'replaced' })
    }
    return true
  }

  /** Gives the money for some units back to the buyer's wallet. */
  refund(order: MarketOrder, units: readonly OrderUnit[], label: string): void {
    const from = order.stage === 'disputed' ? 'blocked' : 'pending'
    this.ledger.move(order.offer.store, { label: `${label}، ${order.id}`, from, amount: units.length * order.unitNet })
    for (const unit of units) {
      unit.setAside?.release()
      Object.assign(unit, { status: 'refunded', setAside: undefined })
    }
    this.checkouts.refund(order.checkout, units.length * order.unitPrice)
    if (soldUnits(order).length === 0) this.#move(order, 'refunded', label)
    else this.#tell(order, label)
  }

  #paid(order: MarketOrder): void {
    const { checkout, offer } = order
    checkout.extra.actions = checkoutActions(order.id, checkout.id)
    this.#earn(order, order.units.length, { to: 'pending' })
    if (offer.product.needsReview) {
      order.reviewUntil = this.clock.iso(reviewSeconds)
      this.#move(order, 'held', 'پرداخت شد و در حال بررسی امنیتی است')
      this.#watch(order)
    } else {
      this.#start(order, 'پرداخت شد')
    }
  }

  #lapsed(order: MarketOrder): void {
    for (const unit of order.units) {
      unit.setAside?.release()
      Object.assign(unit, { status: 'cancelled', setAside: undefined })
    }
    if (order.priceOffer) order.priceOffer.isUsed = false
    this.#move(order, 'lapsed', 'سفارش پرداخت نشد')
  }

  #start(order: MarketOrder, label: string): void {
    const { delivery, store } = order.offer
    const { etaMinutes = 60 } = order.agreed
    this.#move(order, 'awaiting_delivery', label)
    if (delivery === 'instant') {
      for (const unit of order.units) this.#handOver(unit)
      this.#complete(order)
    } else {
      order.deliverUntil = this.clock.iso(etaMinutes * 60)
      this.#watch(order)
      if (!store.owner && !store.isLate) this.clock.after(pretendDeliverySeconds, () => this.#deliverPretended(order))
    }
  }

  #deliverPretended(order: MarketOrder): void {
    if (order.stage !== 'awaiting_delivery') return
    const content = (unit: OrderUnit) => `${order.offer.product.title}\nشناسهٔ فعال‌سازی: ${order.id}-${unit.index}`
    this.deliver(order, new Map(pendingUnits(order).map((unit) => [unit.id, content(unit)])), 'از خرید شما ممنونم.')
  }

  #handOver(unit: OrderUnit, written?: string): void {
    const stored = unit.setAside?.handOver()
    Object.assign(unit, { status: 'delivered', setAside: undefined, content: stored ?? written })
  }

  #complete(order: MarketOrder): void {
    order.checkout.extra.actions = checkoutActions(order.id, order.checkout.id, 'نمایش کد')
    this.checkouts.complete(order.checkout)
    this.#inspect(order, 'تحویل شد')
  }

  #inspect(order: MarketOrder, label: string): void {
    order.inspectUntil = this.clock.iso(inspectionSeconds)
    this.#move(order, 'inspection', label)
    this.#watch(order)
  }

  /** Sees to it that a stage ends in time. */
  #watch(order: MarketOrder): void {
    const end = endOf(order)
    if (!end) return
    this.clock.after((Date.parse(end) - this.clock.now()) / 1000, () => {
      if (endOf(order) !== end) return
      if (order.stage === 'held') this.#start(order, 'بررسی امنیتی انجام شد')
      else if (order.stage === 'inspection') this.#endInspection(order)
      else this.#miss(order)
    })
  }

  /** Nobody can inspect what is hidden: the time begins anew. */
  #endInspection(order: MarketOrder): void {
    if (order.isWithheld) {
      order.inspectUntil = this.clock.iso(inspectionSeconds)
      this.#watch(order)
    } else this.settle(order)
  }

  /** The seller was too late: what is missing is paid back. */
  #miss(order: MarketOrder): void {
    this.refund(order, pendingUnits(order), 'فروشنده به‌موقع تحویل نداد و مبلغ برگشت')
    if (soldUnits(order).length > 0) this.#inspect(order, 'بقیهٔ سفارش تحویل شده است')
  }

  #earn(order: MarketOrder, units: number, movement: { to: Account; at?: string }): void {
    const label = `فروش ${order.offer.product.title}، ${order.id}`
    this.ledger.move(order.offer.store, { label, amount: units * order.unitNet, ...movement })
  }

  #transfer(order: MarketOrder, from: Account, to: Account, label: string): void {
    const amount = soldUnits(order).length * order.unitNet
    this.ledger.move(order.offer.store, { label: `${label}، ${order.id}`, from, to, amount })
  }

  #move(order: MarketOrder, stage: OrderStage, label: string): void {
    order.stage = stage
    this.#tell(order, label)
  }

  /** Open pages load again. What buyers have to know, the checkout tells them. */
  #tell(order: MarketOrder, label: string): void {
    order.events.push({ label, at: this.clock.iso() })
    const { buyer, checkout, offer, id, stage } = order
    const type = `market.order.${stage}`
    this.push.send(buyer, { data: { type, order_id: checkout.id, route: marketOrderRoute(id) } })
    if (!offer.store.owner) return
    const title = sellerTitles[stage]
    this.push.send(offer.store.owner, {
      ...(title && { notification: { title, body: offer.product.title } }),
      // The checkout is the buyer's.
      data: { type, route: `/market/seller/orders/${id}` },
    })
  }
}

/** When the stage in which an order is ends by itself. */
const endOf = ({ stage, reviewUntil, deliverUntil, inspectUntil }: MarketOrder): string | undefined =>
  ({ held: reviewUntil, awaiting_delivery: deliverUntil, inspection: inspectUntil })[stage as string]

/** Leads on from the checkout, where one stands after paying. */
export const checkoutActions = (id: string, checkoutId: string, label = 'پیگیری سفارش') =>
  paidActions(checkoutId, { key: 'open_market_order', label, route: marketOrderRoute(id) })

export const marketOrderRoute = (id: string) => `/market/orders/${id}`

const sellerTitles: Partial<Record<OrderStage, string>> = {
  awaiting_delivery: 'سفارش تازه‌ای دارید',
  disputed: 'خریدار مشکلی گزارش کرده است',
  over: 'سهم شما از فروش قابل برداشت شد',
}
