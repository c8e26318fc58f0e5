import { isJsonMap } from '#core/api/json.ts'

/** Times such as "09:00". */
export interface DayHours {
  readonly from: string
  readonly to: string
}

/** When a store is open, by the keys of `weekdayNames`. A day that is missing is closed. */
export type WorkingHours = ReadonlyMap<string, DayHours>

/** The week in its order; the names pass through `copyText`. */
export const weekdayNames: ReadonlyMap<string, string> = new Map([
  ['sat', 'شنبه'],
  ['sun', 'یکشنبه'],
  ['mon', 'دوشنبه'],
  ['tue', 'سه‌شنبه'],
  ['wed', 'چهارشنبه'],
  ['thu', 'پنجشنبه'],
  ['fri', 'جمعه'],
])

export function parseWorkingHours(value: unknown): WorkingHours {
  const hours = new Map<string, DayHours>()
  for (const [day, times] of Object.entries(isJsonMap(value) ? value : {})) {
    if (!isJsonMap(times)) continue
    const { from = null, to = null } = times
    if (from !== null && to !== null) hours.set(day, { from: String(from), to: String(to) })
  }
  return hours
}

/** As the server takes them. */
export const encodeWorkingHours = (hours: WorkingHours) =>
  Object.fromEntries([...hours].map(([day, { from, to }]) => [day, { from, to }]))
