import { isJsonMap, type JsonMap, tryParseDateTime } from './json.ts'

/** Servers leave out parts of a second. */
const rounding = 1000

/** By how much the server's clock is ahead of the phone's, which is hours wrong where somebody has set it by hand. */
let ahead = 0

/** Answers tell the "server_time" of their own, or of the order or number that they hold. */
function serverTimeIn({ meta, data }: JsonMap): number | undefined {
  const places = [meta, data, ...(isJsonMap(data) ? Object.values(data) : [])]
  const text = places.map((place) => isJsonMap(place) && place.server_time).find((time) => typeof time === 'string')
  return tryParseDateTime(String(text))?.getTime()
}

/** An answer was written at some moment between `sentAt` and now, which may be far apart on a bad network. */
export function learnServerTime(answer: JsonMap, sentAt: number) {
  const time = serverTimeIn(answer)
  if (time === undefined) return
  const [least, most] = [time - Date.now(), time - sentAt]
  const isPossible = ahead > least - rounding && ahead < most + rounding
  if (!isPossible) ahead = (least + most) / 2
}

/** What the phone's own clock shows at a moment that the server names: for all that counts until then or since. */
export const onPhoneClock = (serverTime: Date) => new Date(serverTime.getTime() - ahead)

/** The other way round: for a day that the server names, and whether it is today. */
export const onServerClock = (phoneTime: number) => phoneTime + ahead
