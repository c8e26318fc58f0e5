import {
  type JsonMap,
  readBoolField,
  readIntField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readMapList,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { moneyFromTomanJson } from '#ui/format/money.ts'

/** A problem with an order, that the buyer, the seller and the marketplace's staff settle together. */
export type MarketDispute = ReturnType<typeof MarketDispute.fromJson>

export const MarketDispute = {
  fromJson(json: JsonMap) {
    const status = readMapField(json, 'status')
    return {
      id: readStringField(json, 'id'),
      orderId: readStringOrNull(json, 'order'),
      reasonLabel: readLtrStringField(readMapField(json, 'reason'), 'label'),
      statusLabel: readLtrStringField(status, 'label'),
      /** Messages can still be written. */
      open: readBoolField(status, 'open'),
      /** The user's own side: "seller", or else the buyer. */
      party: readStringField(json, 'party'),
      amount: moneyFromTomanJson(json.amount),
      /** Until then the seller has to answer. */
      sellerDeadlineAt: readStringOrNull(json, 'seller_deadline_at'),
      createdAt: readStringOrNull(json, 'created_at'),
      messages: readMapList(json, 'messages').map(DisputeMessage.fromJson),
    }
  },
}

export type DisputeMessage = ReturnType<typeof DisputeMessage.fromJson>

export const DisputeMessage = {
  fromJson: (json: JsonMap) => ({
    id: readIntField(json, 'id'),
    /** "buyer", "seller", "system", or someone of the marketplace's staff. */
    author: readStringField(json, 'author'),
    mine: readBoolField(json, 'mine'),
    body: readLtrStringOrNull(json, 'body'),
    at: readStringOrNull(json, 'at'),
    /** Those that can be loaded. */
    files: readMapList(json, 'files')
      .map(DisputeFile.fromJson)
      .filter(({ id }) => id),
  }),
}

export type DisputeFile = ReturnType<typeof DisputeFile.fromJson>

export const DisputeFile = {
  fromJson: (json: JsonMap) => ({ id: readStringField(json, 'id'), mime: readStringField(json, 'mime') }),
}
