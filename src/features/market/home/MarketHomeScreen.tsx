import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const MarketHomeScreen = placeholderPage('بازار')
