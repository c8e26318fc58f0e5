import {
  type JsonMap,
  readBoolField,
  readLtrStringField,
  readMapField,
  readMapList,
  readStringField,
} from '#core/api/json.ts'
import { parseMoneyOrNull, requireMoney } from '#core/api/money.ts'

/** How an order can be paid. */
export type PaymentOptions = ReturnType<typeof PaymentOptions.fromJson>

export const PaymentOptions = {
  fromJson(json: JsonMap) {
    const wallet = readMapField(json, 'wallet')
    return {
      methods: readMapList(json, 'methods').map(PaymentMethodOption.fromJson),
      walletBalance: parseMoneyOrNull(wallet.balance),
      /** The wallet alone can pay the order. */
      coversTotal: readBoolField(wallet, 'covers_total'),
      /** The wallet can pay a part, the bank the rest. */
      canSplit: readBoolField(wallet, 'can_split'),
      /** That rest. */
      splitGateway: parseMoneyOrNull(wallet.split_gateway),
      total: requireMoney(json, 'total'),
    }
  },
}

export type PaymentMethodOption = ReturnType<typeof PaymentMethodOption.fromJson>

export const PaymentMethodOption = {
  fromJson: (json: JsonMap) => ({
    /** "wallet" pays from the wallet, any other key through a bank. */
    key: readStringField(json, 'key'),
    label: readLtrStringField(json, 'label'),
    /** Only how it is drawn. */
    kind: readStringField(json, 'kind'),
    opensBrowser: readBoolField(json, 'opens_browser'),
  }),
}
