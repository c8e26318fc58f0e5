/*
 * Turns the JSON of a product page into typed values and says whether the product can be bought.
 * GiftCardProduct.fromJson is the entry point: it reads the top-level keys and hands nested maps
 * to the readers of regions, variants, links and the companion, while each variant reads its own
 * region and required fields. The types are derived from the return values of these readers, so a
 * key added to a reader shows up in its type without a second edit. The readers are plain
 * functions that share no state.
 */
import {
  type JsonMap,
  readBoolField,
  readIntField,
  readLtrStringField,
  readLtrStringOrNull,
  readMapField,
  readMapList,
  readMapOrNull,
  readStringField,
  readStringList,
  readStringOrNull,
  tryReadInt,
} from '#core/api/json.ts'
import { parseMoneyOrNull } from '#core/api/money.ts'
import { SellConfig } from '#features/sales/sell-config.ts'
import { CatalogProduct } from '../catalog-product.ts'

/** A product with all that its page needs. */
export type GiftCardProduct = ReturnType<typeof GiftCardProduct.fromJson>

export const GiftCardProduct = {
  fromJson(json: JsonMap) {
    // The price and delivery keys sit in nested maps. JSON without them still reads, since a
    // product read from an empty object is valid.
    const unit = readMapField(json, 'unit')
    const delivery = readMapField(json, 'delivery')
    // For these two, absence has a meaning of its own, so they are read as null and not as an
    // empty map. A value that is not a map, such as true for 'sell', also gives null.
    const companion = readMapOrNull(json, 'companion')
    const sell = readMapOrNull(json, 'sell')
    // Incomplete parts are dropped here so that the page need not check them: a link with an empty
    // url is filtered out after reading, and a companion without a slug becomes null even if it
    // has a name. A null 'sell' stays null and never reaches SellConfig.
    return {
      summary: CatalogProduct.fromJson(json),
      summaryText: readLtrStringOrNull(json, 'summary'),
      description: readLtrStringOrNull(json, 'description'),
      unitLabel: readLtrStringOrNull(unit, 'label'),
      /** Of one unit, before the service charge. */
      unitPrice: parseMoneyOrNull(unit.price),
      servicePerUnit: parseMoneyOrNull(unit.service_per_unit),
      payablePerUnit: parseMoneyOrNull(unit.payable_per_unit),
      regions: readMapList(json, 'regions').map(ProductRegion.fromJson),
      /** Of all regions. */
      variants: readMapList(json, 'variants').map(ProductVariant.fromJson),
      instant: readBoolField(delivery, 'instant'),
      manualSlaHours: tryReadInt(delivery, 'manual_sla_hours'),
      priceNote: readStringField(json, 'price_note'),
      directions: readStringList(json, 'directions'),
      sell: sell && SellConfig.fromJson(sell),
      quickLinks: readMapList(json, 'quick_links')
        .map(QuickBuyLink.fromJson)
        .filter(({ url }) => url !== ''),
      companion: companion && readStringField(companion, 'slug') ? ProductCompanion.fromJson(companion) : null,
    }
  },
}

/**
 * An empty list of directions means that the JSON did not say, so having at least one variant
 * decides. A list that is present wins over the variants: ['sell'] refuses a product that has
 * variants, and ['buy', 'sell'] accepts one that has none.
 */
export const canBuy = ({ directions, variants }: GiftCardProduct): boolean =>
  directions.length === 0 ? variants.length > 0 : directions.includes('buy')

/** The country of the accounts that a card is for. */
const ProductRegion = {
  fromJson: (json: JsonMap) => ({
    code: readStringField(json, 'code'),
    flag: readStringField(json, 'flag'),
    name: readLtrStringField(json, 'name'),
  }),
}

export type ProductVariant = ReturnType<typeof ProductVariant.fromJson>

export const ProductVariant = {
  fromJson(json: JsonMap) {
    // The limits and decimals of a freely chosen amount. A card of fixed value needs no such map;
    // its min and max then read as null.
    const customAmount = readMapField(json, 'custom_amount')
    // Amounts stay strings, so they are not rounded on the way; a numeric face_amount of 5 reads
    // as '5'. chosenVariant relies on a null faceAmount to fall back to what the buyer typed.
    return {
      id: readStringField(json, 'id'),
      label: readLtrStringField(json, 'label'),
      region: ProductRegion.fromJson(readMapField(json, 'region')),
      faceCurrency: readStringField(json, 'face_currency'),
      /** None where the buyer chooses the amount. */
      faceAmount: readStringOrNull(json, 'face_amount'),
      min: readStringOrNull(customAmount, 'min'),
      max: readStringOrNull(customAmount, 'max'),
      decimals: readIntField(customAmount, 'decimals'),
      quickAmounts: readStringList(json, 'quick_amounts'),
      requiredFields: readMapList(json, 'required_fields').map(ProductField.fromJson),
      inStock: readBoolField(json, 'in_stock'),
      indicativePrice: parseMoneyOrNull(json.indicative_price),
      deliveryEta: readStringOrNull(json, 'delivery_eta'),
    }
  },
}

/** What the buyer has to tell, such as the account to charge. */
export type ProductField = ReturnType<typeof ProductField.fromJson>

/**
 * The key links a field to the rest of the order: it finds the typed text, names the entry that is
 * sent and picks the server's message under 'fields.' plus the key. The type falls back to 'text',
 * and accountKeysOf compares it to find the account of a transfer.
 */
export const ProductField = {
  fromJson: (json: JsonMap) => ({
    key: readStringField(json, 'key'),
    label: readLtrStringField(json, 'label'),
    type: readStringField(json, 'type', 'text'),
    placeholder: readStringOrNull(json, 'placeholder'),
    help: readStringOrNull(json, 'help'),
  }),
}

/** An address where anybody can pay for the product. */
export type QuickBuyLink = ReturnType<typeof QuickBuyLink.fromJson>

export const QuickBuyLink = {
  fromJson: (json: JsonMap) => ({
    url: readStringField(json, 'url'),
    label: readLtrStringField(json, 'label'),
    price: parseMoneyOrNull(json.price),
  }),
}

/** Another product that goes with this one. */
export type ProductCompanion = ReturnType<typeof ProductCompanion.fromJson>

export const ProductCompanion = {
  fromJson: (json: JsonMap) => ({
    slug: readStringField(json, 'slug'),
    name: readLtrStringField(json, 'name'),
    text: readLtrStringField(json, 'text'),
  }),
}
