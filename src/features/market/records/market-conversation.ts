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

/** What a buyer and a seller write to each other about one thing. */
export type MarketConversation = ReturnType<typeof MarketConversation.fromJson>

export const MarketConversation = {
  fromJson(json: JsonMap) {
    const product = readMapOrNull(json, 'product')
    const other = readMapField(json, 'with')
    return {
      id: readStringField(json, 'id'),
      /** The other party. */
      withName: readLtrStringField(other, 'name'),
      /** The store's logo. */
      avatar: readStringOrNull(other, 'avatar'),
      productTitle: product && readLtrStringField(product, 'title'),
      productSlug: product && readStringOrNull(product, 'slug'),
      productImage: product && readStringOrNull(product, 'image'),
      unread: readIntField(json, 'unread'),
      /** By either party. */
      blocked: readBoolField(json, 'blocked'),
      blockedByMe: readBoolField(json, 'blocked_by_me'),
      lastMessageAt: readStringOrNull(json, 'last_message_at'),
      /** Oldest first; in a list only the last one, if any. */
      messages: readMapList(json, 'messages').map(MarketMessage.fromJson),
    }
  },
}

export type MarketMessage = ReturnType<typeof MarketMessage.fromJson>

export const MarketMessage = {
  fromJson: (json: JsonMap) => ({
    id: readIntField(json, 'id'),
    /** "buyer", "seller", "system", or someone of the marketplace's staff. */
    author: readStringField(json, 'author'),
    mine: readBoolField(json, 'mine'),
    body: readLtrStringField(json, 'body'),
    /** The server has covered a phone number, an id or a link in it. */
    masked: readBoolField(json, 'masked'),
    at: readStringOrNull(json, 'at'),
  }),
}
