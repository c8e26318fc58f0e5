interface SolarDate {
  readonly year: number
  readonly month: number
  readonly day: number
}

const dayLength = 86_400_000
/** The first day of the solar Hijri calendar, in days before 1970. */
const epoch = -492_268

/** The solar Hijri date of a local calendar date; leap years follow the calendar's cycle of 33 years. */
export function toSolarDate(date: Date): SolarDate {
  const days = Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / dayLength - epoch
  const year = 1 + Math.floor((33 * days + 3) / 12_053)
  const dayOfYear = days - (365 * (year - 1) + Math.floor((8 * year + 21) / 33))
  const month = dayOfYear < 186 ? Math.floor(dayOfYear / 31) : Math.floor((dayOfYear - 6) / 30)
  const daysBefore = month < 6 ? month * 31 : month * 30 + 6
  return { year, month: month + 1, day: dayOfYear - daysBefore + 1 }
}
