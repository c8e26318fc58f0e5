import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const MyMarketHubScreen = placeholderPage('بازار من')
