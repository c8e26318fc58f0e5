import { type JsonMap, readBoolField, readLtrStringOrNull, readStringOrNull, tryReadInt } from '#core/api/json.ts'
import { MarketStatus } from './market-status.ts'

/** What a buyer says about a store, and what the seller answered. */
export type MarketReview = ReturnType<typeof MarketReview.fromJson>

export const MarketReview = {
  fromJson: (json: JsonMap) => ({
    id: tryReadInt(json, 'id'),
    positive: readBoolField(json, 'positive'),
    body: readLtrStringOrNull(json, 'body'),
    reply: readLtrStringOrNull(json, 'reply'),
    at: readStringOrNull(json, 'at'),
    /** The id of the order that it is about. */
    order: readStringOrNull(json, 'order'),
    status: (json.status ?? null) === null ? null : MarketStatus.parse(json.status),
    canReply: readBoolField(json, 'can_reply'),
  }),
}
