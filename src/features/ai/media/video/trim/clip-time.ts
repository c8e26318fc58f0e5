/*
 * Formats seconds for the timeline, its labels and its messages.
 */
import { twoDigits } from '#ui/format/digits.ts'

/** "1:05.3" */
export function clipTimeText(seconds: number): string {
  // Rounding comes before the split, so 59.96 gives 600 tenths and "1:00.0", not "0:60.0".
  const tenths = Math.round(seconds * 10)
  return `${Math.floor(tenths / 600)}:${twoDigits(Math.floor((tenths % 600) / 10))}.${tenths % 10}`
}

/** "15", or "7.5" */
export const secondsText = (seconds: number): string =>
  Number.isInteger(seconds) ? String(seconds) : seconds.toFixed(1)
