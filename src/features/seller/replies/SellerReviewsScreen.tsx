import { placeholderPage } from '#ui/layout/PlaceholderPage.tsx'

export const SellerReviewsScreen = placeholderPage('نظر خریداران')
