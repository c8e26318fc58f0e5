import { type JsonMap, readLtrStringOrNull, readStringOrNull } from '#core/api/json.ts'
import { nonEmptyOrNull } from '#ui/format/texts.ts'

/** The country that a server stands in. */
export interface ServerLocation {
  readonly countryCode: string | null
  readonly countryName: string | null
  /** An emoji. */
  readonly countryFlag: string | null
}

export const readServerLocation = (json: JsonMap): ServerLocation => ({
  countryCode: nonEmptyOrNull(readStringOrNull(json, 'country_code')),
  countryName: nonEmptyOrNull(readLtrStringOrNull(json, 'country_name')),
  countryFlag: nonEmptyOrNull(readStringOrNull(json, 'country_flag')),
})

/** As the user reads it; null where it is not known. */
export function locationText({ countryCode, countryName, countryFlag }: ServerLocation): string | null {
  const place = countryName ?? countryCode
  return place && countryFlag ? `${countryFlag} ${place}` : place
}
