/** A game's page, which may open on its gifts. */
export const steamGameLocation = (slug: string, isGift = false) =>
  `/store/steam/games/${encodeURIComponent(slug)}${isGift ? '?tab=gift' : ''}`
