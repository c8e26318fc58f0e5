import {
  type JsonMap,
  readLtrStringField,
  readLtrStringOrNull,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { parseMoneyOrNull } from '#core/api/money.ts'

/** Money that came into the wallet or left it. */
export type WalletTransaction = ReturnType<typeof WalletTransaction.fromJson>

export const WalletTransaction = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    typeLabel: readLtrStringField(json, 'type_label'),
    type: readStringField(json, 'type'),
    /** "credit" is money in, anything else money out. */
    direction: readStringField(json, 'direction'),
    amount: parseMoneyOrNull(json.amount),
    description: readLtrStringOrNull(json, 'description'),
    /** The order that the money belongs to. */
    orderId: readStringOrNull(json, 'order_id'),
    createdAt: readStringField(json, 'created_at'),
  }),
}
