export const catalogLocation = (type?: string) => (type ? `/store/gift-cards?type=${type}` : '/store/gift-cards')

/**
 * Encoding keeps a slug with "/" or "?" within one path segment; an empty query adds no "?".
 */
export function productLocation(slug: string, query = new URLSearchParams()): string {
  const path = `/store/gift-cards/${encodeURIComponent(slug)}`
  return query.size > 0 ? `${path}?${query}` : path
}
