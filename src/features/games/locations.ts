export function psGameLocation(slug: string, platform?: string): string {
  const path = `/store/playstation/games/${encodeURIComponent(slug)}`
  return platform ? `${path}?platform=${platform}` : path
}

/** A game's page, which may open on its gifts. */
export const steamGameLocation = (slug: string, isGift = false) =>
  `/store/steam/games/${encodeURIComponent(slug)}${isGift ? '?tab=gift' : ''}`
