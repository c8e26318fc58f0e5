import { type JsonMap, readLtrStringField, readLtrStringOrNull, readStringOrNull, tryReadInt } from '#core/api/json.ts'

/** A game that Steam knows; the shop may not have a page for it yet. */
export type SteamSearchHit = ReturnType<typeof SteamSearchHit.fromJson>

export const SteamSearchHit = {
  fromJson: (json: JsonMap) => ({
    name: readLtrStringField(json, 'name'),
    /** Of its page in the shop. */
    slug: readStringOrNull(json, 'slug'),
    /** By which the server can make that page. */
    appId: tryReadInt(json, 'app_id'),
    sub: readLtrStringOrNull(json, 'sub'),
    image: readStringOrNull(json, 'image'),
    from: readStringOrNull(json, 'from'),
    webUrl: readStringOrNull(json, 'web_url'),
  }),
}
