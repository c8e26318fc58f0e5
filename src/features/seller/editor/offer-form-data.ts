import {
  type JsonMap,
  readBoolField,
  readIntField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapList,
  readStringField,
  readStringList,
  readStringOrNull,
} from '#core/api/json.ts'
import { BrandSummary } from '#features/market/records/market-product.ts'
import { type OfferChoice, OfferFieldDefinition } from '../offer-field.ts'

/** What this seller may offer, and what has to be said of it. */
export type OfferFormData = ReturnType<typeof OfferFormData.fromJson>

export const OfferFormData = {
  fromJson: (json: JsonMap) => ({
    categories: readMapList(json, 'categories').map(OfferCategory.fromJson),
    brands: readMapList(json, 'brands').map(BrandSummary.fromJson),
    regions: readMapList(json, 'regions').map(
      (region): OfferChoice => ({ key: readStringField(region, 'code'), label: readLtrStringField(region, 'name') }),
    ),
    /** Codes of what a card can be worth. */
    currencies: readStringList(json, 'currencies'),
    /** The longest that a buyer may wait for a delivery by hand. */
    manualDeliveryMaxHours: readIntField(json, 'manual_delivery_max_hours', 72),
  }),
}

export type OfferCategory = ReturnType<typeof OfferCategory.fromJson>

export const OfferCategory = {
  fromJson: (json: JsonMap) => ({
    slug: readStringField(json, 'slug'),
    name: readLtrStringField(json, 'name'),
    kindLabel: readLtrStringField(json, 'kind_label'),
    /** Its products have a region and a face value. */
    valued: readBoolField(json, 'valued'),
    manualOnly: readBoolField(json, 'manual_only'),
    /** The seller's level from which one may sell here. */
    minLevel: readIntField(json, 'min_level'),
    allowed: readBoolField(json, 'allowed'),
    parent: readStringOrNull(json, 'parent'),
    fields: readMapList(json, 'fields').map(OfferFieldDefinition.fromJson),
  }),
}

/** A product of the market that a new offer can be for. */
export type CatalogProduct = ReturnType<typeof CatalogProduct.fromJson>

export const CatalogProduct = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    title: readLtrStringField(json, 'title'),
    face: readLtrStringOrNull(json, 'face'),
    region: readStringOrNull(json, 'region'),
  }),
}
