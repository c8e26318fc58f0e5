import type { Customer } from '#backend/core/accounts.ts'
import type { Json } from '#backend/core/answers.ts'
import type { Clock } from '#backend/core/clock.ts'
import { storeJson } from '#backend/market/goods-json.ts'
import type { Market } from '#backend/market/market.ts'
import { type MarketOrder, soldUnits } from '#backend/market/market-order.ts'
import type { Store, StoreStatus } from '#backend/market/store.ts'
import { toman } from '#backend/market/toman.ts'
import { balanceJson } from './balance-json.ts'

export const storeStatusLabels: Record<StoreStatus, string> = {
  draft: 'در حال تکمیل',
  pending_review: 'در حال بررسی',
  rejected: 'رد شد',
  active: 'فعال',
  suspended: 'معلق',
}

/** What a seller's panel shows: the store, and how much in it waits for them. */
export function hubJson(market: Market, clock: Clock, customer: Customer, store: Store): Json {
  const orders = market.orders.all.filter(({ offer }) => offer.store === store)
  const offers = market.offers.filter((offer) => offer.store === store)
  const priceOffers = market.priceOffers.all.filter(({ offer }) => offer.store === store)
  const conversations = market.conversations.of(customer, 'seller')
  const active = offers.filter(({ status }) => status === 'active')
  return {
    seller: {
      ...storeJson(store, clock, customer),
      status: store.status,
      status_label: storeStatusLabels[store.status],
    },
    ...balanceJson(market.ledger, store),
    awaiting_delivery: orders.filter(({ stage }) => stage === 'awaiting_delivery').length,
    open_disputes: orders.filter(({ dispute }) => dispute?.status === 'open').length,
    unread_messages: conversations.reduce((sum, { thread }) => sum + thread.unread(customer), 0),
    pending_price_offers: priceOffers.filter(market.priceOffers.canDecide).length,
    level: { value: store.level.value, name: store.level.name },
    terms_current: true,
    sales: salesJson(orders.filter(({ stage }) => stage === 'over')),
    offers: {
      active: active.length,
      pending: offers.filter(({ status }) => status === 'pending_review').length,
      out_of_stock: active.filter(({ stock }) => stock.left === 0).length,
    },
  }
}

function salesJson(orders: readonly MarketOrder[]): Json[] {
  if (orders.length === 0) return []
  const sum = (amountOf: (order: MarketOrder) => number) =>
    orders.reduce((total, order) => total + soldUnits(order).length * amountOf(order), 0)
  const gross = sum(({ unitPrice }) => unitPrice)
  const net = sum(({ unitNet }) => unitNet)
  return [{ label: 'از آغاز', count: orders.length, gross: toman(gross), commission: toman(gross - net) }]
}
