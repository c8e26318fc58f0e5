import {
  type JsonMap,
  readBoolField,
  readIntField,
  readLtrStringOrNull,
  readMapField,
  readMapList,
  readStringField,
  readStringList,
  readStringOrNull,
  tryReadInt,
} from '#core/api/json.ts'
import { MarketOffer } from '#features/market/records/market-offer.ts'
import { MarketProduct } from '#features/market/records/market-product.ts'
import { MarketStatus } from '#features/market/records/market-status.ts'
import { OfferFieldDefinition } from './offer-field.ts'

/** A stored code as its seller sees it: never the code itself. */
export type OfferCodeEntry = ReturnType<typeof OfferCodeEntry.fromJson>

export const OfferCodeEntry = {
  fromJson: (json: JsonMap) => ({
    id: readStringField(json, 'id'),
    /** Enough of the code to recognise it. */
    hint: readStringField(json, 'hint'),
    status: readStringField(json, 'status'),
    /** When its status changed last. */
    at: readStringOrNull(json, 'at'),
  }),
}

/** One of the seller's own offers. */
export type SellerOffer = ReturnType<typeof fromJson>

function fromJson(json: JsonMap) {
  const stock = readMapField(json, 'stock')
  const codes = readMapField(json, 'codes')
  return {
    /** What buyers see of it. */
    offer: MarketOffer.fromJson(json),
    status: MarketStatus.parse(json.status),
    product: MarketProduct.fromJson(readMapField(json, 'product')),
    /** The reviewers' words to the seller. */
    moderationNote: readLtrStringOrNull(json, 'moderation_note'),
    /** It sells stored codes; any other has a stock that the seller counts. */
    usesCodes: readBoolField(json, 'uses_codes'),
    stockTotal: tryReadInt(stock, 'total'),
    /** Units that open orders have set aside. */
    stockReserved: readIntField(stock, 'reserved'),
    sales: readIntField(json, 'sales'),
    description: readStringOrNull(json, 'description'),
    /** The values of `offerFields`, as they were sent. */
    attributes: readMapField(json, 'attributes'),
    offerFields: readMapList(json, 'offer_fields').map(OfferFieldDefinition.fromJson),
    /** As it was typed: "1405/08/01". */
    productExpiresOn: readStringOrNull(json, 'product_expires_on'),
    codesAvailable: readIntField(codes, 'available'),
    codesReserved: readIntField(codes, 'reserved'),
    codesDelivered: readIntField(codes, 'delivered'),
    codesQuarantined: readIntField(codes, 'quarantined'),
    recentCodes: readMapList(codes, 'recent').map(OfferCodeEntry.fromJson),
    /** What the seller may do with it now. */
    actions: readStringList(json, 'actions'),
  }
}

/** A list holds only what its cards show. */
function fromListJson(json: JsonMap): SellerOffer {
  const { status, product, sales } = json
  return { ...fromJson({ status, product, sales }), offer: MarketOffer.fromJson(json) }
}

export const SellerOffer = { fromJson, fromListJson }

/** What the seller has to sell, the units of open orders included. */
export const shownStock = ({ stockTotal, offer }: SellerOffer) => stockTotal ?? offer.available
