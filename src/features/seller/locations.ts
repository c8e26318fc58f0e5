/*
 * Builds the seller's paths by appending to sellerPanelLocation, so a change of that base moves
 * all of them, and the paths of single records grow from those of their lists.
 */
import { sellerPanelLocation } from '#features/market/locations.ts'

export { sellerPanelLocation }

export const sellerApplicationLocation = `${sellerPanelLocation}/start`

export const sellerOffersLocation = `${sellerPanelLocation}/offers`

/**
 * The id is encoded so that it stays one segment of the path: "a/b" ends in /offers/a%2Fb.
 */
export const sellerOfferLocation = (id: string) => `${sellerOffersLocation}/${encodeURIComponent(id)}`

/** Without an id, for a new offer. */
export const offerEditorLocation = (id?: string) =>
  id === undefined ? `${sellerOffersLocation}/new` : `${sellerOfferLocation(id)}/edit`

export const sellerOrdersLocation = `${sellerPanelLocation}/orders`

export const sellerOrderLocation = (id: string) => `${sellerOrdersLocation}/${encodeURIComponent(id)}`

export const sellerFinanceLocation = `${sellerPanelLocation}/finance`

export const sellerReviewsLocation = `${sellerPanelLocation}/reviews`

export const sellerPriceOffersLocation = `${sellerPanelLocation}/price-offers`

export const sellerSettingsLocation = `${sellerPanelLocation}/settings`

export const sellerLevelLocation = `${sellerPanelLocation}/level`
