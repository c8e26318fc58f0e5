/*
 * Turns the answer for the plan list into typed plans and the facets to filter them by. Plans and
 * countries are handed to the readers that single plans use, so both follow the same rules for
 * absent values. Facets without a code or key are dropped.
 */
import {
  type JsonMap,
  readIntField,
  readLtrStringField,
  readMapField,
  readMapList,
  readStringField,
} from '#core/api/json.ts'
import { readServerLocation, type ServerLocation } from './server-location.ts'
import { VpsPlan } from './vps-plan.ts'

/** Every plan, with what they can be told apart by. */
export type VpsPlanCatalogue = ReturnType<typeof VpsPlanCatalogue.fromJson>

export const VpsPlanCatalogue = {
  fromJson(json: JsonMap) {
    const facets = readMapField(json, 'facets')
    return {
      plans: readMapList(json, 'plans').map(VpsPlan.fromJson),
      countries: readMapList(facets, 'countries').map(readCountry).filter(hasCode),
      periods: readMapList(facets, 'periods').map((period) => ({
        days: readIntField(period, 'days'),
        label: readLtrStringField(period, 'label'),
      })),
      osFamilies: readMapList(facets, 'os_families')
        .map((family) => {
          // The key stands in for an absent label: { key: 'linux' } gives the label 'linux'.
          const key = readStringField(family, 'key')
          return { key, label: readLtrStringField(family, 'label', key) }
        })
        .filter(({ key }) => key !== ''),
    }
  },
}

/**
 * Facets say code, name and flag where plans say country_code and so on; renaming lets one reader
 * serve both.
 */
const readCountry = ({ code, name, flag }: JsonMap) =>
  readServerLocation({ country_code: code, country_name: name, country_flag: flag })

/**
 * An empty code has become null by now. As a type guard, this also makes countryCode a plain
 * string in the filtered list.
 */
const hasCode = (country: ServerLocation): country is ServerLocation & { countryCode: string } =>
  country.countryCode !== null
