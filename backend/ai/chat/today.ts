const day = 86_400_000

const inTehran = (locale: string, options: Intl.DateTimeFormatOptions) =>
  new Intl.DateTimeFormat(locale, { ...options, timeZone: 'Asia/Tehran' })

const weekday = inTehran('fa-IR', { weekday: 'long' })
const solarDate = inTehran('fa-IR-u-ca-persian', { dateStyle: 'long' })
const solarDay = inTehran('en-u-ca-persian-nu-latn', { month: 'numeric', day: 'numeric' })
const worldDate = inTehran('en-GB', { dateStyle: 'long' })
const hour = inTehran('en-GB', { hour: '2-digit' })

/**
 * What a model can't know, or miscounts. It stands above the talk, which a server reads anew whenever this changes: hence
 * no minutes.
 */
export function today(now: number): string {
  const dateIn = (days: number) => `${weekday.format(now + days * day)} ${solarDate.format(now + days * day)}`
  const untilNowruz = Array.from({ length: 366 }, (_, index) => index + 1).find(
    (days) => solarDay.format(now + days * day) === '1/1',
  )
  return `Today is ${dateIn(0)} (${worldDate.format(now)}), tomorrow is ${dateIn(1)}. It is between ${hour.format(now)}:00 and ${hour.format(now)}:59 in Tehran. Days until Nowruz: ${untilNowruz}.`
}
