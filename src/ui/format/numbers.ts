import { readDouble } from '#core/api/json.ts'
import { normalizeDigits } from './digits.ts'

/** Groups whole digits in threes as text, so that amounts beyond the safe integers stay exact. */
export function groupDigits(digits: string): string {
  return digits.replace(/\B(?=(?:\d{3})+$)/g, ',')
}

export function formatGroupedInt(value: number | bigint): string {
  return groupDigits(BigInt(typeof value === 'bigint' ? value : Math.trunc(value)).toString())
}

/** A numeric text as a grouped whole number; what is no finite number gives "0". */
export function formatWholeNumberText(value: unknown, { roundUp = false } = {}): string {
  const number = typeof value === 'string' ? readDouble(normalizeDigits(value)) : null
  if (number === null || !Number.isFinite(number)) return '0'
  return formatGroupedInt(roundUp ? Math.ceil(number - 1e-9) : Math.floor(number + 1e-9))
}

/** Credits left: never more than there are. */
export function formatCreditsRoundDown(value: unknown): string {
  return formatWholeNumberText(value)
}

/** No decimals when whole, else one. */
export function formatCompactDecimal(value: number): string {
  return value.toFixed(value % 1 === 0 ? 0 : 1)
}

export function formatFileSize(bytes: number): string {
  const isSmall = bytes < 1024 * 1024
  return isSmall ? `${formatCompactDecimal(bytes / 1024)} KB` : `${formatCompactDecimal(bytes / 1024 / 1024)} MB`
}
