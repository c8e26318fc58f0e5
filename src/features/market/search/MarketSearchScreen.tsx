import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const MarketSearchScreen = placeholderPage<{ query?: string; category?: string; brand?: string; sort?: string }>(
  'جستوجو در بازار',
)
