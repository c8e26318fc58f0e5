import { isNumber, type JsonMap, readBoolField, readIntField, readMapList } from '#core/api/json.ts'
import { JsonShapeError } from '#core/api/json-strict.ts'
import { readMoneyField } from '#core/api/money.ts'
import { PaymentMethodOption } from '#features/payments/payment-options.ts'
import { PaymentRecord } from '#features/payments/payment-record.ts'

/** What the server allows for a top-up. */
export type TopUpSettings = ReturnType<typeof TopUpSettings.fromJson>

export const TopUpSettings = {
  fromJson(json: JsonMap) {
    const enabled = readBoolField(json, 'enabled')
    const maximumToman = readIntField(json, 'maximum_toman')
    // No amount could be right.
    if (enabled && maximumToman === 0) throw new JsonShapeError('maximum_toman', 'an amount')
    return {
      enabled,
      minimumToman: readIntField(json, 'minimum_toman'),
      maximumToman,
      presetsToman: readPresets(json.presets_toman ?? []),
      methods: readMapList(json, 'methods').map(PaymentMethodOption.fromJson),
      balance: readMoneyField(json, 'balance'),
      /** Earlier ones that are still on their way, also from another phone. */
      confirming: readMapList(json, 'confirming').map(PaymentRecord.fromJson),
    }
  },
}

/** An amount that can't be read must not be offered as another one. */
function readPresets(presets: unknown): number[] {
  if (!Array.isArray(presets) || !presets.every(isNumber)) {
    throw new JsonShapeError('presets_toman', 'a list of numbers')
  }
  return presets.map(Math.trunc)
}
