/*
 * Reads the market's front page from the server's JSON, mapping each list with the reader of its
 * own record. Categories and brands then have to pass `hasName`, while sections and top sellers
 * are kept as they come. The trade flags come from a function that the product detail uses too, so
 * both records carry them under the same names.
 */
import {
  hasName,
  type JsonMap,
  readBoolField,
  readLtrStringField,
  readMapField,
  readMapList,
  readStringField,
  readStringOrNull,
} from '#core/api/json.ts'
import { BrandSummary, MarketProduct } from './market-product.ts'
import { SellerSummary } from './seller-summary.ts'

export type MarketCategory = ReturnType<typeof MarketCategory.fromJson>

export const MarketCategory = {
  fromJson: (json: JsonMap) => ({
    slug: readStringField(json, 'slug'),
    name: readLtrStringField(json, 'name'),
    /** Null at the top of the tree. */
    parentSlug: readStringOrNull(json, 'parent'),
  }),
}

/** A row of products. */
export type MarketHomeSection = ReturnType<typeof MarketHomeSection.fromJson>

export const MarketHomeSection = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    title: readLtrStringField(json, 'title'),
    products: readMapList(json, 'products').map(MarketProduct.fromJson),
  }),
}

export type MarketHome = ReturnType<typeof MarketHome.fromJson>

export const MarketHome = {
  fromJson: (json: JsonMap) => ({
    categories: readMapList(json, 'categories').map(MarketCategory.fromJson).filter(hasName),
    brands: readMapList(json, 'brands').map(BrandSummary.fromJson).filter(hasName),
    sections: readMapList(json, 'sections').map(MarketHomeSection.fromJson),
    topSellers: readMapList(json, 'top_sellers').map(SellerSummary.fromJson),
    ...readTradeRights(json),
    rulesLink: readStringOrNull(readMapField(json, 'links'), 'rules'),
  }),
}

/**
 * Meant to be spread into a record, so both flags are read from the same map as the record's other
 * top-level fields. Just the exact text 'web' sets `purchaseOnWeb`; another value leaves it false.
 */
export const readTradeRights = (json: JsonMap) => ({
  /** The user may buy here. */
  canTrade: readBoolField(json, 'can_trade'),
  /** Purchases are made on the web site. */
  purchaseOnWeb: readStringField(json, 'purchase') === 'web',
})
