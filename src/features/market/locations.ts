/** The seller centre, a feature of its own, begins here. */
export const sellerPanelLocation = '/market/seller'

export const marketHomeLocation = '/market'

export const myMarketLocation = '/market/me'

interface MarketFilters {
  readonly q?: string
  readonly category?: string
  readonly brand?: string
  readonly sort?: string
}

export function marketSearchLocation(filters: MarketFilters = {}): string {
  const query = new URLSearchParams({ ...filters })
  return query.size > 0 ? `/market/search?${query}` : '/market/search'
}

export const marketProductLocation = (slug: string) => `/market/products/${encodeURIComponent(slug)}`

export const storefrontLocation = (slug: string) => `/market/sellers/${encodeURIComponent(slug)}`

export const marketOrdersLocation = '/market/orders'

/** Buyers and sellers see an order on pages of their own. */
export const marketOrderLocation = (id: string, isSeller = false) =>
  `${isSeller ? '/market/seller/orders' : marketOrdersLocation}/${encodeURIComponent(id)}`

export const disputesLocation = '/market/disputes'

export const disputeLocation = (id: string) => `${disputesLocation}/${encodeURIComponent(id)}`

/** Buyers and sellers have their conversations in two places. */
export const conversationsLocation = (isSeller: boolean) =>
  isSeller ? `${sellerPanelLocation}/messages` : '/market/messages'

export const conversationLocation = (id: string, isSeller = false) =>
  `${conversationsLocation(isSeller)}/${encodeURIComponent(id)}`

export const priceOffersLocation = '/market/price-offers'

export const wishlistLocation = '/market/wishlist'

export const alertsLocation = '/market/alerts'
