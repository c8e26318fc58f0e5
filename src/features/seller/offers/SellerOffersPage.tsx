import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const SellerOffersPage = placeholderPage('آگهیهای من')
