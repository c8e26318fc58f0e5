import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const SellerPriceOffersPage = placeholderPage('پیشنهادهای قیمت')
