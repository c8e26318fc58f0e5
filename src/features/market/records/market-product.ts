/*
 * Reads a product and its brand into the record that the home page, the product page, storefronts
 * and price offers share. Small nested maps are flattened on the way: of the region just the name
 * is kept, of the face just the label. Missing fields do not stop the reading, so a map with
 * nothing but a price still gives a product.
 */
import {
  type JsonMap,
  readBoolField,
  readIntField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readMapOrNull,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { moneyFromTomanJson } from '#ui/format/money.ts'

export type BrandSummary = ReturnType<typeof BrandSummary.fromJson>

export const BrandSummary = {
  fromJson: (json: JsonMap) => ({
    slug: readStringField(json, 'slug'),
    name: readLtrStringField(json, 'name'),
    logo: readStringOrNull(json, 'logo'),
  }),
}

/** What several sellers may offer. */
export type MarketProduct = ReturnType<typeof MarketProduct.fromJson>

export const MarketProduct = {
  fromJson(json: JsonMap) {
    // A product without a brand gets null here, not a brand with empty fields. Region and face can
    // do without this check, since their one text already comes out as null when it is missing.
    const brand = readMapOrNull(json, 'brand')
    return {
      id: readStringField(json, 'id'),
      slug: readStringField(json, 'slug'),
      title: readLtrStringField(json, 'title'),
      brand: brand && BrandSummary.fromJson(brand),
      /** Where the code can be used. */
      regionName: readLtrStringOrNull(readMapField(json, 'region'), 'name'),
      faceLabel: readLtrStringOrNull(readMapField(json, 'face'), 'label'),
      image: readStringOrNull(json, 'image'),
      /** The goods alone, for dark surfaces; not every picture has it. */
      transparentImage: readStringOrNull(json, 'transparent_image'),
      offersCount: readIntField(json, 'offers_count'),
      available: readBoolField(json, 'available'),
      /** At least one seller delivers at once. */
      instant: readBoolField(json, 'instant'),
      fromPrice: moneyFromTomanJson(json.from_price),
      description: readLtrStringOrNull(json, 'description'),
      usageNotes: readLtrStringOrNull(json, 'usage_notes'),
    }
  },
}
