import { onServerClock } from '#core/api/server-clock.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { formatJalaliLongDate, parseLocalDateTime } from '#ui/format/dates.ts'
import { formatCreditsRoundDown } from '#ui/format/numbers.ts'

const dayLength = 86_400_000

const startOfDay = (time: number) => new Date(time).setHours(0, 0, 0, 0)

/** When credits lapse, as the user reads it; `phoneTime` is now. */
export function creditExpiryText(amount: string, expiresAt: string, phoneTime: number) {
  const values = { n: formatCreditsRoundDown(amount), date: formatJalaliLongDate(expiresAt) }
  const expiry = parseLocalDateTime(expiresAt)?.getTime()
  // The text names the server's date, so "today" is the server's too.
  const now = onServerClock(phoneTime)
  if (expiry !== undefined && expiry <= now) {
    return { text: copyText('{n} اعتبار در {date} منقضی شد.', values), isOver: true }
  }
  // Days as the calendar counts them; one can be an hour shorter or longer.
  const days = expiry === undefined ? undefined : Math.round((startOfDay(expiry) - startOfDay(now)) / dayLength)
  if (days === 0) return { text: copyText('{n} اعتبار امروز ({date}) منقضی می‌شود.', values), isOver: false }
  if (days === 1) return { text: copyText('{n} اعتبار فردا ({date}) منقضی می‌شود.', values), isOver: false }
  return { text: copyText('{n} اعتبار تا {date} منقضی می‌شود.', values), isOver: false }
}
