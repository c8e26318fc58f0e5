import type { CopyText } from '#core/theme/copy-text.ts'

/** A time of delivery, from an hour on in whole hours. */
export const minutesText = (copyText: CopyText, minutes: number): string =>
  minutes < 60 ? `${minutes} ${copyText('دقیقه')}` : `${Math.round(minutes / 60)} ${copyText('ساعت')}`
