import {
  type JsonMap,
  readBoolField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapList,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import type { PagedResult } from '#ui/lists/paged-list-controller.ts'

/** A game as lists show it. */
export type PsGameSummary = ReturnType<typeof PsGameSummary.fromJson>

export const PsGameSummary = {
  fromJson: (json: JsonMap) => ({
    slug: readStringField(json, 'slug'),
    name: readLtrStringField(json, 'name'),
    /** Who made it. */
    sub: readLtrStringOrNull(json, 'sub'),
    image: readStringOrNull(json, 'image'),
    /** The lowest price in tomans. */
    fromPrice: readStringOrNull(json, 'from'),
    /** "PS4", "PS5" or both. */
    platforms: readStringList(json, 'platforms'),
    /** When a game comes out that is not for sale yet. */
    soon: readLtrStringOrNull(json, 'soon'),
    /** Sold in capacities: shares of an account beside the whole one. */
    capacity: readBoolField(json, 'capacity'),
  }),
}

/** What the list says of the whole shop. */
export type PsCatalogue = ReturnType<typeof PsCatalogue.fromJson>

export const PsCatalogue = {
  fromJson: (json: JsonMap, games: readonly PsGameSummary[]) => ({
    capacityMode: readBoolField(json, 'capacity_mode') || games.some(({ capacity }) => capacity),
    capacityFilters: readMapList(json, 'capacities').map((filter) => ({
      key: readStringField(filter, 'key'),
      label: readStringField(filter, 'label'),
    })),
    /** The page that explains capacities. */
    guideUrl: readStringOrNull(json, 'capacity_guide_url'),
  }),
}

export interface PsGamesPage extends PagedResult<PsGameSummary> {
  readonly catalogue: PsCatalogue
}
