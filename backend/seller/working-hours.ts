import { z } from 'zod'
import { refuse } from '#backend/core/answers.ts'
import type { Store } from '#backend/market/store.ts'

const time = z.string().regex(/^([01]\d|2[0-3]):[0-5]\d$/)

/** The open days, each with its times. */
export const sentHours = z.partialRecord(
  z.enum(['sat', 'sun', 'mon', 'tue', 'wed', 'thu', 'fri']),
  z.strictObject({ from: time, to: time }),
)

export function checkHours(hours: Store['workingHours']): void {
  for (const [day, times] of Object.entries(hours)) {
    if (times && times.from >= times.to)
      refuse(`working_hours.${day}`, `فروشگاه ساعت ${times.from} باز می‌شود؛ ساعت پایان باید بعد از آن باشد.`)
  }
}
