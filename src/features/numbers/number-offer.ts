import {
  type JsonMap,
  readIntField,
  readLtrStringField,
  readMapField,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { parseMoneyOrNull } from '#core/api/money.ts'

/** An application or site whose codes a virtual number receives. */
export type NumberService = ReturnType<typeof NumberService.fromJson>

export const NumberService = {
  fromJson: (json: JsonMap) => ({
    id: readIntField(json, 'id'),
    slug: readStringField(json, 'slug'),
    name: readLtrStringField(json, 'name'),
    iconUrl: readStringOrNull(json, 'icon_url') || null,
  }),
}

const NumberCountry = {
  fromJson: (json: JsonMap) => ({
    name: readLtrStringField(json, 'name'),
    flagUrl: readStringOrNull(json, 'flag_url') || null,
  }),
}

/** A service with the country of the number and its price. */
export type NumberOffer = ReturnType<typeof NumberOffer.fromJson>

export const NumberOffer = {
  fromJson: (json: JsonMap) => ({
    service: NumberService.fromJson(readMapField(json, 'service')),
    country: NumberCountry.fromJson(readMapField(json, 'country')),
    price: parseMoneyOrNull(json.price),
  }),
}
