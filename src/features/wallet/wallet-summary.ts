import { type JsonMap, readBoolField, readMapField, readMapList, readStringField } from '#core/api/json.ts'
import { requireMap } from '#core/api/json-strict.ts'
import { readMoneyField } from '#core/api/money.ts'
import { PaymentRecord } from '#features/payments/payment-record.ts'

export type WalletSummary = ReturnType<typeof WalletSummary.fromJson>

export const WalletSummary = {
  fromJson(json: JsonMap) {
    const wallet = requireMap(json, 'wallet')
    const topUp = readMapField(json, 'top_up')
    return {
      available: readMoneyField(wallet, 'available'),
      /** Set aside until a payment or a sale is settled. */
      reserved: readMoneyField(wallet, 'reserved'),
      /** Only an "active" wallet can be used. */
      status: readStringField(wallet, 'status'),
      topUpEnabled: readBoolField(topUp, 'enabled'),
      /** On their way into the wallet, also those that were paid on another phone. */
      confirming: readMapList(topUp, 'confirming').map(PaymentRecord.fromJson),
    }
  },
}
