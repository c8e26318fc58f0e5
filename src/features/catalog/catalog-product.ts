/*
 * Turns the server's JSON for a listed product into the object that tiles draw from. The type is
 * derived from what fromJson returns, so a field added there is in the type at once.
 */
import {
  type JsonMap,
  readBoolField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readMapList,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { parseMoneyOrNull } from '#core/api/money.ts'

/** A product as lists show it. */
export type CatalogProduct = ReturnType<typeof CatalogProduct.fromJson>

/**
 * Shares its name with the type above: one import serves both as type and as parser.
 */
export const CatalogProduct = {
  fromJson(json: JsonMap) {
    // Both picture addresses come from this nested map, each null if it has none.
    const image = readMapField(json, 'image')
    return {
      /** "gift_card", "subscription" or "top_up". */
      type: readStringOrNull(json, 'type'),
      slug: readStringField(json, 'slug'),
      name: readLtrStringField(json, 'name'),
      englishName: readLtrStringOrNull(json, 'name_en'),
      tagline: readLtrStringOrNull(json, 'tagline'),
      imageUrl: readStringOrNull(image, 'url'),
      /** The product alone, for dark themes. */
      transparentImageUrl: readStringOrNull(image, 'transparent_url'),
      badges: readMapList(json, 'badges').map((badge) => readLtrStringField(badge, 'label')),
      instant: readBoolField(json, 'instant'),
      priceFrom: parseMoneyOrNull(json.price_from),
      unitLabel: readLtrStringOrNull(json, 'unit_label'),
      available: readBoolField(json, 'available'),
    }
  },
}
