/*
 * Turns the amount of a link into field text and finds what is wrong with an amount, giving a
 * ready message or undefined.
 */
import { readDouble } from '#core/api/json.ts'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { normalizeAmount } from '#ui/format/digits.ts'
import type { SellConfig } from '../sell-config.ts'

/** An amount out of a link; anything but a plain decimal number counts as none. */
export function amountFromLink(text = ''): string {
  const amount = normalizeAmount(text)
  // Digits are required on both sides of a point, so '5.' gives ''.
  return /^\d+(\.\d+)?$/.test(amount) ? amount : ''
}

/** What is wrong with a normalised amount. */
export function validateAmount(amount: string, { min, max, faceCurrency }: SellConfig): string | undefined {
  if (amount === '') return copyText('مقدار را وارد کنید.')
  const value = readDouble(amount)
  if (value === null || value <= 0) return copyText('مقدار معتبر نیست.')
  // Bounds are inclusive, and a missing one becomes 0 or infinity and so limits nothing.
  const isInRange = value >= (readDouble(min) ?? 0) && value <= (readDouble(max) ?? Number.POSITIVE_INFINITY)
  if (isInRange) return undefined
  return wrapLtrRuns(`${rangeText(min, max)} ${faceCurrency}${copyText(' باشد.')}`)
}

/**
 * Called only for an amount out of range; as that is above 0, a null min means that max was
 * exceeded and is there to be named.
 */
function rangeText(min: string | null, max: string | null): string {
  if (min === null) return copyText('مقدار باید حداکثر ') + max
  if (max === null) return copyText('مقدار باید دست‌کم ') + min
  return copyText('مقدار باید بین ') + min + copyText(' و ') + max
}
