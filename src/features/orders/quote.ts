import {
  type JsonMap,
  readLtrStringField,
  readMapField,
  readStringField,
  tryParseDateTime,
  tryReadInt,
} from '#core/api/json.ts'
import { parseMoneyOrNull, requireMoney } from '#core/api/money.ts'
import { onPhoneClock } from '#core/api/server-clock.ts'

/** A price, bought or sold, that holds for a short time. */
export type Quote = ReturnType<typeof Quote.fromJson>

const usualValidity = 120_000

export const Quote = {
  fromJson(json: JsonMap) {
    const breakdown = readMapField(json, 'service_breakdown')
    const fields = readMapField(json, 'fields')
    return {
      id: readStringField(json, 'id'),
      label: readLtrStringField(json, 'label'),
      /** In the face currency. */
      quantity: readStringField(json, 'quantity'),
      faceCurrency: readStringField(json, 'face_currency'),
      unitPrice: parseMoneyOrNull(json.unit_price),
      fee: parseMoneyOrNull(json.fee),
      /** To pay, or to receive for what is sold. */
      total: requireMoney(json, 'total'),
      service: parseMoneyOrNull(breakdown.service),
      /** Of one unit, before the service charge. */
      rateUnit: parseMoneyOrNull(breakdown.rate_unit),
      /** The whole quantity at that price. */
      atRate: parseMoneyOrNull(breakdown.at_rate),
      /** The buyer's details as the server took them. */
      fields: new Map(Object.keys(fields).map((key) => [key, readStringField(fields, key)])),
      expiresAt: expiryOf(json),
    }
  },
}

/** Counted from the answer's arrival where the server tells how long: the phone's clock may be wrong. */
function expiryOf(json: JsonMap): Date {
  const seconds = tryReadInt(json, 'expires_in_seconds')
  if (seconds !== null) return new Date(Date.now() + seconds * 1000)
  const told = tryParseDateTime(readStringField(json, 'expires_at'))
  const expiry = told && onPhoneClock(told)
  // A new price can't be over yet: if it seems to be, the phone's clock runs ahead.
  return expiry && expiry.getTime() > Date.now() ? expiry : new Date(Date.now() + usualValidity)
}
