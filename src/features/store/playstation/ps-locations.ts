/**
 * Builds a PlayStation game's path, with the platform if given.
 */
export function psGameLocation(slug: string, platform?: string): string {
  const path = `/store/playstation/games/${encodeURIComponent(slug)}`
  return platform ? `${path}?platform=${platform}` : path
}
