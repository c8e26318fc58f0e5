import { copyText } from '#core/theme/copy-text.ts'
import { formatJalaliLongDate, parseLocalDateTime } from '#ui/format/dates.ts'
import { formatCreditsRoundDown } from '#ui/format/numbers.ts'

const dayLength = 86_400_000

const startOfDay = (time: number) => new Date(time).setHours(0, 0, 0, 0)

/** When credits lapse, as the user reads it. */
export function creditExpiryText(amount: string, expiresAt: string, now: number): { text: string; isOver: boolean } {
  const values = { n: formatCreditsRoundDown(amount), date: formatJalaliLongDate(expiresAt) }
  const expiry = parseLocalDateTime(expiresAt)?.getTime()
  if (expiry !== undefined && expiry <= now) {
    return { text: copyText('{n} اعتبار در {date} منقضی شد.', values), isOver: true }
  }
  // Days as the calendar counts them; one can be an hour shorter or longer.
  const days = expiry === undefined ? undefined : Math.round((startOfDay(expiry) - startOfDay(now)) / dayLength)
  if (days === 0) return { text: copyText('{n} اعتبار امروز ({date}) منقضی می‌شود.', values), isOver: false }
  if (days === 1) return { text: copyText('{n} اعتبار فردا ({date}) منقضی می‌شود.', values), isOver: false }
  return { text: copyText('{n} اعتبار تا {date} منقضی می‌شود.', values), isOver: false }
}
