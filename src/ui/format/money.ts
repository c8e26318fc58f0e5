import { isJsonMap, readStringField } from '#core/api/json.ts'
import type { Money } from '#core/api/money.ts'

export function isZeroAmount(money: Money): boolean {
  return /^0+(?:\.0+)?$/.test(money.amount)
}

/** What comes in or goes out. The sign belongs to the digits, not to the unit, which stands on their other side. */
export const signedMoney = (money: Money | null, comesIn: boolean): Money | null =>
  money?.formatted ? { ...money, formatted: `${comesIn ? '+' : '−'}${money.formatted}` } : null

/** A made-up amount, for the skeletons of what loads. */
export const sampleMoney = (formatted: string): Money => ({
  amount: formatted.replaceAll(',', ''),
  formatted,
  unit: 'تومان',
})

/** For the few calls that send an amount as toman text beside its rial amount. */
export function moneyFromTomanJson(value: unknown): Money | null {
  if (!isJsonMap(value)) return null
  return { amount: readStringField(value, 'irr', '0'), formatted: readStringField(value, 'toman'), unit: 'تومان' }
}
