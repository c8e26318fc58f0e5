import { type JsonMap, readBoolField, readMapField, readStringField } from '#core/api/json.ts'
import { requireMap } from '#core/api/json-strict.ts'
import { readMoneyField } from '#core/api/money.ts'

export type WalletSummary = ReturnType<typeof WalletSummary.fromJson>

export const WalletSummary = {
  fromJson(json: JsonMap) {
    const wallet = requireMap(json, 'wallet')
    return {
      available: readMoneyField(wallet, 'available'),
      /** Set aside until a payment or a sale is settled. */
      reserved: readMoneyField(wallet, 'reserved'),
      /** Only an "active" wallet can be used. */
      status: readStringField(wallet, 'status'),
      topUpEnabled: readBoolField(readMapField(json, 'top_up'), 'enabled'),
    }
  },
}
