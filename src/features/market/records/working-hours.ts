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

export interface AlikeDays extends DayHours {
  readonly first: string
  readonly last: string
  readonly count: number
}

/** The open days in their order; those that follow each other with the same times count as one. */
export function alikeDays(hours: WorkingHours): AlikeDays[] {
  const runs: AlikeDays[] = []
  let before: DayHours | undefined
  for (const day of weekdayNames.keys()) {
    const times = hours.get(day)
    const run = runs.at(-1)
    if (times && run && before && times.from === run.from && times.to === run.to) {
      runs[runs.length - 1] = { ...run, last: day, count: run.count + 1 }
    } else if (times) runs.push({ ...times, first: day, last: day, count: 1 })
    before = times
  }
  return runs
}

/** As the server takes them. */
export const encodeWorkingHours = (hours: WorkingHours) =>
  Object.fromEntries([...hours].map(([day, { from, to }]) => [day, { from, to }]))
