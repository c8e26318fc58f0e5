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
export interface PsCatalogue {
  readonly capacityMode: boolean
  readonly capacityFilters: readonly PsCapacityFilter[]
  /** The page that explains capacities. */
  readonly guideUrl: string | null
}

interface PsCapacityFilter {
  readonly key: string
  readonly label: string
}

export interface PsGamesPage extends PagedResult<PsGameSummary> {
  readonly catalogue: PsCatalogue
}

export function readPsCatalogue(data: JsonMap, games: readonly PsGameSummary[]): PsCatalogue {
  return {
    capacityMode: readBoolField(data, 'capacity_mode') || games.some(({ capacity }) => capacity),
    capacityFilters: readMapList(data, 'capacities').map((filter) => ({
      key: readStringField(filter, 'key'),
      label: readStringField(filter, 'label'),
    })),
    guideUrl: readStringOrNull(data, 'capacity_guide_url'),
  }
}
