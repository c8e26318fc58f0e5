import {
  type JsonMap,
  readIntField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { parseMoneyOrNull } from '#core/api/money.ts'
import { nonEmptyOrNull } from '#ui/format/texts.ts'

/** An application or site whose codes a virtual number receives. */
export type NumberService = ReturnType<typeof NumberService.fromJson>

export const NumberService = {
  fromJson: (json: JsonMap) => ({
    id: readIntField(json, 'id'),
    slug: readStringField(json, 'slug'),
    name: readLtrStringField(json, 'name'),
    nameEn: nonEmptyOrNull(readLtrStringOrNull(json, 'name_en')),
    /** What its numbers are for, in one line. */
    description: nonEmptyOrNull(readLtrStringOrNull(json, 'description')),
    iconUrl: nonEmptyOrNull(readStringOrNull(json, 'icon_url')),
    /** The price in the cheapest country. */
    priceFrom: parseMoneyOrNull(json.price_from),
  }),
}

/** Where a number of one service comes from. */
export type NumberCountry = ReturnType<typeof NumberCountry.fromJson>

export const NumberCountry = {
  fromJson: (json: JsonMap) => ({
    id: readIntField(json, 'id'),
    name: readLtrStringField(json, 'name'),
    nameEn: nonEmptyOrNull(readLtrStringOrNull(json, 'name_en')),
    /** Two capitals. */
    iso2: nonEmptyOrNull(readStringOrNull(json, 'iso2'))?.toUpperCase() ?? null,
    /** With or without "+". */
    dialCode: nonEmptyOrNull(readStringOrNull(json, 'dial_code')),
    flagUrl: nonEmptyOrNull(readStringOrNull(json, 'flag_url')),
    /** Can be bought now; only a country that says no can't. */
    available: !Object.hasOwn(json, 'available') || json.available === true,
    price: parseMoneyOrNull(json.price),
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
