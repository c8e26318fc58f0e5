import {
  type JsonMap,
  readIntField,
  readLtrStringOrNull,
  readMapField,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import { parseMoneyOrNull } from '#core/api/money.ts'

export type PayoutMethod = 'bank' | 'wallet'

/** On what terms the platform buys a product back. */
export type SellConfig = ReturnType<typeof SellConfig.fromJson>

export const SellConfig = {
  fromJson(json: JsonMap) {
    const customAmount = readMapField(json, 'custom_amount')
    const banks = readMapField(json, 'banks')
    const payoutMethods = readStringList(json, 'payout_methods').filter(isPayoutMethod)
    return {
      variantId: readStringField(json, 'variant_id'),
      faceCurrency: readStringField(json, 'face_currency', 'UUSD'),
      min: readStringOrNull(customAmount, 'min'),
      max: readStringOrNull(customAmount, 'max'),
      decimals: readIntField(customAmount, 'decimals', 2),
      quickAmounts: readStringList(json, 'quick_amounts'),
      /** What the platform pays for one unit. */
      unitPrice: parseMoneyOrNull(json.unit_price),
      /** Never empty. */
      payoutMethods: payoutMethods.length > 0 ? payoutMethods : (['bank'] as const satisfies PayoutMethod[]),
      /** Stands under the code field. */
      voucherHelp: readLtrStringOrNull(json, 'voucher_help'),
      bankNote: readLtrStringOrNull(json, 'bank_note'),
      /** Bank names by the bank's code in an IBAN. */
      ibanBanks: readNames(readMapField(banks, 'iban')),
      /** Bank names by the first digits of a card. */
      cardBanks: readNames(readMapField(banks, 'card')),
    }
  },
}

const isPayoutMethod = (method: string): method is PayoutMethod => method === 'bank' || method === 'wallet'

const readNames = (json: JsonMap): ReadonlyMap<string, string> =>
  new Map(
    Object.keys(json)
      .map((code) => [code, readStringField(json, code)] as const)
      .filter(([, name]) => name !== ''),
  )
