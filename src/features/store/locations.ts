/**
 * Builds the paths of store pages. Slugs are encoded, so one with a slash stays a single path
 * segment.
 */
export const catalogLocation = (type?: string) => (type ? `/store/gift-cards?type=${type}` : '/store/gift-cards')

export function productLocation(slug: string, query = new URLSearchParams()): string {
  const path = `/store/gift-cards/${encodeURIComponent(slug)}`
  // An empty query adds no question mark. The slug 'a b' alone gives /store/gift-cards/a%20b.
  return query.size > 0 ? `${path}?${query}` : path
}

export function psGameLocation(slug: string, platform?: string): string {
  const path = `/store/playstation/games/${encodeURIComponent(slug)}`
  // An empty platform counts as none.
  return platform ? `${path}?platform=${platform}` : path
}

/** A game's page, which may open on its gifts. */
export const steamGameLocation = (slug: string, isGift = false) =>
  `/store/steam/games/${encodeURIComponent(slug)}${isGift ? '?tab=gift' : ''}`
