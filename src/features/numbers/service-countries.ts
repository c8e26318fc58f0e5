import { type JsonMap, readLtrStringOrNull, readMapList } from '#core/api/json.ts'
import { requireMap } from '#core/api/json-strict.ts'
import { nonEmptyOrNull } from '#ui/format/texts.ts'
import { NumberCountry, NumberService } from './number-offer.ts'

/** A service with every country that it has numbers of. */
export type ServiceCountries = ReturnType<typeof ServiceCountries.fromJson>

export const ServiceCountries = {
  fromJson: (json: JsonMap) => ({
    service: NumberService.fromJson(requireMap(json, 'service')),
    countries: readMapList(json, 'countries').map(NumberCountry.fromJson),
    /** What the server has to say about buying them. */
    notice: nonEmptyOrNull(readLtrStringOrNull(json, 'notice')),
  }),
}
