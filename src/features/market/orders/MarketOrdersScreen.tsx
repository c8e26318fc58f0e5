import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const MarketOrdersScreen = placeholderPage('خریدهای بازار')
