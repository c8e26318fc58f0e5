import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const MarketPriceOffersPage = placeholderPage('پیشنهادهای قیمت')
