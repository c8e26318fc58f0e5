/*
 * Turns the JSON of the Steam home into typed values: two lists of games that share one summary
 * form, and two flags for the wallet and the search. The types are derived from the parsers, so a
 * field added to a parser shows up in its type by itself.
 */
import {
  type JsonMap,
  readBoolField,
  readLtrStringField,
  readMapList,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'

export type SteamHome = ReturnType<typeof SteamHome.fromJson>

/** A game as lists show it. */
export type SteamGameSummary = ReturnType<typeof SteamGameSummary.fromJson>

const SteamGameSummary = {
  fromJson: (json: JsonMap) => ({
    slug: readStringField(json, 'slug'),
    name: readLtrStringField(json, 'name'),
    image: readStringOrNull(json, 'image'),
    /** The lowest price in tomans. */
    from: readStringOrNull(json, 'from'),
    /** The forms in which it is sold. */
    badges: readStringList(json, 'badges'),
  }),
}

export const SteamHome = {
  fromJson: (json: JsonMap) => ({
    featured: readMapList(json, 'featured').map(SteamGameSummary.fromJson),
    games: readMapList(json, 'games').map(SteamGameSummary.fromJson),
    walletOpen: readBoolField(json, 'wallet_open'),
    searchOpen: readBoolField(json, 'search_open'),
  }),
}
