import {
  type JsonMap,
  readBoolField,
  readLtrStringField,
  readMapField,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { readMoneyField } from '#core/api/money.ts'

/** The head of an order: what its row in a list shows. */
export type OrderSummary = ReturnType<typeof OrderSummary.fromJson>

export const OrderSummary = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    /** Such as "gift_card"; chooses the illustration. */
    family: readStringField(json, 'family'),
    familyLabel: readLtrStringField(json, 'family_label'),
    title: readLtrStringField(json, 'title'),
    amount: readMoneyField(json, 'amount'),
    status: OrderStatus.fromJson(readMapField(json, 'status')),
    isPayable: readBoolField(json, 'is_payable'),
    payableUntil: readStringOrNull(json, 'payable_until'),
    /** Where the order was placed. */
    channelLabel: readLtrStringField(readMapField(json, 'channel'), 'label'),
    createdAt: readStringField(json, 'created_at'),
    imageUrl: readStringOrNull(readMapField(json, 'image'), 'url'),
  }),
}

export type OrderStatus = ReturnType<typeof OrderStatus.fromJson>

export const OrderStatus = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    label: readLtrStringField(json, 'label'),
    tone: readStringField(json, 'tone', 'neutral'),
  }),
}
