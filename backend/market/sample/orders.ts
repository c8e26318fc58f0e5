import type { Customer } from '#backend/core/accounts.ts'
import { addPastOrders } from '#backend/core/past-orders.ts'
import { sampleMobile } from '#backend/core/sample-customer.ts'
import type { Backend } from '#backend/parts.ts'
import { type MarketOrder, type OrderStage, type OrderUnit, sellerShare } from '../market-order.ts'
import { checkoutActions, marketOrderRoute } from '../market-orders.ts'

export interface SampleOrder {
  /** The sample customer unless given. */
  buyer?: Customer
  /** A product and the store that sold it. */
  offer: string
  hoursAgo: number
  stage: OrderStage
  quantity?: number
  /** How many of the units were paid back. */
  refunded?: number
  events: [minutesLater: number, label: string][]
  more?: Partial<MarketOrder>
}

export const delivered: SampleOrder['events'] = [
  [0, 'سفارش ثبت شد'],
  [2, 'پرداخت شد'],
  [2, 'تحویل شد'],
]
export const over: SampleOrder['events'] = [...delivered, [1_442, 'مهلت بررسی تمام شد']]

const samples = {
  held: {
    offer: 'visa-10 arman',
    hoursAgo: 0.5,
    stage: 'held',
    events: [
      [0, 'سفارش ثبت شد'],
      [2, 'پرداخت شد و در حال بررسی امنیتی است'],
    ],
  },
  awaiting: {
    offer: 'chatgpt-plus-1 arman',
    hoursAgo: 0.75,
    stage: 'awaiting_delivery',
    events: delivered.slice(0, 2),
  },
  inspection: { offer: 'steam-20-us kelid', hoursAgo: 3.25, stage: 'inspection', quantity: 2, events: delivered },
  disputed: {
    offer: 'windows-11-pro kelid',
    hoursAgo: 20.5,
    stage: 'disputed',
    events: [...delivered, [95, 'گزارش مشکل ثبت شد']],
  },
  withheld: {
    offer: 'xbox-25-us kelid',
    hoursAgo: 22.75,
    stage: 'inspection',
    events: delivered,
    more: { isWithheld: true },
  },
  partlyRefunded: {
    offer: 'razer-gold-10 arman',
    hoursAgo: 217.5,
    stage: 'over',
    quantity: 3,
    refunded: 1,
    events: [...delivered, [130, 'گزارش مشکل ثبت شد'], [300, 'مبلغ یک عدد به کیف پول خریدار برگشت']],
  },
  missed: {
    offer: 'pubg-660 turbo',
    hoursAgo: 290.25,
    stage: 'refunded',
    refunded: 1,
    events: [...delivered.slice(0, 2), [52, 'فروشنده به‌موقع تحویل نداد و مبلغ برگشت']],
  },
  atOwnPrice: { offer: 'apple-10-us sib', hoursAgo: 384.25, stage: 'over', events: over },
  over: { offer: 'spotify-3 arman', hoursAgo: 651.5, stage: 'over', events: over },
  reviewed: { offer: 'silksong kelid', hoursAgo: 963.25, stage: 'over', events: over },
} satisfies Record<string, SampleOrder>

export type SampleOrders = Record<keyof typeof samples, MarketOrder>

export function addSampleOrders(backend: Backend): SampleOrders {
  const { accounts, clock, market } = backend
  const buyer = accounts.byMobile(sampleMobile)!
  const offer = market.offer('ofr-steam-10-us-arman')
  const orders = Object.fromEntries(
    Object.entries(samples).map(([key, sample], index) => [key, pastOrder(backend, sample, 204_870 - index * 137)]),
  ) as SampleOrders
  market.orders.place(buyer, { offer, quantity: 1, unitPrice: offer.price })
  orders.reviewed.review = market.reviews.add({
    store: orders.reviewed.offer.store,
    order: orders.reviewed.id,
    isPositive: true,
    body: 'کلید سالم بود و بازی همان شب نصب شد.',
    at: clock.iso(-38 * 86_400),
  })
  return orders
}

export function pastOrder(backend: Backend, sample: SampleOrder, number: number): MarketOrder {
  const { market } = backend
  const { buyer, hoursAgo, stage, quantity = 1, refunded = 0, events, more } = sample
  const id = `MK-${number}`
  const offer = market.offer(`ofr-${sample.offer.replace(' ', '-')}`)
  const { product, store, price } = offer
  const at = (minutesLater: number) => backend.clock.iso(-hoursAgo * 3600 + minutesLater * 60)
  const isUnderWay = stage === 'held' || stage === 'awaiting_delivery'
  const [checkout] = addPastOrders(backend, [
    {
      ...(buyer && { customer: buyer }),
      family: 'marketplace',
      title: product.title,
      description: store.name,
      imageUrl: product.image,
      price: price * quantity,
      quantity,
      hoursAgo,
      status: isUnderWay
        ? 'processing'
        : refunded === 0
          ? 'completed'
          : refunded < quantity
            ? 'partially_refunded'
            : 'refunded',
      ...(refunded > 0 && { refund: refunded * price }),
      extra: (checkoutId) => ({ actions: checkoutActions(id, checkoutId) }),
    },
  ])
  checkout!.route = marketOrderRoute(id)
  const units = offer.stock.setAside(quantity).map((setAside, place): OrderUnit => {
    const unit = { id: `${id}-${place + 1}`, index: place + 1 }
    if (isUnderWay) return { ...unit, status: 'pending', setAside }
    const content = setAside.handOver()
    return { ...unit, status: place < refunded ? 'refunded' : 'delivered', ...(content && { content }) }
  })
  return market.orders.addPast({
    id,
    checkout: checkout!,
    buyer: checkout!.customer,
    offer,
    agreed: { ...offer },
    unitPrice: price,
    unitNet: sellerShare(store, price),
    stage,
    units,
    events: events.map(([minutesLater, label]) => ({ label, at: at(minutesLater) })),
    ...(stage === 'awaiting_delivery' && { deliverUntil: at(offer.etaMinutes! + 2) }),
    ...(stage === 'inspection' && { inspectUntil: at(24 * 60 + 2) }),
    ...more,
  })
}
