import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const MarketProductPage = placeholderPage<{ slug: string }>('محصول بازار')
