import type { Money } from '#core/api/json.ts'

export function isZeroAmount(money: Money): boolean {
  return /^0+(?:\.0+)?$/.test(money.amount)
}

/** A made-up amount, for the skeletons of what loads. */
export const sampleMoney = (formatted: string): Money => ({
  amount: formatted.replaceAll(',', ''),
  formatted,
  unit: 'تومان',
})
