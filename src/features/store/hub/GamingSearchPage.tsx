/*
 * A placeholder for the gaming search; its scope is required, its query optional.
 */
import { placeholderPage } from '#app/router/PlaceholderPage.tsx'

export type GamingSearchScope = 'all' | 'steam' | 'playstation' | 'products'

export const GamingSearchPage = placeholderPage<{ query?: string | undefined; scope: GamingSearchScope }>(
  'جستجوی بازیها',
)
