import {
  type JsonMap,
  readBoolField,
  readIntField,
  readLtrStringField,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { SellerSummary } from '#features/market/records/seller-summary.ts'
import { moneyFromTomanJson } from '#ui/format/money.ts'
import { parseBalanceLines } from './parse-balance-lines.ts'

/** Where a user stands as a seller: not yet one, applying, or with a store and what it asks for. */
export type SellerHub = ReturnType<typeof SellerHub.fromJson>

export const SellerHub = {
  fromJson(json: JsonMap) {
    const isSeller = (json.seller ?? null) !== null
    // Whoever has no store has none of its figures either.
    const store = isSeller ? json : {}
    const seller = readMapField(store, 'seller')
    const status = readStringField(seller, 'status')
    const level = readMapOrNull(store, 'level')
    const offers = readMapField(store, 'offers')
    return {
      isSeller,
      registrationOpen: !isSeller && readBoolField(json, 'registration_open'),
      seller: isSeller ? SellerSummary.fromJson(seller) : null,
      /** "active", "suspended", "pending_review", "rejected" or another one. */
      status,
      statusLabel: readLtrStringField(seller, 'status_label'),
      /** There is a store, and not only an application. */
      hasStore: status === 'active' || status === 'suspended',
      balances: (store.balance ?? null) === null ? null : parseBalanceLines(store.balance, store.balance_labels),
      awaitingDelivery: readIntField(store, 'awaiting_delivery'),
      openDisputes: readIntField(store, 'open_disputes'),
      unreadMessages: readIntField(store, 'unread_messages'),
      pendingPriceOffers: readIntField(store, 'pending_price_offers'),
      levelName: level && readStringOrNull(level, 'name'),
      /** False once there are new terms to accept. */
      termsCurrent: store.terms_current !== false,
      sales: readMapList(store, 'sales').map(SalesLine.fromJson),
      offersActive: readIntField(offers, 'active'),
      offersPending: readIntField(offers, 'pending'),
      offersOutOfStock: readIntField(offers, 'out_of_stock'),
    }
  },
}

/** The sales of a period. */
export type SalesLine = ReturnType<typeof SalesLine.fromJson>

export const SalesLine = {
  fromJson: (json: JsonMap) => ({
    label: readLtrStringField(json, 'label'),
    count: readIntField(json, 'count'),
    gross: moneyFromTomanJson(json.gross),
    commission: moneyFromTomanJson(json.commission),
  }),
}
